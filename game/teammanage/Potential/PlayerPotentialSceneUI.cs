/*
 * Shows one card's potential and plays the effects that reveal a new grade, alone or in a run of
 * draws. An answer enters through OnFX_OpenPotetial or RecursiveChange; the start effect's trigger
 * then shows the effect of the grade, and that one's trigger fills in the real values and clears
 * isPlaying_FX. StartEffect waits for that flag before it asks for the next draw through
 * changePotential or ends the run. ChangeValueSetting must come before the first request of a run,
 * since the limits it stores decide whether an answer leads to another draw.
 */
using System.Collections;
using static UIUtil;

namespace TeamManage;

public sealed class PlayerPotentialSceneUI : GrowthPageUI
{
    const int chooseCardText = 1910109,
        whatPotentialDoesText = 1910110,
        openPotentialText = 1910111,
        raiseRatingsText = 1910112,
        noCardIsReadyText = 1910113,
        stepsOfGradesText = 1910114,
        stopText = 1910127,
        drawCountText = 1910128,
        changeGradeText = 1910129,
        heHasTheGradeText = 1911106;

    /// <summary>
    /// The pause between a shown result and the next draw, and the longer one before the message
    /// that the target is reached.
    /// </summary>
    const float nextChangeSeconds = 0.4f,
        reachedSeconds = 1.2f;

    public GameObject go_None = null!,
        go_PlayerInfo = null!,
        go_Stats = null!,
        fx_NonePotential = null!,
        fx_StatPotential = null!,
        fx_PotentialStart = null!;
    public Text label_Desc = null!,
        label_Growth = null!,
        label_Open = null!,
        label_Stop = null!,
        label_StopCount = null!;
    public Image sprite_GradeEmpty = null!,
        sprite_Block = null!;
    public List<PotentialStatUI> statUI = [];
    public Button btn_Growth = null!,
        btn_Open = null!,
        btn_Stop = null!;

    /// <summary>One for each grade from C to S, as in the lists of event triggers.</summary>
    public List<GameObject> fx_PotentialOpens = [],
        fx_PotentialResults = [];
    public EventTriggerFx eventTriggerFx_Start = null!;
    public List<EventTriggerFx> eventTriggerFx_Opens = [];
    public Action<PlayerBase>? changePotential,
        onClickOpen,
        onClickGrowth;

    /// <summary>A run of changes ends at this many, or at this grade.</summary>
    int maxValue,
        changeTarget;
    /// <summary>
    /// isAgain lets a run go on until Stop or EndRun clears it; isPlaying_FX holds from the start
    /// of an opening effect until its result is filled in.
    /// </summary>
    bool isAgain,
        isPlaying_FX;

    public override void Init()
    {
        base.Init();
        Controls.SetTexts(
            (label_Non, chooseCardText),
            (label_NonDesc, whatPotentialDoesText),
            (label_Growth, raiseRatingsText),
            (list.label_Empty, noCardIsReadyText),
            (label_Stop, stopText)
        );
        // These triggers carry the sequence forward. If one didn't fire, isPlaying_FX would stay
        // true, and StartEffect would go on waiting.
        eventTriggerFx_Start.onStart = OnFX_PotentialOpen;
        eventTriggerFx_Opens.ForEach(relay => relay.onStart = OnFX_PotentialOpen_Result);
    }

    public void Apply(PlayerBase? pb)
    {
        isPlaying_FX = false;
        EndRun();
        RefreshInfo(pb);
    }

    public override void RefreshInfo(PlayerBase? pb)
    {
        OnFX_Reset();
        ApplyInfo(pb, isChange: false, isDirect: false);
    }

    /// <param name="isDirect">An opening effect fills in the grade and the ratings later.</param>
    void ApplyInfo(PlayerBase? pb, bool isChange, bool isDirect)
    {
        selectPb = pb;
        bool isOpen = pb is { potential.isValid: true };
        SetActiveNoneUI(pb == null);
        SetActiveBtn(isChange);
        SetOpenBtnText(isOpen);
        btn_Open.interactable = pb != null;
        // A card must have its potential open before a rating can grow, and one that is complete
        // has nothing left to raise. The check of isOpen also keeps a null card from being read.
        btn_Growth.interactable = isOpen && !pb!.potential.isComplete;
        if (pb == null)
            return;
        card.SetPlayer(isDirect ? WithoutPotential(pb) : pb, isGrow: false, isLock: true);
        SetActiveStat(isOpen);
        // The steps fill the text in the reverse of the table's order, and without a row for the
        // card the label keeps its earlier text.
        if (!isOpen && PotentialGradeTBL.GetData(pb.cardKindTID, pb.cardTitleTID) is { } row)
            SetText(label_Desc, stepsOfGradesText, [.. Enumerable.Reverse(row.lstGrade).Select(static grade => (object)grade.openStep)]);
        // Grade 0 matches no effect, so a result that is still to be revealed shows none.
        SetActiveGrade(fx_PotentialResults, isDirect ? 0 : pb.potential.gradeTID);
        foreach (var (line, stat) in statUI.Zip(GrowthRules.StatsOf(pb.isPitcher)))
            line.Apply(stat, isDirect ? null : pb.potential.GetStat(stat), pb.GetStat(stat));
    }

