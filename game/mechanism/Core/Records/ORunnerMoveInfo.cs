namespace Tarq.Mechanism;

/// <summary>A runner's next move, for the other client.</summary>
public struct ORunnerMoveInfo
{
    public E_PLAYER_POSITION runnerRole;
    public byte moveType;
    public MBaseType targetBase;
    public float startTime;

    /// <summary>Counted from the start.</summary>
    public float endTime;
    public Vector3 endPos;
    public bool isLookAt;

    public override readonly string ToString() =>
        $"{runnerRole} :: Target Base : {targetBase}, Start : {startTime}, End : {endTime}, End Position : {endPos}";
}
