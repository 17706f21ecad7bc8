/*
 * Plays the training effect over the page and offers to go on from its result. Open hands the
 * result to the box, which shows the tries on its first page and the gains on its second, and
 * isPlaying goes off when the second page comes or the effect is skipped. The reset and train
 * buttons of the box open a popup here; once it is accepted, the effect hides and calls
 * onClickReset or onClickTraining, which the opener has to set after Open.
 */
using Net;
using State = PlayerBase.Training.State;

namespace TeamManage;

/// <summary>The tries of a training one after another, then what the card has gained.</summary>
public sealed class TrainingFxUI : GrowthFxUI
{
    const string introState = "intro";
    /// <summary>
    /// The point of the intro that OnSkip jumps to, as a fraction of its length: the last hundredth
    /// is still played.
    /// </summary>
    const float introEnd = 0.99f;

    public PlayerTrainingResultBoxUI boxUI = null!;
    public Animator animator = null!;
    public Action? onClickReset;
    public Action<int, State>? onClickTraining;

    /// <summary>
    /// Gives null when no effect is available; the result is then not shown and the caller has
    /// nothing to attach callbacks to.
    /// </summary>
    public static TrainingFxUI? Open(TrainingResult result)
    {
        var effect = ActiveUI<TrainingFxUI>();
        effect?.Apply(result);
        return effect;
    }

    public override void Init()
    {
        boxUI.Init();
        boxUI.onFinish = () => isPlaying = false;
        boxUI.onClickClose = () => SetActive(false);
        boxUI.onReset = OnReset;
        boxUI.onTraining = OnTraining;
    }

    void Apply(TrainingResult result)
    {
        isPlaying = true;
        // The box comes before the animation, because its first page clears the flag that marks
        // the end of the intro and then waits for it.
        boxUI.Apply(result);
        animator.Play(introState);
        animator.Advance(0);
    }

    public void OnSkip()
    {
        isPlaying = false;
        animator.Play(introState, 0, introEnd);
        boxUI.resultUI.OnSkip();
    }

    /// <summary>
    /// The effect stays open behind the popup, so a user who declines is back at the result.
    /// Accepting hides it before the request is sent.
    /// </summary>
    void OnReset(TrainingResult result) =>
        OpenPopup<PlayerTrainingResetPopupUI>()
            ?.Apply(
                result.step.no,
                result.step.state,
                IsEnoughMoney,
                () =>
                {
                    SetActive(false);
                    onClickReset?.Invoke();
                }
            );

    void OnTraining(TrainingResult result) =>
        OpenPopup<PlayerTrainingOptionPopupUI>()
            ?.Apply(
                result.step.no,
                IsEnoughMoney,
                (count, target) =>
                {
                    SetActive(false);
                    onClickTraining?.Invoke(count, target);
                }
            );
}

/// <summary>The two pages of the training effect.</summary>
public sealed class PlayerTrainingResultBoxUI : UIBase
{
    public TrainingResultUI resultUI = null!;
    public TrainingResultStatUI resultStatUI = null!;
    public Action? onFinish,
        onClickClose;
    public Action<TrainingResult>? onReset,
        onTraining;
    /// <summary>
    /// Kept for the second page and for the buttons, which pass it back to the effect.
    /// </summary>
    TrainingResult resultData = null!;

    public override void Init()
    {
        resultUI.Init();
        resultUI.onChangePage = OnChangePage;
        resultStatUI.Init();
    }

    public void Apply(TrainingResult result)
    {
        resultData = result;
        ChangePageUI(isResultEnd: false);
    }

    void ChangePageUI(bool isResultEnd)
    {
        resultUI.SetActive(!isResultEnd);
        resultStatUI.SetActive(isResultEnd);
        if (isResultEnd)
        {
            // Reaching the second page ends the playing state, with or without a skip before it.
            onFinish?.Invoke();
            resultStatUI.Apply(resultData);
        }
        else
            resultUI.Apply(resultData);
    }

    void OnChangePage()
    {
        Sounds.Ok();
        ChangePageUI(isResultEnd: true);
    }

    public void OnClickOk()
    {
        Sounds.Ok();
        onClickClose?.Invoke();
    }

    public void OnClickReset()
    {
        Sounds.Ok();
        onReset?.Invoke(resultData);
    }

    public void OnClickTraining()
    {
        Sounds.Ok();
        onTraining?.Invoke(resultData);
    }
}
