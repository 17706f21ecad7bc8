/*
 * Holds one tag at a base, from the choice of the runner to the motion of the fielder. Setup takes
 * a planned play and finds the runner, but leaves side and motion open until SetDetail is called;
 * Setup_By_Network is given the runner and the motion, and calls SetDetail itself only if that
 * motion is unknown. Both clear the previous tag first and store the new one through Begin. While
 * the tag is pending, Update tells whether its runner is still the right one.
 */
namespace Tarq.Mechanism;

/// <summary>Sets up the tag of a runner who isn't forced, and watches that he keeps coming.</summary>
public sealed class DTagManager(DefenseManager dManager)
{
    public readonly DTagInfo Info = new();

    public bool SetupDone { get; private set; }
    public bool PlayDone { get; set; }
    public bool IsPending => SetupDone && !PlayDone;

    public float Time => Info.Time;
    public DPlayer? Player => Info.Player;
    public MBaseType Base => Info.Base;
    RunnerAI? TargetRunner => Info.TargetRunner;

    public void Reset()
    {
        SetupDone = PlayDone = false;
        Info.Init();
    }

    /// <summary>False when there is nobody to tag.</summary>
    public bool Setup(DBaseDefenseTimeInfo? play, float CurTime, bool fromThrowCatch)
    {
        Reset();
        if (play?.Player is not { } tagger)
            return false;

        var runner = RunnerChecks.HeadingFor(play.Base);
        if (play.HomeTagBangBangPlay)
        {
            var closeRunner = dManager.THROW_CATCH_MANAGER.Info.BangBangPlayRunner;
            // A runner found heading for the base goes before the one the catch recorded. The flag
            // is then set only if both are the same man.
            runner ??= closeRunner;
            Info.isHomeBangBangPlay = runner == closeRunner;
        }
        // Judged before a pick-off can swap the runner below, and false for a pick-off, whose
        // runner starts out on the base.
        Info.RunnerAlreadyReach = runner is { isBaseReach: true } && !play.HoldThrowCatch;
        // A runner who is stealing has left his base, so the tag stays with the one heading for it
        // and isHold stays false.
        if (play.HoldThrowCatch && HeldRunner(play.Base) is { isSteal: false } held)
        {
            runner = held;
            Info.isHold = true;
        }

        // A forced runner needs no tag, except in the close play at home. The second Reset drops
        // the flags already set above.
        if (runner == null || (runner.isForce && !Info.isHomeBangBangPlay))
        {
            Reset();
            return false;
        }

        Begin(tagger, play.Base, runner, CurTime, play.GetReachTime());
        // Must follow the Reset above and precede SetDetail, which reads it for the height and the
        // side.
        Info.fromThrowCatch = fromThrowCatch;
        return true;
    }

    public void Setup_By_Network(
        DPlayer? player,
        MBaseType targetBase,
        E_PLAYER_POSITION tagTargetPlayer,
        float StartTime,
        float endTime,
        int motionParameter
    )
    {
        Reset();
        if (player == null || Instance.GetRunner(tagTargetPlayer) is not { } runner)
            return;

        Begin(player, targetBase, runner, StartTime, endTime);
        Info.motionInfo = DTagCastMotionInfoTBL.GetData(motionParameter);
        // With a known motion, Dir, TagAngle and NeedRotate keep their cleared values.
        if (Info.motionInfo == null)
            SetDetail();
    }

    void Begin(DPlayer tagger, MBaseType target, RunnerAI runner, float startTime, float readyTime)
    {
        Info.Player = tagger;
        Info.Base = target;
        Info.TargetRunner = runner;
        Info.Start_Pos = tagger.FootStepPos;
        Info.End_Pos = Utility.GetBasePos(target);
        Info.StartTime = startTime;
        Info.Time = readyTime;
        SetupDone = true;
    }

    /// <summary>The runner who stood on this base at the pitch.</summary>
    static RunnerAI? HeldRunner(MBaseType target) =>
        target is >= MBaseType.Base1 and <= MBaseType.Base3 ? Instance.GetRunner(RunnerRole.Of((int)target)) : null;

    /// <summary>Chooses the side and the motion.</summary>
    public void SetDetail()
    {
        if (Player == null || TargetRunner == null)
            return;
        // Only a tag straight out of a catch keeps the ball height it was given. It is zeroed
        // before SelectMotion, whose height conditions read it.
        if (!Info.fromThrowCatch)
            Info.Height = 0;

        // The approach is measured from the base, not from the fielder. The angle has to come
        // first, then the side, then the motion, as each step reads the one before.
        var toRunner = (TargetRunner.GetFootStepPos - Info.End_Pos).Normalized();
        Info.TagAngle = CalculateUtility.GetAngleXZ(toRunner, Player.forwadVector());
        SetTagType(Info.TagAngle, out Info.NeedRotate);
        SelectMotion();
    }

    void SetTagType(float fAngle, out bool needRotate)
    {
        bool leftHanded = Player is { isLeftHand: true };
        // A tag that doesn't come from a catch is a front tag at any angle. Otherwise the sign
        // decides beyond the front limit: a negative angle is the forehand for a left-hander and
        // the backhand for a right-hander.
        if (!Info.fromThrowCatch || MathF.Abs(fAngle) < DDefine.Tag_Front_Catch_Angle)
            Info.Dir = TAG_TYPE.FrontTag;
        else
            Info.Dir = (fAngle < 0) == leftHanded ? TAG_TYPE.ForeHandTag : TAG_TYPE.BackHandTag;
        needRotate = fAngle > DDefine.Tag_Player_Angle || Info.Dir == TAG_TYPE.FrontTag;
    }

    void SelectMotion() => Info.motionInfo = DTagFunc.SelectMotion(Info, dManager.THROW_CATCH_MANAGER);

    /// <summary>True while the tag's runner is still the one to tag.</summary>
    public bool Update()
    {
        var runner = Info.isHold ? HeldRunner(Base) : AIFunc.GetBaseAheadRunner(Base, true);
        return runner != null && runner == TargetRunner;
    }

    // Nothing in the game uses this.
    public bool TagOut
    {
        get => Info.TagOut;
        set => Info.TagOut = value;
    }
}
