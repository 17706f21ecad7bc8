/*
 * Drives a ScreenUser through the real scenes by pressing named controls and waiting for what
 * should follow, while checks on UserInfo and Option show that the state behind the screen agrees
 * with it. The steps build on one another: SignIn brings a new player to FoundTeam, which ends in
 * the lobby, where the tours through profile, options and other popups begin. ChangeProfile leaves
 * the name and club that ComeBack expects after the second sign-in. Before that, StayAway writes
 * straight into the servers' tables what ComeBack then has to find on the screen.
 */
using Engine;
using Server;

namespace Tests.Driver;

/// <summary>
/// The whole way of a new player, on his own screen: from the logo through his first club to the lobby, his profile and the options.
/// Screens are named as they are reached, for whoever wants to look at them. Texts are never asked for: it works in every language.
/// </summary>
sealed class Walk(ScreenUser user, Action<string>? look = null)
{
    /// <summary>
    /// The club that FoundTeam must end up with. Its button on the map is Map/Team3, since 18 - 15
    /// is 3, so another number has to stay among the clubs shown after Osprey and Division2.
    /// </summary>
    const int team = 18;

    /// <summary>
    /// Waits even when there is no look action, so the tour keeps the same pace with and without an
    /// onlooker.
    /// </summary>
    void Look(string screen)
    {
        // What opens has opened, and a toast has gone.
        user.Wait(0.4f);
        look?.Invoke(screen);
    }

    /// <summary>
    /// The pause comes before the press, so callers may go back twice in a row without waiting
    /// themselves. Whether anything has closed is not checked here; callers wait for that where the
    /// next step needs it.
    /// </summary>
    void Back()
    {
        // The key counts once in half a second.
        user.Wait(0.5f);
        user.GoBack();
    }

    /// <summary>
    /// Starts from the logo scene each time. Only a first sign-in answers the message and picks a
    /// provider. It returns right after the last press, because a new player lands on the welcome
    /// page and a returning one in the lobby, so the caller waits for the right one.
    /// </summary>
    public void SignIn(bool isFirst)
    {
        AppScene.Load(SceneType.LogoScene, true);
        user.WaitFor<LogoScene>();
        if (isFirst)
        {
            user.Press("MessagePopupUI/Ok");
            user.WaitFor("View");
            Look("providers");
            user.Press("Option0");
        }
        user.WaitFor("LoginComplete");
        Look("login");
        user.Press("LoginComplete");
    }

    public void FoundTeam()
    {
        user.WaitFor("TeamCreateWelcomePageUI");
        Look("welcome");
        user.Press("TeamCreateWelcomePageUI/Next");
        user.WaitFor("TeamSelectUI");
        Look("clubs");

        user.Press("TeamSelectUI/Osprey");
        user.Press("Map/Division2");
        user.Press($"Map/Team{team - 15}");
        Look("clubs-osprey");
        user.Press("TeamSelectUI/Roster");
        user.WaitFor("RosterPreviewPopupUI");
        Look("roster-pitchers");
        user.Press("RosterPreviewPopupUI/Tab2");
        Look("roster-batters");
        Back();
        // Next belongs to the page under the popup, so the popup has to be gone before it is
        // pressed.
        user.WaitUntilGone("RosterPreviewPopupUI");

        user.Press("TeamSelectUI/Next");
        user.WaitFor("TeamConfirmPopupUI");
        Look("confirm");
        user.Press("TeamConfirmPopupUI/Yes");
        user.WaitFor("MainMenuSceneUI");
        Assert.Equal((team, "Manager1"), (UserInfo.Inst.team.teamTID, UserInfo.Inst.accountName));
        // The menu can be up before its figures are. A text of one character or none counts as not
        // filled yet; "85" would end the wait.
        user.Until("the overview is there", () => user.Read("RosterValue").Length > 1);
    }

    public void LookAround()
    {
        Look("lobby");
        user.Press("MainTopUI/Notices");
        user.WaitFor("ToastPopupUI");
        Back();
        user.WaitUntilGone("ToastPopupUI");
        user.Press("MainMenuSceneUI/Play");
        user.WaitFor("GameMode");
        Look("modes");
        Back();
        user.WaitFor("MainMenu/Play");
    }

