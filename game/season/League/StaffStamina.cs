using Match;

namespace Season;

/// <summary>How tired the pitchers of the computer's clubs are between their games. Nobody stores it: they come back rested after a restart.</summary>
public sealed class StaffStamina
{
    readonly Dictionary<(int team, int card), int> scales = [];

    public void Clear() => scales.Clear();

    /// <summary>Call it before a game.</summary>
    public void Apply(TeamInfo team)
    {
        foreach (var pitcher in team.GetLineupPitchers().OfType<PlayerBase>())
            if (scales.TryGetValue((team.teamTID, pitcher.cardTID), out int scale))
                pitcher.SetStaminaScale(scale);
    }

    /// <summary>Call it after a game. Who has not pitched in it has rested.</summary>
    public void Keep(TeamInfo team, TeamRecord game)
    {
        foreach (var pitcher in team.GetLineupPitchers().OfType<PlayerBase>())
        {
            bool hasPitched = game.FindPitcherRecord(0, pitcher.cardTID) is { isGamePlay: true };
            scales[(team.teamTID, pitcher.cardTID)] = hasPitched ? pitcher.stamina.scale : Utility.GetRestedStaminaScale(pitcher);
        }
    }
}
