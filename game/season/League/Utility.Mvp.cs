/*
 * Builds the texts about a game's most valuable player from the record of that game and his season
 * record. There is a one-line summary, and a detailed text with one labelled line per topic, which
 * for batters also says which ones of the season the hits were. Both pick their wording by whether
 * the record is a pitcher's or a batter's. Numbers of the season are counted on from the season
 * record, so they come out right only if that record doesn't hold this game yet.
 */
using System.Text;
using Match;
using Match.UIs;
using static Manage.Utility;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;

namespace Season;

// What the result screens say about a game's most valuable player.
partial class Utility
{
    /// <summary>
    /// Apart from mostNumbers, which caps a list, these are IDs of texts, looked up through
    /// GetString or GetStringFormat.
    /// </summary>
    const int mostNumbers = 6,
        labelText = 2102513,
        savesText = 1110003,
        holdsText = 1110004,
        homeRunsText = 1110006,
        stolenBasesText = 1110009,
        singlesText = 1110013,
        doublesText = 1110014,
        triplesText = 1110015,
        winsText = 1110028,
        pitchingText = 1110050,
        walksText = 1701021,
        hitsText = 1701029,
        atBatCountText = 2102506,
        hitCountText = 2102507,
        runsBattedInCountText = 2102508,
        homeRunCountText = 2102509,
        inningCountText = 2102510,
        strikeoutCountText = 2102511;

    /// <summary>
    /// The detailed text follows this order, and kinds he had none of get no line.
    /// </summary>
    static readonly (B type, int labelTID)[] batterLines =
    [
        (B.Homerun, homeRunsText),
        (B.Hit3, triplesText),
        (B.Hit2, doublesText),
        (B.Hit1, singlesText),
        (B.StealSuccess, stolenBasesText),
    ];

    /// <summary>His season record; with <paramref name="isSum"/> it includes this game.</summary>
    public static IRecord? GetMatchMvpSeasonTotalRecord(MatchPlay mpInfo, bool isSum)
    {
        // Without a chosen player there is nothing to show, and callers get null.
        if (mpInfo.mvpRecord is not { } game)
            return null;
        var season = Util.FindSeasonRec(game.cardTID, game.recordType, mpInfo.GetTeamInfo(game.teamTID)?.seasonRecords);
        // No sum is made for an all-star game or when none is asked for. Without a season record
        // the game's own stands in, which is also the right sum for a first game.
        if (season == null || mpInfo.isAllStar || !isSum)
            return season ?? game;
        switch (season, game)
        {
            case (PitcherRecord before, PitcherRecord today):
                // Adding to a clone keeps the team's stored season record as it was; otherwise
                // each call would count this game once more.
                var pitching = before.Clone();
                pitching.Add(today);
                return pitching;
            case (BatterRecord before, BatterRecord today):
                var batting = before.Clone();
                batting.Add(today);
                return batting;
            // Reached when the two records are of different kinds and can't be added.
            default:
                return game;
        }
    }

    /// <summary>His game in one line.</summary>
    public static string GetMatchMvpMainRecordText(IRecord? record)
    {
        // The first part is given even at zero, the others only above it. With 4 at bats, 2 hits,
        // no runs batted in and 1 home run, three parts remain.
        string?[] parts = record switch
        {
            BatterRecord batting =>
            [
                GetStringFormat(atBatCountText, batting.AB),
                Count(hitCountText, batting.HIT),
                Count(runsBattedInCountText, batting[B.RBI]),
                Count(homeRunCountText, batting[B.Homerun]),
            ],
            PitcherRecord pitching =>
            [
                GetStringFormat(inningCountText, pitching.InningString),
                Count(strikeoutCountText, pitching[P.PStrikeOut]),
                Count(winsText, pitching[P.Win]),
                Count(savesText, pitching[P.Save]),
                Count(holdsText, pitching[P.Hold]),
            ],
            _ => [],
        };
        // OfType drops the nulls, so absent parts leave no double spaces; a null record gives an
        // empty text.
        return string.Join(' ', parts.OfType<string>());

        static string? Count(int stringID, int count) => count > 0 ? GetStringFormat(stringID, count) : null;
    }

    /// <summary>His game in detail.</summary>
    public static string GetMatchMvpMainRecordText(MatchPlay mpInfo) =>
        mpInfo.mvpRecord is { } record && mpInfo.GetTeamInfo(record.teamTID) is { } team
            ? GetMatchMvpMainRecordText(record, mpInfo.matchResult, team.seasonRecords, team.fieldType == FieldType.Away, !mpInfo.isAllStar)
            : "";

    /// <summary>
    /// For an all-star game isPutSeasonRec is false, which leaves the season's numbers out.
    /// </summary>
    static string GetMatchMvpMainRecordText(
        IRecord record,
        GameResult gResult,
        List<IRecord>? seasonRecords,
        bool isAway,
        bool isPutSeasonRec
    )
    {
        var text = new StringBuilder();
        // May be null; the casts below then pass null on, and batters count from 0.
        var season = Util.FindSeasonRec(record.cardTID, record.recordType, seasonRecords);
        if (record is PitcherRecord pitching)
        {
            // The label is an argument, so it is appended before the record that follows it.
            Util.AppendPitcherMatchRecord(AppendLabel(text, pitchingText), pitching);
            Util.AppendPHitCountRecord(AppendLabel(text, hitsText), pitching, season as PitcherRecord, isPutSeasonRec);
            Util.AppendBSDCountRecord(AppendLabel(text, walksText), pitching, season as PitcherRecord, isPutSeasonRec);
        }
        else if (record is BatterRecord batting)
            foreach (var (type, labelTID) in batterLines)
                AppendBatterMainRecord(text, type, batting, season as BatterRecord, labelTID, isPutSeasonRec);
        return text.ToString();
    }

    /// <summary>Begins a line.</summary>
    static StringBuilder AppendLabel(StringBuilder text, int labelTID) =>
        text.Append(text.Length > 0 ? "\n" : "").Append(GetStringFormat(labelText, GetString(labelTID))).Append(' ');

    /// <summary>Which ones of the season they were; of many only the first.</summary>
    static void AppendSeasonNumbers(StringBuilder builder, int before, int count)
    {
        // With 10 before and 2 now it adds 11 and 12. With 8 now it stops after 11 to 16, and the
        // dots below stand for the other two.
        for (int i = 1; i <= Math.Min(count, mostNumbers); i++)
            builder.Append(", ").Append(GetStringFormat(Util.seasonTotalText, before + i));
        if (count > mostNumbers)
            builder.Append(", ...");
    }

    /// <summary>A line for one kind of hit. False when he had none.</summary>
    static bool AppendBatterMainRecord(
        StringBuilder builder,
        B type,
        BatterRecord mpRec,
        BatterRecord? spRec,
        int sRecTypeTID,
        bool isPutSeasonRec
    )
    {
        // Checked before the label is written, so that a kind he had none of doesn't leave an
        // empty line.
        int count = mpRec[type];
        if (count < 1)
            return false;
        Util.AppendBatterRecord(AppendLabel(builder, sRecTypeTID), type, count);
        // Without a season record the numbering starts at 1.
        if (isPutSeasonRec)
            AppendSeasonNumbers(builder, spRec?[type] ?? 0, count);
        return true;
    }
}
