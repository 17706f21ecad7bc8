/*
 * Presents a player as he enters, with team, card, number, match title and four lines of season
 * record. Introduced picks the player from the state, and the same choice decides whether the
 * panel shows at all. OnEnter then fills everything in one go, taking the pitcher's or the
 * batter's version of the position, the record and the lines. Title reads the kind of match from
 * the data manager.
 */
using Season;
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Introduces a pitcher or a batter with his season so far.</summary>
public sealed class GameAdmissionUI : StatePanel
{
    const int gamesText = 9000052,
        earnedRunAverageText = 9000053,
        inningsText = 9000054,
        averageText = 9000055,
        homeRunsText = 9000056,
        runsBattedInText = 9000057,
        onBaseText = 9000058,
        regularSeasonText = 9003000,
        postseasonText = 9003001,
        rankedText = 9003002,
        allStarGameText = 9003003,
        friendlyGameText = 9003004,
        winsAndLossesText = 112000002;

    public Unit.UnitTeamUI unit_Team = null!;
    public GameObject go_MyTeam = null!;
    public PlayerCard_Small card = null!;
    public Text label_Name = null!,
        label_Position = null!,
        label_BackNumber = null!,
        label_Title = null!,
        label_Today = null!;
    public List<Text> list_records = [];

    protected override bool IsShownIn(GameStateType state) => Introduced(state) != null;

    /// <summary>
    /// Null keeps the panel hidden, both in other states and when the state has no player to
    /// present.
    /// </summary>
    static Player? Introduced(GameStateType state) =>
        state switch
        {
            GameStateType.PitcherAdmission => pitcher,
            GameStateType.BatterAdmission => batter,
            GameStateType.ChangePlayer => gameMgr.gameAct.change.newcomer,
            _ => null,
        };

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        // Checked again because SetActive gives back no player, and the panel may stay inactive.
        if (!isActive || Introduced(state) is not { } player)
            return;
        // Compared with the current pitcher rather than judged by state, since the newcomer of a
        // ChangePlayer may be of either kind.
        bool isPitcher = player == pitcher;
        var team = player.isHomeTeam ? gameMgr.homeTeam : gameMgr.awayTeam;
        unit_Team.Apply(team.teamInfo.teamTID);
        UIUtil.SetActive(go_MyTeam, team.isMyTeam);
        card.SetPlayer(player);
        UIUtil.SetText(label_Name, player.name);
        UIUtil.SetText(label_Position, Manage.Utility.GetPositionNameENG(isPitcher ? player.pitcherPos : player.batterPos));
        SetNumber(label_BackNumber, player.playerBase.playerData?.backNO ?? 0);
        // Title gives 0 for a match without a name, and the label is then blanked so that no
        // earlier title remains.
        UIUtil.SetText(label_Title, Title() is > 0 and int title ? Manage.Utility.GetString(title) : "");
        var record = SeasonRecord(team, player.cardTID, isPitcher ? RecordType.Pitcher : RecordType.Batter);
        // A player without a season record gets a new, empty one, so the lines are written all the
        // same.
        string[] recordStrings = isPitcher ? Lines(record as PitcherRecord ?? new()) : Lines(record as BatterRecord ?? new());
        // Zip stops at the shorter side: with three labels the fourth line is dropped.
        foreach (var (label, line) in list_records.Zip(recordStrings))
            UIUtil.SetText(label, line);
        // Only batters have a line for today; for a pitcher it is blanked.
        UIUtil.SetText(label_Today, isPitcher ? "" : BatterToday(player));
    }

    /// <summary>
    /// The first match wins, so in a season an all-star game is named as such whatever its series
    /// type. A season series outside the listed ones yields 0.
    /// </summary>
    static int Title() =>
        Instance.dataMgr! switch
        {
            { gameMode: GameMode.NetworkMatch_Action } => rankedText,
            { gameMode: GameMode.ExerciseMatch } => friendlyGameText,
            { gameMode: GameMode.Season, isAllStar: true } => allStarGameText,
            { gameMode: GameMode.Season, seriesType: Series.PennantRace } => regularSeasonText,
            { gameMode: GameMode.Season, seriesType: >= Series.PostSeason_C and <= Series.PostSeason_S } => postseasonText,
            _ => 0,
        };

    static string Line(int stringID, params object[] values) => Manage.Utility.GetStringFormat(stringID, values);

    /// <summary>
    /// The order here is the order of the labels in list_records, and both versions return four
    /// lines to fit the same labels.
    /// </summary>
    static string[] Lines(PitcherRecord record) =>
        [
            Line(gamesText, record.GetRecord(PitcherRecord.Type.Game)),
            Line(winsAndLossesText, record.GetRecord(PitcherRecord.Type.Win), record.GetRecord(PitcherRecord.Type.Lose)),
            Line(earnedRunAverageText, RecordCalc.FigureString(record.ERA)),
            Line(inningsText, record.InningString),
        ];

    static string[] Lines(BatterRecord record) =>
        [
            Line(averageText, RecordCalc.AverageString(record.AVG)),
            Line(homeRunsText, record.GetRecord(BatterRecord.Type.Homerun)),
            Line(runsBattedInText, record.GetRecord(BatterRecord.Type.RBI)),
            Line(onBaseText, RecordCalc.AverageString(record.OBP)),
        ];
}
