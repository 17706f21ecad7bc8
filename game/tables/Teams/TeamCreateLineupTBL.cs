/// <summary>The cards that a new team of a club begins with.</summary>
public sealed class TeamCreateLineupData(int teamTID)
{
    public sealed class Player : LineupCard
    {
        public readonly int enchant;

        /// <summary>
        /// The base constructor runs first and takes the six line-up cells, so enchant is the
        /// seventh.
        /// </summary>
        public Player(Cells c)
            : base(c) => enchant = c.Int();

        public override string ToString() =>
            $"player : team({teamTID:D2}), card({cardTID}, +{enchant}), DHo({idxDHo:D2}, {posDHo}), DHx({idxDHx:D2}, {posDHx})";
    }

    public readonly int teamTID = teamTID;
    /// <summary>
    /// 26 is only the starting capacity; the list grows past it if more players are added.
    /// </summary>
    public readonly List<Player> players = new(26);

    public void Add(Player player) => players.Add(player);

    public override string ToString() => $"{nameof(TeamCreateLineupData)} : team({teamTID:D2}), players({players.Count:D2})";
}

/// <summary>The starting line-up of each club.</summary>
public sealed class TeamCreateLineupTBL : RowTable<TeamCreateLineupTBL, TeamCreateLineupData.Player>
{
    readonly Dictionary<int, TeamCreateLineupData> dicData = [];

    TeamCreateLineupTBL() { }

    /// <summary>
    /// Counts teams, not the player rows that were read.
    /// </summary>
    protected override int Rows => dicData.Count;

    protected override TeamCreateLineupData.Player Read(Cells c) => new(c);

    /// <summary>
    /// Groups the player rows by team, creating a team at its first player. Rows of one team need
    /// not be adjacent, and players keep their reading order: teams 1, 2, 1 give two entries, the
    /// first with two players. Repeated cards are kept.
    /// </summary>
    public override void AddData(TeamCreateLineupData.Player player)
    {
        if (!dicData.TryGetValue(player.teamTID, out var team))
            dicData.Add(player.teamTID, team = new(player.teamTID));
        team.Add(player);
    }

    public override void Destroy() => dicData.Clear();

    public static IReadOnlyDictionary<int, TeamCreateLineupData> all => Inst.dicData;

    /// <summary>
    /// Reports an unknown team through Missing and returns null.
    /// </summary>
    public static TeamCreateLineupData? GetData(int teamTID)
    {
        if (Inst.dicData.TryGetValue(teamTID, out var team))
            return team;
        Missing("team.id({1}) is not exists!", teamTID);
        return null;
    }
}
