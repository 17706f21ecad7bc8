namespace TeamManage;

/// <summary>Any number of cards in rows, with a sentence while there are none.</summary>
public sealed class CardListUI : UIBase
{
    public RecyclingListView scroll = null!;
    public Text label_Empty = null!;

    /// <summary>Cards in a row.</summary>
    public int maxItemCount;

    /// <summary>Whether the cards that can grow have their badge.</summary>
    public bool isGrow;
    public Action<PlayerBase>? onClick;

    /// <summary>Adds rings and tags to a row that has just been drawn.</summary>
    public Action<RecycleCardItem>? onDrawn;
    PlayerBase[][] lstPbs = [];

    public IEnumerable<PlayerBase> cards => lstPbs.SelectMany(static row => row);

    /// <param name="isRefresh">The list stays where it has been scrolled to.</param>
    public void SetPlayerData(IEnumerable<PlayerBase> players, bool isRefresh = false)
    {
        lstPbs = [.. players.Chunk(maxItemCount)];
        ApplyScroll(isRefresh);
    }

    /// <summary>Draws the rows in view again.</summary>
    public void RefreshItems() => ApplyScroll(true);

    void ApplyScroll(bool isRefresh)
    {
        scroll.ItemCallback = UpdateItem;
        label_Empty.Show(lstPbs.Length == 0);
        if (!isRefresh)
            scroll.Clear();
        if (scroll.Count == 0)
            scroll.Count = lstPbs.Length;
        else
            scroll.OnRefresh(lstPbs.Length);
    }

    public void ScrollTo(PlayerBase? card)
    {
        if (Array.FindIndex(lstPbs, row => row.Contains(card)) is > 0 and var index)
            scroll.ScrollToIndex(index);
    }

    void UpdateItem(RecyclingListViewItem item, int index)
    {
        var row = (RecycleCardItem)item;
        row.count = maxItemCount;
        row.onClick ??= OnClickCard;
        row.Apply(index < lstPbs.Length ? lstPbs[index] : [], isGrow, true);
        onDrawn?.Invoke(row);
    }

    void OnClickCard(RecycleCardItem row, PlayerBase card)
    {
        Sounds.Ok();
        onClick?.Invoke(card);
    }
}
