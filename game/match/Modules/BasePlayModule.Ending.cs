/*
 * Plays out the result, from the celebration to the report to the game interface. A defensive win,
 * a walk-off hit and walk-off base running lead to Champion, a walk-off home run to Score, and a
 * draw straight to GameEnd. A celebration that does have a scene is left by its update handler
 * once its time is over. GameEnd then closes and sends the records, and after its own time gives
 * way to GameExit.
 */
using Tarq.Mechanism;

namespace Match;

// The end of the game. Each celebration gives way to the next at once when it has no cut scene.
partial class BasePlayModule
{
    /// <param name="endHR">A walk-off home run, whose runs are not on the board yet.</param>
    protected void OnPlayMatchEndSound(bool endHR)
    {
        // The batter and the runners are added for a walk-off home run: at 3 to 4 with two on, 3 +
        // (2 + 1) - 4 gives a home lead of 2. Without them the winners would seem to be one
        // behind.
        int homeLead = gameInfo.homeScore + (endHR ? runnersOnBase + 1 : 0) - gameInfo.awayScore;
        // The sign turns when the user is the visitor: a home lead of 2 becomes -2 and plays the
        // losing music. A lead of 0, as in a draw, plays the winning music. The crowd still gets
        // the lead as the home side sees it.
        int userLead = gameMgr.myTeam == gameMgr.homeTeam ? homeLead : -homeLead;
        PlayBGM(userLead >= 0 ? BGMSoundType.InGame_Win : BGMSoundType.InGame_Lose);
        gameSound.crowd.EndGame(homeLead);
        gameSound.PlayCommentary(CommentarySituation.Closing);
    }

    void NextNowWhenOver(GameStateType state, GameStateType next)
    {
        if (IsTimeOver(state))
            NextNow(next);
    }

    /// <summary>Enters GameEnd itself, where any other request for it would decide the ending once more.</summary>
    void FinishGame() => gameMgr.SetGameState(GameStateType.GameEnd, force: true, fromGameEndDirection: true);

    protected virtual void OnEnterWinningDefense()
    {
        OnPlayMatchEndSound(false);
        // In a champion series the test ends at its first half, so the defensive scene is not
        // started and the ceremony in Champion takes its place.
        if (ActState.IsChampionSeries() || !ActState.OnDirectionWinOnDefense())
            NextNow(GameStateType.Champion);
    }

    protected virtual void OnUpdateWinningDefense() => NextNowWhenOver(GameStateType.WinningDefense, GameStateType.Champion);

    protected virtual void OnExitWinningDefense() { }

    protected virtual void OnEnterGoodbyeHit()
    {
        OnPlayMatchEndSound(false);
        if (!ActState.OnDirectionGoodbyeHit())
            NextNow(GameStateType.Champion);
    }

    protected virtual void OnUpdateGoodbyeHit() => NextNowWhenOver(GameStateType.GoodBye_Hit, GameStateType.Champion);

    protected virtual void OnExitGoodbyeHit() { }

    protected virtual void OnEnterGoodbyeHomeRun()
    {
        OnPlayMatchEndSound(true);
        // Score follows, not Champion, because the runs of this hit still have to be counted.
        if (!ActState.OnDirectionGoodbyeHomerun())
            NextNow(GameStateType.Score);
    }

    protected virtual void OnUpdateGoodbyeHomeRun() => NextNowWhenOver(GameStateType.GoodBye_HomeRun, GameStateType.Score);

    protected virtual void OnExitGoodbyeHomeRun() { }

    protected virtual void OnEnterGoodbyeBaseRunning()
    {
        OnPlayMatchEndSound(false);
        if (!ActState.OnDirectionGoodbyeBaseRunning())
            NextNow(GameStateType.Champion);
    }

    protected virtual void OnUpdateGoodbyeBaseRunning() => NextNowWhenOver(GameStateType.GoodBye_BaseRunning, GameStateType.Champion);

    protected virtual void OnExitGoodbyeBaseRunning() { }

    protected virtual void OnEnterDraw()
    {
        OnPlayMatchEndSound(false);
        if (!ActState.OnDirectionDraw())
            FinishGame();
    }

    protected virtual void OnUpdateDraw()
    {
        if (IsTimeOver(GameStateType.Draw))
            FinishGame();
    }

    protected virtual void OnExitDraw() { }

    protected virtual void OnEnterChampion()
    {
        // Outside a champion series this state is only a passage: the game is finished within the
        // same call.
        if (!ActState.IsChampionSeries() || !ActState.OnDirectionChampion())
            FinishGame();
    }

    protected virtual void OnUpdateChampion()
    {
        if (IsTimeOver(GameStateType.Champion))
            FinishGame();
    }

    protected virtual void OnExitChampion() { }

    protected virtual void OnEnterGameEnd()
    {
        CloseRecords();
        PlayDirection(IngameDirectionType.GameEnd);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.Reset);
    }

    protected void CloseRecords()
    {
        // The recorder closes before the result is gathered, and the end of the turn is sent
        // before the end of the game.
        GameRecorder.OnGameEnd();
        gameResult.GatherBy(gameMgr);
        GameKeeper.OnSend_INGAME_TURNEND();
        GameKeeper.OnSend_INGAME_GAMEEND();
    }

    protected virtual void OnUpdateGameEnd() => NextWhenOver(GameStateType.GameEnd, GameStateType.GameExit);

    protected virtual void OnExitGameEnd() { }

    protected virtual void OnEnterGameExit() => gameInterface.OnGameEnd(Instance.MatchInfo.gameMode, GetModuleType());

    protected virtual void OnUpdateGameExit() { }

    protected virtual void OnExitGameExit() { }
}
