/*
 * Builds the two all-star teams and sets up the match between them. Apply forgets the last result,
 * then for each team ranks the players of its league, picks starters, bench and pitchers in that
 * order, and sorts them. Each pick is added to the AllStarTeam at once, and later picks skip
 * whoever is already in it, so the order of picking decides who gets which place. The team whose
 * ranking is the user's becomes asUserTeamTID, without which Apply fails. ApplyMatchData then
 * hands both teams to the match data, and needs them built.
 */
using Match;
using static PlayerPosition;

namespace Season;

/// <summary>Picks both all-star teams from the position rankings: 9 starters, 5 on the bench and 12 pitchers, each person once.</summary>
public sealed class AllStarFactory
{
    const int starterCount = 9,
        benchCandidates = 6;

    /// <summary>A candidate, with the position whose list he was taken from.</summary>
    public readonly record struct AllStarMan(PlayerPosition pos, PlayerPosPoint point)
    {
        /// <summary>
        /// Duplicates are judged by this id and not by the card id.
        /// </summary>
        public int uPlayerID => PlayerTBL.GetUniquePlayerID(playerID);
        public bool isValid => uPlayerID > 0;
        /// <summary>
        /// Stays 0 for a man who isn't on the user's own team; isValidUserPlayers passes over
        /// those.
        /// </summary>
        public long uniqueID => point.userTeam ? point.record.uniqueID : 0;
        public int playerID => point.cardTID;
        public int teamTID => point.teamTID;
        public PlayerBase? player => Utility.GetPlayerFromObject(point, true);

        int homeruns => (point.record as BatterRecord)?[BatterRecord.Type.Homerun] ?? 0;
        int hits => (point.record as BatterRecord)?.HIT ?? 0;

        /// <summary>
        /// False tells GetTopBatters that the man already has a place, so that it tries the next
        /// one on the list.
        /// </summary>
        public static bool AddList(List<AllStarMan> list, AllStarMan man)
        {
            if (list.Exists(other => other.uPlayerID == man.uPlayerID))
                return false;
            list.Add(man);
            return true;
        }

        /// <summary>
        /// The right side is compared with the left, so the highest points come first. The two
        /// comparisons below do the same and fall back on this one for ties: of two men with 30
        /// homeruns, the one with more points leads.
        /// </summary>
        static int CompareByPoint(AllStarMan left, AllStarMan right) => right.point.point.CompareTo(left.point.point);

        public static int CompareByHomerun(AllStarMan left, AllStarMan right) =>
            left.homeruns != right.homeruns ? right.homeruns.CompareTo(left.homeruns) : CompareByPoint(left, right);

        public static int CompareByHit(AllStarMan left, AllStarMan right) =>
            left.hits != right.hits ? right.hits.CompareTo(left.hits) : CompareByPoint(left, right);

        public AllStarPlayer As(PlayerPosition position, int lineup) =>
            new()
            {
                uniqueID = uniqueID,
                playerTID = playerID,
                uPlayerID = uPlayerID,
                ownTeamTID = teamTID,
                position = position,
                lineup = lineup,
                pBase = player,
            };
    }

    readonly List<AllStarTeam> teams = new(2);

    /// <summary>The team of the user's league, which he manages.</summary>
    int asUserTeamTID { get; set; }
    int awayTeamTID { get; set; }
    int homeTeamTID { get; set; }

    /// <summary>
    /// Both teams must be built and one of them must be the user's; after a failed Apply this is
    /// false.
    /// </summary>
    bool isValid => teams.Count == 2 && asUserTeamTID > 0;
    public AllStarTeam? awayTeam => FindTeam(awayTeamTID);
    public AllStarTeam? homeTeam => FindTeam(homeTeamTID);
    public AllStarTeam? userTeam => FindTeam(asUserTeamTID);

    public int playerCount => teams.Sum(static team => team.players.Count);

    /// <summary>The user still has every card of his that was picked.</summary>
    public bool isValidUserPlayers =>
        isValid
        && userTeam!.players.TrueForAll(static star => star.uniqueID < 1 || Utility.GetPlayerFromUserTeam(star.uniqueID, false) != null);

    static SeasonManager seasonMgr => SeasonManager.Inst;

    public void Clear()
    {
        teams.Clear();
        asUserTeamTID = 0;
    }

    AllStarTeam? FindTeam(int teamTID) => teams.Find(team => team.teamTID == teamTID);

