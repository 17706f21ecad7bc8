/*
 * Checks the server's side of versus play against the real tables: tickets, opponents, rewards,
 * seasons, weeks and the queue. A bare client sends requests and reads the answers and events,
 * while finished games are booked directly through servers. Calendar.Skip moves the time, and its
 * effects show at the next request or, for timers, at the next servers.Step. The two load requests
 * do more than read: they begin and end seasons and weeks and book an abandoned match as lost, so
 * their place among the other calls matters.
 */
using Bench;
using Net;
using Server;
using Versus;
using static Net.GProtocol;
using static Versus.MatchResult;
using Bat = BatterRecord.Type;
using MissionType = Versus.Mission.Type;

namespace Tests.VersusPlay;

/// <summary>What the server allows, counts and pays.</summary>
public class VersusServerTests : ServerTest
{
    const int hour = 60 * 60;

    readonly BareClient client;
    readonly int account;

    public VersusServerTests()
    {
        UseRealTables();
        client = NewPlayer("one");
        // Finds the only account that is not the computer's, so it has to run before a test adds a
        // second player.
        account = servers.db.One($"SELECT id FROM account WHERE NOT computer", r => r.Int());
    }

    public override void Dispose()
    {
        client.Dispose();
        base.Dispose();
    }

    long Held(int item) => Account.Load(servers.db, account)!.Held(servers.db, item);

    /// <summary>
    /// Gold as an item number, found by making a unit of one gold. With it Held gives the account's
    /// gold, and the result of Sums can be asked for the gold among rewards.
    /// </summary>
    static int goldItem => Manage.Item.Utility.MakeItemUnit(MoneyType.Gold, 1)!.itemTID;

    A_PVPSIMUL_LOAD LoadLeague() => client.Ask(new R_PVPSIMUL_LOAD());

    A_PVPACTION_LOAD LoadRanked() => client.Ask(new R_PVPACTION_LOAD());

    A_PVPSIMUL_REROLLENEMY Reroll(RerollEnemy type) => client.Ask(new R_PVPSIMUL_REROLLENEMY { reRollType = type });

    /// <summary>
    /// Books wins against the first opponent, whose win bonus is 0, so three games give exactly 3 *
    /// 25 = 75 pass points. The load comes first because it provides the opponents. The result is
    /// named in full since this method hides the imported Win.
    /// </summary>
    void Win(int games) =>
        servers.BookLeague(account, LoadLeague().opponents[0].accountID, [.. Enumerable.Repeat(Versus.MatchResult.Win, games)]);

    /// <summary>
    /// Adds up the pieces of each item, so two lists of rewards compare equal whatever their order
    /// or split, while a reward given twice shows as a larger sum.
    /// </summary>
    static Dictionary<int, long> Sums(IEnumerable<ItemUnit> items) =>
        items
            .Where(static item => item.isValid)
            .GroupBy(static item => item.itemTID)
            .ToDictionary(static g => g.Key, static g => g.Sum(static item => item.itemCount));

    static Dictionary<int, long> Sums(List<ItemRow> rows) => Sums(rows.Select(static row => new ItemUnit(row.itemTID, row.count)));

    /// <summary>The highest grade takes only the first, so that the one below it is not left empty.</summary>
    [Fact]
    public void Every_ranked_grade_has_somebody_at_the_end_of_a_week()
    {
        Calendar.Skip(TimeSpan.FromDays(7));
        // The test books no game itself, so the computer's managers have to fill the grades.
        var ranked = new Rankings(servers.db, Calendar.week - 1).By(RankType.User);
        Assert.Equal(
            PvPActionGradeTBL.all.Select(static row => row.grade),
            ranked.Select(static (ranker, i) => PvPActionGradeTBL.GetData(ranker.points, i + 1)!.grade).Distinct().Order()
        );
    }

