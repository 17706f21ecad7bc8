/*
 * Takes in the results of season games on three paths: games played out as a kept match, quick
 * games that the client simulates for a ticket, and games between computer teams. Simulated
 * reports are matched to a fixture without a result by FindOpen and checked by RequirePossible,
 * while a played game is rebuilt from its kept match. Store writes the result, and StoreUsers
 * wraps it with experience, stamina and gold. All paths end in Answer, which counts the round's
 * results and so must run after storing.
 */
using Match;
using Mission;
using Net;
using Season;
using static Net.GProtocol;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;
using Reward = SeasonGameRewardData.Type;

namespace Server;

/// <summary>
/// Stores the games of the open round and pays for the user's. A report that comes again, because its answer was lost, is
/// answered as before and changes nothing.
/// </summary>
sealed class SeasonGameEnds : SeasonHandlers
{
    public A_SEASON_MATCHEND R_SEASON_MATCHEND(R_SEASON_MATCHEND m) => EndPlayed(m);

    public A_POSTSEASON_MATCHEND R_POSTSEASON_MATCHEND(R_POSTSEASON_MATCHEND m) => EndPlayed(m);

    public A_SEASON_MATCHEND_Q R_SEASON_MATCHEND_Q(R_SEASON_MATCHEND_Q m) => EndQuick(m);

    public A_POSTSEASON_MATCHEND_Q R_POSTSEASON_MATCHEND_Q(R_POSTSEASON_MATCHEND_Q m) => EndQuick(m);

    public A_SEASON_MATCHEND_AI R_SEASON_MATCHEND_AI(R_SEASON_MATCHEND_AI m) => EndComputerGame(m);

    public A_POSTSEASON_MATCHEND_AI R_POSTSEASON_MATCHEND_AI(R_POSTSEASON_MATCHEND_AI m) => EndComputerGame(m);

    /// <summary>In seconds. Nobody gets from one quick game to the next sooner, however fast he clicks.</summary>
    const int quickestGame = 2;

    /// <summary>
    /// Speaks of the open round only; for a stored game of an earlier round, IsUsers asks
    /// season.DayOf instead.
    /// </summary>
    bool isAllStarDay => season.day == SeasonScheduleData.Type.AllStar;

    /// <summary>
    /// The sides of an all-star game need not include the user's team, so in the regular season the
    /// day of the game's round decides. EndPlayed asks this of games from earlier rounds too, hence
    /// the game's own round and not the open one.
    /// </summary>
    bool IsUsers(Fixture game) =>
        game.Has(season.team) || (game.series == Series.PennantRace && season.DayOf(game.round) == SeasonScheduleData.Type.AllStar);

    A EndComputerGame<A>(SimulatedGameEnd<A> m)
        where A : NextRoundAnswer, new()
    {
        // Null means that the game has a result already or fits no fixture; FindRepeated answers
        // the first case and refuses the second.
        if (FindOpen(m.report) is not { } game)
            return Answer<A>(FindRepeated(m.report));
        // The user's own game may not come in here, where it would cost no ticket and bring no
        // earnings.
        Require(!IsUsers(game), Reason.Wrong);
        RequirePossible(m.report);
        return Answer<A>(Store(game, m.report, new()));
    }

    A EndQuick<A>(SimulatedGameEnd<A> m)
        where A : QuickGameAnswer, new()
    {
        // Made before the branches because a repeated answer names the ticket too, though it is
        // paid only in the first one.
        var ticket = new ItemRow(Season.Utility.GetQuickTicketCount(), 1);
        PlayedGame played;
        if (FindOpen(m.report) is { } game)
        {
            // The mirror of the check in EndComputerGame: a ticket buys only the user's own game.
            Require(IsUsers(game), Reason.Wrong);
            RequireNotBegun();
            RequirePossible(m.report);
            // The wait counts from season.lastGame, which StoreUsers sets for played games as
            // well. It is waived while Calendar.isStanding.
            Require(Calendar.isStanding || now - season.lastGame >= quickestGame);
            RequireGameLeft();
            // Paid only for a game that is still open, so a report sent twice costs one ticket.
            me.Pay(db, ticket.itemTID, ticket.count);
            played = StoreUsers(game, m.report);
        }
        else
            played = FindRepeated(m.report);
        var answer = Answer<A>(played);
        (answer.usedTicket, answer.earnings) = (ticket, WithTotals(played.earnings));
        return answer;
    }

