using System.Numerics;
using Bench.Matches;
using Engine;
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Orders;

/// <summary>
/// Scores a match as somebody in the stands would: by where people run, whom the umpire calls out, and what the pitch did. Whatever the
/// game makes of the same play is held against it.
/// </summary>
sealed class PlayBook(MatchStage stage, Action<string, string> fail)
{
    /// <summary>In metres: a runner this close to a bag has touched it, and one this far from his stands off it.</summary>
    const float touch = 2,
        offBase = 3;

    const int lastInning = 9,
        battersInOrder = 9;

    sealed class Runner(int card, int place, int start)
    {
        public readonly int card = card;
        public readonly int placeInOrder = place;
        public readonly int start = start;

        /// <summary>The last base that he has touched; 0 is the batter's box and 4 is home.</summary>
        public int at = start;
        public bool isOut;

        /// <summary>The step of his run.</summary>
        public int scoredAt = -1;

        /// <summary>Seconds for which a fielder with the ball has stood on the base that he is forced to.</summary>
        public float beatenFor;
        public Vector3 feet;
    }

    readonly Dictionary<E_PLAYER_POSITION, Runner> runners = [];

    // Before the pitch; null when it isn't known.
    (int outs, int balls, int strikes)? count;
    (InningType half, int inning) half;
    int batterIndex;
    int[] score = [];
    int[] onBase = [];
    Dictionary<int, Line> lines = [];

    // During the pitch.
    int step,
        outsMade,
        thirdOutAt;
    bool wasThirdOutForced,
        isPlayed,
        hasBegun,
        hasBounced,
        isCaught,
        gotAway;

    E_PLAYER_POSITION lastHolder;
    GameStateType lastState;

    GameManager match => stage.match;
    GameInfo info => match.gameInfo;

    /// <summary>What the official record says of one player.</summary>
    readonly record struct Line(int appearances, int strikeouts, int walks, int hits, int homeRuns, int runs, int steals, int outsPitched)
    {
        public static Line operator -(Line a, Line b) =>
            new(
                a.appearances - b.appearances,
                a.strikeouts - b.strikeouts,
                a.walks - b.walks,
                a.hits - b.hits,
                a.homeRuns - b.homeRuns,
                a.runs - b.runs,
                a.steals - b.steals,
                a.outsPitched - b.outsPitched
            );
    }

    public void Step()
    {
        var state = stage.state;
        step++;
        if (state == GameStateType.Ready2Hit && (lastState != state || !hasBegun))
            BeginPitch();
        else if (hasBegun && state is > GameStateType.Ready2Hit and < GameStateType.TurnEnd or GameStateType.NotOut)
            Watch(state);
        else if (hasBegun && state == GameStateType.TurnEnd && lastState != state)
            EndPitch();
        lastState = state;
    }

    int[] RunnerCards() =>
        [
            .. Enumerable
                .Range(1, 3)
                .Select(i => PlayEngine.GetRunner(RoleOf(i)) == null ? 0 : match.playerMgr.GetPlayer(RoleOf(i))!.cardTID),
        ];

    /// <summary>A pinch runner has the place in the order of the man whom he replaces.</summary>
    int[] PlacesInOrder() =>
        [
            .. RunnerCards()
                .Select(card =>
                    Enumerable.Range(1, battersInOrder).FirstOrDefault(i => match.attackTeam.FindBatterByIndex(i - 1)?.cardTID == card)
                ),
        ];

    static E_PLAYER_POSITION RoleOf(int index) => ePP_BATTER + index;

