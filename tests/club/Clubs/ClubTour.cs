/*
 * Plays one user's whole way through the club pages, from applying to dissolving a club of his
 * own. The steps build on each other: the club he leaves makes room for the one he founds, and
 * prices, names and members carry over into later asserts, so they cannot be reordered. Prepare
 * sets up the database before the tour starts. After each request the tour waits for a visible
 * result before it presses the next button, because answers take frames to arrive.
 */
using Server;

namespace Tests.Clubs;

/// <summary>Applies to a computer's club and is let in, leaves it, founds one of his own, runs it and dissolves it.</summary>
public sealed class ClubTour : Tour
{
    static Club.Info myClub => ClubManager.Inst.myClub;

    /// <summary>
    /// The cash set here is the base of later asserts: 750 after founding and 600 after the changes
    /// of settings.
    /// </summary>
    public override void Prepare(Servers servers, int account)
    {
        servers.db.Run($"UPDATE account SET cash = 1000 WHERE id = {account}");
        // A name that a user could have chosen.
        servers.Run((Probe p) => ComputerClubs.CreateIfMissing(p.db), account);
        // The key is derived from the name and must change with it, or the later attempts to take
        // "RallyCaps" would not meet this club.
        servers.db.Run($"UPDATE club SET name = 'RallyCaps', key = {Account.KeyOf("RallyCaps")} WHERE name = 'Rally Caps'");
    }

    protected override void Go()
    {
        user.Press("MainMenu/Club");
        Arrive("ClubEntrySceneUI");
        Look("entry");
        Apply();
        BeAMember();
        Found();
        Write();
        ChangeSettings();
        ManageMembers();

        // He is now the master, so the button that let him leave the first club dissolves this
        // one.
        user.Press("ClubMainLobbyPopupUI/Leave");
        Look("dissolve");
        user.Press("ClubMessagePopupUI/Ok");
        Arrive("ClubEntrySceneUI");
        // The scene was loaded anew when the club began and when it ended, which costs one step.
        for (int i = 0; i < 2; i++)
        {
            user.Wait(1);
            Back();
            user.Wait(1);
        }
        user.WaitFor("MainMenuSceneUI");
    }

    /// <summary>
    /// The page alone is not enough: the loading screen and the toast have to be gone before the
    /// next press or picture.
    /// </summary>
    void Arrive(string page)
    {
        user.WaitFor(page);
        user.WaitUntilGone("ClubLoadingUI");
        user.WaitUntilGone("ToastPopupUI");
    }

    void Apply()
    {
        user.Press("ClubEntrySceneUI/Join");
        user.Press("ClubJoinPopupUI/ClubRow[1]");
        Look("clubs");
        // Kept to show that sorting changes the rows but not the club whose details are open.
        string chosen = user.Read("ClubRow/Name[1]");
        // It is closed.
        user.Press("Details/Join");
        user.Press("ClubMessagePopupUI/Ok");
        user.Press("MessagePopupUI/Ok");
        // The list starts sorted by level, highest first.
        Assert.Equal(ClubManager.Inst.clubList.Max(club => club.level), int.Parse(user.Read("ClubRow/Level")));
        // Another key begins descending; the same one turns round. The chosen club stays chosen.
        user.Press("Heads/ClubName");
        Assert.Equal("Seventh Inning", user.Read("ClubRow/Name"));
        user.Wait(0.5f);
        user.Press("Heads/ClubName");
        Assert.Equal(("Chalk Lines", chosen), (user.Read("ClubRow/Name"), user.Read("Details/Club/Name")));

        // This club does not let him in at once, so the request stays open and can be listed and
        // withdrawn below.
        Ask("rally");
        // He goes on looking: the club is no longer in the list that was loaded last.
        user.Type("SearchText", "owls");
        user.WaitFor("Night Owls");
        user.Press("ClubJoinPopupUI/Tab2");
        // The tab's content comes with an answer; until then the first row may still be one of the
        // search.
        user.Until("the request is listed", () => user.Read("ClubRow/Joining") == Manage.Utility.GetString(6000060));
        user.Press("ClubRow");
        user.WaitUntilGone("ToastPopupUI");
        Look("requests");
        user.Press("Withdraw");
        user.Press("ClubMessagePopupUI/Ok");
        user.WaitFor("Clubs/Empty");
        Look("no-requests");

        // A search without a result is answered by a message, after which he must be able to type
        // on at once.
        user.Type("SearchText", "nowhere");
        user.Press("MessagePopupUI/Ok");
        TypesOnIn("SearchText");
        Ask("Evening Stars");
        user.WaitFor("ToastPopupUI");
        // The club takes its time to let him in, so the clock is moved forward instead of waiting
        // out the minute.
        Engine.Clock.Skip(TimeSpan.FromSeconds(59));
        Arrive("ClubMainSceneUI");
        Assert.Equal("Evening Stars", user.Read("ClubMainSceneUI/Name"));
        Assert.NotNull(ScreenUser.Shown<Club.ClubMainSceneUI>()!.image_Emblem.sprite);
    }

