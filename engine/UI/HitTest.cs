/*
 * Searches canvas layers from the last to the first and returns the first graphic that takes the
 * point. Within a layer, Search goes depth first, children before their parent and later siblings
 * before earlier ones. Whether canvas groups let touches through is carried down as a flag, which
 * GroupsCatch works out for the ancestors above a layer's canvas.
 */
using System.Numerics;

namespace Engine;

/// <summary>Finds what lies under a point of the canvas.</summary>
public static class HitTest
{
    /// <summary>The topmost graphic that catches touches there.</summary>
    public static Graphic? Find(Vector2 point)
    {
        var layers = CanvasLayers.inOrder;
        for (int i = layers.Count - 1; i >= 0; i--)
        {
            var canvas = layers[i];
            if (!CanvasLayers.IsOnScreen(canvas))
                continue;
            if (Search(canvas.transform, point, GroupsCatch(canvas.transform.parent), true) is { } found)
                return found;
        }
        return null;
    }

    static Graphic? Search(Transform t, Vector2 point, bool catches, bool isLayer)
    {
        var owner = t.gameObject;
        if (!owner.activeInHierarchy)
            return null;
        var rect = t as RectTransform;
        Graphic? own = null;
        var parts = owner.parts;
        for (int i = 1; i < parts.Count; i++)
        {
            if (!parts[i].enabled)
                continue;
            switch (parts[i])
            {
                // With several such graphics on one object, the last one counts.
                case Graphic { raycastTarget: true } g:
                    own = g;
                    break;
                case CanvasGroup group:
                    // A false flag does not end the search, since a group further down with
                    // ignoreParentGroups and blocksRaycasts turns it true again.
                    catches = (catches || group.ignoreParentGroups) && group.blocksRaycasts;
                    break;
                // A layer of its own is searched by itself, and is not cut by the masks above it.
                case Canvas canvas when !isLayer && canvas.overrideSorting:
                    return null;
                // A miss here drops the whole subtree; without a RectTransform the mask cuts
                // nothing.
                case Mask when rect?.Contains(point) == false:
                    return null;
            }
        }
        for (int i = t.childCount - 1; i >= 0; i--)
            if (Search(t[i], point, catches, false) is { } found)
                return found;
        // Only the object's own graphic is tested against its rectangle, so children that stick
        // out of it can still be hit.
        return own != null && catches && rect?.Contains(point) == true ? own : null;
    }

    static bool GroupsCatch(Transform? from)
    {
        for (var t = from; t != null; t = t.parent)
            if (t.gameObject.GetComponent<CanvasGroup>() is { enabled: true } group)
            {
                // Tested before ignoreParentGroups, as in Search: a group that does not block
                // stops touches even if it ignores its parents.
                if (!group.blocksRaycasts)
                    return false;
                if (group.ignoreParentGroups)
                    return true;
            }
        return true;
    }
}
