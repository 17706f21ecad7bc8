/*
 * Puts a batter and runners on the practice field and gives the tests short calls to pitch, hit
 * and run. Situation comes first, as it resets the offense and hires its players; Swing or single
 * events follow. Run and RunUntil advance the offense alone, so a test that needs the ball and the
 * fielders to move as well passes Step as afterStep. BasesAfterTurn ends the turn and is therefore
 * asked last.
 */
using System.Numerics;
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism.Tests;

/// <summary>Average runners on the practice field. The fielders plan for a ball but stand still: the tests make the calls.</summary>
public abstract class BaseRunningTest : PracticeFieldTest
{
    /// <summary>Every situation gets new players, since a runner's paths remember his earlier runs.</summary>
    static int hired;

    protected static OffenseManager Offense => Instance.OFFENSE_MANAGER;
    protected static RunnerAI Batter => Offense.batter!;

    protected static RunnerAI From(int startBase) => Offense.GetRunner(startBase)!;

    protected static Vector3 Bag(int number) => Utility.GetBasePos((MBaseType)number);

    protected static void Raise(OFFENSE_EVENT_TYPE type, int param = -1) => Instance.EVENT_MANAGER.OnEvent_Offense(type, param);

    /// <summary>A batter, and runners leading off the bases named, as the pitcher delivers.</summary>
    protected static void Situation(string bases, int outs = 0, MControlType control = MControlType.AI, float ability = 0.5f)
    {
        Offense.Reset(false);
        Info.SetOffenseControlType(control);
        Info.SetOutCount(outs);
        // The added 0 stands for the batter, and each digit is also the offset from his role. "13"
        // hires the batter and the runners one and three roles after him.
        foreach (char digit in "0" + bases)
        {
            var actor = Hire(ePP_BATTER + (digit - '0'), ++hired, Body(), isHome: false);
            Rate(actor.actorAttrib, ability);
            Instance.SetupAI(actor);
        }
        Defense.FIELD_FORMATION_MANAGER.OnEvent(FIELD_FORMATION_EVENT.PitcherThrow_Ready);
        Raise(OFFENSE_EVENT_TYPE.Reset);
        Raise(OFFENSE_EVENT_TYPE.CalcRunnerLead);
        Raise(OFFENSE_EVENT_TYPE.EnterPitchAndSteal);
        Run(0.5f);
    }

    protected static void Swing(float speed, float elevation, float yaw)
    {
        Raise(OFFENSE_EVENT_TYPE.PitcherThrowMotionStart, 0);
        Run(1);
        // Hit has entered a ground ball. A fly is corrected here, before the offense hears of the
        // hit and its runners decide what to do.
        if (Hit(speed, elevation, yaw).IsFly)
            Info.SetHitResult(HitResult.FlyOut);
        Raise(OFFENSE_EVENT_TYPE.Hit);
    }

    protected static void Run(float seconds, Action? afterStep = null)
    {
        // The 0.01 keeps rounding in the summed clock from adding a step. The callback stands in
        // the loop's last clause, so it runs after each step, the final one included.
        for (float end = Offense.curTime + seconds - 0.01f; Offense.curTime < end; afterStep?.Invoke())
            Raise(OFFENSE_EVENT_TYPE.FixedUpdate);
    }

    protected static void RunUntil(Func<bool> isThere)
    {
        // The limit is the offense clock reaching 30, not 30 seconds from this call, so a late
        // call has less time. The condition is asserted at the end, so a bare call to RunUntil is
        // a check in itself.
        while (!isThere() && Offense.curTime < 30)
            Run(0.02f);
        Assert.True(isThere(), "it did not happen in 30 seconds");
    }

    protected static string BasesAfterTurn()
    {
        Raise(OFFENSE_EVENT_TYPE.TurnEnd, 0);
        return string.Concat("123".Where(digit => Offense.GetRunner(digit - '0') != null));
    }

    protected static int Runs => AIFunc.GetRunnerCount(RunnerCountType.score);
}
