/*
 * Lets the user pick a new name, has the server check it and then asks for a last confirmation.
 * Leaving the field sends the name off, and the answer comes back through SetNameCheckResult to
 * the popup that MainUI holds. Only an accepted name opens the second popup, which sends the
 * change itself. isAccepted and isRefused are both false while no answer counts, so new text
 * starts the round again.
 */
using static Net.GProtocol;

/// <summary>Takes a new name; the server says whether it will do.</summary>
public sealed class UserNameChangePopupUI : PopupUI
{
    const int typeYourNewNameText = 4000012,
        nameRuleText = 4000013,
        firstChangeIsFreeText = 4000014,
        cancelText = 4000015,
        changeText = 4000016,
        thisNameIsAvailableText = 4000030,
        thisNameIsAlreadyTakenText = 4000031,
        wrongLengthText = 4000032,
        thisNameCantBeUsedText = 4000033,
        thisIsAlreadyYourNameText = 4000034;

    static readonly UIResc rUI = new("UIs/UserInfo", nameof(UserNameChangePopupUI));

    public Image sprite_Positive = null!,
        sprite_Negative = null!;
    public Tarq.UI.UILabel label_TopDesc = null!;
    public Text label_MiddleDesc = null!,
        label_BottomDesc = null!,
        label_Change = null!,
        label_No = null!;
    public GameObject go_BottomDesc = null!;
    public InputField inputField_UserName = null!;
    public Button button_Ok = null!;
    /// <summary>
    /// The name as last sent for checking. OnClickOK hands on this one, not the text in the field.
    /// </summary>
    string userName = "";

    /// <summary>The server has accepted the name that stands in the field.</summary>
    bool isAccepted;

    /// <summary>The server has refused it.</summary>
    bool isRefused;

    protected override int titleTID => 4000011;
    /// <summary>
    /// May be null. Close and SetNameCheckResult then do nothing, and a late answer is dropped.
    /// </summary>
    static UserNameChangePopupUI? opened => MainUI.GetUI<UserNameChangePopupUI>(UI.UserNameChangePopupUI);

    public static void Open() => MainUI.ActiveUI<UserNameChangePopupUI>(UI.UserNameChangePopupUI, rUI)?.Apply();

    public static void Close() => opened?.SetActive(false);

    public static void SetNameCheckResult(int result) => opened?.SetNameCheckMsg(result);

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_MiddleDesc, nameRuleText);
        UIUtil.SetText(label_BottomDesc, firstChangeIsFreeText);
        UIUtil.SetText(label_Change, changeText);
        UIUtil.SetText(label_No, cancelText);
    }

    void Apply()
    {
        UIUtil.SetActive(go_BottomDesc, UserInfo.Inst.nameChangeCount == 0);
        inputField_UserName.text = "";
        // The current name stands there only as a hint, so the field itself stays empty.
        UIUtil.SetText(inputField_UserName.placeholder as Text, UserInfo.Inst.accountName);
        // Called directly, so the reset doesn't depend on the field reporting a change; a reopened
        // popup could otherwise still show the last answer.
        OnChangeInput();
        inputField_UserName.Focus();
    }

    /// <summary>Clears the server's answer, which was about the text before.</summary>
    public void OnChangeInput()
    {
        UIUtil.SetText(label_TopDesc, typeYourNewNameText);
        // State 0 is for no answer; SetNameCheckMsg uses 1 for accepted and 2 for refused.
        UIUtil.UpdateState(label_TopDesc, 0, false);
        UIUtil.SetActive(sprite_Positive, false);
        UIUtil.SetActive(sprite_Negative, false);
        isAccepted = isRefused = false;
        button_Ok.interactable = false;
    }

    public void OnEndInput()
    {
        userName = inputField_UserName.text;
        // The field has the focus from the start: leaving it empty sends no request.
        if (userName.Length == 0)
            return;
        // A press elsewhere, such as on "Cancel", doesn't ask about a refused name again.
        if (isRefused && !Input.WentDown(Key.Enter))
            return;
        // An earlier name may have been accepted. This one is still to be checked.
        isAccepted = false;
        CProtocol.OnSend_R_USER_NAME_CHECK(userName);
    }

    void SetNameCheckMsg(int result)
    {
        // Only 0 accepts. Any other result refuses, even one that GetMessageTID doesn't know and
        // gives the text ID 0.
        isAccepted = result == 0;
        isRefused = !isAccepted;
        UIUtil.SetText(label_TopDesc, GetMessageTID(result));
        UIUtil.UpdateState(label_TopDesc, isAccepted ? 1 : 2, false);
        UIUtil.SetActive(sprite_Positive, isAccepted);
        UIUtil.SetActive(sprite_Negative, !isAccepted);
        button_Ok.interactable = isAccepted;
        // With the focus back, leaving the field would ask about the same name again; isRefused
        // makes OnEndInput wait for Enter until the text changes.
        if (isRefused)
            inputField_UserName.FocusAgain();
    }

    static int GetMessageTID(int result) =>
        result switch
        {
            0 => thisNameIsAvailableText,
            NameRefusal.characters or NameRefusal.slang => thisNameCantBeUsedText,
            NameRefusal.length => wrongLengthText,
            NameRefusal.unchanged => thisIsAlreadyYourNameText,
            NameRefusal.taken => thisNameIsAlreadyTakenText,
            _ => 0,
        };

    public void OnClickOK()
    {
        // OnEndInput takes isAccepted back without touching the button, so a click can arrive here
        // while a new check is under way. The flag decides, not the button.
        if (!isAccepted)
            return;
        AppSound.PlayUISound(UIEffectSound.Ok);
        // This popup stays open; the next one can close it through CloseChoice. Outer spaces are
        // cut off: " Ann " is passed on as "Ann".
        UserNameChangeConfirmPopupUI.Open(UserInfo.Inst.accountName, userName.Trim());
    }
}

/// <summary>The old name and the new one.</summary>
public sealed class UserNameChangeConfirmPopupUI : ChangeConfirmPopupUI
{
    const int changeToThisNameText = 4000017;

    static readonly UIResc rUI = new("UIs/UserInfo", nameof(UserNameChangeConfirmPopupUI));

    public Text label_PrevName = null!,
        label_Name = null!;
    /// <summary>
    /// Set by Apply and read by Send, so Apply has to run before the user can confirm.
    /// </summary>
    string userName = "";

    protected override UserInfoChangeData.Type type => UserInfoChangeData.Type.TeamName;
    protected override int changeCount => UserInfo.Inst.nameChangeCount;
    protected override int titleTID => 4000011;
    protected override int descTID => changeToThisNameText;

    protected override void Send() => CProtocol.OnSend_R_USER_NAME_UPDATE(userName);

    protected override void CloseChoice() => UserNameChangePopupUI.Close();

    public static void Open(string prevName, string name) =>
        MainUI.ActiveUI<UserNameChangeConfirmPopupUI>(UI.UserNameChangeConfirmPopupUI, rUI)?.Apply(prevName, name);

    public static void Close() => MainUI.GetUI<UserNameChangeConfirmPopupUI>(UI.UserNameChangeConfirmPopupUI)?.SetActive(false);

    void Apply(string prevName, string name)
    {
        userName = name;
        UIUtil.SetText(label_PrevName, prevName);
        UIUtil.SetText(label_Name, name);
        ApplyCost();
    }
}
