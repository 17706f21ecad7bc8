/*
 * Carries a tag through timed steps. BaseTagDefense sets it up and starts the ready pose,
 * OnReadyTag works out how long to wait for the runner, OnTagAction moves the glove, and OnBaseTag
 * reports the result and frees the fielder for the next play. The steps share the record in
 * TAG_MANAGER.Info, and CancelTag removes whichever of them is still waiting.
 */
using FormationEvent = Tarq.Mechanism.FIELD_FORMATION_EVENT;
using State = Tarq.Mechanism.DEFENSE_STATE_TYPE;

namespace Tarq.Mechanism;

// A tag: the fielder holds his glove ready, waits for the runner and touches him.
partial class DefenseManager
{
    /// <summary>This client will end the tag that is under way.</summary>
    static bool isTagScheduled =>
        DInvokeManager.IsInvoking(nameof(OnReadyTag))
        || DInvokeManager.IsInvoking(nameof(OnTagAction))
        || DInvokeManager.IsInvoking(nameof(OnBaseTag));

    bool TryTag(DBaseDefenseTimeInfo? play, bool fromThrowCatch) => play?.Type == State.Tag && BaseTagDefense(play, fromThrowCatch);

    /// <summary>True when a tag was started.</summary>
    bool BaseTagDefense(DBaseDefenseTimeInfo play, bool fromThrowCatch)
    {
        if (!TAG_MANAGER.Setup(play, CurTime, fromThrowCatch))
            return false;

        var tag = TAG_MANAGER.Info;
        tag.Height = BALL_MANAGER.GetBallPos().Y * Vec.CentimetresPerMetre;
        TAG_MANAGER.SetDetail();
        // The client without control has its record filled in too, but starts no timed steps and
        // gets false.
        if (!IsMyClientControl())
            return false;

        FIELD_FORMATION_MANAGER.RemoveReserveCatchEndBehaviour(tag.Player);
        FIELD_FORMATION_MANAGER.RemoveReserveFormationBehaviour(tag.Player, CurTime, false);
        Ports.OnSend_N_MATCH_TAG(tag, BASE_TAG_TYPE.Base_Tag_Cast);
        ACT_MANAGER.TagCastAct(tag);
        DInvokeManager.Invoke(nameof(OnReadyTag), OnReadyTag, tag.motionInfo?.MotionTime ?? 0);
        AnnouncePlayAt(tag.Base);
        return true;
    }

    void OnReadyTag()
    {
        var tag = TAG_MANAGER.Info;
        if (!TAG_MANAGER.IsPending || tag.TargetRunner is not { } runner)
            return;

        float wait = 0;
        // A motion that already includes the touch, or no motion at all, leaves the wait at 0 and
        // TagOut untouched.
        if (tag.motionInfo is { IncludeActionMotion: false } motion)
        {
            float speed = AIFunc.CalcRunnerSpeed(runner);
            float runnerTime = Utility.CalcDistance_ReachTime(runner.GetFootStepPos, Utility.GetBasePos(tag.Base), speed);
            // The glove should arrive with the runner. If he needs 1.5 s, and delay and hand reach
            // take 0.5 s together, the wait is 1.0 s and TagOut is true. If he needs 0.3 s the
            // result is -0.2: TagOut is false and the tag is made at once.
            wait = runner.WithoutLag(runnerTime, tag.Base) - (motion.DelayTime + DDefine.Tag_Hand_Reach_Time);
            tag.TagOut = wait > 0;
        }

        tag.Time = CurTime + MathF.Max(wait, 0);
        if (wait > 0)
            DInvokeManager.Invoke(nameof(OnTagAction), OnTagAction, wait);
        else
            OnTagAction();
    }

    void OnTagAction()
    {
        ACT_MANAGER.TagAct(TAG_MANAGER.Info);
        DInvokeManager.Invoke(nameof(OnBaseTag), OnBaseTag, TAG_MANAGER.Info.motionInfo?.DelayTime ?? 0);
    }

    void OnBaseTag()
    {
        if (!IsMyClientControl())
            return;

        var tag = TAG_MANAGER.Info;
        TAG_MANAGER.PlayDone = true;
        Ports.OnSend_N_MATCH_TAG(tag, BASE_TAG_TYPE.Base_Tag_Action);
        if (tag.Base.IsBase() && !tag.RunnerAlreadyReach && tag.TargetRunner is { } runner)
            Ports.OnJudgeReport(AI_REPORT.eAR_DEFENDER_BASE_TAG, runner.playerRole, tag.Base);
        // With the side retired there is no next play, so the ball isn't handed over and no idle
        // check starts.
        if (IsSideRetired)
        {
            FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Inning_End);
            return;
        }

        if (tag.Player != null)
            SetBallHavePlayer(tag.Player.DefenseRole);
        if (BallHolder is not { } holder)
            return;
        holder.State = State.HaveBall;
        ACT_MANAGER.OnTagEndAct(holder);
        CATCH_IDLE_MANAGER.Setup(holder, DDefine.Idle_Check_Time_After_Tag);
    }

    /// <summary>
    /// Play_Throw passes false because its own throw is the next play; with true, BaseDefense looks
    /// for one.
    /// </summary>
    void CancelTag(bool checkNextDefense)
    {
        DInvokeManager.RemoveInvoke(nameof(OnReadyTag));
        DInvokeManager.RemoveInvoke(nameof(OnTagAction));
        DInvokeManager.RemoveInvoke(nameof(OnBaseTag));
        if (!IsMyClientControl())
            return;

        Ports.OnSend_N_MATCH_TAG(TAG_MANAGER.Info, BASE_TAG_TYPE.Base_Tag_Cancel);
        if (TAG_MANAGER.Player is { } tagger)
            SetBallHavePlayer(tagger.DefenseRole);
        // Must come before BaseDefense, which needs a tagger who has the ball again and no tag
        // pending.
        GiveUpTag();
        if (checkNextDefense)
            BaseDefense();
    }

    /// <summary>The tagger straightens up with the ball, on either client.</summary>
    public void GiveUpTag()
    {
        TAG_MANAGER.PlayDone = true;
        if (TAG_MANAGER.Player is not { } tagger)
            return;
        tagger.State = State.HaveBall;
        // Ending the delay now lets him throw at once.
        tagger.CatchDelayEndTime = CurTime;
        EndCatch(tagger, CatchEnd.AfterCancelledTag, FormationEvent.Tag_End_Act);
    }
}
