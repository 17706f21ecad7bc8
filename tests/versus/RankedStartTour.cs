/*
 * Drives a client from the ranked hub to the screen before the match and expects start inning 7;
 * the same walk serves the test and the pictures class.
 */
namespace Tests.VersusPlay;

/// <summary>The screen before a ranked game.</summary>
public sealed class RankedStartTour : Tour
{
    protected override void Go()
    {
        user.OpenRanked();
        user.WaitUntilGone("ActionWeekStartingUI");
        user.Press("VersusActionSceneUI/Play");
        user.WaitFor("VersusMatchStartSceneUI");
        Look("start");
        Assert.Equal(7, VersusManager.Inst.matchDataMgr.setInfo.startInning);
    }
}

public class RankedStartTourTests : TourTest<RankedStartTour>;

public class RankedStartPictures : TourPictures<RankedStartTour>;
