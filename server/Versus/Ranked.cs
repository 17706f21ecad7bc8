/*
 * Keeps a player's ranked week and shows the rankings around it. Opening the screen turns the
 * week: BeginWeek pays the last stored one, carries points over and saves a row for the current
 * week. The ranking pages and Book work on the latest stored row and refuse a player who has none.
 * Rankings are built from the database at each use, so a changed week must be saved before its
 * rank is asked for.
 */
using Net;
using Versus;
using static Net.GProtocol;

namespace Server;

/// <summary>Ranked games: the week, its rankings and its rewards.</summary>
sealed class Ranked : RelayMode
{
    const int rankersPerPage = 50;

    internal override GameMode mode => GameMode.NetworkMatch_Action;
    internal override TicketRule? ticket => TicketRule.ranked;

    public A_PVPACTION_LOAD R_PVPACTION_LOAD(R_PVPACTION_LOAD m)
    {
        Feature<Matches>().CatchUp(me);
        var week = RankedWeek.Find(db, me.id);
        // Find answers the latest stored week, which may lie several weeks back; that one is paid,
        // and the weeks between have no row.
        if (week == null || week.week < Calendar.week)
            week = BeginWeek(week);
        var rankings = new Rankings(db, week.week);
        return new()
        {
            season = week.number,
            rankPoint = week.points,
            win = week.wins,
            lose = week.losses,
            draw = week.draws,
            streak = week.streak,
            maxStreak = week.bestStreak,
            rank = rankings.RankOf(me.id, RankType.User),
            streakRank = rankings.RankOf(me.id, RankType.StreakWin),
            prevRank = week.prevRank,
            prevStreakRank = week.prevStreakRank,
            seasonSec = Calendar.secondsToNextWeek,
            refillSec = Feature<TicketRefills>().SecondsToNext(me, TicketRule.ranked),
            inQueue = Memory<RankedQueue.Line>().Has(me.id) ? 1 : 0,
            rankers = Page(rankings, week.week, RankType.User, 1),
        };
    }

    /// <summary>Pays the player's last week, however long ago it was, and tells him of the new one.</summary>
    RankedWeek BeginWeek(RankedWeek? last)
    {
        var week = new RankedWeek { account = me.id, week = Calendar.week };
        var end = new E_PVPACTION_END { newSeasonNo = week.number };
        if (last != null)
        {
            var rankings = new Rankings(db, last.week);
            // Somebody with 900 points keeps at least 900 and somebody with 1500 at least 1000;
            // the grade table can raise either.
            week.points = last.nextWeekPoints;
            // A stored week has a place in the rankings even without a game. Setting 0 here keeps
            // such a player from a prize, and a best streak of 0 is treated alike below.
            week.prevRank = last.hasPlayed ? rankings.RankOf(me.id, RankType.User) : 0;
            week.prevStreakRank = last.bestStreak > 0 ? rankings.RankOf(me.id, RankType.StreakWin) : 0;
            (end.endSeasonNo, end.prevScore, end.prevMaxWinning) = (last.number, last.points, last.bestStreak);
            (end.prevWin, end.prevLose, end.prevDraw) = (last.wins, last.losses, last.draws);
            List<ItemUnit> prizes = [.. Prize(RankType.User, week.prevRank), .. Prize(RankType.StreakWin, week.prevStreakRank)];
            end.items = Give(me, MailKind.Versus, Rows(prizes)).items;
            Feature<VersusRecords>().Clear(me, mode);
        }
        (end.rankPoint, end.prevRank, end.prevStreakRank) = (week.points, week.prevRank, week.prevStreakRank);
        // Adds a row beside the old one, which stays because the rankings of the week before are
        // still read from it.
        week.Save(db);
        Push(end);
        return week;
    }

    /// <summary>
    /// No rank, no row in the table and no rewards in the row all come out as an empty list.
    /// </summary>
    static ItemUnit[] Prize(RankType type, int rank) => rank > 0 ? PvPActionWeeklyRewardTBL.GetData(type, rank)?.rewards ?? [] : [];