    /// <summary>The match must stand as the last play has left it.</summary>
    void BeginPitch()
    {
        int[] scoreNow = [info.awayScore, info.homeScore],
            cards = RunnerCards(),
            places = PlacesInOrder();
        var countNow = (info.outCount, info.ballCount, info.strikeCount);
        if (count is { } expected && half == (info.inningType, info.inning))
        {
            Compare("outs, balls and strikes", expected, countNow);
            Compare("the batter's place in the order", batterIndex, match.attackTeam.curBattingOrder);
            Compare("the score", string.Join(':', score), string.Join(':', scoreNow));
            Compare("the runners' places in the order", string.Join(' ', onBase), string.Join(' ', places));
        }
        (count, half, batterIndex) = (countNow, (info.inningType, info.inning), match.attackTeam.curBattingOrder);
        score = scoreNow;
        runners.Clear();
        runners[ePP_BATTER] = new(match.attackTeam.curBatter!.cardTID, batterIndex + 1, 0);
        for (int i = 1; i <= 3; i++)
            if (cards[i - 1] != 0)
                runners[RoleOf(i)] = new(cards[i - 1], places[i - 1], i);
        lines = ReadLines();
        (outsMade, thirdOutAt, wasThirdOutForced, isPlayed, gotAway, isCaught, hasBegun) = (
            0,
            int.MaxValue,
            false,
            false,
            false,
            false,
            true
        );
    }

    void Compare<T>(string what, T expected, T found)
    {
        if (!EqualityComparer<T>.Default.Equals(expected, found))
            fail($"{what} after a play", $"{found} instead of {expected}");
    }

    Dictionary<int, Line> ReadLines()
    {
        var read = new Dictionary<int, Line>();
        foreach (var player in match.awayTeam.players.Concat(match.homeTeam.players))
            if (player.recorder is { batterRecord: { } b, pitcherRecord: { } p })
                read[player.cardTID] = new(
                    b[BatterRecord.Type.Bat],
                    b[BatterRecord.Type.StrikeOut],
                    b[BatterRecord.Type.Balls] + b[BatterRecord.Type.BallD],
                    b.HIT,
                    b[BatterRecord.Type.Homerun],
                    b[BatterRecord.Type.Runs],
                    b[BatterRecord.Type.StealSuccess],
                    p[PitcherRecord.Type.Outs]
                );
        return read;
    }

    void Watch(GameStateType state)
    {
        gotAway |= match.ballMgr.ballType == BallType.LoseBall;
        var holder = PlayEngine.DEFENSE_MANAGER.BallHavePlayer;
        isCaught |= info.isHit && holder != lastHolder && lastHolder == ePP_NONE && !hasBounced;
        (lastHolder, hasBounced) = (holder, state != GameStateType.Hit && (hasBounced || match.ballMgr.ballPhysics.IsImpacted));
        // Until the ball has been hit, everybody moves only to be put back to where he was at the contact.
        bool isRehearsed = state == GameStateType.Hit && lastState != state;
        isPlayed |= state is GameStateType.Control or GameStateType.Hold;
        foreach (var (role, runner) in runners)
        {
            if (runner.isOut || PlayEngine.GetRunner(role) is not { } seen)
                continue;
            if (seen.isOut)
                CallOut(runner, seen);
            else if (isRehearsed)
                runner.at = runner.start;
            else if (runner.at < 4)
                Follow(role, runner, seen);
        }
    }

    /// <summary>He must run, and has not yet got to the next base: the batter has hit the ball or may run after a third strike, and everybody between them is still in.</summary>
    bool IsForced(E_PLAYER_POSITION role, Runner runner)
    {
        bool hasBatterToRun = (info is { isHit: true, isFoul: false } && !isCaught) || info.hitResult == HitResult.NotOut;
        for (var behind = ePP_BATTER; behind < role; behind++)
            if (!runners.TryGetValue(behind, out var pusher) || pusher.isOut)
                return false;
        return hasBatterToRun && runner.at == runner.start;
    }

    /// <summary>The ball waits for him on the bag.</summary>
    static bool IsBallOn(MBaseType bag)
    {
        const float onBag = 1;
        var defense = PlayEngine.DEFENSE_MANAGER;
        return PlayEngine.BALL_MANAGER.ballType == BallType.CatchBall
            && PlayEngine.GetDPlayer(defense.BallHavePlayer) is { } fielder
            && Vector3.Distance(fielder.FootStepPos, Tarq.Mechanism.Utility.GetBasePos(bag)) < onBag;
    }

