using System.Globalization;

namespace Parks;

public enum Zone
{
    Home,
    Lines,
    Left,
    Right,
}

public enum Mowing
{
    Stripes,
    Checks,
    Rings,
    Rays,
}

public enum Backdrop
{
    Skyline,
    Hills,
    Harbour,
    Peaks,
    Mesas,
    Works,
}

/// <summary>All that tells one ball park from another. Lengths are metres; lists go from left field to right field.</summary>
public sealed class ParkRecipe(string code, string name)
{
    public readonly string code = code,
        name = name;
    public string club = "";
    public Color clubColor,
        secondColor,
        padding,
        stone;

    /// <summary>Down the left line, to the gap, to centre, to the other gap, down the right line.</summary>
    public float[] fence = [100, 114, 122, 114, 100];

    /// <summary>The fence runs straight between those points instead of in a curve.</summary>
    public bool hasCorners;
    public float[] wallHeights = [3, 3, 3];

    /// <summary>0 to 2, by <see cref="Zone"/>.</summary>
    public int[] decks = [2, 2, 1, 1];
    public Zone[] roofs = [];

    /// <summary>The direction of the video board from home plate.</summary>
    public float boardYaw;
    public Mowing mowing;
    public Backdrop backdrop;

    /// <summary>A park always has the same crowd, trees and clouds, and draws on neither of the game's sources.</summary>
    public ChanceSource NewChance()
    {
        var chance = new ChanceSource();
        chance.Seed(code.Aggregate(17, (seed, letter) => seed * 31 + letter));
        return chance;
    }

    public static List<ParkRecipe> LoadAll() => Read(Assets.Load<TextAsset>("Stadium/Parks")?.text ?? "");

    public static ParkRecipe? Load(string code) => LoadAll().Find(recipe => recipe.code == code);

    /// <summary>Each line is a word and its values; "park" begins the next recipe. A faulty line is logged and left out.</summary>
    static List<ParkRecipe> Read(string text)
    {
        List<ParkRecipe> recipes = [];
        foreach (var (index, line) in text.Split('\n').Index())
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            try
            {
                if (words is ["park", var code, _, ..])
                    recipes.Add(new(code, string.Join(' ', words[2..])));
                else if (words.Length > 0)
                    recipes[^1].Take(words);
            }
            catch (Exception e) when (e is FormatException or ArgumentException)
            {
                Log.Fault($"Stadium/Parks({index + 1}): {e.Message}");
            }
        }
        return recipes;
    }

    void Take(string[] words)
    {
        switch (words)
        {
            case ["club", var nickname, var first, var second]:
                (club, clubColor, secondColor) = (nickname, Color.Parse(first), Color.Parse(second));
                break;
            case ["fence", _, _, _, _, _, "round" or "corners"]:
                (fence, hasCorners) = (Numbers(words[1..6], 90, 135), words[6] == "corners");
                break;
            case ["wall", _, _, _, var color]:
                (wallHeights, padding) = (Numbers(words[1..4], 2, 9), Color.Parse(color));
                break;
            case ["decks", _, _, _, _, var color]:
                (decks, stone) = (Array.ConvertAll(Numbers(words[1..5], 0, 2), count => (int)count), Color.Parse(color));
                break;
            case ["roof", .. var zones]:
                roofs = Array.ConvertAll(zones, zone => Enum.Parse<Zone>(zone, true));
                break;
            case ["board", var yaw]:
                boardYaw = Number(yaw, -20, 20);
                break;
            case ["mow", var pattern]:
                mowing = Enum.Parse<Mowing>(pattern, true);
                break;
            case ["backdrop", var kind]:
                backdrop = Enum.Parse<Backdrop>(kind, true);
                break;
            default:
                throw new FormatException($"'{string.Join(' ', words)}' is no line of a recipe");
        }
    }

    static float[] Numbers(string[] words, float least, float most) => Array.ConvertAll(words, word => Number(word, least, most));

    static float Number(string word, float least, float most)
    {
        float value = float.Parse(word, CultureInfo.InvariantCulture);
        return value >= least && value <= most ? value : throw new FormatException($"{word} is not between {least} and {most}");
    }
}