    void Ask(string club)
    {
        user.Type("SearchText", club);
        // Waits for exactly one row, since the previous list stays visible until the answer comes
        // and its first row would be another club.
        user.Until("one club is found", () => user.Sees("ClubRow") && !user.Sees("ClubRow[1]"));
        user.Press("ClubRow");
        user.Press("Details/Join");
        user.Press("ClubMessagePopupUI/Ok");
    }

    void BeAMember()
    {
        Look("door");
        user.Press("ClubMainSceneUI/Enter");
        Look("empty-board");
        // An ordinary member gets no button for managing.
        Assert.False(user.Sees("ClubInfo/Manage"));
        user.Press("ClubMainLobbyPopupUI/Tab2");
        user.Press("MemberRow[3]");
        Look("members");
        // Remembered so that closing the lineup can be shown to return to the same member.
        string name = user.Read("Normal/Name");
        user.Press("Normal/Roster");
        user.WaitFor("Lineup");
        Look("lineup");
        Back();
        Assert.Equal((false, name), (user.Sees("Lineup"), user.Read("Normal/Name")));
        user.Press("ClubMainLobbyPopupUI/Tab3");
        user.WaitFor("ClubRow/Mine");
        Look("all-clubs");
        // Leaving brings him back to the entry page, from where he can found a club.
        user.Press("ClubMainLobbyPopupUI/Leave");
        user.Press("ClubMessagePopupUI/Ok");
        Arrive("ClubEntrySceneUI");
    }

    void Found()
    {
        user.Press("ClubEntrySceneUI/Create");
        user.Wait(0.4f);
        // This name is refused while he types: the complaint shows and the button is disabled,
        // with nothing sent.
        user.Type("NewName", "Night-Shift!");
        Look("found-refused");
        Assert.Equal(Manage.Utility.GetString(6000020), user.Read("Complaint"));
        Assert.False(ScreenUser.Shown<Club.ClubSettingPopupUI>()!.button_OK.interactable);
        user.Press("ClubSettingPopupUI/Choice2");
        user.Press("ClubSettingPopupUI/ChangeEmblem");
        // Rows count from zero, so item 4 is emblem 5 and team item 6 is team 7, as asserted after
        // founding.
        user.Press("EmblemItemUI[4]");
        Look("emblems");
        user.Press("ClubEmblemChangePopupUI/Yes");
        user.Press("ClubSettingPopupUI/ChangeTeam");
        user.Press("TeamItemUI[6]");
        Look("teams");
        user.Press("ClubTeamChangePopupUI/Yes");
        user.Type("NewIntro", "We play after the late game friends");
        // The form accepts this name, as it is well formed. That it is taken shows only after he
        // has confirmed, in the message below.
        user.Type("NewName", "RallyCaps");
        user.Press("ClubSettingPopupUI/Yes");
        user.Press("ClubMessagePopupUI/Ok");
        // Another club has that name. The form keeps all else.
        user.Press("MessagePopupUI/Ok");
        TypesOnIn("NewName");
        user.Type("NewName", "NightShift");
        user.Press("ClubSettingPopupUI/Yes");
        Look("found-confirm");
        // The key closes the question, not the form behind it.
        Back();
        Look("found");
        user.Press("ClubSettingPopupUI/Yes");
        user.Press("ClubMessagePopupUI/Ok");
        Arrive("ClubMainSceneUI");
        // Founding took 250 of the 1000 in cash. The refused attempt cost nothing.
        Assert.Equal(("NightShift", 5, 7, 750), (myClub.clubName, myClub.emblemTID, myClub.favoriteTeamTID, UserInfo.Inst.cash));
        user.Press("ClubMainSceneUI/Enter");
    }

