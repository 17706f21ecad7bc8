/// <summary>The picture behind every lobby screen.</summary>
public class SceneBGUI : UIBase
{
    const string bgPath = "Texture/BG";
    public static SceneBGUI? instance;

    public RawImage sceneBG = null!;
    Vector2 fitted;

    public void SetDefault() => SetSceneBG($"{bgPath}/bg_01");

    public void SetSceneBG(string bgPath)
    {
        sceneBG.texture = AssetManager.LoadAsset<Texture>(bgPath, true);
        sceneBG.enabled = sceneBG.texture != null;
        fitted = default;
    }

    /// <summary>The picture covers a window of any shape; what is too much of it is cut at both sides.</summary>
    protected override void OnFrame()
    {
        if (sceneBG.texture is not { width: > 0, height: > 0 } picture || fitted == sceneBG.rectTransform.size) return;
        fitted = sceneBG.rectTransform.size;
        float shape = fitted.X / fitted.Y / ((float)picture.width / picture.height);
        float width = Math.Min(shape, 1), height = Math.Min(1 / shape, 1);
        sceneBG.uvRect = new((1 - width) / 2, (1 - height) / 2, width, height);
    }
}
