/*
 * Draws one attendance track and reports its buttons and the end of its countdown through
 * callbacks. Apply fills in the heading, rebuilds the days and scrolls to the one that matters;
 * Refresh rebuilds the days too, but leaves heading and scroll position alone. Both go through
 * Setting, which also sets the buttons and restarts the countdown. Init must come first, because
 * the days in the row are taken from the pool it makes. The view changes nothing in the unit;
 * claiming and buying are left to whoever set the callbacks.
 */
using System.Collections;
using Attendance;

/// <summary>One attendance track: its days in a row, the last one beside them, and the button that fits.</summary>
public sealed class AttendanceViewUI : UIBase
{
    const int rewardText = 3130003,
        shopText = 3009901,
        noticeText = 3200011;
    const int poolSize = 5;

    /// <summary>From one day to the next, in canvas units.</summary>
    const float ITEM_UNIT_SIZE = 157;
    const float scrollSeconds = 0.3f,
        waitSeconds = 0.5f;

    public Text label_Title = null!,
        label_Desc = null!,
        label_Notice = null!,
        label_RemainTime = null!,
        label_Reward = null!,
        label_Buy = null!,
        label_Shop = null!;
    public RawImage texture_Banner = null!;
    public Image sprite_BuyMoney = null!;
    public ScrollRect scroll = null!;
    public GameObject goPrefab = null!,
        go_Timer = null!;
    public Button button_Reward = null!,
        button_Buy = null!,
        button_Shop = null!;
    public AttendanceItemUI end_AttendanceItemUI = null!;
    public Action<Attendance.Unit>? onReward,
        onBuy;
    public Action? onShop,
        onExpire;
    readonly List<AttendanceItemUI> itemUIs = new(16);
    GameObjectPool? goPool;
    /// <summary>
    /// Kept so that a new countdown or scroll can stop the one before it.
    /// </summary>
    Routine? timer,
        scrolling;

    Attendance.Unit? unit { get; set; }
    RectTransform content => scroll.content!;

    public override void Init()
    {
        base.Init();
        goPool ??= GameObjectPool.MakeComponent(gameObject, goPrefab, poolSize, poolSize);
        UIUtil.SetText(label_Reward, rewardText);
        UIUtil.SetText(label_Shop, shopText);
        UIUtil.SetText(label_Notice, noticeText);
    }

    /// <summary>Without a track the view is hidden.</summary>
    public void Apply(Attendance.Unit? unit)
    {
        this.unit = unit;
        SetActive(unit != null);
        if (unit == null)
            return;
        SetInfo(unit.attendListData);
        Setting(unit, true);
    }

    public void Refresh()
    {
        if (unit != null)
            Setting(unit, false);
    }

    void SetInfo(AttendListData? data)
    {
        UIUtil.SetText(label_Title, data?.title ?? "");
        UIUtil.SetText(label_Desc, data?.desc ?? "");
        if (data?.bannerTexture is { } banner)
            UIUtil.SetRawImage(texture_Banner, banner);
    }

    void Setting(Attendance.Unit unit, bool isReposition)
    {
        // The days are rebuilt from the pool each time, so none is left over from a longer track.
        goPool?.Remove(content.gameObject);
        itemUIs.Clear();
        var days = unit.attendItems;
        // The last day has its fixed place beside the row: of 28 days, 27 go into the list.
        foreach (var day in days.SkipLast(1))
        {
            if (goPool?.AddChild<AttendanceItemUI>(content.gameObject) is not { } item)
                continue;
            item.Apply(day, unit);
            itemUIs.Add(item);
        }
        // A track without days hides the end item, and the Apply below then gets null and does
        // nothing.
        end_AttendanceItemUI.SetActive(days.Count > 0);
        end_AttendanceItemUI.Apply(days.LastOrDefault(), unit);
        ShowRemainTime(unit);
        SetButtonState(unit);
        StartTimer(unit);
        if (!isReposition)
        {
            Tarq.Log.Output(Info.logTag, "Skip Reposition Scroll..!!");
            return;
        }
        // The row must have its new width before MoveToNoti measures it. The scroll is then put at
        // the start, so the movement runs from the first day.
        LayoutQueue.RebuildNow(content);
        scroll.StopMovement();
        scroll.horizontalNormalizedPosition = 0;
        MoveToNoti();
    }

