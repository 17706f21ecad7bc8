using System.Numerics;

namespace Engine;

/// <summary>A skeleton at one moment: each bone's rotation in its parent, the position of the first bone, and the root motion so far.</summary>
public sealed class BonePose(int bones)
{
    public readonly Quaternion[] turns = new Quaternion[bones];
    public Vector3 place,
        rootPosition;
    public float rootTurn;
}

/// <summary>Which columns of the samples hold a value, and which of its parts change their sign when left and right change places.</summary>
sealed record Columns(int first, int count, Vector4 signs);

/// <summary>What all motions of one kind of skeleton move, made once for all their clips: each bone, and the position of the first.</summary>
public sealed class BoneTracks(string[] bones, Func<int, int> twin)
{
    internal static readonly Vector4 mirroredPosition = new(-1, 1, 1, 1),
        mirroredRotation = new(1, -1, -1, 1);

    internal int count => bones.Length;
    internal readonly Track[] plain = Make(bones, bone => bone, Vector4.One, Vector4.One),
        mirrored = Make(bones, twin, mirroredPosition, mirroredRotation);

    static Track[] Make(string[] bones, Func<int, int> source, Vector4 positionSigns, Vector4 turnSigns) =>
        [
            new(bones[0], TrackKind.Position, columns: new(BoneSamples.placeColumn, 3, positionSigns)),
            .. bones.Select(
                (name, bone) => new Track(name, TrackKind.Turn, columns: new(BoneSamples.TurnColumn(source(bone)), 4, turnSigns))
            ),
        ];
}

/// <summary>
/// A motion that code computes, sampled at even steps when it is first needed. All clips made from it share the samples,
/// the mirrored ones too.
/// </summary>
public sealed class BoneSamples
{
    // A row holds the first bone's position, the root's position and turn, then a quaternion for each bone.
    internal const int placeColumn = 0;
    const int rootColumn = 3,
        rootTurnColumn = 6,
        firstTurnColumn = 7;

    readonly BoneTracks tracks;
    readonly float length;
    readonly int steps,
        rowWidth;
    readonly Lazy<float[]> table;

    /// <param name="makeSolver">Gives the function that fills in the pose of a time. It may run on any thread.</param>
    public BoneSamples(BoneTracks tracks, float length, int samplesPerSecond, Func<Action<float, BonePose>> makeSolver)
    {
        (this.tracks, this.length) = (tracks, length);
        steps = Math.Max(1, (int)MathF.Round(length * samplesPerSecond));
        rowWidth = TurnColumn(tracks.count);
        table = new(() => Solve(makeSolver()));
    }

    internal static int TurnColumn(int bone) => firstTurnColumn + 4 * bone;

    /// <summary>Samples now, so that the first play need not. Safe on any thread.</summary>
    public void Prepare() => _ = table.Value;

    float[] Solve(Action<float, BonePose> poseAt)
    {
        var rows = new float[(steps + 1) * rowWidth];
        var pose = new BonePose(tracks.count);
        var previous = new Vector4[tracks.count];
        for (int step = 0; step <= steps; step++)
        {
            poseAt(length * step / steps, pose);
            var row = rows.AsSpan(step * rowWidth, rowWidth);
            pose.place.CopyTo(row[placeColumn..]);
            pose.rootPosition.CopyTo(row[rootColumn..]);
            row[rootTurnColumn] = pose.rootTurn;
            for (int bone = 0; bone < tracks.count; bone++)
            {
                // Neighbouring samples stay in one hemisphere, or interpolation would go the long way round.
                var turn = pose.turns[bone].AsVector4();
                previous[bone] = Vector4.Dot(turn, previous[bone]) < 0 ? -turn : turn;
                previous[bone].CopyTo(row[TurnColumn(bone)..]);
            }
        }
        return rows;
    }

    /// <param name="isMirrored">Left and right change places.</param>
    public AnimationClip ToClip(string name, bool loop, bool isMirrored, IEnumerable<(float time, string call, string? value)> events)
    {
        var signs = isMirrored ? BoneTracks.mirroredPosition : Vector4.One;
        return new(name, length, loop)
        {
            events = [.. events.Select(e => new ClipEvent(e.time, e.call, e.value))],
            rootPosition = new ColumnCurve(this, new(rootColumn, 3, signs)),
            rootTurn = new ColumnCurve(this, new(rootTurnColumn, 1, signs)),
            tracks = isMirrored ? tracks.mirrored : tracks.plain,
            samples = this,
        };
    }

    /// <summary>Linear from row to row.</summary>
    internal void Sample(Columns columns, float time, Span<float> into)
    {
        float[] rows = table.Value;
        float at = length > 0 ? Math.Clamp(time / length, 0, 1) * steps : 0;
        int step = Math.Min((int)at, steps - 1),
            index = step * rowWidth + columns.first;
        var value = Vector4.Lerp(new(rows.AsSpan(index)), new(rows.AsSpan(index + rowWidth)), at - step) * columns.signs;
        if (into.Length >= 4)
            value.CopyTo(into);
        else
            for (int i = 0; i < columns.count; i++)
                into[i] = value[i];
    }

    sealed class ColumnCurve(BoneSamples samples, Columns columns) : Curve(columns.count)
    {
        public override void Sample(float time, Span<float> into) => samples.Sample(columns, time, into);
    }
}
