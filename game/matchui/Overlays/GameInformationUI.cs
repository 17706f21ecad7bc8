/*
 * Keeps the strip in step with the match: OnEnter refills it, and OnUpdate only looks after the
 * notice. The flag isChangeModule decides between the two players and the notice; OnDescriptionUI
 * sets it from the text, and SetPlayers then shows one or the other. A second flag, isDetialOn,
 * hides the strip through IsShownIn until OnClickDetail is called with false. While
 * NetMatchTimerUI.isOnStrip holds, its clock takes precedence over the notice and the pitcher.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The score strip: pitcher, teams, situation and batter. A notice can take the place of the two players.</summary>
public sealed class GameInformationUI : StatePanel
{
    const int pitchCountText = 9001012,
        otherPauseText = 9001018;

    /// <summary>Below this much stamina the bar turns red.</summary>
    const float tired = 0.25f;
    const int freshColor = 17,
        tiredColor = 19;

    public TeamUI away = null!,
        home = null!;
    public SituationUI situation = null!;
    public GameObject go_Pitcher = null!,
        go_Batter = null!;
    public Text label_PitcherPosition = null!,
        label_PitcherName = null!,
        label_PitcherNumber = null!,
        label_PitchCount = null!,
        label_BatterOrder = null!,
        label_BatterName = null!,
        label_BatterNumber = null!,
        label_DetailInfo = null!,
        label_Description = null!;
    public Slider slider_Stamina = null!;

    /// <summary>
    /// True while a notice stands in for the players. It outlives a change of state, except that
    /// PlayerCompare and Ready2Hit clear it.
    /// </summary>
    bool isChangeModule,
        isDetialOn;

    /// <summary>
    /// The "or" belongs to the pattern, so both flags below hide the strip in Pause as well as in
    /// the states of the range.
    /// </summary>
    protected override bool IsShownIn(GameStateType state) =>
        state is (>= GameStateType.PlayerCompare and <= GameStateType.TurnEnd and not GameStateType.ThrowWildPitch) or GameStateType.Pause
        && !isStrikeoutOrWalk
        && !isDetialOn;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        // The matchup may be the first thing shown after a switch, with the notice of an earlier one still up.
        if (state is GameStateType.PlayerCompare or GameStateType.Ready2Hit)
            isChangeModule = false;
        if (!isActive)
            return;
        // After a throw only the pitch count and the stamina are written again; teams, situation
        // and names stay as the last Apply left them.
        if (state == GameStateType.ThrowEnd)
            SetStamina();
        else
            Apply();
        TellOtherPause(state);
    }

    /// <summary>Both may have called time, and one goes on sooner.</summary>
    public override void OnUpdate(GameStateType state)
    {
        // Asked only while no notice is up, so the text isn't formatted again in each update. It
        // appears here when isMyPause turns false during the pause.
        if (!isChangeModule)
            TellOtherPause(state);
        // isOnStrip can change without a change of state, so the label is checked in every update.
        ShowNotice();
    }

    void TellOtherPause(GameStateType state)
    {
        if (state == GameStateType.Pause && gameMgr.isNetworkGame && gameInfo is { isOtherPause: true, isMyPause: false })
            OnDescriptionUI(Manage.Utility.GetStringFormat(otherPauseText, gameMgr.opTeam.pauseCount));
    }

    /// <summary>While the user looks into his own menu, the clock of his pause has this place.</summary>
    void ShowNotice() => UIUtil.SetActive(label_Description, isChangeModule && !NetMatchTimerUI.isOnStrip);

    void Apply()
    {
        away.Apply(gameMgr.awayTeam);
        home.Apply(gameMgr.homeTeam);
        situation.Apply();
        SetPlayers();
    }

    void SetPlayers()
    {
        ShowNotice();
        UIUtil.SetActive(go_Pitcher, !isChangeModule && !NetMatchTimerUI.isOnStrip);
        UIUtil.SetActive(go_Batter, !isChangeModule);
        if (isChangeModule)
            return;
        if (pitcher is { } thrower)
        {
            UIUtil.SetText(label_PitcherPosition, Manage.Utility.GetPositionNameENG(thrower.pitcherPos));
            SetName(label_PitcherName, label_PitcherNumber, thrower);
            SetStamina();
        }
        if (batter is { } hitter)
        {
            SetNumber(label_BatterOrder, hitter.batterIdx + 1);
            SetName(label_BatterName, label_BatterNumber, hitter);
            UIUtil.SetText(label_DetailInfo, BatterToday(hitter));
        }
    }

    static void SetName(Text name, Text number, Player player)
    {
        UIUtil.SetText(name, player.name);
        // Without playerData the interpolation yields a bare "#".
        UIUtil.SetText(number, $"#{player.playerBase.playerData?.backNO}");
    }

    void SetStamina()
    {
        if (pitcher is not { } thrower)
            return;
        UIUtil.SetText(label_PitchCount, pitchCountText, thrower.pitchCount);
        slider_Stamina.value = thrower.staminaRate;
        // The comparison is strict: a rate of 0.25 keeps the fresh colour, 0.24 gets the tired
        // one.
        UIUtil.SetColor(slider_Stamina.fillRect?.GetComponent<Image>(), thrower.staminaRate < tired ? tiredColor : freshColor);
    }

    /// <summary>A negative id brings the players back.</summary>
    public void OnDescriptionUI(int stringID) => OnDescriptionUI(stringID < 0 ? null : Manage.Utility.GetString(stringID));

    void OnDescriptionUI(string? text)
    {
        // A null or empty text means no notice, and SetPlayers must run after this since it reads
        // the flag to choose what to show.
        isChangeModule = !string.IsNullOrEmpty(text);
        UIUtil.SetText(label_Description, text);
        SetPlayers();
    }

    public void OnClickDetail(bool isOn)
    {
        // Set before the refresh and kept, because IsShownIn reads it at later state changes;
        // otherwise the next state would bring the strip back over the details.
        isDetialOn = isOn;
        SetActive(!isOn);
        Apply();
    }
}
