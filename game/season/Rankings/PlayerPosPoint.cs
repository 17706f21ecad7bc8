/*
 * Pairs a player's record with his points and defines how such entries are ordered and matched.
 * The factory methods choose the point formula for the role and work out whether the player
 * qualifies; entries for a single game always qualify. The two comparisons then put the better
 * entry first, and equality looks at card and team alone. Points change after construction only
 * through MixGamePlayPoint.
 */
namespace Season;

/// <summary>A player's worth as one number, over a season or in one game.</summary>
public sealed class PlayerPosPoint(IRecord record, int point, bool satisfy, bool userTeam)
{
    public readonly IRecord record = record;

    /// <summary>He has played enough to qualify.</summary>
    readonly bool satisfy = satisfy;
    public readonly bool userTeam = userTeam;

    public int point { get; private set; } = point;
    public int cardTID => record.cardTID;
    public int teamTID => record.teamTID;

    /// <summary>
    /// The gameCount is that of the player's team and serves only the test whether he has batted
    /// enough; the points come from the record alone.
    /// </summary>
    public static PlayerPosPoint GetFielderPoint(IRecord record, int gameCount, bool userTeam) =>
        new(record, Utility.GetFielderAwardPoint(record), Utility.IsRegulationsBats(record, gameCount), userTeam);

    public static PlayerPosPoint GetStarterPoint(IRecord record, int gameCount, bool userTeam) =>
        new(record, Utility.GetStarterAwardPoint(record), Utility.IsRegulationsInning(record, gameCount), userTeam);

    public static PlayerPosPoint GetRelieferPoint(IRecord record, int gameCount, bool userTeam) =>
        new(record, Utility.GetRelieferAwardPoint(record), Utility.IsRegulationsInning(record, gameCount), userTeam);

    public static PlayerPosPoint GetCloserPoint(IRecord record, int gameCount, bool userTeam) =>
        new(record, Utility.GetCloserAwardPoint(record), Utility.IsRegulationsInning(record, gameCount), userTeam);

    /// <summary>
    /// Everybody counts as qualified in a single game, so points decide at once.
    /// </summary>
    public static PlayerPosPoint GetGamePlayPoint(BatterRecord record, bool userTeam) =>
        new(record, SeasonGameMvpPointTBL.GetGamePlayPoint(record), true, userTeam);

    public static PlayerPosPoint GetGamePlayPoint(PitcherRecord record, bool userTeam) =>
        new(record, SeasonGameMvpPointTBL.GetGamePlayPoint(record), true, userTeam);

    /// <summary>
    /// Builds an empty record, so that a player who has not played can be found by team and card
    /// like the others.
    /// </summary>
    public static PlayerPosPoint GetBatterNonPoint(int teamTID, int playerTID, bool userTeam) =>
        NonPoint(new BatterRecord(playerTID, playerTID, teamTID), userTeam);

    public static PlayerPosPoint GetPitcherNonPoint(int teamTID, int playerTID, bool userTeam) =>
        NonPoint(new PitcherRecord(playerTID, playerTID, teamTID), userTeam);

    /// <summary>Players without a record stand behind all others, in any order.</summary>
    static PlayerPosPoint NonPoint(IRecord empty, bool userTeam) => new(empty, Chance.Play.Int(-100, -1), false, userTeam);

    /// <summary>
    /// Changes the first entry in place and keeps its record and team: 30 and 12 leave 42 in the
    /// first, while the second still has 12.
    /// </summary>
    public static PlayerPosPoint MixGamePlayPoint(PlayerPosPoint first, PlayerPosPoint second)
    {
        first.point += second.point;
        return first;
    }

    /// <summary>
    /// Qualified players come first whatever their points: one with 40 stands before an unqualified
    /// one with 90. Points matter only between two of the same kind.
    /// </summary>
    public static int Compare(PlayerPosPoint left, PlayerPosPoint right) =>
        left.satisfy != right.satisfy ? right.satisfy.CompareTo(left.satisfy) : Compare_NonRegular(left, right);

    /// <summary>
    /// Left and right are swapped for points and user team, so more points come first and then the
    /// user's players; the team number is not swapped, so the lower one comes first. With 120 on
    /// the left and 90 on the right, 90 is compared to 120 and the negative result puts the left
    /// one first. Two players of one team with equal points give 0.
    /// </summary>
    public static int Compare_NonRegular(PlayerPosPoint left, PlayerPosPoint right) =>
        (right.point, right.userTeam, left.teamTID).CompareTo((left.point, left.userTeam, right.teamTID));

    public override bool Equals(object? obj) => obj is PlayerPosPoint other && other.cardTID == cardTID && other.teamTID == teamTID;

    /// <summary>
    /// Uses the same two values as Equals, so equal entries have equal hashes.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(cardTID, teamTID);

    public override string ToString() => $"{(userTeam ? "User" : "AI")}, Team({teamTID}), Card({cardTID}), Point({point})";
}

/// <summary>Equal points share a rank.</summary>
public sealed record PlayerPosRank(int rank, PlayerPosPoint data);
