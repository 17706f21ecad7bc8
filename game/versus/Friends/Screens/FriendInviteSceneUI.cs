/*
 * Extends the plain user list with a name search and a refresh button that gives way to a
 * countdown. SetEvent supplies the callbacks and Apply the group, whose expiry drives the
 * countdown; OnFrame then compares the seconds on display with those left and redraws when they
 * differ.
 */
namespace Friend.UIs;

/// <summary>The recommended users, with a search field and a button for others that has a cool-down.</summary>
public sealed class FriendInviteSceneUI : FriendListSceneUI
{
    const int searchText = 4010023,
        enterManagersNameText = 4010024,
        newNamesInText = 116000107;

    /// <summary>
    /// Zero wouldn't do as the mark, since 0 seconds left still counts as a countdown and keeps the
    /// button hidden.
    /// </summary>
    const int noCoolDown = -1;

    public Button btn_Refresh = null!;
    public Text txt_Refresh = null!,
        txt_Search = null!,
        txt_SearchInfo = null!;
    public InputField input_Search = null!;

    string userName = "";
    Action<string>? onSearch;
    Action? onRefresh;
    Group? group;

    /// <summary>The seconds on display.</summary>
    int refreshTime = noCoolDown;

    /// <summary>
    /// Worked out anew at each read; a missing group gives noCoolDown just as an expired one does.
    /// </summary>
    int secondsLeft => group is { expired: false } ? group.seconds : noCoolDown;

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(txt_Search, searchText);
        UIUtil.SetText(txt_SearchInfo, enterManagersNameText);
    }

    public void SetEvent(Action onRefresh, Action<string> onSearch)
    {
        (this.onRefresh, this.onSearch) = (onRefresh, onSearch);
        // The field and the stored name are emptied together, because a search sends userName and
        // not the text of the field.
        input_Search.text = userName = "";
    }

    public override void Apply(Group group, Action<User.Friend, ActID> action)
    {
        base.Apply(group, action);
        this.group = group;
        SetRefreshUIs();
    }

    public override void Refresh()
    {
        base.Refresh();
        SetRefreshUIs();
    }

    void SetRefreshUIs()
    {
        // The value is stored first so that button, text and the comparison in OnFrame agree. With
        // 12 seconds left the text shows 12 and the button is hidden; at -1 they swap.
        refreshTime = secondsLeft;
        UIUtil.SetActive(btn_Refresh, refreshTime == noCoolDown);
        UIUtil.SetActive(txt_Refresh, refreshTime != noCoolDown);
        UIUtil.SetText(txt_Refresh, newNamesInText, refreshTime);
    }

    protected override void OnFrame()
    {
        if (refreshTime != secondsLeft)
            SetRefreshUIs();
    }

    public void OnEndInput(InputField field)
    {
        userName = field.text;
        // The name is kept however the editing ended, so the search button can use it later; Enter
        // searches at once.
        if (Input.WentDown(Key.Enter))
            OnClickSearch();
    }

    public void OnClickSearch() => onSearch?.Invoke(userName);

    public void OnClickRefresh() => onRefresh?.Invoke();
}
