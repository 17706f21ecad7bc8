/*
 * Plays situations from the rule book and checks who ends up where, who scores, and what the
 * players decide. The tests place runners with Situation, raise the events of a pitch or a hit,
 * and give the orders and the outs themselves, because no umpire or fielder does it for them.
 * Where the decision hangs on the ball, Step goes along with Run so that the defense keeps pace
 * with the runners. The last two tests merely ask AIFunc for a motion that suits a pitch.
 */
using System.Numerics;
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.E_CATCHER_CATCH_AREA;

namespace Tarq.Mechanism.Tests;

public sealed class RuleBookTests : BaseRunningTest
{
    /// <summary>
    /// The strings are the occupied bases, who steals, and the bases after the turn. A walk with a
    /// runner stealing from second leaves "13", since he keeps the third base he was running for.
    /// The same steal on a hit batter leaves "12", since he was not forced and goes back.
    /// </summary>
    [Theory]
    [InlineData(HitResult.Balls, "23", "", "123", 0)]
    [InlineData(HitResult.Balls, "13", "1", "123", 0)]
    [InlineData(HitResult.Balls, "123", "", "123", 1)]
    [InlineData(HitResult.Balls, "2", "2", "13", 0)]
    [InlineData(HitResult.HitByPitch, "2", "2", "12", 0)]
    [InlineData(HitResult.HitByPitch, "12", "12", "123", 0)]
    [InlineData(HitResult.GroundDouble, "12", "12", "23", 1)]
    [InlineData(HitResult.Homerun, "13", "1", "", 3)]
    public void Awarded_bases_stay_however_long_the_scene_after_them_lasts(
        HitResult result,
        string bases,
        string steals,
        string after,
        int runs
    )
    {
        Situation(bases);
        foreach (char digit in steals)
            Info.SetStealType(ePP_BATTER + (digit - '0'), RunnerLeadState.Steal);
        Raise(OFFENSE_EVENT_TYPE.PitcherThrowMotionStart, 0);
        // This second lets the steals get under way, so the award meets runners who are already
        // between bases.
        Run(1);
        Info.SetHitResult(result);
        Raise(
            result switch
            {
                HitResult.Balls => OFFENSE_EVENT_TYPE.BaseOnBalls,
                HitResult.HitByPitch => OFFENSE_EVENT_TYPE.HitByPitch,
                HitResult.GroundDouble => OFFENSE_EVENT_TYPE.GroundDouble,
                _ => OFFENSE_EVENT_TYPE.HomeRun,
            }
        );
        Run(6);
        // Runs is read before BasesAfterTurn, which ends the turn. The order of the two in the
        // tuple therefore matters.
        Assert.Equal((runs, after), (Runs, BasesAfterTurn()));
    }

    /// <summary>
    /// With two outs, an out of the batter is the third and the run falls. With one out it is
    /// merely the second and the run stands, as it does when the batter gets to first.
    /// </summary>
    [Theory]
    [InlineData(2, true, 0)]
    [InlineData(2, false, 1)]
    [InlineData(1, true, 1)]
    public void A_run_waits_for_the_batter_and_falls_with_a_third_out_at_first(int outs, bool batterIsOut, int runs)
    {
        Situation("3", outs);
        Swing(28, -5, -14);
        Offense.SetBaseRun(From(3), MBaseType.BaseH);
        // The runner from third gets 0.6 seconds before OnRun, so he is home while the batter is
        // still on his way. That is why no run counts yet at the first assertion.
        Run(0.6f);
        Offense.OnRun();
        RunUntil(() => From(3).currentBase == MBaseType.BaseH);
        Assert.Equal(0, Runs);
        if (batterIsOut)
        {
            Offense.OnOut(Batter, false);
            Info.SetOutCount(outs + 1);
        }
        Run(3);
        Assert.Equal(runs, Runs);
    }

