/*
 * Ties two language lists and five notification switches to Language and Push. A notification
 * handler stores its own flag and calls OnChangePush, which derives the flag for all, redraws the
 * switches, tells the server and shows a toast. The display language is also sent at once, while
 * the players' language is only stored here. Apply shows the stored values and sends nothing.
 */
using System.Globalization;
using Option.UIs;

namespace Option;

/// <summary>The languages of texts and of players' names, and what the news line tells.</summary>
public sealed class SystemOptionUI : OptionPageUI
{
    const int whenLanguageAppliesText = 4100055,
        languageText = 4100056,
        displayLanguageText = 4100058,
        aboutDisplayLanguageText = 4100059,
        playerNamesText = 4100060,
        aboutPlayerNamesText = 4100061,
        notificationsText = 4100057,
        allText = 4100062,
        aboutAllText = 4100063,
        newsText = 4100064,
        aboutNewsText = 4100065,
        marketText = 4100066,
        aboutMarketText = 4100067,
        shopText = 4100068,
        aboutShopText = 4100069,
        nightText = 4100070,
        aboutNightText = 4100071;

    const int allAreOffText = 4100093,
        newsIsOnText = 4100094,
        newsIsOffText = 4100095,
        marketIsOnText = 4100096,
        marketIsOffText = 4100097,
        shopIsOnText = 4100098,
        shopIsOffText = 4100099,
        nightIsOnText = 4100100,
        nightIsOffText = 4100101,
        changeText = 4100091,
        changeTimeText = 4100092;

    public LanguageUI uiSystemLanguage = null!,
        uiPlayerLanguage = null!;
    public SwitchUI uiAllPush = null!,
        uiNoticePush = null!,
        uiAuctionPush = null!,
        uiShopPush = null!,
        uiNightPush = null!;

    /// <summary>
    /// The order follows the labels in uiStrings, not the text numbers.
    /// </summary>
    protected override int[] strings => [languageText, whenLanguageAppliesText, notificationsText];

    public override void Init()
    {
        base.Init();
        uiSystemLanguage.InitTitle(displayLanguageText);
        uiSystemLanguage.InitToolTip(aboutDisplayLanguageText);
        uiSystemLanguage.InitLanguage(OnSystemLanguage);
        uiPlayerLanguage.InitTitle(playerNamesText);
        uiPlayerLanguage.InitToolTip(aboutPlayerNamesText);
        uiPlayerLanguage.InitLanguage(OnPlayerLanguage);
        Init(uiAllPush, allText, aboutAllText, OnAllPush);
        Init(uiNoticePush, newsText, aboutNewsText, OnNoticePush);
        Init(uiAuctionPush, marketText, aboutMarketText, OnAuctionPush);
        Init(uiShopPush, shopText, aboutShopText, OnShopPush);
        Init(uiNightPush, nightText, aboutNightText, OnNightPush);
    }

    public override void Apply()
    {
        uiSystemLanguage.SetLanguage(Language.system);
        uiPlayerLanguage.SetLanguage(Language.player);
        ApplyPush();
    }

    /// <summary>
    /// Kept apart from Apply, so that a changed switch redraws the five switches without touching
    /// the language lists.
    /// </summary>
    void ApplyPush()
    {
        uiAllPush.SetSwitch(Push.isSendAll);
        uiNoticePush.SetSwitch(Push.isSendNotice);
        uiAuctionPush.SetSwitch(Push.isSendAuction);
        uiShopPush.SetSwitch(Push.isSendShop);
        uiNightPush.SetSwitch(Push.isSendNight);
    }

    /// <summary>The server is told at once, since the game may end before this popup closes.</summary>
    void OnSystemLanguage(Language.Type type)
    {
        Language.system = type;
        CProtocol.OnSend_N_USER_SETTING_UPDATE();
    }

    void OnPlayerLanguage(Language.Type type) => Language.player = type;

    /// <summary>It is on while any other one is, and switches them only off.</summary>
    void OnAllPush(bool isOn)
    {
        if (isOn)
        {
            // On can be pressed only while the others are all off, so the stored flags stay as
            // they are, the switch is drawn as off again, and neither the server nor a toast is
            // needed.
            ApplyPush();
            return;
        }
        // isSendAll is not set here, since OnChangePush works it out from these four.
        Push.isSendNotice = Push.isSendAuction = Push.isSendShop = Push.isSendNight = false;
        OnChangePush(allAreOffText);
    }

    /// <summary>
    /// Like the three handlers below, this stores the flag first, because OnChangePush reads all
    /// four; the number it passes only picks the sentence for the toast.
    /// </summary>
    void OnNoticePush(bool isOn)
    {
        Push.isSendNotice = isOn;
        OnChangePush(isOn ? newsIsOnText : newsIsOffText);
    }

    void OnAuctionPush(bool isOn)
    {
        Push.isSendAuction = isOn;
        OnChangePush(isOn ? marketIsOnText : marketIsOffText);
    }

    void OnShopPush(bool isOn)
    {
        Push.isSendShop = isOn;
        OnChangePush(isOn ? shopIsOnText : shopIsOffText);
    }

    void OnNightPush(bool isOn)
    {
        Push.isSendNight = isOn;
        OnChangePush(isOn ? nightIsOnText : nightIsOffText);
    }

    /// <summary>The server is told at once, since the game may end before this popup closes.</summary>
    void OnChangePush(int stringID)
    {
        // Comes before the redraw and the sending, so that both see the new value. With only the
        // shop on it is true; switching the shop off as well makes it false.
        Push.isSendAll = Push.isSendNotice || Push.isSendAuction || Push.isSendShop || Push.isSendNight;
        ApplyPush();
        CProtocol.OnSend_N_USER_SETTING_UPDATE();
        OnViewPushInfo(stringID);
    }

    static void OnViewPushInfo(int stringID)
    {
        // The pattern of the time is itself a text of the chosen language, so each language can
        // order its parts. InvariantCulture keeps the device's own settings from changing the
        // names and separators in it.
        string time = Clock.now.ToString(Manage.Utility.GetString(changeTimeText), CultureInfo.InvariantCulture);
        // Two steps: the sentence for the switch is looked up by its number, then put after the
        // time as an argument of changeText.
        string change = Manage.Utility.GetStringFormat(changeText, time, Manage.Utility.GetString(stringID));
        ToastPopupUI.Open(change, 2, isActiveBlock: true, isSkip: true);
    }
}
