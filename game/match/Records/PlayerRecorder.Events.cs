/*
 * Turns the events of a play into counters and streaks. Most events are called on the batter's or
 * runner's recorder, which books his own side and passes the pitcher's share to opponentPitcher
 * through OnBatterFaced. OnEnterAtBat therefore has to come before the result of the plate
 * appearance, and the pitcher it sets stays in place until a later run is charged. OnStartPitcher,
 * OnPError and OnRunnerOut are called on the pitcher's own recorder.
 */
using B = BatterRecord.Type;
using P = PitcherRecord.Type;
using S = StreakRecord.Type;

namespace Match;

/// <summary>What each event adds to the counters and streaks of the player and of the pitcher he faces.</summary>
partial class PlayerRecorder
{
    public void OnEnterPlayer(int lineup, int order)
    {
        batterRecord.SetGamePlay(lineup, order);
        SetRecord(B.Game, 1);
        isChangable = false;
    }

    /// <summary>A pinch runner's run is charged like that of the runner he replaces.</summary>
    public void OnChangePlayer(PlayerRecorder inPlayer)
    {
        inPlayer.OnEnterPlayer(batterRecord.lineup, batterRecord.order + 1);
        (inPlayer.isBaseOfError, inPlayer.opponentPitcher) = (isBaseOfError, opponentPitcher);
    }

    /// <summary>
    /// Game is set to 1 and not added to, and goes unreported.
    /// </summary>
    public void OnStartPitcher(int order, int enterInning)
    {
        pitcherRecord.SetGamePlay(order);
        pitcherRecord.SetEnterInning(enterInning);
        SetRecord(P.Game, 1, false);
        isChangable = false;
    }

    /// <summary>
    /// Called on the pitcher who leaves: after a starter of order 1 the next gets 2.
    /// PitchingDecisions finds the replaced pitcher by stepping one order back.
    /// </summary>
    public void OnChangePitcher(PlayerRecorder inPlayer, int enterInning) => inPlayer.OnStartPitcher(pitcherOrder + 1, enterInning);

    /// <summary>
    /// Clears the error flag of his last time on base, which would otherwise make his next run
    /// unearned.
    /// </summary>
    public void OnEnterAtBat(PlayerRecorder? opPitcher) => (opponentPitcher, isBaseOfError) = (opPitcher, false);

    public void OnSingleHit() => OnHit(B.Hit1, P.PHit);

    public void OnDoubleHit() => OnHit(B.Hit2, P.PHit);

    public void OnTripleHit() => OnHit(B.Hit3, P.PHit);

    /// <summary>
    /// A home run counts as a hit allowed too, so the no-hitter check on PHit sees it.
    /// </summary>
    public void OnHomeRun() => OnHit(B.Homerun, P.PHomerun, P.PHit);

    public void OnBaseOnBalls() => OnWalk(B.Balls, P.Balls);

    public void OnHitByPitchedBall() => OnWalk(B.BallD, P.BallD);

    /// <summary>He is not out when the fielders have misplayed his bunt.</summary>
    public void OnSacrificeHit(bool isOut = true)
    {
        // Bat goes up on walks and sacrifices as well, so it counts plate appearances. His hit
        // streaks are left alone here.
        AddRecord(B.Bat);
        AddRecord(B.SacrificeHit);
        opponentPitcher?.OnBatterFaced(isOut, isStrikeOut: false, P.SacrificeHit);
    }

    public void OnBaseByError()
    {
        isBaseOfError = true;
        AddRecord(B.Bat);
        BreakHitStreaks();
        opponentPitcher?.OnBatterFaced(isOut: false, isStrikeOut: false);
    }

    /// <summary>He is not out when he reaches base on a dropped third strike.</summary>
    public void OnStrikeOut(bool isOut = true)
    {
        AddRecord(B.Bat);
        AddRecord(B.StrikeOut);
        BreakHitStreaks();
        opponentPitcher?.OnBatterFaced(isOut, isStrikeOut: true, P.PStrikeOut);
    }

    public void OnHitOut()
    {
        AddRecord(B.Bat);
        BreakHitStreaks();
        opponentPitcher?.OnBatterFaced(isOut: true, isStrikeOut: false);
    }

