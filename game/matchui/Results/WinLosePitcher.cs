/// <summary>The pitcher who won or lost a game. A tie has none.</summary>
public sealed class WinLosePitcher : Component
{
    const int winText = 1110001,
        lossText = 1110002;

    const int winColor = 17,
        lossColor = 19;

    public PlayerCard_Small card = null!;
    public Text label_WL = null!;

    public void Apply(PlayerBase? pitcher, int lead)
    {
        UIUtil.SetActive(this, pitcher != null);
        if (pitcher == null)
            return;
        // In a match a card's overall sinks with its stamina; here it is shown rested.
        var rested = pitcher.Clone();
        rested.SetPlayMatch(false);
        card.SetPlayer(rested);
        UIUtil.SetColor(UIUtil.SetText(label_WL, lead > 0 ? winText : lossText), lead > 0 ? winColor : lossColor);
    }
}
