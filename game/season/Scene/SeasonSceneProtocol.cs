/*
 * Links the season's pages with the server. A page calls a send method, which hands a delegate to
 * SeasonRequest so that the same step can be sent again after a failure. RegisterRecvActions pairs
 * each answer with its reader and a follow-up, which changes the page, refreshes the current one
 * or sends the next request. Most answers pass through OnAnswer, which closes the pending request
 * before the follow-up runs. Match starts differ: their answer only ends the waiting, and the game
 * begins when E_MATCH_DATA arrives.
 */
using Match;
using Net;
using static Net.GProtocol;

namespace Season;

/// <summary>Sends the season's requests, one at a time, and turns each answer into the scene's next step.</summary>
public sealed class SeasonSceneProtocol() : SceneProtocol<SeasonScene>("[SEASON]")
{
    /// <summary>
    /// Its OnFrame must be called by the scene, which shows the retry question from there.
    /// </summary>
    public SeasonRequest request { get; } = new();

    static SeasonManager seasonMgr => SeasonManager.Inst;

    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        On(PROTOCOL_TYPE.A_SEASON_LOAD, OnRecv_A_SEASON_LOAD, OnSeasonLoaded);
        // The load comes in parts, and after each of these the SeasonLoad page is entered again to
        // go on from the new status.
        On(PROTOCOL_TYPE.A_SEASON_LOAD_PITCHER, OnRecv_A_SEASON_LOAD_PITCHER, Change(SceneType.SeasonLoad));
        On(PROTOCOL_TYPE.A_SEASON_LOAD_BATTER, OnRecv_A_SEASON_LOAD_BATTER, Change(SceneType.SeasonLoad));
        On(PROTOCOL_TYPE.A_SEASON_LOAD_ROUND, OnRecv_A_SEASON_LOAD_ROUND, Change(SceneType.SeasonLoad));
        // Shared by the two lambdas below: the reader fills it, and the follow-up, which runs
        // later in the same answer, hands it to the page.
        DifficultyList? levels = null;
        On(
            PROTOCOL_TYPE.A_SEASON_LEVEL,
            reader => OnRecv_A_SEASON_LEVEL(reader, out levels),
            () => scene!.OnRefresh(RefreshID.SeasonCreate, levels)
        );
        On(PROTOCOL_TYPE.A_SEASON_START, OnRecv_A_SEASON_START, () => scene!.OnNextRound(false));
        On(PROTOCOL_TYPE.A_SEASON_EXIT, OnRecv_A_SEASON_EXIT, Change(SceneType.SeasonCreate));
        On(PROTOCOL_TYPE.A_SEASON_END, OnRecv_A_SEASON_END, Change(SceneType.SeasonCreate));

        // The game starts with the match data that follow these answers.
        table.Register(PROTOCOL_TYPE.A_SEASON_MATCHSTART, r => OnMatchStart(OnRecv_A_SEASON_MATCHSTART(r)));
        table.Register(PROTOCOL_TYPE.A_SEASON_MATCHSTART_ALLSTAR, r => OnMatchStart(OnRecv_A_SEASON_MATCHSTART_ALLSTAR(r)));
        // It has no follow-up: success only closes the request, while a failure offers the retry,
        // unlike the match starts around it.
        On(PROTOCOL_TYPE.A_SEASON_MATCHLOAD, OnRecv_A_SEASON_MATCHLOAD);
        table.Register(PROTOCOL_TYPE.A_POSTSEASON_MATCHSTART, r => OnMatchStart(OnRecv_A_POSTSEASON_MATCHSTART(r)));
        // Registered without OnAnswer, since these data come after the answer that has already
        // closed the request.
        table.Register(PROTOCOL_TYPE.E_MATCH_DATA, OnRecv_E_MATCH_DATA);

        On(PROTOCOL_TYPE.A_SEASON_MATCHEND, OnRecv_A_SEASON_MATCHEND, Refresh(RefreshID.MatchResult));
        On(PROTOCOL_TYPE.A_SEASON_MATCHEND_Q, OnRecv_A_SEASON_MATCHEND_Q, Refresh(RefreshID.MatchResult));
        On(PROTOCOL_TYPE.A_SEASON_MATCHEND_AI, OnRecv_A_SEASON_MATCHEND_AI, Refresh(RefreshID.MatchFinish));
        On(PROTOCOL_TYPE.A_SEASON_PENNENTRACE_END, OnRecv_A_SEASON_PENNENTRACE_END, Change(SceneType.SeasonAwards));
        On(PROTOCOL_TYPE.A_POSTSEASON_LOAD, OnRecv_A_POSTSEASON_LOAD, () => scene!.OnNextRound(false));
        On(PROTOCOL_TYPE.A_POSTSEASON_MATCHEND, OnRecv_A_POSTSEASON_MATCHEND, Refresh(RefreshID.MatchResult));
        On(PROTOCOL_TYPE.A_POSTSEASON_MATCHEND_Q, OnRecv_A_POSTSEASON_MATCHEND_Q, Refresh(RefreshID.MatchResult));
        On(PROTOCOL_TYPE.A_POSTSEASON_MATCHEND_AI, OnRecv_A_POSTSEASON_MATCHEND_AI, Refresh(RefreshID.MatchFinish));
        On(PROTOCOL_TYPE.A_POSTSEASON_END, OnRecv_A_POSTSEASON_END, Change(SceneType.SeasonResult));

