/// <summary>Jumps to a place of the game, from wherever the user is.</summary>
public static class AppMove
{
    public interface IAction
    {
        void Action();
    }

    sealed class MoveScene(SceneType sceneType, int subScene) : IAction
    {
        /// <summary>
        /// The last argument is force, which goes on to the scene manager. The move is still
        /// dropped while another scene is loading.
        /// </summary>
        public void Action() => AppScene.Load(sceneType, subScene, true);
    }

    sealed class MoveShop(Shop.CategoryType shopCategoryType) : IAction
    {
        public void Action()
        {
            // Set before the branch, so the shop manager has the category whichever way the move
            // goes on.
            ShopManager.Inst.SetLink(shopCategoryType);
            // With the shop's lobby already open, requesting the category's product list is
            // enough, and no scene is loaded. From anywhere else the shop opens at sub-scene 0,
            // which this overload of Load fills in.
            if (AppScene.sceneType == SceneType.ShopScene && AppScene.subSceneType == (int)Shop.SceneType.Lobby)
                Net.GProtocol.OnSend_R_SHOPPRODUCT_LIST(shopCategoryType);
            else
                AppScene.Load(SceneType.ShopScene, true);
        }
    }

    public sealed class MovePopup(UI uiType = UI.Max) : IAction
    {
        public readonly UI uiType = uiType;

        public void Action() => MainUI.ShutsUIs();

        // Nothing in the game uses this.
        public readonly int tab,
            subTab;
    }

    /// <summary>
    /// Filled by Initialize and emptied by Destroy. An id can stand here only once, because
    /// Dictionary.Add throws on a second one.
    /// </summary>
    static readonly Dictionary<ContentsID, IAction> dicMove = [];

    public static void Initialize()
    {
        // Lets Initialize run again without Destroy: the ids of the first run would otherwise make
        // Add throw.
        dicMove.Clear();
        Add(SceneType.LoginScene, 0, ContentsID._00001_Login);
        Add(SceneType.MainMenuScene, 0, ContentsID._10000_MainMenu);
        Add(SceneType.TeamManageScene, 0, ContentsID._11000_TeamManage);
        // The counter is both the sub-scene and the distance from the first id, so i = 3 ties
        // sub-scene 3 to the id three above _11001_BatterLineup. The nine ids must therefore keep
        // consecutive values, in the order of the sub-scenes.
        for (int i = 0; i <= 8; i++)
            Add(SceneType.TeamManageScene, i, ContentsID._11001_BatterLineup + i);
        Add(SceneType.SeasonScene, 0, ContentsID._20000_Season);
        Add(SceneType.VersusScene, 0, ContentsID._21000_VersusSimul);
        Add(SceneType.VersusScene, 1, ContentsID._22000_VersusAction);
        Add(Shop.CategoryType.Package, ContentsID._30000_Shop, ContentsID._30001_ShopPackage);
        Add(Shop.CategoryType.Draft, ContentsID._30002_ShopDraft);
        Add(Shop.CategoryType.Item, ContentsID._30003_ShopItem);
        Add(Shop.CategoryType.Mileage, ContentsID._30004_ShopMileage);
        Add(Shop.CategoryType.Money, ContentsID._30005_ShopMoney);
        Add(Shop.CategoryType.MonthlyPrice, ContentsID._30006_ShopSpecial);
        // The id of the section and that of its first page both lead to sub-scene 0.
        Add(SceneType.InvenScene, 0, ContentsID._31000_Inven, ContentsID._31001_MailInven);
        Add(SceneType.InvenScene, 1, ContentsID._31002_ItemInven);
        Add(SceneType.FriendScene, 0, ContentsID._40000_Friend, ContentsID._40001_Friends);
        Add(SceneType.FriendScene, 1, ContentsID._40002_Invite);
        Add(SceneType.FriendScene, 2, ContentsID._40003_Request);
        Add(SceneType.FriendScene, 3, ContentsID._40004_Confirm);
        Add(SceneType.FriendScene, 4, ContentsID._40010_Matching);
        Add(SceneType.MissionScene, 0, ContentsID._41000_Mission, ContentsID._41001_DailyMission);
        Add(SceneType.MissionScene, 1, ContentsID._41002_Achievement);
        Add(SceneType.MarketScene, 0, ContentsID._50000_Market);
        // Four ids in a row, for sub-scenes 0 to 3, again by distance from the first.
        // _50001_MarketPopular opens the same page as _50000_Market.
        for (int i = 0; i <= 3; i++)
            Add(SceneType.MarketScene, i, ContentsID._50001_MarketPopular + i);
        Add(SceneType.ClubScene, 0, ContentsID._60000_Club, ContentsID._60001_ClubEntry);
        Add(SceneType.ClubScene, 1, ContentsID._60002_ClubMain);
    }

    static void Add(SceneType type, int subScene, params ContentsID[] ids)
    {
        foreach (var id in ids)
            dicMove.Add(id, new MoveScene(type, subScene));
    }

    /// <summary>
    /// The type of the first argument picks this overload, which takes no sub-scene.
    /// </summary>
    static void Add(Shop.CategoryType category, params ContentsID[] ids)
    {
        foreach (var id in ids)
            dicMove.Add(id, new MoveShop(category));
    }

    public static void Destroy() => dicMove.Clear();

    public static void Action(ContentsID id)
    {
        // An id without an entry is logged and the user stays where he is. That holds for every id
        // before Initialize and after Destroy.
        if (dicMove.TryGetValue(id, out var move))
            move.Action();
        else
            Log.Error($"[MOVE] action({id}) isn't exites!");
    }
}
