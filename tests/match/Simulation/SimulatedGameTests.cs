/*
 * Simulates matches from start to finish through Instance.Simulate and then examines what they
 * left in setUp.gameResult. The inherited SetUp picks the two clubs and fills setUp, a test may
 * alter its setInfo or reload its teams, and only then does Simulate run. The main test sums
 * batter and pitcher records of opposing teams and compares them with the score line and the list
 * of plays. Other tests cover pitching decisions, repeatability from a seed, rejected team data,
 * an exception in mid-game, the turn limit and two details reached inside InMatch.
 */
using Engine;
using Match;
using static Match.GameSituationType;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;

namespace Tests.Simulation;

public sealed class SimulatedGameTests : MatchModelTest
{
    /// <summary>
    /// A single game could balance by luck, so 300 are played with and without the DH. The
    /// situations seen in them are gathered to prove that the rare plays came up and were therefore
    /// balanced too.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_books_of_every_game_balance(bool isWithDH)
    {
        var seen = new HashSet<GameSituationType>();
        for (int game = 0; game < 300; game++)
        {
            // The gap between the two clubs grows by one every 30 games: game 0 is club 0 against
            // 1, game 30 is 0 against 2, and game 299 is 29 against 9. The gap runs from 1 to 10,
            // so no club meets itself.
            SetUp(game % 30, (game + 1 + game / 30) % 30, isWithDH);
            Assert.True(Instance.Simulate(setUp));
            var result = setUp.gameResult;
            var score = result.gameScore!;
            Assert.InRange(score.inning, 9, 12);
            CheckHalves(result, InningType.Top, score.awayRecord, result.awayTeamRecord!, result.homeTeamRecord!);
            CheckHalves(result, InningType.Bottom, score.homeRecord, result.homeTeamRecord!, result.awayTeamRecord!);
            CheckDecisions(result.awayTeamRecord!, result.awayDeltaScore);
            CheckDecisions(result.homeTeamRecord!, result.homeDeltaScore);
            Assert.Equal(result.GetMatchResult(FieldType.Home), result.matchResult);
            seen.UnionWith(result.gameSituation!.lstInfo.Select(play => play.situation));
        }
        // The first set must be contained in the second. A play missing here means that its
        // bookkeeping above went untested.
        Assert.Superset(new HashSet<GameSituationType> { HIT_3B, HR, BB, SF, SB, CS, GDP, CHANGE_IN }, seen);
        // He counts as walked.
        Assert.DoesNotContain(HBP, seen);
    }

    /// <summary>
    /// Compares one half's score line with the batters who made it and with the opposing pitchers
    /// who allowed it. Errors are the exception: line.errors belongs to the batting team itself,
    /// which made them while fielding in the other half, hence Errors(batters).
    /// </summary>
    static void CheckHalves(GameResult result, InningType half, BaseRecord line, TeamRecord batters, TeamRecord pitchers)
    {
        var batting = batters.GetTeamBatterRecord();
        var pitching = pitchers.GetTeamPitcherRecord();
        Assert.Equal((line.runs, line.hits, line.balls), (batting[B.Runs], batting.HIT, batting.BSD));
        Assert.Equal((line.hits, line.balls), (pitching[P.PHit], pitching.BSD));
        Assert.InRange(pitching[P.ER], 0, line.runs);
        Assert.Equal(line.errors, Errors(batters));
        Assert.Equal((batting[B.Bat], batting[B.StrikeOut]), (pitching[P.OpponentBat], pitching[P.PStrikeOut]));
        Assert.All(pitchers.pitcherRecords, pitcher => Assert.True(pitcher.pitchCount >= pitcher[P.OpponentBat]));

        // A home team that wins may not need its last half or may break it off, so its opponents
        // can be up to three outs short: 24 to 27 in nine innings. In the other cases each inning
        // must yield exactly three.
        int innings = result.gameScore!.inning;
        int outs = pitching[P.Outs];
        if (half == InningType.Bottom && result.homeDeltaScore > 0)
            Assert.InRange(outs, 3 * innings - 3, 3 * innings);
        else
            Assert.Equal(3 * innings, outs);
        // Whoever came up is out, has scored or was left on base.
        Assert.InRange(batting[B.Bat] - outs - line.runs, 0, 3 * innings);
        // Bases are empty when a half begins, so runners are followed for each inning separately.
        for (int inning = 1; inning <= innings; inning++)
            CheckRunners(result.gameSituation!.GetListByInning(inning, half));
    }

