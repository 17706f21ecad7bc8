namespace Match;

/// <summary>One loading step.</summary>
public interface IGameResc
{
    RescType type { get; }

    /// <summary>False when the step has to be called again.</summary>
    bool Load();
}

/// <summary>A loading step made of a callback.</summary>
public sealed class GameResc(RescType type, Func<bool>? load) : IGameResc
{
    public RescType type { get; } = type;

    public bool Load() => load?.Invoke() ?? false;
}

/// <summary>The loading steps of a match, in the order in which they were registered. This loader runs them all at once.</summary>
public class RescLoader
{
    const string logChunk = "<color=green>[LOADING]</color>";

    protected readonly List<IGameResc> rescList = new(5);

    public bool isDone { get; protected set; }
    public int loadCount { get; protected set; }
    public int rescCount => rescList.Count;
    public float loadRatio => Math.Clamp((loadCount + 1f) / (rescCount + 1), 0, 1);

    public virtual void AddResc(IGameResc? resc)
    {
        if (resc != null)
            rescList.Add(resc);
    }

    /// <summary>Adds a step to the loader of the running match.</summary>
    public static void ADD(RescType type, Func<bool> load) => ADD(new GameResc(type, load));

    static void ADD(IGameResc resc) => Instance.rescLoader?.AddResc(resc);

    public virtual bool Loading()
    {
        Begin();
        for (; loadCount < rescCount; loadCount++)
            rescList[loadCount].Load();
        LogComplete();
        return isDone = true;
    }

    public virtual void Break() => rescList.Clear();

    protected void Begin()
    {
        LogOutput("game resc({0:D3}) load starting.~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~", rescCount);
        (isDone, loadCount) = (false, 0);
    }

    protected void LogComplete() => LogOutput("game resc({0:D3}) load complete.~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~", loadCount);

    public static void LogOutput(string format, params object?[] args) => Engine.Log.Info(LogLine.Make(logChunk, format, args));

    // Nothing in the game uses this.
    public static void LogDetail(string format, params object?[] args) => LogOutput(format, args);
}
