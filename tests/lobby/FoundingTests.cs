using Bench;
using Engine;
using Server;
using static Net.GProtocol;
using Login = Tests.Driver.Login;

namespace Tests.Lobby;

/// <summary>What may go wrong between the choice of a club and the lobby.</summary>
public sealed class FoundingTests : WorldTest
{
    /// <summary>Presses on, whatever is asked and wherever that leads, until the lobby is there.</summary>
    static void GoOn() =>
        user.Until(
            "the lobby opens",
            () =>
            {
                foreach (
                    string next in new[]
                    {
                        "MessagePopupUI/Ok",
                        "Guest",
                        "LoginComplete",
                        "TeamCreateWelcomePageUI/Next",
                        "TeamConfirmPopupUI/Yes",
                        "TeamSelectUI/Next",
                    }
                )
                    if (ScreenText.Reach(next, out _, out _))
                    {
                        user.Press(next);
                        break;
                    }
                return user.Sees("MainMenuSceneUI");
            }
        );

    /// <summary>The servers stop after so many packets to a new player: the connection, the login, the founding, five loads, one more login, five loads.</summary>
    [Fact]
    public void A_founding_that_breaks_anywhere_leaves_one_whole_team()
    {
        int port = 0;
        List<Player> players = [];
        foreach (int packets in new[] { 2, 3, 5, 8, 9, 11, 13 })
        {
            string name = $"Cut{packets}";
            var player = world.Enter(name);
            if (port == 0)
                port = player.Get(() => ServerPorts.current.game);
            using var proxy = new CuttingProxy(port, packets);
            world.meanwhile = proxy.Step;
            int by = proxy.port;
            player.Do(() =>
            {
                ServerPorts.current = ServerPorts.current with { game = by };
                AppScene.Load(SceneType.LogoScene, true);
                GoOn();
            });
            Assert.True(proxy.hasCut);
            Assert.Equal(
                (1, 26, 26),
                player.Get(() =>
                    (UserInfo.Inst.team.teamTID, UserInfo.Inst.team.playerCount, UserInfo.Inst.team.roster.GetLineupPlayers().Count)
                )
            );
            world.meanwhile = null;
            players.Add(player);
        }
        Assert.Equal((7, 7 * 26), world.Server(() => (Accounts(), Cards())));
        // Each has lost his connection once more by now.
        foreach (var player in players)
        {
            player.Do(() => user.Wait(0.1f));
            player.TakeErrors();
        }
    }

    [Fact]
    public void Who_loses_the_connection_in_his_first_session_goes_on_in_the_lobby()
    {
        var player = world.Enter("Mina");
        player.Do(() =>
        {
            AppScene.Load(SceneType.LogoScene, true);
            GoOn();
            NetworkManager.Inst.Lose(SERVER_TYPE.GSERVER);
            user.Press("MessagePopupUI/Ok");
            user.Until("the session is back", () => !NetworkManager.Inst.IsReconnect(SERVER_TYPE.GSERVER));
            user.Wait(1);
            Assert.Equal((SceneType.MainMenuScene, "Manager1"), (AppScene.sceneType, UserInfo.Inst.accountName));
        });
        player.TakeErrors();
    }

    [Fact]
    public void Each_team_begins_as_strong_as_the_choice_says()
    {
        var player = world.Enter("Mina");
        var promised = player.Get(static () =>
        {
            Login.SignIn();
            user.Press("LoginComplete");
            user.Press("TeamCreateWelcomePageUI/Next");
            user.WaitFor("TeamSelectUI");
            var shown = ShownStrengths();
            user.Press("TeamSelectUI/Osprey");
            return shown.Concat(ShownStrengths()).OrderBy(static team => team.teamTID).ToArray();
        });
        var founded = world.Server(static () => Enumerable.Range(1, 30).Select(static team => (team, StrengthOfNew(team))).ToArray());
        Assert.Equal(founded, promised);
    }

    /// <summary>Of all clubs of the chosen league.</summary>
    static (int teamTID, string strength)[] ShownStrengths() =>
        [.. World.FindAll<TeamListTabItemUI>().Select(static item => (item.teamID, item.unit_Power.mTotal[0].value!.text))];

    /// <summary>Founds a team and asks for its strength.</summary>
    static string StrengthOfNew(int teamTID)
    {
        using var peer = new BareClient(SERVER_TYPE.GSERVER, servers.ports.game, static () => servers.Step(1));
        peer.Greet();
        peer.Ask(ServerTest.Login($"Founder{teamTID}"));
        peer.Ask(new R_ACCOUNT_CREATE { teamTID = teamTID });
        var founder = Account.Load(db, peer.Get<E_LOAD_USERDATA>().accountID)!;
        return Manage.Utility.GetNumberString(UserData.Power(db, founder));
    }

    static int Accounts() => db.One($"SELECT count(*) FROM account WHERE NOT computer", r => r.Int());

    static int Cards() => db.One($"SELECT count(*) FROM card JOIN account ON id = account WHERE NOT computer", r => r.Int());

    /// <summary>The same person with a second client: the first one is told, and may come back.</summary>
    [Fact]
    public void Who_signs_in_elsewhere_is_signed_out_here()
    {
        var first = world.Enter("Mina");
        first.Do(() =>
        {
            AppScene.Load(SceneType.LogoScene, true);
            GoOn();
        });
        int account = first.Get(() => UserInfo.Inst.accountID);
        var second = world.Enter("Mina");
        second.Do(() =>
        {
            AppScene.Load(SceneType.LogoScene, true);
            GoOn();
        });
        Assert.Equal(account, second.Get(() => UserInfo.Inst.accountID));
        first.Do(() =>
        {
            user.WaitFor("MessagePopupUI");
            GoOn();
        });
        second.Do(() => user.WaitFor("MessagePopupUI"));
        Assert.Equal(1, world.Server(() => Accounts()));
        first.TakeErrors();
        second.TakeErrors();
    }

    /// <summary>He founds a team at two screens: the later one is told so, and finds the team of the first.</summary>
    [Fact]
    public void Nobody_founds_two_teams()
    {
        var players = new[] { world.Enter("Mina"), world.Enter("Mina") };
        foreach (var player in players)
            player.Do(() =>
            {
                Login.SignIn();
                user.Press("LoginComplete");
                user.Press("TeamCreateWelcomePageUI/Next");
                user.Press("TeamSelectUI/Next");
                user.WaitFor("TeamConfirmPopupUI");
            });
        players[0].Do(GoOn);
        players[1]
            .Do(() =>
            {
                user.Press("TeamConfirmPopupUI/Yes");
                user.WaitFor<LoginScene>();
                user.WaitFor("MessagePopupUI");
                GoOn();
            });
        Assert.Equal(players[0].Get(() => UserInfo.Inst.accountID), players[1].Get(() => UserInfo.Inst.accountID));
        Assert.Equal((1, 26), world.Server(() => (Accounts(), Cards())));
        foreach (var player in players)
            player.TakeErrors();
    }
}
