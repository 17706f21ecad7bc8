using Match;

namespace Season;

/// <summary>Asks how the next game is to be played.</summary>
public sealed class MatchConfigPopupUI : PopupUI
{
    const int youBatAndPitchText = 2101112,
        youBatFromThisInningOnText = 2101113,
        youPitchFromThisInningOnText = 2101114;

    public enum ModeType
    {
        Play_All,
        Play_Attack,
        Play_Defense,
        Auto_Simul,
        Auto_Quick,
        Max,
    }

    /// <summary>One of the five choices.</summary>
    public sealed class ModeSlotUI : Component
    {
        public ModeType modeType = ModeType.Max;
        public Button button_Mode = null!;
        public Action<ModeType>? onSelect;

        public void OnClick() => onSelect?.Invoke(modeType);

        public void SetSelected(ModeType mode) => button_Mode.selected = mode == modeType;
    }

    /// <summary>The inning to take over in, or the number of games in a row.</summary>
    public sealed class ModeSliderUI : Component
    {
        const int inningTitle = 2101115,
            inningUnit = 2101116,
            gamesTitle = 2101117,
            gamesUnit = 2101118,
            gamesText = 2101119,
            paidGamesText = 115136005;

        /// <summary>What the user does from that inning on, by mode.</summary>
        static readonly int[] inningTexts = [youBatAndPitchText, youBatFromThisInningOnText, youPitchFromThisInningOnText];

        public Text text_Title = null!,
            text_Desc = null!,
            text_Unit = null!,
            text_Value = null!;

        /// <summary>Shown when not all of the chosen games pay.</summary>
        public Text text_Gold = null!;
        public Slider slider = null!;

        /// <summary>Of the next games, as many still earn gold today.</summary>
        int paidGames;
        bool byHand;

        public int selValue => (int)slider.value;

        /// <param name="gamesLeft">As many games can be played in a row.</param>
        public void SetMode(ModeType mode, int gamesLeft, int paidGames)
        {
            (byHand, this.paidGames) = (mode < ModeType.Auto_Simul, paidGames);
            UIUtil.SetText(text_Title, byHand ? inningTitle : gamesTitle);
            UIUtil.SetText(text_Unit, byHand ? inningUnit : gamesUnit);
            UIUtil.SetText(text_Desc, byHand ? inningTexts[(int)mode] : gamesText);
            var (value, most) = mode switch
            {
                < ModeType.Auto_Simul => (Config.regPlayStartInning, Config.maxPlayStartInning),
                ModeType.Auto_Simul => (Config.regSimulAutoCount, Math.Min(Config.maxSimulAutoCount, gamesLeft)),
                _ => (Config.regQuickAutoCount, Math.Min(Config.maxQuickAutoCount, Math.Min(gamesLeft, ticketCount))),
            };
            (slider.minValue, slider.maxValue) = (1, Math.Max(1, most));
            slider.value = Math.Min(value, slider.maxValue);
            OnChange(slider.value);
        }

        public void OnChange(float value)
        {
            UIUtil.SetText(text_Value, $"{(int)value}");
            UIUtil.SetActive(text_Gold, (byHand ? 1 : (int)value) > paidGames);
            UIUtil.SetText(text_Gold, paidGamesText, DayLimits.paidGames, paidGames);
        }
    }

    const int ticketTitle = 2101103,
        noTicketText = 115136001,
        moreTicketsText = 115136002,
        toShopText = 115136003,
        rewardsWaitText = 115136004,
        dailyRewardsText = 3200001;

    /// <summary>By mode.</summary>
    static readonly PlayStyle[] styles = [PlayStyle.PlayAll, PlayStyle.Attack, PlayStyle.Defense, PlayStyle.Simul, PlayStyle.Quick];

    public List<ModeSlotUI> unit_slots = [];
    public ModeSliderUI unit_slider = null!;
    public Text text_Ticket = null!;

    SeasonManager? sMgr;
    Action? onAction;
    bool isAllStar;
    int shownTickets;

    ModeType selMode { get; set; } = ModeType.Max;

    protected override int titleTID => 2101100;

    public override void Init()
    {
        base.Init();
        unit_slots.ForEach(slot => slot.onSelect = OnClickMode);
    }