    /// <summary>
    /// A game that was left is resumed. One without a single turn gives way: its start was never answered, so the user doesn't know of it.
    /// </summary>
    void RequireNotBegun()
    {
        // The pattern also holds when there is no kept match at all; only one with at least one
        // entry in scores refuses.
        Require(KeptMatches.Find(db, me.id, GameMode.Season) is not { match.scores.Count: > 0 });
        KeptMatches.Close(db, me.id, GameMode.Season);
    }

    /// <summary>The result is that of the kept match, not the one that the client names.</summary>
    A EndPlayed<A>(PlayedGameEnd<A> m)
        where A : PlayedGameAnswer, new()
    {
        PlayedGame? played;
        // Without a kept match the request is taken as a repeat, and the user's last stored game
        // is the one to answer with.
        if (KeptMatches.Find(db, me.id, GameMode.Season) is { } record)
        {
            /// <summary>
            /// A kept match that isn't over, or hasn't lasted, is refused before anything is closed
            /// or stored.
            /// </summary>
            Require(record.isOver && KeptMatches.HasLasted(db, me.id, record));
            /// <summary>
            /// Closing it sends a repeated request into the other branch, so the game is not stored
            /// or paid a second time.
            /// </summary>
            KeptMatches.Close(db, me.id, GameMode.Season);
            played = StoreUsers(season.Fixtures().Single(game => game.game == record.matchNo), Report(record, m.mvpUID));
        }
        else
            played = season.Games(Series.PennantRace, Series.PostSeason_S).FindLast(game => IsUsers(game.fixture));
        // The client's score serves only as a check that both mean the same game. Played is null
        // when no game of the user's has been stored yet.
        Require(played != null && (played.awayScore, played.homeScore) == (m.awayScore, m.homeScore), Reason.Wrong);
        // Read before the answer, which may move on to a new stage and rest the pitchers.
        var stamina = season.Stamina().Where(entry => ownCards.FindCard(entry.Key) != null).ToList();
        var answer = Answer<A>(played!);
        answer.stamina = stamina.ConvertAll(static entry => new StaminaRow { cardUID = entry.Key, staminaScale = entry.Value });
        answer.earnings = WithTotals(played!.earnings);
        return answer;
    }

    /// <summary>
    /// Gives a kept match the same form as a client's report, so that StoreUsers serves both. The
    /// match and round numbers stay unset, since EndPlayed finds the fixture by record.matchNo.
    /// </summary>
    GameReport Report(MatchRecord record, long mvpUID)
    {
        var match = record.match;
        int awayScore = record.Score(FieldType.Away);
        int homeScore = record.Score(FieldType.Home);
        var report = new GameReport
        {
            mvpUID = mvpUID,
            away = ReportedSide.Of(match.away.teamTID, awayScore, Decision(awayScore > homeScore), record.Records(FieldType.Away)),
            home = ReportedSide.Of(match.home.teamTID, homeScore, Decision(homeScore > awayScore), record.Records(FieldType.Home)),
        };
        var own = match.myFieldType == FieldType.Home ? match.home : match.away;
        // Only players with a place among the pitchers have stamina to carry over to the next
        // game.
        foreach (var pitcher in own.players.Where(static player => player.pitcherIndex != KeptPlayer.noPlace))
        {
            // A card that the user no longer has is left out of the report.
            if (ownCards.FindCard(pitcher.cardUID) is not { } card)
                continue;
            // Must come before the next line, where GetRestedStaminaScale works from the card.
            card.SetStaminaScale(pitcher.staminaScale);
            // A pitcher with any entry in pitching keeps the scale he ended with; the others get
            // the rested one.
            int scale = pitcher.pitching.Count > 0 ? pitcher.staminaScale : Season.Utility.GetRestedStaminaScale(card);
            report.stamina.Add(new() { cardUID = card.cardUID, staminaScale = scale });
        }
        return report;

        // At 5 to 3 the away side gets winPitcherID and the home side losePitcherID. At 3 to 3
        // both comparisons are false, and both sides get losePitcherID.
        int Decision(bool won) => won ? match.winPitcherID : match.losePitcherID;
    }

    /// <summary>Refuses a game whose figures don't add up, or whose players are not those of its teams.</summary>
    void RequirePossible(GameReport report)
    {
        // Needed for simulated games alone, whose figures come from the client; those of a played
        // game come from the kept match.
        var (away, home) = (report.away, report.home);
        var (awayRecords, homeRecords) = (Records(away), Records(home));
        Require(IsFielded(away) && IsFielded(home), Reason.Wrong);
        Require(BoxScore.IsWhole(awayRecords, away.score, homeRecords, home.score), Reason.Wrong);
        Require(!BoxScore.FindFaults(awayRecords, away.score, homeRecords, home.score).Any(), Reason.Wrong);
    }

