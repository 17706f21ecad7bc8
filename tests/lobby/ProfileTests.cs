using Engine;
using Tests.Driver;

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
        });
    }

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
            Assert.Equal((cash - cost, $"{cash - cost}", 2), (UserInfo.Inst.cash, user.Read("Cash/Amount"), UserInfo.Inst.nationChangeCount));

            Change("Team", "0");
            Choose("Team");
            int team = UserInfo.Inst.team.teamTID;
            Assert.True(UserInfoChangeTBL.GetData(UserInfoChangeData.Type.Team)!.value > UserInfo.Inst.cash);
            user.Press("TeamChangeConfirmPopupUI/Yes");
            user.Press("MessagePopupUI/Ok");
            user.WaitFor("ToastPopupUI");
            Assert.False(user.Sees("TeamChangeConfirmPopupUI") || user.Sees("TeamChangePopupUI") || user.Sees("UserInfoPopupUI"));
            Assert.Equal((team, 1), (UserInfo.Inst.team.teamTID, UserInfo.Inst.teamChangeCount));
        });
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
