/*
 * Shows the user's attendance tracks as tabs and the chosen one in a view, and carries the view's
 * buttons to the server. Open fetches the popup, notes why it loads and sends the request; Apply
 * then takes the loaded Info, rebuilds the tabs, chooses curUnit and hands it to the view. Tabs,
 * view and info share the same Unit objects, so a claimed reward is written into the unit and then
 * only redrawn. A purchase loads everything again instead.
 */
using Attendance;
using Net;

/// <summary>The rewards for coming back every day: a tab for each track, and a view of the chosen one.</summary>
public sealed class AttendancePopupUI : PopupUI
{
    const int buyTitle = 3200012,
        buyText = 3200013,
        rewardedText = 3200016,
        expiredText = 3200017,
        boughtText = 3200018;
    const int poolSize = 5;

    /// <summary>From one tab to the next, in canvas units.</summary>
    const float tabInterval = 90;
    static readonly UIResc uiResc = new("UIs/Attendance", nameof(AttendancePopupUI));

    public AttendanceViewUI viewUI = null!;
    public ScrollRect scroll = null!;
    public GameObject goPrefab = null!;
    readonly List<AttendanceTabUI> tabUIs = new(8);
    GameObjectPool? goPool;
    /// <summary>
    /// Read when the tabs are built. Only REFRESH keeps the chosen track; the starting value MAX
    /// acts like OPEN.
    /// </summary>
    LoadType loadType = LoadType.MAX;

    public Info? info { get; private set; } = new(0);
    public Attendance.Unit? curUnit { get; private set; }
    protected override int titleTID => 3200001;
    GameObject goRoot => scroll.content!.gameObject;

    /// <summary>The popup shows when the server has answered.</summary>
    public static AttendancePopupUI? Open() => OnSend_R_USER_ATTEND_LOAD(LoadType.OPEN);

    /// <summary>Hides the popup if it is shown.</summary>
    public static AttendancePopupUI? Get() => MainUI.ActiveUI<AttendancePopupUI>(UI.AttendancePopupUI, uiResc, false, false);

    static AttendancePopupUI? OnSend_R_USER_ATTEND_LOAD(LoadType type)
    {
        // Without a popup to fill, no request is sent.
        if (Get() is not { } popup)
            return null;
        // Set before the request goes out, because SetTabUIs needs it once the tracks arrive.
        popup.SetLoadType(type);
        CProtocol.OnSend_R_USER_ATTEND_LOAD();
        return popup;
    }

    public static AttendancePopupUI? OnRefresh(DObject dObject, RefreshID refreshID)
    {
        var popup = MainUI.ActiveUI<AttendancePopupUI>(UI.AttendancePopupUI, uiResc, true, false);
        popup?.Refresh(dObject, refreshID);
        return popup;
    }

    public override void Init()
    {
        base.Init();
        // Plain assignment rather than adding, so a repeated Init doesn't make a handler run
        // twice.
        viewUI.onExpire = OnExpire;
        viewUI.onReward = OnReward;
        viewUI.onBuy = OnBuy;
        viewUI.onShop = OnShop;
        viewUI.Init();
        goPool ??= GameObjectPool.MakeComponent(gameObject, goPrefab, poolSize, poolSize);
    }

    public void SetLoadType(LoadType type)
    {
        loadType = type;
        Tarq.Log.Output(Info.logTag, "LoadType({0})", $"<color=yellow>{type}</color>");
    }

    public void Apply(Info? info)
    {
        this.info = info;
        // The tabs and the view stay as they were, but later lookups of a unit find nothing.
        if (info == null)
            return;
        // Has to come before the view is filled, since it chooses curUnit.
        SetTabUIs(info.list);
        viewUI.Apply(curUnit);
    }

