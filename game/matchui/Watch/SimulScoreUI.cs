/*
 * Shows both teams' scores for a second when Score is entered, with the batting side's number in a
 * colour of its own. OnEnter fills the panel and starts the timer; OnUpdate hides it once the
 * timer has run out.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Flashes the new score of a simulated match.</summary>
public sealed class SimulScoreUI : StatePanel
{
    const float shownSeconds = 1;
    const int battingColor = 18,
        fieldingColor = 11;

    public TeamUI away = null!,
        home = null!;

    ExpireTimer timer;

    /// <summary>
    /// Being active counts too, so that entering another state does not cut the second short.
    /// </summary>
    protected override bool IsShownIn(GameStateType state) => isActive || state == GameStateType.Score;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (state != GameStateType.Score)
            return;
        away.Apply(gameMgr.awayTeam);
        home.Apply(gameMgr.homeTeam);
        UIUtil.SetColor(away.label_Score, isTop ? battingColor : fieldingColor);
        UIUtil.SetColor(home.label_Score, isTop ? fieldingColor : battingColor);
        timer.Active(shownSeconds);
    }

    public override void OnUpdate(GameStateType state) => SetActive(!timer.isExpire);
}
