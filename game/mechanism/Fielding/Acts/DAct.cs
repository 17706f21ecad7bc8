namespace Tarq.Mechanism;

public enum D_ACT_TYPE
{
    /// <summary>As a filter: every kind.</summary>
    None,
    Animation,
    Move,
    Rotation,
    RotationToBall,
    StandTurn,
    WalkAround,
    HeadLook,
    CatchWalk,
    Parameter,
}

public delegate void AnimationTriggerDelegate(string trigger);
public delegate void AnimationParameterDelegate(string name, int value);
public delegate void AnimationParameterDelegateBool(string name, bool value);
public delegate void AnimationParameterDelegateFloat(string name, float value);
public delegate Vector3 GetPositionDelegate();
public delegate void SetPositionDelegate(Vector3 position);

/// <summary>One thing that a fielder does at a time on the defense clock.</summary>
public abstract class DAct(D_ACT_TYPE type)
{
    public readonly D_ACT_TYPE type = type;

    /// <summary>The act has begun.</summary>
    public bool Start { get; protected set; }

    /// <summary>The act is over and is no longer stepped.</summary>
    public bool End { get; set; }
}