    public void Apply(SeasonManager sMgr, Action? onAction, bool isAllStar)
    {
        (this.sMgr, this.onAction, this.isAllStar, selMode) = (sMgr, onAction, isAllStar, ModeType.Max);
        SetTicket();
        OnSelectMode(GetModeType(sMgr.playStyle));
    }

    static ModeType GetModeType(PlayStyle style) => (ModeType)Math.Max(0, Array.IndexOf(styles, style));

    void SetTicket()
    {
        shownTickets = ticketCount;
        UIUtil.SetText(text_Ticket, $"{shownTickets}");
    }

    /// <summary>The daily rewards, which open in front of it, may bring tickets.</summary>
    protected override void OnFrame()
    {
        if (ticketCount == shownTickets)
            return;
        SetTicket();
        SetSlider();
    }

    static int ticketCount => Utility.GetHoldingQuickTicketCount();
    static bool hasTicket => ticketCount > 0;

    void OnClickMode(ModeType mode)
    {
        OnSelectMode(mode);
        if (mode == ModeType.Auto_Quick)
            RequireTicket();
    }

    /// <summary>False without a ticket. The user is then told where he gets some.</summary>
    public static bool RequireTicket()
    {
        if (!hasTicket)
            OfferTickets(noTicketText);
        return hasTicket;
    }

    /// <summary>Without a ticket the game is watched instead.</summary>
    void OnSelectMode(ModeType mode)
    {
        if (mode == ModeType.Auto_Quick && !hasTicket)
            mode = ModeType.Auto_Simul;
        if (mode == selMode)
            return;
        selMode = mode;
        unit_slots.ForEach(slot => slot.SetSelected(mode));
        SetSlider();
    }

    /// <summary>The all-star game is one alone, and pays its prize on any day.</summary>
    void SetSlider()
    {
        if (isAllStar || sMgr == null)
            unit_slider.SetMode(selMode, gamesLeft: 1, paidGames: 1);
        else
            unit_slider.SetMode(selMode, Math.Min(SeasonDaysUI.GamesInARow(sMgr), DayLimits.gamesLeft), DayLimits.paidGamesLeft);
    }

    public void OnClickValue(int delta) => unit_slider.slider.value += delta;

    public void OnClickOk()
    {
        var action = onAction;
        if (sMgr != null)
            OnAction(sMgr);
        OnClose();
        action?.Invoke();
    }

    void OnAction(SeasonManager season)
    {
        season.ApplyPlayStyle(styles[(int)selMode]);
        if (selMode < ModeType.Auto_Simul)
            season.ApplyPlayStartInning(unit_slider.selValue);
        else if (selMode == ModeType.Auto_Simul && !isAllStar)
            season.ApplySimulCount(unit_slider.selValue);
        else if (!isAllStar)
            season.ApplyQuickCount(unit_slider.selValue);
    }

    public override void OnClose()
    {
        (sMgr, onAction) = (null, null);
        base.OnClose();
    }

    public void OnClickBuyTicket() => OfferTickets(hasTicket ? moreTicketsText : noTicketText);

    /// <summary>Nobody has to buy what he can have for nothing.</summary>
    static void OfferTickets(int textTID)
    {
        if (!hasTicket && GameNotiManager.Inst.GetNotiInfo(GameNotiType.Attend) is { isActive: true })
            MessagePopupUI.Open(MsgType.OkCancel, OnDailyAnswer, ticketTitle, rewardsWaitText, dailyRewardsText);
        else
            MessagePopupUI.Open(MsgType.OkCancel, OnBuyAnswer, ticketTitle, textTID, toShopText);
    }

    static void OnDailyAnswer(MsgID answer)
    {
        if (answer != MsgID.Ok)
            return;
        // A match is left for them, as it is for the shop.
        if (AppScene.sceneType == global::SceneType.SeasonScene)
            AttendancePopupUI.OpenFor(Utility.GetQuickTicketCount());
        else
            AppScene.Load(global::SceneType.MainMenuScene, MainMenu.MainMenuScene.dailyRewards, true);
    }

    static void OnBuyAnswer(MsgID answer)
    {
        if (answer == MsgID.Ok)
            AppMove.Action(ContentsID._30003_ShopItem);
    }
}
