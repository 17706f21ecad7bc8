/*
 * Keeps the cards chosen for a trade and the list of those that can still be added. The first
 * chosen card fixes the grade, and the grade fixes the number of places. Clicks and the automatic
 * choice both go through SelectCard, which turns a locked card over to onUnLock instead of adding
 * it; once it is unlocked, the scene calls OnClickItem to add it. After a change SettingUIs
 * rebuilds the list, the places and the buttons from lstSelPb, slotMaxCount and the grade filter.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>Chooses the cards of one grade that are handed in for an offer.</summary>
public sealed class PlayerTradeSceneUI : UIBase
{
    const int allGradesText = 1930001,
        allPlacesAreFilledText = 1930011,
        oneGradeOnlyText = 1930012,
        tooFewSpareCardsText = 1930013;

    /// <summary>The places for the cards that are handed in, and the grades that they may bring.</summary>
    public sealed class SelectedUI
    {
        const int unknownGradeText = 14001;

        public GameObject goEmpty = null!,
            goActive = null!,
            goRoot = null!,
            goPrefab = null!;
        public Text minGradeText = null!,
            maxGradeText = null!;
        Action<PlayerBase> onClickItem = null!;
        GameObjectPool goPool = null!;

        /// <summary>
        /// Has to run before Apply, which takes its items from the pool made here.
        /// </summary>
        public void Init(GameObject goOwner, Action<PlayerBase> onClick)
        {
            goPool = GameObjectPool.MakeComponent(goOwner, goPrefab, defaultSlots, 1)!;
            onClickItem = onClick;
        }

        public void Apply(List<PlayerBase> lstSelPb, int slots)
        {
            goEmpty.SetActive(lstSelPb.Count == 0);
            goActive.SetActive(lstSelPb.Count > 0);
            goPool.Remove(goRoot);
            // With two cards and five places, the last three items get null and show as empty.
            for (int i = 0; i < slots; i++)
                goPool.AddChild<TradeCardItem>(goRoot)?.Apply(lstSelPb.ElementAtOrDefault(i), onClickItem);
            if (lstSelPb.Count > 0)
                SetGrade(lstSelPb[0].cardGradeTID);
        }

        /// <summary>
        /// Shows the lowest and highest grade among the valid chances of all rows for the handed-in
        /// grade. Without rows the labels stay as they are.
        /// </summary>
        void SetGrade(int matGrade)
        {
            if (TradeResultPerTBL.GetDataList(matGrade) is not { Count: > 0 } rows)
                return;
            List<int> grades = [.. from row in rows from chance in row.lstTradeCardProbInfos where chance.isValid select chance.cardGrade];
            ShowGrade(minGradeText, grades.Min());
            ShowGrade(maxGradeText, grades.Max());

            static void ShowGrade(Text label, int grade)
            {
                var row = PlayerDefineCardGradeTBL.GetData(grade);
                SetText(label, row?.stringTID ?? unknownGradeText);
                SetColor(label, row?.color2TID ?? Controls.lightColor);
            }
        }
    }

    /// <summary>Which grades are listed.</summary>
    public sealed class SortUI
    {
        public Tarq.UI.UIDropdown dropDown = null!;

        /// <summary>The one grade that is listed, or 0 for all.</summary>
        int curFilterFlag;

        public void Init(Action onRefresh)
        {
            // The grades begin at 1 because option 0 stands for all, so the index of an option is
            // also its grade: option 3 lists grade 3.
            var grades = Enumerable.Range(1, PlayerDefineKindTBL.GetMaxGrade());
            List<string> options =
            [
                GetString(allGradesText),
                .. grades.Select(static grade => GetString(PlayerDefineCardGradeTBL.GetData(grade)?.stringTID ?? 0)),
            ];
            dropDown.Setting(OnChoose, options, 0);

            void OnChoose(int grade)
            {
                curFilterFlag = grade;
                onRefresh();
            }
        }

        public bool Passes(int grade) => curFilterFlag == 0 || grade == curFilterFlag;

        public void Reset() => dropDown.value = 0;
    }

    const int defaultSlots = 5;

    public SelectedUI selectedUI = new();
    public SortUI sortUI = new();
    public CardListUI materialUI = null!;
    public Button autoButton = null!,
        tradeButton = null!;
    public Action<List<PlayerBase>>? onTrade,
        onUnLock;

    /// <summary>In the order of choosing.</summary>
    readonly List<PlayerBase> lstSelPb = [];

    /// <summary>What could still be handed in, best first.</summary>
    List<PlayerBase> lstMatPb = [];
    int slotMaxCount = defaultSlots;

    /// <summary>
    /// How many cards a trade of this grade takes; 5 if the table has no row for it.
    /// </summary>
    static int SlotsOf(int grade) => TradeGradeTBL.GetData(grade)?.cardValue ?? defaultSlots;

    public override void Init()
    {
        selectedUI.Init(gameObject, OnClickItem);
        sortUI.Init(() => SettingUIs(isRefresh: false));
        materialUI.onClick = OnClickItem;
    }

    public void Apply()
    {
        sortUI.Reset();
        ClearSelection();
    }

    public void ClearSelection()
    {
        lstSelPb.Clear();
        SetSlotMaxCount();
        SettingUIs(isRefresh: false);
    }

    /// <summary>
    /// Must follow each change of lstSelPb, since IsFull compares against the stored number. An
    /// empty selection goes back to 5 places.
    /// </summary>
    void SetSlotMaxCount() => slotMaxCount = lstSelPb.Count == 0 ? defaultSlots : SlotsOf(lstSelPb[0].cardGradeTID);

    /// <summary>Only grades of which there are enough for a trade.</summary>
    List<PlayerBase> GetMaterialPlayers()
    {
        var materialDic = UserInfo.Inst.team.players.GetNonRosterPlayers().ToLookup(static card => card.cardGradeTID);
        // The count still includes the chosen cards, which are taken out only afterwards. So with
        // five cards needed and five owned, choosing two leaves the other three listed instead of
        // dropping the grade.
        var grades = materialDic.Where(grade => sortUI.Passes(grade.Key) && grade.Count() >= SlotsOf(grade.Key));
        return PlayerSortUI.GetSortPlayers([.. grades.SelectMany(static grade => grade).Except(lstSelPb)], PlayerSortUI.Sort.Grade, false);
    }

    /// <summary>
    /// The list is rebuilt first, because the automatic button depends on whether anything is left
    /// in it. The trade button needs every place filled.
    /// </summary>
    void SettingUIs(bool isRefresh)
    {
        lstMatPb = GetMaterialPlayers();
        selectedUI.Apply(lstSelPb, slotMaxCount);
        materialUI.SetPlayerData(lstMatPb, isRefresh);
        autoButton.interactable = lstMatPb.Count > 0;
        tradeButton.interactable = IsFull();
    }

    bool IsFull() => lstSelPb.Count >= slotMaxCount;

    bool IsSameGrade(PlayerBase card) => lstSelPb.Count == 0 || lstSelPb[0].cardGradeTID == card.cardGradeTID;

    /// <summary>Every card that gets selected is checked here.</summary>
    void SelectCard(PlayerBase card)
    {
        if (!IsSameGrade(card))
            ToastPopupUI.Open(oneGradeOnlyText);
        else if (IsFull())
            ToastPopupUI.Open(allPlacesAreFilledText);
        else if (card.isLock)
            onUnLock?.Invoke([card]);
        else
            lstSelPb.Add(card);
        // The first card can change the number of places, and this has to be known before the next
        // card is tested for room.
        SetSlotMaxCount();
    }

    void DeSelectCard(PlayerBase card)
    {
        lstSelPb.Remove(card);
        SetSlotMaxCount();
    }

    /// <summary>
    /// A second click takes the card out again. The scene also calls this when an unlock has been
    /// answered.
    /// </summary>
    public void OnClickItem(PlayerBase card)
    {
        if (lstSelPb.Contains(card))
            DeSelectCard(card);
        else
            SelectCard(card);
        SettingUIs(isRefresh: true);
    }

    /// <summary>The weakest cards that would fill the places.</summary>
    bool TryGetSearchTarget(out List<PlayerBase> output)
    {
        output = [];
        if (lstMatPb.FindLast(IsSameGrade) is not { cardGradeTID: var grade })
            return false;
        output = [.. Enumerable.Reverse(lstMatPb).Where(card => card.cardGradeTID == grade).Take(SlotsOf(grade) - lstSelPb.Count)];
        return true;
    }

    static bool TryGetLockPlayers(List<PlayerBase> cards, out List<PlayerBase> locks) =>
        (locks = cards.FindAll(static card => card.isLock)).Count > 0;

    /// <summary>
    /// Unlocked cards go in at once, and the locked ones are offered for unlocking together. If
    /// four are found and one is locked, three are added and the user is asked about the fourth,
    /// which joins only after its unlock.
    /// </summary>
    public void OnClickAuto()
    {
        Sounds.Ok();
        if (IsFull())
            ToastPopupUI.Open(allPlacesAreFilledText);
        else if (!TryGetSearchTarget(out var cards))
            ToastPopupUI.Open(tooFewSpareCardsText);
        else
        {
            cards.FindAll(static card => !card.isLock).ForEach(SelectCard);
            SettingUIs(isRefresh: true);
            if (TryGetLockPlayers(cards, out var locks))
                onUnLock?.Invoke(locks);
        }
    }

    /// <summary>
    /// The selection isn't cleared here but when the offer arrives, so a refused request leaves the
    /// cards in place.
    /// </summary>
    public void OnClickTrade()
    {
        Sounds.Ok();
        onTrade?.Invoke(lstSelPb);
    }
}

/// <summary>A place for a card that is handed in.</summary>
public sealed class TradeCardItem : UIBase
{
    public PlayerCard_Small playerCard = null!;

    /// <summary>
    /// Without a card the inner card is hidden while the place itself stays, so the click handler
    /// can count on a card.
    /// </summary>
    public void Apply(PlayerBase? playerBase, Action<PlayerBase> onClick)
    {
        playerCard.SetActive(playerBase != null);
        playerCard.SetPlayer(playerBase, isGrow: false, isLock: true);
        playerCard.onClickCard.Set(card => onClick(card!));
    }
}
