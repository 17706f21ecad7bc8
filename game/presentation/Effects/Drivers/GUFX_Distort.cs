/// <summary>A scrolling texture that bends the picture.</summary>
public sealed class GUFX_Distort : ShaderDriver
{
    float MainBrightness = 1;
    float DistortionAmount = 1;
    /// <summary>
    /// Sent whole as one property; X and Y start at 1, Z and W at 0.
    /// </summary>
    Vector4 TailScrollSingleAndDouble = new(1, 1, 0, 0);

    protected override void OnFrame()
    {
        Set("_MainBrighten", MainBrightness);
        Set("_DistortAmount", DistortionAmount);
        Set("_TailScroll", TailScrollSingleAndDouble);
    }
}
