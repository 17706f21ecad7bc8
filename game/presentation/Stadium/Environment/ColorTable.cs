namespace Tarq.World;

/// <summary>Colours spread evenly over the day, written as "#rrggbb #rrggbbaa ...".</summary>
public sealed class ColorTable(string colors = "#FFFFFF")
{
    readonly Color[] stops = Array.ConvertAll(colors.Split(' '), Color.Parse);

    public Color Evaluate(float time)
    {
        float place = Math.Clamp(time, 0, 1) * (stops.Length - 1);
        int before = (int)place;
        return Color.Lerp(stops[before], stops[Math.Min(before + 1, stops.Length - 1)], place - before);
    }
}
