/*
 * Defines the rows that clients exchange during a live match: runner and pitch orders, swings,
 * fielding plans, calls and raw play engine records. One Fields method serves both directions,
 * since the Wire either reads into the refs or writes from them, so the order of its calls is the
 * message format. Reading does not judge the values: the orders, the swing and the throw end have
 * a separate isValid, built on LiveLimits, to be asked before their values are used. CatchPlanRow
 * and PlayRecord convert between the play engine's data and the wire.
 */
using Match;
using Tarq.Mechanism;

namespace Net;

/// <summary>The largest numbers that a client may send. With larger ones the other client's ball or bodies would never come to rest.</summary>
static class LiveLimits
{
    public const float metres = 200,
        degrees = 360,
        force = 20_000,
        seconds = 60;

    /// <summary>
    /// The limit itself is allowed and the sign is ignored. No numbers at all count as within.
    /// </summary>
    public static bool AreWithin(float limit, params ReadOnlySpan<float> numbers)
    {
        // The negated comparison also refuses NaN, for which every comparison is false; writing it
        // as greater than the limit would let NaN through.
        foreach (float number in numbers)
            if (!(MathF.Abs(number) <= limit))
                return false;
        return true;
    }
}

/// <summary>What the runners mean to do on the coming pitch, from first base on.</summary>
public sealed class RunnerOrders : IFields
{
    /// <summary>Added to a steal choice in a lead code.</summary>
    public const int overLead = 10;

    /// <summary>
    /// Index 0 is the runner on first base. The lengths of both arrays are part of the format, as
    /// Fields loops over them and sends no count.
    /// </summary>
    public float[] stealDelays = new float[3];
    public int[] leadCodes = new int[3];

    /// <summary>
    /// A lead code is a steal choice, plus 10 for an over-lead. So 12 is choice 2 with an
    /// over-lead, while 20 is refused by the first test and a choice past DelayedSteal by the
    /// second.
    /// </summary>
    public bool isValid =>
        LiveLimits.AreWithin(LiveLimits.seconds, stealDelays)
        && leadCodes.All(static code => code < 2 * overLead && code % overLead <= (int)RunnerLeadState.DelayedSteal);

    /// <summary>
    /// The remainder drops the over-lead part: 12 and 2 both give choice 2.
    /// </summary>
    public RunnerLeadState StealType(int runner) => (RunnerLeadState)(leadCodes[runner] % overLead);

    public void Fields(Wire w)
    {
        // All three delays go before the three codes, not in pairs by runner.
        for (int i = 0; i < stealDelays.Length; i++)
            w.Float(ref stealDelays[i]);
        for (int i = 0; i < leadCodes.Length; i++)
            w.Byte(ref leadCodes[i]);
    }
}

/// <summary>The fielding side's choice: a pitch, an intentional walk or a pick-off throw.</summary>
public sealed class PitchOrder
{
    /// <summary>In seconds. The fastest pitches take 0.6.</summary>
    const float shortestFlight = 0.4f,
        longestFlight = 5,
        farthestTarget = 5;

    public int pitchTID;
    public float ballReachTime,
        ballMovement;
    public Vector2 pitchPos;
    /// <summary>
    /// Max stands for no choice in this field and the next two. It is a member of its enum, so
    /// Enum.IsDefined accepts it.
    /// </summary>
    public CarelessPitchType carelessPitch = CarelessPitchType.Max;
    public PitchRelease pitchRelease = PitchRelease.Max;
    public BaseType holdBase = BaseType.Max;
    public bool isIBB;

    /// <summary>
    /// Relies on Max being ordered after Base_3. Values below Base_1 count as a pick-off too, and
    /// isValid refuses them.
    /// </summary>
    public bool isPickOff => holdBase <= BaseType.Base_3;

    public bool isValid
    {
        get
        {
            bool areKindsKnown = Enum.IsDefined(carelessPitch) && Enum.IsDefined(pitchRelease);
            // A general bound for both kinds of order, which also keeps out NaN. The stricter
            // range of the flight time follows for pitches only.
            if (!areKindsKnown || !LiveLimits.AreWithin(farthestTarget, pitchPos.X, pitchPos.Y, ballMovement, ballReachTime))
                return false;
            // A pick-off returns here, so its pitch number and flight time go unchecked and may
            // stay 0. It can't be an intentional walk as well.
            if (isPickOff)
                return holdBase >= BaseType.Base_1 && !isIBB;
            // Refuses bases between Base_3 and Max. An intentional walk also comes this way, so it
            // too needs a known pitch and a flight of 0.4 to 5 seconds.
            return holdBase == BaseType.Max
                && ballReachTime is >= shortestFlight and <= longestFlight
                && BallDataTBL.Inst.TryGetData(pitchTID, true, out _);
        }
    }

