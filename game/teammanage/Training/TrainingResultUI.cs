/*
 * Shows a training result on two pages: the tries in turn, then the outcome with the gains. On the
 * first page a routine waits for the intro, then shows a mark for one try and waits until isNext
 * is set, by the end of the mark's motion or by a click. OnSkip stops that routine and fills in
 * the rest at once. Both ways lead to EndResult, after which a click raises onChangePage. Both
 * pages share the large mark of TrainingMarkUI.
 */
using System.Collections;
using Net;
using static Manage.Utility;
using static UIUtil;
using State = PlayerBase.Training.State;

namespace TeamManage;

/// <summary>Shows one of the marks F, A and S.</summary>
public abstract class TrainingMarkUI : UIBase
{
    public GameObject goSuccess_F = null!,
        goSuccess_A = null!,
        goSuccess_S = null!;

    /// <summary>A mark that is shown again starts its motion again.</summary>
    protected void SetResultFX(State state)
    {
        // The wanted mark is switched off too, since it may still be on from the try before. A
        // state other than Perfect or Good shows F.
        HideMarks();
        (
            state == State.Perfect ? goSuccess_S
            : state == State.Good ? goSuccess_A
            : goSuccess_F
        ).SetActive(true);
    }

    protected void HideMarks()
    {
        goSuccess_F.SetActive(false);
        goSuccess_A.SetActive(false);
        goSuccess_S.SetActive(false);
    }
}

/// <summary>The small mark of one try.</summary>
public sealed class TrainingProgressUI : TrainingMarkUI
{
    /// <summary>
    /// An active mark counts as a try already shown; SetAllResult picks the remaining ones by this.
    /// </summary>
    public bool isValid => isActive;

    public void Apply(State state)
    {
        SetActive(true);
        SetResultFX(state);
    }
}

/// <summary>The first page of the training effect: try after try. A click hurries it on.</summary>
public sealed class TrainingResultUI : TrainingMarkUI
{
    const int skipText = 1910097,
        trainingText = 1910098,
        clickToSeeResultText = 1910099;

    public GameObject goGrid = null!;
    public List<TrainingProgressUI> sprite_Result = [];
    public Text label_Desc = null!,
        label_Skip = null!;
    public Button btn_Skip = null!;
    public EventTriggerFx eventTriggerFx = null!,
        eventTriggerFx_F = null!,
        eventTriggerFx_A = null!,
        eventTriggerFx_S = null!;
    public Action? onChangePage;
    TrainingResult result = null!;
    /// <summary>
    /// isIntroAnimEnd lets the tries begin, isNext releases the current one, and isEnd makes a
    /// click change the page instead.
    /// </summary>
    bool isIntroAnimEnd,
        isEnd,
        isNext;

    public override void Init()
    {
        eventTriggerFx.onFinish = () => isIntroAnimEnd = true;
        // Just one large mark shows at a time, so whichever motion ends may release the wait.
        eventTriggerFx_F.onFinish = eventTriggerFx_A.onFinish = eventTriggerFx_S.onFinish = OnNext;
        SetText(label_Skip, skipText);
    }

    public void Apply(TrainingResult shown)
    {
        result = shown;
        // Needs the new result for its tryCount, and must precede the start below, because it
        // stops all routines and clears the flags.
        Reset();
        StartRoutine(StartResult());
    }

    void Reset()
    {
        StopAllRoutines();
        isNext = isIntroAnimEnd = isEnd = false;
        sprite_Result.ForEach(static item => item.SetActive(false));
        HideMarks();
        // A single try needs no grid of small marks, no progress text and no skip button.
        bool isSeries = result.tryCount > 1;
        goGrid.SetActive(isSeries);
        label_Desc.Show(isSeries);
        btn_Skip.Show(isSeries);
        SetText(label_Desc, trainingText);
    }

