/// <summary>The one panel tree that lives as long as the application.</summary>
public static class MainUI
{
    const string folder = "UIs/In_Mains";
    /// <summary>
    /// Set by Initialize and cleared by Forget together with uiMainMgr, so they belong to the same
    /// tree.
    /// </summary>
    static DepthManager? depthMgr;
    static EventSystem? eventSystem;

    static UIManager? Main => UIManager.uiMainMgr;

    /// <summary>
    /// Loads the tree and fills the static fields. On false, uiMainMgr hasn't been set by this
    /// call, so callers have to check the result or Main before they go on.
    /// </summary>
    static bool Initialize()
    {
        if (new UIResc(folder, "MainUI").GetObject()?.Copy() is not { } go)
            return Fail("[UI] MainUI_UI object load failed!");
        // A component that the layout already carries is preferred; one is added only if there is
        // none. The depth manager and event system below follow the same rule.
        if ((go.GetInChildren<UIManager>() ?? go.AddComponent<UIManager>()) is not { } manager)
            return Fail("[UI] MainUI_UI's UIManager load failed!");
        UIManager.uiMainMgr = manager;
        depthMgr = go.GetInChildren<DepthManager>() ?? go.AddComponent<DepthManager>();
        depthMgr.Initialize(go);
        eventSystem = go.GetInChildren<EventSystem>() ?? go.AddComponent<EventSystem>();
        // Panels are addressed by (int)UI, so the number of slots follows the enum. This comes
        // before any panel is added.
        manager.NewBases((int)UI.Max);
        manager.Init();
        go.KeepAcrossScenes();
        return true;
    }

    static bool Fail(string problem)
    {
        Engine.Log.Error(problem);
        return false;
    }

    /// <summary>Makes the tree and its shared panels, as far as they are missing.</summary>
    public static void SettingUI()
    {
        // A tree that is still valid is kept. If there is none and it can't be made, the shared
        // panels are skipped, because Share relies on Main.
        if (Main is not { isValid: true } && !Initialize())
            return;
        UpdateTouchSens();
        Share(ref SceneBGUI.instance, UI.SceneBGUI, true);
        Share(ref ToolTipUI.main, UI.ToolTipUI);
        Share(ref MessagePopupUI.main, UI.MessagePopup);
        Share(ref ToastPopupUI.main, UI.ToastPopup);
        Share(ref WaitingUI.main, UI.Waiting);
        Share(ref NoticeUI.main, UI.Notice);
        AppScene.OnChangeScene(Manage.UI.Utility.OnChangeScene);
    }

    /// <summary>
    /// A panel that is already stored is kept, so a repeated SettingUI makes only the missing ones.
    /// The class name is also the resource name: ToastPopupUI is loaded from "UIs/In_Mains" under
    /// that name, and renaming the class would break the load.
    /// </summary>
    static void Share<T>(ref T? panel, UI slot, bool active = false)
        where T : UIBase =>
        panel ??= Main!.AddByMake<T>(GetUIDepth(slot), (int)slot, new UIResc(folder, typeof(T).Name), null, active, true);

    public static void Destroy()
    {
        if (Main is not { } manager)
            return;
        // The manager was taken into a local first, because Forget clears the field that Main
        // reads.
        Forget();
        manager.gameObject.Destroy();
    }

    /// <summary>
    /// Static references outlive the objects. If they stayed, Share would take the old panels for
    /// existing ones and make no new ones.
    /// </summary>
    internal static void Forget()
    {
        SceneBGUI.instance = null;
        ToolTipUI.main = null;
        MessagePopupUI.main = null;
        ToastPopupUI.main = null;
        WaitingUI.main = null;
        NoticeUI.main = null;
        MainTopUI.instance = null;
        MainBottomUI.instance = null;
        UIManager.uiMainMgr = null;
        (depthMgr, eventSystem) = (null, null);
    }

