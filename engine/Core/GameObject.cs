using System.Numerics;

namespace Engine;

/// <summary>A named object of the scene tree; all it does is in its components.</summary>
public sealed class GameObject
{
    readonly List<Component> components = [];
    internal bool isLive = true;
    internal bool survivesScenes;

    /// <summary>How this object is built again; null for one that was made by code alone.</summary>
    public ITemplate? template;

    public string name;
    public int layer;

    public GameObject(string name, Transform? parent = null)
        : this(name, true)
    {
        World.roots.Add(this);
        if (parent != null)
            transform.SetParent(parent, false);
        RefreshActive();
    }

    GameObject(string name, bool live, bool isRect = false)
    {
        this.name = name;
        isLive = live;
        transform = isRect ? new RectTransform() : new Transform();
        transform.Attach(this);
        components.Add(transform);
    }

    /// <summary>An object outside the running scene ("unborn"): nothing in it wakes before <see cref="BringToLife"/>.</summary>
    public static GameObject Unborn(string name, bool isRect = false) => new(name, false, isRect);

    /// <summary>Puts an unborn tree into the scene: parents wake before their children.</summary>
    public void BringToLife(Transform? parent = null)
    {
        if (isLive)
            return;
        isLive = true;
        World.roots.Add(this);
        if (parent != null)
            transform.SetParent(parent, false);
        RefreshActive();
    }

    public Transform transform { get; private set; }
    public RectTransform? rectTransform => transform as RectTransform;

    /// <summary>The object's own flag; <see cref="activeInHierarchy"/> counts its parents too.</summary>
    public bool activeSelf { get; private set; } = true;
    public bool activeInHierarchy { get; private set; }
    public bool isDestroyed { get; private set; }

    /// <summary>Shows or hides the object. Setting the current value does nothing.</summary>
    public void SetActive(bool value)
    {
        if (activeSelf == value || isDestroyed)
            return;
        activeSelf = value;
        LayoutQueue.Mark(transform);
        RefreshActive();
    }

    internal void RefreshActive()
    {
        if (isDestroyed)
            return;
        bool now = activeSelf && (transform.parent is { } p ? p.gameObject.activeInHierarchy : isLive);
        if (now == activeInHierarchy)
            return;
        activeInHierarchy = now;
        World.changes++;
        for (int i = 0; i < components.Count && activeInHierarchy == now; i++)
            components[i].Refresh();
        for (int i = 0; i < transform.childCount && activeInHierarchy == now; i++)
            transform[i].gameObject.RefreshActive();
    }

    // Components

    public T AddComponent<T>()
        where T : Component, new() => (T)Add(new T());

    public Component AddComponent(Type type) => Add((Component)Activator.CreateInstance(type, true)!);

    Component Add(Component added)
    {
        if (added is Transform t)
        {
            // A RectTransform replaces a plain transform and keeps its place in the tree.
            if (transform is RectTransform && t.GetType() == transform.GetType())
                return transform;
            var old = transform;
            t.Replace(old);
            components[0] = t;
            transform = t;
            t.Attach(this);
            // Otherwise the world would keep it, and the whole object, alive.
            old.End();
            t.Refresh();
            t.Redraw();
            return t;
        }
        if (added.needsRectangle && transform is not RectTransform)
            Add(new RectTransform());
        components.Add(added);
        added.Attach(this);
        added.Refresh();
        return added;
    }

    /// <summary>The first component that is a T: a class, a base class or an interface.</summary>
    public T? GetComponent<T>()
        where T : class
    {
        for (int i = 0; i < components.Count; i++)
            if (components[i] is T found)
                return found;
        return null;
    }

    public Component? GetComponent(Type type) => components.Find(type.IsInstanceOfType);

    public T GetOrAdd<T>()
        where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    public IReadOnlyList<Component> allComponents => components;
    internal List<Component> parts => components;

