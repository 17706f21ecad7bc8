using Net;
using Tarq.Mechanism;

namespace Match;

/// <summary>
/// The outcome of one pitch or pick-off of a live match, from the messages alone. The relay and both clients each keep one and feed it the
/// same messages, so they agree even when the clients' pictures of a close play do not.
/// </summary>
public sealed class LivePlay : PlayFacts
{
    const int lastOut = 3,
        lastStrike = 2,
        lastBall = 3;

    readonly int strikes,
        balls;
    bool endsOnForce;

    /// <summary>What the batting side has told of its runners, on their own clock.</summary>
    readonly List<OChangeToBaseInfo> moves = [];

    /// <summary>When each of the misplays happened, in seconds after the contact.</summary>
    readonly List<float> misplayTimes = [];

    /// <summary>A throw that will have got away when somebody chases the ball.</summary>
    EventDefenderThrow? wildThrow;

    public readonly PitchOrder pitch;

    /// <summary>Those of the home side that end the game at once; more than a play can bring where it goes on.</summary>
    public int runsToWin { get; init; } = int.MaxValue;

    public bool hasSwung { get; private set; }

    /// <summary>Those of the half inning, with the ones of this play.</summary>
    public int outs { get; private set; }

    /// <summary>It has been entered into the record; what is still heard of it changes nothing.</summary>
    public bool isSettled { get; private set; }

    public LivePlay(PitchOrder pitch, RunnerOrders orders, ReadOnlySpan<int> runnerCards, int outs, int strikes, int balls)
    {
        (this.pitch, this.outs, this.strikes, this.balls) = (pitch, outs, strikes, balls);
        outsBefore = outs;
        if (pitch.isPickOff)
            pickOff = (MBaseType)pitch.holdBase;
        for (int i = 0; i < runnerCards.Length; i++)
            if (runnerCards[i] != 0)
                runners.Add(new(i + 1) { isStealing = Steals(i + 1, orders.StealType(i)) });
        if (pitch.isIBB)
            result = HitResult.Balls;
        // The pitcher's throw has no message of its own.
        if (isPickOff)
            wildThrow = new() { throwPlayerRole = E_PLAYER_POSITION.ePP_P, targetBase = pickOff };
    }

    /// <summary>
    /// A pick-off calls the steals off. Only the stealer at whom it is aimed has already gone, and takes the stealers ahead of him along.
    /// </summary>
    bool Steals(int index, RunnerLeadState order)
    {
        if (!isPickOff)
            return order != RunnerLeadState.None;
        if (index == (int)pickOff)
            return order == RunnerLeadState.Steal;
        bool isTakenAlong = index > (int)pickOff && runners.Exists(behind => behind.index == index - 1 && behind.isStealing);
        return isTakenAlong && order != RunnerLeadState.None;
    }

    /// <summary>The batting side has reported the result.</summary>
    public bool isDecided => result != HitResult.None || isPickOff;
    public bool isBatterDone => result is (>= HitResult.HitByPitch and <= HitResult.Homerun) or HitResult.NotOut;

    /// <summary>Runners move only by rule.</summary>
    public bool isBallDead =>
        pitch.isIBB || result is HitResult.HitByPitch or HitResult.BuntOut or HitResult.GroundDouble or HitResult.Homerun or HitResult.Foul;

    /// <summary>The batter gets ready to bunt, or thinks better of it. False once he has swung or the pitch is over.</summary>
    public bool Bunt(bool isReady)
    {
        if (hasSwung || isDecided)
            return false;
        isBunt = isReady;
        return true;
    }

    /// <summary>False for a second swing, or one at a pitch that is over.</summary>
    public bool Swing(SwingRow swing)
    {
        if (hasSwung || isDecided)
            return false;
        hasSwung = true;
        if (!swing.isContact)
            return true;
        Decide(swing.hitResult);
        if (swing.hasPlan)
            firstFielder = (E_PLAYER_POSITION)swing.plan.defenseRole;
        if (swing.hasPlan && swing.plan.catchType >= (int)DEFENSE_HIT_CATCH_TYPE.Catch_Fumble)
            Misplayed(firstFielder, MBaseType.None, swing.plan.time);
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

    bool isLive => isDecided && !isBallDead && outs < lastOut && !isSettled;

    Runner? InPlay(int index)
    {
        bool mayRun = isLive && (index > 0 || batterRuns);
        return mayRun ? runners.Find(runner => runner.index == index && !runner.isOut) : null;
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

    void PutOut(Runner runner, bool isForced)
    {
        (runner.isOut, runner.wasForcedOut) = (true, isForced);
        endsOnForce = ++outs == lastOut && isForced;
    }

    /// <summary>A throw is decided on; the message knows already whether it will get away.</summary>
    public void Throw(EventDefenderThrow thrown)
    {
        wildThrow = null;
        if (!isLive)
            return;
        if (thrown.targetBase == MBaseType.Juggle)
            Misplayed(thrown.throwPlayerRole, MBaseType.None, thrown.fThrowStartTime);
        else if (thrown.bThrowWide && thrown.targetBase.IsBase() && Tarq.Mechanism.Utility.IsInFielder(thrown.throwPlayerRole))
            wildThrow = thrown;
    }

    /// <summary>A fielder goes after a ball that has got away.</summary>
    public void Order(EventFormationBehav order)
    {
        if (!isLive || order.actionType != (byte)FIELD_FORMATION_BEHAVIOUR.LoseBall_CatchAct || wildThrow is not { } thrown)
            return;
        Misplayed(thrown.throwPlayerRole, thrown.targetBase, thrown.fBallStartTime + thrown.fBallReachTime);
        wildThrow = null;
    }

    void Misplayed(E_PLAYER_POSITION fielder, MBaseType target, float time)
    {
        Misplayed(fielder, target);
        misplayTimes.Add(time);
    }

    /// <summary>A runner sets off, stops or turns back.</summary>
    public void Move(OChangeToBaseInfo move)
    {
        if (!isSettled && move.runState < OChangeToBaseInfo.MoveMark)
            moves.Add(move);
    }

    /// <summary>
    /// The two sides' messages come in another order at each end, so only their times tell who was running when a ball got away.
    /// </summary>
    void FindRunning()
    {
        // The fielders' clock starts at the contact. The batter starts for first so long after it, or a little sooner.
        const float longestSwing = 0.6f;
        int start = moves.FindIndex(static move => move.runnerRole == E_PLAYER_POSITION.ePP_BATTER && IsRun(move));
        if (!isBatted || start < 0)
            return;
        float contact = moves[start].eventTime - longestSwing;
        foreach (var (misplay, time) in misplays.Zip(misplayTimes))
        foreach (var runner in runners.Where(runner => misplay.bases[runner.index] > 0))
        {
            var role = RunnerRole.Of(runner.index);
            int last = moves.FindLastIndex(move => move.runnerRole == role && move.eventTime < contact + time);
            misplay.wasRunning[runner.index] = last < 0 ? runner.isStealing : IsRun(moves[last]);
        }
    }

    static bool IsRun(OChangeToBaseInfo move) =>
        (RunDirection)move.runState is >= RunDirection.RunTo1B and <= RunDirection.RunToH && move.AsState().state != RunnerState.Reach;

    /// <summary>His run counts as things stand.</summary>
    public bool IsRun(Runner runner) => runner.hasScored && !endsOnForce;

    /// <summary>Ends the play: awards bases, and gives each runner a base of his own. A second call changes nothing.</summary>
    public void Settle()
    {
        if (!isSettled)
            FindRunning();
        isSettled = true;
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
        StopAtWinningRun(runsToWin);
    }
}
