/*
 * Tests the tables that the game registers for itself against the numbers, names and ranges that a
 * match relies on. The constructor registers and reads them, and xUnit makes a new instance for
 * each test. A test gathers keys, either from the rules in one table or from a list written here,
 * and looks them up in the table that has to answer. Where raw cells are needed, Rows gives the
 * lines of a file by its name, with columns counted from 0. Many lookups end in "!", so a missing
 * row makes the test fail instead of being passed over.
 */
using Match;
using Tarq.Mechanism;
using static Tests.Driver.Generated;

namespace Tests.Tables;

/// <summary>The rows that a match plays with: what the play asks for by number or name exists, and their values go together. A table logs what it misses.</summary>
public sealed class MatchRowTests : EngineTest
{
    public MatchRowTests()
    {
        // Registering has to come first, because Initialize works on the tables that the manager
        // already knows.
        AppTables.OnRegisters();
        TableManager.Inst.Initialize(false);
    }

    [Fact]
    public void An_infielders_throw_leaves_his_hand_as_early_as_the_play_reckons()
    {
        // This is the parameter with which a rule asks for an infielder. A rule names up to two
        // motions, Result and DoubleStepID, and both have to keep the time.
        const int yes = 1;
        var motions = DThrowMotionConditionTBL
            .GetData()
            .Where(rule => rule.ConditionType.Contains(THROW_CONDITION_TYPE.InFielder) && rule.ConditionParam.Contains(yes))
            .SelectMany(rule => new[] { rule.Result, rule.DoubleStepID })
            .ToArray();
        // Assert.All passes on an empty list, so without this line a change to the rules that
        // leaves no match would go unnoticed.
        Assert.NotEmpty(motions);
        Assert.All(motions, id => Assert.InRange(DThrowMotionInfoTBL.GetData(id)!.MotionTime, 0.3f, DDefine.General_Throw_Time_Infield));
    }

    /// <summary>There is a cut only where the camera changes, and the next batter takes the place of the last one.</summary>
    [Fact]
    public void Who_has_batted_is_shown_by_another_camera_than_the_next_batter()
    {
        // Gathers the camera of every shot in the named directions. Each is stored twice, with _L
        // and _R at the end of its name, and a direction that is missing under either name ends
        // the test.
        static IEnumerable<string> Cameras(string[] directions) =>
            directions
                .SelectMany(name => new[] { name + "_L", name + "_R" })
                .SelectMany(type => IngameDirectionConditionTBL.GetData(type)!)
                .SelectMany(group => group.list)
                .Select(row => row.camType);
        // The cameras of the next batter must not be empty either, or the comparison below would
        // hold for nothing.
        var coming = Cameras(["BatterAdmission", "BatterAdmissionEquip"]);
        Assert.NotEmpty(coming);
        Assert.Empty(Cameras(["StrikeOut", "Looking_StrikeOut", "Balls", "HitByPitch", "IntentionalWalk"]).Intersect(coming));
    }

    /// <summary>
    /// A motion number can come from a rule or be written into the play, so each list joins both
    /// sources. Whoever makes the play ask for another fixed number should add it here, as no table
    /// would lead the test to it.
    /// </summary>
    [Fact]
    public void Every_motion_that_is_asked_for_exists()
    {
        // Some by the rules of the tables, some by the play itself.
        var catches = catchKinds
            .SelectMany(kind => Rows("DHitCatchMotion_" + kind))
            .Select(rule => rule.Int(1))
            .Concat([1, 101, 4001, 10110, 20000, 20010, 20011, 20012, 20013, 30011, 30012, 30205, 30206, 90011, 90012, 90013]);
        Assert.All(catches, id => Assert.NotNull(DHitCatchMotionInfoTBL.GetData(id)));
        // The second argument of Range is a count: these are 50001 to 50009 and 50101 to 50119.
        var throws = DThrowMotionConditionTBL
            .GetData()
            .SelectMany(rule => new[] { rule.Result, rule.DoubleStepID })
            .Concat([1, .. Enumerable.Range(50001, 9), .. Enumerable.Range(50101, 19)]);
        Assert.All(throws, id => Assert.NotNull(DThrowMotionInfoTBL.GetData(id)));
        Assert.All(
            DThrowCatchMotionConditionTBL.GetData().Select(rule => rule.Result).Concat([1, 2, 101, 102, 103, 104, 105, 1001, 2001, 2002]),
            id => Assert.NotNull(DThrowCatchMotionInfoTBL.GetData(id))
        );
        // The search for the first in rank begins there.
        Assert.All(DThrowCatchMotionConditionTBL.GetData(), rule => Assert.InRange(rule.Priority, 0, 10_000));
        Assert.All(
            DTagCastMotionConditionTBL.GetData().Select(rule => rule.Result).Append(1),
            id => Assert.NotNull(DTagCastMotionInfoTBL.GetData(id))
        );
        // GetValues repeats a number that several members share, and Distinct leaves one of each.
        // The row found for a motion has to carry the motion's own number in param2.
        Assert.All(
            Enum.GetValues<RReachMotion>().Distinct().Where(motion => motion != RReachMotion.None),
            motion => Assert.Equal((int)motion, RunnerReachMotionTBL.GetData(motion)!.param2)
        );
    }

