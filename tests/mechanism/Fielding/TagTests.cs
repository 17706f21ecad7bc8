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
        Assert.True(Defense.TAG_MANAGER.IsPending);

        Info.SetDefenseControlType(MControlType.AI);
        StepUntil(Defense.CurTime + 5);
        Assert.False(Defense.TAG_MANAGER.IsPending);
    }
}
