/*
 * Checks which play the defense picks for whoever holds the ball, and how long its throws take.
 * Most tests place fielders by hand, ask PlayAt for the play at one base, and compare its type,
 * receiver or time. The others question the throw, formation and button code directly. The
 * expected times live in one shared manager that PlayAt fills anew for its holder, so a play has
 * to be asked for after the fielders are in place.
 */
using System.Numerics;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.FIELD_FORMATION_BEHAVIOUR;
using static Tarq.Mechanism.MBaseType;
using Cover = Tarq.Mechanism.DEFENSE_BASE_COVER_LEVEL;
using State = Tarq.Mechanism.DEFENSE_STATE_TYPE;

namespace Tests.Mechanism;

public sealed class ThrowingTests : BareInfield
{
    static readonly Vector3 second = new(0, 0, 38.5f);

    /// <summary>
    /// ExpectTime_Simple has to run first, since GetExpectDefense reads what it has worked out. The
    /// exclamation mark checks nothing at run time: a missing play would come back as null and fail
    /// where the caller uses it.
    /// </summary>
    static DBaseDefenseTimeInfo PlayAt(MBaseType target, DPlayer holder)
    {
        Defense.TIME_EXPECT_MANAGER.ExpectTime_Simple(holder, MBaseType.None);
        return Defense.TIME_EXPECT_MANAGER.GetExpectDefense(target)!;
    }

    /// <summary>
    /// The first number is the shortstop's distance from second, the next his partner's, on the
    /// other side of the base. At 8 m he runs himself if his partner is 12 m away, but tosses if
    /// his partner stands on the base. At 20 m he throws, and with a partner 6 or 10 m off he first
    /// waits or leads him.
    /// </summary>
    [Theory]
    [InlineData(4, 0, "run")]
    [InlineData(8, 12, "run")]
    [InlineData(8, 0, "toss")]
    [InlineData(20, 0, "throw")]
    [InlineData(14, 5, "toss")]
    [InlineData(20, 6, "wait and throw")]
    [InlineData(20, 10, "lead the receiver")]
    public void The_shortstop_plays_second_by_his_distance_and_his_partners(float own, float partners, string expected)
    {
        Put(ePP_2B, second + new Vector3(partners, 0, 0));
        var play = PlayAt(Base2, Put(ePP_SS, second - new Vector3(own, 0, 0)));
        // The arms are tried from the top, so a toss that also has a front delay counts as a toss,
        // and "throw" is what remains when nothing else fits.
        string kind = play switch
        {
            { Type: State.RunToBase } => "run",
            { Toss: true } => "toss",
            { ThrowTargetRunCatch: true } => "lead the receiver",
            { FrontDelay: > 0 } => "wait and throw",
            _ => "throw",
        };
        Assert.Equal(expected, kind);
        // A receiver who starts at a distance needs at least that distance divided by the best
        // cover speed. A throw that arrives sooner would find nobody at the base. With a partner
        // at 0 m the bound is zero.
        if (play.Type == State.Throw)
            Assert.True(play.GetReachTime() >= partners / DDefine.Base_Cover_Speed_Best, "the ball beats its receiver");
    }

    [Fact]
    public void A_deep_outfielder_goes_through_the_cut_off_man_and_a_near_one_past_him()
    {
        Formation.SetBaseOwner(Relay, Put(ePP_SS, new(0, 0, 50)));
        var home = PlayAt(BaseH, Fielder(ePP_CF));
        Assert.Equal((State.ThrowToRelay, Relay, Fielder(ePP_SS)), (home.Type, home.Base, home.Target));
        Assert.InRange(home.RelayExpectTime, 4, 6);

        // The center fielder now stands 7 m behind the cut-off man, who is at z = 50. Asked for
        // the relay, the manager answers with a play at second base instead.
        var relay = PlayAt(Relay, Put(ePP_CF, new(0, 0, 57)));
        Assert.Equal((Base2, Fielder(ePP_2B)), (relay.Base, relay.Target));
    }

    [Fact]
    public void Nobody_throws_to_a_cut_off_man_whom_he_cannot_reach()
    {
        Formation.SetBaseOwner(Relay, Put(ePP_SS, new(0, 0, 55)));
        // The slow arm puts the cut-off man out of reach. The assertion rules out the relay but
        // leaves open which play takes its place.
        Fielder(ePP_CF).Base_Throw_Speed = 15;
        Assert.NotEqual(State.ThrowToRelay, PlayAt(BaseH, Fielder(ePP_CF)).Type);
    }

    [Fact]
    public void A_pick_off_arrives_with_the_fielder_who_covers()
    {
        Put(ePP_2B, second + new Vector3(10, 0, 0));
        Fielder(ePP_P).State = State.PitcherHold;
        var play = PlayAt(Base2, Fielder(ePP_P));
        // The two times differ: GetReachTime gives 2.1 seconds, while ReachTime lies between 1 and
        // 1.2. So 0.9 to 1.1 seconds of the play are not part of ReachTime, and the two must not
        // be mixed up in a comparison.
        Assert.Equal(2.1f, play.GetReachTime(), 0.001f);
        Assert.InRange(play.ReachTime, 1, 1.2f);
    }

    [Fact]
    public void A_throw_that_would_die_on_its_way_is_refused()
    {
        Fielder(ePP_3B).Base_Throw_Speed = 5;
        Assert.False(DThrowFunc.CalcThrowTime(Fielder(ePP_3B), Vector3.Zero, new(0, 0, 60), Base1, out float time, true));
        // A refused throw also sets its time to the largest float, so it loses any comparison with
        // a throw that arrives.
        Assert.Equal(float.MaxValue, time);
    }

