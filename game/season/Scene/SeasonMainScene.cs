/*
 * Works out on each entry what the season has next and sets the hub up for it. GetMainMode picks
 * the mode, Enter leaves at once for a break or an error, and Show fills the panel for the rest.
 * The main button then acts by currentMode, so the mode found on entry governs until the page is
 * entered again. The other buttons open popups, from which the season can also be given up.
 */
using Match;

namespace Season;

/// <summary>The hub between games.</summary>
public sealed class SeasonMainScene(SeasonScene scene)
    : PanelSubScene<SeasonMainSceneUI>(scene, SceneType.SeasonMain, isRoot: true, isBack: true)
{
    const int resumeTitle = 2111018,
        resumeText = 2111019,
        noAllStarsText = 2111021,
        noAwardsText = 2111022,
        giveUpTitle = 2102036,
        giveUpText = 2102037,
        giveUpButton = 115114002;

    enum Mode
    {
        None,
        Match,

        /// <summary>The user has no game in this round.</summary>
        BreakTime,
        HRDerby,
        AllStar,

        /// <summary>The regular season is over.</summary>
        Result,
    }

    Mode currentMode { get; set; }

    static bool IsAutoPlaying => AutoPlayer.isPlaying;

    public override void Enter()
    {
        base.Enter();
        // Must be set before Show and OnSeasonMain, which both go by it.
        currentMode = GetMainMode(seasonMgr);
        // A round without the user's game never shows the hub: the page moves straight on to
        // MatchFinish.
        if (currentMode == Mode.BreakTime)
            OnBreakTime();
        else if (currentMode == Mode.None)
            scene.OnBreakSeason(Break.MainSceneError);
        // Set up at every visit, as the line-up may have changed since the last.
        else if (currentMode == Mode.Match && !seasonMgr.ApplyMatchStart())
            scene.OnBreakSeason(Break.UserMatchError);
        else
            Show();
    }

    /// <summary>
    /// The first match wins, so the order is a priority: the season's end, then the derby, the
    /// all-star game, the user's own game and last a round with only other teams' games. If none
    /// fits, the state is logged and Enter breaks the season off.
    /// </summary>
    static Mode GetMainMode(SeasonManager sMgr)
    {
        if (sMgr.seriesType == Series.PennantResult)
            return Mode.Result;
        if (sMgr.isPlayHRDerby)
            return Mode.HRDerby;
        if (sMgr.isPlayAllStar)
            return Mode.AllStar;
        if (sMgr.GetUserMatchPlay() != null)
            return Mode.Match;
        if (sMgr.GetMatchPlaying() is { isValid: true })
            return Mode.BreakTime;
        Log.Break("scene status error : {0}, {1}", sMgr.seriesType, sMgr.status);
        return Mode.None;
    }

    void Show()
    {
        // Without a panel there is nothing to set up, and the level-up check is skipped too.
        if (OpenPanel() is not { } hub)
            return;
        hub.onSeasonMain = OnSeasonMain;
        hub.onSeasonInfo = OnSeasonInfo;
        hub.onSeasonAward = OnSeasonAward;
        hub.onSeasonRecord = OnSeasonRecord;
        if (currentMode == Mode.Match)
            hub.ApplyMatch(seasonMgr);
        else if (currentMode == Mode.HRDerby)
            hub.ApplyHRDerby(seasonMgr);
        else if (currentMode == Mode.AllStar)
            hub.ApplyAllStar(seasonMgr);
        else
            hub.ApplyResult(seasonMgr.userTeamTID);
        // Left out during automatic play.
        if (!IsAutoPlaying)
            UserLevelUp.OnChecking();
    }

    void OnSeasonMain()
    {
        switch (currentMode)
        {
            // The condition holds for both modes. When no game is under way, they fall to their
            // own cases below.
            case Mode.Match or Mode.AllStar when seasonInfo.isMatchPlaying:
                OnMatchContinue();
                break;
            case Mode.Match:
                OnMatchStart();
                break;
            case Mode.HRDerby:
                OnHRDerby();
                break;
            case Mode.AllStar:
                OnAllStar();
                break;
            case Mode.Result:
                OnRSResult();
                break;
        }
    }

    void OnMatchStart()
    {
        // During automatic play the button does nothing for a match.
        if (!IsAutoPlaying)
            ConfigureMatch(OnConfigured, isAllStar: false);
    }

    void OnConfigured()
    {
        // Automatic play takes over the start of the games, so the single match is started only
        // when it declines.
        if (!OnAutoPlaying())
            scene.StartMatch();
    }

    /// <summary>
    /// Simul with a simulCount of 5 hands 5 games to the auto tool. A count of 1, and every style
    /// played by hand, gives false, and the match starts as usual.
    /// </summary>
    static bool OnAutoPlaying()
    {
        int count = seasonMgr.playStyle switch
        {
            PlayStyle.Simul => seasonMgr.simulCount,
            PlayStyle.Quick => seasonMgr.quickCount,
            _ => 1,
        };
        // The count is tested first, so the tool isn't touched for a single game. If the tool
        // refuses, the result of Log.Broken decides.
        return count > 1 && (SeasonAutoTool.AutoPlaying(count) || Log.Broken("~~~~~~~~~~~~~~~~ AUTO MODE FAILED ~~~~~~~~~~~~~~~~"));
    }

    void OnMatchContinue() =>
        MessagePopupUI.Open(
            MsgType.OkCancel,
            answer =>
            {
                // Cancel leaves the user in the hub with the game still open.
                if (answer == MsgID.Ok)
                    scene.OnChange(SceneType.MatchStart);
            },
            resumeTitle,
            resumeText
        );

    void OnBreakTime() => GoTo(Status.MatchFinish, SceneType.MatchFinish);

    /// <summary>Always loads the derby: only the server knows which pairing was reported last.</summary>
    void OnHRDerby() => protocol.OnSend_R_HR_LOAD();

    void OnAllStar()
    {
        // The teams must be set up before the page changes, as it shows them. On failure the user
        // stays here with a message.
        if (seasonMgr.ApplyAllStarTeams())
            scene.OnChange(SceneType.AllStarGame);
        else
            Toast(noAllStarsText);
    }

    void OnRSResult()
    {
        // The awards are gathered on this side and sent with the request, so without them the
        // regular season isn't closed.
        if (Utility.GatherPennantRaceAwardPlayers(out var awards))
            protocol.OnSend_R_SEASON_PENNENTRACE_END(awards);
        else
            Toast(noAwardsText);
    }

    void OnSeasonInfo()
    {
        // The regular season and the post-season have separate popups, and both get the same way
        // to give up.
        if (seasonMgr.isPennantRace)
            sceneUI?.ActiveUI<SeasonRSInfoPopupUI>(PopupType.SeasonRSInfo)?.Apply(seasonMgr, OnResetSeason);
        else
            sceneUI?.ActiveUI<SeasonPSInfoPopupUI>(PopupType.SeasonPSInfo)?.Apply(seasonMgr, OnResetSeason);
    }

    void OnSeasonAward() => sceneUI?.ActiveUI<SeasonAwardPopupUI>(PopupType.SeasonAward)?.Apply(seasonMgr);

    void OnSeasonRecord() => sceneUI?.ActiveUI<SeasonRecordPopupUI>(PopupType.SeasonRecord)?.Apply(seasonMgr);

    /// <summary>
    /// Giving up runs only through this confirmation.
    /// </summary>
    void OnResetSeason() => Confirm(giveUpTitle, giveUpText, giveUpButton, GiveUp);

    void GiveUp()
    {
        // Hides both info popups, as either may have led here. A missing one is skipped.
        sceneUI?.GetPopupUI<UIBase>(PopupType.SeasonRSInfo)?.SetActive(false);
        sceneUI?.GetPopupUI<UIBase>(PopupType.SeasonPSInfo)?.SetActive(false);
        protocol.OnSend_R_SEASON_EXIT(Break.None);
    }
}
