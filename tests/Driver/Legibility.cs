using System.Numerics;
using Engine;
using Tools;

namespace Tests.Driver;

/// <summary>
/// Finds texts on the screen that nobody can read well: cut ones, tiny ones, texts that stand on each other, and names broken in two.
/// </summary>
static class Legibility
{
    /// <summary>Fonts differ a little between machines; and letters reach neither the upper nor the lower end of their line.</summary>
    const float slack = 4,
        wider = 1.08f,
        air = 0.2f,
        leastGap = 3,
        smallest = 10.5f;

    static Rect Screen => Rect.Between(default, Host.canvasSize);

    /// <summary>
    /// The game's own names for things, in the languages without blanks. There a line may end after any character, but not within one of
    /// these.
    /// </summary>
    static readonly Lazy<string[]> names = new(() =>
        [
            .. TextSource
                .ReadAll()
                .SelectMany(static line => new[] { line.text.japanese, line.text.chinese })
                .Where(static text => text.Length is > 1 and < 10 && text.All(static c => c is >= 'ァ' and <= '\u9FFF' and not '・'))
                .Distinct(),
        ]
    );

    sealed record Shown(Text text, Rect area, float size);

    /// <summary>With the name of the screen in front.</summary>
    public static IEnumerable<string> Complaints(string screen) => Complaints().Select(complaint => $"{screen}: {complaint}");

    public static List<string> Complaints()
    {
        List<Shown> texts = [];
        List<string> found = [];
        foreach (var layer in CanvasLayers.inOrder)
            if (CanvasLayers.IsOnScreen(layer))
                Look(layer.transform, 1, true, Screen, texts, found);
        for (int i = 0; i < texts.Count; i++)
        for (int k = i + 1; k < texts.Count; k++)
        {
            var (one, other) = (texts[i].area, texts[k].area);
            if (Common(one, other) is { width: > slack, height: > slack })
                found.Add($"{Name(texts[i].text)} and {Name(texts[k].text)} stand on each other");
            else if (RunTogether(one, other))
                found.Add($"{Name(texts[i].text)} and {Name(texts[k].text)} read like one text");
        }
        return found;
    }

    /// <summary>They stand on one line, with less than a blank between them.</summary>
    static bool RunTogether(Rect a, Rect b) =>
        Math.Max(a.x, b.x) - Math.Min(a.xMax, b.xMax) < leastGap
        && Math.Min(a.yMax, b.yMax) - Math.Max(a.y, b.y) > Math.Min(a.height, b.height) / 2;

    static void Look(Transform t, float alpha, bool isLayer, Rect window, List<Shown> texts, List<string> found)
    {
        if (!t.gameObject.activeSelf)
            return;
        if (!isLayer && t.GetComponent<Canvas>() is { } canvas && CanvasLayers.IsLayer(canvas))
            return;
        alpha *= t.GetComponent<CanvasGroup>()?.alpha ?? 1;
        var place = t is RectTransform r ? OnScreen(r, r.rect) : default;
        if (t.GetComponent<Mask>() != null)
            window = Common(window, place);
        foreach (var part in t.gameObject.allComponents.ToArray())
            if (part is Graphic { enabled: true } g && g.shownColor.a * alpha > 0.85f && part is Image or RawImage { texture: not null })
                Cover(texts, place);
            else if (part is Text { enabled: true, text.Length: > 0 } text && text.shownColor.a * alpha > 0.1f)
                Read(text, place, window, texts, found);
        for (int i = 0; i < t.childCount; i++)
            Look(t[i], alpha, false, window, texts, found);
    }

    /// <summary>Of a line that is covered in part, what stands out at either side can still be written over.</summary>
    static void Cover(List<Shown> texts, Rect by)
    {
        for (int i = texts.Count - 1; i >= 0; i--)
        {
            var a = texts[i].area;
            if (Common(a, by) is var c && (c.width <= 0 || c.height < a.height * 0.5f))
                continue;
            var covered = texts[i];
            texts.RemoveAt(i);
            if (by.x - a.x > slack)
                texts.Add(covered with { area = a with { width = by.x - a.x } });
            if (a.xMax - by.xMax > slack)
                texts.Add(covered with { area = new(by.xMax, a.y, a.xMax - by.xMax, a.height) });
        }
    }

    static void Read(Text text, Rect room, Rect window, List<Shown> texts, List<string> found)
    {
        var (area, size) = text.Standing();
        var at = OnScreen(text.rectTransform, area);
        float scale = area.height > 0 ? at.height / area.height : 1,
            thin = at.height * air;
        at = new(at.x, at.y + thin, at.width, at.height - 2 * thin);
        var seen = Common(at, window);
        // A row outside its list's view is not checked.
        if (seen.width <= 0 || seen.height <= 0)
            return;
        if (window == Screen && (seen.width < at.width - slack || seen.height < at.height - slack))
            found.Add($"{Name(text)} leaves the screen");
        bool isRunning = !text.wrap && text.transform.parent?.GetComponent<Mask>() != null;
        if (!isRunning && (at.width > room.width * wider + slack || at.height > room.height + slack))
            found.Add($"{Name(text)} needs {at.width:0} x {at.height:0} and has {room.width:0} x {room.height:0}");
        if (!text.numerals && size * scale < smallest)
            found.Add($"{Name(text)} is only {size * scale:0.#} high");
        if (BrokenName(text) is { } name)
            found.Add($"{Name(text)} ends a line within {name}");
        texts.Add(new(text, seen, size));
    }

    static string? BrokenName(Text text)
    {
        string[] lines = [.. text.Lines()];
        for (int i = 1; i < lines.Length; i++)
            foreach (string name in names.Value)
                // A name alone may be longer than its place.
                for (int first = 1; first < name.Length && name != text.text; first++)
                    if (
                        lines[i - 1].EndsWith(name[..first], StringComparison.Ordinal)
                        && lines[i].StartsWith(name[first..], StringComparison.Ordinal)
                    )
                        return name;
        return null;
    }

    static Rect OnScreen(RectTransform t, Rect r)
    {
        Vector3 a = t.LocalToWorld(new(r.min, 0)),
            b = t.LocalToWorld(new(r.max, 0));
        return Rect.Between(Vector2.Min(new(a.X, a.Y), new(b.X, b.Y)), Vector2.Max(new(a.X, a.Y), new(b.X, b.Y)));
    }

    static Rect Common(Rect a, Rect b) => Rect.Between(Vector2.Max(a.min, b.min), Vector2.Min(a.max, b.max));

    static string Name(Text text)
    {
        string path = text.name;
        int n = 0;
        for (var t = text.transform.parent; t != null && n < 3; t = t.parent, n++)
            path = $"{t.gameObject.name}/{path}";
        return $"{path} \"{text.text.ReplaceLineEndings(" ")}\"";
    }
}
