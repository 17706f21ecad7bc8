/// <summary>How the ball loses speed, in the air and on the ground.</summary>
public enum BallPhysicsConstantsType
{
    BallSpeedDecreasePer10ThousandSec,
    BallBounce_Min_Power,
    BallBounce_Max_Power,
    BallFirstBounce_XAngle_Correction,
    BallAfterFirstBounce_XAngle_Correction,
    Bound_Curve_Steepness,
    ThrowBallSpeedDecrease,
    Max,
}

/// <summary>How the camera follows a batted ball, by how far it will fly.</summary>
public enum HitCameraMovementDataType
{
    Distance_Lerp_Min,
    Distance_Lerp_Max,
    Cam_Move_X_Min_Dist,
    Cam_Move_X_Max_Dist,
    Cam_Move_Y_Min_Dist,
    Cam_Move_Y_Max_Dist,
    Cam_Move_Z_Min_Dist,
    Cam_Move_Z_Max_Dist,
    Cam_Move_Time_Rate,
    Cam_Move_Time_Min,
    Cam_Move_Time_Delay,
    Cam_Follow_Time_Rate,
    Cam_Follow_Time_Min,
    Cam_Follow_Time_Delay,
    Cam_Fov_Min_Dist,
    Cam_Fov_Max_Dist,
    Cam_Fov_Time_Rate,
    Cam_Fov_Time_Min,
    Cam_Fov_Time_Delay,
    Max,
}

/// <summary>The flight of batted and thrown balls.</summary>
public sealed class BallPhysicsConstantsTBL : ConstTable<BallPhysicsConstantsTBL, BallPhysicsConstantsType>
{
    BallPhysicsConstantsTBL() { }
}

/// <summary>The camera behind a batted ball.</summary>
public sealed class HitCameraMovementTBL : ConstTable<HitCameraMovementTBL, HitCameraMovementDataType>
{
    HitCameraMovementTBL() { }
}
