/*
 * Writes lines about pitchers and batters into a StringBuilder that the caller owns. The match
 * record holds this game's numbers and the season record those from before it, so season totals
 * are the sum of both, and a missing season counts as zero. The isPutSeason flag decides whether
 * such totals appear. The Ex methods wrap the plain ones in Named, which adds the name and the
 * brackets. No method ends its line with a separator, so the caller puts one between lines.
 */
using System.Text;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;

namespace Match.UIs;

// The lines. Those whose names end in Ex put the player's name before them.
partial class Util
{
    const string space = " ",
        space_open = " (",
        comma_space = ", ",
        close = ")";

    /// <summary>The number that a hit, a steal or an error has in his season.</summary>
    public const int seasonTotalText = 1111518;

    const int inningsText = 1111501,
        earnedRunsText = 1111502,
        noEarnedRunsText = 1111503,
        andStrikeoutsText = 1111504,
        winText = 1111505,
        lossText = 1111506,
        winsAndLossesText = 1111507,
        holdsText = 1111508,
        savesText = 1111509,
        strikeoutsText = 1111510,
        seasonStrikeoutsText = 1111511,
        hitsAllowedText = 1111512,
        seasonHitsAllowedText = 1111513,
        walksText = 1111514,
        seasonWalksText = 1111515,
        singlesText = 1111519,
        doublesText = 1111520,
        triplesText = 1111521,
        homeRunsText = 1111522,
        stealsText = 1111523;

    /// <summary>
    /// Returns the same builder, so that calls can be chained.
    /// </summary>
    static StringBuilder Put(this StringBuilder text, int stringID, params object[] values) =>
        text.Append(Manage.Utility.GetStringFormat(stringID, values));

    /// <summary>
    /// The line must write to the same builder as text, or its words would miss the brackets. The
    /// result reads as the name, an opening bracket, the line and a closing bracket.
    /// </summary>
    static void Named(StringBuilder text, int cardTID, Action line)
    {
        text.Append(Manage.Utility.GetPlayerNameText(cardTID)).Append(space_open);
        line();
        text.Append(close);
    }

    /// <summary>
    /// With 7 from before and 1 in the match this gives 8, and 1 when there is no season record.
    /// The brackets matter: ?? binds more loosely than +, so without them a missing season would
    /// turn the whole sum into 0.
    /// </summary>
    static int Total(P type, PitcherRecord match, PitcherRecord? season) => match[type] + (season?[type] ?? 0);

    public static void AppendPitcherMatchRecord(StringBuilder text, PitcherRecord match)
    {
        // A pitcher without earned runs gets a wording of his own. The strikeouts below are left
        // out when there are none.
        text.Put(inningsText, match.InningString).Append(space).Put(match[P.ER] < 1 ? noEarnedRunsText : earnedRunsText, match[P.ER]);
        if (match[P.PStrikeOut] > 0)
            text.Append(space).Put(andStrikeoutsText, match[P.PStrikeOut]);
    }

    /// <summary>
    /// With the season, the line names the decision and then the totals: a win after 10 wins and 5
    /// losses gives winText, a comma, and 11 and 5. Without it, the line describes the pitching in
    /// this match.
    /// </summary>
    static void AppendMainPitcherRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason)
    {
        if (!isPutSeason)
        {
            AppendPitcherMatchRecord(text, match);
            return;
        }
        if (match[P.Win] > 0)
            text.Put(winText);
        if (match[P.Lose] > 0)
            text.Put(lossText);
        text.Append(comma_space).Put(winsAndLossesText, Total(P.Win, match, season), Total(P.Lose, match, season));
    }

    static void AppendHoldPitcherRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        AppendRelief(text, P.Hold, holdsText, match, season, isPutSeason);

    static void AppendSavePitcherRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        AppendRelief(text, P.Save, savesText, match, season, isPutSeason);

    /// <summary>
    /// The season total takes the place of the match line here, whereas AppendCount writes both
    /// numbers.
    /// </summary>
    static void AppendRelief(StringBuilder text, P type, int stringID, PitcherRecord match, PitcherRecord? season, bool isPutSeason)
    {
        if (isPutSeason)
            text.Put(stringID, Total(type, match, season));
        else
            AppendPitcherMatchRecord(text, match);
    }

    static void AppendPStrikeOutsRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        AppendCount(text, strikeoutsText, seasonStrikeoutsText, match[P.PStrikeOut], season?[P.PStrikeOut], isPutSeason);

    /// <summary>
    /// The lookup on a missing season gives null, which AppendCount takes as 0.
    /// </summary>
    public static void AppendPHitCountRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        AppendCount(text, hitsAllowedText, seasonHitsAllowedText, match[P.PHit], season?[P.PHit], isPutSeason);

    public static void AppendBSDCountRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        AppendCount(text, walksText, seasonWalksText, match.BSD, season?.BSD, isPutSeason);

    /// <summary>
    /// The match count is written in either case. With 7 in the match and 120 before, the season
    /// part shows 127; with before null it shows 7.
    /// </summary>
    static void AppendCount(StringBuilder text, int matchText, int seasonText, int count, int? before, bool isPutSeason)
    {
        text.Put(matchText, count);
        if (isPutSeason)
            text.Append(space).Put(seasonText, count + (before ?? 0));
    }

    public static void AppendBatterRecord(StringBuilder text, B type, int count)
    {
        // Kinds without a text of their own map to 0, and then nothing is written.
        int stringID = type switch
        {
            B.Hit1 => singlesText,
            B.Hit2 => doublesText,
            B.Hit3 => triplesText,
            B.Homerun => homeRunsText,
            B.StealSuccess => stealsText,
            _ => 0,
        };
        if (stringID != 0)
            text.Put(stringID, count);
    }

    /// <summary>
    /// The count comes from the caller and is not read from a record, so it can also be the number
    /// of a single play. The second of a match after 12 in the season gives 14.
    /// </summary>
    public static void AppendBatterRecord(StringBuilder text, B type, int count, BatterRecord? season, bool isPutSeason)
    {
        AppendBatterRecord(text, type, count);
        if (isPutSeason)
            text.Append(space).Put(seasonTotalText, count + (season?[type] ?? 0));
    }

    /// <summary>
    /// The name is looked up by the match record's cardTID, so it does not depend on the season
    /// record.
    /// </summary>
    public static void AppendMainPitcherRecordEx(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        Named(text, match.cardTID, () => AppendMainPitcherRecord(text, match, season, isPutSeason));

    public static void AppendHoldPitcherRecordEx(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        Named(text, match.cardTID, () => AppendHoldPitcherRecord(text, match, season, isPutSeason));

    public static void AppendSavePitcherRecordEx(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        Named(text, match.cardTID, () => AppendSavePitcherRecord(text, match, season, isPutSeason));

    public static void AppendPStrikeOutsRecordEx(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        Named(text, match.cardTID, () => AppendPStrikeOutsRecord(text, match, season, isPutSeason));

    /// <summary>
    /// The match record serves just for the name here; the numbers come from count and season.
    /// </summary>
    public static void AppendBatterRecordEx(
        StringBuilder text,
        B type,
        BatterRecord match,
        int count,
        BatterRecord? season,
        bool isPutSeason
    ) => Named(text, match.cardTID, () => AppendBatterRecord(text, type, count, season, isPutSeason));

    // Nothing in the game uses this.
    public static void AppendPitcherMatchRecordEx(StringBuilder text, PitcherRecord match) =>
        Named(text, match.cardTID, () => AppendPitcherMatchRecord(text, match));
}
