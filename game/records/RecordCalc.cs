/*
 * Works out batting and pitching figures from plain counters, without keeping any state.
 * BatterRecord and PitcherRecord pass in their counters, and RealRecord uses the OPS sum and the
 * innings text. Ratios go through Part, a float division that does not throw on a zero divisor but
 * gives NaN or infinity. The methods therefore either test for zero first or replace the odd
 * result afterwards, with 0 or with the cap.
 */
using System.Globalization;

/// <summary>What baseball works out from counters, in single precision, and how it is written.</summary>
public static class RecordCalc
{
    /// <summary>The worst figure there is room for.</summary>
    const float cap = 99.99f;

    /// <summary>
    /// Float parameters turn int arguments into floats, so 1 of 4 is 0.25 and not 0. Above 0
    /// divided by 0 is infinity, and 0 by 0 is NaN.
    /// </summary>
    static float Part(float of, float all) => of / all;

    /// <summary>
    /// Replaces NaN alone; an infinite value passes through unchanged.
    /// </summary>
    static float Known(float value) => float.IsNaN(value) ? 0 : value;

    /// <summary>
    /// Never below 0, even if the deductions exceed the plate appearances.
    /// </summary>
    public static int AB(int bat, int sacrificeHit, int balls, int ballD) => Math.Max(0, bat - sacrificeHit - balls - ballD);

    public static int HIT(int hit1, int hit2, int hit3, int hr) => hit1 + hit2 + hit3 + hr;

    public static int TB(int hit1, int hit2, int hit3, int hr) => hit1 + 2 * hit2 + 3 * hit3 + 4 * hr;

    /// <summary>How often he was caught stealing.</summary>
    public static int CB(int stealTry, int stealSuccess) => stealTry - stealSuccess;

    /// <summary>
    /// Keeps the low 16 bits, so a sum of 65536 would wrap to 0 instead of throwing.
    /// </summary>
    public static ushort BSD(int balls, int ballD) => unchecked((ushort)(balls + ballD));

    /// <summary>
    /// Stricter than Known: a hit without an at-bat, which divides to infinity, gives 0 as well.
    /// </summary>
    public static float AVG(int hit, int ab) => Part(hit, ab) is var avg && float.IsFinite(avg) ? avg : 0;

    public static float AVG(int bat, int sacrificeHit, int balls, int ballD, int hit1, int hit2, int hit3, int hr) =>
        AVG(HIT(hit1, hit2, hit3, hr), AB(bat, sacrificeHit, balls, ballD));

    /// <summary>
    /// 6 hits, 20 at-bats, 2 balls, 1 ballD and 1 sacrifice give 9 / 24 = .375.
    /// </summary>
    public static float OBP(int hit, int ab, int balls, int ballD, int sacrificeHit) =>
        Known(Part(balls + ballD + hit, balls + ballD + ab + sacrificeHit));

    static float OBP(int bat, int sacrificeHit, int balls, int ballD, int hit1, int hit2, int hit3, int hr) =>
        OBP(HIT(hit1, hit2, hit3, hr), AB(bat, sacrificeHit, balls, ballD), balls, ballD, sacrificeHit);

    /// <summary>
    /// Every hit is already in the first term, so extra-base hits add just their further bases. 6
    /// hits with a double and a home run are 6 + 1 + 3 = 10 bases, as TB would count them; over 20
    /// at-bats that is .500.
    /// </summary>
    public static float SLG(int hit, int ab, int hit2, int hit3, int hr) => Known(Part(hit + hit2 + 2 * hit3 + 3 * hr, ab));

    static float SLG(int bat, int sacrificeHit, int balls, int ballD, int hit1, int hit2, int hit3, int hr) =>
        Known(Part(TB(hit1, hit2, hit3, hr), AB(bat, sacrificeHit, balls, ballD)));

    public static float OPS(float _OBP, float _SLG) => _OBP + _SLG;

    public static float OPS(int bat, int sacrificeHit, int balls, int ballD, int hit1, int hit2, int hit3, int hr) =>
        OPS(OBP(bat, sacrificeHit, balls, ballD, hit1, hit2, hit3, hr), SLG(bat, sacrificeHit, balls, ballD, hit1, hit2, hit3, hr));

    public static float ARuns(int games, int runs) => Known(Part(runs, games));

    public static float Inning(int outs) => outs / 3f;

    /// <summary>Innings with their thirds: 7 1/3.</summary>
    public static string InningString(int outs) =>
        outs % 3 == 0 ? $"{outs / 3}"
        : outs < 3 ? $"{outs}/3"
        : $"{outs / 3} {outs % 3}/3";

    /// <summary>An average or a percentage, in every system language: .667</summary>
    public static string AverageString(float average) => average.ToString("#.000", CultureInfo.InvariantCulture);

    /// <summary>An ERA, or another figure with two decimals, in every system language: .87</summary>
    public static string FigureString(float figure) => figure.ToString("#.00", CultureInfo.InvariantCulture);

    /// <summary>
    /// 27 outs make nine innings, and the float constant keeps the division from dropping decimals.
    /// Runs without an out have no finite average, so they get the cap, provided a game was played.
    /// </summary>
    public static float ERA(int games, int pruns, int outs) =>
        outs != 0 ? pruns * 27f / outs
        : pruns > 0 && games > 0 ? cap
        : 0;

    /// <summary>What the batters hit against a pitcher.</summary>
    public static float OBA(int phit, int opponentAB) => opponentAB == 0 ? 0 : Part(phit, opponentAB);

    public static float WHIP(int games, int balls, int phit, float inning)
    {
        // Tested before dividing, so no innings give 0 and not the cap.
        if (inning == 0)
            return 0;
        float whip = (balls + phit) / inning;
        // What is still not finite becomes the cap, except that NaN without a game becomes 0.
        return float.IsFinite(whip) ? whip
            : float.IsNaN(whip) && games < 1 ? 0
            : cap;
    }

    /// <summary>
    /// No wins give 0 at once, which also covers 0 of 0.
    /// </summary>
    public static float WinRate(int win, int lose) => win == 0 ? 0 : Part(win, win + lose);

    public static float Kp9(int so, int outs) => so == 0 || outs == 0 ? 0 : Part(so, outs) * 3 * 9;

    /// <summary>
    /// The same scaling to 27 outs with walks in place of strikeouts: 3 in 27 outs give 3.
    /// </summary>
    public static float BBp9(int bb, int outs) => Kp9(bb, outs);

    /// <summary>
    /// No strikeouts give 0 rather than infinity, so a 0 does not prove that there were no walks.
    /// </summary>
    public static float BBpK(int bb, int so) => bb == 0 || so == 0 ? 0 : Part(bb, so);
}
