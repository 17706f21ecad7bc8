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
            sceneUI?.ActiveUI<UIBase>(sceneType);
        }

        public override void Exit() => sceneUI?.Inactive((int)sceneType);

        public int loads { get; private set; }
        public override GameNotiType[] news { get; } = type == Page.Front ? [GameNotiType.Friend_Confirm] : [GameNotiType.Mail_New];
        public override bool showsWhoIsOnline => sceneType == Page.Front;

        public override void Reload()
        {
            loads++;
            // This server refuses every time.
            Net.Message.CountRefusal();
        }

        public override bool Refresh(RefreshID refreshID, object?[] args) =>
            refreshID == RefreshID.Known && sceneUI?.ActiveUI<UIBase>(Popup.Ask, (bool)args[0]!) != null;
    }

    sealed class SampleSceneUI : ScenePanelManager<Page, Popup>
    {
        protected override int slots => (int)Popup.Max;

        public override UIResc GetResc(Page type) => new("UIs/Items", "ItemUnitUI");

        public override UIResc GetResc(Popup type) => new("UIs/Items", "ItemUnitUI");

        /// <summary>Any layout will do: this class is added to it.</summary>
        public static GameObject? Template() => Assets.Load<GameObject>("UIs/Items/ItemRow");

        public override void Init()
        {
            // A real scene's layout binds these two.
            rootScene = new("Pages", transform);
            rootPopup = new("Popups", transform);
            base.Init();
            InitTabUIs((Page.Front, 1001001), (Page.Back, 1001002));
        }
    }

    SampleScene Open(Page page)
    {
        AppScene.Change((int)page);
        var scene = new GameObject("Scene").AddComponent<SampleScene>();
        Frames(2);
        return scene;
    }

    static void Tell(GameNotiType type, int count) => GameNotiManager.Inst.SetNotiInfo(type, count, -1);

    [Fact]
    public void An_open_page_is_loaded_again_once_for_all_that_may_have_changed_it_and_never_in_the_way_of_the_user()
    {
        var scene = Open(Page.Front);
        var page = (SamplePage)scene.sceneMgr!.current!;
        MessagePopupUI.main!.SetActive(false);

        Follows(0, "nothing", static () => { });
        Follows(0, "news of other things", static () => Tell(GameNotiType.Mail_New, 1));
        Follows(1, "news", static () => Tell(GameNotiType.Friend_Confirm, 1));
        Follows(1, "a request that was withdrawn", static () => Tell(GameNotiType.Friend_Confirm, 0));
        Follows(1, "two at once", static () => Tell(GameNotiType.Friend_Confirm, 1), static () => Tell(GameNotiType.Friend_Confirm, 2));
        Follows(1, "a new day", GameNotiManager.Inst.TellAll);
        Follows(1, "a refused press", Net.Message.CountRefusal);
        Follows(0, "half a minute", static () => Clock.Skip(TimeSpan.FromSeconds(30)));
        Follows(1, "a minute in which others came and went", static () => Clock.Skip(TimeSpan.FromSeconds(31)));

        Waits("a finger is down", static () => Input.FingerDown(0, default), static () => Input.FingerUp(0, default));
        Waits("a question is open", static () => MessagePopupUI.main!.SetActive(true), static () => MessagePopupUI.main!.SetActive(false));
        Waits(
            "an answer is awaited",
            static () => Packet.Lock(Net.PROTOCOL_TYPE.R_FRIEND_LIST),
            static () => Packet.Unlock(Net.PROTOCOL_TYPE.R_FRIEND_LIST)
        );

        // A page that opens loads by itself.
        Tell(GameNotiType.Mail_New, 2);
        scene.OnChange(Page.Back);
        page = (SamplePage)scene.sceneMgr.current!;
        Follows(0, "the way to another page", static () => { });
        Follows(1, "news of that page", static () => Tell(GameNotiType.Mail_New, 3));
        Follows(0, "what the user has collected there", static () => Tell(GameNotiType.Mail_New, 2));
        scene.gameObject.DestroyNow();

        void Follows(int loads, string what, params Action[] happens)
        {
            int before = page.loads;
            foreach (var action in happens)
                action();
            Frames(5);
            Assert.True(page.loads - before == loads, $"{page.loads - before} loads after {what}");
        }

        void Waits(string why, Action begin, Action end)
        {
            Follows(0, why, begin, static () => Tell(GameNotiType.Friend_Confirm, 1));
            Follows(1, $"the end of: {why}", end);
        }
    }

    [Fact]
    public void Pages_follow_the_scene_flow_the_tabs_and_the_back_key_and_end_with_the_scene()
    {
        var scene = Open(Page.Back);
        var ui = scene.sceneUI!;
        var tabs = ui.leftTabUIs!.gameObject.GetAllInChildren<LeftTabItemUI>();
        Shows(Page.Back);
        tabs[0].OnClick();
        Shows(Page.Front);
        Assert.False(scene.OnBack());
        tabs[1].OnClick();
        Assert.True(scene.OnBack());
        Shows(Page.Front);

        Assert.True(scene.OnRefresh(RefreshID.Known, true));
        Assert.Same(ui.rootPopup.transform, ui.GetPopupUI<UIBase>(Popup.Ask)!.transform.parent);
        Assert.False(scene.OnRefresh(RefreshID.Unknown));
        Assert.Contains("scene refresh failed! : Front, Unknown", Assert.Single(TakeErrors()));

        scene.gameObject.DestroyNow();
        Assert.Null(MainUI.GetUI<UIBase>(UI.ShopScene));
        Assert.False(scene.OnChange(Page.Back));

        void Shows(Page page)
        {
            Assert.Equal((page, (int)page), (scene.curSceneType, AppScene.subSceneType));
            Assert.Equal(page == Page.Back, ui[(int)Page.Back]!.isActive);
            Assert.Equal((int)page, tabs.Single(tab => tab.sprite_SelectMask.gameObject.activeSelf).CodeID);
        }
    }
}
