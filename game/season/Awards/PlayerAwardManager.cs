/*
 * Holds who placed where in the season's awards and answers questions about them.
 * ApplyPlayerPosAwards and ApplyPlayerRecAwards refresh a ranking, pick the best candidate or the
 * top three for each award, and store them through Add, which files one PlayerAwardInfo per place.
 * The lookups and the Gather methods only read lstPlayerAwards, so they find nothing until an
 * award has been applied. BestPositionAwards is built from the result.
 */
using static PlayerAwardType;
using RecType = UnitS.Record.Type;

namespace Season;

/// <summary>One place in one award.</summary>
public sealed record PlayerAwardInfo(PlayerAwardType type, IRecord record, int ranking)
{
    /// <summary>
    /// Add refuses a null record, so the entries that the manager stores have one; the properties
    /// below read it unchecked.
    /// </summary>
    public bool isValid => record != null;
    public long uniqueID => record.uniqueID;
    public int playerTID => record.cardTID;
    public int teamTID => record.teamTID;

    public override string ToString() => $"{nameof(PlayerAwardInfo)}( {type}, uID({uniqueID}), tID({playerTID}), team({teamTID}) )";
}

/// <summary>The awards of the user's league.</summary>
public sealed class PlayerAwardManager
{
    const int placesPerRecord = 3;

    static readonly PlayerAwardType[] positionAwards =
    [
        Golden_P,
        Golden_C,
        Golden_1B,
        Golden_2B,
        Golden_3B,
        Golden_SS,
        Golden_LF,
        Golden_CF,
        Golden_RF,
        Golden_DH,
        Best_Pitcher,
        Best_Batter,
        Best_Closer,
        Season_MVP,
    ];

    static readonly (PlayerAwardType award, RecType category)[] recordAwards =
    [
        (Batter_AVG, RecType.B_AVG),
        (Batter_Hits, RecType.B_HIT),
        (Batter_Homerun, RecType.B_Homerun),
        (Batter_Steal, RecType.B_StealSuccess),
        (Batter_RBI, RecType.B_RBI),
        (Pitcher_Win, RecType.P_Win),
        (Pitcher_Save, RecType.P_Save),
        (Pitcher_WHIP, RecType.P_WHIP),
        (Pitcher_Innings, RecType.P_Inning),
        (Pitcher_SO, RecType.P_PStrikeOut),
        (Pitcher_ERA, RecType.P_ERA),
        (Pitcher_Hold, RecType.P_Hold),
    ];

    /// <summary>
    /// Room for 14 position awards and 12 record awards of three places each: 14 + 36 = 50, so the
    /// list needn't grow.
    /// </summary>
    readonly List<PlayerAwardInfo> lstPlayerAwards = new(64);

    public bool isValid => lstPlayerAwards.Count > 0;

    public void Clear() => lstPlayerAwards.Clear();

    public void ClearPlayerAwards() => lstPlayerAwards.Clear();

    /// <summary>
    /// Passes over a holder for whom Utility.IsUnExistsCard is true, so null can mean an award not
    /// given or a holder passed over.
    /// </summary>
    public PlayerAwardInfo? GetPlayerAwardInfo(PlayerAwardType type, int ranking) =>
        lstPlayerAwards.Find(award => award.type == type && award.ranking == ranking && !Utility.IsUnExistsCard(award.record));

    /// <summary>The players who compete for an award that is given by points, best first.</summary>
    public static PlayerPosPTs? GetCandidates(PlayerPosRanking rank, PlayerAwardType type) =>
        type switch
        {
            // The gloves are numbered like the positions.
            >= Golden_P and <= Golden_RF => rank.FindPlayerPosInfo((PlayerPosition)type),
            Golden_DH => rank.FindPlayerPosInfo(PlayerPosition.DH),
            Best_Pitcher => rank.FindPlayerPosInfo(PlayerPosition.P),
            Best_Closer => rank.FindPlayerPosInfo(PlayerPosition.CP),
            Best_Batter => rank.FindPlayerPosInfo(PlayerPosFlag.Batter),
            Season_MVP => rank.FindPlayerPosInfo(PlayerPosFlag.All),
            _ => null,
        };

    /// <summary>True when every award found a player.</summary>
    public bool ApplyPlayerPosAwards(PlayerPosRanking rank, int difficulty)
    {
        // The candidates are read from the ranking, so the refresh has to come first. If the
        // ranking isn't valid then, the awards held so far stay.
        rank.RefreshPlayerPosRanking(difficulty, isForce: false, isAllStar: false);
        if (!rank.isValid)
            return Log.Fail("player position awards is failed!");
        bool all = true;
        // The &= evaluates its right side even when all is already false, so one award without a
        // player doesn't keep the rest from being given.
        foreach (var type in positionAwards)
            all &= AddPlayerPosAward(type, GetCandidates(rank, type)?.GetFirstPlayer());
        return all;
    }

