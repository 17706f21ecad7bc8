/*
 * Builds the takes of everybody who throws: key poses are set on one Motion at given times, most
 * of them counted from the release of the ball. Pitch and Throw pose hips and feet, and leave the
 * arm to Whip, which turns the pelvis and calls ArmWhip for chest and hands; CatcherReturn calls
 * ArmWhip directly, as his legs do something else. The time set by At holds for the calls after
 * it, and may go back, so a caller adds the legs to moments that the arm has already filled.
 * Opening poses are shared with the waiting loops, through OnTheRubber for the pitcher and
 * Gathered for fielders.
 */
using static Bodies.Side;

namespace Bodies;

/// <summary>Pitches and throws towards +z. The slot of the arm goes from 0, sidearm, to 1, over the top.</summary>
public static class Throwing
{
    /// <summary>Trunk and arms from the landing of the front foot, 0.13 s before the release, until the arm has run out.</summary>
    /// <param name="effort">1 for a pitch, 0.5 for a throw across the infield.</param>
    internal static Motion Whip(this Motion m, double release, double slot, double effort)
    {
        // A slot of 0 tilts him by 14 degrees, 1 by -22, and .8 by -14.8, so the sign changes near
        // .39. The lean is 34 for a pitch and 24 for an effort of .5. ArmWhip works out both by
        // the same formulas; change them together, or pelvis and chest no longer agree.
        double tilt = 14 - 36 * slot,
            lean = 14 + 20 * effort;
        // The pelvis leads the chest: it has come round to 56 degrees when the chest is still at
        // 98, and to 14 when the chest is at 32. At the release the chest has overtaken it, with
        // -12 against -6.
        m.At(release - .13).Pelvis(56, 4).At(release - .05).Pelvis(14, 12);
        // The pelvis takes only a part of the chest's lean and tilt. For a pitch it leans 23.8 at
        // the release, where the chest leans 34, and 54.4 at the end, where the chest leans 68.
        m.At(release).Pelvis(-6, lean * .7, tilt * .3).At(release + .22).Pelvis(-28, lean * 1.6);
        return m.ArmWhip(release, slot, effort);
    }

    /// <summary>The same above the belt, for somebody whose legs do something else.</summary>
    /// <param name="coil">Degrees that his chest is turned away before.</param>
    internal static Motion ArmWhip(this Motion m, double release, double slot, double effort, double coil = 98)
    {
        // Worked out here again because the catcher's lob does not pass through Whip. His slot of
        // .8 and effort of .1 give a tilt of -14.8 and a lean of 16.
        double tilt = 14 - 36 * slot,
            lean = 14 + 20 * effort;
        // SinCos gives the sine first, hence the order of the names. The angle runs from 4 degrees
        // at slot 0 to 50 at slot 1. At .8 it is 40.8, which puts the hand .48 outwards and .41 up
        // at the release: the slot changes the direction of the arm, but not its reach of .63.
        var (up, outwards) = Math.SinCos(double.DegreesToRadians(4 + 46 * slot));
        // The coil affects the first key only and should follow from the chest's pose just before
        // it: Pitch comes from 110 degrees and Throw from 104, which suits 98, while the catcher
        // has turned only to 40 and passes 56. The time is left at .22 s after the release, so a
        // caller has to call At before he adds poses for another moment.
        return m.At(release - .13)
            .Chest(coil, 4, 7)
            .Hand(R, .3, .27, -.1, elbow: -5, twist: 80, fist: .55)
            .Hand(L, .5, .03, .2, elbow: 45, twist: 90, wrist: -25)
            .At(release - .05)
            .Chest(32, lean * .3, tilt * .7)
            .Hand(R, .3, .14 + .1 * slot, -.24, elbow: -35, twist: 70, wrist: 35, fist: .55)
            .Hand(L, .14, -.16, .36, elbow: 15)
            .At(release)
            .Chest(-12, lean, tilt)
            .Hand(R, .63 * outwards, .63 * up, .06, twist: 70, fist: .45)
            .Hand(L, .03, -.2, .26, twist: -40)
            .At(release + .07)
            .Chest(-36, lean * 1.55, tilt * .6)
            .Hand(R, .02, .1, .63, elbow: 30, twist: 120, wrist: -30, fist: .3)
            .At(release + .22)
            .Chest(-54, lean * 2, tilt * .2)
            .Hand(R, -.33, -.3, .42, elbow: 15, twist: 90, fist: .4)
            .Hand(L, .14, -.34, -.02, twist: -20);
    }

