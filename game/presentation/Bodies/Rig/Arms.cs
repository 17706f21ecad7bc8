namespace Bodies;

/// <summary>Bends the arm of a posed body.</summary>
public static class Arms
{
    /// <summary>Moves a hand from where the clips have put it, as far as its arm goes. The hand keeps its rotation.</summary>
    public static void Shift(Transform hand, Vector3 by)
    {
        if (hand.parent is not { parent: { parent: { } clavicle } upper } lower)
            return;
        var (sleeve, elbow) = (Helper(clavicle, upper), Helper(upper, lower));
        var (held, sleeveOnArm) = (hand.rotation, Quaternion.Inverse(upper.rotation) * sleeve.rotation);
        var toWrist = hand.position - upper.position;
        (upper.rotation, lower.rotation) = Turns.TwoBones(
            toWrist + by,
            Skeleton.upperArmLength,
            Skeleton.forearmLength,
            Vector3.Cross(upper.right, toWrist),
            -1
        );
        (hand.rotation, sleeve.rotation) = (held, upper.rotation * sleeveOnArm);
        elbow.localRotation = Quaternion.Slerp(Quaternion.Identity, lower.localRotation, 0.5f);
    }

    /// <summary>The helper bone of a joint is the next sibling of the bone that bends there.</summary>
    static Transform Helper(Transform parent, Transform bone) => parent[bone.siblingIndex + 1];
}
