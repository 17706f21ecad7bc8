namespace Tarq.UI;

/// <summary>A drop-down list that is set up in one call and grows with its options.</summary>
public class UIDropdown : Dropdown
{
    public RectTransform? rect_template,
        rect_item;
    bool isAutoSize = true;

    public void Setting(Action<int> onValueChanged, List<string> options, int initIndex)
    {
        this.onValueChanged.RemoveAllListeners();
        this.onValueChanged.AddListener(onValueChanged);
        ClearOptions();
        AddOptions(options);
        value = initIndex;
        if (isAutoSize && rect_template != null && rect_item != null)
            rect_template.sizeDelta = new Vector2(rect_item.sizeDelta.X, rect_item.sizeDelta.Y * options.Count);
    }
}

/// <summary>A scroll view that can go back to its start. No layout uses it yet.</summary>
public class UIScrollRect : ScrollRect
{
    protected override void OnWake()
    {
        if (GetComponent<Image>() is { } background)
            background.color = Color.white.WithAlpha(0);
        base.OnWake();
    }

    public void ResetPosition()
    {
        if (horizontal)
            horizontalNormalizedPosition = 0;
        if (vertical)
            verticalNormalizedPosition = 1;
    }
}

/// <summary>A bar whose number takes the colours of its state. No layout uses it yet.</summary>
public class BarGraphEx : NumberedBar
{
    public UILabel? label_Value;
    protected override Text? label => label_Value;
}
