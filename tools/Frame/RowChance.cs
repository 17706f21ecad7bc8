using Engine;

namespace Tools;

/// <summary>A random source for one row, seeded by table and key alone: a new row changes no other.</summary>
public static class RowChance
{
    public static ChanceSource Of(string table, object key)
    {
        uint hash = 2166136261;
        foreach (char c in $"{table}/{key}")
            hash = (hash ^ c) * 16777619;
        var chance = new ChanceSource();
        chance.Seed((int)(hash & int.MaxValue));
        return chance;
    }

    public static T Pick<T>(this ChanceSource chance, IReadOnlyList<T> from) => from[chance.Int(0, from.Count)];

    /// <summary>An index, drawn by weight.</summary>
    public static int Weighted(this ChanceSource chance, params ReadOnlySpan<double> weights)
    {
        double sum = 0;
        foreach (double w in weights)
            sum += w;
        double at = chance.value * sum;
        for (int i = 0; i < weights.Length - 1; i++)
            if ((at -= weights[i]) < 0)
                return i;
        return weights.Length - 1;
    }

    /// <summary>Near a normal distribution, within six deviations; sums only, so every machine gives the same digits.</summary>
    public static double Normal(this ChanceSource chance, double mean, double deviation)
    {
        double sum = -6;
        for (int i = 0; i < 12; i++)
            sum += chance.value;
        return mean + deviation * sum;
    }
}
