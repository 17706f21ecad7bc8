/*
 * Two small panels about a season's difficulty: one gives its name, emblem and number of games,
 * the other a team strength under a title. Both can take a row of the difficulty table, but they
 * treat a missing row differently: the first keeps its last content, the second shows 0.
 */
namespace Season;

/// <summary>A difficulty: emblem, name and number of games.</summary>
public sealed class SeasonDifficultyUI : Component
{
    const int gamesText = 2101001;

    public Text label_Difficulty = null!,
        label_MatchCount = null!;
    public RawImage image_emblem = null!;

    /// <summary>
    /// Looks up the row by number; a number without a row changes nothing on the panel.
    /// </summary>
    public void SetDifficulty(int difficulty) => SetDifficulty(SeasonDifficultyTBL.GetData(difficulty));

    public void SetDifficulty(SeasonDifficultyData? row)
    {
        if (row == null)
            return;
        UIUtil.SetText(label_Difficulty, row.nameStringTID);
        UIUtil.SetText(label_MatchCount, gamesText, row.matchCount);
        SeasonView.SetTexture(image_emblem, row.icon);
    }
}

/// <summary>The strength of the user's team or of his opponents.</summary>
public sealed class SeasonPowerUI : Component
{
    const int strengthText = 2101002,
        opponentsText = 2101003;

    public Text label_Title = null!;
    public Unit.UnitPowerUI unit_Power = null!;

    public void SetUserPower(int power) => Apply(strengthText, power);

    void SetAIAvgPower(int power) => Apply(opponentsText, power);

    /// <summary>
    /// Takes the average strength from the row and passes it to the private form, which sets the
    /// title for opponents.
    /// </summary>
    public void SetAIAvgPower(SeasonDifficultyData? row) => SetAIAvgPower(row?.avgTeamPower ?? 0);

    void Apply(int titleTID, int power)
    {
        UIUtil.SetText(label_Title, titleTID);
        unit_Power.Apply(power);
    }
}
