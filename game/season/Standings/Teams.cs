/*
 * Builds one row for each team of a league and orders the rows by a chosen column. The constructor
 * ranks copies of the standings entries, while batting and pitching figures are read live from the
 * team's total record. Sort then replaces the list, remembers column and direction for the next
 * call, and numbers the rows; until then each order is 0.
 */
namespace Season.Sort;

/// <summary>The teams of a league as a table that sorts by any column. Its ranks are over the whole league.</summary>
public sealed class Teams
{
    public enum SortType
    {
        None,
        Win,
        Lose,
        WinRate,
        GameBehind,
        AVG,
        HIT,
        Homerun,
        RBI,
        ERA,
        OBA,
        PStrikeOut,
    }

    public sealed class Unit(Team team)
    {
        public readonly Team team = team;
        /// <summary>
        /// A copy, because the league-wide ranking made for this table would otherwise overwrite
        /// the team's own rank and gap in its group.
        /// </summary>
        public readonly TeamRankInfo rank = team.rankInfo.Clone();

        /// <summary>The number in front of its row.</summary>
        public int order { get; internal set; }

        public TeamRankInfo rankInfo => rank;
        public bool isUser => team.isUserTeam;
        public int teamTID => rank.teamTID;
        public int teamRanking => rank.ranking;
        int winCount => rank.winCount;
        int loseCount => rank.loseCount;
        float winRate => rank.winRate;
        float gameBehind => rank.gameBehind;
        /// <summary>
        /// The total record must exist before a batting or pitching column is sorted; a null one
        /// throws here.
        /// </summary>
        BatterRecord recBatter => team.recordInfo.totalRecord!.batterRecords;
        PitcherRecord recPitcher => team.recordInfo.totalRecord!.pitcherRecords;

        public double GetValue(SortType type) =>
            type switch
            {
                SortType.Win => winCount,
                SortType.Lose => loseCount,
                SortType.WinRate => winRate,
                SortType.GameBehind => gameBehind,
                SortType.AVG => recBatter.AVG,
                SortType.HIT => recBatter.HIT,
                SortType.Homerun => recBatter[BatterRecord.Type.Homerun],
                SortType.RBI => recBatter[BatterRecord.Type.RBI],
                SortType.ERA => recPitcher.ERA,
                SortType.OBA => recPitcher.OBA,
                SortType.PStrikeOut => recPitcher[PitcherRecord.Type.PStrikeOut],
                _ => 0,
            };

        public override string ToString() => $"[{order:D2}] {team}";
    }

    public List<Unit> lstTeam { get; private set; }
    SortType sortType { get; set; }
    public bool ascending { get; private set; }

    public Teams(TeamManager tMgr, int league)
    {
        lstTeam = [.. tMgr.teams.Where(team => team.league == league).Select(static team => new Unit(team))];
        var ranking = new TeamRanking(lstTeam.Count);
        // The ranking sorts its own list but holds the same rank objects as the units, so the
        // results show up in the rows while lstTeam keeps its order.
        lstTeam.ForEach(unit => ranking.Add(unit.rank));
        ranking.ApplyRanking();
    }

    /// <summary>True when the column starts with its lowest value.</summary>
    static bool GetDefaultOrderValue(SortType type) =>
        type is <= SortType.None or > SortType.PStrikeOut or SortType.GameBehind or SortType.ERA;

    /// <summary>The same column again turns the order round.</summary>
    public void Sort(SortType type, bool reset)
    {
        // Compares with the previous column, so it must run before sortType is set. Win sorts
        // downwards at first and upwards the second time, unless reset is true.
        ascending = type != sortType || reset ? GetDefaultOrderValue(type) : !ascending;
        sortType = type;
        // Negating the value turns only the column round, so the user's team comes first among
        // equals in both directions.
        lstTeam = [.. lstTeam.OrderBy(unit => ascending ? unit.GetValue(type) : -unit.GetValue(type)).ThenBy(static unit => !unit.isUser)];
        foreach (var (unit, rank) in Ranks.Of(lstTeam, (left, right) => left.GetValue(type) == right.GetValue(type)))
            unit.order = rank;
    }
}