    [Fact]
    public void Tickets_come_back_one_in_two_hours_and_never_beyond_five()
    {
        Assert.Equal((5, 0), Refill());
        Calendar.Skip(TimeSpan.FromDays(1));
        // One of the five is kept, and the two hours for the next begin with this spending.
        Spend(4);
        // The day with a full stock has not counted.
        Assert.Equal((0, 2 * hour), Refill());
        Calendar.Skip(TimeSpan.FromHours(5));
        // Zero stands for a ticket that is due as well as for a full stock. The load reports it
        // but adds nothing.
        Assert.Equal(0, LoadLeague().refillSec);
        // Five hours are two refills of two hours and one hour towards the third, so two tickets
        // are added and one hour is left.
        Assert.Equal((2, hour), Refill());
        Assert.Equal((0, hour), Refill());
        Calendar.Skip(TimeSpan.FromDays(9));
        // Three are held, so even nine days bring only two. Ranked tickets have their own stock,
        // which this request does not fill.
        Assert.Equal((2, 0), Refill());
        Assert.Equal((5, 0), (Held(TicketRule.league.item), Held(TicketRule.ranked.item)));

        (int, int) Refill() => client.Ask(new R_PVPSIMUL_TICKETREFILL()) is var a ? (a.addCount, a.refillSec) : default;

        void Spend(int count) =>
            servers.Run((TicketRefills tickets) => tickets.Spend(tickets.call.me, TicketRule.league with { cost = count }), account);
    }

    [Fact]
    public void Opponents_change_for_free_once_an_hour_for_gold_or_when_all_are_played()
    {
        Assert.Equal(Reason.NotNow, Reroll(RerollEnemy.Free).result);
        var first = LoadLeague().opponents;
        Assert.Equal([(0, 0), (1, 5), (2, 10)], first.Select(static row => (row.slotIndex, row.winBonusPoint)));
        // Who is worth more is stronger by a step that one can see.
        Assert.All(first.Zip(first.Skip(1)), static pair => Assert.InRange(pair.Second.power - pair.First.power, 50, 500));
        Assert.Equal(first.Select(static row => row.accountID), LoadLeague().opponents.Select(static row => row.accountID));

        long gold = Held(goldItem);
        var free = Reroll(RerollEnemy.Free);
        Assert.Equal((hour, gold), (free.freeRefreshSec, free.gold));
        Assert.Equal(6, first.Concat(free.opponents).DistinctBy(static row => row.accountID).Count());
        // Free has just been used and MatchFinish needs all three opponents played; the other
        // types are refused as well.
        foreach (var type in new[] { RerollEnemy.Free, RerollEnemy.MatchFinish, RerollEnemy.AD, RerollEnemy.None, (RerollEnemy)9 })
            Assert.Equal(Reason.NotNow, Reroll(type).result);

        var paid = Reroll(RerollEnemy.Paid);
        Assert.Equal(gold - PvPSimulDefineTBL.GetData(PvPSimulDefineType.eVersusDefine_RefreshItemCount), paid.gold);
        As(account, static p => p.me.gold = 1);
        Assert.Equal(Reason.NoMoney, Reroll(RerollEnemy.Paid).result);
        // MatchFinish is refused with none, one and two of the three played, and granted after the
        // third. A loss counts as played too.
        foreach (var opponent in paid.opponents)
        {
            Assert.Equal(Reason.NotNow, Reroll(RerollEnemy.MatchFinish).result);
            servers.BookLeague(account, opponent.accountID, Lose);
        }
        Assert.All(Reroll(RerollEnemy.MatchFinish).opponents, static row => Assert.Equal(max, row.result));
        Calendar.Skip(TimeSpan.FromHours(1));
        Assert.Equal(0, Reroll(RerollEnemy.Free).result);
    }

    [Fact]
    public void A_league_game_takes_one_ticket_and_one_that_is_left_is_lost_without_reward()
    {
        LoadLeague();
        // Tickets are handed out only on a refill request, so the new player has none yet.
        Assert.Equal(Reason.NoItem, Start(0));
        client.Ask(new R_PVPSIMUL_TICKETREFILL());
        long gold = Held(goldItem);
        Assert.Equal(Reason.Wrong, Start(3));
        Assert.Equal(0, Start(1));
        Assert.Equal(0, client.Get<E_MATCH_SERVER>().result);
        Assert.Equal(Reason.NotNow, Start(0));
        Assert.Equal(Reason.NotNow, Reroll(RerollEnemy.Free).result);

        // The first load books the match left behind as lost; the second must not book it again.
        LoadLeague();
        var league = LoadLeague();
        Assert.Equal((0, 1, 0), (league.win, league.lose, league.passExp));
        Assert.Equal([max, Lose, max], league.opponents.Select(static row => row.result));
        Assert.Equal(Reason.NotNow, Start(1));
        Assert.Equal((4, gold), (Held(TicketRule.league.item), Held(goldItem)));

        byte Start(byte slot) => client.Ask(new R_PVPSIMUL_MATCHSTART { slotNo = slot }).result;
    }

