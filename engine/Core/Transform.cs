/*
 * Keeps the tree of objects and each one's position, turn and scale against its parent. World
 * values are derived: localToWorld builds its matrix on demand from the parent's and caches it,
 * and a changed local value calls Invalidate, which marks the matrices from here down as stale.
 * Setters of world values convert into the parent's space and then set the local ones. SetParent
 * and siblingIndex change the tree, and keep the parent link, the child lists and the world's list
 * of live root objects in step. Angles converts between quaternions and degrees.
 */
using System.Numerics;

namespace Engine;

/// <summary>An object's place in the tree and in space. Left-handed: x right, y up, z forward; angles in degrees.</summary>
public class Transform : Component
{
    readonly List<Transform> children = [];
    Vector3 localPos,
        localSize = Vector3.One;
    Quaternion localTurn = Quaternion.Identity;
    /// <summary>
    /// Valid only while isStale is false; read it through localToWorld.
    /// </summary>
    Matrix4x4 world;
    bool isStale = true;

    /// <summary>How many layout groups and fitters on this object are at work.</summary>
    internal int arrangers;

    public Transform? parent { get; private set; }
    public int childCount => children.Count;
    public Transform this[int i] => children[i];
    public Transform root => parent?.root ?? this;

    public virtual Vector3 localPosition
    {
        get => localPos;
        set
        {
            if (localPos != value)
            {
                localPos = value;
                Invalidate();
            }
        }
    }
    public Quaternion localRotation
    {
        get => localTurn;
        set
        {
            if (localTurn != value)
            {
                localTurn = value;
                Invalidate();
            }
        }
    }
    public Vector3 localScale
    {
        get => localSize;
        set
        {
            if (localSize != value)
            {
                localSize = value;
                Invalidate();
            }
        }
    }
    /// <summary>
    /// The angles read may differ from those set, though the turn is the same: (100, 0, 0) comes
    /// back as about (80, 180, 180).
    /// </summary>
    public Vector3 localEulerAngles
    {
        get => Angles.From(localTurn);
        set => localRotation = Angles.ToRotation(value);
    }

    public Matrix4x4 localToWorld
    {
        get
        {
            if (!isStale)
                return world;
            var local = Matrix4x4.CreateScale(localSize) * Matrix4x4.CreateFromQuaternion(localTurn);
            // Takes the property, not the field, because RectTransform works out its position from
            // anchors. It is set after the product, so the object's own scale and turn don't
            // affect it.
            local.Translation = localPosition;
            world = parent == null ? local : local * parent.localToWorld;
            isStale = false;
            return world;
        }
    }

    public Vector3 position
    {
        get => localToWorld.Translation;
        set => localPosition = parent == null ? value : parent.WorldToLocal(value);
    }

