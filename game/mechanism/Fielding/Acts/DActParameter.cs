namespace Tarq.Mechanism;

/// <summary>Sets a float parameter at its start time, and may ease toward the value until then.</summary>
public sealed class DActParameter(AnimationParameterDelegateFloat SetParameter) : DAct(D_ACT_TYPE.Parameter)
{
    public float StartTime;
    public string Parameter = "";
    public float ParameterValue;
    public bool Lerp;

    /// <summary>When the parameter was last written, and with what.</summary>
    public float LerpTime,
        BeforeLerpValue;

    public bool Update(float fTime)
    {
        if (Start)
            return false;
        if (fTime > StartTime)
        {
            SetParameter(Parameter, ParameterValue);
            Start = true;
            return true;
        }
        if (Lerp)
        {
            BeforeLerpValue = Vec.Lerp(BeforeLerpValue, ParameterValue, (fTime - LerpTime) / (StartTime - LerpTime));
            LerpTime = fTime;
            SetParameter(Parameter, BeforeLerpValue);
        }
        return false;
    }
}
