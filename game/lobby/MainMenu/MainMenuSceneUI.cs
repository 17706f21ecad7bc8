/*
 * Drives the lobby's panel, which switches between the main page and the page of game modes. Init
 * wires up the parts and fixed texts, Apply shows what the client already knows, and Adjust adds
 * the numbers of the server's answer. The field state holds the current page and is changed in
 * OnChangeState, which also updates the bottom bar. Buttons carry a ButtonType, and ButtonAction
 * turns it into a page change, a scene change, a request or a popup.
 */
using Net;
using static Manage.Utility;

namespace MainMenu;

public enum State
{
    MainMenu,
    GameMode,
    /// <summary>
    /// Not a page: ShowBottomBar treats it as the state in which its second flag is false.
    /// </summary>
    MAX,
}

/// <summary>
/// The order counts: ButtonAction answers every type up to GoogleAchievement that has no case of
/// its own with a toast. A new type put above that one gets the toast too, while one added below it
/// does nothing until it has a case.
/// </summary>
public enum ButtonType
{
    DailyCheck,
    Friend,
    AD_FreeGift,
    Guide,
    Event,
    Mission,
    Club,
    GameMode,
    GooglePlay,
    GoogleAchievement,
    Roster,
    Market,
    Achievement,
    Shop,
    SpecialShop,
    SpecialPriceShop,
    ConditionShop,
    Season,
    PvpSimul,
    PvpAction,
}

/// <summary>Says what a button of the lobby is for.</summary>
public sealed class ButtonEnumAttatcher : Component
{
    public ButtonType type;
}

/// <summary>The panel of the lobby: a page with the team and all doors, and one with the game modes.</summary>
public sealed class MainMenuSceneUI : UIBase
{
    const int nothingToShowText = 1100073,
        dailyText = 1500010,
        friendsText = 1500011,
        guideText = 1500013,
        eventsText = 1500014,
        marketText = 1500016,
        shopText = 1500017,
        listedText = 1500026,
        soldText = 1500027,
        rosterValueText = 1500028,
        specialsText = 1500029,
        halfPriceText = 1500030,
        playBallText = 1500031,
        freeGiftText = 1500032,
        missionsText = 1500033,
        clubText = 1500034,
        achievementsText = 1500035,
        teamText = 1500036;

    const int titleTID = 1500001;
    /// <summary>
    /// The position is the slot in unit_StringUI, so new texts must match the order of its labels.
    /// marketText stands here twice, for slots 0 and 11.
    /// </summary>
    static readonly int[] strings =
    [
        marketText,
        rosterValueText,
        dailyText,
        friendsText,
        freeGiftText,
        guideText,
        eventsText,
        missionsText,
        clubText,
        achievementsText,
        teamText,
        marketText,
        shopText,
        specialsText,
        halfPriceText,
        playBallText,
    ];

    public GameObject obj_MainMenu = null!,
        obj_GameMode = null!,
        rootScene = null!,
        rootPopup = null!;
    public Unit.UnitStringUI unit_StringUI = null!;
    public GameModePageUI ui_GameModePage = null!;
    public SpecialShopBtnGroup specialShopGroup = new();
    public Unit.UnitPowerUI teamPowerUI = null!;
    public RawImage texture_Player = null!;
    public Unit.UnitTeamUI unit_TeamUI = null!;
    public JerseyUI jersey = null!;
    public Text label_RosterValue = null!,
        label_MarketReg = null!,
        label_MarketSell = null!;
    public Action<int>? onMoveContents;
    public Action<SceneType, int, bool>? onClickSceneChange;
    /// <summary>
    /// Starts as MainMenu, the enum's first value, so Init can show the bottom bar before any page
    /// has been chosen.
    /// </summary>
    State state;

    static int MARKET_MAX_REGCOUNT => (int)MarketConfigTBL.GetValue(MarketConfigType.MARKET_MAX_REGIST);

    public override void Init()
    {
        base.Init();
        MainUI.SetScenePopupDepth(rootPopup);
        ui_GameModePage.Init();
        // The page reports to this panel's forwarder and not to the scene, whose callback is set
        // only after Init and is looked up at each click.
        ui_GameModePage.onClickSceneChange = OnClickSceneChange;
        ShowBottomBar();
        SetString();
    }

    void SetString()
    {
        for (int i = 0; i < strings.Length; i++)
            unit_StringUI.SetString(i, strings[i]);
    }

    public void Apply()
    {
        // Without a created team the power display is left untouched; the steps below run either
        // way and cope with a missing star player.
        if (UserInfo.Inst.team.isCreated)
            User.UIs.UserInfoUI.ShowPower(teamPowerUI, UserInfo.Inst.GetRoster(0));
        RefreshTeamUI();
        // What is on offer already; the server's answer may bring more.
        AdjustShopUI();
        // Each Apply begins on the main page, whatever page was open before.
        OnChangeState(State.MainMenu);
    }

    /// <summary>The team's name, and its best batter in its colours.</summary>
    public void RefreshTeamUI()
    {
        var team = UserInfo.Inst.team;
        unit_TeamUI.Apply(team.team);
        // Looks only at the first BatterLineupCount batters. With overalls of 70, 82 and 82 the
        // second one wins, as MaxBy keeps the first of equals; with no batters the star is null.
        var star = team.roster.GetLineupBatters().Take(LineupCountDefine.BatterLineupCount).MaxBy(static p => p.overall)?.playerData;
        jersey.Apply(star, team.team);
        // Takes the same star as the jersey, so that the name, the number and the picture belong
        // to one player.
        UIUtil.SetRawImage(texture_Player, GetPlayerTexture(star, team.team));
    }

