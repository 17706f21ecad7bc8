using System.Numerics;

namespace Engine;

/// <summary>The two sources of chance: what can change a result, and everything else.</summary>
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

    /// <summary>The next draws, each from 0 to 1; afterwards chance goes on as before.</summary>
    public void Script(params double[] draws)
    {
        foreach (double d in draws)
            script.Enqueue(d);
    }

    /// <summary>From 0 up to, but without, 1.</summary>
    public double value => script.TryDequeue(out double next) ? next : random.NextDouble();

    /// <summary>Both ends can be drawn.</summary>
    public float Float(float min, float max) =>
        min + (max - min) * (float)(script.TryDequeue(out double next) ? next : random.Next(1 << 24) / (double)((1 << 24) - 1));

    /// <summary>The upper end is never drawn.</summary>
    public int Int(int min, int max) => max <= min ? min : (int)Math.Min(max - 1, min + (long)Math.Floor(value * ((long)max - min)));

    public Vector2 InUnitDisc()
    {
        double radius = Math.Sqrt(value),
            angle = value * 2 * Math.PI;
        return new((float)(radius * Math.Cos(angle)), (float)(radius * Math.Sin(angle)));
    }
}
