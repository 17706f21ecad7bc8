/*
 * Checks item units and their collection on a one-row item table, with the clock moved by hand
 * instead of waiting.
 */
using Engine;

namespace Tests.Rewards;

public class ItemUnitsTests : TableTest
{
    public ItemUnitsTests()
    {
        Write("Item", "1,1,1,0,0,5,0,icon,icon,0,0,0,0");
        Load(ItemTBL.Inst);
    }

    [Fact]
    public void A_unit_expires_and_its_clone_starts_anew()
    {
        var unit = new ItemUnitEx(1, 3, 2, 7);
        Clock.Skip(TimeSpan.FromSeconds(1));
        // The unit lasts 2 seconds. The clone is made after 1 and counts its own 2 from there, so
        // at second 2 the unit has run out and the clone has 1 left.
        var clone = unit.Clone();
        Clock.Skip(TimeSpan.FromSeconds(1));
        Assert.Equal((false, true, 7), (unit.isValid, clone.isValid, clone.extraValue));
        unit.SetExprie(10);
        // A new time revives an expired unit. One made without a time is valid, while an empty one
        // is not.
        Assert.Equal((true, true, false), (unit.IsVaild(), new ItemUnitEx(1, 3).isValid, new ItemUnitEx().isValid));
    }

    [Fact]
    public void A_collection_skips_nulls_removes_only_the_first_and_clones_its_entries()
    {
        var units = new ItemUnits([new(1, 1), null, new(1, 2)]);
        var clone = units.Clone();
        Assert.True(units.Remove(1));
        // Remove goes by item id: the unit that is left has the count 2 but the id 1, so nothing
        // matches.
        Assert.False(units.Remove(2));
        Assert.Equal((1, 2, 2), (units.count, units[0]!.itemCount, clone.count));
        // Both come from the same third entry, so the clone must have copied the unit itself and
        // not just the list.
        Assert.NotSame(units[0], clone[1]);
        Assert.Equal((null, null), (units.At(-1), units.At(1)));
    }
}
