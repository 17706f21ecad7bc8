using System.Globalization;
using Option.UIs;

namespace Option;

/// <summary>Languages, and what may reach the user while the game is closed.</summary>
public sealed class SystemOptionUI : OptionPageUI
{
    const int infoTID = 4100091,
        dateTID = 4100092,
        allOffTID = 4100093;

    public LanguageUI uiSystemLanguage = null!,
        uiPlayerLanguage = null!;
    public SwitchUI uiAllPush = null!,
        uiNoticePush = null!,
        uiAuctionPush = null!,
        uiShopPush = null!,
        uiNightPush = null!;

    protected override int[] strings => [4100056, 4100057, 4100055];

    public override void Init()
    {
        base.Init();
        uiSystemLanguage.InitTitle(4100058);
        uiSystemLanguage.InitToolTip(4100059);
        uiSystemLanguage.InitLanguage(OnSystemLanguage);
        uiPlayerLanguage.InitTitle(4100060);
        uiPlayerLanguage.InitToolTip(4100061);
        uiPlayerLanguage.InitLanguage(OnPlayerLanguage);
        Init(uiAllPush, 4100062, OnAllPush);
        Init(uiNoticePush, 4100064, OnNoticePush);
        Init(uiAuctionPush, 4100066, OnAuctionPush);
        Init(uiShopPush, 4100068, OnShopPush);
        Init(uiNightPush, 4100070, OnNightPush);
    }

    public override void Apply()
    {
        uiSystemLanguage.SetLanguage(Language.system);
        uiPlayerLanguage.SetLanguage(Language.player);
        ApplyPush();
    }

    void ApplyPush()
    {
        uiAllPush.SetSwitch(Push.isSendAll);
        uiNoticePush.SetSwitch(Push.isSendNotice);
        uiAuctionPush.SetSwitch(Push.isSendAuction);
        uiShopPush.SetSwitch(Push.isSendShop);
        uiNightPush.SetSwitch(Push.isSendNight);
    }

    void OnSystemLanguage(Language.Type type) => Language.system = type;

    void OnPlayerLanguage(Language.Type type) => Language.player = type;

    void OnAllPush(bool isOn)
    {
        if (isOn == Push.isSendAll)
            return;
        if (!isOn)
        {
            Push.isSendNotice = Push.isSendAuction = Push.isSendShop = Push.isSendNight = false;
            OnViewPushInfo(allOffTID);
        }
        AdjustAllPush();
    }

    void OnNoticePush(bool isOn) => OnPush(isOn, Push.isSendNotice, value => Push.isSendNotice = value, 4100094);

    void OnAuctionPush(bool isOn) => OnPush(isOn, Push.isSendAuction, value => Push.isSendAuction = value, 4100096);

    void OnShopPush(bool isOn) => OnPush(isOn, Push.isSendShop, value => Push.isSendShop = value, 4100098);

    void OnNightPush(bool isOn) => OnPush(isOn, Push.isSendNight, value => Push.isSendNight = value, 4100100);

    /// <param name="onTID">Says that it is on; the next text that it is off.</param>
    void OnPush(bool isOn, bool wasOn, Action<bool> store, int onTID)
    {
        if (isOn == wasOn)
            return;
        store(isOn);
        AdjustAllPush();
        OnViewPushInfo(isOn ? onTID : onTID + 1);
    }

    /// <summary>All is on as long as any of them is.</summary>
    void AdjustAllPush()
    {
        Push.isSendAll = Push.isSendNotice || Push.isSendAuction || Push.isSendShop || Push.isSendNight;
        ApplyPush();
        // The server is told at once, since the game may end before this popup closes.
        PylonManager.UpdatePush();
        CProtocol.OnSend_N_USER_SETTING_UPDATE();
    }

    static void OnViewPushInfo(int stringID)
    {
        string date = Clock.now.ToString(Manage.Utility.GetString(dateTID), CultureInfo.InvariantCulture);
        ToastPopupUI.Open(Manage.Utility.GetStringFormat(infoTID, date, Manage.Utility.GetString(stringID)), 2, true, true);
    }
}
