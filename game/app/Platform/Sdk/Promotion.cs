/*
 * Opens the platform's news, banner and review windows and tells the caller how they went. Show
 * keeps a daily limit by a date in Prefs and leaves its window to Auth.Show, while ShowCustom
 * fills a View itself. SetEngagementReady keeps a flag and, once it is true, empties a queue
 * through Setup.Answer.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Manage;

namespace Pylon;

/// <summary>News, banners, reviews and what the platform tells the game by itself.</summary>
public static class Promotion
{
    const int newsText = 101000056,
        todayAtBallparkText = 101000058,
        rateGameText = 101000060;

    public enum Kind
    {
        Banner,
        News,
    }

    public enum Custom
    {
        View = 0,
        Direct = 3,
    }

    public enum PromotionEvent
    {
        Open,
        Close,
        StartPlayback,
        FinishPlayback,
        Exit,
        GoBack,
    }

    public enum EngagementType
    {
        Coupon = 4,
        StorePurchase = 9,
        StorePromotion = 10,
    }

    public enum EngagementState
    {
        Begin = 0,
        End = 3,
    }

    public delegate void OnEvent(Result result, PromotionEvent type);
    public delegate void OnEngagement(Result result, EngagementType type, EngagementState state, JsonObject? param);

    static readonly Queue<Action> waiting = new();
    static OnEngagement? listener;
    static bool isReady;

    /// <summary>Banners are shown once a day, news always.</summary>
    public static void Show(Kind kind, bool forced, OnEvent answer)
    {
        // Only forced decides about the daily limit, kind merely picks the text. The day is
        // compared as text, the 7th of March ending in 0307, so a second unforced call on that day
        // gets Close alone and no window.
        string today = Clock.now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        if (!forced && Prefs.GetString("Platform.Banner") == today)
        {
            Setup.Answer(() => answer(Result.OK, PromotionEvent.Close));
            return;
        }
        if (!forced)
            Prefs.SetString("Platform.Banner", today);
        // A window that is shown answers twice: Open with OK, and Close with the result that
        // Auth.Show hands over.
        Setup.Answer(() => answer(Result.OK, PromotionEvent.Open));
        Auth.Show(kind == Kind.News ? newsText : todayAtBallparkText, result => answer(result, PromotionEvent.Close));
    }

    /// <summary>
    /// The key itself is the text of the window. With no choices to press, View answers -1, and the
    /// number is ignored because closing is the only outcome.
    /// </summary>
    public static void ShowCustom(Custom kind, string key, OnEvent answer) =>
        View.Show(Utility.GetString(newsText), key, _ => answer(Result.OK, PromotionEvent.Close));

    public static void ShowReview() => Auth.Show(rateGameText, static _ => { });

    /// <summary>This platform has no offers.</summary>
    public static int offerwallState => 1;

    public static void ShowOfferwall(OnEvent answer) =>
        Setup.Answer(() => answer(Result.Failed(1, "there is no offer"), PromotionEvent.Close));

    public static void SetEngagementListener(OnEngagement? heard) => listener = heard;

    /// <summary>Until the game is ready its events wait.</summary>
    public static Result SetEngagementReady(bool ready)
    {
        isReady = ready;
        // Each action is posted and not run here, so it can't call back into this loop.
        while (isReady && waiting.TryDequeue(out var next))
            Setup.Answer(next);
        return Result.OK;
    }
}
