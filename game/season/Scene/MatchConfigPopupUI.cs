/*
 * Lets the user choose a play style and one number, and stores both in the SeasonManager on OK.
 * Apply must run at each opening: it takes the manager and the callback, which OnClose drops
 * again. Clicks on a slot go through OnSelectMode, which marks the slot and gives the slider the
 * range of that mode. OnClickOk saves, closes and only then runs the callback.
 */
using Match;

namespace Season;

/// <summary>Asks how the next game is to be played.</summary>
public sealed class MatchConfigPopupUI : PopupUI
{
    const int youBatAndPitchText = 2101112,
        youBatFromThisInningOnText = 2101113,
        youPitchFromThisInningOnText = 2101114;

    /// <summary>
    /// The order matters. Modes below Auto_Simul are played by hand and index inningTexts, and the
    /// first five index styles, so a new mode must be placed in step with both arrays.
    /// </summary>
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
            gamesText = 2101119;

        /// <summary>What the user does from that inning on, by mode.</summary>
        static readonly int[] inningTexts = [youBatAndPitchText, youBatFromThisInningOnText, youPitchFromThisInningOnText];

        public Text text_Title = null!,
            text_Desc = null!,
            text_Unit = null!,
            text_Value = null!;
        public Slider slider = null!;

        public int selValue => (int)slider.value;

        public void SetMode(ModeType mode, bool isAllStar)
        {
            // Decides what the number means: the inning to start in by hand, else a count of
            // games.
            bool byHand = mode < ModeType.Auto_Simul;
            UIUtil.SetText(text_Title, byHand ? inningTitle : gamesTitle);
            UIUtil.SetText(text_Unit, byHand ? inningUnit : gamesUnit);
            UIUtil.SetText(text_Desc, byHand ? inningTexts[(int)mode] : gamesText);
            // The arms are tried from the top, so an all-star game played by hand still offers an
            // inning. Only its automatic modes are held to 1 of 1, whatever counts the Config has.
            var (value, most) = mode switch
            {
                < ModeType.Auto_Simul => (Config.regPlayStartInning, Config.maxPlayStartInning),
                _ when isAllStar => (1, 1),
                ModeType.Auto_Simul => (Config.regSimulAutoCount, Config.maxSimulAutoCount),
                _ => (Config.regQuickAutoCount, Config.maxQuickAutoCount),
            };
            (slider.minValue, slider.maxValue) = (1, most);
            // Set after the range, so that the value is placed in this mode's range and not in the
            // last one's.
            slider.value = value;
            // Called directly, so the text is written even if the slider had this value already
            // and reports no change.
            OnChange(slider.value);
        }

        public void OnChange(float value) => UIUtil.SetText(text_Value, $"{(int)value}");
    }

    /// <summary>By mode.</summary>
    static readonly PlayStyle[] styles = [PlayStyle.PlayAll, PlayStyle.Attack, PlayStyle.Defense, PlayStyle.Simul, PlayStyle.Quick];

    public List<ModeSlotUI> unit_slots = [];
    public ModeSliderUI unit_slider = null!;
    public Text text_Ticket = null!;

    SeasonManager? sMgr;
    Action? onAction;
    bool isAllStar;

    ModeType selMode { get; set; } = ModeType.Max;

    protected override int titleTID => 2101100;

    public override void Init()
    {
        base.Init();
        unit_slots.ForEach(slot => slot.onSelect = OnClickMode);
    }

    /// <summary>
    /// selMode goes back to Max, which no slot stands for. Otherwise OnSelectMode would return
    /// early when the stored style equals the last choice, and the slider would keep its old range.
    /// </summary>
    public void Apply(SeasonManager sMgr, Action? onAction, bool isAllStar)
    {
        (this.sMgr, this.onAction, this.isAllStar, selMode) = (sMgr, onAction, isAllStar, ModeType.Max);
        SetTicket();
        OnSelectMode(GetModeType(sMgr.playStyle));
    }

    /// <summary>
    /// A style's place in styles is its mode: Quick is at 4, which is Auto_Quick. A style that
    /// isn't listed gives -1, raised to 0, so Play_All is chosen.
    /// </summary>
    static ModeType GetModeType(PlayStyle style) => (ModeType)Math.Max(0, Array.IndexOf(styles, style));

    void SetTicket() => UIUtil.SetText(text_Ticket, $"{ticketCount}");

    /// <summary>
    /// Counted anew at each read, so the choice of a mode goes by the tickets held at that moment.
    /// </summary>
    static int ticketCount => Utility.GetHoldingQuickTicketCount();
    static bool hasTicket => ticketCount > 0;

    void OnClickMode(ModeType mode)
    {
        // The selection comes first and may fall back to Auto_Simul, but the ticket check below
        // still goes by the mode that was clicked.
        OnSelectMode(mode);
        // Without a ticket he is asked whether to go to the shop.
        if (mode == ModeType.Auto_Quick)
            Shop.Utility.IsEnoughItemCount(Utility.GetQuickTicketCount(), 1);
    }

    /// <summary>Without a ticket the game is watched instead.</summary>
    void OnSelectMode(ModeType mode)
    {
        if (mode == ModeType.Auto_Quick && !hasTicket)
            mode = ModeType.Auto_Simul;
        // Compared after the fallback, so a click on Auto_Quick without a ticket leaves a slider
        // already set for Auto_Simul as it is.
        if (mode == selMode)
            return;
        selMode = mode;
        unit_slots.ForEach(slot => slot.SetSelected(mode));
        SetSlider();
    }

    /// <summary>The all-star game is one alone.</summary>
    void SetSlider() => unit_slider.SetMode(selMode, isAllStar);

    public void OnClickValue(int delta) => unit_slider.slider.value += delta;

    public void OnClickOk()
    {
        // Copied because OnClose sets onAction to null. It runs last, when the choices are stored
        // and the popup is closed.
        var action = onAction;
        if (sMgr != null)
            OnAction(sMgr);
        OnClose();
        action?.Invoke();
    }

    void OnAction(SeasonManager season)
    {
        // selMode must be a real choice here, as Max would lie beyond the end of styles. Apply
        // sees to that by selecting a mode.
        season.ApplyPlayStyle(styles[(int)selMode]);
        // An all-star game stores its style and inning but not its count, so its forced 1 doesn't
        // overwrite the number of games chosen for the season.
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

    public void OnClickBuyTicket() => MessagePopupUI.Open(MsgType.OkCancel, OnBuyAnswer, Shop.Shortage.titleText, Shop.Shortage.toShopText);

    static void OnBuyAnswer(MsgID answer)
    {
        if (answer == MsgID.Ok)
            AppMove.Action(ContentsID._30003_ShopItem);
    }
}
