/*
 * Shows a trade offer, lets the user draw another or accept it, and then reveals the card.
 * TradeFxUI holds the state and plays the motions, while TradeProcessPopupUI switches between the
 * views and passes clicks up to it. The inherited isPlaying blocks input both during a motion and
 * while a request waits, and is released by OnFinish or OnRefused. isResult tells an open offer
 * from a finished trade, which decides what closing does.
 */
using System.Collections;
using static Manage.Utility;

namespace TeamManage;

/// <summary>An offer, to be taken or drawn again, and then the card that it has brought.</summary>
public sealed class TradeFxUI : GrowthFxUI
{
    const int anotherOfferText = 1930023,
        dropOfferText = 1930024;

    public const float skipSpeed = 40;
    const string startState = "FX_Trade_Start",
        changeState = "FX_Trade_Change",
        endState = "FX_Trade_End";

    public TradeProcessPopupUI boxUI = null!;
    public Animator animator = null!;
    public EventTriggerFx eventTriggerFx = null!;
    public Button btn_Skip = null!;

    /// <summary>Both send a request, and tell whether it has gone out.</summary>
    public Func<int, MoneyType, long, bool>? onChangeList;
    public Func<bool>? onConfirmTrade;

    /// <summary>A card has been received.</summary>
    bool isResult;

    public static TradeFxUI? Get() => GetUI<TradeFxUI>();

    public static TradeFxUI? Open(TradeListInfo info, bool isChangeList)
    {
        var effect = ActiveUI<TradeFxUI>();
        effect?.Apply(info, isChangeList);
        return effect;
    }

    /// <summary>
    /// The events of the motion drive the rest: onStart swaps the offer for the result view, and
    /// onFinish frees the input again.
    /// </summary>
    public override void Init()
    {
        boxUI.Init();
        boxUI.onDetail = OnDetail;
        boxUI.onChangeList = OnChangeList;
        boxUI.onConfirmTrade = OnConfirmTrade;
        boxUI.onForceClose = OnForceClose;
        eventTriggerFx.onStart = boxUI.OnResult;
        eventTriggerFx.onFinish = OnFinish;
    }

    void Apply(TradeListInfo info, bool isChangeList)
    {
        // A new offer ends the state of an earlier result, so that closing it leaves the scene
        // again.
        isResult = false;
        boxUI.Apply(info, isChangeList);
        Play(isChangeList ? changeState : startState);
    }

    /// <summary>
    /// The result view is filled while the offer is still shown; OnResult reveals it later.
    /// </summary>
    public void CofirmTrade(PlayerBase card)
    {
        isResult = true;
        boxUI.ConfirmTrade(card);
        Play(endState);
    }

    void Play(string state)
    {
        isPlaying = true;
        btn_Skip.Show(true);
        // OnSkip leaves the speed at 40, so it is set back for each motion.
        animator.speed = 1;
        animator.Play(state);
        animator.Advance(0);
    }

    /// <summary>Hurries the motions to their ends, so that all their events still come.</summary>
    public void OnSkip()
    {
        animator.speed = skipSpeed;
        boxUI.tradeSelectUI.cardList.Skip();
    }

    void OnFinish()
    {
        isPlaying = false;
        btn_Skip.Show(false);
    }

    /// <summary>The offer stays as it is, and can be answered again.</summary>
    public void OnRefused() => isPlaying = false;

    /// <summary>No other trade can begin before this one is taken, so closing an open offer leaves the scene.</summary>
    public override void SetActive(bool value)
    {
        // Worked out before the base call, which changes isActive. Closing during a motion or
        // after a result only hides the effect.
        bool leaves = !value && isActive && !isPlaying && !isResult;
        base.SetActive(value);
        // A change of scene hides the effect too, and then destroys it.
        if (leaves)
            AppMaster.appMgr.StartRoutine(LeaveUnlessDestroyed());
    }

