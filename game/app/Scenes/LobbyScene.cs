/// <summary>A lobby scene with pages: it owns its sub-scene manager, its protocol and its panel manager.</summary>
public abstract class LobbyScene<TUI, TProtocol, TManager, TType, TRefresh> : PanelScene<TUI, TProtocol>
    where TUI : ScenePanelManager<TType>
    where TProtocol : class, ISceneProtocol, new()
    where TManager : class, ISubSceneManager<TType, TRefresh>, new()
    where TType : struct, Enum
    where TRefresh : struct, Enum
{
    public TManager? sceneMgr { get; private set; }
    public TType curSceneType => sceneMgr?.currentScene ?? default;

    /// <summary>The panel manager's slot in the main UI, and its layout.</summary>
    protected abstract UI uiSlot { get; }
    protected abstract UIResc uiSceneRC { get; }

    protected override void OnStart()
    {
        AppScene.Push(this);
        Host.keepsScreenOn = true;
        Initialize();
    }

    public virtual bool Initialize()
    {
        PacketChecker.UnlockAll();
        sceneMgr = new();
        sceneMgr.Initialize(this);
        sceneProtocol = new();
        sceneProtocol.Initialize(this);
        sceneUI = MainUI.ActiveUI<TUI>(uiSlot, uiSceneRC, true, false);
        if (sceneUI == null)
            sceneMgr.Break("sceneUI create failed! : {0}", uiSceneRC);
        else
            sceneUI.onChange = type => OnChange(type, false);
        OnInitialized();
        return true;
    }

    /// <summary>Enters the first page. Override it to bind more of the panel, or to send a request first.</summary>
    protected virtual void OnInitialized() => OnChangeSubScene();

    /// <summary>Enters the page that the scene flow has recorded, even if it is the current one.</summary>
    public bool OnChangeSubScene() => OnChange((TType)Enum.ToObject(typeof(TType), AppScene.subSceneType), true);

    public virtual bool OnChange(TType subScene, bool force = false) => sceneMgr?.Change(subScene, force) ?? false;

    public bool IsEqualSubScene(TType subScene) => sceneMgr != null && curSceneType.Equals(subScene);

    public bool OnRefresh(TRefresh refreshID, params object?[] args) => sceneMgr?.OnRefresh(refreshID, args) ?? false;

    public override bool OnBack() => sceneMgr?.OnBack() ?? false;

    protected override void OnFrame() => sceneMgr?.Update();

    public override void Destroy()
    {
        // First, so that the current page can still reach its panel when it exits.
        sceneMgr?.Destroy();
        sceneMgr = null;
        base.Destroy();
    }
}
