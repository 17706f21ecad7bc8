/*
 * Runs the season as a chain of pages. AdjustScene picks the first page from the status kept in
 * SeasonManager; after that, the pages and the answers handled by SeasonSceneProtocol move the
 * scene on through OnChange. OnNextRound is the turning point between rounds, where the season
 * advances and the hub, a waiting round or the finish is chosen. OnFrame keeps the pending request
 * watched, and OnBreakSeason and OnResetSeason lead out when the season can't go on.
 */
namespace Season;

/// <summary>The season mode. All state is in <see cref="SeasonManager"/>: the scene is left for every played game and built anew after it.</summary>
[Scene(global::SceneType.SeasonScene)]
public sealed class SeasonScene : LobbyScene<SeasonSceneUI, SeasonSceneProtocol, SeasonSceneManager, SceneType, RefreshID>
{
    const int noticeTitle = 1100003,
        warningTitle = 1100004,
        giveUpText = 2101141,
        reallyGiveUpText = 2101142,
        reloadText = 2111020,
        quickGameText = 2101130;

    protected override UI uiSlot => UI.SeasonScene;
    protected override UIResc uiSceneRC => new(SeasonSceneUI.folder, nameof(SeasonSceneUI));

    static SeasonManager seasonMgr => SeasonManager.Inst;
    static Info seasonInfo => seasonMgr.seasonInfo;

    public bool IsScene(SceneType subScene) => IsEqualSubScene(subScene);

    protected override void OnInitialized() => AdjustScene();

    /// <summary>Opens the page that fits the season's status; where none does, the season is loaded again.</summary>
    public void AdjustScene()
    {
        // The pattern takes both statuses together: the info must be valid for None as well as for
        // Create.
        if (seasonInfo.isValid && seasonMgr.status is Status.None or Status.Create)
            seasonMgr.OnStatus(Status.Playing);
        // The order of the Result arms counts: a valid season at SeriesResult fits both and must
        // go to SeasonFinish.
        var page = seasonMgr.status switch
        {
            Status.Playing or Status.HRDerbyStart or Status.HRDerbyPlaying => SceneType.SeasonMain,
            Status.MatchResult or Status.MatchResultEx => SceneType.MatchResult,
            Status.MatchFinish => SceneType.MatchFinish,
            Status.HRDerbyFinish => SceneType.HRDerbyFinish,
            Status.HRDerbyResult => SceneType.HRDerbyResult,
            Status.Awards when seasonInfo.isPennantRaceResult => SceneType.SeasonAwards,
            Status.Result when seasonInfo.seriesType == Series.SeriesResult => SceneType.SeasonFinish,
            Status.Result when seasonInfo.isValid => SceneType.SeasonResult,
            _ => SceneType.SeasonLoad,
        };
        // A failed guard ends here too: Awards without isPennantRaceResult, for example, cleans up
        // and loads the season again.
        if (page == SceneType.SeasonLoad)
        {
            seasonMgr.Cleanup();
            seasonMgr.OnStatus(Status.Load_Info);
        }
        OnChange(page, true);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Without this call a lost answer would go unnoticed and a failed step would never offer
        // its retry.
        sceneProtocol?.request.OnFrame(this);
    }

    /// <summary>Turns a page of the game's result, for auto-play.</summary>
    public bool OnNextPage()
    {
        var result = sceneMgr?.current as SeasonMatchResultScene;
        result?.OnNextPage();
        return result != null;
    }

    public void StartMatch()
    {
        // For a quick game the page changes later, from the toast's callback. MatchStart then
        // passes it on to MatchSimul.
        if (!OnQuickPlaying())
            OnChange(SceneType.MatchStart);
    }

    /// <summary>A quick game starts after a toast that announces it. False for any other.</summary>
    bool OnQuickPlaying()
    {
        if (!seasonMgr.isQuickPlayStyle || seasonInfo.isMatchPlaying)
            return false;
        ToastPopupUI.Open(quickGameText, () => OnChange(SceneType.MatchStart), 1f, true, false);
        return true;
    }

