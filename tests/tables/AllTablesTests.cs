/*
 * Loads every registered table from the real files and checks order, speed, error messages and the
 * line-ups built from them. The constructor registers the tables, and the tests then work on the
 * one TableManager.Inst, most of them after Initialize has filled it. The tables and the source of
 * the CSV reader are static, so whatever a test swaps there must be put back.
 */
using System.Text;
using System.Text.RegularExpressions;
using Bench;
using Engine;

namespace Tests.Tables;

/// <summary>The tables as the game loads them: all groups, from the files in the tree.</summary>
public sealed class AllTablesTests : EngineTest
{
    /// <summary>Every table there is, in the order in which they load.</summary>
    const string catalogue = """
        BallData TeamResource TeamColor UniformList TeamInfo Player PlayerBallStat PlayerBaseRecord PlayerStat PlayerPosition PlayerReportBatter
        PlayerReportPitcher PlayerDefinePitch PlayerDefinePitchGrade PlayerDefinePositionId PlayerDefinePositionGrade DefaultCommon CorrectionStatValue
        CorrectionStatVS DefaultPitcher AddPitcher DefaultBatter AddBatter DefaultDefender AddDefender DefaultRunnerConst AddRunnerConst RunnerMotionConst
        AISimulationData AISituation AIBatterPlay AIPitcherPlay AIDefenseConst AIRunnerCondition PitcherChangeCondition PitcherChangePoint BatterChangePoint
        BatterChangeCondition DefenderChangePoint DefenderChangeCondition RunnerChangePoint RunnerChangeCondition DefenseFormation AutoDefenseFormation
        PlayerScale PartsItem PlayerSkinResource PlayerParts TeamParts IngameCommon GameConfig GameSpeed CameraData IngameDirectionInfo IngameDirectionActive
        IngameDirectionCondition SoundGroup SoundList Commentator CommentatorList CommentatorLanguage WeatherSetting TimeSetting Stadium SliceBattedBall
        DHitCatchMotion_Easy_Ground DHitCatchMotion_Easy_High_Fly DHitCatchMotion_Easy_Waist DHitCatchMotion_Easy_Height DHitCatchMotion_SafeFast_Ground
        DHitCatchMotion_SafeFast_Waist DHitCatchMotion_SafeFast_Height DHitCatchMotion_Tough_Ground DHitCatchMotion_Tough_Waist DHitCatchMotion_Tough_Height
        DHitCatchMotion_Dynamic_Ground DHitCatchMotion_Fence_Play DHitCatchMotion_Line_Drive DHitCatchMotionInfo DThrowMotionCondition DThrowMotionInfo
        DThrowCatchMotionCondition DThrowCatchMotionInfo DTagCastMotionCondition DTagCastMotionInfo RunPath BallPhysicsConstants HitCameraMovement
        BatterConst OffenseConst RunnerReachMotion RunnerEventMotion CoachObject
        AssetLoad ContentsColor String StringPlayer StringTip PacketResult CommonConfig CommonBroadCast CommonMailType CommonSceneConfig CommonSlang Item
        MissionDaily MissionAchievement AttendActive AttendList AttendItem InAppPurchase SpecialPriceShop MonthlySpecialShop ConditionShop RulePackage
        ShopGoods CardPack
        PlayerInventory PlayerDefineKind PlayerDefineCardGrade PlayerDefineCardPositionId PlayerDefineRosterPositionId EnchantBasicStat EnchantBasicMaterial
        EnchantAddMaterial EnchantRestore TrainingStep PotentialGrade PotentialStep TeamDeck TradeGrade TradeResultPer
        TeamCreateLineup ManageTeamPower ManageInventory ManagePlayerRelease ManagePlayerStatColor TrainingStepPer
        UserInfoChange UserInfoNameSlang UserInfoNationList UserLevel
        SeasonModeDefine SeasonSchedule SeasonDifficulty SeasonDifficultyUpStat SeasonLineup SeasonPostSeason SeasonGameReward SeasonRegularReward
        SeasonAwardReward SeasonPostSeasonReward SeasonGameMvpPoint SeasonAwardPointFielder SeasonAwardPointStarter SeasonAwardPointReliefer
        SeasonAwardPointCloser AllStarReward HomerunDerbyReward HomerunDerbyAI
        PvPSimulDefine PvPSimulRecordMission PvPSimulSeasonPassPoint PvPSimulSeasonPassReward PvPSimulGameResultReward
        PvPActionDefine PvPActionGrade PvPActionWeeklyReward
        MarketConfig MarketAtomicPrice MarketPriceEnchantPer MarketPriceFloor MarketPriceStandard
        ClubDefine ClubEmblemDesign ClubLevelUp ClubTeamPowerGrade ClubAuthority
        SpecialMission SpecialMissionCode SpecialMissionList
        """;

    /// <summary>
    /// The test framework makes a new object for each test, so this runs before every one of them
    /// and has to bear being repeated.
    /// </summary>
    public AllTablesTests() => AppTables.OnRegisters();

