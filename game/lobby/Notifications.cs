/// <summary>A badge that shows while one of its kinds is new.</summary>
public class GameNotiIconUI : Component
{
    public List<GameNotiType> types = [];
    public void SetTypes(params GameNotiType[] types) => this.types = [.. types];
}

/// <summary>Server texts on their way to the ticker.</summary>
public sealed class BroadCastManager : Singleton<BroadCastManager>
{
    readonly Queue<string> queue = new(16);

    BroadCastManager() { }

    public void Initialize() => queue.Clear();
    public void Destroy() => queue.Clear();

    public static void Push(string text) => Inst.queue.Enqueue(text);
    /// <summary>The oldest text, empty when there is none.</summary>
    public static string Pop() => Inst.queue.TryDequeue(out string? text) ? text : "";
}
