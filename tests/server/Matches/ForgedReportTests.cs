/*
 * Sends made-up season games, quick results and a home run derby to a running server, and checks
 * that impossible ones are refused while honest ones still pass. `OpenGame` starts the season and
 * the user's game and builds a `MadeUpGame` from the match data received; a test then falsifies
 * one of its turns or its final report and sends it with `Tell` or `Ask`. Gold, season and kept
 * match are looked up in the database at each use, so the assertions see what the server stored
 * and not what it answered. Time passes through `Clock.Skip`.
 */
using Bench;
using Bench.Relay;
using Engine;
using Match;
using Net;
using Season;
using Server;
using static Net.GProtocol;
using static Tests.Driver.MadeUpGame;

namespace Tests.ServerSide;

/// <summary>A client that plays nothing and reports games all the same.</summary>
public sealed class ForgedReportTests : EngineTest
{
    const int quickTicket = 9000101;

    readonly Servers servers;
    readonly BareSeat forger;

    public ForgedReportTests()
    {
        ServerProcess.LoadTables();
        servers = Driver.StockedHome.Start(home);
        forger = new("forger", servers.ports.game, servers.ports.match, () => servers.Step(1));
    }

    long gold => Account.Load(servers.db, forger.account)!.gold;
    StoredSeason season => StoredSeason.Find(servers.db, forger.account)!;
    /// <summary>
    /// The user's team must be in exactly one fixture of the current round, or `Single` throws.
    /// Once a round is complete, the same property yields the game of the next round.
    /// </summary>
    Fixture ownGame => season.Fixtures().Single(game => game.Has(season.team));

    /// <summary>The result byte of the answer.</summary>
    byte Ask(PROTOCOL_TYPE request, byte[] body)
    {
        Send(forger.game, (ushort)request, body);
        // An answer has the type number that follows its request's, and its first byte is the
        // result, with 0 for accepted.
        return forger.game.Next((ushort)(request + 1)).ReadByte();
    }

    void StartSeason() => Assert.Equal(0, Ask(PROTOCOL_TYPE.R_SEASON_START, [1]));

    /// <summary>Opens the user's game as one to be simulated, and makes up how it went.</summary>
    MadeUpGame OpenGame()
    {
        StartSeason();
        var game = ownGame;
        // The order of the fields is the message's layout: game, away team, home team, then the
        // play style and one more byte.
        byte[] start = Fill(w =>
        {
            w.Write(game.game);
            w.Write(game.away);
            w.Write(game.home);
            w.Write([(byte)PlayStyle.Simul, 0]);
        });
        Assert.Equal(0, Ask(PROTOCOL_TYPE.R_SEASON_MATCHSTART, start));
        return MadeUpGame.Of(forger.game.Get<GX.E_MATCH_DATA>().match);
    }

    /// <summary>
    /// A turn is a notice without an answer of its own. The request sent after it makes sure that
    /// the server has dealt with the turn before a test looks at `stored`.
    /// </summary>
    void Tell(Turn turn)
    {
        Send(forger.game, (ushort)PROTOCOL_TYPE.N_MATCH_TURN_END, turn.Bytes(), isEnciphered: true);
        // Whatever is answered next comes after it.
        forger.game.Ask(new R_SEASON_LEVEL());
    }

    /// <summary>
    /// Throws if no season game is kept, so a lie that made the server drop the game would fail the
    /// test as well.
    /// </summary>
    byte[] stored => KeptMatches.Find(servers.db, forger.account, GameMode.Season)!.ToBytes();

