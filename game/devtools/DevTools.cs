/// <summary>A tool that the command line can open.</summary>
public enum DevTool
{
    None,
    Commands,
    Fps,
    Log,
    Balls,
    Cameras,
    Stick,
}

/// <summary>Starts the developer tools and listens for their keys. See docs/developer-tools.md.</summary>
public sealed class DevTools : Component
{
    const int keysTID = 119000012;
    TextOverlay? help;
    float? timeScaleBeforePause;
    bool opensCommandsInLobby;

    /// <summary>The developer setting. Client and server process each have their own, from their command line.</summary>
    public static bool isOn { get; set; }

    /// <summary>Whether the tool runs alone, without the game and its servers.</summary>
    public static bool IsEditor(DevTool tool) => tool is DevTool.Balls or DevTool.Cameras or DevTool.Stick;

    /// <summary>A key that went down in this frame and is not meant for a text field.</summary>
    public static bool HotKey(Key key) => Input.WentDown(key) && InputField.focused == null;

    /// <summary>Does nothing without the developer setting.</summary>
    public static void Start(DevTool tool)
    {
        if (!isOn)
            return;
        if (IsEditor(tool))
        {
            OpenEditor(tool);
            return;
        }
        Config.LoadServerConfig();
        var root = new GameObject("[DevTools]");
        root.AddComponent<FPSDisplay>();
        root.AddComponent<DevTools>().opensCommandsInLobby = tool == DevTool.Commands;
        DevLogManager.Active(root);
        DevLogManager.logTool!.isShown = tool == DevTool.Log;
    }

    static void OpenEditor(DevTool tool)
    {
        AppConfig.Setting();
        AppString.Initialize();
        AppTables.Initialize();
        string layout = tool switch
        {
            DevTool.Balls => nameof(BallDataToolUI),
            DevTool.Cameras => nameof(CameraToolUI),
            _ => nameof(StickToolUI),
        };
        Assets.Load<GameObject>($"UIs/DevTools/{layout}")!.Copy();
    }

    protected override void OnFrame()
    {
        bool reachedLobby = opensCommandsInLobby && AppScene.sceneType == SceneType.MainMenuScene;
        if (reachedLobby || HotKey(Key.F2) && UserInfo.Inst.accountID > 0)
        {
            opensCommandsInLobby = false;
            CheatKeyPopupUI.Open();
        }
        // Its texts come with the tables, during the login.
        if (HotKey(Key.F1) && (help != null || AppTables.isValid))
            ToggleHelp();
        if (HotKey(Key.F3) && DevLogManager.logTool is { } log)
            log.isShown = !log.isShown;
        if (HotKey(Key.F4) && UserInfo.Inst.accountID > 0)
            Restart();
        if (HotKey(Key.F6))
            FPSDisplay.Toggle();
        // Space and P are keys of the match too. They are ours only while the help covers its controls.
        if (help == null)
            return;
        if (HotKey(Key.Space) && AppEditor.isInMatch)
            SetPaused(timeScaleBeforePause == null);
        AppEditor.UpdateScene();
    }

    void SetPaused(bool paused)
    {
        if (paused)
            (timeScaleBeforePause, Clock.timeScale) = (Clock.timeScale, 0);
        else if (timeScaleBeforePause is { } scale)
            (timeScaleBeforePause, Clock.timeScale) = (null, scale);
    }

    void ToggleHelp()
    {
        if (help == null)
        {
            help = TextOverlay.Create(gameObject, "HelpOverlay");
            help.label.text = $"{AppEditor.HelpMessage()}\n\n{Manage.Utility.GetString(keysTID)}";
        }
        else
        {
            help.gameObject.Destroy();
            help = null;
            SetPaused(false);
        }
    }

    static void Restart()
    {
        CheatKeyPopupUI.Close();
        NetworkManager.Inst.Disconnect(SERVER_TYPE.GSERVER);
        AppScene.Load(SceneType.LoginScene, 0, true);
    }
}
