/*
 * Runs friend requests and recommendations through real clients and a server inside a test world.
 * The first test sends the same request three times, so that it can be withdrawn, declined and
 * accepted in turn, and watches the badges on both sides. It then moves the world's clock to check
 * how absence is shown. The second works with one client and the computer managers, and covers the
 * cool-down, refused searches and the limits of the absence texts. Delegates given to a player run
 * as that client, so user and friendMgr inside them are that client's own.
 */
using Friend.UIs;
using Server;
using Tests.VersusPlay;
using static Tests.Driver.FriendHands;
using Page = Friend.SceneType;
using Player = Tests.Driver.Player;

namespace Tests.FriendPlay;

/// <summary>Real clients find, add and remove each other.</summary>
public class FriendListTests : WorldTest
{
    static string[] Names(Friend.Group group) => [.. group.friends.Select(static friend => friend.userName)];

    /// <summary>
    /// The friend list is opened first so that the invite tab is entered anew, also when the client
    /// already stands on it, as on the third call. The name is typed with spaces around it, which
    /// the search must ignore.
    /// </summary>
    static void AskSecondManager(Player player) =>
        player.Do(static () =>
        {
            user.OpenTab(Page.FriendList);
            user.OpenTab(Page.FriendInvite);
            user.Search(" manager2 ");
            Assert.Equal(["Manager2"], Names(friendMgr.tempGroup));
            user.Confirm("Friend/Add");
            user.AwaitToast(4010031, "Manager2");
            // Once asked, the manager can't be asked again from here and is not among the
            // recommendations.
            Assert.False(user.Sees("Friend/Add") || friendMgr.saveGroup.Exists("Manager2"));
        });

    [Fact]
    public void A_request_is_withdrawn_declined_and_accepted_and_the_badges_follow()
    {
        var (one, two) = (world.EnterLobby("one"), world.EnterLobby("two", 2));
        one.Do(static () => user.OpenFriends());
        AskSecondManager(one);
        // The second client has opened nothing; the badge must reach him from the server.
        two.WaitFor("Friends/New");
        one.Do(static () =>
        {
            user.OpenTab(Page.InviteSentList);
            user.Confirm("Friend/Withdraw");
            user.WaitFor("Users/Empty");
        });
        two.WaitUntilGone("Friends/New");

        AskSecondManager(one);
        two.Do(static () =>
        {
            user.OpenFriends();
            user.OpenTab(Page.InviteRecvList);
            Assert.True(user.Sees("Tab/New"));
            user.Confirm("Friend/Decline");
            Assert.False(user.Sees("Tab/New") || user.Sees("Friend/Accept"));
        });

        AskSecondManager(one);
        two.Do(static () =>
        {
            // He still stands on the received requests since he declined, so he goes to another
            // tab and back to load the new one.
            user.OpenTab(Page.FriendList);
            user.OpenTab(Page.InviteRecvList);
            user.Confirm("Friend/Accept");
            Assert.Equal(["Manager1"], Names(friendMgr.userGroup));
        });
        one.Do(static () =>
        {
            user.WaitFor("Tab/New");
            user.OpenTab(Page.FriendList);
            // Opening the tab counts as having seen the news, so its badge goes.
            Assert.False(user.Sees("Tab/New"));
            Assert.Equal(Manage.Utility.GetString(4010009), user.Read("Friend/Seen"));
            user.Press("Friend/Roster");
            user.Press("UserRosterPopupUI/Close");
        });

        // These five minutes pass while both are connected and must not count as absence. If they
        // did, the text below would say 6 minutes instead of 1.
        world.Skip(TimeSpan.FromMinutes(5));
        two.Do(static () => user.Wait(0.5f));
        world.Leave(two);
        one.Do(static () => user.Wait(0.5f));
        // Whole minutes are shown, rounded down, so 90 seconds give 1.
        world.Skip(TimeSpan.FromSeconds(90));
        one.Do(static () =>
        {
            string minuteAgo = Manage.Utility.GetStringFormat(4010011, 1);
            // Leaving the friend list and coming back makes it show the new absence.
            user.OpenTab(Page.InviteSentList);
            user.OpenTab(Page.FriendList);
            Assert.Equal(minuteAgo, user.Read("Friend/Seen"));
            user.Confirm("Friend/Remove");
            user.WaitFor("Users/Empty");
        });
        // The query joins both tables, so a leftover friendship fails the test just as a leftover
        // request does.
        Assert.False(world.Server(static () => db.Any($"SELECT 1 FROM friend UNION SELECT 1 FROM friend_request")));
    }

    [Fact]
    public void Recommendations_cool_down_and_a_computer_manager_accepts_within_a_minute() =>
        world
            .EnterLobby("one")
            .Do(static () =>
            {
                user.OpenFriends();
                user.OpenTab(Page.FriendInvite);
                var first = Names(friendMgr.saveGroup);
                Assert.Equal(10, first.Length);
                Assert.True(user.Sees("Users/CoolDown") && !user.Sees("Users/Others"));
                user.OpenTab(Page.FriendList);
                user.OpenTab(Page.FriendInvite);
                // Changing tabs must not be a way round the cool-down: the same ten names come
                // back in the same order.
                Assert.Equal(first, Names(friendMgr.saveGroup));

                // Each name is refused with its own toast: nothing typed, the player's own name,
                // one from the recommendations, and one that nobody has. The input field must have
                // the focus again after each.
                foreach (var (name, toast) in new[] { ("", 4010024), ("Manager1", 4010034), (first[3], 4010046), ("No body", 4010025) })
                {
                    user.Search(name);
                    user.AwaitToast(toast);
                    user.Until("typing goes on", static () => Engine.InputField.focused?.gameObject.name == "Wanted");
                }
                // In capitals his own name gets through the search and is offered, and only the
                // request itself is refused. The button goes all the same.
                user.Search("MANAGER1");
                user.Press("FriendInviteSceneUI/Search");
                user.Press("Friend/Add");
                user.AwaitToast(4010048);
                Assert.False(user.Sees("Friend/Add"));

                // The longer limit covers the wait for the cool-down and, further down, the one
                // for the manager's answer.
                user.timeoutSeconds = 60;
                user.Until("the cool-down is over", static () => friendMgr.saveGroup.expired);
                user.Press("Users/Others");
                user.Settle();
                Assert.NotEqual(first, Names(friendMgr.saveGroup));
                user.Confirm("Friend/Add");
                user.WaitFor("Tab/New");
                user.OpenTab(Page.FriendList);
                // The new friend carries the computer managers' prefix, so it was one of them who
                // accepted.
                Assert.StartsWith(Managers.namePrefix, Assert.Single(Names(friendMgr.userGroup)));

                (int seconds, int text, int shown)[] absences =
                [
                    (59, 4010010, 59),
                    (60, 4010011, 1),
                    (3599, 4010011, 59),
                    (86399, 4010012, 23),
                    (86400, 4010013, 1),
                ];
                // The pairs lie on both sides of each change of unit, and the number is rounded
                // down: 3599 seconds are 59 minutes, 86399 are 23 hours, and one second more is 1
                // day.
                foreach (var (seconds, text, shown) in absences)
                    Assert.Equal(Manage.Utility.GetStringFormat(text, shown), FriendItemUI.GetConnectStateText(seconds));
            });
}
