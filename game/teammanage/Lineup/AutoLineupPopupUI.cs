/*
 * Compares the present line-up with a proposed one. Apply puts the proposal into slot order, fills
 * one row for each place from a pool, and shows the power and each stat of both sides.
 * AutoChangePlayerUI draws a single row and hides its right half where the card stays. Accepting
 * only calls onClickOk, so the caller decides what happens.
 */
using static UIUtil;
using Mark = PlayerCard_Small.SelectType;

namespace TeamManage;

/// <summary>A proposed line-up beside the present one, place by place, and what it would gain.</summary>
public sealed class AutoLineupPopupUI : TotalPowerPopupUI
{
    const int thereIsNothingToChangeText = 1911069,
        samePlayersText = 114000024;

    public StatDiff powerDiff = null!;
    public List<StatDiff> lstDiff = [];
    public ScrollRect go_Scroll = null!;
    public GameObject grid = null!,
        go_Prefab = null!;
    public Text label_Note = null!;
    /// <summary>
    /// May be null, in which case a click on OK only plays the sound.
    /// </summary>
    public Action? onClickOk;
    GameObjectPool goPool = null!;

    protected override int titleTID => 1911067;

    public override void Init()
    {
        base.Init();
        goPool = GameObjectPool.MakeComponent(gameObject, go_Prefab, 10, 5)!;
    }

    public void Apply(bool isBatter, List<PlayerBase> current, List<PlayerBase> proposed)
    {
        // Rows pair the two lists by position, so the proposal is sorted by slot. The present
        // line-up is taken as it comes and must already be in that order.
        List<PlayerBase> inOrder = [.. proposed.OrderBy(card => LineupSlots.Index(card, isBatter))];
        // Sorting the IDs ignores places, so the note appears whenever both sides hold the same
        // cards.
        label_Note.Show(
            current.Select(static card => card.cardUID).Order().SequenceEqual(proposed.Select(static card => card.cardUID).Order())
        );
        // Tells a mere reshuffle from no change at all: 1, 2, 3 against 2, 1, 3 shows the note
        // with samePlayersText, while an equal order says there is nothing to change.
        SetText(label_Note, IsSamePlayers(current, inOrder) ? thereIsNothingToChangeText : samePlayersText);
        SetPlayers(isBatter, current, inOrder);
        // Calls the inherited overload with two arguments, not this method again.
        Apply(isBatter, inOrder);
        SetDiff(isBatter, current, inOrder);
    }

    static bool IsSamePlayers(List<PlayerBase> current, List<PlayerBase> proposed) =>
        current.Zip(proposed).All(static pair => pair.First.cardUID == pair.Second.cardUID);

    void SetPlayers(bool isBatter, List<PlayerBase> current, List<PlayerBase> proposed)
    {
        // Rows of the last proposal go back to the pool first, or they would pile up above the new
        // ones.
        goPool.Remove(grid);
        foreach (var (old, card) in current.Zip(proposed))
            goPool.AddChild<AutoChangePlayerUI>(grid)?.Apply(old, card, isBatter);
        go_Scroll.verticalNormalizedPosition = 1;
    }

    void SetDiff(bool isBatter, List<PlayerBase> current, List<PlayerBase> proposed)
    {
        var type = LineupSlots.PowerType(isBatter);
        powerDiff.Apply(Manage.Power.Utility.GetStatPower(type, current), Manage.Power.Utility.GetStatPower(type, proposed));
        // StatsOf expects the pitcher flag, hence the negation. The views are matched to the stats
        // by order.
        foreach (var (diff, stat) in lstDiff.Zip(GrowthRules.StatsOf(!isBatter)))
            diff.Apply(
                Manage.Stat.Utility.GetStatValue(stat.WidgetType(), current),
                Manage.Stat.Utility.GetStatValue(stat.WidgetType(), proposed)
            );
    }

    public override void OnClickOk()
    {
        Sounds.Ok();
        onClickOk?.Invoke();
    }
}

/// <summary>One place of a line-up: who has it, and who would get it.</summary>
public sealed class AutoChangePlayerUI : UIBase
{
    public PlayerCard_Small card_Src = null!,
        card_Dest = null!;
    public Image sprite_Change = null!;

    public void Apply(PlayerBase current, PlayerBase proposed, bool isBatter)
    {
        bool isChange = current.cardUID != proposed.cardUID;
        ShowCard(card_Src, current);
        card_Src.SetShadow(isChange);
        card_Dest.SetActive(isChange);
        sprite_Change.Show(isChange);
        // For an unchanged place the right card is already hidden, so there is nothing more to
        // draw.
        if (!isChange)
            return;
        ShowCard(card_Dest, proposed);
        // Marks a card as new when the user's own copy is found outside the roster; a card that is
        // not found gets no mark.
        card_Dest.SetNewIcon(UserInfo.Inst.team.players.FindCard(proposed.cardUID) is { isIncludeRoster: false });
        card_Dest.SetSelectIcon(Mark.Basic);

        void ShowCard(PlayerCard_Small view, PlayerBase card)
        {
            view.SetPlayer(card);
            LineupSlots.ShowTradeMark(view);
            LineupSlots.Tag(view, isBatter);
        }
    }
}
