namespace Club;

/// <summary>What the club's lobby and its management share: tabs with pages, one of which lists the members.</summary>
public abstract class ClubPagesPopupUI : UIBase
{
    public Unit.UnitTabUI tabUIs = null!;
    public User.UserLineupPopupUI userLineupUI = null!;
    public Action<Member>? onClickRoster;
    public Action<Member, MemberGrade>? onClickChangeGrade;
    protected Info? myClubInfo;

    protected static ClubManager clubManager => ClubManager.Inst;
    protected abstract ClubMemberListViewUI members { get; }

    /// <summary>The names of the tabs, in the order of the pages.</summary>
    protected abstract int[] tabNames { get; }

    public override void Init()
    {
        foreach (var (page, name) in tabNames.Index())
            tabUIs.SetTab(page, page, name);
        tabUIs.onSelect = OnChangeMode;
        members.onClickRoster = member => onClickRoster?.Invoke(member);
        members.onClickChangeGrade = (member, grade) => onClickChangeGrade?.Invoke(member, grade);
        members.Init(userLineupUI);
    }

    /// <summary>Always opens at the first page.</summary>
    public virtual void Apply(Info? myClubInfo)
    {
        this.myClubInfo = myClubInfo;
        if (myClubInfo != null)
            tabUIs.SelectTab(0);
    }

    public abstract void OnChangeMode(int page);

    public virtual void RefreshMemberList() => members.RefreshMemberList();

    public void RefreshUserInfo(UserTeamInfo? userTeamInfo) => members.OnUserLineupUI(userTeamInfo?.team);

    public void OnClose()
    {
        members.OnClickMemberList();
        SetActive(false);
    }

    public override bool Shuts()
    {
        if (members.showsLineup)
            members.OnClickMemberList();
        else
            OnClose();
        return true;
    }
}
