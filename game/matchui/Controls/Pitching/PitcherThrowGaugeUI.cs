/*
 * Runs a needle along a gauge and turns its stop into a release grade. Ready2Hit sizes the zones
 * and puts the needle back; ThrowRelease starts a routine that moves it each frame until OnStop or
 * the end of the gauge sets isStop. A second routine then shows the grade, waits and calls
 * onRelease. The needle's local x is the running position, and result is taken from it once, at
 * the stop.
 */
using System.Collections;
using static DefaultPitcherData;
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The release gauge: a needle runs while the pitch button is held, and where it stops grades the pitch.</summary>
public sealed class PitcherThrowGaugeUI : StatePanel
{
    const int tooLateText = 9001027,
        goodText = 9001035,
        perfectText = 9001037,
        earlyText = 9001039;

    const float resultSeconds = 0.8f;

    /// <summary>How much of the table's deduction both zones lose.</summary>
    const float deductionShare = 0.8f;

    public Image sprite_BadField = null!,
        sprite_NormalField = null!,
        sprite_GoodField = null!,
        sprite_PerfectField = null!,
        sprite_ReleaseResult = null!;
    public GameObject Indicator = null!,
        releaseResultUI = null!;
    public Text label_ReleaseResult = null!;
    public Action<PitchRelease>? onRelease;

    /// <summary>Gauge widths a second.</summary>
    float releaseSpeed = 1;
    /// <summary>
    /// Cleared only by Reset, at Ready2Hit. A needle started while this is still set ends at once
    /// where it stands.
    /// </summary>
    bool isStop;

    float normalRate { get; set; }
    float perfectRate { get; set; }

    /// <summary>Where the needle stopped, from 0 to 1.</summary>
    float result { get; set; }
    float zoneImgMaxSize => sprite_NormalField.rectTransform.width;
    PitchRelease pitchRelease => Grade(result);

    /// <summary>A match that has just been left counts as paused.</summary>
    static bool isPaused => Instance.gameInfo?.pause ?? true;

    /// <summary>
    /// With rates of 0.6 and 0.1, a stop at 0.5 is Normal, at 0.65 Perfect and at 0.9 Bad.
    /// </summary>
    PitchRelease Grade(float stop) =>
        stop < normalRate ? PitchRelease.Normal
        : stop < normalRate + perfectRate ? PitchRelease.Perfect
        : PitchRelease.Bad;

    public override void Init() => releaseSpeed = AtBatTables.Value(DefaultCommonData.Pitching_Gage_Speed);

    void SetRate()
    {
        // The table holds percents, and both zones lose the same amount: a constant of 60 and a
        // deduction of 5 give 60 - 0.8 * 5 = 56, a rate of 0.56.
        float deduction = deductionShare * AtBatTables.Value(PitchingRelease_Normal_GAGE_DOWN);
        normalRate = (AtBatTables.Value(PitchingRelease_Normal_GAGE_CONST) - deduction) / 100;
        perfectRate = (AtBatTables.Value(PitchingRelease_Perfect_GAGE_CONST) - deduction) / 100;
    }

    void SetGaugeUI()
    {
        SetRate();
        SetFillAmount(sprite_NormalField, normalRate);
        SetFillAmount(sprite_GoodField, 0);
        // Fills are measured from the start of the gauge, so this one takes the sum, which is also
        // the limit that Grade tests.
        SetFillAmount(sprite_PerfectField, normalRate + perfectRate);
        SetFillAmount(sprite_BadField, 1);
    }

    static void SetFillAmount(Image image, float amount) => image.fillAmount = amount;

    void Reset()
    {
        UIUtil.SetActive(releaseResultUI, false);
        isStop = false;
        Indicator.transform.localPosition = Vector3.Zero;
    }

    void Apply()
    {
        SetGaugeUI();
        Reset();
    }

    public void StartNeedle()
    {
        // Ends an earlier needle or a result that still waits; otherwise two routines could each
        // report a release.
        StopAllRoutines();
        if (isActiveAndEnabled)
            StartRoutine(UpdateIndicatorTypeL());
    }

    public void OnStop() => isStop = true;

    /// <summary>Moves the needle on by a part of the gauge, and answers where it stands.</summary>
    float SetIndicatorTypeL(float amount)
    {
        // Capped at the width, so the needle can't leave the gauge and result can't pass 1. At a
        // width of 400, speed 1 and a frame of 0.02 seconds, the step is 8.
        float x = MathF.Min(Indicator.transform.localPosition.X + zoneImgMaxSize * amount, zoneImgMaxSize);
        Indicator.transform.localPosition = new(x, 0, 0);
        return x;
    }

    IEnumerator UpdateIndicatorTypeL()
    {
        result = 0;
        while (!isStop)
        {
            yield return null;
            // In a pause the needle rests, but OnStop still ends the loop.
            if (!isPaused && SetIndicatorTypeL(releaseSpeed * Clock.delta) >= zoneImgMaxSize)
                isStop = true;
        }
        result = Indicator.transform.localPosition.X / zoneImgMaxSize;
        StartRoutine(OnPitchingReleaseResult());
    }

    IEnumerator OnPitchingReleaseResult()
    {
        var (face, text) = pitchRelease switch
        {
            PitchRelease.Normal => ("in_panel_01", earlyText),
            PitchRelease.Good => ("in_panel_02", goodText),
            PitchRelease.Perfect => ("in_panel_06", perfectText),
            _ => ("in_panel_03", tooLateText),
        };
        SetFace(sprite_ReleaseResult, face);
        UIUtil.SetText(label_ReleaseResult, text);
        UIUtil.SetActive(releaseResultUI, true);
        yield return Wait.Seconds(resultSeconds);
        // The wait may run out during a pause, so the pitch is held back until play goes on.
        while (isPaused)
            yield return null;
        onRelease?.Invoke(pitchRelease);
    }

    protected override bool IsShownIn(GameStateType state) => state == GameStateType.ThrowRelease && !Option.Match.isAutoPitchRelease;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (state == GameStateType.Ready2Hit)
            Apply();
        else if (isActive)
            StartNeedle();
    }
}
