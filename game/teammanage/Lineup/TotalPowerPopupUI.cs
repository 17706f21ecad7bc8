namespace TeamManage;

/// <summary>A line-up's strength and the sums of its ratings.</summary>
public class TotalPowerPopupUI : PopupUI
{
    public Unit.UnitPowerUI powerUI = null!;
    public StatChangeUI statUI = null!;

    protected override int titleTID => 1911065;

    public void Apply(bool isBatter, List<PlayerBase> cards) => ShowTotals(isBatter, cards, cards);

    protected void ShowTotals(bool isBatter, List<PlayerBase> before, List<PlayerBase> after)
    {
        powerUI.SetPower(0, LineupSlots.PowerType(isBatter), after, false);
        statUI.Apply(!isBatter, stat => Total(after, stat), stat => Total(after, stat) - Total(before, stat));

        static int Total(List<PlayerBase> cards, PlayerStat stat) => cards.Sum(card => card.GetStat(stat));
    }
}
