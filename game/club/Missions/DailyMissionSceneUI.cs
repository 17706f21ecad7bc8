/*
 * Lists the day's missions sorted by state, with the end mission in a place of its own. Apply
 * keeps the loaded data and rebuilds the rows, and Refresh does the same with the data it has.
 * Meanwhile OnFrame watches the timer and calls onExpire when it runs out.
 */
namespace Mission;

/// <summary>The list of the day's missions, and beside it the one for finishing the others.</summary>
public sealed class DailyMissionSceneUI : UIBase
{
    const int resetText = 3130006;
    const int poolSize = 8;

    public MissionItemUI endMissionUI = null!;
    public ScrollRect scroll = null!;
    public GameObject goPrefab = null!;
    public Text label_reset = null!;
    public Action<Daily.Unit>? onRecvBtnClick;
    public Action? onExpire;
    GameObjectPool? goPool;

    /// <summary>The new day's missions have been asked for.</summary>
    bool isSendPacket;

    public Daily? daily { get; private set; }
    GameObject goRoot => scroll.content!.gameObject;

    public override void Init()
    {
        base.Init();
        SetStaticText();
        endMissionUI.SetActive(false);
        goPool ??= GameObjectPool.MakeComponent(gameObject, goPrefab, poolSize, poolSize);
    }

    void SetStaticText() => UIUtil.SetText(label_reset, resetText);

    public void Apply(Daily? daily)
    {
        this.daily = daily;
        if (daily == null)
            return;
        // Opens the way for the next expiry request; Refresh comes through here as well.
        isSendPacket = false;
        SetItems(daily);
    }

    public void Refresh() => Apply(daily);

    protected override void OnFrame()
    {
        if (isSendPacket || Scenes.isReplacing || daily is not { remainTimer.isExpire: true })
            return;
        // Set before the call, so the frames until the next Apply don't send the request again.
        isSendPacket = true;
        onExpire?.Invoke();
    }

    void SetItems(Daily daily)
    {
        // Hidden first, so it stays hidden when the list is empty or has no end mission.
        endMissionUI.SetActive(false);
        goPool?.Remove(goRoot);
        // The order of the State values decides the order of the rows. The sort is stable, so
        // missions in the same state keep the order they were loaded in.
        var units = daily.list.OrderBy(static unit => unit.GetState()).ToList();
        if (units.Count == 0)
        {
            Log.Error("[Daily] Empty List...");
            return;
        }
        if (units.Find(static unit => unit.data.isEnd) is { } end)
        {
            endMissionUI.SetActive(true);
            SetItem(endMissionUI, end);
        }
        foreach (var unit in units.Where(static unit => !unit.data.isEnd))
            if (goPool?.AddChild<MissionItemUI>(goRoot) is { } row)
                SetItem(row, unit);
        scroll.verticalNormalizedPosition = 1;

        void SetItem(MissionItemUI row, Daily.Unit unit)
        {
            row.onRecvBtnClick = OnRecvBtnClick;
            row.Init();
            row.Apply(unit, unit.data.isEnd);
            // At most one mission is highlighted: the first after sorting, and only if its reward
            // is ready. The end mission counts too, so when it comes first no row in the list is
            // highlighted.
            row.SetHighlight(unit == units[0] && unit.GetState() == State.Clear);
        }
    }

    void OnRecvBtnClick(Daily.Unit unit) => onRecvBtnClick?.Invoke(unit);
}
