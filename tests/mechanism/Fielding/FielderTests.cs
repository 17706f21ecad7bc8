/*
 * Puts fielders on a practice field and checks where they stand, which way they face and who ends
 * up with the ball. A test places its men, queues acts or hands in orders and throws as the other
 * client would send them, then moves the clock with Step or StepUntil and compares. A throw made
 * on this side has a fixed order: give a man the ball, let ExpectTime_Simple work out the times,
 * take the target from GetExpectDefense, then call Play_Throw. Control type and ball holder are
 * shared play state and must be set before the calls that depend on them.
 */
using System.Numerics;
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.DEFENSE_DIRECTION;

namespace Tarq.Mechanism.Tests;

public class FielderTests : PracticeFieldTest
{
    static Vector3 Toward(float counterClockwise) => CalculateUtility.RotateVectorToAngle(Vector3.UnitZ, counterClockwise);

    /// <summary>
    /// The angles are written for isLeft false and negated for isLeft true, so each row checks both
    /// hands. The functions cut the circle differently: at 35 degrees the four-way one still says
    /// Front, the wide one already says ForeHand, and the eight-way one names the corner between
    /// them, Front_ForeHand.
    /// </summary>
    [Theory]
    [InlineData(10, Front, Front, Front)]
    [InlineData(35, Front, ForeHand, Front_ForeHand)]
    [InlineData(-100, BackHand, BackHand, BackHand)]
    [InlineData(140, Back, ForeHand, Back_ForeHand)]
    [InlineData(-170, Back, Back, Back)]
    public void Sides_are_named_from_the_glove(float angle, DEFENSE_DIRECTION four, DEFENSE_DIRECTION wide, DEFENSE_DIRECTION eight)
    {
        foreach (bool isLeft in (bool[])[false, true])
        {
            var target = Toward(isLeft ? -angle : angle);
            Assert.Equal(four, DPlayerFunc.CalcDirection(Vector3.UnitZ, isLeft, target, out _));
            Assert.Equal(wide, DPlayerFunc.CalcDirection_WideSide(Vector3.UnitZ, isLeft, target, out _));
            Assert.Equal(eight, DPlayerFunc.CalcDirection2(Vector3.UnitZ, isLeft, target, out _));
            // This overload takes a position before the facing, and its flag has the opposite
            // sense: it is given isLeft negated and must still agree with the call above.
            Assert.Equal(eight, DPlayerFunc.CalcDirection2(Vector3.Zero, Vector3.UnitZ, !isLeft, target));
        }
    }

    /// <summary>
    /// Angles count from the facing, +Z, because the goal is his own place plus a unit step in that
    /// direction. The first two rows bracket a limit: 109 degrees gives a shortstop 33, two degrees
    /// more give him 31.
    /// </summary>
    [Theory]
    [InlineData(ePP_SS, 109, 33)]
    [InlineData(ePP_SS, 111, 31)]
    [InlineData(ePP_SS, -170, 32)]
    [InlineData(ePP_C, 170, 33)]
    [InlineData(ePP_P, -90, 132)]
    public void A_run_starts_with_the_turn_that_it_needs(E_PLAYER_POSITION role, float angle, int runType)
    {
        var fielder = Fielder(role);
        Assert.Equal(
            runType,
            DPlayerFunc.GetDirectionalRunType(fielder, DEFENSE_RUN_TYPE.Fast, fielder.FootStepPos + Toward(angle), Vector3.UnitZ)
        );
    }

    /// <summary>
    /// The expected metres fit a steady gain of speed up to 4 m/s in the first second and that
    /// speed from then on: 2 m at 1 s, 4 m at 1.5 s, 6 m at 2 s. The check at 3 s shows that he
    /// stays at the goal.
    /// </summary>
    [Fact]
    public void A_run_gathers_speed_and_arrives_on_time()
    {
        var fielder = Fielder(ePP_CF);
        var start = fielder.FootStepPos;
        fielder.AddActMoveAccel(0, 2, start + new Vector3(6, 0, 0));
        // Clearing before the clock has moved must not take away the run just added; the positions
        // below would fail if it did.
        fielder.ClearNotStartAct(D_ACT_TYPE.None, DPlayer.AllPending);
        foreach (var (time, metres) in ((float, float)[])[(1, 2), (1.5f, 4), (2.02f, 6), (3, 6)])
        {
            StepUntil(time);
            Near(start + new Vector3(metres, 0, 0), fielder.FootStepPos);
        }
    }

