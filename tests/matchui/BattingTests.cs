/*
 * Plays the batting side through its real controls, with keys, pointer and fingers, and checks
 * both the match state and what the panels show. Begin opens a half inning, StartPitch brings the
 * pitch into the air, and input given after that takes effect only once Frames has let the stage
 * run. The later tests go on to steals, bunts and orders to runners, and the last one has a
 * HandPlayer play a whole inning on a single device.
 */
using System.Numerics;
using Bench.Matches;
using Engine;
using Match;
using Match.UI;

namespace Tests.MatchUI;

public sealed class BattingTests : HandTest
{
    /// <summary>
    /// Space calls for the pitch. Returning only in the Throw state matters, because the same key
    /// or a click then means a swing.
    /// </summary>
    void StartPitch()
    {
        user.Strike(Key.Space);
        WaitFor(GameStateType.Throw);
    }

    /// <summary>
    /// The offsets are from the centre of the strike zone. The first lies within reach and is kept;
    /// the second, -0.9, is cut to -0.45.
    /// </summary>
    [Theory]
    [InlineData(0.15f, -0.2f, 0.15f, -0.2f)]
    [InlineData(-0.9f, 0, -0.45f, 0)]
    public void The_bat_lies_under_the_pointer_as_far_as_the_stick_reaches(float x, float y, float aimX, float aimY)
    {
        Begin(InningType.Top);
        StartPitch();
        Input.PointerMoved(OnScreen(zoneCenter + new Vector2(x, y)));
        Frames(2);
        Near(zoneCenter + new Vector2(aimX, aimY), Instance.MatchInfo.hitIndicatorPos);

        // A finger put down where the pointer already is swings without moving the aim.
        Input.FingerDown(0, Input.pointerPosition);
        Frames(1);
        Assert.True(info.isSwing);
    }

    [Fact]
    public void Arrows_aim_at_a_cell_and_a_drag_on_the_stick_still_works()
    {
        Begin(InningType.Top);
        StartPitch();
        Input.KeyDown(Key.Left);
        Input.KeyDown(Key.Up);
        Frames(2);
        // The zone is divided into three by three cells, so left and up together aim one cell
        // width left and one cell height up.
        Near(zoneCenter + MatchUtility.strikeZoneSize.size / 3 * new Vector2(-1, 1), Instance.MatchInfo.hitIndicatorPos);
        // Letting go of the arrows must bring the aim back to the centre before the stick is
        // tried.
        Input.ReleaseAll();
        Frames(2);
        Near(zoneCenter, Instance.MatchInfo.hitIndicatorPos);

        Input.FingerDown(0, new(100, 140));
        Frames(1);
        // The drag of 300 goes beyond the stick's reach, so the aim ends at 0.45. The finger is on
        // the stick and must not count as a swing.
        Input.FingerMoved(0, new(400, 140));
        Frames(2);
        Near(zoneCenter + new Vector2(0.45f, 0), Instance.MatchInfo.hitIndicatorPos);
        Assert.False(info.isSwing);
    }

    [Fact]
    public void A_click_that_came_too_late_for_the_last_pitch_starts_no_other()
    {
        Begin(InningType.Top);
        StartPitch();
        // The pitch goes by without a swing. The click that follows at once is taken as meant for
        // that pitch and ignored; after 0.4 seconds the same click starts the next one.
        WaitFor(GameStateType.TurnEnd);
        WaitFor(GameStateType.Ready2Hit);
        Click();
        Assert.Equal(GameStateType.Ready2Hit, stage.state);
        keys.Wait(0.4f);
        Click();
        Assert.NotEqual(GameStateType.Ready2Hit, stage.state);

        void Click()
        {
            Input.FingerDown(0, Hud.zoneOnScreen);
            Frames(2);
            Input.FingerUp(0, Hud.zoneOnScreen);
        }
    }

    [Fact]
    public void Who_has_followed_a_few_pitches_is_told_how_to_lift_the_ball()
    {
        Begin(InningType.Top);
        var hint = Panel<BatterUI>().hint;
        StartPitch();
        string first = hint.label.text;
        // Counts pitches directly instead of playing them, to get past the first hint quickly.
        for (int i = 0; i < 5; i++)
            hint.CountPitch();
        WaitFor(GameStateType.Ready2Hit);
        keys.Wait(0.5f);
        StartPitch();
        Assert.True(hint.isActiveAndEnabled);
        Assert.NotEqual(first, hint.label.text);
    }

    [Fact]
    public void With_auto_contact_the_batter_swings_where_he_has_tracked_the_ball()
    {
        Begin(InningType.Top);
        user.Strike(Key.T);
        Assert.False(Panel<BatterUI>().joystickUI.isActive);
        StartPitch();
        // The ball needs a few frames of flight before the tracked position leaves the centre,
        // which the check below relies on.
        Frames(3);
        user.Strike(Key.Space);
        Assert.True(info.isSwing);
        Assert.NotEqual(zoneCenter, Instance.MatchInfo.autoTrackingPos);
        Assert.Equal(Instance.MatchInfo.autoTrackingPos, Instance.MatchInfo.hitIndicatorPos);
    }

