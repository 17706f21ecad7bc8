/*
 * Runs the upgrade page from a small state: the target in selectPb, a base that is either a card
 * or the item, and the extra cards. Clicks change this state and ApplyUI redraws the list, the
 * chances and the button from it. Until there is a base the picker offers base materials,
 * afterwards extra cards. Unlock, upgrade and restore requests are answered in OnAnswer, which
 * registers the unlocked card or opens the result popup.
 */
using Net;
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>Upgrading: first the card, then a copy of it or the item, then extra cards that raise the chance.</summary>
public sealed class PlayerEnchantSceneUI : GrowthPageUI
{
    /// <summary>The failure that the user has accepted. The server keeps offering it until the next attempt.</summary>
    const string acceptedKey = "acceptedEnchant";

    public List<PlayerCard_Small> addCard = [];
    public Text label_Before = null!,
        label_After = null!,
        label_StatVal = null!,
        label_TotalMtrlVal = null!,
        label_BaseMtrlVal = null!,
        label_ExtraMtrlVal = null!,
        label_BtnItem = null!,
        label_MtrlType = null!;
    public GameObject go_Filter = null!,
        go_FilterCheck = null!;
    public Slider bar = null!;
    public GameObject go_Item = null!;
    public Button btn_Enchant = null!;
    readonly List<PlayerBase> extras = [];
    PlayerBase? baseMtrl,
        unlocking;
    /// <summary>
    /// Excludes baseMtrl: choosing the item clears the card, and a card becomes the base only while
    /// there is none.
    /// </summary>
    bool isItem;

    /// <summary>False lists only the cards of which the user has a copy to spend.</summary>
    public static bool isAll
    {
        get => Prefs.GetInt(nameof(isAll), 1) == 1;
        set => Prefs.SetInt(nameof(isAll), value ? 1 : 0);
    }

    bool hasBase => isItem || baseMtrl != null;
    /// <summary>
    /// Needs a target. With the item baseMtrl is null, and the target's own level picks the basic
    /// chance: for a +3 target it is probability[3].
    /// </summary>
    GrowthRules.EnchantChance chance => GrowthRules.ChanceOf(selectPb!, baseMtrl, extras);

    protected override bool CanGrow(PlayerBase pb) => pb.enchant < EnchantBasicStatData.maxEnchant;

    public override void Enter()
    {
        base.Enter();
        // Sent after the page is set up, as the answer may bring a failure that selects its own
        // card.
        GProtocol.OnSend_R_PLAYER_LOAD_ENCHANT();
    }

    public override void StopRun() => unlocking = null;

    /// <summary>
    /// Also called with the current target, to drop its materials. They are cleared first because
    /// base.Select redraws from them.
    /// </summary>
    protected override void Select(PlayerBase? pb)
    {
        (isItem, baseMtrl) = (false, null);
        extras.Clear();
        base.Select(pb);
    }

    /// <summary>
    /// Materials come only from outside the roster, whatever the tab; ApplyUI hides the tabs
    /// meanwhile.
    /// </summary>
    protected override IEnumerable<PlayerBase> GetPlayers() =>
        selectPb == null ? GetTargetPlayer() : userTeam.players.GetNonRosterPlayers().Where(IsMaterial);

    IEnumerable<PlayerBase> GetTargetPlayer()
    {
        // One lookup saves searching all spares for each card. A cardTID without spares gives an
        // empty group.
        var spares = userTeam.players.GetNonRosterPlayers().ToLookup(static spare => spare.cardTID);
        return base.GetPlayers()
            .Where(pb => isAll || pb.isNACard || spares[pb.cardTID].Any(spare => GrowthRules.IsBaseMaterial(pb, spare)));
    }

    public void OnClickAll()
    {
        isAll = !isAll;
        ApplyUI();
    }

    /// <summary>
    /// Before the base is set, only a copy within the level range passes; afterwards any card that
    /// can grow and isn't in use.
    /// </summary>
    bool IsMaterial(PlayerBase pb) =>
        hasBase ? pb != selectPb && pb != baseMtrl && !extras.Contains(pb) && CanGrow(pb) : GrowthRules.IsBaseMaterial(selectPb!, pb);

    protected override void ApplyUI()
    {
        go_Filter.SetActive(selectPb == null);
        // The mark stands for the narrower list, hence the negation.
        go_FilterCheck.SetActive(!isAll);
        picker.tabs.gameObject.SetActive(selectPb == null);
        label_MtrlType.text = selectPb == null ? "" : GetString(hasBase ? 1910047 : 1910046);
        SetText(
            picker.list.label_Empty,
            selectPb == null ? 1910035
                : hasBase ? 1910021
                : 1910048
        );
        // Comes last: it shows the picker and, with a target, calls ApplyInfo.
        base.ApplyUI();
    }

    protected override void ApplyInfo(PlayerBase pb)
    {
        // Without a base ChanceOf would count the target itself, so the basic part is set to 0
        // until something is chosen.
        var shown = hasBase ? chance : chance with { basic = 0 };
        var row = GrowthRules.Materials(pb);
        (label_Before.text, label_After.text) = ($"+{pb.enchant}", $"+{pb.enchant + 1}");
        SetText(label_StatVal, EnchantBasicStatTBL.GetData(pb.cardKindTID, pb.cardTitleTID, pb.enchant + 1)?.stringID ?? 0);
        label_TotalMtrlVal.text = $"{shown.total:F1}";
        // The total never exceeds 100, so the bar stays within 1: 62.5 gives 0.625.
        bar.value = (float)shown.total / 100;
        SetText(label_BaseMtrlVal, 1910052, $"{shown.basic:F1}");
        SetText(label_ExtraMtrlVal, 1910053, $"{shown.extra:F1}", $"{shown.extraCap:F1}");
        if (row != null)
            SetText(label_BtnItem, 1910049, row.itemValue, Manage.Item.Utility.GetUserItemCount(row.itemTID, false));
        // A null base still takes the first place, so with the item the extras follow from the
        // second.
        addCard.Fill([baseMtrl, .. extras], RemoveMaterial);
        go_Item.SetActive(isItem);
        btn_Enchant.interactable = hasBase;
    }

