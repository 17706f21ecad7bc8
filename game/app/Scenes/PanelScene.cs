/// <summary>A scene that lives in a panel and talks to the server: both end with it.</summary>
public abstract class PanelScene<TUI, TProtocol> : Component, IScene
    where TUI : UIBase
    where TProtocol : class, ISceneProtocol
{
    public TUI? sceneUI { get; protected set; }
    public TProtocol? sceneProtocol { get; protected set; }

    public abstract bool OnBack();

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
