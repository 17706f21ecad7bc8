/*
 * Fills one row with a batter's card, place in the order and hits for at-bats today, or hides the
 * whole row when there is no player.
 */
namespace Match.UI;

/// <summary>One of the batters who are due up.</summary>
public sealed class NextBatterUI : Component
{
    const int hitsForAtBatsText = 9000074;

    public PlayerCard_Small card = null!;
    public Text label_Number = null!,
        label_Name = null!,
        label_Today = null!;

    public void Apply(Player? player)
    {
        UIUtil.SetActive(this, player != null);
        if (player == null)
            return;
        card.SetPlayer(player);
        Hud.SetNumber(label_Number, player.batterIdx + 1);
        UIUtil.SetText(label_Name, player.name);
        // A batter without a record yet is shown with 0 hits in 0 at-bats.
        UIUtil.SetText(label_Today, hitsForAtBatsText, player.batterRec?.HIT ?? 0, player.batterRec?.AB ?? 0);
    }
}
