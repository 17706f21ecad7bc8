/*
 * Shows a club's settings from one ClubChangeInfo and passes each wish to change them on to the
 * owner. Init sets up the join tabs, and Apply then fills the page and keeps the info for later
 * presses. Nothing is changed here: the buttons only ask for a popup, some with the present value,
 * and a join tab only reports the type pressed. The page shows a new value when Apply is called
 * with it.
 */
namespace Club;

/// <summary>The settings page of the club's management.</summary>
public sealed class ClubDefaultConfigViewUI : UIBase
{
    const int firstJoinTypeText = 6000004;

    public Text label_ClubName = null!,
        label_Price = null!,
        label_FavoriteTeam = null!,
        label_Introduce = null!,
        label_Notice = null!;
    public Image image_Emblem = null!;
    public RawImage image_FavoriteTeam = null!;
    public Unit.UnitTabUI joinTabUIs = null!;

    public Action? onOpenChangeClubNamePopupUI,
        onOpenChangeIntoducePopupUI,
        onOpenChangeNoticePopupUI;
    public Action<int>? onOpenChangeEmblemPopupUI,
        onOpenChangeFavoriteTeamPopupUI;
    public Action<byte>? onChangeJoinType;
    ClubChangeInfo changeInfo = new();

    public override void Init()
    {
        // The join type serves as tab index, tab value and offset of the text, so type 2 has text
        // 6000006. A new join type needs its text at the next number.
        for (int type = 0; type < (int)JoinType.Max; type++)
            joinTabUIs.SetTab(type, type, firstJoinTypeText + type);
        joinTabUIs.onSelect = OnChangeJoinType;
    }

    /// <summary>
    /// Null leaves the page and the kept info as they are.
    /// </summary>
    public void Apply(ClubChangeInfo? changeInfo)
    {
        if (changeInfo == null)
            return;
        this.changeInfo = changeInfo;
        UIUtil.SetText(label_ClubName, changeInfo.name);
        UIUtil.SetText(label_Price, Manage.Utility.GetNumberString(ClubNameChangePopupUI.CHANGE_PRICE_CLUBNAME));
        UIUtil.SetImage(image_Emblem, Manage.Utility.GetClubEmblem(changeInfo.emblemTID));
        ClubRowUI.ShowTeamMark(image_FavoriteTeam, changeInfo.favoriteTeamTID);
        UIUtil.SetText(label_FavoriteTeam, Manage.Utility.GetTeamNameString(changeInfo.favoriteTeamTID, false));
        UIUtil.SetText(label_Introduce, changeInfo.introduce);
        UIUtil.SetText(label_Notice, changeInfo.notice);
        joinTabUIs.SelectTab((int)changeInfo.joinType);
    }

    /// <summary>The tab moves only when the server has made the change, since it may refuse.</summary>
    void OnChangeJoinType(int value)
    {
        // Choosing the type already set asks for nothing. This also ends the call should SelectTab
        // itself raise onSelect.
        if (value == (int)changeInfo.joinType)
            return;
        joinTabUIs.SelectTab((int)changeInfo.joinType);
        onChangeJoinType?.Invoke((byte)value);
    }

    public void OnOpenChangeClubNamePopupUI() => onOpenChangeClubNamePopupUI?.Invoke();

    public void OnOpenChangeEmblemPopupUI() => onOpenChangeEmblemPopupUI?.Invoke(changeInfo.emblemTID);

    public void OnOpenChangeFavoriteTeamPopupUI() => onOpenChangeFavoriteTeamPopupUI?.Invoke(changeInfo.favoriteTeamTID);

    public void OnOpenChangeIntoducePopupUI() => onOpenChangeIntoducePopupUI?.Invoke();

    public void OnOpenChangeNoticePopupUI() => onOpenChangeNoticePopupUI?.Invoke();
}
