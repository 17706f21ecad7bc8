using System.Numerics;
using Match;

namespace Bench.Matches;

/// <summary>Where a staged ball is to go. Directions are degrees from the middle of the field: -45 is the third-base line, 45 the first-base line.</summary>
public sealed record BattedBall(float direction, float elevation)
{
    const float ballMass = 0.145f;
    const int refinements = 24;

    static readonly Vector3 contactPoint = new(0, 0.8f, 0.3f);

    /// <summary>Off the bat, in metres a second.</summary>
    public float speed { get; init; }

    /// <summary>From the plate to the first bounce, in metres; when given, it decides the speed.</summary>
    public float? distance { get; init; }
    public bool isBunt { get; init; }

    public static BattedBall Grounder(float direction, float speed = 33) => new(direction, -6) { speed = speed };

    public static BattedBall Liner(float direction, float distance) => new(direction, 13) { distance = distance };

    public static BattedBall Fly(float direction, float distance) => new(direction, 36) { distance = distance };

    public static BattedBall PopUp(float direction, float distance) => new(direction, 68) { distance = distance };

    public static BattedBall Bunt(float direction, float speed = 9) => new(direction, -20) { speed = speed, isBunt = true };

    /// <summary>As the match's last one left the bat.</summary>
    public static BattedBall Again(GameInfo info) =>
        new(info.LRValue, info.LHValue) { speed = BallPhysicsUtil.ConvertForce(info.hitForce) / ballMass };

    /// <summary>Finds the launch on the match's own ball, slice included.</summary>
    internal void Aim(HitForceData launch, BallManager ball, bool isLeftHand)
    {
        launch.isForceHit = true;
        launch.hitPosition = contactPoint;
        (launch.LHValue, launch.LRValue) = (elevation, direction);
        launch.hitForce = BallPhysicsUtil.RevertForce(speed * ballMass);
        if (distance is not { } wanted)
            return;
        float weakest = 30,
            strongest = 700;
        for (int i = 0; i < refinements; i++)
        {
            launch.hitForce = (weakest + strongest) / 2;
            var landing = Land(launch, ball, isLeftHand);
            if (landing.Length() < wanted)
                weakest = launch.hitForce;
            else
                strongest = launch.hitForce;
            // The slice bends the flight; aim off by as much.
            if (i % 4 == 0)
                launch.LRValue += direction - MathF.Atan2(landing.X, landing.Z) * Engine.Angles.toDegrees;
        }
        ball.Reset();
    }

    static Vector3 Land(HitForceData launch, BallManager ball, bool isLeftHand)
    {
        float slice = BallPhysicsUtil.CalculateHitBallSliceValue(launch.LHValue, launch.LRValue, launch.hitForce, isLeftHand);
        float slicePoint = BallPhysicsUtil.CalculateHitBallSliceTimeRate(launch.hitForce);
        ball.MakeHitBall(launch.hitPosition, launch.LHValue, launch.LRValue, launch.hitForce, true, slice, slicePoint);
        return ball.ballPhysics.GetImpactPosition(0) with { Y = 0 };
    }
}
