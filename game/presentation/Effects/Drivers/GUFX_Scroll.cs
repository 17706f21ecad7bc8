/// <summary>A second texture that scrolls.</summary>
public sealed class GUFX_Scroll : TailDriver
{
    Vector4 TailScrollSingleAndDouble = new(1, 1, 0, 0);

    Vector4 TailScroll
    {
        get => GetVector("_TailScroll", wholeTexture);
        set => Set("_TailScroll", value);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        TailScroll = TailScrollSingleAndDouble;
    }
}
