/*
 * Tests connections over real sockets: who is let in, who has to go, how turns are shared, what
 * happens to unsent data and how a session is resumed. Some tests use the servers of the base
 * class, which a client steps through its callback while it waits. Others pair a listener with a
 * Server.Connection of their own, so that nothing is received or flushed unless the test calls for
 * it.
 */
using System.Net;
using System.Net.Sockets;
using Bench;
using Engine;
using Net;
using static Net.GProtocol;

namespace Tests.ServerSide;

public class ConnectionTests : ServerTest
{
    /// <summary>
    /// Only connects. The greeting is left to the test, which may send a wrong one or none.
    /// </summary>
    BareClient Open() => new(SERVER_TYPE.GSERVER, servers.ports.game, () => servers.Step(1));

    /// <summary>For a connection that only the test itself handles.</summary>
    static Socket Listen()
    {
        var listener = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        // Port 0 lets the system choose a free one, which the callers read back from
        // LocalEndPoint.
        listener.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        // A connect is completed by the system before Accept is called, so one thread can make
        // both ends one after the other.
        listener.Listen();
        return listener;
    }

    static void WaitForEnd(BareClient client)
    {
        // The bound makes a connection that is never closed fail the test instead of hanging it.
        for (int i = 0; i < 1000 && !client.isClosed; i++)
            client.Pump();
        Assert.True(client.isClosed);
    }

    [Fact]
    public void The_servers_go_on_when_an_answer_cannot_be_sent()
    {
        using BareClient gone = NewPlayer("gone"),
            other = NewPlayer("other");
        // Shuts the sending side of the servers' own socket: the request still arrives, but its
        // answer fails. That may cost this one connection and must not disturb the other.
        servers.gameClients.First().socket.Shutdown(SocketShutdown.Send);
        gone.Send(new R_MAINMENU_LOAD());
        while (servers.connectionCount > 1)
            servers.Step(1);
        Assert.Equal(0, other.Ask(new R_USER_LOGIN()).result);
    }

    /// <summary>
    /// Sets one client who has greeted and merely says nothing beside those who greet wrongly, skip
    /// the greeting, stay silent or never finish a message. Only the first may stay.
    /// </summary>
    [Fact]
    public void Who_does_not_say_who_he_is_or_ends_no_message_has_to_go()
    {
        using BareClient idle = NewClient(),
            half = NewClient();
        half.SendRaw([50, 0]);
        using BareClient stranger = Open(),
            hasty = Open(),
            silent = Open(),
            slow = Open();
        Assert.False(stranger.Greet(Guid.NewGuid()));
        WaitForEnd(stranger);
        hasty.Send(new R_USER_LOGIN());
        WaitForEnd(hasty);
        // Never silent, and never done with its first packet.
        slow.SendRaw([255, 255]);
        Frames(600);
        // He has just sent something when the servers look again, but the packet is still not
        // complete, so this must not save him.
        slow.SendRaw([1]);
        servers.Step(1);
        Assert.Equal(1, servers.connectionCount);
        Assert.False(idle.isClosed);
        WaitForEnd(half);
        WaitForEnd(silent);
    }

    [Fact]
    public void A_machine_that_has_lost_its_line_is_given_up_within_a_minute()
    {
        using var client = NewPlayer("lost");
        Assert.InRange(Driver.LostLine.SecondsUntilNoticed(servers.gameClients.First().socket), 1, 60);
    }

    [Fact]
    public void Servers_that_stood_still_let_in_who_has_greeted_them_meanwhile()
    {
        // The first callback lets a minute pass at one stroke, and later ones add nothing.
        float silence = 60;
        using var client = new BareClient(
            SERVER_TYPE.GSERVER,
            servers.ports.game,
            () =>
            {
                World.Step(silence);
                silence = 0;
                servers.Step(1);
            }
        );
        // Has the connection accepted before the pause. The greeting then arrives during it, and
        // has to be read before the silence is judged.
        servers.Step(1);
        Assert.True(client.Greet());
    }

    [Fact]
    public void Who_asks_much_at_once_takes_turns_with_the_others()
    {
        using BareClient greedy = NewPlayer("1"),
            other = NewPlayer("2");
        var many = new MemoryStream();
        for (int i = 0; i < 3000; i++)
            many.Write(greedy.Frame((ushort)PROTOCOL_TYPE.R_USER_LOGIN, PACKET_ENCRYPT_TYPE.pET_NONE, []));
        // All 3000 requests go out in one piece, so they lie ready before the other player asks.
        greedy.SendRaw(many.ToArray());
        long before = servers.handled;
        Assert.Equal(0, other.Ask(new R_USER_LOGIN()).result);
        // Counts what was handled until the other one had his answer. Up to 500 is a fair share;
        // near 3000 would mean that he waited for the whole heap. The greedy one still gets all
        // his answers afterwards.
        Assert.InRange(servers.handled - before, 1, 500);
        for (int i = 0; i < 3000; i++)
            Assert.Equal(0, greedy.Get<A_USER_LOGIN>().result);
    }

