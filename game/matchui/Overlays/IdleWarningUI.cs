using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Asks a user who has done nothing for a while in a live match whether he is still there, before the computer plays for him.</summary>
public sealed class IdleWarningUI : StatePanel
{
    const int takeOverText = 112000044;
    const float warningSeconds = 10;

    /// <summary>The user is asked now. No other clock is shown meanwhile: a decision has more time left than this.</summary>
    public static bool isDue => gameInfo.takeOverTime < warningSeconds;

    public GameObject go_Box = null!;
    public Text label_Seconds = null!;

    protected override bool IsShownIn(GameStateType state) =>
        gameMgr.isNetworkGame && state is GameStateType.Ready2Hit or GameStateType.ThrowRelease;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        OnUpdate(state);
    }

    public override void OnUpdate(GameStateType state)
    {
        if (!isActive)
            return;
        UIUtil.SetActive(go_Box, isDue);
        UIUtil.SetText(label_Seconds, takeOverText, (int)MathF.Max(0, gameInfo.takeOverTime) + 1);
    }
}
