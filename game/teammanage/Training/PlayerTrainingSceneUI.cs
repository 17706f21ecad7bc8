/*
 * Draws the training page for one card: its steps, the result of the chosen step and the button
 * that trains or resets it. RefreshInfo stores the card through ApplyInfo and then calls
 * ApplyResult, which relies on that card. A click on a step goes through ApplyResult again, and
 * the main button hands the card and the step number to onClickOk. The page itself changes no
 * training data; it is redrawn through RefreshByTrainingResult.
 */
using Net;
using static UIUtil;
using State = PlayerBase.Training.State;

namespace TeamManage;

public sealed class PlayerTrainingSceneUI : GrowthPageUI
{
    const int chooseCardToTrainText = 1910068,
        eachUpgradeLevelOpensOneText = 1910069,
        chooseStepText = 1910075,
        yearAndNameText = 1910076,
        addedByStepText = 1910077,
        possibleByStepText = 1910078,
        stepIsUntrainedText = 1910079,
        resultsOfTrainingText = 1910080,
        hisRatingsNowText = 1910081,
        trainText = 1910082,
        resetText = 1910083,
        noCardHereCanBeTrainedText = 1910132,
        stepOpensAtText = 114000010;

    public GameObject go_Non = null!,
        go_Training = null!,
        go_Stat = null!;
    public Text label_Info = null!,
        label_Name = null!,
        label_Result = null!,
        label_Desc = null!,
        label_StatDesc = null!,
        label_Training = null!;
    public List<TrainingInfoUI> lstItemUI = [];
    public List<TrainingGrade> lstGradeUI = [];
    public List<TrainingStat> stats = [];
    public Button btn_Training = null!;
    public Action<PlayerBase, int>? onClickOk;

    /// <summary>The chosen step, or 0.</summary>
    int selectNo;

    protected override Sort lastSort => Sort.Customize;

    public override void Init()
    {
        base.Init();
        Controls.SetTexts(
            (label_Non, chooseCardToTrainText),
            (label_NonDesc, eachUpgradeLevelOpensOneText),
            (label_Info, chooseStepText),
            (list.label_Empty, noCardHereCanBeTrainedText)
        );
        // Enum.GetValues returns the states in ascending order of value, so lstGradeUI has to be
        // laid out in that order.
        foreach (var (legend, state) in lstGradeUI.Zip(Enum.GetValues<State>()))
            legend.Apply(state);
        lstItemUI.ForEach(item => item.onClick = OnClickSelect);
        // No step follows the last one, so its connecting line is hidden. The list must not be
        // empty here, or the index throws.
        lstItemUI[^1].sprite_Line.Show(false);
    }

    public override void RefreshInfo(PlayerBase? pb)
    {
        // The order matters: ApplyResult reads the selectPb that ApplyInfo sets. The 0 drops a
        // step chosen on the previous card.
        ApplyInfo(pb);
        ApplyResult(0);
    }

    /// <summary>The list keeps its place for as long as the card stays in it.</summary>
    public void RefreshByTrainingResult(PlayerBase? pb, List<PlayerBase> cards)
    {
        RefreshInfo(pb);
        ApplyPlayers(cards, isRefresh: pb != null);
    }

    void ApplyInfo(PlayerBase? pb)
    {
        // Stored before the early return, so that with null both ApplyResult and OnClickTraining
        // find no card to work on.
        selectPb = pb;
        go_Non.SetActive(pb == null);
        go_Training.SetActive(pb != null);
        if (pb == null)
            return;
        card.SetPlayer(pb, isGrow: false, isLock: true);
        SetText(label_Name, yearAndNameText, pb.year, pb.fullName);
        // Steps count from 1, so the item at index 0 shows step 1.
        foreach (var (i, item) in lstItemUI.Index())
            item.Apply(i + 1, pb.training.GetStep(i + 1, false), pb.enchant);
    }

    /// <summary>Without a step the card's ratings; else what the step has added, or may add.</summary>
    void ApplyResult(int no)
    {
        selectNo = no;
        if (selectPb is not { } pb)
            return;
        // Steps are numbered from 1, so a no of 0 takes the selection mark off them all.
        lstItemUI.ForEach(item => item.SetSelectImg(no));
        var step = pb.training.GetStep(no, false);
        // Figures are shown without a chosen step (the card's ratings) and for a trained one (its
        // gains). An untrained or closed step gets the two text labels instead.
        bool isTrained = step is { isValid: true },
            showsStats = no < 1 || isTrained;
        // A closed step can be looked at, but the button stays dead for it, as there is nothing to
        // train or reset.
        btn_Training.interactable = step != null;
        SetText(label_Training, isTrained ? resetText : trainText);
        SetText(
            label_Result,
            no < 1 ? hisRatingsNowText
                : isTrained ? addedByStepText
                : possibleByStepText
        );
        go_Stat.SetActive(showsStats);
        label_Desc.Show(!showsStats);
        label_StatDesc.Show(!showsStats);
        if (showsStats)
            ApplyStats(pb, step);
        else
        {
            SetText(label_Desc, step == null ? stepOpensAtText : stepIsUntrainedText, no);
            SetText(
                label_StatDesc,
                resultsOfTrainingText,
                TrainingStepPerTBL.GetStat(no, (int)State.Perfect),
                TrainingStepPerTBL.GetStat(no, (int)State.Good)
            );
        }
    }

    void ApplyStats(PlayerBase pb, PlayerBase.Training.Step? step)
    {
        // The fallback to the card's rating applies when there is no step at all. A step that adds
        // 0 to a stat keeps that 0 and is shown as a gain.
        foreach (var (row, stat) in stats.Zip(GrowthRules.StatsOf(pb.isPitcher)))
            row.Apply(stat, step?.GetStat(stat) ?? pb.GetStat(stat), isAdd: step != null);
    }

    void OnClickSelect(int no)
    {
        Sounds.Ok();
        // A second click on the chosen step undoes the choice: 3 and 3 again gives 0, which brings
        // the card's ratings back.
        ApplyResult(no == selectNo ? 0 : no);
    }

    public void OnClickTraining()
    {
        Sounds.Ok();
        if (selectPb != null)
            onClickOk?.Invoke(selectPb, selectNo);
    }
}
