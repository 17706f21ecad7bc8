/*
 * Runs the client's NetworkManager against three fake servers on local sockets. Step moves the
 * client by a frame and then lets the servers read and answer. The test class is itself the
 * INetworkAction, so what the network tells the game lands in calls, while packets given to the
 * callback land in received and what a server read in its batches. A test connects, sends or
 * breaks something, steps until a condition holds and compares these lists. The manager, the locks
 * and the panels are static, so Dispose has to clear them for the next test.
 */
using System.Net;
using System.Net.Sockets;
using Engine;
using Net;

namespace Tests.NetLayer;

/// <summary>The client's network against servers that do what each test asks.</summary>
public class NetworkTests : EngineTest, INetworkAction
{
    readonly FakeServer game = new(SERVER_TYPE.GSERVER),
        match = new(SERVER_TYPE.ASERVER),
        club = new(SERVER_TYPE.CSERVER);
    readonly List<string> calls = [],
        received = [];
    readonly MessagePopupUI popup;
    readonly WaitingUI waiting;

    static NetworkManager net => NetworkManager.Inst;

    public NetworkTests()
    {
        popup = MessagePopupUI.main = Panel<MessagePopupUI>();
        waiting = WaitingUI.main = Panel<WaitingUI>();
        ServerPorts.current = new(0, 0, 0, 0);
        net.Initialize(this);
        foreach (var server in new[] { game, match, club })
            net.UpdateAddress(server.server, "127.0.0.1", (ushort)server.port);
        // The tag is noted before the body is read, so a packet whose reader throws still counts
        // as received. The two readers are called because tests depend on them: the login's
        // releases its lock, the cheat key's fails on a short body.
        net.RegistRecvCallback(
            (tag, reader) =>
            {
                received.Add(tag.ToString());
                if (tag == PROTOCOL_TYPE.A_USER_LOGIN)
                    GProtocol.OnRecv_A_USER_LOGIN(reader);
                if (tag == PROTOCOL_TYPE.A_CHEAT_KEY)
                    GProtocol.OnRecv_A_CHEAT_KEY(reader, out _, out _);
                return true;
            }
        );
    }

    /// <summary>
    /// The object is switched off before the panel is added, so that a popup counts as open only
    /// once the network has opened it.
    /// </summary>
    static T Panel<T>()
        where T : UIBase, new()
    {
        var made = new GameObject(typeof(T).Name);
        made.SetActive(false);
        return made.AddComponent<T>();
    }

    /// <summary>
    /// The client goes first: a server can read in the same step what the client sent, but its
    /// answer reaches the client in the next step at the earliest.
    /// </summary>
    void Step()
    {
        ScreenUser.Frame();
        game.Step();
        match.Step();
        club.Step();
    }

    /// <summary>
    /// The condition is tried before the first step, so one that already holds costs no frame. The
    /// limit turns an endless wait into a failure.
    /// </summary>
    void StepUntil(Func<bool> condition)
    {
        for (int i = 0; !condition(); i++)
        {
            Assert.True(i < 5000, "it did not happen in time");
            Step();
        }
    }

    /// <summary>
    /// A refused connection leaves the flag false and fails in StepUntil. The batches are cleared
    /// so that NET_CONNECT does not show up in what a test compares.
    /// </summary>
    void Connect(FakeServer to)
    {
        bool connected = false;
        net.ConnectToServerEx(r => connected = r.bResult, to.server);
        StepUntil(() => connected);
        to.batches.Clear();
    }

    /// <summary>
    /// Null stands for R_MAIL_LIST, which goes to the game server; a value is a message for the
    /// match server. So one call can mix the two in a chosen order.
    /// </summary>
    void Queue(params PROTOCOL_TYPE_AX?[] messages)
    {
        foreach (var type in messages)
        {
            var writer = type is { } m
                ? net.PacketEx(m, PACKET_ENCRYPT_TYPE.pET_NONE)
                : net.PacketEx(PROTOCOL_TYPE.R_MAIL_LIST, PACKET_ENCRYPT_TYPE.pET_NONE);
            writer.SendPacket(false);
        }
    }

    void INetworkAction.GoToMenuScene() => calls.Add("menu");

    void INetworkAction.OnRequestsLost(SERVER_TYPE server, List<Packet.Tag> requests) =>
        calls.Add($"{server} lost {string.Join(' ', requests)}");

    void INetworkAction.GoToLoginScene(bool force) => calls.Add($"login {force}");

    void INetworkAction.OnBreakGamePlay() => calls.Add("break");