    /// <summary>
    /// The 6 m are too far for the time in each row: 0.1 s, 0.5 s, 0.4 s left of a run that should
    /// have begun 0.8 s ago, and a span that was over before the run was added.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 0.1f)]
    [InlineData(true, 0, 0.5f)]
    [InlineData(false, -0.8f, 0.4f)]
    [InlineData(true, -2, -1)]
    public void Who_has_too_little_time_for_his_way_arrives_late_and_never_jumps(bool accelerates, float start, float end)
    {
        var fielder = Fielder(ePP_CF);
        var goal = fielder.FootStepPos + new Vector3(6, 0, 0);
        if (accelerates)
            fielder.AddActMoveAccel(start, end, goal);
        else
            fielder.AddActMove(start, end, goal);
        // A pass of 0.02 s may cover 0.3 m, which is 15 m/s, so the way takes at least 20 passes.
        // The loop ends just before 1.2 s, by which time he must have arrived.
        for (float time = 0.02f; time < 1.2f; time += 0.02f)
        {
            var before = fielder.FootStepPos;
            StepUntil(time);
            Assert.InRange(Vector3.Distance(before, fielder.FootStepPos), 0, 0.3f);
        }
        Near(goal, fielder.FootStepPos);
    }

    [Fact]
    public void After_the_rewind_the_pitcher_waits_for_the_other_clients_order()
    {
        var pitcher = Fielder(ePP_P);
        Info.SetDefenseControlType(MControlType.Server);
        Hit(25, -5, 20);
        pitcher.AddActMoveAccel(0.1f, 3, Utility.GetBasePos(MBaseType.Base1));
        StepUntil(0.5f);
        Defense.OnRewind(DEFENSE_REWIND_TIMING.Timing_Ball_Hit);
        // His place is read after the rewind, which may itself move him. The run was to last until
        // 3 s, so standing still from here to 0.7 s shows that the rewind has dropped it.
        var place = pitcher.FootStepPos;
        StepUntil(0.7f);
        Near(place, pitcher.FootStepPos);
    }

    /// <summary>
    /// Either order would spoil the catch if he obeyed it: the first brings him to the base 0.6 s
    /// after the ball, the second sends him 4 m from the base towards the plate.
    /// </summary>
    [Theory]
    [InlineData(10, FIELD_FORMATION_BEHAVIOUR.Cover_To_Base_Full_Speed, 0)]
    [InlineData(0, FIELD_FORMATION_BEHAVIOUR.Walk_Near_Base, -4)]
    public void An_order_that_comes_after_the_throw_does_not_keep_him_from_the_ball(
        float metresFromBase,
        FIELD_FORMATION_BEHAVIOUR order,
        float goalBehindBase
    )
    {
        var second = Utility.GetBasePos(MBaseType.Base2);
        Fielder(ePP_SS).SetPosition(second - new Vector3(20, 0, 0));
        Fielder(ePP_2B).SetPosition(second + new Vector3(metresFromBase, 0, 0));
        Defense.FIELD_FORMATION_MANAGER.SetBaseOwner(MBaseType.Base2, Fielder(ePP_2B));
        Defense.SetPlay(true);
        Defense.SetBallHavePlayer(ePP_SS);
        Defense.TIME_EXPECT_MANAGER.ExpectTime_Simple(Fielder(ePP_SS), MBaseType.None);
        Defense.Play_Throw(Defense.TIME_EXPECT_MANAGER.GetExpectDefense(MBaseType.Base2)!);
        StepUntil(Defense.THROW_MANAGER.Info.BallStartTime + 0.1f);
        var receipt = Defense.THROW_CATCH_MANAGER.Info;
        // The late order only makes sense once the ball is away, which PlayDone confirms.
        // IsRunCatch confirms that the rows differ as intended: from 10 m he catches on the run,
        // from the base he does not.
        Assert.Equal((true, metresFromBase > 0), (Defense.THROW_MANAGER.PlayDone, receipt.IsRunCatch));

        Info.SetDefenseControlType(MControlType.Server);
        Info.SetStealOrHoldOrWildPitch(true);
        Defense.FIELD_FORMATION_MANAGER.Set_Behaviour_ByHost = true;
        Defense.FIELD_FORMATION_MANAGER.RecieveFormationBehaviour(
            new()
            {
                defenseRole = (byte)ePP_2B,
                actionType = (byte)order,
                posX = second.X,
                posZ = second.Z + goalBehindBase,
                startTime = Defense.CurTime - 0.3f,
                endTime = receipt.ActionTime + 0.6f,
            }
        );
        StepUntil(receipt.ActionTime);
        Near(second, Fielder(ePP_2B).FootStepPos, 1);
    }

