/*
 * Turns the force, elevation and yaw of a batted ball into a curve angle and into the moment in
 * the first arc when the curve starts. The two public methods are independent entry points. Both
 * read table rows as pairs of value and ratio through Mark, pick the pair of marks around the
 * input, and let Between interpolate the ratio. No result is kept between calls, so the table is
 * read anew each time.
 */
using Tarq.Mechanism;
using static SliceBattedBallData;

public static partial class BallPhysicsUtil
{
    /// <summary>A value of the slice table with the ratio that holds at it.</summary>
    readonly record struct SliceMark(float value, float ratio);

    static float Slice(SliceBattedBallData row) => SliceBattedBallTBL.GetData(row);

    /// <summary>
    /// The sign turns only the value, so a mirrored angle keeps its ratio.
    /// </summary>
    static SliceMark Mark(SliceBattedBallData value, SliceBattedBallData ratio, float sign = 1) => new(sign * Slice(value), Slice(ratio));

    /// <summary>
    /// The share is 0 at the first mark and 1 at the second, and is not clamped here: an input past
    /// a mark gives a share below 0 or above 1. With marks at 20 and 40, an input of 25 gives 0.25.
    /// The two values must differ, since their difference is the divisor.
    /// </summary>
    static (float ratio, float share) Between(SliceMark from, SliceMark to, float input)
    {
        float share = (input - from.value) / (to.value - from.value);
        return (Vec.Lerp(from.ratio, to.ratio, share), share);
    }

    /// <summary>Degrees by which a batted ball curves away from the middle of the field until it lands.</summary>
    public static float CalculateHitBallSliceValue(float LHValue, float LRValue, float hitForce, bool bLeftBatter)
    {
        float baseAngle = Slice(SLICE_BALL_BASE_ANGLE);
        float byElevation = SliceByElevation(LHValue);
        float bySpeed = SliceBySpeed(hitForce);
        float byDirection = SliceByDirection(LRValue, bLeftBatter);
        // The factors multiply, so a ratio of 0 from any one of them cancels the curve whatever
        // the others say.
        float angle = baseAngle * byElevation * bySpeed * byDirection;
        Log.Info(
            $"최종 타구 슬라스 각도값은 {angle}이다. 기준 각도 : {baseAngle} * 상하각에 의한 비율 : {byElevation} * 타구 속도에 의한 비율 : {bySpeed}*  좌우각에 의한 비율 : {byDirection}"
        );
        return angle;
    }

    static float SliceByElevation(float elevation)
    {
        var middle = Mark(BATTING_LH_ANGLE_BASE, BATTING_LH_ANGLE_BASE_RATIO);
        // An elevation equal to the base takes the lower branch, where its share is 1, so it still
        // gets the base ratio.
        bool isAbove = elevation > middle.value;
        var limit = isAbove
            ? Mark(BATTING_LH_ANGLE_MAX, BATTING_LH_ANGLE_MAX_RATIO)
            : Mark(BATTING_LH_ANGLE_MIN, BATTING_LH_ANGLE_MIN_RATIO);
        // The lower mark goes first on both sides, so the logged share grows with the elevation.
        var (ratio, share) = isAbove ? Between(middle, limit, elevation) : Between(limit, middle, elevation);
        Log.Info($"슬라이스 계산 1 / 상하 각도가 기준각보다 {(isAbove ? "크다" : "작다")}.");
        Log.Info(
            $"상하 각에 의한 비율값은 {ratio}이다. (각도{elevation} (각도 비율은 {share}), 기준각 : {Shown(middle)} {(isAbove ? "최대각" : "최소각")} : {Shown(limit)}"
        );
        return ratio;
    }

    /// <summary>
    /// The force is compared with the speed rows as it comes, without ConvertForce, so it has to be
    /// in the table's units.
    /// </summary>
    static float SliceBySpeed(float force)
    {
        var middle = Mark(BATTING_SPEED_BASE, BATTING_SPEED_BASE_RATIO);
        bool isAbove = force > middle.value;
        var limit = isAbove ? Mark(BATTING_SPEED_MAX, BATTING_SPEED_MAX_RATIO) : Mark(BATTING_SPEED_MIN, BATTING_SPEED_MIN_RATIO);
        var (ratio, share) = isAbove ? Between(middle, limit, force) : Between(limit, middle, force);
        Log.Info($"슬라이스 계산 2 / 타구 속도가 기준 속도보다 {(isAbove ? "빠르다" : "느리다")}.");
        Log.Info(
            $"타구 속도에 의한 비율값은 {ratio}이다. (속도{force} (속도 비율은 {share}), 기준 속도 : {Shown(middle)} {(isAbove ? "최대" : "최소")} 속도 : {Shown(limit)}"
        );
        return ratio;
    }

