/*
 * Fills one row of the price history with a day, its price and the mark of how the price moved,
 * which the caller has already worked out.
 */
namespace Market;

/// <summary>One day of a card's price history.</summary>
public sealed class GraphListItemUI : UIBase
{
    public enum State
    {
        None,
        Up,
        Down,
    }

    public Text label_Date = null!;
    public Tarq.UI.UILabel label_Price = null!;

    /// <summary>The mark of each state.</summary>
    public List<GameObject> goStates = [];

    public void Apply(TradeReportData data, State eState)
    {
        UIUtil.SetText(label_Date, Utility.GetDayText(data));
        UIUtil.SetText(label_Price, $"{data.tradedPrice:N0}");
        // The state's number is the index of its mark, so goStates must follow the enum's order:
        // Down shows entry 2 and hides the others.
        for (int i = 0; i < goStates.Count; i++)
            UIUtil.SetActive(goStates[i], i == (int)eState);
        UIUtil.UpdateState(label_Price, (int)eState);
    }
}
