/// <summary>Turns the ball's seams while it flies.</summary>
public sealed class BallSpin : Component
{
    /// <summary>Degrees a second: far slower than a real ball, whose seams would only flicker.</summary>
    const float rate = 1100;

    static readonly Vector3 axis = Vector3.Normalize(new(1, 0.25f, 0.15f));

    public bool isPlaying;

    protected override void OnFrame()
    {
        if (isPlaying)
            transform.localRotation = Quaternion.Normalize(
                Quaternion.CreateFromAxisAngle(axis, rate * Angles.toRadians * Clock.delta) * transform.localRotation
            );
    }
}