    [Theory]
    [InlineData(25)]
    [InlineData(40)]
    public void A_throw_may_fly_as_long_as_its_thrower_needs(float speed)
    {
        var thrower = Fielder(ePP_CF);
        thrower.Base_Throw_Speed = speed;
        // Hardly farther than he can throw at all.
        var target = new Vector3(
            0,
            0,
            0.99f * speed * speed / 2 / BallPhysicsConstantsTBL.GetData(BallPhysicsConstantsType.ThrowBallSpeedDecrease)
        );
        Assert.True(DThrowFunc.CalcThrowTime(thrower, Vector3.Zero, target, Relay, out float time, true));
        Assert.Equal(time, DThrowFunc.LongestFlight(thrower, Vector3.Zero, target), 0.001f);
        // Without a thrower LongestFlight has no arm to go by and gives less, here between half
        // and nine tenths of what this throw takes.
        Assert.InRange(DThrowFunc.LongestFlight(null, Vector3.Zero, target), 0.5f * time, 0.9f * time);
    }

    /// <summary>
    /// The expected value is the distance from second towards the catch. The first two rows are the
    /// catch distance less 40 m: 60 and 20. For a catch at 30 m that would be negative, and the
    /// place is half way, at 15 m.
    /// </summary>
    [Theory]
    [InlineData(100, 60)]
    [InlineData(60, 20)]
    [InlineData(30, 15)]
    public void The_cut_off_man_lines_up_between_catch_and_base(float catchDistance, float expected) =>
        Assert.Equal(38.5f + expected, DFieldFormationFunction.BestRelayPos(Base2, second + new Vector3(0, 0, catchDistance)).Z, 0.001f);

    [Fact]
    public void Covering_a_base_goes_from_running_over_stopping_to_standing_on_it()
    {
        var fielder = Fielder(ePP_2B);
        Formation.AddFormationBehaviour(fielder, Cover_To_Base, second, 0);
        float arrival = Formation.GetFormationBehaviour(fielder)!.endTime;
        // The three calls must come in order of time, because At moves the formation on before it
        // reads it. At the very moment of arrival he still counts as running; 0.02 seconds later
        // he is stopping, and half a second after that he stands on the base.
        Assert.Equal((Cover_To_Base, Cover.Fast), At(arrival));
        Assert.Equal((Approching_Base, Cover.None), At(arrival + 0.02f));
        Assert.Equal((Base_Ready, Cover.On), At(arrival + 0.52f));

        (FIELD_FORMATION_BEHAVIOUR, Cover) At(float time)
        {
            Formation.Update(time, null);
            return (Formation.GetFormationBehaviour(fielder)!.actionType, Formation.GetBaseCoverLevel(Base2));
        }
    }

    [Fact]
    public void A_fielder_beside_his_base_does_not_back_away_to_approach_it()
    {
        var cover = new DFieldFormationBehaviour(Put(ePP_2B, second + new Vector3(0.5f, 0, 0)), Cover_To_Base, second, 1, -1);
        // He is half a metre from the base. The cover ends where his feet already are, at the time
        // of 1 that was passed in.
        Assert.Equal((Fielder(ePP_2B).FootStepPos, 1f), (cover.endPos, cover.endTime));
    }

    [Fact]
    public void A_button_waits_for_the_throw_in_the_air_and_the_last_one_counts()
    {
        var buttons = Defense.USER_CONTROL_MANAGER;
        Put(ePP_2B, second);
        Defense.Play_Throw(PlayAt(Base2, Fielder(ePP_3B)));
        // A tuple is evaluated from left to right, so ReservedBase is read after the button has
        // been pressed. A button for the base the ball is already flying to reserves nothing,
        // while one for another base is kept for later.
        Assert.Equal((false, MBaseType.None), (buttons.OnBaseButton(Base2), buttons.ReservedBase));
        Assert.Equal((false, Base1), (buttons.OnBaseButton(Base1), buttons.ReservedBase));

        // With the throw and the catch both done, the next button acts at once, and the
        // reservation for first is dropped in favor of it.
        Defense.THROW_MANAGER.PlayDone = Defense.THROW_CATCH_MANAGER.PlayDone = true;
        Assert.Equal((true, MBaseType.None), (buttons.OnBaseButton(Base3), buttons.ReservedBase));
    }

    [Fact]
    public void Who_has_taken_the_throw_at_third_is_not_at_second_as_well()
    {
        var shortstop = Put(ePP_SS, Utility.GetBasePos(Base3));
        // He is made owner of both bases on purpose. The play must follow from where he stands
        // with the ball, a tag at third and a run to second, and not from the list of owners.
        Formation.SetBaseOwner(Base3, shortstop);
        Formation.SetBaseOwner(Base2, shortstop);
        Defense.Play_Throw(PlayAt(Base3, Fielder(ePP_1B)));
        shortstop.State = State.ThrowCatch;
        Assert.Equal(State.Tag, PlayAt(Base3, shortstop).Type);
        Assert.Equal(State.RunToBase, PlayAt(Base2, shortstop).Type);
    }

    [Fact]
    public void The_ball_goes_around_the_horn_and_stays_with_the_pitcher()
    {
        List<E_PLAYER_POSITION> hands = [ePP_1B];
        // The receiver of one turn is the holder of the next. The first turn goes from first to
        // second and the next on to the pitcher. In the remaining three the pitcher gets his own
        // role back, which adds nothing to the list.
        for (int turn = 1; turn < 6; turn++)
        {
            Defense.Play_Rounding(Fielder(hands[^1]), 10 * turn);
            var receiver = Defense.THROW_CATCH_MANAGER.Player!.DefenseRole;
            if (receiver != hands[^1])
                hands.Add(receiver);
        }
        Assert.Equal([ePP_1B, ePP_2B, ePP_P], hands);
    }
}
