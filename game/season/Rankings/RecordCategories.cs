/*
 * Two lookup tables tie a record type to a Category, which pairs the figure that lets a player in
 * with the comparison that orders him. Both tables are built once and hold only delegates, so each
 * figure is read from the record at the moment somebody ranks. Of makes the usual entry from a
 * counter and a comparison. A new record type ranks players only after it has a line in the table
 * of its side.
 */
using static UnitS.Record.Type;
using B = BatterRecord;
using P = PitcherRecord;
using RecType = UnitS.Record.Type;

namespace Season;

/// <summary>Who is ranked in a category of the records, and in which order. A category that isn't here ranks nobody.</summary>
static class RecordCategories
{
    /// <param name="entry">A player is ranked when this figure of his is above 0.</param>
    public sealed record Category<T>(Func<T, int> entry, Comparison<T> order);

    /// <summary>
    /// The rates (AVG, OBP, SLG, OPS) are entered by Bat, so a batter with 20 in Bat and an average
    /// of 0 is still ranked, while one with no Homerun is absent from B_Homerun. AB and HIT are
    /// read from properties of the record instead of through a counter.
    /// </summary>
    public static readonly Dictionary<RecType, Category<B>> batting = new()
    {
        [B_Game] = Of(B.Type.Game, B.CompareByGame),
        [B_Bat] = Of(B.Type.Bat, B.CompareByBat),
        [B_SacrificeHit] = Of(B.Type.SacrificeHit, B.CompareBySacrificeHit),
        [B_Hit1] = Of(B.Type.Hit1, B.CompareByHit1),
        [B_Hit2] = Of(B.Type.Hit2, B.CompareByHit2),
        [B_Hit3] = Of(B.Type.Hit3, B.CompareByHit3),
        [B_Homerun] = Of(B.Type.Homerun, B.CompareByHomerun),
        [B_RBI] = Of(B.Type.Bat, B.CompareByRBI),
        [B_Runs] = Of(B.Type.Runs, B.CompareByRuns),
        [B_StrikeOut] = Of(B.Type.StrikeOut, B.CompareByStrikeOut),
        [B_Balls] = Of(B.Type.Balls, B.CompareByBalls),
        [B_BallD] = Of(B.Type.BallD, B.CompareByBallD),
        [B_StealTry] = Of(B.Type.StealTry, B.CompareByStealTry),
        [B_StealSuccess] = Of(B.Type.StealSuccess, B.CompareByStealSuccess),
        [B_AB] = new(static record => record.AB, B.CompareByAB),
        [B_HIT] = new(static record => record.HIT, B.CompareByHIT),
        [B_AVG] = Of(B.Type.Bat, B.CompareByAVG),
        [B_OBP] = Of(B.Type.Bat, B.CompareByOBP),
        [B_SLG] = Of(B.Type.Bat, B.CompareBySLG),
        [B_OPS] = Of(B.Type.Bat, B.CompareByOPS),
    };

    /// <summary>
    /// Figures charged against a pitcher, and the rates, are entered by Outs: with 27 outs and no
    /// PHomerun he is still ranked in P_PHomerun, but without a Win he is missing from P_Win.
    /// </summary>
    public static readonly Dictionary<RecType, Category<P>> pitching = new()
    {
        [P_Game] = Of(P.Type.Game, P.CompareByGame),
        [P_Outs] = Of(P.Type.Outs, P.CompareByOuts),
        [P_Win] = Of(P.Type.Win, P.CompareByWin),
        [P_Lose] = Of(P.Type.Lose, P.CompareByLose),
        [P_Save] = Of(P.Type.Save, P.CompareBySave),
        [P_OpponentBat] = Of(P.Type.OpponentBat, P.CompareByOpponentBat),
        [P_SacrificeHit] = Of(P.Type.Outs, P.CompareBySacrificeHit),
        [P_PHit] = Of(P.Type.Outs, P.CompareByPHit),
        [P_PHomerun] = Of(P.Type.Outs, P.CompareByPHomerun),
        [P_PRuns] = Of(P.Type.Outs, P.CompareByPRuns),
        [P_PStrikeOut] = Of(P.Type.Outs, P.CompareByPStrikeOut),
        [P_Balls] = Of(P.Type.Outs, P.CompareByBalls),
        [P_BallD] = Of(P.Type.Outs, P.CompareByBallD),
        [P_QS] = Of(P.Type.QS, P.CompareByQS),
        [P_CG] = Of(P.Type.CG, P.CompareByCG),
        [P_SHO] = Of(P.Type.SHO, P.CompareBySHO),
        [P_Inning] = Of(P.Type.Outs, P.CompareByInning),
        [P_BSD] = Of(P.Type.Outs, P.CompareByBSD),
        [P_ERA] = Of(P.Type.Outs, P.CompareByERA),
        [P_OBA] = Of(P.Type.Outs, P.CompareByOBA),
        [P_WHIP] = Of(P.Type.Outs, P.CompareByWHIP),
        [P_Hold] = Of(P.Type.Hold, P.CompareByHold),
    };

    /// <summary>
    /// The lambda captures the counter, not a value, so later changes to a record count without
    /// rebuilding the table.
    /// </summary>
    static Category<B> Of(B.Type counter, Comparison<B> order) => new(record => record[counter], order);

    static Category<P> Of(P.Type counter, Comparison<P> order) => new(record => record[counter], order);
}
