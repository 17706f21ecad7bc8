/*
 * Drives AppScene through loads and steps back, then compares the scenes that opened, the current
 * page and the stack depth with what is expected. The constructor puts a recorder in place of the
 * scene source, moves to the login scene and clears the record, so each test starts there with an
 * empty list. Go and Back make one request and then run four frames, because a change is not
 * finished within the call. The tests for components, jumps and lobby scenes walk whole enums
 * instead, so a new enum value is checked without a new test.
 */
using System.Reflection;
using Engine;

namespace Tests.App;

/// <summary>The way through scenes and back. The scenes themselves are empty here.</summary>
public sealed class SceneFlowTests : GameTest
{
    readonly List<string> opened = [];

    public SceneFlowTests()
    {
        // The recorder reads AppScene at the moment the content is asked for, so an entry such as
        // "LogoScene LogoScene 0" also shows that the scene type and page are set by then.
        Scenes.source = name =>
        {
            opened.Add($"{name} {AppScene.sceneType} {AppScene.subSceneType}");
            return [];
        };
        AppScene.OnChangeScene(static (_, _) => { });
        Go(SceneType.LoginScene);
        opened.Clear();
    }

    static void Go(SceneType type, int sub = 0, bool force = false)
    {
        AppScene.Load(type, sub, force);
        Frames(4);
    }

    static void Back()
    {
        AppScene.Back();
        Frames(4);
    }

    [Fact]
    public void The_way_back_ends_at_the_last_root()
    {
        // Logo and login leave nothing to go back to, and neither does a forced reload of the
        // login scene. Back then opens nothing, so the record ends at three entries.
        Go(SceneType.LogoScene);
        Go(SceneType.LoginScene);
        Assert.Equal(0, AppScene.stackCount);
        Go(SceneType.LoginScene, 0, true);
        Assert.Equal(0, AppScene.stackCount);
        Back();
        Assert.Equal(["LogoScene LogoScene 0", "LoginScene LoginScene 0", "LoginScene LoginScene 0"], opened);
    }

    [Fact]
    public void The_way_back_leads_to_the_page_that_was_left()
    {
        // The page is changed without loading the scene. The way back must restore page 3, not
        // page 0 with which the login scene was loaded.
        AppScene.Change(3);
        Go(SceneType.GamePlayScene, 1);
        Back();
        Assert.Equal((SceneType.LoginScene, 3), (AppScene.sceneType, AppScene.subSceneType));
    }

    /// <summary>The pages of the shop that are loaded by force in turn, and those that the way back then leads through.</summary>
    [Theory]
    [InlineData(new[] { 0, 0 }, new[] { 0 })]
    [InlineData(new[] { 0, 1 }, new[] { 0 })]
    [InlineData(new[] { 0, 1, 1 }, new[] { 1 })]
    [InlineData(new[] { 0, 1, 0 }, new[] { 1 })]
    public void Forced_loads_of_the_open_scene_cost_one_step_back(int[] pages, int[] wayBack)
    {
        // For pages 0, 1, 0 the way back holds page 1 and then the login scene: only the page open
        // before the last forced load is kept, and the first page 0 is not visited again.
        foreach (int page in pages)
        {
            Go(SceneType.ShopScene, page, true);
            Assert.Equal(page, AppScene.subSceneType);
        }
        // A forced load opens the scene anew even when the page stays the same, so there is one
        // entry for each load.
        Assert.Equal(pages.Length, opened.Count);
        foreach (int page in wayBack)
        {
            Back();
            Assert.Equal((SceneType.ShopScene, page), (AppScene.sceneType, AppScene.subSceneType));
        }
        Back();
        Assert.Equal(SceneType.LoginScene, AppScene.sceneType);
    }