    public bool ApplyPlayerRecAwards(PlayerRecRanking rank, int userTeamTID)
    {
        rank.RefreshPlayerRecRanking(userTeamTID, false);
        bool all = true;
        foreach (var (award, category) in recordAwards)
            all &= AddPlayerRecAwards(award, rank, category, Manage.Record.Utility.IsBatterRecord(category), placesPerRecord);
        return all;
    }

    /// <summary>Places go by the order of the list: tied leaders don't share one.</summary>
    bool AddPlayerRecAwards(PlayerAwardType type, PlayerRecRanking rank, RecType recType, bool isBatter, int rankerCount)
    {
        // False means only that no list came back; a list of two leaders fills places 1 and 2 and
        // still counts as true.
        if (rank.GetTopPlayers(recType, isBatter, rankerCount) is not { } leaders)
            return false;
        for (int i = 0; i < leaders.Count; i++)
            AddPlayerRecAward(type, leaders[i], i + 1);
        return true;
    }

    bool AddPlayerPosAward(PlayerAwardType type, PlayerPosPoint? player) => Add(type, player?.record, 1);

    bool AddPlayerRecAward(PlayerAwardType type, TopRankerInfo? ranker, int ranking) => Add(type, ranker?.record, ranking);

    bool Add(PlayerAwardType type, IRecord? record, int ranking)
    {
        if (record == null)
            return false;
        // Applying the awards again replaces the holder found for the same place.
        if (GetPlayerAwardInfo(type, ranking) is { } former)
            lstPlayerAwards.Remove(former);
        lstPlayerAwards.Add(new(type, record, ranking));
        return true;
    }

    bool Gather(PlayerAwardType first, PlayerAwardType last, int? teamTID, int ranking, out List<PlayerAwardInfo> list)
    {
        // Both ends of the range count, by the order of the enum. A null teamTID and a ranking
        // below 1 switch their filters off. ToList makes a new list, so the caller may change it.
        list = lstPlayerAwards
            .Where(award => award.type >= first && award.type <= last)
            .Where(award => teamTID == null || award.teamTID == teamTID)
            .Where(award => ranking < 1 || award.ranking == ranking)
            .ToList();
        return list.Count > 0;
    }

    // Nothing in the game uses these.
    public bool ApplyFinalSeriseMVP(Team? winner) =>
        winner != null && AddPlayerPosAward(Series_MVP, PlayerPosRanking.GetTeamMVP(winner.recordInfoPS, winner.isUserTeam));

    /// <summary>
    /// Hands out the manager's own list, not a copy: a change made by the caller changes the
    /// awards, and Clear empties it.
    /// </summary>
    public bool GatherAwardPlayers(out List<PlayerAwardInfo> list) => (list = lstPlayerAwards).Count > 0;

    public bool GatherAwardPlayersOfTeam(int teamTID, out List<PlayerAwardInfo> list) => Gather(None, MaxType, teamTID, 0, out list);

    /// <summary>
    /// Golden_DH lies outside this range, so the DH's glove is left out.
    /// </summary>
    public bool GatherGoldenGlovePlayer(out List<PlayerAwardInfo> list) => Gather(Golden_P, Golden_RF, null, 0, out list);

    public bool GatherGoldenGloveOfTeam(int teamTID, out List<PlayerAwardInfo> list) => Gather(Golden_P, Golden_RF, teamTID, 0, out list);

    /// <summary>A ranking below 1 stands for any.</summary>
    public bool GatherAwardBattersOfTeam(int teamTID, out List<PlayerAwardInfo> list, int ranking) =>
        Gather(Batter_AVG, Batter_RBI, teamTID, ranking, out list);

    public bool GatherAwardPitchersOfTeam(int teamTID, out List<PlayerAwardInfo> list, int ranking) =>
        Gather(Pitcher_Win, Pitcher_Hold, teamTID, ranking, out list);

    /// <summary>0 when the player has no place in it.</summary>
    public int GetAwardRankingByType(PlayerAwardType type, IRecord rec, bool isUserTeam)
    {
        // Places start at 1, which leaves 0 free to mean none. A player of the user's is matched
        // by uniqueID alone, another team's by team and card together.
        return lstPlayerAwards.Find(award => award.type == type && IsHis(award))?.ranking ?? 0;

        bool IsHis(PlayerAwardInfo award) =>
            isUserTeam ? award.uniqueID == rec.uniqueID : award.teamTID == rec.teamTID && award.playerTID == rec.cardTID;
    }
}
