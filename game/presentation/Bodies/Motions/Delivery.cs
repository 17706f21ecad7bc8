namespace Bodies;

/// <summary>How a pitcher winds up and follows through. What his arm does in between is the same for all.</summary>
/// <param name="kick">The height of the lifted foot, in metres.</param>
/// <param name="turn">Degrees that he turns his back to the batter with it.</param>
/// <param name="reach">How far the lifted foot is from the other leg: 0.42 with a bent knee, more when it is stretched.</param>
/// <param name="hands">How high they go in the wind-up; 0.36 is before his face.</param>
/// <param name="glove">Above the usual place while he waits.</param>
/// <param name="fall">Metres that the pitch carries him aside.</param>
public sealed record Delivery(
    double kick = .6,
    double turn = 0,
    double reach = .42,
    double hands = .36,
    double glove = 0,
    double fall = 0,
    double slot = 0
)
{
    public static readonly Delivery usual = new();

    /// <summary>Those that players are known for.</summary>
    public static readonly Delivery[] known =
    [
        new(kick: 1.05, reach: .34), // knee to the chin
        new(turn: 42, hands: .5), // his number shows
        new(kick: .28, reach: .3, glove: -.16), // hardly a lift
        new(hands: .66, kick: .7), // hands over his head
        new(kick: .95, reach: .62, hands: .2), // a stretched leg
        new(fall: .32, slot: .15), // falls off the mound
        new(glove: .24, kick: .5), // peers over his glove
        new(turn: 24, kick: .85, fall: .2),
        new(hands: .1, glove: -.22, kick: .45), // hands at the belt
        new(kick: 1, turn: 30, hands: .62), // all of it
        new(reach: .56, turn: -14, kick: .5), // swings the leg
        new(slot: .2, kick: .8, hands: .55), // over the top
        new(slot: -.3, turn: 18, kick: .5, fall: .16), // a low arm
    ];
}
