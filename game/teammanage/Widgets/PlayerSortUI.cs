using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>The order of a card list: a button with the key, which opens the list of keys.</summary>
public sealed class PlayerSortUI : UIBase
{
    const int firstSortText = 1910025,
        upgradeText = 1911029;

    public enum Sort
    {
        Overall,
        PlayerName,
        Team,
        Position,
        Grade,
        Customize,
        Enchant,
        Max,
    }

    public Text label_Select = null!;
    public Image sprite_Direction = null!;
    public GameObject go_Items = null!;
    public List<PlayerSortItemUI> playerItems = [];
    public Action<Sort, bool>? onSort;

    Sort SelectType { get; set; } = Sort.Max;

    public override void Init() => Apply(Sort.Overall, false);

    static int GetStringID(Sort type) =>
        type switch
        {
            <= Sort.Grade => firstSortText + (int)type,
            Sort.Enchant => upgradeText,
            _ => 0,
        };

    /// <summary>Shows an order without reporting it.</summary>
    public void Apply(Sort selectType, bool isAscending)
    {
        SelectType = selectType;
        SetText(label_Select, GetStringID(selectType));
        sprite_Direction.transform.localScale = new(1, isAscending ? -1 : 1, 1);
        foreach (var item in playerItems)
        {
            item.Apply(item.type == selectType, isAscending, GetStringID(item.type));
            item.onSort ??= OnClickSort;
        }
    }

    public void OnToggleItems() => go_Items.SetActive(!go_Items.activeSelf);

    protected override void OnDisabled() => go_Items.SetActive(false);

    /// <summary>Closes the list of keys that is open; false when none is.</summary>
    public static bool HideOpen()
    {
        var open = World.FindAll<PlayerSortUI>().FirstOrDefault(static sort => sort.go_Items.activeSelf);
        open?.OnToggleItems();
        return open != null;
    }

    /// <summary>The current key turns the order round; another one begins descending.</summary>
    void OnClickSort(Sort type, bool isAscending)
    {
        go_Items.SetActive(false);
        Sounds.Ok();
        onSort?.Invoke(type, isAscending && type == SelectType);
    }

    /// <summary>Sorts the list in place.</summary>
    public static List<PlayerBase> GetSortPlayers(List<PlayerBase> cards, Sort type, bool isAscending) =>
        cards.Arrange(
            type switch
            {
                Sort.PlayerName => MultiCompareByName_Ascend,
                Sort.Team => MultiCompareByTeam_Ascend,
                Sort.Position => MultiCompareByPosition_Ascend,
                Sort.Grade => MultiCompareByGrade_Ascend,
                Sort.Enchant => MultiCompareByEnchant_Ascend,
                _ => MultiCompareByOverall_Ascend,
            },
            isAscending
        );
}

/// <summary>One key of the sort control. The chosen one shows the direction.</summary>
public sealed class PlayerSortItemUI : Component
{
    public Text label_Desc = null!;

    /// <summary>Named after what a click would do: the first shows while the order is descending.</summary>
    public Image sprite_Select = null!,
        sprite_Icon_Ascend = null!,
        sprite_Icon_Descend = null!;
    public PlayerSortUI.Sort type = PlayerSortUI.Sort.Max;
    public Action<PlayerSortUI.Sort, bool>? onSort;
    bool isAscending;

    public void Apply(bool isSelect, bool ascending, int stringID)
    {
        isAscending = ascending;
        SetText(label_Desc, stringID);
        Controls.SetTab(label_Desc, sprite_Select, isSelect);
        sprite_Icon_Ascend.Show(isSelect && !ascending);
        sprite_Icon_Descend.Show(isSelect && ascending);
    }

    public void OnClick() => onSort?.Invoke(type, !isAscending);
}
