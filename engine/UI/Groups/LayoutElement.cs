namespace Engine;

/// <summary>Sizes that an object asks of the group above it; below 0: no wish.</summary>
public sealed class LayoutElement : Component
{
    bool ignored;
    float leastWidth = -1, leastHeight = -1, wantedWidth = -1, wantedHeight = -1, shareOfWidth = -1, shareOfHeight = -1;

    public bool ignoreLayout { get => ignored; set { ignored = value; Changed(); } }
    public float minWidth { get => leastWidth; set { leastWidth = value; Changed(); } }
    public float minHeight { get => leastHeight; set { leastHeight = value; Changed(); } }
    public float preferredWidth { get => wantedWidth; set { wantedWidth = value; Changed(); } }
    public float preferredHeight { get => wantedHeight; set { wantedHeight = value; Changed(); } }
    public float flexibleWidth { get => shareOfWidth; set { shareOfWidth = value; Changed(); } }
    public float flexibleHeight { get => shareOfHeight; set { shareOfHeight = value; Changed(); } }

    protected override void OnEnabled() => Changed();
    protected override void OnDisabled() => Changed();
    void Changed() => LayoutQueue.Mark(transform);
}

/// <summary>What a rectangle asks for along an axis (0: width, 1: height), from all that is on its object.</summary>
public static class LayoutSize
{
    public static float Min(RectTransform of, int axis)
    {
        float most = 0;
        var parts = of.gameObject.allComponents;
        for (int i = 1; i < parts.Count; i++)
        {
            if (!parts[i].enabled) continue;
            if (parts[i] is LayoutElement e && (axis == 0 ? e.minWidth : e.minHeight) is >= 0 and var wish) return wish;
            if (parts[i] is LayoutGroup g) most = MathF.Max(most, g.least[axis]);
        }
        return most;
    }

    public static float Preferred(RectTransform of, int axis)
    {
        float most = 0;
        var parts = of.gameObject.allComponents;
        for (int i = 1; i < parts.Count; i++)
        {
            if (!parts[i].enabled) continue;
            if (parts[i] is LayoutElement e && (axis == 0 ? e.preferredWidth : e.preferredHeight) is >= 0 and var wish) return MathF.Max(wish, Min(of, axis));
            if (parts[i] is LayoutGroup g) most = MathF.Max(most, g.wanted[axis]);
            if (parts[i] is Graphic graphic) most = MathF.Max(most, axis == 0 ? graphic.preferredWidth : graphic.preferredHeight);
        }
        return MathF.Max(most, Min(of, axis));
    }

    public static float Flexible(RectTransform of, int axis)
    {
        float most = 0;
        var parts = of.gameObject.allComponents;
        for (int i = 1; i < parts.Count; i++)
        {
            if (!parts[i].enabled) continue;
            if (parts[i] is LayoutElement e && (axis == 0 ? e.flexibleWidth : e.flexibleHeight) is >= 0 and var wish) return wish;
            if (parts[i] is LayoutGroup g) most = MathF.Max(most, g.share[axis]);
        }
        return most;
    }
}
