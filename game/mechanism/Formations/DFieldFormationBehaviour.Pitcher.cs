using static Tarq.Mechanism.PitcherReaction;

namespace Tarq.Mechanism;

// The pitcher's reaction to a batted ball.
partial class DFieldFormationBehaviour
{
    /// <summary>Metres that the ball has flown when he turns after it, glances at it, or stabs at it.</summary>
    const float TurnDistance = 18,
        GlanceDistance = 8,
        StabDistance = 16;

    /// <summary>Seconds by which a reaction is ahead of the ball.</summary>
    const float Anticipation = 0.1f;

    /// <summary>Seconds: the latest reaction to a high fly, and the glance when there is no ball to time it by.</summary>
    const float HighFlyReactionTime = 0.8f,
        DefaultGlanceTime = 0.9f;

    /// <summary>Degrees of elevation.</summary>
    const float HighFlyAngle = 45;

    /// <summary>Metres from the plate. A ball that ends nearer gets a glance only.</summary>
    const float GlanceDepth = 20;

    /// <summary>Seconds that the reactions last.</summary>
    const float GlanceTime = 2.5f,
        StabTime = 3,
        PopUpWatchTime = 4,
        WatchTime = 5;

    /// <summary>Metres. A ball that passes nearer is straight at the fielder.</summary>
    const float BodyWidth = 0.5f;

    void SetupPitcherReaction(Vector3 target)
    {
        endPos = target;
        motionActivateTime = startTime;
        if (Ball is { } ball)
        {
            float passes = ball.Calc_Distance_Time(TurnDistance);
            if (Situation.LHValue > HighFlyAngle && ball.GetBallBounceItem(0) is { } arc)
                passes = MathF.Min(passes, MathF.Min(arc.Max_Height_Time, HighFlyReactionTime));
            motionActivateTime = MathF.Max(startTime, passes - Anticipation);
        }
        if (parameter == 0)
            ChooseReaction();

        bool glances = parameter is GloveSideGlance or ArmSideGlance or BehindPlate;
        if (glances)
            motionActivateTime = MathF.Max(startTime, Ball?.Calc_Distance_Time(GlanceDistance) - Anticipation ?? DefaultGlanceTime);
        endTime =
            motionActivateTime
            + (
                glances ? GlanceTime
                : parameter is GloveSidePopUp or ArmSidePopUp ? PopUpWatchTime
                : WatchTime
            );
    }

    void ChooseReaction()
    {
        bool caughtInAir = Situation.hitBallCatchType is >= HITBALL_CATCH_TYPE.EasyInfieldFly and <= HITBALL_CATCH_TYPE.HardOutfieldFly;
        if (Situation.hitResult == HitResult.Homerun)
            parameter = HomeRun + Chance.Show.Int(0, HomeRunVariants);
        else if (Situation.NotOutSituation)
            (parameter, motionActivateTime) = (DroppedThirdStrike, startTime);
        else if (Situation.isFoul && (Situation.LHValue > HighFlyAngle || caughtInAir))
            parameter = FoulFlyReaction();
        else if (Situation.isFoul && Situation.isBuntReady)
            (parameter, motionActivateTime) = (FoulBuntReaction(), 0);
        else
            parameter = FairBallReaction();
    }

    int FoulFlyReaction() =>
        DPlayerFunc.CalcDirection(Player.forwadVector(), Player.isLeftHand, endPos - Player.FootStepPos, out _) switch
        {
            DEFENSE_DIRECTION.ForeHand => FoulFlyGloveSide,
            DEFENSE_DIRECTION.BackHand => FoulFlyArmSide,
            _ => FoulFlyAhead,
        };

    int FoulBuntReaction()
    {
        if (MathF.Abs(Situation.LRValue) is < 30 or >= 145)
            return FoulBuntAhead;

        // A ball that goes up and over backward comes down on the other side.
        bool firstBaseSide = (Situation.LRValue > 0) != (Situation.LHValue > 90);
        return firstBaseSide != Player.isLeftHand ? FoulBuntGloveSide : FoulBuntArmSide;
    }

    int FairBallReaction()
    {
        bool gloveSide = (endPos.X > 0) == Player.isLeftHand;
        if (IsInfieldPopUp())
            return gloveSide ? GloveSidePopUp : ArmSidePopUp;
        if (endPos.Z < 0)
            return BehindPlate;
        if (endPos.Z < GlanceDepth)
            return gloveSide ? GloveSideGlance : ArmSideGlance;
        if (MathF.Abs(endPos.X) > endPos.Z)
            return gloveSide ? GloveSideTurn : ArmSideSpin;
        return (gloveSide ? GloveSideTurn : ArmSideTurn) + Chance.Show.Int(0, 2);
    }

    static bool IsInfieldPopUp()
    {
        if (!Hit.SetupDone || Ball?.GetBallBounceItem(0) is not { } arc)
            return false;
        float distance = arc.ImpactPos.Length();
        return arc.GetMaxY() > DDefine.Pitcher_Fly_Look_Reaction_Min_Height
            && distance > DDefine.Pitcher_Fly_Look_Reaction_Min_Dist
            && distance < DDefine.Pitcher_Fly_Look_Reaction_Max_Dist;
    }

    void SetupPitcherStab(Vector3 target)
    {
        float passes = Ball?.Calc_Distance_Time(StabDistance) ?? startTime;
        endPos = target;
        motionActivateTime = MathF.Max(startTime, passes);
        endTime = motionActivateTime + StabTime;
        if (parameter > 0)
            return;

        float height = (BallAt(passes).Y - Player.FootStepPosY.Y) * Vec.CentimetresPerMetre;
        float side = ToGloveSide(target);
        if (height > DDefine.Waist_Hight_Catch_Height)
            parameter = StabHigh + Chance.Show.Int(0, 2);
        else if (height > DDefine.Low_Catch_Height)
            parameter =
                StabWaist
                + (
                    side > BodyWidth ? 0
                    : side > 0 ? 2
                    : 1
                );
        else
            parameter =
                StabLow
                + (
                    side > BodyWidth ? 0
                    : side < -BodyWidth ? 2
                    : 1
                );
    }

    /// <summary>Metres by which a point lies to the glove side of a fielder who faces the plate.</summary>
    float ToGloveSide(Vector3 point) => (point.X - Player.FootStepPos.X) * (Player.isLeftHand ? -1 : 1);

    static Vector3 BallAt(float time) => Ball?.GetPosition(time) ?? Vector3.Zero;
}
