/// <summary>One page of a lobby scene. A feature's own <c>SubScene</c> derives from it and adds what all its pages use.</summary>
/// <typeparam name="TType">The feature's enumeration of sub-scenes.</typeparam>
/// <typeparam name="TRefresh">Its enumeration of what an answer can ask the current page to do.</typeparam>
public abstract class SubScene<TType, TRefresh>(TType sceneType, bool isRoot, bool isBack) : TSceneManager<TType>.IScene
    where TType : struct, Enum
    where TRefresh : struct, Enum
{
    public TType sceneType { get; protected set; } = sceneType;
    public virtual bool isRootScene { get; } = isRoot;
    public virtual bool isBackScene { get; } = isBack;

    /// <summary>Records this page with the scene flow, which sets the bars and returns here later.</summary>
    public virtual void Enter() => AppScene.Change(Convert.ToInt32(sceneType));

    public virtual void Execute() { }

    public virtual void Exit() { }

    /// <summary>True when the page has handled the back key.</summary>
    public virtual bool Back() => false;

    /// <summary>False for an id that the page does not know.</summary>
    public virtual bool Refresh(TRefresh refreshID, object?[] args) => false;
}

/// <summary>A page with access to its scene's panels and messages.</summary>
public abstract class SubScene<TScene, TUI, TProtocol, TType, TRefresh>(TScene scene, TType sceneType, bool isRoot, bool isBack)
    : SubScene<TType, TRefresh>(sceneType, isRoot, isBack)
    where TScene : PanelScene<TUI, TProtocol>
    where TUI : UIBase
    where TProtocol : class, ISceneProtocol
    where TType : struct, Enum
    where TRefresh : struct, Enum
{
    public TScene scene { get; } = scene;
    public TUI? sceneUI => scene.sceneUI;
    public TProtocol? sceneProtocol => scene.sceneProtocol;
}

/// <summary>A page with one panel, which is hidden when the page is left.</summary>
public abstract class SubScene<TScene, TUI, TProtocol, TType, TRefresh, TPanel>(TScene scene, TType sceneType, bool isRoot, bool isBack)
    : SubScene<TScene, TUI, TProtocol, TType, TRefresh>(scene, sceneType, isRoot, isBack)
    where TScene : PanelScene<TUI, TProtocol>
    where TUI : ScenePanelManager<TType>
    where TProtocol : class, ISceneProtocol
    where TType : struct, Enum
    where TRefresh : struct, Enum
    where TPanel : UIBase
{
    public TPanel? subSceneUI { get; private set; }

    protected TPanel? OpenPanel(bool isActive) => subSceneUI = sceneUI?.ActiveUI<TPanel>(sceneType, isActive);

    public override void Exit()
    {
        subSceneUI?.SetActive(false);
        subSceneUI = null;
    }
}
