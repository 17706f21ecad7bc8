/*
 * Plays the moment in which the defense passes from the other client to this one. The first three
 * tests set the defense control type to Server, put the defense by hand into the middle of a play,
 * and let its clock run. They then switch to AI, run on, and expect the play to be settled here.
 * Two of them also call OnTakenOver after the switch, while the tag has to end without that call.
 * The last test stays under AI control and checks when the cut-off man chooses to throw home.
 */
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism.Tests;

public sealed class TagTests : BaseRunningTest
{
    [Fact]
    public void A_tag_that_the_other_client_has_begun_is_ended_here_once_he_is_gone()
    {
        Situation("1");
        Info.SetStealType(ePP_RUNNER_1B, RunnerLeadState.Steal);
        Raise(OFFENSE_EVENT_TYPE.PitcherThrowMotionStart, 0);
        Run(1);
        Info.SetDefenseControlType(MControlType.Server);
        Defense.SetPlay(true);
        Defense.SetBallHavePlayer(ePP_2B);
        MPlaySetter.OnDefenderTag(
            new()
            {
                tagPlayer = ePP_2B,
                tagBase = MBaseType.Base2,
                tagTargetPlayer = ePP_RUNNER_1B,
                tagType = BASE_TAG_TYPE.Base_Tag_Cast,
                endTime = 1,
                motionParameter = 1,
            }
        );
        StepUntil(Defense.CurTime + 5);
        // The tag outlasts five seconds under Server control. Without this check the last
        // assertion could pass because the tag had simply run out, and not because of the switch.
        Assert.True(Defense.TAG_MANAGER.IsPending);

        Info.SetDefenseControlType(MControlType.AI);
        StepUntil(Defense.CurTime + 5);
        Assert.False(Defense.TAG_MANAGER.IsPending);
    }

    /// <summary>The other client would have told him what to do with it.</summary>
    [Fact]
    public void Who_holds_the_ball_when_the_other_client_is_gone_throws_it_to_a_runners_base()
    {
        Situation("1");
        Swing(30, -5, 14);
        Offense.OnRun();
        Run(0.5f);
        Info.SetDefenseControlType(MControlType.Server);
        StepUntil(Defense.CurTime + 3);
        Defense.SetBallHavePlayer(ePP_2B);
        Fielder(ePP_2B).State = DEFENSE_STATE_TYPE.HaveBall;
        StepUntil(Defense.CurTime + 2);
        // The holder has set up no throw by himself while the other client was in charge, so the
        // throw found at the end must come from the takeover.
        Assert.False(Defense.THROW_MANAGER.SetupDone);

        Info.SetDefenseControlType(MControlType.AI);
        Defense.OnTakenOver();
        StepUntil(Defense.CurTime + 2);
        Assert.True(Defense.THROW_MANAGER.SetupDone);
    }

    /// <summary>The other client would have told who chases it, and when.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_loose_ball_is_picked_up_although_the_other_client_is_gone(bool isWildPitch)
    {
        Situation("1");
        Info.SetDefenseControlType(MControlType.Server);
        Defense.SetPlay(true);
        Defense.SetBallHavePlayer(ePP_NONE);
        // Both cases begin with nobody holding the ball. One sends it past the catcher as a wild
        // pitch, the other lets it drop in the outfield and roll on from the same point.
        if (isWildPitch)
        {
            Info.SetWildPitchInfo(new(0, 0.3f, -1), 20, 170, 60);
            Defense.OnWildPitch();
        }
        else
        {
            Defense.FIELD_FORMATION_MANAGER.Set_Behaviour_ByHost = true;
            Instance.BALL_MANAGER.OnLoseBall(new(25, 1, 25));
            Instance.BALL_MANAGER.MakeHitBall(new(25, 1, 25), 20, 45, 60, false, 0, 0);
        }
        StepUntil(Defense.CurTime + 2);
        Info.SetDefenseControlType(MControlType.AI);
        Defense.OnTakenOver();
        StepUntil(Defense.CurTime + 10);
        Assert.NotEqual(ePP_NONE, Defense.BallHavePlayer);
    }

    /// <summary>
    /// The parameter secondsLate is how long the ball would come after the runner. If the throw
    /// takes 2 seconds, -0.3 stops the runner when he needs just under 2.3 seconds, so the ball
    /// wins and home is chosen. With 0.3 he needs just under 1.7 seconds, and home must not be
    /// chosen.
    /// </summary>
    [Theory]
    [InlineData(-0.3f, true)]
    [InlineData(0.3f, false)]
    public void The_cut_off_man_throws_home_only_if_the_ball_is_there_first(float secondsLate, bool isTried)
    {
        Situation("2");
        Swing(40, 12, 0);
        var choice = Defense.TIME_EXPECT_MANAGER;
        var shortstop = Fielder(ePP_SS);
        shortstop.SetPosition(new(0, 0, 55));
        Defense.FIELD_FORMATION_MANAGER.SetBaseOwner(MBaseType.Relay, shortstop);
        choice.ExpectTime_Simple(Fielder(ePP_CF), MBaseType.None);
        Defense.Play_Throw(choice.GetExpectDefense(MBaseType.Relay)!);
        // The times are worked out anew with the shortstop as the holder. Otherwise throwTime
        // would still be counted from the center fielder.
        choice.ExpectTime_Simple(shortstop, MBaseType.None);
        float throwTime = choice.GetExpectTimeFromNow(MBaseType.BaseH, false);

        // He is sent to third first and home from there. RunUntil moves the offense without
        // stepping the ball or the defense, so the runner alone closes the gap to throwTime.
        Offense.SetBaseRun(From(2), MBaseType.Base3, forceRun: true);
        RunUntil(() => From(2).currentBase == MBaseType.Base3);
        Offense.SetBaseRun(From(2), MBaseType.BaseH, forceRun: true);
        RunUntil(() => AIFunc.GetRunnerRemainTime(MBaseType.BaseH) < throwTime - secondsLate);
        Assert.Equal(isTried, choice.SelectBestDefense_Situation(false, MBaseType.None, false)?.Base == MBaseType.BaseH);
    }
}
