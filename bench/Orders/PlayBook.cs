/*
 * Follows a match step by step and keeps a separate count, score, batting order and set of
 * occupied bases. Step opens a play when the match gets ready for a pitch, hands the states after
 * that to Watch, and closes the play at the end of the turn. EndPitch then works out from the
 * rules and from what was seen how the match must stand, and the next BeginPitch compares this
 * with the game's own figures. Differences go to fail. The play lives only from BeginPitch to
 * EndPitch; the other fields carry over from one pitch to the next.
 */
using System.Numerics;
using Bench.Matches;
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Orders;

/// <summary>
/// Scores a match as somebody in the stands would: by where people run, whom the umpire calls out, and what the pitch did. Whatever the
/// game makes of the same play is held against it.
/// </summary>
sealed partial class PlayBook(MatchStage stage, Action<string, string> fail)
{
    /// <summary>
    /// Bases are numbers throughout: 0 is the batter's box, 1 to 3 are the bases and 4 is home.
    /// </summary>
    const int lastInning = 9,
        battersInOrder = 9,
        home = 4;

    /// <summary>How a pitch ended for the batter.</summary>
    enum Ending
    {
        /// <summary>He bats on.</summary>
        None,
        Strikeout,

        /// <summary>He is given first base.</summary>
        Walk,
        InPlay,
        HomeRun,
        TwoBases,
    }

    // As the match must stand before the next pitch; the count is null when a new half begins or nothing is known.
    (int outs, int balls, int strikes)? count;
    (InningType half, int inning) half;
    int batterIndex;
    /// <summary>
    /// The score is away first, then home. onBase has the places in the order, from 1 on, of the
    /// runners on first, second and third, with 0 for an empty base.
    /// </summary>
    int[] score = [],
        onBase = [];

    GameStateType lastState;

    GameManager match => stage.match;
    GameInfo info => match.gameInfo;
    /// <summary>
    /// Only valid while the count is known. BeginPitch sets it, and EndPitch must be done with this
    /// before it replaces the count.
    /// </summary>
    int outsBefore => count!.Value.outs;

    static E_PLAYER_POSITION RoleOf(int index) => ePP_BATTER + index;

    static Vector3 Bag(int index) => Tarq.Mechanism.Utility.GetBasePos((MBaseType)index);

    public void Step()
    {
        var state = stage.state;
        step++;
        // The test for null also opens a play when the watching starts in the middle of this
        // state. Otherwise only the entry counts, or each further step would throw the play away
        // and begin a new one.
        if (state == GameStateType.Ready2Hit && (lastState != state || play == null))
            BeginPitch();
        else if (play != null && state is (> GameStateType.Ready2Hit and < GameStateType.TurnEnd) or GameStateType.NotOut)
            Watch(state);
        else if (play != null && state == GameStateType.TurnEnd && lastState != state)
            EndPitch();
        lastState = state;
    }

    int CardOn(int index) => PlayEngine.GetRunner(RoleOf(index)) == null ? 0 : match.playerMgr.GetPlayer(RoleOf(index))!.cardTID;

    /// <summary>From 1 on; 0 for nobody. A pinch runner has the place of the man whom he replaces.</summary>
    int PlaceInOrder(int card) =>
        Enumerable.Range(1, battersInOrder).FirstOrDefault(place => match.attackTeam.FindBatterByIndex(place - 1)?.cardTID == card);

    void BeginPitch()
    {
        int[] scoreNow = [info.awayScore, info.homeScore],
            cards = [CardOn(1), CardOn(2), CardOn(3)],
            places = [.. cards.Select(PlaceInOrder)];
        var countNow = (info.outCount, info.ballCount, info.strikeCount);
        // After a third out the count is null, and in a new half it no longer applies; then the
        // game's figures are taken over without a comparison.
        if (count is { } expected && half == (info.inningType, info.inning))
        {
            Compare("outs, balls and strikes", expected, countNow);
            Compare("the batter's place in the order", batterIndex, match.attackTeam.curBattingOrder);
            Compare("the score", string.Join(':', score), string.Join(':', scoreNow));
            Compare("the runners' places in the order", string.Join(' ', onBase), string.Join(' ', places));
        }
        (count, half, batterIndex) = (countNow, (info.inningType, info.inning), match.attackTeam.curBattingOrder);
        (score, onBase) = (scoreNow, places);
        // batterIndex counts from 0 but places in the order count from 1, so index 8 is place 9.
        play = new(new(match.attackTeam.curBatter!.cardTID, batterIndex + 1, 0));
        for (int i = 1; i <= 3; i++)
            if (cards[i - 1] != 0)
                play.runners[RoleOf(i)] = new(cards[i - 1], places[i - 1], i);
        BeginLines();
    }

