/*
 * Draws the ranked hub from the shared Action and ActionInfo and passes clicks on to its owner
 * through callbacks. Init must come first, as it picks the ranking by points; Apply then fills the
 * week, the ranking and the match button. A tab only stores its type and calls onRanker; the new
 * list appears when Apply is called again. The owner sets the callbacks, and a click without one
 * does nothing more.
 */
namespace Versus;

/// <summary>The ranked hub: the user's week, a ranking, and the way into the queue.</summary>
public sealed class VersusActionSceneUI : UIBase
{
    const int weekText = 2005000,
        wonLostText = 2005002,
        winsAndLossesText = 2005003,
        myRankText = 2005004,
        rankOfText = 2005005,
        weeklyRewardsText = 2005009,
        statsText = 2005010,
        byPointsText = 2005011,
        byStreakText = 2005012,
        rankText = 2005013,
        managerText = 2005014,
        rankPointsText = 2005015,
        winStreakText = 2005016,
        sinceLastWeekText = 2005017,
        lineupText = 2005018,
        findOpponentText = 2005020;

    /// <summary>The colour states of the two tabs.</summary>
    enum State
    {
        Disable,
        Normal,
    }

    /// <summary>
    /// The position in this array is the slot in unitStringUI, so a new text in the middle would
    /// shift the ones after it.
    /// </summary>
    static readonly int[] texts =
    [
        wonLostText,
        myRankText,
        weeklyRewardsText,
        byPointsText,
        byStreakText,
        statsText,
        rankText,
        managerText,
        sinceLastWeekText,
        lineupText,
        findOpponentText,
    ];

    public Unit.UnitStringUI unitStringUI = null!;
    public Text label_Week = null!,
        label_RemainTime = null!,
        label_MatchResult = null!,
        label_MyRank = null!;
    public Text label_RowPointTitle = null!,
        label_Count = null!;
    public ActionRankGradeUI unit_RankGrade = null!;
    public ActionRankPointUI unit_RankPoint = null!;
    public ActionWinStreakUI unit_WinStreak = null!;
    public Tarq.UI.UIButton btn_UserRank = null!,
        btn_WinsRank = null!;
    public ScrollRect scroll = null!;
    public GameObject goParent = null!,
        goItem = null!;

    public System.Action? onClickCheckReward,
        onClickMatchStart,
        onClickRecord;
    public Action<RankType>? onRanker;
    /// <summary>
    /// Handed to each row while the list is built, so it must be set before Apply; rows already
    /// drawn keep the old one.
    /// </summary>
    public Action<Rank>? onViewRankerRoster;

    GameObjectPool? goPool;

    /// <summary>The ranking that is shown.</summary>
    RankType type { get; set; } = RankType.Max;

    static Action action => VersusManager.Inst.action;
    static ActionInfo actionInfo => action.actionInfo;
    static int userKey => UserInfo.Inst.accountID;

    public override void Init()
    {
        base.Init();
        SetStatic();
        type = RankType.User;
    }

    void SetStatic()
    {
        foreach (var (i, text) in texts.Index())
            unitStringUI.SetString(i, text);
    }

    public void Apply()
    {
        ApplyActionInfo();
        ApplyRanking();
        ApplyMatch();
    }

    /// <summary>
    /// The rank in label_MyRank follows the chosen tab, while the badge takes actionInfo.rank
    /// whichever tab is open.
    /// </summary>
    void ApplyActionInfo()
    {
        UIUtil.SetText(label_Week, weekText, actionInfo.season);
        UIUtil.SetLiveText(label_RemainTime, static () => Manage.Utility.GetExpireTime(actionInfo.seasonTimer));
        UIUtil.SetText(label_MatchResult, winsAndLossesText, actionInfo.winCount, actionInfo.loseCount);
        UIUtil.SetText(label_MyRank, rankOfText, actionInfo.GetRank(type));
        unit_RankGrade.Apply(actionInfo.rankPoint, isAppendPoint: true, actionInfo.rank, isShortPointName: false);
        // No game is being reported here, so the gain is 0 and the tag is null, which hides the
        // back slider and the tag.
        unit_RankPoint.Apply(actionInfo.season, actionInfo.rankPoint, 0, null);
        // Whether it is a streak comes from ActionInfo and isn't worked out from the count.
        unit_WinStreak.Apply(actionInfo.isStreakWin, actionInfo.streakWinCount);
    }

    void ApplyMatch()
    {
        // A cost of 0 or less isn't written, and the label stays as it is.
        if (action.ticketInfo.cost > 0)
            UIUtil.SetText(label_Count, action.ticketInfo.cost.ToString());
    }

    void ApplyRanking()
    {
        SetBtnState();
        MakePool(type);
    }

    void SetBtnState()
    {
        // Both tabs are set each time, so the one chosen before goes back to Disable.
        UIUtil.UpdateState(btn_UserRank, (int)(type == RankType.User ? State.Normal : State.Disable));
        UIUtil.UpdateState(btn_WinsRank, (int)(type == RankType.StreakWin ? State.Normal : State.Disable));
        UIUtil.SetText(label_RowPointTitle, type == RankType.User ? rankPointsText : winStreakText);
    }

    void MakePool(RankType type)
    {
        goPool ??= GameObjectPool.MakeComponent(gameObject, goItem, 1, 1);
        // The pool is made once and reused. Its old rows must go back first, or the new ranking
        // would be added below them.
        goPool!.Remove(goParent);
        // An invalid season is only logged; the rows are built all the same.
        if (actionInfo.season < 1)
            Log.Error("actionInfo.season is Error !! VersusActionSceneUI : void(MakePool)");
        // A ranking without data gives an empty list. The user's own row is found by comparing
        // gameIndex with the account ID.
        foreach (var rank in action.ranks.GetRank(type) ?? [])
            goPool.AddChild<ActionRankItemUI>(goParent)?.Apply(rank, rank.gameIndex == userKey, onViewRankerRoster);
    }

    public void OnClickUserRank() => OnClickTab(RankType.User);

    public void OnClickWinsRank() => OnClickTab(RankType.StreakWin);

    /// <summary>The answer draws the new tab.</summary>
    void OnClickTab(RankType type)
    {
        this.type = type;
        scroll.verticalNormalizedPosition = 1;
        onRanker?.Invoke(type);
    }

    public void OnClickCheckReward() => onClickCheckReward?.Invoke();

    public void OnClickMatchStart() => onClickMatchStart?.Invoke();

    public void OnClickRecord() => onClickRecord?.Invoke();

    public void OnClickLineup() => User.UserLineupPopupUI.Open(UserInfo.Inst.team);
}
