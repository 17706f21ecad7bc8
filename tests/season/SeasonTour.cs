/*
 * Drives the client's panels from the lobby into a new season and calls Look at each sight worth
 * keeping. It tries a quick game without tickets, claims the day's free ones, plays one quick game
 * and then lets auto-play run. Each step needs the season and tickets that the steps before it
 * left. The two classes at the end bind the tour to TourTest and TourPictures.
 */
using Season;
using Page = Season.SceneType;

namespace Tests.Seasons;

/// <summary>From the lobby into a new season, through a quick game and a run of auto-play. The tickets are those of his first day.</summary>
public sealed class SeasonTour : Tour
{
    protected override void Go()
    {
        var hands = new SeasonManagerHands(user);
        hands.Enter();
        hands.Create();
        Look("hub");
        user.Press("SeasonMainSceneUI/Play");
        Look("how-to-play");
        user.Press("MatchConfigPopupUI/Quick/Choose");
        user.WaitFor("MessagePopupUI/Ok");
        Look("no-tickets");
        user.Press("MessagePopupUI/Cancel");
        Back();
        Back();
        user.Press("MainMenu/Daily");
        user.Press("Track/Claim");
        user.WaitFor("ToastPopupUI");
        Look("free-tickets");
        // The toast has to be gone before the tour goes back to the season.
        user.WaitUntilGone("ToastPopupUI");
        Back();
        hands.Enter();
        user.Press("SeasonMainSceneUI/Play");
        Assert.Equal("10", user.Read("MatchConfigPopupUI/Tickets"));
        hands.Choose("Quick");
        hands.WaitForResult();
        // Return turns the pages.
        while (hands.IsAt(Page.MatchResult))
        {
            user.Strike(Engine.Key.Enter);
            user.Wait(0.55f);
        }
        hands.Settle();
        Assert.Equal(2, SeasonManager.Inst.roundNumber);

        user.Press("SeasonMainSceneUI/Play");
        user.Press("MatchConfigPopupUI/More");
        user.Press("MatchConfigPopupUI/Ok");
        hands.WaitForResult();
        Look("auto-play");
        user.timeoutSeconds = 60;
        int emptyFrames = 0;
        // The condition also counts: each time it is asked, it notes whether no panel was active.
        user.Until(
            "auto-play has ended",
            () =>
            {
                emptyFrames += HasPanel() ? 0 : 1;
                return !AutoPlayer.isPlaying;
            }
        );
        // Between its pages, the last one stays in sight.
        Assert.Equal(0, emptyFrames);
        // One quick game and two by auto-play.
        Assert.Equal(3, SeasonManager.Inst.userTeam!.rankInfo.gameCount);
        hands.Settle();

        Back();
        user.WaitFor("MainMenu/Play");
    }

    /// <summary>
    /// One active slot is enough.
    /// </summary>
    static bool HasPanel()
    {
        var pages = ScreenUser.Shown<SeasonSceneUI>()!;
        return Enumerable.Range(0, pages.slotCount).Any(slot => pages.At(slot) is { isActive: true });
    }
}

public class SeasonTourTests : TourTest<SeasonTour>;

public class SeasonPictures : TourPictures<SeasonTour>;
