/*
 * Checks who goes for a batted ball, how he gets there and whether he and the ball really meet.
 * Hit launches a ball and returns the plan that the defence made for it; the tests read that plan
 * or step the play up to its time and compare the fielder's feet with the ball. FaultOf is the
 * common judge for the sweeps, which collect its complaints and report them together. Where chance
 * would decide, option flags force a safe, fumbled or missed catch, and the pick-up manager is
 * then followed in turn.
 */
using System.Numerics;
using Engine;
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism.Tests;

public class CatchDecisionTests : PracticeFieldTest
{
    /// <summary>Metres between a fielder's feet and a ball that he takes at full stretch, and in a dive.</summary>
    const float reach = 1.7f,
        divingReach = 2.2f;

    /// <summary>Degrees. The glove of somebody who dives is ahead of him.</summary>
    const float widestDive = 30;

    /// <summary>Metres between the ball and the point at which he means to take it.</summary>
    const float uncertainty = 0.3f;

    /// <summary>
    /// Negative yaw is the side of third base. The liner at 9 degrees belongs to the centre fielder
    /// but is no fly, since he does not take it in the air.
    /// </summary>
    [Theory]
    [InlineData(30, -5, -10, ePP_SS, false)]
    [InlineData(30, -5, 16, ePP_2B, false)]
    [InlineData(30, -5, -34, ePP_3B, false)]
    [InlineData(30, -5, 35, ePP_1B, false)]
    [InlineData(10, -10, 0, ePP_P, false)]
    [InlineData(42, 9, 0, ePP_CF, false)]
    [InlineData(28, 70, -12, ePP_SS, true)]
    [InlineData(38, 40, -25, ePP_LF, true)]
    [InlineData(40, 40, 3, ePP_CF, true)]
    [InlineData(38, 40, 30, ePP_RF, true)]
    public void The_fielder_whom_a_fan_expects_takes_the_ball(float speed, float elevation, float yaw, E_PLAYER_POSITION role, bool isFly)
    {
        var plan = Hit(speed, elevation, yaw);
        Assert.Equal((role, isFly), (plan.CatchPlayerRole, plan.IsFly));
    }

    [Fact]
    public void Whatever_is_hit_somebody_is_there_when_he_takes_it()
    {
        var faults = new List<string>();
        var places = Places();
        // Six speeds, nine elevations and thirteen directions make 702 hits. The fielders are put
        // back before each, as the one before has moved them.
        foreach (float speed in (float[])[6, 14, 22, 30, 37, 44])
        foreach (float elevation in (float[])[-25, -5, 4, 9, 15, 22, 33, 50, 75])
            for (float yaw = -42; yaw <= 42; yaw += 7)
            {
                StartFrom(places);
                var plan = Hit(speed, elevation, yaw);
                // Balls that land beyond the fence or come to rest off the field need no fielder
                // and are left out.
                if (Ball.GetImpactPosition(0).Length() > fenceDistance + 1 || !Utility.IsFloor(Ball.GetPosition(Ball.LiveTime)))
                    continue;
                if (FaultOf(plan) is { } fault)
                    faults.Add(
                        $"{speed} m/s, {elevation} up, {yaw} across: {plan.CatchPlayerRole} {plan.CatchType} {plan.MotionData?.MotionName} {plan.MoveType} {fault}"
                    );
            }
        Assert.True(faults.Count == 0, $"{faults.Count} faults:\n{string.Join('\n', faults.Take(40))}");
    }

