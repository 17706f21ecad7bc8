/*
 * Turns a DFieldFormationBehaviour into timed animations, turns and moves on its player, for a
 * pitcher reacting to a hit, a fielder hustling after a ball and a player leaving for the dugout.
 * The behaviour's times say when each step runs, endPos says where, and the reaction and hustle
 * acts read its parameter as the animation variant. Old movement or poses are cleared before new
 * ones are queued, so that leftovers do not mix with the new act. Slowed reactions work in pairs:
 * a low animator speed is set first, and a queued change to 1 releases it.
 */
using static Tarq.Mechanism.FIELD_FORMATION_BEHAVIOUR;

namespace Tarq.Mechanism;

// Reactions to a ball that another fielder will play, and the way off the field.
partial class DActManager
{
    /// <summary>The animator's speed of a reaction. It is kept slow until the ball is there.</summary>
    const string ReactionSpeed = "LineDriveMotionSpeed";

    /// <summary>
    /// WaitingSpeed serves two acts: the infielder's held line drive reaction and the last stage of
    /// the pitcher's follow-through. Changing it alters both.
    /// </summary>
    const float WaitingSpeed = 0.1f,
        FollowThroughSpeed = 0.25f,
        FrozenSpeed = 0.05f;

    /// <summary>Seconds before the ball passes at which the pitcher's follow-through gives way to his reaction.</summary>
    const float ReactionLead = 0.2f;

    /// <summary>Seconds after giving up on a ball at which a fielder turns to see who gets it.</summary>
    const float GiveUpTurnDelay = 1.5f;

    /// <summary>Values of the animator's "GoDugOutType".</summary>
    const int DugoutLateTurn = 2,
        DugoutTurnAround = 4,
        DugoutPitcher = 5,
        DugoutAfterStrikeOut = 6;

    static void PitcherReactionAct(DFieldFormationBehaviour behav)
    {
        var pitcher = behav.Player;
        var foot = pitcher.FootStepPos;
        float react = behav.motionActivateTime;
        Interrupt(pitcher, behav.startTime);
        // Glove side reactions turn him away from the ball's end point, by mirroring that point
        // through his feet: feet at (0, 0, 18) and a ball to (3, 0, 30) give (-3, 0, 6). Arm side
        // ones use an angle of -135 degrees instead. Other parameters add no turn.
        if (behav.parameter is PitcherReaction.GloveSideTurn or PitcherReaction.GloveSideSpin)
            pitcher.TurnToThrow(react, DDefine.Default_Rotation_Time, 2 * foot - behav.endPos);
        else if (behav.parameter is PitcherReaction.ArmSideTurn or PitcherReaction.ArmSideSpin)
            pitcher.Turn(react, DDefine.Default_Rotation_Time, pitcher.Aside(foot, behav.endPos, -135));

        SlowFollowThrough(pitcher, react);
        pitcher.SetParameterFloat(ReactionSpeed, FrozenSpeed);
        pitcher.AddActParameter(react, ReactionSpeed, 1);
        // The pose starts ReactionLead early but at FrozenSpeed. With react at 1.0 it begins at
        // 0.8, hardly moves for 0.2 seconds, and runs at full speed from 1.0, when the turn starts
        // too.
        pitcher.Animate(react - ReactionLead, "DefenseReady", "DefenseReadyType", behav.parameter);
    }

    /// <summary>The follow-through of his pitch goes on slowly until he reacts to the ball.</summary>
    static void SlowFollowThrough(DPlayer pitcher, float reaction)
    {
        pitcher.SetParameterFloat("PitchMotionSpeed", FollowThroughSpeed);
        // This falls at the same moment as the start of "DefenseReady" in PitcherReactionAct, so
        // both have to keep using the same lead.
        pitcher.AddActParameter(reaction - ReactionLead, "PitchMotionSpeed", WaitingSpeed, lerp: true);
    }

