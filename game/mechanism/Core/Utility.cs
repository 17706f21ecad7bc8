using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

/// <summary>The rules and sums that all people on the field share.</summary>
public static partial class Utility
{
    static InfoContainer Info => Instance.INFO_CONTAINER;

    public static bool IsInFielder(E_PLAYER_POSITION role) => role is >= ePP_P and <= ePP_SS;

    public static bool IsOutFielder(E_PLAYER_POSITION role) => role is >= ePP_LF and <= ePP_RF;

    public static bool IsDefenser(E_PLAYER_POSITION role) => role is >= ePP_P and <= ePP_DEF_MAX;

    public static bool IsRunner(E_PLAYER_POSITION role) => role is >= ePP_RUNNER_1B and <= ePP_RUNNER_3B;

    /// <summary>The batter or a runner on base.</summary>
    public static bool IsAttacker(E_PLAYER_POSITION role) => role == ePP_BATTER || IsRunner(role);

    public static bool IsJudge(E_PLAYER_POSITION role) => role is >= ePP_JUDGE_H and <= ePP_JUDGE_3B;

    public static bool IsCoach(E_PLAYER_POSITION role) => role is ePP_COACH_1B or ePP_COACH_3B;

    /// <summary>Whether the play is over.</summary>
    /// <param name="forceCheckDefense">Asks the fielders even if the other client decides for them.</param>
    public static bool IsEnableTurnEnd(bool forceCheckDefense = false)
    {
        if (Info.outCount > 2 || Info.isHitByPitch)
            return true;
        var defense = Instance.DEFENSE_MANAGER;
        if (Info.hitResult == HitResult.Foul)
            return defense.HIT_CATCH_MANAGER is not { SetupDone: true, PlayDone: false, IsFoulFenceHitCatchFail: true };
        if (Info.hitResult is HitResult.BuntOut or HitResult.Homerun or HitResult.GroundDouble)
            return true;
        if (!AIFunc.IsRunnerTurnEnd())
            return false;
        if (!defense.IsMyClientControl() && !forceCheckDefense)
            return true;
        return defense.IsEnableTurnEnd();
    }

    /// <summary>The hit is not replayed: the play starts at once.</summary>
    public static bool IsNoRewind() => Instance.OPTION.GetFlag(Option.Flag.Disable_HitRewind) || Info.isFoul;

    public static bool IsJuggleSituation(DBaseDefenseTimeInfo info) =>
        !info.Hold && !info.CatcherStealThrow && !info.CatcherNotoutBlockThrow && !Instance.OPTION.GetFlag(Option.Flag.Disable_Juggle);

    /// <summary>A walk-off: the home side leads in the bottom of the ninth or later.</summary>
    /// <param name="IsAddHomeRunnerScore">Adds the runners who have crossed the plate in this play.</param>
    public static bool IsWorkOff(bool IsAddHomeRunnerScore) =>
        Instance.CALLBACK_MANAGER.IsWalkOff(IsAddHomeRunnerScore ? AIFunc.GetRunnerCount(RunnerCountType.score) : 0);

    /// <summary>With a full count and two outs the runners go with the pitch.</summary>
    public static bool CheckForceDelayedSteal() => Info is { ballCount: 3, strikeCount: 2, outCount: 2 };

    public static bool IsFlyBall() => Info.hitBallCatchType < HITBALL_CATCH_TYPE.EasyInfieldGround;

    public static bool HitballCatchFail() => Instance.DEFENSE_MANAGER?.HIT_CATCH_MANAGER.IsCatchFail ?? false;

    /// <summary>Seconds until the ball can be at a base; the largest float for never.</summary>
    public static float GetDefenseExpectTimeFromNow(int Base, bool bRunnerForce) =>
        Instance.DEFENSE_MANAGER?.TIME_EXPECT_MANAGER.GetExpectTimeFromNow((MBaseType)Base, bRunnerForce) ?? float.MaxValue;

    public static bool CheckRandomPer100(float fValue) => fValue != 0 && Chance.Play.Float(0, 100) <= fValue;

    public static float Ratio(float min, float max, float value) => Vec.Clamp01((value - min) / (max - min));

    /// <summary>The point on the ground so far beyond <paramref name="to"/>; a negative distance stops short of it.</summary>
    public static Vector3 ExtendVector(Vector3 from, Vector3 to, float fExtendDist) =>
        to.Flat() + (to - from).Flat().Normalized() * fExtendDist;

    public static Vector3 GetAwayPosition(Vector3 startPos, Vector3 targetPos, float distance) =>
        startPos + (targetPos - startPos).Normalized() * distance;

    public static float CalcDistance_ReachTime(Vector3 start, Vector3 end, float speed) => Vector3.Distance(start, end) / speed;

    /// <summary>The point of a line on the ground that is nearest to a place. A line without length gives its end.</summary>
    public static Vector3 GetLineCrossPoint(Vector3 pPos, Vector3 ballStart, Vector3 ballEnd)
    {
        var along = (ballEnd - ballStart).Flat().Normalized();
        return ballEnd.Flat() + along * Vector3.Dot(pPos - ballEnd, along);
    }

    public static Vector3 GetActorPos(E_PLAYER_POSITION position) => Instance.GetActor(position)?.model?.GetPosition() ?? Vector3.Zero;

    public static void SetLookAt(ActorObject? model, Vector3 target) => model?.LookAt(target);

    /// <summary>The length of the clip of that name, else of the first whose name contains it; -1 if there is none.</summary>
    public static float GetPlayerAnimationPlayTime(E_PLAYER_POSITION position, string aniclip)
    {
        if (Instance.GetActor(position)?.actorAnim?.animOverrideCtrl is not { } controller)
            return -1;
        var clip = controller[aniclip] ?? controller.clips.FirstOrDefault(c => c.name.Contains(aniclip));
        return clip?.length ?? -1;
    }

    // Nothing in the game uses this.
    public static bool ReplaceAnimationClip(ActorAnimation? actorAnim, Animator? animator, string szSrcClip, AnimationClip? aniReplaceClip)
    {
        if (actorAnim?.animOverrideCtrl is not { } controller)
            return false;
        controller[szSrcClip] = aniReplaceClip;
        animator?.Rebind();
        return true;
    }
}
