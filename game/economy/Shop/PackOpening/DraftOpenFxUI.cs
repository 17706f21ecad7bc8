/*
 * Plays the opening of a pack and reveals its cards, then lets the user close it or buy the pack
 * again. Open sets the wrapper and calls Apply, which sorts the cards, fills the large card and
 * the row, and activates the effect last. DraftFxAnimatorController then plays the clip and
 * reports back through OnHideSkip and OnEndAnimatorProgress. isPlaying is true from Apply until
 * the end event, and OnClose does nothing in that time. A repurchase goes through message popups
 * and leaves by onSendRepurchase, which the opener sets.
 */
using Shop;
using static Manage.Utility;

/// <summary>Reveals the cards of a pack: the best one large, the others in a row below. In the shop it offers the same pack again.</summary>
public sealed class DraftOpenFxUI : FxUIBase
{
    const int titleTID = 3010001,
        okTID = 1001001,
        repurchaseTID = 3010002,
        saleTID = 3010003,
        buyTitleTID = 3000009,
        buyQuestionTID = 3000027,
        noticeTID = 1100004,
        toShopTID = 3000031;
    public const int shopOverflowTID = 3010004,
        itemOverflowTID = 3120017;
    const int poolSize = 3;
    const string plainPack = "item_pack_scout";

    static readonly UIResc smallCardRC = new("UIs/Shop/FX", "DraftSmallCardUI"),
        messageRC = new("UIs/In_Mains", "MessagePopupUI");
    /// <summary>
    /// The order is the display order: entry i fills the title, value and slider at index i, so
    /// those lists need six places each, for pitchers and batters alike.
    /// </summary>
    static readonly PlayerStat[] pitcherStats =
    [
        PlayerStat.P_Control,
        PlayerStat.P_BallPower,
        PlayerStat.P_Movement,
        PlayerStat.P_Mental,
        PlayerStat.P_Stamina,
        PlayerStat.P_Recovery,
    ];
    static readonly PlayerStat[] batterStats =
    [
        PlayerStat.B_Contact,
        PlayerStat.B_Power,
        PlayerStat.B_BattingEye,
        PlayerStat.R_Steal,
        PlayerStat.D_Defense,
        PlayerStat.D_Throw,
    ];

    public List<RawImage> teamLogos_Primary = [];
    public RawImage? teamLogo;
    public List<Text> labels_CardKind = [];
    public ScrollRect scroll_OtherCards = null!;
    public Unit.UnitPlayerUI unitPlayerUI = null!;
    public Unit.UnitTeamUI unitTeamUI = null!;
    public DraftFxAnimatorController? animCtr;

    /// <summary>The other cards, then the closing buttons.</summary>
    public List<GameObject> objs_OnEndAppear = [];
    public Text label_Title = null!,
        label_Ok = null!,
        label_Repurchase = null!,
        label_Sale = null!;
    public Button btn_Ok = null!,
        btn_Repurchase = null!,
        btn_Skip = null!;
    public GameObject group_Sale = null!;

    /// <summary>One for each grade, from the lowest.</summary>
    public List<GameObject> objs_GradeBGs = [];
    public RawImage tex_TeamEmblem = null!,
        tex_PackTop = null!,
        tex_PackBody = null!;
    public List<Text> labels_StatTitle = [],
        labels_StatVal = [],
        labels_PlayerName = [];
    public List<Slider> sliders_Stat = [];
    public PlayerCard_Small card_Main = null!;
    /// <summary>
    /// Set from outside after Open, as ShopLogicHub does; while it is null, a confirmed repurchase
    /// sends nothing.
    /// </summary>
    public Action<int>? onSendRepurchase;
    GameObjectPool? goPool;
    int shopGoodsUID,
        overflowPlayerCount,
        cardCount;
    bool isInShop;

    GameObject goRoot_OtherCards => scroll_OtherCards.content!.gameObject;

    /// <summary>Sorts the list and takes its best card out of it.</summary>
    /// <param name="overflow">How many cards went by mail.</param>
    /// <param name="packTID">The item whose wrapper is torn, if no goods names it.</param>
    public static DraftOpenFxUI? Open(List<PlayerBase>? cards, int goodsUID, bool isInShop, int overflow, int packTID = 0)
    {
        var effect = ActiveUI<DraftOpenFxUI>(false);
        // Goods known to the shop decide the wrapper; packTID counts only when goodsUID finds
        // none.
        effect?.SetWrapper(ShopManager.Inst.GetGoods(goodsUID)?.itemTID ?? packTID);
        effect?.Apply(cards, goodsUID, isInShop, overflow);
        return effect;
    }

