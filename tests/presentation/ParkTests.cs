/*
 * Checks the ballparks as the match meets them: by rays against their colliders, by the names that
 * are looked up in the scene, and by the light that changes with the innings. The first test
 * builds each park of the table and sends rays through Cast at its walls, floor, mound and
 * cameras. The later ones load a single park, or build a lone lamp, and read shader values and
 * transforms after stepping the Environment settings.
 */
using System.Numerics;
using Engine;
using Parks;
using Tarq.Mechanism;
using Tarq.World;
using static GameObjectLayer;
using Environment = Tarq.World.Environment;

namespace Tests;

public sealed class ParkTests : EngineTest
{
    /// <summary>
    /// Tells how the first collider of that layer within 300 m is marked; Max stands for no hit. A
    /// collider on these layers needs an Attribute, or the lookup throws.
    /// </summary>
    static MeshAttribute Cast(Vector3 from, Vector3 direction, GameObjectLayer layer) =>
        Physics.Raycast(from, direction, out var hit, 300, BallPhysicsUtil.MakeLayer(layer))
            ? hit.collider.GetComponent<Attribute>()!.m_MeshAttrib
            : MeshAttribute.Max;

    [Fact]
    public void All_thirty_parks_keep_the_rules_of_colliders_and_hold_the_cameras()
    {
        Load(StadiumTBL.Inst, CameraDataTBL.Inst);
        Assert.Equal(30, StadiumTBL.GetListData().Count);
        foreach (var row in StadiumTBL.GetListData())
        {
            // Colliders of the park before would otherwise still stop the rays.
            World.Clear();
            var plan = Ballpark.Create(Ballpark.CodeOf(row)).plan!;
            void Holds(bool rule, string what) => Assert.True(rule, $"{row.icon}: {what}");
            // Measured from 1 m above home plate; the fence may be off the table's distance by
            // less than 5 cm on either line and in centre field.
            foreach (var (yaw, metres) in new[] { (-45, row.info.penceL), (0, row.info.penceC), (45, row.info.penceR) })
                Holds(
                    MathF.Abs(CalculateUtility.GetFenceImpactDistance(Vector3.UnitY, yaw, out _) - metres) < 0.05f,
                    $"the fence at {yaw}"
                );
            foreach (var section in plan.sections)
            {
                // A point 30 cm in front of the wall, on the side of the field.
                var inside = section.middle - section.outward * 0.3f;
                Holds(Tarq.Mechanism.Utility.IsFloor(inside), $"{inside} is in sight");
                Holds(Cast(inside with { Y = 1 }, -Vector3.UnitY, Floor) == MeshAttribute.NN_Normal, $"floor at {inside}");
                // Only 2 cm up, so that a wall which leaves a gap above the ground is found out.
                Holds(Cast(inside with { Y = 0.02f }, section.outward, VisCollision) == MeshAttribute.FS_Fence, $"wall at {inside}");
                var above = Cast(inside with { Y = 40 }, section.outward, InvCollision);
                // Compares two truths, so it works both ways: the home run checker has to stand
                // over a fence and must not stand over any other wall.
                Holds(section.isFence == (above == MeshAttribute.HR_HomerunChecker), $"home runs over {inside}");
                // From 10 m up, a ray straight down has to meet something at each of these
                // distances, so a ball that leaves the field does not fall for ever.
                foreach (float back in new[] { 0.2f, 3, 15, 40, 120 })
                    Holds(
                        Cast(section.At(0.5f, new(back, 0)) with { Y = 10 }, -Vector3.UnitY, VisCollision) != MeshAttribute.Max,
                        $"{back} m behind {inside}"
                    );
            }
            // A ray here asks for one layer at a time, so the mound has to answer on both.
            foreach (var layer in new[] { Floor, Floor_Mound })
                Holds(Cast(new(0.1f, 2, 18.44f), -Vector3.UnitY, layer) == MeshAttribute.MD_Mound, $"the mound on {layer}");
            foreach (var camera in CameraDataTBL.GetData())
            {
                var forward = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(camera.rotation));
                // Begins at the near plane, as nothing closer is drawn, and wants the next 4 m
                // free.
                Holds(
                    !Physics.Raycast(camera.position + forward * camera.near, forward, out _, 4, BallPhysicsUtil.MakeLayer(VisCollision)),
                    $"{camera.type} faces a wall"
                );
            }
        }
    }

    /// <summary>A gap in the stands' crest would let the evening sun through onto single pieces of the field.</summary>
    [Fact]
    public void Every_place_on_a_field_lies_behind_some_crest_as_seen_from_the_sun()
    {
        foreach (var recipe in ParkRecipe.LoadAll())
        foreach (var piece in FieldSurface.Build(new(recipe)))
        {
            var vertices = piece.ShowOn(new GameObject("Field"), 0).mesh!.vertices;
            // The vertex normals are what is read for this: X and Y have to be above 0 at each
            // vertex, while Z is left open.
            Assert.All(vertices, vertex => Assert.True(vertex.normal is { X: > 0, Y: > 0 }, $"{recipe.code}: {vertex.position}"));
        }
    }

    [Fact]
    public void The_scene_has_what_the_match_looks_for_and_nothing_that_is_only_seen()
    {
        Load(StadiumTBL.Inst);
        // Has to come before the load, which finds the park's scene by its name.
        Layouts.Register(typeof(Ballpark).Assembly);
        var row = StadiumTBL.GetFirstUsedData()!;
        Scenes.Load(row.resource, true);
        Frames(2);
        var stadium = new StadiumManager { devTID = row.TID };
        stadium.Initialize(true);
        Assert.NotNull(stadium.FindGameObject($"{row.info.szInitial}_dugout_home"));
        Assert.Null(stadium.FindGameObject(""));
        Assert.Null(stadium.FindGameObject("Moat"));
        // Two lookups found nothing, the blank name and the missing one, but there is a single
        // report between them.
        Assert.Single(TakeErrors());
        Assert.Empty(World.FindAll<MeshRenderer>());
    }

    [Fact]
    public void The_innings_lead_from_afternoon_to_night()
    {
        Ballpark.Create("PCL");
        Frames(1);
        Environment.Search();
        (float time, float lamps) At(int step)
        {
            Environment.Change(step, -1, false);
            return (Shader.GetGlobal("_LTBlend").X, Shader.GetGlobal("floodLight").W);
        }
        Assert.Equal((0, 0), At(0));
        // The lamps are already at full strength when the light has blended only halfway.
        Assert.Equal((0.5f, 1), At(8));
        Assert.Equal((1, 1), At(30));
        // Step 30 lies past the end and is held at step 17.
        Assert.Equal(17, Environment.setting!.stepIndex);
        Assert.Equal(56, World.Find("Sun")!.transform.eulerAngles.X, 0.01f);
    }

    [Fact]
    public void Setters_blend_between_times_of_day_and_over_their_transition()
    {
        // The 2 and the 3 multiply to six entries, and the zeros add none. The first three are the
        // times of day for weather 0.
        var shape = new EnvKey(2, 0, 0, 3, 0);
        var lamp = new GameObject("Lamp");
        var turner = lamp.AddComponent<Environment_RotationSetter>();
        var shower = lamp.AddComponent<Environment_ActiveSetter>();
        turner.table.Build(shape, null);
        shower.table.Build(shape, null);
        Assert.Equal(6, turner.table.datas.Count);
        turner.table.datas[2].value = Angles.ToRotation(new(0, 80, 0));
        shower.table.datas[1].inactive = true;
        // No table varies by weather, so weather 3 is served by the entries of weather 0.
        var setting = new EnvSetting
        {
            cfgKey = shape,
            weather = 3,
            timeSteps =
            {
                new(),
                new() { keyTime = 1.5f, changeTime = 2 },
            },
        };
        setting.Search();

        // The result tells whether a transition has begun: the first step has no changeTime and
        // applies at once, the second takes 2 s.
        Assert.False(setting.Apply(0, -1, false));
        Assert.True(setting.Apply(1, -1, false));
        // keyTime 1.5 lies halfway between entry 1 at 0 degrees and entry 2 at 80, so the goal is
        // 40. After 1 of 2 s the lamp has turned half of that, 20.
        setting.Update(1);
        Assert.True(lamp.activeSelf);
        Assert.Equal(20, lamp.transform.eulerAngles.Y, 0.01f);
        // That makes 2.5 s, more than the transition lasts, and the angle stops at 40. The lamp is
        // off now, as the inactive entry 1 serves keyTime 1.5; halfway through it was still on.
        setting.Update(1.5f);
        Assert.False(lamp.activeSelf);
        Assert.Equal(40, lamp.transform.eulerAngles.Y, 0.01f);
    }
}
