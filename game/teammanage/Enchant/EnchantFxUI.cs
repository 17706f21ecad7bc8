/*
 * Runs the animated reveal of an upgrade or a restore. Open hands the result to the result box and
 * the charging card, then starts the animation that matches the given state. From there the
 * EnchantMachineBehaviour on each animator state writes FxState back and switches the skip button
 * and the result buttons, so control passes from this class to the animator and returns through
 * those callbacks. A skip jumps from a start state to its matching end.
 */
using Net;

namespace TeamManage;

public enum EnchantFxState
{
    None,
    SuccessStart,
    SuccessEnd,
    FailStart,
    FailEnd,
    Restore,
}

/// <summary>The card charges up, which can be skipped, and shows what came of it. Only its buttons end it, never the back key.</summary>
public sealed class EnchantFxUI : GrowthFxUI
{
    public Button _skipBtn = null!;
    public EnchantFxAnimatorController _controller = null!;
    public PlayerEnchantResultBoxUI _enchantResultBoxUI = null!;
    public EnchantFxFrontUI _frontUI = null!;

    /// <summary>
    /// Written by Apply, by OnClickSkip and by the animator states as they are entered, so it
    /// follows the animation when a start runs out by itself.
    /// </summary>
    public EnchantFxState FxState { get; set; }
    public PlayerEnchantResultBoxUI ResultBoxUI => _enchantResultBoxUI;

    public static EnchantFxUI? Open(EnchantResult result, EnchantFxState state)
    {
        // When no effect UI is available, nothing is applied and the caller gets null.
        var effect = ActiveUI<EnchantFxUI>();
        effect?.Apply(result, state);
        return effect;
    }

    public override void Init()
    {
        ResultBoxUI.Init();
        // The result box needs this link to check the user's money before a restore.
        ResultBoxUI.fxUI = this;
    }

    void Apply(EnchantResult result, EnchantFxState state)
    {
        FxState = state;
        ResultBoxUI.Apply(result);
        // Everything is switched off before the animation starts, because the state being entered
        // turns on the skip button itself; doing this afterwards could undo it.
        ButtonsInteractable(false);
        EnableSkipBtn(false);
        _frontUI.Apply(result, state);
        _controller.SetAnimPlay(state);
    }

    public void EnableSkipBtn(bool value) => _skipBtn.Show(value);

    public void ButtonsInteractable(bool value) => ResultBoxUI.ButtonsInteractable(value);

    public void OnClickSkip()
    {
        // Only a start can be skipped. FxState moves to the end at once, so a second click does
        // nothing.
        if (FxState is not (EnchantFxState.SuccessStart or EnchantFxState.FailStart))
            return;
        FxState = FxState == EnchantFxState.SuccessStart ? EnchantFxState.SuccessEnd : EnchantFxState.FailEnd;
        _controller.SetAnimPlay(FxState);
    }
}

/// <summary>Plays the states of Animators/Enchant.</summary>
public sealed class EnchantFxAnimatorController : Component
{
    /// <summary>
    /// These have to match the state names in the animator exactly, since Play looks them up by
    /// name.
    /// </summary>
    const string ANI_PARAM_SUCCESS_START = "FX_Enchant_3D_Success_Start",
        ANI_PARAM_SUCCESS_END = "FX_Enchant_3D_Success_End",
        ANI_PARAM_FAIL_START = "FX_Enchant_3D_Fail_Start",
        ANI_PARAM_FAIL_END = "FX_Enchant_3D_Fail_End",
        ANI_PARAM_RESTORE = "FX_Enchant_3D_Restore";

    /// <summary>At once, so that the last outcome is never seen for a frame.</summary>
    public void SetAnimPlay(EnchantFxState state)
    {
        // None has no animation: its name is empty, and the animator is left alone.
        if (GetAniName(state) is not { Length: > 0 } stateName || GetComponent<Animator>() is not { } animator)
            return;
        animator.Play(stateName);
        // Advancing by zero time applies the new state's first pose without waiting for the next
        // update.
        animator.Advance(0);
    }

    static string GetAniName(EnchantFxState state) =>
        state switch
        {
            EnchantFxState.SuccessStart => ANI_PARAM_SUCCESS_START,
            EnchantFxState.SuccessEnd => ANI_PARAM_SUCCESS_END,
            EnchantFxState.FailStart => ANI_PARAM_FAIL_START,
            EnchantFxState.FailEnd => ANI_PARAM_FAIL_END,
            EnchantFxState.Restore => ANI_PARAM_RESTORE,
            _ => "",
        };
}

/// <summary>The card while it charges, in a frame that is the brighter the higher its level.</summary>
public sealed class EnchantFxFrontUI : UIBase
{
    public sealed class FxMesh
    {
        public GameObject obj = null!;
        public Text label = null!;
    }

    public List<FxMesh> _fxMeshes = [];
    public PlayerCard_Small card = null!;

    public void Apply(EnchantResult result, EnchantFxState state)
    {
        // The old level is set on a clone, because result.destCard is also what the result box
        // shows, with its new level.
        var before = result.destCard.Clone();
        before.SetEnchant(result.oldEnchantValue);
        card.SetPlayer(before);
        // A restore frames the level that was won back, other states the level the attempt began
        // from.
        SetFxFrame(state == EnchantFxState.Restore ? result.curEnchantValue : result.oldEnchantValue);
    }

    void SetFxFrame(int level)
    {
        // Level 2 uses frame 0, level 3 frame 1, level 5 frame 2, and 7 or more frame 3, so
        // _fxMeshes needs at least four entries.
        int band = level switch
        {
            <= 2 => 0,
            <= 4 => 1,
            <= 6 => 2,
            _ => 3,
        };
        foreach (var (i, mesh) in _fxMeshes.Index())
            mesh.obj.SetActive(i == band);
        _fxMeshes[band].label.text = $"+{level}";
    }
}