    /// <summary>
    /// Each entry spoils one thing in a turn that would otherwise be accepted. A total is a card, a
    /// counter and a value, and the four lists in `totals` keep batting and pitching of the two
    /// sides apart. Most lies break an agreement between them: `outs++`, for example, raises the
    /// outs while no pitcher's total rises with it. The last one names the same card and counter 14
    /// twice, with values 1 and 2.
    /// </summary>
    public static TheoryData<string, Action<Turn>> turnLies =>
        new()
        {
            { "60,000 runs", static turn => turn.inningScore = 60_000 },
            { "a run that nobody scored", static turn => turn.inningScore++ },
            { "an out that no pitcher made", static turn => turn.outs++ },
            { "a batter whom nobody has", static turn => turn.totals[1].Add((7, 3, 1)) },
            { "two batters", static turn => turn.totals[1][0] = turn.totals[1][0] with { value = 2 } },
            { "a strikeout and a hit", static turn => turn.totals[1].Add((turn.totals[1][0].card, 3, 1)) },
            { "a home run of the side in the field", static turn => turn.totals[3].Add((turn.totals[2][0].card, 6, 1)) },
            { "a strikeout more than the batter's", static turn => turn.totals[2][1] = turn.totals[2][1] with { value = 9 } },
            { "a counter twice", static turn => turn.totals[3].AddRange([(turn.loser, 14, 1), (turn.loser, 14, 2)]) },
        };

    [Theory]
    [MemberData(nameof(turnLies))]
    public void A_turn_that_cannot_follow_changes_nothing(string lie, Action<Turn> change)
    {
        var game = OpenGame();
        var turns = game.Play().GetEnumerator();
        turns.MoveNext();
        // Taken before the lie is told, and compared byte by byte afterwards, so a partly applied
        // turn would show too.
        byte[] before = stored;
        var told = turns.Current;
        change(told);
        Tell(told);
        Assert.True(before.SequenceEqual(stored), lie);
    }

    [Fact]
    public void A_game_is_told_in_its_order_takes_its_time_and_is_paid_once()
    {
        var game = OpenGame();
        long before = gold;
        // Before any turn is told, neither the ninth inning nor the hosts' half of the first can
        // be next.
        Assert.Equal(Reason.Wrong, Ask(PROTOCOL_TYPE.R_MATCH_INNING_CHANGE, Inning(9, visitors)));
        Assert.Equal(Reason.Wrong, Ask(PROTOCOL_TYPE.R_MATCH_INNING_CHANGE, Inning(1, hosts)));
        Assert.Equal(Reason.NotNow, End());
        game.Tell(
            forger.game,
            game.Play().GetEnumerator(),
            (ushort)PROTOCOL_TYPE.N_MATCH_TURN_END,
            (ushort)PROTOCOL_TYPE.R_MATCH_INNING_CHANGE
        );
        // All turns are told, but no time has passed on the clock. The tuple is evaluated from
        // left to right, so `gold` is read after the attempt to end the game.
        Assert.Equal((Reason.NotNow, before), (End(), gold));

        // As long as the game itself takes to run through a short match: 72 batters, 12 game seconds for each.
        Clock.Skip(TimeSpan.FromSeconds(72 * 12 / GameSpeedTBL.GetData(GameSpeedType.SimulationPlay_Speed)));
        // 72 * 12 makes 864 game seconds, which the table's simulation speed turns into real ones.
        // After that the same report that was refused above is accepted.
        Assert.Equal(0, End());
        long paid = gold - before;
        Assert.InRange(paid, 1, 2_500);
        // Ending the game again is answered with 0, as if it had worked, but the gold must stay at
        // what the first time paid.
        Assert.Equal((0, paid), (End(), gold - before));

        byte End() =>
            Ask(
                PROTOCOL_TYPE.R_SEASON_MATCHEND,
                Fill(w =>
                {
                    w.Write(0L);
                    w.Write((ushort)game.teams[visitors].score);
                    w.Write((ushort)game.teams[hosts].score);
                })
            );
    }

