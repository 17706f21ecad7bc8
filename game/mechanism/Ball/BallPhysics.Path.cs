/*
 * Builds the ball's whole path at launch, as a chain of arcs followed by rolls. Launch repeats
 * AddForce with rising elevation until the first arc works; AddForce clears the old path, builds
 * the arcs, marks fouls and home runs on them, and adds the rolls. A Departure carries position,
 * direction and momentum from the end of one segment to the start of the next. LiveTime is the
 * running total meanwhile: it gives each segment its start time and ends as the length of the
 * path.
 */
using Tarq;
using Tarq.Mechanism;
using static BallPhysicsUtil;

public sealed partial class BallPhysics
{
    /// <summary>The momentum that a ball keeps when it flies into a wall.</summary>
    const float wallBounce = 0.65f;

    /// <summary>Lets a nearly grazing bounce keep as much as a grazing one.</summary>
    const float grazingBonus = 1.03f;

    /// <summary>A full turn of elevation, a degree at a time.</summary>
    const int mostLaunchTries = 360;

    /// <summary>How the next segment starts.</summary>
    struct Departure
    {
        public Vector3 position;
        public Quaternion frame;
        public float yaw,
            elevation,
            force;
        public bool isAfterFence;

        /// <summary>
        /// Force is left to the caller, because arcs and rolls lose it by different rules.
        /// </summary>
        public void Leave(BallItemBase segment, bool metWall)
        {
            (position, yaw, elevation) = (segment.ImpactPos, segment.ImpactLRDegree, segment.ImpactLHDegree);
            frame = YawRotation(yaw);
            // Once set, the flag stays for the rest of the path. Only a wall met further out than
            // sideways counts: x 30, z 90 sets it, x 60, z 40 does not.
            isAfterFence |= metWall && MathF.Abs(position.X) < MathF.Abs(position.Z);
        }
    }

    /// <summary>Builds the path, a degree higher each time that its first arc is impossible. False leaves the ball inactive.</summary>
    public bool Launch(float force, bool isConverted, bool isThrow)
    {
        // One NaN or infinity in any input makes the sum non-finite, so a single test covers them
        // all. The loop is then skipped and the launch refused without a try.
        float inputs = force + LRDegree + LHDegree + SliceAngle + SlicePoint + StartPos.LengthSquared() + Rotate.LengthSquared();
        for (int i = 0; i < mostLaunchTries && float.IsFinite(inputs); i++)
        {
            if (AddForce(force, isConverted, isThrow))
                return true;
            // The raised value stays in LHDegree. A launch at -10 degrees that first works at -7
            // fails three times and leaves -7 there.
            LHDegree += 1;
        }
        Tarq.Log.Error("[BALL]", "launch failed : force {0}, yaw {1}, elevation {2}, from {3}", force, LRDegree, LHDegree, StartPos);
        return false;
    }

    /// <summary>Builds the path from the launch values that are set. False when not even its first arc can be built.</summary>
    bool AddForce(float fForce, bool bConverted, bool bThrowBall)
    {
        if (!bConverted)
            OrigForce = fForce;
        Force = bConverted ? fForce : ConvertForce(fForce);
        // Removes what a failed try left behind and reloads the bounce and air constants that
        // BuildArcs reads.
        ClearPath();
        IsActive = false;
        LiveTime = 0;
        FenceImpactTime = -1;
        var next = new Departure
        {
            position = StartPos,
            frame = Rotate,
            yaw = LRDegree,
            elevation = LHDegree,
            force = Force,
        };

        // 0 means that there is no path at all. A higher index means that the path ends at the
        // contact before that arc, without a roll. With -1, next holds the state in which the
        // first roll starts.
        int failedArc = BuildArcs(ref next, bThrowBall);
        if (failedArc == 0)
        {
            Engine.Log.Error(
                $" AddForce Error!! fLHDegree = {LHDegree}, fLRDegree = {LRDegree}, v3StartPos = {StartPos}, fCalcForce = {Force}"
            );
            return false;
        }
        // The foul check goes first: it withdraws the home run marks of a foul ball, and the check
        // after it relies on the second arc's mark.
        MarkFoulOrOutOfField();
        MarkHomeRunOffTheWall();
        if (failedArc < 0)
            BuildRolls(next);
        IsActive = true;
        ActionTime = Current_Alive_Time = 0;
        return true;
    }