    bool IsFielded(ReportedSide side)
    {
        var teams = SeasonLineupTBL.GetData(season.difficulty)!.teams.Select(static team => team.teamTID);
        // An all-star side may draw on every team of its league at this difficulty, any other side
        // only on its own team.
        HashSet<long> cards = isAllStarDay
            ? [.. teams.Where(team => Season.Utility.IsSameLeague(team, side.teamTID)).SelectMany(CardsOf)]
            : [.. CardsOf(side.teamTID)];
        // Batters and pitchers are checked apart: a card may stand once in each list, but not
        // twice in the same one.
        return AreFielded(side.batters) && AreFielded(side.pitchers);

        bool AreFielded(List<PlayerLine> lines) =>
            lines.TrueForAll(line => cards.Contains(line.uid)) && lines.DistinctBy(static line => line.uid).Count() == lines.Count;
    }

    /// <summary>
    /// The numbers that a report uses for a team's players: cardTID for computer teams, cardUID for
    /// the user's. IsFielded compares them with the uid of each line.
    /// </summary>
    IEnumerable<long> CardsOf(int teamTID)
    {
        if (teamTID != season.team)
            return SeasonLineupTBL.GetTeam(season.difficulty, teamTID)!.players.Select(static player => (long)player.cardTID);
        // An all-star may have left the line-up since he was chosen.
        var own = isAllStarDay ? ownCards.GetPlayers() : UserData.Team(db, me).roster.GetLineupPlayers();
        return own.Select(static card => card.cardUID);
    }

    static TeamRecord Records(ReportedSide side)
    {
        var record = new TeamRecord(0, side.teamTID, false);
        record.batterRecords.AddRange(side.batters.Select(static line => RecordCounters.Fill(new BatterRecord(), line.counters)));
        record.pitcherRecords.AddRange(side.pitchers.Select(static line => RecordCounters.Fill(new PitcherRecord(), line.counters)));
        return record;
    }

    /// <summary>
    /// Post-season reports count rounds from 1 and fixtures from 0, so roundNo 4 names round 3. In
    /// the regular season roundNo must be 0, and the game number and both teams identify the game.
    /// </summary>
    static bool Names(GameReport report, Fixture game) =>
        (game.game, game.away, game.home) == (report.matchNo, report.away.teamTID, report.home.teamTID)
        && (game.series == Series.PennantRace ? report.roundNo == 0 : report.roundNo == game.round + 1);

    /// <summary>The reported game, if it is of the open round and has no result yet.</summary>
    Fixture? FindOpen(GameReport report)
    {
        // Runs before the search, so that a score outside 0 to 65535 is refused for new and
        // repeated reports alike.
        Require(report.away.score is >= 0 and <= ushort.MaxValue && report.home.score is >= 0 and <= ushort.MaxValue, Reason.Wrong);
        var game = season.Fixtures().Find(fixture => Names(report, fixture));
        // If no fixture fits, game is null already and null is returned as well.
        return season.GamesOfRound().Exists(played => played.fixture == game) ? null : game;
    }

    /// <summary>
    /// The score must match too, so a second report of a finished game with another result is
    /// refused instead of confirmed.
    /// </summary>
    PlayedGame FindRepeated(GameReport report) =>
        season
            .Games(Series.PennantRace, Series.PostSeason_S)
            .FindLast(game => Names(report, game.fixture) && (game.awayScore, game.homeScore) == (report.away.score, report.home.score))
        ?? throw Refuse(Reason.NotNow);

    PlayedGame Store(Fixture game, GameReport report, GameEarnings earnings)
    {
        var (away, home) = (report.away, report.home);
        var played = new PlayedGame(game, away.score, home.score, away.pitcherTID, home.pitcherTID, earnings);
        season.Add(played);
        // Keeps the league that won the all-star game; a draw leaves the value as it was.
        if (isAllStarDay && away.score != home.score)
            season.allStarLeague = TeamInfoTBL.GetData(away.score > home.score ? game.away : game.home)!.leagueID;
        // All-star figures don't enter the season's lines, from which team totals and awards are
        // reckoned.
        if (isAllStarDay)
            return played;
        foreach (var side in (ReportedSide[])[away, home])
        {
            season.AddLines(pitching: true, side.teamTID, side.pitchers);
            season.AddLines(pitching: false, side.teamTID, side.batters);
        }
        return played;
    }

