/// <summary>Which bases are taken; Any stands in rules only.</summary>
public enum BaseRunnerState
{
    Any = -1,
    None,
    Base1B,
    Base2B,
    Base3B,
    Base1B2B,
    Base1B3B,
    Base2B3B,
    BaseFull,
    Total,
}
