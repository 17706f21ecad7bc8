/*
 * Sets up the engine, a fence and nine fielders for each test, and offers the helpers with which
 * the derived tests hit a ball and move time on. The managers hang on the static Instance, so a
 * test shares them with whatever runs beside it, and Dispose has to take them down before the next
 * one builds its own. Nothing moves by itself: Hit starts a play and hands back the catch plan,
 * and Step or StepUntil then advances the ball and the defense.
 */
using System.Numerics;
using Engine;
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism.Tests;

/// <summary>The play engine without a match: a ball, a round fence, and nine average fielders whose bodies are bare bones.</summary>
public abstract class PracticeFieldTest : EngineTest
{
    protected const float fenceDistance = 115;
    const int stadium = 210001;

    protected static DefenseManager Defense => Instance.DEFENSE_MANAGER;
    protected static InfoContainer Info => Instance.INFO_CONTAINER;
    protected static BallPhysics Ball => Defense.Ball!;

    protected PracticeFieldTest()
    {
        AppTables.OnRegisters();
        TableManager.Inst.Initialize(false);
        _ = new GameObject("BaseBall");
        BuildFence();
        Instance.Initialize();
        Info.SetStadiumTID(stadium);
        Info.SetDefenseControlType(MControlType.AI);
        // The loop counts through the role numbers from pitcher to right fielder, and the number
        // doubles as the actor's id. SetupDefensePlayer follows after the loop, when all nine have
        // their rating, AI and place.
        for (var role = ePP_P; role <= ePP_RF; role++)
        {
            var actor = Hire(role, (int)role, Body());
            Rate(actor.actorAttrib, 0.5f);
            Instance.SetupAI(actor);
            actor.model!.SetPosition(Utility.GetDefaultPosition(role).Flat());
            Utility.ResetPosition(actor);
        }
        Defense.SetupDefensePlayer();
    }

    public override void Dispose()
    {
        Instance.Destroy();
        base.Dispose();
    }

    protected static DPlayer Fielder(E_PLAYER_POSITION role) => Defense.GetDPlayer(role)!;

    /// <summary>
    /// The id fills three arguments. Fielders pass their role number and runners a running count,
    /// so the same number can turn up twice, but then on different sides, as isHome differs.
    /// </summary>
    protected static Actor Hire(E_PLAYER_POSITION role, int id, GameObject? body, bool isHome = true, bool isLeft = false) =>
        Instance.CreateActor(isHome, id, body, role, isLeft, PlayerPitcherHand.R_Over, null, 0, id, id)!;

    /// <summary>
    /// Competence at the position is separate from ability. The loop gives one ratio to the
    /// attributes from Safe_Zone_Speed up to, but not including, Max, so a test that wants a single
    /// one to differ sets it after this call.
    /// </summary>
    protected static void Rate(ActorAttribute attributes, float ratio, float competence = 1)
    {
        attributes.SetPositionStat(ActorAttributeType.D_Position, competence);
        for (var type = ActorAttributeType.Safe_Zone_Speed; type < ActorAttributeType.Max; type++)
            attributes.SetAttrib(type, ratio);
    }

    protected static GameObject Body()
    {
        var body = new GameObject("Body");
        body.AddComponent<Animator>();
        var root = new GameObject("Root_Dummy", body.transform);
        foreach (string bone in (string[])["Bip001 Pelvis", "L_Hand_throw", "R_Hand_throw", "L_Hand_catch", "R_Hand_catch"])
            _ = new GameObject(bone, root.transform);
        return body;
    }

    static void BuildFence()
    {
        var corners = new List<Vector3>();
        var up = new Vector3(0, 4, 0);
        // There are 72 flat panels of 5 degrees, each made of two triangles that turn the same
        // way. A panel is 115 m away at its edges but about 0.11 m nearer in its middle, so a
        // distance to the fence needs that much tolerance.
        for (int yaw = 0; yaw < 360; yaw += 5)
        {
            var left = CalculateUtility.AngleToXZNormal(yaw) * fenceDistance;
            var right = CalculateUtility.AngleToXZNormal(yaw + 5) * fenceDistance;
            corners.AddRange([left, right, left + up, right, right + up, left + up]);
        }
        var fence = new GameObject("Fence") { layer = (int)GameObjectLayer.VisCollision };
        fence.AddComponent<Collider>().mesh = new CollisionMesh(corners);
        fence.AddComponent<Attribute>().m_MeshAttrib = MeshAttribute.FS_Fence;
    }

    /// <summary>Hits the ball at so many metres a second and lets the defense plan for it.</summary>
    protected static DHitCatchManager Hit(float speed, float elevation, float yaw, bool isFoul = false)
    {
        var contact = new Vector3(0, 0.8f, 0);
        // The engine takes a force and not a speed, so the speed is turned back into one. The same
        // force goes into the hit info, the slice and the ball, which keeps the plan and the
        // flight in agreement.
        float force = BallPhysicsUtil.RevertForce(speed * BallPhysicsUtil.cfBallMass);
        Info.SetHitInfo(contact, elevation, yaw, force);
        Info.SetHit(true);
        Info.SetFoul(isFoul);
        // A fair ball is entered as a ground ball even if it flies. Whoever needs the right result
        // corrects it afterwards, as Swing does by asking the returned plan.
        Info.SetHitResult(isFoul ? HitResult.Foul : HitResult.GroundBall);
        Instance.OPTION.SetFlag(Option.Flag.Disable_HitRewind);
        Instance.BALL_MANAGER.OnHit(contact);
        float slice = BallPhysicsUtil.CalculateHitBallSliceValue(elevation, yaw, force, bLeftBatter: false);
        Instance.BALL_MANAGER.MakeHitBall(
            contact,
            elevation,
            yaw,
            force,
            true,
            slice,
            BallPhysicsUtil.CalculateHitBallSliceTimeRate(force)
        );
        Defense.SetPlay(true);
        Instance.EVENT_MANAGER.OnEvent_Defense(DEFENSE_EVENT_TYPE.Hit);
        Instance.EVENT_MANAGER.OnEvent_Defense(DEFENSE_EVENT_TYPE.Hit_Defense_Setup);
        return Defense.HIT_CATCH_MANAGER;
    }

    /// <summary>
    /// The ball moves first, so the defense reacts to where it is in this step and not in the last
    /// one.
    /// </summary>
    protected static void Step()
    {
        Instance.BALL_MANAGER.FixedUpdate(Clock.fixedDelta);
        Instance.EVENT_MANAGER.OnEvent_Defense(DEFENSE_EVENT_TYPE.FixedUpdate);
    }

    protected static void StepUntil(float time)
    {
        Defense.SetPlay(true);
        // Half a step of slack takes up the rounding of the summed clock. With steps of 0.02 and a
        // goal of 1, the loop ends from 0.99 on; without the slack, a clock at 0.99999 would take
        // one step too many. A time already past takes no step.
        while (Defense.CurTime < time - Clock.fixedDelta / 2)
            Step();
    }

    protected static void Near(Vector3 expected, Vector3 actual, float tolerance = 0.01f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"expected {expected}, but it is {actual}");
}
