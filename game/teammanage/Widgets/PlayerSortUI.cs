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
    public Action? onSort;
    public Sort SelectType { get; private set; }
    public bool isAscending { get; private set; }

    public override void Init() =>
        dropDown.Setting(
            index => OnClickSort((Sort)index, false),
            [.. Enumerable.Range(1910025, (int)Sort.Customize).Select(static id => GetString(id))],
            0
        );

    public void OnReverse() => OnClickSort(SelectType, !isAscending);

    public void OnClickSort(Sort type, bool ascending)
    {
        (SelectType, isAscending) = (type, ascending);
        sprite_Direction.transform.localScale = new(1, ascending ? -1 : 1, 1);
        onSort?.Invoke();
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
