using static IngameDirectionInfo;
using static IngameDirectionType;

namespace Tools;

/// <summary>The cut scenes between pitches: which camera looks at whom, for how long, and what follows.</summary>
sealed class Directions : Topic
{
    /// <summary>Whom the camera looks at: a player by his role in the play, the one the match names, or the ball.</summary>
    const int nobody = 0, pitcher = 11, catcher = 12, batter = 13, runner = 14, fielder = 15, firstFielder = 102, lastBatter = 202, ball = 99;

    /// <summary>The mark that is the pitcher's own place.</summary>
    const string mound = "Mound";

    /// <summary>The code of the condition that asks whether the side at bat has won the game.</summary>
    const int battersWonCode = 32;

    /// <summary>The code of the condition that asks whether the home team is at bat.</summary>
    const int homeBatsCode = 10;

    /// <summary>One shot. Shots of one type are drawn by their chance in percent, which adds up to 100.</summary>
    readonly record struct Picture(IngameDirectionType type, string camera, int target, double seconds, IngameDirectionType next = None, int chance = 100, int situation = 0)
    {
        /// <summary>Who does what in it; everybody else goes on as he was.</summary>
        public Role[] cast { get; init; } = [];

        /// <summary>Nobody but the cast is on the field.</summary>
        public bool isAlone { get; init; }

        /// <summary>Only when the game is over, and the side at bat has won it or not.</summary>
        public bool? battersWon { get; init; }

        /// <summary>Only when the home team is at bat, or the visitors are.</summary>
        public bool? homeBats { get; init; }
    }

    /// <param name="motion">A take of the set Bodies/Scenes.</param>
    /// <param name="mark">The place in the park where he begins; empty leaves him where he is.</param>
    readonly record struct Role(int who, string motion, string mark = "", DirectionPlayerPartsType wears = DirectionPlayerPartsType.Default);

    static Role[] Trot(string mark, string motion = "trot_plain") => [new(lastBatter, motion, mark)];

    /// <summary>Eight who leap round a centre, each at his own pace.</summary>
    static Role[] Ring(string centre, int first, DirectionPlayerPartsType wears) =>
        [.. Enumerable.Range(0, 8).Select(i => new Role(first + i, $"leap_{i % 3 + 1}", $"{centre}_{i}", wears))];

    static Role[] Pairs(string motion) => [.. Enumerable.Range(0, 8).Select(i => new Role(firstFielder + i, motion, $"Pair_{i}"))];

    static Role[] FieldersHuddle(string motion = "leap_2") => [new(pitcher, motion, "Huddle"), .. Ring("Huddle", firstFielder, DirectionPlayerPartsType.Default)];

    static Role[] BattersParty(string centre, string motion = "leap_1") => [new(lastBatter, motion, centre), .. Ring(centre, lastBatter + 1, DirectionPlayerPartsType.Dugout)];

    static Picture Party(IngameDirectionType type, string camera, double seconds, IngameDirectionType next, Role[] cast) => new(type, camera, nobody, seconds, next) { cast = cast, isAlone = true };

    /// <summary>The same shot of the champions, whichever side they were on at the end.</summary>
    static Picture[] Champions(IngameDirectionType type, string camera, IngameDirectionType next, string motion) =>
    [
        Party(type, camera, 4, next, FieldersHuddle(motion)) with { battersWon = false }, Party(type, camera, 4, next, BattersParty("Huddle", motion)) with { battersWon = true },
    ];

    /// <summary>He who has homered walks along his team, which has come out of the dugout.</summary>
    static Picture Welcome(string side) => Party(Dugout_Homerun_Team_Ceremony, $"Dugout_{side}", 7, None,
    [
        new(lastBatter, "walk_the_line", $"Line_{side}", DirectionPlayerPartsType.GameEnd),
        .. Enumerable.Range(0, 8).Select(i => new Role(lastBatter + 1 + i, $"welcome_{i % 3 + 1}", $"Line_{side}_{i}", DirectionPlayerPartsType.Dugout)),
    ]) with { homeBats = side == "Home" };

    /// <summary>A substitute comes out of his own dugout.</summary>
    static Picture[] Entrance(IngameDirectionType type, int who) => [.. new[] { "Home", "Away" }.Select(side =>
        new Picture(type, $"Entrance_{side}", nobody, 3) { cast = [new(who, "jog_in", $"Entrance_{side}")], homeBats = (side == "Home") == (who == runner) })];

    /// <summary>The batter has dropped his bat.</summary>
    static IEnumerable<Picture> Unarmed(IEnumerable<Picture> shots) => shots.Select(one => one with { cast = [one.cast[0] with { wears = DirectionPlayerPartsType.GameEnd }] });

