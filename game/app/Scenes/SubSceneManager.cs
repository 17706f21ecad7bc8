/// <summary>Holds the pages of a lobby scene, and passes the back key and refreshes to the current one.</summary>
/// <typeparam name="TLog">The feature's log.</typeparam>
public abstract class SubSceneManager<TScene, TType, TRefresh, TLog>()
    : TSceneManager<TType>(null, stackCapacity),
        ISubSceneManager<TType, TRefresh>
    where TScene : class
    where TType : struct, Enum
    where TRefresh : struct, Enum
    where TLog : TagLog<TLog>, ILogTag
{
    const int stackCapacity = 8;

    public SubScene<TType, TRefresh>? current => currentObject as SubScene<TType, TRefresh>;

    public bool Initialize(object? owner)
    {
        if (owner is not TScene scene)
        {
            Break("scene object is null pointer!");
            return false;
        }
        Initialize();
        AddSubScenes(scene);
        return true;
    }

    /// <summary>Creates the pages and adds each.</summary>
    protected abstract void AddSubScenes(TScene scene);

    protected void Add(SubScene<TType, TRefresh> subScene) => Add(subScene.sceneType, subScene);

    public virtual bool OnBack() => current?.Back() == true || Return();

    public virtual bool OnRefresh(TRefresh refreshID, params object?[] args)
    {
        if (current is not { } subScene)
            return false;
        if (subScene.Refresh(refreshID, args))
            return true;
        TagLog<TLog>.Error("scene refresh failed! : {0}, {1}", subScene.sceneType, refreshID);
        return false;
    }

    public void Break(string format, params object?[] args) => TagLog<TLog>.Break(format, args);
}

/// <summary>What a lobby scene asks of its manager.</summary>
public interface ISubSceneManager<TType, TRefresh>
{
    TType currentScene { get; }
    bool Initialize(object? owner);
    bool Change(TType key, bool force);
    bool OnBack();
    bool OnRefresh(TRefresh refreshID, params object?[] args);
    void Update();
    void Destroy();

    /// <summary>Writes to the feature's log.</summary>
    void Break(string format, params object?[] args);
}
