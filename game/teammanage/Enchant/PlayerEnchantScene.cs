using Net;
using static Manage.Utility;

namespace TeamManage;

/// <summary>Upgrading: first the card, then a copy of it or the item, then extra cards that raise the chance.</summary>
public sealed class PlayerEnchantScene(TeamManageScene scene) : GrowthPageScene<PlayerEnchantSceneUI>(scene, SceneType.PlayerEnchant)
{
    const int unlockCardText = 1910060,
        unlockText = 114000004;

    PlayerBase? targetPlayer;

    /// <summary>He was chosen from this page's list, and not on the page from which the user came.</summary>
    bool isChosenHere;

    /// <summary>A failure that can still be restored. The server offers it at each visit, until the next attempt.</summary>
    EnchantResult? failure;

    /// <summary>The card that is being unlocked to become a material.</summary>
    PlayerBase? unlocking;

    /// <summary>A failure has cost the user a deck, and he hasn't been told yet.</summary>
    bool hasLostDeck;

    /// <summary>False lists only the cards of which the user has a copy to spend.</summary>
    public static bool isAll
    {
        get => Prefs.GetInt(nameof(isAll), 1) == 1;
        set => Prefs.SetInt(nameof(isAll), value ? 1 : 0);
    }

    EnchantMaterialUI materials => subSceneUI!.enchantMaterialUI;

    static bool CanGrow(PlayerBase card) => card.enchant < EnchantBasicStatData.maxEnchant;

    protected override void OnEnter(PlayerEnchantSceneUI panel)
    {
        var targets = panel.enchantTargetUI.targetPlayerUI;
        targets.onChangeList = OnChangeTargetList;
        targets.list.onClick = OnClickTarget;
        targets.onClickSort = materials.onClickSort = OnClickSort;
        materials.onClickCard = OnChooseAnother;
        materials.onClickMtrl = OnClickMtrl;
        materials.onUnLock = OnUnLock;
        materials.onClickItem = OnRegistItem;
        materials.onEnchant = OnEnchant;

        sort = Sort.Grade;
        isChosenHere = false;
        var card = TeamManageScene.TakeSelectPb();
        ApplyUI(card, GetType(card));
        GProtocol.OnSend_R_PLAYER_LOAD_ENCHANT();
    }

    public override void Exit()
    {
        TellLostDeck();
        targetPlayer = unlocking = null;
        base.Exit();
    }

    /// <summary>From the materials to the list from which the card was chosen.</summary>
    public override bool Back()
    {
        if (targetPlayer == null || !isChosenHere)
            return false;
        OnChooseAnother();
        return true;
    }

    public override void OnRequestFailed() => unlocking = null;

    /// <summary>The effect is still to show that the upgrade has failed, and a restore may bring the deck back.</summary>
    public override void OnDecksChanged(bool hasLost)
    {
        hasLostDeck = hasLost;
        if (!FxUIBase.IsActive())
            TellLostDeck();
    }

    void TellLostDeck()
    {
        base.OnDecksChanged(hasLostDeck);
        hasLostDeck = false;
    }

    void ApplyUI(PlayerBase? card, PlayerType type)
    {
        (targetPlayer, currentType) = (card, type);
        CheckPlayerEnchantState();
        subSceneUI!.Apply(targetPlayer, type);
        subSceneUI.ResetSort(sort);
        subSceneUI.RefreshList(GetPlayers(), isRefresh: false);
    }

    void CheckPlayerEnchantState()
    {
        if (targetPlayer != null && !CanGrow(targetPlayer))
            targetPlayer = null;
    }

    List<PlayerBase> GetPlayers() => GetSortPlayers(targetPlayer == null ? GetTargetPlayer() : GetMaterialPlayer(targetPlayer));

    List<PlayerBase> GetTargetPlayer()
    {
        bool listsAll = isAll;
        var spares = userTeam.players.GetNonRosterPlayers().ToLookup(static spare => spare.cardTID);
        return GetCards().FindAll(card => CanGrow(card) && (listsAll || card.isNACard || IsSamePlayer(card)));

        bool IsSamePlayer(PlayerBase card) => spares[card.cardTID].Any(spare => GrowthRules.IsBaseMaterial(card, spare));
    }