    /// <summary>Shots of both hands in which the target does something.</summary>
    static IEnumerable<Picture> Acted(string motion, Picture[] hands) => hands.Select(one => one with { cast = [new(one.target, motion + one.camera[^2..])] });

    /// <summary>For right-handed players and, with the mirrored camera, for left-handed ones.</summary>
    static Picture[] Hands(IngameDirectionType left, string camera, int target, double seconds, IngameDirectionType nextLeft = None, int chance = 100) =>
    [
        new(left, camera + "_L", target, seconds, nextLeft, chance), new(left + 1, camera + "_R", target, seconds, nextLeft == None ? None : nextLeft + 1, chance),
    ];

    static readonly Picture[] all =
    [
        new(Default, "AutoPlayCamera_01", nobody, 0.5),
        // Loops until play continues.
        new(Wait_01, "Stadium_Left", nobody, 8, Wait_02), new(Wait_02, "Stadium_Right", nobody, 8, Wait_03), new(Wait_03, "Field_Defense", nobody, 8, Wait_01),

        // Before the first pitch the screens tell of the game, the stadium, the speakers and the weather.
        new(AirView, "Stadium_Air", nobody, 4), new(Start, "Stadium_Board", nobody, 2, Wait_03), new(DisplayView, "Stadium_Board", nobody, 4),
        new(Lineup_Def, "Field_Defense", nobody, 4), .. Hands(Lineup_Att_L, "Batter_Deck", batter, 4),
        .. Acted("limber", Hands(PitcherAdmission_L, "Pitcher_Close", pitcher, 3.5, default, 60)), .. Acted("limber", Hands(PitcherAdmission_L, "Pitcher_Low", pitcher, 3.5, default, 40)), .. Acted("limber", Hands(PitcherAdmissionEquip_L, "Pitcher_Close", pitcher, 3.5)),
        .. Acted("step_in", Hands(BatterAdmission_L, "Batter_Close", batter, 2.5, default, 60)), .. Acted("step_in", Hands(BatterAdmission_L, "Batter_Low", batter, 2.5, default, 40)), .. Acted("step_in", Hands(BatterAdmissionEquip_L, "Batter_Close", batter, 2.5)),
        .. Acted("step_in", Hands(HomerunRace_BatterAdmission_L, "Batter_Low", batter, 2.5)),

        // The play. Long home runs are seen from behind the swing first.
        new(DefenseCamera, "TraceCamera_01", ball, 0.5), new(HomerunRaceCamera, "TraceCamera_02", ball, 0.5), new(BehindCatch, "AutoPlayCamera_02", nobody, 0.5),
        new(NotOut, "NotOut_Defense", ball, 0.5), new(Wild_Pitch_Defense, "Wild_Pitch_Defense", ball, 0.5), new(Steal_Defense, "Steal_Defense", ball, 0.5),
        .. Hands(Homerun_L, "BatterLink", ball, 1.4, HomerunTrace_L), new(HomerunTrace_L, "TraceCamera_02", ball, 3.5), new(HomerunTrace_R, "TraceCamera_02", ball, 3.5),
        .. Hands(BatterLink_L, "BatterLink", ball, 1.4), new(HomerunDerbyTrace_L, "TraceCamera_02", ball, 3.5), new(HomerunDerbyTrace_R, "TraceCamera_02", ball, 3.5),
        new(ThrowEnd_Steal2B_Att, "Base_2B", nobody, 2), new(ThrowEnd_Steal2B_Def, "Steal_Defense", ball, 2), new(ThrowEnd_Steal3B_Att, "Base_3B", nobody, 2), new(ThrowEnd_Steal3B_Def, "Steal_Defense", ball, 2),
        new(Hold_1B, "Base_1B", nobody, 2.5), new(Hold_2B_Att, "Base_2B", nobody, 2.5), new(Hold_2B_Def, "Steal_Defense", ball, 2.5), new(Hold_3B, "Base_3B", nobody, 2.5),
        new(Contend_base1, "Base_1B", nobody, 2), new(Contend_home, "Home_Plate", nobody, 2),

        // After a pitch.
        .. Unarmed(Acted("hold_arm", Hands(HitByPitch_L, "Batter_Walk", batter, 3))), .. Unarmed(Acted("take_base", Hands(Balls_L, "Batter_Walk", batter, 2.5))), .. Unarmed(Acted("take_base", Hands(IntentionalWalk_L, "Batter_Walk", batter, 2.5))),
        .. Acted("dispute", Hands(Looking_StrikeOut_L, "Batter_Walk", batter, 2.5)), .. Acted("trudge", Hands(StrikeOut_L, "Batter_Walk", batter, 2.5)), .. Acted("roar", Hands(StrikeOut_Change_L, "Pitcher_Roar", pitcher, 2.5)), .. Acted("roar", Hands(StrikeOut_Pitcher_L, "Pitcher_Close", pitcher, 2.5)),

        // The hitter on his way round the bases, and those who drove in runs.
        new(HomeRun_base1, "Runner_1B", lastBatter, 2.5, HomeRun_base2) { cast = Trot("Trot_1B", "trot_fist") }, new(HomeRun_base2, "Runner_2B", lastBatter, 2.5, HomeRun_Score1) { cast = Trot("Trot_2B") },
        new(HomeRun_base3, "Runner_3B", lastBatter, 2.5, HomeRun_Score1) { cast = Trot("Trot_3B") },
        .. Enumerable.Range(0, 4).Select(i => new Picture(HomeRun_Score1 + i, "Runner_Home", lastBatter, 4) { cast = Trot("Trot_Home", "come_home") }),
        new(Run_Batted_In_1Base, "Cheer_1B", nobody, 3) { cast = Trot("Trot_1B", "exult") }, new(Run_Batted_In_2Base, "Cheer_2B", nobody, 3) { cast = Trot("Trot_2B", "exult") }, new(Run_Batted_In_3Base, "Cheer_3B", nobody, 3) { cast = Trot("Trot_3B", "exult") },
        Welcome("Home"), Welcome("Away"),

        // Between innings; in a tied game the score comes into the picture.
        new(ChangeInning, "Stadium_Left", nobody, 4, default, 50), new(ChangeInning, "Stadium_Right", nobody, 4, default, 50), new(ChangeInning, "Stadium_Board", nobody, 4, default, 100, Situations.tied),
        // The pitcher who goes may just have been seen close, so the new one needs another picture.
        .. Acted("limber", Hands(ChangePitcher_L, "Pitcher_Low", pitcher, 3)), .. Acted("limber", Hands(ChangePitcherEquip_L, "Pitcher_Low", pitcher, 3)), new(ChangeCatcher, "Catcher_Close", catcher, 3), .. Entrance(ChangeDefender, fielder),
        .. Acted("step_in", Hands(ChangeBatter_L, "Batter_Close", batter, 3)), .. Acted("step_in", Hands(ChangeBatterEquip_L, "Batter_Close", batter, 3)), .. Entrance(ChangeRunner, runner),

        // The end.
        .. Hands(Draw_L_Pitcher, "Pitcher_Close", pitcher, 4).Select(one => one with { cast = [new(pitcher, "greet", mound)] }),
        .. Acted("roar", Hands(Defense_Win_P_C_Ceremony_L, "Pitcher_Low", pitcher, 3)).Select(one => one with { next = Defense_Win_Infield_Ceremony, cast = [one.cast[0] with { mark = mound }] }),
        Party(Defense_Win_Infield_Ceremony, "Huddle", 3, Defense_Win_HighFive, FieldersHuddle()), Party(Defense_Win_HighFive, "Huddle_High", 3, Defense_Win_Greeting, Pairs("high_five")),
        Party(Defense_Win_Greeting, "Huddle", 3, None, [.. FieldersHuddle().Select(role => role with { motion = "greet" })]),
        new(Goodbye_Hit_Team_Run, "Runner_1B", lastBatter, 3, Goodbye_Hit_Team_Ceremony) { cast = Trot("Trot_1B", "trot_fist") }, Party(Goodbye_Hit_Team_Ceremony, "Huddle", 4, None, BattersParty("Huddle")),
        new(Goodbye_Homerun_Runner, "Runner_1B", lastBatter, 4, Goodbye_Homerun_Base2) { cast = Trot("Trot_1B", "trot_fist") }, new(Goodbye_Homerun_Base2, "Runner_2B", lastBatter, 4, Goodbye_Homerun_Team_Runner) { cast = Trot("Trot_2B") },
        new(Goodbye_Homerun_Team_Runner, "Runner_Home", lastBatter, 4, Goodbye_Homerun_Team_Ceremony) { cast = [.. Trot("Trot_Home", "come_home"), .. BattersParty("Plate")[1..]], isAlone = true },
        Party(Goodbye_Homerun_Team_Ceremony, "Plate_Party", 4, None, BattersParty("Plate")), Party(Goodbye_BaseRunning_Ceremony, "Plate_Party", 5, None, BattersParty("Plate")),
        .. Champions(Champion_Ceremony, "Huddle", Champion_Ceremony_1, "leap_1"), .. Champions(Champion_Ceremony_1, "Huddle_High", Champion_Ceremony_2, "leap_2"), .. Champions(Champion_Ceremony_2, "Huddle", Champion_Ceremony_3, "greet"),
        new(Champion_Ceremony_3, "Stadium_Board", nobody, 4),
        new(GameEnd, "Stadium_Air", nobody, 4),
    ];

