/*
 * Checks how the servers share their work between machines, told apart by the address a client
 * connects from. NewPlayer makes clients of this machine, NewPlayerElsewhere one with the second
 * loopback address. The nested handlers, put in by Features.Include once the players are logged
 * in, make a main menu request slow or have it close other clients. The servers run only when they
 * are stepped, by the test itself or by a client that waits for an answer, so a test can pile up
 * messages before one is handled.
 */
using Bench;
using Engine;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.ServerSide;

/// <summary>What one machine may cost the players on others.</summary>
public sealed class OtherMachineTests : ServerTest
{
    /// <summary>Longer than one machine may take of a step.</summary>
    sealed class SlowLobby : Handlers
    {
        /// <summary>
        /// The sleep holds the thread that handles the message, so nobody else is served during
        /// these 30 ms.
        /// </summary>
        protected internal override void CatchUp(Account who) => Thread.Sleep(30);
    }

    sealed class Bully : Handlers
    {
        /// <summary>
        /// ToList takes down who is to be closed before the first one is, so a change to
        /// gameClients by Close cannot upset the loop.
        /// </summary>
        protected internal override void CatchUp(Account who) =>
            call.servers.gameClients.Where(client => client.account != who.id).ToList().ForEach(static client => client.Close());
    }

    BareClient NewPlayerElsewhere(string player)
    {
        // The socket needs the second address, so a test that calls this must be an
        // OtherMachineFact.
        var client = new BareClient(SERVER_TYPE.GSERVER, servers.ports.game, () => servers.Step(1), OtherMachine.address);
        Assert.True(client.Greet());
        Assert.Equal(newAccount, client.Ask(Login(player)).result);
        Assert.Equal(0, client.Ask(new R_ACCOUNT_CREATE { teamTID = 1, nationTID = 1 }).result);
        return client;
    }

    [OtherMachineFact]
    public void Dear_requests_over_many_connections_hold_up_no_other_machine_and_nobody_for_ever()
    {
        // All in all 50 slow requests of 30 ms wait, at least 1.5 s of work in front of anybody
        // served in order of arrival.
        const int connections = 10,
            requestsOfEach = 5;
        var greedy = Enumerable.Range(0, connections).Select(i => NewPlayer($"greedy {i}")).ToList();
        using BareClient neighbour = NewPlayer("neighbour"),
            elsewhere = NewPlayerElsewhere("elsewhere");
        using var slow = Features.Include<SlowLobby>();
        for (int i = 0; i < requestsOfEach; i++)
            greedy.ForEach(static client => client.Send(new R_MAINMENU_LOAD()));

        // At most 5 messages may be handled up to his answer, his own included, though ten
        // connections have requests waiting.
        Assert.InRange(HandledUntilAnswered(elsewhere), 1, connections / 2);
        // He shares the time of his machine, and has his turn when all others have had theirs.
        Assert.InRange(HandledUntilAnswered(neighbour), 1, connections * 2);
        greedy.ForEach(static client => client.Dispose());

        long HandledUntilAnswered(BareClient client)
        {
            // Counted in messages and not in time, so the speed of the system does not decide the
            // result.
            long before = servers.handled;
            Assert.Equal(0, client.Ask(new R_USER_NAME_CHECK { accountName = "Somebody" }).result);
            return servers.handled - before;
        }
    }

    /// <summary>So do the sides of a match that is called off.</summary>
    [OtherMachineFact]
    public void Who_is_closed_while_his_message_waits_loses_only_his_own_connection()
    {
        using BareClient one = NewPlayer("one"),
            two = NewPlayerElsewhere("two");
        using var bully = Features.Include<Bully>();
        // Works off what the logins left, so that the two requests below are the next to be
        // handled.
        while (servers.Step()) { }
        one.Send(new R_MAINMENU_LOAD());
        two.Send(new R_MAINMENU_LOAD());
        // Whichever request is handled first closes the other client, whose message still waits.
        // The loop ends only if the one who was served stays connected and the other is gone.
        while (servers.connectionCount > 1)
            servers.Step(1);
    }

    /// <summary>The rest of his message has come, but another one of his machine is handled first.</summary>
    [Fact]
    public void Who_has_to_wait_for_his_turn_is_not_taken_for_silent()
    {
        // Whoever's turn it is, one of the halves comes after a dear request.
        using BareClient greedy = NewPlayer("greedy"),
            half = NewPlayer("half"),
            greedyToo = NewPlayer("greedy too"),
            otherHalf = NewPlayer("other half");
        using var slow = Features.Include<SlowLobby>();
        var request = half.Frame((ushort)PROTOCOL_TYPE.R_USER_LOGIN, PACKET_ENCRYPT_TYPE.pET_NONE, []);
        // One byte is the start of a message, so both clients now owe the servers the rest.
        half.SendRaw(request[..1]);
        otherHalf.SendRaw(request[..1]);
        // The single bytes must be read before time moves on, or there would be no unfinished
        // message to wait for.
        while (servers.Step()) { }
        World.Step(60);
        greedy.Send(new R_MAINMENU_LOAD());
        greedyToo.Send(new R_MAINMENU_LOAD());
        half.SendRaw(request[1..]);
        otherHalf.SendRaw(request[1..]);
        // Each must still get his answer; a client closed as silent would get none, and Get would
        // throw.
        Assert.Equal((0, 0), (half.Get<A_USER_LOGIN>().result, otherHalf.Get<A_USER_LOGIN>().result));
    }

    [OtherMachineFact]
    public void News_without_end_is_refused_for_a_moment_but_not_within_one_machine()
    {
        UseRealTables();
        using BareClient player = NewPlayer("player"),
            neighbour = NewPlayer("neighbour"),
            elsewhere = NewPlayerElsewhere("elsewhere");
        int id = player.Get<E_LOAD_USERDATA>().accountID;
        // The greatest of all results is 0, so none of the 300 requests was refused.
        Assert.Equal(0, Enumerable.Range(0, 150).Max(_ => AskAndWithdraw(neighbour)));
        // From the other machine at least one of the 300 is refused with NotNow, and no result is
        // a greater number.
        Assert.Equal(Reason.NotNow, Enumerable.Range(0, 150).Max(_ => AskAndWithdraw(elsewhere)));
        // Each request was withdrawn at once, so none is left for the player to confirm.
        Assert.Empty(player.Ask(new R_FRIEND_CONFIRM_LIST()).users);
        Frames(100);
        Assert.Equal(0, AskAndWithdraw(elsewhere));

        // Gives the greater result of the pair, so a refusal of either the request or its
        // withdrawal shows.
        byte AskAndWithdraw(BareClient from) =>
            Math.Max(
                from.Ask(new R_FRIEND_REQUEST { nFriendUserKey = id }).result,
                from.Ask(new R_FRIEND_CANCEL_REQUEST { nFriendUserKey = id }).result
            );
    }
}
