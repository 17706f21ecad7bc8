using static Bodies.Side;

namespace Bodies;

/// <summary>How somebody waits for the pitch, in metres and degrees.</summary>
/// <param name="feet">Between his feet.</param>
/// <param name="open">The front foot is drawn back from the plate by so much; below 0 it is the other way.</param>
/// <param name="height">Of his hips: 0.96 is upright.</param>
/// <param name="hands">Above the usual place.</param>
/// <param name="rise">Of the bat: 90 stands upright.</param>
/// <param name="waggle">Degrees that the bat swings to and fro.</param>
/// <param name="beat">Seconds of one waggle.</param>
public sealed record Stance(
    double feet = .7,
    double open = 0,
    double height = .865,
    double lean = 15,
    double hands = 0,
    double rise = 58,
    double waggle = 18,
    double beat = 1.6
)
{
    public static readonly Stance usual = new();

    /// <summary>Those that players are known for.</summary>
    public static readonly Stance[] known =
    [
        new(height: .93, lean: 6, rise: 82, waggle: 6, beat: 2.2), // tall and still
        new(feet: .98, height: .76, lean: 24, rise: 40), // a deep crouch
        new(open: .34, height: .9, rise: 68, waggle: 26, beat: 1), // wide open, always in motion
        new(open: -.2, lean: 22, rise: 50), // his back half turned to the pitcher
        new(feet: .34, height: .95, lean: 8, hands: .1, rise: 74, waggle: 10), // feet together
        new(hands: .22, height: .9, lean: 8, rise: 88, waggle: 14, beat: 1.2), // hands above his ear
        new(hands: -.2, lean: 10, height: .91, rise: 62, waggle: 30, beat: 1.3), // hands at the belt
        new(feet: 1.02, height: .82, lean: 12, rise: 22, waggle: 5, beat: 2.4), // wide, the bat flat behind him
        new(open: .22, feet: .5, height: .94, lean: 4, rise: 46, waggle: 34, beat: .9), // a quick circling bat
        new(height: .8, lean: 34, hands: -.08, rise: 70, waggle: 12), // bent over the plate
        new(open: .3, feet: .9, height: .84, hands: .14, rise: 54, waggle: 8, beat: 2), // open and low, hands high
        new(open: -.12, feet: .44, height: .95, hands: .18, lean: 2, rise: 30, waggle: 20), // upright, the bat over his shoulder
        new(feet: .8, height: .88, lean: 18, rise: 96, waggle: 22, beat: 1.1), // the bat points forward
    ];

    internal Motion InTheBox() =>
        new Motion(Outfit.Batter)
            .Root(Batting.boxOffset, 0)
            .Foot(L, .1 - open, feet - .36, 76 - 90 * open)
            .Foot(R, .1, -.36, 98)
            .Set(this)
            .Look(.6, 1.7, 18);

    public Take Wait() => InTheBox().At(beat * .3).Set(this, 1).At(beat * .65).Set(this, -.9).At(beat).Set(this).End(loop: true);
}

/// <summary>What a batter does before and after the stroke. The stroke itself is the same for all.</summary>
public sealed record SwingStyle(SwingStyle.Stride stride = SwingStyle.Stride.Usual, SwingStyle.Finish finish = SwingStyle.Finish.Usual)
{
    public enum Stride
    {
        Usual,
        HighKick,
        ToeTap,
        NoStride,
        HandsDrop,
    }

    public enum Finish
    {
        Usual,
        OneHand,
        LeanBack,
        BackKnee,
        Low,
    }

    public static readonly SwingStyle usual = new();

    /// <summary>Those that players are known for.</summary>
    public static readonly SwingStyle[] known =
    [
        new(Stride.HighKick),
        new(Stride.HighKick, Finish.OneHand),
        new(Stride.HighKick, Finish.LeanBack),
        new(Stride.HighKick, Finish.BackKnee),
        new(Stride.ToeTap),
        new(Stride.ToeTap, Finish.OneHand),
        new(Stride.ToeTap, Finish.Low),
        new(Stride.NoStride),
        new(Stride.NoStride, Finish.OneHand),
        new(Stride.NoStride, Finish.LeanBack),
        new(Stride.HandsDrop, Finish.LeanBack),
        new(Stride.HandsDrop, Finish.OneHand),
        new(Stride.HandsDrop, Finish.BackKnee),
        new(Stride.Usual, Finish.Low),
    ];

    /// <summary>Until his front foot lands.</summary>
    internal Motion Load(Motion m, double lands) =>
        stride switch
        {
            Stride.HighKick => Coil(m.At(lands * .5), -.11, .9)
                .Foot(L, .24, .02, 96, up: .46, heel: 34)
                .Bat(.2, 1.41, -.52, 246, 58, 0, 55),
            Stride.ToeTap => Coil(m.At(lands * .3), -.1, .87)
                .Foot(L, .12, -.06, 84, up: .02, heel: 42)
                .Bat(.21, 1.37, -.47, 240, 58, 0, 50)
                .At(lands * .62)
                .Foot(L, .12, .2, 80, up: .08, heel: 24),
            Stride.NoStride => Coil(m.At(lands * .6), -.07, .85).Plant(L, heel: 34).Bat(.22, 1.36, -.46, 240, 54, 0, 48),
            Stride.HandsDrop => Coil(m.At(lands * .35), -.08, .86)
                .Foot(L, .12, .16, 86, up: .1, heel: 26)
                .Bat(.24, 1.1, -.4, 226, 70, 0, 30)
                .At(lands * .7)
                .Bat(.2, 1.4, -.5, 244, 54, 0, 52),
            _ => Coil(m.At(lands * .55), -.15, .875).Foot(L, .12, .1, 88, up: .17, heel: 28, knee: -12).Bat(.2, 1.39, -.5, 244, 56, 0, 55),
        };

    static Motion Coil(Motion m, double z, double height) => m.Hips(-.08, height, z).Pelvis(106, 20).Chest(122, 18);

    /// <param name="contact">When the bat was at the ball.</param>
    internal void End(Motion m, double contact)
    {
        switch (finish)
        {
            case Finish.OneHand:
                LetGo(m, contact);
                break;
            case Finish.LeanBack:
                LetGo(m, contact);
                m.At(contact + .45).Hips(-.06, .9, -.02).Chest(-84, -20, 6).At(contact + .85).Hips(-.05, .93, .04).Chest(-50, -8);
                break;
            case Finish.BackKnee:
                m.At(contact + .4).Hips(-.03, .6, .12).Chest(-80, 4, 4).At(contact + .85).Hips(-.04, .78, .15);
                break;
            case Finish.Low:
                m.At(contact + .25)
                    .Bat(-.4, 1.16, .12, -150, -6, 10, 20)
                    .At(contact + .45)
                    .Chest(-70, 12, 3)
                    .Bat(-.36, 1.08, 0, -196, -24, 15, 20);
                break;
        }
    }

    static void LetGo(Motion m, double contact)
    {
        m.Of(R).hand.RemoveBetween((float)contact + .2f, 9);
        m.At(contact + .3).Hand(R, -.16, -.08, .4).At(contact + .85).Hand(R, .1, -.4, .28);
    }
}
