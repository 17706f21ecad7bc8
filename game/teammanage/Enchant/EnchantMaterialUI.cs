/*
 * Collects what an upgrade will use up and shows the chance it gives. The base is either a card in
 * the first place of selectPbs or an item in itemTID, and the extra cards fill the places after
 * it. Clicks on the list or on a filled place go through RegisterMtrl or SetMaterial, and
 * OnChanged then redraws and tells the owner. Apply has to run first, since the rules are asked
 * about the card it stores. The upgrade itself is left to onEnchant.
 */
using static Manage.Utility;
using static UIUtil;
using NameType = UnitS.Item.NameType;

namespace TeamManage;

/// <summary>The card to be upgraded, the places for its materials, and the chance that they give.</summary>
public sealed class EnchantMaterialUI : SortedListUI
{
    const int nobodyInReserveText = 1910021,
        gainText = 1910039,
        marketPriceText = 1910040,
        chanceOfSuccessText = 1910041,
        baseText = 1910042,
        extraText = 1910043,
        baseMaterialText = 1910046,
        extraMaterialText = 1910047,
        noOtherCopyText = 1910048,
        useText = 1910049,
        upgradeText = 1910050,
        chanceText = 1910052,
        extraChanceText = 1910053,
        chanceIsHighestText = 1910061,
        needAndHaveText = 114000013;

    /// <summary>
    /// The values are indexes into selectPbs and addCard. Max is the number of places, and
    /// GetEmptyIdx also returns it for "none free".
    /// </summary>
    enum MtrlCount
    {
        Base,
        Extra1,
        Extra2,
        Extra3,
        Extra4,
        Extra5,
        Max,
    }

    public Text label_EnchantStat = null!,
        label_Price = null!,
        label_SuccessPer = null!,
        label_BaseMtrl = null!,
        label_ExtraMtrl = null!,
        label_MtrlType = null!,
        label_Before = null!,
        label_After = null!,
        label_StatVal = null!,
        label_PriceVal = null!,
        label_BaseMtrlVal = null!,
        label_ExtraMtrlVal = null!,
        label_TotalMtrlVal = null!,
        label_BtnItem = null!,
        label_ItemCount = null!,
        label_BtnEnchant = null!;
    public Slider bar_Base = null!,
        bar_Total = null!;
    public PlayerCard_Small targetCard = null!;
    public List<PlayerCard_Small> addCard = [];
    public ItemUnitUI itemUI = null!;
    public Button btn_AddItem = null!,
        btn_Enchant = null!;

    /// <summary>The card itself was clicked, to choose another.</summary>
    public Action? onClickCard;

    /// <summary>The materials have changed.</summary>
    public Action? onClickMtrl;
    public Action<PlayerBase>? onUnLock;
    public Action<int, long>? onClickItem;
    public Action<PlayerBase?, List<PlayerBase>, int>? onEnchant;

    /// <summary>By <see cref="MtrlCount"/>.</summary>
    public readonly PlayerBase?[] selectPbs = new PlayerBase?[(int)MtrlCount.Max];
    PlayerBase upgraded = null!;

    /// <summary>The item that stands in for the base card, or 0.</summary>
    int itemTID;

    bool isItem => itemTID > 0;
    /// <summary>
    /// Null while an item serves as the base, so hasBase is the test for whether a base exists.
    /// </summary>
    PlayerBase? baseMtrl => selectPbs[(int)MtrlCount.Base];
    public bool hasBase => isItem || baseMtrl != null;

    public override void Init()
    {
        base.Init();
        list.onClick = OnClickCard_Material;
        targetCard.onClickCard.Set(OnClickCard_Target);
        // One handler serves all the places and finds the right one by the card it is given.
        addCard.ForEach(slot => slot.onClickCard.Set(OnClickCard_RegistMtrl));
        Controls.SetTexts(
            (label_EnchantStat, gainText),
            (label_Price, marketPriceText),
            (label_SuccessPer, chanceOfSuccessText),
            (label_BaseMtrl, baseText),
            (label_ExtraMtrl, extraText),
            (label_BtnEnchant, upgradeText)
        );
    }

    public void Apply(PlayerBase card)
    {
        // The target goes first, because the item button and the chance are both worked out from
        // it. Reset comes before ApplySlots, so that materials chosen for the last card aren't
        // drawn. The owner isn't notified by this path.
        SetTargetPlayer(card);
        SetItemButton();
        Reset();
        ApplySlots();
    }

    void Reset()
    {
        itemTID = 0;
        Array.Clear(selectPbs);
    }

    void SetTargetPlayer(PlayerBase card)
    {
        upgraded = card;
        targetCard.SetPlayer(card, isGrow: false, isLock: true);
        (label_Before.text, label_After.text) = ($"+{card.enchant}", $"+{card.enchant + 1}");
        label_PriceVal.text = GetNumberString(CardPrice.Of(card));
        // The gain is looked up for the next level: a card at +4 shows "+4", "+5" and the row for
        // 5.
        if (EnchantBasicStatTBL.GetData(card.cardKindTID, card.cardTitleTID, card.enchant + 1) is { } row)
            SetText(label_StatVal, row.stringID);
    }

    void SetItemButton()
    {
        if (GrowthRules.Materials(upgraded) is not { } row)
            return;
        SetText(label_BtnItem, useText, Manage.Item.Utility.GetItemNameString(row.itemTID, row.itemValue, NameType.Name));
        SetText(label_ItemCount, needAndHaveText, row.itemValue, GetNumberString(Manage.Item.Utility.GetUserItemCount(row.itemTID, false)));
    }

