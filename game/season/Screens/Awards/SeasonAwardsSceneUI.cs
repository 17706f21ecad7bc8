/*
 * Leads through the awards one page at a time. SetActivePage switches on one of three page
 * objects, fills it, plays its reward sound and only then records it in currPage. The scene
 * doesn't choose the next page itself: the buttons and a page without a winner both call
 * onMovePage, with true for forward, and its receiver has to call SetActivePage with the page that
 * follows. Apply has to supply that callback first, since without it a move does nothing.
 */
namespace Season;

/// <summary>The awards at the end of the regular season, page by page.</summary>
public sealed class SeasonAwardsSceneUI : UIBase
{
    const int goldenGlovesText = 2102091,
        pitcherOfYearText = 2102106,
        batterOfYearText = 2102107,
        closerOfYearText = 2102108,
        mostValuablePlayerText = 2102109,
        finalStandingsText = 2102110;

    /// <summary>
    /// The order carries meaning: the values index titles, BestPitcher to MVP form the range of
    /// single awards, and comparing two values tells the direction of travel.
    /// </summary>
    public enum uiPage
    {
        None,
        BestPosition,
        BestPitcher,
        BestBatter,
        BestCloser,
        MVP,
        RankReward,
    }

    /// <summary>
    /// One entry for each uiPage, in the same order; None has 0.
    /// </summary>
    static readonly int[] titles =
    [
        0,
        goldenGlovesText,
        pitcherOfYearText,
        batterOfYearText,
        closerOfYearText,
        mostValuablePlayerText,
        finalStandingsText,
    ];

    public MatchTitleUI unit_Title = null!;
    public BestPositionAwardPageUI uiBestPositionPage = null!;
    public BestPlayerAwardPageUI uiBestAwardPage = null!;
    public TeamRankRewardPageUI uiRankRewardPage = null!;
    public Action<bool>? onMovePage;

    public uiPage currPage { get; private set; }

    public override void Init() => uiRankRewardPage.Init();

    public void Apply(Action<bool>? onMovePage) => this.onMovePage = onMovePage;

    /// <summary>An award without a winner is passed over in the direction of travel.</summary>
    public bool SetActivePage(SeasonManager sMgr, uiPage page)
    {
        bool isSingleAward = page is >= uiPage.BestPitcher and <= uiPage.MVP;
        UIUtil.SetActive(uiBestPositionPage, page == uiPage.BestPosition);
        UIUtil.SetActive(uiBestAwardPage, isSingleAward);
        UIUtil.SetActive(uiRankRewardPage, page == uiPage.RankReward);
        unit_Title.SetTitles(titles[(int)page], SeasonView.regularSeasonText, sMgr.difficulty);
        // The objects and the title have been switched by now, so a page without a winner has to
        // be left at once.
        if (isSingleAward && !uiBestAwardPage.Apply(sMgr, page))
        {
            // currPage is still the page being left. From BestPitcher (2) to an empty BestBatter
            // (3), 2 < 3 moves on forward; from BestCloser (4) back to it, 4 < 3 is false and
            // moves on backward.
            OnMovePage(currPage < page);
            // Returns without setting currPage, as the callback may already have shown another
            // page and recorded it.
            return true;
        }
        if (page == uiPage.BestPosition)
            uiBestPositionPage.Apply(sMgr);
        else if (page == uiPage.RankReward)
            uiRankRewardPage.Apply(sMgr);
        var reward =
            isSingleAward ? uiBestAwardPage.unit_Reward
            : page == uiPage.BestPosition ? uiBestPositionPage.unit_Reward
            : uiRankRewardPage.unit_Reward;
        reward.PlaySound();
        // Comes last, because the skip above needs the former value to find its direction.
        currPage = page;
        return true;
    }

    public void OnClickPrevPage() => OnMovePage(false);

    public void OnClickNextPage() => OnMovePage(true);

    void OnMovePage(bool next) => onMovePage?.Invoke(next);

    // Nothing in the game uses these.
    public bool ActiveBestPositionUI(SeasonManager sMgr) => SetActivePage(sMgr, uiPage.BestPosition);

    public bool ActiveBestPitcherUI(SeasonManager sMgr) => SetActivePage(sMgr, uiPage.BestPitcher);

    public bool ActiveBestBatterUI(SeasonManager sMgr) => SetActivePage(sMgr, uiPage.BestBatter);

    public bool ActiveBestCloserUI(SeasonManager sMgr) => SetActivePage(sMgr, uiPage.BestCloser);

    public bool ActiveMVPlayerUI(SeasonManager sMgr) => SetActivePage(sMgr, uiPage.MVP);

    public bool ActiveTeamRankingUI(SeasonManager sMgr) => SetActivePage(sMgr, uiPage.RankReward);
}

/// <summary>The best player at each position.</summary>
public sealed class BestPositionAwardPageUI : Component
{
    const int noneWonText = 2102141,
        wonText = 2102142;

    public PositionFieldUI unit_Field = null!;
    public SeasonRewardUI unit_Reward = null!;
    public Text label_Congratulations = null!;

    public void Apply(SeasonManager sMgr)
    {
        var awards = new BestPositionAwards(sMgr);
        unit_Field.Apply(awards);
        unit_Reward.SetReward(awards.lstUserReward);
        // The count is passed with either text; below 1 the text for no winners is chosen.
        UIUtil.SetText(label_Congratulations, awards.numUserPlayer < 1 ? noneWonText : wonText, awards.numUserPlayer);
    }
}
