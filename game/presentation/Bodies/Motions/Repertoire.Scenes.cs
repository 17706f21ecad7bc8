/*
 * Lists the takes that cut-scenes play, as the set "Scenes" of Repertoire. Many are borrowed from
 * the batters' acts and the celebrations, under names of their own. Numbered names such as
 * welcome_1 to welcome_3 are the same act with other arguments, so that several people need not
 * move alike.
 */
using static Bodies.Celebrations;

namespace Bodies;

public static partial class Repertoire
{
    /// <summary>A cut-scene names its motion with the hand, since the state that plays it is not mirrored.</summary>
    static Entry[] BothHands(string name, Take take) => [new($"{name}_R", take), new($"{name}_L", take, Side.L)];

    /// <summary>
    /// BothHands gives one take two names and two strong sides. Walked and HitByPitch take the side
    /// themselves, so those are made separately for each side.
    /// </summary>
    static IEnumerable<Entry> Scenes() =>
        [
            .. BothHands("step_in", BatterActs.Admission()),
            .. Skeleton.sides.Select(side => new Entry($"take_base_{side}", BatterActs.Walked(side), side)),
            .. Skeleton.sides.Select(side => new Entry($"hold_arm_{side}", BatterActs.HitByPitch(side), side)),
            .. BothHands("trudge", BatterActs.StruckOut(false)),
            .. BothHands("dispute", BatterActs.StruckOut(true)),
            .. BothHands("limber", Limber()),
            .. BothHands("roar", Roar()),
            new("trot_plain", Trot(false)),
            new("trot_fist", Trot(true)),
            new("come_home", ComeHome()),
            new("exult", Exult()),
            new("jog_in", Gaits.Loop(3.5, Outfit.Fielder)),
            new("walk_the_line", WalkTheLine()),
            new("welcome_1", Welcome(.5)),
            new("welcome_2", Welcome(.62)),
            new("welcome_3", Welcome(.74)),
            new("leap_1", Leap(.7, true)),
            new("leap_2", Leap(.78, false)),
            new("leap_3", Leap(.86, true)),
            new("high_five", HighFive()),
            new("greet", Greet(Outfit.Fielder)),
        ];
}
