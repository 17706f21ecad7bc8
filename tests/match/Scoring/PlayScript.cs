/*
 * Turns a line of play notation into a record of the pitch and its events, and retells that record
 * as decisions of the batting and the fielding side or as a LivePlay. Parse is the way in; the
 * decisions are worked out from the parsed fields whenever they are read. ToLivePlay feeds in all
 * batting decisions before the fielding ones, so the order of the line survives only within the
 * fielding side's events.
 */
using Bench.Relay;
using Match;
using Net;
using Tarq.Mechanism;
using static Net.GProtocol.AX;

namespace Tests.Scoring;

/// <summary>
/// A play in a line: what became of the pitch, with the first fielder's number, then what happened in its order.
/// <list type="bullet">
/// <item>"0>1": the batter reaches first; "2>4": the runner from second scores</item>
/// <item>"x1": the runner from first is put out; "f1": he is forced out</item>
/// <item>"e6": short drops the ball; "w6>1": his throw to first gets away</item>
/// <item>"s1": the runner from first goes with the pitch</item>
/// <item>"h1": the runner from first stands on the base that he has got to; all others run on</item>
/// </list>
/// </summary>
public sealed record PlayScript(HitResult result, bool isBunt, int fielder, BaseType pickOff, PlayScript.Event[] events)
{
    /// <param name="who">A runner by the base that he started from, or a fielder by his number.</param>
    public readonly record struct Event(char kind, int who, int target);

    static readonly Dictionary<string, HitResult> results = new()
    {
        ["grounder"] = HitResult.GroundBall,
        ["bunt"] = HitResult.GroundBall,
        ["fly"] = HitResult.FlyOut,
        ["bounces-out"] = HitResult.GroundDouble,
        ["homer"] = HitResult.Homerun,
        ["walk"] = HitResult.Balls,
        ["hit-batter"] = HitResult.HitByPitch,
        ["strikeout"] = HitResult.StrikeOut,
        ["dropped-third"] = HitResult.NotOut,
        ["ball"] = HitResult.Ball,
        ["strike"] = HitResult.Strike,
        ["pick-off"] = HitResult.None,
    };

    /// <summary>
    /// The "and" binds tighter than the "or": a fly out counts by itself, and the rest rely on the
    /// enum's order from GroundBall upwards, with NotOut taken out.
    /// </summary>
    public bool isBatted => result is HitResult.FlyOut or >= HitResult.GroundBall and not HitResult.NotOut;

    /// <summary>
    /// Adds the outs in the events to the one that the result itself brings: "grounder:6 f1 x0"
    /// makes 2 and "fly:8" makes 1. A dropped third strike brings none, so "dropped-third x0" makes
    /// 1 by its event alone.
    /// </summary>
    public int outs =>
        events.Count(static one => one.kind is 'x' or 'f')
        + (result is HitResult.FlyOut or HitResult.StrikeOut or HitResult.BuntOut ? 1 : 0);

    public IEnumerable<int> stealers => events.Where(static one => one.kind == 's').Select(static one => one.who);

