/// <summary>The clubs of a difficulty, in the order of their first rows.</summary>
public sealed class SeasonLineupData(int difficulty)
{
    public sealed class Player(Cells c) : LineupCard(c);

    /// <summary>A club that the computer plays.</summary>
    public sealed class Team(int difficulty, int teamTID)
    {
        public readonly int difficulty = difficulty;
        public readonly int teamTID = teamTID;
        public readonly List<Player> players = new(26);

        public void Add(Player player) => players.Add(player);
    }

    readonly int difficulty = difficulty;
    /// <summary>
    /// The 30 here and the 26 for players only reserve room; both lists grow beyond that.
    /// </summary>
    public readonly List<Team> teams = new(30);

    /// <summary>
    /// Searches by club number from the front and gives null for a club without rows, which Add
    /// takes as the sign to create it.
    /// </summary>
    public Team? Get(int teamTID) => teams.Find(team => team.teamTID == teamTID);

    public void Add(int teamTID, Player player)
    {
        // The first card of a club creates the club, so its rows need not stand together in the
        // file: rows for clubs 5, 7, 5 give two clubs, 5 with two cards and 7 with one.
        var team = Get(teamTID);
        if (team == null)
            teams.Add(team = new(difficulty, teamTID));
        team.Add(player);
    }
}

/// <summary>The cards of the computer's clubs at each difficulty.</summary>
public sealed class SeasonLineupTBL : TableBase<SeasonLineupTBL>
{
    readonly Dictionary<int, SeasonLineupData> dicData = [];

    SeasonLineupTBL() { }

    protected override int Rows => dicData.Count;

    protected override bool AddLine(Cells cells)
    {
        int difficulty = cells.Int();
        // The card reads on from the cell after the difficulty, so the difficulty has to be taken
        // first. The club's number comes out of the card itself.
        var player = new SeasonLineupData.Player(cells);
        AddData(difficulty, player.teamTID, player);
        return true;
    }

    void AddData(int diff, int team, SeasonLineupData.Player data)
    {
        if (!dicData.TryGetValue(diff, out var set))
            dicData.Add(diff, set = new(diff));
        set.Add(team, data);
    }

    public override void Destroy() => dicData.Clear();

    /// <summary>
    /// This is the table's own dictionary, so Destroy empties it for whoever still holds it.
    /// </summary>
    public static IReadOnlyDictionary<int, SeasonLineupData> all => Inst.dicData;

    public static SeasonLineupData? GetData(int difficulty)
    {
        if (Inst.dicData.TryGetValue(difficulty, out var set))
            return set;
        Missing("difficulty({1}) is not exists!", difficulty);
        return null;
    }

    public static SeasonLineupData.Team? GetTeam(int difficulty, int teamTID)
    {
        // An unknown difficulty is reported twice, once by GetData and once here with the club; an
        // unknown club only here.
        var team = GetData(difficulty)?.Get(teamTID);
        if (team == null)
            Missing("difficulty({1}) team({2}) is not exists!", difficulty, teamTID);
        return team;
    }
}
