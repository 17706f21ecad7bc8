/*
 * Fills the lobby's page of game modes: the season, the simulated league and the action league.
 * MainMenuSceneUI calls Init once, then Apply with each lobby answer, which spreads the container
 * over three setters. The two leagues show a running time, made by TimeLeft from their timers.
 * Button presses leave through onClickSceneChange, so the page itself loads no scene.
 */
using Net;
using Season;

namespace MainMenu;

/// <summary>The ways to play, and how the user stands in each.</summary>
public sealed class GameModePageUI : UIBase
{
    const int playBallText = 1500002,
        leaguePlayText = 1500004,
        rankedText = 1500006,
        seasonText = 1500018,
        startNewSeasonText = 1500019,
        rankText = 1500024,
        winsAndLossesText = 1500025;

    const int overTID = 2112901,
        remainTID = 3000014;
    /// <summary>
    /// The position is the slot in unit_StringUI: playBallText goes to slot 0, rankedText to slot
    /// 3. Reordering moves the texts to other labels.
    /// </summary>
    static readonly int[] strings = [playBallText, seasonText, leaguePlayText, rankedText];

    public Unit.UnitStringUI unit_StringUI = null!;
    public RawImage texture_Season = null!;
    public Text label_SeasonRank = null!,
        label_SeasonWDL = null!,
        label_SeasonCreate = null!;
    public Text label_SimulRank = null!,
        label_SimulRemainTime = null!,
        label_ActionRank = null!,
        label_ActionRemainTime = null!;
    public Versus.ActionRankGradeUI actionUI = null!;
    /// <summary>
    /// MainMenuSceneUI.Init points this at its own forwarder, so a click climbs from the page to
    /// the panel and then to the scene.
    /// </summary>
    public Action<SceneType, int, bool>? onClickSceneChange;

    public override void Init()
    {
        base.Init();
        SetString();
    }

    /// <summary>
    /// Apart from Init, the panel calls this when the system strings change, so it must stay safe
    /// to repeat.
    /// </summary>
    public void SetString()
    {
        for (int i = 0; i < strings.Length; i++)
            unit_StringUI.SetString(i, strings[i]);
        UIUtil.SetText(label_SeasonCreate, startNewSeasonText);
    }

    public void Apply(GProtocol.MenuDataContainer container)
    {
        SetSeasonUI(container.seasonData);
        SetActionUI(container.actionData);
        SetSimulUI(container.simulData);
    }

    void SetSeasonUI(GProtocol.MenuSeasonData data)
    {
        var series = (Series)data.seriesType;
        UIUtil.SetRawImage(
            texture_Season,
            Season.Utility.GetGameModeSelectSeasonTexture(data.teamTID, data.seasonDifficulty, data.roundNo, series)
        );
        UIUtil.SetText(label_SeasonRank, rankText, data.rankNo);
        UIUtil.SetText(label_SeasonWDL, winsAndLossesText, data.win, data.lose);
        // The rank and the wins are filled in whatever the state; this step then decides which
        // labels are seen.
        SetSeasonState(series);
    }

    void SetSeasonState(Series series)
    {
        // With no season running, only the invitation to start one shows. In PennantRace it is
        // hidden, and rank and results appear instead.
        UIUtil.SetActive(label_SeasonCreate, series is Series.None or Series.Create or Series.SeasonEnd);
        UIUtil.SetActive(label_SeasonRank, series is Series.PennantRace or Series.PennantResult);
        // A range test: it relies on the order of Series, so a stage put between PennantRace and
        // SeriesResult will show wins and losses too.
        UIUtil.SetActive(label_SeasonWDL, series is >= Series.PennantRace and <= Series.SeriesResult);
    }

    void SetActionUI(GProtocol.MenuPvpActionData data)
    {
        // Passes a function instead of a finished text, so the time left can be worked out anew
        // from the timer.
        UIUtil.SetLiveText(label_ActionRemainTime, () => TimeLeft(data.remainTimer));
        actionUI.Apply(data.score, false, data.rankNo, false);
        // Ranks start at 1; 0 or less means no rank and shows a dash.
        UIUtil.SetText(label_ActionRank, data.rankNo < 1 ? "-" : Manage.Utility.GetOrdinalNumberString(data.rankNo));
    }

    void SetSimulUI(GProtocol.MenuPvpSimulData data)
    {
        UIUtil.SetLiveText(label_SimulRemainTime, () => TimeLeft(data.remainTimer));
        // Term 0: there has been no league yet.
        int rank = data.passTerm > 0 ? PvPSimulSeasonPassRewardTBL.GetRank(data.passTerm, data.score) : 0;
        // A negative rank from the table is shown as 0, the same as when there is no term.
        UIUtil.SetText(label_SimulRank, Math.Max(0, rank).ToString());
    }

    public void ButtonAction(ButtonEnumAttatcher button)
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        switch (button.type)
        {
            case ButtonType.Season:
                OnClickSceneChange(SceneType.SeasonScene, 0, false);
                break;
            case ButtonType.PvpSimul:
                OnClickSceneChange(SceneType.VersusScene, 0, false);
                break;
            case ButtonType.PvpAction:
                // Both leagues live in VersusScene; the subtype tells them apart, 0 for the
                // simulated one and 1 for the action one.
                OnClickSceneChange(SceneType.VersusScene, 1, false);
                break;
        }
    }

    void OnClickSceneChange(SceneType sceneType, int subType, bool force) => onClickSceneChange?.Invoke(sceneType, subType, force);

    static string TimeLeft(ExpireTimer timer) =>
        timer.isExpire
            ? Manage.Utility.GetString(overTID)
            : Manage.Utility.GetStringFormat(remainTID, Manage.Utility.ToExpireTimerString(timer));
}
