/*
 * Spreads one set of rankings over three list panels. Apply gives each panel its own ranking,
 * while Init, SetAction and Exit treat all three alike.
 */
namespace Market;

/// <summary>The three rankings side by side.</summary>
public sealed class PopularPlayerSceneUI : UIBase
{
    public PopularPlayerListUI bestPriceUI = null!,
        bestIncreaseUI = null!,
        bestWishUI = null!;

    /// <summary>
    /// Built from the fields at each access, so it needs no upkeep when a panel is assigned.
    /// </summary>
    List<PopularPlayerListUI> lists => [bestPriceUI, bestIncreaseUI, bestWishUI];

    public override void Init() => lists.ForEach(static list => list.Init());

    public void Apply(BestListContainer container)
    {
        bestPriceUI.Apply(container.bestPriceList);
        bestIncreaseUI.Apply(container.bestIncreaseList);
        bestWishUI.Apply(container.bestWishList);
    }

    public void SetAction(Action<int> onSearch) => lists.ForEach(list => list.onPopularPlayerToPurchaseSearch = onSearch);

    public void Exit() => lists.ForEach(static list => list.Clear());
}
