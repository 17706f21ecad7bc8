/*
 * Keeps the record of the one catch that answers the current throw and puts the receiver into a
 * matching motion. A setup from a planned play, from a throw around the field or from a network
 * event resets the record, fills it through Expect, then runs SelectMotion and SetupMotion in that
 * order, because the second copies the chosen motion's times onto the receiver. The motion choice
 * is also handed the throw manager's record as it stands at that moment.
 */
namespace Tarq.Mechanism;

/// <summary>Sets up the receiving end of the current throw.</summary>
public sealed class DThrowCatchManager(DefenseManager dManager)
{
    const int DefaultMotionId = 1;

    public readonly DThrowCatchInfo Info = new();

    public bool SetupDone { get; private set; }
    public bool PlayDone { get; set; }
    public bool IsPending => SetupDone && !PlayDone;

    /// <summary>The direction of the thrown ball over the ground.</summary>
    public Vector3 BallDir { get; private set; }

    public float Time => Info.ReachTime;
    public DPlayer? Player => Info.Player;
    public MBaseType Base => Info.TargetBase;

    /// <summary>The ball is on its way to this fielder, or is about to be.</summary>
    public bool IsReceiver(DPlayer player) => IsPending && Player == player;

    /// <summary>
    /// BallDir survives a reset, as only SetBallDir writes it.
    /// </summary>
    public void Reset()
    {
        SetupDone = PlayDone = false;
        Info.Init();
        Info.MotionInfo = DThrowCatchMotionInfoTBL.GetData(DefaultMotionId);
    }

    public void Setup(
        DBaseDefenseTimeInfo? play,
        float curTime,
        bool bOnBaseCatch,
        bool bThrowWide,
        bool bToEndMotion,
        bool bTossCatch,
        HOME_BASE_TAG_TYPE bangbangPlayType,
        RunnerAI? bangbangPlayRunner
    )
    {
        Reset();
        // Without both fielders the record stays as Reset left it and SetupDone stays false, so
        // IsPending is false and nobody counts as the receiver.
        if (play is not { Player: { } thrower, Target: { } receiver })
            return;

        Expect(receiver, thrower, play.GetReachTime());
        Info.CatchAnimationStartTime = play.ActionStartTime;
        Info.TargetBase = play.Base;
        Info.IsOnBaseCatch = bOnBaseCatch;
        Info.IsThrowWide = bThrowWide;
        Info.IsTossCatch = bTossCatch;
        Info.BangBangPlayAtHomeType = bangbangPlayType;
        Info.BangBangPlayRunner = bangbangPlayRunner;
        Info.IsRunCatch = play.ThrowTargetRunCatch;
        Info.IsTagNeed = play.tagNeed;
        Info.IsHold = play.Hold;

        // Base reads Info.TargetBase, and SetDirection reads the run, base and tag flags, so all
        // of them must be filled before this point.
        var runner = RunnerChecks.HeadingFor(Base);
        SetDirection(receiver, thrower.FootStepPos, runner);
        if (runner != null)
        {
            float runTime = AIFunc.CalcExpectedRunTime(runner, runner.GetFootStepPos, Utility.GetBaseNearPos(Base), false);
            // The runner's remaining time minus the ball's: positive when the ball gets there
            // first. A run of 3.0 s with a lag of 0.2 against a ball due at 12.5 on a clock of
            // 10.0 gives 2.8 - 2.5 = 0.3. A runner on a curved path gets no lag taken off.
            Info.TimeDiffWithRunner = (runner.curvedMove ? runTime : runTime - runner.move.lag) - (Info.ReachTime - curTime);
        }

        receiver.SetParameterBool("ThrowCatchToEndMotion", bToEndMotion);
        SelectMotion();
        SetupMotion();
        SetupDone = true;
    }

    public void SetBallDir(Vector3 direction) => BallDir = direction;

    void Expect(DPlayer receiver, DPlayer thrower, float arrival)
    {
        Info.Player = receiver;
        Info.ThrowPlayer = thrower;
        Info.Dist = DThrowCatchFunc.Clac_Throw_Distance(receiver.FootStepPos, thrower.FootStepPos);
        Info.ActionTime = Info.ReachTime = arrival;
    }

