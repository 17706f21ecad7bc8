/*
 * Puts a match on a stage where a test plays by hand, through the mouse, the keys or the screen
 * user. A test first calls Begin, which builds the stage and both hand players; until then those
 * fields are null. Dispose takes the stage down after the test.
 */
using System.Numerics;
using Bench.Matches;
using Engine;
using Match;
using Match.UI;

namespace Tests.MatchUI;

/// <summary>A staged match that waits for the user's first pitch. He bats in the top half and pitches in the bottom.</summary>
public abstract class HandTest : EngineTest
{
    protected readonly ScreenUser user = new();
    protected MatchStage stage = null!;
    protected HandPlayer mouse = null!,
        keys = null!;

    protected GameInfo info => stage.match.gameInfo;

    protected static T Panel<T>()
        where T : Component => HandPlayer.display.GetInChildren<T>()!;

    protected static Vector2 OnScreen(Vector2 place) => GameUtil.GameWorldToScreen(new(place, 0));

    protected static Vector2 zoneCenter => MatchUtility.strikeZoneCenter.AsVector2();

    protected static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.015f, $"{actual} is not {expected}");

    protected void Begin(InningType half, string bases = "", GameStateType until = GameStateType.Ready2Hit)
    {
        stage = new MatchStage(1, PlayStyle.PlayAll);
        stage.Begin(new() { half = half, bases = bases });
        stage.match.gameForce.Reset();
        (mouse, keys) = (new(stage, HandPlayer.Device.Mouse, 1), new(stage, HandPlayer.Device.Keys, 1));
        // The keys player plays the match up to the wanted state, and a failure here means that
        // the state was not reached.
        Assert.True(keys.PlayUntil(() => stage.state == until));
        keys.Wait(0.5f);
    }

    protected void WaitFor(GameStateType state) => user.Until($"the match is in {state}", () => stage.state == state);

    public override void Dispose()
    {
        // A test that never calls Begin has no stage, hence the null check.
        stage?.Dispose();
        base.Dispose();
    }
}