    static float SliceByDirection(float yaw, bool isLeftBatter)
    {
        // The table is written for a right-handed batter.
        float sign = isLeftBatter ? -1 : 1;
        var middle = Mark(BATTING_LR_ANGLE_BASE, BATTING_LR_ANGLE_BASE_RATIO);
        // A right-handed batter pulls towards smaller yaws, a left-handed one towards larger. A
        // yaw equal to the base counts as pushed, with a share of 0.
        bool isPulled = isLeftBatter ? yaw > middle.value : yaw < middle.value;
        var limit = isPulled
            ? Mark(BATTING_PULL_ANGLE, BATTING_PULL_ANGLE_RATIO, sign)
            : Mark(BATTING_PUSH_ANGLE, BATTING_PUSH_ANGLE_RATIO, sign);
        // Starting from the base works on both sides, because below it numerator and divisor are
        // both negative: with a base of 0 and a limit of -40, a yaw of -10 gives 0.25.
        var (ratio, share) = Between(middle, limit, yaw);
        string side = isPulled ? "당겨치기" : "밀어치기";
        Log.Info($"슬라이스 계산 3 / {(isLeftBatter ? "좌타" : "우타")} {side} 각도다.");
        Log.Info(
            $"{side} 각도 의한 비율값은 {ratio}이다. (타구 각도{yaw} (각도 비율은 {share}), 기준 각도 : {Shown(middle)} 최대 각도 : {Shown(limit)}"
        );
        return ratio;
    }

    /// <summary>The share of the first arc after which the ball begins to curve. Where bands of force overlap, the later one holds.</summary>
    public static float CalculateHitBallSliceTimeRate(float hitForce)
    {
        // Stays 0 for a force that falls in none of the bands.
        float rate = 0;
        SliceMark from = Mark(BATTING_ANGLE_POINT1_MIN_SPEED, BATTING_ANGLE_POINT1_RATIO),
            to = Mark(BATTING_ANGLE_POINT1_MAX_SPEED, BATTING_ANGLE_POINT2_RATIO);
        // Each band includes its lower speed and excludes its upper one, so bands that touch never
        // both claim a force.
        if (hitForce >= from.value && hitForce < to.value)
        {
            Log.Info($"1구간 타구 속도가 {hitForce}이기 때문에 변곡점 1에 속한다.");
            rate = SliceStart("", from, to, hitForce);
        }
        if (hitForce >= Slice(BATTING_ANGLE_POINT2_MIN_SPEED) && hitForce < Slice(BATTING_ANGLE_POINT2_MAX_SPEED))
        {
            rate = Slice(BATTING_ANGLE_POINT2_RATIO);
            Log.Info($"타구 속도가 {hitForce}이기 때문에 변곡점 2구간에 속한다. 기준 변곡점값은 {rate} 이다.");
        }
        // Starts from the ratio that the second band holds throughout, so the rate does not jump
        // where the two bands meet.
        from = Mark(BATTING_ANGLE_POINT3_MIN_SPEED, BATTING_ANGLE_POINT2_RATIO);
        to = Mark(BATTING_ANGLE_POINT3_MAX_SPEED, BATTING_ANGLE_POINT3_RATIO);
        if (hitForce >= from.value && hitForce < to.value)
        {
            Log.Info($"타구 속도가 {hitForce}이기 때문에 변곡점 3에 속한다.");
            rate = SliceStart("3구간 ", from, to, hitForce);
        }
        return rate;
    }

    /// <summary>
    /// The band's name goes only into the log.
    /// </summary>
    static float SliceStart(string band, SliceMark from, SliceMark to, float force)
    {
        var (rate, share) = Between(from, to, force);
        Log.Info(
            $"{band}타구 속도에 의한 변곡점 값은 {rate}이다. (속도{force} (속도 비율은 {share}), 최저 속도 : {Shown(from)} 최대 속도 : {Shown(to)}"
        );
        return rate;
    }

    static string Shown(SliceMark mark) => $"{mark.value} ({mark.ratio})";
}