    public bool Apply(DataManager matchMgr, int awayTeamTID, int homeTeamTID)
    {
        // Needed before building, as BuildTeam appends: teams left from an earlier call would
        // raise the count above 2 and FindTeam could return an old one.
        Clear();
        (this.awayTeamTID, this.homeTeamTID) = (awayTeamTID, homeTeamTID);
        if (!BuildTeam(awayTeamTID))
            return Log.Fail("[AS] team(a.{0}) build failed", awayTeamTID);
        if (!BuildTeam(homeTeamTID))
            return Log.Fail("[AS] team(h.{0}) build failed", homeTeamTID);
        return isValid ? ApplyMatchData(matchMgr) : Log.Fail("[AS] build failed!");
    }

    /// <summary>Sets the game up between the teams as they were picked.</summary>
    public bool ApplyMatchData(DataManager matchMgr)
    {
        matchMgr.Destroy();
        matchMgr.Initialize();
        // Read only after Destroy and Initialize, so that the rules are written to the data of the
        // new match.
        var rules = matchMgr.setInfo;
        rules.gameNo = seasonMgr.GetUserMatchPlayNo();
        (rules.endInning, rules.extendedInning) = (Config.gamePlayInning, Config.gameExtendedInning);
        // The stadium follows the user's all-star team, also when that team is the away side.
        rules.stadiumTID = Manage.Utility.GetStadiumTIDFromTeamTID(asUserTeamTID);
        rules.isWithDH = rules.isAllStar = true;
        if (!Factory.Team.BuildAllStarTeam(matchMgr, FieldType.Away, awayTeam!, awayTeamTID == asUserTeamTID))
            return Log.Fail("[AS] match-team(a.{0}) build failed!", awayTeamTID);
        return Factory.Team.BuildAllStarTeam(matchMgr, FieldType.Home, homeTeam!, homeTeamTID == asUserTeamTID)
            || Log.Fail("[AS] match-team(h.{0}) build failed!", homeTeamTID);
    }

    bool BuildTeam(int teamTID)
    {
        // A team enters the list only when complete; on failure nothing is added and asUserTeamTID
        // isn't touched.
        if (GetPlayerPosRanking(teamTID) is not { } ranking || BuildAllStarTeam(teamTID, ranking) is not { } team)
            return false;
        teams.Add(team);
        if (ranking.isUser)
            asUserTeamTID = teamTID;
        return true;
    }

    static PlayerPosRanking? GetPlayerPosRanking(int asTeamTID)
    {
        if (GetAllStarTeam(asTeamTID) is not { } league)
        {
            Log.Error("[AS] team organize failed!");
            return null;
        }
        // The ranking is made for this league alone and refreshed only after Init has given it the
        // teams.
        var ranking = new PlayerPosRanking(0);
        ranking.Init(league);
        ranking.RefreshPlayerPosRanking(seasonMgr.difficulty, isForce: true, isAllStar: true);
        return ranking;
    }

    /// <summary>The teams that an all-star team is drawn from.</summary>
    static TeamManager? GetAllStarTeam(int asTeamTID)
    {
        // Room for one league's share of the teams; only those in the same league as the all-star
        // team are taken in.
        var league = new TeamManager(Config.maxTeamCount / Config.maxLeagueCount);
        league.teams.AddRange(seasonMgr.teamMgr.teams.Where(team => team.league == TeamInfoTBL.GetData(asTeamTID)?.leagueID));
        return league.isValid ? league : null;
    }

    static AllStarTeam? BuildAllStarTeam(int teamTID, PlayerPosRanking ranking)
    {
        var team = new AllStarTeam(teamTID);
        // The && keeps pitchers from being picked once the batters have failed, and each failure
        // logs its own line.
        bool isFull =
            (PickBatters(team, ranking) || Log.Fail("[AS] team({0}) batters failed!", teamTID))
            && (PickPitchers(team, ranking) || Log.Fail("[AS] team({0}) pitchers failed!", teamTID));
        team.Sort();
        return isFull ? team : null;
    }

    static bool PickBatters(AllStarTeam team, PlayerPosRanking ranking) =>
        PickMajorBatters(team, ranking) && PickMinorBatters(team, ranking);

    /// <summary>Those of a list who can still join the team, best first.</summary>
    static IEnumerable<AllStarMan> Available(AllStarTeam team, PlayerPosInfo? list) =>
        (list?.players ?? [])
            .Where(static point => !PlayerPosPTs.HasLeft(point))
            .Select(point => new AllStarMan(list!.position, point))
            .Where(man => !team.IsExists(man.uPlayerID));

    /// <summary>The best available batter of each position.</summary>
    static List<AllStarMan> GetTopBatters(AllStarTeam team, PlayerPosRanking ranking)
    {
        var men = new List<AllStarMan>(starterCount);
        // Each position gives its best man who isn't taken yet, and the designated hitter chooses
        // first: a man who leads both DH and FB becomes the DH, and FB goes to the next on its
        // list. The break leaves only the inner loop. A position with nobody left adds no one, so
        // the callers check the count.
        foreach (var position in (PlayerPosition[])[DH, C, FB, SB, TB, SS, LF, CF, RF])
        foreach (var man in Available(team, ranking.FindPlayerPosInfo(position)))
            if (AllStarMan.AddList(men, man))
                break;
        return men;
    }