    public override void Init()
    {
        base.Init();
        goPool = GameObjectPool.MakeComponent(gameObject, smallCardRC.GetObject(), poolSize, poolSize);
        UIUtil.SetText(label_Title, titleTID);
        UIUtil.SetText(label_Ok, okTID);
        UIUtil.SetText(label_Repurchase, repurchaseTID);
    }

    void Apply(List<PlayerBase>? cards, int goodsUID, bool isInShop, int overflow)
    {
        isPlaying = true;
        UIUtil.SetActive(btn_Skip, true);
        if (cards is not { Count: > 0 })
            return;
        // Taken before the best card is removed, so a pack of 10 keeps 10 here while the row gets
        // 9.
        cardCount = cards.Count;
        cards.Sort(CompareByOverall_Descend);
        var best = cards[0];
        SetMainCard(best);
        if (animCtr != null)
        {
            animCtr.onEndAnim = OnEndAnimatorProgress;
            animCtr.onHideSkip = OnHideSkip;
            // The controller picks its start by the grade of the card sorted first, whatever
            // grades the others have: below 3 is the basic one, from 3 the rare one.
            animCtr.Apply(cardCount > 1, best.cardGradeTID);
        }
        cards.RemoveAt(0);
        SetOtherCards(cards);
        SetGoodsUID(goodsUID);
        SetOverflowPlayerCount(overflow);
        SetIsInShop(isInShop);
        // Reads the uid and the shop flag set just above, so it has to follow them.
        SetRepurchaseButton();
        // The controller starts its clip when it is enabled, so its grade, its callbacks and the
        // cards must be in place by now.
        SetActive(true);
    }

    void SetGoodsUID(int uid) => shopGoodsUID = uid;

    void SetOverflowPlayerCount(int count) => overflowPlayerCount = count;

    void SetIsInShop(bool value) => isInShop = value;

    void SetWrapper(int packTID)
    {
        // An unknown item, or one without an icon, gets the plain wrapper: item_pack_scout_top and
        // item_pack_scout_body.
        string icon = ItemTBL.Find(packTID)?.itemIcon_L ?? plainPack;
        UIUtil.SetRawImage(tex_PackTop, Shop.Utility.GetTexture(icon + "_top"));
        UIUtil.SetRawImage(tex_PackBody, Shop.Utility.GetTexture(icon + "_body"));
    }

    void SetMainCard(PlayerBase? card)
    {
        if (card == null)
        {
            Shop.Log.Error("{0} - PlayerBase is Null", nameof(SetMainCard));
            return;
        }
        card_Main.SetPlayer(card);
        card_Main.SetTradeLock(true);
        unitPlayerUI.Apply(card, false);
        labels_PlayerName.ForEach(label => UIUtil.SetText(label, card.name));
        // Grades count from 1 and the list from 0, so grade 3 lights index 2; a grade outside the
        // list lights none.
        foreach (var (i, background) in objs_GradeBGs.Index())
            UIUtil.SetActive(background, i + 1 == card.cardGradeTID);
        SetStats(card);
        SetTeam(card.teamTID);
        // Kinds up to 1 skip the lookup; like a missing row, they blank the labels, so that no
        // text of an earlier card stays.
        var kind = card.cardKindTID > 1 ? PlayerDefineKindTBL.GetData(card.cardKindTID, card.cardTitleTID, card.cardGradeTID) : null;
        labels_CardKind.ForEach(label => UIUtil.SetText(label, kind == null ? "" : GetString(kind.titleStringTID)));
    }

    void SetStats(PlayerBase card)
    {
        foreach (var (i, stat) in (card.isPitcher ? pitcherStats : batterStats).Index())
        {
            int value = card.GetStat(stat);
            UIUtil.SetText(labels_StatTitle[i], Manage.Stat.Utility.GetStatName(stat));
            UIUtil.SetText(labels_StatVal[i], value.ToString());
            UIUtil.SetColor(labels_StatVal[i], Manage.Stat.Utility.GetStatColor(value));
            UIUtil.SetSlider(sliders_Stat[i], Manage.Stat.Utility.GetStatRate(value));
        }
    }

    void SetTeam(int teamTID)
    {
        var primary = GetTextureTeamMark256Primary(teamTID);
        UIUtil.SetRawImage(tex_TeamEmblem, primary);
        teamLogos_Primary.ForEach(logo => UIUtil.SetRawImage(logo, primary));
        UIUtil.SetRawImage(teamLogo, GetTextureTeamMark256(teamTID));
        unitTeamUI.SetTeamName(teamTID);
    }

