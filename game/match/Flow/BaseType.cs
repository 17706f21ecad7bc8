namespace Match;

/// <summary>A base; Max for none.</summary>
public enum BaseType
{
    None,
    Base_1,
    Base_2,
    Base_3,
    Base_H,
    Max,
}