    /// <summary>Seconds that a step of the match lasts, and after which it may be skipped.</summary>
    static readonly Dictionary<IngameDirectionInfo, (double lasts, double skip)> steps = new()
    {
        [DirectionAirView] = (4, 1), [DirectionMatchInfoTime] = (4, 1), [DirectionStadiumInfoTime] = (3, 1), [DirectionCasterInfoTime] = (2, 1), [DirectionWeatherInfoTime] = (3, 1),
        [DirectionPreviousInfoTime] = (3, 1), [DirectionRankerInfoTime] = (3, 1), [DirectionTeamDeckTime] = (4, 1),
        [DirectionDefenseLineupInfoTime] = (4, 1), [DirectionPitcherAdmissionTime] = (3.5, 1), [DirectionAttackLineupInfoTime] = (4, 1), [DirectionBatterAdmissionTime] = (2.5, 0.5), [DirectionPlayerCompareTime] = (3, 0.2),
        // Three shots of the trot round the bases.
        [DirectionHomerunTime] = (9, 2), [DirectionHomerunDugoutTime] = (5, 1), [DirectionRunBattedInTime] = (3, 1), [DirectionScoreTime] = (2, 0.5),
        [DirectionChangeInningTime] = (4, 1), [DirectionChangePlayerTime] = (3, 1), [DirectionPauseTime] = (0.5, 0),
        // Until the next pitch: the umpire's call, and the batter's way back or to first.
        [DirectionThrowEnd_Common] = (1.2, 0.3), [DirectionThrowEnd_StrikeOut] = (3.6, 0.5), [DirectionThrowEnd_StrikeOut_InningChange] = (3, 0.5),
        [DirectionThrowEnd_BaseOnBall] = (4, 1), [DirectionThrowEnd_IntentionalBB] = (4, 1), [DirectionThrowEnd_HitByPitch] = (4.5, 1),
        // As long as the pictures that belong to it.
        [Direction_Winning_Defense] = (12, 2), [Direction_GoodBye_Hit] = (7, 2), [Direction_GoodBye_Homerun] = (16, 2), [Direction_GoodBye_BaseRunning] = (5, 2), [Direction_Draw] = (4, 1), [DirectionChampionCeremony] = (16, 2),
        [DirectionGameEndTime] = (4, 1), [DirectionGameExitTime] = (1, 0),
    };

