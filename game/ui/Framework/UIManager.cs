/// <summary>A panel that owns child panels in numbered slots.</summary>
public class UIManager : UIBase
{
    /// <summary>The manager of the main stack; null before it exists.</summary>
    public static UIManager? uiMainMgr;

    /// <summary>
    /// Null before NewBases and after Clear, which is what isValid reports. An empty slot is a null
    /// element, so code that walks the array has to test what it finds.
    /// </summary>
    protected UIBase?[]? uiBases;
    public Camera? uiCamera { get; protected set; }

    public bool isValid => uiBases != null;
    public int slotCount => uiBases?.Length ?? 0;
    public UIBase? this[int index] => At(index);

    /// <summary>
    /// The argument is a count, not the highest index: 5 gives slots 0 to 4. It has to run before
    /// Init, which reports an error without the array, and before panels are added.
    /// </summary>
    public void NewBases(int maxIndex) => uiBases = new UIBase?[maxIndex];

    /// <summary>
    /// A missing array, an index out of range and an empty slot give null alike, so callers can
    /// pass an index unchecked.
    /// </summary>
    public UIBase? At(int index) => uiBases != null && index >= 0 && index < uiBases.Length ? uiBases[index] : null;

    /// <summary>
    /// An empty slot gives null, but a panel of another type makes this cast throw.
    /// </summary>
    public T? At<T>(int index)
        where T : UIBase => (T?)At(index);

    public T? GetUI<T>(int index)
        where T : UIBase => At<T>(index);

    public override void Init()
    {
        uiCamera = GetInChildren<Camera>() ?? GetInParents<Camera>(false);
        // A listener is added only where the world has none, so a second manager with a camera
        // does not bring another.
        if (uiCamera != null && !World.FindAll<AudioListener>().Any())
            uiCamera.gameObject.AddComponent<AudioListener>();
        if (!isValid)
            Break("ui initialize failed! : {0}", this);
    }

    public override void Clear()
    {
        if (uiBases == null)
            return;
        // Panels are cleared while the array still holds them. Their game objects stay, unlike in
        // Remove.
        foreach (var panel in uiBases)
            panel?.Clear();
        uiBases = null;
        uiCamera = null;
    }

    /// <summary>What a full-screen presentation hides does not hear of the key.</summary>
    public override bool Shuts()
    {
        // The lowest slot is asked first, and the first panel that answers true ends the search,
        // so later slots are not asked.
        for (int i = 0; i < slotCount; i++)
            if (At(i) is { isActive: true, isActiveInHierarchy: true } panel && panel.Shuts())
                return true;
        return false;
    }

    public override void Refresh(int id)
    {
        for (int i = 0; i < slotCount; i++)
            At(i)?.Refresh(id);
    }

    public void ShutsAll()
    {
        // Goes on after a panel answers true, and also reaches panels that are active themselves
        // under a hidden parent, which Shuts passes over.
        for (int i = 0; i < slotCount; i++)
            if (At(i) is { isActive: true } panel)
                panel.Shuts();
    }

    public void SetActive(bool value, int index) => At(index)?.SetActive(value);

    public void SetActiveAll(bool value, UIBase? ignoreUI = null)
    {
        for (int i = 0; i < slotCount; i++)
            if (At(i) is { } panel && panel != ignoreUI)
                panel.SetActive(value);
    }

    T? Add<T>(int index, GameObject? uiObject, GameObject? parent = null, bool _active = true, bool _static = false)
        where T : UIBase
    {
        if (uiBases == null || uiObject == null)
            return null;
        // Without the component the slot still holds what it held before.
        if (Take<T>(uiObject, true) is not { } panel)
            return null;
        parent ??= gameObject;
        if (!GameObjectUtil.IsParentObject(parent, uiObject))
            GameObjectUtil.AttachObject_UI(parent, uiObject);
        // The slot is filled before Init, so the panel can already be found by its index while it
        // sets itself up. The index must lie within the array: this write throws where At would
        // give null.
        uiBases[index] = panel;
        panel.Init();
        panel.SetActive(_active);
        panel.SetStatic(_static);
        return panel;
    }