    /// <summary>From the rubber, cut at the release.</summary>
    /// <param name="windsUp">Else he stands sideways already, and only lifts his leg.</param>
    public static (Take delivery, Take followThrough) Pitch(bool windsUp, double slot = .8, Delivery? style = null)
    {
        // Without a style the usual delivery supplies the kick, turn, reach, fall, glove and hands
        // that the poses below are adjusted by.
        var known = style ?? Delivery.usual;
        // From the stretch he is quicker.
        double kick = windsUp ? known.kick : .75 * known.kick;
        // The style shifts the caller's slot and does not replace it: .8 with a shift of -.3
        // becomes .5, an arm angle of 27 degrees.
        slot += known.slot;
        // PitcherWait begins and ends its loop in this pose, so the delivery follows without a
        // jump if both get the same windsUp and glove.
        var m = OnTheRubber(windsUp, known.glove);
        // The release comes at 1.63 s from the windup and at 1 s from the stretch. The gap of .58
        // has to stay above .47, since the last pose before the whip is at top + .34 and the whip
        // begins .13 before the release.
        double top = windsUp ? 1.05 : .42,
            release = top + .58;
        // From the windup he faces the plate, so he first steps aside and turns the right foot to
        // 92 degrees, where it already stands in the stretch. The last Plant of the left foot
        // leaves .39 s for the lift in the one case and .36 s in the other.
        if (windsUp)
            m.At(.36)
                .Step(L, .3, -.3, -.14, 28, .05)
                .Hips(-.13, .945, -.14)
                .Pelvis(22)
                .Chest(16, -4)
                .Together(known.hands, .16)
                .At(.6)
                .Step(R, .22, .13, 0, 92, .035)
                .Hips(-.1, .94, -.08)
                .Pelvis(52, 3)
                .Chest(42, 0)
                .Together(known.hands - .06, .16)
                .At(.66)
                .Plant(L, 45, 30);
        else
            m.At(.06).Plant(L);
        // Chest and pelvis share the style's extra turn: 10 degrees more make 114 for the chest
        // but 118 for pelvis and foot, which take .6 of it. The take ends with the root at .29,
        // 1.5, and BackToRubber walks back just that far, so these numbers must change together.
        var whole = m.At(top)
            .Root(0, 0)
            .Hips(-.01, .955, .03)
            .Pelvis(112 + .6 * known.turn, -8)
            .Chest(104 + known.turn, 5)
            .Foot(L, known.reach, -.04 - .003 * known.turn, 112 + .6 * known.turn, up: kick - .1, heel: 35)
            .Together(-.06, .29)
            .At(top + .2)
            .Hips(-.04, .86, .27)
            .Pelvis(110, 14, 6)
            .Chest(110, 17, 8)
            .Foot(L, .34, .55, 92, up: .15, heel: 10)
            .Plant(R)
            .Hand(R, .12, -.56, .14, twist: 60)
            .Hand(L, .12, -.34, .42, elbow: 25, twist: 60)
            .At(top + .34)
            .Hips(-.02, .75, .55)
            .Pelvis(94, 12, 6)
            .Chest(110, 11, 12)
            .Foot(L, .14, 1.24, 55, up: .08, heel: -8)
            .Plant(R, knee: -8)
            .Hand(R, .55, -.2, -.14, elbow: 40, twist: 100)
            .Hand(L, .56, -.02, .26, elbow: 45, twist: 100)
            .Whip(release, slot, 1)
            .At(release - .13)
            .Hips(0, .68, .8)
            .Foot(L, .02, 1.56, 14)
            .Plant(R, 70, 32, -10)
            .At(release - .1)
            .Plant(R, 50, 52, -6)
            .At(release)
            .Hips(0, .7, 1.02)
            .Foot(R, .17, .26, 8, up: .04, heel: 88)
            .At(release + .1)
            .Hips(-.02, .79, 1.16)
            .Foot(R, .25, .4, 0, up: .3, heel: 125)
            .At(release + .26)
            .Hips(-.04 - .4 * known.fall, .87, 1.28)
            .Foot(R, .42 - known.fall, .7, -20, up: .85, heel: 160)
            .At(release + .44)
            .Pelvis(-30, 42)
            .Chest(-42, 52)
            .Foot(R, .52, 1.16, -15, up: .36, heel: 80)
            .Hand(R, -.2, -.42, .32, twist: 50)
            .At(release + .62)
            .Hips(.18, .85, 1.42)
            .Pelvis(-12, 28)
            .Chest(-14, 34)
            .Foot(R, .58, 1.62, 8)
            .Plant(L, -4)
            .At(release + 1)
            .Ready(.29, 1.5)
            .Root(.29, 1.5)
            .Plant(L, -12)
            .Look(0, 1, 18)
            .End();
        // Both halves are cut from one motion at the same moment, so the follow-through starts in
        // the pose in which the delivery stops.
        return (whole.Until(release), whole.From(release));
    }

