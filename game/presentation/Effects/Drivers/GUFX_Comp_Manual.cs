/// <summary>A mask that a motion places and sharpens.</summary>
public sealed class GUFX_Comp_Manual : ShaderDriver
{
    public Color ColorMask = Color.white;
    public Color ColorTail = Color.white;
    public float SubtexPosX;
    public float SubtexPosY;
    public float SubtexRot;
    public float SubtexScaleX = 1;
    public float SubtexScaleY = 1;
    public float SubtexSharpen = 1;
    public float SubtexBright = 1;
    public float TimeShift;

    public Color SubCol1
    {
        get => GetColor("_SubCol1");
        set => Set("_SubCol1", value);
    }
    public Color VarCol1
    {
        get => GetColor("_VarCol1");
        set => Set("_VarCol1", value);
    }
    public float SubCont1
    {
        get => GetFloat("_SubCont1");
        set => Set("_SubCont1", value);
    }
    public float SubCont2
    {
        get => GetFloat("_SubCont2");
        set => Set("_SubCont2", value);
    }
    public float SubCont5
    {
        get => GetFloat("_SubCont5");
        set => Set("_SubCont5", value);
    }
    public float SubCont3
    {
        get => GetFloat("_SubCont3");
        set => Set("_SubCont3", value);
    }
    public float SubCont4
    {
        get => GetFloat("_SubCont4");
        set => Set("_SubCont4", value);
    }
    public float VarCont1
    {
        get => GetFloat("_VarCont1");
        set => Set("_VarCont1", value);
    }
    public float VarCont2
    {
        get => GetFloat("_VarCont2");
        set => Set("_VarCont2", value);
    }
    public float VarCont8
    {
        get => GetFloat("_VarCont8");
        set => Set("_VarCont8", value);
    }

    protected override void OnFrame()
    {
        SubCol1 = ColorMask;
        VarCol1 = ColorTail;
        SubCont1 = SubtexPosX;
        SubCont2 = SubtexPosY;
        SubCont5 = SubtexRot;
        SubCont3 = SubtexScaleX;
        SubCont4 = SubtexScaleY;
        VarCont1 = SubtexSharpen;
        VarCont2 = SubtexBright;
        VarCont8 = TimeShift;
    }
}
