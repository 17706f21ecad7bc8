/*
 * Refreshes the derby's clock on every update while the panel is active, and changes its format
 * and colour near the end.
 */
namespace Match.UI;

/// <summary>The round and its clock, which shows fractions of the last seconds.</summary>
public sealed class HRDerbyTimerUI : DerbyPanel
{
    const int calmColor = 11,
        urgentColor = 13;

    public Image sprite_Round = null!;
    public Text label_remainTime = null!;

    protected override void Apply(HRDerby derby)
    {
        float seconds = MathF.Max(derby.info.remainTime, 0);
        bool isUrgent = seconds <= SeasonModeDefineTBL.GetValue(SeasonModeDefineType.Homerun_TimeCount);
        // With a limit of 10, 10.9 seconds show as "10" because the cast drops the fraction, and
        // 9.5 as "9.500".
        UIUtil.SetText(label_remainTime, isUrgent ? $"{seconds:f3}" : $"{(int)seconds:D2}");
        UIUtil.SetColor(label_remainTime, isUrgent ? urgentColor : calmColor);
        SetRound(sprite_Round, "img_", derby.roundNumber);
    }

    public override void OnUpdate(GameStateType state) => Apply();
}
