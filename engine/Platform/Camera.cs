using System.Numerics;

namespace Engine;

public enum CameraClear { Skybox = 1, SolidColor = 2, Depth = 3, Nothing = 4 }

/// <summary>Looks at the 3D scene, or carries the clear mode of the canvas.</summary>
public sealed class Camera : Component
{
    public CameraClear clearFlags { get; set; } = CameraClear.Depth;
    public Color backgroundColor { get; set; } = Color.black;
    public float fieldOfView { get; set; } = 60;
    public float near { get; set; } = 0.3f;
    public float far { get; set; } = 1000;
    public RenderTexture? targetTexture { get; set; }

    /// <summary>The canvas camera: world units are canvas units.</summary>
    public bool isCanvas { get; set; }

    public Vector3 WorldToScreenPoint(Vector3 position) => position;
    public Vector3 ScreenToWorldPoint(Vector3 position) => position;
}
