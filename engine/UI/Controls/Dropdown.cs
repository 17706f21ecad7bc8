/*
 * Lets the user pick one of several texts from a list that opens over everything else. A click
 * leads to Show, which lays a blocker over the canvas, copies the item template once per option,
 * sizes the list and turns it upwards if needed. A press on an item sets the value and calls Hide;
 * a press on the blocker only calls Hide. The template itself serves as the open list, so Show
 * notes its place before changing it and Hide puts it back.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shows the chosen one of its options, and all of them in a list when it is pressed.</summary>
public class Dropdown : Selectable, IPointerClick
{
    /// <summary>
    /// The blocker gets 29999, one less, so it lies under the list but over layers with a lower
    /// order.
    /// </summary>
    const int listOrder = 30000;

    /// <summary>
    /// An index into options. It may point past the end when the public list is shortened directly;
    /// the caption is empty then.
    /// </summary>
    int chosen;
    GameObject? blocker;
    readonly List<GameObject> items = [];
    /// <summary>
    /// The template while it is open, otherwise null. Hide works on this one, so it closes the
    /// right list even if template was replaced meanwhile.
    /// </summary>
    RectTransform? opened;
    (Vector2 min, Vector2 max, Vector2 pivot, Vector2 position, Vector2 size) closedPlace;

    /// <summary>The list, hidden while the drop-down is closed. The first toggle in it is the item template.</summary>
    public RectTransform? template { get; set; }
    public Text? captionText
    {
        get;
        set
        {
            field = value;
            RefreshShownValue();
        }
    }

    /// <summary>The label of the item template.</summary>
    public Text? itemText { get; set; }
    public List<string> options { get; } = [];
    public UIEvent<int> onValueChanged { get; } = new();
    public bool isOpen => opened != null;

    public virtual int value
    {
        get => chosen;
        set
        {
            // With three options 7 becomes 2 and -1 becomes 0. The inner Max keeps the upper bound
            // at 0 for an empty list, where Clamp would throw on -1.
            value = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            if (chosen == value)
                return;
            // Stored and shown before the event, so listeners already read the new choice.
            chosen = value;
            RefreshShownValue();
            onValueChanged.Invoke(value);
        }
    }

    /// <summary>Closes the drop-down that is open; false when none is.</summary>
    public static bool HideOpen()
    {
        var open = World.FindAll<Dropdown>().FirstOrDefault(d => d.isOpen);
        open?.Hide();
        return open != null;
    }

    /// <summary>Replacing the options raises no change event.</summary>
    public void ClearOptions()
    {
        options.Clear();
        // Sets the field, since the property would raise the event.
        chosen = 0;
        RefreshShownValue();
    }

    public void AddOptions(IEnumerable<string> added)
    {
        // The chosen index stays: after ClearOptions it is 0, so the first option added appears in
        // the caption.
        options.AddRange(added);
        RefreshShownValue();
    }

    public void RefreshShownValue()
    {
        if (captionText != null)
            captionText.text = chosen < options.Count ? options[chosen] : "";
    }

    protected override void OnWake()
    {
        template?.gameObject.SetActive(false);
        RefreshShownValue();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // The blocker hangs under the topmost canvas, not under this object, and would otherwise
        // remain and catch presses.
        Hide();
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!isActiveAndEnabled || !IsInteractable())
            return;
        if (isOpen)
            Hide();
        else
            Show();
    }

    public virtual void Show()
    {
        if (isOpen || template == null || options.Count == 0 || !isActiveAndEnabled)
            return;
        // Tested before anything is changed, so a template without a toggle leaves the drop-down
        // closed.
        if (template.GetInChildren<Toggle>() is not { } pattern)
        {
            Log.Fault($"the list of drop-down '{name}' has no toggle to make its items from");
            return;
        }
        // Set before the steps below, because Size and Turn work on it.
        opened = template;
        closedPlace = (opened.anchorMin, opened.anchorMax, opened.pivot, opened.anchoredPosition, opened.sizeDelta);
        Block();
        // The pattern is no choice itself and stays hidden; MakeItem switches each copy on.
        pattern.gameObject.SetActive(false);
        var list = (RectTransform)pattern.transform.parent!;
        for (int i = 0; i < options.Count; i++)
            items.Add(MakeItem(pattern, list, i));
        // Size must come before Turn, which measures whether the finished list still fits.
        Size(pattern.rectTransform, list);
        Lift(opened.gameObject, listOrder);
        opened.gameObject.SetActive(true);
        Turn();
        // 1 is the top and 0 the bottom: with five options and index 1 chosen, 1 - 1/4 = 0.75. A
        // single option would divide by zero and takes the top.
        if (opened.GetInChildren<ScrollRect>() is { } scroll)
            scroll.verticalNormalizedPosition = 1 - (options.Count > 1 ? chosen / (options.Count - 1f) : 0);
    }

    public virtual void Hide()
    {
        if (opened == null)
            return;
        var list = opened;
        // Cleared first, so a further call to Hide during the steps below returns at once.
        opened = null;
        foreach (var item in items)
            item.Destroy();
        items.Clear();
        blocker?.Destroy();
        blocker = null;
        // Size and Turn may have moved and resized the template; the next opening has to start
        // from its closed place again.
        list.gameObject.SetActive(false);
        (list.anchorMin, list.anchorMax, list.pivot, list.anchoredPosition, list.sizeDelta) = closedPlace;
    }

    GameObject MakeItem(Toggle pattern, RectTransform list, int index)
    {
        var made = pattern.gameObject.Copy(list);
        made.name = $"Item {index}";
        var toggle = made.GetComponent<Toggle>()!;
        toggle.SetWithoutNotify(index == chosen);
        // A press on the present choice chooses it again: it only closes the list.
        toggle.onValueChanged.AddListener(_ =>
        {
            // The change event comes from this line, while the list is still open.
            value = index;
            Hide();
        });
        // itemText belongs to the template, so its counterpart in the copy is found by name.
        // Failing that, the first Text in the copy is used.
        if (
            (itemText == null ? null : made.Find(itemText.name)?.GetComponent<Text>()) is { } label
            || (label = made.GetInChildren<Text>()) != null
        )
            label.text = options[index];
        made.SetActive(true);
        return made;
    }

    /// <summary>Without a layout group the items stand below each other, and the list ends with the last.</summary>
    void Size(RectTransform pattern, RectTransform list)
    {
        float height = pattern.height,
            all = height * items.Count;
        if (list.GetComponent<LayoutGroup>() == null)
        {
            for (int i = 0; i < items.Count; i++)
            {
                var rect = items[i].rectTransform!;
                // Moving both anchors to the top edge changes the height of a stretched item, so
                // it is read before and set again after.
                float kept = rect.height;
                (rect.anchorMin, rect.anchorMax) = (rect.anchorMin with { Y = 1 }, rect.anchorMax with { Y = 1 });
                rect.height = kept;
                // The pivot counts from the item's lower edge: at height 30 and pivot 0.5 the
                // items stand at -15, -45, -75.
                rect.anchoredPosition = rect.anchoredPosition with { Y = -height * (i + 1 - rect.pivot.Y) };
            }
            if (list != opened)
                list.height = all;
        }
        // What the list needs besides its viewport. A list 160 high with a viewport of 150 has 10
        // around it; items of 120 in all make it 130 high. Where the items are higher than the
        // list, it keeps its height and scrolls.
        float around = opened!.GetInChildren<ScrollRect>() is { viewport: { } view } ? opened.height - view.height : 0;
        if (opened.height >= all)
            opened.height = all + around;
    }

    /// <summary>A list that would leave the canvas at the bottom opens upwards, when there is more room.</summary>
    void Turn()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        opened!.GetWorldCorners(corners);
        if (corners[0].Y >= 0)
            return;
        rectTransform.GetWorldCorners(corners);
        // Room above against room below the control. On a canvas 720 high, a control from 100 to
        // 140 has 580 above and 100 below, so the list turns.
        if (Host.canvasSize.Y - corners[1].Y <= corners[0].Y)
            return;
        var size = opened.size;
        (opened.anchorMin, opened.anchorMax) = (opened.anchorMin with { Y = 1 }, opened.anchorMax with { Y = 1 });
        // The list now stands with its lower edge on the control's top. Its offset changes sign,
        // so a gap of 4 below becomes a gap of 4 above.
        opened.pivot = opened.pivot with { Y = 0 };
        opened.size = size;
        opened.anchoredPosition = opened.anchoredPosition with { Y = -closedPlace.position.Y };
    }

    /// <summary>Catches the next press outside the list, which closes it.</summary>
    void Block()
    {
        Canvas? top = null;
        // Goes on to the topmost canvas, so that the stretched blocker covers all of it and not
        // just a nested one.
        for (var c = GetInParents<Canvas>(); c != null; c = c.GetInParents<Canvas>(false))
            top = c;
        if (top == null)
            return;
        blocker = new GameObject("Blocker", top.transform);
        blocker.layer = gameObject.layer;
        blocker.AddComponent<RectTransform>().Stretch();
        // Nothing is seen of a clear image, but it gives the button an area to be pressed.
        blocker.AddComponent<Image>().color = Color.clear;
        blocker.AddComponent<Button>().onClick.AddListener(Hide);
        Lift(blocker, listOrder - 1);
    }

    static void Lift(GameObject what, int order)
    {
        // The template keeps its canvas from an earlier opening, hence GetOrAdd.
        var canvas = what.GetOrAdd<Canvas>();
        canvas.overrideSorting = true;
        canvas.sortingOrder = order;
    }
}
