/*
 * Sends season and derby requests to the server's own handlers and checks the refusals, stored
 * games and gold that follow. Ask runs one request for the test account and turns a thrown Refusal
 * into its reason, so 0 means that the request was accepted. Report makes the game reports, which
 * the tests then bend to provoke a refusal or a payment. MoveTo puts the stored season straight
 * into the stage that a test needs, without the games before it. Payments are judged by storedGold
 * before and after. The derby is played in two ways: by bare requests in IsDerbyPaid, through the
 * client's panels in PlayDerby.
 */
using Mission;
using Net;
using Season;
using Server;
using static Net.GProtocol;

namespace Tests.Seasons;

/// <summary>What the server says to a client that breaks the rules.</summary>
public class SeasonServerTests : SeasonTest
{
    /// <summary>
    /// Each use calls Find again, so code that makes several changes to one season keeps it in a
    /// local first, as PlayDerby does.
    /// </summary>
    static StoredSeason stored => StoredSeason.Find(db, account)!;

    /// <summary>The reason of the refusal, or 0.</summary>
    static int Ask<T>(Action<T> request)
        where T : Handlers
    {
        // Stays 0 unless a Refusal is caught. Another exception leaves the lambda, so a broken
        // handler does not pass for a refusal.
        int reason = 0;
        servers.Run(
            (T handlers) =>
            {
                try
                {
                    request(handlers);
                }
                catch (Refusal refusal)
                {
                    reason = refusal.result;
                }
            },
            account
        );
        return reason;
    }

    /// <summary>
    /// Reads the made-up game's bytes back through the message's own Fields, so the handlers get a
    /// report that has been through the wire format. Each call gives a new object, so a test may
    /// change one report and still send the unchanged one.
    /// </summary>
    static GameReport Report(Fixture game)
    {
        var message = new R_SEASON_MATCHEND_AI();
        message.Fields(new Wire(new PacketReader(MadeUpGame.Of(db, account, game).Report(game.game, isUsers: false))));
        return message.report;
    }

    /// <summary>
    /// Reports a game the way the client does for games between computer teams. Given the user's
    /// own game, it must be refused.
    /// </summary>
    static int AsComputerGame(GameReport report) => Ask((SeasonGameEnds ends) => ends.R_SEASON_MATCHEND_AI(new() { report = report }));

    [Fact]
    public void Only_the_open_games_are_taken_and_each_once()
    {
        world.Server(static () =>
        {
            // Single also checks that the user's team has exactly one game among the fixtures.
            var own = stored.Fixtures().Single(static game => game.Has(stored.team));
            var other = stored.Fixtures().First(game => game != own);
            // The last match of the whole schedule, which is not open yet.
            var later = stored.schedule.lstMatchs[^1];
            Assert.Equal(Reason.Wrong, AsComputerGame(Report(own)));
            Assert.Equal(Reason.Wrong, Ask((SeasonGameEnds ends) => ends.R_SEASON_MATCHEND_Q(new() { report = Report(other) })));
            // The right game number, but with home and away exchanged.
            Assert.Equal(Reason.NotNow, AsComputerGame(Report(other with { away = other.home, home = other.away })));
            // Here number and teams fit each other; only the time is wrong.
            Assert.Equal(
                Reason.NotNow,
                AsComputerGame(Report(other with { game = later.matchNo, away = later.awayTeamTID, home = later.homeTeamTID }))
            );
            Assert.Equal(Reason.Wrong, Ask(static (SeasonGameEnds ends) => ends.R_SEASON_MATCHEND(new() { homeScore = 9 })));
            // The same report twice is accepted twice, so a client may repeat it when it got no
            // answer. The count of stored games at the end shows that the repeat added none.
            Assert.Equal((0, 0), (AsComputerGame(Report(other)), AsComputerGame(Report(other))));
            // One run more makes it a different report of a game that is already stored, so it is
            // no longer taken for a repeat.
            var changed = Report(other);
            changed.home.score++;
            Assert.Equal(Reason.NotNow, AsComputerGame(changed));
            // The season is still in its first round, so neither the regular season, the
            // postseason nor a derby can be ended.
            Assert.Equal(Reason.NotNow, Ask(static (Server.Seasons seasons) => seasons.R_SEASON_PENNENTRACE_END(new())));
            Assert.Equal(Reason.NotNow, Ask(static (Server.Seasons seasons) => seasons.R_POSTSEASON_END(new())));
            Assert.Equal(Reason.NotNow, Ask(static (Derbies derbies) => derbies.R_HR_END(new())));
        });
        Assert.Equal(1, storedGames);
    }

