using Net;

namespace TeamManage;

/// <summary>Two clicks swap two batters. It works on copies, so closing it changes nothing.</summary>
public sealed class BatterOrderChangePopupUI : PopupUI
{
    public List<PlayerCard_Small> lstCards = [];
    public List<Unit.UnitStatUI> statUIs = [];
    List<PlayerBase> stored = [],
        lstPb = [];
    PlayerBase? selPlayer;
    bool isDH;

    protected override int titleTID => 1900010;

    public void Apply(bool withDH)
    {
        (isDH, selPlayer) = (withDH, null);
        stored = LineupSlots.Read(true, isDH)[..LineupCountDefine.BatterLineupCount];
        lstPb = stored.ConvertAll(static card => Factory.Team.CloneLineupInfo(card, card, true));
        SetPlayers();
    }

    void SetPlayers()
    {
        lstPb.Sort(static (a, b) => a.batterIndex.CompareTo(b.batterIndex));
        lstCards.Fill(lstPb, OnClickCard);
        foreach (var (view, stats, card) in lstCards.Zip(statUIs, lstPb))
        {
            view.SetTags(true, true, true);
            view.SetSelectIcon(PlayerCard_Small.SelectType.Basic, card == selPlayer);
            stats.Apply(card);
        }
    }

    void OnClickCard(PlayerBase card)
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        if (selPlayer is { } first)
        {
            int index = first.batterIndex;
            first.SetBatterIndex(card.batterIndex);
            card.SetBatterIndex(index);
        }
        selPlayer = selPlayer == null ? card : null;
        SetPlayers();
    }

    public void OnClickChange()
    {
        if (!LineupSlots.IsSame(stored, lstPb, true))
            GProtocol.OnSend_R_LINEUP_BATTER_ORDER(isDH, lstPb);
        OnClose();
    }
}
