/*
 * Fills a popup with the power and rating sums of the cards it is given. Init sets the text that
 * stays the same, and Apply sets all that differs between batters and pitchers.
 */
using static UIUtil;

namespace TeamManage;

/// <summary>A line-up's strength and the sums of its ratings.</summary>
public class TotalPowerPopupUI : PopupUI
{
    const int okText = 900951;

    public Unit.UnitPowerUI powerUI = null!;
    public Unit.UnitStatUI statUI = null!;
    public Text label_Ok = null!;

    /// <summary>The title for batters; that for pitchers follows it.</summary>
    protected override int titleTID => 1911065;

    public override void Init()
    {
        base.Init();
        SetText(label_Ok, okText);
    }

    public void Apply(bool isBatter, List<PlayerBase> cards)
    {
        // Pitchers get 1911065 + 1 = 1911066, so the two titles must keep neighbouring numbers.
        uiFrame.SetTitle(isBatter ? titleTID : titleTID + 1);
        powerUI.SetPower(0, LineupSlots.PowerType(isBatter), cards, false);
        SetStatUI(isBatter, cards);
    }

    void SetStatUI(bool isBatter, List<PlayerBase> cards)
    {
        statUI.SetTypes(isBatter);
        statUI.Apply(cards, false);
    }

    public virtual void OnClickOk()
    {
        OnClose();
        Sounds.Ok();
    }
}
