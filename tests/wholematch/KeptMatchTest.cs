/*
 * Ties a match in the scene to a record on the server's side, for tests that compare the two.
 * Start makes a new record from the stage's teams, and Resume builds another stage from the same
 * record, so Start has to come first. Both load the match through Receive, from the record's
 * bytes, and both pass through Report, which sends the turns and innings of the play to a Keeper.
 * State and Counters turn a match into text that can be compared.
 */
using Bench.Matches;
using Engine;
using Match;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.WholeMatches;

/// <summary>A match in the scene reports to the server's keeper, and is rebuilt from the stored bytes.</summary>
public abstract class KeptMatchTest : EngineTest
{
    /// <summary>
    /// Set while Start sets up its stage; Resume and Receive read it and never replace it.
    /// </summary>
    protected MatchRecord record = null!;

    protected MatchStage Start(int seed, PlayStyle style) =>
        Report(
            new(
                seed,
                style,
                setUp: data =>
                {
                    var rules = new KeptMatch
                    {
                        matchMode = GameMode.Editor,
                        matchStyle = style,
                        myFieldType = data.userTeamInfo?.fieldType ?? FieldType.Home,
                        gameLevel = GameLevel.Easy,
                        stadiumTID = data.setInfo.stadiumTID,
                        weatherTID = 1,
                    };
                    // Equal user codes must not mix the sides up.
                    data.awayTeam!.userCode = data.homeTeam!.userCode;
                    // The record must exist before Receive turns it into bytes, and before Report
                    // hands it to the Keeper.
                    record = MatchRecord.Begin(1, rules, data.awayTeam, data.homeTeam);
                    Receive(style);
                }
            )
        );

    /// <summary>
    /// The teams come from the record, so the stage's own data is ignored, and isContinue makes the
    /// loader go on instead of beginning anew.
    /// </summary>
    protected MatchStage Resume(PlayStyle style, int seed = 1) =>
        Report(new(seed, style, setUp: _ => Receive(style).gameLoader!.isContinue = true));

    protected DataManager Receive(PlayStyle style)
    {
        Assert.True(GX.OnRecv_E_MATCH_DATA(new PacketReader(record.ToBytes())).isOK);
        var data = Info.matchDataMgr!;
        // Easy was set in the rules by Start, so finding it here shows that they came through the
        // bytes.
        Assert.Equal(GameLevel.Easy, data.setInfo.gameLevel);
        // The stored rules say Editor, so the module is chosen here as for a season match in this
        // style.
        data.SetModuleType(DataManager.GetDefaultModuleType(GameMode.Season, style));
        return data;
    }

    MatchStage Report(MatchStage stage)
    {
        var (server, client) = (new Keeper(record), stage.match.gameKeeper!);
        // The handlers are static, so they serve the stage that was reported last. Two stages
        // cannot report side by side.
        GameKeeper.onSendTurnEnd = () =>
        {
            // The report is taken before the reset, which clears the client for the next turn.
            server.EndTurn(TurnReport.Of(client));
            client.Reset();
            return Result.OK;
        };
        // Failed leaves no hold, as if the answer had come at once.
        GameKeeper.onSendInningChange = () =>
        {
            server.ChangeInning(InningReport.Of(client));
            return new Result(SERVER_TYPE.GSERVER, 0, 0, Result.failValue);
        };
        KeptStage.GrantChanges(stage, server);
        return stage;
    }

    /// <summary>
    /// Batters are sorted by card and pitchers by order, so two records with the same figures give
    /// the same text however their lists are arranged.
    /// </summary>
    protected static string Counters(TeamRecord team) =>
        string.Join(
            '\n',
            team.batterRecords.OrderBy(r => r.cardTID)
                .Select(r =>
                    $"{r.cardTID} {r.lineup}/{r.order} {string.Join(',', Enum.GetValues<BatterRecord.Type>().Select(r.GetRecord))}"
                )
                .Concat(
                    team.pitcherRecords.OrderBy(r => r.order)
                        .Select(r => $"{r.cardTID} {r.order} {string.Join(',', Enum.GetValues<PitcherRecord.Type>().Select(r.GetRecord))}")
                )
        );

    /// <summary>
    /// Covers score, outs, bases, batting orders, pitcher and each player's counters, so a
    /// difference in any of them makes two matches unequal.
    /// </summary>
    protected static string State(GameManager match)
    {
        var (info, keeper) = (match.gameInfo, match.gameKeeper!);
        return $"{info.inning} {info.inningType} {info.outCount} out {info.awayScore}:{info.homeScore} hits {info.gameScore.awayRecord.hits} "
            + $"{keeper.runner_01Base} {keeper.runner_02Base} {keeper.runner_03Base} up {match.awayTeam.curBattingOrder}/{match.homeTeam.curBattingOrder} "
            + $"pitcher {match.defenseTeam.pitcher!.cardTID} {keeper.pitchCount}\n"
            + Counters(match.gameRecorder.awayTeam.GetTeamRecord())
            + Counters(match.gameRecorder.homeTeam.GetTeamRecord());
    }
}
