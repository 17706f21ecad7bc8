/// <summary>The picture behind every lobby screen.</summary>
public class SceneBGUI : UIBase
{
    const string bgPath = "Texture/BG";
    public static SceneBGUI? instance;

    public RawImage sceneBG = null!;

    public void SetDefault() => SetSceneBG($"{bgPath}/bg_01");
    public void SetSceneBG(string bgPath) => sceneBG.texture = AssetManager.LoadAsset<Texture>(bgPath, true);
}
