namespace Server;

sealed class RankedQueue : Handlers
{
    /// <summary>Who waits for an opponent.</summary>
    internal sealed class Line
    {
        readonly List<int> waiting = [];

        public bool Has(int account) => waiting.Contains(account);
    }
}
