/*
 * Stores the statistics shown for one mode: team totals, records per player and recent matches.
 * Team totals are replaced when set, whereas the lists only grow, so they must be cleared before
 * being loaded again. MakeKey packs a card's two ids into one long, and CardUIDOf and CardTIDOf
 * take it apart.
 */
namespace Versus;

/// <summary>The user's statistics in one mode's season.</summary>
public sealed class Record
{
    public sealed class RecentMatch
    {
        /// <summary>The opponent.</summary>
        public User.Account account { get; private set; } = new();
        int divisionID { get; set; }

        /// <summary>The opponent's team.</summary>
        public int userTeamID { get; private set; }
        public MatchResult matchResult { get; private set; }
        public int awayScore { get; private set; }
        public int homeScore { get; private set; }
        public int getPoint { get; private set; }

        public void SetAccount(int accountID, string accountName, int nationTID, long expPoint) =>
            account = new(accountID, accountName, nationTID, expPoint);

        public void SetDivisionID(int value) => divisionID = value;

        public void SetUserTeamID(int value) => userTeamID = value;

        public void SetMatchResult(MatchResult value) => matchResult = value;

        public void SetAwayScore(int value) => awayScore = value;

        public void SetHomeScore(int value) => homeScore = value;

        public void SetPoint(int value) => getPoint = value;
    }

    const int maxRecentMatches = 11;

    /// <summary>
    /// Null until the team's totals have been set.
    /// </summary>
    public PitcherRecord? teamPitcherRecord { get; private set; }
    public BatterRecord? teamBatterRecord { get; private set; }
    public List<PitcherRecord> pitcherRecords { get; } = [];
    public List<BatterRecord> batterRecords { get; } = [];
    public List<RecentMatch> recentTenMatches { get; } = [];

    /// <summary>A player's record has one key: the card's uid in its high half, its table id in the low one.</summary>
    public static long MakeKey(long cardUID, int cardTID) => cardUID << 32 | (uint)cardTID;

    /// <summary>
    /// Uid 5 and table id 7 make the key 21474836487, and shifting it back gives 5. Only 32 bits of
    /// the uid fit, and the shift keeps the sign, so a uid must lie within the range of an int to
    /// come back unchanged.
    /// </summary>
    public static long CardUIDOf(long key) => key >> 32;

    /// <summary>
    /// The cast drops the high half; unchecked lets it do so without an overflow error. A negative
    /// table id survives, because MakeKey casts it to uint and so keeps its sign bits out of the
    /// uid.
    /// </summary>
    public static int CardTIDOf(long key) => unchecked((int)key);

    public void SetTeamPitcherRecord(PitcherRecord record) => teamPitcherRecord = record;

    public void SetTeamBatterRecord(BatterRecord record) => teamBatterRecord = record;

    public void AddPitcherRecord(PitcherRecord record) => pitcherRecords.Add(record);

    public void AddBatterRecord(BatterRecord record) => batterRecords.Add(record);

    public void AddRecentMatch(RecentMatch match)
    {
        // A full list ignores further matches, so the ones added first stay.
        if (recentTenMatches.Count < maxRecentMatches)
            recentTenMatches.Add(match);
    }

    public void ClearPitcherRecords() => pitcherRecords.Clear();

    public void ClearBatterRecords() => batterRecords.Clear();

    /// <summary>
    /// Without this a full list would keep its old matches and take no new ones.
    /// </summary>
    public void ClearRecentMatchs() => recentTenMatches.Clear();
}
