namespace Bodies;

/// <summary>The colours of a body part, by the numbers of <see cref="Paints"/>, with its lettering, dirt and other properties by name.</summary>
public sealed class BodyMaterial(string name, IReadOnlyDictionary<int, Paint> paints) : ICloneable
{
    public const string backName = "_VarTex4",
        backNumber = "_VarTex2",
        frontNumber = "_VarTex1";

    /// <summary>The print that every wearer has: the club's name or letter.</summary>
    public const string clubPrint = "_MainTex";

    /// <summary>Dirt from a head-first slide in x, from a feet-first slide in y.</summary>
    public const string dirt = "_CharDirtyTBL";

    /// <summary>0 hides the barrel of a bat.</summary>
    public const string vertexMask = "_VertMask";

    readonly Dictionary<string, object> properties = [];

    public string name { get; } = name;
    public IReadOnlyDictionary<int, Paint> paints { get; } = paints;
    public IEnumerable<Print> prints => properties.Values.OfType<Print>();

    /// <summary>Grows with each change.</summary>
    public int version { get; private set; }

    public Vector4 GetVector(string property) => properties.GetValueOrDefault(property) as Vector4? ?? default;

    public float GetFloat(string property, float otherwise) => properties.GetValueOrDefault(property) as float? ?? otherwise;

    /// <summary>Null clears the property.</summary>
    public BodyMaterial Set(string property, object? value)
    {
        if (Equals(properties.GetValueOrDefault(property), value))
            return this;
        if (value == null)
            properties.Remove(property);
        else
            properties[property] = value;
        version++;
        return this;
    }

    public object Clone()
    {
        var copy = new BodyMaterial(name, paints);
        foreach (var (property, value) in properties)
            copy.Set(property, value);
        return copy;
    }

    // Nothing in the game uses this.
    public Print? GetTexture(string property) => properties.GetValueOrDefault(property) as Print;
}
