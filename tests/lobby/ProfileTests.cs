using Engine;
using Net;
using static Net.GProtocol;

namespace Tests.Lobby;

/// <summary>Changes of the profile that the server has a say in.</summary>
public sealed class ProfileTests : WorldTest
{
    /// <summary>A name that somebody has is refused in the popup, and also when it was free a moment ago.</summary>
    [Fact]
    public void A_name_belongs_to_one()
    {
        var mina = world.Enter("Mina", 3);
        var joon = world.Enter("Joon", 7);
        foreach (var player in new[] { mina, joon })
            player.Do(() =>
            {
                AppScene.Load(SceneType.MainMenuScene, true);
                user.Press("MainTopUI/User");
                user.Press("UserInfoPopupUI/ChangeName");
                user.Type("NewName", "Ace");
                user.Until("the name is free", () => ScreenUser.Shown<UserNameChangePopupUI>()!.button_Ok.interactable);
                user.Press("UserNameChangePopupUI/Yes");
            });
        mina.Do(() =>
        {
            user.Press("UserNameChangeConfirmPopupUI/Yes");
            user.WaitUntilGone("UserNameChangePopupUI");
        });
        joon.Do(() =>
        {
            user.Press("UserNameChangeConfirmPopupUI/Yes");
            user.WaitFor("MessagePopupUI");
            Assert.Contains(Manage.Utility.GetString(4000031), user.Read("MessagePopupUI/Message"));
            user.Press("MessagePopupUI/Ok");
            user.Press("UserNameChangeConfirmPopupUI/No");
            user.Type("NewName", "ace");
            user.Until("the name is taken", () => user.Read("UserNameChangePopupUI/Message") == Manage.Utility.GetString(4000031));
            Assert.Equal(0, UserInfo.Inst.nameChangeCount);

            // He types on without a click, and a press on "Cancel" asks nothing more about a refused name.
            user.Until("he can type on", () => InputField.focused != null);
            Input.Type('2');
            user.Strike(Key.Enter);
            user.Until("the name is free", () => ScreenUser.Shown<UserNameChangePopupUI>()!.button_Ok.interactable);
            Assert.Equal("ace2", user.Read("NewName"));
            user.Type("NewName", "ace");
            user.Until("he can type on", () => InputField.focused != null);
            user.Press("UserNameChangePopupUI/No");
            Assert.False(user.Sees("UserNameChangePopupUI"));
        });
    }

    /// <summary>A press anywhere ends the typing, which asks the server. Only then can "Change" be pressed.</summary>
    [Fact]
    public void A_typed_name_needs_no_Return() =>
        world
            .Enter("Mina", 3)
            .Do(() =>
            {
                AppScene.Load(SceneType.MainMenuScene, true);
                user.Press("MainTopUI/User");
                user.Press("UserInfoPopupUI/ChangeName");
                var popup = ScreenUser.Shown<UserNameChangePopupUI>()!;
                foreach (char letter in "Ace")
                    Input.Type(letter);
                user.Wait(0.1f);
                Assert.False(popup.button_Ok.interactable);
                user.Press("UserNameChangePopupUI/Message");
                user.Press("UserNameChangePopupUI/Yes");
                user.WaitFor("UserNameChangeConfirmPopupUI");
                Assert.Equal("Ace", user.Read("UserNameChangeConfirmPopupUI/New"));
            });

