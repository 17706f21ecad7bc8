/*
 * Three questions around an upgrade: whether to spend an item as the base, whether to go ahead
 * with the attempt, and whether to pay for a restore. Each is filled by its Apply and answered
 * through Accept, which closes the popup and then calls onClickOk. None of them changes a card or
 * spends anything itself; that is up to the callback. Only the item question can refuse in Accept,
 * when the user has too few.
 */
using Net;
using static Manage.Utility;
using static UIUtil;
using NameType = UnitS.Item.NameType;

namespace TeamManage;

/// <summary>Offers the item in place of a copy of the card.</summary>
public sealed class PlayerEnchantItemPopupUI : QuestionPopupUI
{
    const int useText = 3120006,
        notEnoughText = 1910051,
        spendItemText = 1911075,
        costText = 1911076;

    public Text label_CostTitle = null!,
        label_Cost = null!;
    public Image sprite_Cost = null!;
    public Action? onClickOk;
    /// <summary>
    /// Kept from Apply, because Accept checks the stock against them and the name is built from
    /// them.
    /// </summary>
    int itemTID;
    long count;

    protected override int titleTID => 1911074;
    protected override (int, int) answerTIDs => (useText, cancelText);

    string itemName => Manage.Item.Utility.GetItemNameString(itemTID, count, NameType.Name);

    public void Apply(int item, long needed)
    {
        (itemTID, count) = (item, needed);
        SetImage(sprite_Cost, SpriteAtlasType.Common, Manage.Item.Utility.GetItemIconName(item, false));
        SetText(label_Desc, spendItemText, itemName);
        SetText(label_CostTitle, costText);
        label_Cost.text = $"{needed}";
    }

    protected override void Accept()
    {
        // Checked on accepting and not on opening, so the offer can be read without owning enough.
        // On a shortage the popup stays open.
        if (!Manage.Item.Utility.IsEnoughItemCount(itemTID, count))
        {
            ToastPopupUI.Open(GetStringFormat(notEnoughText, itemName));
            return;
        }
        // Closed before the callback, so that whatever the callback opens comes after this popup
        // is gone.
        OnClose();
        onClickOk?.Invoke();
    }
}

/// <summary>The last question before an upgrade, with both of its outcomes.</summary>
public sealed class PlayerEnchantPopupUI : QuestionPopupUI
{
    const int upgradeText = 1910050,
        confirmUpgradeText = 1911078,
        confirmRiskText = 114000038,
        successText = 1911079,
        failureText = 1911080,
        restoreIsLostText = 114000027,
        usedUpText = 114000036;

    /// <summary>
    /// The popup is 344 high, or 384 when the warning needs its extra line.
    /// </summary>
    const float height = 344,
        warningHeight = 40;

    public Text label_Success = null!,
        label_Fail = null!,
        label_SuccessVal = null!,
        label_FailVal = null!,
        label_Warning = null!;
    public GameObject go_Fail = null!;
    public Image sprite_SuccessVal = null!,
        sprite_FailVal = null!;
    public Action? onClickOk;

    protected override int titleTID => 1910072;
    protected override (int, int) answerTIDs => (upgradeText, cancelText);

    /// <param name="materials">The names of all that is spent.</param>
    /// <param name="failure">An earlier one, which can't be restored any more after this attempt.</param>
    public void Apply(PlayerBase card, IEnumerable<string> materials, double percent, EnchantResult? failure)
    {
        SetHeight(failure == null ? height : height + warningHeight);
        label_Warning.Show(failure != null);
        // The warning names the card of the earlier failure, which needn't be the one being
        // upgraded now, and the level it could have been restored to.
        if (failure != null)
            SetText(label_Warning, restoreIsLostText, failure.destCard.name, failure.maxEnchant);
        // The exact number decides, not the rounded text: 99.96 is shown as "100.0" but can still
        // fail.
        bool canFail = percent < 100;
        // A card at +0 has no level to lose, so it gets the plain question even when the attempt
        // can fail.
        string question = GetStringFormat(canFail && card.enchant > 0 ? confirmRiskText : confirmUpgradeText, card.year, card.name),
            losses = GetStringFormat(usedUpText, string.Join(", ", materials));
        label_Desc.text = $"{question}\n{losses}";
        // Both chances are shown with one decimal and add up to 100: 62.5 for success leaves 37.5
        // for failure.
        SetText(label_Success, successText, $"{percent:F1}");
        go_Fail.SetActive(true);
        SetText(label_Fail, failureText, $"{100 - percent:F1}");
        Controls.SetEnchant(label_SuccessVal, sprite_SuccessVal, card.enchant + 1);
        // A failure is shown as falling to level 0, whatever the card's level is.
        Controls.SetEnchant(label_FailVal, sprite_FailVal, 0);
    }

    protected override void Accept()
    {
        OnClose();
        onClickOk?.Invoke();
    }
}

/// <summary>Offers to buy lost levels back.</summary>
public sealed class PlayerEnchantRestorePopupUI : QuestionPopupUI
{
    const int restoreText = 1910063,
        whatRestoringDoesText = 1911081,
        restoresLeftText = 1911082,
        costText = 1911083;

    public Text label_Restore = null!,
        label_Before = null!,
        label_After = null!,
        label_CostTitle = null!,
        label_Cost = null!;
    public Image sprite_Before = null!,
        sprite_After = null!;
    /// <summary>
    /// Private and replaced by each Apply, so a reused popup can't call the callback of an earlier
    /// result.
    /// </summary>
    Action? onClickOk;

    protected override int titleTID => 1911112;
    protected override (int, int) answerTIDs => (restoreText, cancelText);

    public void Apply(EnchantResult result, Action? onOk)
    {
        onClickOk = onOk;
        SetText(label_CostTitle, costText);
        // PlayerEnchantResultBoxUI.OnClickRestore checks the cash for this price before it opens
        // the question.
        SetText(label_Cost, Manage.Item.Utility.GetPriceText(MoneyType.Cash, result.needRestoreCost));
        SetText(label_Desc, whatRestoringDoesText, result.maxEnchant);
        SetText(label_Restore, restoresLeftText, result.remainRestoreCount, result.maxRestoreCount);
        Controls.SetEnchant(label_Before, sprite_Before, result.curEnchantValue);
        // A restore leads back to maxEnchant, from the level the failure has left.
        Controls.SetEnchant(label_After, sprite_After, result.maxEnchant);
    }

    protected override void Accept()
    {
        OnClose();
        onClickOk?.Invoke();
    }
}
