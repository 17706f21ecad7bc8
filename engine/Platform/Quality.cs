namespace Engine;

/// <summary>How much the drawing may cost: 0 to 2. With less the scene is drawn with fewer pixels.</summary>
public static class Quality
{
    static int chosen = 2;

    public static int level
    {
        get => chosen;
        set
        {
            chosen = value;
            World.Touch();
        }
    }

    /// <summary>Of the window's width and height.</summary>
    internal static float sceneShare => chosen switch { >= 2 => 1, 1 => 0.75f, _ => 0.5f };
}

/// <summary>What is done to the finished picture of the 3D scene.</summary>
public sealed class PostEffects : Component
{
    public bool bloom { get; set; } = true;
    public bool grading { get; set; } = true;
    public bool depthOfField { get; set; } = true;
}
