/*
 * Plays the player's league and ranked games of a day without a client. PlayLeague and PlayRanked
 * ask the server to open a match, then SimulateOpenMatch has the simulator play it, writes the
 * figures into the server's record and ends it. The match must be open by then, because its seat
 * is looked up in the servers' memory. League rewards are claimed last, from a state loaded after
 * the games.
 */
using Engine;
using Match;
using Net;
using Server;
using Tools;
using Versus;
using static Net.GProtocol;

namespace Bench.Month;

partial class Desk
{
    public const int rankedGamesADay = 1;

    void PlayLeague()
    {
        Ask(new R_PVPSIMUL_LOAD());
        Ask(new R_PVPSIMUL_TICKETREFILL());
        for (int game = 0; game < Economy.leagueGamesADay && ledger.Has(Items.versusTicket); game++)
        {
            // Takes the first opponent whose result is still max. If there is none, FindIndex
            // gives -1, the opponents are rolled again, and Math.Max turns the -1 into slot 0.
            int slot = Ask(new R_PVPSIMUL_LOAD()).opponents.FindIndex(static row => row.result == Versus.MatchResult.max);
            if (slot < 0)
                Ask(new R_PVPSIMUL_REROLLENEMY { reRollType = RerollEnemy.MatchFinish });
            Ask(new R_PVPSIMUL_MATCHSTART { slotNo = (byte)Math.Max(0, slot) });
            ledger.Book(Source.LeagueGames, SimulateOpenMatch);
            ledger.Promise(Source.LeagueGames, Economy.leagueGame);
        }
        var league = Ask(new R_PVPSIMUL_LOAD());
        ledger.Book(Source.LeaguePass, () => ClaimPass(league));
        ledger.Book(Source.LeagueMissions, () => league.missions.ForEach(ClaimRecordMission));
    }

    void ClaimPass(A_PVPSIMUL_LOAD league)
    {
        // Steps that his points reach and that he hasn't received. With passExp 120, steps at 50,
        // 100 and 150 and the first one received, only the second is asked for.
        var wanted = PvPSimulSeasonPassRewardTBL
            .GetListDataBySeason(league.passTerm)!
            .Where(step => step.point <= league.passExp && !league.received.Exists(row => row.passRankNo == step.rank))
            .Select(static step => new PassRewardRow(step.rank, (byte)step.rewardType, free: true, premium: false))
            .ToList();
        if (wanted.Count > 0)
            Ask(new R_PVPSIMUL_PASSREWARD { passTermNo = league.passTerm, wanted = wanted });
    }

    void ClaimRecordMission(RecordMissionRow mission)
    {
        // Claims the classes between the last rewarded one and his record: with rewardClass 1, a
        // record of 30 and goals of 10, 20, 30 and 40 for classes 1 to 4, he asks for 2 and 3.
        foreach (var goal in PvPSimulRecordMissionTBL.GetList(mission.type)!)
            if (goal.missionClass > mission.rewardClass && goal.recordGoal <= mission.recordValue)
                Ask(new R_PVPSIMUL_MISSIONREWARD { missionType = mission.type, missionClass = goal.missionClass });
    }

    void PlayRanked()
    {
        ledger.Book(Source.RankedWeeks, () => Ask(new R_PVPACTION_LOAD()));
        Ask(new R_PVPACTION_TICKETREFILL());
        for (int game = 0; game < rankedGamesADay && ledger.Has(Items.rankedTicket); game++)
        {
            Ask(new R_PVPACTION_ENTER_Q());
            // Goes one second past the queue's time for a lone player, and the step lets the
            // servers act on it; the match must be open before SimulateOpenMatch looks for it.
            Clock.Skip(TimeSpan.FromSeconds(RankedQueue.secondsAlone + 1));
            servers.Step();
            ledger.Book(Source.RankedGames, SimulateOpenMatch);
        }
    }

    /// <summary>
    /// A game on the relay takes minutes. So the simulator plays the teams of the match that the server has opened, its figures go
    /// into the server's record, and the server ends the match as it ends any other.
    /// </summary>
    void SimulateOpenMatch()
    {
        var seat = servers.Memory<Rooms>().Of(ledger.who.id).Single();
        var match = seat.room.record.match;
        // The simulator gets a copy by way of bytes, because Simulate changes the mode and style
        // of the match it is given.
        var result = Simulate(MatchRecord.FromBytes(seat.room.record.ToBytes()).match);
        Enter(FieldType.Away, result.awayScore, result.awayTeamRecord!);
        Enter(FieldType.Home, result.homeScore, result.homeTeamRecord!);
        servers.Run((Server.Matches matches) => matches.Finish(seat, gaveUp: false));

        void Enter(FieldType side, int runs, TeamRecord records)
        {
            var team = seat.room.record.Side(side);
            match.scores.Add(
                new()
                {
                    inning = match.startInning,
                    side = side,
                    runs = runs,
                }
            );
            // Batters who shared a place in the line-up replaced each other in turn; the pitchers
            // form one such chain.
            foreach (var place in records.batterRecords.GroupBy(static record => record.lineup))
                Substitute(team, [.. place.OrderBy(static record => record.order).Select(static record => record.cardTID)]);
            Substitute(team, [.. records.pitcherRecords.OrderBy(static record => record.order).Select(static record => record.cardTID)]);
            foreach (var record in records.batterRecords)
                MatchRecord.Find(team, record.cardTID)!.batting = Counters(RecordCounters.Of(record));
            foreach (var record in records.pitcherRecords)
                MatchRecord.Find(team, record.cardTID)!.pitching = Counters(RecordCounters.Of(record));
        }

        // Cards 7, 9, 4 in turn give the changes 7 to 9 and 9 to 4; a single card gives none. The
        // numbers go on from the team's earlier changes.
        static void Substitute(KeptTeam team, int[] cardsInTurn)
        {
            foreach (var (leaving, entering) in cardsInTurn.Zip(cardsInTurn.Skip(1)))
                team.changes.Add(
                    new()
                    {
                        seqNO = team.changes.Count + 1,
                        outCardTID = leaving,
                        inCardTID = entering,
                    }
                );
        }

        // The position in the list is the counter's type, and zeros are dropped: 0, 2, 1 becomes
        // type 1 with 2 and type 2 with 1.
        static List<CounterRow> Counters(List<int> values) =>
            [.. values.Select(static (value, type) => new CounterRow(type, value)).Where(static counter => counter.value > 0)];
    }

    static GameResult Simulate(KeptMatch match)
    {
        // As a quick game, it reports to no server.
        (match.matchMode, match.matchStyle) = (GameMode.Season, PlayStyle.Quick);
        var setUp = new DataManager(GameMode.Season);
        var teams = match.ToDataLoader(match.ToGameLoader());
        teams.startInning = match.startInning;
        if (!teams.ApplyMatchData(setUp) || !Instance.Simulate(setUp))
            throw new InvalidOperationException("The match can't be simulated.");
        return setUp.gameResult;
    }
}
