/*
 * Gathers the panels of a simulated match from numbered slots and joins them up. Init sets up the
 * slots, finds each panel, and calls Wire once the shared fields are filled. A click on the detail
 * view comes back through OnClickDetial, which passes the new state on to the menu, information,
 * board and turn result panels.
 */
namespace Match.UI;

/// <summary>The display of a simulated match.</summary>
public sealed class SimulPlayUI : PlayGroupUI
{
    /// <summary>
    /// The values are slot indexes: Menu is 0 and Option 7, so Max is the slot count, 8.
    /// </summary>
    enum SimulPlayUIs
    {
        Menu,
        Information,
        TurnResult,
        Board,
        Pause,
        Detail,
        Score,
        Option,
        Max,
    }

    SimulDetailBoardUI boardUI = null!;

    protected override bool canPause => true;

    public override void Init()
    {
        InitSlots((int)SimulPlayUIs.Max);
        menuUI = Find<GameMenuUI>((int)SimulPlayUIs.Menu);
        informationUI = Find<GameInformationUI>((int)SimulPlayUIs.Information);
        turnResultUI = Find<TurnResultUI>((int)SimulPlayUIs.TurnResult);
        boardUI = Find<SimulDetailBoardUI>((int)SimulPlayUIs.Board);
        pauseUI = Find<GamePauseUI>((int)SimulPlayUIs.Pause);
        Find<SimulDetailViewUI>((int)SimulPlayUIs.Detail).onClickDetial = OnClickDetial;
        Find<SimulScoreUI>((int)SimulPlayUIs.Score);
        optionUI = Find<GameOptionUI>((int)SimulPlayUIs.Option);
        Wire();
    }

    void OnClickDetial(bool isOn)
    {
        menuUI.OnClickDetial(isOn);
        informationUI.OnClickDetail(isOn);
        boardUI.OnClickDetail(isOn);
        turnResultUI.OnClickDetail(isOn);
    }
}
