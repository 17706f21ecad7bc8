using Season;
using static SeasonModeDefineType;

namespace Tools;

/// <summary>Who is the best: points of a game and of a season. With them the constants of the season and the computer's derby hitters.</summary>
sealed class SeasonPoints : Topic
{
    /// <summary>Three hits with a home run and four runs batted in (83) stand beside a complete game with ten strikeouts (79).</summary>
    static readonly (GameMvpPointType type, int points)[] game =
    [
        (GameMvpPointType.Win, 15),
        (GameMvpPointType.Save, 12),
        (GameMvpPointType.Hold, 6),
        (GameMvpPointType.Out, 2),
        (GameMvpPointType.SO, 1),
        (GameMvpPointType.Hit, 10),
        (GameMvpPointType._2B, 5),
        (GameMvpPointType._3B, 10),
        (GameMvpPointType.HR, 20),
        (GameMvpPointType.RBI, 8),
        (GameMvpPointType.SB, 4),
    ];

    const int bandCount = 24;

    public override void Write(Output output)
    {
        var mvp = output.Table("SeasonGameMvpPoint", 2);
        foreach (var (type, points) in game)
            mvp.Row((int)type, points);

        // Steps fine enough for a season of 30 games, and enough of them for one of 162. A rate that is better when it is low counts down.
        // The average counts as much as a pitcher's two rates, so that both win the league's highest award, in short seasons too.
        WriteBands(output, "SeasonAwardPointFielder", Rate(0.2, 0.01, 6), Count(10, 4), Count(3, 5), Count(7, 3), Count(4, 2));
        WriteBands(output, "SeasonAwardPointStarter", Rate(0, 0.25, -3), Count(1, 6), Count(27, 3), Count(13, 2), Rate(0.6, 0.05, -2));
        WriteBands(output, "SeasonAwardPointReliefer", Rate(0, 0.25, -3), Count(2, 6), Count(10, 2), Count(5, 2), Rate(0.6, 0.05, -2));
        WriteBands(output, "SeasonAwardPointCloser", Rate(0, 0.25, -3), Count(2, 6), Count(10, 2), Count(5, 2), Rate(0.6, 0.05, -2));

        Constants().WriteOneLine(output, "SeasonModeDefine");

        // The rating is no whole number, so each band begins where the last one ends. A good hitter sends half of the balls over the fence.
        var hitters = output.Table("HomerunDerbyAI", 4);
        foreach (var season in Difficulty.all)
            for (int from = 0; from < 140; from += from == 0 ? 50 : 10)
                hitters.Row(
                    season.id,
                    from,
                    from == 0 ? 50
                        : from == 130 ? 999
                        : from + 10,
                    Math.Clamp(20 + (from - 50) * 6 / 10 + season.id * 2, 10, 75)
                );
    }

    delegate object[] Band(int index);

    /// <summary>The first band begins at 0 and the last has no end. Points for each step, less than 0 when low is good.</summary>
    static Band Rate(double start, double step, int points) =>
        index =>
        {
            double from = index == 0 ? 0 : start + step * index,
                to = index == bandCount - 1 ? 999 : start + step * (index + 1);
            return [(float)Math.Round(from, 3), (float)Math.Round(to, 3), points > 0 ? index * points : (bandCount - 1 - index) * -points];
        };

    static Band Count(int step, int points) =>
        index => [step * index, index == bandCount - 1 ? 9999 : step * (index + 1) - 1, index * points];

    static void WriteBands(Output output, string file, params Band[] bands)
    {
        var table = output.Table(file, 15);
        for (int i = 0; i < bandCount; i++)
            table.Row(bands.Select(band => band(i)));
    }

    static Sheet<SeasonModeDefineType> Constants()
    {
        // Whoever throws to the hitters of the derby should be easy to hit: a weak starter who throws overhand.
        var pitcher = People
            .all.Where(person => person is { place: Place.SP, armSlot: 0 })
            .OrderBy(person => person.overall)
            .ThenBy(person => person.id)
            .First();
        return new()
        {
            { MaxSimulationCount, 30 },
            { MaxCompleteCount, 30 },
            // A pitch every five seconds: some 18 swings.
            { Homerun_PlayTime, 90 },
            { Homerun_TimeCount, 10 },
            { Homerun_PlayTime_Rematch, 30 },
            { Homerun_BonusTime_Distance, 140 },
            { Homerun_BonusTime, 5 },
            { Homerun_Focus_Default, 50 },
            { Homerun_Focus_Max, 100 },
            { Homerun_Focus_Swing, 10 },
            { Homerun_Focus_Looking, 5 },
            { Homerun_Focus_Homerun, 15 },
            // What lost focus takes from the hitter's contact, in percent.
            { Homerun_Focus_Stat_100_91, 0 },
            { Homerun_Focus_Stat_90_81, 5 },
            { Homerun_Focus_Stat_80_71, 10 },
            { Homerun_Focus_Stat_70_61, 15 },
            { Homerun_Focus_Stat_60_51, 20 },
            { Homerun_Focus_Stat_50_41, 25 },
            { Homerun_Focus_Stat_40_31, 30 },
            { Homerun_Focus_Stat_30_21, 35 },
            { Homerun_Focus_Stat_20_0, 40 },
            { Homerun_AI_HitChance, 18 },
            { Homerun_AI_HitChance_Rematch, 6 },
            { Homerun_PitcherTID, Cards.Now(pitcher).id },
            { Homerun_StadiumTID, Clubs.all[5].stadium },
            // The slow end of what he throws.
            { Homerun_BallSpeed, 0 },
            { Complete_ItemTID, Items.quickTicket.id },
        };
    }
}
