using Tarq.World;

namespace Parks;

/// <summary>
/// The light of a park and its people through a match. Every row has five times of day: afternoon, evening, dusk, twilight, night.
/// This setter applies those that the environment's lighting record has no field for.
/// </summary>
public sealed class ParkLight : EnvSetter
{
    /// <summary>The sun sinks behind first base, so the shadow of those stands creeps over the field.</summary>
    public const float sunYaw = 118;
    const int times = 5;

    /// <summary>Half innings until it is night: the top of the ninth.</summary>
    const int stepsToNight = 16,
        steps = 18;

    /// <summary>Degrees over the horizon.</summary>
    static readonly float[] sunHeights = [46, 23, 6, 3, 3];

    /// <summary>The one light that casts shadows: the sun by day, then the towers as one.</summary>
    static readonly (float height, float yaw)[] keyLight = [(46, sunYaw), (27, sunYaw), (42, 128), (54, 140), (56, 140)];
    static readonly ColorTable keyColor = new("#C4B898 #D0A470 #B89880 #B0A898 #B8B4A4");
    static readonly ColorTable peopleTint = new("#FFFFFF #FFF0DC #F0E4EC #ECEAF4 #F0F2F8");

    /// <summary>By the names that the shaders have for them; what alpha means stands there.</summary>
    static readonly Dictionary<string, ColorTable> shaderColors = new()
    {
        ["skyHigh"] = new("#4A8BD8 #5672B4 #25275A #121A44 #0C1634"),
        ["skyMiddle"] = new("#7DB4E8 #A595B8 #6B4A78 #272C62 #142248"),
        ["skyLow"] = new("#A9D0F0 #EDB595 #C9786F #54447C #20305C"),
        ["haze"] = new("#A9C6E060 #D2A99C60 #6A4C7860 #30305E60 #1E2A5460"),
        ["land"] = new("#4F748800 #5A567420 #1E1E42D0 #111630FF #090F20FF"),
        ["cloud"] = new("#FFFFFF00 #FFE0C400 #D98C8A30 #5F4F84B0 #27335CFF"),
        ["floodLight"] = new("#00000000 #0C0C0830 #74725AFF #A2A088FF #BEC0ACFF"),
    };

    static readonly Tarq.World.Lighting clearSky = new()
    {
        weather = "Clear",
        lightColorTable = new("#666040 #6C5024 #140800 #000000 #000000"),
        skybaseColorTable = new("#2A62B8 #27478F #0C1530 #080F26 #070D22"),
        skylineColorTable = new("#D5E8F2 #FFD9A0 #E9A27A #A0647A #36426E"),
        stadiumAmbientColorTable = new("#B0B8CC #A8A0BC #605C8C #444A74 #363E60"),
        characterAmbientColorTable = new("#8890A8 #8884A4 #847EA4 #7C80A4 #7880A0"),
        characterShadowMeshColorTable = new("#10203880 #1C183878 #14102C68 #0C102868 #080C2070"),
    };

    /// <summary>Gives a park its sun, its setters and a time step for each half inning.</summary>
    internal static void Install(GameObject park)
    {
        var shape = new EnvKey(0, 0, 0, times, 0);
        var sun = new GameObject("Sun", park.transform);
        sun.AddComponent<Light>();
        sun.AddComponent<ParkLight>();
        sun.AddComponent<Environment_LightingSetter>().Weathers.Add(clearSky);
        var turn = sun.AddComponent<Environment_RotationSetter>();
        // The colours change at the cut to the next half inning, and the shadows must go with them.
        turn.changeImmediately = true;
        turn.table.Build(shape, null);
        foreach (var entry in turn.table.datas)
            entry.value = Angles.ToRotation(new(keyLight[entry.time].height, keyLight[entry.time].yaw + 180, 0));

        if (park.Find(ParkMeshes.nightLights)?.AddComponent<Environment_ActiveSetter>() is { } stars)
        {
            stars.table.Build(shape, null);
            stars.table.datas[0].inactive = true;
        }

        var setting = park.AddComponent<Environment_EnvSetting>().setting;
        setting.cfgKey = shape;
        for (int step = 0; step < steps; step++)
            setting.timeSteps.Add(new() { keyTime = (times - 1) * Math.Min(1, (float)step / stepsToNight) });
        setting.Search(park);
        setting.Apply(0, 0, true);
    }

    public override void Setting(EnvKey key)
    {
        float time = key.timeOfDay;
        foreach (var (name, colors) in shaderColors)
            Shader.SetGlobal(name, colors.Evaluate(time));

        int before = Math.Min((int)(time * (times - 1)), times - 2);
        float height = float.Lerp(sunHeights[before], sunHeights[before + 1], time * (times - 1) - before);
        var (sin, cos) = MathF.SinCos(height * Angles.toRadians);
        Shader.SetGlobal("toSun", new Vector4(ParkPlan.Toward(sunYaw) * cos + Vector3.UnitY * sin, sin / cos));

        GetComponent<Light>()!.color = keyColor.Evaluate(time);
        Engine.Lighting.ambient = clearSky.characterAmbientColorTable.Evaluate(time);
        Engine.Lighting.shadow = clearSky.characterShadowMeshColorTable.Evaluate(time);
        Painting.tint = peopleTint.Evaluate(time);
    }

    /// <summary>People on other screens stand in plain light.</summary>
    protected override void OnDestroyed() => Painting.tint = Color.white;
}
