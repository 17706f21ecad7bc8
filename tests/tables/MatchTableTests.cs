/*
 * Checks how the tables of a match turn lines into rows, with small files made for each test. Load
 * reads the given lines into the table's shared instance, and static lookups then show which cell
 * went into which member. Cells are often filled with counting numbers, so that a shifted column
 * gives a wrong number at once. Tables, levels and the log belong to the whole process; tests that
 * change levels or listen to the log undo that at the end.
 */
using System.Numerics;
using Engine;
using Match;
using Tarq.Mechanism;

namespace Tests.Tables;

public class MatchTableTests : TableTest
{
    static string Levels(int n, int line) => string.Join(',', Enumerable.Range(0, n).Select(level => line * 100 + level));

    [Fact]
    public void Computer_play_has_a_column_for_each_level()
    {
        var lines = Enumerable
            .Range(0, 38)
            .Select(i =>
                Levels(
                    i == 4 ? 12
                        : i == 5 ? 14
                        : 13,
                    i
                )
            )
            .ToArray();
        Load(AIPitcherPlayTBL.Inst, lines[0], lines[1..]);
        var broken = TakeErrors();
        Assert.Equal(3, broken.Length);
        Assert.EndsWith("AIPitcherPlayTBL(13*38) : please check game level size( 12 != 13 )", broken[0]);
        Assert.EndsWith("type(Pitcher_Release_Normal_Min), level(Max), value(513) add failed!", broken[2]);

        // The two levels are kept apart. True asks for the user's, level 0 here, and false for the
        // computer's, level 4, hence 3700 and 3704 from the last line.
        AIPitcherPlayTBL.SetLevel(GameLevel.Hard);
        AIPitcherPlayTBL.SetUserLevel(GameLevel.User);
        Assert.Equal(3700, AIPitcherPlayTBL.GetValue(AIPitcherPlayType.PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MIN, true));
        Assert.Equal(3704, AIPitcherPlayTBL.GetValue(AIPitcherPlayType.PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MIN, false));
        Assert.Equal(0, AIPitcherPlayTBL.GetValue(GameLevel.Max, AIPitcherPlayType.Pitcher_Release_Best_Max));
        Assert.EndsWith("level(Max) type(Pitcher_Release_Best_Max) value is not exists!", Assert.Single(TakeErrors()));

        // A file with a single line is reported but does not empty the table: the last line's 3704
        // is still there from the load before.
        Load(AIPitcherPlayTBL.Inst, lines[0]);
        Assert.Contains("data(1) != max(38)", TakeErrors()[0]);
        Assert.Equal(3704, AIPitcherPlayTBL.GetValue(AIPitcherPlayType.PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MIN, false));
        // The levels are static and would otherwise reach into later tests.
        AIPitcherPlayTBL.SetLevel(GameLevel.Normal);
        AIPitcherPlayTBL.SetUserLevel(GameLevel.Normal);
    }

