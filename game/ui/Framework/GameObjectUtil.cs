/// <summary>Attaches, finds and walks scene objects.</summary>
public static class GameObjectUtil
{
    public delegate void ChildHandler(GameObject child);

    /// <summary>
    /// Puts the child at the parent's origin with scale 1 and leaves its layer alone. False, with
    /// nothing changed, if either is null.
    /// </summary>
    public static bool AttachObject(GameObject? parent, GameObject? child)
    {
        if (parent == null || child == null)
            return false;
        child.transform.SetParent(parent.transform);
        child.transform.localPosition = Vector3.Zero;
        child.transform.localScale = Vector3.One;
        return true;
    }

    /// <summary>For panels: the copy lies flat (scale 0 in depth) and takes the parent's layer.</summary>
    public static bool AttachUIObject(GameObject? parent, GameObject? child, bool childLayer = true)
    {
        if (parent == null || child == null)
            return false;
        child.transform.SetParent(parent.transform);
        child.transform.localPosition = Vector3.Zero;
        child.transform.localScale = new Vector3(1, 1, 0);
        // The layer of the child's root decides for the whole tree: if it equals the parent's
        // already, the objects below it aren't visited.
        if (child.layer != parent.layer)
            SetLayer(child, parent.layer, childLayer);
        return true;
    }

    /// <summary>Keeps the child's layout values.</summary>
    public static bool AttachObject_UI(GameObject? parent, GameObject? child)
    {
        // A child without a RectTransform is refused, and stays where it was.
        if (parent == null || child?.rectTransform == null)
            return false;
        // With false, the local layout values are kept and read against the new parent, instead of
        // being recalculated to hold the child's place in the world.
        child.transform.SetParent(parent.transform, false);
        child.transform.localScale = Vector3.One;
        return true;
    }

    /// <summary>
    /// Without a parent the copy is still made and returned, just not attached.
    /// </summary>
    static GameObject? AddChild(GameObject? parent, GameObject? template)
    {
        if (template == null)
            return null;
        var copy = template.Copy();
        if (parent != null)
            copy.transform.SetParent(parent.transform);
        return copy;
    }

    /// <summary>The T that the parent already holds, or that of a new copy.</summary>
    public static T? AddChild<T>(GameObject? parent, GameObject? template)
        where T : class => FindChildInComponent<T>(parent?.transform) ?? FindChildInComponent<T>(AddChild(parent, template)?.transform);

    static void SetLayer(GameObject? go, int layer, bool childLayer)
    {
        if (go == null)
            return;
        go.layer = layer;
        if (!childLayer)
            return;
        // Goes down through the whole subtree, since each call passes true on.
        for (int i = 0; i < go.transform.childCount; i++)
            SetLayer(go.transform[i].gameObject, layer, true);
    }

    /// <summary>
    /// The walk starts at the child itself, so an object counts as its own parent. MakeUI uses this
    /// to see whether a copy already stands under its parent.
    /// </summary>
    public static bool IsParentObject(GameObject? parent, GameObject? child)
    {
        if (parent == null)
            return false;
        for (var t = child?.transform; t != null; t = t.parent)
            if (t.gameObject == parent)
                return true;
        return false;
    }

    /// <summary>
    /// A null or empty name finds nothing and never reaches Find.
    /// </summary>
    public static GameObject? FindChildByName(GameObject? go, string? name) => string.IsNullOrEmpty(name) ? null : go?.Find(name);

    public static Transform? FindChildByName(Transform? node, string? name) => FindChildByName(node?.gameObject, name)?.transform;

    /// <summary>An object of that name without a T does not end the search.</summary>
    public static T? FindChildComponentByName<T>(Transform? node, string? name)
        where T : class
    {
        if (node == null || string.IsNullOrEmpty(name))
            return null;
        if (node.name == name && node.GetComponent<T>() is { } own)
            return own;
        // Depth first: the whole branch of child 0 is searched before child 1, so a deep match in
        // an early branch wins over a shallow one in a later branch.
        for (int i = 0; i < node.childCount; i++)
            if (FindChildComponentByName<T>(node[i], name) is { } found)
                return found;
        return null;
    }

    public static T? FindChildInComponent<T>(Transform? node)
        where T : class => node?.GetInChildren<T>();

    /// <summary>
    /// A parent is handled before its children. The child count is read anew on each step, so a
    /// handler that detaches or reorders children changes which ones are visited.
    /// </summary>
    public static void IterateChildren(GameObject? go, ChildHandler handler, bool recursive)
    {
        if (go == null)
            return;
        for (int i = 0; i < go.transform.childCount; i++)
        {
            var child = go.transform[i].gameObject;
            handler(child);
            if (recursive)
                IterateChildren(child, handler, true);
        }
    }

    public static void SetActive(GameObject? go, bool value) => go?.SetActive(value);

    public static void SetPosition(GameObject? go, Vector3 position)
    {
        if (go != null)
            go.transform.position = position;
    }

    // Nothing in the game uses these.
    public static void FindChildInComponents<T>(Transform? node, List<T> list)
        where T : class => node?.gameObject.GetAllInChildren(true, list);

    /// <summary>The scale against the main panel tree, whose own scale does not count.</summary>
    public static Vector3 GetParentsScale(RectTransform? rt)
    {
        var scale = Vector3.One;
        // Multiplies the local scales from rt upwards and ends at the first node that isn't a
        // RectTransform. A part at 0.5 in a panel at 2 gives 1; null gives 1 on each axis.
        for (Transform? t = rt; t is RectTransform; t = t.parent)
        {
            // The t != rt test lets the main panel's own scale count when it is itself the object
            // asked about.
            if (t != rt && t.gameObject == UIManager.uiMainMgr?.gameObject)
                break;
            scale *= t.localScale;
        }
        return scale;
    }
}