    [Fact]
    public void The_best_and_best_known_have_a_style_that_can_be_played()
    {
        // The exact count makes the test fail when rows gain or lose their special motion, even if
        // the ones that are left are fine.
        var own = PlayerPartsTBL.GetDicData().Values.Where(row => row.hasSpecialMotion).ToArray();
        Assert.Equal(150, own.Length);
        // A player may have a motion for one side or role only, so empty names are dropped before
        // the styles are looked up.
        string[] Names(Func<PlayerPartsData, string> motion) => [.. own.Select(motion).Where(name => name != "")];
        string[] batting = [.. Names(row => row.specialMotion_BL), .. Names(row => row.specialMotion_BR)],
            pitching = Names(row => row.specialMotion_P);
        Assert.All(batting.Concat(pitching), name => Assert.NotEmpty(Bodies.Repertoire.Style(name)!));
        // The name is cut by position: characters 2 and 3 are one part and the rest from 4 on
        // another. Each part must show at least 12 different values, so that the styles do not all
        // fall together. A name of fewer than 4 characters would throw here.
        Assert.All(
            [batting.Select(name => name[2..4]), batting.Select(name => name[4..]), pitching.Select(name => name[2..4])],
            kinds => Assert.InRange(kinds.Distinct().Count(), 12, 100)
        );
    }

    /// <summary>
    /// Each entry completes a file name that begins with DHitCatchMotion_. The order matters at the
    /// end: the test below leaves out the last two, so a new kind has to be placed before
    /// Easy_High_Fly unless it too may go without a rule for all cases.
    /// </summary>
    static readonly string[] catchKinds =
    [
        "Easy_Ground",
        "Easy_Waist",
        "Easy_Height",
        "SafeFast_Ground",
        "SafeFast_Waist",
        "SafeFast_Height",
        "Tough_Ground",
        "Tough_Waist",
        "Tough_Height",
        "Line_Drive",
        "Fence_Play",
        "Easy_High_Fly",
        "Dynamic_Ground",
    ];

    /// <summary>
    /// Column 2 tells how many conditions a rule has. With 0 in the last row, a ball that no
    /// earlier rule fits still gets a motion; 11 of the 13 kinds are held to that.
    /// </summary>
    [Fact]
    public void A_catch_finds_its_motion_whatever_the_ball()
    {
        // The last rule asks for nothing. High flies and dives have something else to fall back on.
        Assert.All(catchKinds[..^2], kind => Assert.Equal(0, Rows("DHitCatchMotion_" + kind)[^1].Int(2)));
    }

