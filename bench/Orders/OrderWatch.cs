using System.Numerics;
using Bench.Matches;
using Engine;
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Orders;

/// <summary>Remembers what the user has ordered, and reports an order that could be obeyed and isn't.</summary>
sealed partial class OrderWatch(MatchStage stage, Action<string, string> fail)
{
    /// <summary>Seconds within which an order must show.</summary>
    const float timeToTurn = 1.5f,
        timeToThrow = 2.5f;

    /// <summary>In metres.</summary>
    const float onBag = 1,
        clearOfBag = 4;

    sealed record Call(E_PLAYER_POSITION role, int to, float time, Vector3 from)
    {
        /// <summary>Seconds that nothing has kept him from going.</summary>
        public float free { get; set; }
    }

    readonly List<Call> calledBack = [],
        sentOn = [];
    float time;

    /// <summary>Seconds for which one fielder has had the ball without doing anything with it.</summary>
    float heldFor;
    (MBaseType to, float time)? throwTo;
    E_PLAYER_POSITION lastHolder;
    bool wasThrowing,
        wasChased;

    static DefenseManager defense => PlayEngine.DEFENSE_MANAGER;

    static Vector3 Bag(int index) => Tarq.Mechanism.Utility.GetBasePos((MBaseType)index);

    static Vector3 FeetOf(RunnerAI runner) => runner.GetFootStepPos with { Y = 0 };

    static bool IsInPlay(RunnerAI runner) => !runner.isOut && !runner.isScore;

    static bool IsAbout(RunnerAI runner, int bag) =>
        (int)runner.currentBase == bag || (int)runner.targetBase == bag || Vector3.Distance(FeetOf(runner), Bag(bag)) < clearOfBag;

    static bool IsClaimedByAnother(RunnerAI runner, int bag) =>
        MatchWatcher.Runners().Any(other => other != runner && IsInPlay(other) && IsAbout(other, bag));

    /// <summary>Called before the order is given.</summary>
    public void OnRun(int to, bool isAdvance)
    {
        if (isBallGone)
            return;
        foreach (var runner in MatchWatcher.Runners().Where(IsInPlay))
        {
            var feet = FeetOf(runner);
            if (isAdvance)
            {
                calledBack.RemoveAll(call => call.role == runner.playerRole && call.to < to);
                bool isMeant =
                    TakesOrders(runner)
                    && to >= 2
                    && (int)runner.targetBase == to - 1
                    && sentOn.All(call => call.role != runner.playerRole);
                if (isMeant)
                    sentOn.Add(new(runner.playerRole, to, time, feet));
            }
            else
            {
                sentOn.RemoveAll(call => call.role == runner.playerRole);
                if (IsRunningFrom(runner, to, feet))
                    calledBack.Add(new(runner.playerRole, to, time, feet));
            }
        }
    }

    /// <summary>He stands on the base before it, nobody is in his way, and the ball isn't in an infielder's hand.</summary>
    static bool IsFreeToGo(RunnerAI runner, int to)
    {
        return !PlayEngine.INFO_CONTAINER.isFoul
            && (int)runner.currentBase == to - 1
            && Vector3.Distance(FeetOf(runner), Bag(to - 1)) < onBag
            && !(runner.playerRole == ePP_BATTER && runner.isJudgeResultWait)
            && !IsInfieldersBall()
            && !IsClaimedByAnother(runner, to);
    }

    static bool IsInfieldersBall() => defense.BallHavePlayer is >= ePP_P and <= ePP_SS;

    /// <summary>He has left the base for the next one, has still a good way to go, and nobody behind him needs it. A stealer can't be stopped.</summary>
    static bool IsRunningFrom(RunnerAI runner, int from, Vector3 feet)
    {
        const float tooClose = 10;
        return from is >= 1 and <= 3
            && (int)runner.currentBase == from
            && runner.isAdvance
            && !runner.isForce
            && !runner.isSteal
            && Vector3.Distance(feet, Bag(from + 1)) > tooClose
            && !IsClaimedByAnother(runner, from);
    }

    /// <summary>
    /// The button of the cut-off man may mean first base, too, so nothing is expected of it. What is ordered before the play begins at the
    /// contact is forgotten.
    /// </summary>
    public void OnThrow(BaseType to)
    {
        bool isForgotten = stage.state == GameStateType.Hit && !defense.isAfterRewind;
        throwTo = to <= BaseType.Base_H && !isForgotten ? ((MBaseType)to, time) : null;
    }

