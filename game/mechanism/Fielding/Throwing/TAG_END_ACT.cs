namespace Tarq.Mechanism;

/// <summary>What follows a tag: the hundreds of the animator's "TagEndAct".</summary>
public enum TAG_END_ACT
{
    Defense = 100,
    TurnEnd = 200,
    InningEnd = 300,
}
