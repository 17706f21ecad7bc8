/*
 * Checks how rows, columns and grids size and place their child boxes. A test builds a group with
 * Group, adds boxes with Fill and compares the text from Places with the expected one. Places
 * forces the layout before it measures, so a change shows there without running a frame. The texts
 * list the children in sibling order, which needn't be their order on the screen.
 */
using System.Numerics;
using Engine;

namespace Tests.EngineTests;

public class LayoutGroupTests : CanvasTest
{
    static T Group<T>(Transform parent, float width, float height)
        where T : Component, new()
    {
        var box = Box("group", parent, 0, 0, width, height);
        return box.AddComponent<T>();
    }

    static void Fill(LayoutGroup group, params (float width, float height)[] sizes)
    {
        foreach (var (width, height) in sizes)
            Box("item", group.transform, 0, 0, width, height);
    }

    /// <summary>Each child as left, top, width, height within its group.</summary>
    static string Places(LayoutGroup group)
    {
        Canvas.ForceUpdate();
        var places = new List<string>();
        for (int i = 0; i < group.transform.childCount; i++)
        {
            var child = (RectTransform)group.transform[i];
            var at = new Vector2(child.localPosition.X, child.localPosition.Y) + child.rect.min - group.rectTransform.rect.min;
            // The corner is measured from the bottom, and the text wants the distance from the
            // top: in a group 50 high, a child 10 high with its lower edge at 2 gives 50 - 2 - 10
            // = 38. The invariant culture keeps 23.5 from turning into 23,5 among the commas.
            places.Add(
                FormattableString.Invariant(
                    $"{at.X:0.#},{group.rectTransform.height - at.Y - child.height:0.#},{child.width:0.#},{child.height:0.#}"
                )
            );
        }
        return string.Join(" ", places);
    }

    /// <summary>
    /// Inside the padding there is room for 90 by 47, and the children with their gap take 20 + 3 +
    /// 30 = 53. LowerRight thus starts at 95 - 53 = 42 and MiddleCenter at 5 + 37 / 2 = 23.5. With
    /// controlled widths the first child, without a wish, gets 0 and the second its preferred 40;
    /// expanding shares out the other 90 - 3 - 40 = 47 as 23.5 each.
    /// </summary>
    [Theory]
    [InlineData(TextAnchor.UpperLeft, false, false, "5,1,20,10 28,1,30,20")]
    [InlineData(TextAnchor.LowerRight, false, false, "42,38,20,10 65,28,30,20")]
    [InlineData(TextAnchor.MiddleCenter, false, false, "23.5,19.5,20,10 46.5,14.5,30,20")]
    [InlineData(TextAnchor.UpperLeft, true, false, "5,1,0,10 8,1,40,20")]
    [InlineData(TextAnchor.UpperLeft, true, true, "5,1,23.5,10 31.5,1,63.5,20")]
    public void A_row_places_its_children(TextAnchor alignment, bool control, bool expand, string expected)
    {
        var row = Group<HorizontalLayout>(canvas, 100, 50);
        (row.padding, row.spacing, row.childAlignment) = (new Padding(5, 5, 1, 2), 3, alignment);
        (row.controlWidth, row.expandWidth) = (control, expand);
        Fill(row, (20, 10), (30, 20));
        // An inactive child takes no room in the row, but Places still lists it last, hence the
        // StartsWith below.
        Box("hidden", row.transform, 0, 0, 9, 9).SetActive(false);
        var wish = row.transform[1].gameObject.AddComponent<LayoutElement>();
        (wish.minWidth, wish.preferredWidth) = (10, 40);
        Assert.StartsWith(expected, Places(row));
    }

