namespace Match.UI;

/// <summary>While it is shown, a click on the field counts as a stroke of the space bar: it presses the accent button.</summary>
public sealed class FieldClick : Component
{
    StickFinger? stick;

    /// <summary>On the screen, with no control there.</summary>
    public static bool IsBare(Vector2 point) =>
        new Rect(0, 0, Host.canvasSize.X, Host.canvasSize.Y).Contains(point) && HitTest.Find(point) == null;

    protected override void OnEnabled() => Input.onTranslate += Translate;

    protected override void OnDisabled() => Input.onTranslate -= Translate;

    void Translate()
    {
        if (Input.mouseTouch is not { phase: TouchPhase.Began } mouse)
            return;
        stick ??= GetInParents<MatchUIs>()?.GetInChildren<StickFinger>();
        if (stick is { isActiveAndEnabled: true } ? stick.IsOnField(mouse.position) : IsBare(mouse.position))
            Input.Strike(Key.Space);
    }
}
