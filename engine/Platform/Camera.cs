using System.Numerics;

namespace Engine;

public enum CameraClear
{
    Skybox = 1,
    SolidColor = 2,
    Depth = 3,
    Nothing = 4,
}

/// <summary>Looks at the 3D scene, or carries the clear mode of the canvas.</summary>
public sealed class Camera : Component
{
    internal static readonly List<Camera> shown = [];

    public CameraClear clearFlags
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = CameraClear.Depth;
    public Color backgroundColor
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = Color.black;

    /// <summary>The height of the view, in degrees.</summary>
    public float fieldOfView
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = 60;
    public float near { get; set; } = 0.3f;
    public float far { get; set; } = 1000;

    /// <summary>Cameras with a higher one draw over those with a lower one.</summary>
    public float depth { get; set; }

    /// <summary>One bit for each layer of objects that it sees.</summary>
    public int cullingMask { get; set; } = -1;

    /// <summary>Takes the picture instead of the window.</summary>
    public RenderTexture? targetTexture { get; set; }

    /// <summary>The canvas camera: world units are canvas units.</summary>
    public bool isCanvas { get; set; }

    /// <summary>Takes over all settings of another camera, but not its place.</summary>
    public void CopyFrom(Camera other)
    {
        (clearFlags, backgroundColor) = (other.clearFlags, other.backgroundColor);
        (fieldOfView, near, far) = (other.fieldOfView, other.near, other.far);
        (depth, cullingMask, targetTexture, isCanvas) = (other.depth, other.cullingMask, other.targetTexture, other.isCanvas);
    }

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled() => shown.Remove(this);

    /// <summary>Takes one picture now, into the target texture; works for a camera that is switched off as well.</summary>
    public void Render() => Host.platform?.Render(this);

    Vector2 PictureSize => targetTexture is { } t ? new(t.width, t.height) : Host.canvasSize;

    /// <summary>From the world to the camera: x right, y up, z ahead.</summary>
    internal Matrix4x4 view
    {
        get
        {
            var t = transform;
            var back = Quaternion.Conjugate(t.rotation);
            return Matrix4x4.CreateTranslation(-t.position) * Matrix4x4.CreateFromQuaternion(back);
        }
    }

    internal Matrix4x4 projection
    {
        get
        {
            var size = PictureSize;
            float angle = Math.Clamp(fieldOfView, 1, 179) * Angles.toRadians,
                close = Math.Max(near, 0.001f);
            // The depth of a picture goes from -1 to 1 here.
            return Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(angle, size.X / size.Y, close, Math.Max(far, close + 0.01f))
                * new Matrix4x4(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);
        }
    }

    /// <summary>Where a place of the world is seen, in canvas units (or pixels of the target texture); z is the distance ahead, below 0 behind the camera.</summary>
    public Vector3 WorldToScreenPoint(Vector3 position)
    {
        if (isCanvas)
            return position;
        var seen = Vector3.Transform(position, view);
        if (MathF.Abs(seen.Z) < 1e-6f)
            return new(0, 0, 0);
        var size = PictureSize;
        float unit = size.Y / 2 / MathF.Tan(fieldOfView * Angles.toRadians / 2) / seen.Z;
        return new(size.X / 2 + seen.X * unit, size.Y / 2 + seen.Y * unit, seen.Z);
    }

    /// <summary>The place of the world that is seen at a point of the picture, z ahead of the camera.</summary>
    public Vector3 ScreenToWorldPoint(Vector3 position)
    {
        if (isCanvas)
            return position;
        var size = PictureSize;
        float unit = MathF.Tan(fieldOfView * Angles.toRadians / 2) * position.Z / (size.Y / 2);
        return transform.position
            + Vector3.Transform(
                new Vector3((position.X - size.X / 2) * unit, (position.Y - size.Y / 2) * unit, position.Z),
                transform.rotation
            );
    }
}
