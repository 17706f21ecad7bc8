/*
 * Translates a formation behaviour into timed moves, turns and animation triggers on its fielder.
 * FieldFormationAct is the way in: it chooses by action type, does short cases itself and leaves
 * longer ones to the helpers below. Since acts wait in the player until they are due, a case
 * usually drops the older ones before it adds its own. ApproachBaseAct and AwaitThrowAct may also
 * change the behaviour's end position, so its holder then sees the adjusted place. Where a fielder
 * looks is worked out when the acts are built, from the state of the catch, pick-up and throw at
 * that moment.
 */
using static Tarq.Mechanism.FIELD_FORMATION_BEHAVIOUR;

namespace Tarq.Mechanism;

// The acts of the fielders who don't play the ball.
partial class DActManager
{
    /// <summary>Seconds that the last steps of a walk take.</summary>
    const float WalkStopTime = 1;

    /// <summary>Seconds that a receiver beside his base takes to put his foot on it.</summary>
    const float FootOnBaseTime = 0.2f;

    /// <summary>Seconds that an infielder with the ball takes to face the infield again.</summary>
    const float CatchEndTurnTime = 1;

    /// <summary>Metres behind the mound: where a left-handed first baseman looks while he holds a runner.</summary>
    const float LeftHandHoldLookOffset = 5;

