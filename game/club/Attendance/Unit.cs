namespace Attendance;

/// <summary>One track of daily rewards, and how far the user is on it.</summary>
public sealed class Unit(AttendActiveData attendActiveData)
{
    public readonly AttendActiveData attendActiveData = attendActiveData;

    public int term { get; private set; } = 1;

    /// <summary>Days claimed in this term.</summary>
    public int attendDay { get; private set; }
    public bool isActive { get; private set; }

    /// <summary>Until the next day can be claimed.</summary>
    public ExpireTimer nextTimer { get; private set; }
    public ExpireTimer endTimer { get; private set; }

    public int attendGroupID => attendActiveData.attendGroup;
    public int attendID => attendActiveData.attendID;
    public AttendListData? attendListData => AttendListTBL.GetData(attendID);
    public List<AttendItemData> attendItems => AttendItemTBL.GetDatas(attendID, term) ?? [];
    public string title => attendListData?.title ?? "";

    /// <summary>Tracks that can still be bought or earned are shown although they don't run.</summary>
    public bool isValid =>
        isActive || attendActiveData.attendType is AttendType.FirstPaidUser or AttendType.AttendPaidUser or AttendType.AchievClearUser;
    public bool isCanRecv => isActive && nextTimer.isExpire && !endTimer.isExpire;
    public bool isFinish => attendListData?.attendDurationDay == attendDay || endTimer.isExpire;

    public void SetActive(bool value) => isActive = value;

    public void SetTerm(int value) => term = value;

    public void SetAttendDay(int value) => attendDay = value;

    public void SetAttendNextSec(int seconds) => nextTimer = new(seconds);

    public void SetAttendEndSec(int seconds) => endTimer = new(seconds);

    public override string ToString() =>
        $"Attendance attendGroupID({attendGroupID}), attendID({attendID}), term({term}), attendDay({attendDay})";
}
