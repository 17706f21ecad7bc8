/// <summary>A second texture over the picture.</summary>
public sealed class GUFX_Simple : ShaderDriver
{
    public float MainBrightness = 1;
    public float TailBrightness = 1;
    public Vector4 TailTileAndOffset = new(1, 1, 0, 0);

    public float MainBrighten
    {
        get => GetFloat("_MainBrighten");
        set => Set("_MainBrighten", value);
    }
    public float TailBrighten
    {
        get => GetFloat("_TailBrighten");
        set => Set("_TailBrighten", value);
    }
    public Vector4 TailCoords
    {
        get => GetVector("_TailCoords", wholeTexture);
        set => Set("_TailCoords", value);
    }

    protected override void OnFrame()
    {
        MainBrighten = MainBrightness;
        TailBrighten = TailBrightness;
        TailCoords = TailTileAndOffset;
    }
}