    /// <summary>Turns a formation behaviour into its fielder's timed acts.</summary>
    public void FieldFormationAct(DFieldFormationBehaviour? behav)
    {
        // Without a fielder who has a model, or without a ball, the behaviour is passed over
        // silently, and so is an action type that has no case below.
        if (behav?.Player is not { model: not null } player || dManager.Ball is not { } ball)
            return;

        float start = behav.startTime,
            end = behav.endTime;
        var target = behav.endPos;
        switch (behav.actionType)
        {
            case Look_Hit_Ball:
                player.ClearMovemet();
                player.Animate(start, "StandUp");
                player.Turn(start, DDefine.Default_Rotation_Time, ball.GetImpactPosition(0).Flat());
                // Begins just as the turn above ends, so he faces the impact point first and
                // follows the ball afterwards.
                player.AddActStandAndTurn(true, start + DDefine.Default_Rotation_Time);
                break;

            case Look_Hit_Ball_Pitcher
            or Hustle_LineDrive_Pitcher:
                PitcherReactionAct(behav);
                break;

            case Dash_To_Ball:
                player.ClearMovemet();
                player.Accelerate(start, end, target);
                StartTurningRun(player, start, target, DashType(player, target));
                break;

            case Stop_Dash_To_Ball:
                player.ClearMovemet();
                player.Animate(start, "RunStop", "RunStopType", 0);
                break;

            case Cover_To_Base
            or Cover_Near_Base
            or Pitcher_1B_Cover_Try:
                PrepareToCover(player);
                // When the end is not after the start there is nothing to run: his older moves are
                // still dropped, but no new ones are added.
                if (end > start)
                    RunToCover(
                        behav,
                        player.DefenseRole == E_PLAYER_POSITION.ePP_P ? PitcherRunType(player, target) : RunTypes.FastStraight
                    );
                break;

            case Move_To_Relay
            or Base_BackUp_1B
            or Base_BackUp_HB:
                PrepareToCover(player);
                RunToCover(behav, RunTypes.FastStraight);
                break;

            case Cover_To_Base_Full_Speed:
                SprintToBaseAct(behav);
                break;

            case Approching_Base:
                ApproachBaseAct(behav);
                break;

            case Move_To_Defense_Position:
                player.CancelPosesFrom(start);
                goto case Jog_Near_Base;

            case Jog_Near_Base:
                Stroll(behav);
                player.Run(start, (int)DEFENSE_RUN_TYPE.Slow);
                break;

            case Walk_Near_Base:
                Stroll(behav);
                // The walk must leave room for its last steps. From 2 to 5 he starts walking at 2
                // and stopping at 4; from 2 to 2.6 no walk is triggered and the stop begins at 2.
                if (start <= end - WalkStopTime)
                    player.Animate(start, "StartWalk");
                StopWalking(player, MathF.Max(start, end - WalkStopTime), WalkStopTime);
                break;

            case Near_Base_Ready
            or Relay_Ready:
                player.ClearMovemet();
                // A run that is still waiting would otherwise set him running again after he has
                // taken his ready pose.
                player.RemoveActAnimation("Run");
                player.Animate(start, behav.actionType == Relay_Ready ? "RelayReady" : "Idle");
                player.Turn(start, DDefine.Default_Rotation_Time, LookPoint(behav));
                break;

            case Base_Ready_Throw:
                AwaitThrowAct(behav);
                break;

            case Base_Hold_Ready:
                // The model is turned directly, at once, and not by an act that waits for the
                // start time.
                Utility.SetLookAt(player.model, Utility.MoundPos + new Vector3(0, 0, player.isLeftHand ? LeftHandHoldLookOffset : 0));
                player.SetReady(0, 0, DPlayer.Ready.HoldingRunner);
                break;

            case To_Defense_Position_1B:
                Interrupt(player, start);
                player.Animate(start, "DefenseReady", "DefenseReadyType", (int)DPlayer.Ready.LeavingRunner);
                break;

            case Hustle_To_Ball
            or Hustle_To_Ball_Action
            or Hustle_To_Texas_Fly_Ball
            or Hustle_LineDrive_Infielder:
                HustleAct(behav);
                break;

            case Ready_Defense_Position:
                player.ClearMovemet();
                player.Animate(start, "DefenseReady");
                player.Turn(start, DDefine.Default_Rotation_Time, Vector3.Zero);
                break;

            case Base_BackUp_1B_Ready
            or Base_BackUp_HB_Ready:
                player.Turn(start, DDefine.Default_Rotation_Time, Utility.MoundPos);
                goto case Idle_Stand;

            case Idle_Stand:
                player.ClearMovemet();
                // The wait is as long as the turn to the mound that a backup fielder has just been
                // given, so he finishes that before he follows the ball.
                StopWalking(player, start, DDefine.Default_Rotation_Time);
                break;

            case Go_Dugout:
                GoDugoutAct(behav);
                break;

            case Hit_Catch_End_Act
            or Throw_Catch_End_Act
            or Tag_End_Act
            or LoseBall_Catch_End_Act:
                player.Animate(start, "CatchEnd");
                // The end position is here a point to face, not a place to go to. An outfielder
                // gets the trigger alone.
                if (player.isInfielder)
                    player.TurnToThrow(start, CatchEndTurnTime, target);
                break;

            case LoseBall_CatchAct:
                dManager.LOSE_BALL_CATCH_MANAGER.Setup_CatchMiss_Action(player, end, target);
                player.State = DEFENSE_STATE_TYPE.LoseBallCatch;
                dManager.TIME_EXPECT_MANAGER.ExpectTime_Simple(player, MBaseType.None);
                // The start is a time on the defense clock, but the call wants the time left until
                // then: a start of 6.5 at clock time 6 gives 0.5.
                DInvokeManager.Invoke(nameof(dManager.OnLoseBallCatch_Action), dManager.OnLoseBallCatch_Action, start - dManager.CurTime);
                break;

            case Backup_OutField_Catch_Fail_Ball:
                player.ClearMovemet();
                player.Accelerate(start, end, target);
                player.Run(start, RunTypes.FastStraight);
                // He runs off first and turns a little later, whereas a run to cover a base starts
                // both together.
                player.Turn(start + DDefine.Run_Rotate_Delay, DDefine.Run_Rotate_Duration, target);
                break;

            case Avoid_Throw_Ball_Ready:
                Interrupt(player, start);
                player.Animate(start, "DefenseReady", "DefenseReadyType", (int)DPlayer.Ready.Ducking);
                // The speed drops now, though the pose waits for the start time. It stays low
                // until Avoid_Throw_Ball sets it to 1 again, so the two actions belong together.
                player.SetParameterFloat(ReactionSpeed, WaitingSpeed);
                break;

            case Avoid_Throw_Ball:
                Interrupt(player, start);
                player.SetParameterFloat(ReactionSpeed, 1);
                break;
        }
    }

    /// <summary>
    /// The run is judged against the direction to home plate, not against his body: the plate is
    /// the origin, so the negated foot position points there. From (10, 0, 40) that is about
    /// (-0.24, 0, -0.97).
    /// </summary>
    static int DashType(DPlayer player, Vector3 target) =>
        DPlayerFunc.GetDirectionalRunType(player, DEFENSE_RUN_TYPE.Fast, target, (-player.FootStepPos).Normalized());

