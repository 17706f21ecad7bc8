namespace Tarq.Mechanism;

/// <summary>The batter who clears the box holds the bat in his other hand, until the last of those motions is over.</summary>
public sealed class PlayerBatterState_BatOtherHand : PlayerStateMachineBase
{
    const string safe = "ClearBatterBoxSafe",
        wait = "ClearBatterBoxWait";

    public bool bSafeMotion,
        bWaitMotion;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        Instance.CALLBACK_MANAGER.Bat_To_OtherHand();
        animator.SetBool(safe, bSafeMotion);
        animator.SetBool(wait, bWaitMotion && !bSafeMotion);
    }

    public override void OnStateExit(Animator animator, StateInfo state, int layer)
    {
        bool isSafeNext = !bSafeMotion && animator.GetBool(safe);
        bool isWaitNext = (bSafeMotion || !bWaitMotion) && animator.GetBool(wait);
        if (isSafeNext || isWaitNext)
            return;
        Instance.CALLBACK_MANAGER.Bat_To_MainHand();
        if (aiRunner?.currState == RunnerState.MoveDugOut)
            _actor!.SwitchBatter2RunnerParts();
    }
}
