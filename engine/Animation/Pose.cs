/*
 * Mixes weighted clips, layer by layer, into flat arrays of floats and writes the result to
 * transforms and component members. In each step Begin restores the rest values, Add gathers the
 * clips of a layer, EndLayer lays that layer over the result and Write sends it to the scene. A
 * Channel is one animated value with a fixed place in the arrays, bound when a clip first needs
 * it. Values from step tracks bypass the arrays: the clip with the highest weight supplies them.
 * Numbers converts between typed values and floats.
 */
using System.Numerics;
using System.Reflection;

namespace Engine;

delegate void Writer(Component to, ReadOnlySpan<float> value);

/// <summary>All that the clips of one object change, mixed into one set of values and then written to the scene.</summary>
sealed class Pose(GameObject root)
{
    sealed class Channel(Track track, Transform target, Component? component, int offset, int width)
    {
        public readonly Track track = track;
        public readonly Transform target = target;
        public readonly Component? component = component;
        /// <summary>
        /// Where the value's floats begin, alike in all four arrays, and how many there are.
        /// </summary>
        public readonly int offset = offset,
            width = width;
        /// <summary>
        /// Set only for numeric component members; Write handles the other kinds by itself.
        /// </summary>
        public Writer? write;
        /// <summary>
        /// Sum of the clip weights in the present layer. At 0 the floats in layer are left over
        /// from earlier and must not be used.
        /// </summary>
        public float weight;

        // For values that can't be blended: that of the clip with the highest weight.
        public object? initial,
            chosen,
            last;
        public float chosenWeight;
    }

    readonly List<Channel> channels = [];
    /// <summary>
    /// A null marks a track whose object or component wasn't found, so it is neither searched for
    /// nor warned about again.
    /// </summary>
    readonly Dictionary<string, Channel?> byKey = [];

    /// <summary>By the tracks of a clip: all that a person does has the same.</summary>
    readonly Dictionary<Track[], Channel?[]> bound = [];

    // The rest value, the layer being blended, the result, and the value last written.
    float[] initial = [],
        layer = [],
        result = [],
        written = [];
    /// <summary>
    /// Floats in use; the arrays may be longer.
    /// </summary>
    int size;

    /// <summary>The objects that the clips played so far move.</summary>
    public IEnumerable<Transform> targets => channels.Select(c => c.target).Distinct();
    public int channelCount => channels.Count;

    public void Begin() => initial.AsSpan(0, size).CopyTo(result);

    /// <summary>Adds a weighted clip to the current layer.</summary>
    public void Add(AnimationClip clip, float time, float weight)
    {
        if (weight <= 0)
            return;
        // Arrays are compared by reference here, so clips share a binding only if they hold the
        // very same array of tracks.
        var places = bound.GetValueOrDefault(clip.tracks) ?? Bind(clip);
        var tracks = clip.tracks;
        // Four floats even for a track of three angles, since ToQuaternion widens the value in
        // place.
        Span<float> value = stackalloc float[4];
        for (int i = 0; i < places.Length; i++)
        {
            if (places[i] is not { } channel)
                continue;
            var track = tracks[i];
            if (track.steps != null)
            {
                // On equal weights the earlier clip stays. The weight is reset by Write and not by
                // EndLayer, so clips of all layers compete.
                if (weight <= channel.chosenWeight)
                    continue;
                (channel.chosen, channel.chosenWeight) = (track.steps.At(time), weight);
                continue;
            }
            clip.Sample(track, time, value);
            // The sign is matched to the sum so far or, for the first clip, to the result below,
            // because EndLayer blends with that.
            if (track.kind == TrackKind.Turn)
                ToQuaternion(value, track.width, (channel.weight > 0 ? layer : result).AsSpan(channel.offset, 4));
            // The first clip of a layer clears what the layer before it left here.
            if (channel.weight == 0)
                layer.AsSpan(channel.offset, channel.width).Clear();
            for (int k = 0; k < channel.width; k++)
                layer[channel.offset + k] += value[k] * weight;
            channel.weight += weight;
        }
    }

    /// <summary>Keep the quaternions in the same hemisphere, or the blend takes the long way round.</summary>
    static void ToQuaternion(Span<float> angles, int width, ReadOnlySpan<float> beside)
    {
        // Four floats are a quaternion already; otherwise they are three angles. Both q and -q
        // stand for the same rotation, so the sign may be flipped.
        var q = width == 4 ? new(angles[0], angles[1], angles[2], angles[3]) : Angles.ToRotation(new(angles[0], angles[1], angles[2]));
        if (q.X * beside[0] + q.Y * beside[1] + q.Z * beside[2] + q.W * beside[3] < 0)
            q = -q;
        (angles[0], angles[1], angles[2], angles[3]) = (q.X, q.Y, q.Z, q.W);
    }