    /// <summary>His way is laid out anew when the picture changes, from where he then stands.</summary>
    [Theory]
    [InlineData(48, 19, 28)]
    [InlineData(54, 16, 31)]
    [InlineData(54, 13, 25)]
    public void A_carom_is_taken_also_by_who_has_moved_a_little_since_it_was_planned(float speed, float elevation, float yaw)
    {
        const float step = 0.1f;
        var faults = new List<string>();
        int caroms = 0;
        var places = Places();
        var fielder = Fielder(ePP_RF);
        var usual = fielder.FootStepPos;
        for (float aside = -4; aside <= 8; aside += 2 * step)
            foreach (float move in (float[])[-step, step])
            {
                StartFrom(places);
                var place = usual + new Vector3(aside, 0, 0);
                fielder.SetPosition(place);
                var plan = Hit(speed, elevation, yaw);
                if (plan is not { CatchPlayerRole: ePP_RF, MoveType: HIT_CATCH_MOVE_TYPE.FENCE_PLAY_MOVE })
                    continue;
                caroms++;
                // After the plan is made he is shifted by 0.1 m, and that place is recorded as his
                // place at the hit, so that the rewind lays out his way from there. Only carom
                // plays by the right fielder count.
                fielder.SetPosition(place + new Vector3(move, 0, 0));
                fielder.RecordPosition(DEFENSE_REWIND_TIMING.Timing_Ball_Hit);
                Instance.EVENT_MANAGER.OnEvent_Defense(DEFENSE_EVENT_TYPE.HitRewind);
                if (FaultOf(plan) is { } fault)
                    faults.Add($"{aside:0.0} m aside, moved by {move}: {fault}");
            }
        // Without this the test would pass if no hit led to a carom play.
        Assert.NotEqual(0, caroms);
        Assert.True(faults.Count == 0, $"{faults.Count} faults of {caroms}:\n{string.Join('\n', faults)}");
    }

    [Theory]
    [InlineData(0.3f, 0)]
    [InlineData(-0.8f, 0)]
    [InlineData(0, 1.3f)]
    [InlineData(0, -1.3f)]
    public void Who_stands_where_a_carom_rolls_to_him_does_not_walk_away_from_it(float aside, float deeper)
    {
        const float step = 0.6f;
        var places = Places();
        // A first hit finds out where the ball starts to roll after the fence. The same hit is
        // then repeated with the left fielder standing near that spot.
        HitOffFence();
        var rollStart = Ball.GetBallRollItem(0)!.StartPos.Flat();

        StartFrom(places);
        var fielder = Fielder(ePP_LF);
        fielder.SetPosition(rollStart + new Vector3(aside, 0, deeper));
        var plan = HitOffFence();
        Assert.Equal((ePP_LF, HIT_CATCH_MOVE_TYPE.FENCE_PLAY_ARRIVE_AND_WAIT), (plan.CatchPlayerRole, plan.MoveType));
        // FaultOf also plays the game up to the catch, so it has to come before the check that he
        // has stayed within 0.6 m of his catching place.
        Assert.Null(FaultOf(plan));
        Near(plan.CatchPos, fielder.FootStepPos, step);

        static DHitCatchManager HitOffFence() => Hit(49, 20, -40);
    }

    static Vector3[] Places() => [.. Defense.DefensePlayer.Select(fielder => fielder!.FootStepPos)];

    static void StartFrom(Vector3[] places)
    {
        // Places are stored in the order of the defence's own list, so the same index finds the
        // same man again.
        Defense.Reset();
        for (int i = 0; i < places.Length; i++)
            Defense.GetDPlayer(i)!.SetPosition(places[i]);
    }

    /// <summary>
    /// Returns null if the catch is believable, otherwise a phrase that completes the caller's
    /// message. It steps the play forward as it goes, so it can judge a plan once only. A time that
    /// is NaN fails the range check and counts as no plan.
    /// </summary>
    static string? FaultOf(DHitCatchManager plan)
    {
        if (plan is not { SetupDone: true, CatchPlayer: { } fielder, Time: > 0 and < 15 })
            return "is no plan";
        var ballPos = Ball.GetPosition(plan.Time);
        if (Vec.FlatDistance(plan.CatchPos, ballPos) is > uncertainty and var aside)
            return $"expects the ball {aside:0.00} m beside its path";
        // Stops just short of the catch, before the ball changes hands. More than 0.3 m in one
        // step is a jump and not a run.
        while (Defense.CurTime + Clock.fixedDelta < plan.Time)
        {
            var before = fielder.FootStepPos;
            Step();
            if (Vector3.Distance(before, fielder.FootStepPos) is > 0.3f and var stride)
                return $"moves {stride:0.00} m in a step at {Defense.CurTime:0.00} of {plan.Time:0.00}";
        }
        float gap = Vec.FlatDistance(fielder.FootStepPos, ballPos);
        float turn = MathF.Abs(CalculateUtility.GetAngleXZ(fielder.forwadVector(), ballPos.Flat() - fielder.FootStepPos));
        if (plan.IsDivingCatchMotion && !plan.IsLinedrive && turn > widestDive)
            return $"dives {turn:0} degrees past the ball";
        // Distance is measured flat from his feet and height separately: a ball 1.9 m away is in
        // reach of a dive but not of a standing catch, and above 3.2 m neither counts.
        bool isInReach = gap <= (plan.IsDivingCatchMotion ? divingReach : reach) && ballPos.Y <= 3.2f;
        return isInReach ? null : $"is {gap:0.00} m from a ball {ballPos.Y:0.00} m high at {plan.Time:0.00}";
    }

