/*
 * Tests signing in and founding a team with whole clients against the servers of a TestWorld,
 * which each test gets anew and disposes. NewTeam brings a player to the point where he owns a
 * team. One test lets two players look at each other, the other cuts the connection after each
 * possible number of packets.
 */
namespace Tests.Driver;

public class LoginTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The sign-in must come first: it reveals that the account is still to be created, and only
    /// then is a team founded.
    /// </summary>
    TestWorld.Player NewTeam(string name, int team)
    {
        var player = world.Enter(name);
        player.Do(PlayerSide.SignIn);
        Assert.True(player.Get(() => UserInfo.Inst.isAccountCreate));
        player.Do(user => PlayerSide.FoundTeam(user, team));
        return player;
    }

    [Fact]
    public void Players_found_their_teams_and_see_each_other()
    {
        var mina = NewTeam("Mina", 3);
        var joon = NewTeam("Joon", 7);
        Assert.Equal((3, 26, 26), mina.Get(() => (UserInfo.Inst.team.teamTID, UserInfo.Inst.team.playerCount, UserInfo.Inst.team.roster.GetLineupPlayers(2).Count)));

        int id = mina.Get(() => UserInfo.Inst.accountID);
        mina.Do(user =>
        {
            CProtocol.OnSend_R_USER_NAME_UPDATE("Mina");
            user.Until("she has her name", () => UserInfo.Inst.accountName == "Mina");
        });
        // The callback is registered before the request goes out, so that the answer finds it.
        joon.Do(user =>
        {
            UserTeamInfo? seen = null;
            NetworkManager.Inst.RegistRecvCallback((_, reader) => Net.GProtocol.OnRecv_A_USER_ROSTER_INFO(reader, ref seen).isOK);
            CProtocol.OnSend_R_USER_ROSTER_INFO(id);
            user.Until("her team comes", () => seen != null);
            Assert.Equal(("Mina", 3, 26), (seen!.account.accountName, seen.teamTID, seen.team.roster.GetLineupPlayers(0).Count));
        });
    }

    /// <summary>Packets to the client during a login: the connection, the answer, five loads.</summary>
    [Fact]
    public void A_login_that_breaks_anywhere_begins_anew_and_is_whole()
    {
        var mina = NewTeam("Mina", 3);
        // Read once before the loop, which overwrites the current port; read inside, it would
        // chain each proxy to the one before.
        int port = mina.Get(() => ServerPorts.current.game);
        // Connection, answer and five loads make 7 packets: limits 0 to 6 must cut the login, and
        // 7 lets it through whole.
        for (int packets = 0; packets <= 7; packets++)
        {
            using var proxy = new CuttingProxy(port, packets);
            world.meanwhile = proxy.Step;
            int by = proxy.port;
            mina.Run(() => ServerPorts.current = ServerPorts.current with { game = by });
            mina.Do(PlayerSide.SignIn);
            Assert.Equal(packets < 7, proxy.hasCut);
            Assert.Equal((3, 26, 26), mina.Get(() => (UserInfo.Inst.team.teamTID, UserInfo.Inst.team.playerCount, UserInfo.Inst.team.roster.GetLineupPlayers().Count)));
        }
        // The cut logins may log errors, which are expected here and therefore taken away.
        mina.TakeErrors();
    }
}
