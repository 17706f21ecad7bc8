namespace Bodies;

/// <summary>The numbers of the paints in the meshes of people. Meshes know no colours, so all clubs share them.</summary>
public static class Paints
{
    public const int trim = 0,
        jersey = 1,
        team = 2,
        trousers = 3,
        skin = 4,
        hair = 5,
        dark = 6,
        pale = 7,
        leather = 8,
        pocket = 9,
        wood = 10,
        shell = 11,
        pads = 12,
        white = 13,
        iris = 14,
        lip = 15,
        line = 16,
        brow = 17,
        gum = 18,
        count = 19;

    public static readonly Color darkColor = Color.Parse("#1F1B2B"),
        paleColor = Color.Parse("#EFE6D6");

    /// <summary>For a paint that no material of a part names.</summary>
    public static Paint Common(int number) => new(number == pale ? paleColor : darkColor);
}
