/// <summary>Stripes, shifts and colour fringes, as of a broken screen.</summary>
public sealed class GUFX_Glitch : ShaderDriver
{
    float MainBrightness = 1;
    public float TransitionAlphaFade;
    float EffectTimeSpeed = 1;
    float StripeOneValue = 1;
    Vector4 StripeOneTileAndOffset = new(1, 1, 0, 0);
    public float StripeTwoValue;
    Vector4 StripeTwoTileAndOffset = new(1, 1, 0, 0);
    float StripeAnimationZone = 0.8f;
    float StripeAnimationPhaseCount = 3;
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

    float MainBrighten
    {
        get => GetFloat("_MainBrighten");
        set => Set("_MainBrighten", value);
    }
    float FXTimeSpeed
    {
        get => GetFloat("_FXTimeSpeed");
        set => Set("_FXTimeSpeed", value);
    }
    float StripeOneVal
    {
        get => GetFloat("_StripeOneVal");
        set => Set("_StripeOneVal", value);
    }
    Vector4 StripeOneCoord
    {
        get => GetVector("_StripeOneCoord", wholeTexture);
        set => Set("_StripeOneCoord", value);
    }
    float StripeTwoVal
    {
        get => GetFloat("_StripeTwoVal");
        set => Set("_StripeTwoVal", value);
    }
    Vector4 StripeTwoCoord
    {
        get => GetVector("_StripeTwoCoord", wholeTexture);
        set => Set("_StripeTwoCoord", value);
    }
    float StripeAnimZone
    {
        get => GetFloat("_StripeAnimZone");
        set => Set("_StripeAnimZone", value);
    }
    float StripeAnimphase
    {
        get => GetFloat("_StripeAnimphase");
        set => Set("_StripeAnimphase", value);
    }
    float DisplacementSnap
    {
        get => GetFloat("_DisplacementSnap");
        set => Set("_DisplacementSnap", value);
    }
    float DisplacementX
    {
        get => GetFloat("_DisplacementX");
        set => Set("_DisplacementX", value);
    }
    float DisplacementY
    {
        get => GetFloat("_DisplacementY");
        set => Set("_DisplacementY", value);
    }
    float WavyAnimzone
    {
        get => GetFloat("_WavyAnimzone");
        set => Set("_WavyAnimzone", value);
    }
    float WavyFrequency
    {
        get => GetFloat("_WavyFrequency");
        set => Set("_WavyFrequency", value);
    }
    float WavyAmplitX
    {
        get => GetFloat("_WavyAmplitX");
        set => Set("_WavyAmplitX", value);
    }
    float WavyAmplitY
    {
        get => GetFloat("_WavyAmplitY");
        set => Set("_WavyAmplitY", value);
    }
    float ChromaAberrAnimzone
    {
        get => GetFloat("_ChromaAberrAnimzone");
        set => Set("_ChromaAberrAnimzone", value);
    }
    float ChromaAberrX
    {
        get => GetFloat("_ChromaAberrX");
        set => Set("_ChromaAberrX", value);
    }
    float ChromaAberrY
    {
        get => GetFloat("_ChromaAberrY");
        set => Set("_ChromaAberrY", value);
    }

    protected override void OnFrame()
    {
        MainBrighten = MainBrightness;
        Set("_TransitionAlphaFade", TransitionAlphaFade);
        FXTimeSpeed = EffectTimeSpeed;
        StripeOneVal = StripeOneValue;
        StripeOneCoord = StripeOneTileAndOffset;
        StripeTwoVal = StripeTwoValue;
        StripeTwoCoord = StripeTwoTileAndOffset;
        StripeAnimZone = StripeAnimationZone;
        StripeAnimphase = StripeAnimationPhaseCount;
        DisplacementSnap = DisplacementSnapValue;
        DisplacementX = DisplacementXAxis;
        DisplacementY = DisplacementYAxis;
        WavyAnimzone = WavyAnimationZone;
        WavyFrequency = WavyFrequencyCount;
        WavyAmplitX = WavyAmplitudeXAxis;
        WavyAmplitY = WavyAmplitudeYAxis;
        ChromaAberrAnimzone = ChromaticAbberationZone;
        ChromaAberrX = ChromaticAberrationXAxis;
        ChromaAberrY = ChromaticAberrationYAxis;
    }
}
