/*
 * Shows one ranking, whose kind must be set in type before Init. Init makes the row pool and the
 * headings, so it has to run before Apply. Apply shows either the empty marks or the leader, taken
 * from the first entry, and then a pooled row for each entry, the leader included. Clicks come
 * back from the rows: OnClickItem keeps at most one row selected, and OnMovePurchaseScene passes
 * the player on to the owner.
 */
namespace Market;

/// <summary>One ranking: its leader as a card, and all its entries as rows.</summary>
public sealed class PopularPlayerListUI : UIBase
{
    /// <summary>Of the first <see cref="Type"/>; the others follow.</summary>
    const int titleTexts = 5000101;
    const int priceText = 5000106;

    /// <summary>
    /// The order is that of the title texts, which are found by adding the value to titleTexts:
    /// BestWish is 2 and gets 5000103. A new type needs its text at the matching number.
    /// </summary>
    public enum Type
    {
        BestPrice,
        BestIncrease,
        BestWish,
    }

    const int none = -1;

    public Type type;
    public GameObject obj_EmptyCard = null!;
    public ScrollRect scroll = null!;
    public PlayerCard_Small cardUI = null!;
    public PopularPlayerListItemUI defInfoUI = null!;
    public Text label_Title = null!,
        label_Column_Price = null!,
        label_ListCountZero = null!;
    public Action<int>? onPopularPlayerToPurchaseSearch;

    readonly List<PopularPlayerListItemUI> lstItemUI = [];
    RowPool<PopularPlayerListItemUI> goPool = null!;
    int selectedIdx = none;

    PriceType priceType => type == Type.BestPrice ? PriceType.PRICE_BEST : PriceType.PRICE_STANDARD;

    public override void Init()
    {
        goPool = new(gameObject, new UIResc("UIs/Market/ListItemUIs", nameof(PopularPlayerListItemUI)).GetObject(), scroll);
        UIUtil.SetText(label_Title, titleTexts + (int)type);
        UIUtil.SetText(label_Column_Price, type == Type.BestPrice ? titleTexts : priceText);
    }

    public void Apply(DefaultPopularList list)
    {
        bool isEmpty = list.lstData.Count == 0;
        UIUtil.SetActive(label_ListCountZero, isEmpty);
        UIUtil.SetActive(obj_EmptyCard, isEmpty);
        UIUtil.SetActive(cardUI, !isEmpty);
        UIUtil.SetActive(defInfoUI, !isEmpty);
        if (isEmpty)
        {
            Log.Output(" PopularPlayerListUI - List Count is Zero");
            return;
        }
        var top = list.lstData[0];
        cardUI.SetPlayer(top.playerTID, top.playerEnchant);
        defInfoUI.Apply(type, top, priceType);
        SetItems(list.lstData);
    }

    void SetItems(List<DefaultInfo> entries)
    {
        Clear();
        foreach (var entry in entries)
        {
            var row = goPool.Add();
            row.Apply(type, entry, priceType);
            // The count before the row is added is its place in lstItemUI, so indexes start at 0
            // and line numbers at 1.
            row.SetIdx(lstItemUI.Count);
            row.SetText_LineNo($"{row.lstIdx + 1}");
            // A row from the pool may still show the selection of its last use.
            row.SetSelect(false);
            row.onClick = OnClickItem;
            row.onPurchaseScene = OnMovePurchaseScene;
            lstItemUI.Add(row);
        }
    }

    public override void Clear()
    {
        goPool.ClearPool();
        lstItemUI.Clear();
        // An index kept from the old rows would point at a different entry among the new ones.
        selectedIdx = none;
    }

    void OnClickItem(int index)
    {
        // A second click on the selected row clears the choice: with 2 selected, clicking 2 gives
        // -1, which matches no row, while clicking 4 moves the selection there.
        selectedIdx = index == selectedIdx ? none : index;
        lstItemUI.ForEach(row => row.SetSelect(row.lstIdx == selectedIdx));
    }

    void OnMovePurchaseScene(int playerTID) => onPopularPlayerToPurchaseSearch?.Invoke(playerTID);
}
