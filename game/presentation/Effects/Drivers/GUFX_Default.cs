/// <summary>A tinted, turned second texture over the picture.</summary>
public sealed class GUFX_Default : TailDriver
{
    Vector4 TailTileAndOffset = new(1, 1, 0, 0);
    public float TailRotation;

    protected override void OnFrame()
    {
        base.OnFrame();
        Set("_TailCoords", TailTileAndOffset);
        Set("_TailRotation", TailRotation);
    }
}