    [Fact]
    public void Runners_find_their_ways_and_motions()
    {
        // A path is cut into sections, each named by the base where it starts. A runner from base
        // 2 must get the sections 2 and 3, and one from base 0 all of 0, 1, 2 and 3, in that
        // order.
        for (int from = 0; from < 4; from++)
            Assert.Equal(
                Enumerable.Range(from, 4 - from),
                RunPathTBL.GetHashData()[runPathType.OutField][from].Select(path => path.sectionStartBase)
            );
        Assert.True(
            RunnerReachMotionTBL.GetMotionActValue(RReachMotion.HoldTurningReturn)
                < RunnerReachMotionTBL.GetMotionActValue(RReachMotion.HoldStandReturn)
        );

        // A runner who is out needs a row with motionType 0, and a return to base needs a time
        // above 0. A motionType of -1 fits all cases, so a row behind it would not be reached.
        var events = RunnerEventMotionTBL.Inst.GetTBL();
        Assert.Contains(events, row => row is { state: REventMotion.Out, motionType: 0 });
        Assert.All(events.Where(row => row.state == REventMotion.Returnbase), row => Assert.True(row.motionTime > 0));
        // The first that fits is played, so one for all cases ends a state's rows.
        foreach (var rows in events.GroupBy(row => row.state))
            Assert.All(rows.SkipLast(1), row => Assert.NotEqual(-1, row.motionType));
        // The constant is a number of sections but is stored as a number with a fraction, so it is
        // checked to be whole as well as at least 1.
        Assert.True(OffenseConstTBL.GetData(OffenseConst.DefaultBazierSectionCount) is >= 1 and var sections && sections % 1 == 0);
    }

    [Fact]
    public void Every_stadium_has_every_formation()
    {
        // Formations are asked for by group number: two groups come from constants, which are cast
        // from fractions, and the rest from the rules for automatic defence.
        int[] asked =
        [
            (int)AIDefenseConstTBL.GetData(AIDefenseConstantsType.Default_Formation_ID),
            (int)AIDefenseConstTBL.GetData(AIDefenseConstantsType.HomeRun_Formation_ID),
            .. AutoDefenseFormationTBL.GetDataList().Select(rule => rule.formationGroupTID),
        ];
        // A formation is stored under stadium and group together, so a new stadium needs its own
        // row for every group asked for, each with all nine places.
        foreach (var stadium in StadiumTBL.GetListData())
            Assert.All(
                asked,
                group => Assert.Equal(9, DefenseFormationTBL.GetFormationData_ByGroupTID(stadium.TID, group)!.position.Count())
            );
    }

    [Fact]
    public void Both_kinds_of_pitch_data_fit_together()
    {
        // A pitcher's unused places hold 0 and are dropped; Distinct then keeps a pitch shared by
        // many pitchers from being checked again and again.
        var ids = PlayerBallStatTBL
            .all.Values.SelectMany(row => row.ballStat)
            .Select(ball => ball.pitchTID)
            .Where(id => id > 0)
            .Distinct()
            .ToArray();
        Assert.NotEmpty(ids);
        Assert.All(
            ids,
            id =>
            {
                // The flag of GetBallData picks one of two sets for the same pitch. They must have
                // equal counts, and at least 3. The speed limits below amount to 80 and 175 km/h,
                // and the lowest speed must be below the highest.
                Assert.True(id > 99999);
                Assert.Equal(BallDataTBL.GetBallData(id, false)!.count, BallDataTBL.GetBallData(id, true)!.count);
                Assert.True(BallDataTBL.GetBallData(id, false)!.count >= 3);
                // In metres an hour.
                Assert.True(
                    BallDataTBL.GetBallData(id, false) is { minSpeed: > 80_000, maxSpeed: < 175_000 } ball && ball.minSpeed < ball.maxSpeed
                );
            }
        );
    }

    [Fact]
    public void Situations_are_numbered_once()
    {
        // Two files share one row of numbers, because a condition names its situation by number
        // alone. A number used twice makes the Distinct list shorter than ids, and the comparison
        // fails.
        var ids = Rows("AISituation").Concat(Rows("IngameDirectionSituation")).Select(row => row.Int(0)).ToArray();
        Assert.Equal(ids.Distinct(), ids);
        // In this file column 6 is the situation, and columns 4 and 5 are the lower and upper end
        // of a share between 0 and 1.
        Assert.All(Rows("AIRunnerCondition"), row => Assert.Contains(row.Int(6), ids));
        Assert.All(
            Rows("AIRunnerCondition"),
            row => Assert.True(0 <= row.Number(4) && row.Number(4) <= row.Number(5) && row.Number(5) <= 1, "a share of 1")
        );
        // A 0 in column 18 means that the row asks for no situation.
        Assert.All(Rows("IngameDirectionCondition").Where(row => row.Int(18) > 0), row => Assert.Contains(row.Int(18), ids));
    }

