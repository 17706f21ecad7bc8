using Option.UIs;

namespace Option;

/// <summary>The languages of texts and of players' names.</summary>
public sealed class SystemOptionUI : OptionPageUI
{
    const int whenLanguageAppliesText = 4100055,
        languageText = 4100056,
        displayLanguageText = 4100058,
        aboutDisplayLanguageText = 4100059,
        playerNamesText = 4100060,
        aboutPlayerNamesText = 4100061;

    public LanguageUI uiSystemLanguage = null!,
        uiPlayerLanguage = null!;

    protected override int[] strings => [languageText, whenLanguageAppliesText];

    public override void Init()
    {
        base.Init();
        uiSystemLanguage.InitTitle(displayLanguageText);
        uiSystemLanguage.InitToolTip(aboutDisplayLanguageText);
        uiSystemLanguage.InitLanguage(OnSystemLanguage);
        uiPlayerLanguage.InitTitle(playerNamesText);
        uiPlayerLanguage.InitToolTip(aboutPlayerNamesText);
        uiPlayerLanguage.InitLanguage(OnPlayerLanguage);
    }

    public override void Apply()
    {
        uiSystemLanguage.SetLanguage(Language.system);
        uiPlayerLanguage.SetLanguage(Language.player);
    }

    /// <summary>The server is told at once, since the game may end before this popup closes.</summary>
    void OnSystemLanguage(Language.Type type)
    {
        Language.system = type;
        CProtocol.OnSend_N_USER_SETTING_UPDATE();
    }

    void OnPlayerLanguage(Language.Type type) => Language.player = type;
}
