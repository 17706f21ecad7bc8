using static E_PLAYER_POSITION;
using Kind = Tarq.Mechanism.JUDGEMENT_FORMATION_BEHAVIOUR_TYPE;

namespace Tarq.Mechanism;

/// <summary>What the umpires read from a batted ball.</summary>
public static class JudgementFormationFunction
{
    static DHitCatchManager hitCatch => Instance.DEFENSE_MANAGER.HIT_CATCH_MANAGER;

    /// <summary>He only turns after a throw.</summary>
    public static bool Is_Addtional_Rotate(Kind type) => type is >= Kind.Rotate_To_1Base and <= Kind.Rotate_To_Relay;

    /// <summary>A runner has set off for a base.</summary>
    public static bool Is_Runner_RunToBase_Situation(Kind type) => type is >= Kind.RunTo2B and <= Kind.RunToHB;

    /// <summary>The behaviour named after the fielder who takes the ball.</summary>
    public static Kind GetBehaviourType_By_HitCatch() =>
        hitCatch.SetupDone && Utility.IsDefenser(hitCatch.CatchPlayerRole)
            ? Kind.Infield_Hit_P + (hitCatch.CatchPlayerRole - ePP_P)
            : Kind.NONE;

    /// <summary>Where a line umpire looks on a ball along his line: at its first bounce beyond him, else at a corner base.</summary>
    public static void SetFairJudgePosition(out Vector3 targetPos, E_PLAYER_POSITION judgeRole)
    {
        var ballPos = Instance.BALL_MANAGER.GetBallPos();
        targetPos = Utility.GetBasePos(ballPos.X < 0 ? MBaseType.Base1 : MBaseType.Base3);
        if (hitCatch.CatchPlayerRole is ePP_1B or ePP_3B or ePP_P or ePP_C)
            return;

        float umpireDistance = Instance.JUDGE_MANAGER.JudgePosition(judgeRole).Length();
        int bounces = Math.Min(hitCatch.ParseBallList.CatchableBoundBallList.Count, BallPhysicsUtil.cfBallImpactCount);
        for (int i = 0; i < bounces; i++)
        {
            var bounce = Instance.BALL_MANAGER.ballPhysics.GetImpactPosition(i);
            if (Vector3.Distance(bounce, ballPos) > umpireDistance)
            {
                targetPos = bounce;
                return;
            }
        }
    }

    /// <summary>Whether the plate umpire must step out of the catcher's way under a foul pop, and where to.</summary>
    public static bool Check_FoulFlyOut_NeedToMove(Judge judge, out Vector3 moveTargetPos)
    {
        moveTargetPos = judge.GetPos();
        var catcher = hitCatch.CatchPlayerRole == ePP_C ? hitCatch.CatchPos : Utility.GetActorPos(ePP_C);
        var toCatcher = (catcher - moveTargetPos).Flat();
        float tooClose = JDefine.Judgement_HB_Foul_FlyOut_Dist - toCatcher.Length();
        if (tooClose < 0)
            return false;
        moveTargetPos -= toCatcher.Normalized() * tooClose;
        return true;
    }
}