    [Fact]
    public void Every_direction_has_its_pictures()
    {
        // None and Max are the only members without rows. A new member therefore fails here until
        // it gets a direction, and so does either of these two if rows are added for it.
        var without = Enum.GetValues<IngameDirectionType>().Where(type => IngameDirectionConditionTBL.GetData(type.ToString()) == null);
        Assert.Equal([IngameDirectionType.None, IngameDirectionType.Max], without.Order());
        var cameras = CameraDataTBL.GetData().Select(camera => camera.type).ToHashSet();
        Assert.All(cameras, camera => Assert.True(camera.Length > 5, camera));
        var motions = Bodies.Repertoire.all.Select(entry => entry.name).ToHashSet();
        // Groups with the same conditions are alternatives, and their chances, such as 30 and 70,
        // must make 100. The condition values are joined into a string because lists compare by
        // reference and would never fall together. The key holds only whether there is a
        // situation, not which one.
        foreach (var (type, groups) in IngameDirectionConditionTBL.all)
        {
            // The camera is looked up for the first shot of a group only; motions and next
            // directions are checked for all shots, and an empty cell means that there is none.
            Assert.All(groups, group => Assert.Contains(group.list[0].camType, cameras));
            Assert.All(
                groups.SelectMany(group => group.list),
                row =>
                {
                    Assert.True(row.motion == "" || motions.Contains(row.motion), $"{type}: {row.motion}");
                    Assert.True(row.nextDirection == "" || IngameDirectionConditionTBL.GetData(row.nextDirection) != null, type);
                }
            );
            // What is missing to a hundred would be shown as nothing.
            foreach (
                var together in groups.GroupBy(group => (group.list[0].situationID > 0, string.Join(' ', group.list[0].conditionValue)))
            )
                Assert.Equal(100, together.Sum(group => group.prob));
        }
        // Max only ends the enumeration and has no row; any other step without a time would fail
        // here.
        Assert.All(
            Enum.GetValues<IngameDirectionInfo>().Where(step => step != IngameDirectionInfo.Max),
            step => Assert.True(IngameDirectionInfoTBL.GetPlayTime(step) > 0)
        );
    }

    [Fact]
    public void Cameras_are_found_by_name_and_number()
    {
        string[] names = [.. CameraDataTBL.GetData().Select(camera => camera.type)];
        // The next camera is asked for by number until there is none.
        foreach (string view in new[] { "AutoPlayCamera_", "Batter_View_", "Pitcher_View_" })
        {
            // The numbers must stand in the table as 01, 02, 03 and so on, in that order. With 01
            // and 03 alone, a search that counts upwards would end after the first.
            var numbers = names.Where(name => name.StartsWith(view)).Select(name => name[view.Length..]).ToArray();
            Assert.Equal(Enumerable.Range(1, numbers.Length).Select(n => n.ToString("00")), numbers);
        }
        // The larger set comes first in Assert.Subset: the names listed here must be in the table,
        // which may hold more.
        Assert.Subset(
            names.ToHashSet(),
            new HashSet<string>
            {
                "Pitcher_ZoomInCam_L",
                "Pitcher_ZoomInCam_R",
                "TraceCamera_02",
                "Wild_Pitch_Defense",
                "Steal_Defense",
                "Batter_View_01",
                "Pitcher_View_01",
                "AutoPlayCamera_01",
            }
        );
    }

