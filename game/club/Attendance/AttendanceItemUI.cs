/// <summary>One day of an attendance track.</summary>
public sealed class AttendanceItemUI : UIBase
{
    const int dayText = 3200010;
    const int daysPerWeek = 7;

    public Text label_Day = null!;
    public ItemUnitUI itemUnitUI = null!;
    public Image sprite_Noti = null!,
        sprite_Focus = null!;

    public AttendItemData? data { get; private set; }
    Attendance.Unit? unit { get; set; }

    /// <summary>The day has been claimed.</summary>
    public bool isReward { get; private set; }

    /// <summary>The day can be claimed now.</summary>
    public bool isNoti { get; private set; }

    public void Apply(AttendItemData? data, Attendance.Unit? unit)
    {
        (this.data, this.unit) = (data, unit);
        // Without a day or a track nothing is redrawn, and both flags keep their former values.
        if (data == null || unit == null)
            return;
        // Days are claimed in order, so a count is enough: with 3 claimed, days 1 to 3 are done
        // and only day 4 can be next.
        isReward = data.attendDay <= unit.attendDay;
        // The next day also has to wait until the track runs and its waiting time is over.
        isNoti = unit.isActive && unit.nextTimer.isExpire && data.attendDay == unit.attendDay + 1;
        UIUtil.SetText(label_Day, dayText, data.attendDay);
        UIUtil.SetActive(sprite_Noti, isNoti);
        // Marks days 7, 14, 21 and so on.
        UIUtil.SetActive(sprite_Focus, data.attendDay % daysPerWeek == 0);
        itemUnitUI.Apply(data.attendReward, UnitS.Item.NameType.Name);
        itemUnitUI.SetLock(false);
        itemUnitUI.SetComplete(isReward);
    }

    public void Refresh() => Apply(data, unit);
}
