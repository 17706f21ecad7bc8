/*
 * Lets the user choose who goes out and who comes in, compares the two and carries out the change.
 * Apply starts afresh; each click on a card goes to the change cache, whose srcData and dstData
 * then drive all that is drawn. SetBench lists the candidates for the outgoing player and must run
 * before SetChoice, which marks the cards and fills the comparison. The popup ends either with
 * OnClickChange, which applies the change, or with OnClose, which reports a cancel.
 */
using static Match.UI.Hud;
using ChangeState = Match.UI.PlayerChangeCardUI.ChangeState;

namespace Match.UI;

/// <summary>Substitutions: pinch hitters and runners while the user bats; relievers, fielders and swaps while he is in the field.</summary>
public sealed class PlayerChangeUI : PopupUI
{
    const int battersText = 9001005,
        benchIsEmptyText = 9001009,
        pitchersText = 9001014,
        bullpenIsEmptyText = 9001017,
        mustFaceBattersText = 9001059,
        mustFaceBatterInAllStarGameText = 9001060,
        showRatingsText = 112000004,
        showPitchesText = 112000005,
        substituteText = 9002012,
        swapPositionsText = 112000051;

    /// <summary>How much a rating would rise or fall.</summary>
    public sealed class StatVariation
    {
        public Text label_Up = null!,
            label_Down = null!;

        /// <summary>
        /// A gain of 5 gives "+5" and a blank, -3 a blank and "-3", and 0 blanks both.
        /// </summary>
        public void Apply(int gain)
        {
            UIUtil.SetText(label_Up, gain > 0 ? $"+{gain}" : "");
            UIUtil.SetText(label_Down, gain < 0 ? $"{gain}" : "");
        }
    }

    const int attackTitle = 9001000,
        defenseTitle = 9001013,
        chooseText = 112000003,
        positionWarningText = 9001007,
        nobodyLeftText = 9001008;

    /// <summary>The fewest batters that a pitcher must face.</summary>
    const int leastBatters = 3,
        leastBattersAllStar = 1;

    public GameObject group_Batter = null!,
        group_Pitcher = null!,
        group_Detail = null!,
        group_ThrowCount = null!,
        group_StatButton = null!,
        go_Bench = null!,
        go_BenchCard = null!;
    /// <summary>
    /// The place in the list matters: card i shows mainPlayers[i].
    /// </summary>
    public List<PlayerChangeMinimapCardUI> list_MinimapAttack = [],
        list_MinimapDefence = [];
    public PlayerChangeSideUI left = null!,
        right = null!;
    public List<GameObject> list_Ratings = [];
    public List<Text> list_StatTitles = [];
    public List<StatVariation> list_StatVariation = [];
    public Text label_MainTitle = null!,
        label_SelectDesc = null!,
        label_CompareDesc = null!,
        label_CompareButton = null!,
        label_Change = null!;
    public Button button_Change = null!;
    public Action<bool>? onTime;

    readonly ChangeCache changeCache = new();
    readonly List<PlayerChangeSubCardUI> list_ScrollPlayerCards = [];
    GameObjectPool? pool;
    /// <summary>
    /// Kept when the popup closes, so the next pitcher is compared in the view used last.
    /// </summary>
    bool isShowCompareThrow;

    protected override int titleTID => attackTitle;

    static ChangeManager changeMgr => gameMgr.gameAct.change.manager;
    List<PlayerChangeMinimapCardUI> fieldCards => isBatting ? list_MinimapAttack : list_MinimapDefence;
    /// <summary>
    /// Judged by the outgoing player, and false until one is chosen. It decides the bench, the
    /// ratings compared and whether positions matter.
    /// </summary>
    bool isPitcher => isFielding && changeCache.srcData is { } outgoing && ChangeCache.IsPitcher(outgoing);

    public void Apply()
    {
        gameInterface.OnChangePlayer();
        uiFrame.SetTitle(isBatting ? attackTitle : defenseTitle);
        changeCache.ResetAll();
        if (changeMgr.mainPlayers == null)
            Shuts();
        else
            ApplyChange();
    }

