/*
 * Walks the objects on screen from the topmost layer down and matches them by name, class or text.
 * Find gives all matches, Reach picks a point where a touch would really arrive at one of them,
 * and Describe writes the whole screen out for error messages. Nothing is cached: each call looks
 * at the scene as it is at that moment, so a caller can simply ask again after a frame.
 */
using System.Numerics;
using System.Text;
using Engine;

namespace Tests.Driver;

/// <summary>Finds controls as a person names them, and puts the screen into words.</summary>
static class ScreenText
{
    /// <summary>
    /// Gives a parent before its children, which Describe relies on. An inactive object hides
    /// everything below it.
    /// </summary>
    static IEnumerable<GameObject> Below(GameObject from)
    {
        if (!from.activeInHierarchy)
            yield break;
        yield return from;
        for (int i = 0; i < from.transform.childCount; i++)
            foreach (var o in Below(from.transform[i].gameObject))
                yield return o;
    }

    /// <summary>All that is shown, the topmost layer first.</summary>
    static IEnumerable<(Canvas layer, GameObject found)> Everything()
    {
        // A layer may lie inside another one. Comparing with LayerOf gives each object only under
        // its nearest layer, so it isn't listed twice.
        foreach (var layer in CanvasLayers.inOrder.Reverse())
            if (CanvasLayers.IsOnScreen(layer))
                foreach (var o in Below(layer.gameObject))
                    if (LayerOf(o) == layer)
                        yield return (layer, o);
    }

    /// <summary>
    /// Climbs past canvases that are not layers of their own, and gives null when none above is.
    /// </summary>
    public static Canvas? LayerOf(GameObject of)
    {
        for (var c = of.GetInParents<Canvas>(); c != null; c = c.GetInParents<Canvas>(false))
            if (CanvasLayers.IsLayer(c))
                return c;
        return null;
    }

    public static List<GameObject> Find(string wanted)
    {
        int index = -1;
        // "Get[1]" becomes the name "Get" and the index 1. A bracket at the very start is part of
        // the name. TryParse leaves 0 when it fails, so the other branch has to set -1 again.
        if (wanted.EndsWith(']') && wanted.LastIndexOf('[') is > 0 and var open && int.TryParse(wanted[(open + 1)..^1], out index))
            wanted = wanted[..open];
        else
            index = -1;
        // Names win: texts are compared only when no name fits, and then the whole text must be
        // equal.
        var found = Everything().Select(e => e.found).Where(o => IsCalled(o, wanted.Split('/'))).ToList();
        // A text names what it stands on.
        if (found.Count == 0)
            found = Everything().Select(e => e.found).Where(o => o.GetComponent<Text>()?.text == wanted).ToList();
        // An index past the end gives an empty list, the same as a control that isn't shown.
        return index < 0 ? found
            : index < found.Count ? [found[index]]
            : [];
    }

    static bool IsCalled(GameObject o, string[] path)
    {
        if (!HasName(o, path[^1]))
            return false;
        // The other names must appear above in this order, but may have objects between them:
        // "MailUI/Get" also finds MailUI/Panel/Get. A single name starts at -1, so the loop
        // doesn't run and the object matches.
        int left = path.Length - 2;
        for (var t = o.transform.parent; t != null && left >= 0; t = t.parent)
            if (HasName(t.gameObject, path[left]))
                left--;
        return left < 0;
    }

    /// <summary>A panel may also be called by its class.</summary>
    static bool HasName(GameObject o, string name) =>
        o.name == name || o.allComponents.Any(c => c.GetType().Name == name && c.GetType().Assembly != typeof(Component).Assembly);

