namespace Tarq.Mechanism;

/// <summary>How the pitcher reacts to a ball that he doesn't field: values of the animator's "DefenseReadyType".</summary>
static class PitcherReaction
{
    /// <summary>He reaches for a liner. These are the first numbers of two motions up high, three at the waist and three down low.</summary>
    public const int StabHigh = 1001,
        StabWaist = 1011,
        StabLow = 1021;

    public const int GloveSideGlance = 2000,
        GloveSideTurn = 2001,
        GloveSideSpin = 2002,
        GloveSidePopUp = 2005;

    public const int ArmSideGlance = 2010,
        ArmSideTurn = 2011,
        ArmSideSpin = 2012,
        ArmSidePopUp = 2015;

    public const int BehindPlate = 2020;

    public const int FoulFlyGloveSide = 2030,
        FoulFlyArmSide = 2031,
        FoulFlyAhead = 2032;

    public const int FoulBuntGloveSide = 2040,
        FoulBuntArmSide = 2041,
        FoulBuntAhead = 2042;

    /// <summary>The first of <see cref="HomeRunVariants"/>.</summary>
    public const int HomeRun = 2050,
        HomeRunVariants = 5;

    public const int DroppedThirdStrike = 2060;
}
