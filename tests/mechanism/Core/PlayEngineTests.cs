/*
 * Covers the parts on which the play engine rests: actors and their bodies, fielders' attributes,
 * steals, option flags, the bounds of the field and delayed calls. The tests are independent of
 * each other and share the practice field set up by the base class. Apart from the delayed calls,
 * which need the clock to be stepped, they call the engine and read the result at once.
 */
using System.Numerics;
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.ActorAttributeType;

namespace Tarq.Mechanism.Tests;

public class PlayEngineTests : PracticeFieldTest
{
    [Fact]
    public void A_player_keeps_his_actor_and_his_first_body()
    {
        // Hiring the same number again returns the same actor with his new role, and the second
        // body is ignored. Number 20 of the other team is somebody else, and he has to survive a
        // reset without a body.
        var body = Body();
        var batter = Hire(ePP_BATTER, 20, body, isLeft: true);
        Assert.Same(batter, Hire(ePP_RUNNER_1B, 20, Body(), isLeft: true));
        Assert.Equal((ePP_RUNNER_1B, body), (batter.playerRole, batter.model!.gameObject));
        Assert.Equal(("L_Hand_throw", "R_Hand_catch"), (batter.model.throwHand!.name, batter.model.glove!.name));

        var simulated = Hire(ePP_SS, 20, null, isHome: false);
        Instance.SetupAI(simulated);
        simulated.Reset();
        Assert.NotSame(batter, simulated);
        Assert.Null(simulated.model);
    }

    [Fact]
    public void Fielders_are_found_by_their_present_role()
    {
        var first = Instance.GetActor(ePP_1B)!;
        var second = Instance.GetActor(ePP_2B)!;
        first.SetPlayerPosition(ePP_2B);
        second.SetPlayerPosition(ePP_1B);
        Assert.Same(second, Instance.GetActor(ePP_1B));
        second.model!.gameObject!.DestroyNow();
        Assert.Null(Instance.GetActor(ePP_1B));
    }

    [Fact]
    public void A_body_is_never_placed_underground_or_nowhere()
    {
        var model = Fielder(ePP_CF).model!;
        model.SetPosition(new Vector3(1, -1, 2));
        model.SetPosition(new Vector3(5, 0, float.NaN));
        // The first call is lifted to just above the ground; the second, with NaN in it, is
        // refused with one error and leaves the body where it was.
        Assert.Equal(new Vector3(1, 0.0001f, 2), model.GetPosition());
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Ratings_and_competence_make_a_fielder()
    {
        ActorAttribute best = new(),
            worst = new(),
            stranger = new();
        Rate(best, 1);
        Rate(worst, 0);
        // Top ratings but no competence for the position: he ends up slower than the worst rated
        // fielder who has it.
        Rate(stranger, 1, competence: 0);
        foreach (
            var better in (ActorAttributeType[])[Safe_Zone_Speed, Tough_Zone_Speed, Tough_Zone_Chance, Base_Throw_Speed, R_Default_Speed]
        )
            Assert.True(best.GetAttrib(better) > worst.GetAttrib(better), $"{better}");
        Assert.True(best.GetAttrib(EasyCatch_Fumble_Probability) < worst.GetAttrib(EasyCatch_Fumble_Probability));
        Assert.Equal(0, stranger.GetAttrib(Tough_Zone_Chance));
        Assert.True(stranger.GetAttrib(Safe_Zone_Speed) < worst.GetAttrib(Safe_Zone_Speed));

        float speed = best.GetAttrib(Base_Throw_Speed_KPH);
        best.SetAttrib(Base_Throw_Speed_KPH, 2, 1.1f);
        // Changing the speed in km/h carries over to the one in m/s, hence the division by 3.6.
        Assert.Equal(speed * 1.1f / 3.6f, best.GetAttrib(Base_Throw_Speed), 3);
    }

    [Fact]
    public void Steals_are_kept_by_runner_slot_and_target()
    {
        Info.SetStealType(ePP_RUNNER_3B, RunnerLeadState.Steal);
        Info.SetStealType(ePP_BATTER, RunnerLeadState.Steal);
        Assert.True(Info.GetIsSteal(StealType.Base3ToBaseH) && Info.GetIsStealTarget(MBaseType.BaseH));
        Assert.False(Info.OnReserveSteal(MBaseType.Base1) || Info.OnReserveSteal(MBaseType.Base2));
        Info.SetRunnerOverLead(ePP_RUNNER_2B, true);
        Info.SetRunnerOverLead(ePP_RUNNER_2B, false);
        // An over-lead stays set once it was reported, even when false follows.
        Assert.True(Info.GetIsOverLead(ePP_RUNNER_2B));
    }

    [Fact]
    public void Option_flags_are_read_up_to_the_first_empty_line()
    {
        var option = new Option();
        option.ReadFlags("always_juggle\nAlways_Fumble\n\nDisable_Toss");
        // Names are matched by case, so the first line sets nothing, and the flag after the empty
        // line is not read.
        Assert.Equal([Option.Flag.Always_Fumble], Enum.GetValues<Option.Flag>().Where(option.GetFlag));
    }

    [Fact]
    public void The_field_knows_its_lines_and_its_fence()
    {
        Near(new(0, 0, 30), Utility.GetLineCrossPoint(new(5, 0, 30), new(0, 0, 10), new(0, 0, 50)));
        // A line whose ends coincide has no direction; the result is then that point itself.
        Near(new(1, 0, 1), Utility.GetLineCrossPoint(new(5, 0, 30), new(1, 0, 1), new(1, 0, 1)));
        Assert.True(Utility.IsFloor(new Vector3(0, 0, fenceDistance - 0.5f)));
        Assert.False(Utility.IsFloor_Sphere(new Vector3(0, 0, fenceDistance - 0.5f)));
        Assert.False(Utility.IsFloor(new Vector3(0, 0, fenceDistance + 5), out var wall));
        Near(new(0, 0, fenceDistance), wall);
    }

    [Fact]
    public void Delayed_calls_run_in_the_order_they_were_scheduled()
    {
        var calls = new List<string>();
        void Call(string name, float delay) => DInvokeManager.Invoke(name, () => calls.Add(name), delay);
        // The order of scheduling wins over the delay: "late" runs before "early" although its
        // delay is longer, as both are due in the same step. "added" is scheduled by a running
        // call and still runs in that step. Removing a name removes both calls that bear it.
        Call("late", 0.019f);
        Call("cancelled", 0);
        DInvokeManager.Invoke("nested", () => Call("added", 0), -1);
        Call("cancelled", 0);
        Call("early", 0.001f);
        Call("next", 0.03f);
        DInvokeManager.RemoveInvoke("cancelled");
        Step();
        Assert.Empty(calls);

        StepUntil(0.02f);
        Assert.Equal(["late", "early", "added"], calls);
        Assert.Equal((false, true), (DInvokeManager.IsInvoking("late"), DInvokeManager.IsInvoking("next")));
    }
}
