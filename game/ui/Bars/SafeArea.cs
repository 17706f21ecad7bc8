/// <summary>Keeps a panel inside the part of the screen that nothing covers. No layout uses it yet.</summary>
public class SafeArea : Component
{
    RectTransform? panel;
    Rect lastSafeArea;
    Vector2 lastScreenSize;

    protected override void OnWake()
    {
        panel = transform as RectTransform;
        if (panel == null)
            gameObject.Destroy();
        else
            Refresh();
    }

    protected override void OnFrame() => Refresh();

    void Refresh()
    {
        var (area, size) = (Host.safeArea, Host.canvasSize);
        if (area == lastSafeArea && size == lastScreenSize)
            return;
        lastScreenSize = size;
        Apply(area);
    }

    public void Apply(Rect safeArea)
    {
        lastSafeArea = safeArea;
        if (panel == null)
            return;
        panel.anchorMin = safeArea.min / Host.canvasSize;
        panel.anchorMax = safeArea.max / Host.canvasSize;
    }
}