    protected override void OnClickCard(PlayerBase pb)
    {
        // The lock matters only for materials; a locked card can still be chosen as the target.
        if (selectPb == null)
            Select(pb);
        else if (pb.isLock)
            Ask.Confirm(
                114000004,
                GetStringFormat(1910060, pb.name),
                () => unlocking = GProtocol.OnSend_R_PLAYER_LOCK(pb).isOK ? pb : null
            );
        else
            RegisterMtrl(pb);
    }

    void RegisterMtrl(PlayerBase pb)
    {
        // Checked again because an unlocked card arrives later, when the target or the materials
        // may have changed.
        if (selectPb == null || !IsMaterial(pb))
            return;
        // The first card becomes the base. Extras follow until the chance is full or five are in:
        // with a cap of 30 and 28 reached, a card worth 6 is still taken and gives 34, and the
        // next is refused.
        if (!hasBase)
            baseMtrl = pb;
        else if (chance.isFull || extras.Count == GrowthRules.maxExtras)
            ToastPopupUI.Open(1910061);
        else
            extras.Add(pb);
        ApplyUI();
    }

    void RemoveMaterial(PlayerBase pb)
    {
        // A card that isn't among the extras is the base. Selecting the target again drops it
        // together with all extras.
        if (extras.Remove(pb))
            ApplyUI();
        else
            Select(selectPb);
    }

    public void OnClickAddItem()
    {
        // A second click takes the item back, and the extras with it.
        if (isItem)
            Select(selectPb);
        else if (GrowthRules.Materials(selectPb!) is { } row && Shop.Utility.IsEnoughItemCount(row.itemTID, row.itemValue))
        {
            (isItem, baseMtrl) = (true, null);
            ApplyUI();
        }
    }

    public void OnClickEnchant()
    {
        // Held so that the confirmed request names the card that was asked about. The button works
        // only with a base, and a target below the highest level is what gives Materials a row to
        // look up.
        var target = selectPb!;
        int itemTID = isItem ? GrowthRules.Materials(target)!.itemTID : 0;
        Ask.Confirm(
            1910072,
            GetStringFormat(1911078, target.name, target.enchant + 1, $"{chance.total:F1}"),
            () => GProtocol.OnSend_R_PLAYER_ENCHANT(target, baseMtrl, extras, itemTID)
        );
    }

    public override void OnAnswer(RefreshID id, object? record)
    {
        // Only the awaited card is registered. A null unlocking matches nothing, since the record
        // is a card here.
        if (id == RefreshID.RefreshLock && record is PlayerBase pb && pb == unlocking)
            RegisterMtrl(pb);
        unlocking = null;
        if (record is EnchantResult { isValid: true } result)
            OpenEnchantResult(result, id);
        else
            ApplyUI();
    }

    void OpenEnchantResult(EnchantResult result, RefreshID id)
    {
        var pb = result.destCard;
        // The card's ID serves as the mark. After OK on card 123 the key holds "123", and the same
        // failure offered at the next visit is passed over.
        string failure = $"{pb.cardUID}";
        bool isPending = id == RefreshID.OpenEnchantFxFail;
        if (isPending && Prefs.GetString(acceptedKey) == failure)
            return;
        // Any result that is shown ends the earlier acceptance, so a new failure of the same card
        // isn't passed over.
        Prefs.DeleteKey(acceptedKey);
        // Clears the spent materials. A card now at the highest level leaves no target, and the
        // page returns to the target list.
        Select(pb);
        var before = pb.Clone();
        // The old level goes on the clone, because pb itself is shown as the card after the
        // upgrade.
        before.SetEnchant(result.oldEnchantValue);
        string title = GetString(
            !result.isSuccess ? 1910055
            : id == RefreshID.OpenEnchantFx ? 1910054
            : 114000005
        );
        var outcome = new GrowthResultPopupUI.Outcome(
            before,
            pb,
            result.isSuccess,
            title,
            $"+{result.oldEnchantValue}  »  +{result.curEnchantValue}",
            stat => result.changeStats[(int)stat]
        )
        {
            next =
                result.isRestorable ? (GetStringFormat(1910063, result.remainRestoreCount), Restore)
                : result.isSuccess ? (GetString(1910073), Train)
                : null,
            onOk = () => Prefs.SetString(acceptedKey, failure),
        };
        // A failure offered again skips the charge and shows its result at once.
        GrowthResultPopupUI.Open(outcome, isPending);

        // The popup stays open while this asks, and the failure isn't marked as accepted.
        void Restore() =>
            Ask.Buy(
                1911112,
                GetStringFormat(1911081, result.maxEnchant),
                MoneyType.Cash,
                result.needRestoreCost,
                () => GProtocol.OnSend_R_PLAYER_ENCHANT_RESTORE(pb)
            );

        void Train()
        {
            // Stored before the move, because a growth page takes its card in Enter.
            TeamManageScene.SetSelectPb(pb);
            AppMove.Action(ContentsID._11006_PlayerTraining);
        }
    }
}