    [Fact]
    public void Who_asks_for_slow_work_takes_turns_after_each_piece_of_it()
    {
        using var listener = Listen();
        using var client = new BareClient(SERVER_TYPE.GSERVER, ((IPEndPoint)listener.LocalEndPoint!).Port);
        using var connection = new Server.Connection(SERVER_TYPE.GSERVER, listener.Accept());
        var three = new MemoryStream();
        for (int i = 0; i < 3; i++)
            three.Write(client.Frame((ushort)PROTOCOL_TYPE.R_USER_LOGIN, PACKET_ENCRYPT_TYPE.pET_NONE, []));
        client.SendRaw(three.ToArray());
        for (int handled = 0; handled < 3; )
        {
            int before = handled;
            connection.Receive(
                (_, _) =>
                {
                    // Long enough to use up a turn, so each Receive handles exactly one of the
                    // three messages.
                    Thread.Sleep(20);
                    handled++;
                }
            );
            Assert.Equal(before + 1, handled);
            // Holds after the third message too: it says that the turn was cut short, not that
            // another message is certain to follow.
            Assert.True(connection.hasWaiting);
        }
    }

    /// <summary>A greeting is always heard, so what comes with it would never have to wait.</summary>
    [Fact]
    public void What_comes_with_a_greeting_waits_for_the_next_turn()
    {
        using var listener = Listen();
        using var client = new BareClient(SERVER_TYPE.GSERVER, ((IPEndPoint)listener.LocalEndPoint!).Port);
        using var connection = new Server.Connection(SERVER_TYPE.GSERVER, listener.Accept());
        var both = new MemoryStream();
        both.Write(client.Frame((ushort)PROTOCOL_SYSTEM.NET_CONNECT, PACKET_ENCRYPT_TYPE.pET_NONE, []));
        both.Write(client.Frame((ushort)PROTOCOL_TYPE.R_USER_LOGIN, PACKET_ENCRYPT_TYPE.pET_NONE, []));
        client.SendRaw(both.ToArray());
        int handled = 0;
        for (int turn = 1; turn <= 2; turn++)
        {
            connection.Receive(
                (from, _) =>
                {
                    // Accepts at the first message, as the servers do on a greeting. The login
                    // that arrived together with it must not be handled until the second Receive.
                    if (handled++ == 0)
                        from.Accept(new byte[16], 1);
                }
            );
            Assert.Equal(turn, handled);
        }
    }

    [Fact]
    public void Connections_that_never_sign_in_lock_nobody_out()
    {
        using var player = NewPlayer("player");
        using var founder = NewClient();
        // The founder has greeted but has no account yet. He must be spared like the signed-in
        // player, or nobody could finish founding a team in such a crowd.
        Assert.Equal(newAccount, founder.Ask(Login("founder")).result);
        var silent = new List<BareClient>();
        for (int i = 0; i < 1100; i++)
        {
            silent.Add(Open());
            // Lets the servers accept now and then, so that not too many connects are left
            // waiting.
            if (i % 50 == 0)
                servers.Step(1);
        }
        using var late = NewPlayer("late");
        // 1100 were opened, so more than a hundred silent ones have been let go, and there was
        // still room for the late player.
        Assert.InRange(servers.connectionCount, 900, 1000);
        Assert.Equal(0, player.Ask(new R_USER_LOGIN()).result);
        Assert.Equal(0, founder.Ask(new R_ACCOUNT_CREATE { teamTID = 1, nationTID = 1 }).result);
        silent.ForEach(static client => client.Dispose());
    }

    [Fact]
    public void A_crowd_that_only_stays_makes_room_and_a_household_does_not()
    {
        using var player = NewPlayer("player");
        using var guest = NewPlayer("guest");
        // Both places are taken by players from one address who have only just come, so the third
        // is turned away and neither of them is pushed out.
        servers.maxConnections = 2;
        using var third = Open();
        WaitForEnd(third);

        servers.maxConnections = 40;
        // With the two players, 38 more fill the 40 places exactly.
        var crowd = Enumerable.Range(0, 38).Select(i => NewPlayer($"stays {i}")).ToList();
        Frames(60);
        // The two ask something after the pause and the crowd does not, so one of the crowd has to
        // make room for the late player.
        Assert.Equal(0, player.Ask(new R_USER_LOGIN()).result);
        Assert.Equal(0, guest.Ask(new R_USER_LOGIN()).result);
        using var late = NewPlayer("late");
        Assert.Equal(40, servers.connectionCount);
        Assert.Equal(0, player.Ask(new R_USER_LOGIN()).result);
        Assert.Equal(0, guest.Ask(new R_USER_LOGIN()).result);
        crowd.ForEach(static client => client.Dispose());
    }

