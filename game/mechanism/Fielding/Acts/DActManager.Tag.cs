/*
 * Plays a tag in three stages and carries the ball to a base. TagCastAct readies the glove and
 * steps to the base, TagAct plays the tag and stores what follows in the animator's "TagEndAct",
 * and OnTagEndAct reads that value back to choose the recovery. The stages are thus linked through
 * the animator parameters "TagType" and "TagEndAct", whose number layout they must agree on.
 * RunToBaseAct is separate: it clears pending acts, then either runs to a point and idles or times
 * a step onto the base to land at the planned moment.
 */
using FormationEvent = Tarq.Mechanism.FIELD_FORMATION_EVENT;
using State = Tarq.Mechanism.DEFENSE_STATE_TYPE;

namespace Tarq.Mechanism;

// The acts of tagging a runner and of carrying the ball to a base.
partial class DActManager
{
    /// <summary>Seconds after a tag until the fielder is upright again.</summary>
    const float TagRecoveryTime = 1.5f,
        PickOffTagRecoveryTime = 0.8f;

    /// <summary>Seconds after a tag at which he turns to the infield.</summary>
    const float AfterTagTurnDelay = 0.9f;

    /// <summary>Seconds between the start of a run with the ball and the first step.</summary>
    const float CarryStartDelay = 0.2f;

    /// <summary>Metres from the base at which the body stops when the foot is on it.</summary>
    const float BaseStepReach = 0.5f;

    /// <summary>Seconds after stepping on a base until the fielder can throw.</summary>
    const float BaseStepThrowDelay = 0.25f;

    /// <summary>Seconds of running, below which there is no time for a turning start.</summary>
    const float TurningStartTime = 0.8f;

    /// <summary>Metres. A base that is no farther is reached with one short step.</summary>
    const float ShortStepDistance = 1;

    static readonly Vector3 InfieldCentre = new(0, 0, 19);

    public void TagCastAct(DTagInfo Info)
    {
        // A tag without a player model, a runner or a motion queues nothing and leaves the state
        // as it was.
        if (Info is not { Player: { model: not null } tagger, TargetRunner: { } runner, motionInfo: { } motion })
            return;

        float start = Info.StartTime;
        DActFunc.RemoveCatchEndBehaviour(tagger);
        tagger.State = State.Tag;
        tagger.CancelPosesFrom(start);
        tagger.Animate(start, "TagReady", "TagType", motion.ParameterValue);
        // Such a motion contains the tag itself, so no step or turn is added here, and TagAct
        // leaves it alone for the same reason.
        if (motion.IncludeActionMotion)
            return;

        var foot = tagger.FootStepPos;
        // The other client's tag may be under way already.
        float stepTime = dManager.IsMyClientControl() ? start : MathF.Max(start, dManager.CurTime);
        // The runner's position is read once, so the turn aims at where he is now and does not
        // follow him.
        var runnerPos = runner.GetFootStepPos;
        tagger.AddActMove(stepTime, stepTime + DDefine.Default_Rotation_Time, Utility.GetBasePos(Info.Base));

        // The value holds the tag type in its hundreds and a variant in the rest: 201 splits into
        // type 200 and variant 1. Variant 1 turns him 120 degrees aside instead of 90 or 100.
        // Types without a case below get no turn.
        int variant = motion.ParameterValue % 100;
        switch ((TAG_TYPE)(motion.ParameterValue - variant))
        {
            case TAG_TYPE.ForeHandTag:
                tagger.Turn(start, DDefine.Fast_Rotation_Time, tagger.Aside(foot, runnerPos, variant == 1 ? 120 : 90));
                break;
            case TAG_TYPE.BackHandTag:
                tagger.Turn(start, DDefine.Fast_Rotation_Time, tagger.Aside(foot, runnerPos, variant == 1 ? -120 : -100));
                break;
            case TAG_TYPE.FrontTag:
                tagger.Turn(start, DDefine.Default_Rotation_Time, runnerPos);
                break;
        }
    }

    public void TagAct(DTagInfo Info)
    {
        if (Info.Player is not { } tagger || Info.motionInfo is { IncludeActionMotion: true })
            return;

        DActFunc.RemoveCatchEndBehaviour(tagger);
        // A ready pose that is still pending would otherwise play after the tag has begun.
        tagger.RemoveActAnimation("TagReady");
        // Packs two facts into one number: the outcome in the hundreds and the tag type's hundreds
        // digit in the ones. A "TagType" of 201 adds 2 to the outcome. OnTagEndAct strips the ones
        // again, so outcomes have to stay multiples of 100.
        tagger.Animate(Info.Time, "TagAction", "TagEndAct", (int)WhatFollows(Info) + tagger.GetParameter("TagType") / 100);
    }

