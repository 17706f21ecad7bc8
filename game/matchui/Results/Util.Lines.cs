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

    static StringBuilder Put(this StringBuilder text, int stringID, params object[] values) =>
        text.Append(Manage.Utility.GetStringFormat(stringID, values));

    static void Named(StringBuilder text, int cardTID, Action line)
    {
        text.Append(Manage.Utility.GetPlayerNameText(cardTID)).Append(space_open);
        line();
        text.Append(close);
    }

    static int Total(P type, PitcherRecord match, PitcherRecord? season) => match[type] + (season?[type] ?? 0);

    public static void AppendPitcherMatchRecord(StringBuilder text, PitcherRecord match)
    {
        text.Put(1111501, match.InningString).Append(space).Put(match[P.ER] < 1 ? 1111503 : 1111502, match[P.ER]);
        if (match[P.PStrikeOut] > 0)
            text.Append(space).Put(1111504, match[P.PStrikeOut]);
    }

    static void AppendMainPitcherRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason)
    {
        if (!isPutSeason)
        {
            AppendPitcherMatchRecord(text, match);
            return;
        }
        if (match[P.Win] > 0)
            text.Put(1111505);
        if (match[P.Lose] > 0)
            text.Put(1111506);
        text.Append(comma_space).Put(1111507, Total(P.Win, match, season), Total(P.Lose, match, season));
    }

    static void AppendHoldPitcherRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        AppendRelief(text, P.Hold, 1111508, match, season, isPutSeason);

    static void AppendSavePitcherRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        AppendRelief(text, P.Save, 1111509, match, season, isPutSeason);

    static void AppendRelief(StringBuilder text, P type, int stringID, PitcherRecord match, PitcherRecord? season, bool isPutSeason)
    {
        if (isPutSeason)
            text.Put(stringID, Total(type, match, season));
        else
            AppendPitcherMatchRecord(text, match);
    }

    static void AppendPStrikeOutsRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        AppendCount(text, 1111510, 1111511, match[P.PStrikeOut], season?[P.PStrikeOut], isPutSeason);

    public static void AppendPHitCountRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        AppendCount(text, 1111512, 1111513, match[P.PHit], season?[P.PHit], isPutSeason);

    public static void AppendBSDCountRecord(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        AppendCount(text, 1111514, 1111515, match.BSD, season?.BSD, isPutSeason);

    static void AppendCount(StringBuilder text, int matchText, int seasonText, int count, int? before, bool isPutSeason)
    {
        text.Put(matchText, count);
        if (isPutSeason)
            text.Append(space).Put(seasonText, count + (before ?? 0));
    }

    static void AppendBatterRecord(StringBuilder text, GameSituationInfo play, int psNum, BatterRecord? season, bool isPutSeason)
    {
        text.Put(1111516, play.inning);
        if (play.extraValue > 0)
            text.Append(space).Put(1111517, play.extraValue);
        if (!isPutSeason)
            return;
        B? counter = play.situation switch
        {
            GameSituationType.HIT => B.Hit1,
            GameSituationType.HIT_2B => B.Hit2,
            GameSituationType.HIT_3B => B.Hit3,
            GameSituationType.HR => B.Homerun,
            GameSituationType.SB => B.StealSuccess,
            _ => null,
        };
        text.Append(space)
            .Put(
                1111518,
                season == null ? psNum
                    : counter is { } type ? psNum + season[type]
                    : 0
            );
    }

    public static void AppendBatterRecord(StringBuilder text, B type, int count)
    {
        int stringID = type switch
        {
            B.Hit1 => 1111519,
            B.Hit2 => 1111520,
            B.Hit3 => 1111521,
            B.Homerun => 1111522,
            B.StealSuccess => 1111523,
            _ => 0,
        };
        if (stringID != 0)
            text.Put(stringID, count);
    }

    static void AppendBatterRecord(StringBuilder text, B type, int count, BatterRecord? season, bool isPutSeason)
    {
        AppendBatterRecord(text, type, count);
        if (isPutSeason)
            text.Append(space).Put(1111518, count + (season?[type] ?? 0));
    }

    public static void AppendPitcherMatchRecordEx(StringBuilder text, PitcherRecord match) =>
        Named(text, match.cardTID, () => AppendPitcherMatchRecord(text, match));

    public static void AppendMainPitcherRecordEx(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        Named(text, match.cardTID, () => AppendMainPitcherRecord(text, match, season, isPutSeason));

    public static void AppendHoldPitcherRecordEx(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        Named(text, match.cardTID, () => AppendHoldPitcherRecord(text, match, season, isPutSeason));

    public static void AppendSavePitcherRecordEx(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        Named(text, match.cardTID, () => AppendSavePitcherRecord(text, match, season, isPutSeason));

    public static void AppendPStrikeOutsRecordEx(StringBuilder text, PitcherRecord match, PitcherRecord? season, bool isPutSeason) =>
        Named(text, match.cardTID, () => AppendPStrikeOutsRecord(text, match, season, isPutSeason));

    public static void AppendBatterRecordEx(
        StringBuilder text,
        GameSituationInfo play,
        int psNum,
        BatterRecord? season,
        bool isPutSeason
    ) => Named(text, play.cardTID, () => AppendBatterRecord(text, play, psNum, season, isPutSeason));

    public static void AppendBatterRecordEx(
        StringBuilder text,
        B type,
        BatterRecord match,
        int count,
        BatterRecord? season,
        bool isPutSeason
    ) => Named(text, match.cardTID, () => AppendBatterRecord(text, type, count, season, isPutSeason));
}
