using Tarq.Mechanism;
using static Tarq.Mechanism.THROW_CONDITION_THROW_TYPE;
using Ask = Tarq.Mechanism.THROW_CONDITION_TYPE;
using Catch = Tarq.Mechanism.THROW_CATCH_CONDITION_TYPE;
using Tag = Tarq.Mechanism.TAG_CAST_CONDITION_TYPE;

namespace Tools;

/// <summary>The motions of throws, of those who catch them, and of tags, and which of them suits a play.</summary>
sealed class ThrowMotions : Topic
{
    static void Write<E>(CsvTable table, int index, object[] head, (E ask, int value)[] conditions) where E : struct, Enum =>
        table.Row(index, head, conditions.Length, conditions.Select(c => new object[] { c.ask.ToString(), c.value }));

    /// <summary>
    /// Seconds until the ball leaves the hand, and until the thrower is free again. Before he throws, the play reckons with 0.4 s for infielders,
    /// 0.7 for outfielders, 0.5 for tosses, and 1, 1.367 and 1.87 for the easy throws to first.
    /// </summary>
    sealed record Throw(int id, string name, double time, double after, bool glove = false);

    const int pitcherRounds = 50001;

    /// <summary>The ways to take the ball at second in a double play.</summary>
    const int turnAcross = 311,
        turnBehind = 312;

    static readonly Throw[] throws =
    [
        new(1, "infield", 0.4, 0.7), new(2, "infield_step", 0.4, 0.7), new(3, "outfield", 0.7, 1), new(4, "outfield_hop", 0.95, 1), new(5, "sidearm", 0.35, 0.7),
        new(11, "toss", 0.5, 0.5), new(12, "toss_backhand", 0.5, 0.5), new(13, "toss_glove", 0.5, 0.5, true),
        new(21, "pickoff_right_1b", 0.45, 0.8), new(22, "pickoff_right_2b", 0.6, 0.8), new(23, "pickoff_right_3b", 0.5, 0.8),
        new(24, "pickoff_left_1b", 0.5, 0.8), new(25, "pickoff_left_2b", 0.6, 0.8), new(26, "pickoff_left_3b", 0.45, 0.8),
        new(31, "catcher_steal", 0.4, 0.8), new(32, "catcher_block_left", 0.5, 0.8), new(33, "catcher_block_right", 0.5, 0.8),
        new(41, "from_ground", 0.45, 1), new(42, "toss_from_ground", 0.5, 0.9),
        new(51, "easy_step", 1.87, 0.7), new(52, "easy", 1, 0.7), new(53, "easy_pitcher", 1.367, 0.7),
        new(61, "running", 0.4, 0.9), new(62, "jump", 0.4, 1), new(63, "bare_hand", 0.4, 0.9), new(64, "bare_hand_toss", 0.5, 0.7), new(65, "outfield_running", 0.7, 1.1),
        // The ball goes round the infield, or in from the outfield, after a play: nobody hurries.
        .. Enumerable.Range(pitcherRounds, 9).Concat(Enumerable.Range(50101, 19)).Select(id => new Throw(id, $"rounding_{id % 1000}", id < 50100 ? 0.45 + id % 3 * 0.1 : 0.7 + id % 3 * 0.1, 1)),
    ];