    static TAG_END_ACT WhatFollows(DTagInfo tag)
    {
        // The count does not yet include this tag: two outs and a successful tag make 3, which
        // ends the inning.
        if (Instance.INFO_CONTAINER.outCount + (tag.TagOut ? 1 : 0) > 2)
            return TAG_END_ACT.InningEnd;
        if (AIFunc.GetRunnerCount(RunnerCountType.alive_include_batter) < 2)
            return TAG_END_ACT.TurnEnd;

        // The base that the tagged runner was heading for is left out of the search, so that he
        // does not count as another runner in play. Without a runner the base of the tag stands
        // in.
        var tagged = tag.TargetRunner?.targetBase ?? tag.Base;
        bool othersInPlay = Array.Exists(Bases.FirstToHome, target => target != tagged && RunnerChecks.HeadingFor(target).IsLive());
        return othersInPlay ? TAG_END_ACT.Defense : TAG_END_ACT.TurnEnd;
    }

    public void OnTagEndAct(DPlayer p)
    {
        float now = dManager.CurTime;
        int tagType = p.GetParameter("TagType");
        // The thresholds are tested from the highest down. A home tag would also pass the HoldTag
        // test, so swapping the two would give it the pick-off recovery.
        if (tagType >= (int)TAG_TYPE.HomeTag)
        {
            // Recovery and turn both wait for the end of the motion, counted from now. Without a
            // combined motion that has an end time, nothing is queued for a home tag.
            if (dManager.TAG_MANAGER.Info.motionInfo is { MotionEndTime: > 0, IncludeActionMotion: true } motion)
                Recover(motion.MotionEndTime, motion.MotionEndTime, CatchEnd.AfterReceipt);
            return;
        }
        if (tagType >= (int)TAG_TYPE.HoldTag)
        {
            Recover(PickOffTagRecoveryTime, AfterTagTurnDelay, CatchEnd.AfterReceipt);
            return;
        }

        // On a steal, a hold or a wild pitch the batter is not counted as a runner who keeps play
        // going.
        var whoCounts = Instance.INFO_CONTAINER.StealOrHoldOrWildPitch ? RunnerCountType.alive : RunnerCountType.alive_include_batter;
        switch ((TAG_END_ACT)(p.GetParameter("TagEndAct") / 100 * 100))
        {
            case TAG_END_ACT.Defense:
                Recover(TagRecoveryTime, AfterTagTurnDelay, CatchEnd.AfterTag);
                break;
            // With nobody left to count, no case applies: he gets no new recovery time and
            // EndCatch is not called.
            case TAG_END_ACT.TurnEnd when AIFunc.GetRunnerCount(whoCounts) > 0:
                Recover(TagRecoveryTime, null, CatchEnd.AfterReceipt);
                break;
            case TAG_END_ACT.InningEnd:
                p.Turn(now, DDefine.Default_Rotation_Time, Utility.GetDugOutPos(p.isHomeTeam));
                break;
        }

        void Recover(float duration, float? turnDelay, CatchEnd how)
        {
            p.EndMotionTime = now + duration;
            if (turnDelay is { } delay)
                p.Turn(now + delay, DDefine.InningEnd_Rotation_Time, InfieldCentre);
            dManager.EndCatch(p, how, FormationEvent.Tag_End_Act);
        }
    }

    public void RunToBaseAct(DRunToBaseInfo Info)
    {
        if (Info.Player is not { } carrier)
            return;

        carrier.State = State.RunToBase;
        DActFunc.RemoveCatchEndBehaviour(carrier);
        // Animations are cleared with the start time as the limit, but rotations with AllPending,
        // because an old turn would compete with those queued below.
        carrier.ClearNotStartAct(D_ACT_TYPE.Animation, Info.StartTime);
        carrier.ClearNotStartAct(D_ACT_TYPE.Rotation, DPlayer.AllPending);
        carrier.RemoveStandAndTurn();
        if (Info.MoveType == 0)
        {
            RunToStepOnBase(carrier, Info);
            return;
        }

        // The first step waits 0.2 seconds or a quarter of the run, whichever is shorter: a run of
        // 0.4 seconds starts moving after 0.1, and one of 0.8 or longer after the full 0.2. The
        // arrival time stays the same.
        carrier.AddActMove(FirstStepTime(Info), Info.Time, Info.End_Pos);
        carrier.TurnToThrow(Info.StartTime, DDefine.Fast_Rotation_Time, Info.End_Pos);
        carrier.Run(Info.StartTime, RunTypes.FastStraight);
        carrier.Turn(Info.Time + DDefine.Base_Step_Delay_Time, DDefine.Default_Rotation_Time, Utility.MoundPos);
        carrier.Animate(Info.Time, "Idle");
    }

