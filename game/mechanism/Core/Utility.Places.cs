using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

// The fixed places of the field, in metres: home plate is the origin, +z is centre field, +x is the first-base side.
public static partial class Utility
{
    const float RubberHeight = 0.23f;

    public static readonly Vector3 MoundPos = new(0, 0, DDefine.Mound_Dist);

    /// <summary>No base counts as home plate; a value beyond the bases gives the origin.</summary>
    static Vector3 ByBase(MBaseType nBase, Vector3 first, Vector3 second, Vector3 third, Vector3 home) =>
        nBase switch
        {
            MBaseType.Base1 => first,
            MBaseType.Base2 => second,
            MBaseType.Base3 => third,
            MBaseType.None or MBaseType.BaseH => home,
            _ => Vector3.Zero,
        };

    public static Vector3 GetBasePos(MBaseType nBase) =>
        ByBase(nBase, new(19.1f, 0, 19.4f), new(0, 0, 38.5f), new(-19.1f, 0, 19.4f), Vector3.Zero);

    public static Vector3 GetBaseNearPos(MBaseType nBase) => ByBase(nBase, new(18, 0, 20), new(0, 0, 37), new(-18, 0, 20), new(0, 0, 1.5f));

    /// <summary>Where a fielder is out of the runners' way.</summary>
    public static Vector3 GetBaseClearPos(MBaseType nBase) => ByBase(nBase, new(16, 0, 20), new(0, 0, 36), new(-16, 0, 20), new(0, 0, 2));

    public static Vector3 GetBaseThrowWidePos(MBaseType nBase) =>
        ByBase(nBase, new(23, 0, 20), new(-3, 0, 40), new(-23, 0, 20), new(2, 0, -3));

    public static Vector3 GetBaseBackupPos(MBaseType nBase) =>
        nBase switch
        {
            MBaseType.Base1 => new(22, 0, 12),
            MBaseType.BaseH => new(3, 0, -5),
            _ => GetBasePos(nBase),
        };

    public static bool Is1BDugOut(bool isHomeTeam) => isHomeTeam == Info.isHomeDugOut1B;

    public static Vector3 GetDugOutPos(bool bHome) => new(Is1BDugOut(bHome) ? 22 : -22, 0.3f, -3);

    /// <summary>While the play goes on, a runner who is out on the far side leaves over the nearest foul line.</summary>
    public static Vector3 GetRunnerDugOutPos(bool isHome, MBaseType targetBase)
    {
        var dugout = GetDugOutPos(isHome);
        var farBase = Is1BDugOut(isHome) ? MBaseType.Base3 : MBaseType.Base1;
        bool playGoesOn = !AIFunc.CheckInningChange() && AIFunc.GetRunnerCount(RunnerCountType.alive_include_batter) > 0;
        return playGoesOn && targetBase == farBase ? new(GetBasePos(farBase).X, dugout.Y, 0) : dugout;
    }

    public static Vector3 GetDefaultPosition(E_PLAYER_POSITION ePosition, bool bLeft = false) =>
        ePosition switch
        {
            ePP_P => DefaultFormationPlace(ePosition) with { Y = RubberHeight },
            > ePP_P and <= ePP_DEF_MAX => DefaultFormationPlace(ePosition),
            ePP_BATTER => new(bLeft ? 0.75f : -0.75f, 0, 0),
            ePP_RUNNER_1B => GetBasePos(MBaseType.Base1),
            ePP_RUNNER_2B => GetBasePos(MBaseType.Base2),
            ePP_RUNNER_3B => GetBasePos(MBaseType.Base3),
            ePP_JUDGE_H => new(0, 0, -2.6f),
            ePP_JUDGE_1B => new(23.5f, 0, 20.5f),
            ePP_JUDGE_2B => new(6, 0, 42),
            ePP_JUDGE_3B => new(-23.5f, 0, 20.5f),
            ePP_COACH_1B => new(21, 0, 16),
            ePP_COACH_3B => new(-21, 0, 16),
            _ => Vector3.Zero,
        };

    static Vector3 DefaultFormationPlace(E_PLAYER_POSITION role)
    {
        int group = (int)AIDefenseConstTBL.GetData(AIDefenseConstantsType.Default_Formation_ID);
        return DefenseFormationTBL.GetFormationData_ByGroupTID(Info.stadiumTID, group)?.position[role - ePP_P] ?? Vector3.Zero;
    }

    /// <summary>Fielders turn toward home plate; the batter and the runners go to their places, the next base on their right.</summary>
    public static void ResetPosition(Actor? actor)
    {
        if (actor?.model is not { } model)
            return;
        // A runner who is still where he belongs is not put back on his bag before everybody's eyes.
        if (IsAttacker(actor.playerRole) && !(actor.isRunner && actor.aiRunner is { isByHisBase: true }))
        {
            model.SetPosition(GetDefaultPosition(actor.playerRole, actor.isLeftHand));
            // His last motion may have carried him metres away from his own place: fading out, it would do so from the base, too.
            if (actor.isRunner)
                actor.actorAnim?.ForcePlayAnimation("ATTACKER.RUNNER.ON_BASE");
        }
        if (actor.isDefender)
            model.LookAt(Vector3.Zero);
        else if (actor.isBatter)
            model.LookAt(new Vector3(0, 0, 100));
        else if (actor.isRunner)
            model.LookAt(GetBasePos((MBaseType)(actor.playerRole - ePP_RUNNER_1B)));
    }

    /// <summary>The point so far from a base toward the next.</summary>
    public static Vector3 GetLeadPathPos(MBaseType startBase, float dist) =>
        GetAwayPosition(GetBasePos(startBase), GetBasePos(startBase + 1), dist);

    // Nothing in the game uses these.
    /// <summary>Where a runner steps on the base.</summary>
    public static Vector3 GetBaseRunPos(MBaseType nBase) => nBase == MBaseType.Base1 ? new(19.58f, 0, 19.36f) : GetBasePos(nBase);

    public static Vector3 GetPitcher1BCoverPos(Vector3 hitCatchPos) => hitCatchPos.Z > 18 ? new(12.5f, 0, 14.5f) : new(17.5f, 0, 24.5f);
}
