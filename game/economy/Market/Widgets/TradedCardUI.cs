namespace Market;

/// <summary>The columns with which a row of either history begins: the trade's number and its card.</summary>
public sealed class TradedCardUI : UIBase
{
    const int numberText = 5000324;

    public Text label_No = null!;
    public Image sprite_Kind = null!;
    public Unit.UnitTeamUI unit_Team = null!;
    public Unit.UnitPlayerUI unitPlayerUI = null!;

    public void Apply(DefaultInfo info)
    {
        var card = info.BuildCard();
        UIUtil.SetText(label_No, numberText, info.tradeNo);
        unit_Team.Apply(card.teamTID);
        unitPlayerUI.Apply(card, false);
        UIUtil.SetImage(sprite_Kind, SpriteAtlasType.PlayerCard, Manage.Card.Utility.GetCardBGIconSpriteName(card.playerData));
    }
}
