/*
 * Runs the match menu: pausing or leaving, the camera, and the change between playing, watching
 * and simulating. Entering a state decides whether the menu is seen, which of pause and exit a
 * network game offers, and then the layout. A mode button goes through Switch, which either asks
 * the game for another module or takes a waiting request back. The layout is derived from the
 * running module, the pending one and the two folding flags, so whatever changes one of these here
 * calls SetLayout afterwards.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Pause, camera, and the switches between playing, watching and simulating.</summary>
public sealed class GameMenuUI : StatePanel
{
    const int simulateNotice = 9002026,
        playNotice = 9002027,
        watchNotice = 9002007,
        nothingToShowText = 1100073,
        noNotice = -1;

    public GameObject go_Functions = null!,
        go_Background = null!,
        go_StandIn = null!;
    public Button button_Simulation = null!,
        button_Manual = null!,
        button_View = null!,
        button_Camera = null!,
        button_Pause = null!,
        button_Exit = null!;
    public Image sprite_Arrow = null!;
    public Text label_CameraNumber = null!;
    public Action<bool>? onTime;
    public Action<int>? onDescriptionUI;

    /// <summary>Despite its name: the buttons are folded away.</summary>
    bool isOpen;
    /// <summary>
    /// While set, the whole group of functions is hidden, whatever the single buttons would show.
    /// </summary>
    bool isDetialOn;

    static PlayModuleType module => gameMgr.curModuleType;
    /// <summary>
    /// Equal to module when no switch is waiting; the comparison of the two is the only record of a
    /// request.
    /// </summary>
    static PlayModuleType pending => gameMgr.gameModule.nextModuleType;
    public static int pauseLimit => (int)IngameCommonTBL.GetData(IngameCommonData.VsUser_SubstituteCount);

    public override void Init()
    {
        UIUtil.SetActive(button_Exit, false);
        SetLayout();
    }

    /// <summary>Not while the ball is in play, when the user has his controls there and the camera follows it, nor in a scene.</summary>
    static bool IsWholeIn(GameStateType state) =>
        gameMgr.isSimulationGame
        || state is (>= GameStateType.Ready2Hit and <= GameStateType.Throw) or GameStateType.ControlEnd or GameStateType.Pause;

    /// <summary>While the computer stands in for him the user can return until the match is over.</summary>
    protected override bool IsShownIn(GameStateType state) => IsWholeIn(state) || (module == PlayModuleType.NetView && !gameMgr.isEnding);

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (!isActive)
            return;
        if (gameMgr.isNetworkGame)
        {
            // Exit takes the place of pause once the pauses are used up. With a limit of 3, a
            // pauseCount of 2 still offers pause; at 3 exit appears, unless gameInfo.isOtherPause
            // is set. Outside the states of the whole menu both are hidden.
            bool canPause = gameMgr.myTeam.pauseCount < pauseLimit || gameInfo.isOtherPause;
            button_Pause.interactable = state is GameStateType.Ready2Hit or GameStateType.Pause;
            UIUtil.SetActive(button_Pause, canPause && IsWholeIn(state));
            UIUtil.SetActive(button_Exit, !canPause && IsWholeIn(state));
        }
        SetLayout();
        SetCameraNumber();
    }

    void SetLayout()
    {
        // Folding wins over every offer, so a button is seen only if the mode allows it and the
        // menu is unfolded.
        void Show(Button button, bool isOffered) => UIUtil.SetActive(button, isOffered && !isOpen);
        UIUtil.SetActive(go_Functions, !isDetialOn && module != PlayModuleType.NetSimulation);
        UIUtil.SetActive(sprite_Arrow.transform.parent, !isDerby);
        UIUtil.SetActive(go_Background, !isOpen && module != PlayModuleType.NetSimulation);
        Show(button_Manual, gameMgr.isViewGame || gameMgr.isSimulationGame);
        Show(button_View, gameMgr.isManualGame);
        Show(button_Simulation, module is PlayModuleType.SinglePlay or PlayModuleType.SingleView);
        Show(button_Camera, (gameMgr.isManualGame || gameMgr.isViewGame || isDerby) && IsWholeIn(gameState));
        // Between innings it would lie on the score.
        UIUtil.SetActive(
            go_StandIn,
            module == PlayModuleType.NetView && gameState is not (GameStateType.ChangeInning or GameStateType.ChangeInningEnd)
        );
        // A switch that waits for the end of the play is light.
        bool isWaiting = pending != module;
        button_Simulation.selected = isWaiting && pending == PlayModuleType.SingleSimulation;
        // The "or" belongs to the pattern, not to the condition, so isWaiting is required for both
        // modules.
        button_Manual.selected = isWaiting && pending is PlayModuleType.SinglePlay or PlayModuleType.NetPlay;
        button_View.selected = isWaiting && pending is PlayModuleType.SingleView or PlayModuleType.NetView;
    }

    void SetCameraNumber()
    {
        var camera = gameMgr.gameCamera;
        int number =
            gameMgr.isViewGame ? camera.curViewCamera
            : isBatting ? camera.curBatterCamera
            : camera.curPitcherCamera;
        // A camera number of 0 or less leaves the last text standing.
        if (number > 0)
            SetNumber(label_CameraNumber, number);
    }

    public void OnTime() => onTime?.Invoke(false);

    public void OnGameExit() => gameInterface.OnGameExit();

    public void OnSimulationMode() =>
        Switch(pending == PlayModuleType.SingleSimulation, PlayStyle.Simul, gameInterface.OnSimulationMode, simulateNotice);

    public void OnManualMode() =>
        Switch(
            pending is PlayModuleType.SinglePlay or PlayModuleType.NetPlay,
            PlayStyle.PlayAll,
            () => gameInterface.OnManualMode(false),
            playNotice
        );

    public void OnViewMode() =>
        Switch(
            pending is PlayModuleType.SingleView or PlayModuleType.NetView,
            PlayStyle.AI,
            () => gameInterface.OnViewMode(false),
            watchNotice
        );

    /// <summary>Before a switch that is still waiting.</summary>
    (PlayStyle style, int passInning) before;

    /// <summary>A second press takes the request back, with the play style that would repeat it at the next half-inning.</summary>
    void Switch(bool isAsked, PlayStyle style, Action request, int notice)
    {
        // Saved only while nothing is waiting, so a chain of requests keeps the first style. If
        // the user plays with PlayAll, asks to watch and then to simulate, the second request
        // finds one pending and leaves the saved value alone; pressing simulate again then
        // restores PlayAll and not AI.
        if (pending == module)
            before = (gameInfo.playStyle, gameInfo.passInning);
        if (isAsked)
        {
            gameInfo.RestorePlayStyle(before.style, before.passInning);
            gameInterface.OnCancelModuleChange();
        }
        else
        {
            gameInfo.SetPlayStyle(style);
            request();
        }
        // Read after the request or its cancelling, so the listener gets noNotice whenever no
        // switch is left waiting.
        onDescriptionUI?.Invoke(pending == module ? noNotice : notice);
        SetLayout();
    }

    public void OnViewChange()
    {
        gameInterface.OnViewCamChange();
        // Has to follow the change, because the number is read back from the camera.
        SetCameraNumber();
    }

    public void OnOpenAndClose()
    {
        isOpen = !isOpen;
        // A scale of -1 mirrors the arrow, so it points the other way while the buttons are
        // folded.
        sprite_Arrow.transform.localScale = new(isOpen ? -1 : 1, 1, 1);
        SetLayout();
    }

    public void OnClickDetial(bool isOn)
    {
        isDetialOn = isOn;
        SetLayout();
    }

    // Nothing in the game uses these.
    public static void OnSpeedChange() => ToastPopupUI.Open(nothingToShowText, isActiveBlock: true);

    public static void OnPlayerChange() => ToastPopupUI.Open(nothingToShowText, isActiveBlock: true);
}
