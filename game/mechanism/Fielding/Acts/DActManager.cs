namespace Tarq.Mechanism;

/// <summary>Turns the director's decisions into the fielders' timed acts.</summary>
public sealed partial class DActManager(DefenseManager dManager)
{
    readonly DefenseManager dManager = dManager;
}