    /// <summary>
    /// Waits one frame to tell the two cases apart: if the scene was changing, the effect is
    /// destroyed by then and nothing more is done. The routine runs on appMgr because the effect
    /// itself has just been hidden.
    /// </summary>
    IEnumerator LeaveUnlessDestroyed()
    {
        yield return null;
        if (!isDestroyed)
            AppMove.Action(ContentsID._10000_MainMenu);
    }

    void OnDetail(PlayerBase card)
    {
        if (!isPlaying)
            OpenPopup<PlayerDetailPopupUI>()?.Apply(card, !card.isPitcher, isMyCard: false);
    }

    /// <summary>
    /// Without a row for the grade the price is the largest long, so that a gap in the table
    /// doesn't make a new offer free.
    /// </summary>
    static (MoneyType type, long value) GetMoney(TradeListInfo info) =>
        TradeGradeTBL.GetData(info.grade) is { } row ? (row.moneyType, row.moneyValue) : (MoneyType.Cash, long.MaxValue);

    /// <summary>
    /// Type and price are read once, so the question, the check of the balance and the request all
    /// use the same values.
    /// </summary>
    void OnChangeList(TradeListInfo info)
    {
        if (isPlaying || isResult)
            return;
        var (type, price) = GetMoney(info);
        string title = GetString(anotherOfferText);
        OpenMessage()?.Apply(MsgType.Buy, OnAnswer, title, GetString(dropOfferText), type, price, title);

        void OnAnswer(MsgID answer)
        {
            if (answer == MsgID.Ok && IsEnoughMoney(type, price))
                isPlaying = onChangeList?.Invoke(info.id, type, price) ?? false;
        }
    }

    /// <summary>
    /// Blocks further clicks once the request is out, so one offer isn't confirmed twice.
    /// </summary>
    void OnConfirmTrade()
    {
        if (!isPlaying && !isResult)
            isPlaying = onConfirmTrade?.Invoke() ?? false;
    }

    /// <summary>
    /// Closing goes through SetActive, so with an open offer it also leads to the main menu.
    /// </summary>
    void OnForceClose()
    {
        if (!isPlaying)
            SetActive(false);
    }
}

/// <summary>The two views of the trade effect.</summary>
public sealed class TradeProcessPopupUI : UIBase
{
    public TradeSelectUI tradeSelectUI = null!;
    public TradeResultUI tradeResultUI = null!;
    public Action<PlayerBase>? onDetail;
    public Action<TradeListInfo>? onChangeList;
    public Action? onConfirmTrade,
        onForceClose;
    /// <summary>
    /// The offer from the last Apply; ConfirmTrade and the click for another offer need it, so
    /// Apply has to come first.
    /// </summary>
    TradeListInfo info = null!;

    /// <summary>
    /// The lambda looks up onDetail at each click, so it may be set after Init, as TradeFxUI does.
    /// </summary>
    public override void Init() => tradeSelectUI.cardList.Init(gameObject, card => onDetail?.Invoke(card));

    public void Apply(TradeListInfo offer, bool isChangeList)
    {
        info = offer;
        // The result view may still be open from the last trade.
        tradeResultUI.SetActive(false);
        tradeSelectUI.SetActive(true);
        tradeSelectUI.cardList.SetItems(offer, isChangeList);
    }

    public void ConfirmTrade(PlayerBase card) => tradeResultUI.ConfirmTrade(card, info);

    public void OnResult()
    {
        tradeSelectUI.SetActive(false);
        tradeResultUI.SetActive(true);
        AppSound.PlayUISound(UIEffectSound.Card);
    }

    /// <summary>
    /// Whether a click counts is decided by TradeFxUI, so the sound comes even when the click is
    /// then ignored.
    /// </summary>
    public void OnClickChangeList()
    {
        Sounds.Ok();
        onChangeList?.Invoke(info);
    }

    public void OnClickTrade()
    {
        Sounds.Ok();
        onConfirmTrade?.Invoke();
    }

    public void OnClickClose()
    {
        Sounds.Cancel();
        onForceClose?.Invoke();
    }
}
