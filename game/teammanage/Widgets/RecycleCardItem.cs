namespace TeamManage;

/// <summary>A row of small cards in a recycling list.</summary>
public sealed class RecycleCardItem : RecyclingListViewItem
{
    public List<PlayerCard_Small> lstCard = [];

    public void Apply(IReadOnlyList<PlayerBase> lstPb, bool isGrow, bool isLock, Action<PlayerBase>? onClick)
    {
        foreach (var (i, card) in lstCard.Index())
        {
            card.SetActive(i < lstPb.Count);
            if (i >= lstPb.Count)
                continue;
            card.SetPlayer(lstPb[i], isGrow, isLock);
            card.onClickCard.Set(pb => onClick?.Invoke(pb!));
        }
    }
}
