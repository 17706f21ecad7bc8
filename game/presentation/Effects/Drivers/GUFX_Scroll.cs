/// <summary>A second texture that scrolls.</summary>
public sealed class GUFX_Scroll : TailDriver
{
    Vector4 TailScrollSingleAndDouble = new(1, 1, 0, 0);

    protected override void OnFrame()
    {
        // Keeps TailDriver's own work for the frame, which this override would otherwise replace.
        base.OnFrame();
        Set("_TailScroll", TailScrollSingleAndDouble);
    }
}