    /// <summary>The game chooses the base.</summary>
    public void OnThrowAtStealer() => throwTo = null;

    public void Step()
    {
        time += Clock.fixedDelta;
        StepPitch();
        if (stage.state is not (GameStateType.Control or GameStateType.Hit) || PlayEngine.INFO_CONTAINER.outCount >= 3)
        {
            calledBack.Clear();
            sentOn.Clear();
            throwTo = null;
            return;
        }
        calledBack.RemoveAll(IsBackJudged);
        sentOn.RemoveAll(IsGoingJudged);
        WatchThrow();
    }

    bool IsBackJudged(Call call)
    {
        if (PlayEngine.GetRunner(call.role) is not { isOut: false } runner)
            return true;
        if (time - call.time < timeToTurn)
            return false;
        var feet = FeetOf(runner);
        bool hasGoneOn = Vector3.Distance(feet, Bag(call.to + 1)) < Vector3.Distance(call.from, Bag(call.to + 1)) - 3;
        if (hasGoneOn)
            fail("a runner who was called back runs on", $"{call.role} from {call.to}, ordered at {call.time:F2} s");
        return hasGoneOn || Vector3.Distance(feet, Bag(call.to)) < 1;
    }

    /// <summary>
    /// No order to go on is taken while a catch is awaited, after a ball that gives the runners their bases, by a man who must go back, and by
    /// one whom a throw may still beat.
    /// </summary>
    static bool TakesOrders(RunnerAI runner) =>
        !PlayEngine.OFFENSE_MANAGER.isCatchHold && !isBallGone && runner is { isEnableRun: true, isMustReturn: false };

    static bool isBallGone => PlayEngine.INFO_CONTAINER.hitResult is HitResult.Homerun or HitResult.GroundDouble;

    /// <summary>He may have to wait for the man ahead; once nothing keeps him, he must go.</summary>
    bool IsGoingJudged(Call call)
    {
        if (
            PlayEngine.GetRunner(call.role) is not { } runner
            || !TakesOrders(runner)
            || !IsInPlay(runner)
            || (int)runner.currentBase >= call.to
        )
            return true;
        call.free = IsFreeToGo(runner, call.to) ? call.free + Clock.fixedDelta : 0;
        if (call.free < timeToTurn)
            return false;
        fail("a runner who was sent on stands still", $"{call.role} to {call.to}, ordered at {call.time:F2} s");
        return true;
    }

    void WatchThrow()
    {
        var holder = defense.BallHavePlayer;
        bool isLoose = defense.IsBallLoose || stage.match.ballMgr.ballType == BallType.LoseBall;
        bool isBusy = defense.THROW_MANAGER.IsPending || defense.RUN_TO_BASE_MANAGER.IsPending || defense.TAG_MANAGER.IsPending;
        heldFor = holder != ePP_NONE && holder == lastHolder && !isLoose && !isBusy ? heldFor + Clock.fixedDelta : 0;
        lastHolder = holder;
        // An order is forgotten when a fielder sets out after a ball that has got away.
        bool isChased = defense.LOSE_BALL_CATCH_MANAGER.CatchPlayer is { State: DEFENSE_STATE_TYPE.LoseBallCatch };
        if (isChased && !wasChased || defense.LOSE_BALL_CATCH_MANAGER.OnJuggle)
            throwTo = null;
        wasChased = isChased;
        bool isThrowing = defense.THROW_MANAGER.IsPending;
        bool begins = isThrowing && !wasThrowing;
        wasThrowing = isThrowing;
        if (throwTo is not { } order)
            return;
        if (begins && !defense.THROW_MANAGER.Info.IsRounding)
        {
            var target = defense.THROW_MANAGER.Info.TargetBase;
            if (target != order.to && target is not (MBaseType.Relay or MBaseType.Juggle))
                fail("a throw goes to another base than the user ordered", $"{target} instead of {order.to}");
            // A cut-off man needs an order of his own.
            if (target == order.to || target == MBaseType.Relay)
                throwTo = null;
            return;
        }
        // He covers that base himself.
        const float near = 5;
        bool isThere =
            PlayEngine.GetDPlayer(holder) is { } fielder
            && order.to.IsBase()
            && Vector3.Distance(fielder.FootStepPos, Bag((int)order.to)) < near;
        if (isThere)
            throwTo = null;
        else if (heldFor > timeToThrow && time - order.time > timeToThrow)
        {
            fail("a fielder keeps the ball although the user ordered a throw", $"{holder}, to {order.to}, ordered at {order.time:F2} s");
            throwTo = null;
        }
    }
}
