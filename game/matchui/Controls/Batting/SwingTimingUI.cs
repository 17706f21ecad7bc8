using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Shows how early or late a swing was. After a miss or a foul that stands until the next pitch.</summary>
public sealed class SwingTimingUI : StatePanel
{
    public Slider slider = null!;
    public Image img_Handle = null!;

    /// <summary>Hidden for a pitch that was let go by: there is no timing to show.</summary>
    public GameObject go_Bar = null!;

    /// <summary>The batter who has missed the last pitch, or fouled it off.</summary>
    Player? misser;

    /// <summary>No play has followed the swing, so there is time to look at it.</summary>
    public static bool isMiss => gameInfo is { isSwing: true, hitResult: HitResult.Strike or HitResult.StrikeOut or HitResult.Foul };

    protected override bool IsShownIn(GameStateType state) =>
        state switch
        {
            GameStateType.Throw => gameInfo.isSwing,
            GameStateType.Hit or GameStateType.ThrowEnd or GameStateType.ThrowWildPitch or GameStateType.Control => !isBigHomeRun
                && !gameInfo.isHitByPitch,
            GameStateType.TurnEnd => isDerby || isMiss,
            // One who was struck out may be the first to bat again.
            GameStateType.Ready2Hit => misser == batter && gameInfo.strikeCount > 0,
            _ => false,
        };

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (state == GameStateType.Ready2Hit)
            return;
        misser = isMiss ? batter : null;
        if (!isActive)
            return;
        UIUtil.SetActive(go_Bar, gameInfo.isSwing);
        slider.value = gameInfo.isSwing ? gameInfo.hitTiming : 1;
        SetFace(img_Handle, gameInfo.isHit ? "in_swing_hit_01" : "in_swing_hit_02");
    }
}