    /// <summary>Lays the present layer over those below it.</summary>
    public void EndLayer(float weight)
    {
        foreach (var c in channels)
        {
            if (c.weight > 0)
            {
                // Dividing by the weight gives the average of the clips, and a sum below 1 lets
                // the layers below show through. One clip with value 4 at weight 0.5 over a result
                // of 10, in a layer of weight 1, gives 10 * 0.5 + 4 * 0.5 = 7.
                float part = MathF.Min(1, c.weight) * weight;
                for (int k = c.offset; k < c.offset + c.width; k++)
                    result[k] = result[k] * (1 - part) + layer[k] / c.weight * part;
            }
            // The next layer starts its own sum.
            c.weight = 0;
        }
    }

    public void Write()
    {
        foreach (var c in channels)
        {
            if (c.target.isDestroyed || c.component is { isDestroyed: true })
                continue;
            if (c.track.steps != null)
            {
                // When no clip has supplied a value since the last write, the object goes back to
                // its rest value.
                object? value = c.chosenWeight > 0 ? c.chosen : c.initial;
                c.chosenWeight = 0;
                // Compared with what was last written, not with the scene, so a change by other
                // code stays until the animated value changes.
                if (Equals(value, c.last))
                    continue;
                c.last = value;
                if (c.track.kind == TrackKind.Active)
                    c.target.gameObject.SetActive((bool)value!);
                else
                    c.track.member!.Set(c.component!, value);
                continue;
            }
            var now = result.AsSpan(c.offset, c.width);
            // Transforms are always written, since other code may have moved them; other values only when they change.
            switch (c.track.kind)
            {
                case TrackKind.Position:
                    // The var pattern matches every value and only names it here; the comparison
                    // is what decides.
                    if (new Vector3(now) is var place && c.target.localPosition != place)
                        c.target.localPosition = place;
                    break;
                case TrackKind.Turn:
                    // A weighted sum of quaternions is in general not of unit length, so it is
                    // normalized before use.
                    if (Quaternion.Normalize(new(now[0], now[1], now[2], now[3])) is var turn && c.target.localRotation != turn)
                        c.target.localRotation = turn;
                    break;
                case TrackKind.Scale:
                    if (new Vector3(now) is var scale && c.target.localScale != scale)
                        c.target.localScale = scale;
                    break;
                default:
                    var before = written.AsSpan(c.offset, c.width);
                    if (now.SequenceEqual(before))
                        break;
                    now.CopyTo(before);
                    c.write!(c.component!, now);
                    break;
            }
        }
    }

    /// <summary>Writes everything afresh at the next step.</summary>
    public void Forget()
    {
        // NaN differs from every ordinary number, so the comparison in Write fails and the value
        // is set again.
        written.AsSpan().Fill(float.NaN);
        foreach (var c in channels)
            c.last = typeof(Pose);
    }

    /// <summary>
    /// Tracks of different clips with the same key get the same channel, which is what lets those
    /// clips blend.
    /// </summary>
    Channel?[] Bind(AnimationClip clip)
    {
        var places = new Channel?[clip.tracks.Length];
        for (int i = 0; i < places.Length; i++)
        {
            var track = clip.tracks[i];
            if (!byKey.TryGetValue(track.key, out places[i]))
                byKey[track.key] = places[i] = Bind(track, clip);
        }
        return bound[clip.tracks] = places;
    }

    Channel? Bind(Track track, AnimationClip clip)
    {
        // An empty target is the root itself, one with a slash is a path, and any other is looked
        // up by name.
        var found =
            track.target == "" ? root
            : track.target.Contains('/') ? root.FindPath(track.target)
            : root.Find(track.target);
        var component = track.component == null ? null : found?.GetComponent(track.component);
        if (found == null || track.component != null && component == null)
        {
            Log.Warning(
                $"clip '{clip.name}' moves '{track.target}{(found == null ? "" : $"' {track.component!.Name} '")}', which '{root.name}' does not have"
            );
            return null;
        }
        // Turns are blended as quaternions, so three angles take four floats as well.
        int width = track.kind == TrackKind.Turn ? 4 : track.width;
        // A Type object stands for "nothing written yet", since null can itself be an animated
        // value.
        var made = new Channel(track, found.transform, component, size, width) { last = typeof(Pose) };
        channels.Add(made);
        size += width;
        if (size > initial.Length)
        {
            // The four arrays grow together because a channel has the same offset in each.
            // Resizing keeps the values already there.
            Array.Resize(ref initial, 2 * size);
            Array.Resize(ref layer, 2 * size);
            Array.Resize(ref result, 2 * size);
            Array.Resize(ref written, 2 * size);
        }
        // Taken after the resize, or it would point into the old array. What the scene holds at
        // this moment becomes the rest value.
        var start = initial.AsSpan(made.offset, width);
        switch (track.kind)
        {
            case TrackKind.Position:
                found.transform.localPosition.CopyTo(start);
                break;
            case TrackKind.Scale:
                found.transform.localScale.CopyTo(start);
                break;
            case TrackKind.Turn:
                var q = found.transform.localRotation;
                (start[0], start[1], start[2], start[3]) = (q.X, q.Y, q.Z, q.W);
                break;
            case TrackKind.Active:
                made.initial = found.activeSelf;
                break;
            default:
                object? value = track.member!.Get(component!);
                // Values from step tracks are kept as objects, and their floats in the arrays stay
                // unused.
                if (track.steps != null)
                    made.initial = value;
                else
                {
                    Numbers.Split(value!, start);
                    made.write = Numbers.WriterFor(track.member);
                }
                break;
        }
        // Begin may already have run in this step, so the rest value has to be put into the result
        // here too.
        start.CopyTo(result.AsSpan(made.offset, width));
        // NaN makes the first Write set the value even if it equals the rest value.
        written.AsSpan(made.offset, width).Fill(float.NaN);
        return made;
    }
}

