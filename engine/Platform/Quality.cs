namespace Engine;

/// <summary>Rendering quality settings.</summary>
public static class Quality
{
    /// <summary>0 to 2. With less the scene is drawn with fewer pixels.</summary>
    public static int level
    {
        get;
        set
        {
            field = value;
            World.Touch();
        }
    } = 2;
    public static bool hasShadows
    {
        get;
        set
        {
            field = value;
            World.Touch();
        }
    } = true;

    /// <summary>Of the window's width and height.</summary>
    internal static float sceneShare =>
        level switch
        {
            >= 2 => 1,
            1 => 0.75f,
            _ => 0.5f,
        };
}

/// <summary>Post-processing of the 3D scene: bloom and colour grading.</summary>
public sealed class PostEffects : Component
{
    static readonly List<PostEffects> shown = [];

    public bool bloom
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = true;
    public bool grading
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = true;

    /// <summary>Stored, but depth of field is not rendered.</summary>
    public bool depthOfField { get; set; } = true;

    public float aperture { get; set; } = 5.6f;
    public float focalLength { get; set; } = 50;
    public float focusDistance { get; set; } = 10;

    internal static bool hasBloom => shown.Exists(static e => e.bloom);
    internal static bool hasGrading => shown.Exists(static e => e.grading);

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled() => shown.Remove(this);
}