    /// <summary>The three sluggers bat fourth, third and fifth; the others by their hits.</summary>
    static bool PickMajorBatters(AllStarTeam team, PlayerPosRanking ranking)
    {
        var men = GetTopBatters(team, ranking);
        if (men.Count != starterCount)
            return Log.Fail("[AS] major-batters failed!");
        // Lineups count from 0, so the most homeruns bat fourth (3), the next third (2) and the
        // one after fifth (4). Each pick leaves the list, so the sort by hits orders just the
        // remaining six, who fill places 1, 2 and 6 to 9. The two calls can't change places.
        return Pick(AllStarMan.CompareByHomerun, [3, 2, 4]) && Pick(AllStarMan.CompareByHit, [0, 1, 5, 6, 7, 8]);

        bool Pick(Comparison<AllStarMan> order, int[] lineups)
        {
            men.Sort(order);
            return lineups.All(lineup => PickMajorBatter(team, men, lineup));
        }
    }

    static bool PickMajorBatter(AllStarTeam team, List<AllStarMan> list, int lineup)
    {
        // The list must be sorted already, as the first man is taken. An empty list fails.
        if (list is not [var man, ..])
            return false;
        list.RemoveAt(0);
        return team.Add(man.As(man.pos, lineup));
    }

    /// <summary>A catcher, two infielders and two outfielders.</summary>
    static bool PickMinorBatters(AllStarTeam team, PlayerPosRanking ranking)
    {
        // The same search as for the starters, but these are now in the team and get skipped, so
        // it gives the next best of each position.
        var men = GetTopBatters(team, ranking);
        // Six men are required for five seats, and the search gives nine at the most.
        if (men.Count < benchCandidates)
            return Log.Fail("[AS] minor-batters failed!");
        men.Sort(AllStarMan.CompareByHomerun);
        (PlayerPosition min, PlayerPosition max)[] bench = [(C, C), (FB, SS), (FB, SS), (LF, RF), (LF, RF)];
        // The seats follow the starters, from lineup 9 for the catcher to 13 for the last
        // outfielder. The pairs are ranges in the order of PlayerPosition, so moving its members
        // would change who fits a seat.
        return bench.Index().All(seat => PickMinorBatter(team, men, starterCount + seat.Index, seat.Item.min, seat.Item.max));
    }

    static bool PickMinorBatter(AllStarTeam team, List<AllStarMan> list, int lineup, PlayerPosition minPos, PlayerPosition maxPos)
    {
        if (list.Count == 0)
            return false;
        // The list is sorted by homeruns, so the first man in the range is its best slugger. When
        // none fits, FindIndex gives -1 and Max turns it into 0: the seat goes to the best slugger
        // left, whatever his position.
        int index = Math.Max(0, list.FindIndex(man => man.pos >= minPos && man.pos <= maxPos));
        var picked = list[index];
        list.RemoveAt(index);
        // He joins under Max and not under the position he was ranked at. AllStarPlayer.IsValid
        // turns down only None, so Add takes him.
        return team.Add(picked.As(Max, lineup));
    }

    /// <summary>
    /// The closer is picked first, so a man who is also listed as SP or RP goes to CP if he leads
    /// there. The slots don't overlap: starters 0 to 4, relievers 5 to 10 and the closer 11,
    /// together 12.
    /// </summary>
    static bool PickPitchers(AllStarTeam team, PlayerPosRanking ranking) =>
        PickPitcher(team, ranking.FindPlayerPosInfo(CP), CP, lineup: 11, count: 1)
        && PickPitcher(team, ranking.FindPlayerPosInfo(SP), SP, lineup: 0, count: 5)
        && PickPitcher(team, ranking.FindPlayerPosInfo(RP), RP, lineup: 5, count: 6);

    static bool PickPitcher(AllStarTeam team, PlayerPosInfo? posInfo, PlayerPosition pos, int lineup, int count)
    {
        int picked = 0;
        // Available is evaluated man by man, so each is checked against the team after the one
        // before him was added, and a person listed twice gets in once. Take ends the search when
        // count is reached.
        foreach (var man in Available(team, posInfo).Where(static man => man.isValid).Take(count))
            team.Add(man.As(pos, lineup + picked++));
        // A list that runs short makes the whole team fail, though the men found so far stay in
        // it.
        return picked == count;
    }
}
