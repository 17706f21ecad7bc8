namespace Tarq.Mechanism;

/// <summary>Where a ball is thrown or a runner goes: a base, a relay man, or out of the play.</summary>
public enum MBaseType
{
    None,
    Base1,
    Base2,
    Base3,
    BaseH,
    Relay,
    Max,
    Juggle,
    DugOut,
}
