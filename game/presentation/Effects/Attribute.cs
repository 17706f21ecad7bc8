/// <summary>What a surface of the stadium is made of.</summary>
public enum MeshAttribute
{
    NN_Normal,
    IR_WireMesh,
    HD_Cement,
    FS_Fence,
    WB_Web,
    MD_Mound,
    HR_HomerunChecker,
    HD_Stand,
    OT_Stadium,
    TG_Target,

    /// <summary>Also stands for no contact.</summary>
    Max,
}

/// <summary>The tag of a stadium collider: tells the ball what it has hit.</summary>
public sealed class Attribute : Component
{
    public MeshAttribute m_MeshAttrib;
    public int targetID;
}
