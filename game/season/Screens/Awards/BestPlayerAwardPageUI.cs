/*
 * Fills the page that announces the winner of a single award. Apply maps the page to an award type
 * through one table, asks the season for that award's first place, and takes card, reward and
 * message from the record it gets. The message reads its texts from the same table, so one entry
 * decides all that a page shows. When there is no record, Apply returns before it touches the
 * screen, and the caller has to move on.
 */
using static Manage.Utility;
using Page = Season.SeasonAwardsSceneUI.uiPage;

namespace Season;

/// <summary>The winner of one award.</summary>
public sealed class BestPlayerAwardPageUI : Component
{
    const int pitcherText = 2102086,
        batterText = 2102087,
        closerText = 2102088,
        pitcherOfYearText = 2102129,
        batterOfYearText = 2102130,
        closerOfYearText = 2102131,
        mostValuablePlayerText = 2102132;

    /// <summary>
    /// An indexer reads this, so a page without an entry, such as BestPosition, throws. MVP has no
    /// role of its own and uses its award name as the category, too.
    /// </summary>
    static readonly Dictionary<Page, (PlayerAwardType type, int nameTID, int categoryTID)> awards = new()
    {
        [Page.BestPitcher] = (PlayerAwardType.Best_Pitcher, pitcherOfYearText, pitcherText),
        [Page.BestBatter] = (PlayerAwardType.Best_Batter, batterOfYearText, batterText),
        [Page.BestCloser] = (PlayerAwardType.Best_Closer, closerOfYearText, closerText),
        [Page.MVP] = (PlayerAwardType.Season_MVP, mostValuablePlayerText, mostValuablePlayerText),
    };

    const int mvpIsMineText = 2102133,
        isMineText = 2102112,
        isNotMineText = 2102111;

    public BestPlayerUI unit_Player = null!;
    public SeasonRewardUI unit_Reward = null!;
    public Text label_Congratulations = null!;

    /// <summary>False when nobody has won it.</summary>
    public bool Apply(SeasonManager sMgr, Page page)
    {
        var type = GetAwardType(page);
        if (sMgr.playerAwardMgr.GetPlayerAwardInfo(type, 1)?.record is not { } winner)
            return false;
        bool isMine = sMgr.IsUserSeasonTeam(winner.teamTID);
        unit_Player.Apply(winner);
        // The award pays only when the user's team has the winner; otherwise None is passed.
        unit_Reward.SetAwardReward(sMgr.difficulty, isMine ? Utility.ConvertAwardType(type) : SeasonAwardRewardData.Type.None);
        UIUtil.SetText(label_Congratulations, GetCongratulationMsg(winner, isMine, page));
        return true;
    }

    static PlayerAwardType GetAwardType(Page page) => awards[page].type;

    static string GetCongratulationMsg(IRecord winner, bool isMine, Page page)
    {
        string award = GetString(awards[page].nameTID);
        // The two forms take their arguments in different orders: player and then award for the
        // user's own, award and then category for another team's.
        return isMine
            ? GetStringFormat(page == Page.MVP ? mvpIsMineText : isMineText, GetPlayerYearNameText(winner.cardTID, true), award)
            : GetStringFormat(isNotMineText, award, GetString(awards[page].categoryTID));
    }
}
