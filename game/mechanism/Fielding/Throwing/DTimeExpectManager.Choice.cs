using static Tarq.Mechanism.MBaseType;
using static Tarq.Mechanism.RunnerChecks;
using State = Tarq.Mechanism.DEFENSE_STATE_TYPE;

namespace Tarq.Mechanism;

// The choice of the base to play.
partial class DTimeExpectManager
{
    /// <summary>Seconds that the pivot man of a double play needs before he starts his throw.</summary>
    const float PivotTime = 0.25f;

    /// <summary>Metres. A runner who is farther from his next base may only be bluffing.</summary>
    const float BluffDistance = 10;

    MBaseType BestDefense { get; set; }

    /// <summary>A double play by way of second base is on.</summary>
    public bool b21Double { get; private set; }

    /// <summary>A double play by way of the plate is on.</summary>
    public bool b41Double { get; private set; }

    /// <summary>The first throw of a double play was chosen.</summary>
    public bool SetupDouble { get; private set; }

    /// <summary>The pivot man of that double play.</summary>
    DPlayer? SetupDoubleThrower { get; set; }

    static int Outs => Instance.INFO_CONTAINER.outCount;
    static bool BallWasNotHit => Instance.INFO_CONTAINER.StealOrHoldOrWildPitch;

    static float RunnerTime(MBaseType target) => AIFunc.GetRunnerRemainTime(target);

    float BallTime(MBaseType target) => this[target].GetReachTimeFromNow(Now, HeadingFor(target) is { isForce: true });

    bool BeatsRunner(MBaseType target) => RunnerTime(target) > BallTime(target);

    bool IsInfieldPlay(MBaseType target) => this[target].Player is { isInfielder: true };

    static bool IsUnforcedRunTo(MBaseType target) => HeadingFor(target) is { isForce: false } runner && runner.IsBetweenBases();

    /// <summary>The best play, or null when the fielder should hold the ball.</summary>
    /// <param name="checkforError">Asked by the scorer, for whom only the plain chances count.</param>
    public DBaseDefenseTimeInfo? SelectBestDefense_Situation(bool userControl, MBaseType arriveBase, bool checkforError)
    {
        if (this[BaseH] is { HomeTagBangBangPlay: true, Type: State.Tag })
            return this[BaseH];

        BestDefense = MBaseType.None;
        if (Outs > 2)
            return null;

        float margin = checkforError ? 0 : DDefine.Defense_Tight_Margin;
        bool userCanTag = userControl && arriveBase.IsBase() && IsUnforcedRunTo(arriveBase) && this[arriveBase].Type == State.Tag;
        if (userCanTag && RunnerTime(arriveBase) > BallTime(arriveBase) - margin)
            return this[arriveBase];

        if (!BallWasNotHit && SelectForcePlay() is { } force)
            return force;
        if (checkforError)
            return SelectBestDefense_General();
        if (!BallWasNotHit && CheckWaitForFakeRunning())
            return null;

        if (CheckOnlyRunnerToHomeThrow() && IsInfieldPlay(BaseH) && BallTime(BaseH) < RunnerTime(BaseH) + DDefine.Defense_Tight_Margin_Home)
            return this[BaseH];
        if (CheckOnlyRunnerTag(out var tagBase) && IsInfieldPlay(tagBase))
            return this[tagBase];
        return SelectBestDefense_General();
    }

    /// <summary>The third out at first, or a throw of a double play.</summary>
    DBaseDefenseTimeInfo? SelectForcePlay()
    {
        var batter = HeadingFor(Base1);
        if (Outs == 2 && batter.IsShortOfFirst() && IsInfieldPlay(Base1) && BeatsRunner(Base1))
            return this[Base1];

        if (SetupDouble && SetupDoubleThrower == this[Base1].Player)
        {
            SetupDouble = false;
            SetupDoubleThrower = null;
            if (batter is { isScore: false } && (!batter.isBaseReach || batter.IsInBattersBox()) && BeatsRunner(Base1))
                return this[Base1];
        }

        b21Double = CanTurnTwo(Base2, out float bySecond);
        b41Double = CanTurnTwo(BaseH, out float byHome);
        if (!b21Double && !b41Double)
            return null;

        bool goesHome = !b21Double || (b41Double && Outs == 0 && bySecond > byHome);
        var first = this[goesHome ? BaseH : Base2];
        SetupDouble = true;
        SetupDoubleThrower = first.Target;
        return first;
    }

