/// <summary>A row that shows its children from the last to the first; they are still drawn in their order.</summary>
public class ReverseHorizontalLayoutGroup : HorizontalLayout
{
    protected override void MeasureHorizontally()
    {
        base.MeasureHorizontally();
        items.Reverse();
    }

    // Nothing in the game uses this.
    public void ReverseChildren() => SiblingOrder.Reverse(transform);
}

/// <summary>A column that shows its children from the last to the first; they are still drawn in their order. No layout uses it yet.</summary>
public class ReverseVerticalLayoutGroup : VerticalLayout
{
    protected override void MeasureHorizontally()
    {
        base.MeasureHorizontally();
        items.Reverse();
    }

    // Nothing in the game uses this.
    public void ReverseChildren() => SiblingOrder.Reverse(transform);
}

static class SiblingOrder
{
    public static void Reverse(Transform parent)
    {
        for (int i = 1; i < parent.childCount; i++)
            parent[0].siblingIndex = parent.childCount - i;
    }
}