    /// <summary>The first change of a kind is free, later ones cost what the popup says; who can't pay is shown to the shop.</summary>
    [Fact]
    public void Later_changes_are_paid()
    {
        var player = world.Enter("Mina", 3);
        player.Do(() =>
        {
            AppScene.Load(SceneType.MainMenuScene, true);
            user.Press("MainTopUI/User");
            long cash = UserInfo.Inst.cash;
            Change("Nation", "0");
            Assert.Equal(cash, UserInfo.Inst.cash);
            long cost = UserInfoChangeTBL.GetData(UserInfoChangeData.Type.Nation)!.value;
            Change("Nation", $"{cost}");
            Assert.Equal(
                (cash - cost, $"{cash - cost}", 2),
                (UserInfo.Inst.cash, user.Read("Cash/Amount"), UserInfo.Inst.nationChangeCount)
            );

            Change("Team", "0");
            Choose("Team");
            int team = UserInfo.Inst.team.teamTID;
            Assert.True(UserInfoChangeTBL.GetData(UserInfoChangeData.Type.Team)!.value > UserInfo.Inst.cash);
            user.Press("TeamChangeConfirmPopupUI/Yes");
            user.Press("MessagePopupUI/Ok");
            user.WaitFor("ShopLobbySceneUI");
            Assert.False(user.Sees("TeamChangeConfirmPopupUI") || user.Sees("TeamChangePopupUI") || user.Sees("UserInfoPopupUI"));
            Assert.Equal((team, 1), (UserInfo.Inst.team.teamTID, UserInfo.Inst.teamChangeCount));
        });
    }

    /// <summary>The server has made the change, and the connection breaks before it says so: he finds it made, and paid once.</summary>
    [Fact]
    public void A_change_whose_answer_is_lost_is_made_once()
    {
        var player = world.Enter("Mina");
        using var proxy = new CuttingProxy(player.Get(() => ServerPorts.current.game));
        world.meanwhile = proxy.Step;
        int by = proxy.port;
        player.Do(() =>
        {
            ServerPorts.current = ServerPorts.current with { game = by };
            Login.SignIn();
            Login.FoundTeam(3);
            // Only a login gives what it takes to go on after a break.
            Login.SignIn();
            AppScene.Load(SceneType.MainMenuScene, true);
            user.Press("MainTopUI/User");
            Change("Nation", "0");
            Choose("Nation");
        });
        proxy.CutAt(PROTOCOL_TYPE.A_USER_NATION_UPDATE);
        player.Do(() =>
        {
            long cash = UserInfo.Inst.cash;
            user.Press("NationChangeConfirmPopupUI/Yes");
            user.Press("MessagePopupUI/Ok");
            user.Press("LoginComplete");
            user.WaitFor("MainMenuSceneUI");
            Assert.Equal(
                (2, cash - UserInfoChangeTBL.GetData(UserInfoChangeData.Type.Nation)!.value),
                (UserInfo.Inst.nationChangeCount, UserInfo.Inst.cash)
            );
        });
        Assert.True(proxy.hasCut);
        player.TakeErrors();
    }

    /// <summary>What the server keeps of the options is told at once, not when they close.</summary>
    [Fact]
    public void An_option_lasts_when_the_game_ends_over_it()
    {
        world
            .Enter("Mina", 3)
            .Do(() =>
            {
                AppScene.Load(SceneType.MainMenuScene, true);
                user.Press("MainTopUI/Options");
                user.Press("OptionPopupUI/Tab4");
                user.Press("Texts/Languages");
                user.Press(Manage.Utility.GetString(1100063 + (int)Option.Language.Type.SPA));
                // Messages are taken in their order: with the next answer this one has arrived.
                CProtocol.OnSend_R_USER_ROSTER_INFO(UserInfo.Inst.accountID);
                user.WaitFor("UserRosterPopupUI");
            });
        Assert.Equal(
            (int)Option.Language.Type.SPA,
            world.Server(() => db.One($"SELECT language FROM account WHERE NOT computer", r => r.Int()))
        );
    }

    static void Choose(string kind)
    {
        user.Press($"UserInfoPopupUI/Change{kind}");
        // The present one stands first.
        user.Press($"{kind}ChangePopupUI/{kind}ItemUI[1]");
        user.Press($"{kind}ChangePopupUI/Yes");
        user.WaitFor($"{kind}ChangeConfirmPopupUI");
    }

    static void Change(string kind, string cost)
    {
        Choose(kind);
        Assert.Equal(cost, user.Read($"{kind}ChangeConfirmPopupUI/Cost/Amount"));
        user.Press($"{kind}ChangeConfirmPopupUI/Yes");
        user.WaitUntilGone($"{kind}ChangePopupUI");
    }
}
