/*
 * Copies the stored name, count and icon of a reward line into the widgets of one row.
 */
namespace Inven;

/// <summary>One reward line in the popup.</summary>
public sealed class RewardItemUI : UIBase
{
    const int countTID = 3100006;

    public RawImage itemIconTexure = null!;
    public Text itemCountText = null!,
        itemNameText = null!;

    public void Apply(RewardInfo? info)
    {
        // The popup passes null for the empty half of a last row; the old content stays and the
        // caller hides the cell.
        if (info == null)
            return;
        UIUtil.SetText(itemNameText, info.item.name);
        UIUtil.SetText(itemCountText, Manage.Utility.GetStringFormat(countTID, info.item.count.ToString("N0")));
        itemIconTexure.texture = info.item.texture;
        // A row can be used again, so this also turns the image back on.
        itemIconTexure.enabled = info.item.texture != null;
    }
}

/// <summary>A row of the two-column layout.</summary>
public sealed class RewardItemGroupUI : UIBase
{
    public List<RewardItemUI> receiveItemUIs = [];
}
