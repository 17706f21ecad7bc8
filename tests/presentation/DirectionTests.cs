/*
 * Checks how in-game directions are chosen, queued and aimed, against a real match that has been
 * run up to ThrowStart. The constructor stages the match, Row puts condition rows into a shared
 * table, and the tests then call PlayDirection or Update and read the match's camera, bodies and
 * timers. The table outlives the match, so Dispose has to take the rows out again.
 */
using System.Numerics;
using Bench.Matches;
using Engine;
using Match;

namespace Tests;

/// <summary>Rows of a type of the tests' own, in a real match: the away side trails by one in the first inning.</summary>
public sealed class DirectionTests : EngineTest
{
    const string type = "Rehearsal";
    /// <summary>
    /// Target codes: 11 yields the pitcher and 13 the batter, while 15 depends on the position that
    /// is passed with the call, so TOTAL finds nobody for it.
    /// </summary>
    const int pitcher = 11,
        batter = 13,
        fielderAtRole = 15;

    readonly MatchStage stage;

    GameDirection direction => stage.match.gameDirection;

    public DirectionTests()
    {
        stage = new(1);
        stage.Begin(new() { homeScore = 1 });
        stage.RunUntil(() => stage.state == GameStateType.ThrowStart);
        // Anything left over from the way to this state would mix with the timers and the queue
        // that the tests read.
        direction.Clear();
    }

    public override void Dispose()
    {
        // Rows left here would join the groups of the next test, as they share one type. Tests
        // that add no row may find no list at all.
        IngameDirectionConditionTBL.GetData(type)?.Clear();
        stage.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Rows with the same link form one group. A default condition writes code 0, which leaves the
    /// row unconditional, and mover 0 also blanks the cell that would hold Wave.
    /// </summary>
    static void Row(
        int link,
        string camera,
        float seconds,
        int weight = 100,
        (int code, int value) when = default,
        int mover = 0,
        string next = ""
    ) =>
        IngameDirectionConditionTBL.Inst.AddData(
            new(
                new Cells(
                    type,
                    link,
                    $"{type},0,0,{link},0,{camera},{pitcher},{seconds},0,{mover},Default,,{(mover == 0 ? "" : "Wave")},Position,,5,0,6,0,{when.code},{when.value},0,0,0,0,{next},{weight}"
                )
            )
        );

    [Fact]
    public void Groups_that_hold_are_drawn_by_weights_that_may_leave_nothing()
    {
        const int attackSide = 10,
            homeWon = 30;
        // Away bats and nobody has won, so only groups 1 and 2 hold: a draw of 30 still takes the
        // first, 31 takes the second, and 51 lies past their sum of 50. Groups 3 and 4 would take
        // it if their conditions were ignored.
        Row(1, "Base_1B", 1, 30);
        Row(2, "Base_2B", 2, 20, (attackSide, (int)FieldType.Away));
        Row(2, "Base_3B", 5);
        Row(3, "Home_Plate", 3, 50, (attackSide, (int)FieldType.Home));
        Row(4, "Home_Plate", 4, 50, (homeWon, 1));
        // Group 2 returns 5, not the sum of 2 and 5, and shows the camera of its first row. The
        // draw of 51 returns 0 and leaves that camera in place, so the order of the cases matters.
        foreach (var (draw, seconds, camera) in new[] { (30, 1f, "Base_1B"), (31, 5, "Base_2B"), (51, 0, "Base_2B") })
        {
            Chance.Show.Script((draw + 0.5) / 100);
            Assert.Equal((seconds, camera), (direction.PlayDirection(type), stage.match.gameCamera.cameraType));
        }
        Assert.Equal(0, direction.PlayDirection("NoSuchType"));
    }

    [Fact]
    public void A_direction_that_queues_itself_plays_once_more()
    {
        Row(1, "Base_1B", 1, next: type);
        direction.PlayDirection(type);
        // Half of the row's one second has passed, so the queued type must still be waiting.
        direction.directionPlayTime = 0.5f;
        direction.Update();
        Assert.Equal(type, direction.nextDirectionType);
        direction.directionPlayTime = 1.1f;
        direction.Update();
        // Past 1 s the queued type starts with its timer at zero. Its row names itself again, yet
        // the queue stays empty, which keeps it from repeating without end.
        Assert.Equal(("", 0, 1), (direction.nextDirectionType, direction.directionPlayTime, direction.directionTime));
    }

    [Fact]
    public void A_target_that_finds_nobody_leaves_the_one_before_alone()
    {
        var body = stage.match.defenseTeam.pitcher!.actor!.model!;
        var before = body.GetPosition();
        Row(1, "Base_1B", 1, mover: fielderAtRole);
        direction.PlayDirection(type, E_PLAYER_POSITION.TOTAL);
        Assert.Equal(before, body.GetPosition());
        Assert.Same(body.body, stage.match.gameCamera.goTarget);

        // Shows that the body can be moved at all; without this the unchanged position above would
        // prove little.
        direction.GetDirectionTarget(pitcher, E_PLAYER_POSITION.TOTAL).SetPosition(new(DirectionSetPositionType.Base2, "", default));
        Assert.True(Vector3.Distance(new(0, 0, 38.5f), body.GetPosition()) < 0.01f);
    }

    [Fact]
    public void Batters_are_counted_back_from_the_main_one_round_the_order()
    {
        var lineup = stage.match.attackTeam.batters;
        // The first man of the order is at bat. Code 203 steps one back from index 0 and wraps to
        // 8; 210 steps eight back and lands on 1.
        Assert.Same(lineup[0], direction.GetDirectionTargetPlayer(batter, E_PLAYER_POSITION.TOTAL));
        Assert.Same(lineup[8], direction.GetDirectionTargetPlayer(203, E_PLAYER_POSITION.TOTAL));
        Assert.Same(lineup[1], direction.GetDirectionTargetPlayer(210, E_PLAYER_POSITION.TOTAL));
        Assert.Same(
            stage.match.defenseTeam.GetDefender(PlayerPosition.SS),
            direction.GetDirectionTargetPlayer(106, E_PLAYER_POSITION.TOTAL)
        );
        // The score is seen from the side at bat: 0 to 1 is a Chase by 1.
        var terms = new GameDirection.DirectionTermsInfo(stage.match.gameInfo, E_PLAYER_POSITION.TOTAL);
        Assert.Equal(((int)ScoreType.Chase, 1), (terms.scoreType, terms.scoreUnit));
    }
}
