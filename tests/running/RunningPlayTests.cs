/*
 * Holds a table of staged plays with what must come of them, and plays each row through Check of
 * StagedPlayTest. Small builders make the situation and the pitch, so that a row reads as who is
 * on, what is hit and how it ends. The last test doesn't use the table: it runs a stage of its
 * own, because it must give an order at a set time after contact and look at the runners in every
 * step.
 */
using Bench.Matches;
using Engine;
using Match;
using static Match.GameSituationType;
using Flag = Tarq.Mechanism.Option.Flag;

namespace Tests.Running;

/// <summary>Plays that are decided on the base paths: extra bases, tagging up, awarded bases.</summary>
public class RunningPlayTests : StagedPlayTest
{
    /// <summary>
    /// Given where the outcome hangs on the runner's legs: 95 for a man who must score from first
    /// or second with two outs, 30 for one who must be doubled off.
    /// </summary>
    const int fast = 95;
    const int slow = 30;

    /// <summary>
    /// The bases are written as digits: "13" is first and third, and an empty text is nobody on.
    /// </summary>
    static Situation On(string bases, int outs = 0) => new() { bases = bases, outs = outs };

    static StagedPitch Liner(float direction, float distance) => new() { hit = BattedBall.Liner(direction, distance) };

    static StagedPitch Fly(float direction, float distance) => new() { hit = BattedBall.Fly(direction, distance) };

    /// <summary>
    /// The forced catch keeps a hard grounder from getting through, so these rows end in an out.
    /// </summary>
    static StagedPitch Grounder(float direction) =>
        new() { hit = BattedBall.Grounder(direction, 30), flags = [Flag.Always_Line_Drive_Catch] };

    /// <summary>
    /// The opposite of Grounder: with that catch switched off the ball goes through to the
    /// outfield, as a row that needs a hit wants it.
    /// </summary>
    static StagedPitch UpTheMiddle() => new() { hit = BattedBall.Grounder(2, 45), flags = [Flag.Disable_Line_Drive_Catch] };

    /// <summary>
    /// After the situation and the pitch come the outs, the runs, the bases held at the end and the
    /// result. The outs are those made in the play, not those on the board: the sacrifice fly
    /// starts with one out and expects 1, one run and nobody on. A row with "also" puts a further
    /// condition on the outcome. A new row is tested without further work, since the names are
    /// taken from the keys.
    /// </summary>
    static readonly Dictionary<string, StagedPlay> plays = new()
    {
        ["single to left moves first to second"] = new(On("1"), Liner(-27, 66), 0, 0, "12", HIT),
        ["single scores third"] = new(On("3"), Liner(-27, 66), 0, 1, "1", HIT),
        ["single with two outs scores a fast man from second"] = new(
            On("2", 2) with
            {
                runnerSpeed = fast,
            },
            UpTheMiddle(),
            0,
            1,
            null,
            HIT
        ),
        ["single with the bases full"] = new(On("123"), Liner(-27, 70), 0, 1, "123", HIT),
        ["double scores second and third"] = new(On("23"), Liner(14, 92), 0, 2, "2", HIT_2B),
        ["double with two outs scores a fast man from first"] = new(
            On("1", 2) with
            {
                runnerSpeed = fast,
            },
            Liner(14, 92),
            0,
            1,
            "2",
            HIT_2B
        ),
        ["sacrifice fly"] = new(On("3", 1), Fly(0, 95), 1, 1, "", SF),
        ["third stays on a short fly"] = new(On("3", 1), Fly(10, 50), 1, 0, "3", AO),
        ["second tags up on a deep fly to right"] = new(On("2"), Fly(28, 92), 1, 0, "3", AO),
        ["second stays on a fly to left"] = new(On("2"), Fly(-27, 75), 1, 0, "2", AO),
        ["second stays on a comebacker"] = new(On("2"), Grounder(0), 1, 0, "2", GO),
        ["second goes on a grounder behind him"] = new(On("2"), Grounder(14), 1, 0, "3", GO),
        ["the batter is content with a triple when the cut-off man gets the ball"] = new(
            On("") with
            {
                batterSpeed = 80,
            },
            new()
            {
                hit = new(-25, 24) { distance = 70 },
                flags = [Flag.Always_Dynamic_Catch, Flag.Always_OutFielder_Miss_DivingCatch],
            },
            0,
            0,
            "3",
            HIT_3B
        ),
        ["first comes back from half way"] = new(On("1"), Fly(-25, 80), 1, 0, "1", AO),
        ["nobody moves on a pop-up"] = new(On("12"), new() { hit = BattedBall.PopUp(15, 35) }, 1, 0, "12", AO),
        ["no run on a third-out fly"] = new(On("3", 2), Fly(0, 95), 1, 0, "", AO),
        ["doubled off"] = new(
            On("1") with
            {
                runnerSpeed = slow,
            },
            new()
            {
                hit = new(44, 7) { distance = 40 },
                steals = "1",
                flags = [Flag.Always_Line_Drive_Catch],
            },
            2,
            0,
            "",
            AO
        ),
        ["ground-rule double"] = new(On("12"), Liner(15, 100), 0, 1, "23", HIT_2B)
        {
            also = play => play.hitResult == HitResult.GroundDouble,
        },
        ["fly caught near the fence"] = new(On(""), Liner(22, 95), 1, 0, "", AO),
        ["grand slam"] = new(On("123"), Fly(-25, 122), 0, 4, "", HR),
        ["long home run"] = new(On("2"), Fly(-20, 145), 0, 2, "", HR),
        ["walk with the bases full"] = new(On("123") with { balls = 3 }, new() { isOutsideZone = true }, 0, 1, "123", BB),
        ["walk with first open"] = new(On("23") with { balls = 3 }, new() { isOutsideZone = true }, 0, 0, "123", BB),
        ["walk with the runner going"] = new(On("1") with { balls = 3 }, new() { isOutsideZone = true, steals = "1" }, 0, 0, "12", BB),
        ["foul with the runner going"] = new(On("1"), new() { hit = BattedBall.Grounder(-65), steals = "1" }, 0, 0, "1", null),
    };