    /// <summary>
    /// Fielders' errors and pitchers' errors are kept in different records, so the team's total
    /// needs both.
    /// </summary>
    static int Errors(TeamRecord team) => team.GetTeamBatterRecord()[B.BError] + team.GetTeamPitcherRecord()[P.PError];

    // No play scores or retires a runner whom no batter of the inning became.
    static void CheckRunners(List<GameSituationInfo> plays)
    {
        // Only a lower bound is tested. Runs scored on an error are not subtracted, so the count
        // may run too high, but it must not fall below zero.
        int runners = 0;
        foreach (var play in plays)
        {
            // The change is net of the batter. A double play removes one runner, as the batter
            // never became one. A home run adds the batter and then subtracts the runs: with two
            // men on, 2 + 1 - 3 = 0.
            runners += play.situation switch
            {
                HIT or HIT_2B or HIT_3B or HR or BB or HBP or ROE => 1,
                GDP or CS or OOB => -1,
                _ => 0,
            };
            // An error counts itself there; all others count the runs.
            runners -= play.situation == E ? 0 : play.extraValue;
            Assert.True(runners >= 0, string.Join('\n', plays));
        }
    }

    /// <summary>
    /// A lead of zero is a tie and gives neither a win nor a loss. A save needs a win in the same
    /// staff, and the last check keeps one pitcher from getting both.
    /// </summary>
    static void CheckDecisions(TeamRecord team, int lead)
    {
        var staff = team.GetTeamPitcherRecord();
        Assert.Equal((lead > 0 ? 1 : 0, lead < 0 ? 1 : 0), (staff[P.Win], staff[P.Lose]));
        Assert.InRange(staff[P.Save], 0, staff[P.Win]);
        Assert.All(team.pitcherRecords, pitcher => Assert.InRange(pitcher[P.Win] + pitcher[P.Save], 0, 1));
    }

    /// <summary>
    /// The 60 games give 120 starters but at most 60 wins. At most 30 staffs may use a second
    /// pitcher, though at least one must, and starters must take 45 or more of the wins.
    /// </summary>
    [Fact]
    public void In_a_game_of_three_innings_most_starters_stay_and_win()
    {
        const int games = 60;
        int relieved = 0,
            wins = 0;
        for (int game = 0; game < games; game++)
        {
            SetUp(game % 30, (game + 1) % 30);
            // Starting in the seventh leaves three innings to play. It has to be set after SetUp
            // and before Simulate.
            setUp.setInfo.startInning = 7;
            Assert.True(Instance.Simulate(setUp));
            foreach (var team in new[] { setUp.gameResult.awayTeamRecord!, setUp.gameResult.homeTeamRecord! })
            {
                relieved += team.pitcherRecords.Count > 1 ? 1 : 0;
                // The starter is the one with order 1, and Single also fails if a staff has none
                // or two.
                wins += team.pitcherRecords.Single(static pitcher => pitcher.order == 1)[P.Win];
            }
        }
        Assert.InRange(relieved, 1, games / 2);
        Assert.InRange(wins, games * 3 / 4, games);
    }

    [Fact]
    public void A_seed_gives_the_same_game()
    {
        Assert.Equal(Play(), Play());

        List<string> Play()
        {
            // Seeding comes before SetUp, so that anything drawn during the set up is repeated as
            // well.
            Chance.Play.Seed(3);
            SetUp();
            Instance.Simulate(setUp);
            return setUp.gameResult.gameSituation!.lstInfo.ConvertAll(play => play.ToString());
        }
    }

