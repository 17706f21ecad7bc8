namespace Market;

/// <summary>The controls of one criterion of the detailed search.</summary>
public abstract class DetailBaseUI
{
    public GameObject root = null!;

    public abstract void Init();

    /// <summary>Its tab has been opened.</summary>
    public virtual void Apply(Search.FilterData filter) { }
}

/// <summary>A criterion whose values are ticked in a list. Nothing ticked means everything.</summary>
public abstract class DetailListUI : DetailBaseUI
{
    protected const string rowFolder = "UIs/Market/ListItemUIs";

    public GameObject root_Item = null!;
    public ScrollRect scroll = null!;
    public Action<List<int>>? onSetFilter;

    readonly List<DetailSearchListItemUI> lstItem = [];

    public List<int> lstFilterVal { get; } = [];

    /// <summary>The values that together stand for every card.</summary>
    protected abstract int[] everything { get; }

    public override void Apply(Search.FilterData filter)
    {
        scroll.verticalNormalizedPosition = 1;
        Refresh();
    }

    protected void AddRow(string layout, DetailSearchPopupUI.Type type, int value, Action<int> onSelect)
    {
        if (UIBase.MakeUI<DetailSearchListItemUI>(root_Item, new UIResc(rowFolder, layout)) is not { } row)
            return;
        row.Apply(type, value);
        row.onSelect = onSelect;
        lstItem.Add(row);
    }

    /// <summary>
    /// Ticks or unticks a value of a group. The group's own value replaces its members, and so do all members together. It stays when it
    /// is all that is ticked. While everything is, the first choice stands alone.
    /// </summary>
    protected void Toggle(int value, int group, List<int> members)
    {
        if (lstFilterVal.Count == everything.Length && everything.All(lstFilterVal.Contains))
            lstFilterVal.Clear();
        bool staysTicked = value == group && lstFilterVal.SequenceEqual([group]);
        if (!staysTicked && !lstFilterVal.Remove(value))
        {
            lstFilterVal.Remove(group);
            lstFilterVal.Add(value);
            if (value == group || members.TrueForAll(lstFilterVal.Contains))
            {
                lstFilterVal.RemoveAll(ticked => ticked == group || members.Contains(ticked));
                lstFilterVal.Add(group);
            }
        }
        Refresh();
    }

    void Refresh()
    {
        if (lstFilterVal.Count == 0)
            lstFilterVal.AddRange(everything);
        lstItem.ForEach(row => row.SetSelect(lstFilterVal.Contains(row.filterValue)));
        onSetFilter?.Invoke(lstFilterVal);
    }
}
