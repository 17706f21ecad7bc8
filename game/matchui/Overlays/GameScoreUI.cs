/*
 * Shows both scores on entry to the Score state and hides them on exit. SetSide fills each team's
 * part first and then colours it, marking the batting team by its score and the user's own team by
 * its name.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The new score, after runs have come in.</summary>
public sealed class GameScoreUI : StatePanel
{
    const int topText = 9000013,
        bottomText = 9000014;

    const int highestScore = 999,
        battingColor = 1,
        userColor = 16,
        quietColor = 8;

    public TeamUI away = null!,
        home = null!;
    public Text label_Inning = null!;

    /// <summary>
    /// The higher score decides: at 999 the panel still appears, at 1000 for either team it stays
    /// hidden.
    /// </summary>
    protected override bool IsShownIn(GameStateType state) =>
        state == GameStateType.Score && Math.Max(gameInfo.awayScore, gameInfo.homeScore) <= highestScore;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (!isActive)
            return;
        UIUtil.SetText(label_Inning, isTop ? topText : bottomText, gameInfo.inning);
        SetSide(away, gameMgr.awayTeam);
        SetSide(home, gameMgr.homeTeam);
    }

    static void SetSide(TeamUI side, Team team)
    {
        side.Apply(team);
        UIUtil.SetColor(side.label_Score, team == attackTeam ? battingColor : quietColor);
        UIUtil.SetColor(side.label_UserName, team.isMyTeam ? userColor : quietColor);
    }

    public override void OnExit(GameStateType state) => SetActive(false);
}
