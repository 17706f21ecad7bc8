/*
 * Checks the tables used in play: runner points, situations, catch rules, running ways, motions,
 * pitches and body shapes. Some files do not bear their table's name or feed a table in pairs, so
 * those tests call Write first and then Load with the table alone. Two tests read no table but
 * check the order of enum names. Errors are taken from the log after each stage, so that a failed
 * load and a failed lookup can be told apart.
 */
using System.Numerics;
using Tarq.Mechanism;

namespace Tests.Tables;

/// <summary>Tables of the play on the field.</summary>
public class PlayTableTests : TableTest
{
    [Fact]
    public void Pinch_runner_points_take_a_file_of_any_length()
    {
        // There are 21 constants, one number to a line, so 23 lines leave two over and each logs
        // an error. Initialize is called directly because the manager's Load does not hand back
        // its result.
        Write("RunnerChangePoint", [.. Enumerable.Range(1, 23).Select(n => n.ToString())]);
        Assert.True(RunnerChangePointTBL.Inst.Initialize(false));
        Assert.Equal(2, TakeErrors().Length);
        Assert.Equal(21, RunnerChangePointTBL.GetData(RunnerChangePointDataType.R_ChangePoint_ChangeProtage3));

        // A file that is too short loads without an error. The gap shows at the lookup, which
        // gives 0 and logs.
        Load(RunnerChangePointTBL.Inst, "1");
        None(errors);
        Assert.Equal(0, RunnerChangePointTBL.GetData(RunnerChangePointDataType.R_ChangePoint_Inn1Score));
        Assert.Single(TakeErrors());
    }

    /// <summary>The code names one end of such a range and takes its neighbour for the other.</summary>
    [Theory]
    [InlineData(typeof(AddBatterData), "_Max", "_Min")]
    [InlineData(typeof(AddPitcherData), "_Max", "_Min")]
    [InlineData(typeof(AISimulationDataType), "_MIN", "_MAX")]
    public void The_two_ends_of_a_range_are_neighbours(Type constants, string first, string second)
    {
        // Enum.GetNames sorts by value, so a neighbour in this array is the next lower value in
        // the enum. A name such as X_Min must come straight after X_Max, or, for the simulation
        // constants, X_MAX after X_MIN. Inserting a constant between the two breaks the pair.
        string[] names = Enum.GetNames(constants);
        var ranges = names.Where(name => name.EndsWith(second)).ToList();
        // Assert.All passes on an empty list, so this guards against a suffix that matches
        // nothing.
        Assert.NotEmpty(ranges);
        Assert.All(ranges, name => Assert.Equal(name[..^second.Length] + first, names[Array.IndexOf(names, name) - 1]));
    }

    [Fact]
    public void The_costs_of_the_releases_stand_in_their_order()
    {
        // The expected names are built from the releases, without the last one, as a Min and a Max
        // each. They must form one unbroken run, so a new release needs its pair of costs at the
        // same place in the order.
        string[] names = Enum.GetNames<DefaultPitcherData>();
        var costs = Enum.GetNames<Match.PitchRelease>()[..^1]
            .SelectMany(static release => new[] { $"DecreaseStamina_{release}_Min", $"DecreaseStamina_{release}_Max" })
            .ToList();
        Assert.Equal(costs, names.Skip(Array.IndexOf(names, costs[0])).Take(costs.Count));
    }