    /// <summary>
    /// The same runner event is raised twice and must end differently. When a throw to first
    /// follows, the holder is still within 1 m of the base as he gets the ball; when the pitcher
    /// has the ball and no throw comes, he moves to the clear position.
    /// </summary>
    [Fact]
    public void Who_holds_a_runner_steps_off_his_base_but_not_before_a_throw_to_him()
    {
        var first = Utility.GetBasePos(MBaseType.Base1);
        var holder = Fielder(ePP_1B);
        var formation = Defense.FIELD_FORMATION_MANAGER;
        holder.SetPosition(first);
        Defense.SetPlay(true);
        formation.OnEvent(FIELD_FORMATION_EVENT.PitcherThrow_Ready);
        formation.AddFormationBehaviour(holder, FIELD_FORMATION_BEHAVIOUR.Base_Hold_Ready, first, 0);
        Defense.SetBallHavePlayer(ePP_3B);
        RunnerReachesFirst();
        StepUntil(0.8f);
        Defense.TIME_EXPECT_MANAGER.ExpectTime_Simple(Fielder(ePP_3B), MBaseType.None);
        Defense.Play_Throw(Defense.TIME_EXPECT_MANAGER.GetExpectDefense(MBaseType.Base1)!);
        // The limit of 5 s ends the loop when the throw never arrives, and the assert after it
        // then reports the failure.
        while (Defense.BallHavePlayer != ePP_1B && Defense.CurTime < 5)
            Step();
        Assert.Equal(ePP_1B, Defense.BallHavePlayer);
        Near(first, holder.FootStepPos, 1);

        Defense.SetBallHavePlayer(ePP_P);
        RunnerReachesFirst();
        StepUntil(Defense.CurTime + 5);
        Near(Utility.GetBaseClearPos(MBaseType.Base1), holder.FootStepPos, 0.1f);

        void RunnerReachesFirst()
        {
            // OnEvent is not told the base, so it has to be in ParameterBase before the call.
            formation.ParameterBase = MBaseType.Base1;
            formation.OnEvent(FIELD_FORMATION_EVENT.Runner_Reach_Base);
        }
    }

    /// <summary>Who covers a stolen base has run on since.</summary>
    [Fact]
    public void A_late_swing_of_the_other_client_puts_the_fielders_back_to_where_it_had_them()
    {
        // The run ends at 1.3 s, between the two moments that matter: at 1.1 s he is still on his
        // way, at 1.5 s he is on the base. A hit reported 0.4 s late must bring him back to his
        // place at 1.1 s, so a rewind that left him on the base would fail.
        const float delay = 0.4f,
            arrives = 1.5f;
        var fielder = Fielder(ePP_2B);
        fielder.AddActMove(0.1f, arrives - delay / 2, Utility.GetBasePos(MBaseType.Base2));
        StepUntil(arrives - delay);
        var place = fielder.FootStepPos;
        StepUntil(arrives);
        Defense.OnHit(delay);
        Defense.OnRewind(DEFENSE_REWIND_TIMING.Timing_Ball_Hit);
        Near(place, fielder.FootStepPos, 0.1f);
    }

