/*
 * Tests the user's side of pitching: choosing a pitch, aiming, releasing, picking off, and
 * throwing once the ball is in play. Begin or a stage built in the test brings the match to the
 * wanted state, a hand player or the screen user acts, and the pitcher's panel, reached through
 * group, tells the step and the aim. Choosing a pitch leads from PitchSelect to CourseSelect;
 * holding and letting go of the button then throws. Aims are compared in world units, so taps go
 * through OnScreen first.
 */
using System.Numerics;
using Bench.Matches;
using Engine;
using Match;
using Match.UI;
using Flag = Tarq.Mechanism.Option.Flag;

namespace Tests.MatchUI;

public sealed class PitchingTests : HandTest
{
    static PitcherUI group => Panel<PitcherUI>();

    /// <summary>
    /// Sectors are 45 degrees wide and centred on the directions, so Right runs from 337.5 up to
    /// but not including 22.5. At 202.4 the stick is still Left, since Left ends at 202.5.
    /// </summary>
    [Theory]
    [InlineData(0, StickDirections.Right)]
    [InlineData(22.5f, StickDirections.Right_Up)]
    [InlineData(90, StickDirections.Up)]
    [InlineData(202.4f, StickDirections.Left)]
    [InlineData(292.5f, StickDirections.Right_Down)]
    [InlineData(337.5f, StickDirections.Right)]
    public void A_sector_of_the_stick_includes_its_lower_bound(float degrees, StickDirections direction) =>
        Assert.Equal(direction, Joystick_N.ToDirection(degrees));

    /// <summary>
    /// Held for 0.3 seconds the release is Normal, for 0.84 Perfect and for 1.4 Bad; the grade
    /// leaves the target alone, which Near checks at the end.
    /// </summary>
    [Theory]
    [InlineData(0.3f, PitchRelease.Normal)]
    [InlineData(0.84f, PitchRelease.Perfect)]
    [InlineData(1.4f, PitchRelease.Bad)]
    public void The_chosen_pitch_goes_where_it_was_placed_with_the_grade_of_its_release(float held, PitchRelease release)
    {
        Option.Match.isCatcherLead = Option.Match.isAutoPitchRelease = false;
        Begin(InningType.Bottom);
        var pitcher = stage.match.defenseTeam.pitcher!;
        // The wheel is mirrored for a left-hander, so the second pitch lies in slice 5 instead of
        // 1.
        int slice = pitcher.isLeftHand ? 5 : 1;
        var place = zoneCenter + new Vector2(0.2f, -0.15f);
        mouse.Tap(Hud.zoneOnScreen + PitchSelecterUI.DirectionOf(slice) * 120, Key.None);
        Assert.Equal(PitcherUI.PitchStep.CourseSelect, group.pitchStep);
        mouse.Tap(OnScreen(place), Key.None);
        mouse.Wait(0.4f);

        mouse.Hold(new(1168, 128), Key.None, held);
        WaitFor(GameStateType.Throw);

        Assert.Equal((pitcher.playerAttribute.GetPitchTID(PitchType.Pitch02), release), (info.pitchTID, info.pitchRelease));
        Near(place, stage.match.gameAct.pitching.pitchPos);
    }

    [Theory]
    [InlineData(HandPlayer.Device.Mouse)]
    [InlineData(HandPlayer.Device.Keys)]
    public void The_target_reaches_far_around_the_zone(HandPlayer.Device device)
    {
        Option.Match.isCatcherLead = false;
        Begin(InningType.Bottom);
        user.Strike(Key.W);
        // The target may go 0.54 from the middle of the zone on each axis. The mouse taps 0.1
        // beyond that and the keys push for 2 seconds, and both must stop at the corner.
        var corner = zoneCenter + new Vector2(0.54f, -0.54f);
        if (device == HandPlayer.Device.Mouse)
            mouse.Tap(OnScreen(corner + new Vector2(0.1f, -0.1f)), Key.None);
        else
        {
            Input.KeyDown(Key.Down);
            keys.Hold(default, Key.Right, 2);
        }
        Near(corner, group.pitchThrowPointUI.pitchingPosition.AsVector2());
    }

    /// <summary>Its name, just below, would open the wheel.</summary>
    [Fact]
    public void A_click_at_the_lowest_place_takes_the_target_there()
    {
        Option.Match.isCatcherLead = false;
        Begin(InningType.Bottom);
        user.Strike(Key.W);
        var corner = zoneCenter + new Vector2(-0.54f, -0.54f);
        mouse.Tap(OnScreen(corner), Key.None);
        // Still aiming: had the tap hit the pitch's name, the step would have gone back to
        // PitchSelect.
        Assert.Equal(PitcherUI.PitchStep.CourseSelect, group.pitchStep);
        Near(corner, group.pitchThrowPointUI.pitchingPosition.AsVector2());
    }

