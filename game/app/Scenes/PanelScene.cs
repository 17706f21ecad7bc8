/// <summary>A scene that lives in a panel and talks to the server: both end with it.</summary>
public abstract class PanelScene<TUI, TProtocol> : Component, IScene
    where TUI : UIBase
    where TProtocol : class, ISceneProtocol
{
    public TUI? sceneUI { get; protected set; }
    public TProtocol? sceneProtocol { get; protected set; }

    readonly PageReload reload = new();

    /// <summary>What is kept up to date while it is open.</summary>
    protected virtual IPage? page => null;

    public abstract bool OnBack();

    protected override void OnFrame() => reload.Update(page);

    protected override void OnDestroyed() => Destroy();

    public virtual void Destroy()
    {
        sceneProtocol?.Destroy();
        sceneProtocol = null;
        if (sceneUI == null)
            return;
        sceneUI = null;
        MainUI.CleanUIs();
    }
}