    void INetworkAction.OnReconnectMode(Action? reconnect) => calls.Add("reconnect");

    void INetworkAction.OnPacketDisorder() => calls.Add("disorder");

    /// <summary>
    /// Keeps the second line of the text, which names the exception's type; the rest would differ
    /// from run to run.
    /// </summary>
    void INetworkAction.OnException(string text) => calls.Add(text.Split('\n')[1]);

    /// <summary>A match that is only watched has nothing to send, and would stand still for ever.</summary>
    [Fact]
    public void A_relay_that_the_line_no_longer_reaches_is_given_up_within_a_minute()
    {
        Connect(match);
        Assert.InRange(Driver.LostLine.SecondsUntilNoticed(net.Slot(match.server)!.socket), 1, 60);
    }

    [Fact]
    public void A_request_is_locked_and_waited_for_until_its_answer()
    {
        Connect(game);
        Assert.True(GProtocol.OnSend_R_USER_LOGIN().isOK);
        // The first send holds the lock, so this one is turned away with one error and does not
        // raise activeCount.
        Assert.True(GProtocol.OnSend_R_USER_LOGIN().isLocked);
        Assert.Single(TakeErrors());
        Assert.Equal(1, waiting.activeCount);
        StepUntil(() => game.batches.Count > 0);
        Assert.Equal(["R_USER_LOGIN"], game.batches.Single());

        // A refusal releases it as well.
        game.Send(PROTOCOL_TYPE.A_USER_LOGIN, 7);
        StepUntil(() => received.Count == 1);
        Assert.Equal(0, waiting.activeCount);
        Assert.True(GProtocol.OnSend_R_USER_LOGIN().isOK);
        Packet.Unlock(PROTOCOL_TYPE.R_USER_LOGIN);
    }

    [Fact]
    public void What_no_packet_can_hold_is_refused_and_leaves_no_lock()
    {
        // 70000 is more than 16 bits can count (65535). 32767 is below that, and yet such a name
        // must be refused too.
        Assert.True(GProtocol.OnSend_R_CHEAT_KEY(new string('x', 70000)).isFailed);
        Assert.True(GProtocol.OnSend_R_USER_NAME_CHECK(new string('x', 32767)).isFailed);
        Assert.Equal(0, waiting.activeCount);
        Assert.NotEmpty(TakeErrors());
        // This is the same message as the first refused one, so it can only succeed if that
        // refusal left no lock behind.
        Assert.True(GProtocol.OnSend_R_CHEAT_KEY("x").isOK);
        Packet.Unlock(PROTOCOL_TYPE.R_CHEAT_KEY);
    }

    [Fact]
    public void Each_step_sends_to_one_server_and_every_server_gets_its_messages_in_order()
    {
        Connect(game);
        Connect(match);
        // The order is game, match, match, game. A step sends only the run for one server, so the
        // game server reads its two messages in separate batches, while the match server gets both
        // of its own in one.
        Queue(null, PROTOCOL_TYPE_AX.N_MATCH_SYNC, PROTOCOL_TYPE_AX.N_MATCH_END, null);
        for (int i = 0; i < 10; i++)
            Step();
        Assert.Equal(
            [
                ["R_MAIL_LIST"],
                ["R_MAIL_LIST"],
            ],
            game.batches
        );
        Assert.Equal(
            [
                ["N_MATCH_SYNC", "N_MATCH_END"],
            ],
            match.batches
        );
    }

    [Fact]
    public void Only_the_game_server_gets_what_has_waited_for_a_connection()
    {
        Queue(null, PROTOCOL_TYPE_AX.R_MATCH_INNING_CHANGE);
        int connected = 0;
        foreach (var to in new[] { game, match })
            net.ConnectToServerEx(_ => connected++, to.server);
        StepUntil(() => connected == 2);
        for (int i = 0; i < 5; i++)
            Step();
        // The batches are joined, since it does not matter here whether the waiting message came
        // in the same read as NET_CONNECT.
        Assert.Equal(["NET_CONNECT", "R_MAIL_LIST"], game.batches.SelectMany(static batch => batch));
        Assert.Equal(["NET_CONNECT"], match.batches.SelectMany(static batch => batch));
    }

