using System.Net;

namespace Server;

/// <summary>What each machine may do now and then, but not without end.</summary>
sealed class Allowance(double most, double perSecond)
{
    readonly Dictionary<IPAddress, (double left, double at)> machines = [];

    /// <summary>False when it has to wait.</summary>
    public bool Take(IPAddress peer)
    {
        double now = Clock.preciseRealTime;
        var (left, at) = machines.GetValueOrDefault(peer, (most, now));
        left = Math.Min(most, left + (now - at) * perSecond);
        machines[peer] = (left < 1 ? left : left - 1, now);
        return left >= 1;
    }
}
