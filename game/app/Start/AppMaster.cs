/// <summary>What holds the application together, whatever scene is open.</summary>
public static class AppMaster
{
    const int quitTitle = 113000103,
        allIsSavedText = 113000104,
        quitButton = 113000105,
        quitText = allIsSavedText;

    static g_AppManager? m_appMgr;

    /// <summary>The application's own object; it outlives every scene.</summary>
    public static g_AppManager appMgr
    {
        get
        {
            if (m_appMgr is { isDestroyed: false })
                return m_appMgr;
            var app = new GameObject("[App]");
            app.KeepAcrossScenes();
            return m_appMgr = app.AddComponent<g_AppManager>();
        }
    }

    public static void Initialize()
    {
        ServiceModule.Inst.Init(new PylonModule());
        AppConfig.Setting();
        AppString.Initialize();
        // All other tables come after the download; the title is heard before.
        if (!AppData.isValid)
        {
            SoundGroupTBL.Inst.Initialize(false);
            SoundListTBL.Inst.Initialize(false);
            AppSound.Initialize(appMgr.gameObject);
        }
        Option.Graphic.OnStart();
        Option.Match.OnStart();
        Season.SeasonAutoTool.Active(appMgr.gameObject);
    }

    /// <summary>For a scene that is opened without the login.</summary>
    public static void Checking()
    {
        if (AppData.isValid)
            return;
        Initialize();
        AppData.Initialize();
        MainUI.SettingUI();
        NetworkManager.Inst.Initialize(null);
    }

    /// <summary>The back key: panels first, then an effect, a text field of the page, the scene itself, and then the way back.</summary>
    public static bool OnBack()
    {
        // The platform's own window and an open drop-down lie over all of them.
        if (Pylon.View.Shut() || Dropdown.HideOpen() || TeamManage.PlayerSortUI.HideOpen())
            return true;
        if (UIManager.uiMainMgr?.Shuts() == true)
            AppSound.PlayUISound(UIEffectSound.Cancel);
        else if (FxUIBase.IsActive())
        {
            if (!FxUIBase.IsPlaying())
                FxUIBase.SetActiveInstance(false);
        }
        else if (InputField.focused is { } field)
            field.EndEdit();
        else if (AppScene.scene?.OnBack() == true)
            AppSound.PlayUISound(UIEffectSound.Cancel);
        else
            AppScene.Back(false);
        return true;
    }

    /// <summary>Asks whether to end the game.</summary>
    public static void ShowGameExit() => MessagePopupUI.Open(MsgType.OkCancel, OnForceQuit, quitTitle, quitText, quitButton);

    public static void OnForceQuit(MsgID selMsgID)
    {
        if (selMsgID == MsgID.Ok)
            ForceQuit();
    }

    /// <summary>Ends the application, with its settings saved and its connections closed.</summary>
    public static void ForceQuit()
    {
        Prefs.Save();
        NetworkManager.Inst.Release();
        Host.Quit();
    }

    public static void OnUpdateVersion(MsgID selMsgID) => ForceQuit();
}
