/*
 * Holds the market's frame: page tabs, a name bar, the date of the standard prices and the lookup
 * of page and popup prefabs. Init sets up the tabs and the bar. A name chosen in the bar is
 * searched at once and opens the purchase page through onChange, while the button for the detailed
 * search only calls onClickSearch.
 */
namespace Market;

/// <summary>The market's tabs and name bar, and the slots of its pages and popups.</summary>
public sealed class MarketSceneUI : ScenePanelManager<SceneType, PopupType>
{
    const int standardDateText = 5000006,
        popularText = 5000001,
        buyText = 5000002,
        sellText = 5000003,
        wishListText = 5000004;

    /// <summary>The overall range of a search by name.</summary>
    const int nameMinOVR = 40,
        nameMaxOVR = 150;

    public SearchBarUI searchBarUI = null!;
    public Text label_StandardDate = null!;
    public Action? onClickSearch;

    /// <summary>
    /// Popup numbers continue after the four pages, so the popups' Max of 13 covers both.
    /// </summary>
    protected override int slots => (int)PopupType.Max;

    /// <summary>
    /// The prefab's name is built from the enum member, as in PurchaseSceneUI, so renaming one
    /// means renaming the other.
    /// </summary>
    public override UIResc GetResc(SceneType type) => type < SceneType.Max ? new("UIs/Market/SubSceneUIs", $"{type}UI") : default;

    public override UIResc GetResc(PopupType type) => type < PopupType.Max ? new("UIs/Market/PopupUIs", $"{type}PopupUI") : default;

    public override void Init()
    {
        base.Init();
        InitTabUIs(
            (SceneType.PopularPlayerScene, popularText),
            (SceneType.PurchaseScene, buyText),
            (SceneType.SellScene, sellText),
            (SceneType.WishListScene, wishListText)
        );
        leftTabUIs?.SetNotiIconUI((int)SceneType.SellScene, GameNotiType.Trade_Sell);
        searchBarUI.onSelectName = OnClickName;
        searchBarUI.Init();
    }

    public void AdjustStandardDate()
    {
        var date = MarketManager.Inst.GetStandardDateTime();
        UIUtil.SetText(label_StandardDate, standardDateText, date.Year, $"{date.Month:D2}", $"{date.Day:D2}");
    }

    public void OnClickDetailSearch() => onClickSearch?.Invoke();

    void OnClickName(string name)
    {
        // A filter of its own leaves the choices in the detailed search popup untouched.
        var filter = new Search.FilterData();
        filter.SetOVR(nameMinOVR, nameMaxOVR);
        filter.SetPlayerName(name);
        MarketManager.Inst.search.SearchPlayer(filter);
        searchBarUI.Close();
        // Has to be set before onChange, because the scene's handler reads it at that moment to
        // open the page on the result.
        MarketManager.Inst._isSearchType = true;
        onChange?.Invoke(SceneType.PurchaseScene);
    }

    public override bool Shuts()
    {
        AppSound.PlayUISound(UIEffectSound.Cancel);
        return base.Shuts();
    }
}
