/*
 * Turns decoded records into calls on the defense and offense managers. Each handler first asks
 * whether the record is valid and whether its side is decided elsewhere, then looks up the players
 * and drops the record if one is missing. Runs and throws also need the named fielder to hold the
 * ball here; until he does, they are handed to ReserveDefensePacket. Setup calls come before the
 * action that plays them, because the action works on what was set up.
 */
namespace Tarq.Mechanism;

/// <summary>Plays what the other client decided. It is heard only for the side that this client doesn't decide.</summary>
public static class MPlaySetter
{
    static DefenseManager Defense => Instance.DEFENSE_MANAGER;
    static OffenseManager Offense => Instance.OFFENSE_MANAGER;

    static bool AcceptsForDefense(object record, bool isValid) => Accepts(record, isValid, Instance.INFO_CONTAINER.DefenseControlType);

    static bool AcceptsForOffense(object record, bool isValid) => Accepts(record, isValid, Instance.INFO_CONTAINER.OffenseControlType);

    static bool Accepts(object record, bool isValid, MControlType side)
    {
        // The remaining control types, None among them, let records through.
        bool decidedHere = side is MControlType.Player or MControlType.AI or MControlType.Replay_Recording;
        // When both reasons hold, the log names only the side.
        if (decidedHere || !isValid)
            Engine.Log.Warning($"Dropped {record.GetType().Name}: {(decidedHere ? "this client decides that side" : "impossible values")}");
        return isValid && !decidedHere;
    }

    /// <summary>It is the defending client that reports a runner safe at a base.</summary>
    public static void OnRunnerBaseReach(EventRunnerBaseReach e)
    {
        // None is a defined base and so passes IsValid, but a runner can't be reported safe there,
        // so it is dropped without a log line.
        if (AcceptsForDefense(e, e.IsValid) && e.reachBase != MBaseType.None)
            Instance.GetActor(e.position)?.aiRunner?.SetCurrentBase(e.reachBase);
    }

    public static void OnRunnerChangeState(RunnerStateEvent e, RunDirection checkCurrBase)
    {
        // The direction is no part of the event, so IsValid can't cover it and it is checked here.
        if (AcceptsForOffense(e, e.IsValid && Enum.IsDefined(checkCurrBase)) && Instance.GetRunner(e.playerRole) is { } runner)
            Offense.SetRunnerState_Network(runner, e, checkCurrBase);
    }

    public static void OnRunnerMoveEvent(RunnerMoveEvent e)
    {
        if (AcceptsForOffense(e, e.IsValid) && Instance.GetRunner(e.playerRole) is { } runner)
            Offense.SetRunnerMove_Network(runner, e);
    }

    public static void OnRunnerMotionEvent(RunnerMotionEvent e)
    {
        if (AcceptsForOffense(e, e.IsValid) && Instance.GetRunner(e.playerRole) is { } runner)
            Offense.SetRunnerMotion_Network(runner, e);
    }

    public static void OnDefenderRunToBase(EventDefenderRunToBase e)
    {
        if (!AcceptsForDefense(e, e.IsValid))
            return;
        // The record may arrive before the local ball has reached this fielder. Playing it now
        // would make someone run with a ball that he doesn't have.
        if (e.playerRole != Defense.BallHavePlayer)
        {
            Defense.ReserveDefensePacket(e);
            return;
        }
        if (Defense.GetDPlayer(e.playerRole) is not { } carrier)
            return;

        Vector3 from = new(e.fStartPosX, 0, e.fStartPosZ),
            to = new(e.fEndPosX, 0, e.fEndPosZ);
        // A run that should have begun already begins now, or he would jump ahead.
        float delay = MathF.Max(0, Defense.CurTime - e.fStartTime);
        Defense.TIME_EXPECT_MANAGER.ExpectTime_Simple(carrier, MBaseType.None);
        // Start and end move by the same delay, so the run keeps its length. A run from 10 to 12
        // that is handled at 10.5 goes from 10.5 to 12.5.
        Defense.RUN_TO_BASE_MANAGER.Setup_Detail(
            e.playerRole,
            e.TargetBase,
            e.fStartTime + delay,
            e.fEndTime + delay,
            from,
            to,
            e.MoveType
        );
        Defense.RunToBase_Action();
    }

