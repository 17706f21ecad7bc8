/*
 * Copies the depth of field of a camera row onto the post effects and measures the focus anew late
 * in each frame, so that a moving target or camera stays sharp. Setup has to come first, as it
 * supplies the camera and the effects. Apply then stores row and target and writes the whole lens
 * through Adjust; from there OnLateFrame renews only the distance, or switches the effect off once
 * the row is gone.
 */
using FocusType = CameraData.DOF.FocusType;

/// <summary>Sets the depth of field from a row of the camera table, and keeps a moving target in focus.</summary>
public sealed class DepthOfFieldSetter : Component
{
    Camera? cam;
    PostEffects? dof;
    public CameraData.DOF? data;
    public GameObject? target;

    /// <summary>The setter on the first effects below the group; null when there are none.</summary>
    public static DepthOfFieldSetter? Setup(Camera? camera, GameObject group)
    {
        if (camera == null)
        {
            Log.Warning("[DOF] No camera found on the object. Replace with the main camera.");
            camera = World.FindAll<Camera>().FirstOrDefault(one => one is { isCanvas: false, targetTexture: null });
        }
        if (group.GetInChildren<PostEffects>() is not { } effects)
        {
            Log.Error("[DOF] Depth Of Field object not found.");
            return null;
        }
        // A second call for the same effects gets the same setter back, with its camera replaced.
        var setter = effects.gameObject.GetOrAdd<DepthOfFieldSetter>();
        (setter.cam, setter.dof) = (camera, effects);
        return setter;
    }

    public void Apply(CameraData? row, GameObject? followed)
    {
        (data, target) = (row?.dof, followed);
        Adjust();
    }

    void Adjust()
    {
        if (dof == null)
            return;
        // Written even when false, so that a set-up without depth of field turns off what the one
        // before it left on.
        dof.depthOfField = CheckActive();
        if (dof.depthOfField)
            (dof.aperture, dof.focalLength, dof.focusDistance) = (data!.aperture, data.focalLength, GetFocusDistance());
    }

    bool CheckActive() => gameObject.activeSelf && data != null && (data.focusType != FocusType.Object || target != null);

    /// <summary>
    /// With the camera at (0, 2, -10) looking along +Z, a target at (3, 1, 8) gives 18: offsets to
    /// the side and in height don't count. Without a camera, or once the target is lost, the row's
    /// fixed distance serves.
    /// </summary>
    float GetFocusDistance() =>
        data?.focusType switch
        {
            null => 0,
            FocusType.Object when cam != null && target != null => Depth(cam, target.transform.position),
            FocusType.Position when cam != null => Depth(cam, data.focusPosition),
            _ => data.focusDistance,
        };

    /// <summary>Metres along the camera's axis.</summary>
    internal static float Depth(Camera camera, Vector3 place) => Vector3.Dot(place - camera.transform.position, camera.transform.forward);

    protected override void OnStart() => Adjust();

    protected override void OnLateFrame()
    {
        if (cam == null || dof is not { depthOfField: true })
            return;
        if (data == null)
            dof.depthOfField = false;
        else
            dof.focusDistance = GetFocusDistance();
    }
}
