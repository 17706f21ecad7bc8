/// <summary>A second texture over the picture.</summary>
public sealed class GUFX_Simple : ShaderDriver
{
    float MainBrightness = 1;
    public float TailBrightness = 1;
    Vector4 TailTileAndOffset = new(1, 1, 0, 0);

    float MainBrighten
    {
        get => GetFloat("_MainBrighten");
        set => Set("_MainBrighten", value);
    }
    public float TailBrighten
    {
        get => GetFloat("_TailBrighten");
        private set => Set("_TailBrighten", value);
    }
    public Vector4 TailCoords
    {
        get => GetVector("_TailCoords", wholeTexture);
        private set => Set("_TailCoords", value);
    }

    protected override void OnFrame()
    {
        MainBrighten = MainBrightness;
        TailBrighten = TailBrightness;
        TailCoords = TailTileAndOffset;
    }
}
