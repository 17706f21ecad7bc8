/*
 * Brings the shared background, top bar and bottom bar in line with the scene that is entered.
 * OnChangeScene has ConvertToContentsID turn the scene and its sub type into an id, looks up the
 * configuration row of that id and applies it; without valid tables or a row it falls back to the
 * default background and hides both bars. Several converters add the sub type to an enum member,
 * so they rely on the numeric order of ContentsID. ActionByInputEvent stands apart from this and
 * only tests for touches.
 */
namespace Manage.UI;

/// <summary>Keeps background, top bar and bottom bar in step with the scene.</summary>
public static class Utility
{
    public static void OnChangeScene(SceneType sceneType, int subSceneType)
    {
        // The first login comes before the tables.
        if (!TableManager.Inst.isValid || CommonSceneConfigTBL.GetData(ConvertToContentsID(sceneType, subSceneType)) is not { } data)
        {
            SceneBGUI.instance?.SetDefault();
            MainTopUI.Hide();
            MainBottomUI.Hide();
            return;
        }
        if (SceneBGUI.instance is { } background)
        {
            // Gameplay and login hide the background, yet its picture is still set below, so it is
            // up to date when shown again.
            background.SetActive(sceneType is not (SceneType.GamePlayScene or SceneType.LoginScene));
            if (string.IsNullOrWhiteSpace(data.path))
                background.SetDefault();
            else
                background.SetSceneBG(data.path);
        }
        // The flag has three cases: 1 shows the bar, 0 hides it, and another value leaves it as
        // the previous scene had it. The bottom bar follows the same rule.
        if (data.isMainTopActive == 1)
        {
            MainTopUI.Active(sceneType, null, null);
            // An item id of 0 means no item, so it also passes false.
            MainTopUI.instance?.SetEtcItem(data.mainTopEtcItem != 0, data.mainTopEtcItem);
        }
        else if (data.isMainTopActive == 0)
            MainTopUI.Hide();
        if (data.mainBottomActive == 1)
            MainBottomUI.Active(true, true, data.bottomTitle, "", null);
        else if (data.mainBottomActive == 0)
            MainBottomUI.Active(false, true, -1, "", null);
    }

    /// <summary>
    /// A scene type without an entry gives _00000_None, which is then looked up like other ids.
    /// </summary>
    public static ContentsID ConvertToContentsID(SceneType sceneType, int subSceneType) =>
        sceneType switch
        {
            SceneType.MainMenuScene => ContentsID._10000_MainMenu,
            SceneType.TeamManageScene => ConvertByTeamManage(subSceneType),
            SceneType.VersusScene => ConvertByVersus(subSceneType),
            SceneType.SeasonScene => ContentsID._20000_Season,
            SceneType.InvenScene => ConvertByInventory(subSceneType),
            SceneType.ShopScene => ConvertByShop(subSceneType),
            SceneType.FriendScene => ConvertByFriend(subSceneType),
            SceneType.MissionScene => ConvertByMission(subSceneType),
            SceneType.MarketScene => ConvertByMarket(subSceneType),
            SceneType.ClubScene => ConvertByClub(subSceneType),
            _ => ContentsID._00000_None,
        };

    /// <summary>
    /// Sub type 0 gives _11001_BatterLineup and 6 the value six above it, so those seven members
    /// must stay consecutive and in sub type order. Other sub types give the general id.
    /// </summary>
    static ContentsID ConvertByTeamManage(int sub) =>
        sub is >= 0 and <= 6 ? ContentsID._11001_BatterLineup + sub : ContentsID._11000_TeamManage;

    static ContentsID ConvertByVersus(int sub) => sub == 1 ? ContentsID._22000_VersusAction : ContentsID._21000_VersusSimul;

    static ContentsID ConvertByInventory(int sub) => sub is 0 or 1 ? ContentsID._31001_MailInven + sub : ContentsID._31000_Inven;

    static ContentsID ConvertByShop(int sub) => sub == 1 ? ContentsID._30006_ShopSpecial : ContentsID._30000_Shop;

    static ContentsID ConvertByFriend(int sub) => sub is 4 or 5 ? ContentsID._40010_Matching : ContentsID._40000_Friend;

    static ContentsID ConvertByMission(int sub) => sub is 0 or 1 ? ContentsID._41001_DailyMission + sub : ContentsID._41000_Mission;

    static ContentsID ConvertByMarket(int sub) => sub is >= 0 and <= 3 ? ContentsID._50001_MarketPopular + sub : ContentsID._50000_Market;

    static ContentsID ConvertByClub(int sub) => sub is 0 or 1 ? ContentsID._60001_ClubEntry + sub : ContentsID._60000_Club;

    /// <summary>
    /// Runs the action once per call, however many touches there are; a null action is ignored.
    /// </summary>
    public static void ActionByInputEvent(Action? action)
    {
        if (Input.touches.Count > 0)
            action?.Invoke();
    }
}
