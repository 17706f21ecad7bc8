/// <summary>A mask and a second texture, moved by a motion.</summary>
public sealed class GUFX_Animation : ShaderDriver
{
    public Color SubMaskTint = Color.white;
    public Vector4 SubMaskOffsetAndScale;
    public Color TailTint = Color.white;
    public float TailBrighten = 1;
    public Vector4 TailOffsetAndScale;
    public float TailRotate;
    public float FlowAnimationTime;

    public Color SubCol1
    {
        get => GetColor("_SubCol1");
        set => Set("_SubCol1", value);
    }
    public Vector4 SubVect1
    {
        get => GetVector("_SubVect1", default);
        set => Set("_SubVect1", value);
    }
    public Color VarCol1
    {
        get => GetColor("_VarCol1");
        set => Set("_VarCol1", value);
    }
    public float VarCont3
    {
        get => GetFloat("_VarCont3");
        set => Set("_VarCont3", value);
    }
    public Vector4 VarVect1
    {
        get => GetVector("_VarVect1", default);
        set => Set("_VarVect1", value);
    }
    public float VarCont2
    {
        get => GetFloat("_VarCont2");
        set => Set("_VarCont2", value);
    }
    public float WayCont1
    {
        get => GetFloat("_WayCont1");
        set => Set("_WayCont1", value);
    }

    protected override void OnFrame()
    {
        SubCol1 = SubMaskTint;
        SubVect1 = SubMaskOffsetAndScale;
        VarCol1 = TailTint;
        VarCont3 = TailBrighten;
        VarVect1 = TailOffsetAndScale;
        VarCont2 = TailRotate;
        WayCont1 = FlowAnimationTime;
    }
}
