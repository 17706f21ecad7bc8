/// <summary>A tinted, turned second texture over the picture.</summary>
public sealed class GUFX_Default : TailDriver
{
    Vector4 TailTileAndOffset = new(1, 1, 0, 0);
    public float TailRotation;

    Vector4 TailCoords
    {
        get => GetVector("_TailCoords", default);
        set => Set("_TailCoords", value);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        TailCoords = TailTileAndOffset;
        Set("_TailRotation", TailRotation);
    }
}
