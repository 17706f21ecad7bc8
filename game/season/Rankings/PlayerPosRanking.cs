/*
 * Builds one sorted list of players for each position from the teams of a league, and picks the
 * best player of a single match. Init hands over the team manager; RefreshPlayerPosRanking then
 * makes the lists, fills them from batter and pitcher records and sorts them. Merged lists for a
 * PlayerPosFlag are drawn from the heads of those sorted lists when first asked for and kept until
 * cleared, so a rebuild of the main lists drops them too. The match picks are static and use only
 * the result they are given.
 */
using Match;
using static PlayerPosition;

namespace Season;

/// <summary>Ranks the players of one league at their main positions; a league below 1 stands for all.</summary>
public sealed class PlayerPosRanking(int league)
{
    public readonly int league = league;
    readonly List<PlayerPosInfo> playerPosList = [];
    readonly List<PlayerPosExInfo> playerPosExList = [];

    /// <summary>
    /// Null before Init and after Clear; the league then has no teams, and a refresh makes lists
    /// that stay empty.
    /// </summary>
    TeamManager? teamMgr { get; set; }

    public bool isUser => teamMgr?.FindUserTeam() != null;
    /// <summary>
    /// Tells that the position lists have been made, not that anybody is in them.
    /// </summary>
    public bool isValid => playerPosList.Count > 0;

    List<Team> teams => teamMgr?.FindTeams(league) ?? [];

    public void Init(TeamManager teamMgr)
    {
        // Must come before the assignment, since Clear also sets the manager to null.
        Clear();
        this.teamMgr = teamMgr;
    }

    public void Clear()
    {
        teamMgr = null;
        ClearPlayerPosList();
        ClearPlayerPosExList();
    }

    public void ClearPlayerPosList() => playerPosList.Clear();

    public void ClearPlayerPosExList() => playerPosExList.Clear();

    /// <summary>For the all-star game starters and relievers get lists too, and players without a record are listed.</summary>
    public void RefreshPlayerPosRanking(int difficulty, bool isForce, bool isAllStar)
    {
        // Existing lists are kept even when isAllStar or difficulty differs from the last call, so
        // a change of either needs isForce.
        if (isValid && !isForce)
            return;
        ClearPlayerPosList();
        ClearPlayerPosExList();
        // The lists have to exist before the two fill steps, which pass over a player when his
        // position has no list.
        ApplyPlayerPosList(isAllStar);
        RefreshFielderPosition(difficulty, isAllStar);
        RefreshPitcherPosition(difficulty, isAllStar);
        // Sorting waits until batters, pitchers and players without a record are all in. The
        // merged lists rely on it, as they take their players from the front.
        playerPosList.ForEach(static list => list.RankSorting(true));
    }

    void ApplyPlayerPosList(bool isAllStar)
    {
        // P collects pitchers of all three roles. Closers have a list of their own as well, while
        // starters and relievers get theirs only for the all-star game.
        foreach (var position in (PlayerPosition[])[C, FB, SB, TB, SS, LF, CF, RF, DH, P, CP])
            playerPosList.Add(new(position));
        if (isAllStar)
            playerPosList.AddRange([new(SP), new(RP)]);
    }

    static PlayerPosition PositionOf(int cardTID) => Manage.Utility.GetPlayerMainPosition(cardTID);

    void RefreshFielderPosition(int difficulty, bool isAllStar)
    {
        foreach (var team in teams)
        {
            // A pitcher's batting line is left out here, so he is ranked by his pitching alone.
            foreach (var record in team.recordInfo.batterRecords)
                if (PositionOf(record.cardTID) is not (SP or RP or CP) and var position)
                    FindPlayerPosInfo(position)
                        ?.AddPlayer(PlayerPosPoint.GetFielderPoint(record, team.rankInfo.gameCount, team.isUserTeam), false);
            if (isAllStar)
                AddPlayersWithoutRecord(difficulty, team, false, PlayerPosPoint.GetBatterNonPoint);
        }
    }

    void RefreshPitcherPosition(int difficulty, bool isAllStar)
    {
        foreach (var team in teams)
        {
            foreach (var record in team.recordInfo.pitcherRecords)
            {
                var position = PositionOf(record.cardTID);
                var point = position switch
                {
                    SP => PlayerPosPoint.GetStarterPoint(record, team.rankInfo.gameCount, team.isUserTeam),
                    RP => PlayerPosPoint.GetRelieferPoint(record, team.rankInfo.gameCount, team.isUserTeam),
                    CP => PlayerPosPoint.GetCloserPoint(record, team.rankInfo.gameCount, team.isUserTeam),
                    _ => null,
                };
                // A pitching line of somebody whose main position is not a pitcher's is left out.
                if (point == null)
                    continue;
                FindPlayerPosInfo(P)?.AddPlayer(point, false);
                // The same entry object stands in both lists, so a change to its points would show
                // in both. For starters and relievers there is no second list outside the all-star
                // game, and the call does nothing.
                FindPlayerPosInfo(position)?.AddPlayer(point, false);
            }
            if (isAllStar)
                AddPlayersWithoutRecord(difficulty, team, true, PlayerPosPoint.GetPitcherNonPoint);
        }
    }