    [Fact]
    public void An_answer_without_a_reader_is_an_error_only_while_its_request_waits()
    {
        Connect(game);
        int answers = 0;
        // Counts the answer and returns false, as a callback does that has no reader for it.
        net.RegistRecvCallback((_, _) => ++answers < 0);
        game.Send(PROTOCOL_TYPE.A_USER_LOGIN, 0);
        StepUntil(() => answers == 1);
        Assert.Empty(TakeErrors());
        GProtocol.OnSend_R_USER_LOGIN();
        game.Send(PROTOCOL_TYPE.A_USER_LOGIN, 0);
        StepUntil(() => answers == 2);
        Assert.Contains("A_USER_LOGIN", Assert.Single(TakeErrors()));
        Packet.Unlock(PROTOCOL_TYPE.R_USER_LOGIN);
    }

    [Fact]
    public void One_event_leaves_a_step_and_a_fault_in_its_handler_harms_no_other()
    {
        Connect(game);
        // The body is too short for its reader, which throws. The two packets behind it must still
        // be handed over, one in each of the next steps.
        game.Send(PROTOCOL_TYPE.A_CHEAT_KEY, 0, 1);
        game.Send(PROTOCOL_TYPE.A_USER_LOGIN, 1);
        game.Send(PROTOCOL_TYPE.E_BROADCAST_NOTICE);
        StepUntil(() => received.Count == 1);
        Assert.Equal(["Exception Type : EndOfStreamException"], calls);
        Assert.Single(TakeErrors());
        Assert.Single(File.ReadAllLines(Path.Combine(home, "GameLog.txt")), line => line.StartsWith($"{Clock.now:yyyy-MM-dd}"));
        Step();
        Step();
        Assert.Equal(["A_CHEAT_KEY", "A_USER_LOGIN", "E_BROADCAST_NOTICE"], received);
    }

