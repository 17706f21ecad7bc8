/*
 * Drives the umpire manager through whole plays and checks where the umpires end up and which
 * signal they show. Each test sets the field through TakeTheField, reports events such as a hit or
 * a base call, lets simulated time pass with Wait, and reads the outcome through Signal or
 * JudgePosition. All of it works on the manager held by the shared Instance, so later checks in a
 * test rest on the calls before them.
 */
using System.Numerics;
using Engine;
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.E_PARAMETER_JUDGE;

namespace Tarq.Mechanism.Tests;

public sealed class UmpireTests : BaseRunningTest
{
    static JudgeManager Umpires => Instance.JUDGE_MANAGER;

    static E_PARAMETER_JUDGE Signal(E_PLAYER_POSITION role) => Umpires.JUDGE_FORMATION_MANAGER.GetBehaviour(role)!.MotionParameter;

    static void TakeTheField(string bases)
    {
        Situation(bases);
        for (int slot = 0; slot < 4; slot++)
            Instance.Init_Judge(slot, Body());
        Umpires.SetupPosition();
        Umpires.OnEnterThrowEnd();
        Wait(0.5f);
    }

    /// <summary>
    /// Steps the umpire manager by fixed ticks, independent of real time; a span that is no
    /// multiple of the tick ends with one extra step past it.
    /// </summary>
    static void Wait(float seconds)
    {
        for (float time = 0; time < seconds; time += Clock.fixedDelta)
            Umpires.FiexedUpdate();
    }

    [Theory]
    [InlineData("", -14, 20, 26, 7, 50)]
    [InlineData("1", 14, 24, 17, 0.9, 34)]
    public void On_a_grounder_they_move_to_see_the_play(string bases, float yaw, float firstX, float firstZ, float secondX, float secondZ)
    {
        TakeTheField(bases);
        Swing(28, -5, yaw);
        Umpires.OnHit(false);
        Wait(2);
        Near(new Vector3(firstX, 0, firstZ), Umpires.JudgePosition(ePP_JUDGE_1B));
        Near(new Vector3(secondX, 0, secondZ), Umpires.JudgePosition(ePP_JUDGE_2B));
        Assert.InRange(Umpires.GetJudge(ePP_JUDGE_1B)!.Calc_Angle(Bag(1)), -2, 2);
    }

    [Fact]
    public void A_call_is_not_cut_off_by_the_next_throw_or_the_end_of_the_play()
    {
        TakeTheField("");
        Umpires.OnBaseJudgement(MBaseType.Base1, true);
        Umpires.JUDGE_FORMATION_MANAGER.OnEvent(JUDGEMENT_FORMATION_EVENT.Rotate_To_2Base, false, false);
        // The out at first holds through the rotate event, while the umpire at third obeys it and
        // turns.
        Assert.Equal((tOut_Normal, fTurn_Angle), (Signal(ePP_JUDGE_1B), Signal(ePP_JUDGE_3B)));
        Wait(3);
        Umpires.OnTurnEnd();
        Assert.Equal((tOut_Normal, tReady_Stand), (Signal(ePP_JUDGE_1B), Signal(ePP_JUDGE_3B)));
    }

    [Fact]
    public void The_nearest_umpire_calls_a_fly_out()
    {
        TakeTheField("");
        Swing(36, 42, 0);
        Umpires.OnHit(false);
        Umpires.OnBaseJudgement(MBaseType.Base1, true);
        // The call names first base, yet the umpire at second signals the out and the one at first
        // merely turns.
        Assert.Equal((fTurn_Angle, tFly_Out), (Signal(ePP_JUDGE_1B), Signal(ePP_JUDGE_2B)));
    }

    [Fact]
    public void On_a_steal_of_home_the_plate_umpire_waits_for_the_pitch_and_then_steps_aside()
    {
        TakeTheField("3");
        Info.SetStealType(ePP_RUNNER_3B, RunnerLeadState.Steal);
        Raise(OFFENSE_EVENT_TYPE.PitcherThrowMotionStart, 0);
        Run(0.5f);
        Wait(2);
        // Two seconds of waiting leave him on his spot; he moves after the pitch has its result.
        Near(new Vector3(0, 0, -2.6f), Umpires.JudgePosition(ePP_JUDGE_H));
        Info.SetTurnResult(TurnResult.Ball);
        Umpires.OnTurnResult();
        Wait(2);
        Assert.Equal(tHB_Turn, Signal(ePP_JUDGE_H));
        Near(new Vector3(2.1f, 0, -2.9f), Umpires.JudgePosition(ePP_JUDGE_H));
    }
}