    /// <summary>Safe on a force play: no streak goes on or ends.</summary>
    public void OnAtBat()
    {
        AddRecord(B.Bat);
        // Bypasses OnBatterFaced, which would end the pitcher's streaks. The out on the other
        // runner is not booked here.
        opponentPitcher?.AddRecord(P.OpponentBat);
    }

    public void OnStolenBase(bool isSucceeded)
    {
        AddRecord(B.StealTry);
        if (isSucceeded)
            AddRecord(B.StealSuccess);
    }

    public void OnRunsSocred()
    {
        AddRecord(B.Runs);
        // Charged to the pitcher he batted against, even if a reliever is on the mound by now.
        if (!isBaseOfError)
            opponentPitcher?.AddRecord(P.ER);
    }

    public void OnRunsBattedIn(int point) => AddRecord(B.RBI, point);

    public void OnError(int count)
    {
        AddRecord(B.BError, count);
        teamRecorder.AddError(1);
    }

    public void OnPError(int count)
    {
        AddRecord(P.PError, count);
        teamRecorder.AddError(1);
    }

    /// <summary>
    /// For outs other than the batter's. In a double play OnHitOut brings one out and this call the
    /// second, with no extra batter faced.
    /// </summary>
    public void OnRunnerOut() => AddRecord(P.Outs);

    void OnHit(B kind, params ReadOnlySpan<P> allowed)
    {
        AddRecord(B.Bat);
        AddRecord(kind);
        teamRecorder.AddHits(1);
        OnStreakHit(true);
        OnStreakHomeRun(kind == B.Homerun);
        opponentPitcher?.OnBatterFaced(isOut: false, isStrikeOut: false, allowed);
    }

    void OnWalk(B kind, P allowed)
    {
        AddRecord(B.Bat);
        AddRecord(kind);
        teamRecorder.AddBaseOnBalls(1);
        opponentPitcher?.OnBatterFaced(isOut: false, isStrikeOut: false, allowed);
    }

    /// <summary>
    /// Runs on the pitcher's recorder. A dropped third strike with the batter safe adds a strikeout
    /// but no out, so Bat_Strikeout goes on while Bat_Out ends.
    /// </summary>
    void OnBatterFaced(bool isOut, bool isStrikeOut, params ReadOnlySpan<P> counters)
    {
        AddRecord(P.OpponentBat);
        foreach (var counter in counters)
            AddRecord(counter);
        if (isOut)
            AddRecord(P.Outs);
        OnStreakPHit(isOut);
        OnStreakStrikeOut(isStrikeOut);
    }

    void BreakHitStreaks()
    {
        OnStreakHit(false);
        OnStreakHomeRun(false);
    }

    /// <summary>
    /// Stores and reports the streak only if it has changed. For a player without a streak record
    /// SetRecord drops the result.
    /// </summary>
    void OnStreakRecord(S type, bool isRenew)
    {
        var streak = GetRecord(type);
        bool isChanged = isRenew ? streak.Renew(1) : streak.Break();
        if (isChanged)
            SetRecord(type, streak, true);
    }

    void OnStreakHit(bool isRenew) => OnStreakRecord(S.Bat_Hit, isRenew);

    void OnStreakHomeRun(bool isRenew) => OnStreakRecord(S.Bat_Homerun, isRenew);

    void OnStreakPHit(bool isRenew) => OnStreakRecord(S.Bat_Out, isRenew);

    void OnStreakStrikeOut(bool isRenew) => OnStreakRecord(S.Bat_Strikeout, isRenew);

    /// <summary>
    /// Call it once, after PitchingDecisions has credited the quality starts, because Game_QS reads
    /// that counter and a second call would renew the streaks again.
    /// </summary>
    public void OnGameEnd() => OnStreakGame();

    void OnStreakGame()
    {
        // One who did not play keeps his game streaks as they were.
        if (batterRecord.isGamePlay)
        {
            OnStreakRecord(S.Game_Hit, batterRecord.HIT > 0);
            OnStreakRecord(S.Game_Homerun, GetRecord(B.Homerun) > 0);
            OnStreakRecord(S.Game_RBI, GetRecord(B.RBI) > 0);
            OnStreakRecord(S.Game_Runs, GetRecord(B.Runs) > 0);
            OnStreakRecord(S.Game_Steal, GetRecord(B.StealSuccess) > 0);
        }
        if (pitcherRecord.isGamePlay)
            OnStreakRecord(S.Game_QS, GetRecord(P.QS) > 0);
    }
}
