namespace Inven;

/// <summary>The mailbox. It loads page by page as the user scrolls.</summary>
public sealed class MailInvenScene(InvenScene scene) : SubScene<MailInvenSceneUI>(scene, SceneType.MailInven)
{
    /// <summary>A request counts its mails in one byte.</summary>
    const int mostAtOnce = byte.MaxValue;

    /// <summary>The last page loaded.</summary>
    public static int page { get; private set; }

    /// <summary>0: the newest first; 1: those that expire first.</summary>
    static int sort { get; set; }

    /// <summary>The next page that comes replaces the loaded list.</summary>
    public static bool isRefresh { get; private set; }

    static User.Mails mails => UserInfo.Inst.mails;

    public static void SetPage(int value) => page = value;

    static void SetSort(int value) => sort = value;

    public static void SetIsRefresh(bool value) => isRefresh = value;

    public override void Enter()
    {
        // Before the panel shows, or its rows would come back with the old list.
        mails.Reset();
        base.Enter();
        if (subSceneUI != null)
        {
            subSceneUI.onRecvBtnClick = OnRecvBtnClick;
            subSceneUI.onRecvAllBtnClick = OnRecvAllBtnClick;
            subSceneUI.onSortMail = OnSortMail;
            subSceneUI.onNextPage = RequestPage;
            subSceneUI.Reset();
            subSceneUI.Apply();
        }
        SetPage(1);
        SetSort(0);
        SetIsRefresh(false);
        RequestPage(1, 0);
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID)
        {
            case RefreshID.MAIL_LIST:
                subSceneUI?.Refresh();
                return true;
            case RefreshID.MAIL_RECV:
                subSceneUI?.OnMailsRemoved();
                ShowRewards(args[0] as List<RewardInfo>);
                return true;
            default:
                return false;
        }
    }

    /// <summary>A page was refused or not sent: it can be asked for again, and the list keeps its order.</summary>
    public void OnListFailed()
    {
        if (isRefresh)
        {
            SetSort(1 - sort);
            SetIsRefresh(false);
        }
        subSceneUI?.CancelRequest(sort == 1);
    }

    void RequestPage(int page, byte sortType)
    {
        if (sceneProtocol?.OnSend_R_MAIL_LIST(page, sortType) is not { isOK: true })
            OnListFailed();
    }

    void OnRecvBtnClick(User.Mail mail)
    {
        if (mail.isValid)
            sceneProtocol?.OnSend_R_MAIL_RECV([mail]);
    }

    void OnRecvAllBtnClick()
    {
        List<User.Mail> valid = [.. mails.GetMails().Where(static mail => mail.isValid).Take(mostAtOnce)];
        if (valid.Count > 0)
            sceneProtocol?.OnSend_R_MAIL_RECV(valid);
    }

    void OnSortMail(byte sortType)
    {
        if (sortType != sort)
        {
            SetSort(sortType);
            SetIsRefresh(true);
        }
        RequestPage(1, sortType);
    }
}