    public static void OnDefenderThrow(EventDefenderThrow e)
    {
        if (!AcceptsForDefense(e, e.IsValid))
            return;
        if (e.throwPlayerRole != Defense.BallHavePlayer)
        {
            // Usual whenever the message is faster than the ball, so no error.
            Engine.Log.Warning($"송구 공 소유 선수가 패킷과 달라서 대기함 패킷 : {e.throwPlayerRole}, 로컬 : {Defense.BallHavePlayer}");
            Defense.ReserveDefensePacket(e);
            return;
        }

        // Done after the check of the ball holder, so a throw that is set aside leaves a rounding
        // in preparation alone.
        Defense.CancelRoundingReady();
        if (Defense.GetDPlayer(e.throwPlayerRole) is not { } thrower || Defense.GetDPlayer(e.throwTargetRole) is not { } receiver)
            return;

        var thrown = Defense.THROW_MANAGER;
        // A juggle has its own action and returns here, without reaching Throw_Action below.
        if (e.targetBase == MBaseType.Juggle)
        {
            thrown.Setup_Juggle(thrower, receiver, e.fThrowStartTime);
            Defense.Juggle_Action();
            return;
        }

        if (e.isRounding)
        {
            thrown.Reset();
            // Must come before the receiver's setup, which takes the ball's start time from the
            // throw.
            thrown.Setup_Rounding_Network(thrower, receiver, e.motionParameter, e.fThrowStartTime);
            Defense.THROW_CATCH_MANAGER.Setup_Rounding(receiver, thrower, thrown.Info.BallStartTime);
            Defense.ACT_MANAGER.RoundingReadyAct(thrown.Time, receiver, thrower);
        }
        else
        {
            // The record is a struct passed by value, so this changes only the local copy. It must
            // precede both setups, or throw and receipt would work with the unadjusted time.
            e.fBallReachTime = FlightTime(e);
            Defense.TIME_EXPECT_MANAGER.ExpectTime_Simple(thrower, MBaseType.None);
            thrown.Setup_By_Network(e);
            Defense.THROW_CATCH_MANAGER.Setup_By_Network(e);
        }
        Defense.Throw_Action();
    }

    /// <summary>Seconds in the air. A throw that comes late makes up some of its time, but the ball never flies like a bullet.</summary>
    static float FlightTime(EventDefenderThrow e)
    {
        const float shortestShare = 0.75f;
        float sinceRelease = MathF.Max(0, Defense.CurTime - e.fBallStartTime);
        // Being late by up to a quarter of the flight changes nothing. For a flight of 2 seconds,
        // 0.3 late gives max(2, 1.8) = 2, while 1 late gives max(2, 2.5) = 2.5, which leaves 1.5
        // still to fly.
        return MathF.Max(e.fBallReachTime, sinceRelease + e.fBallReachTime * shortestShare);
    }

    public static void OnDefenderTag(EventDefenderTag e)
    {
        if (!AcceptsForDefense(e, e.IsValid) || Defense.GetDPlayer(e.tagPlayer) is not { } tagger)
            return;

        var tag = Defense.TAG_MANAGER;
        // An action or a cancelling counts only for a pending tag of the same fielder. One that
        // comes without its cast, or after the tag has ended, falls through the switch and does
        // nothing.
        bool isHisTag = tag.IsPending && tag.Player == tagger;
        switch (e.tagType)
        {
            // Needs no pending tag, since this step is the one that sets it up.
            case BASE_TAG_TYPE.Base_Tag_Cast:
                tag.Setup_By_Network(tagger, e.tagBase, e.tagTargetPlayer, e.startTime, e.endTime, e.motionParameter);
                Defense.ACT_MANAGER.TagCastAct(tag.Info);
                DefenseManager.AnnouncePlayAt(e.tagBase);
                break;
            case BASE_TAG_TYPE.Base_Tag_Action when isHisTag:
                Defense.ACT_MANAGER.TagAct(tag.Info);
                tag.PlayDone = true;
                // The tag is over, and he is again a fielder who holds the ball.
                tagger.State = DEFENSE_STATE_TYPE.HaveBall;
                break;
            case BASE_TAG_TYPE.Base_Tag_Cancel when isHisTag:
                Defense.GiveUpTag();
                break;
        }
    }

    public static void OnDefenderFormationBehaviour(EventFormationBehav e)
    {
        // Unlike a run or a throw, this doesn't depend on who holds the ball.
        if (AcceptsForDefense(e, e.IsValid))
            Defense.FIELD_FORMATION_MANAGER.RecieveFormationBehaviour(e);
    }
}
