using Engine;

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

    /// <summary>The servers stop after so many packets to a new player: the connection, the login, the founding, five loads.</summary>
    [Fact]
    public void A_founding_that_breaks_anywhere_leaves_one_whole_team()
    {
        int port = 0;
        List<Player> players = [];
        for (int packets = 2; packets <= 7; packets++)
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
        Assert.Equal((6, 6 * 26), world.Server(() => (Accounts(), Cards())));
        // Each has lost his connection once more by now.
        foreach (var player in players)
        {
            player.Do(() => user.Wait(0.1f));
            player.TakeErrors();
        }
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