    static int[] Condition(int code, bool? wanted) => wanted is { } value ? [code, value ? 1 : 0] : [0, 0];

    public override void Write(Output output)
    {
        var table = output.Table("IngameDirectionCondition", 27);
        foreach (var pictures in all.GroupBy(one => one.type))
        {
            int link = 1;
            foreach (var one in pictures)
            {
                if (!Cameras.Exists(one.camera)) throw new InvalidOperationException($"{one.type}: there is no camera {one.camera}");
                int[] conditions = [.. Condition(battersWonCode, one.battersWon), .. Condition(homeBatsCode, one.homeBats), 0, 0];
                // A row for each of the cast; the first has the camera.
                foreach (var (i, role) in one.cast.DefaultIfEmpty(new(nobody, "")).Index())
                {
                    var place = role.mark switch { "" => DirectionSetPositionType.Default, mound => DirectionSetPositionType.Mound, _ => DirectionSetPositionType.Dummy };
                    table.Row(one.type.ToString(), false, 0, link, 0, i == 0 ? one.camera : "", one.target, one.seconds, one.isAlone && i == 0, role.who, role.wears.ToString(), role.motion == "" ? "" : "Bodies/Scenes", role.motion,
                        place.ToString(), role.mark, 0, 0, 0, one.situation, conditions, one.next == None ? "" : one.next.ToString(), one.chance);
                }
                link++;
            }
        }

        table = output.Table("IngameDirectionInfo", 4);
        for (var step = (IngameDirectionInfo)0; step < IngameDirectionInfo.Max; step++) table.Row(step.ToString(), steps[step].lasts, steps[step].skip, 0);

        // All shots are shown at every quality level.
        table = output.Table("IngameDirectionActive", 2);
        foreach (var type in all.Select(one => one.type).Distinct()) table.Row(type.ToString(), 0);
    }
}
