/*
 * Collects the entries of three rankings and puts them in order. The shared base class keeps the
 * list and does the sorting, while each subclass brings its own Data type and compares by the one
 * value in it. Add only appends, so SortAll has to run after the last entry was added.
 */
namespace Market;

/// <summary>The three rankings of the market.</summary>
public sealed class BestListContainer
{
    public BestPriceList bestPriceList { get; } = new();
    public BestIncreaseList bestIncreaseList { get; } = new();
    public BestWishList bestWishList { get; } = new();

    public void SortAll()
    {
        bestPriceList.SortList();
        bestIncreaseList.SortList();
        bestWishList.SortList();
    }
}

/// <summary>A ranking, with the largest value first.</summary>
public abstract class DefaultPopularList
{
    public List<DefaultInfo> lstData { get; } = [];

    public void Add(DefaultInfo info) => lstData.Add(info);

    /// <summary>
    /// Sorts in place. List.Sort is not stable, so entries with equal values may change places.
    /// </summary>
    public void SortList() => lstData.Sort(CompareElement);

    protected abstract int CompareElement(DefaultInfo left, DefaultInfo right);
}

public sealed class BestPriceList : DefaultPopularList
{
    public sealed class Data(long price) : DefaultInfo
    {
        public long bestPrice => price;
    }

    /// <summary>
    /// Comparing right with left turns the order round, so 300 comes before 200. The casts require
    /// that the entries are of this class's own Data, although Add accepts any DefaultInfo.
    /// </summary>
    protected override int CompareElement(DefaultInfo left, DefaultInfo right) => ((Data)right).bestPrice.CompareTo(((Data)left).bestPrice);
}

public sealed class BestIncreaseList : DefaultPopularList
{
    public sealed class Data(float scale) : DefaultInfo
    {
        /// <summary>In percent.</summary>
        public float increaseScale => scale;
    }

    /// <summary>
    /// CompareTo ranks NaN below all numbers, so such an entry would come last.
    /// </summary>
    protected override int CompareElement(DefaultInfo left, DefaultInfo right) =>
        ((Data)right).increaseScale.CompareTo(((Data)left).increaseScale);
}

public sealed class BestWishList : DefaultPopularList
{
    public sealed class Data(int count) : DefaultInfo
    {
        public int wishCount => count;
    }

    protected override int CompareElement(DefaultInfo left, DefaultInfo right) => ((Data)right).wishCount.CompareTo(((Data)left).wishCount);
}
