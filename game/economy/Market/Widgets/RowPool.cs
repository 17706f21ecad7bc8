namespace Market;

/// <summary>The pooled rows of a list that scrolls.</summary>
/// <param name="owner">Keeps the rows that are not in use.</param>
public sealed class RowPool<T>(GameObject owner, GameObject? template, ScrollRect scroll)
    where T : Component
{
    const int rowsAtOnce = 5;

    readonly GameObjectPool pool = GameObjectPool.MakeComponent(owner, template, rowsAtOnce, rowsAtOnce)!;

    GameObject goRoot => scroll.content!.gameObject;

    /// <summary>A row below the others.</summary>
    public T Add() => pool.AddChild<T>(goRoot)!;

    /// <summary>Takes all rows back and scrolls to the top.</summary>
    public void ClearPool()
    {
        pool.Remove(goRoot);
        scroll.verticalNormalizedPosition = 1;
    }
}
