/*
 * Turns the signed angle between a facing and a target direction into a named side, forehand being
 * the glove side. The public methods measure the angle and differ in how wide their sectors are;
 * most leave the naming to a shared split into four or eight. Sides are worked out as for a
 * right-hander and swapped for a left-hander. An angle that is handed back is the raw one, not
 * swapped.
 */
using static Tarq.Mechanism.DEFENSE_DIRECTION;

namespace Tarq.Mechanism;

// On which side of a fielder something lies. Targets are directions, not places; angles count counter-clockwise from above.
// The forms with "from" and "to" look along that line from its far end, so their sides are swapped.
public static partial class DPlayerFunc
{
    /// <summary>
    /// Only the sides swap; Front and Back come back unchanged.
    /// </summary>
    static DEFENSE_DIRECTION Mirrored(DEFENSE_DIRECTION side, bool mirror) =>
        side switch
        {
            _ when !mirror => side,
            ForeHand => BackHand,
            BackHand => ForeHand,
            Front_ForeHand => Front_BackHand,
            Front_BackHand => Front_ForeHand,
            Back_ForeHand => Back_BackHand,
            Back_BackHand => Back_ForeHand,
            _ => side,
        };

    /// <summary>Front and back each reach so many degrees to either side.</summary>
    static DEFENSE_DIRECTION FourWays(float angle, float frontHalfWidth, bool mirror)
    {
        // With a half width of 45, 44 is Front, 45 to just under 135 is a side, and 135 is Back.
        if (MathF.Abs(angle) < frontHalfWidth)
            return Front;
        // A negative angle and a mirrored view cancel out: -60 is BackHand for a right-hander and
        // ForeHand for a left-hander.
        return MathF.Abs(angle) >= 180 - frontHalfWidth ? Back : Mirrored(ForeHand, angle < 0 != mirror);
    }

    /// <summary>
    /// By default the sectors are 45 degrees wide, centred on multiples of 45. A larger sideFrom
    /// widens the front diagonal at the side's expense: 70 is ForeHand by default but
    /// Front_ForeHand with 90.
    /// </summary>
    static DEFENSE_DIRECTION EightWays(float angle, bool mirror, float sideFrom = 67.5f, bool hasBack = true)
    {
        float size = MathF.Abs(angle);
        var side = size switch
        {
            < 22.5f => Front,
            _ when size < sideFrom => Front_ForeHand,
            < 112.5f => ForeHand,
            >= 157.5f when hasBack => Back,
            _ => Back_ForeHand,
        };
        // 180 counts as negative. That shows only without a Back sector, since Back has no sides
        // to swap.
        return Mirrored(side, angle is < 0 or >= 180 != mirror);
    }

    public static DEFENSE_DIRECTION CalcDirection(Vector3 forwardVector, bool isLeftHand, Vector3 targetPos, out float angle)
    {
        angle = CalculateUtility.GetAngleXZ(forwardVector, targetPos);
        return FourWays(angle, 45, isLeftHand);
    }

    /// <summary>
    /// Front still means along the line toward its end; only the hands trade places, so 90 degrees
    /// is BackHand for a right-hander.
    /// </summary>
    public static DEFENSE_DIRECTION CalcDirection(Vector3 from, Vector3 to, bool isLeftHand, Vector3 targetPos) =>
        CalcDirection(to - from, !isLeftHand, targetPos, out _);

    /// <summary>
    /// A front of only 30 degrees to either side leaves the sides 30 to 150.
    /// </summary>
    public static DEFENSE_DIRECTION CalcDirection_WideSide(Vector3 forwardVector, bool isLeftHand, Vector3 targetPos, out float angle)
    {
        angle = CalculateUtility.GetAngleXZ(forwardVector, targetPos);
        return FourWays(angle, 30, isLeftHand);
    }

    /// <summary>
    /// Front and back reach 60 degrees to either side, which leaves the sides 60 to 120.
    /// </summary>
    public static DEFENSE_DIRECTION CalcDirection_Narrow_Side(Vector3 forwardVector, bool isLeftHand, Vector3 targetPos, out float angle)
    {
        angle = CalculateUtility.GetAngleXZ(forwardVector, targetPos);
        return FourWays(angle, 60, isLeftHand);
    }

    /// <summary>
    /// Has no Back: a target right behind him, at 180, is ForeHand for a right-hander.
    /// </summary>
    public static DEFENSE_DIRECTION CalcDirection_Tag(Vector3 forwardVector, bool isLeftHand, Vector3 targetPos, out float angle)
    {
        angle = CalculateUtility.GetAngleXZ(forwardVector, targetPos);
        return MathF.Abs(angle) < DDefine.Tag_Front_Catch_Angle ? Front : Mirrored(ForeHand, angle < 0 != isLeftHand);
    }

    /// <summary>
    /// The sign is turned for a left-hander, so positive is the glove side for both. Forehand then
    /// spans 120 degrees and backhand 90: at 40 degrees a right-hander gets ForeHand, a left-hander
    /// Front.
    /// </summary>
    public static DEFENSE_DIRECTION CalcDirection_WideForeHand(Vector3 forwardVector, bool isLeftHand, Vector3 targetPos) =>
        (CalculateUtility.GetAngleXZ(forwardVector, targetPos) * (isLeftHand ? -1 : 1)) switch
        {
            > -45 and < 30 => Front,
            > -135 and <= -45 => BackHand,
            >= 30 and < 150 => ForeHand,
            _ => Back,
        };

    public static DEFENSE_DIRECTION CalcDirection2(Vector3 forwardVector, bool isLeftHand, Vector3 targetPos, out float angle)
    {
        angle = CalculateUtility.GetAngleXZ(forwardVector, targetPos);
        return EightWays(angle, isLeftHand);
    }

    public static DEFENSE_DIRECTION CalcDirection2(Vector3 from, Vector3 to, bool isLeftHand, Vector3 targetPos) =>
        CalcDirection2(to - from, !isLeftHand, targetPos, out _);

    /// <summary>
    /// Without a Back sector, everything from 112.5 degrees on falls to one of the two back
    /// diagonals.
    /// </summary>
    public static DEFENSE_DIRECTION CalcDirection_ThrowCatchWide(
        Vector3 from,
        Vector3 to,
        bool isLeftHand,
        Vector3 targetPos,
        out float angle
    )
    {
        angle = CalculateUtility.GetAngleXZ(to - from, targetPos);
        return EightWays(angle, !isLeftHand, sideFrom: 90, hasBack: false);
    }
}