    void Write()
    {
        // The last line is eighty wide letters without a blank, which tries how the board wraps.
        string[] lines = ["Welcome to the club", "Anyone up for a friendly game tonight", "Never mind", new('W', 80)];
        foreach (string line in lines)
        {
            user.Type("NewMessage", line);
            // Each line has to be on the board before the next is sent. That fixes their order,
            // and the deletion below relies on it: index 2 is "Never mind".
            user.WaitFor(line);
        }
        user.Type("NewMessage", "");
        user.Press("ClubMessagePopupUI/Ok");
        TypesOnIn("NewMessage");
        user.Press("MessageRow/Delete[2]");
        user.WaitUntilGone("Never mind");
        // A text with tags is refused but stays in the field, and the large board then shows the
        // same draft.
        user.Type("NewMessage", "<b>Hello</b>");
        Look("message-refused");
        user.Press("ClubMessagePopupUI/Ok");
        TypesOnIn("NewMessage");
        Look("board");
        user.Press("Resize");
        Assert.Equal("<b>Hello</b>", user.Read("LargeBoard/NewMessage"));
        Look("large-board");
        user.Press("Resize");
    }

    /// <summary>After a refusal the field has the keyboard again.</summary>
    void TypesOnIn(string field) => user.Until($"{field} has the keyboard", () => Engine.InputField.focused?.gameObject.name == field);

    void ChangeSettings()
    {
        user.Press("ClubInfo/Manage");
        user.Press("Settings/Notice/Edit");
        Look("notice");
        user.Type("NewText", "Three league games a day - please");
        // The popup closes first, so that the text found next is the notice itself and not the
        // input field.
        user.WaitUntilGone("ClubTextChangePopupUI");
        user.WaitFor("Three league games a day - please");
        user.Press("Settings/Rename");
        Look("rename");
        // Renaming meets the same taken name as founding did, and the field must have the keyboard
        // afterwards.
        user.Type("NewName", "RallyCaps");
        user.Press("ClubNameChangePopupUI/Yes");
        user.Press("MessagePopupUI/Ok");
        TypesOnIn("NewName");
        user.Type("NewName", "LateShift");
        user.Press("ClubNameChangePopupUI/Yes");
        user.Until("the club is renamed", () => user.Read("Naming/Name") == "LateShift");
        user.Press("Settings/ChangeEmblem");
        user.Press("EmblemItemUI[2]");
        user.Press("ClubEmblemChangePopupUI/Yes");
        user.Until("the emblem is changed", () => myClub.emblemTID == 3);
        // Renaming and the new emblem together took 150. The introduction and the way of joining
        // must be untouched by these changes.
        Assert.Equal(
            ("We play after the late game friends", Club.JoinType.Admission, 600),
            (myClub.community.introduce, myClub.joinType, UserInfo.Inst.cash)
        );
        Look("settings");
    }

    void ManageMembers()
    {
        // Time is skipped so that applicants gather; the test needs at least three, one to refuse
        // and two to accept.
        Engine.Clock.Skip(TimeSpan.FromHours(17));
        user.Wait(2);
        user.Press("ClubManagementPopupUI/Tab3");
        user.WaitFor("RequestRow[2]");
        Look("applicants");
        user.Press("RequestRow/Refuse");
        user.WaitUntilGone("RequestRow[2]");
        // An accepted row leaves the list and the next moves up, so both presses go to the first
        // row.
        for (int i = 0; i < 2; i++)
        {
            user.Wait(0.5f);
            user.Press("RequestRow/Accept");
        }
        user.WaitFor("Requests/Empty");

        // The next visit shows the new members.
        AppScene.Reload();
        user.WaitUntilGone("ClubManagementPopupUI");
        Arrive("ClubMainSceneUI");
        user.Press("ClubMainSceneUI/Enter");
        user.Press("ClubInfo/Manage");
        user.Press("ClubManagementPopupUI/Tab2");
        // Row 1 is the entry with index 1 in the member list, which the wait below reads.
        user.Press("ClubManagementPopupUI/MemberRow[1]");
        user.Press("Grades/Choice1");
        user.Press("ChangeGrade");
        user.Press("ClubMessagePopupUI/Ok");
        user.Until("he is promoted", () => myClub.members.list[1].grade == Club.MemberGrade.ViceMaster);
        user.Press("ClubManagementPopupUI/MemberRow[2]");
        Look("manage-members");
        user.Press("Expel");
        user.Press("ClubMessagePopupUI/Ok");
        // An expelled member stays in the list with the grade Exit, so the test looks for that
        // grade and not for a shorter list.
        user.Until("he has left", () => myClub.members.list.Exists(static member => member.grade == Club.MemberGrade.Exit));
        Back();
    }
}

public sealed class ClubTourTests : TourTest<ClubTour>;

public sealed class ClubPictures : TourPictures<ClubTour>;
