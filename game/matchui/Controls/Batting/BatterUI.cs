using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The controls of an at-bat: the stick aims the bat, the buttons do the rest.</summary>
public sealed class BatterUI : MatchUIs
{
    public const float stickGain = 0.7f;
    const int readyHint = 112000013,
        autoReadyHint = 112000014,
        swingHint = 112000015,
        autoSwingHint = 112000016;

    public ControlHint hint = null!;

    public JoyStickUI joystickUI { get; private set; } = null!;
    public StrikeZoneUI strikeZoneUI { get; private set; } = null!;
    public BatterControlUI batterControlUI { get; private set; } = null!;
    public BatterIndicatorUI batterIndicatorUI { get; private set; } = null!;
    public PitchPointUI pitchPointUI { get; private set; } = null!;
    public SwingTimingUI swingTimingUI { get; private set; } = null!;

    public override void Init()
    {
        InitSlots(7);
        joystickUI = Find<JoyStickUI>(0);
        strikeZoneUI = Find<StrikeZoneUI>(1);
        batterControlUI = Find<BatterControlUI>(2);
        batterIndicatorUI = Find<BatterIndicatorUI>(3);
        pitchPointUI = Find<PitchPointUI>(5);
        swingTimingUI = Find<SwingTimingUI>(6);

        strikeZoneUI.fullStick = joystickUI.fullOffset * stickGain * gameMgr.stickMoveRate_B;
        batterControlUI.onRefreshContact = OnRefreshContact;
        batterControlUI.onSwingJoystickSetEanble = OnSwingJoystickSetEanble;
        batterControlUI.onBuntIndicaterSetActive = OnBuntIndicaterSetActive;
        joystickUI.isReleaseReset = true;
        joystickUI.onBeginEvent = OnStickPressed;
        joystickUI.onMoveEvent = OnStickDragging;
        joystickUI.onEndEvent = OnStickReleased;
        gameInterface.AttachDelegate("OnResizeStrikeZone", OnCamChange);
    }

    protected override void OnFrame()
    {
        if (isValid && Instance.gameMgr != null)
            joystickUI.Refresh();
    }

    public override void SetActive(GameStateType state)
    {
        bool isSeen = state switch
        {
            GameStateType.Ready2Hit or (>= GameStateType.ThrowWait and <= GameStateType.ThrowEnd) => true,
            GameStateType.TurnEnd => gameInfo is { isSteal: true, isHit: false, isFoul: false },
            _ => false,
        };
        SetActive(isSeen && isBatting);
        if (!isActive)
            return;
        if (state == GameStateType.Throw)
            hint.CountPitch();
        ShowHint(state);
    }

    void ShowHint(GameStateType state)
    {
        if (state == GameStateType.Ready2Hit)
            hint.Show(gameMgr.isAutoContact ? autoReadyHint : readyHint);
        else if (state <= GameStateType.Throw && gameInfo.hitResult != HitResult.Balls)
            hint.Show(gameMgr.isAutoContact ? autoSwingHint : swingHint);
        else
            hint.Hide();
    }

    public void OnStickPressed(Joystick_N.Result result) => OnStickDragging(result);

    public void OnStickDragging(Joystick_N.Result result) => Aim(result.deltaPosition);

    public void OnStickReleased(Joystick_N.Result result) => Aim(Vector2.Zero);

    void Aim(Vector2 offset)
    {
        joystickUI.MoveStick(offset);
        // The bat stays where it was swung.
        if (!gameInfo.isSwing)
            batterIndicatorUI.Refresh(offset * stickGain * strikeZoneUI.GetStrikeZoneScale().X);
    }

    public void OnRefreshContact()
    {
        joystickUI.ResetBack();
        joystickUI.SetActive(GameStateType.Ready2Hit);
        batterIndicatorUI.Reposition();
        batterIndicatorUI.Refresh(Vector2.Zero);
        ShowHint(GameStateType.Ready2Hit);
    }

    public void OnSwingJoystickSetEanble() => joystickUI.SetEnable(!gameInfo.isSwing && !gameMgr.isAutoContact);

    public void OnBuntIndicaterSetActive(GameStateType state) => batterIndicatorUI.SetActive(state);

    public void OnCamChange(object?[] args)
    {
        strikeZoneUI.Refresh();
        batterIndicatorUI.Reposition();
        batterIndicatorUI.Refresh(Vector2.Zero);
    }
}
