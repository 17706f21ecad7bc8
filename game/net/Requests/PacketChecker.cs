/*
 * Checks once a second whether the requests in Packet have waited too long, and if so drops their
 * locks and calls onDisorder.
 */
using System.Collections;
using Log = Engine.Log;

/// <summary>Gives up on answers that don't come.</summary>
public sealed class PacketChecker : Component
{
    Action? onDisorder;
    float normalTime;
    bool pauseState;

    public static PacketChecker Active(GameObject on, float normalTime, Action? onDisorder)
    {
        var checker = on.GetOrAdd<PacketChecker>();
        (checker.normalTime, checker.onDisorder) = (normalTime, onDisorder);
        return checker;
    }

    public static void UnlockAll()
    {
        // The login on the club server goes on beside the scenes: it is no lost request.
        Packet.Unlock(Net.PROTOCOL_TYPE_CX.R_ACCOUNT_LOGIN);
        Packet.UnlockAll();
    }

    protected override void OnWake() => StartRoutine(Checking());

    IEnumerator Checking()
    {
        for (; ; )
        {
            Check();
            yield return Wait.RealSeconds(1);
        }
    }

    void Check()
    {
        if (pauseState || !Packet.IsDisorder(normalTime))
            return;
        Log.Error("~~~~~~~~~~~~ Network packet disorder ~~~~~~~~~~~~");
        // The locks are dropped before the callback, so it may send the same requests again, and
        // the next check finds nothing left from this round.
        Packet.UnlockAll();
        onDisorder?.Invoke();
    }

    /// <summary>
    /// Time spent paused doesn't count as waiting: the age of the locks starts from zero on
    /// resuming.
    /// </summary>
    protected override void OnPaused(bool paused)
    {
        pauseState = paused;
        if (!paused)
            Packet.RefreshLockTime();
    }
}
