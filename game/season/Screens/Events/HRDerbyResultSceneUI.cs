/*
 * Ends the derby in two steps within one scene: the bracket first, then the user's rewards. Apply
 * fills both views at once and shows the bracket, so the first press of Next merely swaps them and
 * the second leaves through onNextPage. Whether prizes are withheld is decided once in Apply, and
 * that answer shapes both the bracket's text and the reward view.
 */
namespace Season;

/// <summary>The finished bracket, and then what the derby has paid.</summary>
public sealed class HRDerbyResultSceneUI : UIBase
{
    public MatchTitleUI unit_title = null!;
    public HRDerbyRoundUI unit_RoundUI = null!;
    public HRDerbyRewardUI unit_RewardUI = null!;

    Action? onNextPage;

    public void Apply(SeasonManager sMgr, Action? onNextPage)
    {
        this.onNextPage = onNextPage;
        // Runs before the check for a derby, so the scene opens on the bracket even if an earlier
        // visit ended on the rewards.
        ShowRewards(false);
        if (sMgr.hrDerbyMgr?.hrDerby is not { } derby)
            return;
        HRDerbyRoundUI.SetTitles(unit_title, derby);
        unit_RoundUI.Apply(derby);
        // Being unpaid is not enough: a user who has won nothing should read that his hits were
        // too short, not that today's limit was reached.
        bool isWithheld = sMgr.hrDerbyMgr.isUnpaid && HRDerbyRewardUI.HasWonPrize(derby);
        // The bracket would promise prizes that the next page takes back.
        if (isWithheld)
            UIUtil.SetText(unit_RoundUI.label_RewardDesc, "");
        unit_RewardUI.Apply(derby, isWithheld);
    }

    public void OnClickNext()
    {
        // The visible view is the only record of which step the scene is in.
        if (unit_RoundUI.isActive)
        {
            ShowRewards(true);
            unit_RewardUI.rewardUI.PlaySound();
        }
        else
            onNextPage?.Invoke();
    }

    void ShowRewards(bool value)
    {
        unit_RoundUI.SetActive(!value);
        UIUtil.SetActive(unit_RewardUI, value);
    }
}

/// <summary>How far the user's batter came, and his prizes.</summary>
public sealed class HRDerbyRewardUI : Component
{
    const int championText = 2105021,
        outText = 2105022,
        goldText = 2102083,
        noPrizeText = 2112912,
        tooShortText = 2105023,
        paidTodayText = 115144002;

    public PlayerCard_Small playerCard = null!;
    public Text label_Result = null!,
        label_TotalHRCount = null!,
        label_ChampReward = null!;
    public SeasonRewardUI rewardUI = null!;

    /// <summary>
    /// Either the title or a single distance that pays is enough.
    /// </summary>
    public static bool HasWonPrize(Match.HRDerby derby) =>
        derby.GetChampion() is { isUserCtrl: true } || SeasonRewardUI.SumDerbyRewards(derby.difficulty, derby.GetUserDistances()).Any();

    /// <param name="isWithheld">He has won prizes, but the server has paid for enough derbies today.</param>
    public void Apply(Match.HRDerby derby, bool isWithheld)
    {
        // Needs a finished derby and a user's batter; otherwise the view keeps its former content.
        if (derby.GetChampion() is not { } champion || derby.players.FindUserControlPlayer() is not { } user)
            return;
        playerCard.SetPlayer(user.player);
        bool isChampion = champion == user;
        // The result counts rounds won, so a batter with 1 win went out in round 2.
        UIUtil.SetText(label_Result, isChampion ? championText : outText, user.result + 1);
        UIUtil.SetText(label_ChampReward, isChampion && !isWithheld ? goldText : noPrizeText, HRDerbyRoundUI.ChampionPrize(derby));
        SeasonView.SetNumber(label_TotalHRCount, user.totalCount);
        UIUtil.SetText(rewardUI.label_Empity, isWithheld ? paidTodayText : tooShortText);
        // Withheld prizes are left out by passing no distances; the text for an empty list has
        // been set just before.
        rewardUI.SetHomerunDerbyReward(derby.difficulty, isWithheld ? [] : derby.GetUserDistances());
    }
}