    [Fact]
    public void The_regular_season_pays_once_and_nothing_for_an_award_that_the_records_do_not_bear_out()
    {
        long before = storedGold;
        long prize = world.Server(static () =>
        {
            // Goes to the result of the regular season without playing a game, so there are no
            // records that could support an award.
            stored.MoveTo((Series.PennantResult, 0));
            // Claims the MVP for the user's own team. The request is still accepted, but the gold
            // at the end must hold the prize for the place and nothing for this claim.
            var claim = new R_SEASON_PENNENTRACE_END
            {
                awards = [new() { type = SeasonAwardRewardData.Type.Season_MVP, teamTID = stored.team }],
            };
            // The second round repeats the claim: it is answered with 0 again and must not pay
            // again.
            for (int i = 0; i < 2; i++)
                Assert.Equal(0, Ask((Server.Seasons seasons) => seasons.R_SEASON_PENNENTRACE_END(claim)));
            // Without a game all teams share the first place.
            return SeasonRegularRewardTBL
                .GetData(1, 1)!
                .items.Single(static item => item.itemData!.itemEffectType == ItemEffectType.Gold)
                .itemCount;
        });
        Assert.Equal(before + prize, storedGold);
    }

    [Fact]
    public void A_won_game_pays_for_the_win_and_for_each_thing_that_the_users_players_did()
    {
        long before = storedGold;
        long paid = world.Server(static () =>
        {
            var report = Report(stored.Fixtures().Single(static game => game.Has(stored.team)));
            // His home run batted nobody in, so that runs and runs batted in differ.
            var own = report.home.teamTID == stored.team ? report.home : report.away;
            // With no runs batted in but a run scored, a payment that counted the wrong one of the
            // two would miss the sum below.
            own.batters[0].counters[(int)BatterRecord.Type.RBI] = 0;
            // Two steals rather than one, so that the test sees the reward multiplied: the sum
            // below expects the value for a steal times 2.
            own.batters[0].counters[(int)BatterRecord.Type.StealTry] = own.batters[0].counters[(int)BatterRecord.Type.StealSuccess] = 2;
            GameEarnings? earnings = null;
            // Ask returns only the reason, so the earnings are brought out through the captured
            // local.
            Assert.Equal(0, Ask((SeasonGameEnds ends) => earnings = ends.R_SEASON_MATCHEND_Q(new() { report = report }).earnings));

            // Strikeouts are paid up to maxCount. The sum below expects exactly that many, so the
            // made-up game must hold at least as many strikeouts.
            int most = Gold(SeasonGameRewardData.Type.StrikeOut).maxCount;
            Assert.InRange(most, 1, 27);
            Assert.Equal(Gold(SeasonGameRewardData.Type.Win).goldValue, earnings!.gainMoney);
            Assert.Equal(
                Gold(SeasonGameRewardData.Type.Hit).goldValue
                    + Gold(SeasonGameRewardData.Type.Homerun).goldValue
                    + Gold(SeasonGameRewardData.Type.Runs).goldValue
                    + Gold(SeasonGameRewardData.Type.Steal).goldValue * 2
                    + Gold(SeasonGameRewardData.Type.StrikeOut).goldValue * most,
                earnings.gainRecMoney
            );
            return earnings.gainMoney + earnings.gainRecMoney;
        });
        Assert.Equal(before + paid, storedGold);

        static SeasonGameRewardData Gold(SeasonGameRewardData.Type type) => SeasonGameRewardTBL.GetData(1, type)!;
    }

    [Fact]
    public void A_new_stage_begins_the_rotation_anew_with_rested_pitchers() =>
        world.Server(static () =>
        {
            // A game without the user's team, since it is reported as a computer game.
            var game = stored.Fixtures().First(static game => !game.Has(stored.team));
            Assert.Equal(0, AsComputerGame(Report(game)));
            stored.SetStamina([new() { cardUID = 1, staminaScale = 5000 }]);
            // A move within the same series keeps the state: after one game the home team's
            // starter has gone from 0 to 1, and the stamina of card 1 is still 5000.
            stored.MoveTo((Series.PennantRace, 1));
            Assert.Equal((1, 5000), (stored.Starter(game.home), stored.Stamina()[1]));
            // A move into another series clears both: the starter is 0 again and no stamina row is
            // left.
            stored.MoveTo((Series.PostSeason_C, 0));
            Assert.Equal((0, 0), (stored.Starter(game.home), stored.Stamina().Count));
        });

    /// <summary>Each row: the games since the last derby, and whether the next one pays. A season has 15 games before its derby and 16 after it.</summary>
    [Fact]
    public void Who_leaves_a_season_after_its_derby_gets_no_more_derbies_paid_than_who_plays_on()
    {
        (int games, bool pays)[] ofOneDay = [(15, true), (15, false), (15, false), (15, true), (30, false), (1, true)];
        // The rows share one day and build on each other, so their order matters. The first derby
        // pays. After it 15 and 30 games are too few, but 45 are enough, as a whole season has 15
        // + 16 = 31. The count then begins again: 30 are too few, and one more makes 31. The
        // number of games is part of the comparison so that a failure names its row.
        foreach (var (games, pays) in ofOneDay)
            Assert.Equal((games, pays), (games, IsDerbyPaid(games)));
        // On a new day the first derby pays without a further game.
        world.Skip(TimeSpan.FromDays(1));
        Assert.True(IsDerbyPaid(0));
    }

