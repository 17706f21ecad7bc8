using Match;

namespace Season;

/// <summary>
/// How tired the pitchers of the computer's clubs are between their games. The server isn't told; it is saved with the
/// player's settings.
/// </summary>
public sealed class StaffStamina
{
    const string savedKey = "Season.StaffStamina";

    readonly Dictionary<(int team, int card), int> scales = [];

    public void Clear() => scales.Clear();

    /// <summary>Call it before a game.</summary>
    public void Apply(TeamInfo team)
    {
        foreach (var pitcher in team.GetLineupPitchers().OfType<PlayerBase>())
            if (scales.TryGetValue((team.teamTID, pitcher.cardTID), out int scale))
                pitcher.SetStaminaScale(scale);
    }

    /// <summary>Call it after a game. A pitcher who didn't pitch in it has rested.</summary>
    public void Keep(TeamInfo team, TeamRecord game)
    {
        foreach (var pitcher in team.GetLineupPitchers().OfType<PlayerBase>())
        {
            bool hasPitched = game.FindPitcherRecord(0, pitcher.cardTID) is { isGamePlay: true };
            scales[(team.teamTID, pitcher.cardTID)] = hasPitched ? pitcher.stamina.scale : Utility.GetRestedStaminaScale(pitcher);
        }
    }

    /// <summary>Call it after a round.</summary>
    public void Save(Info season)
    {
        var rows = scales.Select(static row => $"{row.Key.team} {row.Key.card} {row.Value}");
        Prefs.SetString(savedKey, string.Join('\n', [StageOf(season), $"{season.roundNumber}", .. rows]));
    }

    /// <summary>After a restart, takes over what was saved in the same stage of the same season.</summary>
    public void Restore(Info season)
    {
        string[] lines = Prefs.GetString(savedKey).Split('\n');
        if (scales.Count > 0 || lines[0] != StageOf(season) || int.Parse(lines[1]) >= season.roundNumber)
            return;
        foreach (string line in lines[2..])
            if (line.Split(' ').Select(int.Parse).ToArray() is [var team, var card, var scale])
                scales[(team, card)] = scale;
    }

    static string StageOf(Info season) => $"{UserInfo.Inst.accountID} {season.difficulty} {season.userTeamTID} {season.seriesType}";
}