    [Fact]
    public void A_cut_off_man_sent_by_the_other_client_stops_for_the_throw_also_when_that_is_gone()
    {
        var (thrower, cutOffMan, formation) = (Fielder(ePP_LF), Fielder(ePP_SS), Defense.FIELD_FORMATION_MANAGER);
        thrower.SetPosition(new(-24, 0, 68));
        cutOffMan.SetPosition(new(-11, 0, 40));
        Info.SetDefenseControlType(MControlType.Server);
        Info.SetStealOrHoldOrWildPitch(true);
        formation.Set_Behaviour_ByHost = true;
        formation.SetBaseOwner(MBaseType.Relay, cutOffMan);
        formation.RecieveFormationBehaviour(
            new()
            {
                defenseRole = (byte)ePP_SS,
                actionType = (byte)FIELD_FORMATION_BEHAVIOUR.Move_To_Relay,
                posX = -7,
                posZ = 22,
                endTime = 5,
            }
        );
        // The order to go to (-7, 22) runs until 5 s, so he is still under way when the throw is
        // made.
        StepUntil(1);

        // The throw below is made on this side, under AI control, while the run that was received
        // under Server control is still going on.
        Info.SetDefenseControlType(MControlType.AI);
        Defense.SetBallHavePlayer(ePP_LF);
        Defense.TIME_EXPECT_MANAGER.ExpectTime_Simple(thrower, MBaseType.None);
        Defense.Play_Throw(Defense.TIME_EXPECT_MANAGER.GetExpectDefense(MBaseType.Relay)!);
        var ball = Vector3.Zero;
        while (Defense.BallHavePlayer != ePP_SS && Defense.CurTime < 6)
        {
            // Saved before the step, because the step in which he gets the ball ends its flight.
            // What remains after the loop is the last place of the ball in the air.
            ball = Ball.GetPosition();
            Step();
        }
        Near(cutOffMan.FootStepPos, ball.Flat(), 1.5f);
    }

    /// <summary>
    /// A positive late means that the ball left that long ago, a negative one that it has yet to
    /// leave. At 0.9 s the flight of 0.8 s is already over on the other side, yet here it is still
    /// shown: for 0.6 s when he is up to 3 m away, for the full 0.8 s when he has 8 m to run. Told
    /// 0.6 s ahead, he has 1.4 s, enough for 3 m but not for 9.5 m, so that flight stretches to
    /// 0.95 s.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.8f)]
    [InlineData(0, 3, 0.8f)]
    [InlineData(0.9f, 0, 0.6f)]
    [InlineData(0.9f, 3, 0.6f)]
    [InlineData(0.9f, 8, 0.8f)]
    [InlineData(-0.6f, 3, 0.8f)]
    [InlineData(-0.6f, 9.5f, 0.95f)]
    public void However_late_the_other_clients_throw_comes_it_flies_to_a_man_on_his_base(float late, float metresFromBase, float flight)
    {
        var second = Utility.GetBasePos(MBaseType.Base2);
        Fielder(ePP_SS).SetPosition(second - new Vector3(20, 0, 0));
        Fielder(ePP_2B).SetPosition(second + new Vector3(metresFromBase, 0, 0));
        Info.SetDefenseControlType(MControlType.Server);
        Defense.SetPlay(true);
        Defense.SetBallHavePlayer(ePP_SS);
        StepUntil(2);
        MPlaySetter.OnDefenderThrow(
            new()
            {
                throwPlayerRole = ePP_SS,
                throwTargetRole = ePP_2B,
                targetBase = MBaseType.Base2,
                targetPosition = second,
                fThrowStartTime = Defense.CurTime - late - 0.4f,
                fBallStartTime = Defense.CurTime - late,
                fBallReachTime = 0.8f,
                bOnBaseCatch = true,
            }
        );
        // Usually it is told before the release.
        float release = Defense.CurTime + MathF.Max(0, -late);
        while (Defense.BallHavePlayer != ePP_2B && Defense.CurTime < release + 2)
            Step();
        Assert.Equal(flight, Defense.CurTime - release, 0.1f);
        Near(second, Fielder(ePP_2B).FootStepPos, 0.5f);
    }

    /// <summary>
    /// The new way starts either before the old one or in the middle of it. He must end 2 m from
    /// his start in both cases, although the old run is planned until 3 s and so outlasts the new
    /// one, which ends at 2.5 s.
    /// </summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(1.5f)]
    public void A_new_way_replaces_the_one_that_he_is_on(float newWayStarts)
    {
        var fielder = Fielder(ePP_SS);
        var start = fielder.FootStepPos;
        var toBall = start + new Vector3(2, 0, 0);
        fielder.AddActMove(1, 3, start + new Vector3(6, 0, 0));
        fielder.AddActMove(newWayStarts, 2.5f, toBall);
        // The old run needs 3 m/s, or 0.06 m in a pass of 0.02 s. The limit leaves room for a
        // change of way but not for a jump to a point on the other one.
        const float longestStep = 0.1f;
        for (float time = 0; time < 4; time += 0.02f)
        {
            var before = fielder.FootStepPos;
            StepUntil(time);
            Assert.InRange(Vector3.Distance(before, fielder.FootStepPos), 0, longestStep);
        }
        Near(toBall, fielder.FootStepPos);
    }

