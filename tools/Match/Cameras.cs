using static HitCameraMovementDataType;

namespace Tools;

/// <summary>The cameras of a match, by what they look at. Metres: home plate is the origin, first base lies to the right, the mound is 18.44 away.</summary>
sealed class Cameras : Topic
{
    const string version = "Ver.20191206";

    /// <summary>
    /// Portraits aim at the belt or the chest, since a card covers the lowest third of the picture. A right-handed batter stands left of the plate
    /// and looks across it, a pitcher looks home.
    /// </summary>
    static readonly Point batter = new(-0.7, 1.2, 0), pitcher = new(0, 1.42, 18.44), catcher = new(0, 0.72, -1.6), chest = new(0, 0.05, 0);

    /// <summary>From the home team's dugout, which is on the side of first base.</summary>
    static readonly Camera entrance = new Camera("Entrance_Home", "A substitute comes on", new(8, 1.3, 18), new(14, 0.95, 2), 12) { portrait = true }.To(3.4, 1.3, 27, 4, new(9.5, 0.95, 13));

    readonly record struct Point(double x, double y, double z)
    {
        public object[] cells => [x, y, z];
        public Point mirrored => this with { x = -x };
        public Point Towards(Point to, double share) => new(double.Lerp(x, to.x, share), double.Lerp(y, to.y, share), double.Lerp(z, to.z, share));
        public double Far(Point to) => Math.Sqrt((to.x - x) * (to.x - x) + (to.y - y) * (to.y - y) + (to.z - z) * (to.z - z));
    }

    /// <summary>Where a camera glides to, what it looks at then, and how long it takes.</summary>
    readonly record struct Move(Point to, Point look, double seconds);

    /// <summary>A camera that looks at a point or follows whom the direction names.</summary>
    sealed record Camera(string type, string name, Point at, Point look, double view)
    {
        public CameraActionType action;
        public bool names, hidesCatcher;
        /// <summary>What is in front and behind is blurred, as with a long lens.</summary>
        public bool portrait;
        public double near = 0.3;
        /// <summary>Where on a followed body it looks, and how fast it turns there.</summary>
        public Point offset;
        public double damping = 3;
        public Move? move;

        /// <summary>The same from the other side of the middle, for left-handed players.</summary>
        public Camera Mirrored(string type) =>
            this with { type = type, at = at.mirrored, look = look.mirrored, move = move is var (to, aim, seconds) ? new(to.mirrored, aim.mirrored, seconds) : null };

        /// <summary>It glides to a place and keeps its aim.</summary>
        public Camera To(double x, double y, double z, double seconds, Point? aim = null) => this with { move = new(new(x, y, z), aim ?? look, seconds) };

        public void Write(CsvTable table, int number)
        {
            var (down, around) = Turn(at, look);
            table.Row(number, name, action.ToString(), type, at.cells, down, around, 0, view, near, 600, names ? "True" : "False", hidesCatcher ? "False" : "True", move == null ? "-" : type, offset.cells, damping, 80);
        }

        /// <summary>The move as a clip. It slows down towards its end, so that a shot which lasts longer does not stop with a jerk.</summary>
        public string Clip(Move move)
        {
            const int keys = 16;
            List<string> places = [], turns = [];
            double around = Turn(at, look).around;
            for (int i = 0; i <= keys; i++)
            {
                double time = move.seconds * i / keys, share = Math.Sin(Math.PI / 2 * i / keys);
                var place = at.Towards(move.to, share);
                var turn = Turn(place, look.Towards(move.look, share));
                around += Math.IEEERemainder(turn.around - around, 360);
                places.Add(FormattableString.Invariant($"{time:0.###}: {place.x:0.###} {place.y:0.###} {place.z:0.###}"));
                turns.Add(FormattableString.Invariant($"{time:0.###}: {turn.down:0.##} {around:0.##} 0"));
            }
            return $"  <Clip name=\"{type}\">\n    <Move position=\"{string.Join("; ", places)}\"/>\n    <Move turn=\"{string.Join("; ", turns)}\"/>\n  </Clip>\n";
        }

        static (double down, double around) Turn(Point at, Point look)
        {
            double dx = look.x - at.x, dz = look.z - at.z;
            return (Degrees(Math.Atan2(at.y - look.y, Math.Sqrt(dx * dx + dz * dz))), Degrees(Math.Atan2(dx, dz)));
        }

