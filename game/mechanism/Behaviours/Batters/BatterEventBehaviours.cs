/*
 * Ties the batter's event motions (admission, walk, hit by pitch, strikeout, home run) to their
 * state machines. Each constructor passes the machine's path to the base and registers state names
 * relative to it. The walk also moves the body with its clip, and the home-run classes place the
 * batter on a base and switch the camera when their machine is entered.
 */
namespace Tarq.Mechanism;

public sealed class PlayerBatterStateAdmission : PlayerStateMachineBase
{
    /// <summary>
    /// Stretches per side, numbered from 1: RIGHT.STRETCH_1 to LEFT.STRETCH_15 make 30 states.
    /// </summary>
    const int stretches = 15;

    public PlayerBatterStateAdmission()
        : base("ATTACKER.EVENT.ADMISSION") =>
        AddHashes(from side in new[] { "RIGHT", "LEFT" } from i in Enumerable.Range(1, stretches) select $"{side}.STRETCH_{i}");
}

/// <summary>Carries the batter out of the box after ball four.</summary>
public sealed class PlayerBatterStateBB : PlayerStateMachineBase
{
    readonly int[] walks;

    public PlayerBatterStateBB()
        : base("ATTACKER.EVENT.BB") => walks = AddHashes("right", "left");

    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        // Without a model the root is followed in every state, otherwise only in the two walks.
        if (model == null || walks.Contains(state.fullPathHash))
            FollowRoot(animator);
    }

    public override void OnStateExit(Animator animator, StateInfo state, int layer)
    {
        // Leaves the model where the walk's root ended, so that the next motion starts from there.
        if (walks.Contains(state.fullPathHash))
            model?.SetPosition(animator.rootPosition);
    }
}

public sealed class PlayerBatterStateHBP : PlayerStateMachineBase
{
    public PlayerBatterStateHBP()
        : base("ATTACKER.EVENT.HBP") => AddHashes("right", "left");
}

public sealed class PlayerBatterStateSO : PlayerStateMachineBase
{
    public PlayerBatterStateSO()
        : base("ATTACKER.EVENT.SO") => AddHashes("right", "left");
}

public class PlayerBatterStateHR : PlayerStateMachineBase
{
    public PlayerBatterStateHR()
        : this("ATTACKER.EVENT.HR") { }

    /// <summary>
    /// Lets each base name its own machine below ATTACKER.EVENT.HR.
    /// </summary>
    protected PlayerBatterStateHR(string path)
        : base(path) { }

    /// <summary>Puts the batter on a base, facing centre field.</summary>
    public void SetPosition(MBaseType nBase)
    {
        model?.SetRotation(Quaternion.Identity);
        model?.SetPosition(Utility.GetBasePos(nBase));
    }
}

/// <summary>One base of the home-run trot, with its own camera.</summary>
public abstract class PlayerBatterStateHRBase : PlayerBatterStateHR
{
    readonly MBaseType reached;
    readonly MCameraType camera;

    /// <summary>
    /// The machine's name goes into both the path and the state names: "1B" with "NORMAL_1" gives
    /// the machine ATTACKER.EVENT.HR.1B and the state HR_1B_NORMAL_1.
    /// </summary>
    protected PlayerBatterStateHRBase(string machine, MBaseType reached, MCameraType camera, params string[] trots)
        : base($"ATTACKER.EVENT.HR.{machine}")
    {
        (this.reached, this.camera) = (reached, camera);
        AddHashes(trots.Select(trot => $"HR_{machine}_{trot}"));
    }

    public override void OnStateMachineEnter(Animator animator, int pathHash)
    {
        // Without a model the camera isn't switched either.
        if (model == null)
            return;
        SetPosition(reached);
        Instance.CALLBACK_MANAGER.OnActiveCamera(camera);
    }
}

public sealed class PlayerBatterStateHR1B()
    : PlayerBatterStateHRBase("1B", MBaseType.Base1, MCameraType.HomeRun_Base1, "NORMAL_1", "NORMAL_2", "WITH_COACH");

public sealed class PlayerBatterStateHR2B()
    : PlayerBatterStateHRBase("2B", MBaseType.Base2, MCameraType.HomeRun_Base2, "NORMAL_1", "NORMAL_2");

public sealed class PlayerBatterStateHR3B()
    : PlayerBatterStateHRBase("3B", MBaseType.Base3, MCameraType.HomeRun_Base3, "NORMAL", "WITH_COACH_1", "WITH_COACH_2", "TURN_AROUND");

/// <summary>
/// SOLO and MULTI are part of the trot's name, as in HR_HB_SOLO_NORMAL_1.
/// </summary>
public sealed class PlayerBatterStateHRHB()
    : PlayerBatterStateHRBase(
        "HB",
        MBaseType.BaseH,
        MCameraType.HomeRun_Score1,
        "SOLO_NORMAL_1",
        "SOLO_NORMAL_2",
        "SOLO_NORMAL_3",
        "SOLO_TURN_AROUND_1",
        "SOLO_TURN_AROUND_2",
        "MULTI_WITH_NEXT",
        "MULTI_WITH_PREV_1",
        "MULTI_WITH_PREV_2"
    );
