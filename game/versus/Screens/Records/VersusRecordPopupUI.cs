namespace Versus;

/// <summary>The season's statistics of either mode: the team's, its batters' and its pitchers'.</summary>
public sealed class VersusRecordPopupUI : PopupUI
{
    const int teamTab = 1,
        batterTab = 2,
        pitcherTab = 3;

    public Unit.UnitTabUI unitTabUI = null!;
    public VersusRecordTeamUI teamUI = null!;
    public VersusRecordBatterUI batterUI = null!;
    public VersusRecordPitcherUI pitcherUI = null!;

    protected override int titleTID => 2001400;

    public override void Init()
    {
        base.Init();
        batterUI.Init();
        pitcherUI.Init();
        SetStatic();
    }

    void SetStatic()
    {
        unitTabUI.SetTab(0, teamTab, 2001401);
        unitTabUI.SetTab(1, batterTab, 2001402);
        unitTabUI.SetTab(2, pitcherTab, 2001403);
    }

    public void Apply(bool isAction)
    {
        uiFrame.SetTitle(isAction ? 2001424 : 2001400);
        unitTabUI.SelectTab(teamTab);
        teamUI.Apply(isAction);
        batterUI.Apply(isAction);
        pitcherUI.Apply(isAction);
    }

    public override void OnClose()
    {
        teamUI.ClearList();
        base.OnClose();
    }
}
