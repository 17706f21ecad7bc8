/// <summary>What the client knows of both ways to play against others.</summary>
public sealed class VersusManager : Singleton<VersusManager>
{
    VersusManager() { }

    public Versus.Simul simul { get; private set; } = null!;
    public Versus.Action action { get; private set; } = null!;

    /// <summary>The set-up and outcome of the last match of either mode.</summary>
    public Match.DataManager matchDataMgr { get; private set; } = null!;

    /// <summary>The ranked mode was loaded last.</summary>
    public bool isAction { get; private set; }

    public void Initialize() => (simul, action, matchDataMgr) = (new(), new(), new(GameMode.NetworkMatch_Simul));

    public void Destory()
    {
        simul?.Destroy();
        action?.Destroy();
        matchDataMgr?.Destroy();
        (simul, action, matchDataMgr) = (null!, null!, null!);
    }

    public void SetAction(bool isAction) => this.isAction = isAction;

    public Versus.Mode GetMode(bool isAction) => isAction ? action : simul;

    /// <summary>Only the mode whose hub is shown asks for tickets.</summary>
    public void FixedUpdate()
    {
        if (AppScene.sceneType != SceneType.VersusScene)
            return;
        if (AppScene.subSceneType == (int)Versus.SceneType.Simul)
            simul.FixedUpdate();
        else if (AppScene.subSceneType == (int)Versus.SceneType.Action)
            action.FixedUpdate();
    }
}
