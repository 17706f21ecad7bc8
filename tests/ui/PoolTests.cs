/*
 * Tries out the UI helpers that hold many rows or move their content: a pool of game objects, a
 * scroll list, scroll arrows and a flowing text. Each test builds its own objects through
 * OnScreen, calls the component directly, and compares counts, active flags or positions. Frames
 * and user.Until let game time pass, since arrows and flowing text change only as frames run.
 */
using Engine;
using Unit;

namespace Tests.Ui;

public class PoolTests : PanelTest
{
    static GameObject Template() => CodeTemplate.Make("Row", go => go.AddComponent<RectTransform>().size = new(100, 40));

    /// <summary>
    /// The numbers follow from a start of 4 and a step of 3: four rows go out, the fifth finds the
    /// pool empty and brings 3 more, which leaves 2 free of 7 made.
    /// </summary>
    [Fact]
    public void A_pool_grows_by_steps_and_takes_its_rows_back()
    {
        var owner = OnScreen("Owner", go => go.AddComponent<RectTransform>());
        var pool = GameObjectPool.MakeComponent(owner, Template(), 4, 3)!;
        Assert.Equal(4, pool.freeCount);
        var rows = Enumerable.Range(0, 5).Select(_ => pool.AddChild(owner)!).ToArray();
        Assert.Equal(2, pool.freeCount);
        Assert.All(rows, r => Assert.True(r.activeSelf));

        // Its own store lies among them.
        Assert.True(pool.RemoveEx(owner));
        Assert.Equal((7, 1), (pool.freeCount, owner.transform.childCount));
        // The two rows that were never handed out come first and rows[0] third, so returned rows
        // queue up behind the free ones instead of being reused at once.
        pool.Pop();
        pool.Pop();
        Assert.Same(rows[0], pool.Pop());
    }

    [Fact]
    public void A_list_of_rows_from_a_pool_finds_and_loses_them()
    {
        var view = OnScreen(
            "List",
            go =>
            {
                go.AddComponent<RectTransform>().size = new(200, 200);
                var content = GameObject.Unborn("Content").AddComponent<RectTransform>();
                content.SetParent(go.transform, false);
                var scroll = go.AddComponent<ScrollRect>();
                (scroll.content, scroll.viewport) = (content, go.rectTransform);
                go.AddComponent<UnitScrollRectUI>().scrollRect = scroll;
            }
        );
        var list = view.GetComponent<UnitScrollRectUI>()!;
        // Without an itemObject there is nothing to copy: AddItem gives null and reports an error,
        // which is taken here.
        Assert.Null(list.AddItem());
        Assert.NotEmpty(TakeErrors());
        list.itemObject = Template();
        var rows = Enumerable.Range(0, 12).Select(_ => list.AddItem()!).ToArray();
        // Of 12 rows only two go: index 3 and rows[5]. Index 99 and the second removal of rows[5]
        // change nothing. The rows behind a gap move up, so rows[4] is then found at index 3.
        list.RemoveItem(3);
        list.RemoveItem(99);
        list.RemoveItem(rows[5].transform);
        list.RemoveItem(rows[5].transform);
        Assert.Equal(10, list.count);
        Assert.Same(rows[4], list.FindItem(3));
        // A child that the list didn't make is cleared by RemoveAll as well, hence the childCount
        // of 0.
        new GameObject("Stranger", list.content!);
        list.RemoveAll();
        Assert.Equal((0, 0), (list.count, list.content!.childCount));
    }

    /// <summary>
    /// The view is 200 high, so content of 600 can scroll by 400. At 0 there is more only after, at
    /// 200 on both sides, at 400 only before. Content of 100 fits whole and shows no arrow, even
    /// when the scroll goes round.
    /// </summary>
    [Theory]
    [InlineData(false, 600, 0, false, true)]
    [InlineData(false, 600, 200, true, true)]
    [InlineData(false, 600, 400, true, false)]
    [InlineData(true, 600, 0, false, true)]
    [InlineData(true, 600, 400, true, false)]
    [InlineData(true, 100, 0, false, false)]
    public void Arrows_show_on_which_side_there_is_more(bool goesRound, float length, float scrolled, bool before, bool after)
    {
        var arrows = OnScreen(
                "List",
                go =>
                {
                    go.AddComponent<RectTransform>().size = new(200, 200);
                    var content = GameObject.Unborn("Content").AddComponent<RectTransform>();
                    content.SetParent(go.transform, false);
                    // Anchored and pivoted at the top left, the content shows its start at
                    // position 0, and a positive y is the distance scrolled.
                    content.anchorMin = content.anchorMax = content.pivot = new(0, 1);
                    content.size = new(200, length);
                    GameObject.Unborn("Row").AddComponent<RectTransform>().SetParent(content, false);
                    var scroll = go.AddComponent<ScrollRect>();
                    (scroll.content, scroll.viewport) = (content, go.rectTransform);
                    var arrows = go.AddComponent<UnitScrollArrowUI>();
                    (arrows.targetScroll, arrows.isInfiniteScroll) = (scroll, goesRound);
                }
            )
            .GetComponent<UnitScrollArrowUI>()!;
        (arrows.moreMinObject, arrows.moreMaxObject) = (new("Before"), new("After"));
        arrows.targetScroll!.content!.anchoredPosition = new(0, scrolled);
        Frames(2);
        Assert.Equal((before, after), (arrows.moreMinObject.activeSelf, arrows.moreMaxObject.activeSelf));
        // A drag takes both arrows away, whatever the position had shown before.
        arrows.OnDrag();
        Frames(2);
        Assert.Equal((false, false), (arrows.moreMinObject.activeSelf, arrows.moreMaxObject.activeSelf));
    }

    [Fact]
    public void Only_a_text_that_is_too_long_flows()
    {
        var strip = OnScreen(
                "Strip",
                go =>
                {
                    var mask = go.AddComponent<RectTransform>();
                    mask.size = new(200, 30);
                    var text = GameObject.Unborn("Text").AddComponent<Text>();
                    text.gameObject.AddComponent<RectTransform>();
                    text.transform.SetParent(go.transform, false);
                    var flow = go.AddComponent<UIFlowScroll>();
                    (flow.maskTR, flow.text_Message) = (mask, text);
                }
            )
            .GetComponent<UIFlowScroll>()!;
        var text = strip.text_Message.transform;
        strip.SetMessage("Short");
        // The resting place of a short text, kept for comparison here and again at the end.
        float at = text.position.X;
        Frames(50);
        Assert.Equal(at, text.position.X);

        strip.SetMessage(new string('w', 60));
        // The mask is 200 wide, so 100 right of its middle is the edge where a long text starts.
        Assert.Equal(strip.maskTR.position.X + 100, text.position.X, 1);
        // A full round of the long text takes a while, so the waits below get more time.
        user.timeoutSeconds = 60;
        user.Until("it has flowed out", () => text.position.X < strip.maskTR.position.X - 100);
        user.Until("it comes in again", () => text.position.X > strip.maskTR.position.X + 90);

        // A short text that comes while the long one waits for its next turn stays in the middle.
        user.Until("it is gone", () => strip.text_Message.rectTransform.anchoredPosition.X < -strip.text_Message.preferredWidth);
        // The switch falls into the pause between two rounds. A turn still pending from the long
        // text would push the short one off its place within the 100 frames.
        Frames(5);
        strip.SetMessage("Short");
        Frames(100);
        Assert.Equal(at, text.position.X);
    }
}
