/*
 * Sums a player's match and season counts on demand and derives his batting and pitching figures
 * from the sums. The setters keep references to the given records in two pairs, one for batting
 * and one for pitching. The GetRecord methods add up the halves of a pair, and the properties pass
 * those sums to RecordCalc. No result is stored, so a change to a held record shows at the next
 * read. A real season takes the match half of the batting pair, where the PlayerBaseRecord getter
 * looks for it.
 */
using B = BatterRecord.Type;
using P = PitcherRecord.Type;

/// <summary>A player's match and his season together; or his real season alone.</summary>
public sealed class TotalRecord(long uID, int cardTID, int teamTID) : IRecord
{
    public struct RecordSet
    {
        public static readonly RecordSet empty;

        public IRecord? gameRecord,
            seasonRecord;

        /// <summary>
        /// Replaces both halves at once; a null argument empties its half.
        /// </summary>
        public void Set(IRecord? game, IRecord? season) => (gameRecord, seasonRecord) = (game, season);

        public void Clear() => Set(null, null);
    }

    RecordSet batters,
        pitchers;
    IRecord? reals = null;

    public long uniqueID { get; } = uID;
    public int cardTID { get; } = cardTID;
    public int teamTID { get; } = teamTID;
    public RecordType recordType => RecordType.Total;

    public void Reset()
    {
        batters.Clear();
        pitchers.Clear();
        reals = null;
    }

    public void SetReocrd(BatterRecord? game, BatterRecord? season) => batters.Set(game, season);

    public void SetRecord(PitcherRecord? game, PitcherRecord? season) => pitchers.Set(game, season);

    /// <summary>
    /// Takes the place of both batting records, match and season, and leaves the pitching pair
    /// alone.
    /// </summary>
    public void SetRecord(RealRecord? real) => batters.Set(real, null);

    public int GetRecord(B type) => Count<BatterRecord, B>(batters, type);

    public int GetRecord(P type) => Count<PitcherRecord, P>(pitchers, type);

    /// <summary>
    /// Gives 0 unless the last batting setter was the one for a real season, with a record that
    /// isn't null.
    /// </summary>
    public float GetRecord(PlayerBaseRecord type) => (batters.gameRecord as RealRecord)?.GetRecord(type) ?? 0;

    /// <summary>
    /// A half that is null or of another type counts as 0, so 2 in the match and 40 in the season
    /// give 42, and a season alone gives 40.
    /// </summary>
    static int Count<R, E>(RecordSet set, E type)
        where R : CountRecord<R, E>
        where E : struct, Enum => ((set.gameRecord as R)?.GetRecord(type) ?? 0) + ((set.seasonRecord as R)?.GetRecord(type) ?? 0);

    public int AB => RecordCalc.AB(GetRecord(B.Bat), GetRecord(B.SacrificeHit), GetRecord(B.Balls), GetRecord(B.BallD));
    public int HIT => RecordCalc.HIT(GetRecord(B.Hit1), GetRecord(B.Hit2), GetRecord(B.Hit3), GetRecord(B.Homerun));
    public int TB => RecordCalc.TB(GetRecord(B.Hit1), GetRecord(B.Hit2), GetRecord(B.Hit3), GetRecord(B.Homerun));
    /// <summary>
    /// Rates are worked out from the summed counts, not averaged from two rates: 2 hits in 4 at
    /// bats today and 30 in 100 before go in as 32 and 104, about .308, while the mean of .500 and
    /// .300 would be .400.
    /// </summary>
    public float AVG => RecordCalc.AVG(HIT, AB);
    public float OBP => RecordCalc.OBP(HIT, AB, GetRecord(B.Balls), GetRecord(B.BallD), GetRecord(B.SacrificeHit));
    public float SLG => RecordCalc.SLG(HIT, AB, GetRecord(B.Hit2), GetRecord(B.Hit3), GetRecord(B.Homerun));
    public float OPS => RecordCalc.OPS(OBP, SLG);
    public int CS => RecordCalc.CB(GetRecord(B.StealTry), GetRecord(B.StealSuccess));

    public float Inning => RecordCalc.Inning(GetRecord(P.Outs));
    public string InningString => RecordCalc.InningString(GetRecord(P.Outs));
    public ushort P_BSD => RecordCalc.BSD(GetRecord(P.Balls), GetRecord(P.BallD));
    public float ERA => RecordCalc.ERA(GetRecord(P.Game), GetRecord(P.ER), GetRecord(P.Outs));
    public float OBA => RecordCalc.OBA(GetRecord(P.PHit), opponentAB);
    /// <summary>
    /// The at bats of the batters he faced, worked out by the same RecordCalc.AB as his own but
    /// from the pitching counts.
    /// </summary>
    int opponentAB => RecordCalc.AB(GetRecord(P.OpponentBat), GetRecord(P.SacrificeHit), GetRecord(P.Balls), GetRecord(P.BallD));
    public float WHIP => RecordCalc.WHIP(GetRecord(P.Game), GetRecord(P.Balls), GetRecord(P.PHit), Inning);
    public float WinRate => RecordCalc.WinRate(GetRecord(P.Win), GetRecord(P.Lose));
    public float Kp9 => RecordCalc.Kp9(GetRecord(P.PStrikeOut), GetRecord(P.Outs));
    public float BBp9 => RecordCalc.BBp9(GetRecord(P.Balls), GetRecord(P.Outs));
    public float BBpK => RecordCalc.BBpK(GetRecord(P.Balls), GetRecord(P.PStrikeOut));

    public override string ToString()
    {
        // OfType drops the nulls, so only the records that are set get printed.
        IRecord?[] all = [batters.gameRecord, batters.seasonRecord, pitchers.gameRecord, pitchers.seasonRecord, reals];
        return $"T.REC :\tID( {uniqueID}/{cardTID}/{teamTID} ){string.Concat(all.OfType<IRecord>().Select(static r => $"\t{r}"))}";
    }

    // Nothing in the game uses this.

    public ushort B_BSD => RecordCalc.BSD(GetRecord(B.Balls), GetRecord(B.BallD));
}
