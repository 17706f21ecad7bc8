/*
 * Lets the user pick a rating of a card and try to raise it, once or in a run up to a step chosen
 * in a child popup. Grow marks a request as under way and sends it through onClickGrow; the answer
 * comes back through ApplyResultUI, whose routine shows the result and then either sends the next
 * try or calls EndRun. The choice of rating, the target step and the two flags are shared by all
 * these steps, so input that would change them is refused while isSendPacket is set. The child
 * popup offers the steps as rows and returns the chosen one to Grow.
 */
using System.Collections;
using Net;
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>Raises a rating by one step, or keeps trying up to a chosen step.</summary>
public sealed class PotentialGrowthPopupUI : PopupUI
{
    const int chooseRatingText = 1911085,
        chanceOfSuccessText = 1911086,
        percentSignText = 1911087,
        gainText = 1911088,
        gainOfRatingText = 1911089,
        costOfTryText = 1911090,
        youHaveText = 1911091,
        keepTryingText = 1911092,
        stopText = 1911093,
        raiseStepText = 1911094,
        stepIsReachedText = 1911103,
        pointsHaveRunOutText = 1911104,
        notEnoughPointsText = 1911105;

    const float resultSeconds = 1;
    /// <summary>
    /// Marks a single try. Steps are counted upwards, so no step equals it, and the message about a
    /// reached target stays away.
    /// </summary>
    const int noTarget = -1;

    public PlayerCard_Small card = null!;
    public GameObject popupRoot = null!,
        go_Chance = null!;
    public Text label_Desc = null!,
        label_PerTitle = null!,
        label_Percent = null!,
        label_PerSign = null!,
        label_StatTitle = null!,
        label_Stat = null!,
        label_CostTitle = null!,
        label_Cost = null!,
        label_MyCostTitle = null!,
        label_MyCost = null!,
        label_Stop = null!,
        label_Multi = null!,
        label_Growth = null!;
    public List<PotentialStatEffUI> statUIs = [];
    public Button btn_Stop = null!,
        btn_Multi = null!,
        btn_Growth = null!;
    public Image sprite_Potential = null!,
        sprite_SubPotential = null!;
    public Action<PlayerStat>? onClickGrow;
    PotentialGradeSelectPopupUI? popupUI;
    PlayerBase playerBase = null!;
    /// <summary>
    /// Max stands for no rating chosen yet, and Apply returns to it for each card.
    /// </summary>
    PlayerStat selectType = PlayerStat.Max;
    int targetStep = noTarget;
    bool isAgain;

    /// <summary>From a request until its result has been shown.</summary>
    bool isSendPacket;

    protected override int titleTID => 1911084;

    PlayerBase.Potential.Stat? entry => playerBase.potential.GetStat(selectType);
    /// <summary>
    /// Null if there is no entry, if the rating is complete, or if the table has no row for the
    /// step. A rating at step 3 reads row 4, which holds the chance, gain and price of the next
    /// try.
    /// </summary>
    PotentialStepData? nextStep => entry is { isComplete: false } open ? PotentialStepTBL.GetData(open.curStep + 1) : null;
    /// <summary>
    /// Computed anew at each use, so it notices Stop and a changed step. A next step exists only
    /// with an entry, which is why entry can be read without a check.
    /// </summary>
    bool goesOn => isAgain && nextStep != null && entry!.curStep != targetStep;

    public override void Init()
    {
        base.Init();
        Controls.SetTexts(
            (label_Desc, chooseRatingText),
            (label_PerTitle, chanceOfSuccessText),
            (label_PerSign, percentSignText),
            (label_StatTitle, gainText),
            (label_CostTitle, costOfTryText),
            (label_MyCostTitle, youHaveText),
            (label_Stop, stopText),
            (label_Multi, keepTryingText),
            (label_Growth, raiseStepText)
        );
        Controls.SetMoneyIcon(sprite_Potential, MoneyType.Potential);
        Controls.SetMoneyIcon(sprite_SubPotential, MoneyType.Potential);
        statUIs.ForEach(row => row.onClickStat = OnClickStat);
    }