    /// <summary>
    /// Just the key is handed to xUnit, which can show and serialise a text; the test then looks up
    /// its row.
    /// </summary>
    public static TheoryData<string> names => [.. plays.Keys];

    [Theory, MemberData(nameof(names))]
    public void A_play_ends_as_its_row_says(string name) => Check(name, plays[name]);

    /// <summary>The man from second goes home and the man from first to third, whenever the user says so.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.8f)]
    [InlineData(2)]
    [InlineData(4)]
    public void Both_runners_obey_when_all_are_to_go(float secondsAfterContact)
    {
        using var stage = new MatchStage(1);
        stage.Begin(On("12"));
        // One step below zero, so that the first step after contact counts as 0 seconds and the
        // row with 0 gives its order in that very step.
        float seconds = -Clock.fixedDelta;
        bool isOrdered = false;
        bool keepsVainOrder = false;
        stage.onStepEnds = () =>
        {
            // Looked at in every step, before any return below, and kept once true: an order that
            // lingers for a moment on a runner who has reached his base is enough to fail.
            foreach (var runner in Tarq.Mechanism.Instance.OFFENSE_MANAGER.Runners)
                keepsVainOrder |=
                    runner is { isBaseReach: true, currentBase: > Tarq.Mechanism.MBaseType.None }
                    && runner.orderedBase != Tarq.Mechanism.MBaseType.None;
            // The runners are put under the player's control before the ball is hit, so the order
            // finds them so even at 0 seconds.
            if (stage.state == GameStateType.ThrowStart)
                Tarq.Mechanism.Instance.INFO_CONTAINER.SetOffenseControlType(Tarq.Mechanism.MControlType.Player);
            if (isOrdered || stage.state is not (GameStateType.Hit or GameStateType.Control))
                return;
            seconds += Clock.fixedDelta;
            if (seconds < secondsAfterContact)
                return;
            // Set before the order is given, so it is given once and the later steps leave the
            // runners to it.
            isOrdered = true;
            stage.match.gameInterface.OnRunAll(true);
        };
        var play = stage.Play(Liner(25, 66))!;
        Assert.Contains('3', play.bases);
        Assert.False(keepsVainOrder, "an order was kept for somebody who has stopped at a base");
        // The man from second may score or be thrown out at home; either shows that he went.
        Assert.True(play.runs + play.outs > 0, $"nobody went home: {play}");
        Assert.Empty(stage.watcher.faults);
    }
}