    /// <summary>A fielder's throw, from where <see cref="Catching"/> leaves him: sideways, the hands together.</summary>
    /// <param name="release">Seconds until the ball is gone; from 0.6 on there is time for a hop.</param>
    /// <param name="after">Seconds from there until he is free again.</param>
    public static Take Throw(double release, double after, double slot = .6, double effort = .5)
    {
        // The same hands, trunk and feet as at the start of AboutToThrow and of Toss; change one
        // and the passage from waiting to throwing will jump.
        var m = new Motion(Outfit.Fielder).Gathered(0, 0).Foot(L, .04, .26, 55).Foot(R, .14, -.2, 85).Root(0, 0);
        // All later places are counted from z, so the hop moves the whole throw forward by .75.
        // The footwork ends .4 s before the release, but not before 0. The stride is .8 for an
        // effort of .5 and 1.05 for 1.
        double z = release >= .6 ? .75 : 0,
            strides = Math.Max(0, release - .4),
            stride = .55 + .5 * effort;
        // The step lasts at most as long as the time before it: a release at .6 allows .2 s, one
        // at .9 the full .3. The right foot lands .2 behind the hips, as it stood at the start,
        // while the left is still in the air.
        if (z > 0)
            m.At(strides).Step(R, Math.Min(strides, .3), .14, z - .2, 85, .14).Gathered(0, z).Foot(L, .04, z + .1, 60, up: .1, heel: 20);
        else
            m.At(strides + .02).Plant(L);
        // The release must come later than .27 s, or this pose would precede the Plant at .02 of a
        // throw without a hop. Likewise after must exceed .44, the time of the last pose of the
        // follow-through. Root ends at the place where Upright puts the hips, 0.84 ahead for the
        // default effort without a hop.
        return m.At(release - .25)
            .Hips(0, .85, z + .1)
            .Pelvis(84, 12)
            .Chest(104, 12, 5)
            .Foot(L, .04, z + stride * .68, 50, up: .07, heel: 5)
            .Plant(R)
            .Hand(R, .36, -.2, .04, elbow: 45, twist: 90)
            .Hand(L, .3, -.12, .36, elbow: 40, twist: 70)
            .Whip(release, slot, effort)
            .At(release - .13)
            .Hips(0, .81, z + stride * .38)
            .Foot(L, -.06, z + stride + .08, 18)
            .Plant(R, 70, 20)
            .At(release - .06)
            .Plant(R, 40, 52)
            .At(release)
            .Hips(0, .82, z + stride * .58)
            .Foot(R, .16, z - .08 + .15 * effort, 20, up: .04, heel: 72)
            .At(release + .2)
            .Hips(0, .88, z + stride * .82)
            .Foot(R, .26, z + stride * .3, 0, up: .28, heel: 95)
            .At(release + .44)
            .Hips(.08, .9, z + stride)
            .Pelvis(-14, 16)
            .Chest(-22, 22)
            .Foot(R, .32, z + stride + .24, 6)
            .Plant(L)
            .At(release + after)
            .Upright(.12, z + stride + .04)
            .Plant(L, -4)
            .Root(.12, z + stride + .04)
            .End();
    }

    /// <summary>Trunk and arms of a fielder who has the ball and is about to throw.</summary>
    public static Motion Gathered(this Motion m, double x, double z) =>
        m.Hips(x, .87, z).Pelvis(68, 16).Chest(76, 18).Together(-.14, .28).Look(x, 1.4, z + 30);

    /// <summary>
    /// The look is set here once and not in Set, which the waiting loop calls again for each
    /// breath.
    /// </summary>
    static Motion OnTheRubber(bool windsUp, double glove) => new Motion(Outfit.Fielder).Look(0, 1, 18).Set(windsUp, glove);

    /// <summary>
    /// A breath of 1 leans the chest 3 degrees further and lowers the hands by .03; 0 gives the
    /// pose that a delivery starts from. For the same glove height the hands are .2 lower in the
    /// stretch.
    /// </summary>
    static Motion Set(this Motion m, bool windsUp, double glove, double breath = 0) =>
        windsUp
            ? m.Foot(L, -.13, .1, 4)
                .Foot(R, .14, .1, 28)
                .Hips(0, .96, -.02)
                .Pelvis(12)
                .Chest(10, 3 + 3 * breath)
                .Together(glove - .03 * breath, .27)
            : m.Foot(L, .14, .36, 84)
                .Foot(R, .13, 0, 92)
                .Hips(0, .94, .15)
                .Pelvis(90, 4)
                .Chest(86, 5 + 3 * breath)
                .Together(glove - .2 - .03 * breath);