    /// <summary>Low pitches are aimed where the gauge stands.</summary>
    [Fact]
    public void The_target_lies_over_the_gauge_but_not_over_its_running_needle()
    {
        Option.Match.isCatcherLead = Option.Match.isAutoPitchRelease = false;
        Begin(InningType.Bottom);
        user.Strike(Key.W);
        Assert.True(IsTargetOverGauge());
        // The key is held by hand here, since the order has to be read while the needle runs,
        // before the release.
        Input.KeyDown(Key.Space);
        WaitFor(GameStateType.ThrowRelease);
        Assert.False(IsTargetOverGauge());
        Input.KeyUp(Key.Space);
        WaitFor(GameStateType.Throw);
        WaitFor(GameStateType.Ready2Hit);
        Assert.True(IsTargetOverGauge());
    }

    /// <summary>
    /// A later sibling is drawn over an earlier one, so a higher index means on top.
    /// </summary>
    static bool IsTargetOverGauge() => group.pitchThrowPointUI.transform.siblingIndex > Panel<PitcherThrowGaugeUI>().transform.siblingIndex;

    [Fact]
    public void The_catchers_sign_stays_until_the_user_moves_it()
    {
        Begin(InningType.Bottom);
        var sign = group.pitchThrowPointUI.pitchingPosition.AsVector2();
        Input.PointerMoved(Hud.zoneOnScreen);
        // Neither the pointer's move over the zone nor this tap may shift the sign; the key below
        // does.
        mouse.Tap(new(1000, 500), Key.None);
        Near(sign, group.pitchThrowPointUI.pitchingPosition.AsVector2());

        // Steers towards the middle, so that the limit of the target's range cannot cut the move
        // short. In 15 frames it covers 0.18, or 0.012 a frame.
        var towardsMiddle = sign.Y > zoneCenter.Y ? Key.Down : Key.Up;
        Input.KeyDown(towardsMiddle);
        Frames(15);
        Near(sign + new Vector2(0, towardsMiddle == Key.Up ? 0.18f : -0.18f), group.pitchThrowPointUI.pitchingPosition.AsVector2());

        user.Strike(Key.T);
        Assert.Equal((PitcherUI.PitchStep.PitchSelect, true), (group.pitchStep, group.pitchSelecterUI.isActive));
    }

    [Fact]
    public void A_chosen_pitch_can_be_changed_and_stays_where_it_was_placed()
    {
        Begin(InningType.Bottom);
        var pitcher = stage.match.defenseTeam.pitcher!;
        var place = zoneCenter + new Vector2(0.2f, -0.15f);
        mouse.Tap(OnScreen(place), Key.None);
        // The second pitch is on E for a left-hander and on Q for a right-hander, while W holds
        // the first for both.
        var (second, first) = pitcher.isLeftHand ? (Key.E, Key.W) : (Key.Q, Key.W);
        foreach (var (key, pitch) in new[] { (second, PitchType.Pitch02), (first, PitchType.Pitch01) })
        {
            user.Strike(key);
            Assert.Equal((PitcherUI.PitchStep.CourseSelect, pitch), (group.pitchStep, group.pitchSelecterUI.selectType));
            Near(place, group.pitchThrowPointUI.pitchingPosition.AsVector2());
        }

        var name = Panel<PitchSelected>().gameObject.Find("ChooseAgain")!.GetComponent<Button>()!;
        mouse.Tap(HandPlayer.MiddleOf(name), Key.None);
        Assert.Equal((PitcherUI.PitchStep.PitchSelect, true), (group.pitchStep, user.Sees("PitchSelecterUI")));
        user.Strike(second);
        Assert.Equal((PitcherUI.PitchStep.CourseSelect, PitchType.Pitch02), (group.pitchStep, group.pitchSelecterUI.selectType));
        Near(place, group.pitchThrowPointUI.pitchingPosition.AsVector2());
    }

    [Theory]
    [InlineData(Key.Digit1, BaseType.Base_1)]
    [InlineData(Key.Digit2, BaseType.Base_2)]
    [InlineData(Key.Digit3, BaseType.Base_3)]
    public void A_pick_off_goes_to_the_base_whose_button_is_pressed(Key key, BaseType target)
    {
        // All bases are taken, so whichever is pressed has a runner to hold.
        Begin(InningType.Bottom, "123");
        user.Strike(key);
        Assert.Equal(target, stage.match.gameAct.hold.holdBase);
    }

