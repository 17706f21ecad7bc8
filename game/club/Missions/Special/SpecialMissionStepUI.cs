/// <summary>A step panel of the special missions. The two of them share one layout, and the slot of the special-mission popup.</summary>
public abstract class SpecialMissionStepUI<T> : SMState
    where T : SpecialMissionStepUI<T>
{
    const string uiPath = "UIs/SpecialMission",
        uiName = "SpecialMissionNoticePopupUI";
    /// <summary>
    /// The load request of Btn1 and the reward request of Btn2 both name this mission.
    /// </summary>
    protected const int missionID = 10001;

    /// <summary>This panel's part of the layout.</summary>
    public GameObject goRoot = null!;

    /// <summary>
    /// Fetches the panel turned off. Open then turns it on through Apply.
    /// </summary>
    static T? Get() => Fetch(false);

    public static T? Open()
    {
        var panel = Get();
        panel?.Apply();
        return panel;
    }

    /// <summary>
    /// Neither argument is read: a refresh shows the panel, and puts it in the place of another UI
    /// in the slot.
    /// </summary>
    public static T? OnRefresh(Net.DObject dObject, Attendance.RefreshID refreshID) => Fetch(true);

    static T? Fetch(bool isActive)
    {
        // The slot may hold the other step panel or the special-mission popup, which is no T and
        // has to go before a T is asked for. An empty slot and a T that is already there are left
        // alone.
        if (MainUI.GetUI<UIBase>(UI.SpecialMissionPopupUI) is not (null or T))
            MainUI.RemoveUI(UI.SpecialMissionPopupUI);
        return MainUI.ActiveUI<T>(UI.SpecialMissionPopupUI, new(uiPath, uiName), isActive, false);
    }

    public override void Init()
    {
        base.Init();
        // The layout serves both panels, so each turns on its own part.
        goRoot.SetActive(true);
    }

    void Apply() => SetActive(true);

    public void Btn1() => CProtocol.OnSend_R_USER_EVENTMISSION_LOAD(missionID);
}

/// <summary>A step is done.</summary>
public sealed class SpecialMissionCompletePopupUI : SpecialMissionStepUI<SpecialMissionCompletePopupUI>
{
    public Text _title = null!,
        _desc = null!;
    public Button _btn = null!;

    public override void Init()
    {
        base.Init();
        UIUtil.SetButtonAction(_btn, Btn1);
    }
}

/// <summary>A step is under way.</summary>
public sealed class SpecialMissionProcessPopupUI : SpecialMissionStepUI<SpecialMissionProcessPopupUI>
{
    const int titleText = 118000503;
    const int lastStep = 5;

    public PopupFrameUI _popupFrame = null!;
    public Button _btn1 = null!,
        _btn2 = null!;

    public override void Init()
    {
        base.Init();
        _popupFrame.Init(Exit);
        _popupFrame.SetTitle(titleText);
        UIUtil.SetButtonAction(_btn1, Btn1);
        UIUtil.SetButtonAction(_btn2, Btn2);
    }

    void Btn2() => CProtocol.OnSend_EVENTMISSION_REWARD(missionID, lastStep);
}
