/*
 * Sets the key records of both teams side by side, away on the left and home on the right. For
 * each side GetMatchTeamRecord creates a TeamSummary, lets it append its sections in a fixed order
 * and hands them to that side's list. Each Append method pairs a search in Util with a writer, and
 * they all end in AppendRecords, which turns the records found into lines under a caption.
 */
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
        doubleText = 1111002,
        tripleText = 1111003,
        homeRunText = 1111004,
        stolenBaseText = 1111010;

    /// <summary>
    /// The order here is the order in which the batters' sections are added, after those of the
    /// pitchers.
    /// </summary>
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

    public void Apply(GameResult gameResult, FieldType myFieldType, List<IRecord>? awaySeason, List<IRecord>? homeSeason, bool isPutSeason)
    {
        // FieldType.Max, which stands for a game without a team of the user, matches neither test
        // and leaves both marks off.
        UIUtil.SetActive(sprite_AwayMyTeam, myFieldType == FieldType.Away);
        UIUtil.SetActive(sprite_HomeMyTeam, myFieldType == FieldType.Home);
        UIUtil.SetText(label_L_TeamName, Manage.Utility.GetTeamNameString(gameResult.awayTeamRecord?.teamTID ?? 0, false));
        UIUtil.SetText(label_R_TeamName, Manage.Utility.GetTeamNameString(gameResult.homeTeamRecord?.teamTID ?? 0, false));
        list_L_MatchRecord.Apply(GetMatchTeamRecord(gameResult, awaySeason, true, isPutSeason));
        list_R_MatchRecord.Apply(GetMatchTeamRecord(gameResult, homeSeason, false, isPutSeason));
    }

    static List<SummarySection> GetMatchTeamRecord(GameResult result, List<IRecord>? season, bool isAway, bool isPutSeason)
    {
        // A side without a record yields an empty list, so its SummaryListUI is still applied,
        // with no sections.
        if ((isAway ? result.awayTeamRecord : result.homeTeamRecord) is not { } team)
            return [];
        var summary = new TeamSummary(team, season, isPutSeason);
        summary.AppendWinPitcherRec();
        summary.AppendLosePitcherRec();
        summary.AppendHoldPitchersRec();
        summary.AppendSavePitcherRec();
        summary.AppendPSOutPitchersRec();
        foreach (var (type, caption) in batterSections)
            summary.AppendBatterRec(type, caption);
        return summary.sections;
    }

    /// <summary>Collects the sections of one team. What nobody has done gets none.</summary>
    sealed class TeamSummary(TeamRecord team, List<IRecord>? season, bool isPutSeason)
    {
        public readonly List<SummarySection> sections = [];

        /// <summary>
        /// The search gives a single record, which Only wraps in a list, so that it can take the
        /// same path as the holds and strikeouts, where several pitchers may appear.
        /// </summary>
        public void AppendWinPitcherRec() =>
            AppendPitcherRec(winText, Only(Util.GetWinPitcherRec(team, season)), Util.AppendMainPitcherRecordEx);

        public void AppendLosePitcherRec() =>
            AppendPitcherRec(lossText, Only(Util.GetLosePitcherRec(team, season)), Util.AppendMainPitcherRecordEx);

        public void AppendHoldPitchersRec() =>
            AppendPitcherRec(holdText, Util.GetHoldPitchersRec(team, season), Util.AppendHoldPitcherRecordEx);

        public void AppendSavePitcherRec() =>
            AppendPitcherRec(saveText, Only(Util.GetSavePitcherRec(team, season)), Util.AppendSavePitcherRecordEx);

        public void AppendPSOutPitchersRec() =>
            AppendPitcherRec(strikeoutsText, Util.GetPSOutPitchersRec(team, season), Util.AppendPStrikeOutsRecordEx);

        /// <summary>
        /// The batters' writer takes more arguments than those of the pitchers. The lambda supplies
        /// the type and isPutSeason itself, which reduces it to the form that AppendRecords
        /// expects, and reads the figure from mRec by the same type as the search.
        /// </summary>
        public void AppendBatterRec(BatterRecord.Type type, int caption) =>
            AppendRecords(
                caption,
                Util.GetBatterRec(type, team, season),
                (text, record) => Util.AppendBatterRecordEx(text, type, record.mRec, record.mRec.GetRecord(type), record.sRec, isPutSeason)
            );

        /// <summary>
        /// Null stays null instead of becoming a list with a null in it, since AppendRecords knows
        /// by the null that there is no section to add.
        /// </summary>
        static List<Util.PRec>? Only(Util.PRec? record) => record == null ? null : [record];

        /// <summary>
        /// The pitchers' writers share one signature, so this one adapter serves them all.
        /// </summary>
        void AppendPitcherRec(int caption, List<Util.PRec>? records, Action<StringBuilder, PitcherRecord, PitcherRecord?, bool> write) =>
            AppendRecords(caption, records, (text, record) => write(text, record.mRec, record.sRec, isPutSeason));

        void AppendRecords<T>(int caption, List<T>? records, Action<StringBuilder, T> write)
        {
            // Null leaves out the caption as well. An empty list would still add a section, with a
            // caption and no lines.
            if (records != null)
                sections.Add(new(Manage.Utility.GetString(caption), records.ConvertAll(Write)));

            string Write(T record)
            {
                // Each record gets a builder of its own, which keeps one player's text out of the
                // next line.
                var text = new StringBuilder();
                write(text, record);
                return text.ToString();
            }
        }
    }
}
