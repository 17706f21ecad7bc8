namespace Tarq.Mechanism;

/// <summary>One stretch of a runner's way, planned on the offense clock.</summary>
public sealed class RMoveInfo(
    RMoveType moveType,
    MBaseType targetBase,
    Vector3 startPos,
    Vector3 endPos,
    float startTime,
    float endTime,
    bool isLookAt
) : InfoBase(RunnerInfoType.Move)
{
    public RMoveType moveType { get; } = moveType;
    public MBaseType targetBase { get; } = targetBase;
    public Vector3 startPos { get; set; } = startPos;

    /// <summary>A curve names its section here instead: path type, standard base, section start base.</summary>
    public Vector3 endPos { get; set; } = endPos;
    public float startTime { get; } = startTime;

    /// <summary>The duration, not a clock time.</summary>
    public float endTime { get; } = endTime;
    public bool isLookAt { get; } = isLookAt;
    public float ArriveTime => startTime + endTime;

    /// <summary>From the other client's record, which carries the time of arrival.</summary>
    public RMoveInfo(RunnerMoveEvent packet, Vector3 startPos)
        : this(
            packet.moveType,
            packet.targetBase,
            startPos,
            packet.endPos,
            packet.startTime,
            packet.endTime - packet.startTime,
            packet.isLookAt
        ) { }

    /// <summary>Standing still from a time on; a time of 0 or less means now.</summary>
    public static RMoveInfo StopMove(Vector3 pos, float stopTime, MBaseType targetBase) =>
        new(RMoveType.Stop, targetBase, pos, pos, stopTime > 0 ? stopTime : OffenseManager.Now, 0, false);

    public override string ToString() =>
        $"Move Type : {moveType}, Target Base : {targetBase}, Start Time : {startTime}, End Time : {endTime}, End Pos : {endPos}, Look At : {isLookAt}";
}
