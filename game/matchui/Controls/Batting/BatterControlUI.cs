/*
 * Turns the batter's button presses into calls on gameInterface and shows the buttons that fit the
 * state. OnEnter picks the buttons and, before each pitch, clears the steal orders; the press
 * handlers do the rest. What lies outside this panel, the aiming bat, the stick and the hint, is
 * reached through three callbacks that BatterUI sets in its Init. The items list is indexed by
 * ItemType, so list, enum and captions must keep one order.
 */
using Tarq.Mechanism;
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The batter's buttons: before the pitch Ready, steals and the contact switch, during it Swing and the bunts.</summary>
public sealed class BatterControlUI : StatePanel
{
    const int readyText = 9002000,
        swingText = 9002003,
        autoContactText = 9002028,
        buntLeftText = 9002029,
        buntRightText = 9002030;

    /// <summary>
    /// The values are indexes into items, and SetStatic lists its captions in the same order. The
    /// three steals must stay consecutive, because loops run from Steal1B to Steal3B and RunnerOf
    /// subtracts them.
    /// </summary>
    public enum ItemType
    {
        Swing,
        Ready,
        AutoContact,
        Steal1B,
        Steal2B,
        Steal3B,
        Bunt_L,
        Bunt_R,
        Max = Bunt_R,
    }

    public List<ControlItem> items = [];

    /// <summary>The empty bases and the word above the steal buttons.</summary>
    public GameObject go_Bases = null!;

    /// <summary>
    /// The steal orders as last sent; each press flips one, and entering Ready2Hit clears them.
    /// </summary>
    bool isOnSteal1B,
        isOnSteal2B,
        isOnSteal3B;

    public Action? onRefreshContact { get; set; }
    public Action? onSwingJoystickSetEanble { get; set; }
    public Action<GameStateType>? onBuntIndicaterSetActive { get; set; }

    ControlItem this[ItemType type] => items[(int)type];

    public override void Init()
    {
        this[ItemType.AutoContact].SetSwitch(gameMgr.isAutoContact);
        SetStatic();
    }

    void SetStatic() =>
        ControlItem.SetCaptions(
            items,
            swingText,
            readyText,
            autoContactText,
            ControlItem.speedText,
            ControlItem.speedText,
            ControlItem.speedText,
            buntLeftText,
            buntRightText
        );

    public void OnReady()
    {
        gameInterface.OnBatterReady();
        // Also has the aiming bat's visibility judged anew for the current state, through
        // ReleaseBunt's callback.
        OnBuntReleaseL();
    }

    public void OnSwingPress()
    {
        // Before the pitch a swing press counts as Ready, and nothing is swung.
        if (gameState == GameStateType.Ready2Hit)
        {
            gameInterface.OnBatterReady();
            return;
        }
        // With auto contact the aim comes from the tracked position instead of the stick. Once a
        // swing is under way, another press leaves the point alone.
        if (gameMgr.isAutoContact && !gameInfo.isSwing)
            Instance.MatchInfo.hitIndicatorPos = Instance.MatchInfo.autoTrackingPos;
        gameInterface.OnSwing(false);
        // Must follow OnSwing, since the handler in BattingGroupUI reads gameInfo.isSwing to
        // enable or disable the stick.
        onSwingJoystickSetEanble?.Invoke();
    }

    public void OnBuntPressL() => PressBunt(BuntType.Left);

    public void OnBuntPressR() => PressBunt(BuntType.Right);

    public void OnBuntReleaseL() => ReleaseBunt(BuntType.Left);

    public void OnBuntReleaseR() => ReleaseBunt(BuntType.Right);

    void PressBunt(BuntType side)
    {
        gameInterface.OnPressBunt(side);
        // Passes None instead of the current state; ReleaseBunt passes the real gameState, which
        // returns the bat to its usual rules.
        onBuntIndicaterSetActive?.Invoke(GameStateType.None);
    }