    /// <summary>
    /// Each fault is put into the away team only. Loading must fail with a telling message, the
    /// half-loaded setUp must not be simulated, and the same loader and setUp must work again once
    /// the team is whole.
    /// </summary>
    [Theory]
    [InlineData("no pitcher", "starter(0) isn't exists!")]
    [InlineData("eight batters", "batting order is incomplete!")]
    [InlineData("unknown starter", "starter(0) isn't exists!")]
    [InlineData("unknown club", "table find failed!")]
    public void A_broken_side_fails_the_set_up_and_the_next_match_works(string fault, string message)
    {
        SetUp();
        var (away, home) = (setUp.awayTeam!, setUp.homeTeam!);
        // The teams are turned back into the form in which they are received, so the unspoiled
        // data is known to be loadable.
        var loader = new DataLoader
        {
            awayTeamData = Received(away),
            homeTeamData = Received(home),
            stadiumTID = setUp.setInfo.stadiumTID,
        };
        var players = loader.awayTeamData.players!;
        switch (fault)
        {
            case "no pitcher":
                players.RemoveAll(player => player.pitcher_idx >= 0);
                break;
            case "eight batters":
                players.RemoveAll(player => player.batter_idx == 4);
                break;
            case "unknown starter":
                // The starter is still listed here, but his card cannot be found. That gives the
                // same message as having no pitcher.
                players.Find(player => player.pitcher_idx == 0)!.SetCardTID(1);
                break;
            default:
                loader.awayTeamData.teamTID = 9999;
                break;
        }
        Assert.False(loader.ApplyMatchData(setUp));
        Assert.False(Instance.Simulate(setUp));
        Assert.Contains(TakeErrors(), error => error.Contains(message));

        // The fault was made in the lists themselves, so the away team has to be built afresh.
        loader.awayTeamData = Received(away);
        loader.gameLevel = GameLevel.Hard;
        Assert.True(loader.ApplyMatchData(setUp));
        Assert.Equal(GameLevel.Hard, setUp.setInfo.gameLevel);
        Assert.True(Instance.Simulate(setUp));
        Assert.True(setUp.gameResult.isValid);
    }

    /// <summary>
    /// OfType drops empty places in the team, which would otherwise reach the conversion as null.
    /// </summary>
    static xTeamLoadData Received(TeamInfo team) =>
        new()
        {
            userID = team.userCode,
            teamTID = team.teamTID,
            players = [.. team.players.OfType<PlayerBase>().Select(Received)],
        };

    static xPlayerData Received(PlayerBase card)
    {
        var data = new xPlayerData();
        data.SetCardTID(card.cardTID);
        data.SetStaminaScale(card.stamina.scale);
        data.SetBatterIndex(card.batterIndex);
        data.SetBatterPosition((int)card.batterPosition);
        data.SetPitcherIndex(card.pitcherIndex);
        data.SetPitcherPosition((int)card.pitcherPosition);
        return data;
    }

    [Fact]
    public void A_game_that_throws_leaves_no_match_behind()
    {
        SetUp();
        // Throws only once gameMgr exists, so the failure strikes while a match is under way and
        // there is something to clear up.
        void Fail(LogLevel level, string text)
        {
            if (level == LogLevel.Info && Instance.gameMgr != null)
                throw new IOException("disk full");
        }
        Engine.Log.written += Fail;
        bool isDone = Instance.Simulate(setUp);
        // The handler must go before the second Simulate, which would otherwise fail in the same
        // way.
        Engine.Log.written -= Fail;
        Assert.False(isDone);
        Assert.Null(Instance.gameMgr);
        Assert.Contains(TakeErrors(), error => error.Contains("disk full"));
        Assert.True(Instance.Simulate(setUp));
    }

    [Fact]
    public void A_game_without_a_last_inning_ends_at_the_turn_limit()
    {
        SetUp();
        // With both limits out of reach, only the turn limit can end the game. The wide range
        // allows for the varying number of turns in an inning.
        setUp.setInfo.endInning = setUp.setInfo.extendedInning = 10_000;
        Assert.True(Instance.Simulate(setUp));
        Assert.InRange(setUp.gameResult.gameScore!.inning, 50, 170);
    }

    [Fact]
    public void A_helpless_batter_still_costs_a_pitch() =>
        InMatch(() =>
        {
            // With contact this low, the pitch count still may not drop to zero for any of these
            // outcomes, and the ball count must stay between 0 and 3.
            match.attackTeam.curBatter!.playerAttribute.SetHomerunDerbyStat(PlayerStat.B_Contact, 5);
            foreach (var type in new[] { AO, BB, SO, SB })
            {
                Assert.Equal(1, Instance.matchSimulator!.CalcPitchCount(type));
                Assert.InRange(match.gameInfo.ballCount, 0, 3);
            }
        });

    [Fact]
    public void A_fielders_ratings_reach_his_actor() =>
        InMatch(() =>
        {
            var shortstop = match.defenseTeam.GetDefender(PlayerPosition.SS)!.playerAttribute;
            Assert.True(ThrowSpeed(100) > ThrowSpeed(30));

            // Changes the same shortstop each time. The actor's attribute is read only after
            // RefreshAttributes has carried the new rating over.
            float ThrowSpeed(int rating)
            {
                shortstop.SetHomerunDerbyStat(PlayerStat.D_Throw, rating);
                shortstop.RefreshAttributes();
                return shortstop.GetAttrib(Tarq.Mechanism.ActorAttributeType.Base_Throw_Speed);
            }
        });
}