    void AddPlayersWithoutRecord(int difficulty, Team team, bool pitchers, Func<int, int, bool, PlayerPosPoint> nonPoint)
    {
        // The season lineup table supplies players only for the other teams; the user's team is
        // listed by its records alone.
        if (team.isUserTeam)
            return;
        foreach (var player in SeasonLineupTBL.GetTeam(difficulty, team.teamTID)?.players ?? [])
        {
            var position = PositionOf(player.cardTID);
            // The batter pass and the pitcher pass read the same lineup, and each takes only its
            // own half.
            var list = Manage.Utility.IsPitcherPosition(position) == pitchers ? FindPlayerPosInfo(position) : null;
            // Must run after the team's records have been added: whoever has one is found here and
            // not entered a second time. The new entry goes only into the list of his main
            // position.
            if (list != null && !list.IsExists(team.teamTID, player.cardTID))
                list.AddPlayer(nonPoint(team.teamTID, player.cardTID, false), false);
        }
    }

    /// <summary>
    /// Null for a position without a list, such as SP after a refresh that was not for the all-star
    /// game.
    /// </summary>
    public PlayerPosInfo? FindPlayerPosInfo(PlayerPosition position) => playerPosList.Find(list => list.position == position);

    /// <summary>Made when it is first asked for.</summary>
    public PlayerPosExInfo FindPlayerPosInfo(PlayerPosFlag flag)
    {
        // A list found here is returned as it is, without a new look at the position lists.
        if (playerPosExList.Find(list => list.flag == flag) is { } known)
            return known;
        var merged = new PlayerPosExInfo(flag);
        playerPosExList.Add(merged);
        RefreshPlayerPosExList(merged);
        return merged;
    }

    void RefreshPlayerPosExList(PlayerPosExInfo info)
    {
        info.Clear();
        foreach (var list in playerPosList.Where(list => info.Has(list.position)))
        {
            // The limit counts anew for each position: with the Pitcher flag, up to 10 from each
            // list it covers.
            int room = PlayerPosExInfo.GetCountByPos(info.flag);
            for (int i = 0; i < list.players.Count && room > 0; i++)
                if (info.AddPlayer(list.players[i], true))
                    room--;
        }
        // The players came in position by position, so they need one more sort to stand in order
        // of worth.
        info.RankSorting(true);
    }

    /// <summary>A pitcher who also batted gets one entry, with the line that earned him more.</summary>
    static void AddPlayerPoint(List<PlayerPosPoint> list, PlayerPosPoint player)
    {
        int index = list.FindIndex(other => other.record.uniqueID == player.record.uniqueID);
        if (index >= 0)
        {
            // The old entry is taken out and the sum goes in at the end. A batting line of 30 and
            // a pitching line of 50 leave the pitching entry with 80; at 30 each the entry already
            // in the list stays, with 60.
            var other = list[index];
            list.RemoveAt(index);
            player =
                player.point > other.point
                    ? PlayerPosPoint.MixGamePlayPoint(player, other)
                    : PlayerPosPoint.MixGamePlayPoint(other, player);
        }
        list.Add(player);
    }

    public static PlayerPosPoint? GetTeamMVP(TeamRecord? record, bool userTeam)
    {
        if (record == null)
            return null;
        // Makes new entries for this game, so adding points together below cannot touch the season
        // lists.
        var points = record.batterRecords.ConvertAll(line => PlayerPosPoint.GetGamePlayPoint(line, userTeam));
        foreach (var line in record.pitcherRecords)
            AddPlayerPoint(points, PlayerPosPoint.GetGamePlayPoint(line, userTeam));
        // The sort must follow the merging, which changes points and places. A team without any
        // line gives null.
        points.Sort(PlayerPosPoint.Compare_NonRegular);
        return points.FirstOrDefault();
    }

    /// <summary>The best player of the winning side; nobody after a draw.</summary>
    public static PlayerPosPoint? GetMatchMVP(GameResult? result, FieldType userFieldType) =>
        result?.awayDeltaScore switch
        {
            > 0 => GetTeamMVP(result.awayTeamRecord, userFieldType == FieldType.Away),
            < 0 => GetTeamMVP(result.homeTeamRecord, userFieldType == FieldType.Home),
            _ => null,
        };

    // Nothing in the game uses these.
    public PlayerPosPoint? GetTopPlayer(PlayerPosition position) => FindPlayerPosInfo(position)?.GetFirstPlayer();

    public PlayerPosPoint? GetTopPlayer(PlayerPosFlag flag) => FindPlayerPosInfo(flag).GetFirstPlayer();

    public PlayerPosRank? GetTeamFirstPlayer(PlayerPosition position, int teamTID) =>
        FindPlayerPosInfo(position)?.GetTeamFirstPlayer(teamTID);

    public PlayerPosRank? GetTeamFirstPlayer(PlayerPosFlag flag, int teamTID) => FindPlayerPosInfo(flag).GetTeamFirstPlayer(teamTID);

    public List<PlayerPosRank>? GetRankPlayerList(PlayerPosition position, int limitCount) =>
        FindPlayerPosInfo(position)?.GetRankPlayerList(limitCount);

    public List<PlayerPosRank>? GetRankPlayerList(PlayerPosFlag flag, int limitCount) =>
        FindPlayerPosInfo(flag).GetRankPlayerList(limitCount);

    public void RefreshPlayerPosExList(bool isForce)
    {
        if (isValid && !isForce)
            return;
        ClearPlayerPosExList();
        ApplyPlayerPosExList();
        playerPosExList.ForEach(RefreshPlayerPosExList);
    }

    void ApplyPlayerPosExList() => playerPosExList.AddRange([new(PlayerPosFlag.Batter), new(PlayerPosFlag.All)]);
}
