/*
 * Shows the lowest price at one upgrade level and passes its click on through OnClickEvent.
 * ForSalePlayersListView makes the rows, sets that callback before the first Apply and remembers
 * the selected row; it calls SetSpriteBG(false) on the row that loses the selection.
 */
using Tarq.UI;

namespace Market;

/// <summary>The lowest price of a card at one upgrade level; faint when nobody offers it.</summary>
public sealed class PurchaseListItemUI : RecyclingListViewItem
{
    public UILabel _labelPrice = null!,
        _labelOVR = null!,
        _labelEnchant = null!;
    public UISprite _spriteBG = null!;
    public Action<PurchaseListItemUI>? OnClickEvent;

    public RegCntInfo? _regInfo { get; private set; }

    /// <summary>A selected row reports itself as clicked.</summary>
    public void Apply(RegCntInfo? info, bool isSelected)
    {
        if (info == null)
            return;
        _regInfo = info;
        UIUtil.SetText(_labelEnchant, $"+{info.playerEnchant}");
        UIUtil.SetText(_labelOVR, $"{info.BuildCard().overall}");
        string price = $"{info.minPrice:n0}";
        UIUtil.SetText(_labelPrice, info.regCount == 0 ? price : Manage.Item.Utility.GetPriceText(MoneyType.Gold, info.minPrice));
        foreach (var label in new[] { _labelEnchant, _labelOVR, _labelPrice })
            UIUtil.UpdateState(label, info.regCount != 0 ? State.Normal : State.Disabled);
        SetSpriteBG(isSelected);
        // Takes the same way as a click, so the list learns of its first choice. _regInfo must be
        // set by now, because the list reads it for the buy button.
        if (isSelected)
            OnClick();
    }

    public void OnClick()
    {
        SetSpriteBG(true);
        OnClickEvent?.Invoke(this);
    }

    public void SetSpriteBG(bool isSelected) => UIUtil.UpdateState(_spriteBG, isSelected ? State.Pressed : State.Normal);
}
