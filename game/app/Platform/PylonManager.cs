/*
 * Keeps the state of the platform session: the account, the login state to report to, the provider
 * list and the emergency flag. Setup fills the provider list and isAutoSignIn, SetAccount fills
 * the account after a sign-in, and PylonModule hands both id and token to the game. It also
 * schedules local pushes, exchanges the push options with the platform and shows coupon results.
 * IsSuccess and ShowError are the shared ways to judge and report a Result.
 */
using System.Text.Json.Nodes;
using Manage;
using Pylon;

/// <summary>Who is signed in, and all that the platform answers.</summary>
public static partial class PylonManager
{
    const int somethingWentWrongText = 933102,
        errorText = 991017,
        couponWasAcceptedText = 999049,
        couponCantBeUsedText = 999050,
        couponIsUsedText = 999051,
        couponHasExpiredText = 999052,
        couponCodeIsWrongText = 999053,
        thisCouponHasRunOutText = 999054,
        pleaseTryAgainLaterText = 999055,
        rewardIsInYourMailboxText = 999057;

    public enum RESULT_CODE
    {
        USER_CANCELED = -6,
        SUCCESS = 0,
        SERVER_ERROR = 1,
        INVALID_APP_ID = 2,
        INVALID_API = 4,
        INVALID_ACCOUNT = 6,
        INVALID_SESSION_KEY = -9,
        HUB_SERVER_CONNECT_ERROR = 102,
        HUB_AUTH_ERROR = 103,
        DB_CONNECT_FAIL = 1000,
        DB_ERROR = 1001,
        BLOCKING = 2000,
    }

    /// <summary>
    /// PylonModule reads this before it opens a view, and the remote push calls do nothing while it
    /// is set.
    /// </summary>
    public static bool isEmergency { get; private set; }
    static bool isAutoSignIn { get; set; }
    public static List<Provider>? providerTypeList { get; private set; }
    /// <summary>
    /// 0 until SetAccount has run.
    /// </summary>
    public static long account_pid { get; private set; }
    static string account_did { get; set; } = "";

    /// <summary>Secret: never logged.</summary>
    public static string account_playerToken { get; private set; } = "";
    /// <summary>
    /// Null until SetPylonInitState is called; Move and Stop then do nothing.
    /// </summary>
    static LoginSeq_PylonInit? loginSeq_PylonInit;

    /// <summary>Only these platforms are set up before the game; elsewhere signing in is enough.</summary>
    public static bool isPylon => Host.kind is PlatformKind.IPhone or PlatformKind.Android;

    public static void SetEmergency(bool value) => isEmergency = value;

    /// <summary>
    /// The parameter hides the property of the same name, hence the class name in front of the
    /// assignment.
    /// </summary>
    static void SetSDKInitInfo(bool isAutoSignIn, List<Provider> providers) =>
        (PylonManager.isAutoSignIn, providerTypeList) = (isAutoSignIn, providers);

    public static void SetPylonInitState(LoginSeq_PylonInit state) => loginSeq_PylonInit = state;

    /// <summary>
    /// The three values are replaced together so that no token stays paired with another player's
    /// id. Missing strings become empty. In the log, id 1234567 appears as ..4567 and id 42 as
    /// ..0042.
    /// </summary>
    public static void SetAccount(PlayerInfo player)
    {
        (account_pid, account_did, account_playerToken) = (player.playerId, player.did ?? "", player.playerToken ?? "");
        // The player id is his password, so only its last digits are shown.
        Log.Warning($"[AUTH] player ..{account_pid % 10000:d4}, device {account_did}");
    }

    /// <summary>
    /// Reads the first eight of the GUID's sixteen bytes as one number. Auth.NewPlayer narrows it
    /// to a positive id.
    /// </summary>
    public static long BuildRandomPID() => BitConverter.ToInt64(Guid.NewGuid().ToByteArray());

    /// <summary>
    /// Languages without a line of their own get English, so a new language needs an entry here.
    /// </summary>
    public static string FindStringISO639_1(Option.Language.Type type) =>
        type switch
        {
            Option.Language.Type.KOR => "ko",
            Option.Language.Type.JPN => "ja",
            Option.Language.Type.CHI => "zh-hant",
            Option.Language.Type.SPA => "es",
            _ => "en",
        };

