namespace Match;

/// <summary>The side of a team; Max for neither.</summary>
public enum FieldType
{
    Away,
    Home,
    Max,
}
