/*
 * Turns events on the field into calls. Reports about runners and fielders enter at OnJudgeReport,
 * which drops those that come too late and sends the others on to be judged as a catch, misplay,
 * tag, force play or run. A pitch that was not put in play enters at OnThrowEnd, which branches on
 * gameInfo.hitResult. Outs from both ways meet in OnJudgeRunnerOut, and CallOut raises the out
 * count. The state is kept in gameInfo and in the runners; events, sounds, comments and network
 * messages follow from it.
 */
using Tarq.Mechanism;
using static E_PLAYER_POSITION;

namespace Match;

// Out or safe, ball or strike.
partial class ActState
{
    const float cheerFadeTime = 1;

    static MatchProtocol protocol => Instance.matchProtocol!;
    static bool isDefenseDecidedHere => _gameMgr.defenseTeam.isDecidedHere;
    /// <summary>
    /// BaseType.Max stands for no base being held.
    /// </summary>
    static bool isPickOff => gameInfo.holdBase != BaseType.Max;

    /// <summary>From the ninth on, these runs would put the home team ahead and end the game.</summary>
    public static bool IsWalkOff(int runs) => runs >= gameInfo.gameScore.runsToWin;

    public static void OnJudgeReport(AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase) =>
        OnJudgeReport(report, _gameMgr.playerMgr.GetPlayer(position), targetBase);

    static void OnJudgeReport(AI_REPORT report, Player? player, MBaseType targetBase)
    {
        // Nobody may be at the reported position, and a report can still arrive after the play is
        // over.
        if (player == null || !IsBallAlive())
            return;
        // The report comes from the fielder, but the out is the batter's and belongs to no base.
        if (report == AI_REPORT.eAR_FLY_CATCH)
        {
            OnJudgeRunnerOut(ePP_BATTER, isOut: true, isFlyOut: true);
            PlayEvents.Raise(JUDGE_EVENT_TYPE.BaseJudgement, MBaseType.None, true);
            return;
        }
        if (report == AI_REPORT.eAR_DEFENDER_MISPLAY)
        {
            OnMisplay(player.actorPosition, targetBase);
            return;
        }
        // Arrivals, tags and force plays are judged only where the fielding side is decided.
        // Catches and misplays have been handled above without this condition.
        if (!isDefenseDecidedHere)
            return;
        switch (report)
        {
            case AI_REPORT.eAR_ATTACKER_BASE_REACH:
                OnRunnerReach(player);
                break;
            case AI_REPORT.eAR_DEFENDER_BASE_TAG:
                JudgeTag(player, targetBase);
                break;
            // Catching the ball at the base and reaching the base are judged alike.
            case AI_REPORT.eAR_DEFENDER_BASE_CATCH or AI_REPORT.eAR_DEFENDER_BASE_REACH:
                JudgeForcePlay(targetBase);
                break;
        }
    }

    /// <summary>
    /// False once nothing can be called any more: after the game or the third out, on a plain foul,
    /// and on a ground double or home run. A network game also needs a play that is present and not
    /// settled.
    /// </summary>
    static bool IsBallAlive()
    {
        // When the fielding side's client is cut off, the relay may end a play whose last tag this client is still about to make.
        if (_gameMgr.isNetworkGame && protocol.play is not { isSettled: false })
            return false;
        var info = gameInfo;
        // A foul that is caught, or a bunt that is out, still has an out to be called, so it does
        // not end the play here.
        bool isPlainFoul = info.isFoul && info.hitResult is not (HitResult.FlyOut or HitResult.BuntOut);
        bool isOutOfPark = info.hitResult is HitResult.GroundDouble or HitResult.Homerun;
        return !info.IsGameEnd() && info.outCount < 3 && !isPlainFoul && !isOutOfPark;
    }

    static void OnRunnerReach(Player player)
    {
        // In a network game the arrival is only sent, and no score is requested here.
        if (_gameMgr.isNetworkGame)
        {
            protocol.OnSend_N_MATCH_ATTACKER_BASE_REACH(player.actorPosition);
            return;
        }
        // An arrival needs action here only if it ends the game. With 2 runs to win, one runner
        // home changes nothing, and the second requests the score.
        if (!IsWalkOff(AIFunc.GetRunnerCount(RunnerCountType.score)))
            return;
        // The game ends before the batter is on first, but the hit is his.
        bool isHit = !PlayEngine.INFO_CONTAINER.StealOrHoldOrWildPitch;
        if (isHit && PlayEngine.GetRunner(ePP_BATTER) is { isOut: false, currentBase: MBaseType.None } batter)
            batter.SetCurrentBase(MBaseType.Base1);
        Request(GameStateType.Score);
    }

