/*
 * Shows one of two club lists, sorts it, and passes the user's wishes on through callbacks. Apply
 * takes a list with its type, resets the order and the selection, and then fills the tabs, the
 * sort headers and the rows. Choosing a row leads to ApplySelectView, which fills the details and
 * sets the join or withdraw button. Changing the tab or refreshing only asks for a list through
 * onClickChangeClubList; the owner has to answer with Apply. listType decides which button and
 * empty notice are shown, so it is set before they are.
 */
using static Manage.Utility;

namespace Club;

/// <summary>Lists the clubs to join, or those that the user has applied to, with the details of the chosen one.</summary>
public sealed class ClubJoinPopupUI : UIBase
{
    enum ResetType
    {
        APPLY,
        REFRESH,
        Max,
    }

    /// <summary>The details of the chosen club.</summary>
    public sealed class SelectViewUI
    {
        const int nameText = 6000031,
            membersText = 6000042;

        public GameObject root = null!,
            root_Empty = null!;
        public Image image_Emblem = null!;
        public Text label_ClubName = null!,
            label_Introduce = null!,
            label_MasterName = null!,
            label_MemberCount = null!,
            label_TeamPower = null!,
            label_FavoriteTeam = null!,
            label_JoinType = null!;

        Info? clubInfo { get; set; }

        public void Apply(Info? info, ListType listType)
        {
            clubInfo = info;
            UIUtil.SetActive(root, info != null);
            UIUtil.SetActive(root_Empty, info == null);
            if (info == null)
                return;
            // The number of loaded members if there are any, else the number set for a club in a
            // list.
            int count = info.members.Count;
            UIUtil.SetImage(image_Emblem, GetClubEmblem(info.emblemTID));
            UIUtil.SetText(label_ClubName, nameText, info.clubName);
            UIUtil.SetText(label_Introduce, info.community.introduce);
            UIUtil.SetText(label_MemberCount, membersText, count, info.members.MaxCount);
            UIUtil.SetText(label_MasterName, info.master?.userName ?? "");
            // The average power per member, rounded down: 1000 over 3 members shows 333. A count
            // of 0 is caught because an Info with neither members nor a set number would divide by
            // zero.
            UIUtil.SetText(label_TeamPower, GetNumberString(info.clubPower < 1 || count == 0 ? 0 : info.clubPower / count));
            UIUtil.SetText(label_FavoriteTeam, GetTeamNameString(info.favoriteTeamTID, false));
            UIUtil.SetText(label_JoinType, ClubListItemUI.JoinText(info, listType));
        }
    }

    const int clubsTab = 6000001,
        applicationsTab = 6000030;

    public Unit.UnitTabUI tabUIs = null!;
    public ClubListViewUI listUI = null!;
    public ClubSortUI sortUI = null!;
    public InputField inputField_ClubName = null!;
    public GameObject root_Empty = null!;
    public SelectViewUI selectViewUI = new();
    public List<JoinButtonUI> joinButtonUIs = [];

    public Action<string>? onClickSearchClub;
    public Action? onClickQuickJoinClub;
    public Action<Info>? onClickJoinClub,
        onClickCancelRequest;
    public Action<ListType>? onClickChangeClubList;

    List<Info> clubInfos = [];
    public ListType listType { get; private set; }
    ClubSortUI.Sort sortType = ClubSortUI.Sort.ClubLevel;
    bool isAscending;

    public override void Init()
    {
        inputField_ClubName.characterLimit = TextRule.name.max;
        sortUI.onSort = OnSort;
        listUI.onSelect = ApplySelectView;
        // The position in the list decides the job: the first button joins (NORMAL is 0), the
        // second withdraws (DEMAND is 1).
        foreach (var (i, button) in joinButtonUIs.Index())
            button.SetTabType((ListType)i);
    }

    public void Apply(List<Info> clubInfos, ListType listType)
    {
        (this.clubInfos, this.listType) = (clubInfos, listType);
        Reset(ResetType.APPLY);
        // listType already holds the new value here, so if SelectTab reports to OnClickTabUI, that
        // returns without asking for the list again.
        SetTabUIs();
        ApplySortUI();
        SetItems();
    }

    /// <summary>
    /// Only APPLY resets; with another value the order and the selection stay.
    /// </summary>
    void Reset(ResetType resetType)
    {
        if (resetType != ResetType.APPLY)
            return;
        (sortType, isAscending) = (ClubSortUI.Sort.ClubLevel, false);
        listUI.Select(null);
    }

