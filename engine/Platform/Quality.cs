namespace Engine;

/// <summary>How much the drawing may cost: 0 to 2.</summary>
public static class Quality
{
    public static int level { get; set; } = 2;
}

/// <summary>What is done to the finished picture of the 3D scene.</summary>
public sealed class PostEffects : Component
{
    public bool bloom { get; set; } = true;
    public bool grading { get; set; } = true;
    public bool depthOfField { get; set; } = true;
}
