/*
 * Plays staged pitches while a user gives orders at set times, and checks how the play ends. Two
 * tables, for runners and for fielders, pair a StagedPlay with its orders; CheckOrders takes a row
 * and lets Check play it with Obey hooked to the end of the stage's steps. Obey gives the player
 * control at ThrowStart and then hands out the orders as their times come. Two tests add a handler
 * that waits for a certain moment instead of a time. The last one runs its own stage, as it also
 * pitches by hand and changes an option in a pause.
 */
using Bench.Matches;
using Engine;
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using static Match.GameSituationType;
using Flag = Tarq.Mechanism.Option.Flag;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Tests.Running;

/// <summary>Plays in which a user tells his runners or his fielders what to do.</summary>
public class UserOrderTests : StagedPlayTest
{
    /// <param name="seconds">Since the ball was hit, or since the pitch that nobody hit was over.</param>
    readonly record struct Order(float seconds, Action<GameInterface> give);

    /// <summary>
    /// The flag is the direction: true sends the runner on to the base, and false, as in Back,
    /// calls him back to it.
    /// </summary>
    static Order On(float seconds, BaseType to) => new(seconds, game => game.OnRun(to, true));

    static Order Back(float seconds, BaseType to) => new(seconds, game => game.OnRun(to, false));

    /// <summary>
    /// Meant for everybody who is on the bases at that moment, so a row needn't name a base for
    /// each.
    /// </summary>
    static Order AllOn(float seconds) => new(seconds, static game => game.OnRunAll(true));

    static Order AllBack(float seconds) => new(seconds, static game => game.OnRunAll(false));

    static Order Throw(float seconds, BaseType to) => new(seconds, game => game.OnThrow(to));

    /// <summary>
    /// The order and the number of hands count: By(ePP_CF) fails if the second baseman has the ball
    /// after the centre fielder.
    /// </summary>
    static Func<PlayOutcome, bool> By(params E_PLAYER_POSITION[] hands) => play => play.holders.SequenceEqual(hands);

    /// <summary>
    /// With two outs a batter may run on a third strike that isn't caught even though first base is
    /// taken; with fewer he would be out at once.
    /// </summary>
    static readonly Situation thirdStrike = new()
    {
        strikes = 2,
        outs = 2,
        bases = "1",
    };
    /// <summary>
    /// The pitch is missed and hits the dirt, but can't become a wild pitch, so the catcher has it
    /// near him and can throw.
    /// </summary>
    static readonly StagedPitch blocked = new()
    {
        misses = true,
        isInDirt = true,
        flags = [Flag.Disable_WildPitch],
    };
    /// <summary>
    /// "with" replaces the whole list of flags, so the ban on wild pitches is gone here and the
    /// block is sure to fail.
    /// </summary>
    static readonly StagedPitch getsAway = blocked with { flags = [Flag.Always_Catcher_Block_Fail] };
    /// <summary>
    /// Shared by several rows. A row that needs other flags makes its own copy by "with" and leaves
    /// this one as it is.
    /// </summary>
    static readonly StagedPitch single = new() { hit = BattedBall.Liner(-27, 66) };
    static readonly StagedPitch deepFly = new() { hit = BattedBall.Fly(0, 95) };

    /// <summary>To the runners it looks like a fly at first.</summary>
    static readonly StagedPitch fallsIn = new()
    {
        hit = BattedBall.Fly(-43, 74),
        flags = [Flag.Disable_Dynamic_Catch, Flag.Disable_Tough_Catch],
    };

