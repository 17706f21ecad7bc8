using System.Text;
using Match;
using Match.UIs;

/// <summary>Both teams' key records of a game: deciding pitchers, extra-base hits, steals and strikeouts.</summary>
public sealed class MatchRecordGameInfoUI : UIBase
{
    const int winText = 1110001,
        lossText = 1110002,
        saveText = 112000045,
        holdText = 112000046,
        strikeoutsText = 112000047,
        firstResultText = 1111001,
        doubleText = 1111002,
        tripleText = 1111003,
        homeRunText = 1111004,
        stolenBaseText = 1111010,
        doublePlayText = 1111017,
        awayLineText = 1701001,
        homeLineText = 1701002;

    static readonly (BatterRecord.Type type, int caption)[] batterSections =
    [
        (BatterRecord.Type.Homerun, homeRunText),
        (BatterRecord.Type.Hit3, tripleText),
        (BatterRecord.Type.Hit2, doubleText),
        (BatterRecord.Type.StealSuccess, stolenBaseText),
    ];

    public Text label_L_TeamName = null!,
        label_R_TeamName = null!;
    public SummaryListUI list_L_MatchRecord = null!,
        list_R_MatchRecord = null!;
    public GameObject? sprite_AwayMyTeam,
        sprite_HomeMyTeam;

    /// <summary>Records on one line of a summary.</summary>
    int lineRecCount { get; set; } = 2;

    public void Apply(
        GameResult gameResult,
        FieldType myFieldType,
        List<IRecord>? awaySeason,
        List<IRecord>? homeSeason,
        bool isPutSeason,
        int lineRecCount
    )
    {
        this.lineRecCount = Math.Max(1, lineRecCount);
        UIUtil.SetActive(sprite_AwayMyTeam, myFieldType == FieldType.Away);
        UIUtil.SetActive(sprite_HomeMyTeam, myFieldType == FieldType.Home);
        UIUtil.SetText(label_L_TeamName, Manage.Utility.GetTeamNameString(gameResult.awayTeamRecord?.teamTID ?? 0, false));
        UIUtil.SetText(label_R_TeamName, Manage.Utility.GetTeamNameString(gameResult.homeTeamRecord?.teamTID ?? 0, false));
        list_L_MatchRecord.Apply(GetMatchTeamRecord(gameResult, awaySeason, true, isPutSeason));
        list_R_MatchRecord.Apply(GetMatchTeamRecord(gameResult, homeSeason, false, isPutSeason));
    }

    /// <summary>Sections parted by an empty line, each a caption and its records.</summary>
    string GetMatchTeamRecord(GameResult result, List<IRecord>? season, bool isAway, bool isPutSeason)
    {
        if ((isAway ? result.awayTeamRecord : result.homeTeamRecord) is not { } team)
            return "";
        var text = new StringBuilder();
        void Pitchers(int caption, List<Util.PRec>? records, Action<StringBuilder, PitcherRecord, PitcherRecord?, bool> write) =>
            AppendSection(text, caption, isAway, records, record => write(text, record.mRec, record.sRec, isPutSeason));
        static List<Util.PRec>? Only(Util.PRec? record) => record == null ? null : [record];

        Pitchers(winText, Only(Util.GetWinPitcherRec(team, season)), Util.AppendMainPitcherRecordEx);
        Pitchers(lossText, Only(Util.GetLosePitcherRec(team, season)), Util.AppendMainPitcherRecordEx);
        Pitchers(holdText, Util.GetHoldPitchersRec(team, season), Util.AppendHoldPitcherRecordEx);
        Pitchers(saveText, Only(Util.GetSavePitcherRec(team, season)), Util.AppendSavePitcherRecordEx);
        foreach (var (type, caption) in batterSections)
            AppendSection(
                text,
                caption,
                isAway,
                Util.GetBatterRec(type, team, season),
                record => Util.AppendBatterRecordEx(text, type, record.mRec, record.mRec.GetRecord(type), record.sRec, isPutSeason)
            );
        Pitchers(strikeoutsText, Util.GetPSOutPitchersRec(team, season), Util.AppendPStrikeOutsRecordEx);
        return text.ToString();
    }

    /// <summary>The plays of one kind, in the order in which they were made.</summary>
    public void AppendSituationRec(
        StringBuilder text,
        GameSituationType type,
        GameResult result,
        List<IRecord>? season,
        bool isAway,
        bool isPutSeason
    )
    {
        int caption = type switch
        {
            <= GameSituationType.HR => firstResultText + (int)type,
            GameSituationType.SB => stolenBaseText,
            GameSituationType.GDP => doublePlayText,
            _ => 0,
        };
        var plays = Util.GetSituationRec(type, result, season, isAway);
        AppendSection(
            text,
            caption,
            isAway,
            plays,
            play => Util.AppendBatterRecordEx(text, play.gsInfo, play.psNum, play.sRec, isPutSeason)
        );
    }

    void AppendSection<T>(StringBuilder text, int caption, bool isAway, List<T>? records, Action<T> write)
    {
        if (records == null)
            return;
        AppendTitleName(text, caption, isAway);
        AppendRecords(text, records, write);
        text.Append('\n');
    }

    static void AppendTitleName(StringBuilder text, int caption, bool isAway) =>
        text.Append(Manage.Utility.GetStringFormat(isAway ? awayLineText : homeLineText, Manage.Utility.GetString(caption))).Append('\n');

    void AppendRecords<T>(StringBuilder text, List<T> records, Action<T> write)
    {
        for (int number = 1; number <= records.Count; number++)
        {
            write(records[number - 1]);
            text.Append(number < records.Count && number % lineRecCount == 1 ? " / " : "\n");
        }
    }
}
