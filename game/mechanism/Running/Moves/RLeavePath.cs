namespace Tarq.Mechanism;

/// <summary>
/// The way off the field of a runner who is out or has scored. He turns round first, and keeps clear of the people who stood near him.
/// </summary>
public sealed class RLeavePath : RMovePath
{
    /// <summary>Seconds between the planned places.</summary>
    const float StepTime = 0.05f,
        LongestTime = 30;

    /// <summary>Degrees a second: he turns right round in .4 seconds. In metres a second squared.</summary>
    const float TurnSpeed = 450,
        Acceleration = 6;

    /// <summary>In metres: who counts as near, from how far he gives way to somebody, and by how much.</summary>
    const float NearDistance = 6,
        Foresight = 3,
        Clearance = 1.2f;

    /// <summary>In metres.</summary>
    const float LookDistance = 1000;

    /// <summary>Degrees between the directions that he tries.</summary>
    const int AngleStep = 15;

    /// <summary>Where he is after each step, and the yaw to which he has turned.</summary>
    readonly List<(Vector3 place, float yaw)> steps = [];
    readonly Vector3[] people;

    public RLeavePath(RMoveInfo item, Vector3 facing, IEnumerable<Vector3> people)
        : base(RMoveType.Linear, item)
    {
        // The dugout's place lies above the ground on which he runs.
        endPos = endPos.Flat();
        this.people = [.. people.Where(one => Vec.FlatDistance(one, startPos) < NearDistance)];
        Plan(Vec.Yaw(facing), Vector3.Distance(startPos, endPos) / MathF.Max(item.duration, StepTime));
    }

    void Plan(float yaw, float pace)
    {
        var place = startPos;
        float speed = 0;
        steps.Add((place, yaw));
        while (Vector3.Distance(place, endPos) > pace * StepTime && steps.Count * StepTime < LongestTime)
        {
            float turn = MathF.IEEERemainder(FreeWay(place) - yaw, 360);
            yaw += Math.Clamp(turn, -TurnSpeed * StepTime, TurnSpeed * StepTime);
            // He doesn't set off before he looks that way.
            float wanted = pace * MathF.Max(0, MathF.Cos(turn * Angles.toRadians));
            speed = MathF.Min(wanted, speed + Acceleration * StepTime);
            place += CalculateUtility.AngleToXZNormal(yaw) * speed * StepTime;
            steps.Add((place, yaw));
        }
        // The rest of the way is shorter than a step. Nobody misses it, and it would be a jump.
        endPos = place;
    }

    /// <summary>The direction nearest to that of his goal in which he runs into nobody.</summary>
    float FreeWay(Vector3 place)
    {
        float toGoal = Vec.Yaw(endPos - place);
        for (int aside = 0; aside < 180; aside += AngleStep)
        {
            if (IsFree(place, toGoal + aside))
                return toGoal + aside;
            if (IsFree(place, toGoal - aside))
                return toGoal - aside;
        }
        return toGoal;
    }

    bool IsFree(Vector3 place, float yaw)
    {
        // Beside somebody who is nearer than the clearance, it is enough to pass him.
        const float passing = 0.95f;
        var way = CalculateUtility.AngleToXZNormal(yaw);
        foreach (var person in people)
        {
            var toPerson = (person - place).Flat();
            float ahead = Vector3.Dot(toPerson, way);
            bool isInWay = ahead is > 0 and < Foresight;
            if (isInWay && (toPerson - way * ahead).Length() < MathF.Min(Clearance, toPerson.Length() * passing))
                return false;
        }
        return true;
    }

    public override float GetReachTime() => (steps.Count - 1) * StepTime;

    public override Vector3 GetPathPos(float fTime) => fTime >= endTime ? Arrive() : StepAt(fTime).place;

    /// <summary>Far ahead, so that it is the same direction from where his body still is.</summary>
    public override Vector3 GetLookPos(float fTime, Vector3 place) =>
        place + CalculateUtility.AngleToXZNormal(StepAt(fTime).yaw) * LookDistance;

    (Vector3 place, float yaw) StepAt(float time)
    {
        float passed = Math.Clamp((time - startTime) / StepTime, 0, steps.Count - 1);
        var (from, to) = (steps[(int)passed], steps[Math.Min((int)passed + 1, steps.Count - 1)]);
        float share = passed - (int)passed;
        return (Vector3.Lerp(from.place, to.place, share), float.Lerp(from.yaw, to.yaw, share));
    }
}
