using Tarq.Mechanism;
using static Tarq.Mechanism.HIT_CATCH_CONDITION_TYPE;
using static Tarq.Mechanism.HIT_CATCH_MOVE_TYPE;

namespace Tools;

/// <summary>The motions in which fielders catch batted balls, and which of them suits a ball. The play itself asks for some by number.</summary>
sealed class CatchMotions : Topic
{
    /// <summary>How he faces the plate again: at once, as he catches, or not by himself; after a dive he looks the way he ran.</summary>
    const CatchTurn stays = CatchTurn.None, turns = CatchTurn.ToPlateAtOnce, turnsSlowly = CatchTurn.ToPlate, looksAhead = CatchTurn.WhereHeRuns;

    /// <summary>
    /// Seconds from the start of the motion to the catch, from there until he can throw, and until he stands ready again. With the throwing
    /// motion itself, a routine grounder leaves the hand 0.75 s after the catch, a fly 1.2 s after it.
    /// </summary>
    sealed record Motion(int id, string name, double catches, double throws, double ends, CatchTurn turn)
    {
        /// <summary>After the catch he stands upright, 2 after a fly, or on the ground, 3.</summary>
        public int end = 1;
        /// <summary>Metres that his feet stay short of the ball, and from where he takes the last step.</summary>
        public double reach = 0.4, step;
        /// <summary>The side on which he reaches out: 1 with the forehand, -1 with the backhand.</summary>
        public int side;
        /// <summary>On the run he can throw without setting his feet.</summary>
        public bool runs, dives, bare, toMound;
        public HIT_CATCH_MOVE_TYPE move = AT_BALL_REACH_TIME;

        /// <summary>A run to the ball counts the depth twice, toward the plate and along the run, so it is half the reach.</summary>
        double Depth => move == AT_BALL_REACH_TIME && side == 0 ? -reach / 2 : 0;

        public void Write(CsvTable table) => table.Row(id, name, catches, throws, ends, end == 1 ? 0 : 1, (int)move, dives ? 2 : runs ? 1 : 0, (int)turn, end,
            0, 0, side == 0 ? 0 : -side * reach, Depth, -(step > 0 ? step : reach), toMound, 0, bare, dives);
    }

