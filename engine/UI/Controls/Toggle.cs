/*
 * Holds an on or off state, shows it by a graphic, and lets a group keep its toggles exclusive. A
 * click or an assignment to isOn stores the state, switches the other members off, then raises the
 * event. Toggles enter and leave the group's list through their group property.
 */
namespace Engine;

/// <summary>Toggles of which one is on. The toggles directly below a group belong to it, unless they name another.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> members = [];

    /// <summary>A click on the one that is on may switch it off.</summary>
    public bool allowSwitchOff { get; set; }

    internal void Add(Toggle toggle) => members.Add(toggle);

    internal void Remove(Toggle toggle) => members.Remove(toggle);

    internal void SwitchOffOthers(Toggle chosen)
    {
        // Walks a copy, because the listeners called on the way may add or remove members.
        foreach (var toggle in members.ToArray())
            if (toggle != chosen)
                toggle.isOn = false;
    }
}

public class Toggle : Selectable, IPointerClick
{
    bool on;

    /// <summary>Shown while the toggle is on.</summary>
    public Graphic? graphic
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public ToggleGroup? group
    {
        get;
        set
        {
            if (field == value)
                return;
            // Leaves the old group before joining the new one, so that it isn't listed in both.
            field?.Remove(this);
            field = value;
            field?.Add(this);
        }
    }

    public UIEvent<bool> onValueChanged { get; } = new();

    public virtual bool isOn
    {
        get => on;
        set
        {
            if (on == value)
                return;
            // Stored before the others go off, so their listeners already find this one on; its
            // own event comes last.
            SetWithoutNotify(value);
            if (value)
                group?.SwitchOffOthers(this);
            onValueChanged.Invoke(value);
        }
    }

    /// <summary>
    /// Leaves the group alone: other members that are on stay on.
    /// </summary>
    public void SetWithoutNotify(bool value)
    {
        on = value;
        Show();
        UpdateState();
    }

    protected override bool isChosen => on;

    void Show()
    {
        if (graphic == null)
            return;
        // Deactivating the toggle's own object would turn off the toggle with it, so there only
        // the graphic is disabled.
        if (graphic.gameObject == gameObject)
            graphic.enabled = on;
        else
            graphic.gameObject.SetActive(on);
    }

    protected override void OnWake()
    {
        group ??= transform.parent?.GetComponent<ToggleGroup>();
        // A toggle switched on before it had a group has not yet switched off the others.
        if (on)
            group?.SwitchOffOthers(this);
    }

    /// <summary>
    /// Takes it off the group's list, so that later choices don't reach a destroyed toggle.
    /// </summary>
    protected override void OnDestroyed() => group = null;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!isActiveAndEnabled || !IsInteractable())
            return;
        // Stops only clicks; code can still set isOn to false and leave the group with none on.
        if (isOn && group is { allowSwitchOff: false })
            return;
        isOn = !isOn;
    }
}
