/// <summary>The frame behind a popup's content: a title and a close button, in one of three sizes.</summary>
public class PopupFrameUI : Component
{
    public enum Type
    {
        /// <summary>
        /// Path gives an empty string for it, so Init makes no frame, and the title and close
        /// button calls do nothing.
        /// </summary>
        Full = 0,
        Small = 1,
        Middle = 2,
        Large = 3,
    }

    public Type frameType;

    /// <summary>Set it for a box of another size than its type has.</summary>
    public Vector2 boxSize;
    /// <summary>
    /// SetTitle(int) stores the ID so that Refresh can look the text up again. SetTitle(string)
    /// leaves it as it is.
    /// </summary>
    public int titleID,
        emblemTID;
    /// <summary>
    /// Used only if Init gets no closeEvent. The frame then shares this very object, so listeners
    /// added later are called too.
    /// </summary>
    public UIEvent onClickClose = new();
    PopupFrameRC? frameRc;

    protected override void OnWake()
    {
        gameObject.GetOrAdd<SoftOpening>();
        gameObject.GetOrAdd<PressGuard>();
    }

    /// <summary>The popup is gone at once, but the screen behind it doesn't jump back to full light.</summary>
    protected override void OnDisabled()
    {
        // No shade is left if the frame has no image to copy, or if the parent is hidden as well
        // and a fade couldn't be seen.
        if (frameRc?.GetComponent<Image>() is not { } shade || transform.parent is not { gameObject.activeInHierarchy: true } layer)
            return;
        var left = new GameObject("Shade", layer).AddComponent<Image>();
        left.rectTransform.Stretch();
        // Takes the popup's place among its siblings, so that the shade covers what the popup
        // covered and not what stands above it.
        left.transform.siblingIndex = transform.siblingIndex;
        // The screen behind can be pressed while the shade fades.
        left.raycastTarget = false;
        left.gameObject.AddComponent<Fleeting>();
        var color = shade.color;
        // The alpha falls from the frame's own value to 0: a shade of 0.6 is at 0.3 when t is 0.5.
        Tween.Run(left, 0.15f, t => left.color = color.WithAlpha(color.a * (1 - t)), done: left.gameObject.Destroy, realTime: true);
    }

    /// <summary>A shade that is hidden while it fades would never finish.</summary>
    sealed class Fleeting : Component
    {
        protected override void OnDisabled() => gameObject.Destroy();
    }

    static string Path(Type type) =>
        type switch
        {
            Type.Small => "UIs/In_Frames/PopupFrameRC_S",
            Type.Middle => "UIs/In_Frames/PopupFrameRC_M",
            Type.Large => "UIs/In_Frames/PopupFrameRC_L",
            _ => "",
        };

    /// <summary>
    /// Makes the frame once; further calls return at once while it exists. Before it exists, titles
    /// and button states that are set have no frame to go to.
    /// </summary>
    public void Init(Action? closeEvent = null)
    {
        if (frameRc != null || Path(frameType) is not { Length: > 0 } path)
            return;
        if (AssetManager.LoadAsset<GameObject>(path, false)?.Copy() is not { } go)
            return;
        frameRc = go.GetComponent<PopupFrameRC>();
        GameObjectUtil.AttachObject_UI(gameObject, go);
        // The first sibling is drawn first, so the frame lies behind the popup's content.
        go.transform.SetAsFirstSibling();
        go.transform.localPosition = Vector3.Zero;
        // Zero offsets put the edges on the anchors, so a frame with stretched anchors fills the
        // popup exactly.
        if (go.rectTransform is { } rt)
            rt.anchoredPosition = rt.offsetMin = rt.offsetMax = Vector2.Zero;
        if (frameRc == null)
            return;
        SetBoxSize(boxSize);
        // A given action joins the listeners that the frame has; otherwise the frame's event is
        // replaced by this component's.
        if (closeEvent != null)
            frameRc.onClickClose?.AddListener(closeEvent);
        else
            frameRc.onClickClose = onClickClose;
    }

    /// <summary>For a popup whose content grows.</summary>
    public void SetBoxSize(Vector2 size)
    {
        // Kept even without a frame, as Init applies it later. A zero size leaves the box as the
        // layout has it.
        boxSize = size;
        if (frameRc != null && size != default)
            frameRc.box.size = size;
    }

    public void Apply(int titleID) => SetTitle(titleID);

    public void SetTitle(int stringID)
    {
        titleID = stringID;
        SetTitle(Manage.Utility.GetString(stringID));
    }

    public void SetTitle(string title) => frameRc?.SetTitle(title);

    /// <summary>After a language change.</summary>
    public void Refresh()
    {
        if (titleID > 0)
            SetTitle(titleID);
    }

    public void SetActiveTitle(bool value) => frameRc?.SetActiveTitle(value);

    public void SetCloseButton(bool value) => frameRc?.SetCloseButton(value);
}

/// <summary>The frame itself.</summary>
public class PopupFrameRC : UIBase
{
    public RectTransform box = null!;
    public Text text_Title = null!;
    public GameObject go_CloseButton = null!;
    public UIEvent? onClickClose = new();

    public void OnClickClose()
    {
        // Without an event the button does nothing and makes no sound.
        if (onClickClose == null)
            return;
        AppSound.PlayUISound(UIEffectSound.Cancel);
        onClickClose.Invoke();
    }

    public void SetTitle(string title) => UIUtil.SetText(text_Title, title);

    public void SetActiveTitle(bool value) => UIUtil.SetActive(text_Title, value);

    public void SetCloseButton(bool value) => UIUtil.SetActive(go_CloseButton, value);
}