    /// <summary>Where a finger can touch the first of the controls called so that are free; false, and why, when none is.</summary>
    public static bool Reach(string control, out Vector2 at, out string why, bool toDrag = false)
    {
        // On false, the reason is the last one met, and the place is the last one tried. While
        // Scenes.isReplacing is set, even a good place gives false, so the caller has to ask
        // again.
        at = default;
        why = "nothing that is shown is called so";
        foreach (var found in Find(control))
        {
            if (found.rectTransform is not { } rect)
                continue;
            // A text on a button is pressed where the button is.
            var target = EventSystem.HandlerOf<IPointerClick>(found) ?? EventSystem.HandlerOf<IPointerDown>(found) ?? found;
            // Checked on the object that would take the press, since a text found on a button has
            // no state of its own.
            if (target.GetComponent<Selectable>() is { } s && !s.IsInteractable())
            {
                why = "it is disabled";
                continue;
            }
            // The middle may be taken by a smaller control.
            foreach (var part in new Vector2[] { new(0.5f, 0.5f), new(0.5f, 0.15f), new(0.15f, 0.5f), new(0.85f, 0.5f), new(0.5f, 0.85f) })
            {
                var place = rect.LocalToWorld(new Vector3(rect.rect.min + rect.rect.size * part, 0));
                at = new(place.X, place.Y);
                if (at.X < 0 || at.Y < 0 || at.X >= Host.canvasSize.X || at.Y >= Host.canvasSize.Y)
                {
                    why = "it lies outside the window";
                    continue;
                }
                // The hit may be another part of the same control. If the text of a button was
                // asked for and its icon is hit, the icon's click handler is that button, so the
                // place is good. A drag also accepts a part whose drag handler is the object
                // found.
                var hit = HitTest.Find(at)?.gameObject;
                if (hit == null)
                    why = "it takes no touches";
                else if (EventSystem.current?.IgnoresPress(hit, at) == true)
                {
                    // The other places on this control are not tried, and the search goes on with
                    // the next match.
                    why = "it takes no press yet";
                    break;
                }
                else if (
                    hit == found
                    || hit == target
                    || EventSystem.HandlerOf<IPointerClick>(hit) == target
                    || EventSystem.HandlerOf<IPointerDown>(hit) == target
                    || toDrag && EventSystem.HandlerOf<IDrag>(hit) == found
                )
                    return !Scenes.isReplacing;
                else
                    why = $"it is covered by '{Path(hit)}'";
            }
        }
        return false;
    }

    /// <summary>What a touch there would go to.</summary>
    public static GameObject? ControlAt(Vector2 at) =>
        HitTest.Find(at)?.gameObject is not { } hit
            ? null
            : EventSystem.HandlerOf<IPointerClick>(hit) ?? EventSystem.HandlerOf<IPointerDown>(hit) ?? hit;

    /// <summary>The names from the outermost object to that control.</summary>
    public static string PathAt(Vector2 at)
    {
        // Built from the inside out, with a slash after every name, such as "MailUI/Get/". It
        // stays empty where nothing takes a touch.
        string path = "";
        for (var t = ControlAt(at)?.transform; t != null; t = t.parent)
            path = $"{t.gameObject.name}/{path}";
        return path;
    }

    static string Path(GameObject o) => o.transform.parent is { } p ? $"{p.name}/{o.name}" : o.name;

    /// <summary>
    /// A field gives its own text even when that is empty, because only null moves on to the next
    /// choice.
    /// </summary>
    public static string TextOf(GameObject o) =>
        o.GetComponent<InputField>()?.text
        ?? o.GetComponent<Text>()?.text
        ?? string.Join(" ", o.GetAllInChildren<Text>(false).Select(t => t.text).Where(t => t != ""));

    /// <summary>One line for each panel: its texts, and its controls in brackets.</summary>
    public static string Describe()
    {
        var all = new StringBuilder();
        string panel = "";
        GameObject? control = null;
        foreach (var (layer, o) in Everything())
        {
            // The texts of a control are part of it.
            if (control != null && !control.isDestroyed && IsBelow(o, control))
                continue;
            string? said = null;
            if (o.GetComponent<Selectable>() is { } s)
            {
                control = o;
                said =
                    $"[{o.name}{Quoted(TextOf(o))}{(s.IsInteractable() ? "" : ", disabled")}{(s is Toggle { isOn: true } ? ", on" : "")}]";
            }
            else if (o.GetComponent<Text>() is { enabled: true, text: not "" } text)
                said = Quoted(text.text).Trim();
            if (said == null)
                continue;
            // A new line starts only when the name differs from the last one, so a panel can
            // appear again after another has come between.
            string now = (PanelOf(o) ?? layer.gameObject).name;
            if (now != panel)
                all.Append($"\n  {panel = now}:");
            all.Append(' ').Append(said);
            // Checked after adding, so the result can run past the limit by one entry.
            if (all.Length > 4000)
            {
                all.Append(" ...");
                break;
            }
        }
        return all.Length == 0 ? "  nothing" : all.ToString().TrimStart('\n');
    }

    static string Quoted(string text) => text == "" ? "" : $" \"{text.ReplaceLineEndings(" ")}\"";

    static bool IsBelow(GameObject o, GameObject above)
    {
        // Starts at the object itself, so an object counts as below itself.
        for (var t = o.transform; t != null; t = t.parent)
            if (t.gameObject == above)
                return true;
        return false;
    }

    /// <summary>The outermost object above with a component of the game's own.</summary>
    public static GameObject? PanelOf(GameObject o)
    {
        // Keeps overwriting the result on the way up, so the outermost match wins. The climb stops
        // at the first object with a Canvas, which is not looked at itself.
        GameObject? found = null;
        for (var t = o.transform; t != null && t.GetComponent<Canvas>() == null; t = t.parent)
            if (t.gameObject.allComponents.Any(c => c.GetType().Assembly != typeof(Component).Assembly))
                found = t.gameObject;
        return found;
    }
}
