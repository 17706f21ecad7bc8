using System.Globalization;
using System.Numerics;
using System.Text;

namespace Tools;

/// <summary>
/// The curves on which pitches fly, as the game builds them: from the hand, along the line from the mound to a point 0.8 m below the
/// target, x to the pitcher's own side. The curve adds what is missing: back up to the target, and the bow that gravity and spin give.
/// </summary>
sealed class PitchFlight : Topic
{
    const int points = 7;

    /// <summary>From the hand, a stride before the rubber, to the plate. That is the last point but one: a late swing meets the ball behind the plate.</summary>
    const float length = 17;
    const int plate = points - 2;

    /// <summary>What lifts the end back from 0.8 m below: the hand is ahead of the mound, where the line starts.</summary>
    const float lift = 0.63f;

    /// <summary>A pitch takes half as long again as a real one: 0.66 s at 150 km/h leave a thumb the time to answer.</summary>
    const float slower = 1.54f;

    /// <summary>Kilometres an hour of an average arm (stat 70), the fall below a straight line in metres without the spin's own share.</summary>
    static readonly Dictionary<string, (float speed, float fall)> flights = new()
    {
        ["four-seam"] = (151, 0.55f),
        ["two-seam"] = (149, 0.75f),
        ["sinker"] = (148, 0.85f),
        ["cutter"] = (145, 0.8f),
        ["slider"] = (139, 1),
        ["sweeper"] = (134, 1.1f),
        ["curve"] = (128, 1.2f),
        ["knuckle-curve"] = (130, 1.2f),
        ["change-up"] = (137, 0.95f),
        ["splitter"] = (141, 0.85f),
        ["forkball"] = (137, 0.9f),
        ["knuckleball"] = (111, 1.4f),
    };

    public override void Write(Output output)
    {
        output.Text("TBL/BallData.txt", File(false));
        output.Text("TBL/BallData_zero.txt", File(true));
    }

    static string File(bool onTarget)
    {
        var text = new StringBuilder();
        void Line(object value) => text.Append(CultureInfo.InvariantCulture, $"{value}\n");
        Line(1);
        Line(Pitches.all.Count);
        foreach (var pitch in Pitches.all)
        {
            var (speed, _) = flights[pitch.key];
            Line(pitch.id);
            Line(pitch.key);
            Line(points);
            // Full movement, then half of it.
            foreach (float movement in new[] { 1, 0.5f })
            foreach (var point in Curve(pitch, movement, onTarget))
            foreach (float part in new[] { point.X, point.Y, point.Z })
                Line(MathF.Round(part, 3) + 0);
            // Both ends of the range reach the plate at its point.
            Line((float)plate / (points - 1));
            Line((float)plate / (points - 1));
            // In metres an hour at the lowest and the highest stat, 40 and 120: ten points are worth 4 km/h.
            Line((speed - 12) * 1000);
            Line((speed + 20) * 1000);
            Line(slower);
        }
        return text.ToString();
    }

    /// <summary>On target, the ball sets off so that the break leads it there; else it sets off straight at the target and misses by the break.</summary>
    static IEnumerable<Vector3> Curve(Pitch pitch, float movement, bool onTarget)
    {
        var broken = Break(pitch) * movement;
        float fall = flights[pitch.key].fall;
        for (int i = 0; i < points; i++)
        {
            float u = (float)i / plate,
                bow = u * u - u,
                turn = onTarget ? bow : u * u;
            yield return new(-broken.X * turn, lift * u - fall * bow + broken.Y * turn, length * u);
        }
    }

    /// <summary>Metres at the plate, x towards first base. The marks that show the break stand four times as far as one step.</summary>
    static Vector2 Break(Pitch pitch)
    {
        float x = pitch.turn is 2 or 3 or 4 ? -1
            : pitch.turn is 6 or 7 or 8 ? 1
            : 0,
            y = pitch.turn is 4 or 5 or 6 ? -1
            : pitch.turn is 8 or 1 or 2 ? 1
            : 0;
        return new(4 * x * pitch.sideways, 4 * y * pitch.upright);
    }
}
