/*
 * Keeps one chosen card and draws the page from it: the hint without a card, otherwise the card
 * and the details that the subclass fills in through ApplyInfo. Entering, picking a card and
 * clicking the shown one lead to Select, which sets the card and calls ApplyUI.
 */
namespace TeamManage;

/// <summary>A page that develops one card: the card on the left, cards to choose on the right.</summary>
public abstract class GrowthPageUI : PageUI
{
    public CardPickerUI picker = null!;
    public PlayerCard_Small card = null!;
    public GameObject go_None = null!,
        go_PlayerInfo = null!;
    protected PlayerBase? selectPb;

    protected abstract bool CanGrow(PlayerBase pb);

    protected abstract void ApplyInfo(PlayerBase pb);

    protected virtual IEnumerable<PlayerBase> GetPlayers() =>
        userTeam.players.GetPlayers().Where(pb => pb.isIncludeRoster == picker.isFirstTab && CanGrow(pb));

    protected virtual void OnClickCard(PlayerBase pb) => Select(pb);

    public override void Init()
    {
        // Methods are handed over, not results, so each call sees the current tab and choice.
        picker.Init(1900014, 1910014, GetPlayers, OnClickCard, pb => pb == selectPb);
        card.onClickCard.Set(_ => Select(null));
    }

    public override void Enter()
    {
        Select(TeamManageScene.TakeSelectPb());
        // Comes after Select, whose result decides the tab. Without a card the first one opens.
        picker.tabs.SelectTab(selectPb is { isIncludeRoster: false } ? 1 : 0);
    }

    protected virtual void Select(PlayerBase? pb)
    {
        // A card that can't grow counts as no choice, so callers needn't check it.
        selectPb = pb != null && CanGrow(pb) ? pb : null;
        ApplyUI();
    }

    protected override void ApplyUI()
    {
        go_None.SetActive(selectPb == null);
        go_PlayerInfo.SetActive(selectPb != null);
        // Also needed without a choice, hence before the return.
        picker.Show();
        if (selectPb == null)
            return;
        card.SetPlayer(selectPb, false, true);
        ApplyInfo(selectPb);
    }
}
