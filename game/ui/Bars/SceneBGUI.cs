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
        if (GetComponent<Image>() is { } background)
            background.enabled = !sceneBG.enabled;
    }
}