    /// <summary>
    /// The tuple is evaluated from left to right, so the derby with the short distance comes first
    /// and the one that pays follows on the same day.
    /// </summary>
    [Fact]
    public void A_derby_without_a_prize_leaves_the_days_pay_to_the_next() =>
        Assert.Equal((false, true), (IsDerbyPaid(15, distance: 100), IsDerbyPaid(15)));

    /// <summary>The answer tells only what gold the user has now.</summary>
    [Fact]
    public void The_derbys_result_shows_prizes_only_when_it_has_paid()
    {
        // The entrants are chosen by what they have hit.
        player.Do(static () => hands.PlayDay());
        Assert.Equal((true, ""), PlayDerby());
        var (hasPrizes, reason) = PlayDerby();
        Assert.False(hasPrizes);
        Assert.Contains("today", reason);
        Assert.Equal(storedGold, shownGold);
    }

    /// <summary>What the result's second page says: whether there are prizes, and if not, why.</summary>
    (bool hasPrizes, string reason) PlayDerby()
    {
        world.Server(static () =>
        {
            // Clears the derby already played and moves back to its round, so that one season can
            // hold the derby twice.
            var season = stored;
            season.derby = "";
            season.MoveTo((Series.PennantRace, DerbyRound(season)));
        });
        // The running client still has the season as it was before the change on the server; only
        // a fresh start loads the new state.
        Restart();
        return player.Get(static () =>
        {
            user.Press("SeasonMainSceneUI/Play");
            user.WaitFor("HRDerbyStartSceneUI/Play");
            // Gives the user's hitter a home run before the match is played, with the same 700
            // that IsDerbyPaid uses for a derby with a prize.
            season.hrDerbyMgr!.GetUserPlayRound()!.GetUserPlayer()!.AddHomerun(0, 700, 0, 0);
            user.Press("HRDerbyStartSceneUI/Play");
            user.Press("MessagePopupUI/Ok");
            user.Until("the derby's result", static () => hands.IsAt(Season.SceneType.HRDerbyResult));
            string promise = user.Read("HRDerbyResultSceneUI/Prize");
            user.Press("HRDerbyResultSceneUI/Next");
            bool hasPrizes = !user.Sees("HRDerbyResultSceneUI/Reward/Empty");
            // The first page's promise and the second page's list must agree, whether there are
            // prizes or not.
            Assert.Equal(hasPrizes, promise != "");
            return (hasPrizes, hasPrizes ? "" : user.Read("HRDerbyResultSceneUI/Reward/Empty"));
        });
    }

    /// <summary>Its index.</summary>
    static int DerbyRound(StoredSeason season) =>
        season.schedule.dicRounds.Values.Single(static round => round.type == SeasonScheduleData.Type.Homerun).round - 1;

    /// <summary>
    /// Adds the games to the mission progress instead of playing them, leaves the season, starts
    /// another and plays its derby by requests. Every request must be accepted, so false means a
    /// derby that ended properly but paid nothing.
    /// </summary>
    bool IsDerbyPaid(int gamesBefore, int distance = 700)
    {
        long before = storedGold;
        world.Server(() =>
        {
            As(p => p.Progress.Add(p.me, MissionKind.SeasonGame, gamesBefore));
            Assert.Equal(0, Ask(static (Server.Seasons seasons) => seasons.R_SEASON_EXIT(new())));
            Assert.Equal(0, Ask(static (Server.Seasons seasons) => seasons.R_SEASON_START(new() { selectLv = 1 })));
            stored.MoveTo((Series.PennantRace, DerbyRound(stored)));
            long ownCard = UserData.Team(db, Account.Load(db, account)!).roster.GetLineupBatters()[0].cardUID;
            // Seven other teams and the user's own make eight seeds: his is 1, the others get i +
            // 2, from 2 to 8.
            var others = SeasonLineupTBL.GetData(1)!.teams.Where(static team => team.teamTID != stored.team).Take(7);
            List<DerbySeedRow> seeds =
            [
                new()
                {
                    seed = 1,
                    teamTID = stored.team,
                    cardUID = ownCard,
                },
                .. others.Select(
                    static (team, i) =>
                        new DerbySeedRow
                        {
                            seed = i + 2,
                            teamTID = team.teamTID,
                            cardUID = team.players[0].cardTID,
                        }
                ),
            ];
            Assert.Equal(0, Ask((Derbies derbies) => derbies.R_HR_START(new() { seeds = seeds })));
            Assert.Equal(0, Ask(static (Derbies derbies) => derbies.R_HR_MATCHSTART(new() { matchNo = 1 })));
            // Seed 1 meets seed 8 and wins by five home runs to none, so distance is what differs
            // between one call and another.
            List<DerbySide> sides =
            [
                new()
                {
                    side = 1,
                    number = 1,
                    homeruns = 5,
                    distance = distance,
                },
                new() { side = 2, number = 8 },
            ];
            Assert.Equal(0, Ask((Derbies derbies) => derbies.N_HR_MATCHPLAY(new() { sides = sides })));
            Assert.Equal(0, Ask(static (Derbies derbies) => derbies.R_HR_END(new())));
        });
        return storedGold > before;
    }
}
