/// <summary>The host of a full-screen presentation. One at a time; while it shows, the main panels are hidden.</summary>
public class FxUIBase : UIBase
{
    /// <summary>
    /// The names must match the host classes, because ActiveUI parses the class name into this
    /// enum. Renaming a class alone would lead to None, which has no file name.
    /// </summary>
    enum RescType
    {
        None = 0,
        DraftOpenFxUI = 1,
        TrainingFxUI = 2,
        TradeFxUI = 3,
        EnchantFxUI = 4,
    }

    const string folder = "Effect/FX_UI/Contents/",
        logChunk = "<color=pink>[[ FxUI ]]</color>";

    /// <summary>
    /// The current host and its type belong together: GatherFxResc sets both, and rescType has
    /// meaning only while fxUI is not null.
    /// </summary>
    static FxUIBase? fxUI;
    static RescType rescType;

    public GameObject uiRoot = null!;
    protected Stack<UIBase> popupStack = new();
    protected bool isPlaying = true;

    static (string path, string file) Resc(RescType type) =>
        type switch
        {
            RescType.DraftOpenFxUI => (folder + "FX_Draft/Prefab", "FX_Draft_M"),
            RescType.TrainingFxUI => (folder + "FX_Enchant", "FX_Training"),
            RescType.TradeFxUI => (folder + "FX_Trade", "FX_Trade"),
            RescType.EnchantFxUI => (folder + "FX_Enchant", "FX_Enchant"),
            _ => (folder, ""),
        };

    public static T? ActiveUI<T>(bool bActive = true)
        where T : FxUIBase
    {
        // A class name that is not in the enum leaves type at None.
        Enum.TryParse(typeof(T).Name, out RescType type);
        // A host of another type goes first, since GatherFxResc makes nothing while one exists.
        // One of the same type is kept and only shown or hidden again.
        if (fxUI != null && rescType != type)
            Destroy();
        var (path, file) = Resc(type);
        GatherFxResc(type, path, file);
        fxUI?.SetActive(bActive);
        return fxUI as T;
    }

    /// <summary>
    /// Compares the exact type, so asking for a base class of the current host gives null.
    /// </summary>
    public static T? GetUI<T>()
        where T : FxUIBase => fxUI?.GetType() == typeof(T) ? (T)fxUI : null;

    public static T? ActivePopupUI<T>(UIResc resc, bool bActive = true)
        where T : UIBase
    {
        if (fxUI == null)
            return null;
        var popup = GameObjectUtil.FindChildInComponent<T>(fxUI.uiRoot.transform);
        if (popup == null && GameObjectUtil.AddChild<T>(fxUI.uiRoot, resc.GetObject()) is { } made)
        {
            popup = made;
            // Undoes what attaching to the new parent may have left in the transform; zero offsets
            // make the popup fill its anchors.
            made.transform.localScale = Vector3.One;
            made.transform.localPosition = Vector3.Zero;
            made.rectTransform.offsetMin = made.rectTransform.offsetMax = Vector2.Zero;
        }
        if (popup == null)
            return null;
        // A popup that is reused is pushed again, so it can be on the stack more than once.
        fxUI.popupStack.Push(popup);
        popup.Init();
        popup.SetActive(bActive);
        return popup;
    }

    public static bool IsActive() => fxUI is { isActiveInHierarchy: true };

    public static bool IsPlaying() => fxUI is { isPlaying: true };

    /// <summary>Closes the top popup, and without one shows or hides the host.</summary>
    public static void SetActiveInstance(bool bActive)
    {
        if (fxUI == null)
            return;
        // A popup that has closed itself is still on the stack.
        while (fxUI.popupStack.TryPop(out var top))
            if (top.isActive)
            {
                // One call closes one popup and leaves the host as it is, whatever bActive says.
                top.SetActive(false);
                return;
            }
        // Before it is hidden the host is asked through Shuts; when that answers true, it stays as
        // it is.
        if (bActive || !fxUI.Shuts())
            fxUI.SetActive(bActive);
    }

    public override void SetActive(bool value)
    {
        // Input events and messages work only in a tree that is shown, so both move to it.
        if (UIManager.uiMainMgr?.gameObject is { } main && MainUI.GetEventSystem() is { } events && events.gameObject != main)
        {
            // When the host is hidden, both go back to the main tree before the base call switches
            // this one off.
            var shown = value ? transform : main.transform;
            events.transform.SetParent(shown, false);
            MainUI.Layer((int)UIDepth.GlobalUI)?.transform.SetParent(shown, false);
        }
        base.SetActive(value);
        MainUI.SetActive(!value);
    }

    static void GatherFxResc(RescType type, string path, string file)
    {
        if (fxUI != null)
            return;
        if (new UIResc(path, file).GetObject() is not { } template)
        {
            LogError("UIResc GameObject is Null!");
            return;
        }
        var go = template.Copy();
        // The host would otherwise end with the scene in which it was made.
        go.KeepAcrossScenes();
        fxUI = go.GetComponent<FxUIBase>();
        if (fxUI == null)
        {
            LogError("TargetClass is Null!");
            return;
        }
        // The stack is renewed before Init, so popups that Init opens are kept.
        fxUI.popupStack = new();
        rescType = type;
        fxUI.Init();
    }

    public static void Destroy()
    {
        if (fxUI == null)
            return;
        var host = fxUI;
        // Hiding moves the event system and the global layer back to the main tree. Left below the
        // host, they would be destroyed with it.
        if (host.isActiveInHierarchy)
            host.SetActive(false);
        // Cleared before the object is destroyed, so code that runs during the destruction finds
        // no host.
        fxUI = null;
        host.gameObject.DestroyNow();
    }

    protected static void LogError(string message) => Engine.Log.Error($"{logChunk} {message}");
}