    void ApplyChange()
    {
        UIUtil.SetActive(group_Batter, isBatting);
        UIUtil.SetActive(group_Pitcher, !isBatting);
        for (int i = 0; i < fieldCards.Count; i++)
        {
            // A card beyond the end of the players receives null and hides itself.
            fieldCards[i].Apply(changeMgr.mainPlayers?.ElementAtOrDefault(i), isFielding);
            fieldCards[i].onSelectedCard = OnSelectedCard;
        }
        SetBench();
        SetChoice();
    }

    void OnSelectedCard(PlayerChangeCardUI card)
    {
        if (card.playerChangeData is not { player: not null } data)
            return;
        changeCache.Press(data, card.isMinimap, isFielding);
        // A press on the field can change who goes out, and with him which bench is listed or
        // whether one is. A press on the bench leaves the list as it is.
        if (card.isMinimap)
            SetBench();
        SetChoice();
    }

    void SetBench()
    {
        ClearBench();
        string obstacle = FindBenchObstacle();
        UIUtil.SetText(label_SelectDesc, obstacle);
        if (obstacle != "")
            return;
        pool ??= GameObjectPool.MakeComponent(gameObject, go_BenchCard, 0, 1)!;
        // Best overall first. The sort is stable and then reversed, so equals come out in reverse
        // order: 70, 65, 70 lists the third, the first, then the second.
        foreach (var data in bench.OrderBy(data => data.player!.gameOverall).Reverse())
        {
            var card = pool.AddChild<PlayerChangeSubCardUI>(go_Bench)!;
            card.Apply(data);
            card.onSelectedCard = OnSelectedCard;
            list_ScrollPlayerCards.Add(card);
        }
    }

    /// <summary>
    /// A pitcher is replaced from the bullpen, anyone else by a batter.
    /// </summary>
    List<PlayerChangeData> bench => isPitcher ? changeMgr.subPitchers : changeMgr.subBatters;

    /// <summary>Why no bench is listed; empty when it is.</summary>
    string FindBenchObstacle()
    {
        // The order counts: until someone is chosen, it is not known which bench to look at.
        if (!changeCache.isSrcValid)
            return Manage.Utility.GetString(chooseText);
        if (bench.Count == 0)
            return Manage.Utility.GetString(isPitcher ? bullpenIsEmptyText : benchIsEmptyText);
        int least = gameMgr.isAllStar ? leastBattersAllStar : leastBatters;
        // With a least of 3, a pitcher who has faced 2 batters must stay and one who has faced 3
        // may go. Without a pitcher or a record the comparison with null is false, and the bench
        // opens.
        if (isPitcher && pitcher?.recorder?.GetRecord(PitcherRecord.Type.OpponentBat) < least)
            return Manage.Utility.GetStringFormat(gameMgr.isAllStar ? mustFaceBatterInAllStarGameText : mustFaceBattersText, least);
        return "";
    }

    void ClearBench()
    {
        pool?.Remove(go_Bench);
        // SetChoice walks this list, so it must not keep cards that have gone back to the pool.
        list_ScrollPlayerCards.Clear();
    }

    /// <summary>
    /// Redraws marks, warnings, texts and comparison from the cache alone, so it can be called
    /// after any change to the choice.
    /// </summary>
    void SetChoice()
    {
        var (outgoing, incoming) = (changeCache.srcData, changeCache.dstData);
        bool isMisplaced = false;
        foreach (var card in fieldCards.Concat<PlayerChangeCardUI>(list_ScrollPlayerCards))
        {
            // The null checks matter: an empty field card has null data, and would count as chosen
            // while nobody is.
            bool isOutgoing = outgoing != null && card.playerChangeData == outgoing;
            bool isIncoming = incoming != null && card.playerChangeData == incoming;
            // The outgoing card is drawn as IN too. OUT marks a fielder who swaps places with him.
            card.SetSelect(
                isOutgoing ? ChangeState.IN
                : !isIncoming ? ChangeState.NotSelect
                : card.isMinimap ? ChangeState.OUT
                : ChangeState.IN
            );
            // Passing null also clears a warning left from the previous choice.
            card.WarnAgainst(NeedsPosition(card) ? outgoing?.position : null);
            // Many cards may carry a warning, but only the incoming player's brings up the remark
            // below.
            isMisplaced |= isIncoming && card.isWarning;
        }
        // A misplaced newcomer takes precedence over an empty bench, and 0 stands for no remark.
        int remark =
            isMisplaced ? positionWarningText
            : outgoing != null && bench.Count == 0 ? nobodyLeftText
            : 0;
        UIUtil.SetText(label_CompareDesc, remark == 0 ? "" : Manage.Utility.GetString(remark));
        // The warning does not block the change: the cache alone decides.
        button_Change.interactable = changeCache.isChangeable;
        UIUtil.SetText(label_Change, changeCache.isSwap ? swapPositionsText : substituteText);
        // In a swap each side shows its own player's move, from his position to the other's.
        // Otherwise both receive null and show their headings.
        left.ShowMove(changeCache.isSwap ? outgoing : null, incoming);
        right.ShowMove(changeCache.isSwap ? incoming : null, outgoing);
        SetComparison(outgoing?.player, incoming?.player);
    }

