/*
 * Shows the batters as rows in batting order and lets two clicks exchange two of them. Apply takes
 * the list, SetPlayers sorts it by batterIndex and fills the rows, and a row's click comes back
 * through OnClickCard, which holds the first pick in selPlayer and swaps on the second. Nothing is
 * sent from here: OnClickChange hands the reordered list to whoever has set onClickChange.
 */
using Mark = PlayerCard_Small.SelectType;

namespace TeamManage;

/// <summary>The nine batters in their order. Two clicks swap two of them.</summary>
public sealed class BatterOrderChangePopupUI : PopupUI
{
    const int okText = 900951,
        batsText = 1911025;

    public Image teamLogo = null!;
    public Text label_Hand = null!,
        label_Btn = null!;
    public List<Text> labels_Title = [];
    public List<BatterOrderPlayerUI> lstCards = [];
    public Action<List<PlayerBase>>? onClickChange;
    List<PlayerBase> lstPb = [];
    PlayerBase? selPlayer;

    protected override int titleTID => 1911005;

    public override void Init()
    {
        base.Init();
        Controls.SetTexts((label_Btn, okText), (label_Hand, batsText));
        foreach (var (label, stat) in labels_Title.Zip(GrowthRules.StatsOf(isPitcher: false)))
            label.text = Manage.Stat.Utility.GetStatName(stat);
        lstCards.ForEach(row => row.playerCard.onClickCard.Set(OnClickCard));
    }

    public void Apply(List<PlayerBase> starters, int teamTID)
    {
        // The list is kept, not copied, so sorting and swapping act on the caller's list and
        // cards.
        lstPb = starters;
        SetPlayers();
        Controls.SetEmblem(teamLogo, teamTID);
    }

    void SetPlayers()
    {
        lstPb.Sort(static (a, b) => a.batterIndex.CompareTo(b.batterIndex));
        // Rows and cards are paired by rank; Zip stops at the shorter of the two, so a surplus row
        // keeps what it showed before.
        foreach (var (row, card) in lstCards.Zip(lstPb))
            row.Apply(card);
        SetSelectPlayer(null);
    }

    void SetSelectPlayer(PlayerBase? card)
    {
        selPlayer = card;
        lstCards.ForEach(row => row.SetSelectIcon(card));
    }

    void OnClickCard(PlayerBase? card)
    {
        Sounds.Ok();
        // A second click on the same card swaps it with itself: the order stays, and SetPlayers
        // drops the pick.
        if (selPlayer == null)
            SetSelectPlayer(card);
        else
            SwapPlayers(selPlayer, card!);
    }

    /// <summary>Each keeps his position in the field.</summary>
    void SwapPlayers(PlayerBase first, PlayerBase second)
    {
        // Saved before it is overwritten. With indexes 2 and 5, first gets 5 and second gets the
        // saved 2; SetPlayers then sorts again.
        int index = first.batterIndex;
        first.SetBatterIndex(second.batterIndex);
        second.SetBatterIndex(index);
        SetPlayers();
    }

    public void OnClickChange()
    {
        onClickChange?.Invoke(lstPb);
        Sounds.Ok();
    }
}

public sealed class BatterOrderPlayerUI : UIBase
{
    public PlayerCard_Small playerCard = null!;
    public PlayerStatUI statUI = null!;

    public void Apply(PlayerBase card)
    {
        playerCard.SetPlayer(card);
        playerCard.SetTags(isActive: true, isIdxActive: true, isBatter: true);
        LineupSlots.ShowTradeMark(playerCard);
        statUI.Apply(!card.isPitcher, isPosition: false, card, isEnglish: true, skipName: true);
    }

    public void SetSelectIcon(PlayerBase? selected) => playerCard.SetSelectIcon(Mark.Basic, playerCard.playerBase == selected);
}
