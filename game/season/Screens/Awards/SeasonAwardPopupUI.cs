/*
 * Shows the current standing for each award on five tabbed pages. Apply first refreshes the ranked
 * players, and the result decides for the whole popup whether the pages are filled or only an
 * explanation is shown. Each page derives from AwardPageUI, which lets the popup switch and fill
 * them in one loop. The position page reads its field and its three reward labels from one
 * BestPositionAwards object, so they agree with each other.
 */
namespace Season;

/// <summary>The race for each award, as it stands today.</summary>
public sealed class SeasonAwardPopupUI : SeasonTabPopupUI
{
    const int mvpText = 2102085,
        pitcherText = 2102086,
        batterText = 2102087,
        closerText = 2102088,
        goldenGlovesText = 2102089;

    /// <summary>
    /// Matches the place of uiPosition, the fifth entry in pages. Reordering the tabs means
    /// changing this too, or the wrong page gets the positions hint.
    /// </summary>
    const int positionTab = 5;

    const int positionsHintText = 2102072,
        pointsHintText = 2102071;

    public SeasonMVPAwardUI uiMVP = null!;
    public BestPitcherAwardUI uiPitcher = null!;
    public BestBatterAwardUI uiBatter = null!;
    public BestCloserAwardUI uiCloser = null!;
    public BestPositionAwardUI uiPosition = null!;
    public GameObject label_Explain = null!;
    public Text label_BottomExplain = null!;

    protected override int titleTID => 2102084;
    protected override (int, UIBase)[] pages =>
        [(mvpText, uiMVP), (pitcherText, uiPitcher), (batterText, uiBatter), (closerText, uiCloser), (goldenGlovesText, uiPosition)];

    public void Apply(SeasonManager sMgr)
    {
        // Named anew each time, as a winner's card may have gone since the last game.
        bool isValid = sMgr.RefreshAwardPlayers(true);
        foreach (var page in (AwardPageUI[])[uiMVP, uiPitcher, uiBatter, uiCloser, uiPosition])
        {
            // Set in both cases, so that a page filled on an earlier opening is hidden again when
            // the refresh fails.
            page.SetValidSeason(isValid);
            if (isValid)
                page.Apply(sMgr);
        }
        uiTabs.SelectTab(firstTab);
        // The two texts exclude each other: the explanation stands in for the pages, while the
        // hint belongs below figures that are there.
        UIUtil.SetActive(label_Explain, !isValid);
        UIUtil.SetActive(label_BottomExplain, isValid);
    }

    protected override void OnSelectTab(int code) =>
        UIUtil.SetText(label_BottomExplain, code == positionTab ? positionsHintText : pointsHintText);
}

/// <summary>A page of the award popup. It stays empty until there are figures to rank.</summary>
public abstract class AwardPageUI : UIBase
{
    public GameObject go_All = null!;

    public void SetValidSeason(bool isValid) => UIUtil.SetActive(go_All, isValid);

    /// <summary>
    /// The popup calls this only after a successful refresh, once the page's content has been
    /// switched on.
    /// </summary>
    public abstract void Apply(SeasonManager sMgr);
}

/// <summary>The leader at each position, and what the user's would earn.</summary>
public sealed class BestPositionAwardUI : AwardPageUI
{
    const int playersText = 2102081,
        goldForEachText = 2102082,
        goldText = 2102083;

    public PositionFieldUI unit_Field = null!;
    public Text label_RewardCount = null!,
        label_RewardGold = null!,
        label_TotalReward = null!;

    public override void Apply(SeasonManager sMgr)
    {
        var awards = new BestPositionAwards(sMgr);
        unit_Field.Apply(awards);
        UIUtil.SetText(label_RewardCount, playersText, awards.numUserPlayer);
        UIUtil.SetText(label_RewardGold, goldForEachText, awards.unitGoldValue);
        UIUtil.SetText(label_TotalReward, goldText, awards.maxGoldValue);
    }
}