    [Fact]
    public void A_league_game_shows_what_both_teams_have_done_in_the_season()
    {
        LoadLeague();
        Win(3);
        Calendar.Skip(TimeSpan.FromDays(3));
        client.Ask(new R_PVPSIMUL_TICKETREFILL());
        Assert.Equal(0, client.Ask(new R_PVPSIMUL_MATCHSTART { slotNo = 1 }).result);
        var match = KeptMatches.Find(servers.db, account, GameMode.NetworkMatch_Simul)!.match;
        var (own, rival) = match.home.userID == account ? (match.home, match.away) : (match.away, match.home);

        var regulars = own.players.Where(static player => player.batterIndex < LineupCountDefine.BatterLineupCount);
        // A booked game gives each regular one home run in four at bats, which makes 3 and 12
        // after three games.
        Assert.All(regulars, player => Assert.Equal((3, 3, 12), Batted(player) is var b ? (b[Bat.Game], b[Bat.Homerun], b.AB) : default));
        // 81 is three games of 27 outs, all by one pitcher, and 27 strikeouts are nine a game.
        Assert.Equal((81, 27), (own.players.Max(static p => p.seasonPitching[(int)PitcherRecord.Type.Outs]), Strikeouts(own)));

        // The limit of 20 at bats leaves out those who hardly play.
        var rivals = rival.players.ConvertAll(Batted).FindAll(static record => record.AB > 20);
        Assert.InRange(rivals.Count, 9, 14);
        Assert.All(rivals, static record => Assert.InRange(record.AVG, 0.15f, 0.42f));
        Assert.InRange(Strikeouts(rival), 50, 300);

        static BatterRecord Batted(KeptPlayer player) => (BatterRecord)player.ToSeasonRecords(0)[1];
        static int Strikeouts(KeptTeam team) => team.players.Sum(static p => p.seasonPitching[(int)PitcherRecord.Type.PStrikeOut]);
    }

    [Fact]
    public void A_pass_reward_is_given_once_when_it_is_earned_and_the_premium_one_only_with_the_pass()
    {
        Win(3);
        var league = LoadLeague();
        Assert.Equal(75, league.passExp);
        var step = PvPSimulSeasonPassRewardTBL.GetListDataBySeason(league.passTerm)![0];
        // 75 points reach rank 1 but not rank 2, so that claim comes too early, while a second
        // reward type at rank 1 is refused as Wrong.
        Assert.Equal(Reason.NotNow, Claim(new PassRewardRow(2, 1, true, true)).result);
        Assert.Equal(Reason.Wrong, Claim(new PassRewardRow(1, 2, true, true)).result);

        // Asks for both sides and for the free one a second time. The free side is paid once, and
        // the premium side is left out without failing the request. The claim after it finds
        // nothing left to pay and is refused.
        var free = Claim(new(1, 1, true, true), new(1, 1, true, false));
        Assert.Equal([new PassRewardRow(1, 1, true, false)], free.received);
        Assert.Equal(Sums([step.item_Free]), Sums(free.items));
        Assert.Equal(Reason.NotNow, Claim(new PassRewardRow(1, 1, true, true)).result);

        servers.Run((SeasonPass pass) => pass.Unlock(pass.call.me), account);
        Assert.Equal(Sums([step.item_Cost]), Sums(Claim(new PassRewardRow(1, 1, true, true)).items));
        Assert.Equal([new PassRewardRow(1, 1, true, true)], LoadLeague().received);

        A_PVPSIMUL_PASSREWARD Claim(params PassRewardRow[] rows) =>
            client.Ask(new R_PVPSIMUL_PASSREWARD { passTermNo = league.passTerm, wanted = [.. rows] });
    }

