using System.Numerics;

namespace Engine;

enum TrackKind
{
    Position,
    Turn,
    Scale,
    Active,
    Member,
}

/// <summary>One animated property: the transform, or a component's value, of a named object.</summary>
/// <param name="columns">For a clip that code makes: where its samples hold the values.</param>
sealed record Track(
    string target,
    TrackKind kind,
    Type? component = null,
    MemberPath? member = null,
    Curve? curve = null,
    Steps? steps = null,
    Columns? columns = null
)
{
    /// <summary>How many numbers it changes.</summary>
    public int width => curve?.width ?? columns?.count ?? 0;

    /// <summary>Identifies the animated property; equal for all tracks that animate it.</summary>
    public readonly string key = $"{target}|{kind}|{component?.Name}|{(member == null ? "" : member.text)}";
}

/// <summary>A method that a clip calls when it comes to a time.</summary>
sealed record ClipEvent(float time, string call, string? value);

/// <summary>A motion: what changes, which methods are called when, and how far the object itself goes.</summary>
public sealed class AnimationClip(string name, float length, bool loop = false)
{
    public string name { get; } = name;

    /// <summary>In seconds.</summary>
    public float length { get; } = length;
    public bool loop { get; } = loop;

    /// <summary>Adds a call with a number, unless one of the clip's events already carries that number.</summary>
    public void AddEvent(float time, string call, int value)
    {
        if (events.All(e => e.value != value.ToString()))
            events = [.. events.Append(new(time, call, value.ToString())).OrderBy(e => e.time)];
    }

    /// <summary>The same motion with left and right exchanged, for states that ask for it.</summary>
    public AnimationClip? mirrored { get; set; }

    internal Track[] tracks = [];

    /// <summary>Set for a clip that code makes, which shares its tracks with others.</summary>
    internal BoneSamples? samples;
    internal ClipEvent[] events = [];
    internal Curve? rootPosition,
        rootTurn;

    /// <summary>The time within the clip at a normalized time.</summary>
    internal float TimeAt(double plays) => loop ? (float)(plays - Math.Floor(plays)) * length : (float)Math.Clamp(plays, 0, 1) * length;

    internal void Sample(Track track, float time, Span<float> into)
    {
        if (track.columns != null)
            samples!.Sample(track.columns, time, into);
        else
            track.curve!.Sample(time, into);
    }

    /// <summary>The root motion between two times, relative to the first.</summary>
    internal (Vector3 move, float yaw) RootBetween(double from, double to)
    {
        if (rootPosition == null && rootTurn == null || to <= from)
            return default;
        if (!loop)
            return RootWithin(Math.Clamp(from, 0, 1), Math.Clamp(to, 0, 1));
        Vector3 move = default;
        float yaw = 0;
        while (from < to)
        {
            double start = Math.Floor(from + 1e-9),
                end = Math.Min(to, start + 1);
            var part = RootWithin(Math.Max(0, from - start), end - start);
            move += Vector3.Transform(part.move, Quaternion.CreateFromYawPitchRoll(yaw * Angles.toRadians, 0, 0));
            yaw += part.yaw;
            from = end;
        }
        return (move, yaw);
    }

    (Vector3 move, float yaw) RootWithin(double from, double to)
    {
        Span<float> a = stackalloc float[3],
            b = stackalloc float[3];
        float yaw = 0,
            before = 0;
        if (rootTurn != null)
        {
            rootTurn.Sample((float)from * length, a);
            rootTurn.Sample((float)to * length, b);
            (before, yaw) = (a[0], b[0] - a[0]);
        }
        if (rootPosition == null)
            return (default, yaw);
        rootPosition.Sample((float)from * length, a);
        rootPosition.Sample((float)to * length, b);
        return (
            Vector3.Transform(new Vector3(b) - new Vector3(a), Quaternion.CreateFromYawPitchRoll(-before * Angles.toRadians, 0, 0)),
            yaw
        );
    }
}
