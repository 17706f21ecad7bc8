/*
 * Leads from the first view of the park to the first batter, and brings up the batters after him.
 * The introduction is a chain: each update handler waits for its state's time and names the next,
 * from AirView through the match, stadium, caster and weather information, the defensive line-up,
 * the pitcher and the attacking line-up to BatterAdmission. The fielders stand on the field from
 * AirView on and are created afresh for their line-up. BatterAdmission and PlayerCompare name no
 * successor in their update handlers, so a request from elsewhere ends them.
 */
using Tarq.Mechanism;

namespace Match;

// The introduction of a match, and the arrival of each batter.
partial class BasePlayModule
{
    /// <summary>Where the first batter warms up while his line-up is shown.</summary>
    static readonly Vector3 onDeckPosition = new(-3.4f, 0, -8.6f);

    protected virtual void OnEnterAirView()
    {
        WelcomeCrowd();
        GameRecorder.OnGameStart();
        TakeTheField();
        PlayDirection(IngameDirectionType.AirView);
        gameMgr.SetupCoaches();
    }

    /// <summary>With the first picture of the park.</summary>
    protected void WelcomeCrowd()
    {
        PlayBGM(BGMSoundType.InGame_Start);
        gameSound.crowd.Wait();
    }

    /// <summary>
    /// The fielders have to exist before the Setup event and the resets can act on them, so
    /// creating them comes first.
    /// </summary>
    protected void TakeTheField()
    {
        CreateFielders();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Setup);
        gameMgr.OnReset();
        gameMgr.RefreshPlayerStatus();
        gameMgr.RefreshPlayerRecord();
    }

    protected virtual void OnUpdateAirView() => NextWhenOver(GameStateType.AirView, GameStateType.MatchInfo);

    protected virtual void OnExitAirView() { }

    protected virtual void OnEnterMatchInfo()
    {
        PlayDirection(IngameDirectionType.Start);
        gameSound.PlayCommentary(CommentarySituation.Openning);
    }

    protected virtual void OnUpdateMatchInfo() => NextWhenOver(GameStateType.MatchInfo, GameStateType.StadiumInfo);

    protected virtual void OnExitMatchInfo() { }

    protected virtual void OnEnterStadiumInfo() { }

    protected virtual void OnUpdateStadiumInfo() => NextWhenOver(GameStateType.StadiumInfo, GameStateType.CasterInfo);

    protected virtual void OnExitStadiumInfo() { }

    protected virtual void OnEnterCasterInfo() { }

    protected virtual void OnUpdateCasterInfo() => NextWhenOver(GameStateType.CasterInfo, GameStateType.WeatherInfo);

    protected virtual void OnExitCasterInfo() { }

    protected virtual void OnEnterWeatherInfo() { }

    protected virtual void OnUpdateWeatherInfo() => NextWhenOver(GameStateType.WeatherInfo, GameStateType.DefenseLineupInfo);

    protected virtual void OnExitWeatherInfo() { }

    protected virtual void OnEnterDefenseLineupInfo()
    {
        // The players made for AirView are hidden before the fielders are created again;
        // afterwards, hiding would remove the new ones too.
        HideEveryone();
        CreateFielders();
        PlayEngine.COACH_MANAGER.SetActiveCoach(true);
        gameMgr.OnReset();
        PlayDirection(IngameDirectionType.Lineup_Def);
    }

    protected virtual void OnUpdateDefenseLineupInfo() => NextWhenOver(GameStateType.DefenseLineupInfo, GameStateType.PitcherAdmission);

    /// <summary>
    /// The music that WelcomeCrowd started in AirView runs through the states in between and ends
    /// here, before the pitcher is shown.
    /// </summary>
    protected virtual void OnExitDefenseLineupInfo() => StopBGM(BGMSoundType.InGame_Start);

    protected virtual void OnEnterPitcherAdmission()
    {
        PlayDirection(pitcher.isLeftHand ? IngameDirectionType.PitcherAdmission_L : IngameDirectionType.PitcherAdmission_R);
        gameSound.crowd.Wait();
    }

    protected virtual void OnUpdatePitcherAdmission() =>
        StopAndNextWhenOver(GameStateType.PitcherAdmission, GameStateType.AttackLineupInfo);

    protected virtual void OnExitPitcherAdmission()
    {
        // A match that opens in a tie-break has had no ChangeInningEnd to place the runner, so it
        // is done here, before the attack is introduced.
        if (gameInfo.isTieBreaking)
            ActState.SetTieBreakingRunner();
    }

    protected virtual void OnEnterAttackLineupInfo()
    {
        playerMgr.CreateBatter();
        // Without an actor, or with one that has no model, the picture is skipped; the update
        // handler still moves on when the time is over.
        if (PlayEngine.GetActor(E_PLAYER_POSITION.ePP_BATTER) is not { model: { } body } actor)
            return;
        // He is moved before the direction starts, so the picture opens with him already on deck.
        body.SetPosition(onDeckPosition, false);
        PlayDirection(actor.isLeftHand ? IngameDirectionType.Lineup_Att_L : IngameDirectionType.Lineup_Att_R);
    }

    protected virtual void OnUpdateAttackLineupInfo() => StopAndNextWhenOver(GameStateType.AttackLineupInfo, GameStateType.BatterAdmission);

    protected virtual void OnExitAttackLineupInfo() { }

    protected virtual void OnEnterBatterAdmission()
    {
        // Picture, cheer, commentary and shift are all left out when a substitution comes first,
        // as they would present a batter who may be replaced.
        if (!BringUpBatter())
            return;
        PlayDirection(batter.isLeftHand ? IngameDirectionType.BatterAdmission_L : IngameDirectionType.BatterAdmission_R);
        ActState.PlayCheer();
        gameSound.crowd.Wait();
        gameSound.PlayCommentary(CommentarySituation.BatterAdmission, batter.uPlayerID);
        ShiftForBatter();
        // The runners have walked their leads by the time the pitcher begins.
        AIFunc.OnEnterPitchAndSteal();
    }

    /// <summary>False when a substitution comes first: the state then waits for it.</summary>
    protected bool BringUpBatter()
    {
        gameInfo.batterFirstBall = true;
        gameInfo.CalcCorrectionScoreBallance();
        // The check for the computer's own changes runs first, and when it reports one the manager
        // is not asked. Both must be false for the batter to come up.
        if (gameAct.change.CheckChangeAIPlayer() || gameAct.change.manager.IsChanged())
        {
            // A substitution that has moved the match on already has started the timer for its own state.
            if (gameMgr.GetGameState() == GameStateType.BatterAdmission)
                timer.Active = false;
            return false;
        }
        // Reached only when no substitution is in the way. The batter is created before the
        // recorder opens his at-bat and before the reset; in the other order both would work with
        // the previous batter.
        gameMgr.RefreshPlayerStatus();
        playerMgr.CreateBatter();
        GameRecorder.OnEnterAtBat(batter, pitcher);
        gameMgr.OnReset();
        gameMgr.RefreshPlayerRecord();
        return true;
    }

    protected void ShiftForBatter()
    {
        // Reset comes first, so the formation for this batter does not build on the one chosen for
        // the last.
        gameAct.shift.Reset();
        gameAct.shift.OnDefenseFormation();
    }

    protected virtual void OnUpdateBatterAdmission() { }

    protected virtual void OnExitBatterAdmission() { }

    protected virtual void OnEnterPlayerCompare()
    {
        // The camera is set before the players take their waiting poses, the attack first and then
        // the pitcher.
        ActiveAtBatCamera();
        ReadyOffense();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.PitcherThrowWait);
    }

    void ReadyOffense()
    {
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.BatterWait);
        // The one event of the three that carries a parameter, the current place in the batting
        // order; the other two send the default of -1.
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.EnterPitchAndSteal, attackTeam.curBattingOrder);
        PlayEvents.Raise(COACH_EVENT_TYPE.RunnerLead);
    }

    protected virtual void OnUpdatePlayerCompare() { }

    protected virtual void OnExitPlayerCompare() { }
}