    [Fact]
    public void The_goals_of_a_record_mission_are_claimed_in_order_and_once()
    {
        // Nine home runs a game; the goals are 10, 20, 30...
        Win(3);
        long gold = Held(goldItem);
        (MissionType type, int goal, byte result)[] claims =
        [
            (MissionType.Homerun, 2, Reason.NotNow),
            (MissionType.Homerun, 1, 0),
            (MissionType.Homerun, 1, Reason.NotNow),
            (MissionType.Homerun, 2, 0),
            (MissionType.Homerun, 3, Reason.NotNow),
            (MissionType.Save, 1, Reason.NotNow),
            (MissionType.Max, 1, Reason.Wrong),
        ];
        // 27 home runs pass the goals 10 and 20. The second goal is refused while the first is
        // unclaimed, and the third because 27 is short of 30. Save has reached no goal yet, and
        // Max is not a mission.
        foreach (var (type, goal, result) in claims)
            Assert.Equal(result, client.Ask(new R_PVPSIMUL_MISSIONREWARD { missionType = type, missionClass = goal }).result);
        Assert.Contains(new(MissionType.Homerun, 27, 2), LoadLeague().missions);
        var goals = PvPSimulRecordMissionTBL.GetList(MissionType.Homerun)!.Take(2);
        Assert.Equal(gold + Sums(goals.SelectMany(static goal => goal.rewards))[goldItem], Held(goldItem));
    }

    [Fact]
    public void A_league_season_ends_after_months_away_and_mails_what_was_not_claimed()
    {
        Win(3);
        client.Ask(new R_PVPSIMUL_MISSIONREWARD { missionType = MissionType.Homerun, missionClass = 1 });
        servers.db.Run($"DELETE FROM mail");
        // Three terms lead from season 1 straight to season 4, as the end message has to say.
        Calendar.Skip(TimeSpan.FromDays(3 * Calendar.daysPerTerm));

        var league = LoadLeague();
        var end = client.Get<E_PVPSIMUL_END>();
        Assert.Equal((1, 4, 4, 0, 0), (end.endSeasonNo, end.newSeasonNo, league.season, league.passExp, league.win));
        Assert.All(league.missions, static row => Assert.Equal((0, 0), (row.recordValue, row.rewardClass)));
        Assert.Empty(client.Ask(new R_PVPSIMUL_RECORD()).batters);
        // A second load must not mail again, or the sums below would be too large.
        LoadLeague();
        // Due are the free reward of the first rank, earned with 75 points, and the second home
        // run goal. The first goal is already claimed, and the premium reward is not due without
        // the pass.
        ItemUnit[] due =
        [
            PvPSimulSeasonPassRewardTBL.GetData(1, 0)!.item_Free,
            .. PvPSimulRecordMissionTBL.GetData(MissionType.Homerun, 2)!.rewards,
        ];
        // The row is read by position: one long and three ints are passed over before item and
        // count, so this depends on the column order of the mail table.
        var mailed = servers.db.All(
            $"SELECT * FROM mail WHERE kind = {MailKind.Versus}",
            static r => (r.Long(), r.Int(), r.Int(), r.Int(), row: new ItemRow(r.Int(), r.Int())).row
        );
        Assert.Equal(Sums(due), Sums(mailed));
    }

    [Fact]
    public void A_ranked_week_pays_once_after_weeks_away_and_nothing_without_a_game()
    {
        LoadRanked();
        Assert.Equal(0, client.Get<E_PVPACTION_END>().endSeasonNo);
        // The loss comes first, so that the 25 wins after it form one streak.
        servers.BookRanked(account, [Lose, .. Enumerable.Repeat(Versus.MatchResult.Win, 25)]);
        var week = LoadRanked();
        Assert.Equal((25, 1, 25, 1), (week.win, week.lose, week.maxStreak, week.streakRank));
        Assert.Equal(account, week.rankers[week.rank - 1].gameIndex);
        Assert.Equal(week.rankers.Select(static row => row.rankPoint).OrderDescending(), week.rankers.Select(static row => row.rankPoint));
        Assert.Equal(
            (week.rankPoint, week.rank),
            client.Ask(new R_MAINMENU_LOAD()).container.actionData is var card ? (card.score, card.rankNo) : default
        );
        Assert.Equal(10, client.Ask(new R_PVPACTION_RECORD()).recent.Count);

        long gold = Held(goldItem);
        Calendar.Skip(TimeSpan.FromDays(3 * Calendar.daysPerWeek));
        var next = LoadRanked();
        var end = client.Get<E_PVPACTION_END>();
        Assert.Equal((1, 4, week.rankPoint, 25), (end.endSeasonNo, end.newSeasonNo, end.prevScore, end.prevWin));
        // The new week begins with 1250 points, where a fresh RankedWeek holds 1000.
        Assert.Equal((0, 1250, end.prevRank), (next.win, next.rankPoint, next.prevRank));
        // Two prizes are due: one for the place by points and one for the longest streak, where he
        // is first.
        var prizes = Sums([
            .. PvPActionWeeklyRewardTBL.GetData(RankType.User, end.prevRank)!.rewards,
            .. PvPActionWeeklyRewardTBL.GetData(RankType.StreakWin, 1)!.rewards,
        ]);
        Assert.Equal(prizes, Sums(end.items));
        // The gold compared at the end of the test shows whether this load or the idle week has
        // paid again.
        LoadRanked();

        Calendar.Skip(TimeSpan.FromDays(Calendar.daysPerWeek));
        LoadRanked();
        var idle = client.Get<E_PVPACTION_END>();
        Assert.Equal((4, 0, 0), (idle.endSeasonNo, idle.prevRank, idle.items.Count));
        Assert.Equal(gold + prizes[goldItem], Held(goldItem));
    }

