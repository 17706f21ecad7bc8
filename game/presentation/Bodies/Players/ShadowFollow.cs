/// <summary>Keeps a shadow on the ground under its target.</summary>
public sealed class ShadowFollow : Component
{
    public Transform? TargetTransform;

    protected override void OnLateFrame()
    {
        if (TargetTransform != null)
            transform.position = TargetTransform.position with { Y = PlayerObject.Shadow.planeHeight };
    }
}
