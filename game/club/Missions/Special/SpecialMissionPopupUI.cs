/*
 * Keeps one popup with a notice view and a main view in a UI slot that the step panels use too.
 * Each static method starts with Get, which turns the popup off, so what is visible afterwards is
 * up to the method that called it. OnRefresh turns the popup on again when one of the views is
 * active. The popup's Init runs the Init of both views, and each of these ends by hiding its view.
 */
namespace SpecialMission;

/// <summary>The popup of special missions. It stays hidden while both its views are.</summary>
public sealed class SpecialMissionPopupUI : UIBase
{
    static readonly UIResc uiResc = new("UIs/SpecialMission", nameof(SpecialMissionPopupUI));

    public SpecialMissionNoticeViewUI _noticeViewUI = null!;
    public SpecialMissionMainViewUI _mainViewUI = null!;

    /// <summary>Hides the popup if it is shown.</summary>
    static SpecialMissionPopupUI? Get() => MainUI.ActiveUI<SpecialMissionPopupUI>(UI.SpecialMissionPopupUI, uiResc, false, false);

    public static SpecialMissionPopupUI? Open()
    {
        // Get has already turned the popup off. With both views off as well, a later OnRefresh
        // leaves it hidden until one of them has been turned on.
        var popup = Get();
        popup?._noticeViewUI.SetActive(false);
        popup?._mainViewUI.SetActive(false);
        return popup;
    }

    public static SpecialMissionPopupUI? OnRefresh(Net.DObject dObject, Attendance.RefreshID refreshID)
    {
        var popup = Get();
        // Visibility is worked out anew from the views, as Get has just hidden the popup.
        popup?.SetActive(popup._noticeViewUI.isActive || popup._mainViewUI.isActive);
        return popup;
    }

    public override void Init()
    {
        base.Init();
        _noticeViewUI.Init();
        _mainViewUI.Init();
    }

    public void OnClose() => SetActive(false);

    public override bool Shuts()
    {
        OnClose();
        return true;
    }

    // Nothing in the game uses this.
    /// <summary>The answer opens the attendance popup.</summary>
    public static SpecialMissionPopupUI? OnSend_R_USER_ATTEND_LOAD(Attendance.LoadType loadType)
    {
        var popup = Get();
        // Without a popup no request goes out.
        if (popup != null)
            CProtocol.OnSend_R_USER_ATTEND_LOAD();
        return popup;
    }
}

/// <summary>The welcome before the first step.</summary>
public sealed class SpecialMissionNoticeViewUI : UIBase
{
    const int titleText = 118000501,
        descText = 118000502;

    public Text _titleLabel = null!,
        _descLabel = null!;

    public override void Init()
    {
        base.Init();
        SetStatics();
        SetActive(false);
    }

    void SetStatics()
    {
        UIUtil.SetText(_titleLabel, titleText);
        UIUtil.SetText(_descLabel, descText);
    }
}

/// <summary>The place for the steps.</summary>
public sealed class SpecialMissionMainViewUI : UIBase
{
    public Text _titleLabel = null!;
    public Button _skipBtn = null!;

    public override void Init()
    {
        base.Init();
        SetActive(false);
    }
}