    /// <summary>
    /// With a strike count of 2 the miss is a third strike, and the batter may run when the ball
    /// gets away; at 0 he stays, so Relay is not offered. ThrowHome is there in every case.
    /// </summary>
    [Theory]
    [InlineData("grounder", "23", 0, true)]
    [InlineData("single", "23", 0, true)]
    [InlineData("pitch gets away", "23", 0, false)]
    [InlineData("third strike gets away", "23", 2, true)]
    [InlineData("pick-off gets away", "1", 0, false)]
    public void The_big_button_throws_only_behind_a_batter_who_runs(string play, string bases, int strikes, bool isOffered)
    {
        Option.Match.isAutoThrow = Option.Match.isAutoPitchRelease = false;
        stage = new MatchStage(1, PlayStyle.PlayAll);
        stage.Begin(
            new()
            {
                half = InningType.Bottom,
                bases = bases,
                strikes = strikes,
            }
        );
        keys = new(stage, HandPlayer.Device.Keys, 1);
        // Ordered before the match is played on to Ready2Hit, so that the first pitch is already
        // the staged one.
        stage.Order(
            play switch
            {
                "grounder" => new() { hit = BattedBall.Grounder(-20, 45) },
                "single" => new() { hit = BattedBall.Liner(-27, 66) },
                "pick-off gets away" => new() { pickOff = BaseType.Base_1, flags = [Flag.Always_ThrowError] },
                _ => new()
                {
                    misses = true,
                    isInDirt = true,
                    flags = [Flag.Always_Catcher_Block_Fail],
                },
            }
        );
        Assert.True(keys.PlayUntil(() => stage.state == GameStateType.Ready2Hit));
        keys.Wait(0.5f);
        // So late a release bounces.
        keys.Hold(default, Key.Space, 1.4f);
        WaitFor(GameStateType.Control);
        Assert.Equal((true, isOffered), (user.Sees("DefenserControlUI/ThrowHome"), user.Sees("DefenserControlUI/Relay")));
    }

    [Fact]
    public void The_key_that_skipped_a_scene_throws_no_pitch()
    {
        Begin(InningType.Bottom, until: GameStateType.PlayerCompare);
        // The key skips the scene but is still down when Ready2Hit comes; at the end of the 2
        // seconds no delivery may have begun.
        keys.Hold(default, Key.Space, 2);
        Assert.Equal(GameStateType.Ready2Hit, stage.state);
    }

    [Theory]
    [InlineData(InningType.Top, HandPlayer.Device.Mouse)]
    [InlineData(InningType.Bottom, HandPlayer.Device.Mouse)]
    [InlineData(InningType.Bottom, HandPlayer.Device.Keys)]
    public void A_tap_too_many_after_a_skipped_scene_starts_no_pitch_and_aims_at_nothing(InningType half, HandPlayer.Device device)
    {
        Begin(half, until: GameStateType.PlayerCompare);
        var player = device == HandPlayer.Device.Mouse ? mouse : keys;
        player.Tap(Hud.zoneOnScreen, Key.Space);
        WaitFor(GameStateType.Ready2Hit);
        var aim = group.pitchThrowPointUI.pitchingPosition;
        player.Wait(0.3f);
        // A tap 0.3 seconds after the scene is taken as a leftover of the skip; after another 0.3
        // a press counts.
        player.Tap(Hud.zoneOnScreen, Key.Space);
        player.Wait(0.3f);
        Assert.Equal((GameStateType.Ready2Hit, aim), (stage.state, group.pitchThrowPointUI.pitchingPosition));

        // The next one is meant.
        var button = half == InningType.Top ? Hud.zoneOnScreen : HandPlayer.MiddleOf(group.pitcherControlUI.items[^1]);
        player.Hold(button, Key.Space, 0.3f);
        Assert.NotEqual(GameStateType.Ready2Hit, stage.state);
    }

    [Fact]
    public void A_drag_ends_when_the_stick_is_hidden()
    {
        Begin(InningType.Bottom);
        // Put down on the stick and never lifted, so only hiding the stick can end the drag.
        Input.FingerDown(0, new(100, 140));
        Frames(2);
        Assert.True(group.joystickUI.joystick.IsDraggedBy(0));
        user.Strike(Key.I);
        Assert.False(group.joystickUI.joystick.caches.isDragStart);
        Assert.Equal(HitResult.Balls, info.hitResult);
    }
}
