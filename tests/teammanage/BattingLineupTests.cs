/*
 * Plays two tours through the batter line-up page and compares what the page shows with what the
 * roster holds. Each fact enters the lobby with a team number of the second league and runs a
 * nested TeamTour, whose Go presses buttons by their paths. The steps of BothLineups build on one
 * another: the page first stands on the order with a designated hitter, OnClickDH turns it to the
 * other, and Auto is tried there last.
 */
using TeamManage;

namespace Tests.TeamManagement;

/// <summary>Which of the two batting line-ups the page changes.</summary>
public sealed class BattingLineupTests : WorldTest
{
    const int ofSecondLeague = 16;

    [Fact]
    public void The_page_opens_on_the_lineup_that_plays_and_its_switch_leads_to_the_other()
    {
        var player = world.EnterLobby("one", ofSecondLeague);
        player.Do(static () => new BothLineups().Run(user, static _ => { }));
    }

    [Fact]
    public void A_substitute_out_of_position_comes_with_a_warning()
    {
        var player = world.EnterLobby("one", ofSecondLeague);
        player.Do(static () => new OutOfPosition().Run(user, static _ => { }));
    }

    sealed class OutOfPosition : TeamTour
    {
        protected override void Go()
        {
            user.Press("MainMenuSceneUI/Team");
            Settle();
            // Sorted by position and not by batting order, because the index in this list gives
            // the number of the Starter button.
            List<PlayerBase> regulars =
            [
                .. team.roster.GetLineupBatters().Take(LineupCountDefine.BatterLineupCount).OrderBy(static card => card.batterPosition),
            ];
            var bench = team.roster.GetLineupBatters().Skip(LineupCountDefine.BatterLineupCount);
            // The substitute must be able to play the position (competence above 0) and still have
            // a penalty there. First throws if the roster has no such pair.
            var (leaving, entering) = regulars
                .SelectMany(_ => bench, static (leaving, entering) => (leaving, entering))
                .First(static pair =>
                    pair.entering.GetCompetence(pair.leaving.batterPosition) > 0
                    && pair.entering.competence.GetPenalty(pair.leaving.batterPosition) > 0
                );
            Step($"BatterLineupSceneUI/Starter{regulars.IndexOf(leaving) + 1}");
            Step("Actions/Replace");
            Choose(card => card == entering);
            Step("LineupChangePopupUI/Ok");
            Assert.Same(entering, user.WaitFor<ChangeCheckPopupUI>().cardSmall.playerBase);
        }
    }

    sealed class BothLineups : TeamTour
    {
        protected override void Go()
        {
            Assert.Equal(2, TeamInfoTBL.GetData(team.teamTID)!.leagueID);
            // The option is on only while the page opens. The first Reorder then expects the order
            // with DH to change, so the page must have opened on that one.
            Config.OnWithoutDH(true);
            user.Press("MainMenuSceneUI/Team");
            Settle();
            Config.OnWithoutDH(false);
            Reorder(isDH: true);

            user.WaitFor<BatterLineupSceneUI>().OnClickDH();
            Reorder(isDH: false);
            Step("BatterLineupSceneUI/Starter1");
            Step("Actions/Replace");
            Assert.False(user.Sees("LineupChangePopupUI"));
            ToastPopupUI.Close(true);

            var before = Order(isDH: false);
            Step("BatterLineupSceneUI/Auto");
            Assert.Equal(Manage.Utility.GetString(114000024), user.WaitFor<AutoLineupPopupUI>().label_Note.text);
            // The first Auto has to change the order. The second finds it already arranged and
            // shows the other note.
            Step("AutoLineupPopupUI/Ok", () => !Order(isDH: false).SequenceEqual(before));
            Step("BatterLineupSceneUI/Auto");
            Assert.Equal(Manage.Utility.GetString(1911069), user.WaitFor<AutoLineupPopupUI>().label_Note.text);
            Step("AutoLineupPopupUI/Ok");
            Assert.Single(team.roster.GetLineupBatters(0), card => card.isPitcher);
        }

        static List<PlayerBase> Order(bool isDH) => isDH ? team.roster.GetLineupBatters() : team.roster.GetLineupBatters(0);

        void Reorder(bool isDH)
        {
            // Taken before the swap, to prove that the order not on the page stays as it was.
            // Batters 1 and 9 change places, so the card at index 8 must arrive at index 0.
            var other = Order(!isDH);
            var ninth = Order(isDH)[8];
            Step("BatterLineupSceneUI/Order");
            Step("Batter1/Card");
            Step("Batter9/Card");
            Step("BatterOrderChangePopupUI/Ok", () => Order(isDH)[0] == ninth);
            Assert.Equal(other, Order(!isDH));
        }
    }
}