    List<PlayerBase> GetMaterialPlayer(PlayerBase target) =>
        materials.hasBase
            ? GetExtraPb(target)
            : userTeam.players.GetNonRosterPlayers().FindAll(card => GrowthRules.IsBaseMaterial(target, card));

    List<PlayerBase> GetExtraPb(PlayerBase target) =>
        userTeam.players.GetNonRosterPlayers().FindAll(card => card != target && CanGrow(card) && !materials.selectPbs.Contains(card));

    void OnChangeTargetList(PlayerType type) => ApplyUI(null, type);

    void OnClickTarget(PlayerBase card)
    {
        isChosenHere = true;
        ApplyUI(card, currentType);
    }

    void OnChooseAnother() => ApplyUI(null, currentType);

    void OnClickSort(Sort order)
    {
        sort = order;
        subSceneUI?.RefreshList(GetPlayers(), isRefresh: false);
    }

    void OnClickMtrl() => subSceneUI?.RefreshList(GetPlayers(), isRefresh: true);

    void OnUnLock(PlayerBase card) =>
        Confirm(
            unlockText,
            GetStringFormat(unlockCardText, card.name),
            unlockText,
            () => unlocking = GProtocol.OnSend_R_PLAYER_LOCK(card.cardUID, false).isOK ? card : null
        );

    void OnRegistItem(int itemTID, long count)
    {
        if (TeamManageScene.GetPopupUI<PlayerEnchantItemPopupUI>(PopupType.PlayerEnchantItem) is not { } popup)
            return;
        popup.Apply(itemTID, count);
        popup.onClickOk = () => materials.RegistItem(itemTID, count);
    }

    void OnEnchant(PlayerBase? baseMtrl, List<PlayerBase> extras, int itemTID)
    {
        if (targetPlayer is not { } target || TeamManageScene.GetPopupUI<PlayerEnchantPopupUI>(PopupType.PlayerEnchant) is not { } popup)
            return;
        string first =
            baseMtrl != null
                ? NameOf(baseMtrl)
                : Manage.Item.Utility.GetItemNameString(ItemTBL.GetData(itemTID), GrowthRules.Materials(target)?.itemValue ?? 0);
        popup.Apply(target, [first, .. extras.Select(NameOf)], GrowthRules.ChanceOf(target, baseMtrl, extras).total, failure);
        popup.onClickOk = () => GProtocol.OnSend_R_PLAYER_ENCHANT(target, baseMtrl, extras, itemTID);
    }

    static string NameOf(PlayerBase card) => card.enchant > 0 ? $"{card.name} +{card.enchant}" : card.name;

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        var result = args.FirstOrDefault() as EnchantResult;
        switch (refreshID)
        {
            case RefreshID.OpenEnchantFx:
                OpenEnchantResult(result, result is { isSuccess: true } ? EnchantFxState.SuccessStart : EnchantFxState.FailStart);
                return true;
            case RefreshID.OpenEnchantFxFail:
                OpenEnchantResult(result, EnchantFxState.FailEnd);
                return true;
            case RefreshID.OpenEnchantFxRestore:
                OpenEnchantResult(result, EnchantFxState.Restore);
                return true;
            case RefreshID.RefreshLock:
                if (unlocking != null && args[0] == unlocking)
                    materials.RegisterMtrl(unlocking);
                unlocking = null;
                return true;
            case RefreshID.TEAMDECK_RELEASE:
                ApplyUI(targetPlayer, GetType(targetPlayer));
                return true;
            default:
                return false;
        }
    }

    void OpenEnchantResult(EnchantResult? result, EnchantFxState state)
    {
        failure = result is { isRestorable: true } ? result : null;
        if (result is not { destCard: var card })
            return;
        // The materials are spent, however the effect is left.
        ApplyUI(targetPlayer, GetType(targetPlayer));
        if (EnchantFxUI.Open(result, state) is not { ResultBoxUI: var box } effect)
            return;
        box.onClickOk = () =>
        {
            effect.SetActive(false);
            TellLostDeck();
        };
        box.onClickTraining = () =>
        {
            TeamManageScene.SetSelectPb(card);
            AppMove.Action(ContentsID._11006_PlayerTraining);
        };
        box.onClickRestore = () =>
        {
            effect.SetActive(false);
            GProtocol.OnSend_R_PLAYER_ENCHANT_RESTORE(card);
        };
    }
}
