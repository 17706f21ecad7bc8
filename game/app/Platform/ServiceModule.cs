/// <summary>What screens ask of the game's platform, whichever it is.</summary>
public interface IModule
{
    /// <summary>
    /// ServiceModule forwards each of these methods, so a new one needs its counterpart there, with
    /// a fallback if it returns a value.
    /// </summary>
    void ShowReview(int market);
    void ShowEvent();
    void ShowPromotion();
    void ShowDirectBanner(int eventID);
    void ShowCustomView(int eventID);
    void ShowNotice();
    void ShowInquire();
    void ShowPrivacy();
    void ShowCommunity();
    void ShowCoupon();
    void PylonLogin();
    void PylonLogout();
    long GetPID();
    string GetGameToken();
    void AccountAlert(MsgID id);
    void SendLocalPush(int id, string title, string msg, int sec);
    void CancelLocalPush(int id);
    bool GetOfferwallState();
    void ShowOfferwall();
}

/// <summary>The platform of this run. Before there is one, nothing happens.</summary>
public sealed class ServiceModule : Singleton<ServiceModule>
{
    /// <summary>
    /// Null until Init. Calls made before that are dropped and not kept for later, and those that
    /// return a value give 0, an empty text or false.
    /// </summary>
    IModule? module;

    /// <summary>
    /// Private, so that other classes can't make a second one with new and end up with an instance
    /// that Init never reached.
    /// </summary>
    ServiceModule() { }

    /// <summary>
    /// A later call simply replaces the module; the old one is not told, so log out or cancel its
    /// notifications beforehand if that matters.
    /// </summary>
    public void Init(IModule module) => this.module = module;

    public void ShowNotice() => module?.ShowNotice();

    public void showInquire() => module?.ShowInquire();

    public void ShowPrivacy() => module?.ShowPrivacy();

    public void ShowCommunity() => module?.ShowCommunity();

    public void PylonLogin() => module?.PylonLogin();

    public void PylonLogout() => module?.PylonLogout();

    /// <summary>
    /// The 0 for a missing module agrees with Records.current, where 0 means that nobody is signed
    /// in.
    /// </summary>
    public long GetPID() => module?.GetPID() ?? 0;

    public void SendLocalPush(int id, string title, string msg, int sec) => module?.SendLocalPush(id, title, msg, sec);

    // Nothing in the game uses these.
    public void ShowReview(int market) => module?.ShowReview(market);

    public void ShowEvent() => module?.ShowEvent();

    public void ShowPromotion() => module?.ShowPromotion();

    public void ShowDirectBanner(int eventID) => module?.ShowDirectBanner(eventID);

    public void ShowCustomView(int eventID) => module?.ShowCustomView(eventID);

    public void ShowCoupon() => module?.ShowCoupon();

    public string GetGameToken() => module?.GetGameToken() ?? "";

    public void AccountAlert(MsgID id) => module?.AccountAlert(id);

    public void CancelLocalPush(int id) => module?.CancelLocalPush(id);

    /// <summary>
    /// Without a module the call yields null, which becomes false, so a screen sees the same as
    /// when the module itself says no.
    /// </summary>
    public bool GetOfferwallState() => module?.GetOfferwallState() ?? false;

    public void ShowOfferwall() => module?.ShowOfferwall();
}
