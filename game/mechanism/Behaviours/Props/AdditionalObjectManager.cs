/*
 * Collects the loose objects of a play so that one Flush clears them together, and launches the
 * broken bat; the headwear behaviours read Flushed to learn whether anything is still out.
 */
namespace Tarq.Mechanism;

/// <summary>The objects of a play that belong to no actor: a broken bat, lost caps and helmets.</summary>
public sealed class AdditionalObjectManager
{
    readonly List<GameObject> additionalObjectList = [];
    BrokenBat? brokenBat;

    public void AddToList(GameObject obj) => additionalObjectList.Add(obj);

    public bool Flushed() => additionalObjectList.Count == 0;

    public void Flush()
    {
        // Puts the mask back on the batter's own bat, so it must run before the reference is
        // dropped.
        brokenBat?.Reset();
        brokenBat = null;
        foreach (var obj in additionalObjectList)
        {
            obj.SetActive(false);
            obj.Destroy();
        }
        additionalObjectList.Clear();
    }

    public void CreateBrokenBat()
    {
        if (
            Instance.GetActor(E_PLAYER_POSITION.ePP_BATTER) is not { } batter
            || Assets.Load<GameObject>("Swing_broken")?.Copy() is not { } made
        )
            return;
        // Registered first, so a copy that can't be launched is still cleared.
        AddToList(made);
        brokenBat = made.GetComponent<BrokenBat>();
        if (brokenBat == null || batter.actorGraphic?.GetBat() is not { } bat)
            return;
        brokenBat.ApplyMeshRenderer(bat.GetComponent<Bodies.BodyPart>());
        brokenBat.Launch(batter.isLeftHand);
    }
}
