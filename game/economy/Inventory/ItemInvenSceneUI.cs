/*
 * Lists the user's items under the filters and tracks which is selected and how many to use. Apply
 * first settles the filter mask, the selection and the amount in Reset, and RefreshUI then redraws
 * filters, list and item view from them. The list is recycled: UpdateItem fills a row when the
 * scroll view asks for it. Clicks on cells, filters and amounts change this state here, while use
 * and delete go out to ItemInvenScene through the callbacks.
 */
namespace Inven;

/// <summary>The items in two columns under their filters, and the selected one beside them.</summary>
public sealed partial class ItemInvenSceneUI : UIBase
{
    /// <summary>The filters, each of which switches its group on and off.</summary>
    public sealed class FilterUI
    {
        public List<ItemInvenFilterUI> filters = [];
        public Action<ItemFilterType>? onFilterClick;

        public void Init()
        {
            foreach (var filter in filters)
            {
                filter.onFilterClick = OnFilterClick;
                filter.Apply();
            }
        }

        public void Refresh(ItemFilterType mask) => filters.ForEach(filter => filter.Refresh(mask.HasFlag(filter.filterType)));

        void OnFilterClick(ItemFilterType type) => onFilterClick?.Invoke(type);
    }

    const int emptyTID = 3120009,
        shopTID = 3120010,
        unusableTID = 3120019;
    const int unit = Define.invenScrollUnit;
    const ItemFilterType allFilters = ItemFilterType.Draft | ItemFilterType.Package | ItemFilterType.RandomBox | ItemFilterType.Item;

    public FilterUI filterUI = new();
    public ItemViewUI itemViewUI = new();
    public RecyclingListView scroll = null!;
    public Text emptyText = null!,
        shopText = null!;
    public GameObject goShopButton = null!;
    public Action<User.Item?>? onDeleteBtnClick;
    public Action<User.Item, int>? onUseCountBtnClick;
    ItemFilterType eFlagfilterType;

    public User.Item? curSelectedItem { get; private set; }
    public int curUseItemCount { get; private set; } = 1;
    /// <summary>
    /// Asks for the filtered list again on each read, so it follows the current mask. Code that
    /// needs several items from it should read it once, as UpdateItem does.
    /// </summary>
    List<User.Item> itemList => items.GetItemsByFilterType(eFlagfilterType);
    static User.Items items => UserInfo.Inst.items;
    /// <summary>
    /// Rounds up so that a half-filled row counts: 5 items give (5 + 1) / 2 = 3 rows, and 0 items
    /// give 0.
    /// </summary>
    int rowCount => (itemList.Count + unit - 1) / unit;

    public override void Init()
    {
        base.Init();
        filterUI.onFilterClick = OnFilterClick;
        filterUI.Init();
        itemViewUI.onUseCountBtnClick = OnUseCountBtnClick;
        itemViewUI.Init();
        // Rows get their content through this callback, so it has to be set before the list is
        // given a count.
        scroll.ItemCallback = UpdateItem;
        UIUtil.SetText(shopText, shopTID);
        UIUtil.SetText(emptyText, emptyTID);
    }

    /// <param name="isRefresh">Keeps the filters, the list's position and, while it is still held, the selected item.</param>
    public void Apply(bool isRefresh)
    {
        Reset(isRefresh);
        RefreshUI(isRefresh);
    }

    public void Refresh() => Apply(true);

    /// <summary>
    /// A new selection starts again at an amount of 1, since the old amount belonged to another
    /// item.
    /// </summary>
    public void SetSelectItem(User.Item? item) => (curSelectedItem, curUseItemCount) = (item, 1);

    void Reset(bool isRefresh)
    {
        // The mask has to be set before itemList is read below, because the list is filtered by
        // it.
        if (!isRefresh)
            eFlagfilterType = allFilters;
        // A selection that is missing or used up moves to the first listed item, or to null when
        // the list is empty. One still held keeps its amount, cut to what is left: 5 chosen with 3
        // left becomes 3.
        if (!isRefresh || curSelectedItem is not { count: > 0 } held)
            SetSelectItem(itemList.FirstOrDefault());
        else
            curUseItemCount = Math.Min(curUseItemCount, held.count);
    }

