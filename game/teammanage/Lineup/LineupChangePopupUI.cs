using Net;
using static Manage.Utility;
using Mark = PlayerCard_Small.SelectType;

namespace TeamManage;

/// <summary>Picks the card that leaves a place and the one that takes it, compares them, and asks for the exchange.</summary>
public sealed class LineupChangePopupUI : PopupUI
{
    public CardPickerUI picker = null!;
    public List<PlayerCard_Small> cards = [];
    public StatChangeUI statUI = null!;
    public Button btn_Change = null!;
    PlayerBase? leaving,
        entering;
    bool isBatter,
        isDH;

    protected override int titleTID => 1911006;

    public override void Init()
    {
        base.Init();
        picker.Init(1919001, 1910014, GetPlayers, SetTargetPlayer, static _ => false);
        picker.list.decorate = (view, card) =>
        {
            view.SetSelectIcon(
                card == leaving ? Mark.Out
                : card == entering ? Mark.In
                : Mark.Max
            );
            if (card.isIncludeRoster)
                LineupSlots.Tag(view, card, isBatter);
        };
    }

    public void Apply(bool withDH, PlayerBase card)
    {
        (isBatter, isDH) = (!card.isPitcher, withDH);
        (leaving, entering) = card.isIncludeRoster ? (card, null) : ((PlayerBase?)null, (PlayerBase?)card);
        picker.tabs.SelectTab(0);
        ApplyUI();
    }

    IEnumerable<PlayerBase> GetPlayers()
    {
        var lineup = LineupSlots.Read(isBatter, isDH);
        picker.isSorted = !picker.isFirstTab;
        var all = picker.isFirstTab ? lineup : UserInfo.Inst.team.players.GetNonRosterPlayers();
        var pick = leaving ?? entering;
        return all.Where(card => card.isPitcher != isBatter && (pick == null || card == pick || IsSatisfyPosition(pick, card)));
    }

    bool IsSatisfyPosition(PlayerBase a, PlayerBase b) => isBatter ? IsSatisfyByBatterPosition(a, b) : IsSatisfyByPitcherPosition(a, b);

    void SetTargetPlayer(PlayerBase card)
    {
        if (card == leaving)
            leaving = null;
        else if (card == entering)
            entering = null;
        else if (!card.isIncludeRoster)
            entering = card;
        else if (leaving == null || entering is { isIncludeRoster: false })
            leaving = card;
        else if (LineupSlots.IsStarter(card, isBatter) == LineupSlots.IsStarter(leaving, isBatter))
            ToastPopupUI.Open(isBatter ? 1911061 : 1911062);
        else if (LineupSlots.IsStarter(card, isBatter))
            (leaving, entering) = (card, leaving);
        else
            entering = card;
        ApplyUI();
    }

    void ApplyUI()
    {
        picker.Show();
        cards.Fill([leaving, entering], SetTargetPlayer);
        var shown = entering ?? leaving;
        statUI.Apply(!isBatter, stat => shown?.GetStat(stat) ?? 0, stat => entering?.GetStat(stat) - leaving?.GetStat(stat) ?? 0);
        btn_Change.interactable = leaving != null && entering != null;
    }

    public void OnClickChange()
    {
        if (leaving is not { } old || entering is not { } card)
            return;
        bool isTwice =
            !card.isIncludeRoster && LineupSlots.Read(isBatter, isDH).Exists(other => other != old && other.uPlayerID == card.uPlayerID);
        bool isFit = IsSatisfyPosition(old, card);
        int penalty = card.competence.GetPenalty(old.position);
        if (isTwice)
            ToastPopupUI.Open(1911108);
        else if (!isFit)
            ToastPopupUI.Open(114000002);
        else if (penalty > 0)
            Ask.Confirm(1911006, GetStringFormat(1911060, penalty), () => OnChangeComplete(old, card));
        else
            OnChangeComplete(old, card);
    }

    void OnChangeComplete(PlayerBase old, PlayerBase card)
    {
        OnClose();
        if (card.isIncludeRoster)
            GProtocol.OnSend_R_LINEUP_POSITION_SWAP(isDH, isBatter, old, card);
        else if (Manage.TeamDecks.Utility.IsRelease(old, card, out var lost))
            Ask.Confirm(
                1920013,
                Manage.TeamDecks.Utility.GetDescByChangeLineup(old, lost),
                () => GProtocol.OnSend_R_LINEUP_SWAP_INVEN(old, card)
            );
        else
            GProtocol.OnSend_R_LINEUP_SWAP_INVEN(old, card);
    }
}