    /// <summary>
    /// An unknown first word throws at the lookup in results, so a misspelt play cannot pass as
    /// another one.
    /// </summary>
    public static PlayScript Parse(string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries),
            first = words[0].Split(':');
        // A head without a number, such as "homer", gets 0, which Swing takes as no fielder.
        int number = first.Length > 1 ? int.Parse(first[1]) : 0;
        bool isPickOff = first[0] == "pick-off";
        // The number after a pick-off is a base and not a fielder: "pick-off:3" gives fielder 0
        // and pickOff 3. For the others BaseType.Max marks that there is no pick-off.
        return new(
            results[first[0]],
            first[0] == "bunt",
            isPickOff ? 0 : number,
            isPickOff ? (BaseType)number : BaseType.Max,
            [.. words.Skip(1).Select(ParseEvent)]
        );
    }

    // The same play as the two clients of a live match tell it

    public PitchOrder pitch => pickOff == BaseType.Max ? BareSeat.pitch : new() { holdBase = pickOff };

    public RunnerOrders orders
    {
        get
        {
            var orders = new RunnerOrders();
            // Runners count from 1 and the codes from 0, so "s1" sets leadCodes[0]. The batter, 0,
            // cannot steal: his index would be -1.
            foreach (int stealer in stealers)
                orders.leadCodes[stealer - 1] = (int)RunnerLeadState.Steal;
            return orders;
        }
    }

    /// <summary>Of the batting side; none for a pick-off.</summary>
    public IEnumerable<Decision> batting
    {
        get
        {
            if (isBunt)
                yield return new N_MATCH_BUNT { row = new() { isReady = true } };
            if (isBatted)
            {
                yield return new N_MATCH_SWING { row = Swing() };
                // A runner with several steps, as in "0>1 0>2", is sent only once; how far he gets
                // is told by the fielding side. The batter leaves half a second after the contact,
                // the others at the contact.
                foreach (int runner in events.Where(static one => one.kind == '>').Select(static one => one.who).Distinct())
                    yield return Move(runner, RunnerState.Run, runner == 0 ? swingTime : 0);
                // Holds come after every order to run, with a later time, so that they stop a
                // runner who is already under way.
                foreach (var holder in events.Where(static one => one.kind == 'h'))
                    yield return Move(holder.who, RunnerState.Reach, holdTime);
            }
            else if (pickOff == BaseType.Max)
                yield return new N_MATCH_THROWEND { row = new() { hitResult = result } };
        }
    }

    // In seconds after the contact.
    const float swingTime = 0.5f,
        holdTime = 2,
        misplayTime = 3;

    static N_MATCH_ATTACKER_CHANGE_TOBASE Move(int runner, RunnerState state, float time)
    {
        // The runners' clock starts with the pitch.
        const float contact = 1.5f;
        // Times are moved from the contact to the pitch: the batter's 0.5 becomes 2.0 and a hold's
        // 2 becomes 3.5. The run state is RunTo1B plus the starting base, which needs the
        // directions to follow one another in the enum.
        var move = new OChangeToBaseInfo
        {
            runnerRole = RunnerRole.Of(runner),
            runState = (byte)(RunDirection.RunTo1B + runner),
            targetBase = (byte)state,
            eventTime = contact + time,
        };
        return new() { row = PlayRecord.Of(move) };
    }

    /// <summary>
    /// Only a bobble that opens the events counts: "grounder:6 e6 0&gt;1" does, "grounder:9 0&gt;1
    /// e9 1&gt;2" does not.
    /// </summary>
    bool isFumbled => isBatted && events is [{ kind: 'e' }, ..];

    SwingRow Swing()
    {
        var swing = BareSeat.Swing(result);
        swing.hasPlan = fielder > 0;
        swing.plan.defenseRole = (byte)fielder;
        swing.plan.time = misplayTime;
        // An opening bobble by a fielder numbered up to short is told through the catch type here,
        // and fielding leaves out that event on the same condition. The two must stay alike, or
        // the bobble would be told twice or not at all. An outfielder's bobble goes out as a
        // Juggle throw instead.
        var kind =
            isFumbled && fielder <= (int)E_PLAYER_POSITION.ePP_SS
                ? DEFENSE_HIT_CATCH_TYPE.Ground_Easy_Fumble
                : DEFENSE_HIT_CATCH_TYPE.Ground_Easy;
        swing.plan.catchType = (byte)kind;
        return swing;
    }

    /// <summary>Of the fielding side.</summary>
    public IEnumerable<Decision> fielding => events.Skip(isFumbled && fielder <= (int)E_PLAYER_POSITION.ePP_SS ? 1 : 0).SelectMany(Tell);

    static IEnumerable<Decision> Tell(Event one)
    {
        // Kinds 's' and 'h' yield nothing here, because orders and batting tell them for the other
        // side.
        var (kind, who, target) = one;
        var thrower = (E_PLAYER_POSITION)who;
        if (kind == '>')
            yield return new N_MATCH_ATTACKER_BASE_REACH { row = new() { bytes = [(byte)who, (byte)target, (byte)target] } };
        else if (kind is 'x' or 'f')
            yield return new N_MATCH_DEFENDER_BASE_REACH
            {
                row = new() { runnerIndex = who, isOut = true },
            };
        else if (kind == 'e')
            yield return Throw(
                new()
                {
                    throwPlayerRole = thrower,
                    targetBase = MBaseType.Juggle,
                    fThrowStartTime = misplayTime,
                }
            );
        else if (kind == 'w')
        {
            // A wild throw takes two decisions: the throw itself, marked wide, and then the order
            // to chase the lost ball.
            yield return Throw(
                new()
                {
                    throwPlayerRole = thrower,
                    targetBase = (MBaseType)target,
                    bThrowWide = true,
                    fBallStartTime = misplayTime - 1,
                    fBallReachTime = 1,
                }
            );
            var chase = new EventFormationBehav { actionType = (byte)FIELD_FORMATION_BEHAVIOUR.LoseBall_CatchAct };
            yield return new N_MATCH_FORMATION_BEHAV { row = PlayRecord.Of(chase) };
        }
    }

    static Decision Throw(EventDefenderThrow thrown) => new N_MATCH_DEFENDER_THROW { row = PlayRecord.Of(thrown) };

    /// <summary>As each of the clients keeps it.</summary>
    public LivePlay ToLivePlay(int[] runners, int outs)
    {
        const int lastStrike = 2,
            lastBall = 3;
        // Any result but a ball or a strike meets a full count, so that a strikeout or a walk ends
        // the turn. A plain ball or strike starts from no count and leaves the batter at the
        // plate.
        bool isLast = result is not (HitResult.Ball or HitResult.Strike);
        var play = new LivePlay(pitch, orders, runners, outs, isLast ? lastStrike : 0, isLast ? lastBall : 0);
        foreach (var decision in batting.Concat(fielding))
        {
            switch (decision)
            {
                case N_MATCH_BUNT bunt:
                    play.Bunt(bunt.row.isReady);
                    break;
                case N_MATCH_SWING swing:
                    play.Swing(swing.row);
                    break;
                case N_MATCH_THROWEND end:
                    play.EndPitch(end.row.hitResult);
                    break;
                case N_MATCH_ATTACKER_CHANGE_TOBASE move:
                    play.Move(move.row.As<OChangeToBaseInfo>());
                    break;
                case N_MATCH_ATTACKER_BASE_REACH { row.bytes: var reach }:
                    play.Reach(reach[0], (MBaseType)reach[1]);
                    break;
                // Matched by the type of its row and not by one message, so it takes any decision
                // with a JudgementRow that no case above has taken.
                case Decision<JudgementRow> call:
                    play.Judge(call.row);
                    break;
                case N_MATCH_DEFENDER_THROW thrown:
                    play.Throw(thrown.row.As<EventDefenderThrow>());
                    break;
                case N_MATCH_FORMATION_BEHAV order:
                    play.Order(order.row.As<EventFormationBehav>());
                    break;
            }
        }
        // Comes after the last decision, since the play can be settled only once everything has
        // been told.
        play.Settle();
        return play;
    }

    /// <summary>
    /// A word that starts with a digit is a run: "2&gt;4" becomes ('&gt;', 2, 4). Otherwise the
    /// first letter is the kind: "w6&gt;1" becomes ('w', 6, 1), and "x1" becomes ('x', 1, 0) for
    /// want of a target. A word without a number throws.
    /// </summary>
    static Event ParseEvent(string word)
    {
        char kind = char.IsDigit(word[0]) ? '>' : word[0];
        string[] numbers = word.TrimStart(kind).Split('>');
        return new(kind, int.Parse(numbers[0]), numbers.Length > 1 ? int.Parse(numbers[1]) : 0);
    }
}