    /// <summary>
    /// Only the name in uiResc is used for the search, which runs below this manager even when
    /// another parent is given.
    /// </summary>
    public T? AddByFind<T>(int index, UIResc uiResc, GameObject? parent = null, bool _active = true, bool _static = false)
        where T : UIBase =>
        AddOrFail<T>("find", GameObjectUtil.FindChildByName(gameObject, uiResc.uiName), index, uiResc, parent, _active, _static);

    /// <summary>
    /// UIResc is a struct passed by value, so the template that GetObject keeps is lost with this
    /// copy, and the caller's value stays unloaded.
    /// </summary>
    GameObject? MakeOBJ(UIResc uiResc) => uiResc.GetObject()?.Copy();

    public T? AddByMake<T>(int index, UIResc uiResc, GameObject? parent = null, bool _active = true, bool _static = false)
        where T : UIBase => AddOrFail<T>("load", MakeOBJ(uiResc), index, uiResc, parent, _active, _static);

    /// <summary>Made on the main layer of a depth.</summary>
    public T? AddByMake<T>(int depth, int index, UIResc uiResc, GameObject? parent = null, bool _active = true, bool _static = false)
        where T : UIBase => AddByMake<T>(index, uiResc, parent ?? MainUI.Layer(depth), _active, _static);

    public T? MakeUI<T>(int index, UIResc uiResc, GameObject? parent = null, bool _active = true, bool _static = false)
        where T : UIBase => AddByMake<T>(index, uiResc, parent ?? gameObject, _active, _static);

    /// <summary>The shared panels end with the main tree.</summary>
    protected override void OnDestroyed()
    {
        if (uiMainMgr == this)
            MainUI.Forget();
    }

    T? AddOrFail<T>(string way, GameObject? go, int index, UIResc uiResc, GameObject? parent, bool active, bool isStatic)
        where T : UIBase
    {
        if (go != null && Add<T>(index, go, parent, active, isStatic) is { } panel)
            return panel;
        // Doubled braces come out of the interpolated string as single ones, leaving places for
        // the arguments: with "load" the format is "object load failed! : {0}, {1}, {2}".
        Break(
            go == null ? $"object {way} failed! : {{0}}, {{1}}, {{2}}" : "component load failed! : {0}, {1}, {2}",
            index,
            typeof(T),
            uiResc
        );
        return null;
    }

    /// <summary>
    /// The maker is passed as a function, so that nothing is loaded or copied when the panel is
    /// already in its slot or in the layout.
    /// </summary>
    public T? Active<T>(int index, UIResc uiResc, GameObject? parent = null, bool _find = true, bool _make = true)
        where T : UIBase => Active(index, uiResc, parent, _find, () => _make ? AddByMake<T>(index, uiResc, parent) : null);

    public T? Active<T>(int depth, int index, UIResc uiResc, GameObject? parent = null, bool _find = true, bool _make = true)
        where T : UIBase => Active(index, uiResc, parent, _find, () => _make ? AddByMake<T>(depth, index, uiResc, parent) : null);

    T? Active<T>(int index, UIResc uiResc, GameObject? parent, bool find, Func<T?> make)
        where T : UIBase
    {
        // A type test, not the cast of At: a panel of another type counts as missing here, and a
        // new one takes over its slot.
        if (At(index) is T there)
        {
            there.SetActive(true);
            return there;
        }
        // A missing panel is no error if it can be made from its layout.
        bool isThere = find && GameObjectUtil.FindChildByName(gameObject, uiResc.uiName) != null;
        // An object that is found but yields no panel is reported by AddByFind, and then make
        // still gets its turn.
        var panel = (isThere ? AddByFind<T>(index, uiResc, parent) : null) ?? make();
        if (panel == null)
            Break("object active failed! : {0}, {1}, {2}", index, typeof(T), uiResc);
        return panel;
    }

    public UIBase? Inactive(int index)
    {
        var panel = At(index);
        panel?.SetActive(false);
        return panel;
    }

    public void Remove(int index)
    {
        if (At(index) is not { } panel)
            return;
        // The slot is emptied first, so code that runs during Clear no longer finds the panel
        // here. The array cannot be null, since At has just returned a panel from it.
        uiBases![index] = null;
        panel.Clear();
        panel.gameObject.Destroy();
    }

    public void RemoveUI(int index) => Remove(index);

    // Nothing in the game uses this.
    public GameObject? LoadOBJ(UIResc uiResc) => uiResc.GetObject();
}