    /// <summary>What the servers may put over any screen.</summary>
    public void HearFromServers()
    {
        NoticeUI.Active(Manage.Utility.GetString(101000057), 3);
        user.WaitFor("NoticeUI");
        Look("notice");
        NoticeUI.main!.SetActive(false);
        WaitingUI.Active(true);
        user.Until("the wait shows", () => WaitingUI.main!.go_Waiting.activeSelf);
        Look("waiting");
        WaitingUI.Active(false);
    }

    /// <summary>
    /// Needs a player who is still called Manager1 and has changed neither nation nor club, because
    /// both counters are expected to be exactly 1 afterwards. The profile popup stays open beneath
    /// all three changes.
    /// </summary>
    public void ChangeProfile()
    {
        user.Press("MainTopUI/User");
        Look("profile");

        user.Press("UserInfoPopupUI/ChangeName");
        Look("name");
        Assert.NotNull(InputField.focused);
        Refused("A", 4000032);
        Refused("<b>Ace</b>", 4000033);
        Refused("Manager1", 4000034);
        // Kept apart from the name with markup, which gives the same text 4000033. Right after it,
        // the wait in Refused could be met by the message still standing from the name before.
        Refused("Admin", 4000033);
        Look("name-refused");
        // The blanks around the name must not be kept: the lobby, the profile and later the
        // account name in ComeBack are compared with "Juniper" alone.
        user.Type("NewName", " Juniper ");
        user.Until("the name is free", () => user.Read("UserNameChangePopupUI/Message") == Manage.Utility.GetString(4000030));
        Look("name-free");
        user.Press("UserNameChangePopupUI/Yes");
        user.WaitFor("UserNameChangeConfirmPopupUI");
        Look("name-confirm");
        user.Press("UserNameChangeConfirmPopupUI/Yes");
        user.WaitUntilGone("UserNameChangePopupUI");
        Assert.Equal("Juniper", user.Read("MainTopUI/Name"));
        Assert.Equal("Juniper", user.Read("UserInfoPopupUI/Manager"));

        user.Press("UserInfoPopupUI/ChangeNation");
        Look("nation");
        user.Press("NationChangePopupUI/NationItemUI[4]");
        Look("nation-chosen");
        user.Press("NationChangePopupUI/Yes");
        user.WaitFor("NationChangeConfirmPopupUI");
        Look("nation-confirm");
        user.Press("NationChangeConfirmPopupUI/Yes");
        user.WaitUntilGone("NationChangePopupUI");
        Assert.Equal(1, UserInfo.Inst.nationChangeCount);

        user.Press("UserInfoPopupUI/ChangeTeam");
        Look("team");
        // The present club stands first and is no change.
        user.Press("TeamChangePopupUI/Yes");
        // Only a toast answers here. The question in TeamChangeConfirmPopupUI comes further down,
        // once another club is chosen.
        user.WaitFor("ToastPopupUI");
        Back();
        user.Press("TeamChangePopupUI/TeamItemUI[7]");
        Look("team-chosen");
        user.Press("TeamChangePopupUI/Yes");
        user.WaitFor("TeamChangeConfirmPopupUI");
        Look("team-confirm");
        user.Press("TeamChangeConfirmPopupUI/Yes");
        user.WaitUntilGone("TeamChangePopupUI");
        Assert.Equal((7, 1), (UserInfo.Inst.team.teamTID, UserInfo.Inst.teamChangeCount));
        Look("profile-changed");
        Back();
        user.WaitUntilGone("UserInfoPopupUI");
        Assert.Equal(Manage.Utility.GetTeamNameString(7), user.Read("MainMenu/Team/Name"));
        Look("lobby-changed");

        // Types the name and polls until the message equals the given text in the present
        // language, then checks that the popup's button can't be pressed. Each call relies on a
        // message that differs from the one before it.
        void Refused(string name, int text)
        {
            user.Type("NewName", name);
            user.Until($"'{name}' is refused", () => user.Read("UserNameChangePopupUI/Message") == Manage.Utility.GetString(text));
            Assert.False(ScreenUser.Shown<UserNameChangePopupUI>()!.button_Ok.interactable);
        }
    }

