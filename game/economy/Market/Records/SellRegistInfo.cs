namespace Market;

/// <summary>What a card may be listed for, and the prices at which it is on sale now.</summary>
public sealed class SellRegistInfo : DefaultInfo
{
    /// <summary>A price, and how many listings ask it.</summary>
    public readonly record struct Data(long amount, int count);

    public List<Data> datas { get; } = [];

    public void Add(Data data) => datas.Add(data);

    /// <summary>The lowest price first.</summary>
    public void Sort() => datas.Sort(static (left, right) => left.amount.CompareTo(right.amount));
}
