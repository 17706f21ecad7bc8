/*
 * Plays the versus hubs by pressing the controls of a client that is connected to a server. Steps
 * given to player.Do and player.Get run on the client, world.Server reaches into the server, and
 * world.Skip moves the time on. The tests change the server or the time and then check what the
 * screens make of it.
 */
using Server;
using Versus;
using static Tests.Driver.VersusHands;
using Player = Tests.Driver.Player;

namespace Tests.VersusPlay;

/// <summary>What the hubs do with a player's presses, and by themselves.</summary>
public class VersusScreenTests : WorldTest
{
    const int textNothingToClaim = 2001209;

    readonly Player player;
    readonly int accountID;

    public VersusScreenTests()
    {
        player = world.EnterLobby("one");
        accountID = player.Get(static () => UserInfo.Inst.accountID);
    }

    /// <summary>
    /// Looked up again at each use, since reopening or reloading can replace the scene.
    /// </summary>
    static VersusSimulSceneUI hub => user.WaitFor<VersusSimulSceneUI>();

    static void Step(string control)
    {
        user.Press(control);
        user.Settle();
    }

    [Fact]
    public void A_ticket_comes_back_on_the_open_hub_after_the_last_one_was_spent_and_the_selection_stays_marked()
    {
        player.Do(static () => user.OpenLeague());
        int id = accountID;
        // All five tickets are spent in one go by a copy of the rule with a cost of 5; the shared
        // rule keeps its own cost. The client's items are emptied separately below, so that both
        // sides count zero.
        world.Server(() => servers.Run((TicketRefills tickets) => tickets.Spend(tickets.call.me, TicketRule.league with { cost = 5 }), id));
        player.Do(static () =>
        {
            UserInfo.Inst.items.UseItem(TicketInfo.simulTicketItemTID, 5);
            user.OpenLeague();
            Step("Opponent2/Select");
            Step("VersusSimulSceneUI/Play");
            Assert.Contains(Manage.Utility.GetString(2000028), ScreenText.Describe());
            Step("MessagePopupUI/Ok");
        });
        world.Skip(TimeSpan.FromHours(2));
        player.Do(static () =>
        {
            user.Until("a ticket is back", static () => simul.ticketInfo.heldCount == 1);
            // Opponent2 is the second row and so has slot index 1. The selection made before the
            // popup must outlive the refill.
            Assert.Equal((1, true), (hub.selSlotIndex, user.Sees("Opponent2/Selected")));

            // New opponents: nobody is selected, and no ticket is spent on the one from before.
            Step("VersusSimulSceneUI/Reroll");
            Step("VersusAIRefreshPopupUI/Yes");
            Step("VersusSimulSceneUI/Play");
            Assert.Equal((-1, 1), (hub.gameIndex, simul.ticketInfo.heldCount));
            Assert.Contains(Manage.Utility.GetString(2000015), ScreenText.Describe());
        });
    }

    [Fact]
    public void The_hub_asks_for_new_opponents_when_all_three_are_played_and_claims_what_the_pass_has_earned()
    {
        int id = accountID;
        int[] played = player.Get(static () =>
        {
            user.OpenLeague();
            return simul.players.lstPlayer.Select(static p => p.gameIndex).ToArray();
        });
        world.Server(() =>
        {
            // Two wins are booked against each of the three on the server; the client takes them
            // in when it opens the league again.
            foreach (int opponent in played)
                servers.BookLeague(id, opponent, Versus.MatchResult.Win, Versus.MatchResult.Win);
        });
        player.Do(() =>
        {
            user.OpenLeague();
            Assert.All(simul.players.lstPlayer, p => Assert.True(!p.isPlayed && !played.Contains(p.gameIndex)));
            // Six wins at 25, and twice 5 and 10 for the stronger two.
            Assert.Equal((180, 2), (simul.seasonPass.exp, simul.seasonPass.rank));
            Assert.True(user.Sees("OpenPass/New"));
            Step("VersusSimulSceneUI/OpenPass");
            Step("SimulPassPopupUI/ClaimAll");
            Assert.Equal(2, user.WaitFor<Inven.RewardPopupUI>().rewards!.Count);
            Assert.Equal(2, simul.seasonPass.passRewards.Count(static reward => reward.stateFree == PassReward.State.Complete));
            Assert.False(user.Sees("OpenPass/New"));
            Step("RewardPopupUI/Ok");
            // Pressed without the settling in Step, so that the toast is looked for at once and
            // not after it may have gone.
            user.Press("SimulPassPopupUI/ClaimAll");
            user.AwaitToast(textNothingToClaim);
        });
    }

    [Fact]
    public void A_hub_counts_its_season_down_and_its_next_visit_begins_the_next_one()
    {
        player.Do(static () =>
        {
            user.OpenLeague();
            Step("VersusSimulSceneUI/OpenPass");
        });
        // The first call skips no time and the second three hours, so the texts differ only if the
        // label counts down.
        Assert.NotEqual(TimeLeft(), TimeLeft(after: TimeSpan.FromHours(3)));
        // A whole term leads from any day of a season into the next one.
        world.Skip(TimeSpan.FromDays(world.Server(static () => Calendar.daysPerTerm)));
        player.Do(static () =>
        {
            AppScene.Reload();
            user.WaitFor("SimulSeasonStartPopupUI");
            Assert.Equal((2, 5), (simul.seasonPass.season, simul.ticketInfo.heldCount));
            user.OpenRanked();
            user.WaitUntilGone("ActionWeekStartingUI");
        });
        int week = player.Get(static () => ranked.season);
        world.Skip(TimeSpan.FromDays(Calendar.daysPerWeek));
        player.Do(static () => AppScene.Reload());
        player.WaitFor("ActionWeekResultPopupUI");
        Assert.Equal(week + 1, player.Get(static () => ranked.season));

        // Needs the pass popup open over the hub, since it compares the labels of the two. The
        // wait of 0.6 seconds gives them time to be written again after the skip.
        string TimeLeft(TimeSpan after = default)
        {
            world.Skip(after);
            return player.Get(static () =>
            {
                user.Wait(0.6f);
                Assert.Equal(hub.label_RemainTime.text, user.WaitFor<SimulPassPopupUI>().label_RemainTime.text);
                return hub.label_RemainTime.text;
            });
        }
    }

    [Fact]
    public void The_wait_for_an_opponent_leaves_the_queue_when_it_is_cancelled_and_gives_up_after_a_minute()
    {
        player.Do(static () =>
        {
            user.OpenRanked();
            user.WaitUntilGone("ActionWeekStartingUI");
            Step("VersusActionSceneUI/Play");
            Step("ActionMatchingUI/Cancel");
            // One second past the time after which a lone player is given a manager: had he stayed
            // in the queue, he would be in a match and one ticket short.
            user.Wait(RankedQueue.secondsAlone + 1);
            Assert.Equal((true, 5), (user.Sees("VersusActionSceneUI"), VersusManager.Inst.action.ticketInfo.heldCount));

            int breaks = 0;
            // The popup is opened here without pressing Play, with a callback that counts how
            // often it gives up. After 59 seconds it is still open; after 61.5 it has closed and
            // called back exactly once.
            user.WaitFor<VersusSceneUI>().ActiveUI<ActionMatchingUI>(PopupType.ActionMatchingUI)!.Active(() => breaks++);
            user.Wait(59);
            Assert.Equal((0, true), (breaks, user.Sees("ActionMatchingUI")));
            user.Wait(2.5f);
            Assert.Equal((1, false), (breaks, user.Sees("ActionMatchingUI")));
        });
    }
}
