/*
 * Plans the whole shot of a batted ball when the set-up is applied, from the predicted landing
 * point and flight time. Setup gives the movers for place, near plane, lens and look their goals,
 * delays and durations, mostly from the movement table, and they travel by themselves. UpdateTrace
 * then only corrects, on each fixed step, where the camera looks.
 */
using Tarq.Mechanism;
using static HitCameraMovementDataType;
using PlayUtility = Tarq.Mechanism.Utility;

namespace Match;

/// <summary>Follows a batted ball. The farther it flies, the more the camera swings to the other side, rises and zooms in.</summary>
public sealed class TraceHitCamera : ACamera
{
    /// <summary>Farther behind the plate, the camera would look straight down on the backstop: it films from over the infield then.</summary>
    const float farthestBack = -8;

    static readonly Vector3 firstLook = new(0, 1, 3),
        overInfield = new(0, 9, 24);

    static float Value(HitCameraMovementDataType row) => HitCameraMovementTBL.GetData(row);

    public override void Setup(GameObject? target)
    {
        PlayUtility.CalcHitBallCam(out var landing, out float flightTime);
        // Share of the way between the two table distances: with limits of 40 and 120, a ball
        // landing 80 from the origin gives 0.5.
        float depth = (landing.Length() - Value(Distance_Lerp_Min)) / (Value(Distance_Lerp_Max) - Value(Distance_Lerp_Min));
        float ByDepth(HitCameraMovementDataType near, HitCameraMovementDataType far) => Vec.Lerp(Value(near), Value(far), depth);
        // A share of the flight time, but not less than a floor: with share 0.5 and floor 1, a
        // flight of 4 s gives 2 s and one of 1 s gives 1 s.
        float Duration(HitCameraMovementDataType share, HitCameraMovementDataType least) =>
            Math.Max(flightTime * Value(share), Value(least));

        var place = new Vector3(
            ByDepth(Cam_Move_X_Min_Dist, Cam_Move_X_Max_Dist) * (landing.X > 0 ? -1 : 1),
            ByDepth(Cam_Move_Y_Min_Dist, Cam_Move_Y_Max_Dist),
            ByDepth(Cam_Move_Z_Min_Dist, Cam_Move_Z_Max_Dist)
        );
        if (landing.Z < farthestBack && game.camera is { } camera)
        {
            place = overInfield;
            // Put there at once, so the move below ends where it begins and the camera stays over
            // the infield.
            camera.transform.position = place;
        }
        // ActiveCamera clears this follower only for set-ups without a behaviour, so it is done
        // here, before camPosLook takes over the view.
        game.SetSmoothLookAt(null);
        game.camMove?.Set(place, Value(Cam_Move_Time_Delay), Duration(Cam_Move_Time_Rate, Cam_Move_Time_Min));
        game.camSmoothNear?.Set(5, 7, Value(Cam_Move_Time_Delay), 0.5f);
        game.camSmoothFov?.Set(
            -1,
            ByDepth(Cam_Fov_Min_Dist, Cam_Fov_Max_Dist),
            Value(Cam_Fov_Time_Delay),
            Duration(Cam_Fov_Time_Rate, Cam_Fov_Time_Min)
        );
        // Comes after the jump over the infield, since the turn depends on where the camera
        // stands, and uses the point from which camPosLook starts.
        game.SetLookAt(firstLook);
        game.camPosLook?.Set(firstLook, landing, Value(Cam_Follow_Time_Delay), Duration(Cam_Follow_Time_Rate, Cam_Follow_Time_Min));
        game.camFraming?.Begin();
    }

    public override void UpdateTrace()
    {
        if (PlayEngine.BALL_MANAGER is not { ballPhysics: { } flight } ball || game.camPosLook is not { } look)
            return;
        bool leavesField = game.gameMgr?.gameInfo.hitResult is HitResult.GroundDouble or HitResult.Homerun;
        // Once the ball is no longer in flight from the bat, the planned turn is left aside and
        // the camera looks straight at the target, or at the point of impact when the ball left
        // the field.
        if (ball.ballType != BallType.HitBall)
        {
            game.SetLookAt(AtLookHeight(leavesField ? flight.GetImpactPosition(0) : game.TargetPos));
            return;
        }
        // The goal moves with the ball while the turn still runs, so the turn ends on the ball and
        // not on the predicted landing point. After that the camera is aimed directly.
        look.target = NotBelowLookHeight(leavesField ? flight.GetImpactPosition(0) : PlayUtility.GetPosForCam());
        if (!look.isRunning)
            game.SetLookAt(look.target);
    }
}
