/*
 * Draws one row of a recycling list with card objects that are made at the first Apply and then
 * reused for whichever players the row is given. Clicks go from a card through OnClickCardItem to
 * onClick, together with the row. The marking methods look at the cards now shown, so they belong
 * after Apply.
 */
using Mark = PlayerCard_Small.SelectType;

namespace TeamManage;

/// <summary>A row of small cards in a recycling list.</summary>
public class RecycleCardItem : RecyclingListViewItem
{
    public GameObject go_Root = null!;

    /// <summary>Cards in a row; set before the first <see cref="Apply"/>.</summary>
    public int count;
    public readonly List<PlayerCard_Small> lstCard = [];
    public Action<RecycleCardItem, PlayerBase>? onClick;

    /// <summary>
    /// An empty list counts as not yet made, so if no template was there, the next Apply tries
    /// again.
    /// </summary>
    bool isInit => lstCard.Count > 0;
    IEnumerable<PlayerCard_Small> shownCards => lstCard.Where(static card => card.isActive);

    protected virtual GameObject? template => Manage.Card.Utility.goPlayerSmallCard;

    void MakeChild()
    {
        // The only place that reads count; a later change to it adds or removes no cards.
        for (int i = 0; i < count && template != null; i++)
        {
            var card = template.Copy(go_Root.transform).GetComponent<PlayerCard_Small>()!;
            card.gameObject.name = $"Card{i + 1}";
            card.onClickCard.Set(OnClickCardItem);
            lstCard.Add(card);
        }
    }

    public virtual void Apply(IReadOnlyList<PlayerBase> lstPb, bool isGrow, bool isLock)
    {
        if (!isInit)
            MakeChild();
        foreach (var (i, card) in lstCard.Index())
        {
            // With five cards and three players, cards 0 to 2 are filled, and 3 and 4 are hidden
            // without being given a player. That is why marks and tags go through shownCards.
            card.SetActive(i < lstPb.Count);
            if (i < lstPb.Count)
                card.SetPlayer(lstPb[i], isGrow, isLock);
        }
    }

    /// <summary>Adds to each card its place in the line-up.</summary>
    public void ApplyForLineUp(bool isBatter)
    {
        foreach (var card in shownCards)
            LineupSlots.Tag(card, isBatter);
    }

    void ResetSelectUI() => lstCard.ForEach(static card => card.SetSelectIcon(Mark.Max));

    public void CheckAllSelectCard(PlayerBase? select)
    {
        // Needed first, because OnSelectPlayer only marks the matching card and leaves the one
        // chosen before as it is.
        ResetSelectUI();
        OnSelectPlayer(select, Mark.Basic);
    }

    public void CheckAllSelectCard(List<PlayerBase> lstSelect)
    {
        // No reset is needed here, as each shown card is told true or false. Contains goes by the
        // equality of PlayerBase, whereas OnSelectPlayer compares cardUID.
        foreach (var card in shownCards)
            card.SetSelectIcon(Mark.Basic, lstSelect.Contains(card.playerBase!));
    }

    public void OnSelectPlayer(PlayerBase? select, Mark type)
    {
        // Compared by cardUID, so a different object for the same card is matched too.
        foreach (var card in shownCards)
            if (card.playerBase!.cardUID == select?.cardUID)
                card.SetSelectIcon(type);
    }

    void OnClickCardItem(PlayerBase? pb) => onClick?.Invoke(this, pb!);
}
