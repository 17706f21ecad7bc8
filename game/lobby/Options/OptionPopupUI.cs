/*
 * Holds the popup with its tabs and five pages, and the base class that the pages share. Open
 * shows the popup and has each page read its stored options; the pages store changes themselves,
 * and OnClose sends the settings to the server. When the texts change, Refresh rewrites them in
 * place and notes that the scene must be reloaded, which waits until OnClose. OptionPageUI fills
 * the fixed labels and passes such a refresh on to its rows.
 */
namespace Option;

/// <summary>All settings of the user, on five pages.</summary>
public sealed class OptionPopupUI : UIManager
{
    const int optionsText = 4100001,
        firstTabText = 4100002;

    /// <summary>
    /// The values index the popup's child UIs. Sound to Service, 1 to 5, must keep the order of
    /// pages, since Find takes the name at page - 1: Match is 3 and gives pages[2].
    /// </summary>
    enum UIs
    {
        Tab,
        Sound,
        Graphic,
        Match,
        System,
        Service,
        Max,
    }

    const int quitTID = 113000103;

    static readonly UIResc rUI = new("UIs/Option", nameof(OptionPopupUI));
    static readonly string[] pages = ["SoundOptionUI", "GraphicOptionUI", "MatchOptionUI", "SystemOptionUI", "ServiceOptionUI"];

    public PopupFrameUI uiFrame = null!;
    public Unit.UnitTabUI uiTabs = null!;
    public Text text_Quit = null!;
    SoundOptionUI? uiSound;
    GraphicOptionUI? uiGraphic;
    MatchOptionUI? uiMatch;
    SystemOptionUI? uiSystem;
    ServiceOptionUI? uiService;

    /// <summary>The language of the texts has changed: the scene is built again when the popup closes.</summary>
    bool isRefreshScene;

    public static void Open() => MainUI.ActiveUI<OptionPopupUI>(UI.OptionPopupUI, rUI)?.Apply();

    public override void Init()
    {
        NewBases((int)UIs.Max);
        base.Init();
        uiFrame.Init();
        uiFrame.SetTitle(optionsText);
        uiTabs.onSelect = OnSelectTab;
        // Tab i gets the code i + 1, which is the UIs value of its page, and a text that follows
        // on from firstTabText. The five text numbers therefore have to stay consecutive: the
        // third tab takes 4100004.
        for (int i = 0; i < pages.Length; i++)
            uiTabs.SetTab(i, i + 1, firstTabText + i);
        // Max is the code of none of the tabs set above; Apply selects the first page later.
        uiTabs.SelectTab((int)UIs.Max);
        uiSound = Find<SoundOptionUI>(UIs.Sound);
        uiGraphic = Find<GraphicOptionUI>(UIs.Graphic);
        uiMatch = Find<MatchOptionUI>(UIs.Match);
        uiSystem = Find<SystemOptionUI>(UIs.System);
        uiService = Find<ServiceOptionUI>(UIs.Service);
    }

    T? Find<T>(UIs page)
        where T : UIBase => AddByFind<T>((int)page, new UIResc(pages[(int)page - 1]), null, false);

    void Apply()
    {
        uiSound?.Apply();
        uiGraphic?.Apply();
        uiMatch?.Apply();
        uiSystem?.Apply();
        uiService?.Apply();
        uiTabs.SelectTab((int)UIs.Sound);
    }

    void OnSelectTab(int codeID) { }

    public void OnClickQuit() => AppMaster.ShowGameExit();

    public void OnClose()
    {
        CProtocol.OnSend_N_USER_SETTING_UPDATE();
        AppSound.PlayUISound(UIEffectSound.Cancel);
        SetActive(false);
        if (!isRefreshScene)
            return;
        // Cleared before the reload, so that one change of language leads to one reload.
        isRefreshScene = false;
        AppScene.Reload();
    }

    public override bool Shuts()
    {
        OnClose();
        return true;
    }

    public override void Refresh(int id)
    {
        base.Refresh(id);
        if (id != (int)RefreshIDx.SystemString)
            return;
        // Only a change while the popup is active asks for a reload, and |= keeps an earlier
        // request when another refresh comes.
        isRefreshScene |= isActive;
        uiFrame.Refresh();
        uiTabs.Refresh();
        UIUtil.SetText(text_Quit, quitTID);
    }
}

/// <summary>A page of the options: fixed texts and rows.</summary>
public abstract class OptionPageUI : UIBase
{
    public List<Text> uiStrings = [];

    /// <summary>The fixed texts, in their order.</summary>
    protected abstract int[] strings { get; }

    public override void Init()
    {
        base.Init();
        SetStrings();
    }

    protected virtual void SetStrings()
    {
        // Stops at the shorter of the two lists, so surplus labels keep their text and surplus
        // texts are left out.
        for (int i = 0; i < uiStrings.Count && i < strings.Length; i++)
            UIUtil.SetText(uiStrings[i], strings[i]);
    }

    /// <summary>Reads the stored options into the controls.</summary>
    public abstract void Apply();

    public override void Refresh(int id)
    {
        base.Refresh(id);
        if (id != (int)RefreshIDx.SystemString)
            return;
        SetStrings();
        // Refresh is virtual, so each row also rewrites the names of its own buttons.
        foreach (var row in gameObject.GetAllInChildren<UIs.TitleUI>(true))
            row.Refresh();
    }

    protected static void Init(UIs.SwitchUI row, int titleTID, int aboutTID, Action<bool> onAction, int strOnTID = 0, int strOffTID = 0)
    {
        row.InitTitle(titleTID);
        row.InitToolTip(aboutTID);
        row.InitSwitch(onAction, strOnTID, strOffTID);
    }
}
