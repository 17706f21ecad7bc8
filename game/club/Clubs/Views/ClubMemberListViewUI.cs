/*
 * Lists a club's members, lets the user choose one and offers actions that depend on both their
 * grades. Init must come first, as it supplies the lineup popup; Apply then starts with no choice,
 * and RefreshMemberList redraws with the choice kept. Each redraw goes through SetItems, which
 * rebuilds the rows and then updates the panels and name labels from selectedKey. Changes of grade
 * and requests for a lineup go to the owner by callback, and the owner brings the lineup back
 * through OnUserLineupUI.
 */
namespace Club;

/// <summary>The members of the user's club, what can be done with the chosen one, and his lineup.</summary>
public sealed class ClubMemberListViewUI : UIBase
{
    const int gradeTitle = 6000103,
        chooseGradeText = 6000128,
        viceCaptainText = 6000107,
        regularText = 6000108,
        benchText = 6000109;
    /// <summary>
    /// The tabs carry the grade as their value, so OnClickTabUI can cast it straight back. Master
    /// and Exit aren't among them, since they have buttons of their own.
    /// </summary>
    static readonly (MemberGrade grade, int name)[] gradeTabs =
    [
        (MemberGrade.ViceMaster, viceCaptainText),
        (MemberGrade.Starting, regularText),
        (MemberGrade.Bench, benchText),
    ];

    public Unit.UnitScrollRectUI scroll = null!;
    public GameObject root_Manage = null!,
        root_Normal = null!,
        root_NoChoice = null!;
    public Button button_HandOver = null!;
    public Unit.UnitTabUI manageTabUIs = null!;
    public List<Text> label_MemberName = [];

    /// <summary>
    /// Also used to expel, with the grade Exit, and to hand the club over, with the grade Master.
    /// </summary>
    public Action<Member, MemberGrade>? onClickChangeGrade;
    public Action<Member>? onClickRoster;

    /// <summary>
    /// Null until Init, so showsLineup and Apply can't be used before it.
    /// </summary>
    User.UserLineupPopupUI userLineupUI = null!;
    Info? clubInfo;

    /// <summary>By his key, since a new load replaces the members and the rows are reused.</summary>
    int selectedKey;
    MemberGrade tabType;
    bool isManage;

    public bool showsLineup => userLineupUI.isActive;

    static int myAccountID => UserInfo.Inst.accountID;
    List<Member> members => clubInfo?.members.list ?? [];
    /// <summary>
    /// Looked up anew on each read, so it turns null by itself when the chosen member is no longer
    /// in the list.
    /// </summary>
    Member? selected => members.Find(member => member.userKey == selectedKey);

    /// <param name="lineup">Covers the whole screen, so it lies in the popup around this page.</param>
    public void Init(User.UserLineupPopupUI lineup)
    {
        userLineupUI = lineup;
        userLineupUI.Init();
        userLineupUI.SetActive(false);
        manageTabUIs.onSelect = OnClickTabUI;
        foreach (var (i, (grade, name)) in gradeTabs.Index())
            manageTabUIs.SetTab(i, (int)grade, name);
    }

    public void Apply(Info? clubInfo, bool isManage)
    {
        (this.clubInfo, this.isManage) = (clubInfo, isManage);
        if (clubInfo == null)
            return;
        (selectedKey, tabType) = (0, MemberGrade.None);
        // Closes a lineup left open from an earlier visit.
        OnClickMemberList();
        SetItems(true);
    }

    public void RefreshMemberList()
    {
        // A hidden page is skipped.
        if (isActive)
            SetItems(false);
    }

    void SetItems(bool isReposition)
    {
        scroll.RemoveAll();
        foreach (var member in members)
        {
            var row = scroll.AddItem<ClubMemberListItemUI>()!;
            row.onClickItem = OnClickItem;
            row.Apply(member, member.userKey == selectedKey, member.userKey == myAccountID);
        }
        if (isReposition)
            scroll.SetVerticalNormalizedPosition(1);
        SetManageMode();
        SetTextMemberName();
    }

