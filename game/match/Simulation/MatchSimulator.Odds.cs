/*
 * Decides by random draws what a turn brings. CalcOffence tries OnStealBase first and calls
 * Execute only when nobody runs; Execute goes on to an out, a walk or a hit. Those paths set
 * simResult and write target bases and outs into the current play, which the end of the turn books
 * and applies. The small checks at the end serve the running rules for grounders, flies and hits,
 * while CalcError stands apart and runs once the game is over.
 */
using Tarq.Mechanism;
using static AISimulationDataType;
using static E_PLAYER_POSITION;
using static Match.MatchSimulator.SimStat_B;
using static Match.MatchSimulator.SimStat_D;
using static Match.MatchSimulator.SimStat_P;
using static Match.SimulationResult;
using static PlayerPosition;

namespace Match;

/// <summary>Every chance of the simulator: a weighted gap between stats picks a percentage between two values of the table.</summary>
partial class MatchSimulator
{
    static float Odds(AISimulationDataType type) => AISimulationDataTBL.GetData(type);

    static float Roll() => Chance.Play.Float(0, 100);

    /// <summary>
    /// The gap's place between the two APM_DEFAULT_VALUE entries becomes a ratio, which is applied
    /// between min and max: 10, 30 and a ratio of 0.25 give 10 + 20 * 0.25 = 15. If max is below
    /// min, the chance falls as the ratio rises. The floor of 0 keeps a negative chance from
    /// shifting the bands that callers stack on one roll.
    /// </summary>
    static float LerpByStatGap(AISimulationDataType min, AISimulationDataType max, float gap)
    {
        float ratio = MatchUtility.Ratio(Odds(APM_DEFAULT_VALUE_MIN), Odds(APM_DEFAULT_VALUE_MAX), gap);
        return Math.Max(0, Odds(min) + (Odds(max) - Odds(min)) * ratio);
    }

    /// <summary>Each MAX follows its MIN in the table.</summary>
    static float Percent(AISimulationDataType min, float gap) => LerpByStatGap(min, min + 1, gap);

    static bool Happens(AISimulationDataType min, float gap) => MatchUtility.CheckRandomPer100(Percent(min, gap));

    /// <summary>One roll decides between out, walk and hit; a second one the kind of out or hit.</summary>
    void Execute()
    {
        var (b, p, d) = (GetBatterStat(batter), GetPitcherStat(pitcher), GetDefenderStat());
        float batting = b.CalcStat(contact, 0.6f) + b.CalcStat(power, 0.3f) + b.CalcStat(battingEye, 0.1f);
        float pitching = p.CalcStat(pitchControl, 0.6f) + p.CalcStat(pitchPower, 0.3f) + p.CalcStat(mental, 0.1f);
        // The out chance is taken off the roll, so what is left can be measured against the walk
        // chance on the same scale. With an out chance of 65, a roll of 40 gives -25 and an out;
        // 70 leaves 5, a walk if walk and hit by pitch make up 9 together; 80 leaves 15 and is a
        // hit.
        float roll = Roll() - Percent(APM_OUT_PER_MIN, batting - pitching);
        if (roll < 0)
            Execute_Out(b, p, d);
        else if (!Execute_BB(roll, b, p))
            Execute_Hit(b, p, d);
    }

    void Execute_Out(SimulatorStat_B b, SimulatorStat_P p, SimulatorStat_D d)
    {
        float strikeOut = Percent(
            APM_OUT_K_PER_MIN,
            b.CalcStat(contact, 0.3f) + b.CalcStat(battingEye, 0.7f) - (p.CalcStat(pitchControl, 0.7f) + p.CalcStat(pitchPower, 0.3f))
        );
        float grounder = Percent(
            APM_OUT_I_PER_MIN,
            b.CalcStat(contact, 0.3f) + b.CalcStat(power, 0.7f) - (p.CalcStat(pitchControl, 0.3f) + p.CalcStat(pitchPower, 0.7f))
        );
        // Strikeout and grounder are neighbouring bands of one roll, and the fly takes the rest.
        // With 30 and 40, a roll of 20 is a strikeout, 50 a grounder and 80 a fly.
        float roll = Roll();
        simResult =
            roll < strikeOut ? _STRIKE_OUT
            : roll - strikeOut < grounder ? _INFIELD_B_OUT
            : _OUTFIELD_F_OUT;
        // The batter is out in all three cases. outCount still holds the outs from before the
        // turn, so 2 means that this out ends the inning and no runner needs a decision.
        SetRunnerOut(ePP_BATTER);
        if (simResult == _STRIKE_OUT || gameInfo.outCount >= 2)
            return;
        if (simResult == _INFIELD_B_OUT)
            On_INFIELD_B_OUT(b, d);
        else
            On_OUTFIELD_F_OUT(d);
    }

