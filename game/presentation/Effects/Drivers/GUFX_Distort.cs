/// <summary>A scrolling texture that bends the picture.</summary>
public sealed class GUFX_Distort : ShaderDriver
{
    float MainBrightness = 1;
    float DistortionAmount = 1;
    Vector4 TailScrollSingleAndDouble = new(1, 1, 0, 0);

    float MainBrighten
    {
        get => GetFloat("_MainBrighten");
        set => Set("_MainBrighten", value);
    }
    float DistortAmount
    {
        get => GetFloat("_DistortAmount");
        set => Set("_DistortAmount", value);
    }
    Vector4 TailScroll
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
