/// <summary>The steps from the first configuration to the account's login.</summary>
public enum LoginSequence
{
    /// <summary>
    /// Keeps the first step at 0. The order of the members moves nothing on: each step names its
    /// successor in ChangeState.
    /// </summary>
    None = -1,
    SEQ_CDN_CHECK,
    SEQ_PYLON_INIT,
    SEQ_PATCH_ANALISYS,
    SEQ_PATCH_CACHING,
    SEQ_PATCH_DOWNLOAD,
    SEQ_GAME_ENTRY,
    SEQ_PYLON_LOGIN,
    SEQ_GAME_LOGIN,
}

/// <summary>One step of the login.</summary>
public abstract class LoginSceneSequenceState(LoginScene? scene) : IState
{
    public virtual LoginScene? scene { get; } = scene;
    /// <summary>
    /// Looked up through scene at each use, like sceneUI and sceneProtocol, so a step without a
    /// scene gets null here and its ChangeState does nothing.
    /// </summary>
    public virtual TStateManager<LoginSequence>? sequenceMgr => scene?.sequenceMgr;
    public LoginSceneUI? sceneUI => scene?.sceneUI;
    public LoginSceneProtocol? sceneProtocol => scene?.sceneProtocol;
    protected static bool isPatchMode => Config.isPatchMode;

    /// <summary>
    /// Empty here, as are Execute and Exit, so that a step overrides only what it needs.
    /// </summary>
    public virtual void Enter() { }

    public virtual void Execute() { }

    public virtual void Exit() { }

    protected void ChangeState(LoginSequence next) => sequenceMgr?.ChangeState(next);

    /// <summary>Says on the panel what is being done.</summary>
    protected void SetStatus(int stringID) => sceneUI?.SetResultText(Manage.Utility.GetString(stringID));

    protected static void Log(string format, params object?[] args) => Engine.Log.Info(LogLine.Make("[LoginSeq]", format, args));

    protected static void LogError(string format, params object?[] args) => Engine.Log.Error("[LoginSeq] " + LogLine.Fill(format, args));
}
