namespace Tarq.Mechanism;

/// <summary>Sets some integer parameters and fires a trigger, once.</summary>
public sealed class DActAnimation(AnimationTriggerDelegate SetTrigger, AnimationParameterDelegate SetParameter) : DAct(D_ACT_TYPE.Animation)
{
    public readonly Dictionary<string, int> Parameter = [];
    public float StartTime;
    public string Trigger = "";

    /// <returns>True in the step in which it fires.</returns>
    public bool Update(float fTime)
    {
        if (Start || !(fTime > StartTime))
            return false;
        foreach (var (name, value) in Parameter)
            SetParameter(name, value);
        SetTrigger(Trigger);
        Start = true;
        return true;
    }
}
