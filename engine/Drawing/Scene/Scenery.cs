namespace Engine;

/// <summary>
/// A mesh with a shader of the game's own. Solid scenery is drawn before all other meshes, transparent scenery after
/// the solid ones and their shadows; each kind in its <see cref="order"/>, whatever the distance.
/// </summary>
public sealed class Scenery : MeshRenderer
{
    internal static new readonly List<Scenery> shown = [];

    public Shader? shader { get; set; }
    public int order { get; set; }

    /// <summary>Its shader writes into alpha how much light a shadow leaves. Shadows then fall on nothing else.</summary>
    public bool takesShadows { get; set; }

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled() => shown.Remove(this);
}