    [Theory]
    [InlineData("ground_forehand")]
    [InlineData("ground_backhand")]
    public void A_short_way_ends_facing_the_plate_and_as_far_from_a_grounder_as_the_glove_reaches(string motionName)
    {
        const float catchTime = 0.94f;
        // This grounder goes to the third baseman, which leaves the first baseman free for a plan
        // made by hand. The ball is assumed 2 m behind him.
        Hit(30, -5, -34);
        var fielder = Fielder(ePP_1B);
        var motion = DHitCatchMotionInfoTBL.all.Values.First(motion => motion.MotionName == motionName);
        var ballPos = fielder.FootStepPos + new Vector3(0, 0, 2);
        var plan = DHitCatchInfo.Of(fielder, false, ballPos, catchTime, 50, HIT_CATCH_SPEED_TYPE.SafeSpeed);
        plan.SetMotionInfo(motion);
        plan.SetMoveType(HIT_CATCH_MOVE_TYPE.AT_BALL_REACH_TIME_2STEP);
        Defense.ACT_MANAGER.CatchAct(fielder, Defense.CurTime, Ball, plan, false);
        StepUntil(catchTime + Clock.fixedDelta);
        // At the catch his feet must be as far from the ball as the motion's sideways offset,
        // whichever its sign, and he must face the plate at the origin.
        Assert.Equal(MathF.Abs(motion.CatchPosAdjustX), Vec.FlatDistance(fielder.FootStepPos, ballPos), 0.05f);
        Near(Vector3.Normalize(-fielder.FootStepPos), fielder.forwadVector(), 0.1f);
    }

    [Theory]
    [InlineData(30, -30, ePP_3B)]
    [InlineData(34, -14, ePP_SS)]
    [InlineData(34, 14, ePP_2B)]
    [InlineData(28, 14, ePP_1B)]
    public void An_infielder_leaps_for_a_ball_that_passes_over_his_head_as_he_runs(float speed, float yaw, E_PLAYER_POSITION role)
    {
        // The two flags rule out an ordinary line drive catch, so that the leap is what remains.
        Instance.OPTION.SetFlag(Option.Flag.Always_Dynamic_Catch);
        Instance.OPTION.SetFlag(Option.Flag.Disable_Line_Drive_Catch);
        var plan = Hit(speed, 22, yaw);
        Assert.Equal((role, "jump"), (plan.CatchPlayerRole, plan.MotionData?.MotionName));
        Assert.Null(FaultOf(plan));
    }

    [Fact]
    public void A_foul_pop_is_caught_at_a_height_in_centimetres()
    {
        var plan = Hit(22, 80, 150, isFoul: true);
        Assert.Equal((ePP_C, HitResult.FlyOut), (plan.CatchPlayerRole, Info.hitResult));
        // 225 is 2.25 m. The fly out is already known when the plan is made, but the catcher holds
        // the ball only once its time has come.
        Assert.Equal(225, plan.Info!.Height, 0);
        StepUntil(plan.Time + 0.04f);
        Assert.Equal(ePP_C, Defense.BallHavePlayer);
    }

