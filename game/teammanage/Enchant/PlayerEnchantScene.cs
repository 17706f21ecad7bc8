/*
 * Controls the upgrade page: it keeps the target card, the tab and the order, while the panel's
 * views draw the lists and hold the chosen materials. OnEnter hooks the views' callbacks up, and a
 * change of target or tab runs through ApplyUI, which picks the view and refills its list. With no
 * target the list offers cards to upgrade; with one it offers base materials, and after a base is
 * chosen, extra cards. Unlocking, upgrading and restoring are requests through GProtocol, and
 * Refresh takes up what comes back. An upgrade result redraws the page before its effect opens.
 */
using Net;
using static Manage.Utility;

namespace TeamManage;

/// <summary>Upgrading: first the card, then a copy of it or the item, then extra cards that raise the chance.</summary>
public sealed class PlayerEnchantScene(TeamManageScene scene) : GrowthPageScene<PlayerEnchantSceneUI>(scene, SceneType.PlayerEnchant)
{
    const int unlockCardText = 1910060,
        unlockText = 114000004;

    PlayerBase? targetPlayer;

    /// <summary>A failure that can still be restored. The server offers it at each visit, until the next attempt.</summary>
    EnchantResult? failure;

    /// <summary>The card that is being unlocked to become a material.</summary>
    PlayerBase? unlocking;

    /// <summary>False lists only the cards of which the user has a copy to spend.</summary>
    public static bool isAll
    {
        // Without a stored value all cards are listed. The key is the property's own name, so
        // renaming the property loses the user's choice.
        get => Prefs.GetInt(nameof(isAll), 1) == 1;
        set => Prefs.SetInt(nameof(isAll), value ? 1 : 0);
    }

    EnchantMaterialUI materials => subSceneUI!.enchantMaterialUI;

    /// <summary>
    /// The highest level is excluded: such a card is neither a target nor an extra card.
    /// </summary>
    static bool CanGrow(PlayerBase card) => card.enchant < EnchantBasicStatData.maxEnchant;

    /// <summary>
    /// The callbacks are assigned, not added, so a second visit replaces them instead of running
    /// them twice.
    /// </summary>
    protected override void OnEnter(PlayerEnchantSceneUI panel)
    {
        var targets = panel.enchantTargetUI.targetPlayerUI;
        targets.onChangeList = OnChangeTargetList;
        targets.list.onClick = card => ApplyUI(card, currentType);
        targets.onClickSort = materials.onClickSort = OnClickSort;
        materials.onClickCard = () => ApplyUI(null, currentType);
        materials.onClickMtrl = OnClickMtrl;
        materials.onUnLock = OnUnLock;
        materials.onClickItem = OnRegistItem;
        materials.onEnchant = OnEnchant;

        // Must be set before ApplyUI, which sorts by it and shows it in the drop-down.
        sort = Sort.Grade;
        // Another page may have left a card to start with. Without one GetType answers Lineup, so
        // the page opens on the roster tab.
        var card = TeamManageScene.TakeSelectPb();
        ApplyUI(card, GetType(card));
        GProtocol.OnSend_R_PLAYER_LOAD_ENCHANT();
    }

    public override void Exit()
    {
        // With unlocking cleared, an answer that arrives after the visit registers no material.
        targetPlayer = unlocking = null;
        base.Exit();
    }

    /// <summary>
    /// Otherwise a later RefreshLock for the same card would register it, although this request had
    /// failed.
    /// </summary>
    public override void OnRequestFailed() => unlocking = null;

    void ApplyUI(PlayerBase? card, PlayerType type)
    {
        (targetPlayer, currentType) = (card, type);
        // Comes first because a null target decides the view: a card that has just reached the
        // highest level leads back to the target list.
        CheckPlayerEnchantState();
        subSceneUI!.Apply(targetPlayer, type);
        // Both calls below go to the list of the page that Apply has just chosen, so they can't
        // come before it.
        subSceneUI.ResetSort(sort);
        subSceneUI.RefreshList(GetPlayers(), isRefresh: false);
    }

    void CheckPlayerEnchantState()
    {
        if (targetPlayer != null && !CanGrow(targetPlayer))
            targetPlayer = null;
    }

    /// <summary>
    /// The lists come from FindAll, which makes a new one, so sorting in place doesn't reorder the
    /// team's own lists.
    /// </summary>
    List<PlayerBase> GetPlayers() => GetSortPlayers(targetPlayer == null ? GetTargetPlayer() : GetMaterialPlayer(targetPlayer));

