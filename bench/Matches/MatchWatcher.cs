/*
 * Follows a match step by step and records broken rules as faults. Check is to be called after
 * every fixed step, since it compares the present state, outs and runs with those of the call
 * before. Entering a pitch takes a snapshot of runners, outs and runs; entering the end of the
 * turn measures the play against it and adds the result to the sums of the half-inning, which must
 * balance when the half changes. Errors come in separately through the log event, from
 * construction until Dispose.
 */
using Engine;
using Match;
using Server;
using Tarq.Mechanism;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Matches;

/// <summary>A broken rule, with seed, inning and state.</summary>
public sealed record Fault(string rule, string where, string detail)
{
    /// <summary>
    /// These texts also serve as identities: isOnlyLooks compares the rule with them, so a fault
    /// reported under a differently worded text counts as more than looks.
    /// </summary>
    public const string fielderJumps = "no fielder jumps",
        fielderTurns = "no fielder turns at once",
        runnerJumps = "no runner jumps",
        gloveMisses = "a ball is caught where the glove is";

    /// <summary>The result of the play is not in doubt; only its picture is off.</summary>
    public bool isOnlyLooks => rule is fielderJumps or fielderTurns or runnerJumps or gloveMisses;

    public override string ToString() => $"{where}: {rule}{(detail == "" ? "" : $" ({detail})")}";
}

/// <summary>Checks after every fixed step what is always true in baseball.</summary>
public sealed partial class MatchWatcher : IDisposable
{
    /// <summary>In game seconds.</summary>
    const float longestState = 30;

    /// <summary>A match that logs errors in every step is given up after this many.</summary>
    const int mostErrors = 50;

    const int battersInOrder = 9;

    readonly int seed;
    readonly HashSet<(string rule, string where)> reported = [];
    GameManager? match;
    GameStateType lastState;
    float stateTime;
    int errors;
    /// <summary>
    /// Set by Restart. It switches off the checks that need the whole match to have been counted,
    /// such as batting order and box score.
    /// </summary>
    bool isStaged;

    // The half-inning so far.
    (int inning, InningType type) half;
    int lastOuts,
        lastRuns,
        halfRuns,
        halfAppearances,
        leftOnBase;

    // The turn so far.
    int runnersBefore,
        outsBefore,
        runsBefore,
        loggedBefore;

    /// <summary>
    /// Indexed by the side at bat; the value is a place in the order, 0 to 8.
    /// </summary>
    readonly int[] nextBatter = [0, 0];
    /// <summary>
    /// Indexed by the side in the field: outs made while side 0 bats go to index 1.
    /// </summary>
    readonly int[] outsMade = [0, 0];

    public readonly List<Fault> faults = [];

    /// <summary>The match will not go on by itself.</summary>
    public bool isStuck { get; private set; }

    public MatchWatcher(int seed)
    {
        this.seed = seed;
        // The event is static, so until Dispose unsubscribes it keeps this watcher alive and
        // counting the errors of later matches too.
        Engine.Log.written += OnLog;
    }

    public void Dispose() => Engine.Log.written -= OnLog;

    /// <summary>The match has been moved to another situation: what was counted for the whole of it no longer holds.</summary>
    public void Restart() => (isStaged, half) = (true, default);

    GameInfo info => match!.gameInfo;
    int runs => info.awayScore + info.homeScore;
    int side => (int)info.inningType;

    void OnLog(LogLevel level, string text)
    {
        if (level != LogLevel.Error)
            return;
        Fail("an error is logged", text.Length > 900 ? text[..900] : text);
        // Each error counts here, even one that Fail drops as a repetition; the 51st sets isStuck.
        isStuck |= ++errors > mostErrors;
    }

    /// <summary>
    /// Keeps one fault per rule and place, where the place is made of seed, half-inning and state.
    /// A rule that breaks in every step of a state is thus listed once, with the detail of the
    /// first time.
    /// </summary>
    void Fail(string rule, string detail = "")
    {
        string where = match?.gameInfo is { } now
            ? $"seed {seed}, {now.inningType} {now.inning}, {match.GetGameState()}"
            : $"seed {seed}, loading";
        if (reported.Add((rule, where)))
            faults.Add(new(rule, where, detail));
    }

    public void Check(GameManager running)
    {
        match = running;
        var state = match.GetGameState();
        bool isEntered = state != lastState;
        // Time in a state starts again from 0 on entry and stands still while the match is paused.
        stateTime = isEntered ? 0 : stateTime + (match.pause ? 0 : Clock.fixedDelta);
        CheckProgress(state);
        // A derby has no innings, fielders or box score.
        if (!match.isHomerunDerby)
        {
            // Must come before OnEntered: in a new half it sets leftOnBase to 0, and the first
            // pitch is then compared with that.
            CheckHalf();
            CheckField(state, isEntered);
            if (isEntered)
                OnEntered(state);
        }
        (lastState, lastOuts, lastRuns) = (state, info.outCount, runs);
    }

    void CheckProgress(GameStateType state)
    {
        // In a manual game these states last as long as the user likes, so their length proves
        // nothing.
        bool waitsForUser =
            match!.isManualGame
            && state is GameStateType.PlayerCompare or GameStateType.Ready2Hit or GameStateType.ThrowRelease or GameStateType.Pause;
        // Who comes back to a live match waits for the next batter.
        if (stateTime < longestState || waitsForUser || state is GameStateType.Wait or GameStateType.Reconnect or GameStateType.GameExit)
            return;
        Fail("a state never ends", DescribePlay());
        isStuck = true;
    }