    void ApplySlots()
    {
        // Places and cards are paired by index, so addCard must be in the order of MtrlCount. A
        // removed card leaves its place hidden and the others don't move.
        foreach (var (slot, card) in addCard.Zip(selectPbs))
        {
            slot.SetActive(card != null);
            slot.SetPlayer(card, isGrow: false, isLock: true);
        }
        itemUI.SetActive(isItem);
        SetText(label_MtrlType, hasBase ? extraMaterialText : baseMaterialText);
        SetText(list.label_Empty, hasBase ? nobodyInReserveText : noOtherCopyText);
        // The two buttons exclude each other: without a base only the item can be added, and with
        // one only the upgrade can start.
        SetBtnEnable(hasBase);
        SetProbability();
    }

    void SetBtnEnable(bool isEnchant)
    {
        btn_Enchant.interactable = isEnchant;
        btn_AddItem.interactable = !isEnchant;
    }

    void SetProbability()
    {
        var chance = GrowthRules.ChanceOf(upgraded, baseMtrl, GetMtrl());
        // The base share is zeroed as long as neither a card nor an item has been chosen.
        if (!hasBase)
            chance = chance with { basic = 0 };
        var (mtrlBasePer, mtrlExtraPer, mtrlMaxExtraPer) = chance;
        // An item's share is shown in whole percent and a card's with one decimal, so 30 reads
        // "30%" or "30.0%". Zero reads "-".
        SetText(label_BaseMtrlVal, chanceText, isItem && mtrlBasePer > 0 ? $"{mtrlBasePer:F0}%" : Percent(mtrlBasePer));
        SetText(label_ExtraMtrlVal, extraChanceText, Percent(mtrlExtraPer), Percent(mtrlMaxExtraPer));
        label_TotalMtrlVal.text = chance.total > 0 ? $"{chance.total:F1}" : "-";
        // The sliders take fractions, so 45.5 percent becomes 0.455.
        bar_Base.value = (float)mtrlBasePer / 100;
        bar_Total.value = (float)chance.total / 100;

        static string Percent(double value) => value > 0 ? $"{value:F1}%" : "-";
    }

    /// <summary>The extra cards.</summary>
    List<PlayerBase> GetMtrl() => [.. selectPbs[(int)MtrlCount.Extra1..].OfType<PlayerBase>()];

    /// <summary>
    /// The search for a free extra starts after the base, since that place is null while an item is
    /// used. With an item and one extra, the next card goes to Extra2 and not to the base.
    /// </summary>
    MtrlCount GetEmptyIdx() =>
        !hasBase ? MtrlCount.Base
        : Array.IndexOf(selectPbs, null, (int)MtrlCount.Extra1) is >= 0 and var free ? (MtrlCount)free
        : MtrlCount.Max;

    /// <summary>The first card becomes the base, later ones extras for as long as they can raise the chance.</summary>
    public void RegisterMtrl(PlayerBase card)
    {
        var mtrlCount = GetEmptyIdx();
        // A card can't be used twice. This case, full places and an unfit base card are ignored
        // without a message.
        if (mtrlCount == MtrlCount.Max || selectPbs.Contains(card))
            return;
        if (mtrlCount == MtrlCount.Base && !GrowthRules.IsBaseMaterial(upgraded, card))
            return;
        // Asked before the card is added: once the chance is full, another card would be wasted,
        // so the user is told and nothing changes.
        if (hasBase && GrowthRules.ChanceOf(upgraded, baseMtrl, GetMtrl()).isFull)
            ToastPopupUI.Open(chanceIsHighestText);
        else
            SetMaterial(mtrlCount, card);
    }

    public void RegistItem(int item, long count)
    {
        // No place is cleared here. That relies on the item being added while there is no base,
        // the only time its button works, when there are no extras either.
        itemTID = item;
        itemUI.Apply(item, count, NameType.None);
        // Clicking the item takes it out, and the extras with it, through the same path as a base
        // card.
        itemUI.onClick = _ => SetMaterial(MtrlCount.Base, null);
        OnChanged();
    }

    /// <summary>Changing the base card also takes the extra cards out.</summary>
    void SetMaterial(MtrlCount slot, PlayerBase? card)
    {
        // Reset must come before the assignment, or it would wipe the new base. It clears the item
        // as well.
        if (slot == MtrlCount.Base)
            Reset();
        selectPbs[(int)slot] = card;
        OnChanged();
    }

    void OnChanged()
    {
        ApplySlots();
        onClickMtrl?.Invoke();
    }

    void OnClickCard_Target(PlayerBase? card)
    {
        Sounds.Ok();
        onClickCard?.Invoke();
    }

    void OnClickCard_RegistMtrl(PlayerBase? card)
    {
        Sounds.Ok();
        // Relies on the card being in selectPbs, which holds for what the places display. Taking
        // out an extra leaves a gap that the next card fills.
        SetMaterial((MtrlCount)Array.IndexOf(selectPbs, card), null);
    }

    void OnClickCard_Material(PlayerBase card)
    {
        // A locked card is never taken as material from the list; the owner is asked to deal with
        // the lock instead.
        if (card.isLock)
            onUnLock?.Invoke(card);
        else
            RegisterMtrl(card);
    }

    public void OnClickAddItem()
    {
        Sounds.Ok();
        // Only asks the owner. The item counts as the base once RegistItem is called.
        if (GrowthRules.Materials(upgraded) is { } row)
            onClickItem?.Invoke(row.itemTID, row.itemValue);
    }

    public void OnClickEnchant()
    {
        Sounds.Ok();
        // With an item the card argument is null; with a base card the item argument is 0.
        onEnchant?.Invoke(baseMtrl, GetMtrl(), itemTID);
    }
}
