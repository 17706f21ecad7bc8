namespace Versus;

/// <summary>A page of the scene, with its panel.</summary>
public abstract class SubScene<TPanel>(VersusScene scene, SceneType sceneType)
    : SubScene<VersusScene, VersusSceneUI, VersusSceneProtocol, SceneType, RefreshID, TPanel>(scene, sceneType, isRoot: true, isBack: false)
    where TPanel : UIBase
{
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

    /// <summary>Tells the user when he has too few tickets for a match.</summary>
    protected static bool CheckTickets(TicketInfo tickets, int titleTID, int messageTID)
    {
        if (tickets.heldCount >= tickets.cost)
            return true;
        MessagePopupUI.Open(MsgType.Ok, null, titleTID, messageTID);
        return false;
    }
}
