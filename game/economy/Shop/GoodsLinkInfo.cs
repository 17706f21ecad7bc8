namespace Shop;

/// <summary>The tab that the shop opens next.</summary>
public sealed class GoodsLinkInfo
{
    /// <summary>The tab that the user left on each page: he finds it again when he comes back.</summary>
    readonly Dictionary<ControllerType, CategoryType> left = [];

    public CategoryType category { get; private set; }

    public void SetLinkInfo(CategoryType category) => this.category = category;

    public void Leave(ControllerType page, CategoryType category) => left[page] = category;

    public CategoryType Left(ControllerType page) => left.GetValueOrDefault(page);

    public void Reset() => category = CategoryType.None;
}
