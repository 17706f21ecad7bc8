/*
 * Builds the screen shown before a match and passes the start on to the caller. Load makes the
 * screen and hands the match data, the countdown and the callback to Apply, from where
 * SetMatchData fills the panels that Init loaded. Init has to come before Apply, because a panel
 * that is still null is skipped. The comparison panel gets OnMatchStart as its callback, and
 * through it the caller's action runs.
 */
using Match;

/// <summary>The screen before a match: both teams, the ballpark, and a countdown whose end starts it.</summary>
public sealed class MatchStartUI : UIBase
{
    const float countdownSeconds = 6;
    static readonly UIResc uiResc = new("UIs/MatchStart", "MatchStartUI");

    public GameObject obj_UIGroup = null!;
    public Text label_Stadium = null!;

    DataManager? dataMgr;
    Action? onMatchStart;

    TeamCompareUI? ui_TeamInfo { get; set; }
    public MatchCompareUI? ui_Compare { get; private set; }

    public static MatchStartUI? Load(GameObject? parents) => parents == null ? null : MakeUI<MatchStartUI>(parents, uiResc);

    public static MatchStartUI? Load(GameObject? parents, DataManager dataMgr, Action? onMatchStart)
    {
        var screen = Load(parents);
        screen?.Apply(dataMgr, countdownSeconds, onMatchStart);
        return screen;
    }

    public override void Init()
    {
        // A second Init keeps the panels that are already there.
        ui_TeamInfo ??= TeamCompareUI.Load(obj_UIGroup);
        ui_Compare ??= MatchCompareUI.Load(obj_UIGroup);
    }

    /// <param name="counter">Seconds of the countdown.</param>
    public void Apply(DataManager dataMgr, float counter, Action? onMatchStart)
    {
        (this.dataMgr, this.onMatchStart) = (dataMgr, onMatchStart);
        SetMatchData(counter);
    }

    void SetMatchData(float counter)
    {
        // Without both teams the method ends here, before the comparison panel gets its callback
        // and the countdown.
        if (dataMgr is not { awayTeam: { } away, homeTeam: { } home })
            return;
        ui_TeamInfo?.Apply(away, home);
        if (StadiumTBL.GetData(dataMgr.setInfo.stadiumTID) is { } stadium)
            UIUtil.SetText(label_Stadium, stadium.nameStringTID);
        if (ui_Compare == null || dataMgr.gameMode is not (GameMode.NetworkMatch_Action or GameMode.NetworkMatch_Simul or GameMode.Season))
            return;
        bool isSeason = dataMgr.gameMode == GameMode.Season;
        // Set before Apply hands over the counter, so the callback is in place when the countdown
        // begins.
        ui_Compare.onMatchStart = OnMatchStart;
        ui_Compare.Apply(true, counter, isSeason ? 0 : MatchCompareUI.userRows);
        if (isSeason)
            ui_Compare.SetTitle(Season.Utility.GetMatchTitleText());
        else
            ui_Compare.SetUI_PVPSimul(dataMgr);
    }

    void OnMatchStart()
    {
        AppSound.PlayUISound(UIEffectSound.GameStart);
        // The field is emptied before the call, so a second report finds null and cannot start the
        // match twice.
        var start = onMatchStart;
        onMatchStart = null;
        start?.Invoke();
    }
}
