/*
 * Passes events of the match on to the recorders of the players concerned, to the match's own
 * recorder, to the game keeper and to the play log. The methods are static and find the running
 * match through the match property, so a match must exist when they are called. Most only forward
 * to a player's recorder; a player change, an error and a log entry need a choice or an order of
 * steps, which is made here.
 */
namespace Match;

/// <summary>Where the match reports what happened. A missing player or recorder is ignored.</summary>
partial class GameRecorder
{
    /// <summary>A resumed match has started already, and keeps its records.</summary>
    public static void OnGameStart()
    {
        // GameStart resets the decisions and starts both team recorders anew, so it must not run
        // for a match that is under way.
        if (!match.gameRecorder.isStarted)
            match.gameRecorder.GameStart();
    }

    public static void OnGameEnd() => match.gameRecorder.GameEnd();

    public static void OnStartPlayer(Player? player, int lineup, int order, bool isBatter)
    {
        // A starting pitcher is entered with inning 1; one who comes in later gets his inning
        // through OnChangePlayer.
        if (isBatter)
            player?.recorder?.OnEnterPlayer(lineup, order);
        else
            player?.recorder?.OnStartPitcher(order, 1);
    }

    public static void OnChangePlayer(Player? inPlayer, Player? outPlayer, bool isBatter, int enterInning)
    {
        // Both recorders are needed, since the leaving player's recorder hands over to the
        // entering one; if either is missing, nothing is booked.
        if (inPlayer?.recorder is not { } entering || outPlayer?.recorder is not { } leaving)
            return;
        if (isBatter)
        {
            leaving.OnChangePlayer(entering);
            return;
        }
        leaving.OnChangePitcher(entering, enterInning);
        // Comes after the handover, because ChangePitcher accepts only a pitcher whose record is
        // already marked as in play and logs an error otherwise.
        match.gameRecorder.ChangePitcher(entering);
    }

    public static void OnEnterAtBat(Player? batter, Player? pitcher)
    {
        if (pitcher?.recorder is { } opponent)
            batter?.recorder?.OnEnterAtBat(opponent);
    }

    public static void OnSingleHit(Player? batter) => batter?.recorder?.OnSingleHit();

    public static void OnDoubleHit(Player? batter) => batter?.recorder?.OnDoubleHit();

    public static void OnTripleHit(Player? batter) => batter?.recorder?.OnTripleHit();

    public static void OnHomeRun(Player? batter) => batter?.recorder?.OnHomeRun();

    public static void OnBaseOnBalls(Player? batter) => batter?.recorder?.OnBaseOnBalls();

    public static void OnHitByPitchedBall(Player? batter) => batter?.recorder?.OnHitByPitchedBall();

    public static void OnSacrificeHit(Player? batter, bool isOut = true) => batter?.recorder?.OnSacrificeHit(isOut);

    public static void OnBaseByError(Player? batter) => batter?.recorder?.OnBaseByError();

    /// <summary>The batter is not out when he reaches base on a dropped third strike.</summary>
    public static void OnStrikeOut(Player? batter, bool isOut = true) => batter?.recorder?.OnStrikeOut(isOut);

    public static void OnHitOut(Player? batter) => batter?.recorder?.OnHitOut();

    public static void OnAtBat(Player? batter) => batter?.recorder?.OnAtBat();

    public static void OnRunnerOut(Player? pitcher) => pitcher?.recorder?.OnRunnerOut();

    public static void OnStolenBase(Player? runner, bool isSucceeded) => runner?.recorder?.OnStolenBase(isSucceeded);

    public static void OnRunsSocred(Player? runner) => runner?.recorder?.OnRunsSocred();

    public static void OnRunsBattedIn(Player? batter, int point) => batter?.recorder?.OnRunsBattedIn(point);

    public static void OnError(Player? defender, int count)
    {
        // The pitcher's errors are booked by a method of their own. The test is against the
        // pitcher now on the defending team, so a pitcher who has been replaced counts as an
        // ordinary fielder.
        if (defender == match.defenseTeam.pitcher)
            defender?.recorder?.OnPError(count);
        else
            defender?.recorder?.OnError(count);
    }

    public static void OnSendRecord(FieldType side, long cardUID, int cardTID, BatterRecord.Type recType, int recValue) =>
        match.gameKeeper?.AddRecord(side, cardUID, cardTID, recType, recValue);

    public static void OnSendRecord(FieldType side, long cardUID, int cardTID, PitcherRecord.Type recType, int recValue) =>
        match.gameKeeper?.AddRecord(side, cardUID, cardTID, recType, recValue);

    public static void OnSendRecord(FieldType side, int playerUID, StreakRecord.Type recType, StreakRecord.Value recValue) =>
        match.gameKeeper?.AddRecord(side, playerUID, recType, recValue);

    /// <summary>Adds an entry to the play log.</summary>
    public static void OnSituation(GameSituationType type, Player? player, int extraValue = 0)
    {
        // The recorder is not read below, but a player without one gets no entry, just as his
        // statistics are not kept.
        if (player?.recorder == null)
            return;
        var info = new GameSituationInfo
        {
            inning = match.gameInfo.inning,
            inningType = match.gameInfo.inningType,
            cardTID = player.cardTID,
            situation = type,
            position = player.position,
            index = player.slotIndex,
            overall = player.gameOverall,
            extraValue = extraValue,
        };
        // The log writes the sequence number into the entry it is given, so the sending side gets
        // its own copy. The copy is made first and therefore still has sequence 0.
        if (match.isNetworkGame)
            match.sendSituation.Happend(info.Clone());
        match.gameSituation.Happend(info);
    }
}
