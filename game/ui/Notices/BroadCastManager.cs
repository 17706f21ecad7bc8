/// <summary>Server texts on their way to the ticker.</summary>
public sealed class BroadCastManager : Singleton<BroadCastManager>
{
    readonly Queue<string> queue = new(16);

    BroadCastManager() { }

    public void Initialize() => CleanUp();

    public void Destroy() => CleanUp();

    public void CleanUp() => queue.Clear();

    public static void Push(string msg) => Inst.queue.Enqueue(msg);

    /// <summary>The oldest text, empty when there is none.</summary>
    public static string Pop() => Inst.queue.TryDequeue(out string? text) ? text : "";
}
