using Net;

namespace Tarq.Mechanism;

/// <summary>The one layout in which a runner's states, moves and motions travel. The second byte tells them apart.</summary>
public struct OChangeToBaseInfo : IFields
{
    /// <summary>In <see cref="runState"/>. Anything below a move is the run direction of a state.</summary>
    public const byte MoveMark = (byte)RunnerInfoType.Move,
        MotionMark = (byte)RunnerInfoType.Motion;

    /// <summary>The state of a runner who holds with too long a lead.</summary>
    public const RunnerState OverLeadingHold = RunnerState.total;

    // A move's byte is its base, plus ten times its type, plus a hundred when the runner doesn't look ahead.
    const int MoveTypeUnit = 10,
        NotLooking = 100;

    public E_PLAYER_POSITION runnerRole;
    public Vector3 runnerPos;
    public byte runState;
    public byte targetBase;
    public float eventTime;
    public float endTime;

    public void Fields(Wire w) =>
        w.Runner(ref runnerRole).Byte(ref runState).Point(ref runnerPos).Byte(ref targetBase).Float(ref eventTime).Float(ref endTime);

    public static OChangeToBaseInfo From(ORunnerStateInfo state, bool overLeading) =>
        new()
        {
            runnerRole = state.runnerRole,
            runState = state.runDirection,
            targetBase = overLeading && state.runnerState == (byte)RunnerState.Hold ? (byte)OverLeadingHold : state.runnerState,
            eventTime = state.enterTime,
            endTime = state.exitTime,
        };

    public static OChangeToBaseInfo From(ORunnerMoveInfo move) =>
        new()
        {
            runnerRole = move.runnerRole,
            runState = MoveMark,
            runnerPos = move.endPos,
            targetBase = (byte)((int)move.targetBase + MoveTypeUnit * move.moveType + (move.isLookAt ? 0 : NotLooking)),
            eventTime = move.startTime,
            endTime = move.startTime + move.endTime,
        };

    public static OChangeToBaseInfo From(ORunnerMotionInfo motion) =>
        new()
        {
            runnerRole = motion.runnerRole,
            runState = MotionMark,
            runnerPos = new(motion.playTime, motion.param1, motion.param2),
            targetBase = motion.motionType,
        };

    public readonly RunnerStateEvent AsState() =>
        new()
        {
            playerRole = runnerRole,
            state = (RunnerState)targetBase,
            enterTime = eventTime,
            exitTime = endTime,
        };

    public readonly RunnerMoveEvent AsMove() =>
        new()
        {
            playerRole = runnerRole,
            moveType = (RMoveType)(targetBase % NotLooking / MoveTypeUnit),
            targetBase = (MBaseType)(targetBase % MoveTypeUnit),
            startTime = eventTime,
            endTime = endTime,
            endPos = runnerPos,
            isLookAt = targetBase < NotLooking,
        };

    public readonly RunnerMotionEvent AsMotion() =>
        new()
        {
            playerRole = runnerRole,
            motionType = (RMotionType)targetBase,
            playTime = runnerPos.X,
            param = (int)runnerPos.Y,
            detail = (int)runnerPos.Z,
        };

    // Nothing in the game uses this.
    /// <summary>Not sent.</summary>
    public byte pathStartBase;
}