    /// <summary>
    /// The order is written in three parts, each returning the Wire, so that a message can chain
    /// them or put its own fields between.
    /// </summary>
    public Wire Ball(Wire w) => w.Int(ref pitchTID).Float(ref ballReachTime).Float(ref ballMovement);

    public Wire Target(Wire w) => w.Float(ref pitchPos.X).Float(ref pitchPos.Y);

    public Wire Kind(Wire w) => w.Byte(ref carelessPitch).Byte(ref pitchRelease).Byte(ref holdBase).Bool(ref isIBB);
}

public struct BuntRow : IFields
{
    public bool isReady;
    public BuntType buntType;

    public void Fields(Wire w) => w.Bool(ref isReady).Byte(ref buntType);
}

/// <summary>A swing and, for a ball in play, who will field it.</summary>
public sealed class SwingRow : IFields
{
    /// <summary>A ball that is hit with less force falls far inside any park.</summary>
    public const float weakestHomeRun = 250;

    public HitInfo hit;
    public Vector2 indicatorPos;
    public batter_swing swingType;
    public strikezoneArea zoneType;
    public HitResult hitResult;
    public bool isFoul;
    public bool hasPlan;
    public CatchPlanRow plan;

    /// <summary>
    /// A batter hit by the pitch never counts as contact, whatever the swing says.
    /// </summary>
    public bool isContact => GameInfo.IsHit(swingType, isFoul) && hitResult != HitResult.HitByPitch;

    public bool isValid
    {
        get
        {
            // The range follows the order of the enum: a member inserted between GroundBall and
            // Foul would be accepted as a batted ball.
            bool isBatted = hitResult is HitResult.FlyOut or HitResult.BuntOut or (>= HitResult.GroundBall and <= HitResult.Foul);
            // Without contact there must be no fielding plan, and the result must be None or
            // HitByPitch; the pattern takes both names before the && applies.
            bool fitsResult = isContact ? isBatted : !hasPlan && hitResult is HitResult.None or HitResult.HitByPitch;
            // Only a home run has a least force: one claimed with 249 is refused, one with 250
            // passes.
            bool leavesPark = hitResult != HitResult.Homerun || hit.hitForce >= weakestHomeRun;
            return fitsResult
                && leavesPark
                && Enum.IsDefined(swingType)
                && Enum.IsDefined(zoneType)
                && LiveLimits.AreWithin(LiveLimits.metres, hit.hitPos.X, hit.hitPos.Y, hit.hitPos.Z, indicatorPos.X, indicatorPos.Y)
                && LiveLimits.AreWithin(LiveLimits.degrees, hit.LHValue, hit.LRValue, hit.sliceAngle, hit.slicePoint)
                && LiveLimits.AreWithin(LiveLimits.force, hit.hitForce);
        }
    }

    public void Fields(Wire w)
    {
        w.Point(ref hit.hitPos).Float(ref hit.LHValue).Float(ref hit.LRValue).Float(ref hit.hitForce);
        w.Float(ref indicatorPos.X).Float(ref indicatorPos.Y);
        w.Byte(ref swingType).Byte(ref zoneType).Bool(ref hit.hitSlice).Float(ref hit.sliceAngle).Float(ref hit.slicePoint);
        // The plan is sent even when hasPlan is false, so the row keeps the same layout; readers
        // must look at hasPlan before they use it.
        w.Byte(ref hitResult).Bool(ref isFoul).Bool(ref hasPlan).Row(ref plan);
    }
}

/// <summary>The fielders' plan for a batted ball. The play engine checks its values.</summary>
public struct CatchPlanRow : IFields
{
    public byte hitBallCatchType,
        defenseRole,
        catchType,
        catchSpeedType,
        direction,
        moveType;
    bool isFly,
        isFencePlay;
    public float posX,
        posZ,
        height,
        time,
        catchAngle,
        ballSpeed,
        averageSpeed,
        remainTime;
    int motionParameter;

    public void Fields(Wire w)
    {
        w.Byte(ref hitBallCatchType).Byte(ref defenseRole).Byte(ref catchType).Byte(ref catchSpeedType).Byte(ref direction);
        w.Byte(ref moveType).Bool(ref isFly).Bool(ref isFencePlay);
        w.Float(ref posX).Float(ref posZ).Float(ref height).Float(ref time).Float(ref catchAngle).Float(ref ballSpeed);
        w.Float(ref averageSpeed).Float(ref remainTime).Int(ref motionParameter);
    }

