/// <summary>A second texture that scrolls.</summary>
public sealed class GUFX_Scroll : ShaderDriver
{
    public float MainBrightness = 1;
    public Color TailColorTint = Color.white;
    public float TailBrightness = 1;
    public Vector4 TailScrollSingleAndDouble = new(1, 1, 0, 0);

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
    public Vector4 TailScroll
    {
        get => GetVector("_TailScroll", wholeTexture);
        set => Set("_TailScroll", value);
    }

    protected override void OnFrame()
    {
        MainBrighten = MainBrightness;
        TailTint = TailColorTint;
        TailBrighten = TailBrightness;
        TailScroll = TailScrollSingleAndDouble;
    }
}