    /// <summary>
    /// Places a real camera for each batter's view and projects two opposite corners of the strike
    /// zone, so a change to position, rotation, angle or zone shows up as a shift on the screen.
    /// </summary>
    [Fact]
    public void Batters_see_the_whole_strike_zone()
    {
        float Common(DefaultCommonData type) => DefaultCommonTBL.GetData(type);
        // The zone lies evenly on both sides of x = 0, and Szone_YPos is its lower edge.
        float side = Common(DefaultCommonData.Szone_Width) / 2,
            bottom = Common(DefaultCommonData.Szone_YPos);
        foreach (var row in CameraDataTBL.GetData().Where(camera => camera.type.StartsWith("Batter_View_")))
        {
            var camera = new Engine.GameObject(row.type).AddComponent<Engine.Camera>();
            camera.transform.localPosition = row.position;
            camera.transform.localEulerAngles = row.rotation;
            camera.fieldOfView = row.fov;
            var size = Engine.Host.canvasSize;
            // Screen heights grow upwards here: the lower corner has the smaller Y. Z is the
            // distance in front of the camera.
            var low = camera.WorldToScreenPoint(new(-side, bottom, 0));
            var high = camera.WorldToScreenPoint(new(side, bottom + Common(DefaultCommonData.Szone_Height), 0));
            // In the middle, below the pitcher, and large enough to aim in.
            Assert.InRange((low.X + high.X) / 2 / size.X, 0.49f, 0.51f);
            // The upper edge must stay below a point half a metre high and 18.44 m away. The lower
            // edge keeps 15 per cent of the screen free beneath it.
            Assert.True(low.Y > 0.15f * size.Y && high.Y < camera.WorldToScreenPoint(new(0, 0.5f, 18.44f)).Y, row.type);
            Assert.InRange((high.Y - low.Y) / size.Y, 0.15f, 0.3f);
            // A corner nearer than the near plane would be cut away.
            Assert.True(low.Z > row.near, row.type);
        }
    }

    [Fact]
    public void The_speaker_has_words_for_everything()
    {
        // Counting begins at 1, so the situation numbered 0 needs no words. A group of 0 is an
        // unused place in the list and is skipped.
        for (var situation = (CommentarySituation)1; situation < CommentarySituation.Max; situation++)
            Assert.All(
                CommentatorTBL.GetCommentatorData(situation)!.CommentatorList.Where(group => group != 0),
                group => Assert.NotEmpty(CommentatorListTBL.GetCommentatorListData(group)!)
            );
        Assert.True(CommentatorLanguageTBL.IsExists(Option.Language.Type.ENG));
        // The file name of a spoken line is also the number of its caption, so a name that is no
        // whole number throws here.
        var captions = CommentatorListTBL.all.Values.SelectMany(lines => lines).Select(line => int.Parse(line.FileName));
        Assert.Subset(global::Tools.TextSource.ReadAll().Select(text => text.id).ToHashSet(), captions.ToHashSet());
    }

    [Fact]
    public void Every_sound_of_the_match_can_be_played()
    {
        // The first list covers the effects 1 to Max - 1; the numbers from 101 on are added by
        // hand, as the enumeration does not lead to them.
        var asked = Enumerable
            .Range(1, (int)EffectSoundType.Max - 1)
            .Concat([101, 102, 103, 104, 105, 106, 110])
            .Select(play => (SoundGroupType.Effect, play))
            .Concat(Enumerable.Range(1, 6).Select(play => (SoundGroupType.Cheer, play)))
            .Concat(new[] { 1, 2, 3, 10, 11, 12, 13, 14 }.Select(play => (SoundGroupType.BGM, play)));
        // Cheers lie in a folder of their own. Both the row and the file it names must exist, so a
        // wrong path in the table fails as well.
        Assert.All(
            asked,
            one =>
                Assert.NotNull(
                    AssetManager.LoadAsset<Engine.AudioClip>(
                        (one.Item1 == SoundGroupType.Cheer ? "sound/cheersong/" : "Sound/")
                            + SoundListTBL.GetSound(one.Item1, one.play)!.filepath,
                        false
                    )
                )
        );
    }

