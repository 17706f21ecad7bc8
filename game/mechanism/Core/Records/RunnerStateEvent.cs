/*
 * Holds a runner's state as AsState unpacks it, with a check for MPlaySetter.
 */
using static Tarq.Mechanism.RecordFields;

namespace Tarq.Mechanism;

/// <summary>A runner's new state, from the other client.</summary>
public struct RunnerStateEvent
{
    public E_PLAYER_POSITION playerRole;
    public RunnerState state;
    public float enterTime;
    public float exitTime;

    /// <summary>
    /// A range is used so that OverLeadingHold, the top value, passes too.
    /// </summary>
    public readonly bool IsValid =>
        IsBatterOrRunner(playerRole) && state is >= 0 and <= OChangeToBaseInfo.OverLeadingHold && AreFinite(enterTime, exitTime);
}
