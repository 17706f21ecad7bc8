/*
 * Lists the weekly rewards of one ranking at a time, with the user's own rank and the time left.
 * The kept type decides everything that is shown: Init sets it to the ranking by points, and a tab
 * reaches OnSelect, which changes it and calls Apply again. Apply fills the header and lets
 * MakePool rebuild the list, one ActionWeekRewardItemUI for each row of the reward table. Each
 * item marks itself if the user's rank lies within its band.
 */
namespace Versus;

/// <summary>What each rank of either ranking earns at the end of the week.</summary>
public sealed class ActionWeekRewardCheckPopupUI : PopupUI
{
    const int myRankText = 2005004,
        byPointsText = 2005011,
        byStreakText = 2005012,
        rankPointsText = 2005015,
        winStreakText = 2005016,
        thisWeekText = 2005025,
        oneGameText = 116000040,
        oneWinText = 116000041;

    public Unit.UnitStringUI unitStringUI = null!;
    public Unit.UnitTabUI unitTabUI = null!;
    public Text label_MyRank = null!,
        label_Name = null!,
        label_Point = null!,
        label_RemainTime = null!,
        label_Rule = null!;
    public ScrollRect scroll = null!;
    public GameObject goParent = null!,
        goItem = null!;

    GameObjectPool? goPool;

    /// <summary>
    /// Max stands for no choice until Init has run.
    /// </summary>
    RankType type { get; set; } = RankType.Max;

    protected override int titleTID => 2005024;
    static ActionInfo actionInfo => VersusManager.Inst.action.actionInfo;

    public override void Init()
    {
        base.Init();
        type = RankType.User;
        // The second argument is the tab's id. It is the RankType itself, so OnSelect can cast it
        // back.
        unitTabUI.SetTab(0, (int)RankType.User, byPointsText);
        unitTabUI.SetTab(1, (int)RankType.StreakWin, byStreakText);
        // The first tab is selected before onSelect is attached, so this choice can't reach
        // OnSelect and draw the popup during Init.
        unitTabUI.SelectTab((int)type);
        unitTabUI.onSelect = OnSelect;
        unitStringUI.SetString(0, myRankText);
        unitStringUI.SetString(1, thisWeekText);
    }

    public void Apply()
    {
        // With an expired timer nothing is redrawn, and the list keeps the rows it had.
        if (actionInfo.seasonTimer.isExpire)
        {
            Log.Error("actionInfo.seasonTimer is ERROR !! isExpire({0})", "true");
            return;
        }
        bool isByPoints = type == RankType.User;
        UIUtil.SetText(label_MyRank, actionInfo.GetRank(type).ToString());
        UIUtil.SetText(label_Name, isByPoints ? rankPointsText : winStreakText);
        UIUtil.SetText(label_Point, (isByPoints ? actionInfo.rankPoint : actionInfo.maxStreakWinCount).ToString());
        UIUtil.SetText(label_Rule, isByPoints ? oneGameText : oneWinText);
        // The timer is read inside the function and not beforehand, so each call works with the
        // current one.
        UIUtil.SetLiveText(label_RemainTime, static () => Manage.Utility.GetExpireTime(actionInfo.seasonTimer));
        MakePool();
    }

    void MakePool()
    {
        scroll.verticalNormalizedPosition = 1;
        goPool ??= GameObjectPool.MakeComponent(gameObject, goItem, 1, 1);
        // The old rows go back first; otherwise the rows of the new tab would be added below them.
        goPool!.Remove(goParent);
        // Without a win there is a rank by streak, too, but it earns nothing.
        int earningRank = type == RankType.User || actionInfo.maxStreakWinCount > 0 ? actionInfo.GetRank(type) : 0;
        foreach (var row in PvPActionWeeklyRewardTBL.GetList(type) ?? [])
            goPool.AddChild<ActionWeekRewardItemUI>(goParent)?.Apply(row, earningRank);
    }

    void OnSelect(int type)
    {
        // Guards the cast below: Max and anything above it is no ranking.
        if (type >= (int)RankType.Max)
        {
            Log.Error("type is ERROR : type({0}) Max({1})", type, (int)RankType.Max);
            return;
        }
        this.type = (RankType)type;
        Apply();
    }

    public override void OnClose()
    {
        // Gives the rows back before closing. There is no pool yet if Apply never got as far as
        // MakePool.
        goPool?.Remove(goParent);
        base.OnClose();
    }
}

/// <summary>A band of ranks and its rewards.</summary>
public sealed class ActionWeekRewardItemUI : UIBase
{
    const int rangeText = 2005026,
        yourRankText = 2005028;

    public List<RewardSlotUI> items = [];
    public Image sprite_RankBG = null!;
    public Text label_Rank = null!,
        label_GetPossible = null!;
    public GameObject group_GetPossible = null!;

    public void Apply(PvPActionWeeklyRewardData row, int myRank)
    {
        // Ranks count from 1, so a row with a smaller bound isn't drawn. It also means that a rank
        // of 0, given to a user who earns nothing, falls into no band.
        if (row.minRank < 1 || row.maxRank < 1)
            return;
        // A band of a single rank shows just that number; 4 to 10 goes into rangeText.
        if (row.minRank == row.maxRank)
            UIUtil.SetText(label_Rank, row.minRank.ToString());
        else
            UIUtil.SetText(label_Rank, rangeText, row.minRank, row.maxRank);
        UIUtil.SetText(label_GetPossible, yourRankText);
        // Both bounds belong to the band: with 4 to 10, ranks 4 and 10 are marked and 11 is not.
        UIUtil.SetActive(group_GetPossible, row.minRank <= myRank && myRank <= row.maxRank);
        UIUtil.SetColor(sprite_RankBG, Manage.Utility.GetRankColorID(myRank));
        ApplyItems(row);
    }

    void ApplyItems(PvPActionWeeklyRewardData row) => RewardSlotUI.ShowAll(items, row.rewards);
}
