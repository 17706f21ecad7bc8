using System.Numerics;
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Matches;

// Where people and the ball are. Distances are in metres.
partial class MatchWatcher
{
    const float longestStride = 0.3f,
        gloveReach = 1,
        tagReach = 1.5f;

    /// <summary>Degrees that a fielder turns in one step.</summary>
    const float widestTurn = 15;

    /// <summary>A runner who has just overrun or slid past his base still counts as on it.</summary>
    const float baseReach = 3;

    // No park is larger than this.
    const float deepestFence = 135,
        backstop = -25;

    readonly Vector3?[] lastFeet = new Vector3?[(int)ePP_RUNNER_3B + 1];
    readonly float[] lastYaws = new float[(int)ePP_RUNNER_3B + 1];
    readonly bool[] wasOut = new bool[(int)ePP_RUNNER_3B + 1];
    E_PLAYER_POSITION lastHolder;
    Vector3 lastBall;
    float lastBallStep;
    bool thirdOutWasForced;

    internal static IEnumerable<RunnerAI> Runners()
    {
        for (var role = ePP_BATTER; role <= ePP_RUNNER_3B; role++)
            if (PlayEngine.GetRunner(role) is { } runner)
                yield return runner;
    }

    internal static IEnumerable<DPlayer> Fielders()
    {
        for (var role = ePP_P; role <= ePP_RF; role++)
            if (PlayEngine.GetDPlayer(role) is { } fielder)
                yield return fielder;
    }

    void CheckField(GameStateType state, bool isEntered)
    {
        bool isLive = state is GameStateType.Control or GameStateType.Hold;
        if (isLive)
        {
            // The rewind of a hit, which moves everyone, comes in the step that enters the state.
            CheckPeople(checksStride: !isEntered);
            CheckOrder();
        }
        if (state is >= GameStateType.Throw and <= GameStateType.TurnEnd)
        {
            CheckCatch(checksGlove: isLive && !isEntered);
            CheckOuts();
        }
        else
            Array.Clear(wasOut);
    }

    void CheckPeople(bool checksStride)
    {
        int fielders = 0,
            holders = 0;
        for (var role = ePP_P; role <= ePP_RUNNER_3B; role++)
        {
            var actor = PlayEngine.GetActor(role);
            if (actor?.model is not { gameObject.activeInHierarchy: true } body)
            {
                lastFeet[(int)role] = null;
                continue;
            }
            var foot = body.GetFootStepPos_YZero();
            if (!(foot.Length() < deepestFence && foot.Z > backstop))
                Fail("people stay inside the park", $"{role} at {foot}");
            if (checksStride && lastFeet[(int)role] is { } before && Vector3.Distance(before, foot) > longestStride)
                Fail(
                    actor.isDefender ? Fault.fielderJumps : Fault.runnerJumps,
                    $"{role} {Doing(actor)} by {Vector3.Distance(before, foot):F2} m at {stateTime:F2} s, {info.hitResult}"
                );
            float yaw = Vec.Yaw(body.transform!.forward);
            float turn = MathF.Abs(MathF.IEEERemainder(yaw - lastYaws[(int)role], 360));
            // A runner's motion turns him, and his body only follows.
            if (checksStride && actor.isDefender && lastFeet[(int)role] != null && turn > widestTurn)
                Fail(Fault.fielderTurns, $"{role} {Doing(actor)} by {turn:F0} degrees at {stateTime:F2} s, {info.hitResult}");
            lastYaws[(int)role] = yaw;
            lastFeet[(int)role] = foot;
            fielders += actor.isDefender ? 1 : 0;
            holders += actor.isDefender && actor.dPlayer is { IsBallHaveState: true } ? 1 : 0;
        }
        if (fielders != 9)
            Fail("nine men are in the field", $"{fielders}");
        if (holders > 1)
            Fail("only one fielder holds the ball", DescribePlay());
    }

    static string? Doing(Actor actor) => actor.isDefender ? actor.dPlayer?.State.ToString() : actor.aiRunner?.currState.ToString();

