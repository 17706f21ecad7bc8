namespace Tarq.Mechanism;

/// <summary>A timeline: records in order, and a cursor that tells how far it has been played.</summary>
public sealed class RunnerList<T> : List<T>
    where T : class
{
    public int currIdx;

    public int LastIdx => Count - 1;
    public T? LastItem => At(LastIdx);
    public T? CurrentItem => At(currIdx);
    public T? PrevItem => At(currIdx - 1);

    /// <summary>Always null while the cursor is on the first record.</summary>
    public T? NextItem => currIdx == 0 ? null : At(currIdx + 1);

    /// <summary>Drops the records from an index on; a negative index means all behind the cursor.</summary>
    public void RemoveReserveItem(int nextIndex = -1)
    {
        if (nextIndex < 0)
            nextIndex = currIdx + 1;
        if (nextIndex < Count)
            RemoveRange(nextIndex, Count - nextIndex);
    }

    public void Reset()
    {
        currIdx = 0;
        Clear();
    }

    T? At(int index) => index >= 0 && index < Count ? this[index] : null;
}
