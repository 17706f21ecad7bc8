/// <summary>Marks a panel's field that is shown, but not to be changed by hand.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute(bool runtimeOnly = false) : System.Attribute
{
    public readonly bool runtimeOnly = runtimeOnly;
}