        static double Degrees(double angle) => Math.Round(angle * 180 / Math.PI, 2);
    }

    static IEnumerable<Camera> Both(string type, Camera camera) => [camera with { type = type + "_R" }, camera.Mirrored(type + "_L")];

    static readonly Camera[] all =
    [
        // While the pitch flies. Batters see the zone just below the middle and the pitcher above it. The umpire is too near to be in the picture;
        // the catcher would hide the zone, so the close views leave him out. A mirrored one serves the other hand.
        new("Batter_View_01", "Behind the plate", new(0, 1.25, -4.5), new(0, 0.55, 8), 30) { hidesCatcher = true, near = 2.5 },
        new("Batter_View_02", "Over the catcher", new(0, 2.9, -6.2), new(0, 0.9, 2.8), 30) { near = 4.2 },
        new("Batter_View_03", "Over the shoulder", new(-0.5, 1.4, -4.2), new(0.95, 0.25, 8), 32) { hidesCatcher = true, near = 2.2 },
        // A pitch is placed where the zone is large; the second view looks over the shoulder that does not throw.
        new("Pitcher_View_01", "From the plate", new(0, 1.25, -4.5), new(0, 0.55, 8), 30) { hidesCatcher = true, near = 2.5 },
        new("Pitcher_View_02", "Behind the pitcher", new(1.1, 2.7, 25.5), new(0.1, 0.95, 0), 17) { names = true },
        new("Pitcher_View_03", "Centre field", new(-11, 8, 108), new(-0.2, 0.9, 6), 4) { names = true, near = 5 },
        new("AutoPlayCamera_01", "Centre field", new(-10, 8, 112), new(-0.45, 1.1, 9), 3.2) { names = true, near = 5 },
        new("AutoPlayCamera_02", "Press box", new(0, 11, -22), new(0, 0.5, 13), 30) { names = true, near = 5 },
        new("AutoPlayCamera_03", "Third base", new(-28, 4, 8.5), new(0, 1.8, 8.7), 28) { names = true, near = 1 },
        new("AutoPlayCamera_04", "First base", new(28, 4, 8.5), new(0, 1.8, 8.7), 28) { names = true, near = 1 },
        new("Pitcher_ZoomInCam_L", "To the pitcher", new(1.1, 2.7, 25.5), new(0, 1, 0), 20),
        new("Pitcher_ZoomInCam_R", "To the pitcher", new(-1.1, 2.7, 25.5), new(0, 1, 0), 20),

        // During a play. From the press box a 30 m wide part of the field fills the picture; far flies are followed with a longer lens.
        new("TraceCamera_01", "Batted ball", new(0, 11, -22), new(0, 1, 3), 30) { action = CameraActionType.TraceHit, names = true, near = 5 },
        new("TraceCamera_02", "Home run", new(0, 6, -14), new(0, 12, 90), 44) { action = CameraActionType.TraceHomerun, near = 3 },
        new("Wild_Pitch_Defense", "Wild pitch", new(0, 9, 24), new(0, 1, -4), 34) { action = CameraActionType.WildPitch, names = true, near = 1 },
        new("Steal_Defense", "Steal", new(-9, 9, -17), new(0, 0.9, 20), 11) { action = CameraActionType.StealDefense, names = true, near = 3 },
        new("NotOut_Defense", "Dropped third strike", new(0, 12, -18), new(0, 1, 1), 40) { action = CameraActionType.NotOut, names = true, near = 3 },
        // It comes to stand behind the umpire, whom the near plane cuts away.
        .. Both("BatterLink", new("", "Behind the swing", new(-2.5, 1.5, -4.5), new(0, 6, 60), 52) { action = CameraActionType.BatterLink, near = 2.45, offset = new(0, -5, 0) }),

        // Faces.
        .. Both("Batter_Close", new Camera("", "Batter", new(4.4, 1.4, 2.2), batter, 27) { portrait = true }.To(3.4, 1.35, 2.8, 4)),
        .. Both("Batter_Low", new Camera("", "Batter from below", new(2.2, 0.55, 3.6), batter, 32) { portrait = true }.To(2.8, 0.6, 2.6, 4)),
        // From up the first-base line, so that he comes towards it.
        new Camera("Batter_Walk_R", "To first", new(8.5, 1.4, 6.5), new(-0.6, 1.2, 0.1), 16).To(9.6, 1.4, 8, 4.5, new(1.7, 1.1, 2.5)),
        new Camera("Batter_Walk_L", "To first", new(10, 1.4, 6.5), new(0.9, 1.2, 0.1), 17).To(11.1, 1.4, 8, 4.5, new(3.2, 1.1, 2.5)),
        // He waits in the same circle, whichever hand he bats with.
        new("Batter_Deck_R", "On deck", new(0.9, 1.4, -3.6), new(-3.4, 1.05, -8.6), 24) { portrait = true },
        new("Batter_Deck_L", "On deck", new(-6.2, 1.4, -2.6), new(-3.4, 1.05, -8.6), 24) { portrait = true },
        .. Both("Pitcher_Close", new Camera("", "Pitcher", new(2.2, 1.8, 12.4), pitcher, 21) { portrait = true }.To(0.9, 1.75, 12.9, 5)),
        .. Both("Pitcher_Low", new Camera("", "Pitcher from below", new(-2.3, 0.75, 14.4), pitcher, 29) { portrait = true }.To(-1.2, 0.8, 14.3, 5)),
        // After a pitch he stands a good metre before the rubber; his fist goes up high.
        .. Both("Pitcher_Roar", new Camera("", "Pitcher in triumph", new(-2.6, 0.8, 11.4), new(-0.1, 1.5, 17.1), 25) { portrait = true }.To(-1.5, 0.85, 11.8, 5)),
        new Camera("Catcher_Close", "Catcher", new(0, 1, 5.6), catcher, 24) { portrait = true }.To(0, 0.95, 4.8, 4),
        new("Player_Close", "Followed", new(0, 2.5, 25), new(0, 1, 38), 9) { action = CameraActionType.TraceTarget, offset = chest, damping = 30 },
        entrance, entrance.Mirrored("Entrance_Away"),

        // Runners at the bases and round them.
        new("Base_1B", "First base", new(7, 2.6, 14.5), new(17.6, 0.9, 21), 23) { names = true },
        new("Base_2B", "Second base", new(-7, 2.6, 53), new(1.6, 0.8, 37.2), 17) { names = true },
        new("Base_3B", "Third base", new(-8, 2.6, 13), new(-18.2, 0.9, 20.2), 24) { names = true },
        new("Home_Plate", "Home plate", new(5.5, 2.4, 6.5), new(-0.4, 0.8, 0), 36) { names = true },
        new("Runner_1B", "Round first", new(6, 1.7, 21), new(19.1, 1, 19.4), 17) { action = CameraActionType.TraceTarget, offset = chest, damping = 9 },
        new("Runner_2B", "Round second", new(-8, 1.7, 24), new(0, 1, 38.5), 16) { action = CameraActionType.TraceTarget, offset = chest, damping = 9 },
        new("Runner_3B", "Round third", new(-5, 1.7, 10), new(-19.1, 1, 19.4), 20) { action = CameraActionType.TraceTarget, offset = chest, damping = 9 },
        new("Runner_Home", "Home", new(8, 1.6, 5), new(-7, 1, 7), 21) { action = CameraActionType.TraceTarget, offset = chest, damping = 9 },

        // Those who celebrate: on a base, before their dugout, in front of the mound and round the plate.
        new Camera("Cheer_1B", "On first", new(12.4, 1.3, 22), new(19.1, 1.05, 19.4), 23) { portrait = true }.To(13.8, 1.3, 23.4, 6),
        new Camera("Cheer_2B", "On second", new(-2.6, 1.3, 31.8), new(0, 1.05, 38.5), 23) { portrait = true }.To(-4, 1.3, 33.2, 6),
        new Camera("Cheer_3B", "On third", new(-12.4, 1.3, 16.8), new(-19.1, 1.05, 19.4), 23) { portrait = true }.To(-13.8, 1.3, 15.4, 6),
        new Camera("Dugout_Home", "Home dugout", new(19.3, 1.5, 2.6), new(17.6, 1.1, -4.6), 25).To(24.4, 1.5, 7.6, 9, new(23.4, 1.1, 0.9)),
        new Camera("Dugout_Away", "Visitors' dugout", new(-16, 1.5, -0.7), new(-23.2, 1.1, 1), 25).To(-11, 1.5, -5.8, 9, new(-17.7, 1.1, -4.8)),
        new Camera("Huddle", "Huddle", new(1.6, 1.4, 3.6), new(0, 1.25, 12), 26).To(-1, 1.5, 4.6, 5),
        new Camera("Huddle_High", "Huddle from above", new(-4.4, 3.6, 3.4), new(0, 1.1, 12.4), 27).To(-1.4, 3, 3.4, 5),
        new Camera("Plate_Party", "Round the plate", new(2, 1.6, 8.6), new(0, 1.25, 0), 28).To(-0.6, 1.9, 7.8, 6),

        // The field and the stadium.
        new("Field_Infield", "Infield", new(0, 7, -12), new(0, 0, 24), 44) { near = 1 },
        new Camera("Field_Defense", "Fielders", new(-9, 16, -24), new(0, 0, 50), 46) { near = 5 }.To(5, 9, -15, 14, new(0, 1, 50)),
        new Camera("Stadium_Air", "From above", new(22, 44, -38), new(-5, 0, 62), 56) { near = 10 }.To(-6, 38, -32, 7, new(0, 0, 62)),
        new Camera("Stadium_Left", "Left field", new(-52, 16, 72), new(0, 5, 10), 38) { near = 5 }.To(-26, 11, 70, 9),
        new Camera("Stadium_Right", "Right field", new(52, 16, 72), new(0, 5, 10), 38) { near = 5 }.To(26, 11, 70, 9),
        new Camera("Stadium_Board", "Scoreboard", new(0, 7, 30), new(0, 15, 130), 32) { near = 5 }.To(0, 9, 50, 6),
    ];

