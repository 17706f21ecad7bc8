/// <summary>A blended picture that a motion places.</summary>
public sealed class GMFX_Anim_Manual : ShaderDriver
{
    public float AnimPosX;
    public float AnimPosY;
    public float AnimRotation;
    /// <summary>
    /// These three start at 1, while the public fields start at 0.
    /// </summary>
    float AnimScale = 1;
    float AnimShrpen = 1;
    float AnimBrighten = 1;
    public float AnimFlowtime;

    /// <summary>
    /// Sends all values again each frame, so a change that a motion makes to a field reaches the
    /// shader without a further call.
    /// </summary>
    protected override void OnFrame()
    {
        Set("_BldPosX", AnimPosX);
        Set("_BldPosY", AnimPosY);
        Set("_BldRot", AnimRotation);
        Set("_BldScl", AnimScale);
        Set("_BldSha", AnimShrpen);
        Set("_BldBrt", AnimBrighten);
        Set("_FlowTm", AnimFlowtime);
    }
}