    /// <returns>The index of the arc that could not be built; -1 when the ball goes on rolling.</returns>
    int BuildArcs(ref Departure next, bool isThrow)
    {
        for (int i = 0; i < BallBounce_Array.Length; i++)
        {
            var arc = BallBounce_Array[i];
            Start(arc, next);
            arc.SetAirResist(IsAIRResist);
            arc.SetAirResist_Decrease_Per10000Sec(AirResistDecreasePer10ThousandSec);
            // Throw damping and slice belong to the launch, so they apply to the first arc only;
            // later arcs start from a bounce.
            if (i == 0 && isThrow)
                arc.SetAirResist_Decrease_ThrowBall(ThrowAirResistDecrease);
            if (i == 0 && Slice)
                arc.SetSlice(true, SliceAngle, SlicePoint);

            if (!arc.AddForce(next.force, true, isThrow, i))
            {
                // Back to unused, so that lookups by time pass over this arc.
                arc.Initialize();
                return i;
            }
            // Success with an unused arc means that the ball no longer flies. It keeps the grazing
            // share of its momentum and goes over to rolling, as it also does when the array runs
            // out.
            if (!arc.IsUse)
            {
                arc.Initialize();
                next.force *= Max_Power_On_Bound;
                break;
            }
            // Added before the fence time is taken, which is path time. After arcs of 1.5 and 0.8
            // seconds the next one starts at 2.3. A later wall contact overwrites an earlier one.
            LiveTime += arc.ImpactTime;
            next.Leave(arc, arc.IsFenceCollision);
            next.force = arc.CalcForceAtTime(arc.ImpactTime) * (arc.IsFenceCollision ? wallBounce : GroundBounce(arc));
            if (arc.IsFenceCollision)
                (FenceImpactTime, FenceImpactForce) = (LiveTime, arc.Force);
        }
        return -1;
    }

    void Start(BallItemBase segment, in Departure next)
    {
        segment.SetStartTime(LiveTime);
        segment.SetStartPos(next.position);
        segment.SetRotate(next.frame);
        segment.SetLRDegree(next.yaw);
        segment.SetLHDegree(next.elevation);
        segment.SetAfterFence(next.isAfterFence);
        segment.SetMass(Mass);
    }

    /// <summary>
    /// For unit vectors, a ball thrown straight back gives a dot product of -1 and a share of 0,
    /// hence the minimum; one that goes on unturned gives 1 and a share of 1.03. The tangent keeps
    /// middling bounces near the minimum: with a steepness of 1, a right-angled turn gives 0.546 /
    /// 1.557 * 1.03, about 0.36.
    /// </summary>
    float GroundBounce(BallBounceItem arc)
    {
        float grazing = (Vector3.Dot(arc.Impact_In_Vector, arc.Impact_Out_Vector) + 1) / 2;
        float share = MathF.Tan(grazing * Bound_Curve_Steepness) / MathF.Tan(Bound_Curve_Steepness) * grazingBonus;
        return Vec.Lerp(Min_Power_On_Bound, Max_Power_On_Bound, share);
    }

    void MarkFoulOrOutOfField()
    {
        if (BallUtility.CheckFoulBall(this, -1))
        {
            foreach (var arc in BallBounce_Array)
                arc.Set_Over_HomeRunChecker(false);
            return;
        }
        // Only a ball that leaves its first contact more than 45 degrees to either side is
        // followed further.
        if (MathF.Abs(BallBounce_Array[0].ImpactLRDegree) <= 45)
            return;

        // A fair ball that bounces over the side wall, and does not come back.
        BallBounceItem? leaving = null;
        bool wasFoul = false,
            staysOut = false;
        for (int i = 1; i < BallBounce_Array.Length && BallBounce_Array[i].IsUse; i++)
        {
            wasFoul |= BallUtility.CheckFoulBall(this, i);
            // staysOut goes by the latest contact, while leaving keeps the first one off the
            // floor. Once the ball has been foul, floor, off, off marks the first of the two off
            // contacts; floor, off, floor marks none.
            if (Tarq.Mechanism.Utility.IsFloor(BallBounce_Array[i].ImpactPos))
                staysOut = false;
            else if (wasFoul)
            {
                staysOut = true;
                leaving ??= BallBounce_Array[i];
            }
        }
        // The mark makes the ball dead once this arc has ended.
        if (staysOut)
            leaving!.SetOutFence(true);
    }

    /// <summary>A ball that goes out off the top of the wall has left on the fly.</summary>
    void MarkHomeRunOffTheWall()
    {
        BallBounceItem first = BallBounce_Array[0],
            second = BallBounce_Array[1];
        if (
            !second.Is_Over_HomeRunChecker
            || first.ImpactMesh is not (MeshAttribute.HD_Cement or MeshAttribute.FS_Fence or MeshAttribute.WB_Web)
        )
            return;
        // With the mark on the first arc, the ball counts as dead from the moment it touches the
        // wall, while the crossing time is still that of the second arc.
        first.Set_Over_HomeRunChecker(true);
        first.Set_Over_HomeRunChecker_Time(second.GetOverFenceTime());
    }

    void BuildRolls(Departure next)
    {
        next.elevation = 0;
        foreach (var roll in BallRoll_Array)
        {
            Start(roll, next);
            // Braking is proportional to the momentum at the start of the roll, so it is set anew
            // for each one.
            roll.Accel = -next.force;
            if (!roll.AddForce(next.force))
                return;
            LiveTime += roll.ImpactTime;
            // A roll that stops by itself ends the path; only a wall leads to another, as long as
            // the array lasts.
            if (!roll.IsImpact)
                return;
            next.Leave(roll, true);
            (FenceImpactTime, FenceImpactForce) = (LiveTime, roll.ImpactForce);
            bool isSoft = roll.ImpactMesh is MeshAttribute.FS_Fence or MeshAttribute.WB_Web;
            next.force = roll.ImpactForce * (isSoft ? cfRollingFence : cfRollingNormal);
        }
    }
}
