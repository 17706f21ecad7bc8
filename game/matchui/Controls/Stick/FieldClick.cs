namespace Match.UI;

/// <summary>While it is shown, a click on the field counts as a stroke of the space bar: it presses the accent button.</summary>
public sealed class FieldClick : Component
{
    /// <summary>The seconds in which a click may still mean the last play, or the scene that was skipped.</summary>
    const float lateSwing = 0.3f,
        lateSkip = 0.5f;

    StickFinger? stick;
    GameStateType state;
    float stateFrom;

    /// <summary>On the screen, with no control there.</summary>
    public static bool IsBare(Vector2 point) =>
        new Rect(0, 0, Host.canvasSize.X, Host.canvasSize.Y).Contains(point) && HitTest.Find(point) == null;

    protected override void OnEnabled() => Input.onTranslate += Translate;

    protected override void OnDisabled() => Input.onTranslate -= Translate;

    void Translate()
    {
        // Its match may be gone before it.
        if (Instance.gameMgr is not { } match)
            return;
        if (state != match.GetGameState())
            (state, stateFrom) = (match.GetGameState(), Clock.realTime);
        if (Input.mouseTouch is not { phase: TouchPhase.Began } mouse)
            return;
        bool isLate = state == GameStateType.Ready2Hit && Clock.realTime < stateFrom + lateSwing;
        if (isLate || match.gameJumper.HasSkipped(lateSkip))
            return;
        stick ??= GetInParents<MatchUIs>()?.GetInChildren<StickFinger>();
        if (stick is { isActiveAndEnabled: true } ? stick.IsOnField(mouse.position) : IsBare(mouse.position))
            Input.Strike(Key.Space);
    }
}