    [Fact]
    public void The_way_back_leads_through_each_page_once()
    {
        Go(SceneType.ShopScene);
        Go(SceneType.ShopScene, 1, true);
        Go(SceneType.InvenScene, 1);
        foreach (var page in new[] { (SceneType.ShopScene, 1), (SceneType.ShopScene, 0), (SceneType.LoginScene, 0) })
        {
            Back();
            Assert.Equal(page, (AppScene.sceneType, AppScene.subSceneType));
        }
        Assert.Equal(0, AppScene.stackCount);
    }

    [Fact]
    public void A_request_for_the_open_scene_or_during_a_load_is_dropped()
    {
        Go(SceneType.LoginScene);
        Assert.Empty(opened);
        // No frame runs between these two loads, so the first is still under way when the second
        // comes and is dropped.
        AppScene.Load(SceneType.LogoScene);
        AppScene.Load(SceneType.LoginScene, true);
        Frames(4);
        Assert.Equal(["LogoScene LogoScene 0"], opened);
    }

    [Fact]
    public void Every_lobby_scene_has_its_component()
    {
        // Collects the scene marks of all types in the assembly and subtracts them from the lobby
        // scenes. What remains is a lobby scene that no type is marked for.
        var marked = typeof(ContentsScene).Assembly.GetTypes().SelectMany(static type => type.GetCustomAttributes<SceneAttribute>());
        Assert.Empty(Enum.GetValues<SceneType>().Where(ContentsScene.IsScene).Except(marked.Select(static mark => mark.type)));
    }

    [Fact]
    public void Every_jump_leads_somewhere()
    {
        AppMove.Initialize();
        foreach (var id in Enum.GetValues<ContentsID>())
        {
            AppMove.Action(id);
            Frames(4);
            // Within the shop a jump is a request, and nobody answers it here.
            if (Packet.IsWaiting(new(Net.PROTOCOL_TYPE.R_SHOPPRODUCT_LIST)))
                Packet.Unlock(new(Net.PROTOCOL_TYPE.R_SHOPPRODUCT_LIST));
            // These four ids must log exactly this one error, compared letter by letter; all
            // others must log none. A new id without a target belongs in this list.
            if (id is ContentsID._00000_None or ContentsID._31003_Exchange or ContentsID._90000_MatchStart or ContentsID._90001_MatchResult)
                Assert.Equal($"[MOVE] action({id}) isn't exites!", Assert.Single(TakeErrors()));
            else
                None(errors);
        }
        AppMove.Destroy();
    }

    /// <summary>
    /// Enum.GetValues returns the values in numeric order, so this list must follow the numbers of
    /// the enum as well as its members.
    /// </summary>
    [Fact]
    public void Only_lobby_scenes_share_one_engine_scene() =>
        Assert.Equal(
            [
                SceneType.MainMenuScene,
                SceneType.TeamCreateScene,
                SceneType.TeamManageScene,
                SceneType.VersusScene,
                SceneType.SeasonScene,
                SceneType.InvenScene,
                SceneType.ShopScene,
                SceneType.FriendScene,
                SceneType.MissionScene,
                SceneType.MarketScene,
                SceneType.ClubScene,
            ],
            Enum.GetValues<SceneType>().Where(ContentsScene.IsScene)
        );

    [Fact]
    public void The_back_key_has_a_guard_time()
    {
        int asked = 0;
        AppScene.Push(new Scene(() => asked++));
        _ = AppMaster.appMgr;
        Frames(40);
        // Only one of the first two presses reaches the scene, since they follow too closely; the
        // third is late enough to count again.
        Press(Key.Escape, 19);
        Press(Key.Escape, 29);
        Assert.Equal(1, asked);
        Press(Key.Escape, 29);
        Assert.Equal(2, asked);
    }

    /// <summary>
    /// Passes each OnBack call to the given action, which lets the test count how often the key got
    /// through.
    /// </summary>
    sealed class Scene(Action back) : IScene
    {
        public bool OnBack()
        {
            back();
            return true;
        }
    }
}
