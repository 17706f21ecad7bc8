/*
 * Fills the page after a match, either from a game against another user or from a season game.
 * Each public Apply clears isValid, checks its data and sets titles and user boxes, then leaves
 * the rest to Fill, which sets isValid at its end. SetSeries may follow to replace some of those
 * texts. In teamInfo and pitcher the away side is at 0 and the home side at 1. Clicks go to
 * callbacks that the owner sets.
 */
using Match;
using Tarq.UI;

/// <summary>The page after a match: score, line score, both teams with their deciding pitchers and their best plays.</summary>
public sealed class MatchResultUI : UIBase
{
    const int victoryText = 1100035,
        defeatText = 1100036,
        resultText = 1700007,
        friendlyGameText = 1700008,
        leaguePlayText = 1700009,
        rankedText = 1700010,
        tieText = 9000012,
        totalsText = 115141004;

    public sealed class GameTitle
    {
        public Text? label_MainTitle,
            label_SubTitle;
    }

    public sealed class ResultScore
    {
        public UILabel? label_AwayScore,
            label_HomeScore,
            label_WinLose;

        public void Apply(GameResult result, bool isUserHome)
        {
            // The margin as the user sees it: above zero is a win, below zero a defeat, and zero a
            // tie. If the home team isn't the user's, the away margin is taken.
            int lead = isUserHome ? result.homeDeltaScore : result.awayDeltaScore;
            // The organ that greets a win in the park isn't heard after a simulated game.
            if (lead > 0)
                AppSound.PlayUISound(UIEffectSound.LevelUp);
            // Each score is colored by its own team's margin and the verdict by the user's. In a
            // tie neither margin is above zero, so all three labels get color unit 1, the same as
            // for a defeat.
            Set(label_AwayScore, result.awayScore.ToString(), result.awayDeltaScore > 0);
            Set(label_HomeScore, result.homeScore.ToString(), result.homeDeltaScore > 0);
            Set(
                label_WinLose,
                Manage.Utility.GetString(
                    lead > 0 ? victoryText
                    : lead < 0 ? defeatText
                    : tieText
                ),
                lead > 0
            );
        }

        static void Set(UILabel? label, string text, bool hasWon)
        {
            UIUtil.SetText(label, text);
            ColorUnitUtility.SetColorUnit(label, hasWon ? 0 : 1);
        }
    }

    static readonly UIResc uiResc = new("UIs/MatchResult", "MatchResultUI");

    public GameTitle title = new();
    public ResultScore resultScore = new();

    /// <summary>The visitors first.</summary>
    public List<MatchResultTeamUI> teamInfo = [];
    public List<WinLosePitcher> pitcher = [];

    /// <summary>What the players' season totals count, where that is in doubt.</summary>
    public Text label_Totals = null!;
    public ResultScoreBoard scoreBoard = null!;
    public MatchRecordGameInfoUI matchRecordUI = null!;
    public Action<bool>? onClickOtherResult;
    public Action? onClickDetailRecord,
        onClickNext;
    public bool isPS;

    /// <summary>The page has been filled.</summary>
    public bool isValid { get; private set; }

    public static MatchResultUI? Load(GameObject? parents) => parents == null ? null : MakeUI<MatchResultUI>(parents, uiResc);

    public override void Init() => scoreBoard.Init();

    /// <summary>A game against another user.</summary>
    public bool Apply(DataManager dataMgr)
    {
        // Cleared before the checks, so that after an early return the page doesn't pass for
        // filled with what an earlier match left on it.
        isValid = false;
        if (dataMgr is not { awayTeam: { } away, homeTeam: { } home })
            return false;
        string subTitle = dataMgr.gameMode switch
        {
            GameMode.NetworkMatch_Action => Manage.Utility.GetStringFormat(rankedText, VersusManager.Inst.action.actionInfo.season),
            GameMode.NetworkMatch_Simul => Manage.Utility.GetStringFormat(leaguePlayText, VersusManager.Inst.simul.simulInfo.season),
            GameMode.ExerciseMatch => Manage.Utility.GetString(friendlyGameText),
            _ => "",
        };
        // A mode without a subtitle gets no main title either.
        SetTitle(subTitle == "" ? "" : Manage.Utility.GetString(resultText), subTitle);
        teamInfo[0].SetUser(away);
        teamInfo[1].SetUser(home);
        return Fill(dataMgr.gameResult, away, home, isAllStar: false, isPutSeason: false);
    }

