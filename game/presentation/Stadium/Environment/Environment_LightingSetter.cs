/*
 * Pushes the look of one weather into the global shader values. Environment_LightingSetter keeps a
 * list of Lighting records, and the weather number of a key picks one by its place in that list.
 * The record's Apply then evaluates its colour tables at the key's time of day and sends them out
 * with its fixed settings. Shader globals belong to no single object, so whichever record was
 * applied last decides what the shaders see. Nothing here blends one weather into the next.
 */
namespace Tarq.World;

/// <summary>
/// The global shader values of one weather; colours follow the time of day. The shaders read only the colours of light, sky base, sky line
/// and the stadium's ambient. The rest of a park's light is in <see cref="Parks.ParkLight"/>.
/// </summary>
public sealed class Lighting
{
    /// <summary>
    /// The setter does not look at this text. It picks a record by its index in Weathers, so
    /// renaming a weather leaves its number as it was.
    /// </summary>
    public string weather = "";
    public ColorTable lightColorTable = new();
    public ColorTable skybaseColorTable = new();
    public ColorTable skylineColorTable = new();
    /// <summary>
    /// This and the other private vectors and floats are only read by Apply, so within this class
    /// they keep the values given here.
    /// </summary>
    Vector2 skylineFillTime = new(0, 1);
    Vector2 skylineFillUp = new(0, 0);
    Vector2 skylineHeight = new(0.1f, 0.1f);
    Vector2 skylineSharpen = new(0.1f, 0.1f);
    Vector2 stadiumLightingTime = new(0, 1);
    Vector2 stadiumLightIntensity = new(1, 1);
    float stadiumShadowRemovalTime = 1;
    Vector2 stadiumShadowAttenuation = new(1, 0.5f);
    Vector2 stadiumLightmapInterpolate = new(0, 1);
    public ColorTable stadiumAmbientColorTable = new();
    Vector2 stadiumAmbientCorrection = new(1, 1);
    Vector2 stadiumIBLHeight = new(0, 1);
    Vector2 stadiumIBLStrength = new(1, 1);
    ColorTable stadiumShadowMeshColorTable = new();
    Vector2 characterLightingTime = new(0, 1);
    Vector2 characterLightIntensity = new(1, 1);
    Vector2 characterLuminaceAmount = new(1, 1);
    Vector2 characterShadowAttenuation = new(1, 0.5f);
    Vector2 characterSpotlightTime = new(0, 1);
    /// <summary>
    /// The one Vector4 among the settings. It bypasses Set, which takes two components at most and
    /// would leave z and w at zero, while w is 1 here.
    /// </summary>
    Vector4 characterSpotlightDirection = new(0.5f, 0.5f, 0, 1);
    Vector2 characterSpotlightStrength = new(0, 1);
    public ColorTable characterAmbientColorTable = new();
    Vector2 characterAmbientCorrection = new(1, 1);
    Vector2 characterAmbientShadow = new(1, 1);
    Vector2 characterAOAttenuation = new(0, 0);
    Vector2 characterGIHeight = new(0, 10);
    float characterGICurved = 1;
    Vector2 characterGIStrength = new(1, 0);
    Vector2 characterIBLHeight = new(0, 1);
    Vector2 characterIBLStrength = new(1, 1);
    Vector2 characterSSSStrength = new(1, 0);
    Color characterDirtyColor = Color.clear;
    public ColorTable characterShadowMeshColorTable = new();
    ColorTable effectColorTable = new();
    Vector2 characterLightingTimeBefore = new(0, 1);
    Vector2 characterLightIntensityBefore = new(1, 1);
    Vector2 characterFakeLitAndGISetBefore = new(1, 1);
    Vector2 characterAmbientCorrectionBefore = new(1, 0);
    Vector2 characterReflectCorrectionBefore = new(1, 1);
    Vector2 characterReflectYAxisDarkenessBefore = new(0.2f, 0.2f);
    Vector2 characterSSSStrengthBefore = new(1, 0);
    Vector2 characterShadowAttenuationBefore = new(1, 0.5f);

