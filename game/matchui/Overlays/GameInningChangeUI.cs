/*
 * Builds the panel on entry to ChangeInning or GameEnd and leaves it untouched in ChangeInningEnd.
 * SetScore fills both teams and the line score in either case; then SetNextHalf announces the
 * coming batters, or SetResult judges the game from the user's side and passes a win on to
 * NextGameUI. SetResult has to follow SetScore, as it recolours the score labels and hides the
 * attack marks of teams applied there.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The score between two half-innings, with who bats next; after the last one the result and the next game.</summary>
public sealed class GameInningChangeUI : StatePanel
{
    const int finalText = 9000009,
        battersInOrder = 9,
        lightColor = 11,
        leadColor = 18,
        lossColor = 13,
        middleOfText = 9000002,
        endOfText = 9000003,
        dueUpInTopText = 9000004,
        dueUpInBottomText = 9000005,
        victoryText = 9000010,
        defeatText = 9000011,
        tieText = 9000012;

    public TeamUI away = null!,
        home = null!;
    public List<TeamLineUI> records = [];
    public Text label_Inning = null!,
        label_OverTitle = null!,
        label_StartTitle = null!,
        label_Result = null!;
    public Image sprite_Result = null!;
    public GameObject group_Result = null!,
        group_InningStart = null!;
    public List<NextBatterUI> list_AttackLineUpUIs = [];
    public NextGameUI group_NextGameInfo = null!;

    /// <summary>In a live match both users wait for each other in <c>ChangeInningEnd</c>; the score stands until then.</summary>
    protected override bool IsShownIn(GameStateType state) =>
        state is GameStateType.ChangeInning or GameStateType.ChangeInningEnd or GameStateType.GameEnd;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        // The next half-inning has begun by then, and the panel tells of the last one.
        if (!isActive || state == GameStateType.ChangeInningEnd)
            return;
        bool isEnd = state == GameStateType.GameEnd;
        UIUtil.SetActive(group_InningStart, !isEnd);
        UIUtil.SetActive(group_Result, isEnd);
        UIUtil.SetActive(group_NextGameInfo, isEnd);
        // After the deciding half-inning the state is still ChangeInning, but IsGameEnd already
        // gives the title its final wording.
        SetScore(isEnd || gameInfo.IsGameEnd());
        if (isEnd)
            SetResult();
        else
            SetNextHalf();
    }

    void SetScore(bool isOver)
    {
        int inning = gameInfo.inning;
        away.Apply(gameMgr.awayTeam);
        home.Apply(gameMgr.homeTeam);
        // Row 0 belongs to the away team and row 1 to the home team, so the list needs at least
        // these two entries.
        records[0].Apply(gameMgr.awayTeam);
        records[1].Apply(gameMgr.homeTeam);
        UIUtil.SetActive(label_Inning, !isOver);
        UIUtil.SetText(label_Inning, MatchUtility.GetMiddleOfInningString());
        UIUtil.SetText(
            label_OverTitle,
            isOver ? finalText
                : isTop ? middleOfText
                : endOfText,
            MatchUtility.GetInningString(inning)
        );
    }

    void SetNextHalf()
    {
        // isTop still describes the half just finished: after the top of the 3rd comes the bottom
        // of the 3rd, after the bottom of the 3rd the top of the 4th.
        UIUtil.SetText(
            label_StartTitle,
            isTop ? dueUpInBottomText : dueUpInTopText,
            MatchUtility.GetInningString(isTop ? gameInfo.inning : gameInfo.inning + 1)
        );
        // The defending team bats next. Its order wraps after nine: from index 7, three widgets
        // get batters 7, 8 and 0.
        for (int i = 0; i < list_AttackLineUpUIs.Count; i++)
            list_AttackLineUpUIs[i].Apply(defenseTeam.batters[(defenseTeam.curBattingOrder + i) % battersInOrder]);
    }

    void SetResult()
    {
        // Positive when the away team leads. At 3 to 5 it is -2, so a home user has a lead of 2
        // and sees a victory, while the home score gets the lead colour. In a tie both scores stay
        // light.
        int awayLead = gameInfo.awayScore - gameInfo.homeScore;
        int lead = gameMgr.myTeam == gameMgr.awayTeam ? awayLead : -awayLead;
        var (text, color, ground) = lead switch
        {
            > 0 => (victoryText, 38, 14),
            < 0 => (defeatText, lossColor, lossColor),
            _ => (tieText, lightColor, lightColor),
        };
        UIUtil.SetColor(UIUtil.SetText(label_Result, text), color);
        UIUtil.SetColor(sprite_Result, ground);
        UIUtil.SetColor(away.label_Score, awayLead > 0 ? leadColor : lightColor);
        UIUtil.SetColor(home.label_Score, awayLead < 0 ? leadColor : lightColor);
        UIUtil.SetActive(away.go_Attack, false);
        UIUtil.SetActive(home.go_Attack, false);
        // Only a positive lead counts as a win; a tie is passed on as false.
        group_NextGameInfo.Apply(lead > 0);
    }
}
