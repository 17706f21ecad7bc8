/*
 * Fills the two team lines, the inning headings and the situation from the running match.
 * Visibility follows one flag, which OnClickDetail sets before it refills the board; after that,
 * entering Score or Ready2Hit refills it while it is open.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The line score of a simulated match, while its details are open.</summary>
public sealed class SimulDetailBoardUI : StatePanel
{
    public TeamLineUI away = null!,
        home = null!;
    public SituationUI situation = null!;
    public List<Text> innings = [];

    bool isDetialOn;

    protected override bool IsShownIn(GameStateType state) => isDetialOn;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (isActive && state is GameStateType.Score or GameStateType.Ready2Hit)
            Apply();
    }

    public void OnClickDetail(bool isOn)
    {
        SetActive(isDetialOn = isOn);
        Apply();
    }

    void Apply()
    {
        int last = gameInfo.inning;
        LineColumns.Share(TeamLineUI.inningsWidth, LineColumns.Count(last), innings.Select(static head => head.gameObject));
        // The headings count on from LineColumns.First(last): if that is 4, they read 4, 5, 6 and
        // so on.
        for (int i = 0; i < innings.Count; i++)
            SetNumber(innings[i], LineColumns.First(last) + i);
        away.Apply(gameMgr.awayTeam);
        home.Apply(gameMgr.homeTeam);
        situation.Apply();
    }
}