    IEnumerator StartResult()
    {
        yield return Wait.Until(() => isIntroAnimEnd);
        // Zip ends with the shorter list: 3 results light 3 of the small marks, and results beyond
        // the last mark are not shown.
        foreach (var (item, state) in sprite_Result.Zip(result.results))
        {
            // Cleared before the mark appears, so that an earlier click does not cut this try
            // short and a signal from its own motion is not lost.
            isNext = false;
            item.Apply(state);
            SetResultIcon(state);
            yield return Wait.Until(() => isNext);
        }
        EndResult();
    }

    void SetResultIcon(State state)
    {
        SetResultFX(state);
        AppSound.PlayUISound(state == State.None ? UIEffectSound.Cancel : UIEffectSound.Contents);
    }

    void SetAllResult()
    {
        // ToList fixes the selection before Apply makes the marks active; a lazy query would find
        // none left afterwards. With 5 results and 2 shown, tries 3 to 5 are filled in and the
        // large mark takes the fifth.
        var waiting = sprite_Result.Zip(result.results).Where(static pair => !pair.First.isValid).ToList();
        waiting.ForEach(static pair => pair.First.Apply(pair.Second));
        if (waiting.Count > 0)
            SetResultIcon(waiting[^1].Second);
    }

    void EndResult()
    {
        // Reset hides this label for a single try, so it has to be shown again for the closing
        // text.
        label_Desc.Show(true);
        SetText(label_Desc, clickToSeeResultText);
        btn_Skip.Show(false);
        isEnd = true;
    }

    void OnNext() => isNext = true;

    public void OnSkip()
    {
        // Stopped first, or the routine would go on showing tries that are filled in here.
        StopAllRoutines();
        SetAllResult();
        EndResult();
    }

    public void OnChangePage()
    {
        // A click during the intro has no effect, since the routine clears isNext before its first
        // try.
        if (isEnd)
            onChangePage?.Invoke();
        else
            OnNext();
    }
}

/// <summary>The second page: the result, and what each rating has gained.</summary>
public sealed class TrainingResultStatUI : TrainingMarkUI
{
    const int okText = 1001001,
        ratingsHaveRisenWithBonusText = 1910100,
        resultText = 1910101,
        resetText = 1910102,
        afterResultsText = 1910106,
        stepStaysOpenText = 1910108,
        trainAgainText = 1910130,
        ratingsHaveRisenText = 114000025;

    public Text label_Title = null!,
        label_Desc = null!,
        label_OK = null!,
        label_Training = null!,
        label_Reset = null!;
    public PlayerCard_Small card = null!;
    public EnchantStatUI statUI = null!;
    public Button btn_Training = null!,
        btn_Reset = null!;

    public override void Init()
    {
        Controls.SetTexts((label_OK, okText), (label_Reset, resetText), (label_Training, trainAgainText));
        statUI.Init();
    }

    /// <summary>
    /// The texts stand in reverse order before the constant: a state of value 2 reads 1910106 - 2 =
    /// 1910104.
    /// </summary>
    static string GetResult(State state) => GetString(afterResultsText - (int)state);

    public void Apply(TrainingResult result)
    {
        var state = result.step.state;
        SetText(label_Title, resultText, GetResult(state));
        // An untrained outcome is checked first, so bonuses matter just for a success; one bonus
        // other than 0 is enough for the longer text.
        SetText(
            label_Desc,
            state == State.None ? stepStaysOpenText
                : result.bonusStats.Any(static bonus => bonus != 0) ? ratingsHaveRisenWithBonusText
                : ratingsHaveRisenText
        );
        // Exactly one of the two buttons shows: a failed step can be trained again, a trained one
        // can be reset.
        btn_Training.Show(state == State.None);
        btn_Reset.Show(state != State.None);
        card.SetPlayer(result.destCard, isGrow: false, isLock: true);
        statUI.Apply(result.destCard, result.step, result.bonusStats);
        SetResultFX(state);
    }
}