    [Fact]
    public void A_slow_reader_gets_all_and_one_who_never_reads_is_let_go()
    {
        using var listener = Listen();
        using var reader = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { ReceiveBufferSize = 4096 };
        reader.Connect(listener.LocalEndPoint!);
        // Small buffers on both sides hold less than one message, so data soon piles up in the
        // connection. The socket must not block, since the same thread also does the reading.
        var accepted = listener.Accept();
        (accepted.Blocking, accepted.SendBufferSize) = (false, 4096);
        using var connection = new Server.Connection(SERVER_TYPE.GSERVER, accepted);
        var news = Server.Connection.Pack(new E_BROADCAST_NOTICE { english = new('x', 5000) });

        var packets = new PacketStream();
        int taken = 0;
        // Flush runs after each round, also after those in which there was nothing to read, and so
        // sends on what did not fit before.
        for (int sent = 0; taken < 150; connection.Flush())
        {
            if (sent++ < 150)
                connection.Send(news);
            if (reader.Available == 0)
                continue;
            packets.Arrived(reader.Receive(packets.Room(5000)[..5000]));
            while (packets.Take(out _))
                taken++;
        }
        Assert.False(connection.hasUnsent);

        // From here on nobody reads. What is unsent may grow only so far, and then the connection
        // has to close itself.
        for (int i = 0; i < 1000 && !connection.isClosed; i++, connection.Flush())
            connection.Send(news);
        Assert.True(connection.isClosed);
    }

    [Fact]
    public void No_ticket_stands_in_the_log()
    {
        var lines = new List<string>();
        void Listen(LogLevel level, string text) => lines.Add(text);
        // Set before anyone signs in, so that the lines written about the login are looked through
        // as well.
        Engine.Log.written += Listen;
        using var peer = NewPlayer("1");
        int secret = peer.Ask(Login("1")).loginToken;
        using var stranger = NewClient();
        foreach (var client in new[] { peer, stranger })
        {
            // Both clients provoke log lines: first with a message that only servers send, then
            // with an encrypted one whose last byte has been changed.
            client.SendRaw(client.Frame((ushort)PROTOCOL_TYPE.A_MAIL_LIST, PACKET_ENCRYPT_TYPE.pET_NONE, []));
            byte[] damaged = client.Frame((ushort)PROTOCOL_TYPE.R_CHEAT_KEY, PACKET_ENCRYPT_TYPE.pET_AES, [1]);
            damaged[^1]++;
            client.SendRaw(damaged);
            WaitForEnd(client);
        }
        Engine.Log.written -= Listen;
        // Without this the test would also pass when nothing was logged at all.
        Assert.True(lines.Count >= 4);
        Assert.DoesNotContain(lines, line => new[] { secret, peer.token, stranger.token }.Any(n => line.Contains(n.ToString())));
    }

    [Fact]
    public void A_session_goes_on_with_its_ticket_and_with_no_other()
    {
        using var first = NewPlayer("1");
        var login = first.Ask(Login("1"));
        using var second = NewClient();
        // One value is wrong at a time, first the ticket and then the account. Neither attempt may
        // sign the client in, and neither spoils the ticket for the right one.
        Assert.Equal(1, Resume(second, first.token, login.accountID, login.loginToken + 1));
        Assert.Equal(1, Resume(second, first.token, login.accountID + 1, login.loginToken));
        Assert.Equal(Server.Reason.NotSignedIn, second.Ask(new R_USER_LOGIN()).result);
        Assert.Equal(0, Resume(second, first.token, login.accountID, login.loginToken));
        Assert.Equal(0, second.Ask(new R_USER_LOGIN()).result);
        // A ticket is good for once.
        using var third = NewClient();
        Assert.Equal(1, Resume(third, first.token, login.accountID, login.loginToken));

        // The first byte of the reply is the result: 0 when the session goes on, 1 when it is
        // refused.
        static int Resume(BareClient client, int gameToken, int account, int loginToken) =>
            client.Resume(gameToken, account, loginToken).ReadByte();
    }
}
