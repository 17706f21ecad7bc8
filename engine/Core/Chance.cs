using System.Numerics;

namespace Engine;

/// <summary>The two random sources: one for whatever can change a result, one for everything else.</summary>
public static class Chance
{
    public static readonly ChanceSource Play = new(),
        Show = new();
}

/// <summary>Random numbers that can be seeded, and scripted by tests.</summary>
public sealed class ChanceSource
{
    readonly Queue<double> script = new();
    Random random = new();

    public void Seed(int seed)
    {
        random = new Random(seed);
        script.Clear();
    }

    /// <summary>Scripts the next draws, each from 0 to 1; after them the seeded sequence continues.</summary>
    public void Script(params double[] draws)
    {
        foreach (double d in draws)
            script.Enqueue(d);
    }

    /// <summary>In [0, 1).</summary>
    public double value => script.TryDequeue(out double next) ? next : random.NextDouble();

    /// <summary>Both ends are inclusive.</summary>
    public float Float(float min, float max) =>
        min + (max - min) * (float)(script.TryDequeue(out double next) ? next : random.Next(1 << 24) / (double)((1 << 24) - 1));

    /// <summary>The upper end is exclusive.</summary>
    public int Int(int min, int max) => max <= min ? min : (int)Math.Min(max - 1, min + (long)Math.Floor(value * ((long)max - min)));

    public Vector2 InUnitDisc()
    {
        double radius = Math.Sqrt(value),
            angle = value * 2 * Math.PI;
        return new((float)(radius * Math.Cos(angle)), (float)(radius * Math.Sin(angle)));
    }
}