    public static T? ActiveUI<T>(UI type, UIResc resc, bool _active = true, bool _static = false)
        where T : UIBase
    {
        // Makes the bare tree on demand, without the shared panels that SettingUI adds.
        if (Main == null)
            Initialize();
        if (Main?.Active<T>(GetUIDepth(type), (int)type, resc, null, false, true) is not { } panel)
            return null;
        panel.SetActive(_active);
        panel.SetStatic(_static);
        // The last sibling is drawn over the others in its layer, so the panel shown latest comes
        // to the front.
        panel.transform.SetAsLastSibling();
        return panel;
    }

    /// <summary>Shows the panel that the slot holds; makes nothing.</summary>
    public static T? ActiveUI<T>(UI type)
        where T : UIBase
    {
        var panel = GetUI<T>(type);
        panel?.SetActive(true);
        return panel;
    }

    public static T? GetUI<T>(UI type)
        where T : UIBase => Main?.At<T>((int)type);

    /// <summary>
    /// False for an empty slot as well as for a hidden panel.
    /// </summary>
    public static bool IsActiveUI(UI type) => Main?.At((int)type) is { isActive: true };

    public static void RemoveUI(UI type) => Main?.Remove((int)type);

    /// <summary>A scene closes: everything that is not static goes.</summary>
    public static void CleanUIs()
    {
        // Goes through each slot below UI.Max. Empty slots don't match the pattern, and static
        // panels stay, whether shown or hidden.
        for (int i = 0; i < (int)UI.Max; i++)
            if (Main?.At(i) is { isStatic: false })
                Main.Remove(i);
    }

    public static void ShutsUIs() => Main?.ShutsAll();

    public static void RefreshUIs(RefreshIDx rIDx) => Main?.Refresh((int)rIDx);

    public static void SetActive(bool bActive) => Main?.SetActive(bActive);

    public static void ApplyCameraClear(CameraClear flag)
    {
        if (Main?.uiCamera is { } camera)
            camera.clearFlags = flag;
    }

    /// <summary>
    /// Null until the tree exists; after that the layer is made on first request.
    /// </summary>
    public static GameObject? Layer(int depth) => depthMgr?.GetDepthObject(depth);

    public static EventSystem? GetEventSystem() => eventSystem;

    static void UpdateTouchSens()
    {
        if (eventSystem != null)
            Option.Graphic.OnAdjustTouchSens();
    }

    /// <summary>
    /// Without a tree or a camera the position comes back unchanged.
    /// </summary>
    public static Vector3 WorldToScreenPoint(Vector3 position) => Main?.uiCamera?.WorldToScreenPoint(position) ?? position;

    /// <summary>
    /// The first matching arm wins, so each range begins where the one above it ends. The result
    /// depends on the order of the UI enum: a new member takes its depth from where it is inserted.
    /// What matches no arm gets -1.
    /// </summary>
    public static int GetUIDepth(UI ui) =>
        (int)(
            ui switch
            {
                <= UI.CheatKeyPopupUI => UIDepth.GlobalUI,
                <= UI.FriendMatchingUI => UIDepth.Depth970,
                <= UI.SpecialMissionPopupUI => UIDepth.MainPopupUI,
                <= UI.MainBottomUI => UIDepth.MainTopBottomUI,
                <= UI.ClubScene => UIDepth.SceneUI,
                UI.SceneBGUI => UIDepth.SceneBG,
                _ => (UIDepth)(-1),
            }
        );

    /// <summary>Scene popups stand above the top and bottom bars and below the shared popups.</summary>
    public static void SetScenePopupDepth(GameObject? rootPopup)
    {
        if (rootPopup == null)
            return;
        rootPopup.rectTransform?.Stretch();
        // A popup without a DepthUnit is only stretched and gets no depth of its own.
        rootPopup.GetComponent<DepthUnit>()?.SetDepth((int)UIDepth.ScenePopupUI);
    }

    // Nothing in the game uses these.
    public static Canvas? GetCanvas() => Main?.GetComponent<Canvas>();

    public static T? InactiveUI<T>(UI type)
        where T : UIBase => (T?)Main?.Inactive((int)type);
}