    /// <summary>A motion, the same with one more step, and when it is played. A throw that is none of these kinds asks for none of them.</summary>
    static readonly (int motion, int step, (Ask, int)[] conditions)[] throwing =
    [
        (24, 24, [Kind(Hold_LeftPitcher), (Ask.Base1, 1)]), (25, 25, [Kind(Hold_LeftPitcher), (Ask.Base2, 1)]), (26, 26, [Kind(Hold_LeftPitcher)]),
        (21, 21, [Kind(Hold_RightPitcher), (Ask.Base1, 1)]), (22, 22, [Kind(Hold_RightPitcher), (Ask.Base2, 1)]), (23, 23, [Kind(Hold_RightPitcher)]),
        (31, 31, [Kind(Catcher_Steal)]), (32, 32, [Kind(Catcher_NotOut_L)]), (33, 33, [Kind(Catcher_NotOut_R)]),
        (51, 51, [Kind(Easy_TO_1B_3B_SS)]), (53, 53, [Kind(Easy_TO_1B_P_2B)]), (52, 52, [Kind(Easy_TO_1B_Common)]),
        // Without setting his feet he throws ahead and to the side of his glove; the other way he must jump and turn, which nobody does from afar.
        (42, 42, [Kind(Diving_Toss), (Ask.DistMax, 12)]), (41, 41, [Kind(Diving_Throw), (Ask.DistMax, 35)]),
        (64, 64, [Kind(Hand_Toss), (Ask.DistMax, 12)]), (63, 63, [Kind(Hand_Throw), (Ask.DistMax, 40)]),
        (61, 61, [Kind(Run_Throw), (Ask.DistMax, 40), (Ask.IsLeftHand, 0), (Ask.MinAngle, -30), (Ask.MaxAngle, 110)]),
        (61, 61, [Kind(Run_Throw), (Ask.DistMax, 40), (Ask.IsLeftHand, 1), (Ask.MinAngle, -110), (Ask.MaxAngle, 30)]),
        (62, 62, [Kind(Run_Throw), (Ask.DistMax, 30)]),
        (65, 65, [Kind(Outfielder_Delay_Cancel), (Ask.MinAngle, -60), (Ask.MaxAngle, 60)]),
        (13, 13, [Kind(Toss), (Ask.DistMax, 7), (Ask.Random, 9)]), (12, 12, [Kind(Toss), (Ask.BackHand, 1)]), (11, 11, [Kind(Toss)]),
        // Who turns a double play has no time for another step.
        (5, 2, [Kind(Normal), (Ask.InFielder, 1), (Ask.DistMax, 20)]), (1, 1, [Kind(Normal), (Ask.ThrowCatchType, turnAcross)]), (1, 1, [Kind(Normal), (Ask.ThrowCatchType, turnBehind)]),
        (1, 2, [Kind(Normal), (Ask.InFielder, 1)]), (3, 4, [Kind(Normal)]),
    ];

    static (Ask, int) Kind(THROW_CONDITION_THROW_TYPE kind) => (Ask.ThrowType, (int)kind);

    /// <summary>Seconds from the start of the motion to the catch, from there until he can throw, and until he stands ready.</summary>
    sealed record Receipt(int id, string name, double catches, double throws = 0.3, double ends = 0.9, bool hand = false, bool toMound = false);

    /// <summary>Close plays at home: short and long throws, in three ways each.</summary>
    const int closePlay = 400;

    static readonly Receipt[] receipts =
    [
        new(1, "stand", 0.3), new(2, "stand_two_hands", 0.3),
        // On the way to the base: the ball from behind, from ahead, from either side.
        new(101, "run_back", 0.4), new(102, "run_front", 0.35), new(103, "run_forehand", 0.35), new(104, "run_backhand", 0.4), new(105, "run_over_shoulder", 0.4),
        new(201, "tag_forehand", 0.3, 0.2), new(202, "tag_front", 0.3, 0.2), new(203, "tag_backhand", 0.35, 0.25), new(204, "tag_low", 0.35, 0.25),
        new(301, "base_stretch", 0.45, 0.6, 1.2), new(302, "base_foot", 0.35, 0.4, 1), new(303, "base_stretch_back", 0.45, 0.6, 1.2), new(304, "base_easy", 0.35, 0.5, 1.1, false, true),
        // The turn of a double play is the quickest there is.
        new(turnAcross, "turn_across", 0.3, 0.1, 0.8, true), new(turnBehind, "turn_behind", 0.3, 0.1, 0.8, true), new(321, "relay", 0.35, 0.1, 0.8), new(331, "toss", 0.25, 0.15, 0.8, true),
        .. Enumerable.Range(1, 6).Select(i => new Receipt(closePlay + i, $"home_{(i > 3 ? "long" : "short")}_{(i - 1) % 3 + 1}", 0.35, 0.2, 1.5)),
        new(1001, "rounding", 0.35, 0.5, 1), new(2001, "miss", 0.4, 0.8, 1.2), new(2002, "miss_1b", 0.45, 0.9, 1.4),
    ];

