/*
 * Rebuilds a fielding plan from the values that the other client sent, in place of the local
 * choice. Setup_By_Network fills a plan through its setters, checks it with IsPossible, and only
 * then touches the situation and the fielder. ApplyMotion recovers the failure flags and the line
 * drive flag, which are not sent, from the kind and the motion. SetupDetail is not called, because
 * it would roll the failures again and could disagree with the sender.
 */
using static Tarq.Mechanism.CatchMotionIds;

namespace Tarq.Mechanism;

public sealed partial class DHitCatchManager
{
    /// <summary>Takes over the other client's decision. One with impossible values is dropped.</summary>
    public void Setup_By_Network(
        byte hitBallCatchType,
        byte defenseRole,
        byte catchType,
        byte catchSpeedType,
        byte Dir,
        byte MoveType,
        bool IsFly,
        float posX,
        float posZ,
        float Height,
        float Time,
        float CatchAngle,
        float BallSpeed,
        float AverageSpeedOfPlayer,
        float RemainTimeWithBestSpeed,
        bool IsFencePlay,
        int MotionParameter
    )
    {
        Reset();
        // An unknown role ends here with the state that Reset left, so SetupDone is false and
        // there is no catch.
        if (dManager.GetDPlayer((E_PLAYER_POSITION)defenseRole) is not { } fielder)
            return;
        // The start comes from where the fielder stands on this client, as only the catch point is
        // sent.
        var info = DHitCatchInfo.Of(fielder, IsFly, new Vector3(posX, 0, posZ), Time, Height, (HIT_CATCH_SPEED_TYPE)catchSpeedType);
        info.SetType((DEFENSE_HIT_CATCH_TYPE)catchType);
        info.SetDir((DEFENSE_DIRECTION)Dir);
        info.SetMoveType((HIT_CATCH_MOVE_TYPE)MoveType);
        info.SetIsFencePlay(IsFencePlay);
        info.SetCatchAngle(CatchAngle);
        info.SetBallSpeed(BallSpeed);
        info.SetAverageSpeedOfPlayer(AverageSpeedOfPlayer);
        info.SetRemainTimeWithBestSpeed(RemainTimeWithBestSpeed);
        // The casts above accept any byte, so this check must come before the values leave the
        // local plan.
        if (!IsPossible(info) || !Enum.IsDefined((HITBALL_CATCH_TYPE)hitBallCatchType))
            return;

        Situation.SetHitBallCatchType((HITBALL_CATCH_TYPE)hitBallCatchType);
        // The delay and end times below are read from the motion, so it must be set first. Without
        // a motion they equal the catch time.
        ApplyMotion(info, MotionParameter);
        fielder.State = DEFENSE_STATE_TYPE.HitCatch;
        fielder.CatchDelayEndTime = Time + (info.MotionInfo?.DelayTime ?? 0);
        fielder.EndMotionTime = Time + (info.MotionInfo?.CommonEndMotionTime ?? 0);
        info.CheckEndMotion();
        Adopt(info);
    }

    /// <summary>
    /// The length stands for both coordinates: if either is NaN or infinite, so is the length.
    /// </summary>
    static bool IsPossible(DHitCatchInfo info)
    {
        float[] numbers =
        [
            info.Position.Length(),
            info.Height,
            info.Time,
            info.CatchAngle,
            info.BallSpeed,
            info.AverageSpeedOfPlayer,
            info.RemainTimeWithBestSpeed,
        ];
        bool areKindsKnown =
            Enum.IsDefined(info.Type) && Enum.IsDefined(info.CatchSpeedType) && Enum.IsDefined(info.Dir) && Enum.IsDefined(info.MoveType);
        return areKindsKnown && numbers.All(float.IsFinite);
    }

    /// <summary>The motion's number also tells whether the catch fails.</summary>
    static void ApplyMotion(DHitCatchInfo info, int motion)
    {
        info.SetIsFumble(info.Type >= DEFENSE_HIT_CATCH_TYPE.Catch_Fumble);
        // These are the numbers that ChooseFailureMotion picks; a new failure motion there must be
        // added here too.
        info.SetIsFenceHitCatchFail(motion is FenceMissBackHand or FenceMissForeHand);
        info.SetIsFoulFenceHitCatchFail(motion is FoulFenceMissBackHand or FoulFenceMissForeHand);
        info.SetIsOutFielderDivingFail(motion is DiveMissFront or DiveMissForeHand or DiveMissBackHand);
        info.SetMotionInfo(DHitCatchMotionInfoTBL.GetData(motion));
        // A number without data falls back to the default motion, and the move type that was sent
        // is replaced to go with it.
        if (info.MotionInfo == null)
        {
            info.SetMoveType(HIT_CATCH_MOVE_TYPE.AT_BALL_REACH_TIME);
            info.SetMotionInfo(DHitCatchMotionInfoTBL.GetData(Default));
        }
        // Read from the motion's own data after the fallback, not from the move type that was
        // sent.
        info.SetIsLinedrive(
            (HIT_CATCH_MOVE_TYPE?)info.MotionInfo?.MoveType
                is HIT_CATCH_MOVE_TYPE.LINEDRIVE_MOVE
                    or HIT_CATCH_MOVE_TYPE.LINEDRIVE_NO_MOVE
                    or HIT_CATCH_MOVE_TYPE.LINEDRIVE_DIVING_MOVE
        );
    }
}
