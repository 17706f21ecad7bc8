using B = BatterRecord.Type;
using P = PitcherRecord.Type;
using Real = PlayerBaseRecord;

namespace Server;

/// <summary>
/// The season's records of a computer manager's players. He plays no games, so these are the real year's figures of their cards,
/// scaled down to the games that he would have played by now.
/// </summary>
static class ManagerSeason
{
    const double gamesADay = 6,
        gamesAYear = 162;

    /// <summary>A batter comes up about so often, and is safe in this share of his steals.</summary>
    const double atBatsAGame = 3.9,
        stealsSafe = 0.75;

    public static List<IRecord> Records(IEnumerable<PlayerBase> cards, double days)
    {
        double share = Math.Min(1, days * gamesADay / gamesAYear);
        List<IRecord> records = [];
        foreach (var card in cards)
            if (card.realRecord is { } year)
                records.Add(card.isPitcher ? Pitching(card, year, share) : Batting(card, year, share));
        return records;
    }

    /// <summary>The same share in whole games, so that nobody has figures without a game.</summary>
    static (int games, double share) WholeGames(double ofYear, double share)
    {
        int games = Part(ofYear, share);
        return (games, games / Math.Max(1, ofYear));
    }

    static int Part(double ofYear, double share) => (int)Math.Round(Math.Max(0, ofYear) * share);

    /// <summary>Rounds up or down by luck, or all good batters would be alike after a few games. A card's luck stays the same.</summary>
    static int Part(double ofYear, double share, ChanceSource luck) => (int)(Math.Max(0, ofYear) * share + luck.value);

    static IRecord Batting(PlayerBase card, RealRecord year, double share)
    {
        double Year(Real type) => year.GetRecord(type);
        (int games, share) = WholeGames(Year(Real.AB) / atBatsAGame, share);
        var luck = Managers.Dice(card.cardTID, "records");
        int atBats = Part(Year(Real.AB), share),
            hits = Math.Min(atBats, Part(Year(Real.HIT), share, luck)),
            homeRuns = Math.Min(hits, Part(Year(Real.HOMERUN), share, luck)),
            walks = Part(Year(Real.Balls), share, luck),
            steals = Part(Year(Real.SB), share);
        // Triples are rare enough to count as doubles.
        double doublesOfYear = Year(Real.SLG) * Year(Real.AB) - Year(Real.HIT) - 3 * Year(Real.HOMERUN);
        int doubles = Math.Min(hits - homeRuns, Part(doublesOfYear, share, luck));
        return new BatterRecord(card.cardUID, card.cardTID, 0)
        {
            [B.Game] = games,
            [B.Bat] = atBats + walks,
            [B.Hit1] = hits - doubles - homeRuns,
            [B.Hit2] = doubles,
            [B.Homerun] = homeRuns,
            [B.RBI] = Math.Max(homeRuns, Part(Year(Real.RBI), share, luck)),
            [B.Runs] = Math.Max(homeRuns, Part(Year(Real.Runs), share, luck)),
            [B.StrikeOut] = Math.Min(atBats - hits, Part(Year(Real.SO), share, luck)),
            [B.Balls] = walks,
            [B.StealSuccess] = steals,
            [B.StealTry] = (int)Math.Round(steals / stealsSafe),
        };
    }

    static IRecord Pitching(PlayerBase card, RealRecord year, double share)
    {
        double Year(Real type) => year.GetRecord(type);
        double innings = year.Inning;
        (int games, share) = WholeGames(Year(Real.GAME), share);
        int outs = Part(3 * innings, share),
            walks = Part(Year(Real.P_Balls), share),
            hits = Part(Year(Real.WHIP) * innings - Year(Real.P_Balls), share);
        return new PitcherRecord(card.cardUID, card.cardTID, 0)
        {
            [P.Game] = games,
            [P.Outs] = outs,
            [P.Win] = Part(Year(Real.WIN), share),
            [P.Lose] = Part(Year(Real.LOSE), share),
            [P.Save] = Part(Year(Real.SAVE), share),
            [P.Hold] = Part(Year(Real.HOLD), share),
            [P.OpponentBat] = outs + hits + walks,
            [P.PHit] = hits,
            [P.ER] = Part(Year(Real.ERA) * innings / 9, share),
            [P.PStrikeOut] = Part(Year(Real.SO), share),
            [P.Balls] = walks,
        };
    }
}
