using Net;
using Tarq.Mechanism;

namespace Match;

/// <summary>
/// The outcome of one pitch or pick-off of a live match, from the messages alone. The relay and both clients each keep one and feed it the
/// same messages, so they agree even when the clients' pictures of a close play do not.
/// </summary>
public sealed class LivePlay
{
    /// <summary>The batter or a runner.</summary>
    public sealed class Runner(int index)
    {
        /// <summary>0 for the batter, else the base that he started from.</summary>
        public readonly int index = index;

        /// <summary>The last base that he held; <see cref="home"/> once he has scored.</summary>
        public int at = index;
        public bool isOut;
        public bool wasForcedOut;
        public bool isStealing;

        public bool hasScored => !isOut && at == home;
        public bool hasAdvanced => at > index;
    }

    public const int home = 4;
    const int lastOut = 3,
        lastStrike = 2,
        lastBall = 3;

    readonly int strikes,
        balls;
    bool endsOnForce;

    public readonly PitchOrder pitch;

    /// <summary>The batter, then those on base from first base on.</summary>
    public readonly List<Runner> runners = [new(0)];

    /// <summary>None until the batting side has reported it, and for a pick-off.</summary>
    public HitResult result { get; private set; }
    public bool hasSwung { get; private set; }
    public bool isBunt { get; set; }

    /// <summary>Those of the half inning, with the ones of this play.</summary>
    public int outs { get; private set; }

    public LivePlay(PitchOrder pitch, RunnerOrders orders, ReadOnlySpan<int> runnerCards, int outs, int strikes, int balls)
    {
        (this.pitch, this.outs, this.strikes, this.balls) = (pitch, outs, strikes, balls);
        for (int i = 0; i < runnerCards.Length; i++)
            if (runnerCards[i] != 0)
                runners.Add(new(i + 1) { isStealing = orders.StealType(i) != RunnerLeadState.None });
        if (pitch.isIBB)
            result = HitResult.Balls;
    }

    public Runner batter => runners[0];
    public bool isDecided => result != HitResult.None || pitch.isPickOff;
    public bool isBatted => result is HitResult.FlyOut or HitResult.BuntOut or (>= HitResult.GroundBall and <= HitResult.Foul);
    public bool isBatterDone => result is (>= HitResult.HitByPitch and <= HitResult.Homerun) or HitResult.NotOut;
    public int runs => runners.Count(static runner => runner.hasScored);

    /// <summary>Runners move only by rule.</summary>
    public bool isBallDead =>
        pitch.isIBB || result is HitResult.HitByPitch or HitResult.BuntOut or HitResult.GroundDouble or HitResult.Homerun or HitResult.Foul;

    bool batterRuns => result is HitResult.GroundBall or HitResult.NotOut;

    /// <summary>False for a second swing, or one at a pitch that is over.</summary>
    public bool Swing(SwingRow swing)
    {
        if (hasSwung || isDecided)
            return false;
        hasSwung = true;
        if (swing.isContact)
            Decide(swing.hitResult);
        return true;
    }

    /// <summary>The count says whether a strike or a ball is the last one. False when the pitch is over already.</summary>
    public bool EndPitch(HitResult reported)
    {
        if (isDecided)
            return false;
        Decide(
            reported switch
            {
                HitResult.Ball or HitResult.Balls => balls < lastBall ? HitResult.Ball : HitResult.Balls,
                HitResult.Strike or HitResult.StrikeOut or HitResult.NotOut when strikes < lastStrike => HitResult.Strike,
                HitResult.Strike => HitResult.StrikeOut,
                _ => reported,
            }
        );
        return true;
    }

    void Decide(HitResult outcome)
    {
        result = outcome;
        if (outcome is HitResult.StrikeOut or HitResult.FlyOut or HitResult.BuntOut)
            PutOut(batter, isForced: true);
    }

    Runner? InPlay(int index)
    {
        bool isLive = isDecided && !isBallDead && outs < lastOut && (index > 0 || batterRuns);
        return isLive ? runners.Find(runner => runner.index == index && !runner.isOut) : null;
    }

    public void Reach(int index, MBaseType reached)
    {
        if (InPlay(index) is { } runner && (int)reached >= index && (int)reached <= home)
            runner.at = (int)reached;
    }

    public void Judge(JudgementRow call)
    {
        if (call.isOut && InPlay(call.runnerIndex) is { } runner)
            PutOut(runner, batterRuns && !runner.hasAdvanced && IsBackedUp(runner));
    }

    /// <summary>Each base behind him has a runner who is not out.</summary>
    public bool IsBackedUp(Runner runner) => runners.Count(behind => behind.index < runner.index && !behind.isOut) == runner.index;

    void PutOut(Runner runner, bool isForced)
    {
        (runner.isOut, runner.wasForcedOut) = (true, isForced);
        endsOnForce = ++outs == lastOut && isForced;
    }

    /// <summary>Ends the play: awards bases, and gives each runner a base of his own. A second call changes nothing.</summary>
    public void Settle()
    {
        int freeBase = isBatterDone && !batter.isOut ? 1 : 0;
        foreach (var runner in runners.Where(static runner => !runner.isOut))
        {
            if (result == HitResult.Homerun)
                runner.at = home;
            else if (result == HitResult.GroundDouble)
                runner.at = Math.Min(runner.index + 2, home);
            else if (endsOnForce)
                runner.at = Math.Min(runner.at, home - 1);
            else if (outs < lastOut)
                runner.at = Math.Min(Math.Max(runner.at, freeBase), home);
            freeBase = runner.at + 1;
        }
        // He has a hit when the inning ends on a tag before he is on first.
        if (batterRuns && !batter.isOut)
            batter.at = Math.Max(batter.at, 1);
    }
}
