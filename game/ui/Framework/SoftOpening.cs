/// <summary>
/// Comes up softly whenever it is shown: it brightens, and what stands on it grows the last bit. What fills it, as a shade
/// does, stays as it is. Its objects may still be made while it opens.
/// </summary>
public sealed class SoftOpening : Component
{
    const float seconds = 0.15f,
        smallest = 0.97f;

    /// <summary>Off for whole screens, which only brighten.</summary>
    public bool grows = true;

    protected override void OnEnabled()
    {
        var light = gameObject.GetOrAdd<CanvasGroup>();
        Tween.Run(
            this,
            seconds,
            t =>
            {
                // Visible from the first frame and soon opaque, so that the text below never shines through for long.
                light.alpha = Math.Min(1, 0.3f + t * 2.5f);
                if (grows)
                    Grow(transform, smallest + (1 - smallest) * Ease.OutCubic(t));
            },
            Ease.Linear,
            realTime: true
        );
    }

    /// <summary>If it is hidden while it opens, its parts get their full size and light back.</summary>
    protected override void OnDisabled()
    {
        if (GetComponent<CanvasGroup>() is { } light)
            light.alpha = 1;
        if (grows)
            Grow(transform, 1);
    }

    static void Grow(Transform panel, float size)
    {
        for (int i = 0; i < panel.childCount; i++)
        {
            if (panel[i] is not RectTransform part)
                continue;
            if (part.anchorMin == Vector2.Zero && part.anchorMax == Vector2.One)
                Grow(part, size);
            else
                part.localScale = new(size, size, 1);
        }
    }
}
