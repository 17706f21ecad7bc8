/*
 * One amount button of the item view. The owner calls SetUseCount, then Apply, then SetState to
 * mark the chosen amount; a click reports the stored count.
 */
namespace Inven;

/// <summary>One of the amounts of an item to use.</summary>
public sealed class ItemInvenUseButtonUI : UIBase
{
    const int countTID = 3120008,
        allTID = 117000501;

    public Button button = null!;
    public Text btnNameText = null!;
    public Action<int>? onUseCountBtnClick;

    public int useCount { get; private set; }
    public bool isUse { get; private set; }

    public void SetUseCount(int count) => useCount = count;

    public void Apply(bool isUsable, bool isSelected, bool isAll)
    {
        isUse = isUsable;
        UIUtil.SetText(btnNameText, isAll ? allTID : countTID, useCount);
        UIUtil.SetButtonEnabled(button, isUsable);
        SetState(isSelected);
    }

    /// <summary>
    /// A disabled button is never marked, even if its count matches. Apply therefore stores isUse
    /// before it calls this.
    /// </summary>
    public void SetState(bool isSelected) => button.selected = isSelected && isUse;

    public void OnUseCountBtnClick() => onUseCountBtnClick?.Invoke(useCount);
}