    void Follow(E_PLAYER_POSITION role, Runner runner, RunnerAI seen)
    {
        const float longestCall = 0.5f;
        if (IsForced(role, runner))
            runner.beatenFor = IsBallOn((MBaseType)(runner.start + 1)) ? runner.beatenFor + Clock.fixedDelta : 0;
        if (runner.beatenFor > longestCall)
            fail("a forced runner is not out although the ball waits on the bag", $"{role}");
        runner.feet = seen.GetFootStepPos with { Y = 0 };
        for (int to = Math.Max(1, runner.at - 1); to <= runner.at + 1; to++)
        {
            if (to == runner.at || Vector3.Distance(runner.feet, Tarq.Mechanism.Utility.GetBasePos((MBaseType)to)) > touch)
                continue;
            runner.at = to;
            runner.scoredAt = to == 4 ? step : -1;
            return;
        }
    }

    void CallOut(Runner runner, RunnerAI seen)
    {
        runner.isOut = true;
        outsMade++;
        if (count!.Value.outs + outsMade < 3)
            return;
        thirdOutAt = Math.Min(thirdOutAt, step);
        wasThirdOutForced |= seen.wasForcedOut || (runner.start == 0 && (runner.at == 0 || isCaught));
    }

    void EndPitch()
    {
        foreach (var (role, runner) in runners)
            if (!runner.isOut && PlayEngine.GetRunner(role) is { isOut: true } seen)
                CallOut(runner, seen);
        var (outs, balls, strikes) = count!.Value;
        var batter = runners[ePP_BATTER];
        bool isPickOff = info.holdBase != BaseType.Max;
        bool isContact = !isPickOff && info.isHit;
        bool isFoul = isContact && info.isFoul && !batter.isOut;
        bool isWalk = false,
            isStrikeout = false,
            isHitByPitch = !isPickOff && info.isHitByPitch;
        if (isFoul)
            strikes = Math.Min(2, strikes + 1);
        else if (!isPickOff && !isContact && !isHitByPitch)
        {
            bool isBall = info.isIBB || (!info.isSwing && !GameUtil.IsStrike(match.ballMgr.splineZeroPos));
            (balls, strikes) = isBall ? (balls + 1, strikes) : (balls, strikes + 1);
            isWalk = info.isIBB || balls > 3;
            isStrikeout = strikes > 2;
        }
        bool isDone = (isContact && !isFoul) || isHitByPitch || isWalk || isStrikeout;
        if (!isDone && (batter.isOut || batter.at > 0))
            fail("a batter leaves the plate in the middle of his turn", $"he is {(batter.isOut ? "out" : $"on {batter.at}")}");
        bool isOverFence = isContact && info.hitResult == HitResult.Homerun,
            isTwoBases = isContact && info.hitResult == HitResult.GroundDouble;
        if (isFoul)
            SendAll(static runner => runner.start);
        else if (isOverFence)
            SendAll(static _ => 4);
        else if (isTwoBases)
            SendAll(static runner => runner.start + 2);
        else if (isWalk || isHitByPitch)
            SendForced(keepsGains: isWalk && !info.isIBB);
        int runs = CountRuns(isOverFence);
        CheckBases(isContact && !isFoul && !isOverFence && !isTwoBases && runs == 0);
        CheckLines(batter, isDone, isStrikeout, isWalk || isHitByPitch, isOverFence, runs);
        outs += outsMade;
        score[half.half == InningType.Top ? 0 : 1] += runs;
        Compare("the score", string.Join(':', score), $"{info.awayScore}:{info.homeScore}");
        count = isDone ? (outs, 0, 0) : (outs, balls, strikes);
        batterIndex = (batterIndex + (isDone ? 1 : 0)) % battersInOrder;
        onBase =
        [
            .. Enumerable
                .Range(1, 3)
                .Select(at => runners.Values.FirstOrDefault(runner => !runner.isOut && runner.at == at)?.placeInOrder ?? 0),
        ];
        if (outs >= 3 || info.IsGameEnd())
            count = null;
        hasBegun = false;
    }

