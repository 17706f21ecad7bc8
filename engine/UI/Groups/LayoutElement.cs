namespace Engine;

/// <summary>Sizes that an object requests from its layout group; below 0 means unset.</summary>
public sealed class LayoutElement : Component
{
    bool ignored;
    float leastWidth = -1,
        leastHeight = -1,
        wantedWidth = -1,
        wantedHeight = -1,
        shareOfWidth = -1,
        shareOfHeight = -1;

    public bool ignoreLayout
    {
        get => ignored;
        set
        {
            ignored = value;
            Changed();
        }
    }
    public float minWidth
    {
        get => leastWidth;
        set
        {
            leastWidth = value;
            Changed();
        }
    }
    public float minHeight
    {
        get => leastHeight;
        set
        {
            leastHeight = value;
            Changed();
        }
    }
    public float preferredWidth
    {
        get => wantedWidth;
        set
        {
            wantedWidth = value;
            Changed();
        }
    }
    public float preferredHeight
    {
        get => wantedHeight;
        set
        {
            wantedHeight = value;
            Changed();
        }
    }
    public float flexibleWidth
    {
        get => shareOfWidth;
        set
        {
            shareOfWidth = value;
            Changed();
        }
    }
    public float flexibleHeight
    {
        get => shareOfHeight;
        set
        {
            shareOfHeight = value;
            Changed();
        }
    }

    protected override void OnEnabled() => Changed();

    protected override void OnDisabled() => Changed();

    void Changed() => LayoutQueue.Mark(transform);

    internal float Says(Wish what, int axis) =>
        what switch
        {
            Wish.Least => axis == 0 ? leastWidth : leastHeight,
            Wish.Wanted => axis == 0 ? wantedWidth : wantedHeight,
            _ => axis == 0 ? shareOfWidth : shareOfHeight,
        };
}

enum Wish
{
    Least,
    Wanted,
    Share,
}

/// <summary>What a rectangle asks for along an axis (0: width, 1: height), from all that is on its object.</summary>
public static class LayoutSize
{
    public static float Min(RectTransform of, int axis) => Of(of, axis, Wish.Least);

    public static float Preferred(RectTransform of, int axis) => MathF.Max(Of(of, axis, Wish.Wanted), Min(of, axis));

    public static float Flexible(RectTransform of, int axis) => Of(of, axis, Wish.Share);

    static float Of(RectTransform of, int axis, Wish what)
    {
        float most = 0;
        var parts = of.gameObject.allComponents;
        for (int i = 1; i < parts.Count; i++)
        {
            if (!parts[i].enabled)
                continue;
            // What is written on the object itself goes before what its content asks for.
            if (parts[i] is LayoutElement e && e.Says(what, axis) is >= 0 and var wish)
                return wish;
            if (parts[i] is LayoutGroup g)
                most = MathF.Max(
                    most,
                    (
                        what switch
                        {
                            Wish.Least => g.least,
                            Wish.Wanted => g.wanted,
                            _ => g.share,
                        }
                    )[axis]
                );
            if (what == Wish.Wanted && parts[i] is Graphic graphic)
                most = MathF.Max(most, axis == 0 ? graphic.preferredWidth : graphic.preferredHeight);
        }
        return most;
    }
}
