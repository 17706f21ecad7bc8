/*
 * Presents a finished attempt: the card, its level before and after, its changed ratings, and the
 * buttons for what may follow. EnchantFxUI calls Apply before the animation starts and enables the
 * buttons near its end. Clicks are passed on through callbacks, but a restore first goes through a
 * money check and a question. EnchantStatUI shares out the rating changes among its rows, and also
 * has a form for a training step.
 */
using Net;
using static UIUtil;

namespace TeamManage;

/// <summary>What an upgrade or a restore has made of a card.</summary>
public sealed class PlayerEnchantResultBoxUI : UIBase
{
    const int okText = 1001001,
        upgradedText = 1910054,
        upgradeFailedText = 1910055,
        trainHimText = 1910062,
        restoreText = 1910063,
        restoresLeftText = 1910064,
        restoredText = 114000005;

    public GameObject popupRoot = null!;
    public PlayerCard_Small card = null!;
    public Text label_Title = null!,
        label_Before = null!,
        label_After = null!,
        label_OK = null!,
        label_Training = null!,
        label_Restore = null!,
        label_RestoreCount = null!;
    public Image sprite_Before = null!,
        sprite_After = null!;
    public EnchantStatUI statUI = null!;
    public Button btn_OK = null!,
        btn_Training = null!,
        btn_Restore = null!;
    public Action? onClickOk,
        onClickRestore,
        onClickTraining;
    /// <summary>
    /// Set by EnchantFxUI in its Init; OnClickRestore can't work without it.
    /// </summary>
    public EnchantFxUI fxUI { private get; set; } = null!;
    PlayerEnchantRestorePopupUI? restorePopupUI;
    /// <summary>
    /// Shuts and OnClickRestore read it, so Apply has to run before either of them.
    /// </summary>
    EnchantResult enchantResult = null!;

    public override void Init()
    {
        Controls.SetTexts((label_OK, okText), (label_Training, trainHimText), (label_Restore, restoreText));
        statUI.Init();
    }

    public void Apply(EnchantResult result)
    {
        enchantResult = result;
        ApplyInfo(result);
        // Training is offered only after a success, and a restore only when the result allows it.
        btn_Training.Show(result.isSuccess);
        btn_Restore.Show(result.isRestorable);
        label_RestoreCount.Show(result.isRestorable);
        SetText(label_RestoreCount, restoresLeftText, result.remainRestoreCount, result.maxRestoreCount);
    }

    void ApplyInfo(EnchantResult result)
    {
        // A success that doesn't go past maxEnchant is titled as a restore: with a maximum of 5,
        // reaching 5 is a restore and reaching 6 an upgrade. A fall to 0 passes this test too, so
        // the title looks at isSuccess first.
        bool isRestored = result.curEnchantValue <= result.maxEnchant;
        card.SetPlayer(result.destCard, isGrow: false, isLock: true);
        SetText(
            label_Title,
            !result.isSuccess ? upgradeFailedText
                : isRestored ? restoredText
                : upgradedText
        );
        SetColor(label_Title, result.isSuccess ? Controls.lightColor : Controls.badColor);
        Controls.SetEnchant(label_Before, sprite_Before, result.oldEnchantValue);
        Controls.SetEnchant(label_After, sprite_After, result.curEnchantValue);
        SetColor(label_After, result.isSuccess ? Controls.goldColor : Controls.badColor);
        statUI.Apply(result.destCard, result.changeStats);
    }

    /// <summary>Closes the question about a restore, else a success. A failure stays: it may still be restored.</summary>
    public override bool Shuts()
    {
        // The question lies on top, so it is shut first and the result stays behind it.
        if (restorePopupUI is { isActive: true } question)
            return question.Shuts();
        if (enchantResult.isSuccess)
            OnClickOK();
        return true;
    }

    /// <summary>
    /// EnchantFxUI turns these off as an animation begins and on near its end, so the outcome can't
    /// be clicked away before it is seen.
    /// </summary>
    public void ButtonsInteractable(bool value) => btn_OK.interactable = btn_Restore.interactable = btn_Training.interactable = value;

    public void OnClickOK()
    {
        Sounds.Ok();
        onClickOk?.Invoke();
    }

    public void OnClickTraining()
    {
        Sounds.Ok();
        onClickTraining?.Invoke();
    }

    public void OnClickRestore()
    {
        Sounds.Ok();
        // The question opens only if the cash suffices. It gets the callback as it is at the
        // moment of the click.
        if (fxUI.IsEnoughMoney(MoneyType.Cash, enchantResult.needRestoreCost))
            TeamManageSceneUI.OpenChild(ref restorePopupUI, popupRoot)?.Apply(enchantResult, onClickRestore);
    }
}

/// <summary>A card's six ratings before and after they were changed.</summary>
public sealed class EnchantStatUI : UIBase
{
    const int ratingsText = 1910058;

    public Text label_TotalTitle = null!;
    public List<EnchantStatItemUI> statUIs = [];

    public override void Init() => SetText(label_TotalTitle, ratingsText);

    public void Apply(PlayerBase card, int[] changes)
    {
        // Changes are indexed by the rating's enum value, not by the row, so the array has to
        // reach the highest value listed. An upgrade has no bonus, hence the 0.
        foreach (var (row, stat) in statUIs.Zip(GrowthRules.StatsOf(card.isPitcher)))
            row.Apply(stat, card, changes[(int)stat], 0);
    }

    public void Apply(PlayerBase card, PlayerBase.Training.Step step, int[] bonusStats)
    {
        // For training, the rise comes from the step itself, and bonusStats, again indexed by the
        // rating, only decides which rows show the bonus mark.
        foreach (var (row, stat) in statUIs.Zip(GrowthRules.StatsOf(card.isPitcher)))
            row.Apply(stat, card, step.GetStat(stat), bonusStats[(int)stat]);
    }
}

public sealed class EnchantStatItemUI : UIBase
{
    const int riseText = 1910059,
        noRiseText = 1911123;

    public Image sprite_Icon = null!;
    public Text label_Name = null!,
        label_ChangeStat = null!;

    /// <summary>The first cell shows the value before.</summary>
    public List<StatUI> statUIs = [];
    public GameObject goBonusStat = null!;

    public void Apply(PlayerStat stat, PlayerBase card, int change, int bonus)
    {
        Controls.SetStatName(label_Name, sprite_Icon, stat);
        // The card already holds the change, so the value before is found by taking it off: 75 now
        // and a change of 3 give 72 in the first cell. A change of -4 gives 79. The position
        // penalty applies to both values, so they stay comparable.
        foreach (var (i, cell) in statUIs.Index())
            cell.Apply(cell.ValueOf(stat, card, StatUI.PenaltyOf(card, !card.isPitcher)) - (i == 0 ? change : 0));
        // A change of 0 hides the label; a negative one uses the other text and the bad colour.
        label_ChangeStat.Show(change != 0);
        SetText(label_ChangeStat, change >= 1 ? riseText : noRiseText, change);
        SetColor(label_ChangeStat, change >= 1 ? Controls.goodColor : Controls.badColor);
        goBonusStat.SetActive(bonus != 0);
    }
}
