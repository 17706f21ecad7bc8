/*
 * Keeps the rows of the camera table by name and puts one of them on the camera. Initialize gets
 * the clip player before it loads the table, because loading adds the rows' clips to that player.
 * ApplyCamera remembers the chosen row in curCameraData, from which GameCamera takes the depth of
 * field and the smooth look, and returns the action by which GameCamera picks the behaviour that
 * follows the play.
 */
using System.Diagnostics.CodeAnalysis;

namespace Match;

public sealed partial class GameCamera
{
    /// <summary>The set-ups by name, and the row that the camera has now.</summary>
    public sealed class CameraSetter
    {
        readonly Dictionary<string, CameraDataEx> htCamData = [];
        public CameraData? curCameraData;
        public bool isActiveName,
            isActiveCatcherArm;
        ClipPlayer? camAnim;

        public void Initialize(GameObject goCamera)
        {
            camAnim = goCamera.GetOrAdd<ClipPlayer>();
            LoadCameraData();
        }

        public void LoadCameraData()
        {
            // Without this a reload would add each row a second time. Clips stay on the player,
            // and HasClip keeps them from being loaded again.
            htCamData.Clear();
            foreach (var row in CameraDataTBL.GetData())
            {
                if (!htCamData.TryGetValue(row.type, out var rows))
                    htCamData[row.type] = rows = new();
                rows.Add(row);
                if (string.IsNullOrEmpty(row.animationClip) || HasClip(row.animationClip))
                    continue;
                if (AssetManager.LoadAsset<AnimationClip>("Camera", row.animationClip, true) is { } clip)
                    camAnim?.clips.Add(clip);
            }
        }

        /// <summary>
        /// False when there is no player, which is why ApplyCamera may use camAnim! after a true
        /// answer.
        /// </summary>
        bool HasClip(string name) => camAnim?.clips.Exists(clip => clip.name == name) == true;

        public bool TryGetValue(string name, [NotNullWhen(true)] out CameraDataEx? rows) => htCamData.TryGetValue(name, out rows);

        CameraData? GetCameraData(string name) => TryGetValue(name, out var rows) && rows.isValid ? rows.getData : null;

        /// <summary>
        /// An unknown name or invalid rows leave null here, so the former row does not linger.
        /// </summary>
        void ApplyCamera(string name) => curCameraData = GetCameraData(name);

        /// <param name="mirror">From the other side of the line through the mound and the plate.</param>
        public CameraActionType ApplyCamera(Camera camera, string name, bool mirror)
        {
            ApplyCamera(name);
            if (curCameraData is not { } row)
            {
                Engine.Log.Warning($"[CAMERA] there is no set-up '{name}'");
                return CameraActionType.None;
            }
            // Mirroring turns the sign of X and of the yaw: a camera at (2, 3, -5) with yaw 10
            // goes to (-2, 3, -5) with yaw -10, while height, depth and pitch stay.
            float side = mirror ? -1 : 1;
            camera.transform.localPosition = row.position with { X = row.position.X * side };
            camera.transform.localEulerAngles = row.rotation with { Y = row.rotation.Y * side };
            (camera.fieldOfView, camera.near, camera.far) = (row.fov, row.near, row.far);
            (isActiveName, isActiveCatcherArm) = (row.activeName, row.activeCatcherArm);
            if (string.IsNullOrEmpty(row.animationClip))
                camAnim?.Stop();
            else if (HasClip(row.animationClip))
                camAnim!.Play(row.animationClip);
            return row.action;
        }

        public void Destroy() => htCamData.Clear();
    }
}