    /// <summary>
    /// Makes a single new run enough to win, whatever the real score.
    /// </summary>
    sealed class TiedNinth : CallBackManager.Action
    {
        public override bool IsWalkOff(int newRuns) => newRuns > 0;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Of_two_runs_that_wait_for_the_batter_only_the_winning_one_counts(bool batterIsOut)
    {
        Instance.CALLBACK_MANAGER.SetAction(new TiedNinth());
        Situation("23");
        Swing(28, -5, 14);
        // The slowest possible batter gives both runners time to reach home before he reaches
        // first, so that both runs wait for him.
        Rate(Batter.actor.actorAttrib, 0);
        Offense.SetBaseRun(From(2), MBaseType.Base3);
        // The runner from second comes close to third first, and then both are sent home. The one
        // ahead has to clear third for the one behind him.
        RunUntil(() => Vector3.Distance(From(2).GetPosition, Bag(3)) < 4);
        Offense.SetBaseRun(From(3), MBaseType.BaseH);
        Offense.SetBaseRun(From(2), MBaseType.BaseH, forceRun: true);
        Offense.OnRun();
        RunUntil(() => From(2).currentBase == MBaseType.BaseH);
        Assert.Equal(0, Runs);
        // Nobody was out before, so the out is the first and does not cancel the run. Both cases
        // end with one run, and it belongs to the runner who was ahead.
        if (batterIsOut)
        {
            Info.SetOutCount(1);
            Offense.OnOut(Batter, false);
        }
        Run(6);
        Assert.Equal((1, true), (Runs, From(3).isScore));
    }

