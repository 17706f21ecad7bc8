/// <summary>The buttons of a message popup, as bits; with all of them it asks for a purchase.</summary>
public enum MsgType
{
    Ok = 1,
    Cancel = 2,
    OkCancel = 3,
    Buy = 7,
}

public enum MsgID
{
    None = 0,
    Ok = 1,
    Cancel = 2,
}

public delegate void dgMsgInvoke(MsgID selMsgID);

/// <summary>A question or a notice. One at a time: a new one replaces the old one, whose callback is dropped.</summary>
public class MessagePopupUI : UIBase
{
    const int okText = 1001001,
        cancelText = 1001002,
        youHaveText = 3000028,
        youNeedText = 3000029;

    public class ButtonItem
    {
        public Button button = null!;
        public Text label_Desc = null!;

        public void SetActive(bool value) => UIUtil.SetActive(button, value);

        public void SetLabel(string text) => UIUtil.SetText(label_Desc, text);
    }

    public static MessagePopupUI? main;

    public PopupFrameUI? frameUI;
    public ButtonItem btn_OK = new(),
        btn_Cancel = new();
    public Text label_Msg = null!,
        label_BuyMsg = null!;
    public GameObject group_Normal = null!,
        group_Buy = null!;
    public List<Image> sprites_Money = [];
    public Text label_CurMoneyTitle = null!,
        label_CurMoney = null!,
        label_NeedMoneyTitle = null!,
        label_NeedMoney = null!;
    MsgType msgType = MsgType.Ok;
    dgMsgInvoke? onMessage;

    /// <param name="okID">The text of the button that agrees; without one it has its usual text.</param>
    public static MessagePopupUI? Open(
        MsgType msgType,
        dgMsgInvoke? onMsg,
        int titleID,
        int msgID,
        int? okID = null,
        int? cancelID = null
    ) => Open(msgType, onMsg, Text(titleID)!, Text(msgID)!, Text(okID), Text(cancelID));

    static string? Text(int? id) => id is { } given ? Manage.Utility.GetString(given) : null;

    public static MessagePopupUI? Open(
        MsgType msgType,
        dgMsgInvoke? onMsg,
        string title,
        string msg,
        string? ok = null,
        string? cancel = null
    )
    {
        main?.Apply(msgType, onMsg, title, msg, ok, cancel);
        return main;
    }

    /// <summary>Asks for a purchase, with what the user has and what it costs.</summary>
    public static MessagePopupUI? Open(MsgType msgType, dgMsgInvoke? onMsg, string title, string msg, MoneyType moneyType, long needMoney)
    {
        main?.Apply(msgType, onMsg, title, msg, moneyType, needMoney);
        return main;
    }

    /// <summary>Closes an open question without an answer, because the screen that asked it is gone. A plain notice stays.</summary>
    public static void Withdraw()
    {
        if (main?.onMessage == null)
            return;
        main.onMessage = null;
        main.SetActive(false);
    }

    public void Apply(MsgType msgType, dgMsgInvoke? onMsg, string title, string msg, MoneyType moneyType, long needMoney, string? ok = null)
    {
        Apply(msgType, onMsg, title, msg, ok, null);
        UIUtil.SetText(label_CurMoneyTitle, youHaveText);
        UIUtil.SetText(label_NeedMoneyTitle, youNeedText);
        var atlas = Manage.Utility.GetSpriteAtlas(SpriteAtlasType.Common);
        foreach (var icon in sprites_Money)
            UIUtil.SetImage(icon, atlas, Manage.Item.Utility.GetMoneyIconName(moneyType, false));
        UIUtil.SetText(label_CurMoney, Manage.Utility.GetNumberString(UserInfo.Inst.GetMoney(moneyType)));
        UIUtil.SetText(label_NeedMoney, Manage.Utility.GetNumberString(needMoney));
    }

    public override void Init()
    {
        base.Init();
        frameUI?.Init(null);
    }

    public void Apply(MsgType msgType, dgMsgInvoke? onMsg, string title, string msg, string? ok, string? cancel)
    {
        this.msgType = msgType;
        onMessage = onMsg;
        SetActive(true);
        GetComponent<PressGuard>()?.Restart();
        ApplyBtn(msgType, ok, cancel);
        ApplyFrameUI(title);
        bool isBuy = (msgType & MsgType.Buy) == MsgType.Buy;
        UIUtil.SetActive(group_Buy, isBuy);
        UIUtil.SetActive(group_Normal, !isBuy);
        UIUtil.SetText(isBuy ? label_BuyMsg : label_Msg, msg);
    }

    void ApplyBtn(MsgType msgType, string? ok, string? cancel)
    {
        btn_OK.SetActive((msgType & MsgType.Ok) != 0);
        btn_Cancel.SetActive((msgType & MsgType.Cancel) != 0);
        btn_OK.SetLabel(string.IsNullOrEmpty(ok) ? Manage.Utility.GetString(okText) : ok);
        btn_Cancel.SetLabel(string.IsNullOrEmpty(cancel) ? Manage.Utility.GetString(cancelText) : cancel);
    }

    void ApplyFrameUI(string title) => frameUI?.SetTitle(title);

    public void OnOk()
    {
        OnMessage(MsgID.Ok);
        AppSound.PlayUISound(UIEffectSound.Ok);
    }

    public void OnCancel()
    {
        OnMessage(MsgID.Cancel);
        AppSound.PlayUISound(UIEffectSound.Cancel);
    }

    /// <summary>The frame's close button answers as the back key does.</summary>
    public void OnClose() => Shuts();

    /// <summary>Hidden and forgotten first: the callback may open the popup again.</summary>
    void OnMessage(MsgID msgID)
    {
        SetActive(false);
        var callback = onMessage;
        onMessage = null;
        callback?.Invoke(msgID);
    }

    public override bool Shuts()
    {
        if (msgType == MsgType.Ok)
            OnOk();
        else
            OnCancel();
        return true;
    }
}