    public Quaternion rotation
    {
        get => parent == null ? localTurn : Quaternion.Normalize(parent.rotation * localTurn);
        // Takes the parent's turn off from the left, the reverse of the getter. Normalizing keeps
        // rounding errors from adding up.
        set => localRotation = parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(parent.rotation) * value);
    }

    public Vector3 eulerAngles
    {
        get => Angles.From(rotation);
        set => rotation = Angles.ToRotation(value);
    }
    /// <summary>
    /// Multiplies axis by axis and disregards turns, so it is only approximate when a turned object
    /// lies below an unevenly scaled one.
    /// </summary>
    public Vector3 lossyScale => parent == null ? localSize : parent.lossyScale * localSize;
    public Vector3 forward => Vector3.Transform(Vector3.UnitZ, rotation);
    public Vector3 right => Vector3.Transform(Vector3.UnitX, rotation);
    public Vector3 up => Vector3.Transform(Vector3.UnitY, rotation);

    public Vector3 LocalToWorld(Vector3 point) => Vector3.Transform(point, localToWorld);

    /// <summary>Panels may be flat (scale 0 in depth): those are inverted in two dimensions.</summary>
    public Vector3 WorldToLocal(Vector3 point)
    {
        var m = localToWorld;
        if (Matrix4x4.Invert(m, out var inverse))
            return Vector3.Transform(point, inverse);
        // Leaves out depth and returns z as 0. If the width or height is scaled to 0 as well,
        // there is no inverse and the result is the zero vector.
        return Matrix3x2.Invert(new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42), out var flat)
            ? new Vector3(Vector2.Transform(new Vector2(point.X, point.Y), flat), 0)
            : Vector3.Zero;
    }

    /// <summary>Turns the object so that its forward axis points at a place.</summary>
    public void LookAt(Vector3 target)
    {
        var to = target - position;
        // Closer than a millionth of a unit there is no usable direction, so the turn stays as it
        // is.
        if (to.LengthSquared() < 1e-12f)
            return;
        // A positive turn about x tips forward downwards, hence the minus: a target at (0, 1, 1)
        // from here gives yaw 0 and pitch -45 degrees.
        float yaw = MathF.Atan2(to.X, to.Z),
            pitch = -MathF.Atan2(to.Y, MathF.Sqrt(to.X * to.X + to.Z * to.Z));
        rotation = Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }

    /// <summary>
    /// Does nothing for the present parent or the object itself, and throws before any change if
    /// the new parent lies below this object.
    /// </summary>
    public void SetParent(Transform? to, bool keepWorldPlacement = true)
    {
        if (to == parent || to == this)
            return;
        for (var t = to; t != null; t = t.parent)
            if (t == this)
                throw new InvalidOperationException($"'{name}' can't be put below itself");
        Vector3 at = default,
            size = default;
        // The world placement must be read before the links change, since it depends on the old
        // parent.
        Quaternion turn = default;
        if (keepWorldPlacement)
            (at, turn, size) = (position, rotation, lossyScale);
        // An object taken out of a live tree becomes a root object.
        if (to == null)
            gameObject.isLive |= root.gameObject.isLive;
        // Only live objects without a parent stand in World.roots, so the entry is taken out here
        // and added again below as needed.
        if (parent != null)
            parent.children.Remove(this);
        else if (gameObject.isLive)
            World.roots.Remove(gameObject);
        parent = to;
        if (to != null)
            to.children.Add(this);
        else if (gameObject.isLive)
            World.roots.Add(gameObject);
        Invalidate();
        if (keepWorldPlacement)
        {
            var outer = to?.lossyScale ?? Vector3.One;
            // A world scale of 6 below a parent of scale 2 becomes 3. Below a scale of 0 it
            // becomes 0, and the former size on that axis is lost.
            localScale = new Vector3(Ratio(size.X, outer.X), Ratio(size.Y, outer.Y), Ratio(size.Z, outer.Z));
            rotation = turn;
            position = at;
        }
        OnParentChanged();
        to?.ChildrenChanged();
        gameObject.RefreshActive();
        static float Ratio(float a, float b) => b == 0 ? 0 : a / b;
    }

    public int siblingIndex
    {
        get => parent == null ? 0 : parent.children.IndexOf(this);
        set
        {
            if (parent == null)
                return;
            parent.children.Remove(this);
            // The index counts the siblings without this object, as it has just been taken out.
            // With three children, int.MaxValue is clamped to 2, the last place; negative values
            // give the first.
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            parent.ChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => siblingIndex = 0;

    public void SetAsLastSibling() => siblingIndex = int.MaxValue;

    /// <summary>
    /// Changes only this list; the child keeps its link to the parent.
    /// </summary>
    internal void Remove(Transform child)
    {
        children.Remove(child);
        ChildrenChanged();
    }

    void ChildrenChanged()
    {
        Redraw();
        LayoutQueue.Mark(this);
    }

    /// <summary>
    /// Steps into the place of another transform: the same slot in the parent's list, so the order
    /// of siblings holds, and the same children. The old one's own fields and child list are left
    /// as they were.
    /// </summary>
    internal void Replace(Transform old)
    {
        (parent, localPos, localSize, localTurn, arrangers) = (old.parent, old.localPos, old.localSize, old.localTurn, old.arrangers);
        if (parent != null)
            parent.children[parent.children.IndexOf(old)] = this;
        foreach (var child in old.children)
        {
            child.parent = this;
            children.Add(child);
        }
        Invalidate();
    }

    /// <summary>Marks this place and all below it as changed.</summary>
    protected internal void Invalidate()
    {
        // Comes before the check, so a change to a place that is already stale still asks for a
        // redraw.
        Redraw();
        // Stopping here relies on all below a stale place being stale too. Reading a matrix keeps
        // to that, as it refreshes those of the parents as well.
        if (isStale)
            return;
        isStale = true;
        OnInvalidated();
        foreach (var child in children)
            child.Invalidate();
    }

    /// <summary>
    /// Called when a valid matrix becomes stale, before the children are marked, and not again
    /// until the matrix has been read.
    /// </summary>
    protected virtual void OnInvalidated() { }

    protected virtual void OnParentChanged() { }
}

/// <summary>Angles in degrees, applied about z, then x, then y.</summary>
public static class Angles
{
    public const float toRadians = MathF.PI / 180,
        toDegrees = 180 / MathF.PI;

    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * toRadians, degrees.X * toRadians, degrees.Z * toRadians);

    public static Vector3 From(Quaternion q)
    {
        var m = Matrix4x4.CreateFromQuaternion(q);
        // Rounding can push the value just past 1, for which Asin would give NaN.
        float sin = Math.Clamp(-m.M32, -1, 1),
            x = MathF.Asin(sin),
            y,
            z;
        if (MathF.Abs(sin) < 0.99999f)
            (y, z) = (MathF.Atan2(m.M31, m.M33), MathF.Atan2(m.M12, m.M22));
        else
            (y, z) = (MathF.Atan2(-m.M13, m.M11), 0);
        return new Vector3(Positive(x), Positive(y), Positive(z));
        // Brings angles into the range from 0 to below 360: -90 becomes 270, while a tiny negative
        // such as -0.00005 becomes 0 rather than nearly 360.
        static float Positive(float r)
        {
            float d = r * toDegrees;
            return d < -1e-4f ? d + 360 : MathF.Max(d, 0);
        }
    }
}