    /// <summary>A try for a ball that he won't get.</summary>
    void HustleAct(DFieldFormationBehaviour behav)
    {
        var player = behav.Player;
        var target = behav.endPos;
        float start = behav.startTime,
            lunge = behav.endTime - DDefine.Hustle_Motion_Time;
        player.ClearMovemet();
        switch (behav.actionType)
        {
            case Hustle_To_Ball:
                // He sets off at contact. An order of the other client that arrives late is shifted by its delay.
                float delay = dManager.IsMyClientControl() ? 0 : dManager.CurTime;
                // The whole plan moves by the delay, so the run keeps its length: an endTime of
                // 2.0 handled at 0.3 gives a run from 0.3 to 2.3, with the lunge 0.3 later as
                // well. startTime plays no part in this case.
                player.Move(delay, behav.endTime + delay, target);
                player.Run(delay, RunTypes.FastStraight);
                player.Turn(delay, DDefine.Run_Rotate_Duration, target);
                LungeOrGiveUp(behav, lunge + delay);
                break;

            // Only the turn and the final motion are queued here, with no run, and the motion
            // begins at startTime instead of being counted back from endTime.
            case Hustle_To_Ball_Action:
                player.Turn(start, DDefine.Fast_Rotation_Time, target);
                LungeOrGiveUp(behav, start);
                break;

            case Hustle_To_Texas_Fly_Ball:
                int runType = DashType(player, target);
                player.Move(start, behav.endTime, target);
                player.Run(start, runType);
                player.Turn(start, DDefine.Run_Rotate_Duration, player.RunAim(runType, target));
                // Parameter 1 means that he dives or reaches, with a motion that must match the
                // run type chosen above. Any other value lets him run until endTime and then stop.
                if (behav.parameter == 1)
                    player.Animate(lunge, "HitCatch", "HitCatchType", DActFunc.GetHustleCatchParameter_TexasFly(runType));
                else
                    player.Animate(behav.endTime, "RunStop", "RunStopType", 0);
                break;

            case Hustle_LineDrive_Infielder:
                player.CancelPosesFrom(start);
                // The catch pose is queued for time 0, not startTime, and crawls at WaitingSpeed
                // until motionActivateTime sets the speed back to 1.
                player.Animate(0, "HitCatch", "HitCatchType", behav.parameter);
                player.SetParameterFloat(ReactionSpeed, WaitingSpeed);
                player.AddActParameter(behav.motionActivateTime, ReactionSpeed, 1, false);
                break;
        }
    }

    void LungeOrGiveUp(DFieldFormationBehaviour behav, float time)
    {
        // The sign of the parameter decides: 0 or more is a "HitCatchType" to play, a negative
        // value means that he pulls up and later turns to the catch position as it is known now.
        if (behav.parameter >= 0)
        {
            behav.Player.Animate(time, "HitCatch", "HitCatchType", behav.parameter);
            return;
        }
        behav.Player.Animate(time, "RunStop", "RunStopType", 1);
        behav.Player.Turn(time + GiveUpTurnDelay, DDefine.Default_Rotation_Time, dManager.HIT_CATCH_MANAGER.CatchPos);
    }

    static void GoDugoutAct(DFieldFormationBehaviour behav)
    {
        var player = behav.Player;
        int type = DugoutType(player, behav.endPos);
        // The two named types come first because the range below them also covers 2 and 4. Types
        // 0, 1, 3, 5 and 6 get the fast rotation time, and a preset type above 6 turns at once.
        float turnDelay = type switch
        {
            DugoutLateTurn => 1,
            DugoutTurnAround => 1.5f,
            >= 0 and <= DugoutAfterStrikeOut => DDefine.Fast_Rotation_Time,
            _ => 0,
        };
        float turnTime = type is DugoutPitcher or DugoutAfterStrikeOut
            ? DDefine.InningEnd_Rotation_Time_P
            : DDefine.InningEnd_Rotation_Time;

        player.RemoveStandAndTurn();
        player.CancelPosesFrom(behav.startTime);
        player.Animate(behav.startTime, "GoDugOut", "GoDugOutType", type);
        player.Turn(behav.startTime + turnDelay, turnTime, behav.endPos);
    }

    static int DugoutType(DPlayer player, Vector3 dugout)
    {
        // The pitcher is settled first, so a preset goDugoutType has no effect on him. For the
        // others a preset of 0 or more wins, and a negative one leaves the choice to the direction
        // of the dugout.
        if (player.DefenseRole == E_PLAYER_POSITION.ePP_P)
            return Instance.INFO_CONTAINER.hitResult == HitResult.StrikeOut && player.MoundCheckYModify == 0
                ? DugoutAfterStrikeOut
                : DugoutPitcher;
        if (player.goDugoutType >= 0)
            return player.goDugoutType;

        var side = DPlayerFunc.CalcDirection_Narrow_Side(player.forwadVector(), player.isLeftHand, dugout - player.FootStepPos, out _);
        return side == DEFENSE_DIRECTION.Back ? DugoutTurnAround : Chance.Show.Int(0, 2);
    }
}
