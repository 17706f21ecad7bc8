using static Tarq.Mechanism.RecordFields;

namespace Tarq.Mechanism;

/// <summary>A runner's next move, from the other client.</summary>
public struct RunnerMoveEvent
{
    public E_PLAYER_POSITION playerRole;
    public RMoveType moveType;
    public MBaseType targetBase;
    public float startTime;

    /// <summary>The arrival, on the offense clock.</summary>
    public float endTime;
    public Vector3 endPos;
    public bool isLookAt;

    public readonly bool IsValid =>
        IsBatterOrRunner(playerRole)
        && Enum.IsDefined(moveType)
        && Enum.IsDefined(targetBase)
        && ArePlausible(startTime, endTime, endPos.X, endPos.Y, endPos.Z);
}
