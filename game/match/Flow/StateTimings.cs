/*
 * Ties each presentation state to the row of timing data that governs it, in a single switch that
 * keeps nothing between calls. The states without an arm are those that have no row. A new state
 * that is to run on a timed direction therefore needs an arm here as well as its handlers in the
 * play module.
 */
namespace Match;

/// <summary>Which row of the direction timings gives a state its length and its skip delay.</summary>
static class StateTimings
{
    /// <summary>
    /// Null means that the state has no row, so a caller must deal with that before using the
    /// result. Score gives DirectionScoreTime, for instance, while Ready2Hit, Throw and
    /// ChangeInningEnd fall through to the last arm and give null. A value outside the enum takes
    /// the same arm, so the switch does not throw.
    /// </summary>
    public static IngameDirectionInfo? Find(GameStateType state) =>
        state switch
        {
            GameStateType.AirView => IngameDirectionInfo.DirectionAirView,
            GameStateType.MatchInfo => IngameDirectionInfo.DirectionMatchInfoTime,
            GameStateType.StadiumInfo => IngameDirectionInfo.DirectionStadiumInfoTime,
            GameStateType.CasterInfo => IngameDirectionInfo.DirectionCasterInfoTime,
            GameStateType.WeatherInfo => IngameDirectionInfo.DirectionWeatherInfoTime,
            GameStateType.DefenseLineupInfo => IngameDirectionInfo.DirectionDefenseLineupInfoTime,
            GameStateType.PitcherAdmission => IngameDirectionInfo.DirectionPitcherAdmissionTime,
            GameStateType.AttackLineupInfo => IngameDirectionInfo.DirectionAttackLineupInfoTime,
            GameStateType.BatterAdmission => IngameDirectionInfo.DirectionBatterAdmissionTime,
            GameStateType.PlayerCompare => IngameDirectionInfo.DirectionPlayerCompareTime,
            GameStateType.HomeRun => IngameDirectionInfo.DirectionHomerunTime,
            GameStateType.HomeRunDugout => IngameDirectionInfo.DirectionHomerunDugoutTime,
            GameStateType.RunBattedIn => IngameDirectionInfo.DirectionRunBattedInTime,
            GameStateType.Score => IngameDirectionInfo.DirectionScoreTime,
            GameStateType.ChangeInning => IngameDirectionInfo.DirectionChangeInningTime,
            GameStateType.ChangePlayer => IngameDirectionInfo.DirectionChangePlayerTime,
            GameStateType.Pause => IngameDirectionInfo.DirectionPauseTime,
            GameStateType.WinningDefense => IngameDirectionInfo.Direction_Winning_Defense,
            GameStateType.GoodBye_Hit => IngameDirectionInfo.Direction_GoodBye_Hit,
            GameStateType.GoodBye_HomeRun => IngameDirectionInfo.Direction_GoodBye_Homerun,
            GameStateType.GoodBye_BaseRunning => IngameDirectionInfo.Direction_GoodBye_BaseRunning,
            GameStateType.Draw => IngameDirectionInfo.Direction_Draw,
            GameStateType.Champion => IngameDirectionInfo.DirectionChampionCeremony,
            GameStateType.GameEnd => IngameDirectionInfo.DirectionGameEndTime,
            GameStateType.GameExit => IngameDirectionInfo.DirectionGameExitTime,
            _ => null,
        };
}
