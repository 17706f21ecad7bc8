namespace Match.UI;

/// <summary>Shows the key that works a control, light while it is held.</summary>
public sealed class KeyCap : Component
{
    const int lightColor = 11,
        darkColor = 27;

    public Key key;
    public Image image_Face = null!;
    public Graphic label = null!;

    /// <summary>Off for a key that is drawn as a picture.</summary>
    public bool isNamed = true;

    bool isLit;

    protected override void OnWake()
    {
        if (isNamed && label is Text text)
            text.text = key.ToString().Replace("Digit", "");
    }

    protected override void OnFrame()
    {
        if (isLit == Input.IsHeld(key))
            return;
        isLit = !isLit;
        image_Face.color = ColorRegister.GetColor(isLit ? lightColor : darkColor);
        label.color = ColorRegister.GetColor(isLit ? darkColor : lightColor);
    }
}
