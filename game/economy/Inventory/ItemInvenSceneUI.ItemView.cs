/*
 * Shows the selected item beside the list, with its amount buttons or a note in their place. The
 * panel calls Init once for the fixed texts and Apply whenever the selection or the list changes.
 * Apply hides the optional parts, then SetItemUI turns on those that the item's use type needs. A
 * click on an amount goes up to the panel, which stores it and calls RefreshUseButton to move the
 * mark.
 */
namespace Inven;

partial class ItemInvenSceneUI
{
    /// <summary>The selected item, and how many of it to use.</summary>
    public sealed class ItemViewUI
    {
        internal const int moveTID = 3120011;
        const int noItemTID = 3120005,
            useTID = 3120006,
            usedElsewhereTID = 3120007;
        const float emptyAlpha = 0.25f;

        public Unit.UnitItemUI itemIconUI = null!;
        public Text titleText = null!,
            detailText = null!,
            emptyText = null!,
            useBtnText = null!,
            noCntDescText = null!;
        public GameObject goUseBtnGroup = null!,
            goViewGroup = null!;
        public CanvasGroup viewCanvasGroup = null!;
        public List<ItemInvenUseButtonUI> inventoryUseBtnUIs = [];
        public Action<int>? onUseCountBtnClick;

        User.Item? selectedItem { get; set; }
        int useCount { get; set; } = 1;

        public void Init()
        {
            UIUtil.SetText(emptyText, noItemTID);
            UIUtil.SetText(useBtnText, useTID);
            UIUtil.SetText(noCntDescText, usedElsewhereTID);
        }

        public void Apply(User.Item? item, int useCount)
        {
            // SetItemUI turns optional parts on and never off, so without this reset the note or
            // the buttons of the previous item would stay.
            Reset();
            (selectedItem, this.useCount) = (item, useCount);
            bool hasItem = item != null;
            UIUtil.SetActive(emptyText, !hasItem);
            UIUtil.SetActive(goViewGroup, hasItem);
            UIUtil.SetAlpha(viewCanvasGroup, hasItem ? 1 : emptyAlpha);
            UIUtil.SetCanvasGroup(viewCanvasGroup, hasItem, hasItem, false);
            // An item without data still counts as an item: the view is shown, but its texts and
            // picture are not filled.
            if (item?.data != null)
                SetItemUI(item, item.data);
        }

        void Reset()
        {
            UIUtil.SetActive(noCntDescText, false);
            UIUtil.SetActive(goUseBtnGroup, false);
            UIUtil.SetText(useBtnText, useTID);
        }

        void SetItemUI(User.Item item, ItemData data)
        {
            itemIconUI.Apply(item.unit, UnitS.Item.NameType.Name);
            UIUtil.SetText(titleText, data.itemName);
            UIUtil.SetText(detailText, data.itemDesc);
            switch (data.useType)
            {
                // Must stand before the plain InvenUsable case, which would otherwise match these
                // items too. An item with a valid move action is used on another screen, so it
                // gets the note and the move label but no amounts.
                case ItemUseType.InvenUsable when data.moveAction.isValid:
                    UIUtil.SetActive(noCntDescText, true);
                    UIUtil.SetText(useBtnText, moveTID);
                    break;
                case ItemUseType.InvenUsable:
                    UIUtil.SetActive(goUseBtnGroup, true);
                    SetUseBtnGroup(item);
                    break;
                // For a use type not listed here, both the note and the buttons stay hidden.
                case ItemUseType.InvenUnable:
                    UIUtil.SetActive(noCntDescText, true);
                    break;
            }
        }

        /// <summary>
        /// A button works when the user holds more than the amount of the one before it. If he holds less than its own amount, it uses
        /// all that he has.
        /// </summary>
        void SetUseBtnGroup(User.Item item)
        {
            var amounts = Define.useBtnValues;
            // Take limits the loop to the known amounts, so an extra button is left as it is and
            // amounts[i] stays in range.
            foreach (var (i, button) in inventoryUseBtnUIs.Take(amounts.Count).Index())
            {
                // With 3 held and amounts 1, 5, 10: the first button uses 1; the second works
                // since 3 > 1 and uses 3; the third is off since 3 > 5 fails, and keeps 10.
                bool isUsable = item.count > (i == 0 ? 0 : amounts[i - 1]);
                // Only the last button can mean "all", for a money item with at least that amount
                // held: with 250 held it uses 250, not 10.
                bool isAll = i == amounts.Count - 1 && item.count >= amounts[i] && Manage.Item.Utility.IsMoneyType(item.data);
                bool takesAllHeld = isAll || isUsable && item.count < amounts[i];
                button.onUseCountBtnClick = OnUseCountBtnClick;
                // The count has to be set before Apply, which writes it into the label.
                button.SetUseCount(takesAllHeld ? item.count : amounts[i]);
                button.Apply(isUsable, false, isAll);
            }
            // The buttons were applied as unselected, so the mark is set last, when every count is
            // known.
            RefreshUseButton(useCount);
        }

        public void RefreshUseButton(int count) => inventoryUseBtnUIs.ForEach(button => button.SetState(button.useCount == count));

        void OnUseCountBtnClick(int count) => onUseCountBtnClick?.Invoke(count);
    }
}
