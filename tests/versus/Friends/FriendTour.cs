/*
 * Walks through the friend screens and takes a picture at each stop. Go runs the steps in a fixed
 * order, because each builds on the one before: Requests fills the friend list, Invitation and
 * LiveSetUp use the friend at its top, and SimulatedSetUp leaves a set-up open whose match data
 * RewardPage needs. The server is reached directly through servers to add friends and to push an
 * invitation, so no second client takes part. The two classes at the end run the same tour, once
 * as a test and once for its pictures.
 */
using Friend;
using Friend.UIs;
using Net;
using Server;
using Tests.VersusPlay;
using static Tests.Driver.FriendHands;
using Page = Friend.SceneType;

namespace Tests.FriendPlay;

/// <summary>The four tabs, empty and filled, and the set-up of a game against computer managers.</summary>
public sealed class FriendTour : Tour
{
    /// <summary>
    /// Prepare has to set this before Go runs, as Requests and Invitation reach the server through
    /// it.
    /// </summary>
    static Servers servers = null!;

    static int account => UserInfo.Inst.accountID;

    public override void Prepare(Servers servers, int account) => FriendTour.servers = servers;

    protected override void Go()
    {
        user.OpenFriends();
        Look("no-friends");
        Requests();
        Invitation();
        LiveSetUp();
        SimulatedSetUp();
        RewardPage(300, "reward");
        RewardPage(0, "no-reward");
    }

    void Requests()
    {
        user.OpenTab(Page.FriendInvite);
        Look("find");
        user.Press("Friend/Add");
        Look("ask");
        user.Press("MessagePopupUI/Ok");
        user.Settle();
        user.OpenTab(Page.InviteSentList);
        Look("sent");
        // This comes after the picture of the sent request, because AddCompany first deletes all
        // requests and friendships.
        servers.Run((Probe p) => AddCompany(p.db, p.me.id), account);
        user.OpenTab(Page.InviteRecvList);
        // A toast still on the screen would get into the picture.
        user.WaitUntilGone("ToastPopupUI");
        Look("received");
        user.OpenTab(Page.FriendList);
        Look("friends");
        CheckOrder();
    }

    /// <summary>It begins with who was here last.</summary>
    void CheckOrder()
    {
        // Flips between 1 and 0 with each call, so every choice really changes the order; the
        // first call picks Item 1.
        int option = 0;
        ListOrders.Check<User.Friend>(
            "friends by absence",
            () => user.Choose("Users/Order", $"Item {option = 1 - option}"),
            static () =>
                [
                    .. Engine
                        .World.FindAll<FriendItemUI>()
                        .OrderByDescending(static row => row.transform.position.Y)
                        .Select(static row => row.friend!),
                ],
            User.Friend.Compare,
            turns: true
        );
        // The check may end on either order. The steps that follow need this one, with those who
        // are online at the top.
        user.Choose("Users/Order", "Item 0");
    }

    static void AddCompany(Db db, int me)
    {
        db.Run($"DELETE FROM friend_request");
        db.Run($"DELETE FROM friend");
        // Taking ids divisible by 7 gives the same mixed choice of managers on each run, split
        // into online and offline.
        var managers = Managers.All(db).Select(static manager => manager.id).Where(static id => id % 7 == 0).ToLookup(Managers.IsOnline);
        // Three who are online and eight who are not make eleven friends, enough for both kinds of
        // set-up.
        foreach (int id in managers[true].Take(3).Concat(managers[false].Take(8)))
            Befriend(db, me, id);
        // Requesters come from the other end of the offline managers, so with eleven or more of
        // those nobody is both friend and requester.
        foreach (int id in managers[false].TakeLast(3))
            db.Run($"INSERT INTO friend_request VALUES ({id}, {me}, NULL)");
    }

    void Invitation()
    {
        var host = friendMgr.userGroup.friends[0];
        var invite = new GProtocol.InviteInfo
        {
            userKey = host.userKey,
            userName = host.userName,
            teamTID = host.teamTID,
            countRule = Match.BallCountRule.FullCount,
            playInning = 9,
            svrAdress = "",
        };
        // The invitation is pushed by the server itself; the named host knows nothing of it. It is
        // only looked at and declined.
        servers.Run((Probe p) => p.Push(account, new GProtocol.GX.E_EXERCISE_INVITE { invite = invite }), account);
        user.WaitFor("FriendMatchingUI");
        // Nothing that the player did has opened it.
        Look("invited", isRepeatable: false);
        user.Press("FriendMatchingUI/Decline");
        user.WaitUntilGone("ToastPopupUI");
    }

    void LiveSetUp()
    {
        user.Press("Friend/Play");
        user.WaitFor("SetUp");
        Look("set-up");
        user.Press("SetUp/Mode");
        Look("modes");
        // The items of the list are named by the number of the mode, not by their place.
        user.Press($"Item {(int)MatchMode._09_FullCount}");
        user.Settle();
        user.Press("SetUp/Invite");
        Look("inviting");
        // The computer manager accepts and gets ready on his own, but only after a while.
        user.Until("the guest is ready", static () => friendMgr.matchInfo!.isAwayReady);
        user.WaitUntilGone("ToastPopupUI");
        user.Press("Host/Starter");
        Look("starters");
        user.Press("Item 4");
        Look("ready", isRepeatable: false);
        Back();
        user.WaitFor("FriendListSceneUI");
    }

    void SimulatedSetUp()
    {
        // The other order brings somebody who is offline to the top, and the next press takes the
        // first row.
        user.Choose("Users/Order", "Item 1");
        user.Press("Friend/Play");
        user.WaitFor("SetUp");
        Look("set-up-offline");
    }

    /// <summary>Without a match there is no result page, so the reward comes at once.</summary>
    void RewardPage(int gold, string screen)
    {
        var dataMgr = friendMgr.matchInfo!.dataMgr;
        var reward = new MatchReward(dataMgr);
        dataMgr.Destroy();
        reward.SetGainMoney(MoneyType.Gold, gold);
        // Without gold the second amount of experience is 0 as well, while the 90 remain, so the
        // page still has a reward to show.
        reward.SetGainUserExp(90, gold > 0 ? 40 : 0);
        dataMgr.gameReward.SetReward(reward);
        // The scene is sent to the result page directly, so no game has to be played for the
        // picture.
        user.WaitFor<FriendScene>().OnChange(Page.MatchResult);
        Assert.True(user.Sees("Rewards/Reward"));
        Look(screen);
        user.Press("Rewards/Next");
        user.WaitFor("FriendListSceneUI");
    }
}

public class FriendTourTests : TourTest<FriendTour>;

public class FriendPictures : TourPictures<FriendTour>;