    /// <summary>Draws a team's errors of the whole game and charges them to its fielders. No play of the game knows of them.</summary>
    static void CalcError(Team team)
    {
        PlayerPosition[] fielders = [SS, SB, TB, LF, CF, RF];
        // The cast to int below cuts off the fraction, so the upper end is one higher: with a
        // table maximum of 2 the draw can run up towards 3, and 2.7 gives two errors.
        float least = Odds(APM_ERROR_COUNT_MIN),
            most = Odds(APM_ERROR_COUNT_MAX) + 1;
        float defense = Average(team, PlayerStat.D_Defense, fielders);
        int errors = (int)Chance.Play.Float(least, MatchUtility.LerpByStat(least, most, defense));
        for (int i = 0; i < errors; i++)
            GameRecorder.OnError(team.GetDefender(fielders[Chance.Play.Int(0, fielders.Length)]), 1);
    }

    /// <summary>True for a walk. A batter who is hit counts as walked, too.</summary>
    bool Execute_BB(float randPer, SimulatorStat_B b, SimulatorStat_P p)
    {
        // Control mirrored within the stat limits: if they were 1 and 100, a control of 80 would
        // become 21.
        float wildness = GameGlobal.minStatusLimit + GameGlobal.maxStatusLimit - p[pitchControl];
        float hitByPitch = MatchUtility.LerpByStat(Odds(APM_HB_PER_MIN), Odds(APM_HB_PER_MAX), wildness);
        if (randPer >= Percent(APM_BB_PER_MIN, p[pitchControl] - b[contact]) + hitByPitch)
            return false;
        OnBaseOnBallsRunnerAdvance();
        return true;
    }

    void Execute_Hit(SimulatorStat_B b, SimulatorStat_P p, SimulatorStat_D d)
    {
        float homeRun = Percent(APM_HIT_HR_PER_MIN, p.CalcStat(pitchControl, 0.2f) + p.CalcStat(pitchPower, 0.8f) - b[power]);
        float pitching = p.CalcStat(pitchPower, 0.4f) + p.CalcStat(mental, 0.2f) + p.CalcStat(pitchControl, 0.4f);
        float twoBases = Percent(
            APM_HIT_2B_PER_MIN,
            pitching - (b.CalcStat(contact, 0.4f) + b.CalcStat(power, 0.4f) + b.CalcStat(speed, 0.2f))
        );
        float threeBases = Percent(
            APM_HIT_3B_PER_MIN,
            d.CalcStat(outF_defense, 0.4f) + d.CalcStat(outF_throw, 0.6f) - (b.CalcStat(contact, 0.3f) + b.CalcStat(speed, 0.7f))
        );
        // Home run, double and triple are stacked in that order, and a single is what remains.
        // With 10, 20 and 3, a roll of 25 is a double, 31 a triple and 50 a single.
        float roll = Roll();
        if (roll < homeRun)
            OnHomeRunRunnerAdvance();
        else if (roll < homeRun + twoBases)
            OnDoubleHitRunnerAdvance(d[outF_throw], d[inF_defense]);
        else if (roll < homeRun + twoBases + threeBases)
            OnTripleHitRunnerAdvance();
        else
            OnSingleHitRunnerAdvance(d[outF_throw], d[inF_defense]);
    }