    [Fact]
    public void A_fault_that_can_not_be_written_down_is_still_told()
    {
        Connect(game);
        // A directory with the name of the log file makes writing to it fail.
        Directory.CreateDirectory(Path.Combine(home, "GameLog.txt"));
        game.Send(PROTOCOL_TYPE.A_CHEAT_KEY, 0, 1);
        StepUntil(() => calls.Count > 0);
        Assert.Equal(["Exception Type : EndOfStreamException"], calls);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_damaged_packet_ends_the_connection_and_is_told_once()
    {
        Connect(game);
        // The fourth byte, 77, is the sequence number that the error has to name. The sound packet
        // sent after it must not reach the callback.
        game.SendRaw([9, 0, 14, 77, 0, 0, 0, 0, 1]);
        game.Send(PROTOCOL_TYPE.E_BROADCAST_NOTICE);
        StepUntil(() => popup.isActive);
        StepUntil(() => !game.isConnected);
        Assert.Empty(received);
        Assert.Contains("btSequence:77", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void The_heart_beats_by_real_time()
    {
        Connect(game);
        // Game time stands still from here, so a beat that counted by it would never come.
        Clock.timeScale = 0;
        for (int i = 0; i < 1100; i++)
            Step();
        Assert.Equal(
            [
                ["HEART_BEAT"],
                ["HEART_BEAT"],
            ],
            game.batches
        );
        Clock.timeScale = 1;
    }

    [Fact]
    public void A_lost_session_is_asked_for_until_it_is_back()
    {
        Connect(game);
        // The ticket is what lets the client ask for its old session; without one it would be led
        // to the login.
        net.UpdateTicket(SERVER_TYPE.GSERVER, 5, 6);
        GProtocol.OnSend_R_USER_LOGIN();
        Step();
        // Too late for this connection, and never right for another.
        net.PacketEx(PROTOCOL_SYSTEM.HEART_BEAT, PACKET_ENCRYPT_TYPE.pET_NONE).SendPacket(SERVER_TYPE.GSERVER, true);
        game.Cut();
        StepUntil(() => popup.isActive);
        Assert.Equal(0, waiting.activeCount);
        Assert.Single(TakeErrors()); // the lock that was dropped
        // The cast is needed: a bare null would be taken for the whole array.
        Queue((PROTOCOL_TYPE_AX?)null);

        // Another message takes the place of the question, which then comes back.
        MessagePopupUI.Open(MsgType.Ok, null, "", "");
        popup.OnOk();
        StepUntil(() => popup.isActive);

        // Nobody there: the question comes again.
        int port = game.port;
        net.UpdateAddress(SERVER_TYPE.GSERVER, "127.0.0.1", 1);
        popup.OnOk();
        StepUntil(() => popup.isActive);
        net.UpdateAddress(SERVER_TYPE.GSERVER, "127.0.0.1", (ushort)port);
        game.batches.Clear();
        popup.OnOk();
        StepUntil(() => game.batches.Count == 2);
        // What was held back waits for the session.
        Assert.Equal(
            [
                ["NET_CONNECT"],
                ["NET_USER_RECONNECT"],
            ],
            game.batches
        );
        // The answer repeats the ticket's 5 and brings a new 8, which must then be found as
        // LoginToken.
        game.Send((ushort)PROTOCOL_SYSTEM.NET_USER_RECONNECT_RESULT, [0, 0, 0, 0, 0, 5, 0, 0, 0, 8, 0, 0, 0]);
        StepUntil(() => game.batches.Count == 3);
        Assert.Equal(["GSERVER lost R_USER_LOGIN", "break"], calls);
        Assert.Equal(8, net.FindTicket(SERVER_TYPE.GSERVER)!.LoginToken);
    }

    [Fact]
    public void The_question_ends_with_the_session_that_it_asks_for()
    {
        Connect(game);
        game.Cut();
        StepUntil(() => popup.isActive);
        // Closing the popup is not enough, as the question comes back when something else has
        // taken its place. Starting anew must end it.
        net.Initialize(this);
        popup.SetActive(false);
        for (int i = 0; i < 5; i++)
            Step();
        Assert.False(popup.isActive);
    }

    [Fact]
    public void Servers_that_come_back_elsewhere_are_found()
    {
        Connect(game);
        using var moved = new FakeServer(SERVER_TYPE.GSERVER);
        // Only ServerPorts learns the new port. The old server still listens, so a client that
        // kept the former address would never reach the moved one.
        ServerPorts.current = new(moved.port, 0, 0, 0);
        game.Cut();
        StepUntil(() => popup.isActive);
        popup.OnOk();
        StepUntil(() =>
        {
            // Step knows only the three servers of the class, so this one has to be moved along
            // here.
            moved.Step();
            return moved.isConnected;
        });
    }

    [Fact]
    public void After_a_pause_a_silent_server_is_given_up()
    {
        Connect(game);
        World.Pause(true);
        World.Pause(false);
        game.Cut();
        StepUntil(() => popup.isActive);
        Assert.Empty(calls);

        // The check that was never answered stands in the way of no other.
        net.Initialize(this);
        Connect(game);
        // The first check is answered and nothing may follow. The second is not: 200 steps later
        // the client still waits, and within 100 more it goes to the login.
        for (int pause = 0; pause < 2; pause++)
        {
            World.Pause(true);
            World.Pause(false);
            StepUntil(() => game.batches.Exists(b => b.Contains("NET_RESUME_CHECK_CONNECTION")));
            game.batches.Clear();
            if (pause == 0)
                game.Send((ushort)PROTOCOL_SYSTEM.NET_RESUME_CHECK_CONNECTION_RESULT, []);
            for (int i = 0; i < 200; i++)
                Step();
            Assert.Empty(calls);
        }
        for (int i = 0; i < 100; i++)
            Step();
        Assert.Equal(["login True"], calls);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Without_a_ticket_the_way_leads_to_the_login()
    {
        Connect(game);
        game.Cut();
        StepUntil(() => popup.isActive);
        popup.OnOk();
        StepUntil(() => calls.Count > 0);
        Assert.Equal(["login True"], calls);
        Assert.False(net.IsReconnect(SERVER_TYPE.GSERVER));
    }

    [Fact]
    public void Every_server_has_its_own_callback()
    {
        var results = new List<string>();
        club.accepts = false;
        net.ConnectToServerEx(r => results.Add($"match {r.ServerType} {r.bResult}"), SERVER_TYPE.ASERVER);
        net.UpdateAddress(SERVER_TYPE.CSERVER, "127.0.0.1", 1);
        net.ConnectToServerEx(r => results.Add($"club {r.ServerType} {r.bResult}"), SERVER_TYPE.CSERVER);
        StepUntil(() => results.Count == 2);
        // Both attempts run at the same time and may end in either order, hence the sorting.
        Assert.Equal(["club CSERVER False", "match ASERVER True"], results.Order());
    }

    void Wait(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += ScreenUser.frame)
            Step();
    }

    [Fact]
    public void An_answer_that_never_comes_counts_as_a_lost_connection()
    {
        Connect(game);
        GProtocol.OnSend_R_USER_LOGIN();
        // The fake server answers heartbeats all the while, so it is the missing answer that
        // counts and not silence. The oldest request sets the time: nothing is lost after 48
        // seconds, and by 52 both requests are, though the second is only 32 seconds old.
        Wait(20);
        GProtocol.OnSend_R_CHEAT_KEY("x");
        Wait(28);
        Assert.Empty(calls);
        Assert.Equal(2, waiting.activeCount);
        Wait(4);
        Assert.Equal(["GSERVER lost R_USER_LOGIN R_CHEAT_KEY", "disorder"], calls);
        Assert.Equal((0, true), (waiting.activeCount, popup.isActive));
        Assert.False(game.isConnected, "An answer after all this time must reach nobody.");
        Assert.Equal(3, TakeErrors().Length);
    }

    [Fact]
    public void A_silent_server_is_given_up_also_when_it_owes_no_answer()
    {
        Connect(game);
        game.isSilent = true;
        // 25 seconds of silence are borne, and the minute of answers that follows must set the
        // count back. Otherwise the next 25 would add up to 50 and open the popup, which has to
        // come between 25 and 45.
        Wait(25);
        game.isSilent = false;
        Wait(60);
        Assert.False(popup.isActive);
        game.isSilent = true;
        Wait(25);
        Assert.False(popup.isActive);
        Wait(20);
        Assert.True(popup.isActive);

        // The one who answers the question waits for a limited time, and sees that he waits.
        for (int i = 0; i < 2; i++)
        {
            // The attempt still runs after 14 seconds and has failed by 16. The second round shows
            // that the question can be answered again.
            popup.OnOk();
            Wait(14);
            Assert.Equal((false, 1), (popup.isActive, waiting.activeCount));
            Wait(2);
            Assert.Equal((true, 0), (popup.isActive, waiting.activeCount));
        }
    }

    /// <summary>
    /// Asleep takes the connection but says nothing, DropsPackets has a full queue, Refuses answers
    /// with a no and HangsUp closes at once. The first and third are played by the game server, the
    /// others by a bare listener.
    /// </summary>
    public enum Host
    {
        Asleep,
        DropsPackets,
        Refuses,
        HangsUp,
    }

    /// <summary>For a lost session too, whose question comes back.</summary>
    [Theory]
    [InlineData(Host.Asleep, 15)]
    [InlineData(Host.DropsPackets, 15)]
    [InlineData(Host.Refuses, 0)]
    [InlineData(Host.HangsUp, 0)]
    public void An_attempt_to_connect_fails_in_time_whoever_is_there(Host host, float seconds)
    {
        using var other = new TcpListener(IPAddress.Loopback, 0);
        other.Start(1);
        if (host is Host.DropsPackets or Host.HangsUp)
            net.UpdateAddress(SERVER_TYPE.GSERVER, "localhost", (ushort)((IPEndPoint)other.LocalEndpoint).Port);
        List<Socket> crowd = [];
        // A full queue: the system lets further calls go unanswered.
        for (int i = 0; host == Host.DropsPackets && i < 4; i++)
        {
            crowd.Add(new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp));
            _ = crowd[i].ConnectAsync(other.LocalEndpoint);
        }
        (game.isSilent, game.accepts) = (host == Host.Asleep, host != Host.Refuses);
        NetworkResult? result = null;
        for (int attempt = 0; attempt < 2; attempt++)
        {
            result = null;
            double start = Clock.preciseRealTime;
            net.ConnectToServerEx(r => result = r, SERVER_TYPE.GSERVER);
            // The 20 seconds only keep the loop from running for ever; an attempt that lasts so
            // long fails the range check below.
            while (result == null && !popup.isActive && Clock.preciseRealTime < start + 20)
            {
                // A usual frame gives a connection its time, but this one never comes.
                if (host == Host.DropsPackets)
                    World.Step(ScreenUser.frame);
                else
                    Step();
                if (host == Host.HangsUp && other.Pending())
                    other.AcceptSocket().Dispose();
            }
            // A refusal counts as a lost connection.
            Assert.Equal(host is Host.Refuses or Host.HangsUp, popup.isActive);
            // The result is still null when the popup came first, and that counts as not
            // connected.
            Assert.False(result?.bResult ?? false);
            Assert.InRange(Clock.preciseRealTime - start, seconds, seconds + 1);
        }
        crowd.ForEach(static one => one.Dispose());
    }

    public override void Dispose()
    {
        // The client lets go before its servers vanish, so that their end is not taken for a lost
        // connection.
        net.Release();
        net.RegistRecvCallback(null);
        Packet.UnlockAll();
        (MessagePopupUI.main, WaitingUI.main) = (null, null);
        game.Dispose();
        match.Dispose();
        club.Dispose();
        base.Dispose();
    }
}
