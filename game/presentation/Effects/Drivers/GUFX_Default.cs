/// <summary>A tinted, turned second texture over the picture.</summary>
public sealed class GUFX_Default : ShaderDriver
{
    public float MainBrightness = 1;
    public Color TailColorTint = Color.white;
    public float TailBrightness = 1;
    public Vector4 TailTileAndOffset = new(1, 1, 0, 0);
    public float TailRotation;

    public float MainBrighten
    {
        get => GetFloat("_MainBrighten");
        set => Set("_MainBrighten", value);
    }
    public Color TailTint
    {
        get => GetColor("_TailTint");
        set => Set("_TailTint", value);
    }
    public float TailBrighten
    {
        get => GetFloat("_TailBrighten");
        set => Set("_TailBrighten", value);
    }
    public Vector4 TailCoords
    {
        get => GetVector("_TailCoords", default);
        set => Set("_TailCoords", value);
    }

    protected override void OnFrame()
    {
        MainBrighten = MainBrightness;
        TailTint = TailColorTint;
        TailBrighten = TailBrightness;
        TailCoords = TailTileAndOffset;
        Set("_TailRotation", TailRotation);
    }
}