    /// <summary>
    /// Flattens the engine's catch info into plain numbers. A plan without a player gets ePP_NONE,
    /// and one without motion info gets parameter 0.
    /// </summary>
    public static CatchPlanRow From(DHitCatchInfo info, HITBALL_CATCH_TYPE kind) =>
        new()
        {
            hitBallCatchType = (byte)kind,
            defenseRole = (byte)(info.Player?.DefenseRole ?? E_PLAYER_POSITION.ePP_NONE),
            catchType = (byte)info.Type,
            catchSpeedType = (byte)info.CatchSpeedType,
            direction = (byte)info.Dir,
            moveType = (byte)info.MoveType,
            isFly = info.IsFly,
            isFencePlay = info.IsFencePlay,
            posX = info.Position.X,
            posZ = info.Position.Z,
            height = info.Height,
            time = info.Time,
            catchAngle = info.CatchAngle,
            ballSpeed = info.BallSpeed,
            averageSpeed = info.AverageSpeedOfPlayer,
            remainTime = info.RemainTimeWithBestSpeed,
            motionParameter = info.MotionInfo?.ParameterValue ?? 0,
        };

    /// <summary>
    /// Arguments go by position and many share a type, so a swap would compile unnoticed. Note that
    /// isFencePlay comes near the end here, but right after isFly on the wire.
    /// </summary>
    public readonly void ApplyTo(DHitCatchManager manager) =>
        manager.Setup_By_Network(
            hitBallCatchType,
            defenseRole,
            catchType,
            catchSpeedType,
            direction,
            moveType,
            isFly,
            posX,
            posZ,
            height,
            time,
            catchAngle,
            ballSpeed,
            averageSpeed,
            remainTime,
            isFencePlay,
            motionParameter
        );
}

/// <summary>The end of a pitch that was not put in play.</summary>
public struct ThrowEndRow : IFields
{
    public HitResult hitResult;
    public WildPitchInfo wild;

    /// <summary>
    /// Accepts the enum range from Strike to StrikeOut, and NotOut besides. The wild pitch numbers
    /// are checked even when wild.active is false, so they must be sane in every row.
    /// </summary>
    public readonly bool isValid =>
        hitResult is (>= HitResult.Strike and <= HitResult.StrikeOut) or HitResult.NotOut
        && LiveLimits.AreWithin(LiveLimits.metres, wild.pos.X, wild.pos.Y)
        && LiveLimits.AreWithin(LiveLimits.degrees, wild.lh, wild.lr)
        && LiveLimits.AreWithin(LiveLimits.force, wild.power);

    public void Fields(Wire w)
    {
        w.Byte(ref hitResult).Bool(ref wild.active).Float(ref wild.pos.X).Float(ref wild.pos.Y);
        w.Float(ref wild.lh).Float(ref wild.lr).Float(ref wild.power);
    }
}

/// <summary>Out or safe.</summary>
public struct JudgementRow : IFields
{
    /// <summary>0 for the batter, else the base that the runner started from; above 3 when the call concerns nobody.</summary>
    public int runnerIndex;
    public E_PLAYER_POSITION throwErrorPlayer;
    public bool isOut;

    /// <summary>
    /// The index travels as one byte, so a call that concerns nobody needs a number from 4 to 255.
    /// </summary>
    public void Fields(Wire w) => w.Byte(ref runnerIndex).Byte(ref throwErrorPlayer).Bool(ref isOut);
}

public struct ShiftRow : IFields
{
    public int shiftFormTID;

    public void Fields(Wire w) => w.Int(ref shiftFormTID);
}

/// <summary>A record of the play engine.</summary>
public sealed class PlayRecord : IFields
{
    public byte[] bytes = [];

    /// <summary>
    /// No length is sent: a reader takes all that is left of the message. The record must therefore
    /// be the last field, or it would swallow those after it.
    /// </summary>
    public void Fields(Wire w) => w.Bytes(ref bytes, w.isReading ? w.left : bytes.Length);

    public T As<T>()
        where T : struct, IFields
    {
        // Reads from a new reader each time, so the same bytes can be read again. They carry no
        // mark of their type, so the caller must know which T was written.
        var record = new T();
        record.Fields(new Wire(new PacketReader(bytes)));
        return record;
    }

    /// <summary>
    /// The reverse of As: writes the record through its own Fields into a separate writer and keeps
    /// a copy of the body.
    /// </summary>
    public static PlayRecord Of(IFields record)
    {
        var writer = new PacketWriter(null, 64);
        record.Fields(new Wire(writer));
        return new() { bytes = writer.body.ToArray() };
    }
}

/// <summary>The cards on first, second and third base; 0 for an empty one.</summary>
public struct RunnerCards(BaseRunners runners) : IFields
{
    /// <summary>
    /// Copies only the card numbers at the time of construction; the pitcher stored with each
    /// runner is left out.
    /// </summary>
    public int first = runners.first.cardTID,
        second = runners.second.cardTID,
        third = runners.third.cardTID;

    public void Fields(Wire w) => w.Int(ref first).Int(ref second).Int(ref third);
}
