/*
 * Finds what a finger could press or drag at this moment, by hit tests and not just by looking for
 * components. FindAll goes through the components that handle pointers, and Reach looks for a
 * place on each object where a touch really arrives at it. The place found is kept in the target,
 * so it holds for the screen as it was then.
 */
using System.Numerics;
using Engine;

namespace Bench.Hands;

/// <summary>Something on the screen that takes a press or a drag.</summary>
/// <param name="name">Its panel and its own name; the rows of a list share one.</param>
sealed record Target(GameObject gameObject, string name, Vector2 at)
{
    /// <summary>
    /// Fractions of the control's rectangle, tried in this order: the middle, then two opposite
    /// corners for controls whose middle is covered or off the screen.
    /// </summary>
    static readonly Vector2[] places = [new(0.5f, 0.5f), new(0.15f, 0.15f), new(0.85f, 0.85f)];

    public bool isOnlyDragged => gameObject.GetComponent<ScrollRect>() != null;

    /// <summary>All that a finger can reach now.</summary>
    public static List<Target> FindAll()
    {
        List<Target> found = [];
        HashSet<GameObject> seen = [];
        foreach (var component in World.FindAll<Component>())
        {
            // An object with several handlers is looked at once, also when it then proves out of
            // reach.
            if (component is not (IPointerClick or IPointerDown or IDrag) || !seen.Add(component.gameObject))
                continue;
            // Without a Selectable the comparison is with null, so plain handlers pass too.
            if (component.GetComponent<Selectable>()?.IsInteractable() != false && Reach(component.gameObject) is { } at)
                found.Add(new(component.gameObject, NameOf(component.gameObject), at));
        }
        return found;
    }

    static Vector2? Reach(GameObject control)
    {
        if (control.rectTransform is not { } rect)
            return null;
        foreach (var place in places)
        {
            var at = rect.LocalToWorld(new Vector3(rect.rect.min + rect.rect.size * place, 0)).AsVector2();
            if (!Host.safeArea.Contains(at) || HitTest.Find(at)?.gameObject is not { } hit)
                continue;
            // The hit is often a child, such as the label on a button, so what counts is the
            // object that would handle its event.
            if (
                EventSystem.HandlerOf<IPointerClick>(hit) == control
                || EventSystem.HandlerOf<IPointerDown>(hit) == control
                || EventSystem.HandlerOf<IDrag>(hit) == control
            )
                return at;
        }
        return null;
    }

    /// <summary>The panels around a control, its parent and itself.</summary>
    public static string NameOf(GameObject control)
    {
        // Panels are put in front on the way up, so the outermost comes first, as in "Outer Inner
        // Parent/Name". The main manager is left out.
        string name = $"{control.transform.parent?.name}/{control.name}";
        for (var above = control.transform; above != null; above = above.parent)
            if (above.gameObject.GetComponent<UIBase>() is { } panel && panel != UIManager.uiMainMgr)
                name = $"{panel.GetType().Name} {name}";
        return name;
    }
}
