/*
 * Wraps the actor that is a coach's body, dresses it and keeps a shadow under it. Initialize has
 * to come first, since it builds the skeleton, the clothes and the shadow that the rest works
 * with. Position and rotation can be taken as a record and put back later, which is how a rewind
 * can restore him.
 */
namespace Tarq.Mechanism;

/// <summary>A coach's body: a player's model in a coach's clothes, with its shadow.</summary>
public sealed class CoachObject(ActorObject aObj)
{
    public readonly record struct RecordTransform(Vector3 recordPos, Quaternion recordQuat);

    readonly ActorObject aObj = aObj;
    readonly PlayerObject.Model model = new();
    readonly PlayerObject.Shadow shadow = new();

    bool isLeftHand => aObj.isLeftHand;
    public Vector3 GetPosition => aObj.GetPosition();
    public Vector3 GetFootStepPos => aObj.GetFootStepPos_YZero();
    /// <summary>
    /// Assumes that the actor has its game object; callers get no null check.
    /// </summary>
    GameObject go => aObj.gameObject!;

    public void Initialize(int uniformTID, E_PLAYER_POSITION role)
    {
        // The order is fixed: the parts hang on the biped, and model.parts is read after
        // CreateParts has filled it.
        model.CreateBiped(go, 0, 0);
        model.CreateParts();
        var coachParts = model.parts!;
        coachParts.Initialize(role, go, uniformTID);
        coachParts.SwitchPartsRole(role, false);
        go.Find("Error_Group")?.SetActive(false);
        shadow.Setting(go, role, isLeftHand);
        RepositionFootStep(true);
    }

    public void Reset()
    {
        // Leaves him where he is, but facing the world's origin.
        SetLookAt(Vector3.Zero);
        RepositionFootStep(true);
    }

    public void SetPosition(Vector3 pos) => aObj.SetPosition(pos, false);

    public void SetLookAt(Vector3 target) => Utility.SetLookAt(aObj, target);

    public Vector3 GetForward() => go.transform.forward;

    public GameObject? GetBody() => aObj.body;

    void RepositionFootStep(bool force)
    {
        // The shadow follows the pelvis point; without one it stays where it was.
        if (aObj.footStep_byPelvis?.transform.position is { } pelvis)
            shadow.Reposition(pelvis.X, pelvis.Y, pelvis.Z, force);
    }

    public void RefreshShadow(E_PLAYER_POSITION role) => shadow.Apply(role, isLeftHand);

    /// <summary>
    /// Takes the foot position with its height set to zero, so height isn't part of the record.
    /// </summary>
    public RecordTransform RecordObjectTransform() => new(GetFootStepPos, go.transform.rotation);

    public void SetRecordedTransform(RecordTransform record)
    {
        SetPosition(record.recordPos);
        aObj.SetRotation(record.recordQuat);
    }
}
