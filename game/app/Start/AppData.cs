/// <summary>The loaded tables and the managers of the whole game.</summary>
public static class AppData
{
    /// <summary>
    /// True from the end of Initialize until Destroy begins. It does not tell whether the tables
    /// were loaded, since AppTables.Initialize catches that failure and goes on.
    /// </summary>
    public static bool isValid { get; private set; }

    /// <summary>What fails is reported where it fails; the start goes on.</summary>
    public static bool Initialize()
    {
        AppTables.Initialize();
        AppTimer.Initialize();
        AppMove.Initialize();
        AppSound.Initialize(AppMaster.appMgr.gameObject);
        ColorRegister.Initialize();
        UserInfo.Initialize();
        SeasonManager.Inst.Initialize();
        VersusManager.Inst.Initialize();
        ShopManager.Inst.Initialize();
        GameNotiManager.Inst.Initialize();
        BroadCastManager.Inst.Initialize();
        ClubManager.Inst.Initialize();
        EventUIDispenser.Inst.Initialize();
        // Reached only if nothing above has thrown, so an exception that leaves one of these calls
        // keeps isValid false.
        return isValid = true;
    }

    /// <summary>The timers send requests, so they wait while no scene could take the answer.</summary>
    public static void Update()
    {
        // AppScene.sceneType names the new scene as soon as its load begins. On the way from the
        // login to the main menu the type alone would already let the timers run, hence the first
        // test.
        if (!Scenes.isReplacing && AppScene.sceneType is not (SceneType.LogoScene or SceneType.LoginScene))
            AppTimer.Update();
    }

    public static void Destroy()
    {
        // Cleared first, so whoever asks during the teardown is already told no.
        isValid = false;
        FxUIBase.Destroy();
        AppTables.Destroy();
        AppTimer.Destroy();
        AppMove.Destroy();
        AppSound.Destroy();
        ColorRegister.Destroy();
        UserInfo.Destroy();
        SeasonManager.Inst.Destroy();
        VersusManager.Inst.Destory();
        ShopManager.Inst.Destroy();
        GameNotiManager.Inst.Destroy();
        BroadCastManager.Inst.Destroy();
        ClubManager.Inst.Destroy();
    }
}

public static class AppTables
{
    /// <summary>
    /// The table manager's own state, kept apart from AppData.isValid.
    /// </summary>
    public static bool isValid => TableManager.Inst.isValid;

    /// <summary>
    /// Gives true even after an exception, so the result says nothing about the tables.
    /// </summary>
    public static bool Initialize()
    {
        try
        {
            // Registering stands inside the try as well: a failure here skips the load and reaches
            // the user through AppCrash, like one of the load itself.
            OnRegisters();
            TableManager.Inst.Initialize(false);
        }
        catch (Exception e)
        {
            AppCrash.CrashProcess(e);
        }
        return true;
    }

    /// <summary>
    /// Initialize and ConvertToBinary share this list, so a group of tables added here reaches
    /// both.
    /// </summary>
    public static void OnRegisters()
    {
        TableRegister.OnMatchTBLs();
        TableRegister.OnCommonTBLs();
        TableRegister.OnPlayerTBLs();
        TableRegister.OnTeamManageTBLs();
        TableRegister.OnUserInfoTBLs();
        TableRegister.OnSeasonTBLs();
        TableRegister.OnPvPSimulTBLs();
        TableRegister.OnPvPActionTBLs();
        TableRegister.OnMarketTBLs();
        TableRegister.OnClubTBLs();
        TableRegister.OnSpecialMissionTBLs();
    }

    public static void Destroy() => TableManager.Inst.Destroy();

    // Nothing in the game uses this.
    public static void ConvertToBinary()
    {
        OnRegisters();
        TableManager.Inst.Destroy();
    }
}
