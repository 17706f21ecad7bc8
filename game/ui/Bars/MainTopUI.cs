/// <summary>The counters of the top bar.</summary>
public enum TopItemType
{
    None = 0,
    Cash = 1,
    Gold = 2,
    Exp = 3,
    Max = 4,
}

/// <summary>The bar above every lobby screen: who the user is, what he has, and the ways to profile, shop, notices, inventory and options.</summary>
public partial class MainTopUI : UIBase
{
    const int levelText = 4001006;

    /// <summary>
    /// A plain object and not a component: it groups the controls of the user's part, which
    /// SetUserInfo fills.
    /// </summary>
    public class UserInfoTopUI
    {
        public Image image_TeamLogo = null!,
            image_Flag = null!;
        public Text uiLabel_Level = null!,
            uiLabel_Name = null!;

        public void Apply(UserInfo user)
        {
            // During a new login the bar is still there, and the team not yet.
            UIUtil.SetImage(
                image_TeamLogo,
                SpriteAtlasType.TeamMark64,
                user.team.isCreated ? TeamResourceTBL.GetData(user.team.teamTID)?.emblem_64 : null
            );
            // The flag follows the nation of the account, not the team.
            UIUtil.SetImage(image_Flag, Manage.Utility.GetSpriteAtlas("Flag"), Manage.Utility.GetNationIconName(user.accountNationTID));
            UIUtil.SetText(uiLabel_Level, levelText, user.accountLevel.value);
            UIUtil.SetText(uiLabel_Name, user.accountName);
        }
    }

    public class GoldCashTopUI
    {
        public GameObject? go;
        public Text uiLabel = null!;

        /// <summary>
        /// Takes text that is ready to show; SetGoldCash reads and formats the amount.
        /// </summary>
        public void Apply(string text) => UIUtil.SetText(uiLabel, text);

        public void SetActive(bool value) => UIUtil.SetActive(go, value);
    }

    public class EtcItemUI
    {
        public GameObject? go;
        public Unit.UnitItemUI? unit_Item;
        public Button? btn_plus;

        public void Apply(int itemTID, long count) => unit_Item?.Apply(itemTID, count);

        public void SetActive(bool value) => UIUtil.SetActive(go, value);

        // Nothing in the game uses this.
        public void SetActiveBtn(bool value) => UIUtil.SetActive(btn_plus, value);
    }

    /// <summary>
    /// Null until the first Active, and until then Hide and Refresh do nothing. Later calls use the
    /// same bar again.
    /// </summary>
    public static MainTopUI? instance;

    public Action? onClickNotice,
        onClickOption;
    public Action<int>? onClickInven;
    public UserInfoTopUI ui_userInfo = new();
    public GoldCashTopUI? ui_cash = new(),
        ui_gold = new();
    public EtcItemUI ui_etcItem = new();
    /// <summary>
    /// With etcItemTID, remembers the last request to SetEtcItem, so that Refresh can count the
    /// item anew without being told which it is.
    /// </summary>
    bool isEtcItemActive;
    int etcItemTID;

    public static void Active(SceneType type, Action? onBack, Action? onClose)
    {
        instance ??= MainUI.ActiveUI<MainTopUI>(UI.MainTopUI, new UIResc("UIs/MainMenu", "MainTopUI"), true, true);
        // If the bar could not be made, instance stays null and the next Active tries again.
        if (instance == null)
            return;
        instance.SetActive(true);
        instance.SetUser();
    }

    public static void Hide() => instance?.SetActive(false);

    /// <summary>
    /// The bar copies its numbers into labels when it is drawn, so call this after the user's
    /// money, level or items have changed. It does not show a hidden bar.
    /// </summary>
    public static void Refresh()
    {
        if (instance == null)
            return;
        instance.SetUser();
        instance.SetEtcItem(instance.isEtcItemActive, instance.etcItemTID);
    }

    void SetUser()
    {
        SetUserInfo();
        SetGoldCash(ui_cash, TopItemType.Cash);
        SetGoldCash(ui_gold, TopItemType.Gold);
    }

    void SetUserInfo() => ui_userInfo.Apply(UserInfo.Inst);

    /// <summary>
    /// Reads the current amount from UserInfo.Inst. Only Gold and Cash have one here, and another
    /// type would show 0. Without a ui nothing is read or formatted.
    /// </summary>
    void SetGoldCash(GoldCashTopUI? ui, TopItemType type) =>
        ui?.Apply(
            Manage.Utility.GetNumberString(
                type switch
                {
                    TopItemType.Gold => UserInfo.Inst.gold,
                    TopItemType.Cash => UserInfo.Inst.cash,
                    _ => 0,
                }
            )
        );

    public void SetEtcItem(bool isActive, int itemTID)
    {
        isEtcItemActive = isActive;
        ui_etcItem.SetActive(isActive);
        // When hiding, itemTID is ignored and the last shown ID is kept.
        if (!isActive)
            return;
        etcItemTID = itemTID;
        // The count is looked up at this moment, which is what makes the repeated call from
        // Refresh useful.
        ui_etcItem.Apply(itemTID, Manage.Item.Utility.GetUserItemCount(itemTID, true));
    }

    // Nothing in the game uses these.
    /// <summary>Widens a group whose label needs more than its smallest width.</summary>
    public void SetGroupSize(RectTransform go, Text goLabel)
    {
        // A label without a LayoutElement counts as having no smallest width.
        float min = goLabel.GetComponent<LayoutElement>()?.minWidth ?? 0,
            wanted = goLabel.preferredWidth;
        // At scale 1, a smallest width of 100 and a wanted width of 140 make the group 40 wider.
        // The change is added to the group's present width and not to a fixed one.
        if (wanted > min)
            go.width -= min - wanted * goLabel.transform.localScale.X;
    }

    public void RefreshNoti() { }
}
