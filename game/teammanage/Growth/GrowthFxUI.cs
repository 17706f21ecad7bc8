using static Manage.Utility;

namespace TeamManage;

/// <summary>The full-screen outcome of an upgrade, a training or a trade. Its popups lie in its own layer.</summary>
public abstract class GrowthFxUI : FxUIBase
{
    const int shopTitle = 3009901,
        toShopText = 3009902,
        moneyNames = 3009903;
    static readonly UIResc messageUI = new("UIs/In_Mains", nameof(MessagePopupUI)),
        toastUI = new("UIs/In_Mains", nameof(ToastPopupUI));

    protected static T? OpenInFront<T>(UIResc resc)
        where T : UIBase
    {
        var popup = ActivePopupUI<T>(resc);
        popup?.transform.SetAsLastSibling();
        return popup;
    }

    protected static T? OpenPopup<T>()
        where T : UIBase => OpenInFront<T>(TeamManageSceneUI.PopupResc<T>());

    protected static MessagePopupUI? OpenMessage() => OpenInFront<MessagePopupUI>(messageUI);

    /// <summary>Offers the shop to somebody who has too little. Training points aren't sold there.</summary>
    public bool IsEnoughMoney(MoneyType type, long amount)
    {
        if (Manage.Item.Utility.IsEnoughMoney(type, amount))
            return true;
        if (type == MoneyType.Training)
            OpenInFront<ToastPopupUI>(toastUI)?.Apply(GetString(1910106), 0, false, true, null);
        else
            OpenMessage()
                ?.Apply(
                    MsgType.OkCancel,
                    GoToShop,
                    GetString(shopTitle),
                    $"{GetString(moneyNames + (int)type)}\n{GetString(toShopText)}",
                    null,
                    null
                );
        return false;
    }

    static void GoToShop(MsgID answer)
    {
        // Leaving the scene ends the effect.
        if (answer == MsgID.Ok)
            AppMove.Action(ContentsID._30005_ShopMoney);
    }
}