    /// <summary>
    /// Follows the ball from the pitch on. A hard liner is caught just after the state has changed, and counts as caught up to a step
    /// ahead of the glove, so its pace must be known by then.
    /// </summary>
    void CheckCatch(bool checksGlove)
    {
        var holder = PlayEngine.DEFENSE_MANAGER.BallHavePlayer;
        var ball = match!.ballMgr.GetBallPos();
        if (!float.IsFinite(ball.LengthSquared()))
            Fail("the ball is somewhere");
        if (checksGlove && holder != lastHolder && PlayEngine.GetDPlayer(holder) is { } fielder && lastHolder == ePP_NONE)
        {
            float gap = Vector3.Distance(lastBall, fielder.GlovePos);
            if (gap > gloveReach + lastBallStep)
                Fail(Fault.gloveMisses, $"{holder} {fielder.State}, {gap:F2} m, {PlayEngine.INFO_CONTAINER.hitBallCatchType}");
        }
        (lastHolder, lastBallStep, lastBall) = (holder, Vector3.Distance(lastBall, ball), ball);
    }

    void CheckOrder()
    {
        var behind = MBaseType.None;
        for (var role = ePP_BATTER; role <= ePP_RUNNER_3B; role++)
        {
            if (PlayEngine.GetRunner(role) is not { isOut: false, isScore: false } runner)
                continue;
            if (runner.currentBase < behind && info.hitResult is not (HitResult.Homerun or HitResult.GroundDouble))
                Fail("no runner passes another", DescribePlay());
            behind = runner.currentBase;
        }
    }

    void CheckOuts()
    {
        for (var role = ePP_BATTER; role <= ePP_RUNNER_3B; role++)
        {
            if (PlayEngine.GetRunner(role) is not { } runner)
                continue;
            if (runner.isOut && !wasOut[(int)role] && info.outCount > lastOuts)
                CheckOut(runner);
            wasOut[(int)role] = runner.isOut;
        }
    }

    void CheckOut(RunnerAI runner)
    {
        bool isBatter = runner.playerRole == ePP_BATTER;
        bool isOutAtPlate = isBatter && info.hitResult is HitResult.FlyOut or HitResult.StrikeOut or HitResult.BuntOut;
        thirdOutWasForced = info.outCount >= 3 && (isOutAtPlate || info.isHit && runner.wasForcedOut);
        // The other client's call may be a little ahead of the ball here.
        if (isOutAtPlate || !PlayEngine.DEFENSE_MANAGER.IsMyClientControl())
            return;
        if (PlayEngine.GetDPlayer(PlayEngine.DEFENSE_MANAGER.BallHavePlayer) is not { } holder)
        {
            Fail("an out is made with the ball", DescribePlay());
            return;
        }
        float gap = Vector3.Distance(holder.FootStepPos, runner.GetFootStepPos with { Y = 0 });
        for (var bag = MBaseType.Base1; bag <= MBaseType.BaseH; bag++)
            gap = MathF.Min(gap, Vector3.Distance(holder.FootStepPos, Tarq.Mechanism.Utility.GetBasePos(bag)));
        if (gap > tagReach)
            Fail("an out is made at the base or on the runner", $"{holder.DefenseRole} is {gap:F2} m away; {DescribePlay()}");
    }

    /// <summary>Runners who were given their bases, and those who only led off, are still on their way when the turn ends.</summary>
    void CheckBases(List<RunnerAI> staying)
    {
        if (info.hitResult is not (HitResult.GroundBall or HitResult.FlyOut))
            return;
        if (staying.DistinctBy(static runner => runner.currentBase).Count() < staying.Count)
            Fail("one runner a base", DescribePlay());
        // The cut scene of a run batted in has placed people by now.
        if (runs > runsBefore)
            return;
        foreach (var runner in staying)
        {
            float gap = Vector3.Distance(runner.GetFootStepPos with { Y = 0 }, Tarq.Mechanism.Utility.GetBasePos(runner.currentBase));
            if (gap > baseReach)
                Fail("runners stand on their bases", $"{runner.playerRole} {runner.currState} is {gap:F1} m from {runner.currentBase}");
        }
    }
}
