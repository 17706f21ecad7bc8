/*
 * Shows the account, the licenses, the customer number, support, privacy and the gems held, and
 * passes presses on to the platform's services. Apply reads the login state anew from Auth on each
 * call, as nothing of it is kept here. Signing in or out only starts a request, so OnPylonLogin
 * calls Apply again after a short delay to show the result. Texts that depend on the language are
 * written in SetStrings, which the base class runs on Init and again when the language changes.
 */
using Option.UIs;
using Pylon;

namespace Option;

/// <summary>The platform's account, help, and what the law asks for.</summary>
public sealed class ServiceOptionUI : OptionPageUI
{
    const int accountText = 4100072,
        supportText = 4100073,
        aboutLicensesText = 4100075,
        viewText = 4100076,
        customerNumberText = 4100077,
        aboutCustomerNumberText = 4100078,
        copyText = 4100079,
        pennantAccountText = 4100080,
        signInText = 4100081,
        signOutText = 4100082,
        yourAccountText = 4100083,
        viewAccountText = 4100084,
        contactSupportText = 4100085,
        privacyText = 4100087,
        aboutGemsText = 4100089,
        versionText = 4100090;

    const int licensesTID = 4100074,
        wholeTextsTID = 113000121,
        guestTID = 4100102,
        signOutQuestionTID = 4100103,
        cashTID = 4100088;

    public Text label_Version = null!;
    public ButtonUI uiLicense = null!,
        uiCSCode = null!,
        uiPylonProfile = null!,
        uiInquire = null!,
        uiAgreement = null!,
        uiHoldingCash = null!;
    public SwitchUI uiPylonLogin = null!;

    static PlayerInfo? playerInfo => Auth.playerInfo;
    /// <summary>
    /// False when there is no player info yet.
    /// </summary>
    static bool isPylonLogon => playerInfo?.providers.Contains(Provider.Account) ?? false;
    /// <summary>
    /// True when no provider other than Guest is found, which includes an empty list and missing
    /// player info. Guest together with Account is no guest.
    /// </summary>
    static bool isGuestLogon => !(playerInfo?.providers.Any(static p => p != Provider.Guest) ?? false);

    protected override int[] strings => [accountText, supportText];

    public override void Init()
    {
        base.Init();
        Init(uiLicense, licensesTID, 0, OnLicense, viewText);
        Init(uiCSCode, customerNumberText, aboutCustomerNumberText, OnCSCode, copyText);
        uiPylonLogin.InitTitle(pennantAccountText);
        uiPylonLogin.InitToolTip(0);
        uiPylonLogin.InitSwitch(OnPylonLogin, signInText, signOutText);
        Init(uiPylonProfile, yourAccountText, 0, OnPylonProfile, viewAccountText);
        // A title of 0 leaves the title as it is, and a tooltip of 0 hides its button.
        Init(uiInquire, 0, 0, static () => ServiceModule.Inst.showInquire(), contactSupportText);
        Init(uiAgreement, 0, 0, static () => ServiceModule.Inst.ShowPrivacy(), privacyText);
        Init(uiHoldingCash, cashTID, aboutGemsText, static () => ToastPopupUI.Open(cashTID, 2, isActiveBlock: true, isSkip: true), 0);
        // The helper above sets the tooltip with its default side, Right; this second call
        // replaces that with Left.
        uiHoldingCash.InitToolTip(aboutGemsText, ToolTipUI.AlignType.Left);
    }

    static void Init(ButtonUI row, int titleTID, int toolTipTID, Action onAction, int buttonTID)
    {
        row.InitTitle(titleTID);
        row.InitToolTip(toolTipTID);
        row.InitButton(onAction, buttonTID);
    }

    /// <summary>
    /// The base runs this from its Init, before the rows get their titles and buttons, so only
    /// texts that need none of those belong here.
    /// </summary>
    protected override void SetStrings()
    {
        base.SetStrings();
        UIUtil.SetText(label_Version, versionText, Host.version);
        uiLicense.SetSubTitle(aboutLicensesText);
    }

    public override void Apply()
    {
        uiCSCode.SetSubTitle(ServiceModule.Inst.GetPID().ToString());
        uiHoldingCash.SetSubTitle(Manage.Utility.GetNumberString(UserInfo.Inst.cash));
        // Only the On button follows the login. Off stays open to a press, so that a guest who
        // presses it gets the explanation in OnPylonLogin.
        uiPylonLogin.SetOnEnable(!isPylonLogon);
        uiPylonProfile.SetButtonEnable(isPylonLogon);
    }

    static void OnLicense()
    {
        // TrimEnd leaves exactly one blank line before the closing text. If the asset is not
        // found, notices is null and adds nothing to the string.
        string? notices = Assets.Load<TextAsset>("System/notices")?.text.TrimEnd();
        View.Show(Manage.Utility.GetString(licensesTID), $"{notices}\n\n{Manage.Utility.GetString(wholeTextsTID)}", static _ => { });
    }

    static void OnCSCode()
    {
        // Without a platform there is no clipboard, and the press does nothing.
        if (Host.platform is { } platform)
            platform.clipboard = ServiceModule.Inst.GetPID().ToString();
    }

    void OnPylonLogin(bool isOn)
    {
        if (isOn)
        {
            // A press on On while already signed in sends no second request.
            if (!isPylonLogon)
                ServiceModule.Inst.PylonLogin();
        }
        else if (isGuestLogon)
            ToolTipUI.Active(uiPylonLogin.GetRect(false), guestTID, ToolTipUI.AlignType.Up);
        else
            MessagePopupUI.Open(MsgType.OkCancel, OnSignOut, signOutText, signOutQuestionTID, signOutText);
        // The platform answers in a moment.
        Delay(0.2f, Apply);
    }

    static void OnSignOut(MsgID answer)
    {
        if (answer == MsgID.Ok)
            ServiceModule.Inst.PylonLogout();
    }

    static void OnPylonProfile() => Auth.ShowProfile(PylonManager.OnAuthShowProfile);
}