    PlayedGame StoreUsers(Fixture game, GameReport report)
    {
        // Asked before Progress.Played below, so it tells of the games before this one: with 99
        // counted this game is paid, with 100 it isn't.
        bool isPaid = Progress.Today(me, MissionKind.SeasonGame) < paidGamesADay;
        season.lastGame = now;
        season.Save();
        // On the all-star day the user's side is the one of his league, otherwise the one of his
        // team.
        bool isHome = isAllStarDay ? Season.Utility.IsSameLeague(season.team, game.home) : game.home == season.team;
        var (own, other) = isHome ? (report.home, report.away) : (report.away, report.home);
        // A draw counts as not won, and so earns the prize for a loss.
        bool won = own.score > other.score;
        var record = Records(own);
        var earnings = new GameEarnings { gainExpPoint = Progress.Played(me, GameMode.Season, GameStats.Of(record, won)) };
        if (!isAllStarDay)
            season.SetStamina(report.stamina);
        // A season has only one, and its prize is announced.
        if (isAllStarDay)
        {
            var prize = AllStarRewardTBL.GetData(season.difficulty, (int)(won ? AllStarRewardData.Type.Win : AllStarRewardData.Type.Lose))!;
            Pay(prize.money, prize.value);
            // Pay mails any money other than gold and gems, so gainMoney tells only a prize in
            // gold.
            earnings.gainMoney = prize.money == MoneyType.Gold ? prize.value : 0;
            return Store(game, report, earnings);
        }
        // Past the daily bound the game is still stored and brings experience, but the three gold
        // figures stay unset.
        if (!isPaid)
            return Store(game, report, earnings);
        // The MVP named in the report counts only if the user won and the player stands in his own
        // lines.
        bool hasMvp = won && own.batters.Concat(own.pitchers).Any(line => line.uid == report.mvpUID);
        earnings.gainMoney = Gold(won ? Reward.Win : Reward.Lose, 1);
        earnings.gainRecMoney = RecordGold(record.GetTeamBatterRecord(), record.GetTeamPitcherRecord());
        earnings.gainMvpMoney = Gold(Reward.MVP, hasMvp ? 1 : 0);
        Pay(MoneyType.Gold, earnings.gainMoney + earnings.gainRecMoney + earnings.gainMvpMoney);
        return Store(game, report, earnings);
    }

    /// <summary>
    /// The count is capped by the row: with a goldValue of 50 and a maxCount of 5, 7 hits pay 250.
    /// A type without a row pays 0, and the cast keeps the product from overflowing an int.
    /// </summary>
    long Gold(Reward type, int count) =>
        SeasonGameRewardTBL.GetData(season.difficulty, type) is { } row ? (long)row.goldValue * Math.Min(count, row.maxCount) : 0;

    long RecordGold(BatterRecord batting, PitcherRecord pitching) =>
        Gold(Reward.Hit, batting.HIT)
        + Gold(Reward.Homerun, batting[B.Homerun])
        + Gold(Reward.RBI, batting[B.RBI])
        + Gold(Reward.Runs, batting[B.Runs])
        + Gold(Reward.Steal, batting[B.StealSuccess])
        + Gold(Reward.Balls, batting[B.Balls])
        + Gold(Reward.StrikeOut, pitching[P.PStrikeOut])
        + Gold(Reward.QS, pitching[P.QS]);

    /// <summary>
    /// Reads the balances at the time of the call, so it must follow Pay. A repeated answer thus
    /// joins the stored gains with the present totals.
    /// </summary>
    GameEarnings WithTotals(GameEarnings earnings)
    {
        (earnings.gold, earnings.cash, earnings.expPoint) = (me.gold, me.cash, me.exp);
        return earnings;
    }

    /// <summary>Names what follows the game's round, and moves there when that round is complete.</summary>
    A Answer<A>(PlayedGame played)
        where A : NextRoundAnswer, new()
    {
        // If the game's round is no longer the open one, the season has moved on already, and its
        // present place is the answer.
        var next = (season.series, season.round);
        if ((played.fixture.series, played.fixture.round) == next)
        {
            next = season.Next();
            // With 5 fixtures, the fourth result names the next round but stays; the fifth moves
            // there. If that last report is repeated, its round is past, and the open round is
            // named.
            if (season.GamesOfRound().Count == season.Fixtures().Count)
                season.MoveTo(next);
        }
        return new() { nextSeriesType = next.series, nextRoundIndex = next.round };
    }
}
