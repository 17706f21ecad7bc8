/*
 * Rebuilds the outcome of a kept match without a GameManager. ApplyMatchResult clears the old
 * result, replays the inning scores into a new scoreboard, builds each side's TeamRecord from the
 * kept players and counters, and then adds the deciding pitchers, the situation and the verdict.
 * SetPlayerOrder writes batting and pitching orders into the kept players, and it must run before
 * AddBatters and AddPitchers, which find players by those orders.
 */
namespace Match;

/// <summary>The result of a kept match that is already over.</summary>
partial class GameLoader
{
    const int lastStarterIndex = 4;

    public bool IsGameEnd()
    {
        if (playInning < SetInfo.lastInning)
            return false;
        int homeLead = homeTeamInfo.score - awayTeamInfo.score;
        bool isHalfOver = outCount >= maxOuts;
        // In the bottom half a home lead ends the match at once, even with no outs, while a home
        // deficit needs the third out. At 4 to 4 neither holds and the result is false.
        if (playInningType == InningType.Bottom)
            return homeLead > 0 || (homeLead < 0 && isHalfOver);
        // A leading home side need not bat again: after the top half, 5 to 4 for it with three
        // outs is over, with two outs it is not.
        return homeLead > 0 && isHalfOver;
    }

    public bool ApplyMatchResult(DataManager dataMgr)
    {
        var result = dataMgr.gameResult;
        result.Clear();
        // The scoreboard has to be in the result before the team records, because FillLine writes
        // hits, balls and errors into its lines and skips a line that is null.
        ApplyGameScore(dataMgr);
        ApplyTeamRecord(result, dataMgr.teamMgr);
        ApplyGameRecord(result);
        ApplyGameSituation(result);
        result.SetMatchResult(result.GetMatchResult(dataMgr.userTeamInfo?.fieldType ?? FieldType.Max));
        return true;
    }

    void ApplyGameScore(DataManager dataMgr)
    {
        var board = new GameScoreboard();
        board.Reset(1, dataMgr.setInfo.endInning, dataMgr.setInfo.extendedInning);
        ReplayScores(board);
        dataMgr.gameResult.SetGameScore(board);
    }

    void ApplyTeamRecord(GameResult result, TeamManager teamMgr)
    {
        // Without a team the starter index is 0, so the player with pitcher_idx 0 counts as the
        // first pitcher.
        ApplyTeamRecord(awayTeamInfo, teamMgr.awayTeam?.starter ?? 0, out var away);
        ApplyTeamRecord(homeTeamInfo, teamMgr.homeTeam?.starter ?? 0, out var home);
        result.SetAwayTeamRecord(away);
        result.SetHomeTeamRecord(home);
        FillLine(result.gameScore?.awayRecord, away);
        FillLine(result.gameScore?.homeRecord, home);
    }

    static void FillLine(BaseRecord? line, TeamRecord team)
    {
        var batting = team.GetTeamBatterRecord();
        line?.SetHits(batting.HIT);
        line?.SetBalls(batting.BSD);
        // A side's errors are the batters' BError and the pitchers' PError together: 1 and 1 show
        // as 2.
        line?.SetErrors(batting[BatterRecord.Type.BError] + team.GetTeamPitcherRecord()[PitcherRecord.Type.PError]);
    }

    void ApplyGameRecord(GameResult result)
    {
        result.SetWinPitcherTID(winPitcherID);
        result.SetLosePitcherTID(losePitcherID);
        result.SetSavePitcherTID(savePitcherID);
    }

    /// <summary>
    /// A situation made here stays in the field, so ApplyGameSituation for a GameManager would
    /// afterwards find one and not return early.
    /// </summary>
    void ApplyGameSituation(GameResult result) => result.SetGameSituation(gameSituation ??= new());

    public void ApplyTeamRecord(xTeamLoadInfo kept, int starter, out TeamRecord team)
    {
        team = new(kept.userID, kept.teamTID, kept.streakRecords != null);
        SetPlayerOrder(kept, starter);
        AddBatters(team, kept);
        AddPitchers(team, kept);
        if (kept.streakRecords != null)
            AddStreaks(team, kept);
    }

    static void AddBatters(TeamRecord team, xTeamLoadInfo kept)
    {
        // Each batting place is walked from order 1 until an order is missing, so the orders of a
        // place must have no gap. If B replaced A at index 3, A is recorded as (3, 1) and B as (3,
        // 2).
        for (int index = 0; index < LineupCountDefine.BatterLineupCount; index++)
        for (int order = 1; GetBatter(index, order, kept.players) is { } player; order++)
        {
            var record = team.MakeBatterRecord(player.uniqueID, player.cardTID, kept.teamTID);
            record.SetGamePlay(index, order);
            record.SetBaseInfo((int)player.batter_pos);
            record.SetCardInfo(player.enchant, player.potential);
        }
        foreach (var counter in kept.batterRecords ?? [])
        {
            if (team.FindBatterRecord(0, counter.cardTID) is { } record)
                record.SetRecord((BatterRecord.Type)counter.recordType, counter.recordValue);
            else
                Log.Error("[RECORD] batter.({0}) find is failed!", counter.cardTID);
        }
    }

