/*
 * Maps the pages and popups to their layouts by name and sets up the tabs. Pages and popups share
 * one range of slots, with the popups numbered after the pages. The growth pages have a single tab
 * between them, so both the marking of a tab and a change of page translate between that tab and
 * the page behind it.
 */
namespace TeamManage;

/// <summary>The tabs, pages and popups of team management.</summary>
public sealed class TeamManageSceneUI : ScenePanelManager<SceneType, PopupType>
{
    const int battingText = 1910001,
        pitchingText = 1910002,
        cardsText = 1910003,
        developmentText = 1910004;
    public const int tradeText = 1910005,
        decksText = 1910006;

    const string popupFolder = "UIs/TeamManage/Popup";

    /// <summary>
    /// PopupType continues the numbers of SceneType, so its Max covers both: 9 pages and 15 popups
    /// make 24 slots.
    /// </summary>
    protected override int slots => (int)PopupType.Max;

    /// <summary>
    /// The layout is found by the enum name, PlayerTrade giving PlayerTradeSceneUI, so renaming a
    /// member means renaming its layout.
    /// </summary>
    public override UIResc GetResc(SceneType type) => new("UIs/TeamManage", $"{type}SceneUI");

    public override UIResc GetResc(PopupType type) => new(popupFolder, $"{type}PopupUI");

    public static UIResc PopupResc<T>() => new(popupFolder, typeof(T).Name);

    /// <summary>Shows a popup that belongs to another panel, and makes it at its first use.</summary>
    public static T? OpenChild<T>(ref T? popup, GameObject popupRoot)
        where T : UIBase
    {
        // The caller's field keeps the popup, so later calls only show it again.
        popup ??= MakeUI<T>(popupRoot, PopupResc<T>());
        popup?.SetActive(true);
        return popup;
    }

    public override void Init()
    {
        base.Init();
        InitTabUIs(
            (SceneType.BatterLineup, battingText),
            (SceneType.PitcherLineup, pitchingText),
            (SceneType.PlayerInven, cardsText),
            (SceneType.PlayerGrowth, developmentText),
            (SceneType.PlayerTrade, tradeText),
            (SceneType.TeamDeck, decksText)
        );
    }

    public override void SetSelectTabUI(SceneType type) =>
        base.SetSelectTabUI(type is >= SceneType.PlayerEnchant and <= SceneType.PlayerPotential ? SceneType.PlayerGrowth : type);

    /// <summary>The growth tab opens the enchant page, with no card chosen.</summary>
    public override void OnChange(int sceneNo)
    {
        bool isGrowth = (SceneType)sceneNo is SceneType.PlayerGrowth or SceneType.PlayerEnchant;
        // The card has to be cleared before the page changes, or the page could take one left from
        // earlier.
        if (isGrowth)
            TeamManageScene.SetSelectPb(null);
        base.OnChange(isGrowth ? (int)SceneType.PlayerEnchant : sceneNo);
    }
}
