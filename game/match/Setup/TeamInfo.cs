namespace Match;

/// <summary>The set-up of one side: its owner, club, cards, starting pitcher and uniforms.</summary>
public sealed class TeamInfo
{
    /// <summary>The signed-in user plays this side.</summary>
    public bool myTeam { get; set; }

    /// <summary>The owner's user id; for a computer team its club's id.</summary>
    public int userCode { get; set; }
    public int userLevel { get; set; }
    public int countryCode { get; set; }
    public FieldType fieldType { get; set; }
    public string teamName { get; set; } = "";
    public int teamTID { get; set; }

    /// <summary>Each card carries its own line-up places. Slots may be empty.</summary>
    public PlayerBase?[] players { get; set; } = [];

    /// <summary>The pitcher index of the starting pitcher.</summary>
    public int starter { get; set; }
    public int teamUniformTID { get; set; }
    public int awayUniformTID { get; set; }
    public int homeUniformTID { get; set; }
    public List<int>? teamDecks { get; set; }
    public List<IRecord>? seasonRecords { get; set; }
    public int ranking { get; set; }
    public int rankPoint { get; set; }
    public int winStreak { get; set; }

    public int batterCount => LineupCountDefine.TotalBatterCountEx;
    public int pitcherCount => LineupCountDefine.TotalPitcherCount;
    public int uniformTID => fieldType == FieldType.Home ? homeUniformTID : awayUniformTID;
    public PlayerBase? startPitcher => GetLineupPitcher(starter);
    public int startPitcherTID => startPitcher?.cardTID ?? 0;
    public bool isUserTeam => myTeam;

    /// <summary>All nine places of the batting order are filled.</summary>
    public bool hasBattingOrder => Array.IndexOf(GetLineupBatters(), null, 0, LineupCountDefine.BatterLineupCount) < 0;

    public PlayerBase? GetLineupPitcher(int index) => Array.Find(players, card => card?.pitcherIndex == index);

    public PlayerBase? GetLineupBatter(int index) => Array.Find(players, card => card?.batterIndex == index);

    public PlayerBase? FindPlayer(int cardTID) => Array.Find(players, card => card?.cardTID == cardTID);

    public PlayerBase?[] GetLineupPitchers() => Slots(pitcherCount, static card => card.pitcherIndex);

    public PlayerBase?[] GetLineupBatters() => Slots(batterCount, static card => card.batterIndex);

    PlayerBase?[] Slots(int count, Func<PlayerBase, int> indexOf)
    {
        var slots = new PlayerBase?[count];
        foreach (var card in players)
            if (card != null && (uint)indexOf(card) < count)
                slots[indexOf(card)] = card;
        return slots;
    }

    int GetLineupTotalOverall(bool bPitcher)
    {
        var cards = (bPitcher ? GetLineupPitchers() : GetLineupBatters()).OfType<PlayerBase>().ToList();
        return cards.Count == 0 ? 0 : cards.Sum(static card => card.overall) / cards.Count;
    }

    public int GetLineupTotalOverall() => (GetLineupTotalOverall(true) + GetLineupTotalOverall(false)) / 2;
}
