/*
 * Shows either one card's details or a hint, depending on whether Apply gets a card. The six slots
 * are told which ratings they stand for, by pitcher or batter, before the card's numbers are
 * applied to them.
 */
using static Manage.Utility;

namespace TeamManage;

/// <summary>A card's name and six ratings, or a hint while no card is chosen.</summary>
public sealed class PlayerStatUI : UIBase
{
    public GameObject go_Card = null!;
    public Text label_Name = null!,
        label_Hand = null!,
        label_Overall = null!,
        label_Hint = null!;
    public Unit.UnitStatUI stats = null!;

    public void Apply(PlayerBase? card)
    {
        // For null the labels keep their old texts while go_Card is hidden; the next card
        // overwrites them.
        go_Card.SetActive(card != null);
        UIUtil.SetActive(label_Hint, card == null);
        if (card == null)
            return;
        label_Name.text = card.name;
        label_Hand.text = $"{GetPlayerCardPositionText(card.mainPosition, true)} · {Manage.Card.Utility.GetHandFullName(card)}";
        label_Overall.text = GetNumberString(card.overall);
        foreach (var (i, stat) in GrowthRules.StatsOf(card.isPitcher).Index())
            stats.SetType(i, UnitS.Stat.Type.P_Control + (int)stat);
        stats.Apply(card);
    }
}
