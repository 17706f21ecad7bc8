/// <summary>Stripes, shifts and colour fringes, as of a broken screen.</summary>
public sealed class GUFX_Glitch : ShaderDriver
{
    float MainBrightness = 1;
    public float TransitionAlphaFade;
    float EffectTimeSpeed = 1;
    /// <summary>
    /// The first stripe starts at 1 and the second at 0, so the second has no strength until its
    /// value is written.
    /// </summary>
    float StripeOneValue = 1;
    /// <summary>
    /// Tiling is in X and Y and offset in Z and W, so this start value lays the texture once,
    /// unshifted.
    /// </summary>
    Vector4 StripeOneTileAndOffset = new(1, 1, 0, 0);
    public float StripeTwoValue;
    Vector4 StripeTwoTileAndOffset = new(1, 1, 0, 0);
    float StripeAnimationZone = 0.8f;
    float StripeAnimationPhaseCount = 3;
    /// <summary>
    /// Displacement, waves and colour fringes all have amounts that start at 0, while their zones
    /// and the stripe phase count already have working values. A motion therefore has to write only
    /// the amounts to bring an effect in.
    /// </summary>
    public float DisplacementSnapValue;
    public float DisplacementXAxis;
    public float DisplacementYAxis;
    float WavyAnimationZone = 0.33f;
    public float WavyFrequencyCount;
    public float WavyAmplitudeXAxis;
    public float WavyAmplitudeYAxis;
    float ChromaticAbberationZone = 0.5f;
    public float ChromaticAberrationXAxis;
    public float ChromaticAberrationYAxis;

    protected override void OnFrame()
    {
        Set("_MainBrighten", MainBrightness);
        Set("_TransitionAlphaFade", TransitionAlphaFade);
        // Several property names are spelled differently from their fields, as here and in the
        // chromatic ones below. The strings have to match the shader, so renaming a field must
        // leave them alone.
        Set("_FXTimeSpeed", EffectTimeSpeed);
        Set("_StripeOneVal", StripeOneValue);
        Set("_StripeOneCoord", StripeOneTileAndOffset);
        Set("_StripeTwoVal", StripeTwoValue);
        Set("_StripeTwoCoord", StripeTwoTileAndOffset);
        Set("_StripeAnimZone", StripeAnimationZone);
        Set("_StripeAnimphase", StripeAnimationPhaseCount);
        Set("_DisplacementSnap", DisplacementSnapValue);
        Set("_DisplacementX", DisplacementXAxis);
        Set("_DisplacementY", DisplacementYAxis);
        Set("_WavyAnimzone", WavyAnimationZone);
        Set("_WavyFrequency", WavyFrequencyCount);
        Set("_WavyAmplitX", WavyAmplitudeXAxis);
        Set("_WavyAmplitY", WavyAmplitudeYAxis);
        Set("_ChromaAberrAnimzone", ChromaticAbberationZone);
        Set("_ChromaAberrX", ChromaticAberrationXAxis);
        Set("_ChromaAberrY", ChromaticAberrationYAxis);
    }
}
