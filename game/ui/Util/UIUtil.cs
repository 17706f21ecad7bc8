public static partial class UIUtil
{
    /// <summary>
    /// The order counts: SetAnchor works out column and row from the number, so the nine must run
    /// row by row from the top left, starting at 0.
    /// </summary>
    public enum Pivot
    {
        LeftTop,
        Top,
        RightTop,
        Left,
        Center,
        Right,
        LeftBottom,
        Bottom,
        RightBottom,
    }

    // Showing and enabling

    public static void SetActive(GameObject? go, bool value)
    {
        // An object whose own flag already has the value is left alone, so repeated calls do not
        // switch it again.
        if (go != null && go.activeSelf != value)
            go.SetActive(value);
    }

    public static void SetActive(Component? component, bool value) => SetActive(component?.gameObject, value);

    /// <summary>
    /// Chosen when the variable is typed as a panel: it calls the panel's own SetActive and makes
    /// no comparison first. A panel held as a plain Component goes through the overload above.
    /// </summary>
    public static void SetActive(UIBase? panel, bool value) => panel?.SetActive(value);

    public static void SetButtonEnabled(Selectable? control, bool value)
    {
        if (control != null)
            control.interactable = value;
    }

    /// <summary>
    /// Looks for a Button on the object; when there is none, nothing happens.
    /// </summary>
    public static void SetButtonEnabled(GameObject? go, bool value) => SetButtonEnabled(go?.GetComponent<Button>(), value);

    // Pictures

    public static SpriteAtlas? GetAtlas(string atlasName) => AssetManager.LoadAsset<SpriteAtlas>("Atlas", atlasName, true);

    public static Image? SetImage(Image? image, Sprite? sprite, bool isNativeSize = false)
    {
        // A missing sprite keeps the old picture and does not clear it, so a caller with nothing
        // to show has to hide the image.
        if (image == null || sprite == null)
            return image;
        image.sprite = sprite;
        // Must follow the sprite, because the size is taken from it.
        if (isNativeSize)
            image.SetNativeSize();
        return image;
    }

    public static Image? SetImage(Image? image, SpriteAtlas? atlas, string? spriteName, bool isNativeSize = false)
    {
        // An empty name ends here, before the atlas is searched for it.
        if (image == null || atlas == null || string.IsNullOrEmpty(spriteName))
            return image;
        return SetImage(image, atlas.ExpectSprite(spriteName), isNativeSize);
    }

    /// <summary>
    /// The image is tested first so that no atlas is fetched for a control that isn't there.
    /// </summary>
    public static Image? SetImage(Image? image, SpriteAtlasType atlas, string? spriteName, bool isNativeSize = false) =>
        image == null ? null : SetImage(image, Manage.Utility.GetSpriteAtlas(atlas), spriteName, isNativeSize);

    public static RawImage? SetRawImage(RawImage? image, Texture? texture)
    {
        if (image != null && texture != null)
            image.texture = texture;
        return image;
    }

    // Colours

    public static T? SetColor<T>(T? graphic, int colorID)
        where T : MaskableGraphic => graphic == null ? null : SetColor(graphic, ColorRegister.GetColor(colorID));

    public static T? SetColor<T>(T? graphic, Color color)
        where T : MaskableGraphic
    {
        // Replaces the whole colour, alpha included, so a SetAlpha that is to last has to come
        // after it. The graphic comes back under its own type for the next call in a chain.
        if (graphic != null)
            graphic.color = color;
        return graphic;
    }

    public static MaskableGraphic? SetColor(GameObject? root, string name, int colorID) =>
        SetColor(GameObjectUtil.FindChildComponentByName<MaskableGraphic>(root?.transform, name), colorID);

    public static MaskableGraphic? SetColor(GameObject? root, string name, Color color) =>
        SetColor(GameObjectUtil.FindChildComponentByName<MaskableGraphic>(root?.transform, name), color);

    public static Gradient? SetGradient(Gradient? gradient, int color1ID, int color2ID)
    {
        if (gradient == null)
            return null;
        // Both ids are looked up in ColorRegister; colours from ContentsColorTBL have to be put on
        // the gradient directly, as UnitPlayerUI does.
        gradient.color1 = ColorRegister.GetColor(color1ID);
        gradient.color2 = ColorRegister.GetColor(color2ID);
        return gradient;
    }

    public static void SetAlpha(MaskableGraphic? graphic, float alpha)
    {
        // Reads the colour and writes it back with a new alpha, so red, green and blue stay.
        if (graphic != null)
            graphic.color = graphic.color.WithAlpha(alpha);
    }

    public static void SetAlpha(CanvasGroup? group, float alpha)
    {
        if (group != null)
            group.alpha = alpha;
    }

    public static void SetCanvasGroup(CanvasGroup? group, bool interactable, bool blockRaycasts, bool ignoreParentGroups)
    {
        if (group == null)
            return;
        // All three flags are written at each call, so a caller has to pass the present value of
        // one that should stay.
        group.interactable = interactable;
        group.blocksRaycasts = blockRaycasts;
        group.ignoreParentGroups = ignoreParentGroups;
    }

    // Sliders, listeners, events

    public static Slider? SetSlider(Slider? slider, float rate)
    {
        // The rate counts within the range the slider already has. If the overload below has set 0
        // to 50, a rate of 0.5 stands near the start and not in the middle.
        if (slider != null)
            slider.value = rate;
        return slider;
    }

    public static Slider? SetSlider(Slider? slider, int value, int min, int max)
    {
        if (slider == null)
            return null;
        // The range goes before the value, because a slider keeps its value within its range: 80
        // set under an old maximum of 1 would be cut to 1.
        slider.maxValue = max;
        slider.minValue = min;
        slider.value = value;
        return slider;
    }

    /// <summary>Replaces what code has attached; what the layout has bound stays.</summary>
    public static Button? SetButtonAction(Button? button, Action action)
    {
        if (button == null)
            return null;
        // Removing first keeps a panel that is filled again from running its action twice for one
        // click. Listeners that other code has added go as well.
        button.onClick.RemoveAllListeners();
        button.onClick.AddListener(action);
        return button;
    }

    // Layout

    public static void SetAnchor(RectTransform? rt, Pivot pivot)
    {
        // An enum can hold any number by a cast, and one past the last would give an anchor
        // outside 0 to 1: 9 would put y at -0.5.
        if (rt == null || pivot is < Pivot.LeftTop or > Pivot.RightBottom)
            return;
        // The remainder by 3 is the column and the whole quotient the row, each worth half the
        // size. Right is 5: column 2 gives x = 1, row 1 gives y = 1 - 0.5 = 0.5. The rows count
        // from the top but y from the bottom, hence the subtraction.
        rt.anchorMin = rt.anchorMax = rt.pivot = new Vector2((int)pivot % 3 * 0.5f, 1 - (int)pivot / 3 * 0.5f);
    }

    public static void SetAnchor(RectTransform? rt, Pivot pivot, Vector2 position)
    {
        if (rt == null)
            return;
        // Anchors first, since moving them can shift the rectangle and undo a position set before.
        // A pivot out of range leaves the anchors alone, but the position is still set.
        SetAnchor(rt, pivot);
        rt.localPosition = new Vector3(position, 0);
    }

    /// <summary>Flat: the scale in depth becomes 0.</summary>
    public static T? SetLocalScale<T>(T? component, float value)
        where T : Component
    {
        if (component != null)
            component.transform.localScale = new Vector3(value, value, 0);
        return component;
    }

    public static void DestroyChildren(Transform? t)
    {
        // Takes the first child until none is left; a null or childless transform ends the loop at
        // once.
        while (t is { childCount: > 0 })
        {
            var first = t[0];
            // Detaching is what lowers childCount. Without it the loop would hang on the same
            // child if its destruction came only later.
            first.SetParent(null);
            first.gameObject.Destroy();
        }
    }

    // Colour states on their way down a tree

    public static void UpdateState(Tarq.UI.IStateHandler? obj, Tarq.UI.State state, bool applyChild = true) =>
        obj?.UpdateState(state, applyChild);

    public static void UpdateState(Tarq.UI.IStateHandler? obj, int state, bool applyChild = true) => obj?.UpdateState(state, applyChild);

    /// <summary>
    /// The root itself does not get the state; the walk begins with its children.
    /// </summary>
    public static void UpdateChildState(Transform root, Tarq.UI.State updateState, bool applyChild) =>
        EachHandler(root, h => h.UpdateState(updateState, applyChild));

    public static void UpdateChildState(Transform root, int updateState, bool applyChild) =>
        EachHandler(root, h => h.UpdateState(updateState, applyChild));

    /// <summary>A handler passes the state on to its own descendants itself.</summary>
    static void EachHandler(Transform root, Action<Tarq.UI.IStateHandler> call)
    {
        // Goes down through objects without a handler and stops at the first handler on each
        // branch. In root, box, button, label the button is called, and the label gets the state
        // only if the button passes it on, for which applyChild is handed over.
        for (int i = 0; i < root.childCount; i++)
            if (root[i].GetComponent<Tarq.UI.IStateHandler>() is { } handler)
                call(handler);
            else
                EachHandler(root[i], call);
    }

    // Nothing in the game uses these.
    public static void SetToggleEnabled(Toggle? toggle, bool value) => SetButtonEnabled(toggle, value);

    /// <summary>
    /// Looks for a Toggle, where the overload of SetButtonEnabled for an object looks for a Button.
    /// </summary>
    public static void SetToggleEnabled(GameObject? go, bool value) => SetButtonEnabled(go?.GetComponent<Toggle>(), value);

    /// <summary>True when there was an image and an atlas, also when the atlas has no such sprite.</summary>
    public static bool SetSpriteImage(Image? image, SpriteAtlas? atlas, string? spriteName, bool isNativeSize = false)
    {
        if (image == null || atlas == null)
            return false;
        SetImage(image, atlas, spriteName, isNativeSize);
        return true;
    }

    /// <summary>Without an atlas there is nothing to take the sprite from.</summary>
    public static bool SetSpriteImage(Image? image, string? spriteName, bool isNativeSize = false) => false;

    public static EventTrigger? SetEventAction(EventTrigger? trigger, TriggerType type, Action<PointerEvent> action)
    {
        // Adds to what is there, unlike SetButtonAction: two calls with the same action make it
        // run twice for one event.
        trigger?.triggers.Add(new(type, action));
        return trigger;
    }

    /// <summary>
    /// Without a current event system the answer is false.
    /// </summary>
    public static bool IsOverUI() => EventSystem.current?.IsPointerOverObject() ?? false;

    /// <summary>A text that is no colour gives transparent black.</summary>
    static MaskableGraphic? SetColorHex(MaskableGraphic? graphic, string? hexCode)
    {
        // The code comes without its "#", as in "FF0000", because the sign is put in front here.
        Color.TryParse("#" + hexCode, out var color);
        return SetColor(graphic, color);
    }
}
