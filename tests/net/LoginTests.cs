/*
 * Signs players in to the servers of a test world and reads the outcome from the client's own
 * state. One test lets a player ask for another's roster; the other leads the login through a
 * proxy that cuts the connection after a given number of packets. Both compare the numbers that
 * Team gives.
 */
using Net;

namespace Tests.Driver;

public sealed class LoginTests : WorldTest
{
    static (int, int, int) Team() =>
        (UserInfo.Inst.team.teamTID, UserInfo.Inst.team.playerCount, UserInfo.Inst.team.roster.GetLineupPlayers().Count);

    [Fact]
    public void Players_found_their_teams_and_see_each_other()
    {
        Player mina = world.Enter("Mina", 3),
            joon = world.Enter("Joon", 7);
        Assert.Equal((3, 26, 26), mina.Get(Team));
        int id = mina.Get(() => UserInfo.Inst.accountID);
        // The name must have arrived before Joon asks, since the roster he gets is expected to
        // carry it.
        mina.Do(() =>
        {
            CProtocol.OnSend_R_USER_NAME_UPDATE("Mina");
            user.Until("she has her name", () => UserInfo.Inst.accountName == "Mina");
        });
        joon.Do(() =>
        {
            UserTeamInfo? seen = null;
            NetworkManager.Inst.RegistRecvCallback((_, reader) => GProtocol.OnRecv_A_USER_ROSTER_INFO(reader, ref seen).isOK);
            CProtocol.OnSend_R_USER_ROSTER_INFO(id);
            user.Until("her team comes", () => seen != null);
            Assert.Equal(("Mina", 3, 26), (seen!.account.accountName, seen.teamTID, seen.team.roster.GetLineupPlayers(0).Count));
        });
    }

    /// <summary>Packets to the client during a login: the connection, the answer, five loads.</summary>
    [Fact]
    public void A_login_that_breaks_anywhere_begins_anew_and_is_whole()
    {
        var mina = world.Enter("Mina", 3);
        // Read before the loop, because ServerPorts.current names a proxy from the first round on.
        int port = mina.Get(() => ServerPorts.current.game);
        // Rounds 0 to 6 are cut on the way. In round 7 the login fits, so hasCut stays false,
        // which also proves that seven is the whole count.
        for (int packets = 0; packets <= 7; packets++)
        {
            using var proxy = new CuttingProxy(port, packets);
            world.meanwhile = proxy.Step;
            int by = proxy.port;
            mina.Do(() =>
            {
                // Else the session before would be asked for, and counted.
                NetworkManager.Inst.Release();
                ServerPorts.current = ServerPorts.current with { game = by };
                Login.SignIn();
            });
            Assert.Equal(packets < 7, proxy.hasCut);
            Assert.Equal((3, 26, 26), mina.Get(Team));
        }
        mina.TakeErrors();
    }
}