    public void SeeAnotherUser(int accountID)
    {
        // Nothing is pressed to open this popup: the request is sent directly, and the popup is
        // awaited because the answer has to arrive first.
        CProtocol.OnSend_R_USER_ROSTER_INFO(accountID);
        user.WaitFor("UserRosterPopupUI");
        Look("user");
        user.Press("UserRosterPopupUI/Tab2");
        Look("user-pitchers");
        user.Press("UserRosterPopupUI/Tab3");
        Look("user-batters");
        Back();
        user.WaitUntilGone("UserRosterPopupUI");
        var roster = UserInfo.Inst.team.roster;
        var decks = new[] { TeamDeckType.Team, TeamDeckType.Enchant }.Select(static type => TeamDeckTBL.GetDatas(type)[^1]).ToArray();
        // The last Team deck and the last Enchant deck of the table are put on the roster by id,
        // so what the line-up popup shows can be worked out from these two rows. Deck2 is the
        // second of them.
        roster.ApplyTeamDecks([.. decks.Select(static d => d.tID)]);
        User.UserLineupPopupUI.Open(UserInfo.Inst.team);
        user.Press("Deck2/Info");
        user.WaitFor("ToolTipUI");
        Look("line-up");
        Assert.Equal($"+{decks[1].teamDeckCondition}", user.Read("Deck2/Level"));
        // Takes the number after the last plus sign, so "5210+36" gives 36. That must be the sum
        // of the first six added stats of both decks, for example 12 from one and 24 from the
        // other.
        Assert.Equal(decks.Sum(static d => d.addStat[..6].Sum()), int.Parse(user.Read("DeckPower/Value").Split('+')[^1]));
        roster.ApplyTeamDecks();
        user.Press("UserLineupPopupUI/Tab2");
        Look("line-up-pitchers");
        Back();
        user.WaitUntilGone("UserLineupPopupUI");
    }

    /// <summary>Every setting once, and another language in the end.</summary>
    public void ChangeOptions(Option.Language.Type language)
    {
        user.Press("MainTopUI/Options");
        user.WaitFor("OptionPopupUI");
        Look("options-sound");
        user.Press("Master/Off");
        // Switching off the master alone must also turn the flags of the single sounds to false.
        Assert.Equal((false, false, false), (Option.Sound.isPlayMaster, Option.Sound.isPlayBGM, Option.Sound.isPlayCheerSong));
        // One sound that is switched on brings the master with it.
        user.Press("BGM/On");
        Assert.Equal((true, true, false), (Option.Sound.isPlayMaster, Option.Sound.isPlayBGM, Option.Sound.isPlayCheerSong));
        user.Press("Effect/On");

        user.Press("OptionPopupUI/Tab2");
        user.Press("Quality/Low");
        user.Press("Shadow/Off");
        user.Press("Resolution/On");
        user.Press("FullScreen/On");
        Look("options-graphic");
        Assert.Equal(
            (Option.Graphic.Quality.Low, false, true, true),
            (Option.Graphic.quality, Option.Graphic.isShadow, Option.Graphic.isFixedResolution, Host.platform!.isFullScreen)
        );
        user.Press("FullScreen/Off");

        user.Press("OptionPopupUI/Tab3");
        // For the last two rows, Off is no switch but the other unit: it selects metres and
        // kilometres per hour, as checked below.
        foreach (string row in new[] { "Throw", "Run", "Guide", "Shake", "Distance", "Speed" })
            user.Press($"MatchOptionUI/{row}/Off");
        Look("options-match");
        Assert.False(Option.Match.isAutoThrow || Option.Match.isAutoRun || Option.Match.isPitchGuide || Option.Match.isVibrate);
        Assert.Equal((Option.Match.Distance.Meter, Option.Match.Speed.KPH), (Option.Match.unitDistance, Option.Match.unitSpeed));

        user.Press("OptionPopupUI/Tab5");
        Look("options-service");
        foreach (string page in new[] { "Licenses", "Privacy" })
        {
            user.Press($"ServiceOptionUI/{page}/Click");
            user.WaitFor("View/Text");
            Look(page.ToLower());
            Back();
        }
        user.Press("OptionPopupUI/Tab4");
        foreach (string row in new[] { "News", "Market", "Shop", "Night" })
        {
            user.Press($"SystemOptionUI/{row}/Off");
            user.WaitFor("ToastPopupUI");
            Back();
        }
        // It follows the others.
        user.Press("SystemOptionUI/All/On");
        // With the four rows switched off, pressing All changes nothing. Once Market is on again,
        // isSendAll turns true with it, so All can't be set by itself.
        Assert.False(Option.Push.isSendAll || Option.Push.isSendAuction);
        user.Press("SystemOptionUI/Market/On");
        user.WaitFor("ToastPopupUI");
        Look("options-toast");
        Back();
        Assert.True(Option.Push.isSendAll && Option.Push.isSendAuction);

        user.Press("Texts/Languages");
        Look("options-languages");
        // The key closes the list and leaves the options open.
        Back();
        user.Press("Texts/Languages");
        // The entry is found by the text it shows. The names of the languages stand in the order
        // of the enum from 1100063 on, so value 2 is pressed as text 1100065; the two orders have
        // to be kept alike.
        user.Press(Manage.Utility.GetString(1100063 + (int)language));
        Assert.Equal(language, Option.Language.system);
        Look("options-system");
        user.Press("OptionPopupUI/Close");
        user.WaitUntilGone("OptionPopupUI");
        // The lobby may be missing for a while after the change, so it must be shown before its
        // title is read. The expected text is fetched anew at each try, and thus in the language
        // that holds by then.
        user.Until(
            "the lobby speaks another language",
            () => ScreenUser.Shown<MainMenu.MainMenuSceneUI>() != null && user.Read("Play/Title") == Manage.Utility.GetString(1500031)
        );
        Look($"lobby-{language}".ToLower());
    }