    [Fact]
    public void A_formation_reads_its_places_in_pairs()
    {
        // The numbers are read as pairs of x and z with y at 0, so the ninth place, index 8, gets
        // 17 and 18.
        string places = string.Join(',', Enumerable.Range(1, 18));
        Load(
            DefenseFormationTBL.Inst,
            $"1,210001,5,77,icon,{places},9,1,20,21,0,22,23",
            $"2,210001,5,78,icon,{places},9,1,20,21,0,22,23",
            "3,1"
        );
        Assert.Single(TakeErrors());
        // Two lines have the same stadium and group. The lookup gives the first, with TID 1 and
        // name 77.
        var row = DefenseFormationTBL.GetFormationData_ByGroupTID(210001, 5)!;
        Assert.Equal(
            (1, 77, new Vector3(17, 0, 18), 9, new Vector3(22, 0, 23)),
            (row.TID, row.formNameTID, row.position[8], row.orderNo, row.positionTB)
        );
        Assert.Empty(DefenseFormationTBL.GetDataList_ByStadium(3));
        Assert.EndsWith("stadium(3) isn't exists!", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_motion_rule_holds_as_many_conditions_as_it_says()
    {
        // The fourth cell says how many pairs of type and parameter follow. The first line has
        // two, Front with 1 and 7 with 9, where 7 is read as the member DistMax; the cell behind
        // them is ignored. With a count of 0 the pair that stands there is not read. Names of
        // members must match in case, so front fails.
        Load(DThrowMotionConditionTBL.Inst, "1,5,6,2,Front,1,7,9,Back", "2,5,6,0,Front,1", "3,5,6,1,front,1");
        Assert.Equal([THROW_CONDITION_TYPE.Front, THROW_CONDITION_TYPE.DistMax], DThrowMotionConditionTBL.GetData()[0].ConditionType);
        Assert.Equal([1, 9], DThrowMotionConditionTBL.GetData()[0].ConditionParam);
        Assert.Empty(DThrowMotionConditionTBL.GetData()[1].ConditionType);
        Assert.Contains("line 3, column 5: a member of THROW_CONDITION_TYPE was expected, not 'front'", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Rules_for_a_new_batter_or_pitcher_read_their_columns_in_order()
    {
        // The third cell is the base condition: 2 reads as Base2B and -1 as Any. The text form of
        // a row shows all nine cells in order.
        Load(AIBatterChangeJudmentTBL.Inst, "7,1,2,0,1,3,4,5,6", "9,2,-1,0,2,1,0,3,8");
        Assert.Equal(
            [
                "AIBatterChangeJudmentData, 7, 1, Base2B, out(0~1), score(3, 4~5), 6",
                "AIBatterChangeJudmentData, 9, 2, Any, out(0~2), score(1, 0~3), 8",
            ],
            AIBatterChangeJudmentTBL.GetList().Select(row => row.ToString())
        );

        // Here 7 stands for BaseFull, and the last seven cells are the pitcher types.
        Load(AIPitcherChangeConstTBL.Inst, "1,8,2,7,3,4,5,11,12,13,14,15,16,17");
        var rule = Assert.Single(AIPitcherChangeConstTBL.GetList());
        Assert.Equal("AIPitcherChangeConstData, 1, 8, 2, BaseFull, score(3, 4~5)", rule.ToString());
        Assert.Equal([11, 12, 13, 14, 15, 16, 17], rule.pitcherType);
    }

    /// <summary>
    /// A camera line of 20 cells. A twenty-first, the shadow distance, may follow, and the dash
    /// gives a camera without an animation clip.
    /// </summary>
    const string behind = "3,b,TraceHit,behind,1,2,3,4,5,6,30,0.1,500,true,False,-,0,0,0,1";

    /// <summary>
    /// A version line may be left out. One that the table does not expect brings a warning, but the
    /// cameras behind it are read all the same.
    /// </summary>
    [Theory]
    [InlineData("Ver.20191206", 0)]
    [InlineData("Ver.20200101", 1)]
    [InlineData(null, 0)]
    public void Cameras_may_name_their_version(string? version, int warned)
    {
        var warnings = new List<string>();
        void Listen(LogLevel level, string text)
        {
            if (level == LogLevel.Warning)
                warnings.Add(text);
        }
        Engine.Log.written += Listen;
        Write("CameraData", [.. version == null ? [] : new[] { version }, behind, behind.Replace("behind", "centre") + ",80"]);
        // Depth of field comes from a second file and is joined by camera name; the camera called
        // behind has no line there, so its dof stays null.
        Write("CameraData_DOF", "3,centre,Position,1,2,3,4,5,6");
        Load(CameraDataTBL.Inst);
        // The event is static, so a handler left on it would go on collecting warnings from later
        // tests.
        Engine.Log.written -= Listen;

        Assert.Equal(warned, warnings.Count);
        Assert.Equal(0, CameraDataTBL.Inst.readVersion);
        var found = new List<CameraData>();
        Assert.True(CameraDataTBL.GatherFromTBL("centre", found));
        Assert.Equal((80, 5, null), (found[0].shadowDistance, found[0].dof!.aperture, found[0].animationClip));
        Assert.Null(CameraDataTBL.GetData()[0].dof);
        // Names are compared with their case, and a miss is told by the returned false.
        Assert.False(CameraDataTBL.GatherFromTBL("Centre", found));
        Assert.Equal(2, CameraDataTBL.GetData().Count);
    }

    static string Shot(int link, int chance) =>
        $"GameEnd,0,0,{link},0,cam,0,2.5,0,1,Champion,path,clip,Mound,,0,0,0,0,1,2,3,4,5,6,-,{chance}";

    [Fact]
    public void Shots_with_one_link_play_together()
    {
        // Lines with the same link form one group even when another stands between them. The
        // chance of the group is that of its first line: 50, not 99.
        Load(IngameDirectionConditionTBL.Inst, Shot(1, 50), Shot(2, 30), Shot(1, 99));
        var groups = IngameDirectionConditionTBL.GetData("GameEnd")!;
        Assert.Equal([(1, 50, 2), (2, 30, 1)], groups.Select(group => (group.link, group.prob, group.list.Count)));
        var shot = groups[0].list[0];
        // Six cells are read as three pairs, so conditions and their values take turns: 1, 3, 5
        // and 2, 4, 6.
        Assert.Equal([1, 3, 5], shot.condition);
        Assert.Equal([2, 4, 6], shot.conditionValue);
        Assert.Equal("", shot.nextDirection);
        Assert.Null(IngameDirectionConditionTBL.GetData("None"));

        Load(IngameDirectionInfoTBL.Inst, "DirectionAirView,3,1,2", "Max,1,1,1", "DirectionPauseTime,9,9,0");
        Assert.EndsWith("IngameDirectionInfoTBL(34) : type(34, Max) add failed!", TakeErrors()[0]);
        Assert.Equal(3, IngameDirectionInfoTBL.GetPlayTime(IngameDirectionInfo.DirectionAirView));
        Assert.Equal(0, IngameDirectionInfoTBL.GetPlayTime(IngameDirectionInfo.DirectionPauseTime));
        Assert.Single(TakeErrors());

        // A 2 lets a direction play only at the highest of three qualities, a 1 at none, and a
        // direction without a line plays at all of them. The unknown name in the second line does
        // not stop the reading, or GameEnd would play too.
        Load(IngameDirectionActiveTBL.Inst, "Start,2", "nothing,1", "GameEnd,1");
        bool[] Plays(IngameDirectionType type) =>
            [.. Enum.GetValues<Option.Graphic.Quality>().Select(quality => IngameDirectionActiveTBL.IsActive(type, quality))];
        Assert.Equal([false, false, true], Plays(IngameDirectionType.Start));
        Assert.Equal([false, false, false], Plays(IngameDirectionType.GameEnd));
        Assert.Equal([true, true, true], Plays(IngameDirectionType.Default));
    }

    [Fact]
    public void Sounds_and_commentary_are_found_by_group()
    {
        // A group given twice is an error and keeps its first volume; 80 is a percentage and gives
        // 0.8.
        Load(SoundGroupTBL.Inst, "2,80", "2,50");
        Assert.Single(TakeErrors());
        Assert.Equal((80, 0.8f), (SoundGroupTBL.GetData(SoundGroupType.Effect), SoundGroupTBL.GetVolume(SoundGroupType.Effect)));
        Load(SoundListTBL.Inst, "1,3,15,cheer,0,1");
        // The key is the group times 10000 plus the number: 3 * 10000 + 15 = 30015.
        Assert.Equal(30015, SoundListTBL.GetSound(SoundGroupType.Cheer, 15)!.soundKey);
        Assert.Null(SoundListTBL.GetSound(SoundGroupType.Cheer, 16));
        Assert.EndsWith("SoundListTBL(1) : data(Cheer.16) is not exists!", Assert.Single(TakeErrors()));

        // The list always has ten places, and empty cells become 0. The first line for a situation
        // wins, so 9 does not appear.
        Load(CommentatorTBL.Inst, "21,x,5,7,8,,,,,,,,", "21,x,6,9,,,,,,,,,");
        Assert.Equal([7, 8, 0, 0, 0, 0, 0, 0, 0, 0], CommentatorTBL.GetCommentatorData(CommentarySituation.Homerun)!.CommentatorList);
        // Here a repeated number is no error: its lines gather in the order of the file.
        Load(CommentatorListTBL.Inst, "7,a,x,1,2", "8,b,x,1,2", "7,c,x,1,2");
        Assert.Equal(["a", "c"], CommentatorListTBL.GetCommentatorListData(7)!.Select(clip => clip.FileName));
    }

    [Theory]
    [InlineData(0.49, 1)]
    [InlineData(0.5, 2)]
    [InlineData(0.8, 4)]
    public void Weather_is_drawn_by_weight(double draw, int drawn)
    {
        // The weights add up to 50, 80, 80 and 100. A draw of 0.49 falls to the first row. A draw
        // on a border goes to the next row with a weight: 0.5 gives row 2, and 0.8 passes over row
        // 3, whose weight is 0, to row 4.
        Load(WeatherSettingTBL.Inst, "1,50,10,20,1,sun,5", "2,30,10,20,1,cloud,5", "3,0,10,20,1,rain,5", "4,20,10,20,1,other,5");
        Chance.Show.Script(draw);
        Assert.Equal(drawn, WeatherSettingTBL.GetRadomData()!.TID);
        // An unknown kind of weather becomes Max instead of stopping the load.
        Assert.Equal(
            (WeatherType.Sunny, WeatherType.Max),
            (WeatherSettingTBL.GetData(1)!.weatherType, WeatherSettingTBL.GetData(4)!.weatherType)
        );
        WeatherSettingTBL.Inst.Destroy();
        Assert.Null(WeatherSettingTBL.GetRadomData());
    }

    [Fact]
    public void A_special_motion_must_be_of_its_role()
    {
        string rest = ",0,0,0,0," + string.Join(',', Enumerable.Range(0, 37));
        // Pull/R is no batter's role, so the right-handed motion stays empty while the left-handed
        // one is kept. The numbers 0 to 36 fill the parts, and the last lands in catcherGloveR.
        Load(PlayerPartsTBL.Inst, "1,1,Batter/L,swingL,Pull/R,swingR,Pitch,throw" + rest, "2,1,,,,,," + rest, "3,1");
        Assert.Single(TakeErrors());
        Assert.Equal((true, false), (PlayerPartsTBL.HasSpecialMotion(1), PlayerPartsTBL.HasSpecialMotion(2)));
        Assert.Equal("swingL", PlayerPartsTBL.GetSpecialMotionName(1, E_PLAYER_POSITION.ePP_BATTER, true));
        Assert.Equal("", PlayerPartsTBL.GetSpecialMotionName(1, E_PLAYER_POSITION.ePP_BATTER, false));
        Assert.Equal("throw", PlayerPartsTBL.GetSpecialMotionName(1, E_PLAYER_POSITION.ePP_P, false));
        Assert.Equal(36, PlayerPartsTBL.GetData(1)!.catcher.catcherGloveR);
    }

    [Fact]
    public void A_team_s_parts_fill_all_their_cells()
    {
        // The numbers 5 to 63 equal their own column counted from 0, so each expected value below
        // is also the place of its cell. The fourth uniform ends at 63, just before the fonts.
        Load(TeamPartsTBL.Inst, $"0,Owls,2026,3,dugout,{string.Join(',', Enumerable.Range(5, 59))},a,b,c,1,0");
        var row = TeamPartsTBL.GetData(0)!;
        Assert.Equal(
            (17, 21, 24, 43, 59, 63),
            (
                row.common.undershirtL[3],
                row.common.spike,
                row.batter.helmetCoach,
                row.catcher.catcherGloveR,
                row.uniform[3].upperBody,
                row.uniform[3].lowerGuardR
            )
        );
        Assert.Equal(("a", true, false), (row.nameFont, row.useBackName, row.useFrontNumber));
    }
}
