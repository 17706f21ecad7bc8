public partial class LoopScrollRect
{
    /// <summary>Where content ends and view ends lie: both sides of one axis, in coordinates that grow towards the end.</summary>
    readonly record struct Edges(float view, float content);

    // The end is right, or below; the start left, or above.
    Edges End => isHorizontal ? new(viewBounds.xMax, contentBounds.xMax) : new(-viewBounds.y, -contentBounds.y);
    Edges Start => isHorizontal ? new(-viewBounds.x, -contentBounds.x) : new(viewBounds.yMax, contentBounds.yMax);

    /// <summary>Moves items until the view is filled; true when any was moved.</summary>
    public bool UpdateItem()
    {
        if (content == null)
            return false;
        UpdateBounds();
        if (isHorizontal == isVertical)
            return false;
        // The horizontal pass keeps a tenth of an item as a margin.
        float margin = isHorizontal ? 0.1f : 0;
        var (end, start) = (End, Start);
        bool moved = Gap(end) && Fill(NewItemAtEnd, end, margin);
        moved |= Gap(start) && Fill(NewItemAtStart, start, margin);
        return moved && Settle();
    }

    static bool Gap(Edges e) => MathF.Round(e.view) > MathF.Round(e.content);

    static bool Fill(Func<float> move, Edges e, float margin)
    {
        float first = move(),
            last = first,
            total = first;
        while (first > 0 && last > 0 && e.view - margin * first > e.content + total)
            total += last = move();
        return total > 0;
    }

    bool Settle()
    {
        content!.GetComponent<LayoutGroup>()?.RebuildNow();
        return true;
    }

    void Force(Func<float> move, bool toEnd)
    {
        if (content == null)
            return;
        UpdateBounds();
        if (isHorizontal != isVertical && Fill(move, toEnd ? End : Start, isHorizontal ? 0.5f : 0))
            Settle();
    }

    static bool IsNear(Edges e) => MathF.Abs(e.view - e.content) <= 1;

    // Nothing in the game uses these.
    /// <summary>Moves one item on in any case, and then as many as the view needs.</summary>
    public void ForceUpdateNextItem() => Force(NewItemAtEnd, true);

    public void ForceUpdatePrevItem() => Force(NewItemAtStart, false);

    public bool IsLastItem() => isHorizontal != isVertical && IsNear(End);

    public bool IsFirstItem() => isHorizontal != isVertical && IsNear(Start);
}
