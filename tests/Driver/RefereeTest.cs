/*
 * Drives one Referee directly, without servers or connections. Messages go in through Say, time
 * moves on in Wait, and Collect sorts what the referee sends into one list for each side. A test
 * calls Start first, which brings the referee to Ready2Hit, then plays with Play, or with Pitch
 * and its own messages, and checks heard, match and bases.
 */
using Bench.Relay;
using Match;
using Net;
using Server;
using static Match.FieldType;
using static Net.GProtocol.AX;
using Step = Server.Referee.Step;

namespace Tests.Driver;

/// <summary>
/// The referee alone, with scripted clients. Away batters are 1 to 9, from the catcher on, its bench 10, its pitchers 11 to 14; home has 100
/// more.
/// </summary>
public abstract class RefereeTest : EngineTest
{
    protected Referee referee = null!;
    /// <summary>
    /// Indexed by the number of the FieldType, so only 0 and 1 fit. What is sent during Start is
    /// kept here too, but latency probes are not.
    /// </summary>
    protected readonly List<Body>[] heard =
    [
        [],
        [],
    ];
    protected FieldType[] persons = [];
    protected double now;

    protected KeptMatch match => referee.record.match;
    /// <summary>
    /// With one person, that side both bats and fields, so every message comes from the only seat
    /// taken. With two, the cast needs InningType and FieldType to number the batting side alike.
    /// </summary>
    protected FieldType batting => persons.Length == 1 ? persons[0] : (FieldType)match.playInningType;
    protected FieldType fielding => persons.Length == 1 ? persons[0] : batting.Other();
    protected string bases => $"{match.runners.first.cardTID} {match.runners.second.cardTID} {match.runners.third.cardTID}";

    /// <summary>
    /// Each digit in runners fills that base from the end of the batting list: "13" in the top half
    /// puts card 9 on first and card 7 on third, against pitcher 111. In the bottom half it is 109
    /// and 107, against pitcher 11. No sides given means both are played.
    /// </summary>
    protected void Start(string runners = "", int outs = 0, int inning = 1, InningType half = InningType.Top, params FieldType[] sides)
    {
        ServerProcess.LoadTables();
        var (batters, pitcher) = half == InningType.Top ? (0, 111) : (100, 11);
        xRunnerData On(char digit) => runners.Contains(digit) ? new(batters + 10 - (digit - '0'), pitcher) : default;
        var rules = new KeptMatch
        {
            playInning = inning,
            playInningType = half,
            outCount = outs,
            away = Team(0),
            home = Team(100),
        };
        rules.runners = new()
        {
            first = On('1'),
            second = On('2'),
            third = On('3'),
        };
        persons = sides.Length > 0 ? sides : [Away, Home];
        referee = new(new() { match = rules }, persons, now);
        All(new N_USER_STATUS { userState = MatchPlayerStatus.Ready });
        All(new N_USER_STATUS { userState = MatchPlayerStatus.Play });
        SyncUntil(Step.Ready2Hit);
    }

    static KeptTeam Team(int offset)
    {
        // Index 9 gets no batting entry, which leaves card 10 on the bench although it shares the
        // DH position with card 9. The pitchers get the indices 0, 5, 6 and 7.
        var team = new KeptTeam();
        for (int i = 0; i < 10; i++)
            team.players.Add(
                new()
                {
                    cardTID = offset + i + 1,
                    batterIndex = i,
                    batterPosition = i < 8 ? (int)PlayerPosition.C + i : (int)PlayerPosition.DH,
                    batting = i < 9 ? [new(0, 1)] : [],
                }
            );
        for (int i = 0; i < 4; i++)
            team.players.Add(new() { cardTID = offset + 11 + i, pitcherIndex = i == 0 ? 0 : 4 + i });
        MatchRecord.SetStarter(team, 0);
        return team;
    }

    protected void Say(FieldType side, Notice message)
    {
        referee.Hear(side, message, now);
        Collect();
    }

    protected void Collect()
    {
        // Copied and emptied before the loop, because answering a probe calls Hear, which may add
        // to the outbox while it is being read. What is added then waits for the next Collect.
        var sent = referee.outbox.ToList();
        referee.outbox.Clear();
        foreach (var (to, message) in sent)
        {
            if (message is E_MATCH_LATENCY probe)
                referee.Hear(to, new N_MATCH_LATENCY { echo = probe.echo }, now);
            else
                heard[(int)to].Add(message);
        }
    }

    protected void All(Notice message) => Array.ForEach(persons, side => Say(side, message));

    protected void SyncUntil(params Step[] steps)
    {
        // Sends nothing if the step is already reached, and gives up after ten rounds, so a
        // referee that is stuck fails the test instead of hanging it.
        for (int i = 0; i < 10 && !steps.Contains(referee.step); i++)
            All(new N_MATCH_SYNC());
        Assert.Contains(referee.step, steps);
    }

    protected void Pitch()
    {
        Say(fielding, new N_MATCH_READY2HIT_PITCHER { pitch = BareSeat.pitch });
        Say(batting, new N_MATCH_READY2HIT_BATTER());
        Assert.Equal(Step.InPlay, referee.step);
    }

    /// <param name="calls">"2>4" is the runner from second reaching home, "x0" the batter called out.</param>
    protected void Play(HitResult result, string calls = "")
    {
        Pitch();
        // Depends on the order of HitResult: values above StrikeOut, except NotOut, go out as a
        // swing, and the others as the end of a throw.
        bool isBatted = result is > HitResult.StrikeOut and not HitResult.NotOut;
        Say(
            batting,
            isBatted ? new N_MATCH_SWING { row = BareSeat.Swing(result) } : new N_MATCH_THROWEND { row = new() { hitResult = result } }
        );
        // Sent in the order written: "x0 2>4" becomes Out(0), then Reach(2, 4). Runners and bases
        // are read as single digits.
        foreach (string call in calls.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Say(fielding, call[0] == 'x' ? Out(call[1] - '0') : Reach(call[0] - '0', call[2] - '0'));
        SyncUntil(Step.TurnEnd);
    }

    protected static Notice Out(int runner) =>
        new N_MATCH_DEFENDER_BASE_REACH
        {
            row = new() { runnerIndex = runner, isOut = true },
        };

    protected static Notice Reach(int runner, int reached) =>
        new N_MATCH_ATTACKER_BASE_REACH { row = new() { bytes = [(byte)runner, (byte)reached, (byte)reached] } };

    protected static N_MATCH_PAUSE Pause(FieldType side, bool pause = true) => new() { fieldType = side, pause = pause };

    /// <summary>
    /// The entering card comes before the leaving one in the row, the reverse of the parameters
    /// here.
    /// </summary>
    protected static N_MATCH_PLAYER_CHANGE Change(FieldType side, int leaving, int entering) =>
        new() { wanted = WantedChanges.Of(side, [new(1, entering, leaving)]) };

    protected void Wait(double seconds)
    {
        // The time is moved on first, so the tick and later messages see the new value.
        referee.Tick(now += seconds);
        Collect();
    }

    protected T[] Heard<T>(FieldType side) => [.. heard[(int)side].OfType<T>()];
}
