/*
 * Builds the two slides as timed key poses, from the run-up until the runner stands at the base.
 * Each method first works out how far the hips travel and when they arrive, then places the
 * earlier keys at fractions of that time, and the keys for getting up at fixed delays after it.
 * The local function Z gives the hips' place on the way, and Seated or Flat repeats the sliding
 * pose there. Calls on the Motion change it in place, so their results can be dropped between
 * keys.
 */
using static Bodies.Side;

namespace Bodies;

/// <summary>Out of a run to a base that lies so many metres along +z.</summary>
public static class Sliding
{
    /// <summary>One leg out and the other folded under it, hands in the air; the base stops him and he comes up on it.</summary>
    public static Take FeetFirst(double distance, double speed = 7.5, Outfit outfit = Outfit.Runner)
    {
        // He brakes evenly to a third of his speed, until the front foot is at the base.
        double way = distance - .95,
            arrives = way / (speed * .67);
        // The factor falls from 1 to .67, so Z(arrives) is exactly way. For 3.6 m at 7.5, way is
        // 2.65, arrives is about .53, and 7.5 * .53 * .67 gives 2.65 again. It holds only up to
        // arrives; later keys count from way instead. The distance must exceed .95, or there is no
        // time to divide by.
        double Z(double time) => speed * time * (1 - .33 * time / arrives);
        // As shares of arrives these keep their order for any distance and speed.
        double drops = arrives * .24,
            sits = arrives * .52;
        // Writes the sliding pose at the time already set on m; a larger back leans him further
        // backwards. The right foot is 1.04 ahead of the hips, so at way it lies .09 past the
        // base's distance. The hands are left to the caller.
        Motion Seated(Motion m, double z, double back) =>
            m.Hips(0, .165, z)
                .Pelvis(-10, -back - 10, -12)
                .Chest(-6, -back + 8, -6)
                .Root(0, z)
                .Foot(R, .12, z + 1.04, 6, .06, -58)
                .Foot(L, .26, z + .36, 45, .05, 0, 75, 70)
                .Look(0, .3, distance + 3);
        var m = new Motion(outfit)
            .RunUp(speed)
            .At(drops * .6)
            .Plant(L, heel: 30)
            .At(drops)
            .Hips(0, .68, Z(drops))
            .Pelvis(-6, -20)
            .Chest(0, -8)
            .Leg(R, 68, 42, 0)
            .Root(0, Z(drops))
            .Hand(L, .2, -.1, .36)
            .Hand(R, .22, -.14, .34)
            .At((drops + sits) / 2)
            .Foot(L, .06, Z((drops + sits) / 2) - .02, 20, .08, 30, 30, 35);
        Seated(m.At(sits), Z(sits), 48).Hand(L, .42, -.08, .3, twist: 60).Hand(R, .2, .26, .4, twist: 60);
        Seated(m.At((sits + arrives) / 2), Z((sits + arrives) / 2), 54).Hand(L, .52, .06, .18, twist: 60).Hand(R, .16, .48, .3, twist: 60);
        // From here the times are fixed delays, however long the slide was. The hips rise from
        // .165 through .36, .55 and .78 while they move on from way, until he stands .1 short of
        // the distance.
        return Seated(m.At(arrives), way, 42)
            .At(arrives + .1)
            .Hips(0, .36, way + .2)
            .Foot(L, .18, way + .34, 30, .04, 15, 55, 50)
            .At(arrives + .22)
            .Hips(0, .55, way + .38)
            .Pelvis(-10, 2, -6)
            .Chest(-6, 24)
            .Foot(R, .12, distance + .08, 6, knee: 8)
            .Foot(L, -.08, way + .2, -10, .02, 55, 20, 10)
            .Hand(L, .26, -.2, .36, twist: 60)
            .Hand(R, .2, -.1, .44, twist: 60)
            .At(arrives + .45)
            .Hips(0, .78, way + .58)
            .Pelvis(-8, 22)
            .Chest(-6, 28)
            .Plant(L, -25, 50)
            .Hand(L, .16, -.48, .16)
            .Hand(R, .16, -.46, .22)
            .At(arrives + .8)
            .Step(L, .3, -.22, distance - .04, -16)
            .Upright(-.04, distance - .1)
            .Look(0, 1.6, distance + 30)
            .Root(-.04, distance - .1)
            .End();
    }

