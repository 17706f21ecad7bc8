/// <summary>A scrolling texture that bends the picture.</summary>
public sealed class GUFX_Distort : ShaderDriver
{
    public float MainBrightness = 1;
    public float DistortionAmount = 1;
    public Vector4 TailScrollSingleAndDouble = new(1, 1, 0, 0);

    public float MainBrighten
    {
        get => GetFloat("_MainBrighten");
        set => Set("_MainBrighten", value);
    }
    public float DistortAmount
    {
        get => GetFloat("_DistortAmount");
        set => Set("_DistortAmount", value);
    }
    public Vector4 TailScroll
    {
        get => GetVector("_TailScroll", wholeTexture);
        set => Set("_TailScroll", value);
    }

    protected override void OnFrame()
    {
        MainBrighten = MainBrightness;
        DistortAmount = DistortionAmount;
        TailScroll = TailScrollSingleAndDouble;
    }
}
