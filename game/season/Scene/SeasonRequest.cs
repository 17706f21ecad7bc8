using Net;

namespace Season;

/// <summary>The request that the season waits for. When it fails, the user chooses between trying it again and loading the season anew.</summary>
public sealed class SeasonRequest
{
    const int noticeTitle = 1100003,
        retryText = 115002001;

    (Packet.Tag tag, Func<Result> send)? waiting;
    Action? failed;

    /// <summary>It would be refused again: the season is loaded anew without asking.</summary>
    bool isFinal;

    public void Send(Func<Result> send)
    {
        var result = send();
        if (result.isOK)
            waiting = (new(SERVER_TYPE.GSERVER, result.packet), send);
        else if (!result.isLocked)
            OfferRetry(() => Send(send));
    }

    public void OnAnswer(bool isOK, bool isFinal = false)
    {
        if (!isOK && waiting is { } request)
            OfferRetry(() => Send(request.send));
        (waiting, this.isFinal) = (null, isFinal);
    }

    /// <summary>Also for a step that fails before anything is sent.</summary>
    public void OfferRetry(Action step) => failed = step;

    public void OnFrame(SeasonScene scene)
    {
        // A request whose lock has been dropped will get no answer.
        if (waiting is { } request && !Packet.IsWaiting(request.tag))
            OnAnswer(false);
        // A new connection leads to the lobby, and the season's status takes the step again from there.
        if (NetworkManager.Inst.IsReconnect(SERVER_TYPE.GSERVER))
            failed = null;
        // An alert comes first.
        if (failed == null || MessagePopupUI.main is { isActive: true })
            return;
        if (isFinal)
            OnChosen(scene, isRetry: false);
        else
            MessagePopupUI.Open(MsgType.OkCancel, answer => OnChosen(scene, answer == MsgID.Ok), noticeTitle, retryText);
    }

    void OnChosen(SeasonScene scene, bool isRetry)
    {
        var step = failed;
        failed = null;
        if (scene.isDestroyed)
            return;
        if (isRetry)
            step?.Invoke();
        else
            scene.OnResetSeason();
    }
}
