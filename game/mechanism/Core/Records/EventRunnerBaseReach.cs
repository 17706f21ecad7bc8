using Net;
using static Tarq.Mechanism.RecordFields;

namespace Tarq.Mechanism;

/// <summary>The defending client's word that a runner holds a base.</summary>
public struct EventRunnerBaseReach : IFields
{
    public E_PLAYER_POSITION position;
    public MBaseType reachBase;

    public readonly bool IsValid => IsBatterOrRunner(position) && Enum.IsDefined(reachBase);

    public void Fields(Wire w)
    {
        w.Runner(ref position).Byte(ref reachBase);

        // The base is written twice and read once.
        if (!w.isReading)
            w.Byte(ref reachBase);
    }
}
