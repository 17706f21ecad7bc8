/*
 * Declares the shared surface of the toggle, slider, dropdown, input field and scroll view: what
 * they show, their limits, and the events they own. The properties only hold what they are given,
 * and most virtual methods have empty bodies, so behaviour comes from a derived class that
 * overrides them. Nothing here raises an event; a class that changes a value through an override
 * has to invoke the matching one itself.
 */
using System.Numerics;

namespace Engine;

/// <summary>Toggles of which one is on.</summary>
public sealed class ToggleGroup : Component
{
    public bool allowSwitchOff { get; set; }
}

public class Toggle : Selectable, IPointerClick
{
    /// <summary>Shown while the toggle is on.</summary>
    public Graphic? graphic { get; set; }
    public ToggleGroup? group { get; set; }
    public UIEvent<bool> onValueChanged { get; } = new();
    /// <summary>
    /// Plain storage: assigning it neither touches the group nor shows the graphic.
    /// </summary>
    public virtual bool isOn { get; set; }
    /// <summary>
    /// Goes through the virtual property, so an override's setter runs here too.
    /// </summary>
    public void SetWithoutNotify(bool value) => isOn = value;
    public virtual void OnPointerClick(PointerEvent e) { }
}

public class Slider : Selectable, IBeginDrag, IDrag
{
    public RectTransform? fillRect { get; set; }
    public RectTransform? handleRect { get; set; }
    public float minValue { get; set; }
    public float maxValue { get; set; } = 1;
    public bool wholeNumbers { get; set; }
    public virtual float value { get; set; }
    /// <summary>
    /// Stored on its own; neither it nor value is worked out from the other.
    /// </summary>
    public float normalizedValue { get; set; }
    public UIEvent<float> onValueChanged { get; } = new();
    public virtual void OnBeginDrag(PointerEvent e) { }
    public virtual void OnDrag(PointerEvent e) { }
}

public class Dropdown : Selectable, IPointerClick
{
    public RectTransform? template { get; set; }
    public Text? captionText { get; set; }
    public Text? itemText { get; set; }
    /// <summary>
    /// One list for the life of the control, so callers change its entries but can't replace it.
    /// </summary>
    public List<string> options { get; } = [];
    public virtual int value { get; set; }
    public UIEvent<int> onValueChanged { get; } = new();
    public void ClearOptions() => options.Clear();
    /// <summary>
    /// Appends after the entries already there; call ClearOptions first to replace them.
    /// </summary>
    public void AddOptions(IEnumerable<string> added) => options.AddRange(added);
    public virtual void OnPointerClick(PointerEvent e) { }
    public virtual void Show() { }
    public virtual void Hide() { }
}

public class InputField : Selectable, IPointerClick
{
    public Text? textComponent { get; set; }
    public Graphic? placeholder { get; set; }
    /// <summary>0: no limit.</summary>
    public int characterLimit { get; set; }
    public virtual string text { get; set; } = "";
    /// <summary>
    /// Can be read from anywhere, but only this class and its descendants can set it.
    /// </summary>
    public bool isFocused { get; protected set; }
    public UIEvent<string> onValueChanged { get; } = new();
    public UIEvent<string> onEndEdit { get; } = new();
    public virtual void OnPointerClick(PointerEvent e) { }
}

public class ScrollRect : Component, IBeginDrag, IDrag, IEndDrag
{
    public RectTransform? content { get; set; }
    public RectTransform? viewport { get; set; }
    public bool horizontal { get; set; }
    /// <summary>
    /// With horizontal off, the defaults describe a list that moves up and down and starts at its
    /// top.
    /// </summary>
    public bool vertical { get; set; } = true;
    public bool inertia { get; set; } = true;
    public bool elastic { get; set; } = true;
    public Vector2 velocity { get; set; }
    public Slider? verticalBar { get; set; }
    public UIEvent<Vector2> onValueChanged { get; } = new();

    /// <summary>1 is the top.</summary>
    public virtual float verticalNormalizedPosition { get; set; } = 1;
    /// <summary>0 is the left end.</summary>
    public virtual float horizontalNormalizedPosition { get; set; }

    protected Vector2 contentDragStart, previousContentPosition;
    /// <summary>The content's rectangle in the viewport's units.</summary>
    protected Rect contentBounds, viewBounds;

    /// <summary>
    /// Only the velocity is dropped; the content stays where it is.
    /// </summary>
    public virtual void StopMovement() => velocity = Vector2.Zero;
    /// <summary>
    /// This and the three methods after it are empty hooks that a derived class can override to
    /// place and measure the content.
    /// </summary>
    protected virtual void SetContentAnchoredPosition(Vector2 position) { }
    protected virtual void SetNormalizedPosition(float value, int axis) { }
    protected virtual void UpdateBounds() { }
    protected virtual void UpdatePreviousData() { }

    public virtual void OnBeginDrag(PointerEvent e) { }
    public virtual void OnDrag(PointerEvent e) { }
    public virtual void OnEndDrag(PointerEvent e) { }
}
