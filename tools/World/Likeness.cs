namespace Tools;

/// <summary>Sees to it that no two men of a club are taken for each other on small cards.</summary>
public static class Likeness
{
    public const int leastDifference = 5;
    const int variants = 26;

    /// <summary>What one sees at a glance, and how much it tells two men apart.</summary>
    static readonly (Func<Looks, object> trait, int weight)[] traits =
    [
        (looks => looks.isDark, 4),
        (looks => looks.skin, 2),
        (looks => looks.headwear == Headwear.PushedUp ? Headwear.Cap : looks.headwear, 4),
        (looks => Beard(looks.beard), 4),
        (looks => looks.isLongHaired, 2),
        (looks => Math.Max(looks.hairColor, 2), 2),
        (looks => looks.looksLeft, 2),
        (looks => looks.trinket is Trinket.Glasses or Trinket.Shades or Trinket.BubbleGum ? looks.trinket : Trinket.None, 3),
        (looks => looks.trinket, 1),
        (looks => looks.build == bodyType.fat, 2),
        (looks => looks.mouth, 1),
    ];

    static int Beard(string trim) =>
        trim switch
        {
            "full" or "short" or "strap" => 1,
            "goatee" => 2,
            "moustache" or "horseshoe" => 3,
            _ => 0,
        };

    /// <summary>Whoever looks like somebody before him becomes another one of his variants.</summary>
    public static Person[] Avoid(Person[] club)
    {
        for (int i = 1; i < club.Length; i++)
        {
            var before = club[..i].Select(other => other.looks).ToArray();
            club[i] = Enumerable
                .Range(0, variants)
                .Select(variant => club[i] with { variant = variant })
                .MaxBy(one => Math.Min(leastDifference, before.Min(other => Difference(one.looks, other))))!;
        }
        return club;
    }

    public static int Difference(Looks one, Looks other)
    {
        // Once in a club these are fun.
        if (one.trinket == other.trinket && one.trinket is Trinket.BubbleGum or Trinket.NoseStrip)
            return 0;
        return traits.Where(known => !known.trait(one).Equals(known.trait(other))).Sum(known => known.weight);
    }
}