    /// <summary>
    /// Unlike a dash to the ball, this goes by where his body points.
    /// </summary>
    static int PitcherRunType(DPlayer pitcher, Vector3 target) =>
        DPlayerFunc.GetDirectionalRunType(pitcher, DEFENSE_RUN_TYPE.PitcherFast, target, pitcher.forwadVector());

    static void Interrupt(DPlayer player, float time)
    {
        player.CancelPosesFrom(time);
        player.ClearMovemet();
    }

    /// <summary>
    /// Call this before adding the new turn, because rotations that have not started are dropped as
    /// well.
    /// </summary>
    static void DropMovesAndTurns(DPlayer player)
    {
        player.ClearMovemet();
        player.RemoveStandAndTurn();
        player.ClearNotStartAct(D_ACT_TYPE.Rotation, DPlayer.AllPending);
    }

    static void PrepareToCover(DPlayer player)
    {
        DropMovesAndTurns(player);
        // Both are needed: one takes back a trigger that has already been fired, the other an act
        // that has yet to fire it.
        player.ResetTrigger("DefenseReady");
        player.RemoveActAnimation("DefenseReady");
    }

    /// <summary>
    /// Only adds acts, so PrepareToCover must have run before it, or the old moves would compete
    /// with the new ones.
    /// </summary>
    static void RunToCover(DFieldFormationBehaviour behav, int runType)
    {
        var player = behav.Player;
        player.Accelerate(behav.startTime, behav.endTime, behav.endPos);
        // The aim depends on the run type as well as on the goal, so the same type must be passed
        // here and to the run below.
        player.Turn(behav.startTime, DDefine.Fast_Rotation_Time, player.RunAim(runType, behav.endPos));
        player.Run(behav.startTime, runType);
    }

    static void SprintToBaseAct(DFieldFormationBehaviour behav)
    {
        var player = behav.Player;
        DropMovesAndTurns(player);
        // Stops and walks left from an earlier approach or stroll would otherwise break into the
        // sprint.
        player.RemoveActAnimation("RunStop");
        player.RemoveActAnimation("StartWalk");
        player.RemoveActAnimation("StopWalk");
        player.Move(behav.startTime, behav.endTime, behav.endPos);
        player.Turn(behav.startTime, DDefine.Fast_Rotation_Time, behav.endPos);
        player.Run(behav.startTime, (int)DEFENSE_RUN_TYPE.Fast);
    }

    /// <summary>
    /// Moves and turns him without choosing a motion; the caller has to add the run or the walk, or
    /// he would slide to his place.
    /// </summary>
    static void Stroll(DFieldFormationBehaviour behav)
    {
        behav.Player.ClearMovemet();
        behav.Player.Move(behav.startTime, behav.endTime, behav.endPos);
        behav.Player.Turn(behav.startTime, DDefine.Default_Rotation_Time, behav.endPos);
    }

    /// <summary>Once he stands, the fielder keeps turning to the ball.</summary>
    static void StopWalking(DPlayer player, float start, float duration)
    {
        player.Animate(start, "StopWalk");
        player.AddActStandAndTurn(true, start + duration);
    }

    /// <summary>The last metre to the base, ending with the face to where the throw will come from.</summary>
    void ApproachBaseAct(DFieldFormationBehaviour behav)
    {
        var player = behav.Player;
        var look = LookPoint(behav);
        var own = dManager.FIELD_FORMATION_MANAGER.GetOwnBase(behav);
        // Only for a force at his own base is the end moved to where his foot belongs. This must
        // come before the stop is chosen, which depends on the final end position.
        if (own.IsBase() && RunnerChecks.HeadingFor(own) is { isForce: true })
            behav.endPos = PlaceFeet(player, own, look);

        var foot = player.FootStepPos;
        // Compares the way to his final place with the way to the look point, both from his feet,
        // to pick the stopping motion. A direction not listed gets 101.
        int stopType = DPlayerFunc.CalcDirection_Narrow_Side(behav.endPos - foot, player.isLeftHand, look - foot, out _) switch
        {
            DEFENSE_DIRECTION.Back => 102,
            DEFENSE_DIRECTION.ForeHand => 103,
            DEFENSE_DIRECTION.BackHand => 104,
            _ => 101,
        };
        player.ClearMovemet();
        player.Animate(behav.startTime, "RunStop", "RunStopType", stopType);
        player.Move(behav.startTime, behav.endTime, behav.endPos);
        // Starts when the move ends, so he turns to the throw only on arrival.
        player.Turn(behav.endTime, DDefine.Fast_Rotation_Time, look);
    }

