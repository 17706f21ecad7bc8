/*
 * Fills one half of the comparison in the substitution popup: card, hand, ratings and, for a
 * pitcher, his pitches. Apply sets the player and ShowMove the line above him; PlayerChangeUI
 * calls both for each side. StatOf and ValueOf are static so that the popup can title and subtract
 * the same rows.
 */
using StatType = UnitS.Stat.Type;

namespace Match.UI;

/// <summary>One of the two players whom the substitution popup compares.</summary>
public sealed class PlayerChangeSideUI : Component
{
    public const int statRows = 6;

    public PlayerCard_Small card = null!;
    public Text label_Heading = null!,
        label_Move = null!,
        label_Title = null!;
    public List<Text> label_Stats = [];
    public Unit.UnitPitchUI unit_Pitch = null!;

    /// <summary>
    /// Row 0 is P_Control or B_Contact, and row 2 is two enum values further on. The ratings of
    /// each kind must therefore stay consecutive in the enum, in display order.
    /// </summary>
    public static StatType StatOf(int row, bool isPitcher) => (isPitcher ? StatType.P_Control : StatType.B_Contact) + row;

    public static int ValueOf(Player player, int row, bool isPitcher) =>
        Manage.Stat.Utility.GetStatValue(StatOf(row, isPitcher), player.playerBase);

    /// <summary>Who trades positions with another fielder neither goes out nor comes in: the heading tells where he moves.</summary>
    public void ShowMove(PlayerChangeData? player, PlayerChangeData? other)
    {
        UIUtil.SetActive(label_Heading, player == null);
        UIUtil.SetText(label_Move, player == null ? "" : $"{PositionOf(player)} → {PositionOf(other!)}");

        static string PositionOf(PlayerChangeData data) => Manage.Utility.GetPositionNameENG(data.position);
    }

    public void Apply(Player? player, bool isPitcher)
    {
        UIUtil.SetActive(card, player != null);
        UIUtil.SetActive(unit_Pitch, player != null && isPitcher);
        UIUtil.SetText(label_Title, player == null ? "-" : Manage.Card.Utility.GetHandFullName(player.playerBase));
        for (int row = 0; row < label_Stats.Count; row++)
            UIUtil.SetText(label_Stats[row], player == null ? "" : ValueOf(player, row, isPitcher).ToString());
        // The labels above are already blanked for an empty side; what follows needs a player.
        if (player == null)
            return;
        card.SetPlayer(player);
        if (isPitcher)
            unit_Pitch.Apply(player.playerBase);
    }
}
