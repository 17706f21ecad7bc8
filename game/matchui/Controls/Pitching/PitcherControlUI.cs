/*
 * Turns presses on the pitcher's buttons into callbacks and hold orders, and redraws the buttons
 * when choosing gives way to the release. The list of items is indexed by ItemType, so its order
 * has to follow the enum, and the captions are passed in that order too. OnEnter sets the buttons
 * for the new state and drops a press that still waits. Pick-offs go straight to gameInterface,
 * the rest through delegates that PitcherUI sets.
 */
using Tarq.Mechanism;
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The pitcher's buttons: pick-offs, intentional walk, the catcher's lead and the pitch itself.</summary>
public sealed class PitcherControlUI : StatePanel
{
    const int intentionalWalkText = 9001023,
        catcherLeadsText = 9002008;

    public enum ItemType
    {
        Hold1B,
        Hold2B,
        Hold3B,
        IBB,
        CatchLead,
        Pitching,
        Max,
    }

    const int pitchText = 9002009,
        releaseText = 112000001,
        onColor = 11,
        offColor = 8;

    /// <summary>So soon after a skipped scene, a press counts only once it has lasted this long. A tap was meant for the scene.</summary>
    const float lateTap = 1,
        shortTap = 0.15f;

    public List<ControlItem> items = [];

    /// <summary>The empty bases and the word above the pick-off buttons.</summary>
    public GameObject go_Bases = null!;

    /// <summary>The start of a press that doesn't count yet.</summary>
    float? pressedAt;

    public Action? onIBB { get; set; }
    public Action? onPitchPress { get; set; }
    public Action? onPitchRelease { get; set; }
    public Action? onCatcherLead { get; set; }
    public Action<bool>? onAutoRelease { get; set; }

    /// <summary>
    /// Read from the game manager but written to the option, so a toggle writes the reverse of what
    /// the manager reports.
    /// </summary>
    static bool isCatcherLead
    {
        get => gameMgr.isCatcherLead;
        set => Option.Match.isCatcherLead = value;
    }

    /// <summary>Once the gauge runs, the pitch is the only thing left to do.</summary>
    static bool isChoosing => gameState == GameStateType.Ready2Hit;

    ControlItem this[ItemType type] => items[(int)type];

    public override void Init()
    {
        SetStatic();
        OnCatcherLead(true);
    }

    void SetStatic() =>
        ControlItem.SetCaptions(
            items,
            ControlItem.speedText,
            ControlItem.speedText,
            ControlItem.speedText,
            intentionalWalkText,
            catcherLeadsText,
            pitchText
        );

    void Refresh()
    {
        bool hasRunner = SetRunner(ItemType.Hold1B, E_PLAYER_POSITION.ePP_RUNNER_1B);
        // The |= runs SetRunner for each base even after a runner was found; with || the later
        // buttons would not be updated.
        hasRunner |= SetRunner(ItemType.Hold2B, E_PLAYER_POSITION.ePP_RUNNER_2B);
        hasRunner |= SetRunner(ItemType.Hold3B, E_PLAYER_POSITION.ePP_RUNNER_3B);
        UIUtil.SetActive(go_Bases, hasRunner);
    }

    bool SetRunner(ItemType type, E_PLAYER_POSITION runner) => this[type].ShowRunner(Instance.GetPlayer(runner));

    void SetActiveItems(bool value)
    {
        this[ItemType.IBB].SetActive(value);
        this[ItemType.Pitching].SetSprite(value ? "in_btn_05_01" : "in_btn_05_02");
        this[ItemType.Pitching].SetText(value ? pitchText : releaseText);
        // With the lead on, its button is left as it is when the gauge starts.
        if (!isCatcherLead)
            this[ItemType.CatchLead].SetActive(value);
    }

    void SetHoldImage(ItemType type, bool isHeld) => this[type].SetBaseChosen(isHeld);

    public void OnHold1Base() => Hold(BaseType.Base_1, ItemType.Hold1B);

    public void OnHold2Base() => Hold(BaseType.Base_2, ItemType.Hold2B);

    public void OnHold3Base() => Hold(BaseType.Base_3, ItemType.Hold3B);

    void Hold(BaseType baseType, ItemType type)
    {
        if (!isChoosing)
            return;
        gameInterface.OnHold(baseType);
        SetHoldImage(type, true);
    }

    public void OnIBB() => onIBB?.Invoke();

    public void OnPitchPress()
    {
        if (!CheckItems())
            return;
        // After a skip within the last second the press has to wait: made at 10.00, it counts at
        // the first update from 10.15 on, and a release at 10.08 cancels it.
        if (gameMgr.gameJumper.HasSkipped(lateTap))
            pressedAt = Clock.realTime;
        else
            onPitchPress?.Invoke();
    }

    public override void OnUpdate(GameStateType state)
    {
        if (pressedAt is not { } start || Clock.realTime < start + shortTap)
            return;
        // Cleared before the call, so that one press is passed on once.
        pressedAt = null;
        onPitchPress?.Invoke();
    }

    public void OnPitchRelease()
    {
        // Ends the wait, so a tap never becomes a press. The release itself is still passed on,
        // and PitcherUI drops it unless the gauge runs.
        pressedAt = null;
        if (CheckItems())
            onPitchRelease?.Invoke();
    }

    /// <summary>
    /// With no buttons, or more than the six of ItemType, the pitch button does nothing.
    /// </summary>
    bool CheckItems() => items.Count is > 0 and <= (int)ItemType.Max;

    public void OnCatcherLead(bool isInit)
    {
        if (!isInit && isChoosing)
        {
            isCatcherLead = !isCatcherLead;
            // The option is written before this call, since the listener reads the lead to choose
            // between sign and wheel.
            onCatcherLead?.Invoke();
            onAutoRelease?.Invoke(false);
        }
        this[ItemType.CatchLead].SetSwitch(isCatcherLead);
        this[ItemType.CatchLead].SetTextColor(isCatcherLead ? onColor : offColor);
    }

    protected override bool IsShownIn(GameStateType state) => state is GameStateType.Ready2Hit or GameStateType.ThrowRelease;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        pressedAt = null;
        if (isActive)
            SetActiveItems(state == GameStateType.Ready2Hit);
        if (state != GameStateType.Ready2Hit)
            return;
        Refresh();
        // A hold is marked for one pitch only, so the marks go at the next Ready2Hit. The loop
        // needs the three holds side by side in the enum.
        for (var type = ItemType.Hold1B; type <= ItemType.Hold3B; type++)
            SetHoldImage(type, false);
    }
}
