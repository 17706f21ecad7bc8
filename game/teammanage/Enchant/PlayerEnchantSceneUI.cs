/*
 * Shows one of two views, by whether a card is given: the cards to upgrade or the materials for
 * the chosen one. Init prepares both, and Apply sets the page to which RefreshList and ResetSort
 * then send their work. In the target view the tabs and the filter only report through
 * onChangeList; the new state shows when the owner calls Apply again.
 */
namespace TeamManage;

/// <summary>Two views: the cards that can be upgraded, and the materials for the chosen one.</summary>
public sealed class PlayerEnchantSceneUI : UIBase
{
    enum PageType
    {
        TargetPage,
        MaterialPage,
        Max,
    }

    public EnchantTargetUI enchantTargetUI = null!;
    public EnchantMaterialUI enchantMaterialUI = null!;
    /// <summary>
    /// Max means that no page was applied yet; shownList then falls back to the target list.
    /// </summary>
    PageType page = PageType.Max;

    SortedListUI shownList => page == PageType.MaterialPage ? enchantMaterialUI : enchantTargetUI.targetPlayerUI;

    public override void Init()
    {
        enchantTargetUI.Init();
        enchantMaterialUI.Init();
    }

    /// <summary>
    /// The type matters only without a card, as the material view has no roster and reserve tabs.
    /// </summary>
    public void Apply(PlayerBase? card, PlayerType type)
    {
        page = card == null ? PageType.TargetPage : PageType.MaterialPage;
        enchantTargetUI.SetActive(page == PageType.TargetPage);
        enchantMaterialUI.SetActive(page == PageType.MaterialPage);
        if (card == null)
            enchantTargetUI.targetPlayerUI.Apply(type);
        else
            enchantMaterialUI.Apply(card);
    }

    public void RefreshList(List<PlayerBase> cards, bool isRefresh) => shownList.list.SetPlayerData(cards, isRefresh);

    public void ResetSort(Sort sort) => shownList.ResetSort(sort);
}

public sealed class EnchantTargetUI : UIBase
{
    const int chooseCardToUpgradeText = 1910033,
        upgradeCostsText = 1910034;

    public Text label_NonDesc = null!,
        label_NonDesc2 = null!;
    public EnchantTargetPlayerUI targetPlayerUI = null!;

    public override void Init()
    {
        targetPlayerUI.Init();
        Controls.SetTexts((label_NonDesc, chooseCardToUpgradeText), (label_NonDesc2, upgradeCostsText));
    }
}

/// <summary>The cards that can be upgraded, on the roster or in reserve.</summary>
public sealed class EnchantTargetPlayerUI : SortedListUI
{
    const int noCardHereCanBeUpgradedText = 1910035,
        rosterText = 1910036,
        reserveText = 1910037;

    public Image sprite_Lineup = null!,
        sprite_Inven = null!;
    public Text label_Lineup = null!,
        label_Inven = null!;
    public GameObject goAllCheck = null!;
    public Action<PlayerType>? onChangeList;
    /// <summary>
    /// Max until the first Apply, and so equal to neither tab.
    /// </summary>
    PlayerType selectType = PlayerType.Max;

    public override void Init()
    {
        base.Init();
        Controls.SetTexts((label_Lineup, rosterText), (label_Inven, reserveText), (list.label_Empty, noCardHereCanBeUpgradedText));
    }

    public void Apply(PlayerType type)
    {
        selectType = type;
        SetBtnCheckImg(type);
        // Read on each Apply, so the check mark follows OnClickAll only through the owner's
        // answer.
        goAllCheck.SetActive(PlayerEnchantScene.isAll);
    }

    void SetBtnCheckImg(PlayerType type)
    {
        Controls.SetTab(label_Lineup, sprite_Lineup, type == PlayerType.Lineup);
        Controls.SetTab(label_Inven, sprite_Inven, type == PlayerType.Inven);
    }

    public void OnChangeLineupList() => ChangeList(PlayerType.Lineup);

    public void OnChangeInvenList() => ChangeList(PlayerType.Inven);

    void ChangeList(PlayerType type)
    {
        Sounds.Ok();
        // A click on the open tab only makes the sound. The field selectType is left to Apply,
        // which keeps it in step with the list shown.
        if (type != selectType)
            onChangeList?.Invoke(type);
    }

    public void OnClickAll()
    {
        Sounds.Ok();
        // Saved before the report, because the owner reads it while building the new list.
        PlayerEnchantScene.isAll = !PlayerEnchantScene.isAll;
        // Goes around ChangeList, which would ignore the unchanged tab.
        onChangeList?.Invoke(selectType);
    }
}