    void ReleaseBunt(BuntType side)
    {
        gameInterface.OnReleaseBunt(side);
        onBuntIndicaterSetActive?.Invoke(gameState);
    }

    public void OnAutoContact()
    {
        Option.Match.unitContact = gameMgr.isAutoContact ? Option.Match.Contact.Physical : Option.Match.Contact.Auto;
        // Reads isAutoContact again after the option has changed, so that the button shows the new
        // setting.
        this[ItemType.AutoContact].SetSwitch(gameMgr.isAutoContact);
        onRefreshContact?.Invoke();
    }

    /// <summary>
    /// The assignment flips the flag and passes on its new value: the first press orders the steal,
    /// the second calls it off.
    /// </summary>
    public void OnSteal1B() => SetSteal(ItemType.Steal1B, isOnSteal1B = !isOnSteal1B);

    public void OnSteal2B() => SetSteal(ItemType.Steal2B, isOnSteal2B = !isOnSteal2B);

    public void OnSteal3B() => SetSteal(ItemType.Steal3B, isOnSteal3B = !isOnSteal3B);

    void SetSteal(ItemType type, bool isOn)
    {
        gameInterface.OnSteal(RunnerOf(type), isOn);
        this[type].SetBaseChosen(isOn);
    }

    /// <summary>
    /// Maps a button to its runner by distance: Steal3B is 5 and Steal1B is 3, so it gives
    /// ePP_RUNNER_1B + 2. This needs the runner positions to be consecutive too.
    /// </summary>
    static E_PLAYER_POSITION RunnerOf(ItemType steal) => E_PLAYER_POSITION.ePP_RUNNER_1B + (steal - ItemType.Steal1B);

    protected override bool IsShownIn(GameStateType state) => isBatting;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (isActive)
            SetActiveItems(state);
        if (state != GameStateType.Ready2Hit)
            return;
        // Clears the flags, the orders in the game and the button faces together, so that no steal
        // carries over to the next pitch. It runs even while the panel is hidden.
        isOnSteal1B = isOnSteal2B = isOnSteal3B = false;
        for (var type = ItemType.Steal1B; type <= ItemType.Steal3B; type++)
            SetSteal(type, false);
    }

    public override void OnUpdate(GameStateType state)
    {
        // An intentional walk leaves nothing to swing at, so the buttons go away.
        if (state == GameStateType.ThrowWait && gameInfo.isIBB)
            SetActive(false);
    }

    void SetActiveItems(GameStateType state)
    {
        bool isBeforePitch = state == GameStateType.Ready2Hit;
        // Relies on the order of GameStateType. Outside Ready2Hit and this range both flags are
        // false, and every button is hidden.
        bool isPitchComing = state is >= GameStateType.ThrowWait and <= GameStateType.Throw;
        this[ItemType.Ready].SetActive(isBeforePitch);
        this[ItemType.AutoContact].SetActive(isBeforePitch);
        this[ItemType.Swing].SetActive(isPitchComing);
        this[ItemType.Bunt_L].SetActive(isPitchComing);
        this[ItemType.Bunt_R].SetActive(isPitchComing);
        SetStealActive(isBeforePitch);
    }

    /// <summary>
    /// Using |= still calls CheckStealPlayer after a runner was found; a short-circuiting || would
    /// leave the later buttons stale. With canSteal false each gets null, which hides it, and the
    /// bases go as well.
    /// </summary>
    void SetStealActive(bool canSteal)
    {
        bool hasRunner = false;
        for (var type = ItemType.Steal1B; type <= ItemType.Steal3B; type++)
            hasRunner |= CheckStealPlayer(type, canSteal);
        UIUtil.SetActive(go_Bases, hasRunner);
    }

    bool CheckStealPlayer(ItemType type, bool canSteal) => this[type].ShowRunner(canSteal ? Instance.GetPlayer(RunnerOf(type)) : null);
}