    /// <summary>
    /// Each entry spoils a whole report that adds up. Some change one figure so that it contradicts
    /// another, such as a batter's counter 3 without the pitcher's share. Others change two figures
    /// together, so that they agree and just their size gives them away: 60,000 runs stand both in
    /// the score and in the batter's counter 8, and counters 12 and 13 both get 65,535, so that
    /// there are as many tries as stolen bases.
    /// </summary>
    public static TheoryData<string, Action<MadeUpGame>> reportLies =>
        new()
        {
            { "60,000 runs", static game => game.teams[visitors].score = 60_000 },
            {
                "60,000 runs by one batter",
                static game => (game.teams[visitors].score, game.teams[visitors].batters[0].counters[8]) = (60_000, 60_000)
            },
            { "a batter whom nobody has", static game => game.teams[hosts].batters[3].uid = 7 },
            { "one batter twice", static game => game.teams[hosts].batters[3].uid = game.teams[hosts].batters[4].uid },
            { "a hit that no pitcher allowed", static game => game.teams[visitors].batters[2].counters[3]++ },
            { "one inning", static game => game.teams[visitors].pitcher.counters[1] = game.teams[hosts].pitcher.counters[1] = 3 },
            {
                "65,535 stolen bases",
                static game => game.teams[hosts].batters[3].counters[13] = game.teams[hosts].batters[3].counters[12] = 65_535
            },
            { "a stolen base without a try", static game => game.teams[hosts].batters[3].counters[13] = 1 },
            { "60,000 errors", static game => game.teams[visitors].batters[0].counters[14] = 60_000 },
            { "ten games in one", static game => game.teams[visitors].batters[0].counters[0] = 10 },
            { "nine quality starts", static game => game.teams[visitors].pitcher.counters[13] = 9 },
            { "two wins", static game => game.teams[visitors].pitcher.counters[2] = game.teams[hosts].pitcher.counters[2] = 1 },
        };

    [Theory]
    [MemberData(nameof(reportLies))]
    public void A_whole_game_that_does_not_add_up_is_refused_and_stays_open(string lie, Action<MadeUpGame> change)
    {
        StartSeason();
        // Two tickets cover both attempts at the user's own game, the false one and the honest
        // one, whether or not a refusal uses one up.
        servers.Run((Probe p) => p.me.Give(p.db, quickTicket, 2), forger.account);
        var own = ownGame;
        var other = season.Fixtures().First(game => !game.Has(season.team));
        // The user's game and a game between two other teams go through different requests, and
        // both have to be checked.
        foreach (
            var (fixture, request, isUsers) in new[]
            {
                (own, PROTOCOL_TYPE.R_SEASON_MATCHEND_Q, true),
                (other, PROTOCOL_TYPE.R_SEASON_MATCHEND_AI, false),
            }
        )
        {
            var game = MadeUpGame.Of(servers.db, forger.account, fixture);
            // Written out before `change` alters the game in place; made later, this report would
            // contain the lie too.
            byte[] honest = game.Report(fixture.game, isUsers);
            change(game);
            long before = gold;
            Assert.True(Ask(request, game.WriteReport(fixture.game, isUsers)) == Reason.Wrong, lie);
            Assert.Equal(before, gold);
            // The honest report still being accepted proves that the refusal left the fixture
            // open.
            Assert.Equal(0, Ask(request, honest));
        }
    }

    /// <summary>When the answer to its start gets lost, the user doesn't know of his game and may choose a quick one.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, Reason.NotNow)]
    public void A_quick_result_ends_only_a_game_that_has_not_begun(int turns, byte answer)
    {
        // With 0 turns the loop body does not run, but `OpenGame` does, so the match is open on
        // the server in both cases.
        foreach (var turn in OpenGame().Play().Take(turns))
            Tell(turn);
        servers.Run((Probe p) => p.me.Give(p.db, quickTicket, 1), forger.account);
        byte[] report = MadeUpGame.Of(servers.db, forger.account, ownGame).Report(ownGame.game, isUsers: true);
        Assert.Equal(answer, Ask(PROTOCOL_TYPE.R_SEASON_MATCHEND_Q, report));
        // Without a turn the quick result takes the place of the opened game, which is then gone.
        // After one turn the result is refused and the opened game must still be there.
        Assert.Equal(turns > 0, KeptMatches.Find(servers.db, forger.account, GameMode.Season) != null);
    }