    [Fact]
    public void A_motion_moves_no_body_that_the_play_is_moving()
    {
        var fielder = Fielder(ePP_SS);
        var stride = new PlayerDefenderStateLockRotation_Move();
        stride.Initialize(Instance.GetActor(ePP_SS));
        void Enter() => stride.OnStateEnter(fielder.animator!, default, 0);
        // Hides the inherited Step: it places the body as the play would, lets the motion handle
        // one frame and returns where the body is afterwards.
        Vector3 Step(Vector3 from)
        {
            fielder.SetPosition(from);
            stride.OnStateMove(fielder.animator!, default, 0);
            return fielder.FootStepPos;
        }
        // The animator's root stays at the plate: a body that it moves is there at once.
        var start = new Vector3(-8, 0, 38);
        // The first frame after entering has no earlier place to compare with and leaves him
        // alone. In the second he is where the last frame left him, so the motion takes him to the
        // root. In the third he is no longer where it left him, so the play is moving him and its
        // place stands.
        Enter();
        Near(start, Step(start));
        Near(Vector3.Zero, Step(start));
        Near(start, Step(start));
        // The hit is wound back, so that he begins the same run again from the same place.
        Enter();
        // Entering has to forget the last place, or this frame would take him for a body at rest
        // and move him to the root.
        Near(start, Step(start));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    public void A_pitcher_stabs_at_a_liner_on_the_client_that_only_hears_of_it_too(int parameter)
    {
        Hit(40, 3, 2);
        // Whether -1 or 0 is handed in, the parameter must be a stab as soon as the constructor
        // returns; both ends of the range below are allowed.
        var stab = new DFieldFormationBehaviour(
            Fielder(ePP_P),
            FIELD_FORMATION_BEHAVIOUR.Hustle_LineDrive_Pitcher,
            new(1, 0, 18),
            0,
            parameter
        );
        Assert.InRange(stab.parameter, PitcherReaction.StabHigh, PitcherReaction.StabLow + 2);
    }

    [Fact]
    public void Only_one_trigger_fires_in_a_step()
    {
        var fielder = Fielder(ePP_CF);
        fielder.AddActAnimation(0, "Run");
        fielder.AddActAnimation(0, "Throw");
        fielder.AddActAnimation(5, "Idle");
        StepUntil(0.02f);
        Assert.Equal([true, false, false], fielder.ActList.Select(act => act.Start));
        StepUntil(6);
        // Throw and Idle are both due by now, yet only Throw has started: a due act that loses its
        // turn waits for a later step. Acts that have fired stay in the list, in the order they
        // were added.
        Assert.Equal([true, true, false], fielder.ActList.Select(act => act.Start));
    }

    [Fact]
    public void A_turn_that_is_aimed_again_still_ends_facing_its_target()
    {
        var fielder = Fielder(ePP_CF);
        var target = new Vector3(40, 0, 80);
        // The second number is a duration here, not an end time as for AddActMove: the turn ends
        // at 1.1 s, before the check at 1.2 s.
        fielder.AddActRotation(0.1f, 1, fielder.FootStepPos, target);
        StepUntil(0.5f);
        fielder.SetPosition(new Vector3(10, 0, 80));
        // Seen from his new place, (10, 0, 80), the target lies straight along +X. The aim has to
        // be taken again after the move, since the direction from his first place is a different
        // one.
        fielder.ReCalculateRotate();
        StepUntil(1.2f);
        Near(Vector3.UnitX, fielder.forwadVector());
    }

    /// <summary>Angles count counter-clockwise. A right-hander turns that way, over his glove, unless the other is much shorter.</summary>
    [Theory]
    [InlineData(0.1f, 0.2f, 170, false, 170)]
    [InlineData(0.1f, 0.2f, -100, true, -100)]
    [InlineData(0.1f, 0.2f, -130, true, 230)]
    [InlineData(-0.5f, 0.6f, 90, false, 90)]
    public void Nobody_turns_faster_than_a_man_can(float start, float duration, float target, bool isThrow, float way)
    {
        // As a throw, -100 competes with 260 the other way round; it is 160 degrees shorter and
        // wins. For -130 the other way is 230, only 100 degrees longer, so he turns over his
        // glove. The last row starts in the past and leaves 0.06 s for 90 degrees, so he has to
        // finish late.
        var fielder = Fielder(ePP_SS);
        fielder.SetRotation(Vec.LookRotation(Vector3.UnitZ));
        StepUntil(0.04f);
        fielder.AddActRotation(start, duration, fielder.FootStepPos, fielder.FootStepPos + Toward(target), isThrow);
        // The signed steps are added up because the final facing cannot tell a turn of -130 from
        // one of 230.
        float turned = 0;
        while (Defense.CurTime < 1)
        {
            var before = fielder.forwadVector();
            Step();
            float angle = CalculateUtility.GetAngleXZ(before, fielder.forwadVector());
            Assert.InRange(angle, -12.5f, 12.5f);
            turned += angle;
        }
        Assert.Equal(way, turned, 0.5f);
    }

    [Fact]
    public void Who_has_dived_for_a_ball_turns_to_the_dugout_without_a_jump_when_the_play_ends_later()
    {
        var fielder = Fielder(ePP_1B);
        fielder.SetupGoDugoutType(type: 6, time: 1);
        StepUntil(3);
        fielder.SetRotation(Vec.LookRotation(Vector3.UnitX));
        Defense.FIELD_FORMATION_MANAGER.OnEvent(FIELD_FORMATION_EVENT.Inning_End);
        float farthest = 0;
        while (Defense.CurTime < 6)
        {
            var before = fielder.forwadVector();
            Step();
            farthest = MathF.Max(farthest, MathF.Abs(CalculateUtility.GetAngleXZ(before, fielder.forwadVector())));
        }
        // The lower limit shows that he has turned at all; without it a man who never moved would
        // pass.
        Assert.InRange(farthest, 1, 15);
    }

    [Fact]
    public void Whom_the_fence_has_stopped_runs_on_from_where_he_stands()
    {
        var fielder = Fielder(ePP_CF);
        var beyondFence = new Vector3(0, 0, fenceDistance + 1);
        fielder.SetPosition(beyondFence - 5 * Vector3.UnitZ);
        fielder.ActiveCheckOutSide(-1);
        fielder.AddActMove(0, 1, beyondFence);
        // This run must begin at the fence where he was held. Begun from the first goal, 1 m
        // beyond the fence, it would show as a jump in the loop below.
        fielder.AddActMove(2, 4, beyondFence - 8 * Vector3.UnitZ);
        const float longestStep = 0.15f;
        for (float time = 0; time < 5; time += 0.02f)
        {
            var before = fielder.FootStepPos;
            StepUntil(time);
            Assert.InRange(Vector3.Distance(before, fielder.FootStepPos), 0, longestStep);
        }
        Near(beyondFence - 8 * Vector3.UnitZ, fielder.FootStepPos);
    }

    [Fact]
    public void A_fielder_does_not_run_through_the_fence()
    {
        var fielder = Fielder(ePP_CF);
        fielder.ActiveCheckOutSide(-1);
        // The pushes add up to 30 m. Each starts from where he really is, so he must come to rest
        // 0.4 to 1 m before the fence however often he is pushed.
        for (int i = 0; i < 200; i++)
            fielder.SetPosition_CheckOutSide(fielder.FootStepPos + new Vector3(0, 0, 0.15f));
        Assert.InRange(fielder.FootStepPos.Z, fenceDistance - 1, fenceDistance - 0.4f);
    }

    [Fact]
    public void Who_dived_for_the_ball_and_gets_it_back_holds_it_before_it_goes_round()
    {
        var first = Fielder(ePP_1B);
        const float afterDive = 1.9f,
            ready = 6;
        Defense.SetPlay(true);
        Defense.FIELD_FORMATION_MANAGER.OnEvent(FIELD_FORMATION_EVENT.PitcherThrow_Ready);
        first.SetupRoundingStartTime(afterDive, ROUNDING_TYPE.Special_Motion, -1);
        Defense.TIME_EXPECT_MANAGER.ExpectTime_Simple(first, MBaseType.None);
        Defense.Play_Throw(Defense.TIME_EXPECT_MANAGER.GetExpectDefense(MBaseType.Base2)!);
        StepUntil(ready - 1);
        Assert.True(Defense.THROW_MANAGER.PlayDone);
        Defense.Play_Rounding(first, ready);
        // The throw must take the time given to Play_Rounding, 6 s, and not one reckoned from the
        // 1.9 s that were set for the dive and are long past.
        Assert.Equal((true, ready), (Defense.THROW_MANAGER.IsRounding, Defense.THROW_MANAGER.Time));
    }
}