    [Fact]
    public void Who_is_hit_by_the_pitch_as_he_swings_sees_no_timing()
    {
        Begin(InningType.Top);
        stage.match.gameForce.pitchForce.isHitByPitch = true;
        // The forced outcome has to be started before the pitch is thrown.
        stage.match.gameForce.Start();
        StartPitch();
        Frames(3);
        user.Strike(Key.Space);
        Assert.True(info.isSwing);
        WaitFor(GameStateType.ThrowEnd);
        // The swing was made, yet the hit by pitch decides the result and the timing display must
        // stay away.
        Assert.Equal((HitResult.HitByPitch, false), (info.hitResult, Panel<SwingTimingUI>().isActive));
    }

    [Fact]
    public void Only_a_runner_can_be_sent_and_a_held_bunt_hides_the_bat()
    {
        Begin(InningType.Top, bases: "2");
        // The buttons are named after the base the runner stands on. With a man on second only,
        // the one for first is missing.
        Assert.Equal((false, true), (user.Sees("BatterControlUI/Steal1B"), user.Sees("BatterControlUI/Steal2B")));
        user.Strike(Key.Digit2);
        StartPitch();
        Assert.True(info.isSteal);

        // The bunt lasts as long as the key is held: the bat is hidden meanwhile and comes back on
        // release.
        Input.KeyDown(Key.A);
        Frames(2);
        Assert.Equal((true, BuntType.Left, false), (info.isBuntReady, info.buntType, Panel<BatterIndicatorUI>().isActive));
        Input.KeyUp(Key.A);
        Frames(2);
        Assert.Equal((false, true), (info.isBuntReady, Panel<BatterIndicatorUI>().isActive));
    }

    [Fact]
    public void An_order_to_a_runner_stays_lit_until_he_has_obeyed()
    {
        // With automatic running on, the order panel would not be offered.
        Option.Match.isAutoRun = false;
        Begin(InningType.Top, until: GameStateType.Control);
        var toSecond = Panel<RunnerControlUI>().item_orders[0].sprite_images[0].gameObject;
        var batter = Tarq.Mechanism.Instance.GetRunner(E_PLAYER_POSITION.ePP_BATTER)!;
        Assert.False(toSecond.activeSelf);
        Input.KeyDown(Key.D);
        Frames(2);
        Input.KeyUp(Key.D);
        Assert.True(toSecond.activeSelf);
        // Either the batter takes a base beyond first as his target or the play is over; in both
        // cases the order is settled.
        Assert.True(keys.PlayUntil(() => batter.targetBase > Tarq.Mechanism.MBaseType.Base1 || stage.state != GameStateType.Control));
        Frames(2);
        // Looks at the whole hierarchy, as the light is also out when the panel around it has
        // closed.
        Assert.False(toSecond.activeInHierarchy);
    }

    [Theory, InlineData(InningType.Top), InlineData(InningType.Bottom)]
    public void Orders_are_offered_as_soon_as_the_user_runs_or_throws_himself(InningType half)
    {
        Option.Match.isAutoRun = Option.Match.isAutoThrow = true;
        Begin(half, until: GameStateType.Control);
        UIBase orders = half == InningType.Top ? Panel<RunnerControlUI>() : Panel<DefenserControlUI>();
        Assert.False(orders.isActive);
        // Both switches happen within the same play: the panel must appear when the automatic is
        // turned off and vanish when it is turned on again, while the state remains Control.
        foreach (bool isAutomatic in new[] { false, true })
        {
            Option.Match.isAutoRun = Option.Match.isAutoThrow = isAutomatic;
            Frames(2);
            Assert.Equal((GameStateType.Control, !isAutomatic), (stage.state, orders.isActive));
        }
    }

    [Theory]
    [InlineData(HandPlayer.Device.Mouse, true)]
    [InlineData(HandPlayer.Device.Keys, true)]
    [InlineData(HandPlayer.Device.Keys, false)]
    public void An_inning_is_played_by_one_device_alone(HandPlayer.Device device, bool doesAllHimself)
    {
        // Whoever does everything himself gets no help with pitch calling, running or throwing.
        Option.Match.isCatcherLead = Option.Match.isAutoRun = Option.Match.isAutoThrow = !doesAllHimself;
        stage = new MatchStage(2, PlayStyle.PlayAll);
        var player = new HandPlayer(stage, device, 2);
        int offered = 0,
            idle = 0;
        stage.onStepEnds = () =>
        {
            bool offersOrders =
                HandPlayer.display.GetInChildren<RunnerControlUI>() is { isActive: true, gameObject.activeInHierarchy: true }
                || HandPlayer.display.GetInChildren<DefenserControlUI>() is { isActive: true, gameObject.activeInHierarchy: true };
            offered += offersOrders ? 1 : 0;
            // Counts steps in a row and starts again at zero as soon as the orders vanish or the
            // play is open. A few steps of delay are allowed; the tenth fails.
            idle = offersOrders && Hud.isPlayDecided ? idle + 1 : 0;
            Assert.True(idle < 10, "orders are offered after the last out of a play");
        };
        // Reaching the second inning means that both halves of the first were played, so the
        // device has served for pitching and for batting.
        Assert.True(player.PlayUntil(() => info.inning == 2));
        Assert.Equal(doesAllHimself, offered > 0);
        Assert.True(player is { pitches: >= 3, ballsInPlay: > 0 });
    }
}
