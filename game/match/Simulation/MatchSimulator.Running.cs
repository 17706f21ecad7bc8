/*
 * Turns the outcome of a turn into target bases and outs. The methods for each outcome choose the
 * exact simResult and write into play.runners; nobody moves yet, and runner1B to runner3B keep
 * showing the bases as they stood before the turn. CalcAITurnEnd then has the outs counted by
 * SetRunnerOut() and the moves made by MoveRunners. Several results come from adding a number of
 * runs to a SimulationResult, so the order of that enum's members matters here.
 */
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using static Match.MatchSimulator.SimStat_B;
using static Match.MatchSimulator.SimStat_D;
using static Match.SimulationResult;
using static Match.SimulationRunnerInfo;

namespace Match;

/// <summary>Where each outcome sends the runners. They get target bases; the end of the turn moves them.</summary>
partial class MatchSimulator
{
    Player? PlayerIn(E_PLAYER_POSITION role) =>
        role switch
        {
            ePP_BATTER => batter,
            ePP_RUNNER_1B => runner1B,
            ePP_RUNNER_2B => runner2B,
            ePP_RUNNER_3B => runner3B,
            _ => null,
        };

    /// <summary>
    /// The arms depend on their order, since _ also matches null. (_, null, null) means a man on
    /// first only because the empty bases were caught above it.
    /// </summary>
    SimulationRunnerInfo GetBaseOnRunnerState() =>
        (runner1B, runner2B, runner3B) switch
        {
            (null, null, null) => _NB_RUNNER,
            (_, null, null) => _1B_RUNNER,
            (null, _, null) => _2B_RUNNER,
            (null, null, _) => _3B_RUNNER,
            (_, _, null) => _12B_RUNNER,
            (null, _, _) => _23B_RUNNER,
            (_, null, _) => _13B_RUNNER,
            _ => _AB_RUNNER,
        };

    PlayFacts.Runner? RunnerIn(E_PLAYER_POSITION role) => play.runners.Find(runner => runner.index == role.RunnerNumber());

    void OnRunnerAdvance(E_PLAYER_POSITION role, MBaseType targetBase) => RunnerIn(role)?.at = (int)targetBase;

    /// <summary>Those of the roles that are taken.</summary>
    void AdvanceOneBase(params ReadOnlySpan<E_PLAYER_POSITION> roles)
    {
        // The runner number counts up from the batter's 0, so Base1 plus the number is the next
        // base: Base1 for the batter, Base2 for the man on first.
        foreach (var role in roles)
            if (PlayerIn(role) != null)
                OnRunnerAdvance(role, MBaseType.Base1 + role.RunnerNumber());
    }

    /// <summary>Sends those of the roles that are taken home, and counts them.</summary>
    int SendHome(params ReadOnlySpan<E_PLAYER_POSITION> roles)
    {
        int runs = 0;
        foreach (var role in roles)
        {
            if (PlayerIn(role) == null)
                continue;
            OnRunnerAdvance(role, MBaseType.BaseH);
            runs++;
        }
        return runs;
    }

    void SetRunnerOut(E_PLAYER_POSITION role) => RunnerIn(role)?.isOut = true;

    void SetForcedOut(E_PLAYER_POSITION role)
    {
        SetRunnerOut(role);
        RunnerIn(role)?.wasForcedOut = true;
    }

    /// <summary>Counts the outs of the turn.</summary>
    void SetRunnerOut()
    {
        foreach (var _ in play.runners.Where(static runner => runner.isOut))
            gameInfo.IncOutCount();
    }

