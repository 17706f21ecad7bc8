/*
 * Takes the commands that steer a match rather than a single play: pausing, substitutions, the
 * change between playing, watching and simulating, the camera and the defensive formation. Pausing
 * and substitutions go through matchProtocol in a networked match. A mode command usually does not
 * swap the module itself but asks gameMgr for the next one, and OnCancelModuleChange withdraws
 * such a request. ChooseSingleModule works out from the play style, the inning and the user's side
 * which single-player module a half-inning gets.
 */
using Tarq.Mechanism;

namespace Match;

/// <summary>The commands that act on a match from outside its rules, and the named events that it raises for panels and scene.</summary>
public sealed partial class GameInterface(GameManager gameMgr)
{
    /// <summary>
    /// These shortcuts ask gameMgr anew at each use, so attackTeam and defenseTeam are right after
    /// the sides change. Don't store them across a half-inning.
    /// </summary>
    GameInfo gameInfo => gameMgr.gameInfo;
    GameAct gameAct => gameMgr.gameAct;
    BallManager ballMgr => gameMgr.ballMgr;
    PlayerManager playerMgr => gameMgr.playerMgr;
    Team attackTeam => gameMgr.attackTeam;
    Team defenseTeam => gameMgr.defenseTeam;
    /// <summary>
    /// Use this only after checking isNetworkGame, as the callers here do. The exclamation mark
    /// silences the compiler but does not guard against null.
    /// </summary>
    static MatchProtocol matchProtocol => Instance.matchProtocol!;

    bool isUserAway => gameMgr.awayTeam.isMyTeam;

    public void OnPause(bool bPause)
    {
        if (gameMgr.isNetworkGame)
            matchProtocol.OnSend_N_MATCH_PAUSE(isUserAway, bPause, true);
        // Sets only the general flag; isMyPause and isOtherPause are left to the callers.
        gameInfo.pause = bPause;
        if (gameMgr.isSimulationGame)
            ExeDelegate("OnSimulationPause", bPause);
        if (bPause)
        {
            gameMgr.gameSound.Pause();
            PlayEngine.Pause();
        }
        else
        {
            // Resuming takes the speed from GameGlobal rather than assuming normal speed.
            Clock.timeScale = GameGlobal.timeScale;
            gameMgr.gameSound.UnPause();
            PlayEngine.UnPause();
            if (gameMgr.isManualGame)
                TakeUpControlOptions();
        }
    }

    /// <summary>The user may have switched automatic throwing or running in the pause, even in the middle of a play.</summary>
    void TakeUpControlOptions()
    {
        var info = PlayEngine.INFO_CONTAINER;
        // The old control types must be read before RefreshControlType replaces them. Only a
        // change from Player to AI hands over a play: if running goes from Player to AI and
        // throwing stays as it was, hasRunners is true and hasFielders false. A change from AI to
        // Player gives false.
        var (runners, fielders) = (info.OffenseControlType, info.DefenseControlType);
        gameMgr.RefreshControlType();
        gameMgr.TakeOverPlay(
            hasRunners: runners == MControlType.Player && info.OffenseControlType == MControlType.AI,
            hasFielders: fielders == MControlType.Player && info.DefenseControlType == MControlType.AI
        );
    }

    public void OnUnPause()
    {
        OnPause(false);
        gameInfo.isMyPause = false;
    }

    public void OnChangePlayer()
    {
        // A networked match ignores this request instead of entering the Pause state.
        if (!gameMgr.isNetworkGame)
            gameMgr.SetGameState(GameStateType.Pause, force: true);
    }

    /// <summary>Where a server keeps the match, only its answer applies the substitutions.</summary>
    public void OnChangePlayerComplete(List<ChangeData> datas)
    {
        // Only the last branch changes the team and resumes at once. The other two just send the
        // request and leave the match paused.
        if (gameMgr.isNetworkGame)
            matchProtocol.OnSend_N_MATCH_PLAYER_CHANGE(isUserAway, datas);
        else if (Instance.MatchInfo.gameMode == GameMode.Season)
            GameKeeper.OnSend_INGAME_PLAYER_CHANGE(isUserAway ? FieldType.Away : FieldType.Home, datas);
        else
            ApplyUserChanges(datas);
    }

    void ApplyUserChanges(List<ChangeData> datas)
    {
        gameInfo.isMyPause = false;
        // If the attacking team is not the user's, the defending one is taken to be. The change is
        // made before play resumes and the state moves on.
        gameAct.change.ChangePlayer(attackTeam.isMyTeam ? attackTeam : defenseTeam, datas);
        OnPause(false);
        gameMgr.SetGameState(GameStateType.ChangePlayer, force: true);
    }

    public void OnChangePlayerCancel()
    {
        if (gameMgr.isNetworkGame)
            return;
        // The pending substitutions are discarded before the game returns to waiting for the
        // pitch.
        gameAct.change.manager.Clear();
        gameMgr.SetGameState(GameStateType.Ready2Hit);
    }

