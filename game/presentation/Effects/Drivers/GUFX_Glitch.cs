/// <summary>Stripes, shifts and colour fringes, as of a broken screen.</summary>
public sealed class GUFX_Glitch : ShaderDriver
{
    public float MainBrightness = 1;
    public float TransitionAlphaFade;
    public float EffectTimeSpeed = 1;
    public float StripeOneValue = 1;
    public Vector4 StripeOneTileAndOffset = new(1, 1, 0, 0);
    public float StripeTwoValue;
    public Vector4 StripeTwoTileAndOffset = new(1, 1, 0, 0);
    public float StripeAnimationZone = 0.8f;
    public float StripeAnimationPhaseCount = 3;
    public float DisplacementSnapValue;
    public float DisplacementXAxis;
    public float DisplacementYAxis;
    public float WavyAnimationZone = 0.33f;
    public float WavyFrequencyCount;
    public float WavyAmplitudeXAxis;
    public float WavyAmplitudeYAxis;
    public float ChromaticAbberationZone = 0.5f;
    public float ChromaticAberrationXAxis;
    public float ChromaticAberrationYAxis;

    public float MainBrighten
    {
        get => GetFloat("_MainBrighten");
        set => Set("_MainBrighten", value);
    }
    public float FXTimeSpeed
    {
        get => GetFloat("_FXTimeSpeed");
        set => Set("_FXTimeSpeed", value);
    }
    public float StripeOneVal
    {
        get => GetFloat("_StripeOneVal");
        set => Set("_StripeOneVal", value);
    }
    public Vector4 StripeOneCoord
    {
        get => GetVector("_StripeOneCoord", wholeTexture);
        set => Set("_StripeOneCoord", value);
    }
    public float StripeTwoVal
    {
        get => GetFloat("_StripeTwoVal");
        set => Set("_StripeTwoVal", value);
    }
    public Vector4 StripeTwoCoord
    {
        get => GetVector("_StripeTwoCoord", wholeTexture);
        set => Set("_StripeTwoCoord", value);
    }
    public float StripeAnimZone
    {
        get => GetFloat("_StripeAnimZone");
        set => Set("_StripeAnimZone", value);
    }
    public float StripeAnimphase
    {
        get => GetFloat("_StripeAnimphase");
        set => Set("_StripeAnimphase", value);
    }
    public float DisplacementSnap
    {
        get => GetFloat("_DisplacementSnap");
        set => Set("_DisplacementSnap", value);
    }
    public float DisplacementX
    {
        get => GetFloat("_DisplacementX");
        set => Set("_DisplacementX", value);
    }
    public float DisplacementY
    {
        get => GetFloat("_DisplacementY");
        set => Set("_DisplacementY", value);
    }
    public float WavyAnimzone
    {
        get => GetFloat("_WavyAnimzone");
        set => Set("_WavyAnimzone", value);
    }
    public float WavyFrequency
    {
        get => GetFloat("_WavyFrequency");
        set => Set("_WavyFrequency", value);
    }
    public float WavyAmplitX
    {
        get => GetFloat("_WavyAmplitX");
        set => Set("_WavyAmplitX", value);
    }
    public float WavyAmplitY
    {
        get => GetFloat("_WavyAmplitY");
        set => Set("_WavyAmplitY", value);
    }
    public float ChromaAberrAnimzone
    {
        get => GetFloat("_ChromaAberrAnimzone");
        set => Set("_ChromaAberrAnimzone", value);
    }
    public float ChromaAberrX
    {
        get => GetFloat("_ChromaAberrX");
        set => Set("_ChromaAberrX", value);
    }
    public float ChromaAberrY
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
