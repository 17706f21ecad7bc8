using static HitCameraMovementDataType;

namespace Tools;

/// <summary>The cameras of a match, by what they look at. Metres: home plate is the origin, first base lies to the right, the mound is 18.44 away.</summary>
sealed class Cameras : Topic
{
    const string version = "Ver.20191206";

    /// <summary>Faces: a right-handed batter stands left of the plate and looks across it, a pitcher looks home.</summary>
    static readonly Point batter = new(-0.75, 1.45, 0), pitcher = new(0, 1.85, 18.44), catcher = new(0, 0.9, -1.8), chest = new(0, 0.2, 0);

    readonly record struct Point(double x, double y, double z)
    {
        public object[] cells => [x, y, z];
        public double Far(Point to) => Math.Sqrt((to.x - x) * (to.x - x) + (to.y - y) * (to.y - y) + (to.z - z) * (to.z - z));
    }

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

        /// <summary>The same from the other side of the middle, for left-handed players.</summary>
        public Camera Mirrored(string type) => this with { type = type, at = at with { x = -at.x }, look = look with { x = -look.x } };

        public void Write(CsvTable table, int number)
        {
            double dx = look.x - at.x, dz = look.z - at.z;
            double down = Math.Atan2(at.y - look.y, Math.Sqrt(dx * dx + dz * dz)), around = Math.Atan2(dx, dz);
            table.Row(number, name, action.ToString(), type, at.cells, Degrees(down), Degrees(around), 0, view, near, 600, names ? "True" : "False", hidesCatcher ? "False" : "True", "-", offset.cells, damping, 80);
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
        new("AutoPlayCamera_01", "Centre field", new(-12, 9, 112), new(-0.2, 1, 8), 4.5) { names = true, near = 5 },
        new("AutoPlayCamera_02", "Press box", new(0, 11, -22), new(0, 0.5, 13), 30) { names = true, near = 5 },
        new("AutoPlayCamera_03", "Third base", new(-28, 4, 8.5), new(0, 1.8, 8.7), 28) { names = true, near = 1 },
        new("AutoPlayCamera_04", "First base", new(28, 4, 8.5), new(0, 1.8, 8.7), 28) { names = true, near = 1 },
        new("Pitcher_ZoomInCam_L", "To the pitcher", new(1.1, 2.7, 25.5), new(0, 1, 0), 20),
        new("Pitcher_ZoomInCam_R", "To the pitcher", new(-1.1, 2.7, 25.5), new(0, 1, 0), 20),

        // During a play. From the press box a 30 m wide part of the field fills the picture; far flies are followed with a longer lens.
        new("TraceCamera_01", "Batted ball", new(0, 11, -22), new(0, 1, 3), 30) { action = CameraActionType.TraceHit, names = true, near = 5 },
        new("TraceCamera_02", "Home run", new(0, 6, -14), new(0, 12, 90), 44) { action = CameraActionType.TraceHomerun, near = 3 },
        new("Wild_Pitch_Defense", "Wild pitch", new(0, 9, 24), new(0, 1, -4), 34) { action = CameraActionType.WildPitch, names = true, near = 1 },
        new("Steal_Defense", "Steal", new(0, 9, -18), new(0, 0.9, 20), 20) { action = CameraActionType.StealDefense, names = true, near = 3 },
        new("NotOut_Defense", "Dropped third strike", new(0, 12, -18), new(0, 1, 1), 40) { action = CameraActionType.NotOut, names = true, near = 3 },
        // It comes to stand behind the umpire, whom the near plane cuts away.
        .. Both("BatterLink", new("", "Behind the swing", new(-2.5, 1.5, -4.5), new(0, 6, 60), 62) { action = CameraActionType.BatterLink, near = 2.45, offset = new(0, -3, 0) }),

        // Faces.
        .. Both("Batter_Close", new("", "Batter", new(3.6, 1.35, 2.2), batter, 24) { portrait = true }),
        .. Both("Batter_Low", new("", "Batter from below", new(1.6, 0.5, 3.2), batter, 38) { portrait = true }),
        // From up the first-base line, so that he comes towards it.
        new("Batter_Walk_R", "To first", new(6.5, 1.4, 9), new(0.1, 1.05, 0.8), 18), new("Batter_Walk_L", "To first", new(8, 1.4, 9), new(1.6, 1.05, 0.8), 18),
        // He waits in the same circle, whichever hand he bats with.
        new("Batter_Deck_R", "On deck", new(0.9, 1.4, -3.6), new(-3.4, 1.05, -8.6), 24) { portrait = true },
        new("Batter_Deck_L", "On deck", new(-6.2, 1.4, -2.6), new(-3.4, 1.05, -8.6), 24) { portrait = true },
        .. Both("Pitcher_Close", new("", "Pitcher", new(1.6, 1.8, 12.6), pitcher, 24) { portrait = true }),
        .. Both("Pitcher_Low", new("", "Pitcher from below", new(-1.8, 0.6, 14.4), pitcher, 36) { portrait = true }),
        new("Catcher_Close", "Catcher", new(0.8, 1.2, 4), catcher, 22) { portrait = true },
        new("Player_Close", "Followed", new(0, 3.5, 15), new(0, 1, 30), 14) { action = CameraActionType.TraceTarget, offset = chest, damping = 8 },

        // Runners at the bases and round them.
        new("Base_1B", "First base", new(12, 2.2, 27), new(19.1, 0.9, 19.4), 34) { names = true },
        new("Base_2B", "Second base", new(-4, 4, 57), new(1.2, 0.8, 38), 20) { names = true },
        new("Base_3B", "Third base", new(-12, 2.2, 27), new(-19.1, 0.9, 19.4), 34) { names = true },
        new("Home_Plate", "Home plate", new(5.5, 2.4, 6.5), new(-0.4, 0.8, 0), 36) { names = true },
        new("Runner_1B", "Round first", new(6, 2, 19), new(19.1, 1.2, 19.4), 22) { action = CameraActionType.TraceTarget, offset = chest },
        new("Runner_2B", "Round second", new(-4, 2, 23), new(0, 1.2, 38.5), 22) { action = CameraActionType.TraceTarget, offset = chest },
        new("Runner_3B", "Round third", new(-6, 2, 10), new(-19.1, 1.2, 19.4), 26) { action = CameraActionType.TraceTarget, offset = chest },
        new("Runner_Home", "Home", new(3, 1.8, 8), new(-7, 1.2, 7), 28) { action = CameraActionType.TraceTarget, offset = chest },

        // Those who celebrate, in front of the mound and round the plate.
        new("Huddle", "Huddle", new(0.6, 1.5, 3), new(0, 1.3, 12), 30),
        new("Huddle_High", "Huddle from above", new(-4, 4.5, 3), new(0, 1.1, 12.4), 30),
        new("Plate_Party", "Round the plate", new(1, 1.7, 9), new(0, 1.3, 0), 30),

        // The field and the stadium.
        new("Field_Infield", "Infield", new(0, 7, -12), new(0, 0, 24), 44) { near = 1 },
        new("Field_Defense", "Fielders", new(0, 16, -26), new(0, 0, 50), 46) { near = 5 },
        new("Stadium_Air", "From above", new(8, 42, -41), new(-5, 0, 62), 56) { near = 10 },
        new("Stadium_Left", "Left field", new(-60, 26, 70), new(0, 2, 12), 42) { near = 5 },
        new("Stadium_Right", "Right field", new(60, 26, 70), new(0, 2, 12), 42) { near = 5 },
        new("Stadium_Board", "Scoreboard", new(0, 9, 10), new(0, 16, 130), 30) { near = 5 },
    ];

