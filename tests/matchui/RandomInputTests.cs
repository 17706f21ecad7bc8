/*
 * Plays whole matches with random keys, touches, clicks, pauses and window sizes, and expects each
 * to reach its end. A turn of the loop is one call of Disturb, which does at most one kind of
 * input, followed by one stage frame. The loop ends at GameEnd, when the watcher finds the match
 * stuck, or at the frame limit; the watcher's faults are checked before the final state. The seed
 * drives both stage and input, so a failing one can be run again.
 */
using System.Numerics;
using Bench.Matches;
using Engine;
using Match;
using Match.UI;

namespace Tests.MatchUI;

/// <summary>Whatever the user does, a match goes on to its end, and keeps its books.</summary>
public sealed class RandomInputTests : HandTest
{
    /// <summary>
    /// At 0.05 seconds a frame this allows 7,500 seconds of match.
    /// </summary>
    const int mostFrames = 150_000;

    /// <summary>
    /// Space stands eight times among 25 entries, so it is drawn in 32 percent of cases.
    /// </summary>
    static readonly Key[] playKeys =
    [
        .. Enumerable.Repeat(Key.Space, 8),
        .. new[] { Key.Left, Key.Right, Key.Up, Key.Down, Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4, Key.Enter },
        .. new[] { Key.Q, Key.W, Key.E, Key.A, Key.S, Key.D, Key.T, Key.C },
    ];

    /// <summary>
    /// One seed by default; PENNANT_SEEDS set to 5 gives seeds 1 to 5, and a value that is no
    /// number gives one.
    /// </summary>
    public static IEnumerable<object[]> Seeds() =>
        Enumerable
            .Range(1, int.TryParse(Environment.GetEnvironmentVariable("PENNANT_SEEDS"), out int count) ? count : 1)
            .Select(seed => new object[] { seed });

    [Theory]
    [MemberData(nameof(Seeds))]
    public void A_whole_match_survives_random_input(int seed)
    {
        var chance = new Random(seed);
        // Even seeds run and throw by themselves, odd ones leave both to the random input.
        Option.Match.isAutoRun = Option.Match.isAutoThrow = seed % 2 == 0;
        stage = new MatchStage(seed, PlayStyle.PlayAll) { frameTime = 0.05f };
        for (int frame = 0; frame < mostFrames && stage.state != GameStateType.GameEnd && !stage.watcher.isStuck; frame++)
        {
            Disturb(chance);
            stage.Frame();
        }
        // How the people move and catch is for the staged plays to say.
        None([
            .. stage
                .watcher.faults.Where(fault => !fault.rule.Contains("jumps") && !fault.rule.Contains("glove"))
                .Select(fault => fault.ToString()),
        ]);
        Assert.True(stage.state == GameStateType.GameEnd, $"{stage.state} in inning {info.inning}");
    }

    void Disturb(Random chance)
    {
        // He never leaves.
        if (info.pause && user.Sees("MessagePopupUI"))
        {
            Input.ReleaseAll();
            AppMaster.OnBack();
            return;
        }
        var point = new Vector2(chance.NextSingle(), chance.NextSingle()) * Host.canvasSize;
        var key = playKeys[chance.Next(playKeys.Length)];
        // Rolls are out of 1000: a key goes down in 12 percent of frames and up in 18, so that
        // keys do not pile up held. Rolls from 520 that no case takes do nothing.
        switch (chance.Next(1000))
        {
            case < 120:
                Input.KeyDown(key);
                break;
            case < 300:
                Input.KeyUp(key);
                break;
            case < 340:
                Input.FingerDown(0, point);
                break;
            case < 400:
                Input.FingerMoved(0, point);
                Input.PointerMoved(point);
                break;
            case < 480:
                Input.FingerUp(0, Input.pointerPosition);
                break;
            case < 500:
                Click(point, chance.Next(1, 3));
                break;
            case < 520:
                ClickAnyButton(chance);
                break;
            // While paused, a roll of 900 or more goes back one time in four, about 2.5 percent of
            // frames, so the match does not stand in a menu for long.
            case >= 900 when info.pause && chance.Next(4) == 0:
            case 530:
                AppMaster.OnBack();
                break;
            case 531:
                Input.ReleaseAll();
                World.Pause(true);
                World.Pause(false);
                break;
            case 532:
                ((HeadlessPlatform)Host.platform!).windowSize = new(chance.Next(640, 2560), chance.Next(480, 1440));
                break;
            case 533:
                Input.KeyDown(chance.Next(2) == 0 ? Key.P : Key.I);
                Input.KeyUp(Key.P);
                Input.KeyUp(Key.I);
                break;
        }
    }

    static void ClickAnyButton(Random chance)
    {
        // The game would be over too soon if it were simulated whenever he could ask for it.
        var buttons = HandPlayer.display.gameObject.GetAllInChildren<Button>().Where(button => button.isActiveAndEnabled).ToList();
        // Each button of either name is taken off the list nine times in ten; the draw applies to
        // both names, and no number is drawn for other buttons.
        buttons.RemoveAll(button => button.name is "Watch" or "Simulate" && chance.Next(10) > 0);
        if (buttons.Count > 0)
            Click(HandPlayer.MiddleOf(buttons[chance.Next(buttons.Count)]), chance.Next(1, 3));
    }

    static void Click(Vector2 point, int times)
    {
        for (int i = 0; i < times; i++)
        {
            Input.FingerDown(0, point);
            Input.FingerUp(0, point);
        }
    }
}