    /// <summary>Among those that hold, the lowest priority wins; equal ones take turns by chance.</summary>
    static readonly (int motion, int priority, (Catch, int)[] conditions)[] receiving =
    [
        .. Enumerable.Range(1, 6).Select(i => (closePlay + i, 10, new[] { (Catch.BangBangPlayAtHome, i) })),
        (105, 20, [(Catch.RunCatch, 1), (Catch.BackBackHand, 1)]), (102, 30, [(Catch.RunCatch, 1), (Catch.WideFront, 1)]),
        (103, 40, [(Catch.RunCatch, 1), (Catch.ForeHand, 1)]), (104, 40, [(Catch.RunCatch, 1), (Catch.BackHand, 1)]), (101, 50, [(Catch.RunCatch, 1)]),
        (321, 60, [(Catch.Relay, 1)]),
        (204, 70, [(Catch.TagReadyCatch, 1), (Catch.HeightMax, 50)]),
        (201, 80, [(Catch.TagReadyCatch, 1), (Catch.ForeHand, 1)]), (203, 80, [(Catch.TagReadyCatch, 1), (Catch.BackHand, 1)]), (202, 90, [(Catch.TagReadyCatch, 1)]),
        (turnAcross, 100, [(Catch.DoublePlay2B, 1), (Catch.Base1Front, 1)]), (turnBehind, 110, [(Catch.DoublePlay2B, 1)]),
        (331, 120, [(Catch.TossCatch, 1)]),
        // At first he stretches when the runner is within half a second of the ball.
        (303, 130, [(Catch.Base, 1), (Catch.OnBaseCatch, 1), (Catch.OriginalFeetBackCatch, 1), (Catch.RunnerReachRemainTimeMax, 500)]),
        (301, 140, [(Catch.Base, 1), (Catch.OnBaseCatch, 1), (Catch.RunnerReachRemainTimeMax, 500)]),
        (304, 150, [(Catch.Base, 1), (Catch.OnlyBatter1B, 1)]), (302, 160, [(Catch.OnBaseCatch, 1)]),
        (1, 1000, []), (2, 1000, []),
    ];

    /// <summary>Seconds until the tag is ready and until the glove is down. The play reckons with 0.45 for both and the reach of the arm, 0.35.</summary>
    sealed record Touch(int id, string name, double ends = 0, bool whole = false);

    static readonly Touch[] tags =
    [
        new(1, "tag"), new(100, "forehand"), new(101, "forehand_high"), new(200, "front"), new(201, "front_high"), new(300, "backhand"), new(301, "backhand_high"),
        new(1001, "pickoff_1b"), new(1002, "pickoff_2b"), new(1003, "pickoff_3b"),
        .. receipts.Where(receipt => receipt.id / 100 == closePlay / 100).Select(receipt => new Touch(3000 + receipt.id - closePlay, receipt.name, 1.2, true)),
    ];

    /// <summary>From this height, in centimetres, the glove has a way to go down.</summary>
    const int high = 120;

    static readonly (int motion, (Tag, int)[] conditions)[] tagging =
    [
        .. Enumerable.Range(1, 6).Select(i => (3000 + i, new[] { (Tag.HomeBase, 1), (Tag.ThrowCatchMotion, closePlay + i) })), (3001, [(Tag.HomeBase, 1)]),
        (1001, [(Tag.Hold1B, 1)]), (1002, [(Tag.Hold2B, 1)]), (1003, [(Tag.Hold3B, 1)]),
        (101, [(Tag.ForeHand, 1), (Tag.HeightMin, high)]), (100, [(Tag.ForeHand, 1)]), (301, [(Tag.BackHand, 1), (Tag.HeightMin, high)]), (300, [(Tag.BackHand, 1)]),
        (201, [(Tag.Front, 1), (Tag.HeightMin, high)]), (200, []),
    ];

    public override void Write(Output output)
    {
        // He turns towards his target until 0.2 s before the ball leaves his hand.
        var info = output.Table("DThrowMotionInfo", 10);
        foreach (var one in throws) info.Row(one.id, one.name, one.time, one.after, 0, 1, 0, -1, true, one.glove);
        var rules = output.Table("DThrowMotionCondition");
        for (int i = 0; i < throwing.Length; i++) Write(rules, i + 1, [throwing[i].motion, throwing[i].step], throwing[i].conditions);

        info = output.Table("DThrowCatchMotionInfo", 12);
        foreach (var one in receipts) info.Row(one.id, one.name, one.catches, one.throws, one.ends, one.hand, 0, 0, 0, 0, 0, one.toMound);
        rules = output.Table("DThrowCatchMotionCondition");
        for (int i = 0; i < receiving.Length; i++) Write(rules, i + 1, [receiving[i].motion, receiving[i].priority], receiving[i].conditions);

        info = output.Table("DTagCastMotionInfo", 6);
        foreach (var one in tags) info.Row(one.id, one.name, 0.1, 0, one.ends, one.whole);
        rules = output.Table("DTagCastMotionCondition");
        for (int i = 0; i < tagging.Length; i++) Write(rules, i + 1, [tagging[i].motion], tagging[i].conditions);
    }
}
