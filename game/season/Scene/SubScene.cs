namespace Season;

/// <summary>A page of the season scene.</summary>
public abstract class SubScene(SeasonScene scene, SceneType sceneType, bool isRoot = false, bool isBack = false)
    : SubScene<SeasonScene, SeasonSceneUI, SeasonSceneProtocol, SceneType, RefreshID>(scene, sceneType, isRoot, isBack)
{
    protected const int noWayBackText = 1100094;

    protected static SeasonManager seasonMgr => SeasonManager.Inst;
    protected static Info seasonInfo => seasonMgr.seasonInfo;
    protected SeasonSceneProtocol protocol => sceneProtocol!;

    protected static void Toast(int stringID) => ToastPopupUI.Open(stringID, 2f);

    protected static void HideBars()
    {
        MainTopUI.Hide();
        MainBottomUI.Hide();
    }

    /// <summary>Goes to the page that belongs to a status, so that a new scene would go on there too.</summary>
    protected void GoTo(Status status, SceneType page)
    {
        seasonMgr.OnStatus(status);
        scene.OnChange(page, true);
    }

    /// <summary>Asks how the user's next game is to be played.</summary>
    protected void ConfigureMatch(Action onConfigured, bool isAllStar) =>
        sceneUI?.ActiveUI<MatchConfigPopupUI>(PopupType.MatchConfig)?.Apply(seasonMgr, onConfigured, isAllStar);

    /// <summary>Asks before something that can't be taken back.</summary>
    protected static void Confirm(int title, int text, int ok, Action onOk) =>
        MessagePopupUI.Open(
            MsgType.OkCancel,
            answer =>
            {
                if (answer == MsgID.Ok)
                    onOk();
            },
            Manage.Utility.GetString(title),
            Manage.Utility.GetString(text),
            Manage.Utility.GetString(ok)
        );

    protected void FinishHRDerby() => GoTo(Status.HRDerbyFinish, SceneType.HRDerbyFinish);
}

/// <summary>A page with a panel. It stays in sight until another one shows, since some pages only ask the server.</summary>
public abstract class PanelSubScene<TPanel>(SeasonScene scene, SceneType sceneType, bool isRoot = false, bool isBack = false)
    : SubScene(scene, sceneType, isRoot, isBack)
    where TPanel : UIBase
{
    protected TPanel? subSceneUI { get; private set; }

    protected TPanel? OpenPanel(bool isActive = true)
    {
        subSceneUI = sceneUI?.ActiveUI<TPanel>(sceneType, isActive);
        if (isActive)
            ShowPanel();
        return subSceneUI;
    }

    protected void ShowPanel()
    {
        if (subSceneUI != null)
            sceneUI?.Show(subSceneUI);
    }

    public override void Exit()
    {
        MainTopUI.Refresh();
        subSceneUI = null;
    }
}
