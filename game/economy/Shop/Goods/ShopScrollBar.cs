namespace Shop;

/// <summary>Shows which part of a strip is in view, while the strip is longer than its view.</summary>
public sealed class ShopScrollBar : Component
{
    public ScrollRect scroll = null!;
    public GameObject track = null!;
    public RectTransform handle = null!;

    protected override void OnLateFrame()
    {
        float share = scroll.viewport!.width / Math.Max(1, scroll.content!.width);
        UIUtil.SetActive(track, share < 1);
        if (share >= 1)
            return;
        float left = Math.Clamp(scroll.horizontalNormalizedPosition, 0, 1) * (1 - share);
        if (handle.anchorMin.X == left && handle.anchorMax.X == left + share)
            return;
        handle.anchorMin = new(left, 0);
        handle.anchorMax = new(left + share, 1);
    }
}
