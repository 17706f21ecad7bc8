/*
 * Turns the finished play into statistics and situations in GameRecorder. Fielders' errors come
 * first, then the runners, then the batter. The runners' pass must come before the batter's,
 * because the forced outs, advances and outs it finds decide whether the batter made a hit, a
 * sacrifice or a double play. All three read the end state of the play from the engine and from
 * gameInfo, so they have to run before either is reset.
 */
using Tarq.Mechanism;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Match;

// The official scorer: what the play on the field counts as.
partial class BasePlayModule
{
    protected void OnRecording()
    {
        OnRecording_Defender();
        OnRecording_Runner(out bool bForceOut, out bool bAdvance, out int runnerOutCount, out int score);
        OnRecording_Batter(bForceOut, bAdvance, runnerOutCount, score);
    }

    protected void OnRecording_Defender()
    {
        // Relies on the fielders' positions being consecutive in the enum, from the pitcher to the
        // right fielder.
        for (var position = E_PLAYER_POSITION.ePP_P; position <= E_PLAYER_POSITION.ePP_RF; position++)
        {
            if (
                PlayEngine.GetDPlayer(position) is not { isDestroyed: false, ErrorCount: > 0 } fielder
                || playerMgr.GetPlayer(position) is not { } player
            )
                continue;
            GameRecorder.OnError(player, fielder.ErrorCount);
            GameRecorder.OnSituation(GameSituationType.E, player, fielder.ErrorCount);
        }
    }

    /// <summary>
    /// The flags are true if they hold for at least one runner, and the outs count runners only,
    /// not the batter. The score is runsOfPlay and is not summed up in the loop.
    /// </summary>
    protected void OnRecording_Runner(out bool bForceOut, out bool bAdvance, out int runnerOutCount, out int score)
    {
        (bForceOut, bAdvance, runnerOutCount, score) = (false, false, 0, runsOfPlay);
        foreach (var position in GameAct.runnerPositions)
        {
            if (playerMgr.GetPlayer(position) is not { } player || PlayEngine.GetRunner(position) is not { } runner)
                continue;
            // Compares bases by their order in the enum: a start at Base1 and an end at Base2 is
            // an advance, an end on the starting base is not.
            bool hasAdvanced = runner.startBase < runner.currentBase;
            bAdvance |= hasAdvanced;
            if (runner.isOut)
            {
                GameRecorder.OnRunnerOut(pitcher);
                bForceOut |= runner.wasForcedOut;
                runnerOutCount++;
                // A pickoff needs the runner whose base the hold throw went to. If he was
                // stealing, RecordSteal deals with him instead.
                if (!gameInfo.isSteal && GameAct.BaseOf(position) == gameInfo.holdBase)
                    GameRecorder.OnSituation(GameSituationType.PKO, player, 0);
            }
            else if (runner.isScore)
                GameRecorder.OnRunsSocred(player);
            RecordSteal(player, runner, position, hasAdvanced);
            // The && binds first: either he had advanced, or the ball was hit and he was not
            // forced.
            bool isOutOnBases = hasAdvanced || gameInfo.isHit && !runner.wasForcedOut;
            // Holds only while holdBase is Max, so an out after a throw to hold a runner is not
            // recorded as OOB.
            if (runner.isOut && isOutOnBases && gameInfo.holdBase == BaseType.Max)
                GameRecorder.OnSituation(GameSituationType.OOB, player, 0);
        }
    }

    void RecordSteal(Player player, RunnerAI runner, E_PLAYER_POSITION position, bool hasAdvanced)
    {
        // A base that the pitch gave him is no steal. An uncaught third strike or a hit batter
        // rules it out for all runners, a walk only for those it pushed on.
        bool isBaseGiven =
            gameInfo.hitResult is HitResult.NotOut or HitResult.HitByPitch
            || gameInfo.hitResult == HitResult.Balls && IsForcedByWalk(position);
        if (gameInfo.isHit || isBaseGiven || !PlayEngine.INFO_CONTAINER.OnReserveSteal(position))
            return;
        // The turn ended with someone else's out while he was still running. With two outs and a
        // strikeout for the third, a runner short of the next base gets neither SB nor CS.
        bool endedElsewhere = gameInfo.outCount >= 3 && !runner.isOut;
        if (!hasAdvanced && endedElsewhere)
            return;
        // Reaching the next base is enough. A runner who steals second and is then out at third
        // gets the steal here and OOB in the caller.
        GameRecorder.OnStolenBase(player, hasAdvanced);
        GameRecorder.OnSituation(hasAdvanced ? GameSituationType.SB : GameSituationType.CS, player, 0);
    }

    /// <summary>
    /// True when each position behind him has a runner. With first empty, a runner on second is not
    /// forced; a runner on first has nobody behind him, and All on an empty sequence is true.
    /// </summary>
    static bool IsForcedByWalk(E_PLAYER_POSITION position) =>
        GameAct.runnerPositions.TakeWhile(behind => behind < position).All(static behind => PlayEngine.GetRunner(behind) != null);