    void RefreshUI(bool isRefresh)
    {
        RefreshFilter();
        RefreshItems(isRefresh);
        RefreshViewUI();
    }

    void RefreshFilter() => filterUI.Refresh(eFlagfilterType);

    void RefreshItems(bool isRefresh)
    {
        // Refreshing in place keeps the scroll position. An empty list has none to keep, so it is
        // built anew.
        if (isRefresh && scroll.Count > 0)
            RefreshScroll();
        else
        {
            scroll.Clear();
            scroll.Count = rowCount;
        }
        UIUtil.SetActive(emptyText, scroll.Count == 0);
        UIUtil.SetActive(goShopButton, scroll.Count == 0);
    }

    void RefreshScroll() => scroll.OnRefresh(rowCount);

    void RefreshViewUI() => itemViewUI.Apply(curSelectedItem, curUseItemCount);

    void UpdateItem(RecyclingListViewItem item, int rowIndex)
    {
        if (item is not ItemInvenItemGroupUI row)
            return;
        var listed = itemList;
        foreach (var (i, cell) in row.inventoryItemUIs.Take(unit).Index())
        {
            // Row 2, cell 1 is item 2 * 2 + 1 = 5. Past the end this is null, and the cell is
            // hidden.
            var held = listed.ElementAtOrDefault(rowIndex * unit + i);
            cell.onItemClick = OnItemClick;
            cell.SetActive(held != null);
            cell.Apply(held, held == curSelectedItem);
        }
    }

    void OnItemClick(ItemInvenItemUI cell, User.Item? item)
    {
        if (cell.isSelected)
            return;
        SetSelectItem(item);
        // Re-marks the rows that exist now. A row filled later gets its mark from UpdateItem.
        foreach (var row in scroll.childItem?.OfType<ItemInvenItemGroupUI>() ?? [])
            row.Refresh(item);
        RefreshViewUI();
    }

    void OnFilterClick(ItemFilterType type)
    {
        // XOR flips one group: from all four on, a click on Draft leaves the other three, and a
        // second click brings it back.
        eFlagfilterType ^= type;
        // The selected item may have been filtered out, so the selection goes back to the first
        // one listed, and the list is rebuilt from the top.
        SetSelectItem(itemList.FirstOrDefault());
        RefreshUI(false);
    }

    void OnUseCountBtnClick(int count)
    {
        if (count == curUseItemCount)
            return;
        curUseItemCount = count;
        // Moving the mark is enough here; the item itself has not changed, so the view is not
        // applied again.
        itemViewUI.RefreshUseButton(count);
    }

    public void OnUseBtnClick()
    {
        if (curSelectedItem is not { data: { } data } item)
            return;
        // The move action is tested first, because such an item is InvenUsable too and would
        // otherwise be sent as a use request.
        if (data is { useType: ItemUseType.InvenUsable, moveAction.isValid: true })
            MoveAction(data.moveAction);
        else if (data.useType == ItemUseType.InvenUnable)
            ToastPopupUI.Open(unusableTID);
        else
            onUseCountBtnClick?.Invoke(item, curUseItemCount);
    }

    /// <summary>Asks whether to leave for the screen where the item is used, and names it.</summary>
    static void MoveAction(ItemData.MoveAction action)
    {
        // If the table has no row for the target, text ID 0 is looked up for the screen name.
        string screen = Manage.Utility.GetString(CommonSceneConfigTBL.GetData(action.contentsID)?.bottomTitle ?? 0);
        MessagePopupUI.Open(
            MsgType.OkCancel,
            OnAnswer,
            Manage.Utility.GetString(action.titleID),
            Manage.Utility.GetStringFormat(action.msgID, screen),
            Manage.Utility.GetString(ItemViewUI.moveTID)
        );

        void OnAnswer(MsgID answer)
        {
            if (answer == MsgID.Ok)
                AppMove.Action(action.contentsID);
        }
    }

    /// <summary>
    /// Passes null when nothing is selected; the receiver ignores that.
    /// </summary>
    public void OnDeleteBtnClick() => onDeleteBtnClick?.Invoke(curSelectedItem);

    public void OnMoveShopBtnClick() => AppMove.Action(ContentsID._30000_Shop);
}