    [Fact]
    public void A_season_or_week_that_is_over_takes_no_game()
    {
        LoadLeague();
        LoadRanked();
        client.Ask(new R_PVPSIMUL_TICKETREFILL());
        client.Ask(new R_PVPACTION_TICKETREFILL());
        // Tickets are in stock and nothing is loaded after the skip, so the refusals come from the
        // season and the week being over. A load here would begin new ones.
        Calendar.Skip(TimeSpan.FromDays(Calendar.daysPerTerm));
        Assert.Equal(Reason.NotNow, client.Ask(new R_PVPSIMUL_MATCHSTART()).result);
        Assert.Equal(Reason.NotNow, client.Ask(new R_PVPSIMUL_REROLLENEMY { reRollType = RerollEnemy.Free }).result);
        Assert.Equal(Reason.NotNow, client.Ask(new R_PVPACTION_ENTER_Q()).result);
    }

    [Fact]
    public void Counters_that_no_game_can_have_earn_no_more_than_a_great_one()
    {
        // Both calls must end at the same limit: four home runs and RBIs for each batter earn as
        // much as 250. Nothing is booked, so the second call does not build on the first.
        Assert.Equal(Earned(each: 4), Earned(each: 250));

        (long, GameStats) Earned(int each)
        {
            var game = VersusHands.Game(servers.db, Account.Load(servers.db, account)!, 0, Lose);
            foreach (var batted in game.records.batterRecords)
                batted[BatterRecord.Type.Homerun] = batted[BatterRecord.Type.RBI] = each;
            var pitched = game.records.pitcherRecords[0];
            pitched[PitcherRecord.Type.QS] = pitched[PitcherRecord.Type.Save] = each;
            return (game.featGold, game.stats);
        }
    }

    [Fact]
    public void A_perfect_game_is_paid_once_a_day()
    {
        LoadLeague();
        int opponent = Managers.All(servers.db)[0].id;
        // The first two games fall on the same day, so only the first is paid as perfect; the
        // third follows a day later.
        long[] paid = [Pitch(), Pitch(), 0];
        Calendar.Skip(TimeSpan.FromDays(1));
        paid[2] = Pitch();
        Assert.Equal(paid[0], paid[2]);
        Assert.InRange(paid[0] - paid[1], 30_000, 40_000);

        long Pitch()
        {
            long before = Account.Load(servers.db, account)!.gold;
            servers.Run(
                (League league) =>
                {
                    var game = VersusHands.Game(league.call.db, league.call.me, opponent, MatchResult.Win);
                    // Without a hit allowed, the prepared win becomes a perfect game.
                    game.records.pitcherRecords[0][PitcherRecord.Type.PHit] = 0;
                    league.Book(league.call.me, game);
                },
                account
            );
            return Account.Load(servers.db, account)!.gold - before;
        }
    }

    [Fact]
    public void Who_waits_alone_meets_many_managers()
    {
        const int matches = 30;
        LoadRanked();
        HashSet<int> met = [];
        for (int i = 0; i < matches; i++)
            servers.Run((RankedQueue queue) => met.Add(queue.DrawManager(queue.call.me).id), account);
        // The draw varies, so more than ten different managers in thirty draws are asked for, not
        // an exact number.
        Assert.True(met.Count > matches / 3, $"{met.Count} in {matches} matches");
    }

