/*
 * Walks through the league and the ranked hub by pressing controls by name and looking at the
 * screens they lead to, under names such as "league-new". Go runs the parts in a fixed order, and
 * later parts rely on earlier ones: Pass starts on the league scene where League ends, and
 * RewardPages reads the ranked standing that Ranked has booked. Games are booked straight at the
 * servers, so a hub is opened again afterwards to show them. The two classes at the end hand the
 * tour to a test runner and to a picture runner.
 */
using Server;
using Versus;
using static Tests.Driver.VersusHands;
using static Versus.MatchResult;

namespace Tests.VersusPlay;

/// <summary>Both hubs with all their popups: new, after some games, and when the season and the week have turned.</summary>
public sealed class VersusTour : Tour
{
    /// <summary>
    /// Null until Prepare has run, so nothing may book games before that.
    /// </summary>
    static Servers servers = null!;

    /// <summary>
    /// Read from the user's data at each use, which is why Prepare does not keep the account it is
    /// given.
    /// </summary>
    static int account => UserInfo.Inst.accountID;

    /// <summary>
    /// The parameter hides the static field of the same name, so the field has to be named through
    /// its class.
    /// </summary>
    public override void Prepare(Servers servers, int account) => VersusTour.servers = servers;

    public override bool endsAsStored => false;

    /// <summary>
    /// NewSeason must stay last, since it moves the calendar and thereby ends the week and the
    /// season that the other parts play in.
    /// </summary>
    protected override void Go()
    {
        League();
        Pass();
        Ranked();
        RewardPages();
        NewSeason();
    }

    void Step(string control)
    {
        user.Press(control);
        user.Settle();
    }

    /// <summary>
    /// Fits screens that a single Back closes. Where more is to be done on a screen, the callers
    /// use Step and Look and go back themselves.
    /// </summary>
    void Visit(string control, string screen)
    {
        Step(control);
        Look(screen);
        Back();
    }

    void League()
    {
        user.OpenLeague();
        Look("league-new");
        Visit("VersusSimulSceneUI/Stats", "stats-empty");
        Step("VersusSimulSceneUI/Reroll");
        Look("reroll");
        Step("VersusAIRefreshPopupUI/Yes");
        Visit("VersusSimulSceneUI/Reroll", "reroll-for-gold");

        var opponents = simul.players.lstPlayer;
        // Eight wins, a draw and two losses, all against the first opponent, and then a forfeit,
        // give the record tables figures to show and to sort.
        servers.BookLeague(account, opponents[0].gameIndex, Lose, Win, Win, Draw, Win, Win, Lose, Win, Win, Win, Win);
        servers.BookForfeit(account, opponents[0].gameIndex);
        // The level that these games bring is not this tour's matter.
        servers.Run((Probe p) => p.me.exp = 0, account);
        user.OpenLeague();
        user.Press("Opponent2/Select");
        Look("league");
        Visit("Opponent3/Roster", "roster");
        Step("VersusSimulSceneUI/Stats");
        Look("stats-team");
        Assert.Equal("0", user.Read("Game/Home"));
        user.Press("VersusRecordPopupUI/Tab2");
        user.Press("Batters/Head4");
        Look("stats-batters");
        CheckOrders<VersusRecordBatterUI>("Batters");
        user.Press("VersusRecordPopupUI/Tab3");
        user.Press("Pitchers/Following");
        Look("stats-pitchers");
        // With the press before the picture these make three, which brings the pitchers' table
        // round to its first page, where CheckOrders has to begin.
        user.Press("Pitchers/Following");
        user.Press("Pitchers/Following");
        CheckOrders<VersusRecordPitcherUI>("Pitchers");
        Back();
    }

    /// <summary>Every column of a table on its first page, which is sorted by the first of them.</summary>
    void CheckOrders<T>(string table)
        where T : RecordPlayerMainUI
    {
        var panel = user.WaitFor<T>();
        // The press at the end of each round turns the page, so the third one leads back to the
        // first page.
        for (int page = 0; page < 3; page++)
        {
            var columns = panel.GetTypesInCurPage()!.types;
            // Goes from the last column down to the first, so the column that the table is sorted
            // by on arrival is not the first head pressed.
            for (int i = columns.Count - 1; i >= 0; i--)
            {
                // The lambdas would share the loop's own variable and see it change, so each round
                // gives them a copy. Columns count from 0 and heads from 1: column 0 belongs to
                // Head1.
                int column = i;
                ListOrders.Check(
                    $"{table} by {columns[column]}",
                    () => user.Press($"{table}/Head{column + 1}"),
                    () => Figures(column),
                    static (left, right) => left.CompareTo(right)
                );
            }
            user.Press($"{table}/Following");
        }
    }