    /// <summary>What happens on the servers while the first player is away: games that take him to another level, and news of some kinds.</summary>
    public static void StayAway(Db db, int level)
    {
        int account = db.One($"SELECT id FROM account WHERE NOT computer", r => r.Int());
        // Gives the least experience of the level, so the player has only just reached it.
        // ComeBack must be called with the same level. Exactly one row may change.
        Assert.Equal(1, db.Run($"UPDATE account SET exp = {UserLevelTBL.GetMinExpFromLevel(level)} WHERE id = {account}"));
        db.Run($"UPDATE account SET training = 70000, potential = 30000 WHERE id = {account}");
        // These three are the "3" that ComeBack reads beside the inventory.
        for (int i = 0; i < 3; i++)
            db.Run($"INSERT INTO mail VALUES (NULL, {account}, {MailKind.Office}, 1, 9000001, 500, 0, NULL)");
    }

    /// <summary>Comes back after some games: the new levels are told one after the other, and badges show what is new.</summary>
    public void ComeBack(int level)
    {
        SignIn(false);
        // Starts at 2 because the player left at level 1. For level 4 the views for 2, 3 and 4
        // must come in this order, and each is closed by the back key before the next is awaited.
        for (int reached = 2; reached <= level; reached++)
        {
            // The view being there is not enough, since the one for the level before may still be
            // showing; the number on it tells them apart.
            user.Until(
                $"level {reached} is told",
                () => user.Sees("UserLevelUpViewUI") && user.Read("UserLevelUpViewUI/Level") == reached.ToString()
            );
            Look($"level-{reached}");
            Back();
        }
        user.WaitUntilGone("UserLevelUpViewUI");
        Assert.Equal(("Juniper", 7, level), (UserInfo.Inst.accountName, UserInfo.Inst.team.teamTID, UserInfo.Inst.accountLevel.value));
        // Compares the whole list, so a badge on any of the other four doors fails the test just
        // as a missing one does.
        Assert.Equal(
            ["Daily", "Missions"],
            new[] { "Inventory", "Daily", "Missions", "Trophies", "Friends", "Market" }.Where(door => user.Sees(door + "/New"))
        );
        // The new levels may have added a little to both.
        Assert.InRange(UserInfo.Inst.GetMoney(MoneyType.Training), 70_000, 79_999);
        Assert.InRange(UserInfo.Inst.GetMoney(MoneyType.Potential), 30_000, 39_999);
        Assert.Equal("3", user.Read("Inventory/Mails"));
        Look("lobby-again");
    }
}