    [Fact]
    public void Who_leaves_the_queue_is_not_paired_and_keeps_his_ticket()
    {
        LoadRanked();
        Assert.Equal(Reason.NoItem, client.Ask(new R_PVPACTION_ENTER_Q()).result);
        client.Ask(new R_PVPACTION_TICKETREFILL());

        // One who has lost his connection is no opponent.
        using (var gone = NewPlayer("two"))
        {
            gone.Ask(new R_PVPACTION_LOAD());
            gone.Ask(new R_PVPACTION_TICKETREFILL());
            Assert.Equal(0, gone.Ask(new R_PVPACTION_ENTER_Q()).result);
        }
        // The server drops the closed connection only as it steps; until then the lost player
        // could still be paired.
        while (servers.connectionCount > 1)
            servers.Step(1);
        client.Ask(new R_PVPACTION_ENTER_Q());
        Assert.Equal(1, LoadRanked().inQueue);
        Pass(RankedQueue.secondsAlone - 1);
        Assert.Equal(0, client.Ask(new R_PVPACTION_EXIT_Q()).result);

        // The timer of the first wait doesn't cut the second one short.
        client.Ask(new R_PVPACTION_ENTER_Q());
        // This wait is one second short of its own end, and the ticket is still held: it is taken
        // with the match, not on entering the queue.
        Pass(RankedQueue.secondsAlone - 1);
        Assert.Equal(5, Held(TicketRule.ranked.item));
        Pass(2);
        Assert.Equal(0, client.Get<E_MATCH_SERVER>().result);
        Assert.Equal(Reason.NotNow, client.Ask(new R_PVPACTION_EXIT_Q()).result);
        Assert.Equal(Reason.NotNow, client.Ask(new R_PVPACTION_ENTER_Q()).result);
        Assert.Equal(4, Held(TicketRule.ranked.item));

        // He never takes his seat.
        var week = LoadRanked();
        Assert.Equal((0, 1, true), (week.inQueue, week.lose, week.rankPoint < RankedWeek.startPoints));

        // Moving the clock is not enough for a timer to run; Step lets the server act on the new
        // time.
        void Pass(int seconds)
        {
            Calendar.Skip(TimeSpan.FromSeconds(seconds));
            servers.Step();
        }
    }

    /// <summary>By quitting, or by a line that stays dead: then neither has ever taken his seat.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_ranked_match_that_both_leave_has_one_loser(bool isQuit)
    {
        using var rival = NewPlayer("two");
        foreach (var one in new[] { client, rival })
        {
            one.Ask(new R_PVPACTION_LOAD());
            one.Ask(new R_PVPACTION_TICKETREFILL());
            Assert.Equal(0, one.Ask(new R_PVPACTION_ENTER_Q()).result);
        }
        Assert.Equal((0, 0), (client.Get<E_MATCH_SERVER>().result, rival.Get<E_MATCH_SERVER>().result));
        // Nobody takes his seat within returnSeconds, so the server ends the match by itself at
        // this step.
        if (!isQuit)
        {
            Calendar.Skip(TimeSpan.FromSeconds(Matches.returnSeconds + 1));
            servers.Step();
        }
        // The rival's load is evaluated first. If the match is still open, this counts as quitting
        // and makes him the loser.
        var weeks = new[] { rival.Ask(new R_PVPACTION_LOAD()), LoadRanked() };
        if (isQuit)
            Assert.Equal((0, 1), (weeks[0].win, weeks[0].lose));
        // When the time has run out either of them can be the loser, so the two are told apart by
        // their losses.
        var (loser, winner) = weeks[0].lose == 1 ? (weeks[0], weeks[1]) : (weeks[1], weeks[0]);
        Assert.Equal((0, 1, 0), (loser.win, loser.lose, loser.streak));
        Assert.Equal((1, 0, 1), (winner.win, winner.lose, winner.streak));
        Assert.True(loser.rankPoint < RankedWeek.startPoints && winner.rankPoint > RankedWeek.startPoints);
        // Assert.Single also checks that the match is logged once for each player. Sorting puts
        // Win before Lose, whoever of them lost.
        var logged = new[] { client, rival }.Select(static one => Assert.Single(one.Ask(new R_PVPACTION_RECORD()).recent).matchResult);
        Assert.Equal([Versus.MatchResult.Win, Lose], logged.Order());
    }
}