    /// <summary>He looks in for the sign, in the pose that his delivery begins with.</summary>
    public static Take PitcherWait(bool windsUp, double glove = 0) =>
        OnTheRubber(windsUp, glove).At(1.4).Set(windsUp, glove, 1).At(2.8).Set(windsUp, glove).End(loop: true);

    /// <summary>From where his follow-through ends he backs up to the rubber, the glove up for the catcher's throw.</summary>
    public static Take BackToRubber()
    {
        const int steps = 4;
        const double each = .3;
        // The pose in which Pitch ends, but counted from a root at 0, 0. His right foot landed
        // there .29 across and .12 ahead of the root, close to the .3 and .12 that Feet gives.
        var m = new Motion(Outfit.Fielder).Feet(.6).Ready().Root(0, 0);
        for (int i = 1; i <= steps; i++)
        {
            // The right foot goes first, so the left makes the fourth and last step.
            var side = i % 2 == 1 ? R : L;
            // The feet run ahead of the body: their share is 1/3, 2/3, 1, 1, while the hips cover
            // a quarter with each step. So the third step brings the right foot home and the
            // fourth sets the left beside it. The 1.0 matters, as whole numbers would divide to 0,
            // 0, 1, 1.
            double share = Math.Min(1, i / (steps - 1.0)),
                x = -.29 * i / steps,
                z = -1.5 * i / steps;
            // A step takes .27 of the .3 s, which leaves a moment on both feet before the next
            // one.
            m.At(each * i).Step(side, each * .9, -.29 * share + .17 * (int)side, -1.5 * share + .1, 10 * (int)side, .1);
            // Still at the time set by the At above. The root moves along with the hips, so that
            // it arrives at the rubber with him.
            m.Hips(x, .92, z).Root(x, z).Pelvis(0, 8).Chest(0, 6).Hand(L, .02, .02, .42, twist: 70).Hand(R, .09, -.6, .1);
        }
        // The take lasts 3.2 s: after 1.2 s of walking he stays in place for two more and only
        // straightens from .92 to .95.
        return m.At(steps * each + 2).Hips(-.29, .95, -1.5).Look(0, 1.4, 18).End();
    }

    /// <summary>The catcher rises from his heels, lobs the ball back, and sinks down again; his feet stay where they are.</summary>
    public static Take CatcherReturn(double release) =>
        new Motion(Outfit.Catcher)
            .CrouchFeet()
            .Crouch()
            .Together(-.1, .34)
            .At(release - .24)
            .Hips(.02, .74, -.06)
            .Pelvis(14, 14)
            .Chest(40, 12)
            .Hand(R, .26, -.04, .06, elbow: 30, twist: 70)
            .Hand(L, .1, -.14, .4)
            .ArmWhip(release, .8, .1, coil: 56)
            .At(release)
            .Hips(0, .84, .02)
            .Pelvis(-4, 10)
            .At(release + .3)
            .Hips(0, .8, 0)
            .At(release + .9)
            .Crouch()
            .Hand(L, -.1, -.2, .44)
            .End();

    /// <summary>Underhand, stepping after the ball.</summary>
    public static Take Toss(double release, double after) =>
        new Motion(Outfit.Fielder)
            .Gathered(0, 0)
            .Foot(L, .04, .26, 55)
            .Foot(R, .14, -.2, 85)
            .Root(0, 0)
            .At(release * .55)
            .Hips(0, .8, .08)
            .Pelvis(36, 24)
            .Chest(42, 32)
            .Hand(R, .08, -.6, -.06, twist: -70)
            .Hand(L, .12, -.4, .3)
            .Plant(R, 45, 20)
            .At(release)
            .Step(L, release * .6, -.12, .62, 0)
            .Hips(0, .8, .28)
            .Pelvis(4, 20)
            .Chest(-8, 24)
            .Hand(R, 0, -.2, .6, twist: -85, fist: .2)
            .At(release + after - 0.3)
            .Hips(0, 0.8, 0.28)
            .Plant(R, 15, 45)
            .At(release + .15)
            .Hand(R, -.02, .02, .62, twist: -85, fist: 0)
            .At(release + after)
            .Step(R, .3, .2, .62, 12)
            .Upright(.04, .5)
            .Root(.04, .5)
            .End();
}
