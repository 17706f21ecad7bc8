/*
 * Shows the heads of a sortable club list and turns a click into a sort request. The owner calls
 * Apply with the key and direction in force, which hands each head its click handler, caption and
 * marks. A clicked head proposes the opposite direction, OnClickSort settles it, and onSort
 * carries it out. Nothing changes here until the owner calls Apply again.
 */
using Tarq.UI;

namespace Club;

/// <summary>The heads of a club list, which sort it.</summary>
public sealed class ClubSortUI : UIBase
{
    public enum Sort
    {
        None,
        ClubLevel,
        ClubName,
        HeadCount,
        JoinType,
        Max,
    }

    const int beforeFirstKeyText = 6000025;

    public List<ClubSortItemUI> sortItemUIs = [];
    public Action<Sort, bool>? onSort;

    Sort SelectType { get; set; } = Sort.Max;

    /// <summary>
    /// The caption's ID follows the enum's order, so ClubLevel (1) gives 6000026 and JoinType (4)
    /// gives 6000029. None and Max give 0. Reordering the keys would shift the captions.
    /// </summary>
    static int GetStringID(Sort type) => type is > Sort.None and < Sort.Max ? beforeFirstKeyText + (int)type : 0;

    public void Apply(Sort selectType, bool isAscending)
    {
        SelectType = selectType;
        foreach (var item in sortItemUIs)
        {
            item.onSort = OnClickSort;
            item.Apply(item.sortType == selectType, isAscending, GetStringID(item.sortType));
        }
    }

    /// <summary>The selected key turns its direction; another one begins descending.</summary>
    void OnClickSort(Sort type, bool isAscending)
    {
        // The flag arrives already turned by the head. With the selected key descending, true
        // comes in and ascending goes out; another key fails the comparison and goes out as false.
        onSort?.Invoke(type, isAscending && type == SelectType);
        AppSound.PlayUISound(UIEffectSound.Ok);
    }
}

public sealed class ClubSortItemUI : UIBase
{
    public UILabel label_Desc = null!;
    public Image sprite_Select = null!;

    /// <summary>Named after what a click would do: the first shows while the order is descending.</summary>
    public Image sprite_Icon_Ascend = null!,
        sprite_Icon_Descend = null!;
    public ClubSortUI.Sort type = ClubSortUI.Sort.Max;
    public bool changeLabelColor;
    public Action<ClubSortUI.Sort, bool>? onSort;
    bool isAscending;

    public ClubSortUI.Sort sortType => type;

    public void Apply(bool isSelect, bool isAscending, int stringID)
    {
        this.isAscending = isAscending;
        UIUtil.SetText(label_Desc, stringID);
        SetSelect(isSelect);
        UIUtil.SetActive(sprite_Icon_Ascend, isSelect && !isAscending);
        UIUtil.SetActive(sprite_Icon_Descend, isSelect && isAscending);
    }

    void SetSelect(bool isSelect)
    {
        if (changeLabelColor)
            ColorUnitUtility.SetColorUnit(label_Desc, isSelect ? State.Pressed : State.Normal);
        UIUtil.SetActive(sprite_Select, isSelect);
    }

    public void OnClick() => onSort?.Invoke(type, !isAscending);
}