    static readonly Motion[] motions =
    [
        new(1, "catch", 0.4, 0.5, 1, turns),

        // Ground balls: in front of the body, beside it, on the run, with the bare hand.
        new(101, "ground_front", 0.4, 0.35, 1, turns) { step = 1 },
        new(102, "waist_front", 0.35, 0.3, 0.9, turns) { step = 0.8 },
        new(103, "head_front", 0.35, 0.35, 0.9, turns) { step = 0.8 },
        new(104, "ground_catcher", 0.35, 0.45, 1, turns),
        new(105, "ground_pitcher", 0.3, 0.55, 1, turns),
        new(111, "ground_forehand", 0.4, 0.4, 1.1, turnsSlowly) { reach = 0.6, step = 1.4, side = 1 },
        new(112, "ground_charge", 0.35, 0.35, 1, stays) { runs = true, reach = 0.5, step = 1.4 },
        new(113, "ground_backhand", 0.4, 0.5, 1.2, turnsSlowly) { reach = 0.6, step = 1.4, side = -1 },
        new(114, "ground_forehand_run", 0.4, 0.5, 1.2, stays) { runs = true, reach = 0.9, step = 1.6, side = 1 },
        new(115, "ground_backhand_run", 0.4, 0.6, 1.3, stays) { runs = true, reach = 1, step = 1.6, side = -1 },
        new(116, "ground_bare_hand", 0.35, 0.2, 1, stays) { bare = true, reach = 0.4, step = 1.2 },
        new(121, "waist_forehand", 0.35, 0.35, 1, turns) { reach = 0.5, step = 1.2, side = 1 },
        new(122, "waist_backhand", 0.35, 0.45, 1, turns) { reach = 0.5, step = 1.2, side = -1 },
        new(123, "jump", 0.4, 0.7, 1.2, turns) { step = 0.8 },

        // Outfielders: a knee on the ground when nobody runs, a scoop on the run when somebody does, the hop at the chest.
        new(131, "outfield_knee", 0.5, 0.8, 1.3, turns) { step = 1, toMound = true },
        new(132, "outfield_scoop", 0.35, 0.45, 1, stays) { runs = true, reach = 0.5, step = 1.5 },
        new(133, "outfield_hop", 0.4, 0.5, 1, turns) { step = 1 },

        // Flies on the run.
        new(141, "fly_shoestring", 0.35, 0.7, 1.3, stays) { end = 2, runs = true, reach = 0.9, step = 1.6 },
        new(142, "fly_run", 0.35, 0.6, 1.2, stays) { end = 2, runs = true, reach = 0.5, step = 1.5 },
        new(143, "fly_over_shoulder", 0.4, 0.8, 1.4, stays) { end = 2, reach = 0.3, step = 1.5 },

        // At full stretch: his glove is well ahead of his hips. Slides are heard.
        new(2001, "dive_front", 0.45, 1.1, 1.9, looksAhead) { end = 3, dives = true, reach = 1.3 },
        new(2002, "slide_forehand", 0.45, 0.9, 1.7, looksAhead) { end = 3, dives = true, reach = 0.65, side = 1 },
        new(2003, "slide_backhand", 0.45, 1, 1.8, looksAhead) { end = 3, dives = true, reach = 0.65, side = -1 },
        new(2004, "dive_forehand", 0.45, 1.1, 1.9, looksAhead) { end = 3, dives = true, reach = 1.3, side = 1 },
        new(2005, "dive_backhand", 0.45, 1.2, 2, looksAhead) { end = 3, dives = true, reach = 1.3, side = -1 },

        // Line drives leave time for a step at most: to the glove's side, across the body, straight at him.
        .. Liners(3000, "forehand"), .. Liners(3003, "backhand"), .. Liners(3010, "middle"),
        new(3020, "liner_jump", 0.4, 0.7, 1.2, stays) { end = 2, move = LINEDRIVE_MOVE, reach = 0.5 },
        new(3031, "liner_dive_forehand", 0.45, 1.1, 1.9, stays) { end = 3, dives = true, move = LINEDRIVE_DIVING_MOVE, reach = 1.3 },
        new(3032, "liner_dive_backhand", 0.45, 1.2, 2, stays) { end = 3, dives = true, move = LINEDRIVE_DIVING_MOVE, reach = 1.3 },

        // High flies: he waits for them.
        new(4001, "fly_two_hands", 0.5, 0.5, 1.2, stays) { end = 2, toMound = true, move = FLY_ARRIVE_AND_WAIT },
        new(4002, "fly_one_hand", 0.5, 0.55, 1.2, stays) { end = 2, toMound = true, move = FLY_ARRIVE_AND_WAIT },
        new(4003, "fly_basket", 0.5, 0.6, 1.3, stays) { end = 2, toMound = true, move = FLY_ARRIVE_AND_WAIT },
        new(4004, "fly_step_in", 0.5, 0.35, 1.1, stays) { end = 2, move = FLY_ARRIVE_AND_WAIT },
        new(4005, "fly_catcher", 0.5, 0.6, 1.3, stays) { end = 2, toMound = true, move = FLY_ARRIVE_AND_WAIT },

        // Loose balls: chased after a miss, picked up after a fumble in front, behind and beside him.
        new(10110, "loose_chase", 0.35, 0.5, 1.1, turns) { reach = 0.5 },
        new(20000, "loose_catcher", 0.35, 0.45, 1.1, turns) { reach = 0.5 },
        new(20010, "loose_front", 0.4, 0.4, 1, turns),
        new(20011, "loose_back", 0.6, 0.5, 1.2, turns),
        new(20012, "loose_forehand", 0.45, 0.45, 1.1, turns),
        new(20013, "loose_backhand", 0.45, 0.5, 1.1, turns),

        // At the wall: catches to either side and the same ones missed; over the foul fence they reach further with each level.
        new(30001, "wall_left", 0.5, 1, 1.8, stays) { end = 2, move = FENCE_HIT_MOVE, step = 1.2 },
        new(30002, "wall_right", 0.5, 1, 1.8, stays) { end = 2, move = FENCE_HIT_MOVE, step = 1.2 },
        new(30011, "wall_left_miss", 0.5, 1.2, 2, stays) { end = 3, move = FENCE_HIT_MOVE, step = 1.2 },
        new(30012, "wall_right_miss", 0.5, 1.2, 2, stays) { end = 3, move = FENCE_HIT_MOVE, step = 1.2 },
        .. Enumerable.Range(0, 6).Select(i => new Motion(30201 + i + (i > 3 ? 2 : 0), $"stands_{(i % 2 == 0 ? "left" : "right")}_{i / 2 + 1}", 0.5, 1 + i / 2 * 0.2, 1.8, stays) { end = 2, move = FENCE_HIT_MOVE, step = 1 }),
        new(30205, "stands_left_miss", 0.5, 1.2, 2, stays) { end = 3, move = FENCE_HIT_MOVE, step = 1 },
        new(30206, "stands_right_miss", 0.5, 1.2, 2, stays) { end = 3, move = FENCE_HIT_MOVE, step = 1 },

        // Dives that miss.
        new(90011, "dive_front_miss", 0.45, 1.3, 2.1, looksAhead) { end = 3, dives = true, reach = 1.3 },
        new(90012, "dive_forehand_miss", 0.45, 1.3, 2.1, looksAhead) { end = 3, dives = true, reach = 1.3, side = 1 },
        new(90013, "dive_backhand_miss", 0.45, 1.3, 2.1, looksAhead) { end = 3, dives = true, reach = 1.3, side = -1 },
    ];

