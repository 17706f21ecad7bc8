/// <summary>A mask and a second texture, moved by a motion.</summary>
public sealed class GUFX_Animation : ShaderDriver
{
    Color SubMaskTint = Color.white;
    public Vector4 SubMaskOffsetAndScale;
    Color TailTint = Color.white;
    float TailBrighten = 1;
    public Vector4 TailOffsetAndScale;
    public float TailRotate;
    public float FlowAnimationTime;

    Color SubCol1
    {
        get => GetColor("_SubCol1");
        set => Set("_SubCol1", value);
    }
    Vector4 SubVect1
    {
        get => GetVector("_SubVect1", default);
        set => Set("_SubVect1", value);
    }
    Color VarCol1
    {
        get => GetColor("_VarCol1");
        set => Set("_VarCol1", value);
    }
    float VarCont3
    {
        get => GetFloat("_VarCont3");
        set => Set("_VarCont3", value);
    }
    Vector4 VarVect1
    {
        get => GetVector("_VarVect1", default);
        set => Set("_VarVect1", value);
    }
    float VarCont2
    {
        get => GetFloat("_VarCont2");
        set => Set("_VarCont2", value);
    }
    float WayCont1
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
