namespace Tarq.Mechanism;

/// <summary>On the states in which the plate umpire pulls off his mask: swaps the one that he wears for a copy in his hand.</summary>
public sealed class AttachJHelmetToHand : PlayerStateMachineBase
{
    const string HandPath =
        "Root_Dummy/Bip001/Bip001 Pelvis/Bip001 Spine/Bip001 Spine1/Bip001 L Clavicle/Bip001 L UpperArm/Bip001 L Forearm"
        + "/Bip001 L Hand/Bip001 L Finger1/Bip001 L Finger11";

    /// <summary>Seconds into the state at which his hand reaches the mask.</summary>
    public float AttachTime;

    GameObject? hand;
    GameObject? worn;
    GameObject? copy;
    bool isAttached;
    float time;

    static JudgeManager umpires => Instance.JUDGE_MANAGER;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        var body = animator.gameObject;
        hand = body.FindPath(HandPath);
        worn = body.Find("KHelmet_J_CA") ?? body.Find("Judgment_A_Helmet");
        copy = null;
        isAttached = false;
        if (hand != null && worn != null && (worn.activeSelf || umpires.IsRewind))
            StartOver();
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (copy == null || isAttached)
            return;
        time += Clock.delta;
        if (umpires.IsRewind)
            StartOver();
        if (time < AttachTime || copy is not { isDestroyed: false })
            return;

        isAttached = true;
        umpires.SetIsAttachHelm(true);
        worn!.SetActive(false);
        copy.SetActive(true);
        umpires.SetHelmetObject(hand!, worn, copy);
    }

    /// <summary>The mask is on his face and its copy hidden. A rewind has removed all loose objects, so the copy is made anew.</summary>
    void StartOver()
    {
        worn!.SetActive(true);
        umpires.SetIsRewind(false);
        time = 0;
        copy = MakeCopy(worn);
    }

    static GameObject? MakeCopy(GameObject worn)
    {
        var copy = Assets.Load<GameObject>("JudgeAttachHelmetToHand")?.Copy();
        copy?.GetComponent<MovingPartsObject>()?.CopyLook(worn);
        copy?.SetActive(false);
        if (copy != null)
            Instance.ADDITIONAL_OBJECT_MANAGER.AddToList(copy);
        return copy;
    }
}
