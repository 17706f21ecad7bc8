namespace Versus;

/// <summary>A page of the scene, with its panel.</summary>
public abstract class SubScene<TPanel>(VersusScene scene, SceneType sceneType)
    : SubScene<VersusScene, VersusSceneUI, VersusSceneProtocol, SceneType, RefreshID, TPanel>(scene, sceneType, isRoot: true, isBack: false)
    where TPanel : UIBase
{
    const int toShopText = 115136003;

    protected static VersusManager versusMgr => VersusManager.Inst;

    protected T? OpenPopup<T>(PopupType type)
        where T : UIBase => sceneUI?.ActiveUI<T>(type);

    /// <summary>False when the season has ended while its hub was open. The hub is then loaded again, which settles it.</summary>
    protected bool CheckSeason(ExpireTimer seasonEnd)
    {
        if (seasonEnd.isExpire)
            scene.OnChangeSubScene();
        return !seasonEnd.isExpire;
    }

    /// <summary>Whoever has too few tickets for a match is told when the next one comes, and where he gets some now.</summary>
    protected static bool CheckTickets(TicketInfo tickets, int titleTID, int messageTID)
    {
        if (tickets.heldCount >= tickets.cost)
            return true;
        MessagePopupUI.Open(
            MsgType.OkCancel,
            OnTicketAnswer,
            Manage.Utility.GetString(titleTID),
            Manage.Utility.GetStringFormat(messageTID, tickets.timeToNext),
            Manage.Utility.GetString(toShopText)
        );
        return false;
    }

    static void OnTicketAnswer(MsgID answer)
    {
        if (answer == MsgID.Ok)
            AppMove.Action(ContentsID._30003_ShopItem);
    }
}
