/*
 * Shows one filter switch: its name, its check mark and its click. The switch holds no on/off
 * state; a click reports filterType to the owner, which works out the new mask and calls Refresh
 * with the result.
 */
namespace Inven;

/// <summary>The switch of one group of items.</summary>
public sealed class ItemInvenFilterUI : Component
{
    const int packsText = 3120001,
        packagesText = 3120002,
        bagsText = 3120003,
        otherText = 3120004;

    public Text filterNameText = null!;
    public GameObject goCheck = null!;
    public ItemFilterType filterType = ItemFilterType.Max;
    public Action<ItemFilterType>? onFilterClick;

    public void Apply() => UIUtil.SetText(filterNameText, GetFilterNameID());

    public void Refresh(bool isOn) => UIUtil.SetActive(goCheck, isOn);

    public void OnFilterClick() => onFilterClick?.Invoke(filterType);

    int GetFilterNameID()
    {
        int id = filterType switch
        {
            ItemFilterType.Draft => packsText,
            ItemFilterType.Package => packagesText,
            ItemFilterType.RandomBox => bagsText,
            ItemFilterType.Item => otherText,
            _ => 0,
        };
        // A filterType left at Max, the field's default, ends up here. The error is logged and 0
        // is still returned as the text ID.
        if (id == 0)
            Log.Error("Fail Setting Filter Name ID !!");
        return id;
    }
}