    /// <summary>Everybody takes his base in the play engine. A runner who is out is sent home, which takes him off the field.</summary>
    void MoveRunners()
    {
        // Leaves out a batter who got nowhere; the men who were on base go through even when they
        // stay or are out.
        foreach (var runner in play.runners.Where(static runner => runner.index > 0 || runner.at > 0))
        {
            var role = RunnerRole.Of(runner.index);
            if (PlayEngine.GetActor(role)?.aiRunner is { } moved)
            {
                moved.SetTargetBase(runner.isOut ? MBaseType.BaseH : (MBaseType)runner.at, true);
                continue;
            }
            Log.Warning("주자가 없다??? {0}", role);
            PlayEngine.DestroyRunner(role);
        }
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.TurnEnd);
    }

    void OnBaseOnBallsRunnerAdvance()
    {
        simResult = GetBaseOnRunnerState() == _AB_RUNNER ? _BALLS_1POINT : _BALLS;
        // Walks up from the batter and stops at the first empty base, so only forced runners move:
        // with men on first and third, the batter and the man on first advance and third stays.
        // With the bases full, the role after third matches no case of PlayerIn and ends the loop.
        for (var forced = ePP_BATTER; PlayerIn(forced) != null; forced++)
            AdvanceOneBase(forced);
    }

    void OnHomeRunRunnerAdvance()
    {
        // Counts the men on base before the batter goes home: with two of them on, the result is
        // _HOMERUN_1RUNNER + 2. The batter's own run is not part of the offset.
        simResult = _HOMERUN_1RUNNER + SendHome(ePP_RUNNER_3B, ePP_RUNNER_2B, ePP_RUNNER_1B);
        SendHome(ePP_BATTER);
    }

    void OnTripleHitRunnerAdvance()
    {
        simResult = _HIT_3BASE + SendHome(ePP_RUNNER_3B, ePP_RUNNER_2B, ePP_RUNNER_1B);
        OnRunnerAdvance(ePP_BATTER, MBaseType.Base3);
    }

    void OnDoubleHitRunnerAdvance(float outF_throw, float inF_defense)
    {
        simResult = _HIT_2BASE + SendHome(ePP_RUNNER_3B, ePP_RUNNER_2B);
        // The man on first is sure of third; if he tries for home and makes it, his run moves the
        // result up one more.
        if (TakeExtraBase(ePP_RUNNER_1B, MBaseType.Base3, outF_throw, inF_defense))
            simResult++;
        OnRunnerAdvance(ePP_BATTER, MBaseType.Base2);
    }

    void OnSingleHitRunnerAdvance(float outF_throw, float inF_defense)
    {
        simResult = _HIT + SendHome(ePP_RUNNER_3B);
        if (TakeExtraBase(ePP_RUNNER_2B, MBaseType.Base3, outF_throw, inF_defense))
            simResult++;
        // The man on first may try for third only if second was empty; otherwise the runner ahead
        // may have stopped there, and he takes one base. His extra base scores nothing, so
        // simResult stays.
        if (runner2B == null)
            TakeExtraBase(ePP_RUNNER_1B, MBaseType.Base2, outF_throw, inF_defense);
        else
            AdvanceOneBase(ePP_RUNNER_1B);
        AdvanceOneBase(ePP_BATTER);
    }

    /// <summary>The runner stops at the base that he is sure of, or tries for the next. True when he gets that one.</summary>
    bool TakeExtraBase(E_PLAYER_POSITION role, MBaseType sureBase, float outF_throw, float inF_defense)
    {
        if (PlayerIn(role) is not { } runner)
            return false;
        if (!IsOverrunTry(Speed(runner), outF_throw, inF_defense))
        {
            OnRunnerAdvance(role, sureBase);
            return false;
        }
        bool isSafe = IsOverrunSuccess(Speed(runner), outF_throw, inF_defense);
        // A runner thrown out keeps the sure base as his target, but MoveRunners looks at isOut
        // first and takes him off.
        OnRunnerAdvance(role, isSafe ? sureBase + 1 : sureBase);
        if (!isSafe)
            SetRunnerOut(role);
        return isSafe;
    }

    /// <summary>With fewer than two outs; the batter is out already.</summary>
    void On_INFIELD_B_OUT(SimulatorStat_B b, SimulatorStat_D d)
    {
        // The draws for all bases are made up front, an empty one counting as speed 0. With the
        // bases empty secondAdvances may come out true, but then nobody is moved and the result
        // stays _INFIELD_B_OUT.
        bool isOutAtSecond = IsGDP(Speed(runner1B), b[speed], d[inF_defense], d[inF_throw]);
        bool isOutAtHome = IsGDP(Speed(runner3B), b[speed], d[inF_defense], d[inF_throw]);
        bool secondAdvances = IsAdvanceTry2Success(d[inF_defense], d[inF_throw], Speed(runner2B));
        bool thirdAdvances = IsAdvanceTry2Success(d[inF_defense], d[inF_throw], Speed(runner3B));

        if (GetBaseOnRunnerState() == _AB_RUNNER && isOutAtHome)
        {
            AdvanceOneBase(ePP_RUNNER_1B, ePP_RUNNER_2B);
            SetForcedOut(ePP_RUNNER_3B);
            simResult = _INFIELD_B_2OUT;
        }
        else if (runner1B != null && isOutAtSecond)
        {
            SetForcedOut(ePP_RUNNER_1B);
            simResult = _INFIELD_B_2OUT;
            // With one out before, it ends the inning, and nobody scores.
            if (gameInfo.outCount > 0)
                return;
            AdvanceOneBase(ePP_RUNNER_2B, ePP_RUNNER_3B);
            if (runner3B != null)
                simResult = _INFIELD_B_2OUT_3BASE_2_HOME_1POINT;
        }
        else if (runner1B != null || (runner3B != null ? thirdAdvances : secondAdvances))
        {
            // A man on first makes everyone go without a draw. With first empty the lead runner's
            // draw decides for all: men on second and third both hold if thirdAdvances is false.
            AdvanceOneBase(ePP_RUNNER_1B, ePP_RUNNER_2B, ePP_RUNNER_3B);
            simResult = runner3B != null ? _INFIELD_B_OUT_3BASE_2_HOME_1POINT : _INFIELD_B_OUT;
        }
    }

    /// <summary>With fewer than two outs. Only the lead runner tags up, from second or third.</summary>
    void On_OUTFIELD_F_OUT(SimulatorStat_D d)
    {
        if ((runner3B ?? runner2B) is not { } runner)
            return;
        bool isOnThird = runner == runner3B;
        float gap = (d[outF_defense] + d[outF_throw]) / 2 - Speed(runner);
        // One draw for the try, and a second from another table pair for its success. Without a
        // try the result stays _OUTFIELD_F_OUT.
        if (!Decides(isTry: true))
            return;
        var role = isOnThird ? ePP_RUNNER_3B : ePP_RUNNER_2B;
        if (Decides(isTry: false))
        {
            AdvanceOneBase(role);
            simResult = isOnThird ? _OUTFIELD_F_OUT_3BASE_2_HOME_1POINT : _OUTFIELD_F_OUT_2BASE_2_3BASE;
        }
        else
        {
            SetRunnerOut(role);
            simResult = isOnThird ? _OUTFIELD_F_OUT_3BASE_2_HOME_OUT : _OUTFIELD_F_OUT_2BASE_2_3BASE_OUT;
        }

        bool Decides(bool isTry) => isOnThird ? Is3BRunnerAdvanceAtFlyOut(isTry, gap) : Is2BRunnerAdvanceAtFlyOut(isTry, gap);
    }
}