    /// <summary>How the camera goes with a batted ball, from one that comes down 25 m away to one at the fence: it moves to the other side, rises, steps back and takes a longer lens.</summary>
    static readonly Sheet<HitCameraMovementDataType> follow = new()
    {
        { Distance_Lerp_Min, 25 }, // m from the plate to where the ball comes down: the nearest
        { Distance_Lerp_Max, 100 }, // the farthest
        // The way of the camera in metres, for the nearest and the farthest ball: to the other side, up, back.
        { Cam_Move_X_Min_Dist, 1.5 },
        { Cam_Move_X_Max_Dist, 6 },
        { Cam_Move_Y_Min_Dist, 11 },
        { Cam_Move_Y_Max_Dist, 14 },
        { Cam_Move_Z_Min_Dist, -22 },
        { Cam_Move_Z_Max_Dist, -27 },
        { Cam_Fov_Min_Dist, 14 }, // degrees of the lens
        { Cam_Fov_Max_Dist, 5 },
        // For the camera's way, its aim and its lens: the share of the ball's time in the air, the least seconds, and the delay.
        { Cam_Move_Time_Rate, 0.8 },
        { Cam_Move_Time_Min, 1 },
        { Cam_Move_Time_Delay, 0.1 },
        { Cam_Follow_Time_Rate, 0.6 },
        { Cam_Follow_Time_Min, 0.8 },
        { Cam_Follow_Time_Delay, 0 },
        { Cam_Fov_Time_Rate, 0.7 },
        { Cam_Fov_Time_Min, 1 },
        { Cam_Fov_Time_Delay, 0.2 },
    };

    public static bool Exists(string type) => all.Any(camera => camera.type == type);

    public override void Write(Output output)
    {
        var table = output.Table("CameraData");
        table.Row(version);
        for (int i = 0; i < all.Length; i++) all[i].Write(table, i + 1);

        output.Text("Camera.xml", $"<!-- Written by tools/Match/Cameras.cs. -->\n<Clips>\n{string.Concat(all.Where(one => one.move != null).Select(one => one.Clip(one.move!.Value)))}</Clips>\n");
        follow.WriteLines(output, "HitCameraMovement");

        table = output.Table("CameraData_DOF");
        table.Row(version);
        for (int i = 0; i < all.Length; i++)
            if (all[i] is { portrait: true } camera) table.Row(i + 1, camera.type, CameraData.DOF.FocusType.Position.ToString(), camera.look.cells, Math.Round(camera.at.Far(camera.look), 2), 2.8, 85);
    }
}
