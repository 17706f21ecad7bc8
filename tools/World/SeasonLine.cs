/*
 * Turns a card's stats into one season of twenty numbers. Of makes the chance source, rescales the
 * stats and hands both to Batting or Pitching, whichever fits the card's person. Each first
 * settles how much he played, then draws rates around means that his stats shift, and builds the
 * averages from whole counts so that the figures agree. Both fill the same twenty places, with 0
 * where a figure is the other kind's; strikeouts share index 16.
 */
using Engine;

namespace Tools;

/// <summary>What somebody did in a year, as the back of a card tells it.</summary>
public static class SeasonLine
{
    /// <summary>At bats, average, hits, runs batted in, home runs, stolen bases, walks, runs, on-base and slugging average; then earned run average, games, innings, wins, losses, saves, strikeouts, holds, walks allowed, WHIP.</summary>
    public static double[] Of(Card card)
    {
        var chance = RowChance.Of("PlayerBaseRecord", card.id);
        // 70 becomes 0 and ten points are one step: 80 gives 1, 55 gives -1.5. Both methods read
        // the result by position, up to index 9.
        double[] d = [.. card.Stats().Select(s => (s - 70) / 10.0)];
        return card.person.isPitcher ? Pitching(card, d, chance) : Batting(card, d, chance);
    }

    // An average regular (all stats 70): 550 plate appearances, .255, 17 home runs, 8 % walks, 22 % strikeouts.
    static double[] Batting(Card card, double[] d, ChanceSource chance)
    {
        double contact = d[6],
            power = d[7],
            eye = d[8],
            running = d[9];
        double appearances = card.person.role switch
        {
            Role.Regular => chance.Normal(548, 45),
            Role.Bench => chance.Normal(185, 45),
            _ => chance.Normal(60, 22),
        };
        int pa = (int)Math.Clamp(appearances, 24, 720);
        // Each call draws its own scatter of 7 %, and the limits come last, so they bound the
        // final rate and not just its mean.
        double Rate(double mean, double low, double high) => Math.Clamp(mean * (1 + chance.Normal(0, 0.07)), low, high);
        int walks = (int)Math.Round(pa * Rate(0.082 + 0.024 * eye, 0.025, 0.17));
        int strikeouts = (int)Math.Round(pa * Rate(0.222 - 0.045 * contact + 0.012 * power, 0.07, 0.35));
        int homers = (int)Math.Round(pa * Rate(0.028 + 0.017 * power, 0.002, 0.078));
        // Walks and a further 1.2 % of appearances are no at bats: 550 with 45 walks and 7 others
        // leave 498.
        int atBats = pa - walks - (int)Math.Round(pa * 0.012);
        int inPlay = Math.Max(0, atBats - strikeouts - homers);
        int hits = homers + (int)Math.Round(inPlay * Rate(0.3 + 0.008 * contact + 0.005 * running, 0.24, 0.36));
        int doubles = (int)Math.Round((hits - homers) * Rate(0.22 + 0.02 * power, 0.12, 0.32));
        int triples = (int)Math.Round((hits - homers) * Rate(0.018 + 0.012 * running, 0, 0.06));
        // The rate is for 600 appearances. At running -1 its mean is -2, which the lower limit
        // turns into no steals.
        int steals = (int)Math.Round(pa / 600.0 * Math.Max(0, Rate(11 + 13 * running, 0, 62)));
        int runs = (int)Math.Round(homers + (hits - homers + walks) * Rate(0.31 + 0.02 * running, 0.2, 0.42));
        int batted = (int)Math.Round(homers * 1.6 + (hits - homers) * Rate(0.34, 0.2, 0.45));
        // A hit already counts one base, so only the extra ones are added: 123 hits with 24
        // doubles, 2 triples and 15 homers make 196.
        int bases = hits + doubles + 2 * triples + 3 * homers;
        return
        [
            atBats,
            Average(hits, atBats),
            hits,
            batted,
            homers,
            steals,
            walks,
            runs,
            Average(hits + walks, atBats + walks),
            Average(bases, atBats),
            0,
            0,
            0,
            0,
            0,
            0,
            strikeouts,
            0,
            0,
            0,
        ];
    }

