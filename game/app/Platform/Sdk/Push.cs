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
        Records.inst.Save();
        Setup.Answer(() => answer(Result.OK, wanted));
    }

    public static void Register(Local notification, Action<Result> answer)
    {
        locals[notification.noticeId] = notification;
        Setup.Answer(() => answer(Result.OK));
    }

    public static void Unregister(int noticeId) => locals.Remove(noticeId);
}
