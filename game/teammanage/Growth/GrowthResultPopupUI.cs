/*
 * Plays an outcome in two phases: the card shakes and grows, then the result appears. Apply stores
 * the outcome and starts the charge; its end, a skip and an instant opening all meet in
 * OnClickSkip, which draws the result. The buttons read the stored outcome, so Apply must have run
 * before them. An active go_Skip marks the first phase.
 */
namespace TeamManage;

/// <summary>The outcome of an upgrade, a training or a trade: the card charges up, which can be skipped, and then shows what came of it.</summary>
public sealed class GrowthResultPopupUI : UIBase
{
    /// <param name="before">The card that is shown while it charges.</param>
    /// <param name="change">What each rating has gained.</param>
    public sealed record Outcome(
        PlayerBase before,
        PlayerBase after,
        bool isSuccess,
        string title,
        string detail,
        Func<PlayerStat, int> change
    )
    {
        /// <summary>
        /// Null hides the button.
        /// </summary>
        public (string label, Action action)? next { get; init; }
        public Action? onOk { get; init; }
    }

    const float chargeSeconds = 1.6f,
        revealSeconds = 0.35f,
        shakeUnits = 7,
        shakes = 16,
        growth = 0.15f;

    public PlayerCard_Small card = null!;
    public Image sprite_Rays = null!;
    public GameObject go_Result = null!,
        go_Skip = null!,
        go_Next = null!;
    public Text label_Title = null!,
        label_Detail = null!,
        label_Next = null!;
    public StatChangeUI statUI = null!;
    Outcome outcome = null!;

    public static void Open(Outcome outcome, bool isInstant = false) =>
        TeamManageScene.GetPopupUI<GrowthResultPopupUI>(PopupType.GrowthResult)?.Apply(outcome, isInstant);

    void Apply(Outcome shown, bool isInstant)
    {
        outcome = shown;
        // Stops what an earlier outcome left running, before the card is set anew.
        StopAllRoutines();
        card.SetPlayer(shown.before);
        ShowResult(false);
        if (isInstant)
            OnClickSkip();
        else
            Tween.Run(this, chargeSeconds, Charge, Ease.In, OnClickSkip);
    }

    /// <summary>
    /// The rate runs from 0 to 1. At 0.5 the swing reaches up to 3.5 units, the card is 1.075 times
    /// its size and the rays are at 0.25. At 0 the card is at rest and the rays are gone.
    /// </summary>
    void Charge(float rate)
    {
        card.rectTransform.anchoredPosition = new(MathF.Sin(rate * shakes * MathF.Tau) * shakeUnits * rate, 0);
        card.transform.localScale = Vector3.One * (1 + growth * rate);
        sprite_Rays.transform.localScale = Vector3.One * rate / 2;
    }

    void ShowResult(bool value)
    {
        go_Result.SetActive(value);
        go_Skip.SetActive(!value);
    }

    public void OnClickSkip()
    {
        // Must come first, or a running charge would move the card again after the reset below.
        StopAllRoutines();
        Charge(0);
        ShowResult(true);
        card.SetPlayer(outcome.after);
        (label_Title.text, label_Detail.text, label_Next.text) = (outcome.title, outcome.detail, outcome.next?.label ?? "");
        go_Next.SetActive(outcome.next != null);
        statUI.Apply(outcome.after.isPitcher, outcome.after.GetStat, outcome.change);
        AppSound.PlayUISound(outcome.isSuccess ? UIEffectSound.Ok : UIEffectSound.Cancel);
        // After a failure the rays stay at zero, where Charge(0) left them.
        if (outcome.isSuccess)
            Tween.Run(this, revealSeconds, rate => sprite_Rays.transform.localScale = Vector3.One * rate, Ease.OutBack);
    }

    public void OnClickOk()
    {
        SetActive(false);
        outcome.onOk?.Invoke();
    }

    /// <summary>
    /// Neither hides the popup nor runs onOk, so choosing the next step doesn't count as accepting
    /// the outcome.
    /// </summary>
    public void OnClickNext() => outcome.next?.action();

    /// <summary>The back key only skips: it must not give up a restore.</summary>
    public override bool Shuts()
    {
        if (go_Skip.activeSelf)
            OnClickSkip();
        return true;
    }
}