    /// <summary>The player keeps his own looks in the team's colours; without one, a picture that all share.</summary>
    static Texture? GetPlayerTexture(PlayerData? star, TeamInfoData? team)
    {
        // The colours and the name of the shared picture both come from the team, so without one
        // there is no picture to look for.
        if (team == null)
            return null;
        // Pictures are named after the team in one language.
        return (star == null ? null : Portraits.GetBack(star, team.teamTID))
            ?? AssetManager.LoadAsset<Texture>(
                "Texture/MainMenu/Player",
                $"{GetString(team.teamNameShortNo, (int)Option.Language.Type.ENG)}_Player",
                true
            );
    }

    public void OnChangeState(State type)
    {
        // Must be set before ShowBottomBar, which reads the field and not the argument.
        state = type;
        ShowBottomBar();
        // Exactly one of the two pages is active: every state other than MainMenu shows the game
        // modes.
        UIUtil.SetActive(obj_GameMode, type != State.MainMenu);
        UIUtil.SetActive(obj_MainMenu, type == State.MainMenu);
    }

    /// <summary>
    /// The two flags are false and true on the main page, true and true on the game modes, and true
    /// and false for MAX.
    /// </summary>
    void ShowBottomBar() => MainBottomUI.Active(state != State.MainMenu, state != State.MAX, titleTID, "", null);

    /// <summary>
    /// On the game modes page, going back only returns to the main page, and true says that this
    /// was handled. On the main page false leaves the step to the caller.
    /// </summary>
    public override bool Shuts()
    {
        if (state == State.MainMenu)
            return false;
        OnMoveContents((int)State.MainMenu);
        return true;
    }

    public void Adjust(GProtocol.MenuDataContainer container)
    {
        AdjustShopUI();
        var market = container.marketData;
        // Written with group separators and no decimals: 1234567 reads 1,234,567 in an English
        // culture.
        UIUtil.SetText(label_RosterValue, $"{market.rosterPrice:N0}");
        UIUtil.SetText(label_MarketReg, listedText, market.regCount, MARKET_MAX_REGCOUNT);
        // The count also picks the colour option set next: 0 sales give option 0, while 1 or 7
        // both give option 1.
        UIUtil.SetText(label_MarketSell, soldText, market.sellCount);
        (label_MarketSell as Tarq.UI.UILabel)?.SetColorOption(Math.Min(market.sellCount, 1));
        ui_GameModePage.Apply(container);
    }

    public void AdjustShopUI() => specialShopGroup.Apply(this);

    public void ButtonAction(ButtonEnumAttatcher button)
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        switch (button.type)
        {
            case ButtonType.DailyCheck:
                AttendancePopupUI.Open();
                break;
            case ButtonType.Friend:
                OnClickSceneChange(SceneType.FriendScene, 0, true);
                break;
            case ButtonType.Mission:
                OnClickSceneChange(SceneType.MissionScene, 0, true);
                break;
            case ButtonType.Achievement:
                // Missions and achievements share one scene; subtype 1 asks for the achievements.
                OnClickSceneChange(SceneType.MissionScene, 1, true);
                break;
            case ButtonType.Club:
                OnClickSceneChange(SceneType.ClubScene, 0, true);
                break;
            case ButtonType.GameMode:
                // Changes the page within this panel, so no scene is loaded.
                OnMoveContents((int)State.GameMode);
                break;
            case ButtonType.Roster:
                OnClickSceneChange(SceneType.TeamManageScene, 0, true);
                break;
            case ButtonType.Market:
                OnClickSceneChange(SceneType.MarketScene, 0, true);
                break;
            case ButtonType.Shop:
                OnClickSceneChange(SceneType.ShopScene, 0, true);
                break;
            case ButtonType.SpecialShop:
                OnClickSceneChange(SceneType.ShopScene, 1, true);
                break;
            case ButtonType.SpecialPriceShop:
                // Asks the server for the special price goods and stays in the lobby; whatever is
                // shown follows from the answer.
                GProtocol.OnSend_R_SHOPPRODUCT_LIST(Shop.CategoryType.SpecialPrice);
                break;
            case ButtonType.ConditionShop:
                EventUIDispenser.Resurrect();
                break;
            // Reached only by types without a case above: AD_FreeGift, Guide, Event, GooglePlay
            // and GoogleAchievement. The mode buttons come later in the enum and are handled by
            // GameModePageUI.
            case <= ButtonType.GoogleAchievement:
                ToastPopupUI.Open(nothingToShowText, 2, isActiveBlock: true, isSkip: true);
                break;
        }
    }

    void OnMoveContents(int stateNum)
    {
        // With a listener the request goes to the scene, which calls OnChangeState in turn.
        // Without one the panel changes the page itself, so it also works before the scene has set
        // its callback.
        if (onMoveContents != null)
            onMoveContents(stateNum);
        else
            OnChangeState((State)stateNum);
    }

    void OnClickSceneChange(SceneType sceneType, int subType, bool force) => onClickSceneChange?.Invoke(sceneType, subType, force);

    public override void Refresh(int id)
    {
        base.Refresh(id);
        // Player strings affect the team name, the jersey and the picture, so these are rebuilt
        // together.
        if (id == (int)RefreshIDx.PlayerString)
            RefreshTeamUI();
        if (id != (int)RefreshIDx.SystemString)
            return;
        // New system strings need both calls: the game modes page has a unit_StringUI of its own.
        unit_StringUI.Refresh();
        ui_GameModePage.SetString();
    }

    // Nothing in the game uses this.
    public void RefreshUI(State type) => OnChangeState(type);
}