    public void Apply(PlayerBase pb)
    {
        (playerBase, selectType) = (pb, PlayerStat.Max);
        card.SetPlayer(pb);
        // Rows and ratings are paired by position, and the pairing ends with the shorter of the
        // two lists.
        foreach (var (row, stat) in statUIs.Zip(GrowthRules.StatsOf(pb.isPitcher)))
            row.Apply(stat, pb.potential.GetStat(stat), pb.GetStat(stat));
        ApplyNextStep();
        // EndRun comes after the new card and selectType are set, because it enables the buttons
        // according to nextStep.
        EndRun();
    }

    void ApplyNextStep()
    {
        SetMyCost();
        go_Chance.SetActive(nextStep != null);
        if (nextStep is not { } next)
        {
            SetDefaultData();
            return;
        }
        label_Percent.text = $"{next.probability:F1}";
        SetText(label_Stat, gainOfRatingText, Manage.Stat.Utility.GetStatName(selectType), next.addStat);
        label_Cost.text = GetNumberString(next.needPoint);
    }

    void SetMyCost() => label_MyCost.text = GetNumberString(UserInfo.Inst.potential);

    void SetDefaultData() => (label_Percent.text, label_Stat.text, label_Cost.text) = ("0", "-", "0");

    void SetActiveStopBtn(bool isShown)
    {
        btn_Stop.Show(isShown);
        btn_Multi.Show(!isShown);
        btn_Growth.interactable = !isShown;
    }

    void SetEnableBtn(bool isEnable) => btn_Multi.interactable = btn_Growth.interactable = isEnable;

    public void EndRun()
    {
        (isAgain, isSendPacket, targetStep) = (false, false, noTarget);
        // The order matters: hiding Stop makes the growth button usable, and the next line
        // disables it again if there is no step to try.
        SetActiveStopBtn(false);
        SetEnableBtn(nextStep != null);
    }

    PotentialStatEffUI? GetStatEffUI(PlayerStat type) => statUIs.Find(row => row.stat?.type == type);

    bool IsEnoughMoney(int shortageText)
    {
        // With no next step the answer is no, without a message, since points aren't what is
        // lacking.
        if (nextStep is not { } next)
            return false;
        // Having exactly the price is enough: 50 points pay for a step that needs 50.
        if (UserInfo.Inst.potential >= next.needPoint)
            return true;
        ToastPopupUI.Open(shortageText);
        return false;
    }

    void OnClickStat(PlayerStat type)
    {
        // The result routine and the next try of a run both read selectType, so a change midway
        // would move the run to another rating.
        if (isSendPacket)
            return;
        selectType = type;
        statUIs.ForEach(row => row.SetSelectUI(row.stat?.type == type));
        ApplyNextStep();
        SetEnableBtn(nextStep != null);
    }

    void Grow(int upToStep)
    {
        // The flag is tested first, so a press during a request does nothing and shows no message
        // about points.
        if (isSendPacket || !IsEnoughMoney(notEnoughPointsText))
            return;
        (isAgain, isSendPacket, targetStep) = (upToStep != noTarget, true, upToStep);
        // The flags are set before this call because a request that fails at once leads to EndRun,
        // whose reset would otherwise be overwritten.
        onClickGrow?.Invoke(selectType);
    }

    public void OnClickGrowth()
    {
        Sounds.Ok();
        Grow(noTarget);
    }

    public void OnClickMultiGrowth()
    {
        Sounds.Ok();
        // Tries in a run need a chosen rating, as the child popup builds its rows from that entry.
        // Grow is handed over as the callback and receives the chosen step.
        if (!isSendPacket && entry is { } chosen)
            TeamManageSceneUI.OpenChild(ref popupUI, popupRoot)?.Apply(chosen, Grow);
    }

    /// <summary>The run ends after the answer that is under way.</summary>
    public void OnClickStop()
    {
        Sounds.Ok();
        isAgain = false;
    }

    public void ApplyResultUI(PotentialGrowUp result) => StartRoutine(StartResultEff(result));

