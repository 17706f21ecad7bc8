/*
 * Presses buttons at random for as long as the match runs. Step advances the clocks, lets
 * StepPitch deal with the pitch, and after a random wait gives an order through the first panel
 * that shows: running, throwing, or a throw at a stealer. An order is noted, then told to the
 * watch, and only then pressed, so that the watch knows it before the game reacts. The draws come
 * from chance, so the same orders come again only with the same seed and the same course of the
 * match.
 */
using System.Globalization;
using Bench.Matches;
using Engine;
using Match;
using Match.UI;

namespace Bench.Orders;

/// <summary>
/// Gives the orders of a user who presses anything at any moment. He can press only what the panels show him, and does it through them.
/// </summary>
sealed partial class RandomUser(MatchStage stage, OrderWatch watch, Random chance)
{
    /// <summary>Average seconds between two orders.</summary>
    public float patience = 1;

    /// <summary>What he did, with the seconds since the pitch was chosen.</summary>
    public readonly List<string> orders = [];

    /// <summary>Seconds of a play after which he lets it end.</summary>
    const float longestInterest = 14;

    /// <summary>
    /// time only counts up, playTime starts over whenever the match is not in Control, and wait is
    /// what is left until the next order.
    /// </summary>
    float time,
        playTime,
        wait;

    /// <summary>
    /// Searches the display anew at each call and gives null when no such panel is active, so
    /// callers must be ready for that.
    /// </summary>
    static T? Shown<T>()
        where T : UIBase => HandPlayer.display.gameObject.GetAllInChildren<T>().Find(static panel => panel.gameObject.activeInHierarchy);

    /// <summary>
    /// The invariant culture keeps the decimal point the same on every machine, as in "3.25 Control
    /// on to 2".
    /// </summary>
    public void Note(string order) => orders.Add(string.Create(CultureInfo.InvariantCulture, $"{time:F2} {stage.state} {order}"));

    public void Step()
    {
        time += Clock.fixedDelta;
        playTime = stage.state == GameStateType.Control ? playTime + Clock.fixedDelta : 0;
        StepPitch();
        // The pitch has had its step by now; only orders to runners and fielders stop. The wait
        // stands still meanwhile.
        if (playTime > longestInterest || stage.match.gameInfo.pause)
            return;
        if ((wait -= Clock.fixedDelta) > 0)
            return;
        // Spread evenly from 0 to twice the patience, which makes the patience the average.
        wait = chance.NextSingle() * 2 * patience;
        // One order in eight is pressed twice in a row within the same step.
        int repeats = chance.Next(8) == 0 ? 2 : 1;
        if (Shown<RunnerControlUI>() is { } running)
            Run(running, repeats);
        else if (Shown<DefenserControlUI>() is { } throwing)
            Throw(throwing, repeats);
        else if (Shown<StealStateUI>() is { object_Throw.activeInHierarchy: true } steal)
        {
            Note("throw at the stealer");
            watch.OnThrowAtStealer();
            steal.OnThrow();
        }
    }

    void Run(RunnerControlUI panel, int repeats)
    {
        bool isAdvance = chance.Next(2) == 0;
        bool isForAll = chance.Next(4) == 0;
        // The upper bounds are left out: on goes to 2, 3 or 4, and back to 1, 2 or 3.
        int to = isAdvance ? chance.Next(2, 5) : chance.Next(1, 4);
        for (int i = 0; i < repeats; i++)
        {
            Note(isForAll ? $"all {(isAdvance ? "on" : "back")}" : $"{(isAdvance ? "on" : "back")} to {to}");
            // An order for all is reported to the watch as one for each base from 1 to 4, and to
            // no longer matters.
            for (int each = 1; each <= 4; each++)
                if (isForAll || each == to)
                    watch.OnRun(each, isAdvance);
            // The arms are tried from the top, so the orders for all come first. What is left over
            // is home when running on and third when going back.
            Action press = (isForAll, isAdvance, to) switch
            {
                (true, true, _) => panel.OnAdvanceAll,
                (true, false, _) => panel.OnReturnAll,
                (_, true, 2) => panel.OnAdvance2B,
                (_, true, 3) => panel.OnAdvance3B,
                (_, true, _) => panel.OnAdvanceHB,
                (_, _, 1) => panel.OnReturn1B,
                (_, _, 2) => panel.OnReturn2B,
                _ => panel.OnReturn3B,
            };
            press();
        }
    }

    void Throw(DefenserControlUI panel, int repeats)
    {
        // 1 to 4 are the bases with home last; 5 is the cut-off man, and the watch gets that
        // number too.
        int to = chance.Next(1, 6);
        for (int i = 0; i < repeats; i++)
        {
            Note(to < 5 ? $"throw to {to}" : "throw to the cut-off man");
            watch.OnThrow((BaseType)to);
            Action press = to switch
            {
                1 => panel.OnThrow_FB,
                2 => panel.OnThrow_SB,
                3 => panel.OnThrow_TB,
                4 => panel.OnThrow_HB,
                _ => panel.OnRelay,
            };
            press();
        }
    }
}
