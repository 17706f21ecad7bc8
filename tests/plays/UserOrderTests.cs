/*
 * Tests that runners follow a user's orders in the middle of a play. Each row of `running` pairs a
 * staged play and its expected end with a list of timed orders. `Runners_obey` passes both to the
 * inherited `Check`, together with a callback that lets `Obey` hook into the stage before the
 * play. `Obey` then gives the offense to the player and hands out each order once its time has
 * come.
 */
using Bench.Matches;
using Engine;
using Match;
using Tarq.Mechanism;
using static Match.GameSituationType;
using Flag = Tarq.Mechanism.Option.Flag;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Tests.Plays;

/// <summary>Plays in which a user tells his runners what to do.</summary>
public class UserOrderTests : StagedPlayTest
{
    /// <param name="seconds">Since the ball was hit, or since the pitch that nobody hit was over.</param>
    readonly record struct Order(float seconds, Action<GameInterface> give);

    /// <summary>
    /// The flag passed to `OnRun` is the whole difference between sending a runner on to a base and
    /// calling him back to it.
    /// </summary>
    static Order On(float seconds, BaseType to) => new(seconds, game => game.OnRun(to, true));

    static Order Back(float seconds, BaseType to) => new(seconds, game => game.OnRun(to, false));

    static Order AllOn(float seconds) => new(seconds, static game => game.OnRunAll(true));

    static readonly StagedPitch getsAway = new()
    {
        misses = true,
        isInDirt = true,
        flags = [Flag.Always_Catcher_Block_Fail],
    };
    static readonly StagedPitch single = new() { hit = BattedBall.Liner(-27, 66) };
    static readonly StagedPitch deepFly = new() { hit = BattedBall.Fly(0, 95) };

    /// <summary>
    /// Orders must be listed by rising time, because `Obey` looks at the front of its queue alone
    /// and a late order there would hold up those behind it.
    /// </summary>
    static readonly Dictionary<string, (StagedPlay play, Order[] orders)> running = new()
    {
        ["the batter stays when all are sent on after a wild pitch"] = (
            new(new() { bases = "3" }, getsAway, 0, 1, "", null),
            [AllOn(0.5f)]
        ),
        ["second is called back on a single"] = (new(new() { bases = "2" }, single, 0, 0, "12", HIT), [Back(1.2f, BaseType.Base_2)]),
        ["second is called back and sent on again"] = (
            new(new() { bases = "2" }, new() { hit = BattedBall.Liner(14, 92) }, 0, 0, "13", HIT),
            [Back(0.8f, BaseType.Base_2), On(1.3f, BaseType.Base_3)]
        ),
        ["third and second tag up as ordered before the catch"] = (
            new(new() { bases = "23", runnerSpeed = 95 }, deepFly, 1, 1, "3", SF),
            [AllOn(3.5f)]
        ),
        ["first is sent on when the pick-off throw gets away"] = (
            new(new() { bases = "1" }, new() { pickOff = BaseType.Base_1, flags = [Flag.Always_ThrowError] }, 0, 0, "2", E),
            [On(0.5f, BaseType.Base_2)]
        ),
        ["a sliding stealer is sent on"] = (
            new(new() { bases = "1", runnerSpeed = 90 }, new() { steals = "1" }, 1, 0, "", CS),
            [On(1.2f, BaseType.Base_3)]
        ),
    };

    public static TheoryData<string> runningNames => [.. running.Keys];

    [Theory, MemberData(nameof(runningNames))]
    public void Runners_obey(string name) =>
        Check(
            name,
            running[name].play,
            stage => Obey(stage, running[name].orders, info => info.SetOffenseControlType(MControlType.Player))
        );

    static void Obey(MatchStage stage, Order[] orders, Action<InfoContainer> takeOver)
    {
        var waiting = new Queue<Order>(orders);
        float seconds = 0;
        stage.onStepEnds = () =>
        {
            // Control is taken at the start of the throw, ahead of the states in which orders are
            // given.
            if (stage.state == GameStateType.ThrowStart)
                takeOver(PlayEngine.INFO_CONTAINER);
            // Time stands still outside these two states, so the seconds of an order do not
            // include the pitch.
            if (stage.state is not (GameStateType.Hit or GameStateType.Control))
                return;
            seconds += Clock.fixedDelta;
            // A loop, so that orders falling due within the same step are all given in it. With
            // orders at 0.8 and 1.3, the second stays queued for about half a second after the
            // first.
            while (waiting.TryPeek(out var next) && next.seconds <= seconds)
                waiting.Dequeue().give(stage.match.gameInterface);
        };
    }
}