    /// <summary>Whether he must know the outgoing player's position. Every pitcher can relieve another, and a runner needs none.</summary>
    bool NeedsPosition(PlayerChangeCardUI card)
    {
        if (isPitcher)
            return false;
        // While the user bats, the cards on the field are runners or the batter, who take no
        // fielding position from the outgoing player.
        bool isRunner = card.isMinimap && !isFielding;
        bool isPitcherOnField = card.isMinimap && card.playerChangeData is { } data && ChangeCache.IsPitcher(data);
        return !isRunner && !isPitcherOnField;
    }

    /// <summary>
    /// The lists of titles and variations need at least statRows entries each.
    /// </summary>
    void SetComparison(Player? outgoing, Player? incoming)
    {
        UIUtil.SetText(label_MainTitle, isPitcher ? pitchersText : battersText);
        left.Apply(outgoing, isPitcher);
        right.Apply(incoming, isPitcher);
        for (int row = 0; row < PlayerChangeSideUI.statRows; row++)
        {
            int Value(Player player) => PlayerChangeSideUI.ValueOf(player, row, isPitcher);
            UIUtil.SetText(list_StatTitles[row], Manage.Stat.Utility.GetStatName(PlayerChangeSideUI.StatOf(row, isPitcher)));
            // Incoming minus outgoing: 72 for 65 shows +7. With either side empty the gain is 0,
            // which blanks both labels.
            list_StatVariation[row].Apply(outgoing != null && incoming != null ? Value(incoming) - Value(outgoing) : 0);
        }
        // The stored view applies to pitchers only, so batters get their ratings whatever was
        // chosen before.
        bool showsPitches = isPitcher && isShowCompareThrow;
        UIUtil.SetActive(group_StatButton, isPitcher);
        UIUtil.SetActive(group_ThrowCount, showsPitches);
        UIUtil.SetActive(group_Detail, !showsPitches);
        list_Ratings.ForEach(column => UIUtil.SetActive(column, !showsPitches));
        // The button names the view it leads to, not the one on screen.
        UIUtil.SetText(label_CompareButton, showsPitches ? showRatingsText : showPitchesText);
    }

    public void OnChangeCompare()
    {
        isShowCompareThrow = !isShowCompareThrow;
        SetChoice();
    }

    public void OnClickChange()
    {
        if (!changeCache.isChangeable)
            return;
        // The incoming card comes first, then the outgoing. ChangeComplete runs only once Change
        // has succeeded, and if either fails the popup stays open with its choice intact.
        if (
            !changeMgr.Change(changeCache.dstData!.cardTID, changeCache.srcData!.cardTID)
            || !changeMgr.ChangeComplete((byte)gameInfo.inning, out var changeDatas)
        )
            return;
        changeCache.ResetAll();
        // Not OnClose, which reports a cancel: a change that is applied at once has already ended the pause.
        Hide();
        Instance.OnChangePlayer(changeDatas);
    }

    public void OnCancle() => OnClose();

    public override void OnClose()
    {
        // The cancel is reported before onTime, which gets true here as in the options popup.
        gameInterface.OnChangePlayerCancel();
        onTime?.Invoke(true);
        Hide();
    }

    /// <summary>
    /// Shared by the applied and the cancelled change; the cards go back to the pool on both ways
    /// out.
    /// </summary>
    void Hide()
    {
        ClearBench();
        SetActive(false);
    }
}