    /// <summary>
    /// Checks limits between constants rather than single values. Where the result of
    /// CorrectionStatVSTBL is dropped, a missing row shows only in what the table logs. The reach
    /// of a missed pitch ends at 0.4 m, which leaves 0.08 m to the batter at 0.48 m.
    /// </summary>
    [Fact]
    public void Constants_keep_their_order()
    {
        float Common(DefaultCommonData type) => DefaultCommonTBL.GetData(type);
        Assert.InRange(Common(DefaultCommonData.Stat_Min), 1, Common(DefaultCommonData.Stat_Max) - 1);
        Assert.True(BallPhysicsConstantsTBL.GetData(BallPhysicsConstantsType.ThrowBallSpeedDecrease) > 0);
        Assert.InRange(BallPhysicsConstantsTBL.GetData(BallPhysicsConstantsType.Bound_Curve_Steepness), 0.01f, 1.57f);
        // The bat meets the ball between a foul to one side and a foul to the other, without a gap.
        float[] depths =
        [
            .. Enumerable.Range((int)DefaultCommonData.Distance_Pull_Foul_Max, 6).Select(type => Common((DefaultCommonData)type)),
        ];
        // Six neighbouring members are read by number, so their order in the enumeration is part
        // of the rule. They form three ranges from pull to push, and the end of one must equal the
        // start of the next exactly; otherwise a depth between them would belong to none.
        Assert.True(
            depths[0] > depths[1] && depths[1] == depths[2] && depths[2] > depths[3] && depths[3] == depths[4] && depths[4] > depths[5],
            string.Join(' ', depths)
        );
        // Every difference of stats has its correction.
        CorrectionStatVSTBL.GetData(
            (int)(
                CorrectionStatValueTBL.GetData(CorrectionStatValueData.Stat_Variation_Min)
                - CorrectionStatValueTBL.GetData(CorrectionStatValueData.Stat_Variation_Max)
            )
        );
        // Batters stand 0.48 m from the middle: a ball meant to miss the zone stays clear of them.
        for (var level = GameLevel.User; level < GameLevel.Max; level++)
            Assert.InRange(
                Common(DefaultCommonData.Szone_Width) / 2
                    + AIPitcherPlayTBL.GetValue(level, AIPitcherPlayType.PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MIN),
                0,
                0.4f
            );
        // Above 2 the fielders' motions are skipped: only a simulated game may do that. On the relay both clients must keep up.
        float Speed(GameSpeedType type) => GameSpeedTBL.GetData(type);
        // The loop runs by enumeration order and ends before SimulationPlay_Speed, so a speed
        // inserted between the two falls under the limit of 2 by itself.
        for (var type = GameSpeedType.Versus_Speed; type < GameSpeedType.SimulationPlay_Speed; type++)
            Assert.InRange(Speed(type), 0.5f, 2);
        Assert.InRange(Speed(GameSpeedType.Net_SimulationPlay_Speed), 2, Speed(GameSpeedType.SimulationPlay_Speed));
    }

    /// <summary>
    /// A place in pitcherType counts from the fifth pitcher: 0 is the fifth and 7 the twelfth, the
    /// last there is.
    /// </summary>
    [Fact]
    public void Substitutes_come_from_the_staff_and_the_bench()
    {
        // Twelve pitchers, counted from the fifth.
        Assert.All(PitcherChangeConditionTBL.GetData(), rule => Assert.All(rule.pitcherType, place => Assert.InRange(place, 0, 7)));
        // A spent man never comes for a better one.
        Assert.All(PitcherChangeConditionTBL.GetData(), rule => Assert.True(rule.stamina > 0));
        Assert.All(RunnerChangeConditionTBL.GetData(), rule => Assert.InRange(rule.runner_base, 1, 3));
        // There must be exactly one line for each number below Max, so a new member needs a new
        // line.
        Assert.Equal((int)RunnerChangePointDataType.Max, Rows("RunnerChangePoint").Length);
    }

    [Fact]
    public void Coaches_are_dressed()
    {
        for (var part = CoachParts.Scale; part < CoachParts.Max; part++)
        {
            // The number means different things by part: for Scale it is a row of PlayerScaleTBL,
            // for others a piece in PartsItemTBL. Zero or less means that nothing is worn.
            int id = CoachObjectTBL.GetData(part);
            // The helmet is a kind, not a piece.
            if (part == CoachParts.Scale)
                Assert.True(PlayerScaleTBL.GetData(id, out _));
            else if (part != CoachParts.helmet && id > 0)
                Assert.NotNull(PartsItemTBL.GetData(id));
        }
        // Only these three must be there; the loop above lets a coach go without any other piece.
        Assert.All(new[] { CoachParts.face, CoachParts.hand_L, CoachParts.hand_R }, part => Assert.True(CoachObjectTBL.GetData(part) > 0));
        // GetValues sorts by number, so SkipLast drops the highest body type. The table must have
        // a shape for each of the others and for no further type.
        Assert.Equal(
            Enum.GetValues<bodyType>().SkipLast(1).Order(),
            PlayerScaleTBL.GetDicData().Values.Select(shape => shape.type).Distinct().Order()
        );
    }
}