    /// <summary>At most one runner goes, and only towards a free base.</summary>
    SimulationResult CalcStealBase()
    {
        // The lead runner is asked first. A man on third who stays blocks the one on second, but
        // the one on first may still go if second is empty.
        var result = TrySteal(runner3B, APM_STEAL_3BR_TRY_PER_MIN, APM_STEAL_3BR_SUC_PER_MIN, _STEAL_3HBASE, _STEAL_3HBASE_FAIL);
        if (runner3B == null)
            result = TrySteal(runner2B, APM_STEAL_2BR_TRY_PER_MIN, APM_STEAL_2BR_SUC_PER_MIN, _STEAL_23BASE, _STEAL_23BASE_FAIL);
        if (result == _NONE && runner2B == null)
            result = TrySteal(runner1B, APM_STEAL_1BR_TRY_PER_MIN, APM_STEAL_1BR_SUC_PER_MIN, _STEAL_12BASE, _STEAL_12BASE_FAIL);
        return result;
    }

    SimulationResult TrySteal(
        Player? runner,
        AISimulationDataType tries,
        AISimulationDataType succeeds,
        SimulationResult safe,
        SimulationResult caught
    )
    {
        if (runner == null)
            return _NONE;
        // Without a catcher the throw counts as the lowest rating. The try depends on the runner's
        // steal rating alone, the success on its mean with his speed.
        float throwing = GetStat(catcher, PlayerStat.D_Throw);
        float steal = GetStat(runner, PlayerStat.R_Steal);
        if (!Happens(tries, throwing - steal))
            return _NONE;
        return Happens(succeeds, throwing - (steal + Speed(runner)) / 2) ? safe : caught;
    }

    bool OnStealBase()
    {
        simResult = CalcStealBase();
        if (simResult == _NONE)
            return false;
        var role = simResult switch
        {
            _STEAL_12BASE or _STEAL_12BASE_FAIL => ePP_RUNNER_1B,
            _STEAL_23BASE or _STEAL_23BASE_FAIL => ePP_RUNNER_2B,
            _ => ePP_RUNNER_3B,
        };
        RunnerIn(role)!.isStealing = true;
        if (simResult is _STEAL_12BASE or _STEAL_23BASE or _STEAL_3HBASE)
            AdvanceOneBase(role);
        else
            SetRunnerOut(role);
        return true;
    }

    /// <summary>
    /// The runners' side is positive here, but the defence's in IsAdvanceTry and IsAdvanceSuccess.
    /// Each table pair is read for its own sign, so turning a gap round would reverse the chance.
    /// The callers pass Speed as runningSense.
    /// </summary>
    static bool IsGDP(float runningSense, float batterSpeed, float stability, float throwPower) =>
        Happens(APM_OUT_InD_PER_MIN, 0.6f * runningSense + 0.4f * batterSpeed - (stability + throwPower) / 2);

    static bool IsAdvanceTry(float stability, float throwPower, float runningSense) =>
        Happens(APM_OUT_I_RUN_TRY_PER_MIN, (stability + throwPower) / 2 - runningSense);

    static bool IsAdvanceSuccess(float stability, float throwPower, float runningSense) =>
        Happens(APM_OUT_I_RUN_SUC_PER_MIN, (stability + throwPower) / 2 - runningSense);

    static bool IsAdvanceTry2Success(float stability, float throwPower, float runningSense) =>
        IsAdvanceTry(stability, throwPower, runningSense) && IsAdvanceSuccess(stability, throwPower, runningSense);

    static bool IsOverrunTry(float runnerSpeed, float outF_throw, float inF_defense) =>
        Happens(APM_HIT_PLUSBASE_TRY_PER_MIN, runnerSpeed - (0.6f * outF_throw + 0.4f * inF_defense));

    static bool IsOverrunSuccess(float runnerSpeed, float outF_throw, float inF_defense) =>
        Happens(APM_HIT_PLUSBASE_SUC_PER_MIN, runnerSpeed - (0.6f * outF_throw + 0.4f * inF_defense));

    static bool Is3BRunnerAdvanceAtFlyOut(bool isTry, float statGap) =>
        Happens(isTry ? APM_OUT_O_HOME_TRY_PER_MIN : APM_OUT_O_HOME_SUC_PER_MIN, statGap);

    static bool Is2BRunnerAdvanceAtFlyOut(bool isTry, float statGap) =>
        Happens(isTry ? APM_OUT_O_RUN_TRY_PER_MIN : APM_OUT_O_RUN_SUC_PER_MIN, statGap);
}
