using static PvPSimulDefineType;

namespace Versus;

/// <summary>Asks how the three opponents are to be changed: for free, for gold, or for an advertisement.</summary>
public sealed class VersusAIRefreshPopupUI : PopupUI
{
    const int yesText = 1001009,
        noText = 1001010,
        firstTitle = 2001000,
        availableText = 2001003,
        goldPriceText = 2001004,
        countOfMostText = 2001005,
        replaceOpponentsText = 2001006,
        freeOnceEveryMinutesText = 2001007,
        notEnoughGoldText = 2001011;

    public enum AIRefreshType
    {
        Free,
        Gold,
        Advertisement,
        Max,
    }

    /// <summary>One of the three ways.</summary>
    public sealed class ButtonUI
    {
        enum State
        {
            Normal,
            Select,
            Disabled,
        }

        public Tarq.UI.UIButton button_Change = null!;
        public Image sprite_BtnBG = null!;
        public Text label_Title = null!,
            label_Desc = null!;
        public Action<AIRefreshType>? onClickBtn;

        public AIRefreshType type { get; private set; } = AIRefreshType.Max;

        public void Init(AIRefreshType type)
        {
            if (type == AIRefreshType.Max)
                return;
            this.type = type;
            SetLock(false);
            SetSelected(AIRefreshType.Max);
            UIUtil.SetText(label_Title, firstTitle + (int)type);
            UIUtil.SetButtonAction(button_Change, OnClick);
        }

        public void Apply(int advertisementCount)
        {
            if (type == AIRefreshType.Advertisement)
                UIUtil.SetText(label_Desc, countOfMostText, advertisementCount, TicketInfo.simulTicketMaxCount);
            else if (type == AIRefreshType.Gold)
                UIUtil.SetText(label_Desc, goldPriceText, goldPrice);
        }

        public void SetLock(bool isLocked)
        {
            UIUtil.SetButtonEnabled(button_Change, !isLocked);
            UIUtil.UpdateState(button_Change, (int)(isLocked ? State.Disabled : State.Normal));
        }

        public void SetSelected(AIRefreshType selected)
        {
            UIUtil.SetImage(sprite_BtnBG, SpriteAtlasType.Common, selected == type ? "box_btn_02" : "box_btn_01");
            UIUtil.UpdateState(button_Change, (int)(selected == type ? State.Select : State.Normal));
        }

        public void SetTimerText(bool isLocked, string text)
        {
            if (type == AIRefreshType.Free)
                UIUtil.SetText(label_Desc, isLocked ? text : Manage.Utility.GetString(availableText));
        }

        void OnClick() => onClickBtn?.Invoke(type);
    }

    const int iAdvertisementCount = 5;

    /// <summary>In the order of <see cref="AIRefreshType"/>.</summary>
    public List<ButtonUI> buttonUIs = [];
    public Text label_BottomDesc = null!,
        label_BottomDesc2 = null!,
        label_Yes = null!,
        label_No = null!;
    public Action<RerollEnemy>? onClickRefresh;

    /// <summary>The wait for the free reroll is being counted down.</summary>
    bool bTimer;

    AIRefreshType type { get; set; } = AIRefreshType.Max;

    protected override int titleTID => 2001008;
    static ExpireTimer coolDown => VersusManager.Inst.simul.aiRefreshInfo.refreshTime;
    static int goldPrice => PvPSimulDefineTBL.GetData(eVersusDefine_RefreshItemCount);

    public override void Init()
    {
        base.Init();
        SetStatic();
        foreach (var (i, button) in buttonUIs.Index())
        {
            button.Init((AIRefreshType)i);
            button.onClickBtn = OnClickBtn;
        }
    }

    void SetStatic()
    {
        UIUtil.SetText(label_BottomDesc, replaceOpponentsText);
        UIUtil.SetText(label_BottomDesc2, freeOnceEveryMinutesText, PvPSimulDefineTBL.GetData(eVersusDefine_FreeRefreshCoolTime));
        UIUtil.SetText(label_Yes, yesText);
        UIUtil.SetText(label_No, noText);
    }

    public void Apply()
    {
        buttonUIs.ForEach(static button => button.Apply(iAdvertisementCount));
        ApplyTimer();
        OnClickBtn(bTimer ? AIRefreshType.Gold : AIRefreshType.Free);
    }

    void ApplyTimer()
    {
        bTimer = !coolDown.isExpire;
        var free = buttonUIs[(int)AIRefreshType.Free];
        free.SetTimerText(bTimer, Manage.Utility.GetExpireTimeEx(coolDown));
        if (!bTimer)
            free.SetLock(false);
    }

    protected override void OnFixedStep()
    {
        if (bTimer)
            ApplyTimer();
    }

    static bool CheckLock(AIRefreshType type) =>
        type switch
        {
            AIRefreshType.Free => !coolDown.isExpire,
            AIRefreshType.Gold => !Manage.Item.Utility.IsEnoughMoney(MoneyType.Gold, goldPrice),
            _ => false,
        };

    /// <summary>A lack of gold is told on confirming, not by a locked button.</summary>
    void SetSelected()
    {
        foreach (var button in buttonUIs)
        {
            button.SetSelected(type);
            if (button.type != AIRefreshType.Gold && CheckLock(button.type))
                button.SetLock(true);
        }
    }

    void OnClickBtn(AIRefreshType type)
    {
        this.type = type;
        SetSelected();
    }

    public void OnClickRefresh()
    {
        if (type == AIRefreshType.Max)
            return;
        if (type == AIRefreshType.Gold && CheckLock(type))
        {
            ToastPopupUI.Open(notEnoughGoldText);
            return;
        }
        onClickRefresh?.Invoke(TypeChangeRerollEnemy(type));
        SetActive(false);
    }

    static RerollEnemy TypeChangeRerollEnemy(AIRefreshType type) =>
        type switch
        {
            AIRefreshType.Free => RerollEnemy.Free,
            AIRefreshType.Gold => RerollEnemy.Paid,
            AIRefreshType.Advertisement => RerollEnemy.AD,
            _ => RerollEnemy.None,
        };
}
