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

/// <summary>
/// A motion that code computes, sampled at even steps when it is first needed. All clips made from it share the samples,
/// the mirrored ones too.
/// </summary>
public sealed class BoneSamples
{
    // A row holds the first bone's position, the root's position and turn, then a quaternion for each bone.
    const int placeColumn = 0,
        rootColumn = 3,
        rootTurnColumn = 6,
        firstTurnColumn = 7;

    static readonly Vector4 mirroredPosition = new(-1, 1, 1, 1),
        mirroredRotation = new(1, -1, -1, 1);

    readonly string[] bones;
    readonly Func<int, int> twin;
    readonly float length;
    readonly int steps,
        rowWidth;
    readonly Lazy<float[]> table;

    /// <param name="twin">The bone on the other side of the body.</param>
    /// <param name="makeSolver">Gives the function that fills in the pose of a time. It may run on any thread.</param>
    public BoneSamples(string[] bones, Func<int, int> twin, float length, int samplesPerSecond, Func<Action<float, BonePose>> makeSolver)
    {
        (this.bones, this.twin, this.length) = (bones, twin, length);
        steps = Math.Max(1, (int)MathF.Round(length * samplesPerSecond));
        rowWidth = firstTurnColumn + 4 * bones.Length;
        table = new(() => Solve(makeSolver()));
    }

    /// <summary>Samples now, so that the first play need not. Safe on any thread.</summary>
    public void Prepare() => _ = table.Value;

    float[] Solve(Action<float, BonePose> poseAt)
    {
        var rows = new float[(steps + 1) * rowWidth];
        var pose = new BonePose(bones.Length);
        var previous = new Vector4[bones.Length];
        for (int step = 0; step <= steps; step++)
        {
            poseAt(length * step / steps, pose);
            var row = rows.AsSpan(step * rowWidth, rowWidth);
            pose.place.CopyTo(row[placeColumn..]);
            pose.rootPosition.CopyTo(row[rootColumn..]);
            row[rootTurnColumn] = pose.rootTurn;
            for (int bone = 0; bone < bones.Length; bone++)
            {
                // Neighbouring samples stay in one hemisphere, or interpolation would go the long way round.
                var turn = pose.turns[bone].AsVector4();
                previous[bone] = Vector4.Dot(turn, previous[bone]) < 0 ? -turn : turn;
                previous[bone].CopyTo(row[(firstTurnColumn + 4 * bone)..]);
            }
        }
        return rows;
    }

    /// <param name="isMirrored">Left and right change places.</param>
    public AnimationClip ToClip(string name, bool loop, bool isMirrored, IEnumerable<(float time, string call, string? value)> events)
    {
        var positionSigns = isMirrored ? mirroredPosition : Vector4.One;
        return new(name, length, loop)
        {
            events = [.. events.Select(e => new ClipEvent(e.time, e.call, e.value))],
            rootPosition = new Columns(this, rootColumn, 3, positionSigns),
            rootTurn = new Columns(this, rootTurnColumn, 1, positionSigns),
            makeTracks = () => Tracks(isMirrored, positionSigns),
        };
    }

    Track[] Tracks(bool isMirrored, Vector4 positionSigns)
    {
        var tracks = new Track[bones.Length + 1];
        tracks[0] = new(bones[0], TrackKind.Position, null, null, new Columns(this, placeColumn, 3, positionSigns), null);
        for (int bone = 0; bone < bones.Length; bone++)
        {
            int column = firstTurnColumn + 4 * (isMirrored ? twin(bone) : bone);
            var curve = new Columns(this, column, 4, isMirrored ? mirroredRotation : Vector4.One);
            tracks[bone + 1] = new(bones[bone], TrackKind.Turn, null, null, curve, null);
        }
        return tracks;
    }

    /// <summary>Some columns of the table, linear from row to row.</summary>
    sealed class Columns(BoneSamples samples, int first, int count, Vector4 signs) : Curve(count)
    {
        float[]? rows;

        public override void Sample(float time, Span<float> into)
        {
            rows ??= samples.table.Value;
            float at = samples.length > 0 ? Math.Clamp(time / samples.length, 0, 1) * samples.steps : 0;
            int step = Math.Min((int)at, samples.steps - 1),
                index = step * samples.rowWidth + first;
            var value = Vector4.Lerp(new(rows.AsSpan(index)), new(rows.AsSpan(index + samples.rowWidth)), at - step) * signs;
            if (into.Length >= 4)
                value.CopyTo(into);
            else
                for (int i = 0; i < width; i++)
                    into[i] = value[i];
        }
    }
}
