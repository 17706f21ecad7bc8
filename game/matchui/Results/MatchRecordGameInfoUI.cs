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
        UIUtil.SetActive(sprite_AwayMyTeam, myFieldType == FieldType.Away);
        UIUtil.SetActive(sprite_HomeMyTeam, myFieldType == FieldType.Home);
        UIUtil.SetText(label_L_TeamName, Manage.Utility.GetTeamNameString(gameResult.awayTeamRecord?.teamTID ?? 0, false));
        UIUtil.SetText(label_R_TeamName, Manage.Utility.GetTeamNameString(gameResult.homeTeamRecord?.teamTID ?? 0, false));
        list_L_MatchRecord.Apply(GetMatchTeamRecord(gameResult, awaySeason, true, isPutSeason));
        list_R_MatchRecord.Apply(GetMatchTeamRecord(gameResult, homeSeason, false, isPutSeason));
    }

    static List<SummarySection> GetMatchTeamRecord(GameResult result, List<IRecord>? season, bool isAway, bool isPutSeason)
    {
        List<SummarySection> sections = [];
        if ((isAway ? result.awayTeamRecord : result.homeTeamRecord) is not { } team)
            return sections;
        void Pitchers(int caption, List<Util.PRec>? records, Action<StringBuilder, PitcherRecord, PitcherRecord?, bool> write) =>
            Add(caption, records, (text, record) => write(text, record.mRec, record.sRec, isPutSeason));
        static List<Util.PRec>? Only(Util.PRec? record) => record == null ? null : [record];

        Pitchers(winText, Only(Util.GetWinPitcherRec(team, season)), Util.AppendMainPitcherRecordEx);
        Pitchers(lossText, Only(Util.GetLosePitcherRec(team, season)), Util.AppendMainPitcherRecordEx);
        Pitchers(holdText, Util.GetHoldPitchersRec(team, season), Util.AppendHoldPitcherRecordEx);
        Pitchers(saveText, Only(Util.GetSavePitcherRec(team, season)), Util.AppendSavePitcherRecordEx);
        foreach (var (type, caption) in batterSections)
            Add(
                caption,
                Util.GetBatterRec(type, team, season),
                (text, record) => Util.AppendBatterRecordEx(text, type, record.mRec, record.mRec.GetRecord(type), record.sRec, isPutSeason)
            );
        Pitchers(strikeoutsText, Util.GetPSOutPitchersRec(team, season), Util.AppendPStrikeOutsRecordEx);
        return sections;

        void Add<T>(int caption, List<T>? records, Action<StringBuilder, T> write)
        {
            if (records == null)
                return;
            sections.Add(new(Manage.Utility.GetString(caption), records.ConvertAll(Write)));

            string Write(T record)
            {
                var text = new StringBuilder();
                write(text, record);
                return text.ToString();
            }
        }
    }
}