    void SendAll(Func<Runner, int> to)
    {
        foreach (var runner in runners.Values)
            if (!runner.isOut)
                (runner.at, runner.scoredAt) = (Math.Min(4, to(runner)), step);
    }

    /// <summary>First base is the batter's; whoever stands in his way gets the next.</summary>
    /// <param name="keepsGains">Runners may take more on their own.</param>
    void SendForced(bool keepsGains)
    {
        bool isForced = true;
        for (int i = 0; i <= 3; i++)
        {
            if (!runners.TryGetValue(RoleOf(i), out var runner))
            {
                isForced = false;
                continue;
            }
            int given = runner.start + (isForced ? 1 : 0);
            if (runner.isOut || (keepsGains && runner.at >= given))
                continue;
            (runner.at, runner.scoredAt) = (given, given == 4 ? step : -1);
        }
    }

    int CountRuns(bool isOverFence)
    {
        int runs = runners.Values.Count(runner => !runner.isOut && runner.at == 4 && runner.scoredAt <= thirdOutAt);
        if (wasThirdOutForced)
            runs = 0;
        // The hosts need no more runs than they win with.
        if (half is { half: InningType.Bottom, inning: >= lastInning } && !isOverFence)
            runs = Math.Min(runs, Math.Max(0, score[0] - score[1] + 1));
        return runs;
    }

    void CheckBases(bool checksPlaces)
    {
        if (count!.Value.outs + outsMade >= 3 || info.IsGameEnd())
            return;
        foreach (var (role, runner) in runners)
        {
            if (runner.isOut || runner.at is 0 or 4)
                continue;
            if (runners.Values.Any(other => other != runner && !other.isOut && other.at == runner.at))
                fail("two runners on one base", $"{role} on {runner.at}");
            float gap = Vector3.Distance(runner.feet, Tarq.Mechanism.Utility.GetBasePos((MBaseType)runner.at));
            if (checksPlaces && gap > offBase)
                fail("a runner stands off his base when the ball is dead", $"{role} {gap:F1} m from {runner.at}");
        }
    }

    void CheckLines(Runner batter, bool isDone, bool isStrikeout, bool isWalk, bool isHomeRun, int runs)
    {
        var now = ReadLines();
        Line Change(int card) => now[card] - lines[card];
        var batting = Change(batter.card);
        int scored = runners.Values.Sum(runner => Change(runner.card).runs),
            steals = runners.Values.Sum(runner => Change(runner.card).steals);
        Compare("the batter's appearances", isDone ? 1 : 0, batting.appearances);
        Compare("the batter's strikeouts", isStrikeout ? 1 : 0, batting.strikeouts);
        Compare("the batter's walks", isWalk ? 1 : 0, batting.walks);
        // He may also run all the way round on a ball that stays in the park.
        if (isHomeRun || batter.at < 4)
            Compare("the batter's home runs", isHomeRun ? 1 : 0, batting.homeRuns);
        Compare("the runners' runs", runs, scored);
        Compare("the pitcher's outs", outsMade, Change(match.defenseTeam.pitcher!.cardTID).outsPitched);
        if (batter.isOut && batter.at == 0 && batting.hits > 0)
            fail("a hit for a batter who was out before first", "");
        int gained = runners.Values.Count(static runner => runner.start > 0 && !runner.isOut && runner.at > runner.start);
        if (steals > gained || (steals > 0 && info.isHit))
            fail("a base stolen by nobody", $"{steals}, {gained} moved up");
    }
}
