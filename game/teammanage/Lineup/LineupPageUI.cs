/*
 * Holds the behaviour shared by pages that show a group of line-up cards. Subclasses supply the
 * cards, the kind of player and the automatic line-up; Enter, server answers and clicks on cards
 * change isDH or selectPb and then redraw everything through ApplyUI. The buttons act on selectPb.
 * Propose lets a subclass show a suggested line-up and sends it only once the user has accepted.
 */
using static Manage.Utility;

namespace TeamManage;

/// <summary>What the batting line-up and the pitching staff share: the cards, their strength, and the chosen one's buttons.</summary>
public abstract class LineupPageUI : PageUI
{
    public List<PlayerCard_Small> lstCards = [];
    public Unit.UnitPowerUI powerUI = null!;
    public PlayerStatUI statUI = null!;
    public Text label_Price = null!;
    public GameObject go_SelectBtn = null!;
    protected bool isDH;
    PlayerBase? selectPb;

    protected abstract bool isBatter { get; }

    /// <summary>In the order of the layout's places.</summary>
    protected abstract List<PlayerBase> Cards();

    public abstract void OnClickAutoLineup();

    public override void Enter()
    {
        (isDH, selectPb) = (userTeam.isWithDH, null);
        ApplyUI();
    }

    public override void OnAnswer(RefreshID id, object? record)
    {
        // A changed lock leaves the cards in their places, so the choice is kept. Other answers
        // may have replaced the chosen card.
        if (id != RefreshID.RefreshLock)
            selectPb = null;
        ApplyUI();
    }

    protected override void ApplyUI()
    {
        var cards = Cards();
        lstCards.Fill(cards, OnClickCard);
        foreach (var (view, card) in lstCards.Zip(cards))
        {
            LineupSlots.Tag(view, card, isBatter);
            view.SetGrow(view.GetIsGrowAble());
            view.SetSelectIcon(PlayerCard_Small.SelectType.Basic, card == selectPb);
        }
        powerUI.SetPower(0, LineupSlots.PowerType(isBatter), cards, false);
        label_Price.text = GetNumberString(cards.Sum(CardPrice.Of));
        statUI.Apply(selectPb);
        go_SelectBtn.SetActive(selectPb != null);
    }

    void OnClickCard(PlayerBase card)
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        // A second click on the chosen card releases it, which also hides its buttons.
        selectPb = card == selectPb ? null : card;
        ApplyUI();
    }

    /// <summary>
    /// The button is expected to lie under go_SelectBtn, which is active only while a card is
    /// chosen; the handlers below rely on that too.
    /// </summary>
    public void OnClickGrowup() => TeamManageScene.OnGrow(selectPb!);

    public void OnClickPlayerDetail() => TeamManageScene.OnPlayerDetail(selectPb!);

    public void OnClickChangeLineup()
    {
        if (isBatter && selectPb!.isPitcher)
            ToastPopupUI.Open(1910032);
        else
            TeamManageScene.OnChangeLineup(isDH, selectPb!);
    }

    public void OnClickTotalPower() => TeamManageScene.GetPopupUI<TotalPowerPopupUI>(PopupType.TotalPower)?.Apply(isBatter, Cards());

    /// <param name="roster">All 26 cards as they would be, for the decks.</param>
    /// <param name="send">Null when the proposal changes nothing.</param>
    protected void Propose(List<PlayerBase> proposed, List<PlayerBase> roster, Action? send)
    {
        var popup = TeamManageScene.GetPopupUI<AutoLineupPopupUI>(PopupType.AutoLineup);
        popup?.Apply(
            isBatter,
            LineupSlots.Read(isBatter, isDH),
            proposed,
            () =>
            {
                // The decks are examined only if there is something to send. If some would be
                // lost, Accept waits for the confirmation; otherwise it runs at once.
                if (send != null && Manage.TeamDecks.Utility.IsRelease(roster, out var lost))
                    Ask.Confirm(1920013, Manage.TeamDecks.Utility.GetDescByAutoLineup(lost), Accept);
                else
                    Accept();
            }
        );

        // Closes the popup in either case, so accepting a proposal without changes sends nothing.
        void Accept()
        {
            popup?.OnClose();
            send?.Invoke();
        }
    }
}