    public A_PVPACTION_RANKER R_PVPACTION_RANKER(R_PVPACTION_RANKER m)
    {
        // The upper limit keeps the product in Page within an int: 42949672 pages times 50 is just
        // below int.MaxValue. A page beyond the last ranker is allowed and comes back empty.
        if (m.rankType is not (RankType.User or RankType.StreakWin) || m.pageNo is < 1 or > int.MaxValue / rankersPerPage)
            throw Refuse(Reason.Wrong);
        // The player's own stored week, so that the pages match the screen he opened even if the
        // week has ended since.
        int week = RankedWeek.Of(db, me).week;
        var rankings = new Rankings(db, week);
        return new()
        {
            rankType = m.rankType,
            total = rankings.By(m.rankType).Count,
            pageNo = m.pageNo,
            rankers = Page(rankings, week, m.rankType, m.pageNo),
        };
    }

    /// <summary>Who had no rank in the week before shows no change.</summary>
    List<RankerRow> Page(Rankings rankings, int week, RankType type, int pageNo)
    {
        // Holds ids by rank, so the index in it is last week's rank less one. Week 0 has none
        // before it.
        var before = week > 0 ? new Rankings(db, week - 1).By(type).ConvertAll(static ranker => ranker.id) : [];
        var powers = Managers.All(db).ToDictionary(static manager => manager.id, static manager => manager.power);
        List<RankerRow> rows = [];
        // Numbered before skipping, so that ranks run on across pages: the first row of page 2 has
        // index 50 and rank 51.
        foreach (var (index, ranker) in rankings.By(type).Index().Skip((pageNo - 1) * rankersPerPage).Take(rankersPerPage))
        {
            var who = Who(ranker.id);
            int prevIndex = before.IndexOf(who.id);
            rows.Add(
                new()
                {
                    rank = index + 1,
                    prevRank = (prevIndex < 0 ? index : prevIndex) + 1,
                    gameIndex = who.id,
                    name = who.name,
                    teamID = who.team,
                    power = who.computer ? powers[who.id] : UserData.Power(db, who),
                    nationID = who.nation,
                    userExp = who.exp,
                    rankPoint = ranker.Value(type),
                }
            );
        }
        return rows;
    }

    internal override EventWithResult Finish(Account who, MatchEnd end)
    {
        // RankedQueue writes the rank points into the record when it opens the match, so later
        // changes to the rival's week do not alter what this game is worth.
        var message = Book(who, VersusGame.Of(end), end.record.Side(end.otherSide).rankPoint);
        message.final = end.ToResult();
        return message;
    }

    /// <summary>Enters a game into the player's week.</summary>
    /// <param name="rivalPoints">The opponent's rank points before the game.</param>
    internal AX.E_PVPACTION_MATCHEND Book(Account who, VersusGame game, int rivalPoints)
    {
        var week = RankedWeek.Of(db, who);
        // Changes the week in place. Between two players at 1000 points the chance is 0.5: a win
        // brings 16 match points and a defeat costs 12, with any streak bonus on top.
        var (matchPoints, bonus) = week.Count(game.result, rivalPoints);
        // Has to precede the answer, whose rank comes from the stored points and would otherwise
        // be the one before the game.
        week.Save(db);
        return new()
        {
            matchPoint = matchPoints,
            bonusPoint = bonus,
            rankPoint = week.points,
            maxStreak = week.bestStreak,
            rankNo = new Rankings(db, week.week).RankOf(who.id, RankType.User),
            gains = Feature<VersusRecords>().Close(who, mode, game, matchPoints + bonus),
        };
    }

    protected internal override void Summarize(A_MAINMENU_LOAD summary)
    {
        var card = summary.container.actionData;
        card.remainSec = Calendar.secondsToNextWeek;
        var week = RankedWeek.Find(db, me.id);
        // Without a row for this week the card shows the points he would begin with and leaves the
        // rank unset; nothing is paid or saved.
        if (week?.week == Calendar.week)
            (card.score, card.rankNo) = (week.points, new Rankings(db, week.week).RankOf(me.id, RankType.User));
        else
            card.score = week?.nextWeekPoints ?? RankedWeek.startPoints;
    }
}
