/// <summary>A mask that a motion places and sharpens.</summary>
public sealed class GUFX_Comp_Manual : ShaderDriver
{
    Color ColorMask = Color.white;
    Color ColorTail = Color.white;
    public float SubtexPosX;
    public float SubtexPosY;
    public float SubtexRot;
    /// <summary>
    /// Scales, sharpening and brightness start at 1; position, rotation and time start at 0.
    /// </summary>
    float SubtexScaleX = 1;
    float SubtexScaleY = 1;
    float SubtexSharpen = 1;
    float SubtexBright = 1;
    public float TimeShift;

    protected override void OnFrame()
    {
        Set("_SubCol1", ColorMask);
        Set("_VarCol1", ColorTail);
        Set("_SubCont1", SubtexPosX);
        Set("_SubCont2", SubtexPosY);
        // Rotation is number 5, after the two scales, although it is sent before them. Each call
        // sets its own property, so only the names have to match the shader.
        Set("_SubCont5", SubtexRot);
        Set("_SubCont3", SubtexScaleX);
        Set("_SubCont4", SubtexScaleY);
        Set("_VarCont1", SubtexSharpen);
        Set("_VarCont2", SubtexBright);
        Set("_VarCont8", TimeShift);
    }
}
