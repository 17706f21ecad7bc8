/*
 * Builds the question for a release or a trade, then fills, sizes and opens out one shared popup
 * through the private Apply. The OK button comes in through QuestionPopupUI and ends in Accept,
 * which closes the popup and runs the caller's action; giving the cards away is left to that
 * action. Init writes the standard answer texts, so it has to run before ApplyRelease or
 * ApplyTrade, which replace the one on the OK button.
 */
using static Manage.Utility;

namespace TeamManage;

/// <summary>Asks before several cards are given away for good, and shows all of them, the best first.</summary>
public sealed class GiveCardsPopupUI : QuestionPopupUI
{
    const int releaseText = 1910017,
        releaseManyText = 1911014,
        pointsText = 114000030,
        tradeText = 1910005,
        handInText = 1930010,
        handInForGoodText = 114000031,
        newCardIsNotForSaleText = 114000033;

    const int mostRows = 2;

    /// <summary>Around the rows of cards.</summary>
    const float frameHeight = 224;

    public CardListUI list = null!;
    Action? onClick;

    protected override int titleTID => releaseText;

    public void ApplyRelease(List<PlayerBase> cards, Action onOk)
    {
        var sorted = BestFirst(cards);
        // Names the best card and counts the others: five cards give its name and 4. The list must
        // hold at least one card, or sorted[0] throws.
        string question = GetStringFormat(releaseManyText, sorted[0].fullName, sorted.Count - 1),
            points = GetStringFormat(pointsText, GetNumberString(GrowthRules.ReleaseValue(sorted)));
        Apply(releaseText, releaseText, $"{question}\n{points}", sorted, onOk);
    }

    public void ApplyTrade(List<PlayerBase> cards, Action onOk)
    {
        string question = GetString(handInForGoodText);
        if (cards.Exists(static card => card.tradeType != TradeType.None))
            question += $"\n{GetString(newCardIsNotForSaleText)}";
        Apply(tradeText, handInText, question, BestFirst(cards), onOk);
    }

    /// <summary>
    /// GetSortPlayers sorts in place, so it gets a copy and the caller's list keeps its order.
    /// </summary>
    static List<PlayerBase> BestFirst(List<PlayerBase> cards) => PlayerSortUI.GetSortPlayers([.. cards], PlayerSortUI.Sort.Overall, false);

    void Apply(int titleID, int okID, string question, List<PlayerBase> cards, Action onOk)
    {
        onClick = onOk;
        uiFrame.SetTitle(titleID);
        UIUtil.SetText(label_Ok, okID);
        label_Desc.text = question;
        // Rounds up and stops at mostRows: with five cards in a row, 7 cards give (7 + 4) / 5 = 2
        // rows, and 11 would give 3 but are held to 2. maxItemCount must be above zero.
        int rows = Math.Min(mostRows, (cards.Count + list.maxItemCount - 1) / list.maxItemCount);
        SetHeight(frameHeight + rows * list.scroll.ChildObj.rectTransform.height);
        list.SetPlayerData(cards);
    }

    protected override void Accept()
    {
        OnClose();
        onClick?.Invoke();
    }
}
