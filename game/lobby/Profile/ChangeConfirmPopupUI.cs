/// <summary>Asks before a change of the profile is sent, with its cost: the first change of each kind is free.</summary>
public abstract class ChangeConfirmPopupUI : PopupUI
{
    /// <summary>
    /// Ids of system texts, resolved again in InitLabel whenever the SystemString refresh arrives.
    /// </summary>
    const int changeText = 4000016,
        cancelText = 900952,
        costText = 4000018;

    public Text label_Desc = null!,
        label_CostTitle = null!,
        label_Cost = null!,
        label_Yes = null!,
        label_No = null!;
    public Image image_Cost = null!;

    /// <summary>
    /// Key of the row in UserInfoChangeTBL that holds the price and the item it is paid with.
    /// </summary>
    protected abstract UserInfoChangeData.Type type { get; }
    /// <summary>
    /// While it is below 1 the price reads "0" and the money check in OnClickOk is skipped.
    /// </summary>
    protected abstract int changeCount { get; }
    protected abstract int descTID { get; }
    protected abstract void Send();

    /// <summary>Closes the popup that the change was chosen in.</summary>
    protected abstract void CloseChoice();

    public override void Init()
    {
        base.Init();
        InitLabel();
        // Assigned, not added, so one popup at a time holds the hook; ApplyCost takes it again at
        // each opening and Clear lets it go.
        Shop.Utility.onCloseAllPopup = CloseAllPopup;
    }

    void InitLabel()
    {
        uiFrame.Refresh();
        UIUtil.SetText(label_Desc, descTID);
        UIUtil.SetText(label_Yes, changeText);
        UIUtil.SetText(label_No, cancelText);
        UIUtil.SetText(label_CostTitle, costText);
    }

    protected void ApplyCost()
    {
        // Another popup may have been made since.
        Shop.Utility.onCloseAllPopup = CloseAllPopup;
        if (UserInfoChangeTBL.GetData(type) is { } row)
            SetCost(row.itemTID, row.value);
    }

    void SetCost(int itemTID, long cost)
    {
        // A count of 0 prints "0", a count of 1 or more prints the table price; the icon of the
        // currency is set in both cases.
        UIUtil.SetText(
            label_Cost,
            changeCount < 1 ? "0" : Manage.Item.Utility.GetPriceText(Manage.Item.Utility.GetMoneyType(itemTID), cost)
        );
        UIUtil.SetImage(image_Cost, SpriteAtlasType.Common, ItemTBL.GetData(itemTID)?.itemIcon_S);
    }

    static bool IsEnoughMoney(MoneyType type, long value) => Shop.Utility.IsEnoughMoney(type, value);

    /// <summary>
    /// Sends at once when the change is free; otherwise it returns without sending if the money
    /// falls short, and the popup stays open. Sending doesn't hide the popup either: the static
    /// Close of the subclass does.
    /// </summary>
    public void OnClickOk()
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        if (
            changeCount > 0
            && UserInfoChangeTBL.GetData(type) is { } row
            && !IsEnoughMoney(Manage.Item.Utility.GetMoneyType(row.itemTID), row.value)
        )
            return;
        Send();
    }

    public void OnClickCancel()
    {
        SetActive(false);
        AppSound.PlayUISound(UIEffectSound.Cancel);
    }

    /// <summary>
    /// Hides this popup, then the choice beneath it, then the profile from which both were reached.
    /// </summary>
    void CloseAllPopup()
    {
        SetActive(false);
        CloseChoice();
        UserInfoPopupUI.Close();
    }

    public override void Clear()
    {
        // Delegates are equal when target and method match, so a hook that another popup has set
        // meanwhile is left alone.
        if (Shop.Utility.onCloseAllPopup == CloseAllPopup)
            Shop.Utility.onCloseAllPopup = null;
        base.Clear();
    }

    public override void Refresh(int id)
    {
        base.Refresh(id);
        if (id == (int)RefreshIDx.SystemString)
            InitLabel();
    }
}
