/*
 * Checks who may stay connected to the game server, and how a session passes to a new connection
 * by means of a ticket, made up of the first client's token, the account id and the login token.
 */
using Bench;
using static Net.GProtocol;

namespace Tests.ServerSide;

public class ConnectionTests : ServerTest
{
    BareClient Open() => new(SERVER_TYPE.GSERVER, servers.ports.game, () => servers.Step(1));

    static void WaitForEnd(BareClient client)
    {
        // The bound turns a connection that never closes into a failed test instead of an endless
        // one.
        for (int i = 0; i < 1000 && !client.isClosed; i++) client.Pump();
        Assert.True(client.isClosed);
    }

    /// <summary>
    /// Three ways to fail: a greeting with an unknown id, a request before any greeting, and 600
    /// frames of silence.
    /// </summary>
    [Fact]
    public void Who_does_not_say_who_he_is_has_to_go()
    {
        using BareClient stranger = Open(), hasty = Open(), silent = Open();
        Assert.False(stranger.Greet(Guid.NewGuid()));
        WaitForEnd(stranger);
        hasty.Send(new R_USER_LOGIN());
        WaitForEnd(hasty);
        Frames(600);
        WaitForEnd(silent);
    }

    [Fact]
    public void A_session_goes_on_with_its_ticket_and_with_no_other()
    {
        using var first = NewPlayer("1");
        var login = first.Ask(Login("1"));
        using var second = NewClient();
        Assert.Equal(1, Resume(second, first.token, login.accountID, login.loginToken + 1));
        Assert.Equal(1, Resume(second, first.token, login.accountID + 1, login.loginToken));
        // Refused attempts sign nobody in, and they don't use up the ticket either: the right one
        // still works afterwards.
        Assert.Equal(Server.Reason.NotSignedIn, second.Ask(new R_USER_LOGIN()).result);
        Assert.Equal(0, Resume(second, first.token, login.accountID, login.loginToken));
        Assert.Equal(0, second.Ask(new R_USER_LOGIN()).result);
        // A ticket is good for once.
        using var third = NewClient();
        Assert.Equal(1, Resume(third, first.token, login.accountID, login.loginToken));

        // Returns the server's answer, 0 if the session was taken over and 1 if not. The values
        // are written in the order in which the server reads them.
        static int Resume(BareClient client, int gameToken, int account, int loginToken)
        {
            client.SendSystem(PROTOCOL_SYSTEM.NET_USER_RECONNECT, w =>
            {
                w.Serialize(gameToken);
                w.Serialize(account);
                w.Serialize(loginToken);
                w.Serialize(0.0);
            }, PACKET_ENCRYPT_TYPE.pET_AES);
            return client.GetSystem(PROTOCOL_SYSTEM.NET_USER_RECONNECT_RESULT).ReadByte();
        }
    }
}
