namespace Club;

/// <summary>Holds the pages and the popups of the club scene.</summary>
public sealed class ClubSceneUI : ScenePanelManager<SceneType, PopupType>
{
    protected override int slots => (int)PopupType.Max;

    public override UIResc GetResc(SceneType type) => new("UIs/Club/SceneUI", $"{type}SceneUI");

    public override UIResc GetResc(PopupType type) => new("UIs/Club/Popup", type == PopupType.ClubLoading ? $"{type}UI" : $"{type}PopupUI");

    public override bool Shuts()
    {
        AppSound.PlayUISound(UIEffectSound.Cancel);
        return base.Shuts();
    }
}

/// <summary>What a user without a club sees: the ways to join one and to found one.</summary>
public sealed class ClubEntrySceneUI : UIBase
{
    public Text label_Price = null!;
    public Action? onClickCreate,
        onClickJoin;

    public override void Init() =>
        UIUtil.SetText(
            label_Price,
            Manage.Item.Utility.GetPriceText(MoneyType.Cash, ClubDefineTBL.GetValue(ClubDefineType.eCD_FOUND_CASH))
        );

    public void OnClickCreate() => onClickCreate?.Invoke();

    public void OnClickJoin() => onClickJoin?.Invoke();
}

/// <summary>The first page of a member: his club's emblem, name and notice.</summary>
public sealed class ClubMainSceneUI : UIBase
{
    public Image image_Emblem = null!;
    public Text label_Name = null!,
        label_Notice = null!;
    public Action? onClickManage;

    Info? myClub { get; set; }

    public override void Init() => OnMyClubInfo(null);

    public void OnClickManage() => onClickManage?.Invoke();

    public void OnMyClubInfo(Info? myClub)
    {
        this.myClub = myClub;
        UIUtil.SetActive(image_Emblem, myClub != null);
        UIUtil.SetActive(label_Name, myClub != null);
        UIUtil.SetText(label_Notice, myClub?.community.notice is { Length: > 0 } notice ? notice : myClub?.community.introduce);
        if (myClub == null)
            return;
        UIUtil.SetText(label_Name, myClub.clubName);
        UIUtil.SetImage(image_Emblem, Manage.Utility.GetClubEmblem(myClub.emblemTID));
    }

    // Nothing in the game uses this.
    public void RefreshMyClubInfo() => OnMyClubInfo(myClub);
}

/// <summary>Covers the scene for a moment while it opens, and takes presses and the back key meanwhile.</summary>
public sealed class ClubLoadingUI : UIBase
{
    const float DIRECTING_TIME = 0.5f;

    public Image image_Cover = null!;

    protected override void OnEnabled() => ActiveFadeOut();

    void ActiveFadeOut() =>
        Tween.Run(this, DIRECTING_TIME, t => UIUtil.SetAlpha(image_Cover, 1 - t * t), done: InActiveLoadUI, realTime: true);

    public void Apply() => SetActive(true);

    void InActiveLoadUI() => SetActive(false);

    public override bool Shuts() => true;
}
