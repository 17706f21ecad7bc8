using static E_PLAYER_POSITION;
using static Match.GameSituationType;
using static Match.SimulationResult;

namespace Match;

/// <summary>Books a turn: pitches, stamina, the play log and the statistics.</summary>
partial class MatchSimulator
{
    /// <summary>What an outcome is logged as, the runs that it scores, and whose play it is.</summary>
    static (GameSituationType situation, int runs, E_PLAYER_POSITION role) Describe(SimulationResult result) =>
        result switch
        {
            _BALLS or _BALLS_1POINT => (BB, result - _BALLS, ePP_BATTER),
            _STRIKE_OUT => (SO, 0, ePP_BATTER),
            >= _HIT and <= _HIT_2POINT => (HIT, result - _HIT, ePP_BATTER),
            >= _HIT_2BASE and <= _HIT_2BASE_3POINT => (HIT_2B, result - _HIT_2BASE, ePP_BATTER),
            >= _HIT_3BASE and <= _HIT_3BASE_3POINT => (HIT_3B, result - _HIT_3BASE, ePP_BATTER),
            >= _HOMERUN_1RUNNER and <= _HOMERUN_4RUNNER => (HR, result - _HOMERUN_1RUNNER + 1, ePP_BATTER),
            >= _OUTFIELD_F_OUT and <= _OUTFIELD_F_OUT_3BASE_2_HOME_OUT => (AO, 0, ePP_BATTER),
            _OUTFIELD_F_OUT_3BASE_2_HOME_1POINT or _OUTFIELD_F_OUT_23BASE_2_3HOME_1POINT => (SF, 1, ePP_BATTER),
            _INFIELD_B_OUT or _INFIELD_B_1BASE_2_2BASE_OUT or _INFIELD_B_3BASE_2_HOME_OUT => (GO, 0, ePP_BATTER),
            _INFIELD_B_OUT_3BASE_2_HOME_1POINT => (GO, 1, ePP_BATTER),
            _INFIELD_B_2OUT => (GDP, 0, ePP_BATTER),
            >= _INFIELD_B_2OUT_3BASE_2_HOME_1POINT and <= _INFIELD_B_2OUT_13BASE_2_2HOME_1POINT => (GDP, 1, ePP_BATTER),
            _STEAL_12BASE => (SB, 0, ePP_RUNNER_1B),
            _STEAL_12BASE_FAIL => (CS, 0, ePP_RUNNER_1B),
            _STEAL_23BASE => (SB, 0, ePP_RUNNER_2B),
            _STEAL_23BASE_FAIL => (CS, 0, ePP_RUNNER_2B),
            _STEAL_3HBASE => (SB, 1, ePP_RUNNER_3B),
            _STEAL_3HBASE_FAIL => (CS, 0, ePP_RUNNER_3B),
            _ => (GameSituationType.Max, 0, ePP_NONE),
        };

    int GetScore() => Describe(simResult).runs;

    void OnSituation(SimulationResult result)
    {
        var (situation, runs, role) = Describe(result);
        if (situation != GameSituationType.Max)
            OnSituation(situation, PlayerIn(role), situation == GDP ? 0 : runs);
    }

    /// <summary>Only the user's games keep a log of their plays.</summary>
    void OnSituation(GameSituationType type, Player? player, int extraValue)
    {
        int pitches = CalcPitchCount(type);
        pitcher.IncPitchCount(pitches);
        pitcher.CalcStamina(pitches);
        pitcher.CalcStamina_TurnResult(CalcDecreaseStaminaType(type));
        if (attackTeam.isMyTeam || defenseTeam.isMyTeam)
            GameRecorder.OnSituation(type, player, extraValue);
    }

    /// <summary>The pitches of a turn, at least one; also leaves the final count. Better contact makes the pitcher work longer.</summary>
    public int CalcPitchCount(GameSituationType type)
    {
        float contact = GetStat(batter, PlayerStat.B_Contact);
        float stuff = GetStat(pitcher, PlayerStat.P_Control) + GetStat(pitcher, PlayerStat.P_BallPower);
        int usual = (int)MathF.Round(contact / 80 * 2 + 4 - stuff / contact);
        int pitches = Math.Max(1, usual - 1);
        int strikes = Chance.Play.Int(0, pitches);
        int balls = Math.Min(pitches - strikes, 3);
        (pitches, strikes, balls) = type switch
        {
            SB or CS => (pitches, 0, 0),
            BB => (usual + 2, strikes, 3),
            SO => (usual + 1, 2, balls),
            _ => (pitches, strikes, balls),
        };
        gameInfo.SetStrikeCount(Math.Min(strikes, 2));
        gameInfo.SetBallCount(balls);
        return Math.Max(1, pitches);
    }

    static DecreaseStaminaType CalcDecreaseStaminaType(GameSituationType type) =>
        type switch
        {
            HIT or HIT_2B or HIT_3B => DecreaseStaminaType.Hit,
            HR => DecreaseStaminaType.Homerun,
            _ => DecreaseStaminaType.Throw,
        };

    void Recording(SimulationResult result)
    {
        var (situation, runs, role) = Describe(result);
        Action<Player?>? record = situation switch
        {
            BB => GameRecorder.OnBaseOnBalls,
            SO => static player => GameRecorder.OnStrikeOut(player),
            HIT => GameRecorder.OnSingleHit,
            HIT_2B => GameRecorder.OnDoubleHit,
            HIT_3B => GameRecorder.OnTripleHit,
            HR => GameRecorder.OnHomeRun,
            SF => static player => GameRecorder.OnSacrificeHit(player),
            AO or GO or GDP => GameRecorder.OnHitOut,
            SB => static runner => GameRecorder.OnStolenBase(runner, true),
            CS => static runner => GameRecorder.OnStolenBase(runner, false),
            _ => null,
        };
        record?.Invoke(PlayerIn(role));
        if (runs > 0 && situation is not (GDP or SB))
            GameRecorder.OnRunsBattedIn(batter, runs);
        if (situation == HR)
        {
            GameRecorder.OnRunsSocred(batter);
            runs--;
        }
        RecoredRuns(runs);
        if (result is _OUTFIELD_F_OUT_2BASE_2_3BASE_OUT or _OUTFIELD_F_OUT_3BASE_2_HOME_OUT)
            OnSituation(OOB, runner3B ?? runner2B, 0);
    }

    /// <summary>The lead runners score.</summary>
    void RecoredRuns(int runs)
    {
        for (var role = ePP_RUNNER_3B; role >= ePP_RUNNER_1B && runs > 0; role--)
        {
            if (PlayerIn(role) is not { } runner)
                continue;
            GameRecorder.OnRunsSocred(runner);
            runs--;
        }
    }
}