    [Fact]
    public void A_column_fits_its_contents_and_follows_their_changes()
    {
        var column = Group<VerticalLayout>(canvas, 100, 10);
        column.gameObject.AddComponent<ContentFitter>().fitHeight = true;
        column.spacing = 2;
        Fill(column, (20, 10), (30, 20));
        Frames(1);
        Assert.Equal(32, column.rectTransform.height);
        // The gap goes with the hidden child: 20 remain, not 22.
        column.transform[0].gameObject.SetActive(false);
        Frames(1);
        Assert.Equal(20, column.rectTransform.height);
        ((RectTransform)column.transform[1]).height = 50;
        Frames(1);
        Assert.Equal(50, column.rectTransform.height);

        // Groups in groups: the outer one sees the inner one's new size in the same frame.
        var outer = Group<VerticalLayout>(canvas, 100, 100);
        column.transform.SetParent(outer.transform, false);
        Fill(outer, (10, 10));
        Assert.Equal("0,0,100,50 0,50,10,10", Places(outer));
        column.transform[0].gameObject.SetActive(true);
        Assert.Equal("0,0,100,62 0,62,10,10", Places(outer));
    }

    /// <summary>
    /// Flexible gets 3 columns into a width of 70, as 3 * 20 + 2 * 2 = 64 and a fourth would need
    /// 86. Rows lie 10 + 3 = 13 apart. The children's own sizes give way to the cell's.
    /// </summary>
    [Theory]
    [InlineData(GridConstraint.Flexible, 0, false, "0,0,20,10 22,0,20,10 44,0,20,10 0,13,20,10 22,13,20,10")]
    [InlineData(GridConstraint.FixedColumns, 2, false, "0,0,20,10 22,0,20,10 0,13,20,10 22,13,20,10 0,26,20,10")]
    [InlineData(GridConstraint.FixedRows, 2, true, "0,0,20,10 0,13,20,10 22,0,20,10 22,13,20,10 44,0,20,10")]
    public void A_grid_places_its_children(GridConstraint rule, int count, bool columnsFirst, string expected)
    {
        var grid = Group<GridLayout>(canvas, 70, 60);
        (grid.cellSize, grid.spacing, grid.constraint, grid.constraintCount, grid.columnsFirst) = (
            new(20, 10),
            new(2, 3),
            rule,
            count,
            columnsFirst
        );
        Fill(grid, (1, 1), (2, 2), (3, 3), (4, 4), (5, 5));
        Assert.Equal(expected, Places(grid));
    }

    sealed class LastFirst : HorizontalLayout
    {
        protected override void MeasureHorizontally()
        {
            Reverse();
            base.MeasureHorizontally();
            Reverse();
        }

        void Reverse()
        {
            // Puts the first child right before those already moved: a b c becomes b c a, then c b
            // a. A second call restores the order, so the siblings are reversed just while they
            // are measured.
            for (int i = 1; i < transform.childCount; i++)
                transform[0].siblingIndex = transform.childCount - i;
        }
    }

    [Fact]
    public void A_pass_can_be_changed_by_a_subclass()
    {
        var row = Group<LastFirst>(canvas, 100, 50);
        Fill(row, (10, 10), (20, 10), (30, 10));
        Assert.Equal("50,0,10,10 30,0,20,10 0,0,30,10", Places(row));
        // Once all is placed, frames change nothing more.
        Frames(1);
        long changes = World.changes;
        Frames(2);
        Assert.Equal(changes, World.changes);
    }

    [Fact]
    public void A_group_that_stretches_with_the_window_places_its_children_again()
    {
        var panel = Box("panel", canvas, 0, 0, 100, 100);
        var row = Group<HorizontalLayout>(panel.transform, 10, 10);
        row.rectTransform.Stretch();
        row.childAlignment = TextAnchor.UpperRight;
        Fill(row, (10, 10));
        Assert.Equal("90,0,10,10", Places(row));
        // The row isn't touched itself. It follows the panel by its stretched anchors, and its
        // child has to move from 100 - 10 to 300 - 10.
        panel.GetComponent<RectTransform>()!.width = 300;
        Assert.Equal("290,0,10,10", Places(row));
    }
}
