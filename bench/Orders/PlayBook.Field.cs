using System.Numerics;
using Engine;
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Orders;

// What is seen of a play.
partial class PlayBook
{
    sealed class Runner(int card, int placeInOrder, int start)
    {
        public readonly int card = card,
            placeInOrder = placeInOrder,
            start = start;

        /// <summary>The last base that he has touched; 0 is the batter's box.</summary>
        public int at { get; private set; } = start;

        /// <summary>The step in which he got there.</summary>
        public int arrivedAt { get; private set; }
        public bool isOut;
        public Vector3 feet;

        /// <summary>When a ball got away, he was on his way or had gained a base already.</summary>
        public bool ranBeforeMishap = true;

        /// <summary>Seconds for which the ball has been at the base that he is forced to.</summary>
        public float beatenFor;

        public void PutOn(int to, int step) => (at, arrivedAt) = (to, step);
    }

    sealed class Play(Runner batter)
    {
        public readonly Runner batter = batter;
        public readonly Dictionary<E_PLAYER_POSITION, Runner> runners = new() { [ePP_BATTER] = batter };

        public int outs;

        /// <summary>Steps.</summary>
        public int thirdOutAt = int.MaxValue,
            mishapAt = int.MaxValue,
            batterOnFirstAt = int.MaxValue;
        public bool wasThirdOutForced;

        /// <summary>Then the batter has no hit, however far it went.</summary>
        public bool hasForcedOutRunner;

        /// <summary>Before it touched the ground.</summary>
        public bool isCaught;
        public bool hasBounced;

        /// <summary>The ball comes or came from another fielder.</summary>
        public bool isThrown;
        public E_PLAYER_POSITION holder,
            firstHolder;
    }

    int step;

    /// <summary>Null between a pitch and the next.</summary>
    Play? play;

    void Watch(GameStateType state)
    {
        if (state == GameStateType.Hit && lastState != state)
        {
            // Since the swing everybody has moved only to be put back to where he was at the contact.
            foreach (var runner in play!.runners.Values)
                runner.PutOn(runner.start, 0);
            play.holder = ePP_NONE;
            return;
        }
        WatchBall(state);
        foreach (var (role, runner) in play!.runners)
        {
            if (runner.isOut || PlayEngine.GetRunner(role) is not { } seen)
                continue;
            if (seen.isOut)
                CallOut(runner, seen);
            else if (runner.at < home)
            {
                Follow(runner, seen);
                CheckForce(role, runner);
            }
        }
    }

    void WatchBall(GameStateType state)
    {
        var kind = match.ballMgr.ballType;
        var holder = PlayEngine.DEFENSE_MANAGER.BallHavePlayer;
        if (state > GameStateType.Hit && holder != ePP_NONE && play!.firstHolder == ePP_NONE)
            (play.firstHolder, play.isCaught) = (holder, info.isHit && !play.hasBounced);
        play!.holder = holder;
        // A ball that a fielder has only touched is no catch for the next one either.
        play.hasBounced |= kind == BallType.LoseBall || (kind == BallType.HitBall && match.ballMgr.ballPhysics.IsImpacted);
        play.isThrown = kind == BallType.ThrowBall || (play.isThrown && kind == BallType.CatchBall);
        if (kind != BallType.LoseBall || play.mishapAt != int.MaxValue)
            return;
        play.mishapAt = step;
        foreach (var (role, runner) in play.runners)
            runner.ranBeforeMishap = runner.at > runner.start || PlayEngine.GetRunner(role) is { isRunning: true };
    }

    void Follow(Runner runner, RunnerAI seen)
    {
        const float touch = 2;
        runner.feet = seen.GetFootStepPos with { Y = 0 };
        foreach (int to in (int[])[runner.at + 1, runner.at - 1])
        {
            if (to < 1 || Vector3.Distance(runner.feet, Bag(to)) > touch)
                continue;
            runner.PutOn(to, step);
            if (runner == play!.batter && to == 1)
                play.batterOnFirstAt = Math.Min(play.batterOnFirstAt, step);
            return;
        }
    }

    void CallOut(Runner runner, RunnerAI seen)
    {
        runner.isOut = true;
        play!.outs++;
        play.hasForcedOutRunner |= runner != play.batter && seen.wasForcedOut;
        if (outsBefore + play.outs < 3)
            return;
        play.thirdOutAt = Math.Min(play.thirdOutAt, step);
        play.wasThirdOutForced |= seen.wasForcedOut || (runner == play.batter && (runner.at == 0 || play.isCaught));
    }

    void CheckForce(E_PLAYER_POSITION role, Runner runner)
    {
        const float longestCall = 0.5f;
        runner.beatenFor = IsForced(role, runner) && IsBallOn(runner.start + 1) ? runner.beatenFor + Clock.fixedDelta : 0;
        if (runner.beatenFor > longestCall)
            fail("a forced runner is not out although the ball waits on the bag", $"{role}");
    }

    /// <summary>
    /// He must run and has not got to the next base yet: the batter has hit the ball or may run after a third strike, and all who push him
    /// on are still in.
    /// </summary>
    bool IsForced(E_PLAYER_POSITION role, Runner runner)
    {
        bool hasBatterToRun = (info is { isHit: true, isFoul: false } && !play!.isCaught) || info.hitResult == HitResult.NotOut;
        for (var behind = ePP_BATTER; behind < role; behind++)
            hasBatterToRun &= play!.runners.TryGetValue(behind, out var pusher) && !pusher.isOut;
        return hasBatterToRun && runner.at == runner.start;
    }

    /// <summary>It has been thrown there. Who fields a grounder beside the bag need not touch it.</summary>
    bool IsBallOn(int bag)
    {
        const float onBag = 1;
        return play!.isThrown
            && PlayEngine.GetDPlayer(play.holder) is { } fielder
            && Vector3.Distance(fielder.FootStepPos, Bag(bag)) < onBag;
    }
}
