/*
 * Shows one category tab of the shop, with its name and selected look. Init ties the tab to a
 * category by its row, and SetSelect compares that category with the chosen one. A click only
 * reports the category through onClick; the look changes when SetSelect is called.
 */
namespace Shop;

/// <summary>The tab of one category.</summary>
public sealed class ShopTabUI : RecyclingListViewItem
{
    const int packagesText = 3000001,
        packsText = 3000002,
        itemsText = 3000003,
        mileageText = 3000004,
        goldAndGemsText = 3000005,
        thisMonthText = 3000040,
        seasonPassText = 3000041,
        missionSuppliesText = 3000042;

    public Tarq.UI.UILabel label_Title = null!;
    public GameObject obj_SelectMask = null!;

    public Action<CategoryType>? onClick;

    CategoryType category { get; set; }

    public void Init(int index)
    {
        // Rows count from 0 and categories from 1: row 0 is category 1, row 2 is category 3. The
        // order of CategoryType therefore decides the order of the tabs.
        category = (CategoryType)(index + 1);
        UIUtil.SetText(label_Title, GetTabName(category));
        // Starts the tab unselected, which also resets the look of a list item that is initialised
        // again for another row.
        SetSelect(CategoryType.None);
    }

    static string GetTabName(CategoryType category) =>
        category switch
        {
            CategoryType.Package => Manage.Utility.GetString(packagesText),
            CategoryType.Draft => Manage.Utility.GetString(packsText),
            CategoryType.Item => Manage.Utility.GetString(itemsText),
            CategoryType.Mileage => Manage.Utility.GetString(mileageText),
            CategoryType.Money => Manage.Utility.GetString(goldAndGemsText),
            CategoryType.MonthlyPrice => Manage.Utility.GetString(thisMonthText),
            CategoryType.PVPPassTicket => Manage.Utility.GetString(seasonPassText),
            CategoryType.MonthlyMission => Manage.Utility.GetString(missionSuppliesText),
            _ => "",
        };

    /// <summary>
    /// Can be called on every tab with the same value: the one that matches lights up and the
    /// others go dark.
    /// </summary>
    public void SetSelect(CategoryType selected)
    {
        bool isSelected = selected == category;
        UIUtil.UpdateState(label_Title, isSelected ? Tarq.UI.State.Pressed : Tarq.UI.State.Normal);
        UIUtil.SetActive(obj_SelectMask, isSelected);
    }

    public void OnClick()
    {
        AppSound.PlayUISound(UIEffectSound.TabSelect);
        onClick?.Invoke(category);
    }
}
