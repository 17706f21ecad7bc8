/*
 * Tests how the main panels are stacked and what survives a change of scene. MainUI maps each slot
 * to a depth and keeps its panels under a layer for that depth. The tests open small panels made
 * by Template, or the real bars and tabs, and then check parents, sibling order, sorting and
 * texts. The last one checks how a safe area turns into anchors.
 */
using System.Numerics;
using Engine;

namespace Tests.Ui;

public class MainStackTests : PanelTest
{
    public class Screen : UIBase;

    public class Popup : UIBase;

    static UIResc Template(string name) => new(CodeTemplate.Make(name, go => go.AddComponent<RectTransform>().Stretch()));

    [Theory]
    [InlineData(UI.MessagePopup, 1000)]
    [InlineData(UI.CheatKeyPopupUI, 1000)]
    [InlineData(UI.FriendMatchingUI, 970)]
    [InlineData(UI.SpecialMissionPopupUI, 920)]
    [InlineData(UI.MainBottomUI, 910)]
    [InlineData(UI.ClubScene, 1)]
    [InlineData(UI.SceneBGUI, 0)]
    [InlineData(UI.Max, -1)]
    public void Each_slot_has_its_depth(UI slot, int depth) => Assert.Equal(depth, MainUI.GetUIDepth(slot));

    /// <summary>
    /// The scene's screen and its popup go with CleanUIs, while the message popup, the top bar and
    /// the waiting panel have to outlive it.
    /// </summary>
    [Fact]
    public void A_scene_takes_its_panels_along_and_leaves_the_shared_ones()
    {
        var shared = MessagePopupUI.main;
        MainTopUI.Active(SceneType.ShopScene, null, null);
        var screen = MainUI.ActiveUI<Screen>(UI.ShopScene, Template("Shop"))!;
        var popup = MainUI.ActiveUI<Popup>(UI.ShopScene + 1, Template("Friends"))!;
        Assert.Same(screen.transform.parent, popup.transform.parent);
        Assert.Equal("Depth0001", screen.transform.parent!.name);
        // Shown again it comes to the front, and is not made again.
        Assert.Same(screen, MainUI.ActiveUI<Screen>(UI.ShopScene, Template("Other")));
        Assert.True(screen.transform.siblingIndex > popup.transform.siblingIndex);

        MainUI.CleanUIs();
        // The frame lets the destruction take effect before it is checked.
        Frames(1);
        Assert.True(screen.isDestroyed && popup.isDestroyed);
        MainUI.SettingUI();
        Assert.Same(shared, MainUI.GetUI<MessagePopupUI>(UI.MessagePopup));
        Assert.True(MainUI.IsActiveUI(UI.MainTopUI));
        // SettingUI has now run again over panels that were kept, and must not add a second copy.
        Assert.Single(UIManager.uiMainMgr!.gameObject.GetAllInChildren<WaitingUI>());
    }

    [Fact]
    public void A_popup_of_a_scene_stands_between_the_bars_and_the_shared_popups()
    {
        var root = OnScreen("Popups", go => go.AddComponent<DepthUnit>());
        MainUI.SetScenePopupDepth(root);
        // 915 lies between the bottom bar at 910 and the mission popup at 920. A nested canvas
        // obeys its own sorting order only with overrideSorting on.
        Assert.Equal((915, true), (root.GetComponent<Canvas>()!.sortingOrder, root.GetComponent<Canvas>()!.overrideSorting));
        Assert.Equal(new Vector2(1280, 720), root.rectTransform!.size);
    }

    [Fact]
    public void A_broadcast_runs_through_the_strip_and_the_next_one_waits()
    {
        MainBottomUI.Active(false, true, -1, "First", null);
        BroadCastManager.Push("Second");
        var bar = MainBottomUI.instance!;
        Frames(2);
        var text = bar.label_Msg!;
        float strip = bar.sprite_Msg!.rectTransform.width;
        Assert.Equal("First", text.text);
        // The middle of the strip is 0, so strip / 2 is its right edge: the text starts just
        // outside and runs in from there.
        Assert.InRange(text.transform.localPosition.X, strip / 2, strip / 2 + text.preferredWidth);
        // The first text has to cross the whole strip before the second appears, which calls for a
        // long timeout.
        user.timeoutSeconds = 60;
        user.WaitFor("Second");
        Assert.InRange(text.transform.localPosition.X, strip / 2, strip / 2 + text.preferredWidth);
        Assert.False(bar.go_BackButtonGroup!.activeSelf);

        int backs = 0;
        MainBottomUI.Active(true, true, 1, "", () => backs++);
        Frames(1);
        user.Press("MainBottomUI/Button");
        Assert.Equal(1, backs);
    }

    [Fact]
    public void The_chosen_tab_is_light()
    {
        ColorRegister.Initialize();
        // Colour 5 is for tabs at rest and colour 1 for the chosen one, as the last check shows.
        ColorRegister.SetColor(5, Color.Parse("#8DA4C0"));
        ColorRegister.SetColor(1, Color.Parse("#EEF3FA"));
        int chosen = 0;
        var tabs = LeftTabFrameUI.Load(MainUI.Layer(1))!;
        // A press just reports the tab's code; it is this callback that selects the tab. The
        // second tab has text 7002 and code 2 * 10 = 20.
        tabs.InitTabUIs(3, code => tabs.SelectTabUI(chosen = code));
        for (int i = 1; i <= 3; i++)
            Assert.True(tabs.AddTabUI(i * 10, 7000 + i));
        Frames(1);
        user.Press("7002");
        Assert.Equal(20, chosen);
        var items = tabs.gameObject.GetAllInChildren<LeftTabItemUI>();
        Assert.Equal([false, true, false], items.Select(t => t.sprite_SelectMask.gameObject.activeSelf));
        Assert.Equal(["8DA4C0", "EEF3FA", "8DA4C0"], items.Select(t => ((UIColor)t.label_Title.color).ToString()));
    }

    [Fact]
    public void A_safe_area_is_a_share_of_the_screen_as_it_is_now()
    {
        var panel = OnScreen(
                "Safe",
                go =>
                {
                    go.AddComponent<RectTransform>();
                    go.AddComponent<SafeArea>();
                }
            )
            .GetComponent<SafeArea>()!;
        // The size changes after the panel is built, so the shares must use the new width: 256 /
        // 2560 = 0.1 and (256 + 2048) / 2560 = 0.9. A width of 1280 would give 0.2 and 1.8.
        machine.windowSize = new(2560, 720);
        panel.Apply(new Rect(256, 0, 2048, 720));
        Assert.Equal((new Vector2(0.1f, 0), new Vector2(0.9f, 1)), (panel.rectTransform.anchorMin, panel.rectTransform.anchorMax));
    }
}
