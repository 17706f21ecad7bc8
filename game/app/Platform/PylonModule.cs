/*
 * Carries out the game's requests to the platform by opening views of Promotion and Auth, whose
 * answers go to the callbacks in PylonManager. Views wrapped in UnlessEmergency are replaced by a
 * notice while PylonManager.isEmergency is set. Account data and local pushes are passed straight
 * to PylonManager.
 */
using Manage;
using Pylon;

/// <summary>The platform that this build runs on.</summary>
public sealed class PylonModule : IModule
{
    const int websiteAddressText = 991067,
        emergencyModeText = 101000002,
        notInEmergencyText = 101000003;

    /// <summary>
    /// Matches whatever market the build was made for.
    /// </summary>
    const int everyStore = 100;

    /// <summary>In emergency mode the views say so instead of opening.</summary>
    static void UnlessEmergency(Action open)
    {
        // The flag is read at each request, so switching emergency mode takes effect with the next
        // view.
        if (PylonManager.isEmergency)
            EmergencyMsgPopup();
        else
            open();
    }

    /// <summary>
    /// Below 1 means no review. Otherwise it opens for everyStore or for this build's own market:
    /// 100 always opens, while 2 opens just in a build whose buildMarket has the value 2.
    /// </summary>
    public void ShowReview(int market)
    {
        if (market < 1)
            return;
        Engine.Log.Error($"ShowReivew {market}");
        if (market == everyStore || market == (int)BuildConfig.buildMarket)
            Promotion.ShowReview();
    }

    public void ShowEvent() { }

    public void ShowPromotion() => UnlessEmergency(() => Promotion.Show(Promotion.Kind.Banner, false, PylonManager.OnShowPromotionBanner));

    /// <summary>
    /// eventID is a text id; the string found under it tells the platform which banner to open.
    /// </summary>
    public void ShowDirectBanner(int eventID) =>
        UnlessEmergency(() => Promotion.ShowCustom(Promotion.Custom.Direct, Utility.GetString(eventID), PylonManager.OnShowDirectBanner));

    public void ShowCustomView(int eventID) =>
        UnlessEmergency(() => Promotion.ShowCustom(Promotion.Custom.View, Utility.GetString(eventID), PylonManager.OnShowDirectBanner));

    public void ShowNotice() => UnlessEmergency(() => Promotion.Show(Promotion.Kind.News, true, PylonManager.OnPromotionEvent));

    public void ShowInquire() => UnlessEmergency(() => Auth.ShowInquiry(PylonManager.OnAuthShowInquiry));

    public void ShowPrivacy() => UnlessEmergency(() => Auth.ShowPrivacy(PylonManager.OnAuthShowTerms));

    public void ShowCommunity() =>
        UnlessEmergency(() =>
        {
            // The text comes from a table: only a web address may be opened.
            string address = Utility.GetString(websiteAddressText);
            // A refused address is logged, and the user sees nothing.
            if (!Host.OpenAddress(address))
                Log.Warning($"'{address}' is no web address");
        });

    public void ShowCoupon() { }

    /// <summary>
    /// Links Provider.Account to the present player instead of starting a new sign-in. If that
    /// provider belongs to another player, Auth lets the user choose, and a switch reloads the
    /// login scene.
    /// </summary>
    public void PylonLogin() => UnlessEmergency(() => Auth.Connect(Provider.Account, PylonManager.OnAuthHelper));

    /// <summary>
    /// Not held back by emergency mode, unlike PylonLogin.
    /// </summary>
    public void PylonLogout() => Auth.SignOut(PylonManager.OnAuthLogout);

    public long GetPID() => PylonManager.account_pid;

    public string GetGameToken() => PylonManager.account_playerToken;

    public void AccountAlert(MsgID id) { }

    /// <summary>
    /// A sec of 0 or less removes the push with this id and schedules none.
    /// </summary>
    public void SendLocalPush(int id, string title, string msg, int sec) => PylonManager.RegistLocalPush(id, title, msg, sec);

    public void CancelLocalPush(int id) => PylonManager.UnRegistLocalPush(id);

    public bool GetOfferwallState() => Promotion.offerwallState == 0;

    public void ShowOfferwall() => Promotion.ShowOfferwall(PylonManager.onPromotionViewCB);

    static void EmergencyMsgPopup() => MessagePopupUI.Open(MsgType.Ok, null, emergencyModeText, notInEmergencyText);
}
