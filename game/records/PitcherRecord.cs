/// <summary>What a pitcher did.</summary>
public sealed class PitcherRecord(long uniqueID, int cardTID, int teamTID)
    : CountRecord<PitcherRecord, PitcherRecord.Type>(uniqueID, cardTID, teamTID)
{
    /// <summary>
    /// The values index the counter array, and RecordMax gives its length, so it must stay last and
    /// keep its name.
    /// </summary>
    public enum Type
    {
        Game,
        Outs,
        Win,
        Lose,
        Save,
        OpponentBat,
        SacrificeHit,
        PHit,
        PHomerun,
        ER,
        PStrikeOut,
        Balls,
        BallD,
        QS,
        CG,
        SHO,
        Hold,
        PError,
        RecordMax,
    }

    /// <summary>
    /// Starts with zero IDs; Clone fills them in through CopyTo.
    /// </summary>
    public PitcherRecord()
        : this(0, 0, 0) { }

    public override RecordType recordType => RecordType.Pitcher;
    public int enterInning { get; private set; }
    public int pitchCount { get; private set; }

    /// <summary>
    /// Innings are not stored but follow from Outs: 20 outs are 6.667 here and "6 2/3" in
    /// InningString.
    /// </summary>
    public float Inning => RecordCalc.Inning(this[Type.Outs]);
    public string InningString => RecordCalc.InningString(this[Type.Outs]);
    public ushort BSD => RecordCalc.BSD(this[Type.Balls], this[Type.BallD]);
    /// <summary>
    /// 3 ER in 20 outs give 81 / 20 = 4.05. With no outs the figure is 99.99 if he has both a game
    /// and an ER, otherwise 0.
    /// </summary>
    public float ERA => RecordCalc.ERA(this[Type.Game], this[Type.ER], this[Type.Outs]);
    /// <summary>
    /// 6 hits in 24 opposing at-bats give .250; without at-bats it is 0.
    /// </summary>
    public float OBA => RecordCalc.OBA(this[Type.PHit], opponentAB);
    /// <summary>
    /// The same subtraction as for a batter: 27 OpponentBat, 1 SacrificeHit and 2 Balls leave 24.
    /// </summary>
    int opponentAB => RecordCalc.AB(this[Type.OpponentBat], this[Type.SacrificeHit], this[Type.Balls], this[Type.BallD]);
    /// <summary>
    /// Takes the fractional Inning, so thirds count: 2 Balls and 5 PHit over 21 outs give 7 / 7 =
    /// 1. BallD is left out.
    /// </summary>
    public float WHIP => RecordCalc.WHIP(this[Type.Game], this[Type.Balls], this[Type.PHit], Inning);
    /// <summary>
    /// Saves and games without a decision play no part: 3 wins and 1 loss give 0.75.
    /// </summary>
    public float WinRate => RecordCalc.WinRate(this[Type.Win], this[Type.Lose]);
    /// <summary>
    /// Outs are scaled to the 27 of nine innings: 7 strikeouts in 21 outs give 9.
    /// </summary>
    public float Kp9 => RecordCalc.Kp9(this[Type.PStrikeOut], this[Type.Outs]);
    public float BBp9 => RecordCalc.BBp9(this[Type.Balls], this[Type.Outs]);
    public float BBpK => RecordCalc.BBpK(this[Type.Balls], this[Type.PStrikeOut]);

    /// <summary>
    /// Any order above 0 marks the pitcher as having played.
    /// </summary>
    public void SetGamePlay(int order) => this.order = order;

    public void SetPitchCount(int count) => pitchCount = count;

    public void SetEnterInning(int inning) => enterInning = inning;

    public override void CopyTo(PitcherRecord target)
    {
        // The base copies the IDs, card data and counters; pitchCount belongs to this class and
        // follows separately.
        base.CopyTo(target);
        target.pitchCount = pitchCount;
    }

    public PitcherRecord Clone()
    {
        var copy = new PitcherRecord();
        // The counters land in the copy's own array, so the two records can then change
        // independently.
        CopyTo(copy);
        return copy;
    }

    public override string cardInfo => $"CARD( {teamTID:D2}/{cardTID}/{order}/{position} )";

    /// <summary>
    /// The three INF places hold order, position and pitchCount here, whereas a batter's line
    /// begins with the lineup.
    /// </summary>
    public override string ToString() => Text("P.REC", order, position, pitchCount);

    public static int CompareByGame(PitcherRecord left, PitcherRecord right) => Most(left, right, Type.Game);

    public static int CompareByOuts(PitcherRecord left, PitcherRecord right) => Most(left, right, Type.Outs);

    /// <summary>
    /// Compares the whole outs behind Inning, which gives the same order without rounding.
    /// </summary>
    public static int CompareByInning(PitcherRecord left, PitcherRecord right) => Most(left, right, Type.Outs);

    public static int CompareByLose(PitcherRecord left, PitcherRecord right) => Most(left, right, Type.Lose);

    public static int CompareByOpponentBat(PitcherRecord left, PitcherRecord right) => Most(left, right, Type.OpponentBat);

    public static int CompareBySacrificeHit(PitcherRecord left, PitcherRecord right) => Most(left, right, Type.SacrificeHit);

    public static int CompareByPHit(PitcherRecord left, PitcherRecord right) => Most(left, right, Type.PHit);

    public static int CompareByPHomerun(PitcherRecord left, PitcherRecord right) => Most(left, right, Type.PHomerun);

    /// <summary>
    /// Ranks by the ER counter, the one that ERA is worked out from.
    /// </summary>
    public static int CompareByPRuns(PitcherRecord left, PitcherRecord right) => Most(left, right, Type.ER);

    public static int CompareByBalls(PitcherRecord left, PitcherRecord right) => Most(left, right, Type.Balls);

    public static int CompareByBallD(PitcherRecord left, PitcherRecord right) => Most(left, right, Type.BallD);

    /// <summary>
    /// The explicit int widens the two ushort values before they are compared.
    /// </summary>
    public static int CompareByBSD(PitcherRecord left, PitcherRecord right) => Most<int>(left.BSD, right.BSD);

    // Of equals, the one who got more batters out.
    static int ThenOuts(int first, PitcherRecord left, PitcherRecord right) => Or(first, CompareByOuts(left, right));

    /// <summary>
    /// With equal wins the one with more Outs leads: 10 wins in 600 outs stand before 10 wins in
    /// 540.
    /// </summary>
    public static int CompareByWin(PitcherRecord left, PitcherRecord right) => ThenOuts(Most(left, right, Type.Win), left, right);

    public static int CompareByHold(PitcherRecord left, PitcherRecord right) => ThenOuts(Most(left, right, Type.Hold), left, right);

    public static int CompareBySave(PitcherRecord left, PitcherRecord right) => ThenOuts(Most(left, right, Type.Save), left, right);

    public static int CompareByPStrikeOut(PitcherRecord left, PitcherRecord right) =>
        ThenOuts(Most(left, right, Type.PStrikeOut), left, right);

    public static int CompareByQS(PitcherRecord left, PitcherRecord right) => ThenOuts(Most(left, right, Type.QS), left, right);

    public static int CompareByCG(PitcherRecord left, PitcherRecord right) => ThenOuts(Most(left, right, Type.CG), left, right);

    public static int CompareBySHO(PitcherRecord left, PitcherRecord right) => ThenOuts(Most(left, right, Type.SHO), left, right);

    /// <summary>
    /// A low ERA leads. A pitcher with neither outs nor runs has 0 and so stands before one with
    /// 2.00, but behind another 0 that was earned over 9 outs, since ThenOuts settles the tie.
    /// </summary>
    public static int CompareByERA(PitcherRecord left, PitcherRecord right) => ThenOuts(Least(left.ERA, right.ERA), left, right);

    /// <summary>
    /// Lower is better here too, while the tie-break still favours more outs.
    /// </summary>
    public static int CompareByOBA(PitcherRecord left, PitcherRecord right) => ThenOuts(Least(left.OBA, right.OBA), left, right);

    public static int CompareByWHIP(PitcherRecord left, PitcherRecord right) => ThenOuts(Least(left.WHIP, right.WHIP), left, right);

    // Nothing in the game uses this.

    public static int CompareByPotision(PitcherRecord left, PitcherRecord right) => Least(left.order, right.order);
}