    string DescribePlay()
    {
        var defense = PlayEngine.DEFENSE_MANAGER;
        var runners = Runners().Select(static r => $"{r.playerRole} {r.currState} {r.currentBase}>{r.targetBase}{(r.isOut ? " out" : "")}");
        var busy = Fielders().Where(static f => f.State != default).Select(static f => $"{f.DefenseRole} {f.State}");
        return $"{info.hitResult} {PlayEngine.INFO_CONTAINER.hitBallCatchType}, ball {match!.ballMgr.ballType} with {defense.BallHavePlayer}, "
            + $"runners done {AIFunc.IsRunnerTurnEnd()}, defense done {defense.IsEnableTurnEnd()}; {string.Join(", ", runners)}; {string.Join(", ", busy)}";
    }

    void CheckHalf()
    {
        // The half is unchanged, so only the growth since the last step is added to the outs of
        // the fielding side.
        if (half == (info.inning, info.inningType))
        {
            if (info.outCount < lastOuts || runs < lastRuns)
                Fail("outs and runs never fall");
            outsMade[1 - side] += Math.Max(0, info.outCount - lastOuts);
            return;
        }
        // A default half means that there is none before this one to balance, as at the first step
        // or after Restart.
        if (half != default && !isStaged)
        {
            // lastOuts is still that of the old half here, because Check renews it only after this
            // call.
            if (lastOuts != 3)
                Fail("a half-inning has three outs", $"{lastOuts}");
            // Each batter who is done ends up out, home or on base: 7 appearances with 3 outs and
            // 2 runs need 2 men left.
            if (halfAppearances != lastOuts + halfRuns + leftOnBase)
                Fail(
                    "plate appearances are outs, runs and men left on base",
                    $"{halfAppearances} against {lastOuts} + {halfRuns} + {leftOnBase}"
                );
        }
        (half, halfRuns, halfAppearances, leftOnBase) = ((info.inning, info.inningType), 0, 0, 0);
        lastOuts = info.outCount;
    }

    void OnEntered(GameStateType state)
    {
        switch (state)
        {
            // In a live match that is only watched, the state before may last less than a step.
            case GameStateType.Ready2Hit:
            case GameStateType.ThrowWait when match!.isNetworkGame && lastState != GameStateType.ThrowRelease:
                (runnersBefore, outsBefore, runsBefore) = (AIFunc.GetRunnerCount(RunnerCountType.normal), info.outCount, runs);
                // Remembers the length of the scorer's list, so that CheckHit can skip what was
                // written before this pitch.
                loggedBefore = match!.gameSituation.count;
                if (!isStaged && match.attackTeam.curBattingOrder != nextBatter[side])
                    Fail("batters come up in order");
                // leftOnBase was worked out at the end of the last turn; a difference means that a
                // runner came or went between plays.
                if (!isStaged && runnersBefore != leftOnBase)
                    Fail("runners stay on base between plays", $"{leftOnBase} became {runnersBefore}");
                break;
            case GameStateType.TurnEnd:
                CheckTurn();
                break;
            case GameStateType.GameExit when !isStaged:
                // Left out for a staged match, since Restart does not clear outsMade.
                CheckBoxScore(Match.Instance.dataMgr!.gameResult);
                break;
        }
    }

    void CheckBoxScore(GameResult result)
    {
        var (away, home) = (result.awayTeamRecord!, result.homeTeamRecord!);
        foreach (string rule in BoxScore.FindFaults(away, result.awayScore, home, result.homeScore))
            Fail(rule);
        if ((away.Sum(PitcherRecord.Type.Outs), home.Sum(PitcherRecord.Type.Outs)) != (outsMade[0], outsMade[1]))
            Fail("the pitchers' outs are the outs made");
    }

    /// <summary>Nobody is out and no ball got away: the batter has earned his base.</summary>
    void CheckHit()
    {
        var entries = match!.gameSituation.lstInfo.Skip(loggedBefore).Select(static entry => entry.situation).ToList();
        // Relies on the order of the enum: whatever lies between HIT and HIT_3B passes as a hit.
        if (!entries.Exists(static type => type is GameSituationType.HR or (>= GameSituationType.HIT and <= GameSituationType.HIT_3B)))
            Fail("a clean hit is scored as one", $"{string.Join(' ', entries)}; {DescribePlay()}");
    }

    void CheckTurn()
    {
        int batterDone = info.IsNextBatter() ? 1 : 0,
            outs = info.outCount - outsBefore,
            scored = runs - runsBefore;
        bool isOver = info.outCount >= 3 || info.IsGameEnd();
        // The batter counts as a runner only once his turn at bat is done; after a mere strike he
        // would be one man too many.
        var staying = Runners()
            .Where(r => !r.isOut && !r.isScore && (batterDone == 1 || r.playerRole != E_PLAYER_POSITION.ePP_BATTER))
            .ToList();
        // With 2 runners, a batter who is done, 1 out and 1 run, 2 + 1 - 1 - 1 leaves 1. It is
        // kept for the next pitch and for the balance of the half.
        leftOnBase = runnersBefore + batterDone - outs - scored;
        if (!isOver && staying.Count != leftOnBase)
            Fail("every runner is on base, out or home", $"{leftOnBase} should be left; {DescribePlay()}");
        if (!isOver)
            CheckBases(staying);
        if (scored > 0 && info.outCount >= 3 && thirdOutWasForced)
            Fail("no run counts on a forced third out", DescribePlay());
        if (outs == 0 && info is { hitResult: HitResult.GroundBall, misplays.Count: 0 })
            CheckHit();
        halfRuns += scored;
        halfAppearances += batterDone;
        // Moves on only when the batter is done, and wraps: after place 8 comes 0.
        nextBatter[side] = (nextBatter[side] + batterDone) % battersInOrder;
    }
}
