/*
 * Switches one popup between a sound page and a match page. Both public openers go through Open,
 * which shows the popup, sets the title, leaves just the chosen page active and then fills it.
 * Closing hands control back through onTime, which PlayGroupUI wires to bring the pause up again.
 */
namespace Match.UI;

/// <summary>The sound or the game page of the options, during a pause.</summary>
public sealed class GameOptionUI : PopupUI
{
    const int soundTitle = 9002016,
        matchTitle = 9002014;

    public Option.SoundOptionUI soundOptionUI = null!;
    public Option.MatchOptionUI matchOptionUI = null!;
    public Action<bool>? onTime;

    protected override int titleTID => matchTitle;

    public override void Init()
    {
        base.Init();
        soundOptionUI.Init();
        matchOptionUI.Init();
    }

    public void OnSoundOption() => Open(soundTitle, soundOptionUI);

    public void OnMatchOption() => Open(matchTitle, matchOptionUI);

    void Open(int titleID, Option.OptionPageUI page)
    {
        Apply(titleID);
        soundOptionUI.SetActive(page == soundOptionUI);
        matchOptionUI.SetActive(page == matchOptionUI);
        page.Apply();
    }

    void Apply(int titleID)
    {
        SetActive(true);
        uiFrame.SetTitle(titleID);
    }

    /// <summary>
    /// Passing true tells PlayGroupUI.OnTime that the match is paused already, so it shows the
    /// pause without calling OnPause a second time.
    /// </summary>
    public override void OnClose()
    {
        onTime?.Invoke(true);
        SetActive(false);
    }
}
