/*
 * Lays out the achievements as a tree in three columns, large, middle and small, with totals and a
 * detail panel. Apply starts from the first achievement; SetItems fills a column and then calls
 * itself for the next one to the right. Selecting a large or middle row rebuilds the columns to
 * its right, and selecting a small row opens the details. The columns, the rows and the detail
 * panel share the same units, so after a claim Refresh only needs to recount and redraw.
 */
namespace Mission;

/// <summary>The tree of achievements in three columns, their totals, and the levels of the chosen one.</summary>
public sealed class AchievementSceneUI : UIBase
{
    /// <summary>One level of the tree.</summary>
    public sealed class Column
    {
        public ScrollRect scroll = null!;
        public GameObject goPrefab = null!;
        public GameObjectPool? goPool;
        public readonly List<AchievementItemUI> rows = [];

        public GameObject goRoot => scroll.content!.gameObject;

        public void Clear()
        {
            // The row objects go back to the pool and the list is emptied along with them, so that
            // Refresh and OnSelect don't touch rows no longer in the column.
            goPool?.Remove(goRoot);
            rows.Clear();
        }
    }

    const int totalText = 3130009,
        readyText = 3130010;
    const int poolSize = 8;

    /// <summary>By <see cref="Group"/>.</summary>
    public List<Column> columns = [];
    public AchievementDetailUI detailUI = null!;
    public Text label_totalCount = null!,
        label_notiCount = null!;
    public Slider bar_total = null!;
    public Action<int, int>? onReward;

    public Achievement? achievement { get; private set; }
    List<Achievement.Unit> units => achievement?.list ?? [];

    public override void Init()
    {
        base.Init();
        detailUI.onReward = OnReward;
        detailUI.Init();
        // A pool that exists is kept, so a repeated Init doesn't make a second one.
        foreach (var column in columns)
            column.goPool ??= GameObjectPool.MakeComponent(gameObject, column.goPrefab, poolSize, poolSize);
    }

    public void Apply(Achievement? achievement)
    {
        this.achievement = achievement;
        if (achievement == null)
            return;
        if (achievement.list is [var first, ..])
            SetItems(Group.Large, first);
        else
        {
            columns.ForEach(static column => column.Clear());
            detailUI.OnHide();
        }
        SetProgress();
    }

    /// <summary>After a reward.</summary>
    public void Refresh()
    {
        // The recount comes first, because SetProgress shows the stored counts and doesn't work
        // them out.
        achievement?.Refresh();
        foreach (var row in columns.SelectMany(static column => column.rows))
            row.Refresh();
        SetProgress();
        detailUI.Refresh();
        // Refreshing the details has moved them to the next level. They stay open only if that one
        // can be claimed at once.
        if (detailUI.IsAllComplete())
            detailUI.OnHide();
    }

    /// <summary>Fills a column, and those to its right, with the branch of the selected achievement.</summary>
    void SetItems(Group group, Achievement.Unit selected)
    {
        var column = columns[(int)group];
        column.Clear();
        TryGetUnitsByGroup(group, selected.data, out var list);
        foreach (var unit in list)
        {
            if (column.goPool?.AddChild<AchievementItemUI>(column.goRoot) is not { } row)
                continue;
            // Both callbacks are set before Apply, which already asks for the state of a large or
            // middle row.
            row.onGetStateUI = GetStateUI;
            row.onClick = OnSelect;
            row.Apply(unit, group);
            row.OnSelect(selected);
            column.rows.Add(row);
        }
        column.scroll.verticalNormalizedPosition = 1;
        // The same unit is selected all the way down. Being the first of its large group, it is
        // also the first of its middle and small ones, so each column marks or holds it.
        if (group != Group.Small)
            SetItems(group + 1, selected);
        detailUI.OnHide();
    }

    void SetProgress()
    {
        if (achievement == null)
            return;
        // An empty list has a total of 0, and dividing by it would give NaN. With 7 of 40 claimed
        // the share is 0.175, shown as 17 percent because the cast cuts the fraction.
        float share = achievement.totalCount == 0 ? 0 : (float)achievement.completeCount / achievement.totalCount;
        UIUtil.SetText(label_totalCount, totalText, achievement.completeCount, achievement.totalCount, (int)(share * 100));
        UIUtil.SetText(label_notiCount, readyText, achievement.notiCount);
        UIUtil.SetSlider(bar_total, share);
    }

    /// <summary>The rows of a column under the selection's branch: the first achievement of each value.</summary>
    bool TryGetUnitsByGroup(Group group, MissionAchievementData selection, out List<Achievement.Unit> list)
    {
        list = [];
        // The group's number is also how many leading values must match. Take the groups 1-1-1,
        // 1-1-2, 1-2-1 and 2-1-1 with the first selected: the large column gets 2 rows (1 and 2),
        // the middle one 2 (1-1 and 1-2) and the small one 2 (1-1-1 and 1-1-2).
        foreach (var unit in units)
            if (SharesGroups(unit, selection, (int)group) && !Contains(group, unit.GetGroup(group), list))
                list.Add(unit);
        return true;
    }

    static bool Contains(Group group, int value, List<Achievement.Unit> list) => list.Exists(unit => unit.GetGroup(group) == value);

    static bool SharesGroups(Achievement.Unit unit, MissionAchievementData other, int depth) =>
        unit.data.groups.AsSpan(0, depth).SequenceEqual(other.groups.AsSpan(0, depth));

    /// <summary>Clear when a reward is ready anywhere in the row's large or middle group.</summary>
    State GetStateUI(Group group, Achievement.Unit unit)
    {
        // One more value than the column's own filter compares, since the row's own group has to
        // match too. Looking through the units, not the rows, also finds rewards in branches that
        // aren't on display.
        int depth = group == Group.Large ? 1 : 2;
        bool isReady = units.Exists(other => SharesGroups(other, unit.data, depth) && other.GetState() == State.Clear);
        return isReady ? State.Clear : State.Progress;
    }

    public void OnSelect(Group group, Achievement.Unit unit)
    {
        foreach (var row in columns[(int)group].rows)
            row.OnSelect(unit);
        if (group == Group.Small)
            detailUI.Apply(unit);
        else
            SetItems(group + 1, unit);
    }

    void OnReward(int tID, int level) => onReward?.Invoke(tID, level);

    public override bool Shuts()
    {
        // True tells the caller that the details were open and have now been closed; otherwise
        // nothing was done here.
        if (!detailUI.isActive)
            return false;
        detailUI.OnHide();
        return true;
    }
}