    /// <summary>
    /// Null counts as a failure but is not logged. A failure is logged here, so callers need not
    /// log it again.
    /// </summary>
    static bool IsSuccess(Result? result)
    {
        if (result == null)
            return false;
        if (!result.isSuccess)
            Log.Error($"[PYLON ERROR] {result}");
        return result.isSuccess;
    }

    static void ShowError(Result result)
    {
        // The popup appears just when Setup.useLog is on, and not for something the user canceled.
        // In other cases the error is dropped without a trace here.
        if (!Setup.useLog || result.errorCode == Result.canceled)
            return;
        MessagePopupUI.Open(
            MsgType.Ok,
            null,
            Utility.GetString(errorText),
            $"{Utility.GetString(somethingWentWrongText)}\nError : {result}"
        );
    }

    // Push

    static void OnSetRemotePush(Result result, Push.Remote push)
    {
        Setup.Log($"[PUSH] result : {result}\nRemotePush : {push}");
        if (!result.isSuccess)
            ShowError(result);
    }

    public static void RegistLocalPush(int id, string title, string msg, int sec)
    {
        // Comes first so that registering an id again replaces its old push, and so that a sec of
        // 0 or less simply cancels it.
        Push.Unregister(id);
        if (sec <= 0)
            return;
        Push.Register(new(id, title, msg, sec), onLocalPushCB);
        Log.Info($"[LocalPush] id : {id}, sec : {sec}");
    }

    static void onLocalPushCB(Result result) => Setup.Log($"[LocalPush] result : {result}");

    public static void UnRegistLocalPush(int id)
    {
        Push.Unregister(id);
        Log.Info($"[LocalPush - Cancel] id : {id}");
    }

    // Coupons

    public static void OnEngagement(Result result, Promotion.EngagementType type, Promotion.EngagementState state, JsonObject? param)
    {
        Log.Info($"OnEngagement() Callback result = {result}");
        Log.Info($"engagementEventType = {type}");
        if (param != null)
            Log.Info($"param = {param}");
        if (type == Promotion.EngagementType.Coupon)
            OnUserEngageCoupone(param);
    }

    /// <summary>
    /// Without a param there is nothing to show. A missing code becomes -1, which matches no case.
    /// </summary>
    public static void OnUserEngageCoupone(JsonObject? param)
    {
        if (param == null)
            return;
        int code = param["code"]?.GetValue<int>() ?? -1;
        Log.Info($"[PYLON] Coupon Result [code] : {code} [message] : {param["message"]?.GetValue<string>() ?? ""}");
        // Ranges of codes share a text: 202 gives couponWasAcceptedText and 306 gives
        // thisCouponHasRunOutText. 0 marks a code that has no text, and the popup's title then
        // falls back to couponCantBeUsedText.
        int text = code switch
        {
            100 => rewardIsInYourMailboxText,
            >= 200 and <= 204 => couponWasAcceptedText,
            300 => couponCantBeUsedText,
            301 or 302 => couponIsUsedText,
            303 => couponHasExpiredText,
            304 => couponCodeIsWrongText,
            305 or 306 => thisCouponHasRunOutText,
            400 or 401 => pleaseTryAgainLaterText,
            _ => 0,
        };
        MessagePopupUI.Open(MsgType.Ok, null, text == 0 ? couponCantBeUsedText : text, text == 0 ? code : text);
    }

    // Nothing in the game uses these.
    public static void TarqGuestLogin() => Auth.SignIn(Provider.Guest, OnAuthSignIn);

    /// <summary>
    /// Sends the player's two push options to the platform; InitRomotePush goes the other way and
    /// overwrites the options with the platform's values.
    /// </summary>
    public static void UpdatePush()
    {
        if (!isEmergency)
            Push.SetRemote(new(Option.Push.isSendNotice, Option.Push.isSendNight), OnSetRemotePush);
    }

    public static void InitRomotePush()
    {
        if (!isEmergency)
            Push.GetRemote(OnGetRemotePush);
    }

    static void OnGetRemotePush(Result result, Push.Remote push)
    {
        // On failure the local options stay as they were.
        if (!IsSuccess(result))
            return;
        Option.Push.isSendNotice = push.agreesToNotices;
        Option.Push.isSendNight = push.agreesToNights;
    }
}
