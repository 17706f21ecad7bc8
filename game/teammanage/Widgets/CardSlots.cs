namespace TeamManage;

static class CardSlots
{
    /// <summary>Shows the cards in a layout's fixed places, and hides the places left over.</summary>
    public static void Fill(this List<PlayerCard_Small> places, IReadOnlyList<PlayerBase?> cards, Action<PlayerBase>? onClick = null)
    {
        foreach (var (i, place) in places.Index())
        {
            var card = cards.ElementAtOrDefault(i);
            place.SetActive(card != null);
            if (card == null)
                continue;
            place.SetPlayer(card, false, true);
            place.onClickCard.Set(_ => onClick?.Invoke(card));
        }
    }
}