    void SetOtherCards(List<PlayerBase> cards)
    {
        ClearCards();
        foreach (var card in cards)
            goPool?.AddChild<DraftSmallCardUI>(goRoot_OtherCards)?.Apply(card);
    }

    void ClearCards()
    {
        goPool?.Remove(goRoot_OtherCards);
        // The row and the buttons stay hidden until OnEndAnimatorProgress shows them.
        objs_OnEndAppear.ForEach(static go => go.SetActive(false));
    }

    void SetRepurchaseButton()
    {
        UIUtil.SetActive(btn_Repurchase, isInShop);
        // Outside the shop the check ends at isInShop, so a pack without goods logs no error.
        if (!isInShop || FindGoods(nameof(SetRepurchaseButton)) is not { } goods)
            return;
        // Sold-out goods keep a visible but disabled button, and their sale tag is hidden even if
        // they have a discount.
        UIUtil.SetButtonEnabled(btn_Repurchase, !goods.IsComplete);
        UIUtil.SetActive(group_Sale, goods.IsOnSale && !goods.IsComplete);
        UIUtil.SetText(label_Sale, saleTID, goods.discountPer);
    }

    GoodsData? FindGoods(string caller)
    {
        var goods = ShopManager.Inst.GetGoods(shopGoodsUID);
        if (goods == null)
            Shop.Log.Error("{0} - goodsData is Null", caller);
        return goods;
    }

    public void OnSkip()
    {
        // Jumps close to the end of the clip instead of stopping it, so the end event still fires
        // and does the usual finishing.
        animCtr?.Skip();
        OnHideSkip();
    }

    public void OnHideSkip() => UIUtil.SetActive(btn_Skip, false);

    public void OnEndAnimatorProgress()
    {
        // Index 0 is the row, left hidden for a single card; index 1 is the buttons.
        UIUtil.SetActive(objs_OnEndAppear[0], cardCount > 1);
        UIUtil.SetActive(objs_OnEndAppear[1], true);
        scroll_OtherCards.horizontalNormalizedPosition = 0;
        // From here on OnClose works, and hiding the effect counts as closing it.
        isPlaying = false;
    }

    public void OnClose()
    {
        if (!isPlaying)
            SetActive(false);
    }

    /// <summary>The back key and the next pack hide the effect too, and close it like the button.</summary>
    public override void SetActive(bool value)
    {
        // Worked out before the base call, which changes isActive. Hiding an effect that is
        // already hidden or still playing does not count as closing, so it neither clears the
        // cards nor shows the overflow toast.
        bool closes = !value && isActive && !isPlaying;
        base.SetActive(value);
        if (!closes)
            return;
        ClearCards();
        if (overflowPlayerCount > 0)
            ToastPopupUI.Open(isInShop ? GetStringFormat(shopOverflowTID, overflowPlayerCount) : GetString(itemOverflowTID));
    }

    public void OnClickRepurchase()
    {
        if (FindGoods(nameof(OnClickRepurchase)) is not { } goods)
            return;
        if (ItemTBL.Find(goods.itemTID) == null)
        {
            Shop.Log.Error("{0} - itemData is Null", nameof(OnClickRepurchase));
            return;
        }
        var money = Shop.Utility.ConvertBuyMethodToMoneyType(goods.buyMethod);
        string question = GetStringFormat(buyQuestionTID, goods.GoodsName);
        // This only asks; the request goes out from SendPurchase once the answer is Ok.
        ActivePopupUI<MessagePopupUI>(messageRC)?.Apply(MsgType.Buy, SendPurchase, GetString(buyTitleTID), question, money, goods.price);
    }

    void SendPurchase(MsgID answer)
    {
        if (answer != MsgID.Ok)
            return;
        // Only goods that are found and not affordable lead on to the money page; if the goods
        // can't be found, the uid is sent all the same.
        if (ShopManager.Inst.GetGoods(shopGoodsUID) is not { IsAffordable: false } goods)
        {
            onSendRepurchase?.Invoke(shopGoodsUID);
            return;
        }
        ActivePopupUI<MessagePopupUI>(messageRC)
            ?.Apply(MsgType.OkCancel, OnShopAnswer, GetString(noticeTID), GetString(toShopTID), null, null);
    }

    void OnShopAnswer(MsgID answer)
    {
        if (answer != MsgID.Ok)
            return;
        // The goods are still open behind the effect, and would hide the page.
        MainUI.GetUI<ShopSceneUI>(UI.ShopScene)?.Shown<ShopGoodsBuyPopupUI>(PopupType.GoodsBuy)?.OnClose();
        AppMove.Action(ContentsID._30005_ShopMoney);
        OnClose();
    }
}
