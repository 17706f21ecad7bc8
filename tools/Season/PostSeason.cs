namespace Tools;

/// <summary>
/// Six clubs of each league: the two best rest in the first round, then the lower seeds come to them. The first team of a series has
/// home advantage. Up to the league's final that is the better seed; there it is whoever came through the best club's half.
/// </summary>
sealed class PostSeason : Topic
{
    // The stages by the season's numbers.
    const int wildCardStage = 3,
        divisionStage = 4,
        leagueStage = 5,
        finalStage = 6;

    /// <summary>Wins that decide a series, and who is at home in its games, 1 the first team.</summary>
    static readonly (int stage, int wins, int[] home)[] stages =
    [
        (wildCardStage, 2, [1, 1, 1]),
        (divisionStage, 3, [1, 1, 2, 2, 1]),
        (leagueStage, 4, [1, 1, 2, 2, 2, 1, 1]),
        (finalStage, 4, [1, 1, 2, 2, 2, 1, 1]),
    ];

    public override void Write(Output output)
    {
        CsvTable seeds = output.Table("SeasonPostSeasonSeed", 7),
            rules = output.Table("SeasonPostSeasonRule", 9),
            schedule = output.Table("SeasonPostSeasonSchedule", 4);

        // Seeds are numbers of the whole season: the second league goes on from the first.
        void Seed(int stage, int league, int match, int slot, int ranking) =>
            seeds.Row(stage, league, match, slot, ranking, 0, (league - 1) * 6 + ranking);
        void Series(int stage, int league, int match, int nextMatch, int nextSlot)
        {
            int wins = stages.First(s => s.stage == stage).wins;
            rules.Row(stage, league, match, 2 * wins - 1, wins, 0, 0, nextMatch, nextSlot);
        }

        for (int league = 1; league <= 2; league++)
        {
            int first = league * 2 - 1,
                second = league * 2;
            Seed(wildCardStage, league, first, 1, 4);
            Seed(wildCardStage, league, first, 2, 5);
            Seed(wildCardStage, league, second, 1, 3);
            Seed(wildCardStage, league, second, 2, 6);
            Seed(divisionStage, league, first, 1, 1);
            Seed(divisionStage, league, second, 1, 2);
        }
        for (int league = 1; league <= 2; league++)
        for (int match = league * 2 - 1; match <= league * 2; match++)
            Series(wildCardStage, league, match, match, 2);
        for (int league = 1; league <= 2; league++)
        for (int match = league * 2 - 1; match <= league * 2; match++)
            Series(divisionStage, league, match, league, match % 2 == 1 ? 1 : 2);
        for (int league = 1; league <= 2; league++)
            Series(leagueStage, league, league, 1, league);
        Series(finalStage, 0, 1, 0, 0);

        foreach (var (stage, _, home) in stages)
            for (int game = 0; game < home.Length; game++)
                schedule.Row(stage, game + 1, 3 - home[game], home[game]);
    }
}
