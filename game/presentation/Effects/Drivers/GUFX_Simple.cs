/// <summary>A second texture over the picture.</summary>
public sealed class GUFX_Simple : ShaderDriver
{
    float MainBrightness = 1;
    public float TailBrightness = 1;
    Vector4 TailTileAndOffset = new(1, 1, 0, 0);

    /// <summary>
    /// Read back through the driver, not from TailBrightness, so a new field value shows here only
    /// after OnFrame has sent it.
    /// </summary>
    public float TailBrighten => GetFloat("_TailBrighten");
    public Vector4 TailCoords => GetVector("_TailCoords", wholeTexture);

    protected override void OnFrame()
    {
        Set("_MainBrighten", MainBrightness);
        Set("_TailBrighten", TailBrightness);
        Set("_TailCoords", TailTileAndOffset);
    }
}
