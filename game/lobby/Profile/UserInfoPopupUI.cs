/// <summary>The user's own profile, with the ways to change it.</summary>
public sealed class UserInfoPopupUI : PopupUI
{
    const int overviewText = 4000002;

    static readonly UIResc rUI = new("UIs/UserInfo", nameof(UserInfoPopupUI));

    public Unit.UnitTabUI uiTabs = null!;
    public User.UIs.UserInfoUI uiUser = null!;

    protected override int titleTID => 4000001;
    /// <summary>
    /// Looked up at each use; when it is null, Refresh and Close do nothing.
    /// </summary>
    static UserInfoPopupUI? opened => MainUI.GetUI<UserInfoPopupUI>(UI.UserInfoPopupUI);

    public static void Open() => MainUI.ActiveUI<UserInfoPopupUI>(UI.UserInfoPopupUI, rUI)?.Apply();

    /// <summary>
    /// Draws the profile again from UserInfo.Inst, for use after its data has changed; it doesn't
    /// open the popup.
    /// </summary>
    public static void Refresh() => opened?.Apply();

    public static void Close() => opened?.SetActive(false);

    public override void Init()
    {
        base.Init();
        uiTabs.SetTab(0, 0, overviewText);
        uiTabs.SelectTab(0);
        uiUser.InitUIs();
    }

    void Apply() => uiUser.Apply(UserInfo.Inst);

    public void OnClickChangeName() => Go(UserNameChangePopupUI.Open);

    /// <summary>
    /// The nation is read inside the lambda, at the moment of the touch, so a change made while the
    /// profile stood open is taken into account.
    /// </summary>
    public void OnClickChangeNation() => Go(() => NationChangePopupUI.Open(UserInfo.Inst.accountNationTID));

    public void OnClickChangeTeam() => Go(() => TeamChangePopupUI.Open(UserInfo.Inst.team.teamTID));

    /// <summary>
    /// Shared by the buttons so that the sound comes before the next popup opens.
    /// </summary>
    static void Go(Action open)
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        open();
    }
}
