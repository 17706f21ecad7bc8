namespace TeamManage;

/// <summary>The full-screen outcome of an upgrade, a training or a trade. Its popups lie in its own layer.</summary>
public abstract class GrowthFxUI : FxUIBase
{
    static readonly UIResc messageUI = new("UIs/In_Mains", nameof(MessagePopupUI));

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

    /// <summary>Says where more of it can be had when it is not enough. Leaving the scene ends the effect.</summary>
    public bool IsEnoughMoney(MoneyType type, long amount)
    {
        if (Manage.Item.Utility.IsEnoughMoney(type, amount))
            return true;
        var shortage = Shop.Shortage.Of(type);
        OpenMessage()?.Apply(MsgType.OkCancel, shortage.OnAnswer, Shop.Shortage.title, shortage.question, null, null);
        return false;
    }
}
