public static partial class UIUtil
{
    /// <summary>A new row from a template of the layout, as the last below the root.</summary>
    public static T AddRow<T>(GameObject root, T template)
        where T : Component
    {
        // The whole object of the template is copied, and the component is then taken from the
        // copy. Only a row that is a UIBase gets Init, and by then it is already below the root.
        var row = template.gameObject.Copy(root.transform).GetComponent<T>()!;
        (row as UIBase)?.Init();
        return row;
    }

    /// <summary>
    /// Makes a new copy at each call and does not look for one already there, unlike the generic
    /// overloads.
    /// </summary>
    public static GameObject? GetPrefab(GameObject? root, GameObject? template, bool force = true) =>
        Place(template, root?.transform, "GetCardItem Error : {0}, {1}");

    public static GameObject? GetPrefab(RectTransform? root, GameObject? template, bool force = true) =>
        Place(template, root, "GetPrefab Error : {0}, {1}");

    static GameObject? Place(GameObject? template, Transform? root, string error)
    {
        if (template == null)
        {
            Engine.Log.Error(string.Format(error, null, template));
            return null;
        }
        var copy = template.Copy();
        // Only a missing template is an error. Without a root the copy still comes back, with no
        // parent set and the template's own placement.
        if (root != null)
            Reset(copy, root);
        return copy;
    }

    static void Reset(GameObject copy, Transform root)
    {
        // The parent comes first because the local values count from it. The copy ends at the
        // root's origin, unturned and at scale 1, whatever the template had.
        copy.transform.SetParent(root, false);
        copy.transform.localPosition = Vector3.Zero;
        copy.transform.localScale = Vector3.One;
        copy.transform.localRotation = Quaternion.Identity;
    }

    /// <summary>The T below the root, or that of a new copy; a panel that was made here is initialised.</summary>
    public static T? GetPrefab<T>(GameObject? root, GameObject? template, bool force = false)
        where T : Component
    {
        // A T already below the root comes back as it is. Null, with an error in the log, means
        // that the root or the template was missing or the copy held no T.
        var found = Get<T>(root?.transform, template, force, Reset);
        if (found == null)
            Engine.Log.Error(string.Format("GetPrefab Error : {0}, {1}", found, template));
        return found;
    }

    /// <summary>The copy keeps its anchors: a stretched one fills the root.</summary>
    public static T? GetPrefab<T>(RectTransform? root, GameObject? template, bool force = false)
        where T : Component =>
        Get<T>(
            root,
            template,
            force,
            static (copy, root) =>
            {
                copy.transform.SetParent(root, false);
                copy.transform.localScale = Vector3.One;
                // Without a rectangle only parent and scale are set; this placing does not touch
                // the rotation, as Reset does.
                if (copy.rectTransform is not { } rt)
                    return;
                // With offsets of zero the corners lie on the anchors, so anchors from 0 to 1 make
                // the copy span the root.
                rt.anchoredPosition = rt.offsetMin = rt.offsetMax = Vector2.Zero;
            }
        );

    /// <summary>
    /// The template's object is fetched before the search, even when a T below the root is then
    /// reused.
    /// </summary>
    public static T? GetPrefab<T>(GameObject? root, UIResc template, bool force = false)
        where T : Component => GetPrefab<T>(root, template.GetObject(), force);

    public static T? GetPrefab<T>(RectTransform? root, UIResc template, bool force = false)
        where T : Component => GetPrefab<T>(root, template.GetObject(), force);

    /// <summary>
    /// A null panel becomes a null template, which is still enough when force is false and a T
    /// already lies below the root.
    /// </summary>
    public static T? GetPrefab<T>(GameObject? root, UIBase? template, bool force = false)
        where T : Component => GetPrefab<T>(root, template?.gameObject, force);

    public static T? GetPrefab<T>(RectTransform? root, UIBase? template, bool force = false)
        where T : Component => GetPrefab<T>(root, template?.gameObject, force);

    static T? Get<T>(Transform? root, GameObject? template, bool force, Action<GameObject, Transform> place)
        where T : Component
    {
        // Two calls without force give the same T, which is neither placed nor initialised again.
        // With force the search is skipped and a further copy is made beside it.
        if (!force && GameObjectUtil.FindChildInComponent<T>(root) is { } there)
            return there;
        if (template?.Copy() is not { } copy || root == null)
            return null;
        place(copy, root);
        // The search starts at the copy, so an older T below the root can't be taken for the new
        // one. Placing comes before Init, so a panel is initialised where it will stand.
        var made = GameObjectUtil.FindChildInComponent<T>(copy.transform);
        (made as UIBase)?.Init();
        return made;
    }
}
