namespace TeamManage;

/// <summary>The cards that a trade may yield. They are not the user's.</summary>
public sealed class TradeListInfo(int id)
{
    public readonly int id = id;

    /// <summary>The highest grade on offer.</summary>
    public int grade { get; private set; }
    public List<PlayerBase> players { get; private set; } = [];

    public void SetPlayers(List<PlayerBase> cards) => (players, grade) = (cards, cards.Max(static card => card.cardGradeTID));

    public override string ToString() => $"[TRADE] INFO({id}/{grade}/{players.Count})";
}