    static void JudgeTag(Player player, MBaseType targetBase)
    {
        // The reported player is looked up as a runner: he is the one tagged, not the fielder.
        if (PlayEngine.GetRunner(player.actorPosition) is not { } runner)
            return;
        // A runner who is out already must not raise the out count again. The message still goes
        // out, with ePP_RUNNER_TOTAL in place of a runner.
        if (runner.isOut)
        {
            protocol.OnSend_N_MATCH_DEFENDER_BASE_TAG(ePP_RUNNER_TOTAL, ePP_NONE, false);
            return;
        }
        // Having reached his base before the tag makes him safe.
        bool isOut = !runner.isBaseReach;
        OnJudgeRunnerOut(runner.playerRole, isOut, false);
        protocol.OnSend_N_MATCH_DEFENDER_BASE_TAG(player.actorPosition, ePP_NONE, isOut);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.BaseJudgement, targetBase, isOut);
    }

    static void JudgeForcePlay(MBaseType targetBase)
    {
        var runner = AIFunc.GetBaseAheadRunner(targetBase, true);
        // There is a call only for a runner who is still in and who either can be put out by a
        // catch at the base or carries ForceSafeSign. In the other cases the message names
        // ePP_RUNNER_TOTAL and no out.
        if (runner == null || runner.isOut || !(runner.isBaseCatchOutState || runner.ForceSafeSign))
        {
            protocol.OnSend_N_MATCH_DEFENDER_BASE_REACH(ePP_RUNNER_TOTAL, ePP_NONE, false);
            return;
        }
        // A batter who is still in his box is out even if isBaseReach is set.
        bool isOut = !runner.isBaseReach || runner.IsInBattersBox();
        OnJudgeRunnerOut(runner.playerRole, isOut, false);
        protocol.OnSend_N_MATCH_DEFENDER_BASE_REACH(runner.playerRole, ePP_NONE, isOut);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.BaseJudgement, targetBase, isOut);
    }

    /// <summary>
    /// The position is looked up twice, as the player for the interface and as the runner for his
    /// base and role. If either is missing, no call is made.
    /// </summary>
    public static void OnJudgeRunnerOut(E_PLAYER_POSITION position, bool isOut, bool isFlyOut)
    {
        if (_gameMgr.playerMgr.GetPlayer(position) is not { } player || PlayEngine.GetRunner(position) is not { } runner)
            return;
        if (isOut)
            CallOut(player, runner, isFlyOut);
        else
            CallSafe(player, runner);
    }

    static void CallSafe(Player player, RunnerAI runner)
    {
        var role = runner.playerRole;
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.OnBaseSafe, (int)role);
        var atBase = runner.targetBase;
        PlayEvents.Raise(COACH_EVENT_TYPE.RunnerSafe, (int)atBase);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.BaseJudgement, atBase, false);
        gameInfo.SetTurnResult(TurnResult.Safe);
        // Once a runner is out, a safe call gets no comment.
        if (AIFunc.GetRunnerCount(RunnerCountType.dead) == 0)
        {
            // A pick-off throw during a steal fails this test and goes on to the next, where it
            // can still count as a stolen base.
            if (!gameInfo.isSteal && isPickOff)
                Comment(CommentarySituation.HoldJudge);
            else if (PlayEngine.INFO_CONTAINER.OnReserveSteal(role))
                Comment(CommentarySituation.StealSuccess);
        }
        _gameMgr.gameInterface.OnTurnResult(TurnResult.Safe, player);
        PlaySound(atBase == MBaseType.BaseH ? EffectSoundType.CallHomeSafe : EffectSoundType.CallSafe);
    }

    static void CallOut(Player player, RunnerAI runner, bool isFlyOut)
    {
        var info = gameInfo;
        PlayEvents.Raise(isFlyOut ? OFFENSE_EVENT_TYPE.OnFlyOut : OFFENSE_EVENT_TYPE.OnBaseOut, (int)runner.playerRole);
        _gameMgr.gameSound.StopCheer(cheerFadeTime);
        // Counted before the rest, because the crowd, the scoreboard and the log below use the new
        // number.
        info.IncOutCount();
        // The third out and a strikeout are more than routine for the crowd.
        bool isRoutine = info.outCount < 3 && info.hitResult != HitResult.StrikeOut;
        // The home team fields in the top half, so an out is good for it then.
        _gameMgr.gameSound.crowd.Answer(isGoodForHome: info.inningType == InningType.Top, isRoutine);
        _gameMgr.gameInterface.OnRefreshScoreBoard();
        ReportTurnResult(TurnResult.Out, player);
        PlaySound(runner.targetBase == MBaseType.BaseH ? EffectSoundType.CallHomeOut : EffectSoundType.CallOut);
        // These are the runners who are out, not the outs of the inning. The first may get a
        // comment of its own, the second makes a double play, and a further one gets none.
        int outs = AIFunc.GetRunnerCount(RunnerCountType.dead);
        if (outs == 2)
        {
            Log.Warning(
                "[병살]성공! {0}회{1} {2}아웃 병살 성공!",
                info.inning,
                info.inningType == InningType.Top ? "초" : "말",
                info.outCount
            );
            Comment(CommentarySituation.DoublePlay);
        }
        else if (outs == 1 && CommentOnOut() is { } situation)
            Comment(situation);
    }

    /// <summary>
    /// Null leaves the out without a comment, as for a fly caught in fair ground. A steal is tested
    /// before a pick-off, so an out with both counts as a failed steal.
    /// </summary>
    static CommentarySituation? CommentOnOut()
    {
        // The strikeout has had its own comment.
        if (gameInfo.isSteal)
            return gameInfo.hitResult == HitResult.StrikeOut ? null : CommentarySituation.StealFail;
        if (isPickOff)
            return CommentarySituation.HoldJudge;
        if (gameInfo.isFoul && gameInfo.hitResult == HitResult.FlyOut)
            return CommentarySituation.FoulFlyOut;
        return gameInfo.hitResult == HitResult.GroundBall ? CommentarySituation.DefenderThrowResult : null;
    }

    /// <summary>Applies the result of a pitch that was not put in play.</summary>
    public static void OnThrowEnd()
    {
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.ThrowEnd);
        PlayEvents.Raise(COACH_EVENT_TYPE.PitchEnd);
        // Balls and StrikeOut are results of their own for the pitch that completes the count, so
        // CallWalk and CallStrikeOut do not raise the ball or strike count. A result that is not
        // listed only refreshes the scoreboard.
        switch (gameInfo.hitResult)
        {
            case HitResult.Strike:
                CallStrike();
                break;
            case HitResult.Ball:
                CallBall();
                break;
            case HitResult.HitByPitch:
                CallHitByPitch();
                break;
            case HitResult.Balls:
                CallWalk();
                break;
            case HitResult.StrikeOut:
                CallStrikeOut();
                break;
            case HitResult.NotOut:
                CallDroppedThirdStrike();
                break;
        }
        _gameMgr.gameInterface.OnRefreshScoreBoard();
    }

    /// <summary>What gets away has hit the catcher's body, not his mitt.</summary>
    static void PlayCatch() =>
        PlaySound(gameInfo.isWildPitch || gameInfo.hitResult == HitResult.NotOut ? EffectSoundType.HitBump : EffectSoundType.CatcherCatch);

    static bool hasSwung => gameInfo.swingType != batter_swing.none;

    static void CallStrike()
    {
        if (!hasSwung)
            PlayEvents.Raise(OFFENSE_EVENT_TYPE.BatterHitCancel);
        gameInfo.IncStrikeCount();
        ReportTurnResult(TurnResult.Strike);
        // A strike that gets away is worth its own comment only with runners on; otherwise it is
        // commented like any other.
        if (gameInfo.isWildPitch && AIFunc.GetRunnerCount(RunnerCountType.normal) > 0)
            Comment(CommentarySituation.WildPitch);
        else
            Comment(hasSwung ? CommentarySituation.SwingStrike : CommentarySituation.Strike);
        PlayCatch();
        // The strike has been counted above, so 1 means the first one.
        PlaySound(gameInfo.strikeCount == 1 ? EffectSoundType.CallStrike : EffectSoundType.CallStrike2);
        EndCatcherCatch();
    }

    static void CallBall()
    {
        if (!hasSwung)
            PlayEvents.Raise(OFFENSE_EVENT_TYPE.BatterHitCancel);
        Comment(gameInfo.isWildPitch ? CommentarySituation.WildPitch : CommentarySituation.Ball);
        PlayCatch();
        // Uses the count before this ball is added. The sounds must follow one another in the
        // enum: 0 balls play CallBall, 1 the next, and from 2 on the third.
        PlaySound(EffectSoundType.CallBall + Math.Min(gameInfo.ballCount, 2));
        gameInfo.IncBallCount();
        FinishBall(TurnResult.Ball);
    }

    static void CallWalk()
    {
        PlaySound(EffectSoundType.CallBaseOnBalls);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.BaseOnBalls);
        // An intentional walk resets the runners and has its own scene, without the catch sound or
        // the comment.
        if (gameInfo.isIBB)
        {
            _gameMgr.gameAct.ResetRunners();
            PlayByHand(batter, IngameDirectionType.IntentionalWalk_L, IngameDirectionType.IntentionalWalk_R);
            FinishBall(TurnResult.IntentionalWalk);
            return;
        }
        PlayCatch();
        Comment(CommentarySituation.BaseOnBalls);
        // A steal leaves out the scene and the catcher's ball; the walk itself is reported either
        // way.
        if (!gameInfo.isSteal)
        {
            GiveCatcherBall();
            PlayByHand(batter, IngameDirectionType.Balls_L, IngameDirectionType.Balls_R);
        }
        FinishBall(TurnResult.BaseOnBalls);
    }

    static void FinishBall(TurnResult result)
    {
        ReportTurnResult(result);
        // A ball or walk ends the catcher's catch only while his arm is active on the camera.
        // CallStrike ends it without asking.
        if (_gameMgr.gameCamera.isActiveCatcherArm)
            EndCatcherCatch();
    }

    static void CallHitByPitch()
    {
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.HitByPitch);
        _gameMgr.gameAct.ResetRunners();
        Comment(CommentarySituation.HitByPitch);
        _gameMgr.gameSound.StopCheer(cheerFadeTime);
        PlaySound(EffectSoundType.HitByPitch);
        PlaySound(EffectSoundType.CallHitByPitch);
        // The home team bats in the bottom half, which tells the crowd whose batter was hit.
        _gameMgr.gameSound.crowd.Boo(isHomeBatting: gameInfo.inningType == InningType.Bottom);
        ReportTurnResult(TurnResult.HitByPitch);
        PlayByHand(batter, IngameDirectionType.HitByPitch_L, IngameDirectionType.HitByPitch_R, ePP_BATTER);
        Option.Match.OnPlayVibrate();
    }

    static void CallStrikeOut()
    {
        Comment(hasSwung ? CommentarySituation.SwingOut : CommentarySituation.StrikeOut);
        PlayCatch();
        // Leads through CallOut, which counts the out and reports TurnResult.Out. The strikeout is
        // reported after it, so that it is the last result to stand.
        OnJudgeRunnerOut(ePP_BATTER, isOut: true, isFlyOut: false);
        // Instead of the call for an out.
        PlaySound(EffectSoundType.CallStrikeOut);
        ReportTurnResult(TurnResult.StrikeOut);
        // In the top half the home team is pitching, so the cheer is for its side.
        _gameMgr.gameSound.PlayCheer(gameInfo.inningType == InningType.Top ? CheerSoundType.StrikeOut_Home : CheerSoundType.StrikeOut_Away);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.StrikeOut);
    }

    /// <summary>He has struck out, but he may still run for first.</summary>
    static void CallDroppedThirdStrike()
    {
        Comment(gameInfo.isWildPitch ? CommentarySituation.WildPitch : CommentarySituation.SwingStrike);
        PlayCatch();
        PlaySound(EffectSoundType.CallStrikeOut);
        // Reported as a strikeout, but no out is counted here. The batter can still be called out
        // or safe through a later report.
        ReportTurnResult(TurnResult.StrikeOut);
    }

    /// <summary>
    /// The parameter's text comes from the enum member's name, so renaming the member changes what
    /// the catcher is sent.
    /// </summary>
    static void EndCatcherCatch() => PlayEngine.SetParameterBool(ePP_C, nameof(E_PARAMETER_DEFENDER.bCatcherCatchEnd), true);
}