    [Fact]
    public void A_fumbled_grounder_is_picked_up_by_the_same_man()
    {
        // Forcing a safe catch and barring line drives makes this an easy grounder, which the last
        // flag then turns into its fumbled kind.
        Instance.OPTION.SetFlag(Option.Flag.Always_Safe_Catch);
        Instance.OPTION.SetFlag(Option.Flag.Disable_Line_Drive_Catch);
        Instance.OPTION.SetFlag(Option.Flag.Always_Fumble);
        var plan = Hit(26, -5, -12);
        Assert.Equal((ePP_SS, DEFENSE_HIT_CATCH_TYPE.Ground_Easy_Fumble), (plan.CatchPlayerRole, plan.CatchType));
        StepUntil(plan.Time + 0.1f);
        // Between fumble and pick-up nobody has the ball, and the play must not be allowed to end.
        Assert.Equal(
            (ePP_NONE, BallType.LoseBall, false),
            (Defense.BallHavePlayer, Instance.BALL_MANAGER.ballType, Defense.IsEnableTurnEnd())
        );

        var pickUp = Defense.LOSE_BALL_CATCH_MANAGER;
        StepUntil(pickUp.Time + 0.03f);
        Assert.Equal(ePP_SS, Defense.BallHavePlayer);
        Near(pickUp.CatchPos, Fielder(ePP_SS).FootStepPos, reach);
    }

    [Fact]
    public void A_missed_dive_is_no_out_and_the_ball_is_run_down()
    {
        Instance.OPTION.SetFlag(Option.Flag.Always_Dynamic_Catch);
        Instance.OPTION.SetFlag(Option.Flag.Always_OutFielder_Miss_DivingCatch);
        var plan = Hit(41.5f, 27, 13);
        // The miss is settled at planning time: the hit already counts as a ground ball and not as
        // an out. Whoever the pick-up plan names, not necessarily the man who dived, must end up
        // with the ball.
        Assert.Equal((true, HitResult.GroundBall), (plan.IsOutFielderDivingFail, Info.hitResult));
        StepUntil(plan.Time + 0.1f);
        var pickUp = Defense.LOSE_BALL_CATCH_MANAGER;
        StepUntil(pickUp.Time + 0.05f);
        Assert.Equal(pickUp.CatchPlayer!.DefenseRole, Defense.BallHavePlayer);
        Near(pickUp.CatchPos, pickUp.CatchPlayer.FootStepPos, reach);
    }

    /// <summary>
    /// The last value is null if the plan is refused, as for a time that is NaN or for catch type
    /// 55; otherwise it tells whether the catch fails. Types above 99 are given to the shortstop
    /// here, the others to the left fielder. With type 2 the motion decides: 90012 fails and 142
    /// does not.
    /// </summary>
    [Theory]
    [InlineData(107, 101, 2f, true)]
    [InlineData(2, 90012, 2f, true)]
    [InlineData(2, 142, 2f, false)]
    [InlineData(2, 142, float.NaN, null)]
    [InlineData(55, 142, 2f, null)]
    public void The_other_clients_plan_is_taken_unless_it_is_impossible(byte catchType, int motion, float time, bool? fails)
    {
        var plan = Defense.HIT_CATCH_MANAGER;
        var role = catchType > 99 ? ePP_SS : ePP_LF;
        plan.Setup_By_Network(6, (byte)role, catchType, 2, 1, 1, catchType < 6, -30, 60, 100, time, 0, 80, 5, 0, false, motion);
        Assert.Equal(fails, plan.SetupDone ? plan.IsCatchFail : null);
    }

    [Fact]
    public void The_cut_off_man_runs_after_a_bloop_that_an_outfielder_will_get()
    {
        Instance.OPTION.SetFlag(Option.Flag.Always_Safe_Catch);
        Assert.Equal(ePP_CF, Hit(34.5f, 51, 0).CatchPlayerRole);
        // The formation reacts on the step after the hit, so the shortstop's behaviour is read
        // only then.
        Step();
        Assert.Equal(
            FIELD_FORMATION_BEHAVIOUR.Hustle_To_Texas_Fly_Ball,
            Defense.FIELD_FORMATION_MANAGER.GetFormationBehaviour(Fielder(ePP_SS))?.actionType
        );
    }
}
