namespace Tarq.Mechanism;

/// <summary>One stretch of a runner's way, planned on the offense clock.</summary>
public sealed class RMoveInfo(
    RMoveType moveType,
    MBaseType targetBase,
    Vector3 startPos,
    Vector3 endPos,
    float startTime,
    float duration,
    bool isLookAt
) : InfoBase(RunnerInfoType.Move)
{
    public RMoveType moveType { get; } = moveType;
    public MBaseType targetBase { get; } = targetBase;
    public Vector3 startPos { get; set; } = startPos;

    /// <summary>For a curve, the name of its section, as <see cref="RunSection.asEndPos"/> writes it.</summary>
    public Vector3 endPos { get; set; } = endPos;
    public RunSection section => RunSection.Of(endPos);
    public float startTime { get; } = startTime;

    public float duration { get; } = duration;
    public bool isLookAt { get; } = isLookAt;
    public float ArriveTime => startTime + duration;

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
        $"Move Type : {moveType}, Target Base : {targetBase}, Start Time : {startTime}, Duration : {duration}, End Pos : {endPos}, Look At : {isLookAt}";
}