    /// <summary>Whether a force at this base leaves time to get the batter too, and the seconds that both outs take.</summary>
    bool CanTurnTwo(MBaseType lead, out float time)
    {
        time = 0;
        bool bothForced =
            HeadingFor(lead) is { isForce: true } runner
            && runner.IsBetweenBases()
            && HeadingFor(Base1) is { isForce: true } batter
            && batter.IsShortOfFirst();
        if (!bothForced || !BeatsRunner(lead))
            return false;
        if (
            !DThrowFunc.CalcThrowTime(this[lead].Target, Utility.GetBasePos(lead), Utility.GetBasePos(Base1), Base1, out float flight, true)
        )
            return false;

        time = BallTime(lead) + PivotTime + DDefine.General_Throw_Time + flight;
        return RunnerTime(Base1) > time;
    }

    /// <summary>The sure out on the lead runner, else the cut-off man or a close play.</summary>
    DBaseDefenseTimeInfo? SelectBestDefense_General()
    {
        BestDefense = MBaseType.None;
        if (Outs > 2)
            return null;

        var closePlay = MBaseType.None;
        foreach (var target in Bases.FirstToHome)
        {
            var runner = HeadingFor(target);
            bool hasPlay =
                target == Base1
                    ? runner.IsShortOfFirst() && !(BallWasNotHit && runner.IsInBattersBox()) && IsInfieldPlay(Base1)
                    : runner.IsBetweenBases();
            if (hasPlay)
                closePlay = CheckBestDefenseBase(target, closePlay);
        }

        if (BestDefense == MBaseType.None)
            BestDefense = SelectWithoutSureOut(closePlay);
        return GetExpectDefense(BestDefense);
    }

    MBaseType SelectWithoutSureOut(MBaseType closePlay)
    {
        if (!Utility.IsInFielder(dManager.BallHavePlayer))
        {
            bool flyEndedThePlay = !dManager.LOSE_BALL_CATCH_MANAGER.SetupDone && dManager.HIT_CATCH_MANAGER.IsToEndMotion;
            return flyEndedThePlay ? MBaseType.None : Relay;
        }
        return closePlay != MBaseType.None
            ? closePlay
            : Array.Find(Bases.HomeToFirst, target => this[target] is { HoldThrowCatch: true, Type: State.Tag });
    }

    /// <summary>Notes a sure out in <see cref="BestDefense"/>. Returns this base for a close play, else the previous one.</summary>
    MBaseType CheckBestDefenseBase(MBaseType target, MBaseType prevTarget)
    {
        if (BeatsRunner(target))
        {
            BestDefense = target;
            return prevTarget;
        }
        float margin = BallWasNotHit ? DDefine.Defense_Tight_Margin_Steal : DDefine.Defense_Tight_Margin;
        return BallTime(target) - margin < RunnerTime(target) ? target : prevTarget;
    }

    /// <summary>The lead runner may only be bluffing: the fielder watches him while there is still time to put out the one behind him.</summary>
    bool CheckWaitForFakeRunning()
    {
        if (MayBeBluffing(BaseH) && (HasSureOut(Base1) || HasSureOut(Base2)))
            return true;
        return MayBeBluffing(Base3) && HasSureOut(Base1);
    }

    bool MayBeBluffing(MBaseType target) =>
        IsUnforcedRunTo(target)
        && RunnerTime(target) > BallTime(target) + DDefine.FakeRunnerCheckTimeMargin
        && Vector3.Distance(HeadingFor(target)!.GetFootStepPos, Utility.GetBasePos(target)) > BluffDistance;

    bool HasSureOut(MBaseType target) => HeadingFor(target).IsBetweenBases() && BeatsRunner(target);

    bool CheckOnlyRunnerToHomeThrow() =>
        IsUnforcedRunTo(BaseH)
        && HeadingFor(BaseH)!.runState == RunDirection.RunToH
        && this[BaseH] is { Type: State.Throw, Player: not null };

    /// <summary>Only one runner is left to play on, and the ball has just been caught at his base.</summary>
    bool CheckOnlyRunnerTag(out MBaseType tagBase)
    {
        tagBase = MBaseType.None;
        int count = 0;
        foreach (var target in Bases.FirstToHome)
        {
            var runner = HeadingFor(target);
            if (!runner.IsLive())
                continue;
            bool tagReady =
                target != Base1 && !runner.isBaseCatchOutState && this[target] is { Type: State.Tag, Player.State: State.ThrowCatch };
            if (tagReady)
                tagBase = target;
            if (tagReady || !runner.isBaseReach)
                count++;
        }
        return tagBase != MBaseType.None && count == 1;
    }
}
