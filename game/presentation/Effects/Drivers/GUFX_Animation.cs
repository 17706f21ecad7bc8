/// <summary>A mask and a second texture, moved by a motion.</summary>
public sealed class GUFX_Animation : ShaderDriver
{
    Color SubMaskTint = Color.white;
    /// <summary>
    /// All four parts are zero until something writes them, as with TailOffsetAndScale.
    /// </summary>
    public Vector4 SubMaskOffsetAndScale;
    Color TailTint = Color.white;
    float TailBrighten = 1;
    public Vector4 TailOffsetAndScale;
    public float TailRotate;
    public float FlowAnimationTime;

    protected override void OnFrame()
    {
        Set("_SubCol1", SubMaskTint);
        Set("_SubVect1", SubMaskOffsetAndScale);
        Set("_VarCol1", TailTint);
        // The property numbers do not follow the order of the fields: brightness goes to _VarCont3
        // and rotation to _VarCont2.
        Set("_VarCont3", TailBrighten);
        Set("_VarVect1", TailOffsetAndScale);
        Set("_VarCont2", TailRotate);
        Set("_WayCont1", FlowAnimationTime);
    }
}