/// <summary>Values that are made of numbers and so can be mixed.</summary>
static class Numbers
{
    /// <summary>
    /// 0 means that the type can't be mixed.
    /// </summary>
    public static int WidthOf(Type type) =>
        type == typeof(float) ? 1
        : type == typeof(Vector2) ? 2
        : type == typeof(Vector3) ? 3
        : type == typeof(Vector4) || type == typeof(Color) ? 4
        : 0;

    /// <summary>
    /// The span must have room for the type's width. A value of another type leaves it as it was.
    /// </summary>
    public static void Split(object value, Span<float> into)
    {
        switch (value)
        {
            case float f:
                into[0] = f;
                break;
            case Vector2 v:
                v.CopyTo(into);
                break;
            case Vector3 v:
                v.CopyTo(into);
                break;
            case Vector4 v:
                v.CopyTo(into);
                break;
            case Color c:
                (into[0], into[1], into[2], into[3]) = (c.r, c.g, c.b, c.a);
                break;
        }
    }

    /// <summary>
    /// Any type not named here is taken for a Color, so only types with a width above 0 belong
    /// here.
    /// </summary>
    static object Join(Type type, ReadOnlySpan<float> v) =>
        type == typeof(float) ? v[0]
        : type == typeof(Vector2) ? new Vector2(v)
        : type == typeof(Vector3) ? new Vector3(v)
        : type == typeof(Vector4) ? new Vector4(v)
        : new Color(v[0], v[1], v[2], v[3]);

    /// <summary>Plain properties are set without allocating; nested members through their path.</summary>
    public static Writer WriterFor(MemberPath member)
    {
        var type = member.type;
        if (member.setter is { } set)
        {
            // A Vector4 has no maker of its own and goes through the member path below.
            string maker =
                type == typeof(float) ? nameof(OfFloat)
                : type == typeof(Vector2) ? nameof(OfVector2)
                : type == typeof(Vector3) ? nameof(OfVector3)
                : type == typeof(Color) ? nameof(OfColor)
                : "";
            // The type is known only at run time, so the generic maker is closed over the type
            // that declares the setter, which must be a Component. Reflection is needed once per
            // channel; afterwards the writer is a plain delegate call.
            if (maker != "")
                return (Writer)
                    typeof(Numbers)
                        .GetMethod(maker, BindingFlags.Static | BindingFlags.NonPublic)!
                        .MakeGenericMethod(set.DeclaringType!)
                        .Invoke(null, [set])!;
        }
        // Join boxes the value at each write.
        return (to, v) => member.Set(to, Join(type, v));
    }

    static Writer OfFloat<T>(MethodInfo set)
        where T : Component
    {
        // The delegate is not bound to an object: the component is its first argument, supplied at
        // each call.
        var to = set.CreateDelegate<Action<T, float>>();
        return (c, v) => to((T)c, v[0]);
    }

    static Writer OfVector2<T>(MethodInfo set)
        where T : Component
    {
        var to = set.CreateDelegate<Action<T, Vector2>>();
        return (c, v) => to((T)c, new(v));
    }

    static Writer OfVector3<T>(MethodInfo set)
        where T : Component
    {
        var to = set.CreateDelegate<Action<T, Vector3>>();
        return (c, v) => to((T)c, new(v));
    }

    static Writer OfColor<T>(MethodInfo set)
        where T : Component
    {
        var to = set.CreateDelegate<Action<T, Color>>();
        // The order r, g, b, a is the one in which Split stored them.
        return (c, v) => to((T)c, new(v[0], v[1], v[2], v[3]));
    }
}