    [Fact]
    public void An_out_behind_a_runner_takes_the_force_off_him()
    {
        Situation("13");
        Swing(28, -5, -14);
        Offense.OnRun();
        // The batter pushes the runner from first, but second base is empty, so the chain ends
        // there and the runner on third is free to stay.
        Assert.Equal((true, true, false), (Batter.isForce, From(1).isForce, From(3).isForce));
        Assert.Equal(RunDirection.RunTo2B, From(1).runState);
        Offense.OnOut(Batter, false);
        Assert.False(From(1).isForce);
        Assert.True(AIFunc.IsDoublePlay());
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_double_play_is_tried_if_there_is_time_for_the_batter(float batterAbility, bool isTried)
    {
        Situation("1");
        Rate(Batter.actor.actorAttrib, batterAbility);
        // The runner from first is slow in both cases, so the out at second is not in question and
        // the batter's speed alone decides.
        Rate(From(1).actor.actorAttrib, 0);
        Defense.Reset();
        Instance.OPTION.SetFlag(Option.Flag.Always_Safe_Catch);
        var plan = Hit(44, -5, -9);
        Raise(OFFENSE_EVENT_TYPE.Hit);
        // Together the two runs last until plan.Time, the moment of the catch. Step goes along so
        // that the fielder has really moved to the ball when the choice is made.
        Run(0.4f, Step);
        Offense.OnRun();
        Run(plan.Time - 0.4f, Step);
        var choice = Defense.TIME_EXPECT_MANAGER;
        choice.ExpectTime_Simple(plan.CatchPlayer, MBaseType.None);
        // The chosen play is not looked at here. The call is needed because it sets b21Double.
        choice.SelectBestDefense_Situation(false, MBaseType.None, false);
        Assert.Equal(isTried, choice.b21Double);
    }

    [Fact]
    public void Who_runs_back_to_his_base_can_be_sent_on_again()
    {
        Situation("1");
        Info.SetHitResult(HitResult.GroundBall);
        Offense.SetBaseRun(From(1), MBaseType.Base2);
        Run(1.6f);
        Offense.SetBaseRun(From(1), MBaseType.Base1);
        // Waits until he has really turned, and not merely been told to. The new order then
        // reaches him in the middle of his way back.
        RunUntil(() => From(1) is { currState: RunnerState.Run, isAdvance: false });
        Run(0.3f);
        Offense.SetBaseRun(From(1), MBaseType.Base2);
        RunUntil(() => From(1).runState == RunDirection.OnBase2B);
    }

    [Fact]
    public void A_runner_who_stops_at_third_turns_the_batter_back_to_second()
    {
        Situation("2", control: MControlType.Player);
        Info.SetHitBallCatchType(HITBALL_CATCH_TYPE.OutfieldHit_Long, HITBALL_CATCH_TYPE.None);
        Info.SetHitResult(HitResult.GroundBall);
        Offense.OnRun();
        Offense.SetBaseRun(From(2), MBaseType.Base3);
        RunUntil(() => From(2).runState == RunDirection.OnBase3B);
        RunUntil(() => Batter.runState == RunDirection.OnBase1B);
        Offense.SetBaseRun(Batter, MBaseType.Base2);
        RunUntil(() => Batter.runState == RunDirection.OnBase2B);
        Offense.SetBaseRun(Batter, MBaseType.Base3);
        // Half a second takes the batter off second towards third, where the other runner still
        // stands. There must be a run to turn back, or the call below would prove nothing.
        Run(0.5f);
        Assert.True(Offense.ForceBackRun_PrevRunner(ePP_RUNNER_2B, MBaseType.Base3));
        RunUntil(() => Batter.runState == RunDirection.OnBase2B);
        Assert.Equal("23", BasesAfterTurn());
    }

    /// <summary>
    /// The ball goes between third and short. With nobody on, or a runner on first, the third
    /// baseman takes it; with a runner on second or third it is left to the shortstop.
    /// </summary>
    [Theory]
    [InlineData("", ePP_3B)]
    [InlineData("1", ePP_3B)]
    [InlineData("2", ePP_SS)]
    [InlineData("3", ePP_SS)]
    public void The_third_baseman_leaves_his_base_to_a_runner_only_when_he_must(string bases, E_PLAYER_POSITION fields)
    {
        Situation(bases);
        Instance.OPTION.SetFlag(Option.Flag.Always_Safe_Catch);
        Assert.Equal(fields, Hit(30, -5, -22).CatchPlayerRole);
    }

    [Fact]
    public void On_a_deep_fly_third_tags_up_and_first_goes_half_way_and_back()
    {
        Situation("13");
        Swing(36, 42, 0);
        Assert.Equal(HITBALL_CATCH_TYPE.EasyOutfieldFly_Long, Info.hitBallCatchType);
        Assert.Equal((RunnerState.HalfWay, RunnerState.TagUp), (From(1).currState, From(3).currState));
        // An order to run home comes while the ball is still in the air. It must not pull the
        // runner off his base before he may go.
        AIFunc.IsEnableRunManual(MBaseType.BaseH, true);
        Assert.Equal(RunnerState.TagUp, From(3).currState);

        RunUntil(() => From(3).currState == RunnerState.Run);
        // When the man on third starts, the one from first has to be back already. The wider
        // tolerance at third allows for the first stride.
        Assert.Equal(RunDirection.OnBase1B, From(1).runState);
        Near(Bag(1), From(1).GetPosition);
        Near(Bag(3), From(3).GetPosition, 0.5f);
    }

    [Theory]
    [InlineData(-1, RunDirection.OnBase3B)]
    [InlineData(1, RunDirection.RunToH)]
    public void A_bold_runner_tags_up_on_a_fly_that_keeps_a_careful_one_on_third(float boldness, RunDirection expected)
    {
        Situation("3");
        Rate(From(3).actor.actorAttrib, 0.4f);
        // Rate has given him the same ability in both cases, and this one value is set afterwards
        // so that Rate cannot overwrite it. The difference in the outcome is then due to it alone.
        From(3).actor.actorAttrib.SetAttrib(ActorAttributeType.R_AddTime_Flyball, boldness);
        Swing(31, 35, 25);
        Run(Defense.HIT_CATCH_MANAGER.Time + 0.5f, Step);
        Assert.Equal(expected, From(3).runState);
    }

    [Fact]
    public void With_two_outs_a_ball_to_the_wall_scores_the_runner_from_first()
    {
        Situation("1", outs: 2);
        Swing(46, 19, 15);
        Run(0.6f, Step);
        Offense.OnRun();
        Run(11, Step);
        Assert.Equal((1, "2"), (Runs, BasesAfterTurn()));
    }

    /// <summary>
    /// A runner on first may not go while the one on second stays, so "12" with an order for 1
    /// moves nobody. If both are ordered, second becomes free and both go. Third to home is open
    /// whoever stands on first.
    /// </summary>
    [Theory]
    [InlineData("13", "3", "3")]
    [InlineData("12", "1", "")]
    [InlineData("12", "12", "12")]
    public void Nobody_steals_a_base_that_stays_taken(string bases, string ordered, string going)
    {
        Situation(bases);
        foreach (char digit in ordered)
            Info.SetStealType(ePP_BATTER + (digit - '0'), RunnerLeadState.Steal);
        Raise(OFFENSE_EVENT_TYPE.PitcherThrowMotionStart, 0);
        Assert.Equal(going, string.Concat(bases.Where(digit => From(digit - '0').isSteal)));
    }

    /// <summary>
    /// The cell is the one nearest to the pitch, the motion is how he gets there. At x = -0.3 and
    /// -0.5 the cell is the same, but the farther pitch needs the extended reach. A low pitch is
    /// blocked if a runner is on first and merely caught if the bases are empty.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0.82, Center, Center)]
    [InlineData("", 0.5, 1.4, TopLeft, ExTopLeft)]
    [InlineData("", -0.3, 0.82, Right, Right)]
    [InlineData("", -0.5, 0.82, Right, ExRight)]
    [InlineData("", 0, 0.05, Bottom, NoBlock_Right)]
    [InlineData("1", 0, 0.05, Bottom, BlockingCenter)]
    public void The_catcher_reaches_for_the_pitch(string bases, float x, float y, E_CATCHER_CATCH_AREA cell, E_CATCHER_CATCH_AREA motion)
    {
        Situation(bases);
        AIFunc.GetCatcherCatchMotion(new Vector3(x, y, 0), out int nearest, out int reach, out _, out _);
        Assert.Equal((cell, motion), ((E_CATCHER_CATCH_AREA)nearest, (E_CATCHER_CATCH_AREA)reach));
    }

    /// <summary>
    /// A hit of 95 m gets the power swing and one of 40 m the normal one. The misses come with two
    /// strikes and so get the motions of a strikeout, with a separate one for a bunt.
    /// </summary>
    [Theory]
    [InlineData(true, 95, 0, false, 0.25, 1, batter_swing.hit_power, strikezoneArea.top_right)]
    [InlineData(true, 40, 0, false, 0, 0.72, batter_swing.hit_normal, strikezoneArea.mid_center)]
    [InlineData(false, 0, 2, false, -0.25, 0.45, batter_swing.miss_out, strikezoneArea.bottom_left)]
    [InlineData(false, 0, 2, true, 0, 0.72, batter_swing.bunt_out, strikezoneArea.mid_center)]
    public void The_swing_fits_outcome_and_place(
        bool isHit,
        float distance,
        int strikes,
        bool isBunt,
        float x,
        float y,
        batter_swing swing,
        strikezoneArea zone
    )
    {
        Situation("");
        Info.SetHit(isHit);
        Info.SetHitDistance(distance);
        Info.SetStrikeCount(strikes);
        AIFunc.GetSwingMotion(isBunt, new Vector3(x, y, 0), out var chosenSwing, out var chosenZone);
        // GetSwingMotion also writes to Info: isMissSwing must come out as the opposite of the hit
        // flag set above.
        Assert.Equal((swing, zone, !isHit), (chosenSwing, chosenZone, Info.isMissSwing));
    }
}