    /// <summary>The card's own face would give the new grade away.</summary>
    static PlayerBase WithoutPotential(PlayerBase pb)
    {
        // Only the clone is drawn without a grade; selectPb keeps the real card, from which
        // OnFX_PotentialOpen picks the effect to show.
        var copy = pb.Clone();
        copy.SetPotentialGrade(0);
        return copy;
    }

    void SetActiveNoneUI(bool isNone)
    {
        go_None.SetActive(isNone);
        go_PlayerInfo.SetActive(!isNone);
    }

    void SetOpenBtnText(bool isOpen) => SetText(label_Open, isOpen ? changeGradeText : openPotentialText);

    void SetActiveStat(bool isOpen)
    {
        fx_NonePotential.SetActive(!isOpen);
        label_Desc.Show(!isOpen);
        sprite_GradeEmpty.Show(!isOpen);
        go_Stats.SetActive(isOpen);
    }

    /// <summary>During a run, Stop is all that can be pressed.</summary>
    void SetActiveBtn(bool isChange)
    {
        sprite_Block.Show(isChange);
        btn_Stop.Show(isChange);
        btn_Open.Show(!isChange);
    }

    static void SetActiveGrade(List<GameObject> byGrade, int grade)
    {
        // Grades count from 1 and the list from 0: grade 3 turns on the effect at index 2 and
        // turns off the rest, while grade 0 turns off all of them.
        foreach (var (i, effect) in byGrade.Index())
            effect.SetActive(i + 1 == grade);
    }

    void OnFX_Reset()
    {
        fx_PotentialStart.SetActive(false);
        fx_StatPotential.SetActive(false);
        SetActiveGrade(fx_PotentialOpens, 0);
    }

    /// <param name="isStart">The light gathers first; else the grade shows at once.</param>
    public void OnFX_OpenPotetial(PlayerBase pb, bool isChange, bool isStart)
    {
        isPlaying_FX = true;
        OnFX_Reset();
        // This stores the card in selectPb, so it must come before OnFX_PotentialOpen, which reads
        // the grade from there.
        ApplyInfo(pb, isChange, isDirect: true);
        if (isStart)
            fx_PotentialStart.SetActive(true);
        else
            OnFX_PotentialOpen();
    }

    void OnFX_PotentialOpen()
    {
        SetActiveGrade(fx_PotentialOpens, selectPb!.potential.gradeTID);
        AppSound.PlayUISound(UIEffectSound.Contents);
    }

    void OnFX_PotentialOpen_Result()
    {
        fx_PotentialStart.SetActive(false);
        fx_StatPotential.SetActive(true);
        // Whether Stop is showing tells if a run is going on, so filling in the values leaves the
        // buttons as they were.
        ApplyInfo(selectPb, btn_Stop.gameObject.activeSelf, isDirect: false);
        isPlaying_FX = false;
    }

    public void ChangeValueSetting(int target, int count)
    {
        // A routine left from an earlier run may still be in its closing pause; its EndRun would
        // wipe the values set here.
        StopAllRoutines();
        (changeTarget, maxValue, isAgain) = (target, count, true);
    }

    /// <param name="count">The answers before this one in the run.</param>
    public void RecursiveChange(PlayerBase pb, int count) => StartRoutine(StartEffect(pb, count));

    IEnumerator StartEffect(PlayerBase pb, int count)
    {
        // The count is of earlier answers, hence the + 1. With a limit of 10, count 8 is the ninth
        // answer and 9 < 10 allows another draw; count 9 is the tenth, and 10 < 10 ends the run.
        bool isReached = pb.potential.gradeTID >= changeTarget,
            isChange = isAgain && !isReached && count + 1 < maxValue;
        SetText(label_StopCount, drawCountText, count + 1, maxValue);
        // Only the first answer of a run plays the gathering light; later ones go straight to the
        // grade.
        OnFX_OpenPotetial(pb, isChange, isStart: count == 0);
        yield return Wait.While(() => isPlaying_FX);
        yield return Wait.Seconds(isReached ? reachedSeconds : nextChangeSeconds);
        // isAgain is read a second time because Stop can be pressed during the effect or the
        // pause. The run then falls through to EndRun instead of drawing again.
        if (isChange && isAgain)
        {
            changePotential?.Invoke(pb);
            // The run's values stay in place here, because the next answer starts a new routine
            // that needs them.
            yield break;
        }
        if (isReached)
            ToastPopupUI.Open(heHasTheGradeText);
        EndRun();
    }

    /// <summary>
    /// Clears the run and brings back the open button. A routine that is still waiting isn't
    /// stopped, but it finds isAgain false and sends nothing more.
    /// </summary>
    public void EndRun()
    {
        (changeTarget, maxValue, isAgain) = (0, 0, false);
        SetActiveBtn(false);
    }

    protected override void OnClickCard(PlayerBase pb)
    {
        // Another card chosen during an effect would replace selectPb, which the effect's later
        // steps still read.
        if (!isPlaying_FX)
            base.OnClickCard(pb);
    }

    public void OnClickOpen() => Press(onClickOpen);

    public void OnClickGrowth() => Press(onClickGrowth);

    void Press(Action<PlayerBase>? action)
    {
        if (isPlaying_FX || selectPb == null)
            return;
        Sounds.Ok();
        action?.Invoke(selectPb);
    }

    /// <summary>The run ends after the answer that is under way.</summary>
    public void OnClickStop()
    {
        Sounds.Ok();
        isAgain = false;
    }
}
