/*
 * Writes lens values set by hand onto the post effects of the same object in each late frame, so
 * that a change to them shows at once. Import fills the values from a table row and Export makes a
 * row of them again. Unless the focus type is Distance, the late frame works out the distance
 * itself and overwrites the one that was entered.
 */
using FocusType = CameraData.DOF.FocusType;

/// <summary>For trying out a depth of field in a scene before it goes into the camera table.</summary>
public sealed class DepthOfFieldSetting : Component
{
    public sealed class Value
    {
        public bool active;
        public FocusType focusType;
        public Vector3 focusPosition;
        public float focusDistance = 5,
            aperture = 5.6f,
            focalLength = 50;
    }

    public Value value = new();
    public Transform? target;
    PostEffects? dof;
    public Camera? camera;

    protected override void OnStart()
    {
        SetDOF(true);
        camera = GetInParents<Camera>();
    }

    void SetDOF(bool force)
    {
        // Unforced, it searches only while no effects are known, so a failed search is tried again
        // by the next Adjust(true).
        if ((dof == null || force) && (dof = GetComponent<PostEffects>()) == null)
            Log.Error($"PostProcessing : DepthOfField find failed! : {name}");
    }

    void Adjust(bool setDof)
    {
        // Reset and Import can be called before OnStart has found the effects, so they ask for the
        // search; the late frame has already checked for them.
        if (setDof)
            SetDOF(false);
        if (dof == null)
            return;
        dof.depthOfField = value.active;
        (dof.aperture, dof.focusDistance, dof.focalLength) = (value.aperture, value.focusDistance, value.focalLength);
    }

    public void Reset()
    {
        value = new();
        Adjust(true);
    }

    public void Import(CameraData.DOF? row)
    {
        // A null row only switches the effect off. The other values stay, and come back when
        // active is set again.
        value.active = row != null;
        if (row != null)
        {
            (value.focusType, value.focusPosition, value.focusDistance) = (row.focusType, row.focusPosition, row.focusDistance);
            (value.aperture, value.focalLength) = (row.aperture, row.focalLength);
        }
        Adjust(true);
    }

    public void Export(out CameraData.DOF? row) =>
        row = !value.active
            ? null
            : new()
            {
                focusType = value.focusType,
                focusPosition = value.focusPosition,
                focusDistance = value.focusDistance,
                aperture = value.aperture,
                focalLength = value.focalLength,
            };

    protected override void OnLateFrame()
    {
        if (dof == null || camera == null)
            return;
        // Object and Position are treated alike here: the target's place if there is one, else the
        // stored point. Writing the point back lets Export carry the place last focused on.
        if (value.focusType != FocusType.Distance)
        {
            value.focusPosition = target?.position ?? value.focusPosition;
            value.focusDistance = DepthOfFieldSetter.Depth(camera, value.focusPosition);
        }
        Adjust(false);
    }
}
