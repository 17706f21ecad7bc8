/*
 * Renders parks to picture files, one for each view of the form club:camera:half inning. Run opens
 * a window, loads the tables, turns the arguments into views and draws them in turn. Stage
 * rebuilds the world only when the club differs from that of the view before, so neighbouring
 * views of one club share a scene. The light and the camera are set anew for each view, after the
 * staging, because the camera they need comes from a layout that Stage loads.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>Pictures of the parks through the cameras of the game, with a peg for each player.</summary>
static class ParkPictures
{
    /// <summary>
    /// The height of each place is also the height of its shadow, so the one at 0.23 has its shadow
    /// at 0.23 too.
    /// </summary>
    static readonly Vector3[] players =
    [
        new(-0.85f, 0, 0.1f),
        new(0, 0.23f, 18.44f),
        new(19.6f, 0, 29),
        new(11.6f, 0, 43.5f),
        new(-10, 0, 44),
        new(-19, 0, 29),
        new(-41, 0, 81),
        new(4, 0, 98),
        new(41, 0, 80),
    ];

    [Command(
        "parks",
        "writes artifacts/parks: all thirty parks, 'cameras' for every camera, or views such as PCL:Batter_View_01:8 (club, camera, half inning)"
    )]
    public static int Run(string[] args)
    {
        using var window = GameWindow.Open("Pennant", 1280, 720, out string? problem);
        if (window == null)
        {
            Console.WriteLine(problem);
            return GameWindow.noWindow;
        }
        Layouts.Register(typeof(BallManager).Assembly);
        foreach (
            var table in new ITable[] { CameraDataTBL.Inst, BallPhysicsConstantsTBL.Inst, DefaultCommonTBL.Inst, AIDefenseConstTBL.Inst }
        )
            table.Initialize(false);
        // The first argument is the command's own name. Without more, each park gets another half
        // inning: the steps of 7 modulo 18 give 0, 7, 14, 3 and so on, and reach all eighteen
        // before one comes again.
        var views = args[1..] switch
        {
            [] => Parks.ParkRecipe.LoadAll().Select((recipe, i) => $"{recipe.code}:Field_Defense:{i * 7 % 18}"),
            ["cameras"] => CameraDataTBL.GetData().Select(row => $"PCL:{row.type}:4"),
            var named => named,
        };
        string club = "";
        // Each view needs all three parts; a missing one or a half inning that is no number raises
        // an error here and ends the run.
        foreach (string[] view in views.Select(view => view.Split(':')))
        {
            if (view[0] != club)
                Stage(club = view[0]);
            Tarq.World.Environment.Change(int.Parse(view[2], CultureInfo.InvariantCulture), 0, true);
            var setter = new Match.GameCamera.CameraSetter();
            setter.LoadCameraData();
            setter.ApplyCamera(World.Find("BatterCamera")!.GetComponent<Camera>()!, view[1], false);
            window.Draw($"artifacts/parks/{string.Join('-', view)}.png");
        }
        return 0;
    }

    /// <summary>Half a second after a fly to left centre, with a slide into second base.</summary>
    static void Stage(string club)
    {
        // Clearing comes first, or the park, pegs and effects of the last club would stay in the
        // picture.
        World.Clear();
        Parks.Ballpark.Create(club);
        Layouts.Load("Camera/BatterCamera")!.BringToLife();
        Layouts.Load("Stadium/BaseBall")!.BringToLife();
        Layouts
            .Load("Stadium/UIs/FX_Stadium_Slide_V3")!
            .Copy()
            .GetComponent<StadiumSlideEffect>()!
            .SetActive(StadiumSlideEffect.Type._2BLegFirst, true);
        var peg = new MeshBuilder()
            .Sweep([new(0, 0, 0), new(0, 1.4f, 0), new(0, 1.55f, 0)], [0.14f, 0.22f, 0.05f])
            .Ball(new(0, 1.7f, 0), 0.12f)
            .Build();
        foreach (var place in players)
        {
            var player = new GameObject("Player").AddComponent<MeshRenderer>();
            (player.mesh, player.shadowHeight, player.transform.position) = (peg, place.Y, place);
        }
        // The manager is made by hand, so its updates are called by hand as well, in step with the
        // world. That way the ball and the slide are caught in mid-motion.
        var ball = new BallManager();
        ball.Initialize();
        ball.OnHit(Vector3.UnitY);
        ball.MakeHitBall(Vector3.UnitY, 16, -9, 330);
        for (int step = 0; step < 28; step++)
        {
            ball.FixedUpdate(Clock.fixedDelta);
            ball.Update();
            World.Step(Clock.fixedDelta);
        }
    }
}
