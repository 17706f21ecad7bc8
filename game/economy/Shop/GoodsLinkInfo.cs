namespace Shop;

/// <summary>The tab that the shop opens next.</summary>
public sealed class GoodsLinkInfo
{
    public CategoryType category { get; private set; }

    public void SetLinkInfo(CategoryType category) => this.category = category;

    public void Reset() => category = CategoryType.None;
}