    protected void OnRecording_Batter(bool bForceOut, bool bAdvance, int runnerOutCount, int score)
    {
        // Without a runner for the batter only the error is logged; the fielders and runners are
        // already recorded by then.
        if (PlayEngine.GetRunner(E_PLAYER_POSITION.ePP_BATTER) is not { } runner)
            Log.Error(" >> Batter recording failed! : Null-Batter");
        else if (gameInfo.hitResult == HitResult.NotOut)
        {
            // A strikeout either way, but an out only when he was thrown out.
            RecordStrikeOut(runner.isOut);
            if (runner.isScore)
                GameRecorder.OnRunsSocred(batter);
        }
        else if (runner.isOut)
            RecordBatterOut(runner, bForceOut, bAdvance, runnerOutCount, score);
        else
            RecordBatterSafe(runner, bForceOut, score);
    }

    void LogBatter(GameSituationType situation, int extraValue = 0) => GameRecorder.OnSituation(situation, batter, extraValue);

    /// <summary>
    /// The strikeout is logged either way; the flag only tells the recorder whether it also made an
    /// out.
    /// </summary>
    void RecordStrikeOut(bool isOut)
    {
        GameRecorder.OnStrikeOut(batter, isOut);
        LogBatter(GameSituationType.SO);
    }

    void RecordBatterSafe(RunnerAI runner, bool bForceOut, int score)
    {
        // The batter of a pitch that was not hit may be on his way to first, or still at bat: neither is a hit or a fielder's choice.
        if (gameInfo.isHit && !gameInfo.isFoul && gameInfo.hitResult != HitResult.Homerun)
            RecordBallInPlay(runner, bForceOut, score);
        // A ball hit over the fence is recorded here, which is why the call above leaves it out;
        // otherwise it would count twice.
        switch (gameInfo.hitResult)
        {
            case HitResult.Homerun:
                GameRecorder.OnHomeRun(batter);
                LogBatter(GameSituationType.HR, score);
                break;
            case HitResult.Balls:
                GameRecorder.OnBaseOnBalls(batter);
                LogBatter(GameSituationType.BB, score);
                break;
            case HitResult.HitByPitch:
                GameRecorder.OnHitByPitchedBall(batter);
                LogBatter(GameSituationType.HBP, score);
                break;
        }
        if (runner.isScore)
            GameRecorder.OnRunsSocred(batter);
    }

    /// <summary>
    /// The order of the tests matters. A runner forced out means no hit for the batter, even though
    /// he is safe. Next comes a batter who got all the way home. A ground double counts as two
    /// bases wherever his runner stands just now, and the rest count by the base reached.
    /// </summary>
    void RecordBallInPlay(RunnerAI runner, bool bForceOut, int score)
    {
        if (bForceOut)
        {
            GameRecorder.OnAtBat(batter);
            LogBatter(GameSituationType.GO, score);
        }
        else if (runner.currentBase == MBaseType.BaseH)
        {
            GameRecorder.OnHomeRun(batter);
            LogBatter(GameSituationType.HR, score + 1);
        }
        else if (gameInfo.hitResult == HitResult.GroundDouble)
            RecordHit(MBaseType.Base2, score);
        else
            RecordHit(runner.currentBase, score);
    }

    /// <summary>
    /// Any other base records nothing, so a batter who stands on no base gets no hit.
    /// </summary>
    void RecordHit(MBaseType reached, int score)
    {
        switch (reached)
        {
            case MBaseType.Base1:
                GameRecorder.OnSingleHit(batter);
                LogBatter(GameSituationType.HIT, score);
                break;
            case MBaseType.Base2:
                GameRecorder.OnDoubleHit(batter);
                LogBatter(GameSituationType.HIT_2B, score);
                break;
            case MBaseType.Base3:
                GameRecorder.OnTripleHit(batter);
                LogBatter(GameSituationType.HIT_3B, score);
                break;
        }
    }

    void RecordBatterOut(RunnerAI runner, bool bForceOut, bool bAdvance, int runnerOutCount, int score)
    {
        bool isFlyOut = gameInfo.hitResult == HitResult.FlyOut;
        // No runner may be out and the third out may not have been made. A bunt that moves a
        // runner from first to second while the batter is thrown out passes, since bAdvance is
        // then true as well.
        bool isSacrificeBunt = runnerOutCount == 0 && gameInfo.isBuntReady && gameInfo.outCount < 3;
        bool isSacrificeFly = isFlyOut && score >= 1;
        // Comes first, so that a bunt out counts as a strikeout and never as a sacrifice.
        if (gameInfo.hitResult is HitResult.StrikeOut or HitResult.BuntOut)
            RecordStrikeOut(isOut: true);
        else if (!bForceOut && bAdvance && (isSacrificeBunt || isSacrificeFly))
        {
            GameRecorder.OnSacrificeHit(batter);
            LogBatter(gameInfo.isBuntReady ? GameSituationType.SAC : GameSituationType.SF, score);
        }
        else if (isFlyOut)
        {
            GameRecorder.OnHitOut(batter);
            LogBatter(GameSituationType.AO);
        }
        else if (runner.wasForcedOut)
        {
            GameRecorder.OnHitOut(batter);
            // The batter's own out is not in runnerOutCount: 0 is a plain ground out, 1 makes two
            // outs on the play, and 2 or more make three.
            if (runnerOutCount == 0)
                LogBatter(GameSituationType.GO, score);
            else
                LogBatter(runnerOutCount == 1 ? GameSituationType.GDP : GameSituationType.TP);
        }
        else
        {
            // Thrown out going for one base more: he keeps the hit that he had.
            RecordHit(runner.currentBase, score);
            GameRecorder.OnRunnerOut(pitcher);
            LogBatter(GameSituationType.OOB, score);
        }
    }
}