    /// <summary>
    /// Each row is the play, with outs, runs, bases and result in that order, and then the orders.
    /// The times fit exactly these hits and speeds: at 2.4 seconds the first of two runners is
    /// about to round third on a liner of 92. Whoever changes a distance, a direction or a speed
    /// has to find the moment again, or the row still plays but no longer tests what its name says.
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
        ["all are called back while the first of them is about to round third"] = (
            new(new() { bases = "12" }, new() { hit = BattedBall.Liner(14, 92) }, 0, 0, "123", HIT),
            [AllOn(0.2f), AllBack(2.4f)]
        ),
        ["second is called back to third when he is about to round it"] = (
            new(new() { bases = "2" }, new() { hit = BattedBall.Liner(14, 92) }, 0, 0, "13", HIT),
            [On(0.2f, BaseType.Base_H), Back(2.6f, BaseType.Base_3)]
        ),
        ["third is called back, and the shortstop fumbles the grounder"] = (
            new(
                new()
                {
                    bases = "13",
                    outs = 1,
                    batterSpeed = 95,
                },
                new()
                {
                    hit = BattedBall.Grounder(-12, 24),
                    flags = [Flag.Always_Fumble, Flag.Always_Safe_Catch, Flag.Disable_Line_Drive_Catch],
                },
                0,
                0,
                "123",
                E
            ),
            [Back(0.7f, BaseType.Base_3)]
        ),
        ["both are sent on, and who is behind gets to his base first"] = (
            new(
                new() { bases = "12" },
                new()
                {
                    hit = BattedBall.Grounder(-17, 25),
                    steals = "12",
                    flags = [Flag.Always_ThrowError],
                },
                0,
                1,
                "23",
                E
            ),
            [AllOn(1.64f)]
        ),
        ["second is sent home with all others as he slides into third"] = (
            new(
                new() { bases = "123" },
                new() { hit = BattedBall.Grounder(-6, 32), flags = [Flag.Always_ThrowError, Flag.Always_Line_Drive_Catch] },
                1,
                2,
                null,
                FC
            ),
            [AllOn(3.02f)]
        ),
        ["nobody is sent on while a catch is awaited"] = (
            new(new() { bases = "23", runnerSpeed = 95 }, deepFly, 1, 0, "23", AO),
            [AllOn(3.5f)]
        ),
        ["first is sent on when the pick-off throw gets away"] = (
            new(new() { bases = "1" }, new() { pickOff = BaseType.Base_1, flags = [Flag.Always_ThrowError] }, 0, 0, "2", E),
            [On(0.5f, BaseType.Base_2)]
        ),
        ["third is sent home while the throw for the double play is getting away"] = (
            new(
                new() { bases = "12", outs = 1 },
                new() { hit = BattedBall.Grounder(-6, 35), flags = [Flag.Always_ThrowError] },
                1,
                1,
                "1",
                FC
            ),
            [On(4.5f, BaseType.Base_H)]
        ),
        ["a sliding stealer is sent on"] = (
            new(new() { bases = "1", runnerSpeed = 90 }, new() { steals = "1" }, 1, 0, "", CS),
            [On(1.2f, BaseType.Base_3)]
        ),
    };

    /// <summary>
    /// Here "also" often decides, as outs and runs alone don't show where the ball went. The last
    /// two rows differ in the time of the order: given at 1 second, the throw home goes from the
    /// centre fielder to the second baseman and stops there, since he has no order; given at 0 it
    /// is lost, and the centre fielder is the only one to hold the ball.
    /// </summary>
    static readonly Dictionary<string, (StagedPlay play, Order[] orders)> throwing = new()
    {
        ["the ball waits at first for a batter who has struck out"] = (
            new(thirdStrike, blocked, 1, 0, "", SO),
            [Throw(0.1f, BaseType.Base_1)]
        ),
        ["nobody moves up when a throw gets away after the play"] = (
            new(new() { bases = "1" }, single with { flags = [Flag.Always_ThrowError] }, 0, 0, "12", HIT),
            [Throw(4.3f, BaseType.Base_3), Throw(6.9f, BaseType.Base_1)]
        ),
        ["home is called off while the ball flies to first"] = (
            new(new() { batterSpeed = 40 }, new() { hit = BattedBall.Grounder(-13) }, 1, 0, "", GO)
            {
                // Home is ordered at 2.4 seconds and taken back at 2.5, so the catcher must never
                // have had the ball.
                also = play => !play.holders.Contains(ePP_C),
            },
            [Throw(0.5f, BaseType.Base_1), Throw(2.4f, BaseType.Base_H), Throw(2.5f, BaseType.Base_1)]
        ),
        ["home is ordered from the deep outfield, and the relay man needs an order of his own"] = (
            new(new() { bases = "3" }, deepFly, 1, 1, "", SF) { also = By(ePP_CF, ePP_2B) },
            [Throw(1, BaseType.Base_H)]
        ),
        ["an order at the crack of the bat is forgotten"] = (
            new(new() { bases = "3" }, deepFly, 1, 1, "", SF) { also = By(ePP_CF) },
            [Throw(0, BaseType.Base_H)]
        ),
    };

    public static TheoryData<string> runningNames => [.. running.Keys];
    public static TheoryData<string> throwingNames => [.. throwing.Keys];

    /// <summary>
    /// The offence is taken over here and the defence in the test below; the other side goes on
    /// playing by itself.
    /// </summary>
    [Theory, MemberData(nameof(runningNames))]
    public void Runners_obey(string name) => CheckOrders(running, name, static info => info.SetOffenseControlType(MControlType.Player));

    [Theory, MemberData(nameof(throwingNames))]
    public void Fielders_obey(string name) => CheckOrders(throwing, name, static info => info.SetDefenseControlType(MControlType.Player));

    /// <summary>
    /// The orders are hooked on in the callback that gets the stage from Check, because they need
    /// that stage's state and interface.
    /// </summary>
    void CheckOrders(Dictionary<string, (StagedPlay play, Order[] orders)> plays, string name, Action<InfoContainer> takeOver) =>
        Check(name, plays[name].play, stage => Obey(stage, plays[name].orders, takeOver));

    /// <summary>The ball waits for him at second, and somebody must be at first to take the throw.</summary>
    [Fact]
    public void Who_is_called_back_just_before_second_is_out_at_first() =>
        Check(
            "called back just before second",
            new(new(), new() { hit = BattedBall.Liner(36, 61) }, 1, 0, "", OOB),
            stage =>
            {
                // Obey has to come first: it assigns onStepEnds and would throw away a handler
                // that was added before it.
                Obey(stage, [AllOn(1)], static info => info.SetOffenseControlType(MControlType.Player));
                stage.onStepEnds += () =>
                {
                    // True while the batter is still running forward to second and has less than
                    // 10 to go, measured flat. Once he has turned he is no longer advancing, so
                    // the call isn't repeated for him.
                    bool isNearSecond =
                        PlayEngine.GetRunner(ePP_BATTER) is { isAdvance: true, targetBase: MBaseType.Base2 } runner
                        && Vec.FlatDistance(runner.GetFootStepPos, Utility.GetBasePos(MBaseType.Base2)) < 10;
                    if (stage.state == GameStateType.Control && isNearSecond)
                        stage.match.gameInterface.OnRunAll(false);
                };
            }
        );

    /// <summary>The way to third may become free in the very step in which he was to slide into second.</summary>
    [Fact]
    public void A_runner_who_is_sent_on_as_he_begins_to_slide_does_not_stop_short()
    {
        // Counts how often the moment was met, since a play in which nobody was sent on would
        // prove nothing.
        int sent = 0;
        Check(
            "sent on as he begins to slide",
            new(new(), new() { hit = BattedBall.Liner(14, 92) }, 1, 0, "", OOB),
            stage =>
            {
                Obey(stage, [On(5, BaseType.Base_2)], static info => info.SetOffenseControlType(MControlType.Player));
                // Added to Obey's handler, not put in its place, so within a step the timed orders
                // come first.
                stage.onStepEnds += SendOn;
            }
        );
        Assert.True(sent > 0);

        void SendOn()
        {
            if (PlayEngine.GetRunner(ePP_BATTER) is not { targetBase: MBaseType.Base2 } runner)
                return;
            // True in the last step before he stops: with the time at 3.00 and steps of 0.02, a
            // stop that starts at 3.01 counts and one at 3.05 doesn't yet.
            bool stopsInNextStep =
                runner.move.runnerList.CurrentItem is { moveType: RMoveType.Stop } stop
                && stop.startTime < OffenseManager.Now + Clock.fixedDelta;
            if (!stopsInNextStep)
                return;
            // Written straight into the runner and not ordered through the interface, so that it
            // stands in exactly this step.
            runner.orderedBase = MBaseType.Base3;
            sent++;
        }
    }

    /// <summary>
    /// Takes the place of any handler the stage has, so call it before adding others. The orders
    /// must be sorted by time: just the front of the queue is looked at, and a late order would
    /// hold back an earlier one behind it.
    /// </summary>
    static void Obey(MatchStage stage, Order[] orders, Action<InfoContainer> takeOver)
    {
        // A queue of its own, so that the array in the table stays whole when orders are taken
        // out.
        var waiting = new Queue<Order>(orders);
        float seconds = 0;
        stage.onStepEnds = () =>
        {
            // Done at the start of the pitch, so that the side already listens to the player when
            // the ball is hit.
            if (stage.state == GameStateType.ThrowStart)
                takeOver(PlayEngine.INFO_CONTAINER);
            // The clock stands still in all other states, so the times don't depend on how long
            // the pitch takes.
            if (stage.state is not (GameStateType.Hit or GameStateType.Control))
                return;
            // The step is added before the comparison, so an order at 0 is given in the first step
            // after the hit, and one at 0.5 after about 25 steps of 0.02.
            seconds += Clock.fixedDelta;
            // Several orders may fall due in the same step; they are given one after the other, in
            // their order in the row.
            while (waiting.TryPeek(out var next) && next.seconds <= seconds)
                waiting.Dequeue().give(stage.match.gameInterface);
        };
    }

    [Theory, InlineData(GameStateType.Throw), InlineData(GameStateType.Control)]
    public void Automatic_throwing_that_is_switched_on_in_a_pause_holds_at_once(GameStateType pausedIn)
    {
        // The option is global and outlives the test, so it is put back in the finally block even
        // when an assertion fails.
        bool before = global::Option.Match.isAutoThrow;
        // Off at first, so that the throw can only come of the switch in the pause.
        global::Option.Match.isAutoThrow = false;
        try
        {
            using var stage = new MatchStage(1, PlayStyle.PlayAll);
            stage.Begin(new() { half = InningType.Bottom });
            var game = stage.match.gameInterface;
            bool isReady = false;
            float held = 0;
            stage.onStepEnds = () =>
            {
                // Plays the user's part up to the pitch. The comparison of the players is skipped,
                // and the first step in Ready2Hit passes without a pitch; from the next one on a
                // perfect pitch to the middle of the zone is given until the state changes.
                if (stage.state == GameStateType.PlayerCompare)
                    stage.match.SetGameState(GameStateType.Ready2Hit);
                else if (stage.state == GameStateType.Ready2Hit && !isReady)
                    isReady = true;
                else if (stage.state == GameStateType.Ready2Hit)
                    game.OnPitch(new(0, MatchUtility.strikeZoneCenter.Y), PitchType.Pitch01, PitchRelease.Perfect, 1, 1, false);
                else if (stage.state == pausedIn && IsTime() && !global::Option.Match.isAutoThrow)
                {
                    // Switched between the two calls, as a user would do it in the menu. The
                    // condition above asks for the option to be off, so this happens once.
                    game.OnPause(true);
                    global::Option.Match.isAutoThrow = true;
                    game.OnPause(false);
                }
            };
            var play = stage.Play(new() { hit = BattedBall.Grounder(-13), flags = [Flag.Always_Line_Drive_Catch] })!;
            // The hands are joined into a text, which is compared by its content and also shows
            // their order: the shortstop, then first base.
            Assert.Equal((1, "ePP_SS ePP_1B"), (play.outs, string.Join(' ', play.holders)));

            // In mid-play the shortstop has stood there with the ball for a while and waits for an order.
            bool IsTime()
            {
                // Called only in the state to pause in, so the time adds up only there. For Throw
                // the answer is yes at once; for Control the shortstop must have had the ball for
                // more than half a second.
                if (PlayEngine.DEFENSE_MANAGER.BallHavePlayer == ePP_SS)
                    held += Clock.fixedDelta;
                return pausedIn == GameStateType.Throw || held > 0.5f;
            }
        }
        finally
        {
            global::Option.Match.isAutoThrow = before;
        }
    }
}
