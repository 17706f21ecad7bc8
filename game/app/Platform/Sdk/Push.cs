/*
 * Keeps the player's consent in Records and his pending notifications in memory, by their number.
 * Register starts a routine for each, which sleeps and then opens a toast if its notification is
 * still the registered one. Unregister only removes the entry, and the routine finds that out when
 * it wakes.
 */
using System.Collections;

namespace Pylon;

/// <summary>What may reach the player while the game is closed.</summary>
public static class Push
{
    public sealed record Remote(bool agreesToNotices, bool agreesToNights);

    public sealed record Local(int noticeId, string title, string msg, long after);

    static readonly Dictionary<int, Local> locals = [];

    public static IReadOnlyDictionary<int, Local> registered => locals;

    public static void GetRemote(Action<Result, Remote> answer) =>
        Setup.Answer(() => answer(Result.OK, new(Records.inst.agreesToNotices, Records.inst.agreesToNights)));

    public static void SetRemote(Remote wanted, Action<Result, Remote> answer)
    {
        (Records.inst.agreesToNotices, Records.inst.agreesToNights) = (wanted.agreesToNotices, wanted.agreesToNights);
        // A failed save makes Records drop what it has loaded, so the next read takes the file
        // again. The answer carries the wanted choice either way, so look at the result first.
        var saved = Records.inst.Save();
        Setup.Answer(() => answer(saved, wanted));
    }

    public static void Register(Local notification, Action<Result> answer)
    {
        // The same number replaces the earlier entry, whose routine sleeps on. If an equal one is
        // registered 30 seconds into a wait of 60, only the comparison by reference keeps the
        // first routine from showing it 30 seconds early.
        locals[notification.noticeId] = notification;
        AppMaster.appMgr.StartRoutine(ShowLater(notification));
        Setup.Answer(() => answer(Result.OK));
    }

    /// <summary>Nothing of the game runs while it is closed, so a notification shows in the game.</summary>
    static IEnumerator ShowLater(Local notification)
    {
        yield return Wait.RealSeconds(notification.after);
        // Another may have taken its place.
        if (!ReferenceEquals(locals.GetValueOrDefault(notification.noticeId), notification))
            yield break;
        locals.Remove(notification.noticeId);
        ToastPopupUI.Open($"{notification.title}\n{notification.msg}", 0, isActiveBlock: false, isSkip: true);
    }

    public static void Unregister(int noticeId) => locals.Remove(noticeId);
}
