/// <summary>A scene component that may handle the back key itself.</summary>
public interface IScene
{
    bool OnBack();

    /// <summary>Another scene is about to open in its place. Its connections are still there.</summary>
    void OnLeave() { }
}

/// <summary>A state machine over scenes that remembers the way back.</summary>
public class TSceneManager<EScene>(IEqualityComparer<EScene>? comparer = null, int capacity = 4)
    where EScene : notnull
{
    public interface IScene : IState
    {
        /// <summary>The way back ends here.</summary>
        bool isRootScene { get; }

        /// <summary>The way back can lead here.</summary>
        bool isBackScene { get; }
    }

    protected readonly TStateManager<EScene> sceneMgr = new(comparer);
    readonly List<EScene> sceneStack = new(capacity);

    public EScene currentScene => sceneMgr.currentState;
    public EScene previousScene => sceneMgr.previousState;
    public IScene? currentObject => sceneMgr.currentObject as IScene;
    public IScene? previousObject => sceneMgr.previousObject as IScene;
    public int stackCount => sceneStack.Count;

    public virtual bool Initialize() => true;

    public void Add(EScene key, IState scene) => sceneMgr.Add(key, scene);

    public void Remove(EScene key) => sceneMgr.Remove(key);

    public IState? Find(EScene key) => sceneMgr.Find(key);

    public virtual void Update() => sceneMgr.Update();

    public virtual bool Change(EScene key, bool force = false)
    {
        if (!sceneMgr.ChangeState(key, force))
            return false;
        if (currentObject is not { } now)
            return false;
        if (now.isRootScene)
            sceneStack.Clear();
        // A forced change to the open scene has put it there a second time.
        sceneStack.RemoveAll(scene => scene.Equals(currentScene));
        if (!now.isRootScene && previousObject is { isBackScene: true })
            sceneStack.Add(previousScene);
        return true;
    }

    public virtual bool Return()
    {
        if (sceneStack.Count == 0)
            return false;
        var top = sceneStack[^1];
        sceneStack.RemoveAt(sceneStack.Count - 1);
        return sceneMgr.ChangeState(top, true) && currentObject != null;
    }

    public virtual void Destroy()
    {
        sceneStack.Clear();
        sceneMgr.Destroy();
    }
}