    void Compare<T>(string what, T expected, T found)
    {
        if (!EqualityComparer<T>.Default.Equals(expected, found))
            fail($"{what} after a play", $"{found} instead of {expected}");
    }

    void EndPitch()
    {
        // In the step that enters TurnEnd this runs instead of Watch, so an out that shows only
        // now would otherwise be missed.
        foreach (var (role, runner) in play!.runners)
            if (!runner.isOut && PlayEngine.GetRunner(role) is { isOut: true } seen)
                CallOut(runner, seen);
        var (ending, balls, strikes) = JudgePitch();
        var batter = play.batter;
        if (ending == Ending.None && (batter.isOut || batter.at > 0))
            fail("a batter leaves the plate in the middle of his turn", $"he is {(batter.isOut ? "out" : $"on {batter.at}")}");
        // The order matters from here on: the bases given by rule decide who is home, CountRuns
        // still needs the score from before the play, and CheckLines needs the runs.
        GiveBases(ending);
        int runs = CountRuns(ending);
        // Feet are followed only while somebody runs. A base given by rule changes at but not
        // feet, so the distance to the bag means something only for a ball in play.
        CheckBases(checksPlaces: ending == Ending.InPlay && runs == 0);
        CheckLines(ending, runs);
        score[half.half == InningType.Top ? 0 : 1] += runs;
        Compare("the score", string.Join(':', score), $"{info.awayScore}:{info.homeScore}");
        int outs = outsBefore + play.outs;
        // Null tells the next BeginPitch that there is nothing to compare.
        count = outs >= 3 || info.IsGameEnd() ? null : (outs, balls, strikes);
        // The turn passes on only when the batter is done, and after index 8 comes 0 again.
        batterIndex = (batterIndex + (ending == Ending.None ? 0 : 1)) % battersInOrder;
        // With only the fifth batter on second this gives 0 5 0, the same form that BeginPitch
        // reads from the game.
        onBase =
        [
            .. Enumerable
                .Range(1, 3)
                .Select(at => play.runners.Values.FirstOrDefault(runner => !runner.isOut && runner.at == at)?.placeInOrder ?? 0),
        ];
        play = null;
    }

    /// <summary>Also counts it.</summary>
    (Ending ending, int balls, int strikes) JudgePitch()
    {
        // The tests go from the special to the ordinary: a held base, a base given outright, a
        // ball that was hit, a strike, and what is left is a ball. An ending other than None
        // returns 0 and 0, as the next batter starts afresh.
        var (_, balls, strikes) = count!.Value;
        if (info.holdBase != BaseType.Max)
            return (Ending.None, balls, strikes);
        if (info.isHitByPitch || info.isIBB)
            return (Ending.Walk, 0, 0);
        if (info.isHit)
        {
            // A foul never makes the third strike here: one strike becomes two, and two stay two.
            if (info.isFoul && !play!.batter.isOut)
                return (Ending.None, balls, Math.Min(2, strikes + 1));
            // Only fouls on which the batter is out come this far. A caught one goes on as a ball
            // in play, any other is a strikeout.
            bool isThirdBuntFoul = info.isFoul && !play!.isCaught;
            var ending =
                isThirdBuntFoul ? Ending.Strikeout
                : info.hitResult == HitResult.Homerun ? Ending.HomeRun
                : info.hitResult == HitResult.GroundDouble ? Ending.TwoBases
                : Ending.InPlay;
            return (ending, 0, 0);
        }
        // A swing is a strike wherever the ball went. The third is a strikeout even if the batter
        // may still run.
        if (info.isSwing || GameUtil.IsStrike(match.ballMgr.splineZeroPos))
            return strikes < 2 ? (Ending.None, balls, strikes + 1) : (Ending.Strikeout, 0, 0);
        return balls < 3 ? (Ending.None, balls + 1, strikes) : (Ending.Walk, 0, 0);
    }