    void SetButtonState(Attendance.Unit unit)
    {
        var data = unit.attendActiveData;
        // A track for first-time payers isn't sold itself; its button leads to the shop.
        bool needsPurchase = !unit.isActive && data.attendType == AttendType.FirstPaidUser;
        // An inactive track with a cost of 0 gets neither the buy nor the shop button.
        bool isForSale = !unit.isActive && !needsPurchase && data.attendBuyCost != 0;
        UIUtil.SetActive(button_Reward, unit.isActive);
        UIUtil.SetActive(go_Timer, unit.isActive);
        UIUtil.SetActive(button_Shop, needsPurchase);
        UIUtil.SetActive(button_Buy, isForSale);
        // Visible but disabled while the next day is still waiting, or once the track is finished,
        // by its last day or by its end time.
        UIUtil.SetButtonEnabled(button_Reward, !unit.isFinish && unit.nextTimer.isExpire);
        // Price and currency icon are only needed on the buy button.
        if (!isForSale)
            return;
        UIUtil.SetText(label_Buy, $"{data.attendBuyCost:N0}");
        UIUtil.SetImage(
            sprite_BuyMoney,
            SpriteAtlasType.Common,
            Manage.Item.Utility.GetMoneyIconName((MoneyType)data.attendBuyType, false)
        );
    }

    void ShowRemainTime(Attendance.Unit unit) => UIUtil.SetText(label_RemainTime, Manage.Utility.ToExpireTimerString(unit.endTimer));

    void StartTimer(Attendance.Unit unit)
    {
        // Without this, the countdown of the former track would go on and could still report its
        // end.
        timer?.Stop();
        // There is nothing to wait for when the next day can already be claimed or the track is
        // over. The time left was shown once and then stands still.
        if (unit.isFinish || unit.nextTimer.isExpire)
            Tarq.Log.Output(Info.logTag, "({0}) has already expired.", unit);
        else
            timer = StartRoutine(CountDown(unit));
    }

    IEnumerator CountDown(Attendance.Unit unit)
    {
        // Either timer ends the loop, although only the time to the end of the track is shown. It
        // looks every half second, so onExpire may come that much late.
        while (!unit.endTimer.isExpire && !unit.nextTimer.isExpire)
        {
            ShowRemainTime(unit);
            yield return Wait.Seconds(waitSeconds);
        }
        onExpire?.Invoke();
    }

    /// <summary>Scrolls to the day that can be claimed, else to the last one that was; never past the end of the list.</summary>
    void MoveToNoti()
    {
        // Two movements at once would both set the position.
        scrolling?.Stop();
        // Searches only the row. If the claimable day is the last of the track, it isn't found
        // here, and the last claimed day is used instead.
        int index = itemUIs.FindLastIndex(static item => item.isNoti);
        if (index < 0)
            index = itemUIs.FindLastIndex(static item => item.isReward);
        // Nothing claimed and nothing to claim: the row stays at its start.
        if (index < 0)
            return;
        float hidden = Math.Max(0, content.width - scroll.rectTransform.width);
        var start = content.anchoredPosition;
        // Content moves left, hence the minus. With 3439 units hidden, index 6 gives -942, while
        // index 25 would give -3925 and stops at -3439.
        var end = start with { X = -Math.Min(ITEM_UNIT_SIZE * index, hidden) };
        scrolling = Tween.Run(this, scrollSeconds, t => content.anchoredPosition = Vector2.Lerp(start, end, t));
    }

    public void OnReward()
    {
        if (unit != null)
            onReward?.Invoke(unit);
    }

    public void OnBuy()
    {
        if (unit != null)
            onBuy?.Invoke(unit);
    }

    public void OnShop() => onShop?.Invoke();
}
