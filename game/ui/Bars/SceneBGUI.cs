/// <summary>The picture behind every lobby screen.</summary>
public class SceneBGUI : UIBase
{
    const string bgPath = "Texture/BG";
    public static SceneBGUI? instance;

    public RawImage sceneBG = null!;

    public void SetDefault() => SetSceneBG($"{bgPath}/bg_01");

    public void SetSceneBG(string bgPath)
    {
        sceneBG.texture = AssetManager.LoadAsset<Texture>(bgPath, true);
        sceneBG.enabled = sceneBG.texture != null;
        // Nothing is painted behind a picture that covers it: a whole screen costs milliseconds.
        if (GetComponent<Image>() is { } night) night.enabled = !sceneBG.enabled;
    }
}

/// <summary>A picture that covers its rectangle, whatever the shape: what is too much of it is cut at both sides.</summary>
public sealed class PictureCover : Component
{
    Texture? shown;
    Vector2 fitted;

    protected override void OnFrame()
    {
        if (GetComponent<RawImage>() is not { texture: { width: > 0, height: > 0 } picture } image) return;
        if (picture == shown && fitted == rectTransform.size) return;
        (shown, fitted) = (picture, rectTransform.size);
        float shape = fitted.X / fitted.Y / ((float)picture.width / picture.height);
        float width = Math.Min(shape, 1), height = Math.Min(1 / shape, 1);
        image.uvRect = new((1 - width) / 2, (1 - height) / 2, width, height);
    }
}
