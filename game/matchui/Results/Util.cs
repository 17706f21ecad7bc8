namespace Match.UIs;

/// <summary>Finds the players who decided a game, pairs their records with those of the season, and writes a line about each.</summary>
public static partial class Util
{
    /// <summary>A pitcher's record of the match, and of the season before it.</summary>
    public sealed record PRec(PitcherRecord mRec, PitcherRecord? sRec);

    /// <summary>A batter's record of the match, and of the season before it.</summary>
    public sealed record BRec(BatterRecord mRec, BatterRecord? sRec);

    /// <summary>A play, and its number among the player's plays of that kind in this match.</summary>
    public sealed record SRec(GameSituationInfo gsInfo, int psNum, BatterRecord? sRec);

    public static IRecord? FindSeasonRec(int cardTID, RecordType type, List<IRecord>? season) =>
        season?.Find(record => record.cardTID == cardTID && record.recordType == type);

    static PitcherRecord? FindMatchRec(TeamRecord team, PitcherRecord.Type type) => team.pitcherRecords.Find(record => record[type] > 0);

    /// <summary>In the order in which they came in.</summary>
    static List<PitcherRecord> FindMatchRecAll(TeamRecord team, PitcherRecord.Type type) =>
        [.. team.pitcherRecords.Where(record => record[type] > 0).OrderBy(static record => record.order)];

    static List<BatterRecord> FindMatchRecAll(TeamRecord team, BatterRecord.Type type) =>
        team.batterRecords.FindAll(record => record[type] > 0);

    static PRec? BuildPRec(PitcherRecord? record, List<IRecord>? season) =>
        record == null ? null : new(record, FindSeasonRec(record.cardTID, RecordType.Pitcher, season) as PitcherRecord);

    static BRec? BuildBRec(BatterRecord? record, List<IRecord>? season) =>
        record == null ? null : new(record, SeasonBatting(record.cardTID, season));

    static List<PRec>? BuildPRec(List<PitcherRecord>? records, List<IRecord>? season) =>
        OrNull(records?.Select(record => BuildPRec(record, season)!));

    static List<BRec>? BuildBRec(List<BatterRecord>? records, List<IRecord>? season) =>
        OrNull(records?.Select(record => BuildBRec(record, season)!));

    static BatterRecord? SeasonBatting(int cardTID, List<IRecord>? season) =>
        FindSeasonRec(cardTID, RecordType.Batter, season) as BatterRecord;

    /// <summary>Null when there are none, never an empty list.</summary>
    static List<T>? OrNull<T>(IEnumerable<T>? items) => items?.ToList() is { Count: > 0 } list ? list : null;

    public static PRec? GetWinPitcherRec(TeamRecord team, List<IRecord>? season) =>
        BuildPRec(FindMatchRec(team, PitcherRecord.Type.Win), season);

    public static PRec? GetLosePitcherRec(TeamRecord team, List<IRecord>? season) =>
        BuildPRec(FindMatchRec(team, PitcherRecord.Type.Lose), season);

    public static PRec? GetSavePitcherRec(TeamRecord team, List<IRecord>? season) =>
        BuildPRec(FindMatchRec(team, PitcherRecord.Type.Save), season);

    public static List<PRec>? GetHoldPitchersRec(TeamRecord team, List<IRecord>? season) =>
        BuildPRec(FindMatchRecAll(team, PitcherRecord.Type.Hold), season);

    public static List<PRec>? GetPSOutPitchersRec(TeamRecord team, List<IRecord>? season) =>
        BuildPRec(FindMatchRecAll(team, PitcherRecord.Type.PStrikeOut), season);

    public static List<BRec>? GetBatterRec(BatterRecord.Type type, TeamRecord team, List<IRecord>? season) =>
        BuildBRec(FindMatchRecAll(team, type), season);

    /// <summary>A side's plays of one kind, in the order in which they were made.</summary>
    public static List<SRec>? GetSituationRec(GameSituationType type, GameResult result, List<IRecord>? season, bool isAway) =>
        OrNull(
            result
                .gameSituation?.GetListByType(type, HalfOf(isAway), true)
                .GroupBy(play => play.cardTID)
                .SelectMany(plays => Number(plays, season))
                .OrderBy(play => play.gsInfo.sequence)
        );

    public static List<SRec>? GetSituationRec(int cardTID, GameSituationType type, GameResult result, List<IRecord>? season, bool isAway) =>
        OrNull(Number(result.gameSituation?.GetListBy(cardTID, type, HalfOf(isAway), false) ?? [], season));

    static InningType HalfOf(bool isAway) => isAway ? InningType.Top : InningType.Bottom;

    static IEnumerable<SRec> Number(IEnumerable<GameSituationInfo> playsOfOne, List<IRecord>? season) =>
        playsOfOne.Select((play, i) => new SRec(play, i + 1, SeasonBatting(play.cardTID, season)));

    // Nothing in the game uses this.
    public static BatterRecord? FindMatchRec(TeamRecord team, BatterRecord.Type type) =>
        team.batterRecords.Find(record => record[type] > 0);
}