    /// <summary>Nobody changes his own grade, or the master's.</summary>
    void SetManageMode()
    {
        // A vice master can be managed by a user with isManage set, but the master can't, nor can
        // the user himself. With nobody chosen the pattern fails and this is false.
        bool canManage = isManage && selected is { grade: not MemberGrade.Master } && selectedKey != myAccountID;
        // Just one of the three panels is shown: no choice gives root_NoChoice, a choice with
        // canManage gives root_Manage, any other choice gives root_Normal.
        UIUtil.SetActive(root_Manage, canManage);
        UIUtil.SetActive(root_Normal, selected != null && !canManage);
        UIUtil.SetActive(root_NoChoice, selected == null);
        UIUtil.SetActive(button_HandOver, ClubManager.Inst.isMaster);
        manageTabUIs.SelectTab((int)tabType);
    }

    void SetTextMemberName() => label_MemberName.ForEach(label => UIUtil.SetText(label, selected?.userName));

    void OnClickItem(ClubMemberListItemUI row)
    {
        if (row.member!.userKey == selectedKey)
            return;
        selectedKey = row.member.userKey;
        // The rows are rebuilt to move the mark, and false keeps the scroll where the user
        // clicked.
        SetItems(false);
    }

    void OnClickTabUI(int grade) => tabType = (MemberGrade)grade;

    public void OnClickChangeGrade()
    {
        // None means that no tab has been picked since Apply, so there is no grade to ask for.
        if (tabType == MemberGrade.None)
            ClubScene.Tell(gradeTitle, chooseGradeText);
        else
            ChangeGrade(tabType);
    }

    public void OnClickExpel() => ChangeGrade(MemberGrade.Exit);

    public void OnClickHandOver() => ChangeGrade(MemberGrade.Master);

    void ChangeGrade(MemberGrade grade)
    {
        // The member may have left the list since he was chosen; then nothing is sent.
        if (selected is { } member)
            onClickChangeGrade?.Invoke(member, grade);
    }

    public void OnClickRoster()
    {
        if (selected is { } member)
            onClickRoster?.Invoke(member);
    }

    /// <summary>Shows a lineup in front of the list.</summary>
    public void OnUserLineupUI(User.Team? team)
    {
        // Without a team the list stays in front.
        if (team == null)
            return;
        userLineupUI.SetActive(true);
        userLineupUI.Apply(team);
        // The title comes from the present choice, not from the team, so it is empty if the chosen
        // member has gone meanwhile.
        userLineupUI.frameUI.SetTitle(selected?.userName ?? "");
    }

    public void OnClickMemberList() => userLineupUI.SetActive(false);
}

public sealed class ClubMemberListItemUI : ClubRowUI
{
    const int onlineText = 6000117;

    public Text label_UserName = null!,
        label_TeamPower = null!,
        label_ActivityRank = null!,
        label_LastLogin = null!,
        label_Grade = null!;
    public GameObject sprite_Online = null!;
    public Action<ClubMemberListItemUI>? onClickItem;

    public Member? member { get; private set; }

    public void Apply(Member member, bool isSelect, bool isMyTeam)
    {
        this.member = member;
        UIUtil.SetText(label_UserName, member.userName);
        UIUtil.SetText(label_TeamPower, Manage.Utility.GetNumberString(member.power));
        UIUtil.SetText(label_ActivityRank, "-");
        UIUtil.SetText(label_Grade, Manage.Utility.ToText(member.grade));
        // The function reads isOnline each time it runs, whereas the online mark below is set only
        // when the row is applied.
        UIUtil.SetLiveText(
            label_LastLogin,
            () => member.isOnline ? Manage.Utility.GetString(onlineText) : Manage.Utility.GetClanMessageWriteTimeText(member.lastLoginTime)
        );
        UIUtil.SetActive(sprite_Online, member.isOnline);
        Mark(isSelect, isMyTeam);
    }

    public void OnClickItem() => onClickItem?.Invoke(this);
}