    /// <summary>
    /// A running catch comes first and alone fills DetailDir. A tag at the base is judged by where
    /// the runner is; with no runner it falls back on the throwing hand alone and leaves
    /// ThrowCatchAngle untouched.
    /// </summary>
    void SetDirection(DPlayer receiver, Vector3 throwFrom, RunnerAI? runner)
    {
        var foot = receiver.FootStepPos;
        var bag = Utility.GetBasePos(Base);
        bool left = receiver.isLeftHand;
        if (Info.IsRunCatch)
        {
            Info.Dir = DPlayerFunc.CalcDirection(foot, bag, left, throwFrom - bag);
            Info.DetailDir = DPlayerFunc.CalcDirection_ThrowCatchWide(foot, bag, left, throwFrom - bag, out Info.ThrowCatchAngle);
        }
        else if (!(Info.IsOnBaseCatch && Info.IsTagNeed))
            Info.Dir = DPlayerFunc.CalcDirection(foot - bag, left, throwFrom - bag, out Info.ThrowCatchAngle);
        else if (runner != null)
            Info.Dir = DPlayerFunc.CalcDirection_Tag(runner.GetFootStepPos - foot, left, throwFrom - foot, out Info.ThrowCatchAngle);
        else
            Info.Dir = left ? DEFENSE_DIRECTION.BackHand : DEFENSE_DIRECTION.ForeHand;
    }

    /// <summary>The catch counts as played from the start: it never keeps a play open.</summary>
    public void Setup_Rounding(DPlayer receiver, DPlayer thrower, float throwStartTime)
    {
        Reset();
        float flight = DThrowFunc.RoundingFlightTime(Vector3.Distance(receiver.FootStepPos, thrower.FootStepPos));
        // The arrival is a clock time, so the flight is added to the start: 20.0 plus a flight of
        // 1.2 gives 21.2.
        Expect(receiver, thrower, throwStartTime + flight);
        Info.IsRounding = true;
        SelectMotion();
        SetupMotion();
        SetupDone = PlayDone = true;
    }

    public void Setup_By_Network(EventDefenderThrow eThrow)
    {
        Reset();
        if (
            dManager.GetDPlayer(eThrow.throwPlayerRole) is not { } thrower
            || dManager.GetDPlayer(eThrow.throwTargetRole) is not { } receiver
        )
            return;

        // The event carries the flight as a duration, while ReachTime is a point on the clock.
        Expect(receiver, thrower, eThrow.fBallStartTime + eThrow.fBallReachTime);
        Info.TargetBase = eThrow.targetBase;
        Info.IsOnBaseCatch = eThrow.bOnBaseCatch;
        Info.IsThrowWide = eThrow.bThrowWide;
        Info.IsRunCatch = eThrow.bTargetRunCatch;
        Info.IsHold = thrower.State == DEFENSE_STATE_TYPE.PitcherHold;
        Info.ParseFlag(eThrow.catchMotionParameter);
        SelectMotion();
        // Only the network path replaces a missing motion with the default; after the other setups
        // SetupMotion has to cope with none.
        Info.MotionInfo ??= DThrowCatchMotionInfoTBL.GetData(DefaultMotionId);
        SetupMotion();
        SetupDone = true;
    }

    public void SelectMotion() => Info.MotionInfo = DThrowCatchFunc.SelectMotion(Info, dManager.THROW_MANAGER.Info);

    /// <summary>Puts the receiver into the chosen motion.</summary>
    public void SetupMotion()
    {
        if (Player is not { } receiver)
            return;

        if (Info.MotionInfo is { } motion)
        {
            receiver.IsThrowCatchState = true;
            receiver.StateParameter = motion.ParameterValue;
            // The motion's times are offsets from the catch, turned into clock times here: a catch
            // at 12.5 with a delay of 0.3 ends at 12.8.
            receiver.CatchDelayEndTime = Info.ActionTime + motion.DelayTime;
            receiver.EndMotionTime = Info.ActionTime + motion.EndMotionTime;
            receiver.ThrowCatchToThrowMotionEndTime = Info.ActionTime + DDefine.Throw_Catch_Delay;
            Info.AttachType = motion.AttachToHand ? BallAttachType.Hand : BallAttachType.Glove;
        }
        // Set even without a motion, as 0, so the parameter of an earlier catch does not linger.
        receiver.SetParameter("ThrowCatchType", Info.MotionInfo?.ParameterValue ?? 0);
    }

    // Nothing in the game uses this.
    public BallAttachType AttachType => Info.AttachType;
}
