/*
 * Shows the training steps of a card and trains or resets the selected one. Selecting a card picks
 * a step, and ApplyInfo then draws all steps and the cost under the current plan, which the tabs
 * set. The main button asks first and sends the request from the callback of the question.
 * OnAnswer redraws the page and reports the reset or the result of the tries.
 */
using Net;
using static Manage.Utility;
using static UIUtil;
using State = PlayerBase.Training.State;

namespace TeamManage;

/// <summary>Training: every upgrade level opens a step, which is trained to a grade or reset.</summary>
public sealed class PlayerTrainingSceneUI : GrowthPageUI
{
    const float closedAlpha = 0.3f;

    public List<Image> stepImages = [],
        stepRings = [];
    public List<Text> stepLabels = [];
    public StatChangeUI statUI = null!;
    public Unit.UnitTabUI tab_Count = null!;
    public Text label_Desc = null!,
        label_Cost = null!,
        label_Training = null!;
    public Button btn_Training = null!;
    /// <summary>
    /// Counts from 1, as GetStep does, while the lists count from 0: image i belongs to step i + 1.
    /// </summary>
    int selectNo = 1;
    (int tries, State target) plan = (1, State.Good);

    /// <summary>
    /// An unenchanted card has no step to train.
    /// </summary>
    protected override bool CanGrow(PlayerBase pb) => pb.enchant > 0;

    static string GradeName(State state) =>
        GetString(
            state switch
            {
                State.Perfect => 1910065,
                State.Good => 1910066,
                _ => 1910067,
            }
        );

    public override void Init()
    {
        base.Init();
        tab_Count.SetTab(0, (int)State.None, 1910092);
        tab_Count.SetTab(1, (int)State.Good, 1910090);
        tab_Count.SetTab(2, (int)State.Perfect, 1910091);
        tab_Count.SelectTab((int)State.None);
        // Attached after the first SelectTab, so that call cannot run ApplyUI during Init. The
        // initial plan already matches the None tab.
        tab_Count.onSelect = code =>
        {
            // The None tab means one try with Good as the target. The others mean manyTries with
            // the tab's own grade as the target.
            plan = (State)code == State.None ? (1, State.Good) : (GrowthRules.manyTries, (State)code);
            ApplyUI();
        };
    }

    protected override void Select(PlayerBase? pb)
    {
        // Picks the first step that is open but untrained: with 1 and 2 trained and 3 open, it is
        // 3. If there is none, or no card, FirstOrDefault gives 0 and Max raises it to 1.
        selectNo = Math.Max(
            1,
            Enumerable.Range(1, stepImages.Count).FirstOrDefault(no => pb?.training.GetStep(no, false)?.state == State.None)
        );
        base.Select(pb);
    }

    protected override void ApplyInfo(PlayerBase pb)
    {
        foreach (var (i, image) in stepImages.Index())
        {
            // A step the card does not have yields null, which falls through to the lock picture.
            SetImage(
                image,
                SpriteAtlasType.TeamManage,
                pb.training.GetStep(i + 1, false)?.state switch
                {
                    State.None => "training_play",
                    State.Good => "training_a",
                    State.Perfect => "training_s",
                    _ => "training_lock",
                }
            );
            SetAlpha(stepLabels[i], pb.training.GetStep(i + 1, false) == null ? closedAlpha : 1);
            UIUtil.SetActive(stepRings[i], i + 1 == selectNo);
        }
        var step = pb.training.GetStep(selectNo, false);
        // Three cases matter below: null is a closed step, None is open but untrained, and Good or
        // Perfect is trained. Only the last makes this true.
        bool isTrained = step is { state: not State.None };
        var (points, cash) = GrowthRules.TrainingCost(selectNo, plan.tries);
        // Without a step, every stat gets a change of 0.
        statUI.Apply(pb.isPitcher, pb.GetStat, stat => step?.GetStat(stat) ?? 0);
        SetText(
            label_Desc,
            1910080,
            TrainingStepPerTBL.GetStat(selectNo, (int)State.Perfect),
            TrainingStepPerTBL.GetStat(selectNo, (int)State.Good)
        );
        label_Cost.text = isTrained
            ? GradeName(step!.state)
            : GetStringFormat(1910087, points, GetNumberString(UserInfo.Inst.training), cash);
        SetText(label_Training, isTrained ? 1910083 : 1910082);
        // Stays active for a trained step as well, because the button then resets it.
        btn_Training.interactable = step != null;
    }

    public void OnClickSelect(int no)
    {
        selectNo = no;
        ApplyUI();
    }

    public void OnClickTraining()
    {
        if (selectPb is not { } pb || pb.training.GetStep(selectNo, false) is not { } step)
            return;
        // Worked out from the same step number and plan as in ApplyInfo, so it agrees with the
        // cost on the label that the question repeats.
        var (points, cash) = GrowthRules.TrainingCost(step.no, plan.tries);
        // A trained step can only be reset here, for the cash price in its table row. To train it
        // again, it must first be back at None.
        if (step.state != State.None)
            Ask.Buy(
                1910083,
                GetStringFormat(1910095, GradeName(step.state), step.no),
                MoneyType.Cash,
                TrainingStepTBL.GetData(step.no)!.initCost,
                () => GProtocol.OnSend_R_PLAYER_TRANING_RESET(pb, step.no)
            );
        else if (Shop.Utility.IsEnoughMoney(MoneyType.Training, points) && Shop.Utility.IsEnoughMoney(MoneyType.Cash, cash))
            Ask.Confirm(1910073, label_Cost.text, () => GProtocol.OnSend_R_PLAYER_TRANING(pb, step.no, plan.tries, plan.target));
    }

    public override void OnAnswer(RefreshID id, object? record)
    {
        ApplyUI();
        if (record is TrainingReset reset)
            ToastPopupUI.Open(GetStringFormat(1910107, reset.noStep));
        // A reset or any other answer needs no more than the redraw and the toast above.
        if (record is not TrainingResult result)
            return;
        // One letter for each try, in order: Good, None, Perfect becomes "A F S".
        string tries = string.Join(
            " ",
            result.results.Select(static state =>
                state switch
                {
                    State.Perfect => "S",
                    State.Good => "A",
                    _ => "F",
                }
            )
        );
        GrowthResultPopupUI.Open(
            new(result.destCard, result.destCard, result.step.state != State.None, GradeName(result.step.state), tries, result.step.GetStat)
        );
    }
}
