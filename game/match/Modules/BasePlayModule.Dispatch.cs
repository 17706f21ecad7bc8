/*
 * Builds the table that turns a game state into the module's code for entering, updating and
 * leaving it. The entries are made from the module's own methods. A delegate to a virtual method
 * is bound to the override of the object's actual class, so a subclass changes a state by
 * overriding its handler and needs no table of its own. Each call makes a new dictionary. Entries
 * are assigned by key, so a state listed twice would raise no error: the later line would silently
 * win. A state added to the enum needs a line here before its handlers can be found.
 */
namespace Match;

partial class BasePlayModule
{
    /// <summary>
    /// The three steps of one state, given by position. They share one delegate type, so swapping
    /// two of them in the table still compiles and shows only when the match runs. ChangeInning,
    /// for instance, pairs OnEnterChangeInning, which starts the music, with OnExitChangeInning,
    /// which stops it and turns the sides. The types allow no null: a state with nothing to do at
    /// some step names an empty method, as CasterInfo does for entering and leaving. Two states may
    /// share their handlers, as StartWait and Wait do.
    /// </summary>
    sealed record Handlers(Action Enter, Action Update, Action Exit);

    /// <summary>The three handlers of each state. None, ControlEnd and Max have none.</summary>
    Dictionary<GameStateType, Handlers> ListHandlers() =>
        new()
        {
            [GameStateType.StartWait] = new(OnEnterWait, OnUpdateWait, OnExitWait),
            [GameStateType.Wait] = new(OnEnterWait, OnUpdateWait, OnExitWait),
            [GameStateType.GameWait] = new(OnEnterGameWait, OnUpdateGameWait, OnExitGameWait),
            [GameStateType.AppPause] = new(OnEnterAppPause, OnUpdateAppPause, OnExitAppPause),
            [GameStateType.AirView] = new(OnEnterAirView, OnUpdateAirView, OnExitAirView),
            [GameStateType.MatchInfo] = new(OnEnterMatchInfo, OnUpdateMatchInfo, OnExitMatchInfo),
            [GameStateType.StadiumInfo] = new(OnEnterStadiumInfo, OnUpdateStadiumInfo, OnExitStadiumInfo),
            [GameStateType.CasterInfo] = new(OnEnterCasterInfo, OnUpdateCasterInfo, OnExitCasterInfo),
            [GameStateType.WeatherInfo] = new(OnEnterWeatherInfo, OnUpdateWeatherInfo, OnExitWeatherInfo),
            [GameStateType.DefenseLineupInfo] = new(OnEnterDefenseLineupInfo, OnUpdateDefenseLineupInfo, OnExitDefenseLineupInfo),
            [GameStateType.PitcherAdmission] = new(OnEnterPitcherAdmission, OnUpdatePitcherAdmission, OnExitPitcherAdmission),
            [GameStateType.AttackLineupInfo] = new(OnEnterAttackLineupInfo, OnUpdateAttackLineupInfo, OnExitAttackLineupInfo),
            [GameStateType.NetPlayWait] = new(OnEnterNetPlayWait, OnUpdateNetPlayWait, OnExitNetPlayWait),
            [GameStateType.BatterAdmission] = new(OnEnterBatterAdmission, OnUpdateBatterAdmission, OnExitBatterAdmission),
            [GameStateType.PlayerCompare] = new(OnEnterPlayerCompare, OnUpdatePlayerCompare, OnExitPlayerCompare),
            [GameStateType.Ready2Hit] = new(OnEnterReady2Hit, OnUpdateReady2Hit, OnExitReady2Hit),
            [GameStateType.ThrowWait] = new(OnEnterThrowWait, OnUpdateThrowWait, OnExitThrowWait),
            [GameStateType.ThrowRelease] = new(OnEnterThrowRelease, OnUpdateThrowRelease, OnExitThrowRelease),
            [GameStateType.ThrowStart] = new(OnEnterThrowStart, OnUpdateThrowStart, OnExitThrowStart),
            [GameStateType.Throw] = new(OnEnterThrow, OnUpdateThrow, OnExitThrow),
            [GameStateType.Hit] = new(OnEnterHit, OnUpdateHit, OnExitHit),
            [GameStateType.ThrowEnd] = new(OnEnterThrowEnd, OnUpdateThrowEnd, OnExitThrowEnd),
            [GameStateType.ThrowWildPitch] = new(OnEnterThrowWildPitch, OnUpdateThrowWildPitch, OnExitThrowWildPitch),
            [GameStateType.Hold] = new(OnEnterHold, OnUpdateHold, OnExitHold),
            [GameStateType.TurnEnd] = new(OnEnterTurnEnd, OnUpdateTurnEnd, OnExitTurnEnd),
            [GameStateType.Control] = new(OnEnterControl, OnUpdateControl, OnExitControl),
            [GameStateType.HomeRun] = new(OnEnterHomeRun, OnUpdateHomeRun, OnExitHomeRun),
            [GameStateType.HomeRunDugout] = new(OnEnterHomeRunDugout, OnUpdateHomeRunDugout, OnExitHomeRunDugout),
            [GameStateType.Score] = new(OnEnterScore, OnUpdateScore, OnExitScore),
            [GameStateType.ChangeInning] = new(OnEnterChangeInning, OnUpdateChangeInning, OnExitChangeInning),
            [GameStateType.ChangeInningEnd] = new(OnEnterChangeInningEnd, OnUpdateChangeInningEnd, OnExitChangeInningEnd),
            [GameStateType.ChangePlayer] = new(OnEnterChangePlayer, OnUpdateChangePlayer, OnExitChangePlayer),
            [GameStateType.Pause] = new(OnEnterPause, OnUpdatePause, OnExitPause),
            [GameStateType.GameEnd] = new(OnEnterGameEnd, OnUpdateGameEnd, OnExitGameEnd),
            [GameStateType.GameExit] = new(OnEnterGameExit, OnUpdateGameExit, OnExitGameExit),
            [GameStateType.ChangeModule] = new(OnEnterChangeModule, OnUpdateChangeModule, OnExitChangeModule),
            [GameStateType.SimulatingIntro] = new(OnEnterSimulatingIntro, OnUpdateSimulatingIntro, OnExitSimulatingIntro),
            [GameStateType.RunBattedIn] = new(OnEnterRunBattedIn, OnUpdateRunBattedIn, OnExitRunBattedIn),
            [GameStateType.WinningDefense] = new(OnEnterWinningDefense, OnUpdateWinningDefense, OnExitWinningDefense),
            [GameStateType.GoodBye_Hit] = new(OnEnterGoodbyeHit, OnUpdateGoodbyeHit, OnExitGoodbyeHit),
            [GameStateType.GoodBye_HomeRun] = new(OnEnterGoodbyeHomeRun, OnUpdateGoodbyeHomeRun, OnExitGoodbyeHomeRun),
            [GameStateType.GoodBye_BaseRunning] = new(OnEnterGoodbyeBaseRunning, OnUpdateGoodbyeBaseRunning, OnExitGoodbyeBaseRunning),
            [GameStateType.Draw] = new(OnEnterDraw, OnUpdateDraw, OnExitDraw),
            [GameStateType.Champion] = new(OnEnterChampion, OnUpdateChampion, OnExitChampion),
            [GameStateType.SimulatingEnd] = new(OnEnterSimulatingEnd, OnUpdateSimulatingEnd, OnExitSimulatingEnd),
            [GameStateType.NotOut] = new(OnEnterNotOut, OnUpdateNotOut, OnExitNotOut),
            [GameStateType.Reconnect] = new(OnEnterReconnect, OnUpdateReconnect, OnExitReconnect),
        };
}
