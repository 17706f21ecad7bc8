/*
 * Owns the panels of a pitch and connects their events. A new pitch opens the wheel, where the
 * stick picks a slice; letting go leads to CourseSelect, where the stick moves the target. The
 * pitch button asks gameInterface for the release, the gauge reports a grade, and OnPitch sends
 * place, type and grade. With auto release the press throws at once; with the catcher's lead, type
 * and place come from him. pitchStep decides what the stick does, while gameState guards the
 * buttons.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Leads the user through a pitch: choose it, place it, release it.</summary>
public sealed class PitcherUI : MatchUIs
{
    public enum PitchStep
    {
        PitchSelect,
        CourseSelect,
        Pitching,
    }

    const int chooseHint = 112000010,
        placeHint = 112000011,
        signHint = 112000012;

    public ControlHint hint = null!;

    public JoyStickUI joystickUI { get; private set; } = null!;
    public StrikeZoneUI strikeZoneUI { get; private set; } = null!;
    public PitcherControlUI pitcherControlUI { get; private set; } = null!;
    public PitchThrowPointUI pitchThrowPointUI { get; private set; } = null!;
    PitchPointUI pitchPointUI { get; set; } = null!;
    PitcherThrowGaugeUI pitcherThrowGaugeUI { get; set; } = null!;
    public PitchSelecterUI pitchSelecterUI { get; private set; } = null!;
    PitchSelected pitchSelected { get; set; } = null!;
    public PitchStep pitchStep { get; private set; }

    static bool isCatcherLead => gameMgr.isCatcherLead;
    static bool isAutoPitchRelease
    {
        get => Option.Match.isAutoPitchRelease;
        set => Option.Match.isAutoPitchRelease = value;
    }

    public override void Init()
    {
        InitSlots(8);
        // They hear of a new pitch in this order. The wheel comes late because it decides what the others show.
        joystickUI = Find<JoyStickUI>(0);
        strikeZoneUI = Find<StrikeZoneUI>(1);
        pitchThrowPointUI = Find<PitchThrowPointUI>(3);
        pitchPointUI = Find<PitchPointUI>(4);
        pitcherControlUI = Find<PitcherControlUI>(2);
        pitcherThrowGaugeUI = Find<PitcherThrowGaugeUI>(5);
        // Its OnEnter runs OnCatcherLead, which shows or hides target, gauge and name. A panel
        // that heard of the pitch later could undo that by its own rule.
        pitchSelecterUI = Find<PitchSelecterUI>(6);
        // Comes after the wheel, but its rule for Ready2Hit, shown only with the catcher's lead,
        // matches the step that OnCatcherLead enters when the catcher has a place.
        pitchSelected = Find<PitchSelected>(7);

        (strikeZoneUI.fullStick, strikeZoneUI.stickReach) = (joystickUI.fullOffset, StrikeZoneUI.pitchReach);
        joystickUI.onBeginEvent = OnPressStick;
        joystickUI.onMoveEvent = OnDragStick;
        joystickUI.onEndEvent = OnReleseStick;
        pitcherControlUI.onIBB = OnIBB;
        pitcherControlUI.onPitchPress = OnPitchPress;
        pitcherControlUI.onPitchRelease = OnPitchRelease;
        // One handler for two callers: the button after a toggle, and the wheel at each new pitch,
        // so a lead that stays on gives a fresh sign.
        pitcherControlUI.onCatcherLead = pitchSelecterUI.onCatcherLead = OnCatcherLead;
        pitcherControlUI.onAutoRelease = OnAutoRelease;
        pitcherThrowGaugeUI.onRelease = OnPitch;
        gameInterface.AttachDelegate("OnPitch", _ => OnPitch(PitchRelease.Normal));
        gameInterface.AttachDelegate("OnPitchRelease", _ => OnPitch(PitchRelease.Normal));
        gameInterface.AttachDelegate("OnResizeStrikeZone", OnCamChange);
    }

    protected override void OnFrame()
    {
        if (isValid && Instance.gameMgr != null)
            joystickUI.Refresh();
    }

    public override void SetActive(GameStateType state)
    {
        bool isShown = isFielding && state is (>= GameStateType.Ready2Hit and <= GameStateType.Throw) or GameStateType.ThrowEnd;
        if (state == GameStateType.Ready2Hit)
            ChangeStep(PitchStep.PitchSelect);
        else
            hint.Hide();
        if (isShown && state == GameStateType.ThrowStart)
            hint.CountPitch();
        OrderTargetAndGauge(state);
        SetActive(isShown);
    }

    /// <summary>Low pitches are aimed where the gauge stands. The target lies over it until the needle runs, and under it from then on.</summary>
    void OrderTargetAndGauge(GameStateType state)
    {
        if (state == GameStateType.Ready2Hit)
            pitchThrowPointUI.transform.SetAsLastSibling();
        else if (state == GameStateType.ThrowRelease)
        {
            // The order of these two calls matters: the name goes last, so that it lies over the
            // gauge too.
            pitcherThrowGaugeUI.transform.SetAsLastSibling();
            pitchSelected.transform.SetAsLastSibling();
        }
    }

    /// <summary>The camera may still be on its way, and the window may change its size.</summary>
    public override void OnUpdate(GameStateType state)
    {
        base.OnUpdate(state);
        // Can run at each update because the target is rescaled only when the scale has changed;
        // under a still camera the aim stays put.
        if (isActive && state is GameStateType.Ready2Hit or GameStateType.ThrowRelease)
            OnCamChange([]);
    }

    void OnPressStick(Joystick_N.Result result) => OnDragStick(result);

    void OnDragStick(Joystick_N.Result result)
    {
        // In the Pitching step a drag does nothing, and in CourseSelect the target takes moves
        // only at Ready2Hit, so the aim is fixed once the gauge runs.
        if (pitchStep == PitchStep.PitchSelect)
            OnSelectPitch(result.direction, result.deltaPosition);
        else if (pitchStep == PitchStep.CourseSelect)
            pitchThrowPointUI.Refresh(strikeZoneUI.ToAim(result.deltaPosition));
    }

    void OnSelectPitch(StickDirections direction, Vector2 offset) => pitchSelecterUI.OnSelected(direction, offset);

    void OnReleseStick(Joystick_N.Result result)
    {
        // Only letting go of the stick at the wheel changes the step. If no slice was picked, the
        // pitch goes on as Pitch01, which Reset left.
        if (pitchStep != PitchStep.PitchSelect)
            return;
        ChangeStep(PitchStep.CourseSelect);
        joystickUI.isReleaseReset = false;
        // Until now the offset meant a slice; from here on it is the aim, so the stick starts
        // again from the middle.
        joystickUI.MoveStick(Vector2.Zero);
    }

    void ChangeStep(PitchStep step)
    {
        pitchStep = step;
        if (step == PitchStep.PitchSelect)
            EnterPitchSelect();
        else if (step == PitchStep.CourseSelect)
            EnterCourseSelect();
        else
            EnterPitchStart();
    }

    void EnterPitchSelect()
    {
        pitchSelecterUI.Reset();
        ShowWheel(true);
        hint.Show(chooseHint);
    }

    void EnterCourseSelect()
    {
        ShowWheel(false);
        // Target and name don't follow the wheel by themselves, so the type is handed to both once
        // the choice is made.
        pitchThrowPointUI.OnSelectedPitchType(pitchSelecterUI.selectType);
        pitchSelected.OnSelected(pitchSelecterUI.selectType);
        hint.Show(isCatcherLead ? signHint : placeHint);
    }

    /// <summary>Another pitch by its key: the place that was chosen stays.</summary>
    public void ChangePitch(int slice)
    {
        // HasPitch has to be asked first, because Choose indexes the slices without a check of its
        // own.
        if (gameState != GameStateType.Ready2Hit || !pitchSelecterUI.HasPitch(slice))
            return;
        pitchSelecterUI.Choose(slice);
        EnterCourseSelect();
    }

    /// <summary>A press on the name of the chosen pitch.</summary>
    public void OnChooseAgain()
    {
        if (gameState == GameStateType.Ready2Hit && pitchStep == PitchStep.CourseSelect)
            ChangeStep(PitchStep.PitchSelect);
    }

    void ShowWheel(bool isShown)
    {
        // Wheel and target are both placed on the strike zone, so these panels hide whenever the
        // wheel shows, and come back when it goes.
        pitchSelecterUI.SetActive(isShown);
        foreach (var panel in (UIBase[])[strikeZoneUI, pitcherThrowGaugeUI, pitchThrowPointUI, pitchSelected])
            panel.SetActive(!isShown);
    }

    void EnterPitchStart()
    {
        joystickUI.SetEnable(false);
        pitcherThrowGaugeUI.StartNeedle();
        pitchThrowPointUI.OnPitch();
    }

    void OnPitchPress()
    {
        // A second press while the gauge runs must not start it again.
        if (gameState != GameStateType.Ready2Hit)
            return;
        if (isAutoPitchRelease)
        {
            // The step changes first, so the stick is off before the target's place is sent.
            ChangeStep(PitchStep.Pitching);
            OnPitch(PitchRelease.Max);
            return;
        }
        // The press may come while the wheel is still open, and then EnterCourseSelect has not yet
        // passed the type on.
        pitchSelected.OnSelected(pitchSelecterUI.selectType);
        pitchThrowPointUI.OnSelectedPitchType(pitchSelecterUI.selectType);
        gameInterface.OnPitchRelease();
    }

    void OnPitchRelease()
    {
        // Letting go after a press that didn't start the gauge finds another state and is dropped.
        if (!isAutoPitchRelease && gameState == GameStateType.ThrowRelease)
            pitcherThrowGaugeUI.OnStop();
    }

    /// <summary>
    /// Place and type are read when the pitch is thrown, not when the button goes down.
    /// </summary>
    void OnPitch(PitchRelease release) =>
        gameInterface.OnPitch(pitchThrowPointUI.pitchingPosition.AsVector2(), pitchSelecterUI.selectType, release, 1, 1, false);

    void OnIBB()
    {
        joystickUI.SetEnable(false);
        joystickUI.SetActive(false);
        gameInterface.OnIBBThrow();
    }

    /// <summary>With his lead the catcher chooses pitch and place; without it the user starts at the wheel.</summary>
    void OnCatcherLead()
    {
        if (isCatcherLead)
        {
            // The type comes first, because SetCatcherLead draws the arrows for selectType.
            pitchSelecterUI.OnCalcCathcerLeadType();
            // Without a place from the catcher, step, target and stick stay as they were, though
            // the type may have changed.
            if (!MatchUtility.CalcCatcherLead(out Vector2 place))
                return;
            // The catcher only chooses; the user still releases the pitch on the gauge, which auto
            // release would keep hidden.
            isAutoPitchRelease = false;
            pitchThrowPointUI.SetCatcherLead(pitchSelecterUI.selectType, new(place, 0));
            ChangeStep(PitchStep.CourseSelect);
        }
        else
        {
            pitchThrowPointUI.SetCatcherLeadActive(false);
            // Puts the target back in the middle of the zone, but only at Ready2Hit, when it
            // accepts moves.
            pitchThrowPointUI.Refresh(Vector2.Zero);
            ChangeStep(PitchStep.PitchSelect);
        }
        joystickUI.MoveStick(Vector2.Zero);
    }

    void OnAutoRelease(bool value) => isAutoPitchRelease = value;

    void OnCamChange(object?[] args)
    {
        strikeZoneUI.Refresh();
        pitchThrowPointUI.Reposition();
        pitchSelecterUI.Reposition();
    }
}
