/// <summary>The panel manager of a lobby scene: a slot for each page, made at its first use, and optional tabs on the left.</summary>
public abstract class ScenePanelManager<TType> : UIManager
    where TType : struct, Enum
{
    public GameObject rootScene = null!,
        rootPopup = null!;
    public LeftTabFrameUI? leftTabUIs;

    /// <summary>Asks the scene for another page.</summary>
    public Action<TType>? onChange;

    /// <summary>The slots of pages and popups together.</summary>
    protected abstract int slots { get; }

    public abstract UIResc GetResc(TType type);

    public override void Init()
    {
        NewBases(slots);
        base.Init();
        MainUI.SetScenePopupDepth(rootPopup);
    }

    /// <summary>Adds the tabs, to the layout's frame or else to a new one, and highlights the first.</summary>
    protected void InitTabUIs(params (TType type, int titleTID)[] tabs)
    {
        leftTabUIs ??= LeftTabFrameUI.Load(rootScene);
        leftTabUIs?.InitTabUIs(tabs.Length, OnChange);
        foreach (var (type, titleTID) in tabs)
            leftTabUIs?.AddTabUI(Convert.ToInt32(type), titleTID);
        SetSelectTabUI(tabs[0].type);
    }

    public virtual void SetSelectTabUI(TType type) => leftTabUIs?.SelectTabUI(Convert.ToInt32(type));

    public virtual void OnChange(int sceneNo) => onChange?.Invoke((TType)Enum.ToObject(typeof(TType), sceneNo));

    /// <summary>Shows or hides a page's panel and highlights its tab.</summary>
    public virtual T? ActiveUI<T>(TType type, bool isActive = true)
        where T : UIBase
    {
        var panel = Open<T>(Convert.ToInt32(type), GetResc(type), rootScene, isActive);
        SetSelectTabUI(type);
        return panel;
    }

    /// <summary>Popups open on top of each other, so the back key goes to the one in front, and then to the page.</summary>
    public override bool Shuts()
    {
        for (int i = rootPopup.transform.childCount - 1; i >= 0; i--)
            if (rootPopup.transform[i].GetComponent<UIBase>() is { isActiveInHierarchy: true } popup && popup.Shuts())
                return true;
        return base.Shuts();
    }

    protected T? Open<T>(int slot, UIResc resc, GameObject parent, bool isActive)
        where T : UIBase
    {
        var panel = Active<T>(slot, resc, parent, _find: false);
        panel?.SetActive(isActive);
        return panel;
    }
}

/// <summary>The same with popups, whose numbers go on from those of the pages.</summary>
public abstract class ScenePanelManager<TType, TPopup> : ScenePanelManager<TType>
    where TType : struct, Enum
    where TPopup : struct, Enum
{
    public abstract UIResc GetResc(TPopup type);

    /// <summary>Shows or hides a popup, in front of the others.</summary>
    public virtual T? ActiveUI<T>(TPopup type, bool isActive = true)
        where T : UIBase
    {
        var popup = Open<T>(Convert.ToInt32(type), GetResc(type), rootPopup, isActive);
        popup?.transform.SetAsLastSibling();
        return popup;
    }

    /// <summary>Null until the popup has been opened once.</summary>
    public T? GetPopupUI<T>(TPopup type)
        where T : UIBase => At<T>(Convert.ToInt32(type));

    /// <summary>A popup while it is shown; null otherwise.</summary>
    public T? Shown<T>(TPopup type)
        where T : UIBase => GetPopupUI<T>(type) is { isActive: true } popup ? popup : null;
}
