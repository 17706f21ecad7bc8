/*
 * Turns the platform's answers into the next login step, a scene change, a popup or a log line.
 * OnAuthSetup comes first: it stores isAutoSignIn, which OnAuthShowSignIn reads later. Move and
 * Stop work on loginSeq_PylonInit, so SetPylonInitState has to be called before the login can
 * advance. Changing the account or logging out does not continue that sequence but loads
 * LoginScene again.
 */
using Manage;
using Pylon;

// What the platform answers to signing in, and to the windows it opens.
public static partial class PylonManager
{
    const int cantSignInText = 101000019;

    /// <summary>
    /// Does nothing when no login state is set or it has no sequence manager, so a late answer
    /// outside the login is harmless to the sequence.
    /// </summary>
    static void Move(LoginSequence next) => loginSeq_PylonInit?.sequenceMgr?.ChangeState(next);

    /// <summary>The login can't go on by itself: says why, and begins again.</summary>
    static void Stop(Result result) =>
        loginSeq_PylonInit?.scene?.OnStopSequence($"{Utility.GetString(cantSignInText)}\n{result.errorMessage}");

    public static void OnAuthSetup(Result result, bool isAutoSignIn, string did, List<Provider> providers)
    {
        if (!IsSuccess(result))
        {
            Log.Error("[AUTH] PYLON Auth V4 Fail!!");
            Stop(result);
            return;
        }
        Log.Info("[AUTH] PYLON Auth V4 Success!!");
        // Must precede Move, since the steps that follow depend on isAutoSignIn and the provider
        // list.
        SetSDKInitInfo(isAutoSignIn, providers);
        IAP.PylonPromotion_SetEngagementListener();
        Move(LoginSequence.SEQ_PATCH_ANALISYS);
    }

    public static void OnAuthHelperSignIn(Result result, PlayerInfo? player)
    {
        // Chosen by detailedCode, because several failures have a remedy: needsSignIn opens the
        // provider list, notSetUp runs the setup again and conflict lets the user choose a player.
        // Any other code stops the login with its message.
        switch (result.detailedCode)
        {
            case 0:
                Log.Info("[AUTH] PYLON Auth Login Success!!");
                if (player != null)
                    SetAccount(player);
                else
                    Auth.ShowSignIn(OnAuthShowSignIn);
                Move(LoginSequence.SEQ_GAME_LOGIN);
                break;
            case Result.needsSignIn:
                Auth.ShowSignIn(OnAuthShowSignIn);
                break;
            case Result.notSetUp:
                Auth.Start(OnAuthSetup);
                break;
            case Result.conflict:
                Auth.ShowConflict(OnAuthShowConflict);
                break;
            default:
                Stop(result);
                break;
        }
    }

    public static void OnAuthShowSignIn(Result result, PlayerInfo? player)
    {
        // Failures share the handling in OnAuthSignIn, where closing the list is told apart from a
        // real error.
        if (!result.isSuccess)
        {
            OnAuthSignIn(result, player);
            return;
        }
        Log.Info("[AUTH] IDP list Show Success!!");
        if (isAutoSignIn)
            Auth.SignIn(Provider.Auto, OnAuthSignIn);
        Move(LoginSequence.SEQ_GAME_LOGIN);
    }

    static void OnAuthSignIn(Result result, PlayerInfo? player)
    {
        // Success without a player does not count as a login; unless the list was closed, it ends
        // in Stop.
        if (result.isSuccess && player != null)
        {
            Log.Info($"[AUTH] {player.playerName} Login Success");
            SetAccount(player);
        }
        else if (result.detailedCode == Result.listClosed)
        {
            Log.Info("[AUTH] IDP list Closed!!");
            // Closing the list is the user's choice and no error, so the game returns to the logo
            // without a message.
            AppScene.Load(SceneType.LogoScene, false);
        }
        else
            Stop(result);
    }

    public static void OnAuthShowConflict(Result result, PlayerInfo? player)
    {
        if (result.detailedCode == Result.invalidChange)
            Log.Error("[AUTH] PYLON SDK Invalid Change Account Request!!");
        // Goes by the detailed code, not by isSuccess: a plain success or a cancel leaves the same
        // player signed in, so nothing has to be reloaded.
        if (result.detailedCode != Result.accountChanged)
            return;
        Log.Info("[AUTH] PYLON SDK Change Account Success!!");
        // The data on screen belongs to the player before.
        AppScene.Load(SceneType.LoginScene, true);
    }

    /// <summary>
    /// Answers Auth.Connect. Linking a provider to the present player changes nothing on screen;
    /// switching to the other player reloads the login.
    /// </summary>
    public static void OnAuthHelper(Result result, PlayerInfo? player) => OnAuthShowConflict(result, player);

    public static void OnAuthLogout(Result result)
    {
        Log.Info($"[AUTH] Logout {result.isSuccess}! result : {result}");
        // Loaded after a failed logout too; the result is only logged.
        AppScene.Load(SceneType.LoginScene, true);
    }

    public static void OnAuthShowTerms(Result result)
    {
        if (result.isSuccess)
            Log.Info(result.ToString());
        else
            ShowError(result);
    }

    public static void OnAuthShowInquiry(Result result)
    {
        if (!result.isSuccess)
            Log.Error("Pylon ShowInquiry Fail!!");
    }

    public static void OnAuthShowProfile(Result result)
    {
        if (result.isSuccess)
            Log.Info("Show Profile Success!!");
    }

    public static void OnShowPromotionBanner(Result result, Promotion.PromotionEvent type)
    {
        if (IsSuccess(result))
            Known("OnShowPromotionBanner", type, Promotion.PromotionEvent.Exit);
    }

    public static void OnPromotionEvent(Result result, Promotion.PromotionEvent type)
    {
        if (result.isSuccess)
            Known("OnPromotionEvent", type, Promotion.PromotionEvent.Exit);
        else
            ShowError(result);
    }

    public static void OnPromotionExit(Result result, Promotion.PromotionEvent type)
    {
        // Exit is dealt with before Known is reached, and Close is among the types Known accepts
        // anyway, so here just Open and Close pass without a warning.
        if (!result.isSuccess)
            ShowError(result);
        else if (type == Promotion.PromotionEvent.Exit)
            AppMaster.ForceQuit();
        else
            Known("OnPromotionExit", type, Promotion.PromotionEvent.Close);
    }

    /// <summary>
    /// Warns about a type that is neither Open, Close nor the one given in also. With also set to
    /// Exit, as in OnPromotionEvent, all three pass silently. It affects the log alone.
    /// </summary>
    static void Known(string who, Promotion.PromotionEvent type, Promotion.PromotionEvent also)
    {
        if (type is not (Promotion.PromotionEvent.Open or Promotion.PromotionEvent.Close) && type != also)
            Log.Warning($"[{who}] Unknown PromotionEventType : {type}");
    }

    /// <summary>
    /// IsSuccess is called for the error it logs; its return value is dropped.
    /// </summary>
    public static void OnShowDirectBanner(Result result, Promotion.PromotionEvent type) => IsSuccess(result);

    public static void onPromotionViewCB(Result result, Promotion.PromotionEvent type) => Setup.Log($"promotion view : {result}, {type}");

    // Nothing in the game uses this.
    public static void OnAuthGetProfile(Result result, List<PlayerInfo> profiles)
    {
        if (result.isSuccess)
            Setup.Log($"{profiles.Count} profiles");
        else
            Log.Error("Pylon Profile Get Fail!!");
    }
}