    /// <summary>Decides what comes next. With <paramref name="isReset"/> a round has just ended, and the season first moves on.</summary>
    public void OnNextRound(bool isReset)
    {
        // Both are read before Reset, so the tests after it still compare the series just played
        // with the one that follows.
        var (series, next) = (seasonInfo.seriesType, seasonInfo.nextSeriesType);
        // After a round, a next series of SeriesResult is enough to finish, and Reset is skipped.
        // Without a reset only the current series counts.
        if (series == Series.SeriesResult || (isReset && next == Series.SeriesResult))
        {
            OnChange(SceneType.SeasonFinish, true);
            return;
        }
        if (series > Series.PostSeason_S)
            Log.Break("!!!--ERROR--!!! : {0}", series);
        seasonMgr.RefreshAwardPlayers(false);
        if (isReset)
        {
            seasonMgr.Reset(next, seasonInfo.nextRoundIndex, false, isResetStamina: true);
            if (series == Series.PennantResult)
            {
                LeaveRegularSeason();
                return;
            }
            // Only a step up to a later series is applied here. Another round of the same series
            // has next equal to series and passes by.
            if (series.IsPostSeason() && next > series)
                seasonMgr.ApplyNextSeries(next);
        }

        if (seasonInfo.isPennantRaceResult)
            ShowHub();
        else if (!HasUserGames())
            OnChange(SceneType.SeriesFinish, true);
        else if (seasonMgr.ApplyNextRound())
        {
            // Runs only after ApplyNextRound has succeeded.
            if (seasonMgr.isPlayAllStar)
                Utility.ResetStaminaAtUserPlayers();
            ShowHub();
        }
        else
        {
            Log.Broken();
            OnBreakSeason(Break.NextRoundError);
        }
    }

    /// <summary>
    /// Both ways leave OnNextRound early. With a post-season, its load answer calls
    /// OnNextRound(false), which then picks the page without a second Reset.
    /// </summary>
    void LeaveRegularSeason()
    {
        if (seasonInfo.isHasPostSeason)
            sceneProtocol!.OnSend_R_POSTSEASON_LOAD();
        else
            OnChange(SceneType.SeasonFinish, true);
    }

    /// <summary>
    /// In the post-season the user must have a schedule in this series that isn't ending. If none
    /// is found, the pattern fails on null and the round goes to SeriesFinish.
    /// </summary>
    static bool HasUserGames() =>
        seasonInfo.isPennantRace || seasonMgr.postSeason.FindScheduleByUserMatch(seasonInfo.seriesType) is { isSeriesEnding: false };

    void ShowHub()
    {
        seasonMgr.OnStatus(Status.Playing);
        OnChange(SceneType.SeasonMain, true);
    }

    /// <summary>The season can't go on: asks twice whether to give it up, else leaves to load it anew.</summary>
    public void OnBreakSeason(Break code)
    {
        Log.Warning("[Break] {0}", code);
        Ask(warningTitle, giveUpText, () => Ask(noticeTitle, reallyGiveUpText, () => sceneProtocol?.OnSend_R_SEASON_EXIT(code)));

        // Only Ok to both questions sends the exit request; any other answer to either one resets
        // the season.
        void Ask(int title, int text, Action onOk) =>
            MessagePopupUI.Open(MsgType.OkCancel, answer => (answer == MsgID.Ok ? onOk : OnResetSeason)(), title, text);
    }

    public void OnResetSeason()
    {
        // The season is forgotten before the main menu loads, as its state is kept in
        // SeasonManager and not in this scene.
        seasonMgr.Forget();
        ToastPopupUI.Open(reloadText, 3f, isActiveBlock: true, isSkip: true);
        AppScene.Load(global::SceneType.MainMenuScene, true);
    }
}