    void SetTabUIs(List<Attendance.Unit> units)
    {
        // The old tabs go back to the pool first. Before Init there is no pool, and then no tabs
        // are made.
        goPool?.Remove(goRoot);
        tabUIs.Clear();
        units.ForEach(AddTabUI);
        var kept = loadType == LoadType.REFRESH ? units.Find(IsSameAsCurrent) : null;
        // Falls back to the first track if the old one is gone. An empty list gives null, which
        // hides the view.
        curUnit = kept ?? units.FirstOrDefault();
        SelectTabUI();

        // The new tabs must be laid out now, or the height read below would still be the old one.
        LayoutQueue.RebuildNow(scroll.content!);
        scroll.StopMovement();
        scroll.verticalNormalizedPosition = 1;
        // The part of the content that doesn't fit the viewport, and so the furthest it may
        // scroll. It is kept from going negative because Math.Clamp throws when its upper bound is
        // below the lower one.
        float hidden = Math.Max(0, scroll.content!.height - scroll.rectTransform.height);
        float offset = tabInterval * tabUIs.FindIndex(static tab => tab.isSelect);
        // Moves the content up from the top until the chosen tab leads, as far as there is
        // content. With 220 units hidden, tab index 1 moves it by 90, while index 4 would need 360
        // and gets 220. No selected tab gives index -1, which is clamped to 0.
        scroll.content.anchoredPosition += new Vector2(0, Math.Clamp(offset, 0, hidden));
    }

    /// <summary>
    /// Compares the ids and the term, not the references, so a track is recognised when a load
    /// brings it as a new object.
    /// </summary>
    bool IsSameAsCurrent(Attendance.Unit unit) =>
        curUnit != null && (unit.attendGroupID, unit.attendID, unit.term) == (curUnit.attendGroupID, curUnit.attendID, curUnit.term);

    void AddTabUI(Attendance.Unit unit)
    {
        if (goPool?.AddChild<AttendanceTabUI>(goRoot) is not { } tab)
            return;
        tab.onClickTab = OnClickTab;
        tab.Apply(unit);
        tabUIs.Add(tab);
    }

    void SelectTabUI() => tabUIs.ForEach(tab => tab.SetSelect(curUnit));

    void OnClickTab(Attendance.Unit unit)
    {
        // Leaves the view alone, because applying the track again would scroll it back and restart
        // its countdown.
        if (unit == curUnit)
        {
            Tarq.Log.Output(Info.logTag, "Same Filter..");
            return;
        }
        curUnit = unit;
        SelectTabUI();
        viewUI.Apply(unit);
    }

    void Refresh(DObject dObject, RefreshID refreshID)
    {
        MainTopUI.Refresh();
        if (refreshID == RefreshID.ATTEND_PURCHASE)
        {
            // Loads the tracks again, and REFRESH leads back to the track just bought.
            OnSend_R_USER_ATTEND_LOAD(LoadType.REFRESH);
            ToastPopupUI.Open(Manage.Utility.GetStringFormat(boughtText, curUnit?.title));
        }
        else if (refreshID == RefreshID.ATTEND_REWARD)
        {
            // Changes the unit in place from the answer's values. If the id is unknown, Get logs
            // it and nothing is changed, but the redraw, the sound and the toast still follow.
            var unit = info?.Get(dObject.Get<int>("attendID"));
            unit?.SetAttendDay(dObject.Get<int>("attendDay"));
            unit?.SetAttendNextSec(dObject.Get<int>("attendNextSec"));
            Refresh();
            AppSound.PlayUISound(UIEffectSound.Reward);
            ToastPopupUI.Open(rewardedText);
        }
    }

    void Refresh()
    {
        viewUI.Refresh();
        tabUIs.ForEach(static tab => tab.Refresh());
    }

    /// <summary>
    /// Asks for the day after the last one claimed.
    /// </summary>
    static void OnReward(Attendance.Unit unit) => CProtocol.OnSend_R_USER_ATTEND_REWARD(unit.attendID, unit.term, unit.attendDay + 1);

    static void OnBuy(Attendance.Unit unit)
    {
        var money = (MoneyType)unit.attendActiveData.attendBuyType;
        int cost = unit.attendActiveData.attendBuyCost;
        // If the money is short, the question isn't asked.
        if (!Shop.Utility.IsEnoughMoney(money, cost))
            return;
        string title = Manage.Utility.GetString(buyTitle);
        MessagePopupUI.Open(MsgType.Buy, OnAnswer, title, Manage.Utility.GetStringFormat(buyText, unit.title), money, cost);

        void OnAnswer(MsgID answer)
        {
            // Any other answer drops the purchase. The request names the group, not the single
            // track.
            if (answer == MsgID.Ok)
                CProtocol.OnSend_R_USER_ATTEND_PURCHASE(unit.attendGroupID);
        }
    }

    static void OnShop() => AppMove.Action(ContentsID._30001_ShopPackage);

    /// <summary>
    /// Runs when the view's countdown ends, and closes the popup.
    /// </summary>
    void OnExpire()
    {
        ToastPopupUI.Open(expiredText);
        SetActive(false);
    }
}
