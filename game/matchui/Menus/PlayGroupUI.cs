using static Match.UI.Hud;

namespace Match.UI;

/// <summary>What the groups of played, watched and simulated matches share: score strip, calls, menu, pause and options.</summary>
public abstract class PlayGroupUI : MatchUIs
{
    public GameMenuUI menuUI { get; protected set; } = null!;
    public GameInformationUI informationUI { get; protected set; } = null!;
    public TurnResultUI turnResultUI { get; protected set; } = null!;
    public GamePauseUI pauseUI { get; protected set; } = null!;
    public GameOptionUI optionUI { get; protected set; } = null!;

    /// <summary>With the back key a match is paused between two pitches. The menu's button pauses whenever it shows.</summary>
    protected virtual bool canPause => gameState is GameStateType.Ready2Hit or GameStateType.Pause;
    protected virtual bool hasPopup => pauseUI.isActive || optionUI.isActive;

    /// <summary>Call once the panels are found.</summary>
    protected void Wire()
    {
        menuUI.onTime = optionUI.onTime = OnTime;
        pauseUI.onSoundOption = OnSoundOption;
        pauseUI.onMatchOption = OnMatchOption;
        pauseUI.onPauseClose = OnPauseClose;
        gameInterface.AttachDelegate("OnGamePause", OnTime);
    }

    public override void Clear()
    {
        Instance.gameInterface?.DelDelegate("OnGamePause");
        base.Clear();
    }

    public override void SetActive(GameStateType state) => SetActive(true);

    /// <summary>A match may be paused from outside, as when the window is minimized. Only the popup can end that.</summary>
    protected override void OnFrame()
    {
        if (isValid && Instance.gameInfo is { pause: true } && !hasPopup)
            OnTime(cancel: true);
    }

    /// <summary>The groups of the other play modules receive the event as well.</summary>
    void OnTime(object?[] args)
    {
        if (isActive && !hasPopup && canPause)
            OnTime(cancel: false);
    }

    /// <param name="cancel">The user comes back from another popup: the match is paused already.</param>
    public void OnTime(bool cancel)
    {
        pauseUI.SetActive(true);
        if (!cancel)
            gameInterface.OnPause(true);
    }

    public virtual void OnPauseClose()
    {
        pauseUI.SetActive(false);
        optionUI.SetActive(false);
    }

    void OnSoundOption() => optionUI.OnSoundOption();

    void OnMatchOption() => optionUI.OnMatchOption();

    public void OnDescriptionUI(int stringID) => informationUI.OnDescriptionUI(stringID);
}
