using Net;

/// <summary>A page that can load again what it shows.</summary>
public interface IPage
{
    /// <summary>The badges that change when it does.</summary>
    GameNotiType[] news { get; }

    /// <summary>It says who is online, of which there is no news.</summary>
    bool showsWhoIsOnline { get; }

    void Reload();
}

/// <summary>
/// Keeps the open page as it is on the server. There is news of it, a new day has come, or the user was refused something that it still
/// offers: then it is loaded again, once, as soon as that disturbs nobody.
/// </summary>
public sealed class PageReload
{
    const int onlineSeconds = 60;

    IPage? page;

    /// <summary>The latest news when the page was loaded.</summary>
    int known;
    int refusals;
    bool isLoading;
    ExpireTimer outdated;

    bool isDue =>
        GameNotiManager.Inst.Latest(page!.news) > known || Message.refusals != refusals || page.showsWhoIsOnline && outdated.isExpire;

    static bool isWaiting => WaitingUI.main is { isActive: true } || Packet.WaitingFor(SERVER_TYPE.GSERVER).Count > 0;

    /// <summary>A press would be lost under the waiting screen. A question may be about what the page shows now.</summary>
    static bool isBusy =>
        Input.touches.Count > 0
        || isWaiting
        || MessagePopupUI.main is { isActive: true }
        || Scenes.isReplacing
        || NetworkManager.Inst.IsReconnect(SERVER_TYPE.GSERVER);

    public void Update(IPage? open)
    {
        if (open == null)
            return;
        if (open != page)
        {
            page = open;
            // Each page loads by itself when it opens.
            BeginLoad();
        }
        if (isLoading)
        {
            if (isWaiting)
                return;
            EventSystem.current?.Release();
            // Whatever the load itself was refused, it would be refused again.
            (isLoading, refusals) = (false, Message.refusals);
        }
        if (!isDue || isBusy)
            return;
        BeginLoad();
        EventSystem.current?.Hold();
        page.Reload();
    }

    void BeginLoad()
    {
        (known, isLoading) = (GameNotiManager.Inst.latest, true);
        outdated.Active(onlineSeconds);
    }
}