    IEnumerator StartResultEff(PotentialGrowUp result)
    {
        // A single try has isAgain false, so Stop appears only for a run that can go on.
        SetActiveStopBtn(goesOn);
        ApplyNextStep();
        // The routine waits for the row's effect, and a rating without a row skips it.
        if (GetStatEffUI(result.stat.type) is { } row)
            yield return StartRoutine(row.StartResultEff(result, resultSeconds));
        card.SetPlayer(playerBase);
        // goesOn is tested again because Stop may have been pressed during the effect. The check
        // of points comes second, so its message appears only if the run would have continued.
        if (goesOn && IsEnoughMoney(pointsHaveRunOutText))
        {
            // This bypasses Grow, which would return at once because isSendPacket stays true for
            // the whole run.
            onClickGrow?.Invoke(selectType);
            yield break;
        }
        // With target 5, a success from step 4 makes curStep 5: goesOn is false, the message names
        // step 5 and the run ends.
        if (result.stat.curStep == targetStep)
            ToastPopupUI.Open(GetStringFormat(stepIsReachedText, targetStep));
        EndRun();
    }

    public override void OnClose()
    {
        // Stop is visible only during a run, and closing is ignored until the run has ended.
        if (!btn_Stop.gameObject.activeSelf)
            base.OnClose();
    }

    /// <summary>
    /// An open child popup is asked first, so it answers before this popup does.
    /// </summary>
    public override bool Shuts() => popupUI is { isActive: true } ? popupUI.Shuts() : base.Shuts();
}

/// <summary>The step up to which a rating is tried again and again.</summary>
public sealed class PotentialGradeSelectPopupUI : QuestionPopupUI
{
    const int howLongTriesGoOnText = 1911097,
        stepsAndTheirChancesText = 1911100;

    public Text label_Percent = null!;
    public List<PotentialSelectGradeUI> stepUI = [];
    Action<int>? onClickOk;
    int selectStep;

    protected override int titleTID => 1911101;

    public override void Init()
    {
        base.Init();
        Controls.SetTexts((label_Desc, howLongTriesGoOnText), (label_Percent, stepsAndTheirChancesText));
        foreach (var item in stepUI)
        {
            item.Init();
            item.onClick = OnClickStep;
        }
    }

    public void Apply(PlayerBase.Potential.Stat entry, Action<int> onOk)
    {
        onClickOk = onOk;
        // Index i stands for step i + 1. With maxStep 5 and curStep 2, steps 1 and 2 show as
        // reached, 3 to 5 can be chosen, and those from 6 on are faded and disabled.
        foreach (var (i, item) in stepUI.Index())
            item.Apply(i + 1, PotentialStepTBL.GetData(i + 1)?.probability ?? 0, i < entry.maxStep, i < entry.curStep);
        // The next step is chosen at the start, so accepting at once tries until a single step is
        // gained.
        Select(entry.curStep + 1);
    }

    void OnClickStep(int step)
    {
        Sounds.Ok();
        Select(step);
    }

    void Select(int step)
    {
        selectStep = step;
        stepUI.ForEach(item => item.SetSelect(item.step == step));
    }

    protected override void Accept()
    {
        // Closing comes first, and then the callback starts the run in the popup beneath.
        OnClose();
        onClickOk?.Invoke(selectStep);
    }
}

/// <summary>
/// One row of the step list: it keeps the step number given by Apply and reports it on a click,
/// while the popup decides which row is marked.
/// </summary>
public sealed class PotentialSelectGradeUI : UIBase
{
    const int reachedText = 1911098,
        percentText = 1911099;

    const float closedAlpha = 0.3f;

    public Button btn_Grade = null!;
    public Text label_Step = null!,
        label_Percent = null!,
        label_Complete = null!;
    public Image sprite_Select = null!;
    public GameObject go_Complete = null!;
    public Action<int>? onClick;

    public int step { get; private set; }

    public override void Init() => SetText(label_Complete, reachedText);

    public void Apply(int no, double percent, bool isEnable, bool isComplete)
    {
        step = no;
        label_Step.text = $"{no}";
        // Rounding to six places removes binary noise, so that 0.30000000000000004 shows as 0.3.
        SetText(label_Percent, percentText, Math.Round(percent, 6));
        SetAlpha(label_Step, isEnable ? 1 : closedAlpha);
        SetAlpha(label_Percent, isEnable ? 1 : closedAlpha);
        // The chance and the reached mark take turns, since a step already gained needs no more
        // tries.
        label_Percent.Show(!isComplete);
        go_Complete.SetActive(isComplete);
        btn_Grade.interactable = isEnable && !isComplete;
    }

    public void SetSelect(bool isSelect) => sprite_Select.Show(isSelect);

    public void OnClick() => onClick?.Invoke(step);
}
