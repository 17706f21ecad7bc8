/*
 * Shows one card as a popup with three tabs. Apply stores the card and two flags, fills the
 * header, and then runs ApplyLock, SetState and ChangeTab, which read those stored fields, so
 * Apply has to come before a click handler or an outside call to ApplyLock. Init sets the texts
 * that don't depend on the card. The lock button only reports to onClickLock, and ApplyLock has to
 * be called once the state has changed. The develop button opens a child popup on top of this one.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>One card in full: its ratings by layer, its positions or pitches, and its record. Any scene may open it from <see cref="resc"/>.</summary>
public sealed class PlayerDetailPopupUI : PopupUI
{
    public const int unlockText = 114000004;
    const int fullNameText = 1911002,
        marketPriceText = 1911003,
        developText = 1911004,
        noLongerAvailableText = 1911042,
        ratingsText = 1911043,
        pitchesText = 1911044,
        positionsText = 1911045,
        statsText = 1911046,
        lockText = 114000003,
        notForSaleText = 114000023;

    enum TabType
    {
        DetailStat,
        Defence,
        Record,
    }

    /// <summary>
    /// The owner's buttons stay faintly visible on a card that isn't the user's, instead of
    /// vanishing.
    /// </summary>
    const float foreignAlpha = 0.25f;
    public static readonly UIResc resc = TeamManageSceneUI.PopupResc<PlayerDetailPopupUI>();

    public PlayerCard_Small card = null!;
    public Image sprite_Motion = null!,
        sprite_Lock = null!,
        sprite_DetailStat = null!,
        sprite_Defence = null!,
        sprite_Record = null!;
    public Text label_Hand = null!,
        label_FullNameTitle = null!,
        label_FullName = null!,
        label_PriceTitle = null!,
        label_Price = null!,
        label_NA = null!,
        label_NotForSale = null!,
        label_Lock = null!,
        label_BtnGrow = null!,
        label_DetailStat = null!,
        label_Defence = null!,
        label_Record = null!;
    public GameObject go_NA = null!,
        popupRoot = null!;
    public PlayerDetailStatUI playerDetailStatUI = null!;
    public PlayerDefenceUI playerDefenceUI = null!;
    public PlayerRecordUI playerRecordUI = null!;

    /// <summary>Covers the buttons that only the card's owner may use.</summary>
    public CanvasGroup canvasGroup = null!;
    public Action<PlayerBase>? onClickLock;
    /// <summary>
    /// Null until OpenChild, which takes it by ref, has filled it; from then on Shuts asks it first
    /// while it is active.
    /// </summary>
    PlayerGrowSelectPopupUI? growthPopup;
    PlayerBase player = null!;
    /// <summary>
    /// isBatter is the caller's choice and isn't derived from the card, so the ratings can be a
    /// batter's while the header and the second tab still follow pb.isPitcher.
    /// </summary>
    bool isBatter,
        isMyCard;

    protected override int titleTID => 1911001;

    public override void Init()
    {
        base.Init();
        playerDetailStatUI.Init();
        playerDefenceUI.Init();
        Controls.SetTexts(
            (label_FullNameTitle, fullNameText),
            (label_PriceTitle, marketPriceText),
            (label_BtnGrow, developText),
            (label_NA, noLongerAvailableText),
            (label_NotForSale, notForSaleText),
            (label_DetailStat, ratingsText),
            (label_Record, statsText)
        );
    }

    /// <param name="asBatter">Which six ratings are shown.</param>
    public void Apply(PlayerBase? pb, bool asBatter, bool isMyCard)
    {
        // A null card leaves the popup as it was, with the former card still stored and shown.
        if (pb == null)
            return;
        (player, isBatter, this.isMyCard) = (pb, asBatter, isMyCard);
        sprite_Motion.Show(pb.isSpecialMotion);
        SetImage(sprite_Motion, SpriteAtlasType.TeamManage, pb.isPitcher ? "motion_pitcher" : "motion_batter");
        label_Hand.text = Manage.Card.Utility.GetHandFullName(pb);
        label_FullName.text = pb.fullName;
        label_Price.text = GetNumberString(CardPrice.Of(pb));
        // Set here and not in Init, because the second tab lists pitches for a pitcher and
        // positions for other players.
        SetText(label_Defence, pb.isPitcher ? pitchesText : positionsText);
        go_NA.SetActive(pb.isNACard);
        label_NotForSale.Show(pb.tradeType == TradeType.Impossible);
        ApplyLock();
        SetState();
        // A new card starts on its ratings; going through ChangeTab also fills that tab and plays
        // the click sound.
        ChangeTab(TabType.DetailStat);
    }

    /// <summary>Also after the lock has changed; the chosen tab stays.</summary>
    public void ApplyLock()
    {
        // The small card shows the lock too, so it is redrawn together with the button.
        card.SetPlayer(player, isGrow: false, isLock: true);
        SetImage(sprite_Lock, SpriteAtlasType.TeamManage, player.isLock ? "lock_02" : "lock_01");
        // The text names what a click would do, so it is the opposite of the state: a locked card
        // offers to unlock.
        SetText(label_Lock, player.isLock ? unlockText : lockText);
    }

    void SetState()
    {
        canvasGroup.alpha = isMyCard ? 1 : foreignAlpha;
        // Alpha alone would leave the buttons clickable, so raycasts and interaction are switched
        // off with it.
        canvasGroup.blocksRaycasts = canvasGroup.interactable = isMyCard;
    }

    void ChangeTab(TabType type)
    {
        Sounds.Ok();
        playerDetailStatUI.SetActive(type == TabType.DetailStat);
        playerDefenceUI.SetActive(type == TabType.Defence);
        playerRecordUI.SetActive(type == TabType.Record);
        Controls.SetTab(label_DetailStat, sprite_DetailStat, type == TabType.DetailStat);
        Controls.SetTab(label_Defence, sprite_Defence, type == TabType.Defence);
        Controls.SetTab(label_Record, sprite_Record, type == TabType.Record);
        // Only the tab that has just become visible is filled; a hidden one keeps what it last
        // showed until it is chosen.
        if (type == TabType.DetailStat)
            playerDetailStatUI.Apply(player, isBatter);
        else if (type == TabType.Defence)
            playerDefenceUI.Apply(player);
        else
            playerRecordUI.Apply(player);
    }

    public void OnClickDetailStat() => ChangeTab(TabType.DetailStat);

    public void OnClickDefence() => ChangeTab(TabType.Defence);

    public void OnClickRecode() => ChangeTab(TabType.Record);

    public void OnClickLock()
    {
        // The lock isn't changed here. The subscriber gets the card and decides, and with no
        // subscriber the click only makes a sound.
        onClickLock?.Invoke(player);
        Sounds.Ok();
    }

    public void OnClickGrow()
    {
        TeamManageSceneUI.OpenChild(ref growthPopup, popupRoot)?.Apply(player);
        Sounds.Ok();
    }

    public override bool Shuts() => growthPopup is { isActive: true } ? growthPopup.Shuts() : base.Shuts();
}
