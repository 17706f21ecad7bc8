using Tarq.Mechanism;
using static BallPhysicsUtil;

public sealed partial class BallBounceItem
{
    /// <summary>Seconds before its contact with an object at which an arc ends, so that the next one starts clear of it.</summary>
    const float contactPullBack = 0.01f;

    /// <summary>
    /// Seconds before the landing from which the incoming direction is taken. For a shorter arc this lies before its start,
    /// which turns the next elevation downward: that is what ends the bouncing.
    /// </summary>
    const float landingLookBack = 0.1f;

    const int sweepSteps = 20;

    /// <summary>Seconds to which a contact is timed.</summary>
    const float roughTiming = 0.1f,
        fineTiming = 0.01f;

    /// <summary>
    /// Solves the arc whose start, frame, angles and mass are set. A ball that is on the ground and does not rise
    /// gets no arc, which is no failure: <see cref="BallItemBase.IsUse"/> is then false.
    /// </summary>
    public bool AddForce(float fForce, bool bConverted, bool bIsThrowBall, int BounceIdx)
    {
        Force = bConverted ? fForce : ConvertForce(fForce);
        Velocity = Force / Mass;
        IsUse = true;
        BoundIdx = BounceIdx;
        Gravity = bIsThrowBall && BounceIdx == 0 ? cfGravity_ThrowBall : cfGravity;
        Max_Height_Time = upSpeed / Gravity;

        bool flies = CalcGroundImpactPos(out float landingTime, out var landing);
        (ImpactTime, ImpactPos) = (landingTime, landing);
        if (!flies)
        {
            IsUse = IsSlice = false;
            EndTime = ImpactLHDegree = 0;
            ImpactLRDegree = SliceBaseAngle = LRDegree;
            return true;
        }
        if (!float.IsFinite(ImpactTime))
            return false;

        Parse_Distance();
        GroundImpactTime = ImpactTime;
        IsFenceCollision = false;
        if (BallCollisionCheck(bIsThrowBall, out var contact))
            EndAtObject(contact);
        else if (!EndOnGround())
            return false;

        if (!(ImpactTime > 0))
            return false;
        EndTime = StartTime + ImpactTime;
        return true;
    }

    bool CalcGroundImpactPos(out float fTime, out Vector3 position)
    {
        float time = TimesAtHeight(Gravity, upSpeed, StartPos.Y, cfBallImpactY).falling;
        bool staysDown = (int)(StartPos.Y * 100) <= 2 && LHDegree <= 0;
        if (staysDown || time < 0.000001f)
        {
            (fTime, position) = (0, StartPos);
            return false;
        }
        fTime = GroundImpactTime = time;
        position = CalcPosition(time);
        return true;
    }

    void EndAtObject(BallContact contact)
    {
        Real_Pick_Impact_Pos = ImpactPos = contact.point;
        ImpactTime = contact.time;
        ImpactMesh = contact.surface;
        IsFenceCollision = ImpactMesh != MeshAttribute.MD_Mound;
        Reflect(contact.direction, contact.normal, false);
        if (ImpactTime < contactPullBack)
            return;
        ImpactTime -= contactPullBack;
        ImpactPos = CalcPosition(ImpactTime);
    }

    bool EndOnGround()
    {
        Real_Pick_Impact_Pos = ImpactPos;
        var incoming = ImpactPos - CalcPosition(ImpactTime - landingLookBack);
        if (incoming.LengthSquared() < 1e-10f)
            return false;
        Reflect(incoming, Vector3.UnitY, true);
        return true;
    }

    void Reflect(Vector3 incoming, Vector3 normal, bool isGround)
    {
        Impact_In_Vector = incoming.Normalized();
        CalcReflectDir(BoundIdx, incoming, normal, isGround, out ImpactLHDegree, out ImpactLRDegree, out Impact_Out_Vector);
    }

    /// <summary>The mound, which throws fly through, or else the first wall, net or stand before the landing.</summary>
    bool BallCollisionCheck(bool bIsThrowBall, out BallContact contact)
    {
        if (
            !bIsThrowBall
            && CollisionCheck(MakeLayer(GameObjectLayer.Floor), roughTiming, GroundImpactTime, out contact)
            && contact.surface == MeshAttribute.MD_Mound
        )
            return true;
        // One sweep meets the fence and the checker on top of it: two that differ a little let a ball through between them.
        int all = MakeLayer(GameObjectLayer.VisCollision, GameObjectLayer.InvCollision);
        bool isMet = CollisionCheck(all, fineTiming, GroundImpactTime, out contact);
        if (isMet && HomeRunWallCheck(contact))
            isMet = CollisionCheck(MakeLayer(GameObjectLayer.VisCollision), fineTiming, GroundImpactTime, out contact);
        if (isMet && contact.tag != null)
            return true;
        contact = default;
        return false;
    }

    /// <summary>A home run crosses the checker before it meets anything that is seen.</summary>
    bool HomeRunWallCheck(BallContact first)
    {
        if (first.surface != MeshAttribute.HR_HomerunChecker)
            return false;
        Is_Over_HomeRunChecker = true;
        HomeRun_Pos = first.point;
        Over_HomeRunChecker_Time = first.time;
        return true;
    }

    /// <summary>Casts along the arc in coarse steps, and again in fine ones where a coarse one hits.</summary>
    bool CollisionCheck(int Mask, float detailTimeDepth, float fImpactTime, out BallContact contact, bool CheckSphere = false)
    {
        float step = fImpactTime / sweepSteps;
        float fine = Math.Min(detailTimeDepth, step / 10);
        var from = CalcPosition(0);
        for (int i = 0; i < sweepSteps && fine > 0; i++)
        {
            var to = CalcPosition((i + 1) * step);
            if (Cast(Mask, from, to, CheckSphere, out _) && Refine(Mask, i * step, step, fine, CheckSphere, out contact))
                return true;
            from = to;
        }
        contact = new() { time = -1 };
        return false;
    }

    bool Refine(int mask, float start, float length, float fine, bool asSphere, out BallContact contact)
    {
        for (int k = 0; k * fine <= length; k++)
        {
            float time = start + k * fine;
            Vector3 from = CalcPosition(time),
                to = CalcPosition(start + (k + 1) * fine);
            if (!Cast(mask, from, to, asSphere, out var hit))
                continue;
            contact = new(time, hit.point, to - from, hit.normal, hit.collider.GetComponent<Attribute>());
            return true;
        }
        contact = default;
        return false;
    }

    static bool Cast(int mask, Vector3 from, Vector3 to, bool asSphere, out RaycastHit hit) =>
        Physics.SphereCast(from, asSphere ? cfBallRadius : 0, to - from, out hit, Vector3.Distance(from, to), mask);

    // Nothing in the game uses this.
    public bool WorldInterSection(
        Vector3 v3StartPos,
        Vector3 v3EndPos,
        int Mask,
        out Vector3 v3ImpactPos,
        out Attribute? pickAttr,
        out Vector3 v3PickedNormal
    ) => CastTagged(v3StartPos, v3EndPos, Mask, out v3ImpactPos, out pickAttr, out v3PickedNormal);
}