    static IEnumerable<Motion> Liners(int first, string side)
    {
        var (move, reach) = side == "middle" ? (LINEDRIVE_NO_MOVE, 0) : (LINEDRIVE_MOVE, 0.8);
        foreach (var (name, i) in new[] { "head", "waist", "low" }.Select((name, i) => (name, i)))
            yield return new(first + i, $"liner_{side}_{name}", 0.45, 0.4, 1.1, stays) { end = 2, move = move, reach = reach };
    }

    const HIT_CATCH_CONDITION_TYPE chance = HIT_CATCH_CONDITION_TYPE.Random;

    readonly record struct Rule(int motion, params (HIT_CATCH_CONDITION_TYPE, int)[] conditions);

    // Kilometres an hour, metres, centimetres. The first rule that holds is taken; for high flies one of them at random.

    static readonly Rule[] highFlies =
    [
        new(4005, (IsCatcher, 1)), new(4004, (IsCatcher, 0), (IsEndMotionSituation, 0), (InFielder, 0)), new(4001, (IsCatcher, 0)),
        new(4002, (IsCatcher, 0), (IsEndMotionSituation, 1), (MinRemainTime, 1200)), new(4003, (IsCatcher, 0), (IsEndMotionSituation, 1), (MinRemainTime, 1500), (chance, 10)),
    ];

    /// <summary>Flies that he takes on the run: at his feet, at the chest, over the shoulder.</summary>
    static readonly Rule lowFly = new(141, (IsFly, 1)), middleFly = new(142, (IsFly, 1)), overShoulder = new(143, (IsFly, 1), (Back, 1), (DistMin, 4));

    static readonly Rule[] outfieldGround = [new(133, (IsOneBoundStopCatch, 1)), new(132, (InFielder, 0), (Outfielder_Defense_Hurry, 1)), new(131, (InFielder, 0))];

    static readonly Rule[] ground =
    [
        lowFly, .. outfieldGround, new(104, (IsCatcher, 1)), new(105, (IsPitcher, 1), (DistMax, 2)),
        // Slow rollers: he comes in for them; the slowest he takes with the bare hand.
        new(116, (Front, 1), (BallSpeedMax, 30), (DistMin, 6), (chance, 39)), new(112, (Front, 1), (BallSpeedMax, 70), (DistMin, 3)),
    ];