    /// <summary>
    /// The first cell after the id is the mode: 0 refuses mode 1, while -5 accepts 7. In the second
    /// cell -1 accepts the runner on first but -2 does not. The seventh cell concerns the margin: 0
    /// accepts 3 and refuses -1, and -1 accepts even -9. The sixth case differs from the fifth in
    /// one cell, 1 in place of 2, and fails.
    /// </summary>
    [Theory]
    [InlineData("0,-1,-1,-1,-1,-1,0,-1", 0, 3, true)]
    [InlineData("0,-1,-1,-1,-1,-1,0,-1", 0, -1, false)]
    [InlineData("0,-1,-1,-1,-1,-1,-1,-1", 0, -9, true)]
    [InlineData("0,-1,-1,-1,-1,-1,-1,-1", 1, 0, false)]
    [InlineData("-5,1,2,1,3,2,-1,-1", 7, -2, true)]
    [InlineData("-5,1,2,1,3,1,-1,-1", 7, -2, false)]
    [InlineData("-5,-2,2,1,3,2,-1,-1", 7, -2, false)]
    public void A_situation_fits_or_not(string row, int mode, int margin, bool fits)
    {
        // A man on first, two out, one strike, three balls, behind.
        Write("AISituation", "7," + row);
        // Both files fill the same table: row 8 stands in this one alone and is found. Row 7 is in
        // both, and the fitting cases show that the row from AISituation answers.
        Write("IngameDirectionSituation", "7,0,0,0,0,0,0,0,0", "8,0,0,0,0,0,0,0,0");
        Load([AISituationTBL.Inst]);
        Assert.Equal(fits, AISituationTBL.IsEquals(7, BaseRunnerState.Base1B, 2, 3, 1, 2, margin, mode));
        Assert.Equal(8, AISituationTBL.GetData(8)!.id);
        Assert.Null(AISituationTBL.GetData(9));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_rule_has_as_many_conditions_as_it_says()
    {
        // The third cell says how many pairs to read, so row 1 ignores the pair that follows its
        // 0. Row 3 claims three and has two; neither it nor row 4 after it is in the result, and
        // one error is logged.
        Load(DHitCatchMotion_Easy_GroundTBL.Inst, "1,100,0,Front,1", "2,101,2,Front,1,DistMax,30", "3,102,3,Front,1,DistMax,30", "4,103,0");
        Assert.Equal([0, 2], DHitCatchMotion_Easy_GroundTBL.GetData().Select(row => row.ConditionType.Count));
        Assert.Equal(HIT_CATCH_CONDITION_TYPE.DistMax, DHitCatchMotion_Easy_GroundTBL.GetData()[1].ConditionType[1]);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Ways_between_bases_are_grouped_and_motions_found_by_name()
    {
        // Each cell of the way holds its own position, so the values expected below tell which
        // cell a field is read from. The second cell of a row is the group, which puts the first
        // and third rows together.
        const string way = ",1,2,3,4,5,6,7,8,9,10,11,12,13,14";
        Load(RunPathTBL.Inst, "2,0,0" + way, "2,1,1" + way, "2,0,1" + way);
        var first = RunPathTBL.GetHashData()[runPathType.OutField][0];
        Assert.Equal([0, 1], first.Select(row => row.sectionStartBase));
        Assert.Equal((9, 10, 13, 14), (first[0].linearAngleMin, first[0].linearDistMin, first[0].linearAngleMax, first[0].linearDistMax));

        // Rows are keyed by the motion's name. Asking for None gives null without an error, while
        // a motion that has no row gives -1 and logs.
        Write("RReachMotionData", "Base1Normal,1,2,3,TIME,0.5,1");
        Load([RunnerReachMotionTBL.Inst]);
        Assert.Equal(0.5f, RunnerReachMotionTBL.GetMotionActValue(RReachMotion.Base1Normal));
        Assert.Null(RunnerReachMotionTBL.GetData(RReachMotion.None));
        None(errors);
        Assert.Equal(-1, RunnerReachMotionTBL.GetMotionActValue(RReachMotion.HomeBaseClap));
        Assert.EndsWith("No Motion!! Name : HomeBaseClap", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_pitch_flies_by_its_own_list()
    {
        // The file holds one value per line: a leading 1, the number of pitches, then fourteen
        // lines per pitch. Commas do not split a line here, so "a, b" stays one name.
        static string[] File(params int[] ids) =>
            [
                "1",
                $"{ids.Length}",
                .. ids.SelectMany(id => new[] { $"{id}", "a, b", "1", "1", "2", "3", "4", "5", "6", "0.5", "0.25", "1", "2", "0.75" }),
            ];
        Write("BallData", File(100001, 100002));
        Write("BallData_zero", [.. File(100001), ""]);
        Load([BallDataTBL.Inst]);
        var ball = BallDataTBL.GetBallData(100002, false)!;
        Assert.Equal(("a, b", new Vector3(4, 5, 6), 0.75f), (ball.dataName, ball.SPMin[0], ball.throwSpeedRatio));
        // The time runs from 0.25 at 0 to 0.5 at 1, and 0.5 gives the middle, 0.375. Arguments
        // outside that span are held at its ends.
        Assert.Equal([0.5f, 0.375f, 0.25f], new[] { 1.5f, 0.5f, -1 }.Select(ball.GetZeroPosTime));
        None(errors);
        // The flag picks the list. 100002 was written to BallData alone, so the AI list does not
        // have it.
        Assert.Null(BallDataTBL.GetBallData(100002, true));
        Assert.EndsWith("[TBL] BallDataTBL(2,1) : AI BallData(100002) is not exists!", Assert.Single(TakeErrors()));

        string[] cut = File(100001, 100002);
        Write("BallData", [.. cut[..^3], "", .. cut[^2..]]);
        Load([BallDataTBL.Inst]);
        Assert.Contains("BallData, line 28: a number was expected", Assert.Single(TakeErrors()));
        Assert.Equal("BallDataTBL(1,0)", BallDataTBL.Inst.ToString());
    }

    [Fact]
    public void A_body_s_shape_and_the_coach_s_parts()
    {
        // A bone takes ten cells, the last three being its scale. Row 2 announces two bones and
        // brings one, so it is not kept.
        const string bone = ",Bip001 Spine1,0,0,0,0,0,0,1.5,1,1";
        Load(PlayerScaleTBL.Inst, $"1,1,fat,2{bone}{bone}", $"2,0,short,2{bone}");
        Assert.True(PlayerScaleTBL.GetData(1, out var shape));
        Assert.Equal((bodyType.fat, 1.5f), (shape.type, shape.boneData[1].scale.X));
        Assert.False(PlayerScaleTBL.GetData(2, out _));
        Assert.Single(TakeErrors());

        Write("CoachParts", "Scale,2");
        Load([CoachObjectTBL.Inst]);
        Assert.Equal([2, -1], new[] { CoachParts.Scale, CoachParts.spike }.Select(CoachObjectTBL.GetData));
        Assert.Single(TakeErrors());

        // 12 stands in the fifth cell of row 1 and the fourth of row 2, and row 1 is the answer.
        Load(UniformListTBL.Inst, "1,0,0,11,12,a", "2,0,0,12,13,b");
        Assert.Equal(1, UniformListTBL.GetData_TeamPartsTID(12)!.TID);
    }
}
