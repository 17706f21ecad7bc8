/*
 * Takes a user through one whole season on the real screens, with his games rigged in his favour,
 * and looks at each page that only a champion gets to see. Go is one long script: each step begins
 * on the page where the last one ended, so the steps can't change places. PlayUntil plays day
 * after day up to the next sight, and LookAtPages turns the pages of a result until the season has
 * left it. The quick games cost tickets, which Prepare hands out beforehand.
 */
using Season;
using Page = Season.SceneType;

namespace Tests.Seasons;

/// <summary>A champion's year in the real scene: its special days, its end, and its card in the lobby.</summary>
public sealed class ChampionTour : Tour
{
    static SeasonManager season => SeasonManager.Inst;

    public override void Prepare(Server.Servers servers, int account) => SeasonManagerHands.GiveTickets(servers, account, 100);

    protected override void Go()
    {
        var hands = new SeasonManagerHands(user);
        hands.Enter();
        Look("create");
        hands.Create();
        SeasonManagerHands.Rig(forUser: true);
        hands.StartGame("Quick");
        hands.WaitForResult();
        LookAtPages(Page.MatchResult, "SeasonMatchResultSceneUI");

        PlayUntil(static () => season.isPlayHRDerby);
        Back();
        user.WaitFor("MainMenuSceneUI");
        user.Wait(0.6f);
        // The games so far have earned him an offer.
        user.Press("ConditionShopPopupUI/Close");
        user.WaitUntilGone("ConditionShopPopupUI");
        // The game modes may already be open, and then Play isn't needed.
        if (!user.Sees("GameMode/Season"))
            user.Press("MainMenuSceneUI/Play");
        Look("lobby-card");
        user.Press("GameMode/Season");
        hands.Settle();
        user.Press("SeasonMainSceneUI/Play");
        Look("derby");
        user.Press("HRDerbyStartSceneUI/Play");
        Look("all-rounds-at-once");
        // Ok accepts the offer to play all rounds at once; Cancel would send him to bat himself.
        user.Press("MessagePopupUI/Ok");
        hands.Settle();
        LookAtPages(Page.HRDerbyResult, "HRDerbyResultSceneUI");
        user.Press("SeasonMainSceneUI/Play");
        Look("all-stars");
        Back();

        PlayUntil(static () => season.seriesType == Series.PennantResult);
        user.Press("SeasonMainSceneUI/Play");
        user.Until("the awards", () => hands.IsAt(Page.SeasonAwards));
        LookAtPages(Page.SeasonAwards, "SeasonAwardsSceneUI");
        PlayUntil(static () => season is { seriesType: Series.PostSeason_S, roundNumber: 3 });
        Look("final");
        user.Press("SeasonMainSceneUI/Info");
        user.Press("SeasonPSInfoPopupUI/Tabs/Tab3");
        Look("bracket");
        Back();
        // Stops one game later in the final series. That game is started by hand, because PlayDay
        // would run past the result page that is checked here.
        PlayUntil(static () => season.roundNumber == 4);
        SeasonManagerHands.Rig(forUser: true);
        hands.StartGame("Quick");
        hands.WaitForResult();
        Assert.Equal(Manage.Utility.GetString(115141013), user.Read("MatchResultUI/Verdict"));
        Assert.Contains(
            Engine.World.FindAll<Engine.AudioSource>(),
            static one => one is { name: nameof(UIEffectSound.CrowdCheers), isPlaying: true }
        );
        Look("title-won");
        hands.LeaveResult();
        PlayUntil(() => hands.IsAt(Page.SeasonResult));
        user.Wait(3);
        Look("champions");

        void PlayUntil(Func<bool> holds)
        {
            // Tested before a day is played, so a state that already holds costs no day.
            while (!holds())
            {
                SeasonManagerHands.Rig(forUser: true);
                hands.PlayDay();
            }
        }

        void LookAtPages(Page page, string panel)
        {
            while (hands.IsAt(page))
            {
                Look(page.ToString());
                user.Press($"{panel}/Next");
                user.Wait(0.6f);
            }
            hands.Settle();
        }
    }
}

public class ChampionPictures : TourPictures<ChampionTour>;
