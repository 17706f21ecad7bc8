using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Shows how early or late a swing was.</summary>
public sealed class SwingTimingUI : StatePanel
{
    public Slider slider = null!;
    public Image img_Handle = null!;

    /// <summary>Hidden for a pitch that was let go by: there is no timing to show.</summary>
    public GameObject go_Bar = null!;

    protected override bool IsShownIn(GameStateType state) =>
        state switch
        {
            GameStateType.Throw => gameInfo.isSwing,
            GameStateType.Hit or GameStateType.ThrowEnd or GameStateType.ThrowWildPitch or GameStateType.Control => !isStrikeoutOrWalk
                && !isBigHomeRun
                && !gameInfo.isHitByPitch,
            GameStateType.TurnEnd => isDerby,
            _ => false,
        };

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (!isActive)
            return;
        UIUtil.SetActive(go_Bar, gameInfo.isSwing);
        slider.value = gameInfo.isSwing ? gameInfo.hitTiming : 1;
        SetFace(img_Handle, gameInfo.isHit ? "in_swing_hit_01" : "in_swing_hit_02");
    }
}
