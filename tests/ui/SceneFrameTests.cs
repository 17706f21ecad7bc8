/*
 * Checks what a scene change does to the frame around a scene, and how objects are searched by
 * name. A scene type and a sub number become a ContentsID, whose row in the config table decides
 * on the bars. OnChangeScene applies this to the shared background, top and bottom UI, so tables
 * and sign-in have to come before it. The last test needs none of that and works on a small tree
 * of bare objects.
 */
using Engine;

namespace Tests.Ui;

/// <summary>Background and bars follow the scene.</summary>
public class SceneFrameTests : PanelTest
{
    /// <summary>
    /// The sub number picks a page of the scene: in TeamManageScene, 0 gives 11001 and 6 gives
    /// 11007. A number past the pages, such as 7 there or 4 in MarketScene, falls back to the
    /// contents of the scene as a whole.
    /// </summary>
    [Theory]
    [InlineData(SceneType.MainMenuScene, 5, ContentsID._10000_MainMenu)]
    [InlineData(SceneType.TeamManageScene, 0, ContentsID._11001_BatterLineup)]
    [InlineData(SceneType.TeamManageScene, 6, ContentsID._11007_PlayerPotential)]
    [InlineData(SceneType.TeamManageScene, 7, ContentsID._11000_TeamManage)]
    [InlineData(SceneType.VersusScene, 1, ContentsID._22000_VersusAction)]
    [InlineData(SceneType.VersusScene, 0, ContentsID._21000_VersusSimul)]
    [InlineData(SceneType.InvenScene, 1, ContentsID._31002_ItemInven)]
    [InlineData(SceneType.ShopScene, 1, ContentsID._30006_ShopSpecial)]
    [InlineData(SceneType.FriendScene, 4, ContentsID._40010_Matching)]
    [InlineData(SceneType.MarketScene, 3, ContentsID._50004_MarketWishList)]
    [InlineData(SceneType.MarketScene, 4, ContentsID._50000_Market)]
    [InlineData(SceneType.ClubScene, 1, ContentsID._60002_ClubMain)]
    [InlineData(SceneType.LogoScene, 0, ContentsID._00000_None)]
    public void Each_scene_has_its_contents(SceneType scene, int sub, ContentsID contents) =>
        Assert.Equal(contents, Manage.UI.Utility.ConvertToContentsID(scene, sub));

    [Fact]
    public void The_bars_stand_as_the_scene_wants_them()
    {
        WidgetGallery.LoadTables();
        WidgetGallery.SignIn();
        (bool background, bool top, bool title) Shown() =>
            (
                SceneBGUI.instance!.isActive,
                MainUI.IsActiveUI(UI.MainTopUI),
                MainBottomUI.instance is { isActive: true, go_LabelTitleGroup.activeSelf: true }
            );

        // The login has neither background nor bars, the main menu goes without the title, and the
        // shop has all three. The order matters, as each step must switch on what the one before
        // left off.
        Manage.UI.Utility.OnChangeScene(SceneType.LoginScene, 0);
        Assert.Equal((false, false, false), Shown());
        Manage.UI.Utility.OnChangeScene(SceneType.MainMenuScene, 0);
        Assert.Equal((true, true, false), Shown());
        Manage.UI.Utility.OnChangeScene(SceneType.ShopScene, 0);
        Assert.Equal((true, true, true), Shown());
        Assert.Equal(
            Manage.Utility.GetString(CommonSceneConfigTBL.GetData(ContentsID._30000_Shop)!.bottomTitle),
            MainBottomUI.instance!.label_Title.text
        );

        // The shop's own counter: what its goods cost beside gold and gems.
        UserInfo.Inst.SetMoney(MoneyType.Mileage, 2450);
        // Setting the money alone doesn't redraw the bar; Refresh brings the new amount into the
        // counter.
        MainTopUI.Refresh();
        Frames(1);
        Assert.Equal("2,450", user.Read("MainTopUI/Count"));

        // A scene without a row has neither.
        TableManager.Inst.Destroy();
        // With the tables gone the shop finds no config row: both bars go, and only the background
        // stays.
        Manage.UI.Utility.OnChangeScene(SceneType.ShopScene, 0);
        Assert.Equal((true, false, false), Shown());
        TakeErrors();
    }

    [Fact]
    public void Searches_begin_with_the_object_itself_and_go_depth_first()
    {
        // The tree is Row > Inner > Row (deep), with another Row beside Inner that has the only
        // Text at first. Three objects share a name, so the result shows which one a search
        // reaches first.
        var root = new GameObject("Row");
        var inner = new GameObject("Inner", root.transform);
        var deep = new GameObject("Row", inner.transform);
        new GameObject("Row", root.transform).AddComponent<Text>();
        Assert.Same(root, GameObjectUtil.FindChildByName(root, "Row"));
        Assert.Null(GameObjectUtil.FindChildByName(root, ""));
        // A named one without the component doesn't end the search.
        Assert.NotNull(GameObjectUtil.FindChildComponentByName<Text>(root.transform, "Row"));
        // Now two objects have a Text. The one inside Inner is found before the sibling that lies
        // higher up, which tells depth-first from breadth-first.
        deep.AddComponent<Text>();
        Assert.Same(deep, GameObjectUtil.FindChildInComponent<Text>(root.transform)!.gameObject);
        List<string> seen = [];
        // Visits all descendants because of the last argument, but not the root itself.
        GameObjectUtil.IterateChildren(root, c => seen.Add(c.name), true);
        Assert.Equal(["Inner", "Row", "Row"], seen);
        Assert.True(GameObjectUtil.IsParentObject(root, deep));
        // An object counts as its own parent here, so callers that need a true ancestor must rule
        // out equality themselves.
        Assert.True(GameObjectUtil.IsParentObject(deep, deep));
        Assert.False(GameObjectUtil.IsParentObject(deep, root));
    }
}