    /// <summary>On his chest with the arms in front, until the hands are on the base; then up again.</summary>
    public static Take HeadFirst(double distance, double speed = 7.5)
    {
        // The 1.05 is the reach of the hands ahead of the hips in Flat, so the two must change
        // together. The distance must be greater than that.
        double way = distance - 1.05,
            arrives = way / (speed * .67),
            leaves = arrives * .3,
            lands = arrives * .72;
        double Z(double time) => speed * time * (1 - .33 * time / arrives);
        // Lays him flat with the hips at z and both hands 1.05 ahead, which is the base itself
        // when z is way. The right knee bends 25 more than the left, so the legs are not alike.
        Motion Flat(Motion m, double z, double knee) =>
            m.Hips(0, .165, z)
                .Pelvis(0, 93)
                .Chest(0, 80)
                .Leg(L, -95, knee, 45)
                .Leg(R, -93, knee + 25, 45, .08)
                .Root(0, z)
                .Reach(L, -.2, .08, z + 1.05, 20, 85, 20, .1)
                .Reach(R, .2, .08, z + 1.05, 20, 85, 20, .1)
                .Look(0, .3, distance + 2);
        var m = new Motion(Outfit.Runner)
            .RunUp(speed)
            .At(leaves * .5)
            .Hips(0, .78, Z(leaves * .5))
            .Pelvis(0, 40)
            .Chest(0, 52)
            .Plant(L, heel: 10)
            .Leg(R, 20, 100)
            .At(leaves * .85)
            .Plant(L, heel: 60)
            .At(leaves)
            .Hips(0, .66, Z(leaves))
            .Pelvis(0, 68)
            .Chest(0, 74)
            .Leg(R, -20, 80)
            .Hand(L, .06, .2, .46, twist: 70)
            .Hand(R, .06, .16, .46, twist: 70)
            .Root(0, Z(leaves));
        // No key lies between leaves and lands, so the dive itself is the blend from the push-off
        // to this pose.
        Flat(m.At(lands), Z(lands), 30);
        Flat(m.At(arrives), way, 50);
        // He slips on by .1 after arriving and lies there until he rises; the keys for getting up
        // are placed from these two values.
        double lies = way + .1,
            rises = arrives + .45;
        Flat(m.At(arrives + .2), lies, 20);
        // He gets up with a hand on the base, and steps on to it.
        return m.At(rises)
            .Hips(0, .24, lies)
            .Foot(L, -.14, lies - .86, 0, heel: 78)
            .Foot(R, .2, lies - .86, 0, .03, 78)
            .Reach(L, -.3, .06, lies + .6, 40, 90, 50)
            .Reach(R, .3, .06, lies + .6, 40, 90, 50)
            .At(rises + .2)
            .Hips(0, .54, lies - .14)
            .Foot(R, .24, lies - .7, 10, .08, 70)
            .Reach(L, -.3, .06, lies + .6, 30, 90, 50)
            .Reach(R, .3, .06, lies + .6, 30, 90, 50)
            .At(rises + .45)
            .Hips(0, .64, lies - .1)
            .Pelvis(0, 60)
            .Chest(0, 66)
            .Plant(L, heel: 66)
            .Foot(R, .2, lies + .1, 12, heel: 10)
            .Hands(.04, -.2, .46)
            .At(rises + .8)
            .Step(L, .33, -.2, distance, -14)
            .Hips(0, .86, lies + .4)
            .Pelvis(0, 24)
            .Chest(0, 26)
            .At(rises + 1.1)
            .Step(R, .3, .2, distance + .12, 14)
            .Upright(0, distance)
            .Look(0, 1.6, distance + 30)
            .Root(0, distance)
            .End();
    }
}
