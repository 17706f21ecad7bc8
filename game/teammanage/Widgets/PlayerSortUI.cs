using static Manage.Utility;

namespace TeamManage;

/// <summary>The order of a card list: a key, and a button that turns it round. Another key begins descending.</summary>
public sealed class PlayerSortUI : UIBase
{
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

    public Tarq.UI.UIDropdown dropDown = null!;
    public Image sprite_Direction = null!;

    /// <summary>Adds the upgrade level to the keys.</summary>
    public bool offersEnchant;
    public Action<Sort, bool>? onSort;

    readonly List<Sort> keys = [Sort.Overall, Sort.PlayerName, Sort.Team, Sort.Position, Sort.Grade];

    public Sort SelectType { get; private set; }
    public bool isAscending { get; private set; }

    public override void Init()
    {
        if (offersEnchant && !keys.Contains(Sort.Enchant))
            keys.Add(Sort.Enchant);
        dropDown.Setting(OnChoose, keys.ConvertAll(static key => GetString(GetStringID(key))), 0);
    }

    static int GetStringID(Sort type) => type == Sort.Enchant ? 1911029 : 1910025 + (int)type;

    /// <summary>Shows an order without reporting it.</summary>
    public void Apply(Sort selectType, bool isAscending)
    {
        (SelectType, this.isAscending) = (selectType, isAscending);
        sprite_Direction.transform.localScale = new(1, isAscending ? -1 : 1, 1);
        dropDown.value = keys.IndexOf(selectType);
    }

    void OnChoose(int index)
    {
        if (keys[index] != SelectType)
            OnClickSort(keys[index], false);
    }

    public void OnReverse() => OnClickSort(SelectType, !isAscending);

    public void OnClickSort(Sort type, bool ascending)
    {
        Apply(type, ascending);
        onSort?.Invoke(type, ascending);
    }

    public List<PlayerBase> Sorted(IEnumerable<PlayerBase> cards) => GetSortPlayers([.. cards], SelectType, isAscending);

    /// <summary>Sorts the list in place.</summary>
    public static List<PlayerBase> GetSortPlayers(List<PlayerBase> cards, Sort type, bool isAscending)
    {
        Comparison<PlayerBase> compare = type switch
        {
            Sort.PlayerName => MultiCompareByName_Ascend,
            Sort.Team => MultiCompareByTeam_Ascend,
            Sort.Position => MultiCompareByPosition_Ascend,
            Sort.Grade => MultiCompareByGrade_Ascend,
            Sort.Enchant => MultiCompareByEnchant_Ascend,
            _ => MultiCompareByOverall_Ascend,
        };
        cards.Sort(compare);
        if (!isAscending)
            cards.Reverse();
        return cards;
    }
}
