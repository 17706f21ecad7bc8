/// <summary>Starts the animation that fits a pack's best card, and passes its events on.</summary>
public sealed class DraftFxAnimatorController : Component
{
    const int MAIN_CARD_GRADE_FOR_RARE = 3;
    public const string ANI_PARAM_START_BASIC = "Start_Basic",
        ANI_PARAM_START_RARE = "Start_Rare",
        ANI_PARAM_END_ONE = "bEnd_One",
        ANI_PARAM_GRADE = "nGrade";

    /// <summary>Where skipping lands in a clip. The clips' end events must lie behind it.</summary>
    const float skipTo = 0.99f;

    public Action? onEndAnim,
        onHideSkip;
    public Animator? animator;
    bool isSeveralCards;
    int mainCardGrade = -1;
    bool isCardHeard;

    public void Apply(bool isSeveralCards, int mainCardGrade)
    {
        animator ??= GetComponent<Animator>();
        this.isSeveralCards = isSeveralCards;
        this.mainCardGrade = mainCardGrade;
    }

    protected override void OnEnabled() => Setup();

    void Setup()
    {
        isCardHeard = false;
        if (animator == null)
            return;
        Reset();
        if (mainCardGrade < MAIN_CARD_GRADE_FOR_RARE)
            animator.SetTrigger(ANI_PARAM_START_BASIC);
        else
        {
            animator.SetTrigger(ANI_PARAM_START_RARE);
            animator.SetInt(ANI_PARAM_GRADE, mainCardGrade);
        }
        animator.SetBool(ANI_PARAM_END_ONE, !isSeveralCards);
        // Enters the clip at once, so that it can be skipped right away.
        animator.Advance(0);
    }

    void Reset()
    {
        animator?.ResetTrigger(ANI_PARAM_START_BASIC);
        animator?.ResetTrigger(ANI_PARAM_START_RARE);
        animator?.SetBool(ANI_PARAM_END_ONE, false);
        animator?.SetInt(ANI_PARAM_GRADE, 0);
    }

    public void Skip()
    {
        animator?.Play(animator.CurrentState().fullPathHash, 0, skipTo);
        if (!isCardHeard)
            OnCard();
    }

    public void OnTear() => AppSound.PlayUISound(UIEffectSound.PackTear);

    /// <summary>The sound of a great card begins with half a second of drums.</summary>
    public void OnCard()
    {
        isCardHeard = true;
        AppSound.PlayUISound(mainCardGrade < MAIN_CARD_GRADE_FOR_RARE ? UIEffectSound.Card : UIEffectSound.GreatCard);
    }

    public void OnEndAnimatorProgress() => onEndAnim?.Invoke();

    public void OnHideSkip() => onHideSkip?.Invoke();

    // Nothing in the game uses this.
    public const string ANI_PARAM_SKIP = "Skip";
}
