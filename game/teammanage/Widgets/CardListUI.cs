namespace TeamManage;

/// <summary>Any number of cards in rows, with a sentence while there are none.</summary>
public sealed class CardListUI : UIBase
{
    public RecyclingListView scroll = null!;
    public Text label_Empty = null!;
    public int columns;
    public bool showsGrowth;
    public Action<PlayerBase>? onClick;

    /// <summary>Adds rings and tags to a card that has just been drawn.</summary>
    public Action<PlayerCard_Small, PlayerBase>? decorate;
    PlayerBase[][] rows = [];

    public void Show(IEnumerable<PlayerBase> cards, bool keepsPlace = true)
    {
        rows = [.. cards.Chunk(columns)];
        scroll.ItemCallback = UpdateItem;
        UIUtil.SetActive(label_Empty, rows.Length == 0);
        if (!keepsPlace)
            scroll.Clear();
        if (scroll.Count == 0)
            scroll.Count = rows.Length;
        else
            scroll.OnRefresh(rows.Length);
    }

    void UpdateItem(RecyclingListViewItem item, int index)
    {
        var row = (RecycleCardItem)item;
        var cards = index < rows.Length ? rows[index] : [];
        row.Apply(
            cards,
            showsGrowth,
            true,
            card =>
            {
                AppSound.PlayUISound(UIEffectSound.Ok);
                onClick?.Invoke(card);
            }
        );
        foreach (var (i, card) in cards.Index())
            decorate?.Invoke(row.lstCard[i], card);
    }
}
