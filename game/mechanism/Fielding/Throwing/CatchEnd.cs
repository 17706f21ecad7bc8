namespace Tarq.Mechanism;

/// <summary>How a fielder gets out of his catch: values of the animator's "CatchEndType".</summary>
public enum CatchEnd
{
    None = 0,
    AfterBaseStep = 1,
    AfterCancelledTag = 3,
    CatcherStandsUp = 102,
    AfterReceipt = 201,
    AfterTag = 301,
}