    /// <summary>Where a rule says how far everybody gets, nobody needs to have run there by now.</summary>
    void GiveBases(Ending ending)
    {
        // This comes first because such a foul can end in None or in Strikeout, and either way
        // everybody goes back to where he started. Endings without a branch keep the bases that
        // were seen.
        if (info.isHit && info.isFoul && !play!.isCaught)
            SendAll(static runner => runner.start);
        else if (ending == Ending.HomeRun)
            SendAll(static _ => home);
        else if (ending == Ending.TwoBases)
            SendAll(static runner => Math.Min(home, runner.start + 2));
        else if (ending == Ending.Walk)
            PushOn(mayGainMore: !info.isIBB && !info.isHitByPitch);
    }

    void SendAll(Func<Runner, int> to)
    {
        foreach (var runner in play!.runners.Values)
            if (!runner.isOut)
                runner.PutOn(to(runner), step);
    }

    /// <summary>First base is the batter's; whoever stands in his way gets the next.</summary>
    void PushOn(bool mayGainMore)
    {
        bool isPushed = true;
        for (int i = 0; i <= 3; i++)
        {
            // With runners on first and third, the batter gets first and the runner there gets
            // second; second was empty, so the chain breaks and the man on third stays. The
            // compound assignment doesn't short-circuit, so runner is looked up even after the
            // break.
            isPushed &= play!.runners.TryGetValue(RoleOf(i), out var runner);
            if (runner is not { isOut: false })
                continue;
            int given = runner.start + (isPushed ? 1 : 0);
            // After four balls a runner who has already got further keeps his base. After a hit
            // batsman or an intentional walk everybody is put exactly where the rule says.
            if (!mayGainMore || runner.at < given)
                runner.PutOn(given, step);
        }
    }

    int CountRuns(Ending ending)
    {
        if (play!.wasThirdOutForced)
            return 0;
        // In steps: closer than this nobody sees whether he was home before the third out.
        const int closeCall = 15;
        // Without a third out thirdOutAt is int.MaxValue, so everybody who got home counts, and
        // the test for a close call below can't match.
        var scorers = play
            .runners.Values.Where(runner => !runner.isOut && runner.at == home && runner.arrivedAt <= play.thirdOutAt)
            .ToList();
        // Home at step 1000 and the third out at step 1010 are 10 steps apart, so the runs are
        // taken from the game's total less the score before the play.
        if (scorers.Exists(runner => play.thirdOutAt - runner.arrivedAt < closeCall))
            return info.awayScore + info.homeScore - score.Sum();
        int runs = scorers.Count;
        // The hosts need no more runs than they win with.
        bool canEndGame = half is { half: InningType.Bottom, inning: >= lastInning } && ending != Ending.HomeRun;
        // If the hosts are behind 2 to 3 and three men get home, 3 - 2 + 1 = 2 runs count. On a
        // home run all of them do.
        return canEndGame ? Math.Min(runs, Math.Max(0, score[0] - score[1] + 1)) : runs;
    }

    void CheckBases(bool checksPlaces)
    {
        const float offBase = 3;
        if (outsBefore + play!.outs >= 3 || info.IsGameEnd())
            return;
        foreach (var (role, runner) in play.runners)
        {
            // Any number of runners may be home, and a batter who is still at the plate has no
            // base to share or to leave.
            if (runner.isOut || runner.at is 0 or home)
                continue;
            if (play.runners.Values.Any(other => other != runner && !other.isOut && other.at == runner.at))
                fail("two runners on one base", $"{role} on {runner.at}");
            float gap = Vector3.Distance(runner.feet, Bag(runner.at));
            if (checksPlaces && gap > offBase)
                fail("a runner stands off his base when the ball is dead", $"{role} {gap:F1} m from {runner.at}");
        }
    }
}