    void AwaitThrowAct(DFieldFormationBehaviour behav)
    {
        var player = behav.Player;
        var receipt = dManager.THROW_CATCH_MANAGER.Info;
        var look = dManager.BallPos();
        // Unless he is the receiver and a force calls for his foot on the base, he stays where he
        // stands, and the move below covers no distance.
        behav.endPos = player.FootStepPos;
        player.SetParameterBool("TagNeed", receipt.IsTagNeed);
        if (dManager.THROW_CATCH_MANAGER.IsReceiver(player) && receipt.ThrowPlayer is { } thrower)
        {
            look = thrower.FootStepPos;
            // For a tag he keeps his place and only the side of the motion is set.
            if (receipt.IsTagNeed)
                player.SetParameter("TagType", (int)TagSide(receipt.Dir));
            // He waits for an outfielder's wild throw where it will come.
            else if (receipt.TargetBase.IsBase() && (!receipt.IsThrowWide || thrower.isInfielder))
                behav.endPos = PlaceFeet(player, receipt.TargetBase, look);
        }

        player.ClearMovemet();
        player.RemoveActAnimation("Run");
        player.Animate(behav.startTime, "CatchWait");
        // Distance over speed, but never under the minimum: a step worth 0.1 seconds takes 0.2,
        // one worth 0.35 takes 0.35. The behaviour's own end time plays no part.
        float step = MathF.Max(FootOnBaseTime, Vec.FlatDistance(player.FootStepPos, behav.endPos) / LateRunCatchSpeed);
        player.Move(behav.startTime, behav.startTime + step, behav.endPos);
        player.Turn(behav.startTime, DDefine.Fast_Rotation_Time, look);
    }

    /// <summary>
    /// Whatever comes from neither hand's side, from behind too, is tagged in front.
    /// </summary>
    static TAG_TYPE TagSide(DEFENSE_DIRECTION ballFrom) =>
        ballFrom switch
        {
            DEFENSE_DIRECTION.ForeHand => TAG_TYPE.ForeHandTag,
            DEFENSE_DIRECTION.BackHand => TAG_TYPE.BackHandTag,
            _ => TAG_TYPE.FrontTag,
        };

    /// <summary>Where the fielder stands for a force, out of the runner's way.</summary>
    static Vector3 PlaceFeet(DPlayer player, MBaseType at, Vector3 throwFrom)
    {
        var point = CalculateUtility.CalcFeetAdjustBaseCoverPos(at, throwFrom, player.isLeftHand, out bool originalFeet);
        // The flag belongs to the point returned, and each call overwrites it, so call this only
        // when he will really stand there.
        player.OriginalFeetBaseCover = originalFeet;
        return point;
    }

    /// <summary>Where the next throw to this fielder would come from.</summary>
    Vector3 LookPoint(DFieldFormationBehaviour behav)
    {
        var receipt = dManager.THROW_CATCH_MANAGER;
        // A hit still to be caught comes before all else: the next throw will start from the place
        // of that catch.
        if (dManager.IsHitCatchPending)
            return dManager.HIT_CATCH_MANAGER.CatchPos;
        // The pending check covers both actions, since "or" joins the two patterns. A fielder
        // approaching his base skips this and looks to the holder, the thrower or the ball.
        if (dManager.IsPickUpPending && behav.actionType is Near_Base_Ready or Relay_Ready)
            return dManager.LOSE_BALL_CATCH_MANAGER.CatchPos;

        // With no throw under way he looks to the holder of the ball, with one coming to him to
        // its thrower. If it goes to someone else, or nobody is found, the ball's own position
        // serves.
        var source =
            !receipt.IsPending ? dManager.GetDPlayer(dManager.BallHavePlayer)
            : receipt.Player == behav.Player ? receipt.Info.ThrowPlayer
            : null;
        return source?.FootStepPos ?? dManager.BallPos();
    }
}
