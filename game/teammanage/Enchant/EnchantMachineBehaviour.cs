/*
 * Links the animator's states to EnchantFxUI. Each sealed class below passes its own
 * EnchantFxState to the shared base, which on entry reports that state and sets the buttons, and
 * on later updates enables the result buttons once.
 */
namespace TeamManage;

/// <summary>Tells the enchant effect where its animation stands. A start can be skipped; in the other states the buttons work from near the end.</summary>
public abstract class EnchantMachineBehaviour(EnchantFxState fxState) : StateBehaviour
{
    /// <summary>
    /// A share of the state's length, not seconds: in a state of 2 seconds the buttons work after
    /// 1.8.
    /// </summary>
    const float buttonsWorkFrom = 0.9f;
    bool isFinished;

    bool isStart => fxState is EnchantFxState.SuccessStart or EnchantFxState.FailStart;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        // Reset on each entry, or a state played a second time would never enable the buttons
        // again.
        isFinished = false;
        if (FxUIBase.GetUI<EnchantFxUI>() is not { } effect)
            return;
        effect.FxState = fxState;
        effect.EnableSkipBtn(isStart);
        effect.ButtonsInteractable(false);
        // Starts are silent here; a failure gets the cancel sound, a success or a restore the
        // other one.
        if (!isStart)
            AppSound.PlayUISound(fxState == EnchantFxState.FailEnd ? UIEffectSound.Cancel : UIEffectSound.Contents);
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        // The flag lets the buttons be enabled once per entry, not on each update after the
        // threshold.
        if (isStart || isFinished || state.normalizedTime <= buttonsWorkFrom)
            return;
        isFinished = true;
        FxUIBase.GetUI<EnchantFxUI>()?.ButtonsInteractable(true);
    }
}

public sealed class AnimState_EnchantSuccessStart() : EnchantMachineBehaviour(EnchantFxState.SuccessStart);

public sealed class AnimState_EnchantSuccessResult() : EnchantMachineBehaviour(EnchantFxState.SuccessEnd);

public sealed class AnimState_EnchantFailStart() : EnchantMachineBehaviour(EnchantFxState.FailStart);

public sealed class AnimState_EnchantFailResult() : EnchantMachineBehaviour(EnchantFxState.FailEnd);

public sealed class AnimState_EnchantRestore() : EnchantMachineBehaviour(EnchantFxState.Restore);
