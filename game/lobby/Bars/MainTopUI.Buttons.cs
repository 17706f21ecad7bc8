/// <summary>Where the buttons of the bar lead.</summary>
partial class MainTopUI
{
    const int nothingToShowText = 1100073;

    public void OnClickUser() => UserInfoPopupUI.Open();

    public void OnClickPlus(TopItemType type) => OpenShop(type);

    /// <summary>
    /// The type becomes a destination first, so gold and cash lead to the money page and exp to the
    /// items.
    /// </summary>
    void OpenShop(TopItemType type) => AppMove.Action(Shop.Utility.ConvertTopItemTypeToContentsID(type));

    public void OnClickNotice()
    {
        ToastPopupUI.Open(nothingToShowText, 2, isActiveBlock: true, isSkip: true);
        onClickNotice?.Invoke();
    }

    public void OnClickOption()
    {
        Option.OptionPopupUI.Open();
        onClickOption?.Invoke();
    }

    public void OnClickInven(int subType)
    {
        // Within the inventory scene there is nothing to load: the listener gets subType and can
        // switch the view itself.
        if (AppScene.sceneType != SceneType.InvenScene)
            AppScene.Load(SceneType.InvenScene, subType, true);
        else
            onClickInven?.Invoke(subType);
    }
}
