/*
 * Builds a small lobby scene out of the generic base classes and plays through it. `SampleScene`
 * names the types that belong together, `SampleManager` registers one `SamplePage` for each page,
 * and a page shows or hides its panel in `SampleSceneUI` when it is entered or left. The test
 * changes pages by the number in `AppScene`, by the tabs and by the back key, then opens a popup
 * through a refresh and finally destroys the scene.
 */
using Engine;

namespace Tests.App;

/// <summary>A whole small lobby scene, with two pages and a popup.</summary>
public class LobbySceneTests : PanelTest
{
    enum Page
    {
        Front,
        Back,
    }

    /// <summary>
    /// Pages and popups share one row of slots. The pages take 0 and 1, so the popups begin at 2,
    /// and `Max`, which is 3, is the number of slots. Another page would have to move these values
    /// up.
    /// </summary>
    enum Popup
    {
        Ask = 2,
        Max,
    }

    enum RefreshID
    {
        Known,
        Unknown,
    }

    sealed class SampleScene : LobbyScene<SampleSceneUI, SampleProtocol, SampleManager, Page, RefreshID>
    {
        protected override UI uiSlot => UI.ShopScene;
        protected override UIResc uiSceneRC => new(SampleSceneUI.Template());
    }

    sealed class SampleProtocol() : SceneProtocol<SampleScene>("[SAMPLE]")
    {
        protected override void RegisterRecvActions(PacketHandlerEx table) { }
    }

    sealed class SampleManager : SubSceneManager<SampleScene, Page, RefreshID, Shop.Log>
    {
        protected override void AddSubScenes(SampleScene scene)
        {
            Add(new SamplePage(scene, Page.Front, isRoot: true));
            Add(new SamplePage(scene, Page.Back, isRoot: false));
        }
    }

    sealed class SamplePage(SampleScene scene, Page type, bool isRoot)
        : SubScene<SampleScene, SampleSceneUI, SampleProtocol, Page, RefreshID>(scene, type, isRoot, isBack: true)
    {
        public override void Enter()
        {
            base.Enter();
            // The page's number is also its slot, which is why `Exit` can close the panel by the
            // same number.
            sceneUI?.ActiveUI<UIBase>(sceneType);
        }

        public override void Exit() => sceneUI?.Inactive((int)sceneType);

        /// <summary>
        /// `Known` needs a bool as its first argument. For another ID the `&amp;&amp;` stops before
        /// `args[0]` is read, so a refresh without arguments simply gives false. A popup that does
        /// not open gives false too.
        /// </summary>
        public override bool Refresh(RefreshID refreshID, object?[] args) =>
            refreshID == RefreshID.Known && sceneUI?.ActiveUI<UIBase>(Popup.Ask, (bool)args[0]!) != null;
    }

    sealed class SampleSceneUI : ScenePanelManager<Page, Popup>
    {
        protected override int slots => (int)Popup.Max;

        /// <summary>
        /// Pages and popups use the same layout, since the test looks at which panel is active and
        /// where it hangs, not at its content.
        /// </summary>
        public override UIResc GetResc(Page type) => new("UIs/Items", "ItemUnitUI");

        public override UIResc GetResc(Popup type) => new("UIs/Items", "ItemUnitUI");

        /// <summary>Any layout will do: this class is added to it.</summary>
        public static GameObject? Template() => Assets.Load<GameObject>("UIs/Items/ItemRow");

        public override void Init()
        {
            // A real scene's layout binds these two.
            rootScene = new("Pages", transform);
            rootPopup = new("Popups", transform);
            // Runs once both roots exist, for the panels are hung below them.
            base.Init();
            InitTabUIs((Page.Front, 1001001), (Page.Back, 1001002));
        }
    }

    SampleScene Open(Page page)
    {
        // The wanted page is handed over through `AppScene`, so it has to be set before the scene
        // exists; the frames after it let the scene start and open that page.
        AppScene.Change((int)page);
        var scene = new GameObject("Scene").AddComponent<SampleScene>();
        Frames(2);
        return scene;
    }

    [Fact]
    public void Pages_follow_the_scene_flow_the_tabs_and_the_back_key_and_end_with_the_scene()
    {
        var scene = Open(Page.Back);
        var ui = scene.sceneUI!;
        // The tabs come in the order given to `InitTabUIs`, so tabs[0] is Front and tabs[1] is
        // Back.
        var tabs = ui.leftTabUIs!.gameObject.GetAllInChildren<LeftTabItemUI>();
        Shows(Page.Back);
        tabs[0].OnClick();
        Shows(Page.Front);
        // Front is the root page, so reaching it has emptied the way back, and false tells that
        // nothing was left to return to.
        Assert.False(scene.OnBack());
        tabs[1].OnClick();
        Assert.True(scene.OnBack());
        Shows(Page.Front);

        Assert.True(scene.OnRefresh(RefreshID.Known, true));
        Assert.Same(ui.rootPopup.transform, ui.GetPopupUI<UIBase>(Popup.Ask)!.transform.parent);
        // The page refuses this ID, and the scene reports it in an error that names the current
        // page.
        Assert.False(scene.OnRefresh(RefreshID.Unknown));
        Assert.Contains("scene refresh failed! : Front, Unknown", Assert.Single(TakeErrors()));

        // The panel must go with its scene, and the scene that is gone must refuse to change
        // pages.
        scene.gameObject.DestroyNow();
        Assert.Null(MainUI.GetUI<UIBase>(UI.ShopScene));
        Assert.False(scene.OnChange(Page.Back));

        // Compares the four places that hold the current page: the scene, `AppScene`, the panel
        // and the tabs. `Single` also fails if no tab or more than one is marked.
        void Shows(Page page)
        {
            Assert.Equal((page, (int)page), (scene.curSceneType, AppScene.subSceneType));
            Assert.Equal(page == Page.Back, ui[(int)Page.Back]!.isActive);
            Assert.Equal((int)page, tabs.Single(tab => tab.sprite_SelectMask.gameObject.activeSelf).CodeID);
        }
    }
}
