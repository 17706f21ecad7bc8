/*
 * Drives a coach's turn and walk by explicit clock times, with callbacks in place of a body, and
 * checks their length and what happens after a rewind.
 */
using System.Numerics;
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism.Tests;

public sealed class CoachMotionTests
{
    [Theory]
    [InlineData(15, false, 0)]
    [InlineData(25, false, 0.8)]
    [InlineData(90, false, 1.75)]
    [InlineData(90, true, 0.8)]
    [InlineData(-150, true, 1)]
    public void A_turn_takes_its_time_by_angle_and_is_played_once(float degrees, bool isFast, float seconds)
    {
        int played = 0;
        var turn = new CoachRotate(ePP_COACH_1B, (_, _) => { }, _ => played++);
        Assert.Equal(
            seconds,
            turn.SetRotate(Vector3.Zero, Vector3.UnitZ, CalculateUtility.AngleToXZNormal(degrees), 1, isFast, false),
            0.01f
        );
        // The turn starts at time 1, so nothing is played yet; the first later update plays it,
        // and the next must not repeat it. At 15 degrees there is no turn to play.
        turn.Update(1);
        Assert.Equal(0, played);
        turn.Update(1.1f);
        turn.Update(1.2f);
        Assert.Equal(seconds > 0 ? 1 : 0, played);
    }

    [Fact]
    public void A_walk_is_walked_again_after_the_rewind()
    {
        var place = Vector3.Zero;
        var walk = new CoachMove(ePP_COACH_3B, () => place, to => place = to, (_, _) => { });
        Assert.Equal(5, walk.SetMove(place, new(9, 0, 0), 1, Vector3.UnitX, false), 0.01f);
        walk.HitTimeRecord();
        walk.Update(7);
        Assert.Equal(9, place.X);

        place = Vector3.Zero;
        walk.OnRewind(1);
        // The walk starts at 1 and lasts 5 s, so 3.5 is halfway through its 9 m.
        walk.Update(3.5f);
        Assert.Equal(4.5f, place.X, 0.01f);
    }
}
