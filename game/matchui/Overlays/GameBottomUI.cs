/*
 * Shows one of two waiting messages, chosen as the match enters the Wait or Reconnect state.
 */
namespace Match.UI;

/// <summary>A line that says what the match waits for.</summary>
public sealed class GameBottomUI : StatePanel
{
    const int waitText = 9000001,
        returnText = 112000050;

    public Text label_Main = null!;

    void SetMainText(int stringID) => UIUtil.SetText(label_Main, stringID);

    protected override bool IsShownIn(GameStateType state) => state is GameStateType.Wait or GameStateType.Reconnect;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (!isActive)
            return;
        // A Wait counts as a return too when the loader continues a game; without a data manager
        // the plain waiting text is used.
        bool comesBack = state == GameStateType.Reconnect || Instance.dataMgr is { gameLoader.isContinue: true };
        SetMainText(comesBack ? returnText : waitText);
    }
}
