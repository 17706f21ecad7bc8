using static Manage.Utility;

namespace TeamManage;

/// <summary>The questions before something is spent or lost.</summary>
static class Ask
{
    public static void Confirm(int titleID, string text, Action onOk) =>
        MessagePopupUI.Open(MsgType.OkCancel, OnOk(onOk), GetString(titleID), text);

    /// <summary>Shows the price beside the balance, or offers the shop to somebody who has too little.</summary>
    public static void Buy(int titleID, string text, MoneyType money, long price, Action onOk)
    {
        if (Shop.Utility.IsEnoughMoney(money, price))
            MessagePopupUI.Open(MsgType.Buy, OnOk(onOk), GetString(titleID), text, money, price);
    }

    static dgMsgInvoke OnOk(Action action) =>
        answer =>
        {
            if (answer == MsgID.Ok)
                action();
        };
}
