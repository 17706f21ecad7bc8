/*
 * Fills a gauge with the derby batter's concentration and lights its effects when it is full.
 */
namespace Match.UI;

/// <summary>The batter's concentration as a gauge.</summary>
public sealed class HRDerbyConcentrateUI : DerbyPanel
{
    const int risingColor = 16,
        fullColor = 1;

    public Image sprite_Gauge = null!;
    public GameObject obj_FX_Idle = null!,
        obj_FX_Active = null!;

    float prevValue;

    /// <summary>
    /// TurnEnd leaves the gauge as it was, shown or hidden.
    /// </summary>
    protected override bool IsShownIn(GameStateType state) =>
        state == GameStateType.TurnEnd ? isActive : state != GameStateType.Hit && base.IsShownIn(state);

    protected override void Apply(HRDerby derby)
    {
        float full = HomerunDerbyModule.FOCUS_MAX;
        float ratio = Math.Clamp(derby.info.concentrate / full, 0, 1);
        sprite_Gauge.fillAmount = ratio;
        UIUtil.SetColor(sprite_Gauge, ratio < 1 ? risingColor : fullColor);
        // The clamp caps the ratio at exactly 1, so the comparison holds at and above full.
        UIUtil.SetActive(obj_FX_Idle, ratio == 1);
        UIUtil.SetActive(obj_FX_Active, ratio == 1 && prevValue < 1);
        prevValue = ratio;
    }
}
