/*
 * Sets the glow of a material by the weather in the environment's key. The weather is an index
 * into Weathers, and one beyond the list changes nothing.
 */
namespace Tarq.World;

/// <summary>How a surface glows in one weather.</summary>
public sealed class Emission
{
    public string weather = "";
    Vector2 EmissionMixeTable = new(0, 1),
        EmissionTimeTable = new(0, 1);

    /// <summary>
    /// X and Y hold the mix pair, Z and W the time pair.
    /// </summary>
    Vector4 emissionTable => new(EmissionMixeTable, EmissionTimeTable.X, EmissionTimeTable.Y);

    public bool Apply(Material? mtrl)
    {
        mtrl?.Set("_EmissionTBL", emissionTable);
        return mtrl != null;
    }
}

/// <summary>Gives its object's material the glow of the weather.</summary>
public sealed class Environment_EmissionSetter : EnvSetter
{
    readonly List<Emission> Weathers = [];
    Material? mtrl;
    int weather;

    protected override void OnStart() => SetMtrl(true);

    void SetMtrl(bool force)
    {
        // Without a renderer or material this only logs, and Apply later does nothing.
        if ((mtrl == null || force) && (mtrl = GetComponent<MeshRenderer>()?.material) == null)
            Log.Error("Emission : Material find failed! : {0}", name);
    }

    public override void Setting(EnvKey key) => Apply(key.weather);

    void Apply(int weather) => Weathers.ElementAtOrDefault(this.weather = weather)?.Apply(mtrl);
}
