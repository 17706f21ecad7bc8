/*
 * Fills a canvas with 100 rows of nine labelled cells and checks that frames without input
 * allocate nothing and leave World.changes as it was. The same counter then shows that edits to a
 * hidden row go unnoticed until it is shown again.
 */
using Bench;
using Engine;

namespace Tests.EngineTests;

public class IdleTests : CanvasTest
{
    [Fact]
    public void A_large_screen_that_nobody_touches_makes_no_garbage_and_changes_nothing()
    {
        for (int i = 0; i < 100; i++)
        {
            var row = Box("row", canvas, 0, i * 5, 600, 40);
            var line = row.AddComponent<HorizontalLayout>();
            line.controlWidth = true;
            for (int k = 0; k < 9; k++)
            {
                var cell = Clicking(Box("cell", row.transform, 0, 0, 50, 40), () => { }).gameObject;
                new GameObject("label", cell.transform).AddComponent<Text>().text = $"{i}-{k}";
            }
            row.transform[0].gameObject.AddComponent<Toggle>();
            var list = row.AddComponent<ScrollRect>();
            list.content = row.transform[1].gameObject.GetComponent<RectTransform>();
        }
        Input.PointerMoved(new(300, 200));
        // Lets starts, first layouts and the effect of the pointer settle; the baselines are taken
        // after this, so that one-time work isn't counted.
        Frames(200);
        double start = ThreadClock.milliseconds;
        long before = GC.GetAllocatedBytesForCurrentThread(),
            changes = World.changes;
        Frames(200);
        double milliseconds = (ThreadClock.milliseconds - start) / 200;
        // Counted for this thread only, so work on others can't disturb it.
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(changes, World.changes);
        // Neither does what happens out of sight.
        var hidden = canvas[0].gameObject;
        hidden.SetActive(false);
        changes = World.changes;
        hidden.rectTransform!.anchoredPosition = new(5, 5);
        hidden.GetInChildren<Text>()!.text = "other";
        hidden.transform[0].SetAsLastSibling();
        Assert.Equal(changes, World.changes);
        // Showing the row must count as a change, or its edits would never be drawn.
        hidden.SetActive(true);
        Assert.NotEqual(changes, World.changes);
        // Far above what it takes.
        Assert.True(milliseconds < 2, $"an idle frame took {milliseconds:0.00} ms");
    }
}
