/*
 * Binds one player's scene body and the bones a play needs, then moves and turns the player
 * through that body. Setting must come first, because the bones are looked up there by name. Until
 * then, and after Remove or once the body is destroyed, moves and turns do nothing and GetPosition
 * gives zero. The throwing hand and glove are chosen on each read from the handedness last passed
 * to Setting.
 */
using Bodies;

namespace Tarq.Mechanism;

/// <summary>A body in the scene, and the bones of it that a play needs.</summary>
public sealed class ActorObject
{
    /// <summary>
    /// Floor for the height in SetPosition: a Y of -0.2 is raised to 0.0001, while 0.5 is kept.
    /// </summary>
    const float LowestHeight = 0.0001f;

    public GameObject? gameObject { get; private set; }
    GameObject? rootDummy { get; set; }

    /// <summary>The pelvis: a player stands where it is, wherever his motion has carried it.</summary>
    public GameObject? footStep_byPelvis { get; private set; }
    GameObject? throwHand_L { get; set; }
    GameObject? throwHand_R { get; set; }
    public GameObject? neck { get; private set; }
    GameObject? glove_L { get; set; }
    GameObject? glove_R { get; set; }
    public HeadLook? NewHeadLookComponent { get; private set; }
    public bool isLeftHand { get; private set; }

    public GameObject? body => footStep_byPelvis;
    /// <summary>
    /// The glove goes on the hand that does not throw, so a left-hander gets L_Hand_throw here and
    /// R_Hand_catch below.
    /// </summary>
    public GameObject? throwHand => isLeftHand ? throwHand_L : throwHand_R;
    public GameObject? glove => isLeftHand ? glove_R : glove_L;
    public bool isValid => gameObject is { isDestroyed: false };
    public Transform? transform => isValid ? gameObject!.transform : null;

    /// <summary>The first body stays bound until <see cref="Remove"/>.</summary>
    public void Setting(GameObject? playerObject, bool leftHand)
    {
        // A null body changes nothing, not even the handedness.
        if (playerObject == null)
            return;
        isLeftHand = leftHand;
        // With a live body already bound, a second call only updates the handedness and shows that
        // body again; playerObject is ignored.
        if (isValid)
        {
            gameObject!.SetActive(true);
            return;
        }
        gameObject = playerObject;
        playerObject.SetActive(true);
        // Without this bone, each lookup beneath it stays null.
        rootDummy = playerObject.Find("Root_Dummy");
        footStep_byPelvis = rootDummy?.Find("Bip001 Pelvis");
        neck = rootDummy?.Find("Bip001 Neck");
        throwHand_L = rootDummy?.Find("L_Hand_throw");
        throwHand_R = rootDummy?.Find("R_Hand_throw");
        glove_L = rootDummy?.Find("L_Hand_catch");
        glove_R = rootDummy?.Find("R_Hand_catch");
        NewHeadLookComponent = playerObject.GetComponent<HeadLook>();
        NewHeadLookComponent?.enabled = false;
    }

    public void Remove()
    {
        // Only the references are dropped; the scene object is neither hidden nor destroyed here.
        gameObject = rootDummy = footStep_byPelvis = neck = null;
        throwHand_L = throwHand_R = glove_L = glove_R = null;
        NewHeadLookComponent = null;
    }

    /// <param name="bForce">Makes no difference: a body is always placed at once.</param>
    public void SetPosition(Vector3 vPosition, bool bForce = false)
    {
        // A NaN in one component makes the whole sum NaN, so a single test covers all three.
        if (float.IsNaN(vPosition.X + vPosition.Y + vPosition.Z))
            Engine.Log.Error("Position Error : {NaN, NaN, NaN}");
        else
            transform?.position = vPosition with { Y = MathF.Max(LowestHeight, vPosition.Y) };
    }

    public Vector3 GetPosition() => transform?.position ?? Vector3.Zero;

    public Vector3 GetFootStepPos() => footStep_byPelvis?.transform.position ?? Vector3.Zero;

    public Vector3 GetFootStepPos_YZero() => GetFootStepPos().Flat();

    public void SetRotation(Quaternion rotation) => transform?.rotation = rotation;

    public void SetRotation(Vector3 eulerAngles) => transform?.eulerAngles = eulerAngles;

    /// <summary>Turns toward a point, staying upright.</summary>
    public void LookAt(Vector3 vPosition) => transform?.LookAt(vPosition with { Y = GetPosition().Y });

    /// <summary>Moves the body under its pelvis.</summary>
    public void RepositionFootStep()
    {
        if (footStep_byPelvis?.transform is not { } pelvis || transform == null)
            return;
        // The pelvis must be read before the body moves, since it is carried along with it.
        // Zeroing its local position then takes out the offset that the body has just absorbed.
        transform.position = pelvis.position.Flat();
        pelvis.localPosition = Vector3.Zero;
    }

    // Nothing in the game uses these.
    public GameObject? FindChild(GameObject? target, string name) => target?.FindPath(name);

    public Vector3 GetPlayerPos_YZero() => GetPosition().Flat();

    /// <summary>Moves the body to its root bone.</summary>
    public void RepositionRootDummy()
    {
        if (rootDummy?.transform is not { } root || transform == null)
            return;
        transform.position = root.position;
        root.localPosition = Vector3.Zero;
    }
}
