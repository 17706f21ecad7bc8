namespace TeamManage;

/// <summary>A proposed line-up, with the cards that move or come in marked, and what it would gain.</summary>
public sealed class AutoLineupPopupUI : TotalPowerPopupUI
{
    public List<PlayerCard_Small> cards = [];
    public StatDiff powerDiff = null!;
    public Text label_Empty = null!;
    Action? onClickOk;

    protected override int titleTID => 1910012;

    public void Apply(bool isBatter, List<PlayerBase> current, List<PlayerBase> proposed, Action onOk)
    {
        onClickOk = onOk;
        List<PlayerBase> inOrder = [.. proposed.OrderBy(card => LineupSlots.Index(card, isBatter))];
        cards.Fill(inOrder);
        foreach (var (view, card, old) in cards.Zip(inOrder, current))
        {
            LineupSlots.Tag(view, card, isBatter);
            view.SetSelectIcon(PlayerCard_Small.SelectType.In, card.cardUID != old.cardUID);
            view.SetNewIcon(!current.Exists(other => other.cardUID == card.cardUID));
        }
        UIUtil.SetActive(label_Empty, LineupSlots.IsSame(current, proposed, isBatter));
        ShowTotals(isBatter, current, proposed);
        var type = LineupSlots.PowerType(isBatter);
        powerDiff.Apply(Manage.Power.Utility.GetStatPower(type, proposed) - Manage.Power.Utility.GetStatPower(type, current));
    }

    public void OnClickOk() => onClickOk?.Invoke();
}
