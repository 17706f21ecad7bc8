/*
 * Links the derby batter's buttons to the stick and runs his swing. The group's Init finds the
 * button panel and hands it two callbacks, which the panel invokes after a swing and after a
 * change of auto contact. On entering a state the panel switches its buttons and reads the
 * concentration for their glow.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The controls of the derby: the stick and the swing.</summary>
public sealed class BatterUI_HomerunDerby : BattingGroupUI
{
    BatterControlUI_HomerunDerby controlButtonUI { get; set; } = null!;

    protected override int swingHint => liftHint;

    public override void Init()
    {
        base.Init();
        controlButtonUI = Find<BatterControlUI_HomerunDerby>((int)MatchUI.ControlButton);
        controlButtonUI.onRefreshContact = OnRefreshContact;
        controlButtonUI.onSwingJoystickSetEanble = OnSwingJoystickSetEanble;
        gameInterface.AttachDelegate("OnRefreshJoystick", OnRefreshJoystick);
    }

    protected override bool IsShownIn(GameStateType state) =>
        state is GameStateType.Ready2Hit or (>= GameStateType.ThrowWait and <= GameStateType.ThrowEnd) or GameStateType.TurnEnd;

    /// <summary>
    /// Auto contact takes over the aiming, so the stick is hidden; the game state isn't consulted
    /// here.
    /// </summary>
    void OnRefreshJoystick(object?[] args) => joystickUI.SetActive(!gameMgr.isAutoContact);
}

/// <summary>The derby batter's buttons. The swing button glows while his concentration is full.</summary>
public sealed class BatterControlUI_HomerunDerby : StatePanel
{
    const int swingText = 9002003,
        autoContactText = 9002028;

    enum ItemType
    {
        Swing,
        AutoContact,
        Max,
    }

    public List<ControlItem> items = [];
    public GameObject obj_FX_Idle = null!,
        obj_FX_Active = null!;

    int prevConcentrate;

    public Action? onRefreshContact { get; set; }
    public Action? onSwingJoystickSetEanble { get; set; }

    /// <summary>
    /// The list must hold its items in the order of ItemType.
    /// </summary>
    ControlItem autoContact => items[(int)ItemType.AutoContact];

    public override void Init()
    {
        autoContact.SetSwitch(gameMgr.isAutoContact);
        ControlItem.SetCaptions(items, swingText, autoContactText);
    }

    protected override bool IsShownIn(GameStateType state) => isBatting;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        bool canSwing = state is GameStateType.Ready2Hit or (>= GameStateType.ThrowWait and <= GameStateType.Throw);
        items.ForEach(item => item.SetActive(canSwing));
        // Switched off first, since Apply brings it back only in a state that allows a swing.
        UIUtil.SetActive(obj_FX_Idle, false);
        if (canSwing && Instance.dataMgr?.hrDerby is { } derby)
            Apply(derby.info.concentrate);
    }

    void Apply(int concentrate)
    {
        int full = HomerunDerbyModule.FOCUS_MAX;
        UIUtil.SetActive(obj_FX_Idle, concentrate >= full);
        // Shown only on the step to full: of two calls in a row at full, the first shows it and
        // the second hides it.
        UIUtil.SetActive(obj_FX_Active, concentrate >= full && prevConcentrate < full);
        prevConcentrate = concentrate;
    }

    public void OnSwingPress()
    {
        // The buttons are already active in Ready2Hit, yet a press there does nothing.
        if (gameState == GameStateType.Ready2Hit)
            return;
        // Auto contact puts the bat at the tracked spot just before the swing; once he has swung,
        // the spot stays.
        if (gameMgr.isAutoContact && !gameInfo.isSwing)
            Instance.MatchInfo.hitIndicatorPos = Instance.MatchInfo.autoTrackingPos;
        gameInterface.OnSwing_HomerunDerby(false);
        onSwingJoystickSetEanble?.Invoke();
    }

    public void OnAutoContact()
    {
        Option.Match.unitContact = gameMgr.isAutoContact ? Option.Match.Contact.Physical : Option.Match.Contact.Auto;
        autoContact.SetSwitch(gameMgr.isAutoContact);
        onRefreshContact?.Invoke();
    }
}
