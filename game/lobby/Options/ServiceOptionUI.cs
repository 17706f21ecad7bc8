using Option.UIs;
using Pylon;

namespace Option;

/// <summary>The platform's account, help, and what the law asks for.</summary>
public sealed class ServiceOptionUI : OptionPageUI
{
    const int licensesTID = 4100074,
        guestTID = 4100102,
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
    static bool isPylonLogon => playerInfo?.providers.Contains(Provider.Account) ?? false;
    static bool isGuestLogon => !(playerInfo?.providers.Any(static p => p != Provider.Guest) ?? false);

    protected override int[] strings => [4100072, 4100073];

    public override void Init()
    {
        base.Init();
        Init(uiLicense, 4100074, 0, OnLicense, 4100076);
        Init(uiCSCode, 4100077, 4100078, OnCSCode, 4100079);
        uiPylonLogin.InitTitle(4100080);
        uiPylonLogin.InitToolTip(0);
        uiPylonLogin.InitSwitch(OnPylonLogin, 4100081, 4100082);
        Init(uiPylonProfile, 4100083, 0, OnPylonProfile, 4100084);
        Init(uiInquire, 0, 0, static () => ServiceModule.Inst.showInquire(), 4100085);
        Init(uiAgreement, 0, 0, static () => ServiceModule.Inst.ShowPrivacy(), 4100087);
        Init(uiHoldingCash, 4100088, 4100089, static () => ToastPopupUI.Open(cashTID, 2, true, true), 0);
        uiHoldingCash.InitToolTip(4100089, ToolTipUI.AlignType.Left);
    }

    static void Init(ButtonUI row, int titleTID, int toolTipTID, Action onAction, int buttonTID)
    {
        row.InitTitle(titleTID);
        row.InitToolTip(toolTipTID);
        row.InitButton(onAction, buttonTID);
    }

    protected override void SetStrings()
    {
        base.SetStrings();
        UIUtil.SetText(label_Version, 4100090, Host.version);
        uiLicense.SetSubTitle(4100075);
    }

    public override void Apply()
    {
        uiCSCode.SetSubTitle(ServiceModule.Inst.GetPID().ToString());
        uiHoldingCash.SetSubTitle(Manage.Utility.GetNumberString(UserInfo.Inst.cash));
        uiPylonLogin.SetOnEnable(!isPylonLogon);
        uiPylonProfile.SetButtonEnable(isPylonLogon);
    }

    static void OnLicense() =>
        View.Show(Manage.Utility.GetString(licensesTID), Assets.Load<TextAsset>("System/notices")?.text.TrimEnd() ?? "", static _ => { });

    static void OnCSCode()
    {
        if (Host.platform is { } platform)
            platform.clipboard = ServiceModule.Inst.GetPID().ToString();
    }

    void OnPylonLogin(bool isOn)
    {
        if (isOn)
        {
            if (!isPylonLogon)
                ServiceModule.Inst.PylonLogin();
        }
        else if (isGuestLogon)
            ToolTipUI.Active(uiPylonLogin.GetRect(false), guestTID, ToolTipUI.AlignType.Up);
        else
            ServiceModule.Inst.PylonLogout();
        // The platform answers in a moment.
        Delay(0.2f, Apply);
    }

    static void OnPylonProfile() => Auth.ShowProfile(PylonManager.OnAuthShowProfile);
}
