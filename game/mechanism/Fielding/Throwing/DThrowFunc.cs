namespace Tarq.Mechanism;

/// <summary>The speed, flight time and launch of a throw.</summary>
public static partial class DThrowFunc
{
    /// <summary>Half the gravity of a thrown ball, in m/s²: it drops by this times the square of its flight time.</summary>
    const float HalfGravity = 2.4525f;

    /// <summary>Degrees. An outfielder who would have to throw higher uses the cut-off man.</summary>
    const float MaxOutfieldElevation = 20;

    /// <summary>A pick-off is thrown flat, rising by this many metres a second.</summary>
    const float PickOffRiseMin = 0.5f,
        PickOffRiseMax = 0.8f;

    static float Deceleration => BallPhysicsConstantsTBL.GetData(BallPhysicsConstantsType.ThrowBallSpeedDecrease);

    /// <summary>Metres a second. Only a throw without a direction varies by chance.</summary>
    static float CalcSpeed(DPlayer player, DEFENSE_DIRECTION dir)
    {
        float deviation = Chance.Play.Float(-player.Throw_Speed_Deviation, player.Throw_Speed_Deviation);
        float percent = dir switch
        {
            DEFENSE_DIRECTION.Front => player.Throw_Front_Speed_Rate,
            DEFENSE_DIRECTION.Back => player.Throw_Back_Speed_Rate,
            DEFENSE_DIRECTION.ForeHand => player.Throw_ForeHand_Speed_Rate,
            DEFENSE_DIRECTION.BackHand => player.Throw_BackHand_Speed_Rate,
            _ => deviation + 100,
        };
        return player.Base_Throw_Speed * percent / 100;
    }

    /// <summary>False, with the largest float as the time, when the fielder can't make the throw.</summary>
    public static bool CalcThrowTime(DPlayer? player, Vector3 startPos, Vector3 pos, MBaseType baseType, out float fTime, bool dontCheckDir)
    {
        fTime = float.MaxValue;
        if (player == null)
            return false;

        var dir = dontCheckDir
            ? DEFENSE_DIRECTION.None
            : DPlayerFunc.CalcDirection_WideForeHand(player.forwadVector(), player.isLeftHand, pos - startPos);
        float speed = CalcSpeed(player, dir);
        float time = FlightTime(speed, Vector3.Distance(startPos, pos));
        bool fallsShort = !float.IsFinite(time);
        bool tooHigh =
            !player.isInfielder && baseType != MBaseType.Relay && CalcThrowBallLHAngle(speed, HalfGravity * time) > MaxOutfieldElevation;
        if (fallsShort || tooHigh)
            return false;

        fTime = time;
        return true;
    }

    /// <summary>The flight time of a planned throw, which never arrives earlier than planned.</summary>
    public static float ClacRealRechTime(DPlayer player, DEFENSE_DIRECTION dir, float expectReachTime, float motionStartTime, float dist) =>
        MathF.Max(dist / CalcSpeed(player, dir), expectReachTime - motionStartTime);

    /// <summary>Seconds from a clock time until the ball arrives.</summary>
    public static float Adjust_RealReachTime(DThrowInfo info, float minusTime) => info.BallStartTime + info.RealReachTime - minusTime;

    public static float RoundingFlightTime(float distance) =>
        MathF.Max(DDefine.Rounding_Speed_Min_Time, distance / DDefine.Rounding_Speed_Devider);

    /// <summary>
    /// Seconds. A ball that is slower than the fielder throws by himself would all but stop in the air, and drop on its target from above.
    /// </summary>
    public static float LongestFlight(DPlayer? player, Vector3 startPos, Vector3 targetPos)
    {
        const float shareOfStop = 0.75f;
        float distance = Vector3.Distance(startPos, targetPos);
        float longest = MathF.Max(DDefine.Minimum_Ball_Fly_Time, shareOfStop * MathF.Sqrt(2 * distance / Deceleration));
        float own = FlightTime(player?.Base_Throw_Speed ?? 0, distance);
        return own > longest ? own : longest;
    }

    /// <summary>Seconds until a ball that the air slows down has gone so far; no number if it never does.</summary>
    static float FlightTime(float speed, float distance) =>
        (speed - MathF.Sqrt(speed * speed - 2 * Deceleration * distance)) / Deceleration;

    public static float CalcThrowBall_fXSpeed(float ballFlyTime, Vector3 startPos, Vector3 targetPos, bool isAirResist) =>
        Vector3.Distance(startPos, targetPos) / ballFlyTime + (isAirResist ? Deceleration * ballFlyTime / 2 : 0);

    public static float CalcThrowBall_fYSpeed(
        DThrowInfo info,
        float ballFlyTime,
        Vector3 startPos,
        Vector3 targetPos,
        float fTargetY,
        float catchDist
    )
    {
        float xSpeed = Vector3.Distance(startPos, targetPos) / ballFlyTime;
        float ySpeed = info.IsHold ? Chance.Play.Float(PickOffRiseMin, PickOffRiseMax) : HalfGravity * ballFlyTime;
        if (info.IsThrowBound)
            ySpeed = CalcOneBoundYSpeed(xSpeed, startPos, targetPos, startPos.Y);
        if (fTargetY > 0 && startPos.Y > fTargetY)
            ySpeed = CalcToTargetYSpeed(xSpeed, startPos, targetPos, startPos.Y - fTargetY, catchDist);
        return ySpeed;
    }

    /// <summary>The rise of a throw that bounces a little short of its target.</summary>
    static float CalcOneBoundYSpeed(float fXSpeed, Vector3 startPos, Vector3 targetPos, float height)
    {
        float shortBy =
            Vector3.Distance(startPos, targetPos) * Chance.Play.Float(DDefine.Throw_OneBound_BoundPos, DDefine.Throw_OneBound_BoundPos2);
        return CalcToTargetYSpeed(fXSpeed, startPos, targetPos, height, shortBy);
    }

    /// <summary>The rise of a throw that has dropped by the height when it is the catch distance from its target.</summary>
    static float CalcToTargetYSpeed(float fXSpeed, Vector3 startPos, Vector3 targetPos, float height, float CatchDist) =>
        CalcYSpeed_WithHandHeight((Vector3.Distance(startPos, targetPos) - CatchDist) / fXSpeed, height, 0);

    public static float CalcYSpeed_WithHandHeight(float ballTime, float startHeight, float targetHeight) =>
        (HalfGravity * ballTime * ballTime + targetHeight - startHeight) / ballTime;

    public static float CalcThrowBallSpeed(float xSpeed, float ySpeed) => MathF.Sqrt(xSpeed * xSpeed + ySpeed * ySpeed);

    public static float CalcThrowBallLHAngle(float xSpeed, float ySpeed) => MathF.Atan2(ySpeed, xSpeed) * Angles.toDegrees;

    /// <summary>Degrees from the fielder's run to his throw.</summary>
    public static float Calc_ThrowAngle(DPlayer player, Vector3 moveVector, Vector3 targetPos) =>
        CalculateUtility.GetAngleXZ(moveVector.Normalized(), targetPos - player.FootStepPos);
}
