using AwardType = SeasonAwardRewardData.Type;
using GameType = SeasonGameRewardData.Type;

namespace Tools;

/// <summary>What seasons pay: for games, at the end of the table, in the post-season, for awards and for the two games in between.</summary>
sealed class SeasonRewards : Topic
{
    const int rankings = 15;

    /// <summary>Gold of a game as shares of what the game is worth, and how often each counts at most. On average they come to <see cref="Economy.gameGoldShare"/>.</summary>
    static readonly (GameType type, double share, int most)[] game =
    [
        (GameType.Win, 0.24, 1),
        (GameType.Lose, 0.1, 1),
        (GameType.Hit, 0.008, 20),
        (GameType.Homerun, 0.04, 6),
        (GameType.RBI, 0.008, 15),
        (GameType.Runs, 0.008, 15),
        (GameType.Steal, 0.015, 5),
        (GameType.Balls, 0.004, 10),
        (GameType.StrikeOut, 0.008, 15),
        (GameType.QS, 0.04, 1),
        (GameType.MVP, 0.08, 1),
    ];

    public override void Write(Output output)
    {
        CsvTable games = output.Table("SeasonGameReward", 4),
            regular = output.Table("SeasonRegularReward", 5),
            awards = output.Table("SeasonAwardReward", 5),
            postSeason = output.Table("SeasonPostSeasonReward", 7),
            allStar = output.Table("AllStarReward", 4),
            derby = output.Table("HomerunDerbyReward", 5);
        foreach (var season in Difficulty.all)
        {
            double oneGame = Economy.Game(season.id),
                all = oneGame * season.games;
            foreach (var (type, share, most) in game)
                games.Row(season.id, (int)type, Economy.Round(oneGame * share), most);

            // Every place down is worth a fifth less; who is first also gets a pack of the season's class.
            for (int ranking = 1; ranking <= rankings; ranking++)
            {
                double value = all * Economy.firstShare * Math.Pow(0.8, ranking - 1);
                regular.Row(
                    season.id,
                    ranking,
                    Economy.Round(value * 0.6),
                    ranking == 1 ? [Pack(season).id, 1] : Economy.Amount(Items.training, value * 0.4)
                );
            }

            for (var type = AwardType.Season_MVP; type < AwardType.Max; type++)
            {
                int weight =
                    type == AwardType.Season_MVP ? 3
                    : type < AwardType.Golden_C ? 2
                    : 1;
                awards.Row(
                    season.id,
                    (int)type,
                    Economy.Round(all * Economy.awardShare * weight * 0.5),
                    Economy.Amount(Items.potential, all * Economy.awardShare * weight * 0.5)
                );
            }

            // Losing the first series earns a fifth of what the champion gets, each series won as much again.
            for (var type = SeasonPostSeasonRewardData.Type.WildCard; type <= SeasonPostSeasonRewardData.Type.WorldChampion; type++)
            {
                double value = all * Economy.championShare * (int)type / 5;
                bool champion = type == SeasonPostSeasonRewardData.Type.WorldChampion;
                postSeason.Row(
                    season.id,
                    (int)type,
                    Economy.Round(value * 0.5),
                    Economy.Amount(Items.freeCash, value * 0.3),
                    champion ? [Pack(season).id, 1] : Economy.Amount(Items.training, value * 0.2)
                );
            }

            // One game, but one that comes once a season: the winner gets what five games pay.
            allStar.Row(season.id, (int)AllStarRewardData.Type.Win, (int)MoneyType.Gold, Economy.Round(oneGame * 5));
            allStar.Row(season.id, (int)AllStarRewardData.Type.Lose, (int)MoneyType.Gold, Economy.Round(oneGame * 2));

            derby.Row(season.id, (int)HomerunDerbyRewardData.Type.Winning, 0, (int)MoneyType.Gold, Economy.Round(oneGame * 5));
            // Each round earns every step that its hits reach in sum: some thousand feet more for each. A home run is some 400.
            foreach (
                var (distance, money, share) in new[]
                {
                    (305, MoneyType.Gold, 0.05),
                    (610, MoneyType.Gold, 0.08),
                    (915, MoneyType.Training, 0.12),
                    (1220, MoneyType.Cash, 0.2),
                }
            )
                derby.Row(
                    season.id,
                    (int)HomerunDerbyRewardData.Type.HRCount,
                    distance,
                    (int)money,
                    Economy.Round(oneGame * share / Worth(money))
                );
        }
    }

    static Item Pack(Difficulty season) =>
        Items.Pack(
            season.id switch
            {
                1 => 2,
                5 => 4,
                _ => 3,
            }
        );

    static double Worth(MoneyType money) =>
        money switch
        {
            MoneyType.Training => Economy.training,
            MoneyType.Cash => Economy.cash,
            _ => 1,
        };
}