    void SetTabUIs()
    {
        tabUIs.onSelect = OnClickTabUI;
        tabUIs.SetTab(0, (int)ListType.NORMAL, clubsTab);
        tabUIs.SetTab(1, (int)ListType.DEMAND, applicationsTab);
        tabUIs.SelectTab((int)listType);
    }

    void ApplySortUI()
    {
        // With no clubs the sort headers keep what they showed before.
        if (clubInfos.Count == 0)
            return;
        clubInfos = sortType switch
        {
            ClubSortUI.Sort.ClubLevel => ClubSortByClubLevel(ref clubInfos, isAscending),
            ClubSortUI.Sort.ClubName => ClubSortByClubName(ref clubInfos, isAscending),
            ClubSortUI.Sort.HeadCount => ClubSortByHeadCount(ref clubInfos, isAscending),
            ClubSortUI.Sort.JoinType => ClubSortByJoinType(ref clubInfos, isAscending),
            _ => clubInfos,
        };
        sortUI.Apply(sortType, isAscending);
    }

    void SetItems()
    {
        listUI.SetItems(clubInfos, listType);
        // An empty NORMAL list shows no notice; only the list of applications has one.
        UIUtil.SetActive(root_Empty, listType == ListType.DEMAND && clubInfos.Count == 0);
    }

    void ApplySelectView()
    {
        selectViewUI.Apply(listUI.selected, listType);
        SetJoinButtonUI();
    }

    void SetJoinButtonUI()
    {
        foreach (var button in joinButtonUIs)
        {
            button.OnActive(listType);
            button.SetEnabled(listUI.selected != null);
        }
    }

    void OnSort(ClubSortUI.Sort sortType, bool isAscending)
    {
        (this.sortType, this.isAscending) = (sortType, isAscending);
        ApplySortUI();
        SetItems();
    }

    /// <summary>The rows stay until the other list has come.</summary>
    void OnClickTabUI(int tabType)
    {
        // A tap on the tab that is already open asks for nothing.
        if ((ListType)tabType == listType)
            return;
        // Set before the request, which passes listType on. Until Apply brings the new clubs,
        // clubInfos still holds those of the other list.
        listType = (ListType)tabType;
        OnClickRefreshClubList();
    }

    public void OnClickRefreshClubList()
    {
        onClickChangeClubList?.Invoke(listType);
        listUI.Select(null);
    }

    public void OnClickSearchClub()
    {
        onClickSearchClub?.Invoke(inputField_ClubName.text);
        inputField_ClubName.FocusAgain();
        listUI.Select(null);
    }

    public void OnEndSearchText()
    {
        // Leaving the field in another way than with Enter starts no search.
        if (Input.WentDown(Key.Enter))
            OnClickSearchClub();
    }

    public void OnClickQuickJoin()
    {
        // The popup closes at once, without waiting for an answer to the request.
        onClickQuickJoinClub?.Invoke();
        OnClose();
    }

    public void OnClickJoinClub()
    {
        // The selection is left alone here, unlike in a withdrawal, which clears it after the
        // callback.
        if (listUI.selected is { } club)
            onClickJoinClub?.Invoke(club);
    }

    public void OnClickCancelRequest()
    {
        if (listUI.selected is not { } club)
            return;
        onClickCancelRequest?.Invoke(club);
        listUI.Select(null);
    }

    void OnClose()
    {
        listUI.Select(null);
        SetActive(false);
    }

    public override bool Shuts()
    {
        OnClose();
        return true;
    }
}

/// <summary>The button under the details: it joins on one list, and withdraws on the other.</summary>
public sealed class JoinButtonUI
{
    const int joinText = 6000036,
        withdrawText = 6000037;

    public Button button = null!;
    ListType _type;

    /// <summary>
    /// The button keeps this type, and OnActive compares it with the list shown, so that joining
    /// and withdrawing aren't offered together.
    /// </summary>
    public void SetTabType(ListType type)
    {
        _type = type;
        UIUtil.SetButtonName(button, type == ListType.NORMAL ? joinText : withdrawText);
    }

    public void OnActive(ListType type) => UIUtil.SetActive(button, type == _type);

    public void SetEnabled(bool isEnable) => button.interactable = isEnable;
}
