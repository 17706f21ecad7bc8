namespace Tarq.Mechanism;

// An infielder's try for a ball that gets past him.
partial class DFieldFormationBehaviour
{
    const int GivesUp = -1;

    /// <summary>Seconds. Nobody lunges when a team-mate starts his catch sooner than this afterwards.</summary>
    const float LungeClearance = 1;

    /// <summary>Seconds until the fielder is free again.</summary>
    const float GiveUpTime = 2,
        LungeTime = 3;

    /// <summary>The motions of a dive at a liner on the back-hand side. The numbers for the glove side are ten lower.</summary>
    const int DiveLow = 3053,
        DiveMiddle = 3056,
        DiveHigh = 3059,
        DiveGloveSideOffset = -10;

    /// <summary>Seconds before the outfielder's catch at which an infielder leaves a bloop to him.</summary>
    const float BloopYieldTime = 0.4f;

    /// <summary>The start time that was given is when he meets the ball.</summary>
    void SetupHustleRun(Vector3 target)
    {
        endPos = target;
        endTime = startTime;
        ChooseLunge(startTime - DDefine.Hustle_Motion_Time, target);
    }

    void SetupHustleLunge(Vector3 target)
    {
        endPos = target;
        ChooseLunge(startTime, Player.FootStepPos);
        endTime = startTime + (parameter == GivesUp ? GiveUpTime : LungeTime);
    }

    void ChooseLunge(float lungeTime, Vector3 lungeFrom)
    {
        var ball = BallAt(lungeTime + DDefine.Hustle_Motion_Time);
        bool outOfReach = Vec.FlatDistance(ball, endPos) > DDefine.Hustle_Ball_Distance_Giveup || ball.Y > DDefine.Hustle_Ball_Height_Max;
        bool inTheWay = Vector3.Distance(lungeFrom, Hit.CatchPos) < DDefine.Hustle_Catcher_Dist;
        bool tooLate = Hit.SetupDone && DFieldFormationFunction.CatchMotionStart < lungeTime + LungeClearance;
        if (outOfReach || inTheWay || tooLate)
        {
            parameter = GivesUp;
            return;
        }

        var foot = Player.FootStepPos;
        var side = DPlayerFunc.CalcDirection_WideSide((-foot).Normalized(), Player.isLeftHand, endPos - foot, out _);
        parameter = DActFunc.GetHustleCatchParameter(ball.Y * Vec.CentimetresPerMetre, Vec.FlatDistance(ball, lungeFrom), side);
    }

    void SetupDive(Vector3 target)
    {
        float passes = Ball?.Calc_Distance_Time(target.Length()) ?? 0;
        endPos = target;
        motionActivateTime = Ball == null ? startTime : MathF.Max(passes - DDefine.LineDriveDivingFail_ActionTime, 0);
        endTime = motionActivateTime + DDefine.LineDriveDivingFail_DelayTime;
        if (parameter > 0)
            return;

        var ball = BallAt(passes);
        float height = ball.Y * Vec.CentimetresPerMetre;
        parameter =
            height > DDefine.Diving_Mid_Catch_Height ? DiveHigh
            : height > DDefine.Diving_Low_Catch_Height ? DiveMiddle
            : DiveLow;
        if (Ball != null && ToGloveSide(ball) > BodyWidth)
            parameter += DiveGloveSideOffset;
    }

    /// <summary>The start time that was given is when the ball comes down; he runs from the hit on.</summary>
    void SetupBloopChase(Vector3 target)
    {
        var arc = Ball?.GetBallBounceItem(0);
        endTime = MathF.Max(startTime, 0);
        startTime = 0;
        if (Hit.SetupDone)
            endTime = MathF.Min(endTime, Hit.Time - BloopYieldTime);
        if (arc != null)
            endTime = MathF.Min(endTime, arc.ImpactTime);

        float run = Player.Tough_Speed_By_Time(endTime) * endTime;
        endPos = Utility.GetAwayPosition(Player.FootStepPos, target, MathF.Min(run, DDefine.Infielder_Texas_Hustle_Max_Dist));
        if (run > DDefine.Infielder_Texas_Hustle_Max_Dist)
            endTime = Player.Catch_Reach_Time(endPos, HIT_CATCH_SPEED_TYPE.ToughSpeed);
        if (arc != null && Vec.FlatDistance(endPos, arc.ImpactPos) <= DFieldFormationFunction.BloopReach)
            parameter = 1;
    }
}