    // An average starter: 29 starts, 165 innings, 7.9 strikeouts and 3 walks a game, an ERA of 4.10.
    static double[] Pitching(Card card, double[] d, ChanceSource chance)
    {
        double control = d[0],
            stuff = d[1],
            movement = d[2],
            stamina = d[4],
            mental = d[3];
        bool starts = card.person.place == Place.SP,
            closes = card.person.place == Place.CP;
        double share = card.person.role switch
        {
            Role.Regular => 1,
            Role.Bench => 0.85,
            _ => 0.42,
        };
        int games = (int)Math.Clamp(chance.Normal(starts ? 29 : 60, starts ? 2.2 : 6) * share, 3, starts ? 34 : 78);
        double perGame = starts
            ? Math.Clamp(5.6 + 0.35 * stamina + chance.Normal(0, 0.2), 4.2, 7)
            : Math.Clamp(chance.Normal(1.02, 0.08), 0.7, 1.5);
        // Playing time is kept in whole outs, the divisor of ERA and WHIP below: 29 starts of 5.6
        // innings are 487 outs, or 18.04 nines.
        int outs = Math.Max(1, (int)Math.Round(games * perGame * 3));
        double nines = outs / 27.0;
        double Per(double mean, double low, double high) => Math.Clamp(mean * (1 + chance.Normal(0, 0.06)), low, high);
        int strikeouts = (int)Math.Round(nines * Per((starts ? 7.9 : 8.6) + 1.3 * stuff + 0.5 * movement, 4, 14.5));
        int walks = (int)Math.Round(nines * Per((starts ? 3.0 : 3.5) - 0.75 * control, 1, 6.5));
        int hits = (int)Math.Round(nines * Per(8.5 - 0.6 * stuff - 0.6 * movement, 5.2, 11.5));
        double earned = Per(4.2 - 0.45 * stuff - 0.4 * control - 0.3 * movement - 0.1 * mental, 1.6, 7.2);
        // Runs are rounded to a whole number here and the ERA is worked out again from them: 4.2
        // over 487 outs gives 76 runs and 4.21.
        int earnedRuns = (int)Math.Round(earned * nines);
        // Tied to the same earned rate, so a lower ERA wins more: 3.9 is even, 4.2 gives 0.473
        // before the scatter.
        double won = Math.Clamp(0.5 + (3.9 - earned) * 0.09 + chance.Normal(0, 0.05), 0.15, 0.85);
        int decisions = (int)
            Math.Round(
                games
                    * (
                        starts ? 0.68
                        : closes ? 0.11
                        : 0.1
                    )
            );
        // Losses are the remainder, so both add up to decisions: 20 at 0.473 are 9 and 11.
        int wins = (int)Math.Round(decisions * won);
        int saves = closes ? (int)Math.Round(games * Math.Clamp(0.52 + 0.05 * mental, 0.3, 0.7)) : 0;
        int holds =
            starts || closes
                ? 0
                : (int)Math.Round(games * Math.Clamp((card.person.role == Role.Regular ? 0.34 : 0.14) + 0.03 * mental, 0.02, 0.5));
        double innings = Math.Round(outs / 3.0, 3);
        return
        [
            0,
            0,
            0,
            0,
            0,
            0,
            0,
            0,
            0,
            0,
            Math.Round(earnedRuns * 27.0 / outs, 2),
            games,
            innings,
            wins,
            decisions - wins,
            saves,
            strikeouts,
            holds,
            walks,
            Math.Round((walks + hits) * 3.0 / outs, 2),
        ];
    }

    /// <summary>
    /// The cast avoids integer division, and an empty whole gives 0 instead of NaN.
    /// </summary>
    static double Average(int part, int whole) => whole == 0 ? 0 : Math.Round(part / (double)whole, 3);
}