    [Fact]
    public void Every_table_is_registered_in_its_place()
    {
        var names = catalogue.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
        // Guards the list itself: a name written twice is reported as such and not as a difference
        // in order.
        Assert.Distinct(names);
        // Compares names and order, so a new table must be entered in the catalogue at the place
        // where it is registered. BallData, for one, stands for the class BallDataTBL.
        Assert.Equal(names.Select(name => name + "TBL"), TableManager.Inst.tables.Select(table => table.GetType().Name));
    }

    [Fact]
    public void All_rows_load_and_quickly()
    {
        var tables = TableManager.Inst.tables.ToArray();
        double best = double.MaxValue;
        // The best of three runs counts, so a slow first run or a busy moment does not fail the
        // test.
        for (int run = 0; run < 3; run++)
        {
            // Empties the tables first, so that each run does the whole work. This is outside the
            // measured time.
            foreach (var table in tables)
                table.Destroy();
            double start = ThreadClock.milliseconds;
            TableManager.Inst.Initialize(false);
            best = Math.Min(best, ThreadClock.milliseconds - start);
        }
        Assert.True(best < 400, $"{best:f0} ms");
    }

    /// <summary>Numbers as other countries write them: the log says where, and the next table is read all the same.</summary>
    [Fact]
    public void A_foreign_number_is_found_in_every_file()
    {
        var read = new List<string>();
        var files = Table.CSVReader.source;
        // Stands between the reader and the files: it notes each file asked for and hands over its
        // text with the numbers spoilt.
        Table.CSVReader.source = (path, file, builtin) =>
        {
            read.Add(file);
            string text = files(path, file, builtin)!.text;
            // Replaces a cell made up of digits and points only: "7,abc,3.5" and a line end become
            // "1 300,abc,1 300". The commas are looked at but not consumed, so neighbouring cells
            // are all replaced. A negative number stays as it is, since its minus sign stands
            // between the comma and the digits.
            return new TextAsset(file, Encoding.UTF8.GetBytes(Regex.Replace(text, @"(?<=^|[,\n])[\d.]+(?=[,\n])", "1 300")));
        };
        try
        {
            TableManager.Inst.Initialize(false);
        }
        finally
        {
            // The source is static; left in place, it would spoil the numbers for every later
            // test.
            Table.CSVReader.source = files;
        }

        var place = new Regex(@"(\w+), line [12](, column \d+)?: a.* was expected, not '1 300'");
        // An error of another form gives an empty name here, which matches no file and so hides
        // nothing.
        var found = TakeErrors().Select(error => place.Match(error).Groups[1].Value);
        // These have no numbers, or none that anybody reads.
        Assert.Equal(["CommentatorLanguage", "UserInfoNameSlang"], read.Except(found).Order());
        // Without this, a load that ended early could pass, as files never read are not missed
        // above.
        Assert.True(read.Count >= 178, $"only {read.Count} files were read");
    }

    [Fact]
    public void Every_club_can_take_the_field()
    {
        TableManager.Inst.Initialize(false);
        // Gathers the rosters new players get and those of the season's opponents, to put all
        // through the same checks.
        var rosters = TeamCreateLineupTBL
            .all.Values.Select(team => team.roster)
            .Concat(SeasonLineupTBL.all.Values.SelectMany(set => set.teams).Select(team => team.roster))
            .ToArray();
        // There are 30 teams to create, and 30 more for each difficulty: with 5 difficulties that
        // would be 30 + 150 = 180 rosters.
        Assert.Equal(30 + 30 * SeasonDifficultyTBL.GetList().Count, rosters.Length);
        Assert.All(
            rosters,
            roster =>
            {
                // A slot without playerBase names a card that the player table does not have.
                Assert.All(roster.lineupPitchers, slot => Assert.NotNull(slot.playerBase));
                Assert.All(roster.lineupBattersDHo, slot => Assert.NotNull(slot.playerBase));
                // In this line-up exactly one slot has no card, and it must be that of the DH.
                Assert.Equal(PlayerPosition.DH, Assert.Single(roster.lineupBattersDHx, slot => slot.playerBase == null).position);

                int power = Manage.Power.Utility.GetTeamPower(roster.GetLineupPlayers());
                // A result of 0 or less means that the power lies in no grade, so the grades have
                // to cover every roster here.
                Assert.True(Manage.Power.Utility.GetGradeStringID(PowerGradeType.All, power) > 0, $"a power of {power} has no grade");
                Assert.NotNull(Lineup.OptimizerUtility.PitcherOptimize(roster.GetLineupPitchers()));
                // Both kinds of batting order are tried: this one without a pitcher, the next with
                // the first pitcher of the roster handed in.
                Assert.NotNull(Lineup.OptimizerUtility.BatterOptimize(roster.GetLineupBatters(), null, true));
                Assert.NotNull(
                    Lineup.OptimizerUtility.BatterOptimize(roster.GetLineupBatters(), roster.lineupPitchers[0].playerBase, false)
                );
            }
        );
    }
}