    [Fact]
    public void Quick_games_do_not_follow_each_other_in_no_time_or_all_day()
    {
        StartSeason();
        servers.Run((Probe p) => p.me.Give(p.db, quickTicket, 3), forger.account);
        // The fixtures are fetched once, so the loop stays with the first round although the
        // season moves on when its last game ends.
        foreach (var game in season.Fixtures())
            Assert.Equal(0, End(game));
        Assert.Equal(1, season.round);
        // The next round's own game comes too soon after the last one; three seconds later the
        // same report passes.
        Assert.Equal(Reason.NotNow, End(ownGame));
        Clock.Skip(TimeSpan.FromSeconds(3));
        Assert.Equal(0, End(ownGame));

        // As many in a day as the longest season has.
        servers.Run((Probe p) => p.Progress.Add(p.me, Mission.MissionKind.SeasonGame, 198), forger.account);
        foreach (var game in season.Fixtures().Where(game => !game.Has(season.team)))
            Assert.Equal(0, End(game));
        // Waiting first rules out the refusal for haste, so what remains is the limit for the day,
        // reached by the 198 games added to the two just played.
        Clock.Skip(TimeSpan.FromSeconds(3));
        Assert.Equal(SeasonRefusal.tooManyToday, End(ownGame));
        Clock.Skip(TimeSpan.FromDays(1));
        Assert.Equal(0, End(ownGame));

        // Chooses the request by whether the user's team takes part, and reports a game that adds
        // up, so a refusal can come from the timing or the day's count but not from the figures.
        byte End(Fixture game)
        {
            bool isUsers = game.Has(season.team);
            byte[] report = MadeUpGame.Of(servers.db, forger.account, game).Report(game.game, isUsers);
            return Ask(isUsers ? PROTOCOL_TYPE.R_SEASON_MATCHEND_Q : PROTOCOL_TYPE.R_SEASON_MATCHEND_AI, report);
        }
    }

    [Fact]
    public void A_derby_of_hundreds_of_home_runs_is_refused()
    {
        StartSeason();
        // Looks for the first derby day among rounds 0 to 99 and throws if the schedule has none.
        int day = Enumerable.Range(0, 100).First(round => season.DayOf(round) == SeasonScheduleData.Type.Homerun);
        season.MoveTo((Series.PennantRace, day));
        int own = season.team;
        // Without the user's own team, which takes seed 1. Seeds 2 to 8 index this list directly,
        // so it needs at least nine teams.
        var teams = SeasonLineupTBL.GetData(season.difficulty)!.teams.FindAll(team => team.teamTID != own);
        byte[] seeds = Fill(w =>
        {
            w.Write((byte)8);
            for (int seed = 1; seed <= 8; seed++)
            {
                w.Write((byte)seed);
                w.Write(seed == 1 ? own : teams[seed].teamTID);
                // The user's batter is named by the `uid` of a card he owns, the others by the
                // `cardTID` from the lineup table.
                w.Write(seed == 1 ? Cards.All(servers.db, forger.account)[0].uid : teams[seed].players[0].cardTID);
            }
        });
        Assert.Equal(0, Ask(PROTOCOL_TYPE.R_HR_START, seeds));
        Assert.Equal(0, Ask(PROTOCOL_TYPE.R_HR_MATCHSTART, Fill(static w => w.Write(1))));
        // The calls run from left to right: 200 home runs are refused, and the same match can then
        // still be ended with 15.
        Assert.Equal((Reason.Wrong, 0), (End(200), End(15)));

        byte End(int homeRuns) =>
            Ask(
                PROTOCOL_TYPE.R_HR_MATCHEND,
                Fill(w =>
                {
                    w.Write(1);
                    w.Write((byte)2);
                    // Side 1 is the user with seed 1 and side 2 is seed 8, whose 3 home runs stay
                    // the same, so the two reports differ in the user's count alone.
                    foreach (var (side, seed, count) in new[] { (1, 1, homeRuns), (2, 8, 3) })
                    {
                        w.Write([(byte)side, (byte)seed]);
                        w.Write(count);
                    }
                })
            );
    }

    public override void Dispose()
    {
        forger.Dispose();
        servers.Dispose();
        base.Dispose();
    }
}
