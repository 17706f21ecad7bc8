using Option.UIs;

namespace Option;

/// <summary>The languages of texts and of players' names.</summary>
public sealed class SystemOptionUI : OptionPageUI
{
    public LanguageUI uiSystemLanguage = null!,
        uiPlayerLanguage = null!;

    protected override int[] strings => [4100056, 4100055];

    public override void Init()
    {
        base.Init();
        uiSystemLanguage.InitTitle(4100058);
        uiSystemLanguage.InitToolTip(4100059);
        uiSystemLanguage.InitLanguage(OnSystemLanguage);
        uiPlayerLanguage.InitTitle(4100060);
        uiPlayerLanguage.InitToolTip(4100061);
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
