/*
 * Turns a row's index into a normalized scroll position, goes there at once or over
 * scrollDuration, and looks up rows by index or by a test. Both ways of scrolling call
 * GetScrollNormalizedPosition first and test Direction after it, since it reads Scroll, whose
 * getter sets Direction. Refilling the rows is left to the list's scroll listener. Lookups see
 * just the rows in childItems, so data far out of view isn't found.
 */
using System.Collections;

public partial class RecyclingListView
{
    /// <summary>1 is the top.</summary>
    public float VerticalNormalizedPosition
    {
        get => Scroll.verticalNormalizedPosition;
        set => Scroll.verticalNormalizedPosition = value;
    }

    /// <summary>0 is the left end.</summary>
    float HorizontalNormalizedPosition
    {
        get => Scroll.horizontalNormalizedPosition;
        set => Scroll.horizontalNormalizedPosition = value;
    }

    float NormalizedPosition
    {
        // Disable falls to the horizontal side here, so callers test Direction before they use
        // this.
        get => Direction == ScrollDirection.Vertical ? VerticalNormalizedPosition : HorizontalNormalizedPosition;
        set
        {
            if (Direction == ScrollDirection.Vertical)
                VerticalNormalizedPosition = value;
            else
                HorizontalNormalizedPosition = value;
        }
    }

    public virtual void ScrollToIndex(int index)
    {
        float to = GetScrollNormalizedPosition(index);
        if (Direction != ScrollDirection.Disable)
            NormalizedPosition = to;
    }

    /// <summary>Where a row stands in the middle of the view, as far as the list's ends allow.</summary>
    public float GetScrollNormalizedPosition(int index)
    {
        float viewport = ViewportSize(),
            length = Along(Scroll.content);
        if (Direction == ScrollDirection.Disable)
            return -1;
        // Centres the row, then keeps the view inside the content. With an interval of 100, a
        // content of 1400 and a view of 400, index 6 gives 650 - 200 = 450 of 1000: 0.45, or 0.55
        // where the end is 0.
        float offset = Math.Max(0, (index + 0.5f) * GetInterval() - viewport * 0.5f);
        if (viewport + offset > length)
            offset = Math.Max(0, length - viewport);
        float scrollable = length - viewport;
        bool endIsOne = (Direction == ScrollDirection.Vertical) == InvertDirection;
        // Keeps 0 / 0 from giving NaN. A content shorter than the view goes on with offset 0.
        if (scrollable == 0)
            return 0;
        float way = offset / scrollable;
        return Math.Clamp(endIsOne ? way : 1 - way, 0, 1);
    }

    IEnumerator PlayTween(float from, float to)
    {
        if (from == to)
            yield break;
        for (float elapsed = 0; elapsed < scrollDuration; )
        {
            if (Direction == ScrollDirection.Disable)
                yield break;
            NormalizedPosition = from + (to - from) * Ease.InOut(elapsed / scrollDuration);
            elapsed += Clock.delta;
            yield return Wait.EndOfFrame;
        }
        // The loop's last step is short of scrollDuration, so the exact target is set here.
        if (Direction != ScrollDirection.Disable)
            NormalizedPosition = to;
    }

    /// <summary>The row that shows, or last showed, a data row.</summary>
    public T? Find<T>(int idx)
        where T : RecyclingListViewItem
    {
        foreach (var row in childItems ?? [])
            if (row.CurrentIndex == idx)
                return row as T;
        return null;
    }

    public T? Find<T>(Predicate<T> match)
        where T : RecyclingListViewItem
    {
        // The cast throws on a row of another type, where the search by index gives null. Hidden
        // rows are tested too.
        foreach (var row in childItems ?? [])
            if (match((T)row))
                return (T)row;
        return null;
    }

    /// <summary>Null when none matches.</summary>
    public List<T>? FindAll<T>(Predicate<T> match)
        where T : RecyclingListViewItem
    {
        List<T>? found = null;
        foreach (var row in childItems ?? [])
            if (match((T)row))
                (found ??= []).Add((T)row);
        return found;
    }

    // Nothing in the game uses this.
    public void ScrollToIndexWithTween(int idx)
    {
        float to = GetScrollNormalizedPosition(idx);
        if (Direction != ScrollDirection.Disable)
            StartRoutine(PlayTween(NormalizedPosition, to));
    }
}