    /// <summary>How the camera goes with a batted ball, from one that comes down 25 m away to one at the fence: it moves to the other side, rises, steps back and takes a longer lens.</summary>
    static readonly Sheet<HitCameraMovementDataType> follow = new()
    {
        { Distance_Lerp_Min, Distance_Lerp_Max, 25, 110 },
        { Cam_Move_X_Min_Dist, Cam_Move_Z_Max_Dist, 1.5, 6, 11, 14, -22, -27 }, { Cam_Fov_Min_Dist, Cam_Fov_Max_Dist, 15, 6.5 },
        // Shares of the ball's time in the air, at least so many seconds, and how much later.
        { Cam_Move_Time_Rate, Cam_Move_Time_Delay, 0.8, 1, 0.1 }, { Cam_Follow_Time_Rate, Cam_Follow_Time_Delay, 0.6, 0.8, 0 }, { Cam_Fov_Time_Rate, Cam_Fov_Time_Delay, 0.7, 1, 0.2 },
    };

    public static bool Exists(string type) => all.Any(camera => camera.type == type);

    public override void Write(Output output)
    {
        var table = output.Table("CameraData");
        table.Row(version);
        for (int i = 0; i < all.Length; i++) all[i].Write(table, i + 1);

        follow.WriteLines(output, "HitCameraMovement");

        table = output.Table("CameraData_DOF");
        table.Row(version);
        for (int i = 0; i < all.Length; i++)
            if (all[i] is { portrait: true } camera) table.Row(i + 1, camera.type, CameraData.DOF.FocusType.Position.ToString(), camera.look.cells, Math.Round(camera.at.Far(camera.look), 2), 2.8, 85);
    }
}