    static void AddPitchers(TeamRecord team, xTeamLoadInfo kept)
    {
        for (int order = 1; GetPitcher(order, kept.players) is { } player; order++)
            Add(player, order);
        foreach (var counter in kept.pitcherRecords ?? [])
        {
            var record = team.FindPitcherRecord(0, counter.cardTID);
            // A player with pitching counters but no pitching order still gets a record, as order
            // 1 and therefore as SP. Only a card that is not among the players is logged and
            // skipped.
            if (record == null && GetPlayer(counter.cardTID, kept.players) is { } player)
                record = Add(player, 1);
            if (record == null)
                Log.Error("[RECORD] pitcher.({0}) find is failed!", counter.cardTID);
            record?.SetRecord((PitcherRecord.Type)counter.recordType, counter.recordValue);
        }

        PitcherRecord Add(xPlayerData player, int order)
        {
            var record = team.MakePitcherRecord(player.uniqueID, player.cardTID, kept.teamTID);
            record.SetGamePlay(order);
            record.SetBaseInfo((int)(order == 1 ? PlayerPosition.SP : PlayerPosition.RP));
            record.SetCardInfo(player.enchant, player.potential);
            return record;
        }
    }

    static void AddStreaks(TeamRecord team, xTeamLoadInfo kept)
    {
        // The kept players all get a streak record first, whether they took part or not.
        foreach (var player in kept.players ?? [])
            team.MakeStreakRecord(player.uniqueID, player.cardTID, kept.teamTID);
        foreach (var streak in kept.streakRecords ?? [])
        {
            if (team.FindStreakRecord(0, streak.cardTID) is { } record)
                record.SetRecord(streak.recordType, streak.recordValue);
            else
                Log.Error("[RECORD] streak.({0}) find is failed!", streak.cardTID);
        }
    }

    /// <summary>Gives each player who took part his place in the batting and pitching orders.</summary>
    bool SetPlayerOrder(xTeamLoadInfo kept, int starter)
    {
        if (kept.players is not { } players)
        {
            Log.Break("!!!--ERROR--!!!");
            return false;
        }
        foreach (var player in players)
        {
            // An order from an earlier call stands: by now a substitute has the index of the player he replaced.
            if (player is { batter_order: 0, batter_idx: >= 0 and < LineupCountDefine.BatterLineupCount })
                player.SetBatterOrder(1);
            if (player is { pitcher_order: 0, pitcher_idx: >= 0 and <= lastStarterIndex } && player.pitcher_idx == starter)
                player.SetPitcherOrder(1);
        }
        // The list must be in the order of play. If B replaces A and C then replaces B, their
        // orders become 1, 2 and 3; taken the other way round, B would have no order yet and C
        // would get none.
        foreach (var change in kept.changeDatas ?? [])
            if (GetPlayer(change.inCardTID, players) is { } entering && GetPlayer(change.outCardTID, players) is { } leaving)
                Succeed(entering, leaving);
        return true;
    }

    static void Succeed(xPlayerData entering, xPlayerData leaving)
    {
        // Batting and pitching places pass on separately, and only to a player who has none yet,
        // so a repeated change does not move him again.
        if (leaving.batter_order > 0 && entering.batter_order == 0)
        {
            entering.SetBatterIndex(leaving.batter_idx);
            entering.SetBatterPosition((int)leaving.batter_pos);
            entering.SetBatterOrder(leaving.batter_order + 1);
        }
        if (leaving.pitcher_order > 0 && entering.pitcher_order == 0)
        {
            entering.SetPitcherIndex(leaving.pitcher_idx);
            entering.SetPitcherPosition((int)leaving.pitcher_pos);
            entering.SetPitcherOrder(leaving.pitcher_order + 1);
        }
    }

    public static xPlayerData? GetPlayer(int cardTID, List<xPlayerData>? players) => players?.Find(player => player.cardTID == cardTID);

    static xPlayerData? GetBatter(int index, int order, List<xPlayerData>? players) =>
        players?.Find(player => player.batter_idx == index && player.batter_order == order);

    static xPlayerData? GetPitcher(int order, List<xPlayerData>? players) => players?.Find(player => player.pitcher_order == order);
}
