namespace Match.UI;

/// <summary>A line of commentary while the match waits.</summary>
public sealed class GameBottomUI : StatePanel
{
    const int waitText = 9000001,
        returnText = 112000050;

    public Text label_Main = null!;

    void SetMainText(int stringID) => UIUtil.SetText(label_Main, stringID);

    protected override bool IsShownIn(GameStateType state) => state == GameStateType.Wait;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (isActive)
            SetMainText(Instance.dataMgr is { gameLoader.isContinue: true } ? returnText : waitText);
    }
}
