/*
 * Lists the season pass and starts its claims. Apply fills one row per rank and puts the final
 * rank into its own two slots. A click first marks rewards in the shared Pass and then calls
 * onClickPassReward, whose handler in VersusSimulScene sends what is marked; that order must be
 * kept, since the callback itself carries no reward.
 */
namespace Versus;

/// <summary>The season pass: every rank's free and premium reward, and the final ones apart.</summary>
public sealed class SimulPassPopupUI : SimulSeasonPopupUI
{
    const int seasonText = 2000001,
        rankText = 2001201,
        freeText = 2001202,
        premiumText = 2001203,
        premiumPassText = 2001204,
        whatPremiumGivesText = 2001205,
        finalRankText = 2001206,
        noRewardText = 2001207,
        claimAllText = 2001208;

    /// <summary>
    /// The position is the index of the string in unitStringUI, so the order must match the labels
    /// there. noRewardText stands twice because slots 6 and 7 both show it.
    /// </summary>
    static readonly int[] texts =
    [
        rankText,
        freeText,
        premiumText,
        premiumPassText,
        claimAllText,
        finalRankText,
        noRewardText,
        noRewardText,
        whatPremiumGivesText,
    ];

    public Unit.UnitStringUI unitStringUI = null!;
    public RewardSlotUI item_FreeFinal = null!,
        item_CostFinal = null!;

    /// <summary>Each stands in for a final reward that the season doesn't have.</summary>
    public GameObject go_FreeFinalDesc = null!,
        go_CostFinalDesc = null!;
    public Text label_FinalExp = null!;
    public Button button_PassBuy = null!;
    public System.Action? onClickPassBuy,
        onClickPassReward;

    /// <summary>
    /// Kept for the final slots' clicks, which are wired in the same method that sets it.
    /// </summary>
    PvPSimulSeasonPassRewardData? finalRow;

    protected override int titleTID => 2001200;

    public override void Init()
    {
        base.Init();
        foreach (var (i, text) in texts.Index())
            unitStringUI.SetString(i, text);
    }

    public void Apply()
    {
        // The rows are read as present only after Begin has returned true.
        if (!Begin(seasonText))
            return;
        foreach (var row in pass.rows!)
        {
            // The final rank gets no list row. Should a season have several such rows, the last
            // one would fill the slots.
            if (row.rewardType == PassReward.finalType)
            {
                SetFinalReward(row);
                continue;
            }
            var item = AddRow<SimulPassRewardItemUI>();
            item.Apply(row);
            item.onClickPassReward = OnClickPassReward;
        }
        UIUtil.SetButtonEnabled(button_PassBuy, !pass.isPassBuy);
    }

    void SetFinalReward(PvPSimulSeasonPassRewardData row)
    {
        finalRow = row;
        UIUtil.SetText(label_FinalExp, row.point.ToString());
        item_FreeFinal.Show(row, isFree: true, OnClickFinalFree);
        // Comes after Show so that it has the last word on the free slot's lock; the premium slot
        // keeps what Show gave it.
        item_FreeFinal.SetLock(false);
        item_CostFinal.Show(row, isFree: false, OnClickFinalCost);
        UIUtil.SetActive(go_FreeFinalDesc, !row.item_Free.isValid);
        UIUtil.SetActive(go_CostFinalDesc, !row.item_Cost.isValid);
    }

    void OnClickFinalFree(int itemTID) => ClaimFinal(isFree: true);

    void OnClickFinalCost(int itemTID) => ClaimFinal(isFree: false);

    void ClaimFinal(bool isFree)
    {
        // Marking must precede the call, or the handler would find nothing new to send.
        pass.Mark(finalRow!, isFree);
        OnClickPassReward();
    }

    public void OnClickAllGetReward()
    {
        // Which rewards get marked is left to Pass; the request then goes the same way as a single
        // claim.
        pass.MarkAll();
        OnClickPassReward();
    }

    void OnClickPassReward() => onClickPassReward?.Invoke();

    public void OnClickPassBuy() => onClickPassBuy?.Invoke();
}

/// <summary>One rank of the season pass.</summary>
public sealed class SimulPassRewardItemUI : UIBase
{
    const int rankText = 2000003;

    public Text label_Rank = null!,
        label_Exp = null!;
    public RewardSlotUI item_Free = null!,
        item_Cost = null!;
    public GameObject go_Reached = null!;
    public System.Action? onClickPassReward;

    PvPSimulSeasonPassRewardData? data;

    static Pass pass => VersusManager.Inst.simul.seasonPass;

    public void Apply(PvPSimulSeasonPassRewardData row)
    {
        data = row;
        UIUtil.SetText(label_Rank, rankText, row.rank);
        UIUtil.SetText(label_Exp, row.point.ToString());
        // Asked for the free reward, so a rank shows as reached without regard to the premium
        // side.
        UIUtil.SetActive(go_Reached, pass.IsUnlocked(row, isFree: true));
        item_Free.Show(row, isFree: true, OnClickFree);
        item_Cost.Show(row, isFree: false, OnClickCost);
    }

    void OnClickFree(int itemTID) => Claim(isFree: true);

    void OnClickCost(int itemTID) => Claim(isFree: false);

    void Claim(bool isFree)
    {
        // Relies on Apply having set the row. The popup assigns onClickPassReward right after
        // Apply and passes the call on to the scene.
        pass.Mark(data!, isFree);
        onClickPassReward?.Invoke();
    }
}
