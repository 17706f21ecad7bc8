/*
 * Turns received rules and team data into a prepared DataManager. ApplyMatchData wipes the
 * manager, copies the rules, picks the module from the copied play style, and then builds both
 * sides through ApplyTeamData. A side is checked as a finished TeamInfo before it is added, so one
 * that fails is logged and not added, while the other may still be.
 */
namespace Match;

/// <summary>A match set-up as a server sent it, to be applied to a <see cref="DataManager"/>.</summary>
public sealed class DataLoader : SetInfo
{
    public xTeamLoadData awayTeamData = new();
    public xTeamLoadData homeTeamData = new();

    /// <summary>
    /// CopyBy carries over all settings, zeros included, and so replaces the defaults that
    /// Initialize has just put into the manager. These values must be set here to reach it.
    /// </summary>
    public DataLoader() => (isWithDH, startInning, endInning, extendedInning) = (true, 1, lastInning, 12);

    /// <summary>True when both sides were built.</summary>
    public bool ApplyMatchData(DataManager dataMgr)
    {
        dataMgr.Initialize();
        dataMgr.setInfo.CopyBy(this);
        dataMgr.RefreshModuleType();
        // Both calls run before their results are combined, so a failing away side does not keep
        // the home side from being built or its errors from being logged.
        bool away = Apply(awayTeamData, FieldType.Away);
        bool home = Apply(homeTeamData, FieldType.Home);
        return away && home;

        bool Apply(xTeamLoadData data, FieldType side)
        {
            if (ApplyTeamData(dataMgr, data, side))
                return true;
            Log.Error("[D.LOADER] {0} team({1}) loading failed!", side, data.userID);
            return false;
        }
    }

    bool ApplyTeamData(DataManager? dataMgr, xTeamLoadData data, FieldType fieldType)
    {
        if (dataMgr == null)
            return false;
        if (TeamInfoTBL.GetData(data.teamTID) is not { } club)
        {
            Log.Error("[D.LOADER] team({0}) table find failed!", data.teamTID);
            return false;
        }
        // A uniform number that is not positive or not in the table gives way to the club's. If
        // that is missing too, the away and home numbers below become 0 unless the data brings its
        // own.
        var uniform = data.teamUniformTID > 0 ? UniformListTBL.GetData(data.teamUniformTID) : null;
        uniform ??= UniformListTBL.GetData(club.uniformTID);
        var team = new TeamInfo
        {
            myTeam = data.isPlayTeam,
            userCode = data.userID,
            userLevel = data.userLevel,
            countryCode = data.countryCode,
            teamName = string.IsNullOrEmpty(data.teamName) ? Manage.Utility.GetString(club.teamNameFullNo) : data.teamName,
            fieldType = fieldType,
            teamTID = data.teamTID,
            players = BuildLineup(data.players, data.teamDecks),
            starter = data.starter,
            teamUniformTID = data.teamUniformTID != 0 ? data.teamUniformTID : club.uniformTID,
            awayUniformTID = data.awayUniformTID > 0 ? data.awayUniformTID : uniform?.awayTID ?? 0,
            homeUniformTID = data.homeUniformTID > 0 ? data.homeUniformTID : uniform?.homeTID ?? 0,
            seasonRecords = data.seasonRecords,
            ranking = data.ranking,
            rankPoint = data.rankPoint,
            winStreak = data.winStreak,
        };
        if (team.startPitcher == null)
        {
            Log.Error("[D.LOADER] {0} team({1}) starter({2}) isn't exists!", fieldType, data.teamTID, data.starter);
            return false;
        }
        if (!team.hasBattingOrder)
        {
            Log.Error("[D.LOADER] {0} team({1}) batting order is incomplete!", fieldType, data.teamTID);
            return false;
        }
        dataMgr.teamMgr.AddTeam(team);
        return true;
    }

    /// <summary>One slot for each received player; empty where the card is unknown.</summary>
    PlayerBase?[] BuildLineup(List<xPlayerData>? players, List<int>? teamDecks)
    {
        // ToArray builds the cards once; with a lazy sequence the loop would set the decks on
        // cards that are then built again. Unknown cards keep a null slot, so positions match the
        // received list.
        var cards = players?.Select(static player => player.BuildPlayer()).ToArray() ?? [];
        foreach (var card in cards)
            card?.SetTeamDecks(teamDecks);
        return cards;
    }

    /// <summary>
    /// The pitching index only breaks ties: (2, 5) comes before (3, 0), and (3, 0) before (3, 1).
    /// </summary>
    internal static int CompareByLineup(xPlayerData left, xPlayerData right) =>
        (left.batter_idx, left.pitcher_idx).CompareTo((right.batter_idx, right.pitcher_idx));

    // Nothing in the game uses these.

    public void LOG_GameInfo() { }

    /// <summary>Puts both sides' players in line-up order, if asked to.</summary>
    public void LOG_TeamInfo(bool sort)
    {
        if (!sort)
            return;
        awayTeamData.players?.Sort(CompareByLineup);
        homeTeamData.players?.Sort(CompareByLineup);
    }
}
