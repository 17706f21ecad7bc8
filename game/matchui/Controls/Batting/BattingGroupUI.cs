/*
 * Runs the aiming that the batting screens have in common. Init finds the parts by slot number and
 * connects the stick's events; each of these ends in Aim, which moves the stick and, until the
 * swing, the bat with it. SetActive shows the group only while the user bats, counts pitches and
 * updates the hint. Derived classes say in which states it is shown and which swing hint applies,
 * and must call this Init before using the parts.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>What batting in a game and in the derby share: the stick, the zone, the bat and the marks of pitch and timing.</summary>
public abstract class BattingGroupUI : MatchUIs
{
    /// <summary>
    /// The values are slot numbers for Find, and Max, here 6, is the number of slots; a new part
    /// goes before it.
    /// </summary>
    public enum MatchUI
    {
        Joystick,
        StrikeZone,
        ControlButton,
        BatterIndicator,
        PitchPoint,
        SwingTiming,
        Max,
    }

    const int autoSwingHint = 112000016;

    protected const int liftHint = 112000049;

    public ControlHint hint = null!;

    public JoyStickUI joystickUI { get; private set; } = null!;
    public StrikeZoneUI strikeZoneUI { get; private set; } = null!;
    public BatterIndicatorUI batterIndicatorUI { get; private set; } = null!;
    PitchPointUI pitchPointUI { get; set; } = null!;
    SwingTimingUI swingTimingUI { get; set; } = null!;

    protected abstract int swingHint { get; }

    public override void Init()
    {
        InitSlots((int)MatchUI.Max);
        joystickUI = Find<JoyStickUI>((int)MatchUI.Joystick);
        strikeZoneUI = Find<StrikeZoneUI>((int)MatchUI.StrikeZone);
        batterIndicatorUI = Find<BatterIndicatorUI>((int)MatchUI.BatterIndicator);
        pitchPointUI = Find<PitchPointUI>((int)MatchUI.PitchPoint);
        swingTimingUI = Find<SwingTimingUI>((int)MatchUI.SwingTiming);

        // Gives the zone the stick's full reach, so that ToAim can turn a stick offset into one on
        // the zone.
        strikeZoneUI.fullStick = joystickUI.fullOffset;
        joystickUI.isReleaseReset = true;
        joystickUI.onBeginEvent = OnStickPressed;
        joystickUI.onMoveEvent = OnStickDragging;
        joystickUI.onEndEvent = OnStickReleased;
    }

    protected override void OnFrame()
    {
        if (isValid && Instance.gameMgr != null)
            joystickUI.Refresh();
    }

    protected abstract bool IsShownIn(GameStateType state);

    public override void SetActive(GameStateType state)
    {
        SetActive(IsShownIn(state) && isBatting);
        if (!isActive)
            return;
        // Counts before the hint is chosen, and only while the controls are shown. The hint allows
        // ten pitches, so it is gone from the eleventh Throw on.
        if (state == GameStateType.Throw)
            hint.CountPitch();
        ShowHint(state);
    }

    protected virtual void ShowHint(GameStateType state)
    {
        // Relies on the order of GameStateType: the hint stays up to and including Throw, and a
        // walk removes it early.
        if (state <= GameStateType.Throw && gameInfo.hitResult != HitResult.Balls)
            hint.Show(gameMgr.isAutoContact ? autoSwingHint : swingHint);
        else
            hint.Hide();
    }

    void OnStickPressed(Joystick_N.Result result) => OnStickDragging(result);

    void OnStickDragging(Joystick_N.Result result) => Aim(result.deltaPosition);

    /// <summary>
    /// Letting go brings the aim back to the middle of the zone, unless the bat has been swung.
    /// </summary>
    void OnStickReleased(Joystick_N.Result result) => Aim(Vector2.Zero);

    void Aim(Vector2 offset)
    {
        joystickUI.MoveStick(offset);
        // The bat stays where it was swung.
        if (!gameInfo.isSwing)
            batterIndicatorUI.Refresh(strikeZoneUI.ToAim(offset));
    }

    /// <summary>
    /// Starts the aim afresh after the contact switch. Ready2Hit can be passed as a fixed state
    /// because the switch is offered only then, and the hint is shown again because its text
    /// depends on the setting.
    /// </summary>
    public void OnRefreshContact()
    {
        joystickUI.ResetBack();
        joystickUI.SetActive(GameStateType.Ready2Hit);
        batterIndicatorUI.Reposition();
        batterIndicatorUI.Refresh(Vector2.Zero);
        ShowHint(GameStateType.Ready2Hit);
    }

    /// <summary>
    /// The stick is off once a swing is under way, and throughout auto contact.
    /// </summary>
    public void OnSwingJoystickSetEanble() => joystickUI.SetEnable(!gameInfo.isSwing && !gameMgr.isAutoContact);
}
