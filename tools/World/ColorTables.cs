/*
 * Writes two colour tables: ContentsColor from the fixed list in contents, and TeamColor from the
 * two colours of each side in Clubs.sides. Parts turns each hex colour into three fractions, which
 * with id and name fill the five columns. ColorId gives other code the ids of some ContentsColor
 * rows, so its numbers and that list must change together.
 */
using System.Globalization;

namespace Tools;

/// <summary>Ids of colours that the tables point at.</summary>
public static class ColorId
{
    /// <summary>
    /// The card rows in contents follow the ids of CardGrade: 100 + 3 is 103, the gold card.
    /// </summary>
    public const int cardGrade = 100;

    /// <summary>The position below the name on a card.</summary>
    public const int cardPosition = 5;

    /// <summary>The colour of a grade letter.</summary>
    public static int Letter(string letter) => 111 + "SABCDEF".IndexOf(letter[0]);
}

/// <summary>The numbered colours of screens and texts, and those of the clubs.</summary>
sealed class ColorTables : Topic
{
    /// <summary>
    /// Rows 111 to 117 must keep the order of SABCDEF, since ColorId.Letter adds the letter's index
    /// to 111: C is 3 and gives 114.
    /// </summary>
    static readonly (int id, string name, string color)[] contents =
    [
        (1, "text", "#EEF3FA"),
        (2, "perfect", "#35C48B"),
        (3, "not chosen", "#5C7392"),
        (4, "deep line", "#2C4566"),
        (5, "quiet", "#8DA4C0"),
        (6, "deep gold", "#9A6B14"),
        (7, "pale gold", "#FFE9B0"),
        (8, "quiet", "#8DA4C0"),
        (9, "faint", "#5C7392"),
        (10, "quiet on pictures", "#C6D0E0"),
        (11, "light", "#EEF3FA"),
        (12, "raised", "#1E3350"),
        (13, "Kestrel", "#C8453B"),
        (14, "Osprey", "#2F6FBF"),
        (15, "light Osprey", "#8DB8EC"),
        (16, "gauge", "#3D86D6"),
        (17, "good", "#35C48B"),
        (18, "own", "#FFC94A"),
        (19, "bad", "#E8545A"),
        (20, "gold", "#FFC94A"),
        (21, "light Kestrel", "#EC8F88"),
        (22, "plain", "#C6D0E0"),
        (23, "bronze", "#C08457"),
        (24, "gold", "#FFC94A"),
        (25, "raised", "#1E3350"),
        (26, "silver", "#B9C4D0"),
        (27, "night", "#0C1626"),
        (28, "accent", "#FF8A2B"),
        (29, "text on accent", "#1D1006"),
        (30, "on light", "#0C1626"),
        (37, "light Osprey", "#8DB8EC"),
        (38, "won", "#35C48B"),
        (101, "bronze card", "#C08457"),
        (102, "silver card", "#AEBBC9"),
        (103, "gold card", "#F2BC3C"),
        (104, "platinum card", "#3FBFB2"),
        (105, "legend card", "#B98AE8"),
        (111, "S", "#F2BC3C"),
        (112, "A", "#B98AE8"),
        (113, "B", "#6FA9E8"),
        (114, "C", "#6FC08A"),
        (115, "D", "#C6D0E0"),
        (116, "E", "#8DA4C0"),
        (117, "F", "#5C7392"),
        (10025, "pale Kestrel", "#F5C1BB"),
        (10026, "pale Osprey", "#B9D3F3"),
    ];

    public override void Write(Output output)
    {
        var table = output.Table("ContentsColor", 5);
        foreach (var (id, name, color) in contents)
            table.Row(id, name, Parts(color));

        // Ids here may equal some in ContentsColor, such as 11 for club 1; the tables are
        // separate.
        var teams = output.Table("TeamColor", 5);
        // Takes sides, not all, so that the all-stars get colours too. Both are named All-Stars,
        // so only the ids 1011 and 1021 part their main rows.
        foreach (var side in Clubs.sides)
        {
            // For #A8322C red is 168 / 255 = 0.65882…, written as 0.6589; times 255 that is
            // 168.02, cut to 168. Rounded to 0.6588 it would come back as 167.
            teams.Row(side.mainColor, $"{side.nickname.english} main", Parts(side.color));
            teams.Row(side.secondColor, $"{side.nickname.english} second", Parts(side.second));
        }
    }

    /// <summary>Red, green and blue from 0 to 1. Rounded up in the last place, so that the byte comes back when the game cuts.</summary>
    static decimal[] Parts(string color) =>
        [
            .. Enumerable
                .Range(0, 3)
                .Select(i => Math.Ceiling(int.Parse(color.AsSpan(1 + 2 * i, 2), NumberStyles.HexNumber) / 255m * 10000) / 10000),
        ];
}
