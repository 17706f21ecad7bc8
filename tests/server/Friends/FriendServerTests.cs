/*
 * Tests the rules of friend requests with two players and the managers that the computer plays.
 * The constructor logs both players in and finds their accounts by name, and the small helpers
 * send one request each and return its result or its rows. Some friendships and requests are
 * written straight into the database, where asking for each would take too long or meet another
 * limit. Managers answer later by a timer, so those tests skip a minute.
 */
using Bench;
using Server;
using static Net.GProtocol;
using static Net.GProtocol.FriendRefusal;

namespace Tests.ServerSide;

/// <summary>What the server refuses, whatever a client sends.</summary>
public class FriendServerTests : ServerTest
{
    readonly BareClient one,
        two;
    readonly int oneID,
        twoID;
    readonly int[] managers;

    public FriendServerTests()
    {
        UseRealTables();
        (one, two) = (NewPlayer("one"), NewPlayer("two"));
        (oneID, twoID) = (Search("Manager1").user.accountID, Search("Manager2").user.accountID);
        // The ranges below take managers from separate parts of this list, so that friends,
        // requests and refusals don't mix.
        managers = [.. Managers.All(servers.db).Select(static manager => manager.id)];
    }

    A_FRIEND_SEARCH Search(string name) => one.Ask(new R_FRIEND_SEARCH { userName = name });

    static byte Request(BareClient from, int to) => from.Ask(new R_FRIEND_REQUEST { nFriendUserKey = to }).result;

    static byte Confirm(BareClient by, int sender) => by.Ask(new R_FRIEND_CONFIRM { nFriendUserKey = sender }).result;

    static int[] Friends(BareClient of) => [.. of.Ask(new R_FRIEND_LIST()).friends.Select(static row => row.accountID)];

    [Fact]
    public void Nobody_becomes_a_friend_or_an_opponent_without_his_word()
    {
        // Neither oneself nor an account that doesn't exist can be asked.
        Assert.Equal([Reason.Wrong, Reason.Wrong], new[] { Request(one, oneID), Request(one, -5) });
        Assert.Equal(notFound, Confirm(one, twoID));
        Assert.Equal([0, alreadyAsked], new[] { Request(one, twoID), Request(one, twoID) });
        // The sender can't confirm his own request; that is up to the other one.
        Assert.Equal(notFound, Confirm(one, twoID));
        Assert.Equal(notFound, one.Ask(new GX.R_EXERCISE_MATCH_CREATE { nUserKey = twoID }).result);
        Assert.Empty(Friends(one));

        // A request to somebody who has already asked counts as a yes, so both are friends at once
        // and the second try finds them so.
        Assert.Equal([0, alreadyFriends], new[] { Request(two, oneID), Request(two, oneID) });
        Assert.Equal(
            [
                [twoID],
                [oneID],
            ],
            new[] { Friends(one), Friends(two) }
        );
        // The request that was answered in this way must not go on waiting.
        Assert.Empty(two.Ask(new R_FRIEND_CONFIRM_LIST()).users);
        // A name has to match as a whole: neither a beginning nor a wildcard of SQL may find
        // anybody, and a quote must not end the query.
        foreach (string name in new[] { "", "%", "Manager", "\uFFFE", "' OR 1 --" })
            Assert.Equal(notFound, Search(name).result);
    }

    [Fact]
    public void A_manager_answers_while_the_user_waits_also_after_a_restart()
    {
        Assert.Equal(0, Request(one, managers[0]));
        Restart();
        var back = NewClient();
        Assert.Equal(0, back.Ask(Login("one")).result);
        // The restart took the timer of the answer with it, and the login alone doesn't make the
        // friendship yet.
        Assert.False(HasFriend());

        Calendar.Skip(TimeSpan.FromMinutes(1));
        servers.Step(1);
        Assert.True(HasFriend());

        bool HasFriend() => servers.db.Any($"SELECT 1 FROM friend WHERE account = {oneID}");
    }

    [Fact]
    public void Each_list_keeps_its_limit()
    {
        Assert.Equal(0, Request(two, oneID));
        // With 49 friends there is room for one more, while the request of the second player waits
        // and 30 of his own go out. The next, to managers[130], is one too many.
        foreach (int id in managers[..49])
            FriendHands.Befriend(servers.db, oneID, id);
        Assert.All(managers[100..130], id => Assert.Equal(0, Request(one, id)));
        Assert.Equal(tooManySent, Request(one, managers[130]));
        var offered = one.Ask(new R_FRIEND_RECOMMEND_LIST()).users.ConvertAll(static row => row.accountID);
        // None of the offered may be a player of this test, a friend or somebody already asked.
        // Except also drops doubles, so these are ten different accounts.
        Assert.Equal(10, offered.Except([oneID, twoID, .. managers[..49], .. managers[100..130]]).Count());
        // This one's list is filled before he answers.
        Assert.Equal(0, Request(two, managers[140]));
        foreach (int id in managers[150..200])
            FriendHands.Befriend(servers.db, managers[140], id);

        // The timers end with the servers; the answers come all the same, as far as there is room.
        Restart();
        Calendar.Skip(TimeSpan.FromMinutes(1));
        var (first, second) = (NewClient(), NewClient());
        first.Ask(Login("one"));
        second.Ask(Login("two"));
        // Of the 30 managers asked, one finds room: 49 + 1 = 50. The second player has none, since
        // the one he asked had 50 friends before he could answer.
        Assert.Equal((50, 0), (Friends(first).Length, Friends(second).Length));
        // With the list full, the other 29 requests are gone as well.
        Assert.Empty(first.Ask(new R_FRIEND_REQUEST_LIST()).users);
        Assert.Equal([ownListFull, ownListFull], new[] { Confirm(first, twoID), Request(first, managers[200]) });
        // A confirmation that was refused leaves the request in place, so it can be answered once
        // there is room.
        Assert.Single(first.Ask(new R_FRIEND_CONFIRM_LIST()).users);
        Assert.Equal(otherListFull, Request(second, oneID));

        // The refused request above left no row, so this manager has exactly 30 waiting and the
        // next one is refused.
        foreach (int id in managers[..30])
            servers.db.Run($"INSERT INTO friend_request VALUES ({id}, {managers[200]}, NULL)");
        Assert.Equal(tooManyReceived, Request(second, managers[200]));
    }
}
