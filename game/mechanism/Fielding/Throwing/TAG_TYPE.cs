namespace Tarq.Mechanism;

/// <summary>The side of a tag: the hundreds of its motion id.</summary>
public enum TAG_TYPE
{
    NONE = 0,
    ForeHandTag = 100,
    FrontTag = 200,
    BackHandTag = 300,
    HoldTag = 1000,
    HomeTag = 3000,
}
