/// <summary>Holds one row of the camera table while it is edited: in its own values, and in a camera on the same object.</summary>
public sealed class CameraSetting : Component
{
    /// <summary>The fields of a row that are not the camera's own.</summary>
    public sealed class Value
    {
        public int no;
        public string name = "";
        public CameraActionType action;
        public string type = "";
        public bool activeName,
            activeCatcherArm;
        public string? animationClip;
        public Vector3 offset;
        public float damping,
            shadowDistance;
    }

    const string resourceDir = "Camera";

    public readonly Value cameraValue = new();

    public AnimationClip? animClipObject { get; private set; }

    bool isValid => cameraValue.type.Length > 5;

    public void Import(CameraData row)
    {
        var value = cameraValue;
        (value.no, value.name, value.action, value.type) = (row.no, row.name, row.action, row.type);
        (value.activeName, value.activeCatcherArm, value.animationClip) = (row.activeName, row.activeCatcherArm, row.animationClip);
        (value.offset, value.damping, value.shadowDistance) = (row.offset, row.damping, row.shadowDistance);

        var camera = gameObject.GetOrAdd<Camera>();
        if (World.FindAll<Camera>().FirstOrDefault(other => other != camera && !other.isCanvas) is { } main)
            camera.CopyFrom(main);
        transform.localPosition = row.position;
        transform.localEulerAngles = row.rotation;
        (camera.fieldOfView, camera.near, camera.far) = (row.fov, row.near, row.far);
        // Also for a row without a clip, which must not replay that of the row before.
        animClipObject = LoadClip();
    }

    public void Export(out CameraData row)
    {
        var value = cameraValue;
        row = new();
        (row.no, row.name, row.action, row.type) = (value.no, value.name, value.action, value.type);
        (row.activeName, row.activeCatcherArm, row.animationClip) = (value.activeName, value.activeCatcherArm, value.animationClip);
        (row.offset, row.damping, row.shadowDistance) = (value.offset, value.damping, value.shadowDistance);
        if (GetComponent<Camera>() is not { } camera)
            return;
        (row.position, row.rotation) = (transform.localPosition, transform.localEulerAngles);
        (row.fov, row.near, row.far) = (camera.fieldOfView, camera.near, camera.far);
    }

    /// <summary>Stops the row's clip, and starts it again if <paramref name="isAnimActive"/>.</summary>
    public void Replay(bool isAnimActive)
    {
        if (!isValid)
            return;
        var player = gameObject.GetOrAdd<ClipPlayer>();
        player.Stop();
        animClipObject ??= LoadClip();
        if (!isAnimActive || animClipObject is not { } clip)
            return;
        if (!player.clips.Exists(known => known.name == clip.name))
            player.clips.Add(clip);
        player.Play(clip.name);
    }

    AnimationClip? LoadClip() =>
        string.IsNullOrEmpty(cameraValue.animationClip) ? null : Assets.Load<AnimationClip>($"{resourceDir}/{cameraValue.animationClip}");
}
