namespace Unit;

/// <summary>Shows an item.</summary>
public class UnitItemUI : Component
{
    public void Apply(int itemTID, long count) { }
}