        On(PROTOCOL_TYPE.A_HR_LOAD, GX.OnRecv_A_HR_LOAD, OnDerbyLoaded);
        On(PROTOCOL_TYPE.A_HR_START, GX.OnRecv_A_HR_START, OnSend_R_HR_LOAD);
        On(PROTOCOL_TYPE.A_HR_MATCHSTART, GX.OnRecv_A_HR_MATCHSTART, Refresh(RefreshID.HRRoundStart));
        On(PROTOCOL_TYPE.A_HR_MATCHEND, GX.OnRecv_A_HR_MATCHEND, Refresh(RefreshID.HRRoundCheck));
        On(PROTOCOL_TYPE.A_HR_END, GX.OnRecv_A_HR_END, Change(SceneType.HRDerbyResult));

        // The answer is read first, as an argument, so the follow-up already finds the season's
        // state updated.
        void On(PROTOCOL_TYPE answer, Func<PacketReader, Result> read, Action? then = null) =>
            table.Register(answer, reader => OnAnswer(read(reader), then));

        // Returns a delegate, so scene is looked up when the answer comes and not while the table
        // is being filled.
        Action Change(SceneType page) => () => scene!.OnChange(page, true);

        Action Refresh(RefreshID id) => () => scene!.OnRefresh(id);
    }

    void OnAnswer(Result result, Action? then)
    {
        bool isOK = Message.Check(result);
        // Must come before the follow-up, which may send the next request: OnAnswer sets waiting
        // to null and would wipe out the new one. A refusal with tooManyToday is final, so the
        // season is loaded anew without the retry question.
        request.OnAnswer(isOK, isFinal: result.server == SeasonRefusal.tooManyToday);
        if (isOK)
            then?.Invoke();
    }

    /// <summary>After a refusal the hub stays as it was.</summary>
    void OnMatchStart(Result result)
    {
        // Passed as OK even for a refusal, so that no retry is offered; the user is sent back to
        // the hub instead. On success nothing else happens here, as the match data are still to
        // come.
        request.OnAnswer(isOK: true);
        if (!Message.Check(result))
            scene!.OnChange(SceneType.SeasonMain, true);
    }

    void OnSeasonLoaded()
    {
        // A season left at its end is closed right away, and that answer leads to SeasonCreate.
        // Otherwise an unfinished load goes back to SeasonLoad for its next part.
        if (seasonMgr.IsStatus(Status.Ending))
            OnSend_R_SEASON_END();
        else
            scene!.OnChange(seasonMgr.IsStatus(Status.Create) ? SceneType.SeasonCreate : SceneType.SeasonLoad, true);
    }

    void OnDerbyLoaded()
    {
        // The answer to this start loads the derby again and returns here, so the pages are
        // reached only once the status is no longer HRDerbyStart.
        if (seasonMgr.IsStatus(Status.HRDerbyStart))
            OnSend_R_HR_START();
        else if (seasonMgr.hrDerbyMgr?.GetUserPlayRound() != null)
            scene!.OnChange(SceneType.HRDerbyStart);
        else
        {
            // The user is out, or has won it.
            seasonMgr.OnStatus(Status.HRDerbyFinish);
            // AdjustScene turns the status just set into the HRDerbyFinish page.
            scene!.AdjustScene();
        }
    }

    void OnRecv_E_MATCH_DATA(PacketReader reader)
    {
        var result = GX.OnRecv_E_MATCH_DATA(reader);
        // A failure with matchIsOver isn't an error: it goes on below and reaches the page as
        // MatchResult. Any other failure breaks the season.
        if (result.isFailed && result.client != GX.matchIsOver)
        {
            scene!.OnBreakSeason(Break.UserMatchError);
            return;
        }
        foreach (var side in (FieldType[])[FieldType.Away, FieldType.Home])
            if (!Utility.BuildSeasonPlayerRecords(seasonMgr.matchDataMgr, side, isSimul: false, isClone: false))
                Log.Broken();
        // A game that goes on has its pitchers' stamina from the server.
        if (seasonMgr.matchDataMgr.gameLoader is not { isContinue: true })
            seasonMgr.GetMatchPlaying()?.ApplyStaffs(seasonMgr.matchDataMgr);
        // SeasonMatchStartScene takes both: MatchStart opens the game, MatchResult goes straight
        // to the result page.
        scene!.OnRefresh(result.isOK ? RefreshID.MatchStart : RefreshID.MatchResult);
    }

    /// <summary>
    /// The class name is needed in this and the like-named methods: the bare name would mean the
    /// method itself, which returns no Result.
    /// </summary>
    public void OnSend_R_SEASON_LOAD() => request.Send(GProtocol.OnSend_R_SEASON_LOAD);

    public void OnSend_R_SEASON_LOAD_PITCHER() => request.Send(GProtocol.OnSend_R_SEASON_LOAD_PITCHER);

    public void OnSend_R_SEASON_LOAD_BATTER() => request.Send(GProtocol.OnSend_R_SEASON_LOAD_BATTER);

    public void OnSend_R_SEASON_LOAD_ROUND() => request.Send(GProtocol.OnSend_R_SEASON_LOAD_ROUND);

    public void OnSend_R_SEASON_LEVEL() => request.Send(GProtocol.OnSend_R_SEASON_LEVEL);

    /// <summary>
    /// The lambda keeps the difficulty, so a retry sends the same choice.
    /// </summary>
    public void OnSend_R_SEASON_START(int difficulty) => request.Send(() => GProtocol.OnSend_R_SEASON_START(difficulty));

    public void OnSend_R_SEASON_EXIT(Break code) => request.Send(() => GProtocol.OnSend_R_SEASON_EXIT(code));

    public void OnSend_R_SEASON_END() => request.Send(GProtocol.OnSend_R_SEASON_END);

    public void OnSend_R_SEASON_MATCHLOAD() => request.Send(GProtocol.OnSend_R_SEASON_MATCHLOAD);

    /// <summary>Starts the user's game with the request of its stage.</summary>
    public void SendMatchStart(int gameNo, PlayStyle style, int passInning) =>
        request.Send(() =>
            !seasonMgr.isPennantRace ? OnSend_R_POSTSEASON_MATCHSTART(gameNo, style, passInning)
            : seasonMgr.isPlayAllStar ? OnSend_R_SEASON_MATCHSTART_ALLSTAR(gameNo, style, passInning)
            : OnSend_R_SEASON_MATCHSTART(gameNo, style, passInning)
        );

    /// <summary>Reports a finished game in the form that fits it. A user's game that the server never started was a quick one.</summary>
    public void SendMatchEnd(MatchPlay game)
    {
        // For example, in the pennant race another team's game goes out as MATCHEND_AI and its
        // answer refreshes MatchFinish; the user's own goes as MATCHEND or MATCHEND_Q, and both
        // refresh MatchResult.
        bool isRegular = seasonMgr.isPennantRace;
        Func<int, Result> send;
        if (game != seasonMgr.GetUserMatchPlay())
            send = isRegular ? OnSend_R_SEASON_MATCHEND_AI : OnSend_R_POSTSEASON_MATCHEND_AI;
        else if (seasonMgr.seasonInfo.isMatchPlaying)
            send = isRegular ? OnSend_R_SEASON_MATCHEND : OnSend_R_POSTSEASON_MATCHEND;
        else
            send = isRegular ? OnSend_R_SEASON_MATCHEND_Q : OnSend_R_POSTSEASON_MATCHEND_Q;
        // Unlike in SendMatchStart, the form is already fixed here, so a retry repeats it even if
        // isMatchPlaying has changed since.
        request.Send(() => send(game.gameNo));
    }

    public void OnSend_R_SEASON_PENNENTRACE_END(List<PlayerAwardInfo> awards) =>
        request.Send(() => GProtocol.OnSend_R_SEASON_PENNENTRACE_END(awards));

    public void OnSend_R_POSTSEASON_LOAD() => request.Send(GProtocol.OnSend_R_POSTSEASON_LOAD);

    public void OnSend_R_POSTSEASON_END() => request.Send(GProtocol.OnSend_R_POSTSEASON_END);

    public void OnSend_R_HR_LOAD() => request.Send(GX.OnSend_R_HR_LOAD);

    void OnSend_R_HR_START() => request.Send(GX.OnSend_R_HR_START);

    public void OnSend_R_HR_MATCHSTART(HRDerbyRound pairing) => request.Send(() => GX.OnSend_R_HR_MATCHSTART(pairing));

    public void OnSend_R_HR_MATCHEND(HRDerbyRound pairing) => request.Send(() => GX.OnSend_R_HR_MATCHEND(pairing));

    public void OnSend_R_HR_END() => request.Send(GX.OnSend_R_HR_END);
}