    /// <summary>Before a pitch a module can give way at once; otherwise the play is finished first.</summary>
    void SwitchModuleSoon(PlayModuleType type) => gameMgr.ChangeModule(type, gameMgr.GetGameState() == GameStateType.Ready2Hit);

    public void OnViewMode(bool setPlayStyle)
    {
        // Also clears the innings to be skipped and the choice of one half, which would otherwise
        // still count when singlePlayModule is next read.
        if (setPlayStyle)
            gameInfo.SetPlayStyle_All();
        switch (gameMgr.curModuleType)
        {
            case PlayModuleType.SinglePlay or PlayModuleType.SingleSimulation:
                SwitchModuleSoon(PlayModuleType.SingleView);
                break;
            // The match is already being watched, so the request can only mean to stay: a switch
            // that is still pending is withdrawn.
            case PlayModuleType.SingleView or PlayModuleType.NetView:
                OnCancelModuleChange();
                break;
            case PlayModuleType.NetPlay:
                gameMgr.ChangeModule(PlayModuleType.NetView, false);
                break;
        }
    }

    public void OnManualMode(bool setPlayStyle)
    {
        if (setPlayStyle)
            gameInfo.SetPlayStyle_All();
        switch (gameMgr.curModuleType)
        {
            case PlayModuleType.SinglePlay or PlayModuleType.NetPlay:
                OnCancelModuleChange();
                break;
            case PlayModuleType.SingleView or PlayModuleType.SingleSimulation:
                // Passes false even in Ready2Hit, so unlike the change to watching, taking over by
                // hand does not happen at once.
                gameMgr.ChangeModule(PlayModuleType.SinglePlay, false);
                break;
            case PlayModuleType.NetView:
                gameMgr.ChangeModule(PlayModuleType.NetPlay, false);
                break;
        }
    }

    public void OnSimulationMode()
    {
        // Networked modules cannot be simulated and ignore this. So does a running simulation,
        // which keeps any pending switch.
        if (gameMgr.curModuleType is PlayModuleType.SinglePlay or PlayModuleType.SingleView)
            SwitchModuleSoon(PlayModuleType.SingleSimulation);
    }

    /// <summary>
    /// Both the next module and the one for the next inning must point to the current one, or the
    /// switch would still come later.
    /// </summary>
    public void OnCancelModuleChange() =>
        gameMgr.gameModule.nextModuleType = gameMgr.gameModule.nextInningModuleType = gameMgr.curModuleType;

    /// <summary>The module that the play style wants for this half-inning.</summary>
    public PlayModuleType singlePlayModule =>
        ChooseSingleModule(gameInfo.playStyle, gameInfo.inning <= gameInfo.passInning, attackTeam.isMyTeam, defenseTeam.isMyTeam);

    public void OnChangeSinglePlayModule() => gameMgr.ChangeModule(singlePlayModule, false);

    internal static PlayModuleType ChooseSingleModule(PlayStyle style, bool isPassedInning, bool userAttacks, bool userDefends)
    {
        // These cases win over the choice of halves and over AI. With passInning 3, innings 1 to 3
        // are simulated and the style decides from the 4th.
        if (style.HasFlag(PlayStyle.Simul) || style.HasFlag(PlayStyle.Quick) || isPassedInning)
            return PlayModuleType.SingleSimulation;
        // The mask removes flags such as AI, so that the halves can be compared exactly. Attack
        // with AI gives SingleView while the user bats and SingleSimulation while he fields. With
        // both halves chosen or neither, none is skipped.
        bool isSkippedHalf = (style & PlayStyle.PlayAll) switch
        {
            PlayStyle.Attack => !userAttacks,
            PlayStyle.Defense => !userDefends,
            _ => false,
        };
        if (isSkippedHalf)
            return PlayModuleType.SingleSimulation;
        return style.HasFlag(PlayStyle.AI) ? PlayModuleType.SingleView : PlayModuleType.SinglePlay;
    }

    public void OnViewCamChange()
    {
        var camera = gameMgr.gameCamera;
        if (gameMgr.isViewGame)
        {
            // Watching has its own cycle of cameras and skips the strike zone event below.
            camera.NextViewCamera();
            return;
        }
        if (attackTeam.isMyTeam)
            camera.NextBatterCamera(attackTeam.curBatter!.isLeftHand);
        else
            camera.NextPitcherCamera(defenseTeam.pitcher!.isLeftHand);
        OnResizeStrikeZone();
    }

    public void OnSwitchDefenseFormation(int formTID)
    {
        // The formation is stored first, since OnDefenseFormation gets no argument. A networked
        // match sends a message in place of the local event.
        gameAct.shift.SetShiftFormationTID(formTID);
        gameAct.shift.OnDefenseFormation();
        if (gameMgr.isNetworkGame)
            matchProtocol.OnSend_N_MATCH_SWITCH_DEFFORM();
        else
            ExeDelegate("OnRefreshFormShift");
    }

    public void OnUserSwitchDefenseFormation() => gameAct.shift.CheckSwitchDefense();
}