    /// <summary>
    /// Sends all tables and settings on each call, so nothing of a weather applied earlier is left
    /// among these globals. A field added above reaches the shaders only if it gets a line here
    /// too.
    /// </summary>
    public void Apply(float timeOfDay)
    {
        // The time itself goes out unclamped: 0.25 arrives as (0.25, 0, 0, 0).
        Set("_LTBlend", timeOfDay);
        // Tables are evaluated here and not in the shader, which receives one finished colour.
        // When the time of day moves on, Apply must therefore run again for the colours to follow.
        Shader.SetGlobal("_ELVLightColor", lightColorTable.Evaluate(timeOfDay));
        Shader.SetGlobal("_ELVSkyBaseColor", skybaseColorTable.Evaluate(timeOfDay));
        Shader.SetGlobal("_ELVSkyLineColor", skylineColorTable.Evaluate(timeOfDay));
        Set("_SkylineTime", skylineFillTime);
        Set("_SkylineFillup", skylineFillUp);
        Set("_SkylineHeight", skylineHeight);
        Set("_SkylineSharpen", skylineSharpen);
        Set("_StadiumLightTime", stadiumLightingTime);
        Set("_ELVLightStrengthBG", stadiumLightIntensity);
        Set("_StadiumShadowRemove", stadiumShadowRemovalTime);
        Set("_StadiumShadowAtten", stadiumShadowAttenuation);
        Set("_StadiumLMInterpolate", stadiumLightmapInterpolate);
        Shader.SetGlobal("_ELVAmbientColor", stadiumAmbientColorTable.Evaluate(timeOfDay));
        Set("_StadiumAmbientCorrect", stadiumAmbientCorrection);
        Set("_StadiumIndirSpecHeight", stadiumIBLHeight);
        Set("_StadiumIndirSpecAmount", stadiumIBLStrength);
        Shader.SetGlobal("_ELVShadowMeshBG", stadiumShadowMeshColorTable.Evaluate(timeOfDay));
        Set("_CharLightTime", characterLightingTime);
        Set("_CharLightAmount", characterLightIntensity);
        Set("_CharLuminanceAmount", characterLuminaceAmount);
        Set("_CharShadowAtten", characterShadowAttenuation);
        Set("_CharFixeLightTime", characterSpotlightTime);
        Shader.SetGlobal("_CharFixeLightDir", characterSpotlightDirection);
        Set("_CharFixeLightStr", characterSpotlightStrength);
        Shader.SetGlobal("_CharAmbientColor", characterAmbientColorTable.Evaluate(timeOfDay));
        Set("_CharAmbientCorrect", characterAmbientCorrection);
        Set("_CharAmbientShadow", characterAmbientShadow);
        Set("_CharAOMapAtten", characterAOAttenuation);
        Set("_GIHeight", characterGIHeight);
        Set("_GICurve", characterGICurved);
        Set("_CharIndirDiffAmount", characterGIStrength);
        Set("_CharIndirSpecHeight", characterIBLHeight);
        Set("_CharIndirSpecAmount", characterIBLStrength);
        Set("_CharScatterAmount", characterSSSStrength);
        Shader.SetGlobal("_CharDirtyCol", characterDirtyColor);
        Shader.SetGlobal("_ELVShadowMeshCH", characterShadowMeshColorTable.Evaluate(timeOfDay));
        Shader.SetGlobal("_EffectColorTBL", effectColorTable.Evaluate(timeOfDay));
        Set("_CharacterLightTimeBF", characterLightingTimeBefore);
        Set("_ELVLightStrengthBF", characterLightIntensityBefore);
        Set("_CustomLambertBF", characterFakeLitAndGISetBefore);
        Set("_CharacterAmbientCorrectBF", characterAmbientCorrectionBefore);
        Set("_CharacterReflectCorrectBF", characterReflectCorrectionBefore);
        Set("_CharacterReflectYAxisDarkenBF", characterReflectYAxisDarkenessBefore);
        Set("_CharacterScatterStrengthBF", characterSSSStrengthBefore);
        Set("_CharacterShadowAttenBF", characterShadowAttenuationBefore);
    }

    /// <summary>
    /// Widens a single number to a pair, so that floats and pairs take the same path: 1 becomes (1,
    /// 0) and is sent as (1, 0, 0, 0).
    /// </summary>
    static void Set(string name, float value) => Set(name, new Vector2(value, 0));

    /// <summary>
    /// Pads a pair with zeros because the global is set as four components: (1, 0.5) is sent as (1,
    /// 0.5, 0, 0).
    /// </summary>
    static void Set(string name, Vector2 value) => Shader.SetGlobal(name, new Vector4(value, 0, 0));
}

/// <summary>Lights the scene for the weather and the time of day, always at once.</summary>
public sealed class Environment_LightingSetter : EnvSetter
{
    /// <summary>
    /// The order carries meaning, as the index is the weather number in a key. Inserting or sorting
    /// records changes which weather each key shows. The list starts empty, and until it is filled
    /// no key has any effect.
    /// </summary>
    public readonly List<Lighting> Weathers = [];
    int weather;
    float timeOfDay;

    public override void Setting(EnvKey key) => Apply(key.weather, key.timeOfDay);

    void Apply(int weather, float timeOfDay)
    {
        (this.weather, this.timeOfDay) = (weather, timeOfDay);
        // A number outside the list, negative ones included, gives null and skips the call, so the
        // globals keep their last values. With three records, weather 3 or -1 changes nothing.
        Weathers.ElementAtOrDefault(weather)?.Apply(timeOfDay);
    }
}
