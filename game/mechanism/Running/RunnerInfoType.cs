namespace Tarq.Mechanism;

/// <summary>The kind of a timeline record. Move and Motion also mark their records on the wire.</summary>
public enum RunnerInfoType
{
    None,
    State,
    Move = 50,
    Motion = 75,
}

/// <summary>The shape of a move. RemoveMotionMove only travels: it cancels the other client's last Stop.</summary>
public enum RMoveType
{
    None,
    Accel,
    Linear,
    Curve,
    Stop,
    RemoveMotionMove,
    total,
}

/// <summary>The kind of a motion record. Record is the pose kept for the rewind to the hit.</summary>
public enum RMotionType
{
    None,
    EventMotion,
    ReachMotion,
    Record,
    Remove,
    BatterEvent,
    total,
}
