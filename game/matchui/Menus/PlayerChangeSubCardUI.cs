/*
 * Wraps the small player card as a choice for the substitution popup, passing the card's own click
 * on to the base class's OnClick.
 */
namespace Match.UI;

/// <summary>A player on the bench or in the bullpen.</summary>
public sealed class PlayerChangeSubCardUI : PlayerChangeCardUI
{
    public PlayerCard_Small card = null!;

    public override bool isMinimap => false;

    public void Apply(PlayerChangeData data)
    {
        playerChangeData = data;
        card.SetPlayer(data.player!);
        card.onClickCard.Set(_ => OnClick());
    }

    /// <summary>
    /// Any state but NotSelect gives the same icon, since a bench player can only come in.
    /// </summary>
    public override void SetSelect(ChangeState state) => card.SetSelectIcon(PlayerCard_Small.SelectType.In, state != ChangeState.NotSelect);
}
