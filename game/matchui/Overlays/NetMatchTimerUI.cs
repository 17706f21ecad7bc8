using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The seconds left for a decision in a live match.</summary>
public sealed class NetMatchTimerUI : StatePanel
{
    public Text label_Time = null!;

    public static int Seconds(float remaining) => (int)MathF.Max(0, remaining) + 1;

    protected override bool IsShownIn(GameStateType state) =>
        state is GameStateType.PlayerCompare or GameStateType.Ready2Hit or GameStateType.Pause
        && gameMgr.curModuleType == PlayModuleType.NetPlay;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (isActive)
            OnUpdate(state);
    }

    public override void OnUpdate(GameStateType state)
    {
        float remaining = state switch
        {
            GameStateType.PlayerCompare => gameInfo.playerStatusTime,
            GameStateType.Ready2Hit => gameInfo.pitchAndStealTime,
            _ => gameInfo.changePlayerTime,
        };
        SetNumber(label_Time, Seconds(remaining));
        if (state == GameStateType.Ready2Hit && gameInfo.isPitchStart)
            SetActive(false);
    }
}
