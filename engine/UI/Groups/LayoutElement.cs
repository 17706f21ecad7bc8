/*
 * Lets an object state its own layout sizes, and answers what any rectangle asks for along an
 * axis. LayoutSize goes through the components of the object and weighs explicit wishes against
 * the needs of its groups and graphics. ContentFitter takes its length from here. Changes to an
 * element only mark the surrounding layout, which LayoutQueue brings up to date later.
 */
namespace Engine;

/// <summary>Sizes that an object requests from its layout group; below 0 means unset.</summary>
public sealed class LayoutElement : Component
{
    public bool ignoreLayout
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }
    public float minWidth
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = -1;
    public float minHeight
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = -1;
    public float preferredWidth
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = -1;
    public float preferredHeight
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = -1;
    public float flexibleWidth
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = -1;
    public float flexibleHeight
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = -1;

    /// <summary>
    /// Switching the element on or off changes the result as much as a new value does, since
    /// disabled elements are passed over.
    /// </summary>
    protected override void OnEnabled() => Changed();

    protected override void OnDisabled() => Changed();

    /// <summary>
    /// Has no effect while a layout run is in progress, or when neither this object nor its parent
    /// arranges anything.
    /// </summary>
    void Changed() => LayoutQueue.Mark(transform);

    internal float Says(Wish what, int axis) =>
        what switch
        {
            Wish.Min => axis == 0 ? minWidth : minHeight,
            Wish.Preferred => axis == 0 ? preferredWidth : preferredHeight,
            _ => axis == 0 ? flexibleWidth : flexibleHeight,
        };
}

enum Wish
{
    Min,
    Preferred,
    Flexible,
}

/// <summary>What a rectangle asks for along an axis (0: width, 1: height), from all that is on its object.</summary>
public static class LayoutSize
{
    public static float Min(RectTransform of, int axis) => Of(of, axis, Wish.Min);

    /// <summary>
    /// Never less than the minimum: a minimum of 80 with a preferred size of 50 gives 80.
    /// </summary>
    public static float Preferred(RectTransform of, int axis) => MathF.Max(Of(of, axis, Wish.Preferred), Min(of, axis));

    public static float Flexible(RectTransform of, int axis) => Of(of, axis, Wish.Flexible);

    static float Of(RectTransform of, int axis, Wish what)
    {
        // Also the answer when nothing on the object has a wish, so the -1 of an unset value
        // doesn't get out.
        float most = 0;
        var parts = of.gameObject.allComponents;
        for (int i = 1; i < parts.Count; i++)
        {
            if (!parts[i].enabled)
                continue;
            // What is written on the object itself goes before what its content asks for.
            if (parts[i] is LayoutElement e && e.Says(what, axis) is >= 0 and var wish)
                return wish;
            // These are the sizes from the group's last measuring, which is why LayoutQueue
            // measures children before their parents. Several groups or graphics don't add up; the
            // largest counts. A wish of 0 or more on an element ends the search even if it is
            // smaller: 120 there beats a group's 200.
            if (parts[i] is LayoutGroup g)
                most = MathF.Max(
                    most,
                    (
                        what switch
                        {
                            Wish.Min => g.minSize,
                            Wish.Preferred => g.preferredSize,
                            _ => g.flexibleSize,
                        }
                    )[axis]
                );
            // Graphics have no say in the minimum or flexible size, so a label alone has a minimum
            // of 0.
            if (what == Wish.Preferred && parts[i] is Graphic graphic)
                most = MathF.Max(most, axis == 0 ? graphic.preferredWidth : graphic.preferredHeight);
        }
        return most;
    }
}