    /// <summary>The user's season game.</summary>
    public bool Apply(Season.MatchPlay? userMatch, string _title, string _subTitle)
    {
        isValid = false;
        if (userMatch?.matchResult is not { } result)
        {
            Season.Log.Break("!!!--ERROR--!!! [SEASON] match(a) result view.");
            return false;
        }
        SetSeasonUI();
        if (userMatch is not { awayTeam: { } away, homeTeam: { } home })
        {
            Season.Log.Break("!!!--ERROR--!!! [SEASON] match(b) result view.");
            return false;
        }
        SetTitle(_title, _subTitle);
        // Only a regular season game puts in the season figures; an all-star game leaves them out.
        return Fill(result, away, home, userMatch.isAllStar, !userMatch.isAllStar);
    }

    /// <summary>How the series stands after this game. What its last win means takes the place of the verdict.</summary>
    public void SetSeries(string score, string? announcement)
    {
        // Has to run after Apply, whose SetTitle writes this same label and empties label_Totals.
        UIUtil.SetText(title.label_SubTitle, score);
        UIUtil.SetText(label_Totals, totalsText);
        // Without an announcement the verdict written by Fill stays, and there are no cheers.
        if (announcement == null)
            return;
        UIUtil.SetText(resultScore.label_WinLose, announcement);
        AppSound.PlayUISound(UIEffectSound.CrowdCheers);
    }

    void SetTitle(string main, string sub)
    {
        UIUtil.SetText(title.label_MainTitle, main);
        UIUtil.SetText(title.label_SubTitle, sub);
        UIUtil.SetText(label_Totals, "");
    }

    /// <summary>
    /// Needs two entries each in teamInfo and pitcher, as it indexes them without a check.
    /// </summary>
    bool Fill(GameResult result, TeamInfo away, TeamInfo home, bool isAllStar, bool isPutSeason)
    {
        resultScore.Apply(result, home.isUserTeam);
        // A result without a line score gets a new, empty scoreboard instead of null.
        scoreBoard.Apply(away.teamTID, home.teamTID, result.gameScore ?? new());
        scoreBoard.MarkUser(UserSide(away, home));
        teamInfo[0].Apply(away, isAllStar);
        teamInfo[1].Apply(home, isAllStar);
        // Each pitcher is looked up in his own team and gets that team's margin, which differs
        // between winner and loser.
        pitcher[0].Apply(away.FindPlayer(result.awayPitcherTID), result.awayDeltaScore);
        pitcher[1].Apply(home.FindPlayer(result.homePitcherTID), result.homeDeltaScore);
        matchRecordUI.Apply(result, UserSide(away, home), away.seasonRecords, home.seasonRecords, isPutSeason);
        // Comes last, so that an exception in one of the steps above leaves the page invalid.
        OnValid();
        return true;
    }

    /// <summary>
    /// The home side is tested first and wins if both teams count as the user's. Max means that
    /// neither does. MatchRecordPopupUI uses this too, to choose the side it lists first.
    /// </summary>
    public static FieldType UserSide(TeamInfo away, TeamInfo home) =>
        home.isUserTeam ? FieldType.Home
        : away.isUserTeam ? FieldType.Away
        : FieldType.Max;

    /// <summary>A season game has no other user.</summary>
    void SetSeasonUI() => teamInfo.ForEach(box => box.SetUser(null));

    void OnValid() => isValid = true;

    public void OnClickDetailRecord() => onClickDetailRecord?.Invoke();

    public void OnClickNext() => onClickNext?.Invoke();

    // Nothing in the game uses this.
    public void OnClickOtherResult() => onClickOtherResult?.Invoke(isPS);
}