    List<PlayerBase> GetTargetPlayer()
    {
        // Read once here, not from the preferences for each card.
        bool listsAll = isAll;
        // Grouped by cardTID so that a card is compared only with spares of its own kind. A
        // cardTID without spares gives an empty group, which counts as no copy.
        var spares = userTeam.players.GetNonRosterPlayers().ToLookup(static spare => spare.cardTID);
        return GetCards().FindAll(card => CanGrow(card) && (listsAll || card.isNACard || IsSamePlayer(card)));

        bool IsSamePlayer(PlayerBase card) => spares[card.cardTID].Any(spare => GrowthRules.IsBaseMaterial(card, spare));
    }

    List<PlayerBase> GetMaterialPlayer(PlayerBase target) =>
        materials.hasBase
            ? GetExtraPb(target)
            : userTeam.players.GetNonRosterPlayers().FindAll(card => GrowthRules.IsBaseMaterial(target, card));

    /// <summary>
    /// Any cardTID will do here. The target, cards at the highest level and those already chosen
    /// are left out.
    /// </summary>
    List<PlayerBase> GetExtraPb(PlayerBase target) =>
        userTeam.players.GetNonRosterPlayers().FindAll(card => card != target && CanGrow(card) && !materials.selectPbs.Contains(card));

    void OnChangeTargetList(PlayerType type) => ApplyUI(null, type);

    void OnClickSort(Sort order)
    {
        // Only the list is filled again. ApplyUI would also apply the target to the material view
        // anew.
        sort = order;
        subSceneUI?.RefreshList(GetPlayers(), isRefresh: false);
    }

    /// <summary>
    /// A chosen or removed material changes hasBase or selectPbs, and with them which cards
    /// qualify.
    /// </summary>
    void OnClickMtrl() => subSceneUI?.RefreshList(GetPlayers(), isRefresh: true);

    /// <summary>
    /// The card isn't registered here: it waits in unlocking until RefreshLock names it, and only
    /// if the request returned isOK.
    /// </summary>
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
        // The item becomes the base only on OK; closing the popup leaves the materials as they
        // were.
        popup.onClickOk = () => materials.RegistItem(itemTID, count);
    }

    void OnEnchant(PlayerBase? baseMtrl, List<PlayerBase> extras, int itemTID)
    {
        if (targetPlayer is not { } target || TeamManageScene.GetPopupUI<PlayerEnchantPopupUI>(PopupType.PlayerEnchant) is not { } popup)
            return;
        // Without a base card the item is named in its place, with the count this level needs, or
        // 0 if the target has no material row.
        string first =
            baseMtrl != null
                ? NameOf(baseMtrl)
                : Manage.Item.Utility.GetItemNameString(ItemTBL.GetData(itemTID), GrowthRules.Materials(target)?.itemValue ?? 0);
        // The base is listed before the extras. The total stops at 100: a basic 70 and an extra 40
        // show 100.
        popup.Apply(target, [first, .. extras.Select(NameOf)], GrowthRules.ChanceOf(target, baseMtrl, extras).total, failure);
        // The item may have gone since it was chosen.
        popup.onClickOk = () =>
        {
            bool hasItem = itemTID > 0 && Manage.Item.Utility.GetUserItemCount(itemTID, false) > 0;
            GProtocol.OnSend_R_PLAYER_ENCHANT(target, baseMtrl, extras, hasItem ? itemTID : 0);
        };
    }

    /// <summary>
    /// A card at level 3 reads "name +3", one at level 0 just its name.
    /// </summary>
    static string NameOf(PlayerBase card) => card.enchant > 0 ? $"{card.name} +{card.enchant}" : card.name;

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        // Null when there are no arguments or the first is something else. OpenEnchantResult then
        // only clears the stored failure.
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
                // The null test comes first, so args is not read while no card is waiting. The
                // comparison asks for the same object, not an equal one.
                if (unlocking != null && args[0] == unlocking)
                    materials.RegisterMtrl(unlocking);
                // The wait ends with the first lock answer, also when it names another card.
                unlocking = null;
                return true;
            case RefreshID.TEAMDECK_RELEASE:
                // The tab is worked out again, as the target may have entered or left the roster.
                ApplyUI(targetPlayer, GetType(targetPlayer));
                return true;
            default:
                return false;
        }
    }

    void OpenEnchantResult(EnchantResult? result, EnchantFxState state)
    {
        // Set before the early return, so an answer without a restorable result also drops an
        // older failure.
        failure = result is { isRestorable: true } ? result : null;
        if (result is not { destCard: var card })
            return;
        // The materials are spent, however the effect is left.
        ApplyUI(targetPlayer, GetType(targetPlayer));
        if (EnchantFxUI.Open(result, state) is not { ResultBoxUI: var box } effect)
            return;
        box.onClickOk = () => effect.SetActive(false);
        box.onClickTraining = () =>
        {
            // The card must be stored before the move, so that the next page can take it on entry.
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
