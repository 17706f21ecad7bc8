/*
 * Runs the pause popup, from which the user resumes, leaves the game or moves on to another popup.
 * The buttons depend on the kind of game and on its state, so they are set when the popup opens
 * and again at state changes while it is open. The other popups are reached through callbacks that
 * the owning group assigns, and the pause hides itself before it calls one.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The pause: substitute, change options, give up or go on.</summary>
public sealed class GamePauseUI : PopupUI, IGameStateUI
{
    const int pauseCountText = 9002021;

    public Button playerChange = null!,
        matchOption = null!;
    public GameObject go_PauseCount = null!;
    public Text label_PauseCount = null!;
    public Action? onPlayerChange,
        onSoundOption,
        onMatchOption,
        onPauseClose;

    protected override int titleTID => 9002022;

    public override void Init()
    {
        base.Init();
        gameInterface.AttachDelegate("OnPauseClose", OnPauseClose);
    }

    /// <summary>
    /// Undoes the AttachDelegate of Init, by the same name. The interface may be gone by now, hence
    /// the null check.
    /// </summary>
    public override void Clear() => Instance.gameInterface?.DelDelegate("OnPauseClose");

    public override void SetActive(bool value)
    {
        base.SetActive(value);
        if (value)
            Apply(gameState);
    }

    void Apply(GameStateType state)
    {
        // The pattern covers both states, so isManualGame is required in either: a manual game in
        // Ready2Hit passes, a simulated one in Pause does not.
        playerChange.interactable = gameMgr.isManualGame && state is GameStateType.Ready2Hit or GameStateType.Pause;
        matchOption.interactable = !gameMgr.isSimulationGame;
        UIUtil.SetActive(go_PauseCount, gameMgr.isNetworkGame);
        UIUtil.SetText(label_PauseCount, pauseCountText, gameMgr.myTeam.pauseCount, GameMenuUI.pauseLimit);
    }

    /// <summary>
    /// Hides the popup in the states that leave no room for a pause. In the others an open popup
    /// stays and its buttons follow the new state; a hidden one is not opened here.
    /// </summary>
    public void OnEnter(GameStateType state)
    {
        if (state is GameStateType.None or GameStateType.StartWait or GameStateType.Wait or GameStateType.ChangePlayer)
            SetActive(false);
        else if (isActive)
            Apply(state);
    }

    public void OnUpdate(GameStateType state) { }

    public void OnExit(GameStateType state) { }

    public void OnPlayerChange()
    {
        if (gameMgr.isManualGame)
            GiveWayTo(onPlayerChange);
    }

    public void OnMatchOption() => GiveWayTo(onMatchOption);

    public void OnSoundOption() => GiveWayTo(onSoundOption);

    /// <summary>
    /// Without a handler nothing happens, so the user is not left with no popup over a paused
    /// match.
    /// </summary>
    void GiveWayTo(Action? popup)
    {
        if (popup == null)
            return;
        SetActive(false);
        popup();
    }

    public void OnGameExit() => gameInterface.OnGameExit();

    /// <summary>
    /// Does not hide itself: in PlayGroupUI the onPauseClose handler hides both the pause and the
    /// options.
    /// </summary>
    public override void OnClose()
    {
        gameInterface.OnUnPause();
        onPauseClose?.Invoke();
    }

    /// <summary>The groups of the other play modules receive the event as well.</summary>
    void OnPauseClose(object?[] args)
    {
        // Tests the parent rather than this popup, which is inactive while the options stand in
        // its place; the event must end the pause then too.
        if (transform.parent!.gameObject.activeInHierarchy)
            OnClose();
    }
}