    /// <summary>A base that is a stride away leaves no time for the whole delay.</summary>
    static float FirstStepTime(DRunToBaseInfo run) => run.StartTime + MathF.Min(CarryStartDelay, (run.Time - run.StartTime) / 4);

    static void RunToStepOnBase(DPlayer carrier, DRunToBaseInfo run)
    {
        var step = ChooseBaseStep(carrier, run);
        // The first number is how long before run.Time the step motion starts, so that the foot
        // lands on time. The second is how long after it he stays busy. Short steps fall under the
        // default.
        var (stepTime, recovery) = step switch
        {
            DEFENSE_BASE_STEP_TYPE.BASE_STEP_RUN => (0.38333f, 1f),
            DEFENSE_BASE_STEP_TYPE.BASE_STEP_STEP_LONG => (0.5f, 0.5f),
            _ => (0.45f, 2f),
        };
        carrier.EndMotionTime = run.Time + recovery;
        carrier.CatchDelayEndTime = run.Time + BaseStepThrowDelay;

        float start = run.StartTime,
            stepStart = run.Time - stepTime;
        carrier.AddActMove(FirstStepTime(run), run.Time, Utility.ExtendVector(run.Start_Pos, run.End_Pos, -BaseStepReach));
        // The time left before the step picks the start. With a step of 0.38333 seconds and a
        // start at 0, arriving at 1.5 leaves 1.11667 for a turning run, and arriving at 1.0 leaves
        // 0.61667 for a straight one. Arriving at 0.3 puts the step before the start, so he only
        // turns.
        if (stepStart > start + TurningStartTime)
            StartTurningRun(
                carrier,
                start,
                run.End_Pos,
                DPlayerFunc.GetDirectionalRunType(carrier, DEFENSE_RUN_TYPE.RunToBase, run.End_Pos, carrier.forwadVector())
            );
        else if (start < stepStart)
        {
            carrier.Run(start, RunTypes.ToBaseFront);
            carrier.Turn(start, DDefine.Fast_Rotation_Time, run.End_Pos);
        }
        else
            carrier.TurnToThrow(start, DDefine.Fast_Rotation_Time, run.End_Pos);

        carrier.Animate(stepStart, "BaseStep", "BaseStepType", (int)step);
        carrier.SetParameter("CatchEndType", (int)CatchEnd.AfterBaseStep);
    }

    /// <summary>
    /// The legs start at once, while the body turns after a delay that depends on his position and
    /// the run type. The same run type has to go to all three calls, or the turn will not suit the
    /// run.
    /// </summary>
    static void StartTurningRun(DPlayer player, float start, Vector3 target, int runType)
    {
        player.Run(start, runType);
        player.Turn(
            start + AIFunc.GetRunStartRotateDelay(player.DefenseRole, runType),
            DDefine.Run_Rotate_Duration,
            player.RunAim(runType, target)
        );
    }

    /// <summary>A fielder who is heading for the infield or the dugout anyway keeps running.</summary>
    static DEFENSE_BASE_STEP_TYPE ChooseBaseStep(DPlayer carrier, DRunToBaseInfo run)
    {
        // Farther from the mound than the base means that his way leads inward: 30 metres against
        // the base's 27 makes him run through.
        bool comesFromBehind = Vector3.Distance(carrier.FootStepPos, Utility.MoundPos) > Vector3.Distance(run.End_Pos, Utility.MoundPos);
        if (comesFromBehind || Instance.INFO_CONTAINER.outCount >= 2)
            return DEFENSE_BASE_STEP_TYPE.BASE_STEP_RUN;
        if (Vector3.Distance(run.Start_Pos, run.End_Pos) <= ShortStepDistance)
            return DEFENSE_BASE_STEP_TYPE.BASE_STEP_STEP_SHORT;
        // The draw is added to the enum value, so the order of the members after BASE_STEP_RUN
        // decides which steps can come up.
        return DEFENSE_BASE_STEP_TYPE.BASE_STEP_RUN + Chance.Play.Int(0, 3);
    }
}
