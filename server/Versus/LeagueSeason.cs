namespace Server;

/// <summary>A player's league season. It stays his current one, also beyond its end, until he opens the league again.</summary>
sealed class LeagueSeason
{
    public int account,
        term;

    /// <summary>Of the season pass.</summary>
    public int points;
    public bool premium;
    public int wins,
        losses,
        draws;

    /// <summary>How often opponents have been drawn.</summary>
    public int rerolls;
    public long freeRerollAt;

    /// <summary>As players count it, from 1.</summary>
    public int number => term + 1;

    /// <summary>The season's number in the table of rewards, which repeat after its last season.</summary>
    public int passTerm => term % Math.Max(1, PvPSimulDefineTBL.GetData(PvPSimulDefineType.eVersusDefine_SeasonPassCount)) + 1;

    public static LeagueSeason? Find(Db db, int account) =>
        db.One(
            $"SELECT term, points, premium, wins, losses, draws, rerolls, freeRerollAt FROM league WHERE account = {account}",
            r => new LeagueSeason
            {
                account = account,
                term = r.Int(),
                points = r.Int(),
                premium = r.Bool(),
                wins = r.Int(),
                losses = r.Int(),
                draws = r.Int(),
                rerolls = r.Int(),
                freeRerollAt = r.Long(),
            }
        );

    /// <summary>Refuses a player who has never opened the league.</summary>
    public static LeagueSeason Of(Db db, Account who) => Find(db, who.id) ?? throw new Refusal(Reason.NotNow);

    public void Save(Db db) =>
        db.Run(
            $"""
            INSERT INTO league VALUES ({account}, {term}, {points}, {premium}, {wins}, {losses}, {draws}, {rerolls}, {freeRerollAt})
            ON CONFLICT DO UPDATE SET points = {points}, premium = {premium}, wins = {wins}, losses = {losses}, draws = {draws},
                rerolls = {rerolls}, freeRerollAt = {freeRerollAt}
            """
        );
}
