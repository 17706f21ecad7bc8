using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The line score of a simulated match, while its details are open.</summary>
public sealed class SimulDetailBoardUI : StatePanel
{
    public TeamLineUI away = null!,
        home = null!;
    public SituationUI situation = null!;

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
        away.Apply(gameMgr.awayTeam);
        home.Apply(gameMgr.homeTeam);
        situation.Apply();
    }
}
