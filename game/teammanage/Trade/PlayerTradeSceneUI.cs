using Net;
using static Manage.Utility;

namespace TeamManage;

/// <summary>Chooses the cards of one grade that are handed in for an offer.</summary>
public sealed class PlayerTradeSceneUI : PageUI
{
    const int defaultSlots = 5;

    public CardListUI materialUI = null!;
    public Tarq.UI.UIDropdown dropDown = null!;
    public List<PlayerCard_Small> slots = [];
    public Text label_Range = null!;
    public Button autoButton = null!,
        tradeButton = null!;
    readonly List<PlayerBase> lstSelPb = [];

    /// <summary>The cards that the user has agreed to unlock; the first has been asked for.</summary>
    readonly Queue<PlayerBase> locks = [];
    TradeProcessPopupUI? offerUI;
    int gradeFilter;

    int slotMaxCount => lstSelPb.Count == 0 ? defaultSlots : SlotsOf(lstSelPb[0].cardGradeTID);

    static int SlotsOf(int grade) => TradeGradeTBL.GetData(grade)?.cardValue ?? defaultSlots;

    static string GradeName(int grade) => GetString(PlayerDefineCardGradeTBL.GetData(grade)?.stringTID ?? 0);

    public override void Init()
    {
        materialUI.onClick = OnClickItem;
        List<string> options = [GetString(1930001), .. Enumerable.Range(1, PlayerDefineCardGradeTBL.GetListCount()).Select(GradeName)];
        dropDown.Setting(OnFilter, options, 0);
    }

    void OnFilter(int grade)
    {
        gradeFilter = grade;
        ApplyUI();
    }

    public override void Enter()
    {
        lstSelPb.Clear();
        ApplyUI();
        GProtocol.OnSend_R_PLAYER_TRADE_LOAD();
    }

    public override void StopRun() => locks.Clear();

    /// <summary>Best first; only grades of which there are enough.</summary>
    List<PlayerBase> GetMaterialPlayers()
    {
        var grades = userTeam
            .players.GetNonRosterPlayers()
            .GroupBy(static card => card.cardGradeTID)
            .Where(grade => (gradeFilter == 0 || grade.Key == gradeFilter) && grade.Count() >= SlotsOf(grade.Key));
        return PlayerSortUI.GetSortPlayers([.. grades.SelectMany(static grade => grade).Except(lstSelPb)], PlayerSortUI.Sort.Grade, false);
    }

    protected override void ApplyUI()
    {
        var materials = GetMaterialPlayers();
        materialUI.Show(materials);
        slots.Fill(lstSelPb, OnClickItem);
        autoButton.interactable = materials.Count > 0;
        tradeButton.interactable = lstSelPb.Count == slotMaxCount;
        var rows = lstSelPb.Count == 0 ? null : TradeResultPerTBL.GetDataList(lstSelPb[0].cardGradeTID);
        var grades = rows
            ?.SelectMany(static row => row.lstTradeCardProbInfos)
            .Where(static chance => chance.isValid)
            .Select(static chance => chance.cardGrade)
            .ToList();
        label_Range.text = grades == null ? "" : GetStringFormat(1930004, GradeName(grades.Min()), GradeName(grades.Max()));
    }

    bool IsSameGrade(PlayerBase card) => lstSelPb.Count == 0 || lstSelPb[0].cardGradeTID == card.cardGradeTID;

    /// <summary>The only way into the selection.</summary>
    void SelectCard(PlayerBase card)
    {
        if (!IsSameGrade(card))
            ToastPopupUI.Open(1930012);
        else if (lstSelPb.Count >= slotMaxCount)
            ToastPopupUI.Open(1930011);
        else if (card.isLock)
            OnUnLock([card]);
        else if (!lstSelPb.Contains(card))
            lstSelPb.Add(card);
    }

    void OnClickItem(PlayerBase card)
    {
        if (!lstSelPb.Remove(card))
            SelectCard(card);
        ApplyUI();
    }

    public void OnClickAuto()
    {
        var weakest = Enumerable.Reverse(GetMaterialPlayers()).Where(IsSameGrade).ToList();
        if (weakest.Count == 0 || lstSelPb.Count >= slotMaxCount)
        {
            ToastPopupUI.Open(weakest.Count == 0 ? 1930013 : 1930011);
            return;
        }
        int grade = weakest[0].cardGradeTID;
        var picks = weakest.Where(card => card.cardGradeTID == grade).Take(SlotsOf(grade) - lstSelPb.Count).ToList();
        picks.FindAll(static card => !card.isLock).ForEach(SelectCard);
        if (picks.FindAll(static card => card.isLock) is { Count: > 0 } locked)
            OnUnLock(locked);
        ApplyUI();
    }

    void OnUnLock(List<PlayerBase> cards) =>
        Ask.Confirm(
            114000004,
            GetStringFormat(cards.Count == 1 ? 1910060 : 1930022, cards[0].name, cards.Count - 1),
            () =>
            {
                cards.ForEach(locks.Enqueue);
                UnlockNext();
            }
        );

    void UnlockNext()
    {
        if (locks.TryPeek(out var card) && GProtocol.OnSend_R_PLAYER_LOCK(card.cardUID, false).isFailed)
            StopRun();
    }

    public void OnClickTrade() =>
        Ask.Confirm(
            1910005,
            GetStringFormat(114000006, lstSelPb.Count),
            () => GProtocol.OnSend_R_PLAYER_TRADE_START((byte)lstSelPb[0].cardGradeTID, lstSelPb)
        );

    public override void OnAnswer(RefreshID id, object? record)
    {
        if (record is TradeListInfo offer)
        {
            lstSelPb.Clear();
            offerUI = TeamManageScene.GetPopupUI<TradeProcessPopupUI>(PopupType.TradeProcess);
            offerUI?.Apply(offer);
        }
        else if (id == RefreshID.TRADE_RESULT && record is PlayerBase card)
        {
            offerUI?.SetActive(false);
            GrowthResultPopupUI.Open(new(card, card, true, GetString(1930014), card.fullName, static _ => 0));
        }
        else if (id == RefreshID.RefreshLock && locks.TryPeek(out var asked) && asked == record)
        {
            SelectCard(locks.Dequeue());
            UnlockNext();
        }
        ApplyUI();
    }
}
