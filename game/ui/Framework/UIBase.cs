/// <summary>Every panel and popup: a component on the root of its tree, with one life cycle.</summary>
public class UIBase : Component
{
    /// <summary>Survives the clean-up of the main stack when a scene closes.</summary>
    public bool isStatic;

    public virtual bool isActive => gameObject.activeSelf;
    public bool isActiveInHierarchy => gameObject.activeInHierarchy;

    public virtual void Init() { }

    public virtual void Clear() { }

    /// <summary>Asked when the back key is pressed; true: this panel has handled it.</summary>
    public virtual bool Shuts() => false;

    public virtual void Refresh(int id) { }

    public virtual void SetStatic(bool value) => isStatic = value;

    public virtual void SetActive(bool value)
    {
        if (gameObject.activeSelf != value)
            gameObject.SetActive(value);
    }

    public static T? MakeUI<T>(GameObject? parent, UIResc uiResc, bool _active = true, bool _addComponent = false)
        where T : UIBase
    {
        if (parent == null)
            return Fail<T>("parent isn't exists! : {0}, {1}", uiResc);
        if (uiResc.GetObject() is not { } template)
            return Fail<T>("resource isn't exists! : {0}, {1}", uiResc);
        var copy = template.Copy();
        if (Take<T>(copy, _addComponent) is not { } panel)
            return Fail<T>("component isn't exists! : {0}, {1}", uiResc);
        if (!GameObjectUtil.IsParentObject(parent, copy))
            GameObjectUtil.AttachObject_UI(parent, copy);
        panel.Init();
        panel.SetActive(_active);
        return panel;
    }

    protected static T? Take<T>(GameObject go, bool add)
        where T : UIBase => go.GetComponent<T>() ?? (add && !typeof(T).IsAbstract ? (T)go.AddComponent(typeof(T)) : null);

    static T? Fail<T>(string format, object what)
        where T : UIBase
    {
        Break(format, typeof(T), what);
        return null;
    }

    public static void Break(string format, params object?[] args) =>
        Engine.Log.Error(LogLine.Make("<color=yellow>[[ UI ]]</color>", format, args));

    // Nothing in the game uses this.
    public static T? FindUI<T>(GameObject? parent, string goName, bool _active = true, bool _addComponent = false)
        where T : UIBase
    {
        if (parent == null)
            return Fail<T>("parent isn't exists! : {0}, {1}", goName);
        if (GameObjectUtil.FindChildByName(parent, goName) is not { } found)
            return Fail<T>("object find failed! : {0}, {1}", goName);
        if (Take<T>(found, _addComponent) is not { } panel)
            return Fail<T>("component isn't exists! : {0}, {1}", goName);
        panel.Init();
        panel.SetActive(_active);
        return panel;
    }
}

/// <summary>What a language change asks of every panel.</summary>
public enum RefreshIDx
{
    SystemString = 0,
    PlayerString = 1,
}

/// <summary>A tooltip that closes on a touch anywhere but on these objects. No layout uses it yet.</summary>
public class UIBaseTooltip : UIBase
{
    protected List<GameObject> lstExceptClose = [];

    // Nothing in the game uses this.
    public List<GameObject> getExceptList => lstExceptClose;
}