    static readonly Rule[] easyGround = [.. ground, new(111, (ForeHand, 1), (DistMin, 2)), new(113, (BackHand, 1), (DistMin, 2)), new(101)];
    static readonly Rule[] toughGround = [.. ground, new(114, (ForeHand, 1), (DistMin, 2)), new(115, (BackHand, 1), (DistMin, 2)), new(101)];
    static readonly Rule[] waist = [middleFly, new(133, (IsOneBoundStopCatch, 1)), new(121, (ForeHand, 1), (DistMin, 1)), new(122, (BackHand, 1), (DistMin, 1)), new(102)];
    static readonly Rule[] head = [new(123, (Jump, 1)), overShoulder, middleFly, new(133, (IsOneBoundStopCatch, 1)), new(103)];

    static readonly Rule[] dives =
    [
        // Outfielders slide for balls in front of them rather than dive; nobody dives for a ball that he just stands at.
        new(2002, (InFielder, 0), (ForeHand, 1), (chance, 49), (DistMin, 3)), new(2003, (InFielder, 0), (BackHand, 1), (chance, 49), (DistMin, 3)),
        new(2004, (ForeHand, 1), (DistMin, 2)), new(2005, (BackHand, 1), (DistMin, 2)), new(2001, (IsCatcher, 0), (DistMin, 3)),
    ];

    static readonly Rule[] liners =
    [
        new(3020, (Jump, 1)), .. Heights(LineDriveCenter, 3010), new(3031, (LineDriveDivingForeHand, 1)), new(3032, (LineDriveDivingBackHand, 1)),
        .. Heights(LineDriveForeHand, 3000), .. Heights(LineDriveBackHand, 3003), new(3011),
    ];

    static Rule[] Heights(HIT_CATCH_CONDITION_TYPE side, int first) => [new(first + 2, (side, 1), (BallHeightMax, 75)), new(first + 1, (side, 1), (BallHeightMax, 150)), new(first, (side, 1))];

    /// <summary>Which side the wall is on depends on the hand that wears the glove.</summary>
    static readonly Rule[] fence =
    [
        .. Enumerable.Range(1, 3).SelectMany(level => Sides(30199 + level * 2 + (level > 2 ? 2 : 0), (FoulFenceHit_Level, level))),
        new(141, (FenceHit, 1), (BallHeightMax, 75)), new(142, (FenceHit, 1), (BallHeightMax, 150)),
        .. Sides(30001, (FenceHit, 1)),
        new(102, (BallHeightMin, 75), (BallHeightMax, 150)), new(103, (BallHeightMin, 150)), new(132, (Outfielder_Defense_Hurry, 1)), new(101),
    ];

    /// <summary>The motion to one side and, by the next number, to the other.</summary>
    static IEnumerable<Rule> Sides(int first, (HIT_CATCH_CONDITION_TYPE, int) kind) =>
    [
        new(first, kind, (IsLeftHand, 1), (MinAngle, 0), (MaxAngle, 180)), new(first, kind, (IsLeftHand, 0), (MaxAngle, 0)), new(first + 1, kind),
    ];

    public override void Write(Output output)
    {
        var info = output.Table("DHitCatchMotionInfo", 19);
        foreach (var motion in motions) motion.Write(info);

        void Rules(string name, Rule[] rules)
        {
            var table = output.Table($"DHitCatchMotion_{name}");
            for (int i = 0; i < rules.Length; i++) table.Row(i + 1, rules[i].motion, rules[i].conditions.Length, rules[i].conditions.Select(c => new object[] { c.Item1.ToString(), c.Item2 }));
        }
        Rules("Easy_High_Fly", highFlies);
        Rules("Easy_Ground", easyGround);
        Rules("Easy_Waist", waist);
        Rules("Easy_Height", head);
        Rules("SafeFast_Ground", easyGround);
        Rules("SafeFast_Waist", waist);
        Rules("SafeFast_Height", head);
        Rules("Tough_Ground", toughGround);
        Rules("Tough_Waist", waist);
        Rules("Tough_Height", head);
        Rules("Dynamic_Ground", dives);
        Rules("Line_Drive", liners);
        Rules("Fence_Play", fence);
    }
}