    /// <summary>A column's figures as they are read, from the top.</summary>
    static List<double> Figures(int column) =>
        [
            .. Engine
                .World.FindAll<VersusPlayerRecordItem>()
                .OrderByDescending(static row => row.transform.position.Y)
                .Select(row => Figure(row.values[column].text)),
        ];

    /// <summary>Innings end with their outs, as in "5 1/3".</summary>
    static double Figure(string text) =>
        text.Split(' ') is [var whole, var outs] ? int.Parse(whole) + (outs[0] - '0') / 3.0
        : text.EndsWith("/3") ? (text[0] - '0') / 3.0
        : double.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>
    /// Expects the league scene and returns to it. The free reward is taken before the purchase and
    /// the premium one after it.
    /// </summary>
    void Pass()
    {
        Step("VersusSimulSceneUI/Missions");
        Look("missions");
        Visit("Mission/Claim", "mission-reward");
        Back();
        Step("VersusSimulSceneUI/OpenPass");
        Visit("Rank/Free", "pass-reward");
        Look("pass");
        Step("SimulPassPopupUI/Buy");
        Look("premium-offer");
        Step("SimulPassBuyPopupUI/Goods/Buy");
        // Buying asks for a choice first; the first option is taken, and the offer must be gone
        // before the premium pass can be seen.
        user.Press("View/Option0");
        user.WaitUntilGone("SimulPassBuyPopupUI");
        Look("premium-pass");
        Step("Rank/Premium");
        Assert.Equal(PassReward.State.Complete, simul.seasonPass.passRewards[0].statePremium);
        // The first Back closes the reward, the second the pass itself.
        Back();
        Back();
    }

    void Ranked()
    {
        user.OpenRanked();
        // The picture has to come before the wait, because the week's opening goes away by itself.
        Look("week-begins");
        user.WaitUntilGone("ActionWeekStartingUI");
        Step("VersusActionSceneUI/Rewards");
        // The player's own band is marked on the first tab even before a game, but not on the
        // second, which needs a win.
        Assert.True(user.Sees("Band/Mine"));
        Step("ActionWeekRewardCheckPopupUI/Tab2");
        Assert.False(user.Sees("Band/Mine"));
        Look("rewards-without-a-win");
        Back();
        // One loss and then 22 wins, so the streak stands at 22 when the hub is opened again.
        servers.BookRanked(account, [Lose, .. Enumerable.Repeat(Win, 22)]);
        user.OpenRanked();
        Look("ranked");
        Step("VersusActionSceneUI/ByStreak");
        Look("streaks");
        Visit("VersusActionSceneUI/Rewards", "weekly-rewards");
        Visit("VersusActionSceneUI/Play", "matching");
        user.Settle();
    }

    /// <summary>Without a match there is no result page, so the rewards come at once.</summary>
    void RewardPages()
    {
        var league = new MatchReward(simul.simulInfo);
        league.simulReward!.SetPassPoint(simul.seasonPass.exp, 10, 5, 15, Win);
        league.simulReward.SetRecordMission(Versus.Mission.Type.Homerun, 2);
        Show(league, "league-rewards");

        var game = new MatchReward(ranked);
        // These figures start from the standing after Ranked, and the streak of 22 below is the
        // one booked there.
        game.actionReward!.SetRankInfo(ranked.rank + 3, ranked.rankPoint - 14, -14, 0);
        game.actionReward.SetStreakWinInfo(22, Lose);
        Show(game, "ranked-rewards");

        void Show(MatchReward reward, string screen)
        {
            reward.SetGainMoney(MoneyType.Gold, 1500);
            reward.SetGainRecMoney(MoneyType.Gold, 820);
            reward.SetGainUserExp(90, 40);
            // The reward must be in the manager before the scene changes, as the change itself
            // carries no reward.
            VersusManager.Inst.matchDataMgr.gameReward.SetReward(reward);
            user.WaitFor<VersusScene>().OnChange(Versus.SceneType.MatchResult);
            Look(screen);
            Step("Rewards/Next");
            // Both kinds of reward lead on to the ranked hub, the league's too.
            user.WaitFor("VersusActionSceneUI");
        }
    }

    void NewSeason()
    {
        // One skip turns the week and the season together. The ranked hub is opened first and
        // shows the week's result, then the league shows its new season.
        Calendar.Skip(TimeSpan.FromDays(Calendar.daysPerTerm));
        user.OpenRanked();
        Look("week-result");
        Step("ActionWeekResultPopupUI/Begin");
        user.WaitUntilGone("ActionWeekStartingUI");
        user.OpenLeague();
        Look("season-begins");
        user.WaitUntilGone("SimulSeasonStartPopupUI");
        Back();
        user.Press("MainMenu/Play");
        user.WaitFor("GameMode/League");
        user.Settle();
        Look("lobby-cards");
    }
}

public class VersusTourTests : TourTest<VersusTour>;

public class VersusPictures : TourPictures<VersusTour>;
