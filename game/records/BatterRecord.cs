/*
 * Turns a batter's counters into batting figures and puts batters in order for rankings. The
 * counters live in the array of CountRecord; AB, AVG and the other figures are worked out by
 * RecordCalc whenever they are read, so they follow a changed counter at once. The comparers
 * return a negative number when the left batter belongs first, so an ascending sort puts the
 * leader at the top. Several of them settle ties by fewer at-bats, through ThenAB.
 */
using static RecordCalc;

/// <summary>What a batter did.</summary>
public sealed class BatterRecord(long uniqueID, int cardTID, int teamTID)
    : CountRecord<BatterRecord, BatterRecord.Type>(uniqueID, cardTID, teamTID)
{
    /// <summary>
    /// The values are indexes into the counter array, so they must run from 0 without gaps.
    /// CountRecord looks up RecordMax by its name to size the array; a new counter goes before it.
    /// </summary>
    public enum Type
    {
        Game,
        Bat,
        SacrificeHit,
        Hit1,
        Hit2,
        Hit3,
        Homerun,
        RBI,
        Runs,
        StrikeOut,
        Balls,
        BallD,
        StealTry,
        StealSuccess,
        BError,
        RecordMax,
    }

    /// <summary>
    /// Gives Clone an empty record, whose zero IDs CopyTo then overwrites.
    /// </summary>
    public BatterRecord()
        : this(0, 0, 0) { }

    public override RecordType recordType => RecordType.Batter;
    public int lineup { get; private set; }

    /// <summary>
    /// Plate appearances that are no at-bats are taken off: 25 Bat, 1 SacrificeHit, 3 Balls and 1
    /// BallD leave 20.
    /// </summary>
    public int AB => RecordCalc.AB(this[Type.Bat], this[Type.SacrificeHit], this[Type.Balls], this[Type.BallD]);
    public int HIT => RecordCalc.HIT(this[Type.Hit1], this[Type.Hit2], this[Type.Hit3], this[Type.Homerun]);
    public int TB => RecordCalc.TB(this[Type.Hit1], this[Type.Hit2], this[Type.Hit3], this[Type.Homerun]);
    public ushort BSD => RecordCalc.BSD(this[Type.Balls], this[Type.BallD]);
    public float AVG => RecordCalc.AVG(HIT, AB);
    /// <summary>
    /// Uses the derived AB rather than Bat, since the formula adds the walks and sacrifices back to
    /// the denominator itself.
    /// </summary>
    public float OBP => RecordCalc.OBP(HIT, AB, this[Type.Balls], this[Type.BallD], this[Type.SacrificeHit]);
    /// <summary>
    /// Singles are not passed, because HIT already counts every hit for one base.
    /// </summary>
    public float SLG => RecordCalc.SLG(HIT, AB, this[Type.Hit2], this[Type.Hit3], this[Type.Homerun]);
    public float OPS => RecordCalc.OPS(OBP, SLG);
    public float ARuns => RecordCalc.ARuns(this[Type.Game], this[Type.Runs]);
    /// <summary>
    /// CB comes from RecordCalc through the static using. 5 tries with 3 successes give 2.
    /// </summary>
    public int CS => CB(this[Type.StealTry], this[Type.StealSuccess]);

    /// <summary>
    /// An order above 0 also makes isGamePlay true.
    /// </summary>
    public void SetGamePlay(int lineup, int order) => (this.lineup, this.order) = (lineup, order);

    public override void Reset()
    {
        // The base clears the counters, order, enchant and potential, while the IDs and the
        // position stay.
        base.Reset();
        lineup = 0;
    }

    public override void CopyTo(BatterRecord target)
    {
        // The base copies what both kinds of record share; a field added to this class needs its
        // own line below.
        base.CopyTo(target);
        target.lineup = lineup;
    }

    public BatterRecord Clone()
    {
        var copy = new BatterRecord();
        // CopyTo copies the counter values into the new record's own array, so later changes to
        // either record do not reach the other.
        CopyTo(copy);
        return copy;
    }

    public override string cardInfo => $"CARD( {teamTID:D2}/{cardTID}/{lineup}/{order}/{position} )";

    public override string ToString() => Text("B.REC", lineup, order, position);

    /// <summary>
    /// More games stand first, and equal counts give 0, which leaves the order of the two open.
    /// </summary>
    public static int CompareByGame(BatterRecord left, BatterRecord right) => Most(left, right, Type.Game);

    public static int CompareByBat(BatterRecord left, BatterRecord right) => Most(left, right, Type.Bat);

    public static int CompareBySacrificeHit(BatterRecord left, BatterRecord right) => Most(left, right, Type.SacrificeHit);

    public static int CompareByHit1(BatterRecord left, BatterRecord right) => Most(left, right, Type.Hit1);

    public static int CompareByHit2(BatterRecord left, BatterRecord right) => Most(left, right, Type.Hit2);

    public static int CompareByHit3(BatterRecord left, BatterRecord right) => Most(left, right, Type.Hit3);

    public static int CompareByStrikeOut(BatterRecord left, BatterRecord right) => Most(left, right, Type.StrikeOut);

    public static int CompareByStealTry(BatterRecord left, BatterRecord right) => Most(left, right, Type.StealTry);

    public static int CompareByAB(BatterRecord left, BatterRecord right) => Most(left.AB, right.AB);

    /// <summary>
    /// Three steps: more home runs, then the higher SLG, then, inside CompareBySLG, fewer at-bats.
    /// </summary>
    public static int CompareByHomerun(BatterRecord left, BatterRecord right) =>
        Or(Most(left, right, Type.Homerun), CompareBySLG(left, right));

    /// <summary>
    /// With equal successes the better rate wins: 10 steals in 12 tries stand before 10 in 15.
    /// </summary>
    public static int CompareByStealSuccess(BatterRecord left, BatterRecord right) =>
        Or(Most(left, right, Type.StealSuccess), Least(left, right, Type.StealTry));

    // Of equals, the one who needed fewer at-bats.
    static int ThenAB(int first, BatterRecord left, BatterRecord right) => Or(first, Least(left.AB, right.AB));

    public static int CompareBySLG(BatterRecord left, BatterRecord right) => ThenAB(Most(left.SLG, right.SLG), left, right);

    /// <summary>
    /// A batter without at-bats has an AVG of 0, so he stands behind anyone with a hit, but before
    /// a hitless batter who did have at-bats.
    /// </summary>
    public static int CompareByAVG(BatterRecord left, BatterRecord right) => ThenAB(Most(left.AVG, right.AVG), left, right);

    public static int CompareByOBP(BatterRecord left, BatterRecord right) => ThenAB(Most(left.OBP, right.OBP), left, right);

    public static int CompareByOPS(BatterRecord left, BatterRecord right) => ThenAB(Most(left.OPS, right.OPS), left, right);

    public static int CompareByRBI(BatterRecord left, BatterRecord right) => ThenAB(Most(left, right, Type.RBI), left, right);

    public static int CompareByRuns(BatterRecord left, BatterRecord right) => ThenAB(Most(left, right, Type.Runs), left, right);

    public static int CompareByBalls(BatterRecord left, BatterRecord right) => ThenAB(Most(left, right, Type.Balls), left, right);

    public static int CompareByBallD(BatterRecord left, BatterRecord right) => ThenAB(Most(left, right, Type.BallD), left, right);

    public static int CompareByHIT(BatterRecord left, BatterRecord right) => ThenAB(Most(left.HIT, right.HIT), left, right);

    public static int CompareByTB(BatterRecord left, BatterRecord right) => ThenAB(Most(left.TB, right.TB), left, right);

    /// <summary>
    /// Puts the batter who was caught most often first, not the most successful runner.
    /// </summary>
    public static int CompareByCS(BatterRecord left, BatterRecord right) => ThenAB(Most(left.CS, right.CS), left, right);

    // Nothing in the game uses this.

    public static int CompareByLineupNo(BatterRecord left, BatterRecord right) =>
        Or(Least(left.lineup, right.lineup), Least(left.order, right.order));
}
