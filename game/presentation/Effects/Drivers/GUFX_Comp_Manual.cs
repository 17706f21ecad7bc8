/// <summary>A mask that a motion places and sharpens.</summary>
public sealed class GUFX_Comp_Manual : ShaderDriver
{
    Color ColorMask = Color.white;
    Color ColorTail = Color.white;
    public float SubtexPosX;
    public float SubtexPosY;
    public float SubtexRot;
    float SubtexScaleX = 1;
    float SubtexScaleY = 1;
    float SubtexSharpen = 1;
    float SubtexBright = 1;
    public float TimeShift;

    Color SubCol1
    {
        get => GetColor("_SubCol1");
        set => Set("_SubCol1", value);
    }
    Color VarCol1
    {
        get => GetColor("_VarCol1");
        set => Set("_VarCol1", value);
    }
    float SubCont1
    {
        get => GetFloat("_SubCont1");
        set => Set("_SubCont1", value);
    }
    float SubCont2
    {
        get => GetFloat("_SubCont2");
        set => Set("_SubCont2", value);
    }
    float SubCont5
    {
        get => GetFloat("_SubCont5");
        set => Set("_SubCont5", value);
    }
    float SubCont3
    {
        get => GetFloat("_SubCont3");
        set => Set("_SubCont3", value);
    }
    float SubCont4
    {
        get => GetFloat("_SubCont4");
        set => Set("_SubCont4", value);
    }
    float VarCont1
    {
        get => GetFloat("_VarCont1");
        set => Set("_VarCont1", value);
    }
    float VarCont2
    {
        get => GetFloat("_VarCont2");
        set => Set("_VarCont2", value);
    }
    float VarCont8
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