    /// <summary>The first T on this object or below it, depth first. Inactive objects count only when asked for.</summary>
    public T? GetInChildren<T>(bool includeInactive = true, bool includeSelf = true)
        where T : class
    {
        if (includeSelf && (includeInactive || activeInHierarchy) && GetComponent<T>() is { } own)
            return own;
        for (int i = 0; i < transform.childCount; i++)
            if (transform[i].gameObject.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    public T? GetInParents<T>(bool includeSelf = true)
        where T : class
    {
        for (var t = includeSelf ? transform : transform.parent; t != null; t = t.parent)
            if (t.gameObject.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    public List<T> GetAllInChildren<T>(bool includeInactive = true, List<T>? into = null)
        where T : class
    {
        into ??= [];
        if (!includeInactive && !activeInHierarchy)
            return into;
        foreach (var c in components)
            if (c is T t)
                into.Add(t);
        for (int i = 0; i < transform.childCount; i++)
            transform[i].gameObject.GetAllInChildren(includeInactive, into);
        return into;
    }

    /// <summary>The first object of this name, depth first, this object first, hidden ones too.</summary>
    public GameObject? Find(string wanted)
    {
        if (name == wanted)
            return this;
        for (int i = 0; i < transform.childCount; i++)
            if (transform[i].gameObject.Find(wanted) is { } found)
                return found;
        return null;
    }

    /// <summary>The object below this one at a path such as "Body/Title".</summary>
    public GameObject? FindPath(string path)
    {
        var at = this;
        foreach (string part in path.Split('/'))
        {
            GameObject? next = null;
            for (int i = 0; i < at.transform.childCount && next == null; i++)
                if (at.transform[i].gameObject.name == part)
                    next = at.transform[i].gameObject;
            if (next == null)
                return null;
            at = next;
        }
        return at;
    }

    // Copying and destroying

    /// <summary>A new object built as this one was; what happened to this one since is not copied.</summary>
    public GameObject Copy(Transform? parent = null)
    {
        if (template == null)
            throw new InvalidOperationException($"'{name}' has no template to be copied from");
        var copy = template.Build();
        copy.template = template;
        copy.BringToLife(parent);
        return copy;
    }

    /// <summary>Keeps the object, which must have no parent, when another scene replaces this one.</summary>
    public void KeepAcrossScenes() => transform.root.gameObject.survivesScenes = true;

    /// <summary>Destroys the object and all below it at the end of the frame.</summary>
    public void Destroy()
    {
        if (!isDestroyed)
            World.doomed.Add(this);
    }

    public void DestroyNow()
    {
        if (isDestroyed)
            return;
        // Deactivate first, so that every component still sees its whole tree in its hooks.
        activeSelf = false;
        RefreshActive();
        var parent = transform.parent;
        End();
        if (parent != null)
            parent.Remove(transform);
        else
            World.roots.Remove(this);
        World.changes++;
    }

    void End()
    {
        if (isDestroyed)
            return;
        isDestroyed = true;
        for (int i = transform.childCount - 1; i >= 0; i--)
            transform[i].gameObject.End();
        for (int i = components.Count - 1; i >= 0; i--)
            components[i].End();
        components.Clear();
    }

    internal void Drop(Component c) => components.Remove(c);

    public override string ToString() => name;
}

/// <summary>Something that objects can be built from again and again.</summary>
public interface ITemplate
{
    /// <summary>Builds an unborn object.</summary>
    GameObject Build();
}

/// <summary>A template made by code: for objects that no layout describes.</summary>
public sealed class CodeTemplate(Func<GameObject> build) : ITemplate
{
    public GameObject Build() => build();

    /// <summary>An unborn object that can be copied.</summary>
    public static GameObject Make(string name, Action<GameObject> fill)
    {
        var template = new CodeTemplate(() =>
        {
            var made = GameObject.Unborn(name);
            fill(made);
            return made;
        });
        var first = template.Build();
        first.template = template;
        return first;
    }
}
