/// <summary>A blended picture that a motion places.</summary>
public sealed class GMFX_Anim_Manual : ShaderDriver
{
    public float AnimPosX;
    public float AnimPosY;
    public float AnimRotation;
    float AnimScale = 1;
    float AnimShrpen = 1;
    float AnimBrighten = 1;
    public float AnimFlowtime;

    float BldPosX
    {
        get => GetFloat("_BldPosX");
        set => Set("_BldPosX", value);
    }
    float BldPosY
    {
        get => GetFloat("_BldPosY");
        set => Set("_BldPosY", value);
    }
    float BldRot
    {
        get => GetFloat("_BldRot");
        set => Set("_BldRot", value);
    }
    float BldScl
    {
        get => GetFloat("_BldScl");
        set => Set("_BldScl", value);
    }
    float BldSha
    {
        get => GetFloat("_BldSha");
        set => Set("_BldSha", value);
    }
    float BldBrt
    {
        get => GetFloat("_BldBrt");
        set => Set("_BldBrt", value);
    }
    float FlowTm
    {
        get => GetFloat("_FlowTm");
        set => Set("_FlowTm", value);
    }

    protected override void OnFrame()
    {
        BldPosX = AnimPosX;
        BldPosY = AnimPosY;
        BldRot = AnimRotation;
        BldScl = AnimScale;
        BldSha = AnimShrpen;
        BldBrt = AnimBrighten;
        FlowTm = AnimFlowtime;
    }
}
