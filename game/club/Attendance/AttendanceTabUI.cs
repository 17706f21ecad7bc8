/// <summary>The tab of one attendance track.</summary>
public sealed class AttendanceTabUI : UIBase
{
    public Tarq.UI.UILabel label_Name = null!;
    public Image sprite_Active = null!,
        sprite_Noti = null!;
    public Action<Attendance.Unit>? onClickTab;

    Attendance.Unit? unit { get; set; }
    /// <summary>
    /// Read from the highlight itself, so it is current only after SetSelect. The popup uses it to
    /// find the tab to scroll to.
    /// </summary>
    public bool isSelect => sprite_Active.gameObject.activeSelf;

    public void Apply(Attendance.Unit? unit)
    {
        this.unit = unit;
        if (unit != null)
            SetInfo(unit);
    }

    public void Refresh() => Apply(unit);

    void SetInfo(Attendance.Unit unit)
    {
        UIUtil.SetText(label_Name, unit.title);
        // The mark needs a running track whose wait is over and whose end isn't reached.
        UIUtil.SetActive(sprite_Noti, unit.isCanRecv);
    }

    public void SetSelect(Attendance.Unit? current)
    {
        // Without a chosen track the highlight stays as it is.
        if (current == null)
            return;
        // Compares references, so the popup must pass the very object the tab was given.
        UIUtil.SetActive(sprite_Active, unit == current);
        UIUtil.UpdateState(label_Name, unit == current ? Tarq.UI.State.Pressed : Tarq.UI.State.Normal, false);
    }

    public void OnClick()
    {
        if (unit != null)
            onClickTab?.Invoke(unit);
    }
}
