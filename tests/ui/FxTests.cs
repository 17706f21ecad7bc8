/*
 * Tests what lies over the main panels: full-screen presentations with their popups, the common
 * popup frame, and the queue of offers. FxTests writes small panel files under the test's home
 * folder, so that FxUIBase loads the nested classes as its presentations. FrameTests calls
 * PopupFrameUI directly on a bare panel. EventUITests feeds the shared dispenser with offers that
 * record when they begin, and finishes them by hand.
 */
using Engine;

namespace Tests.Ui;

public class FxTests : PanelTest
{
    /// <summary>
    /// Gives the test a way to set isPlaying, which decides whether the back key is swallowed.
    /// </summary>
    public sealed class TrainingFxUI : FxUIBase
    {
        public void Play(bool value) => isPlaying = value;
    }

    public sealed class TradeFxUI : FxUIBase;

    public sealed class Popup : UIBase;

    public sealed class Second : UIBase;

    /// <summary>Presentations of the test's own, in the places of the real ones.</summary>
    public FxTests()
    {
        Layouts.Register(typeof(FxTests).Assembly);
        // The part after the last underscore names the class: "FX_Enchant/FX_Training" gives
        // "Training" and so TrainingFxUI. Renaming a nested class therefore means changing its
        // path here too, as the component attribute is built from the same text.
        foreach (string screen in new[] { "FX_Enchant/FX_Training", "FX_Trade/FX_Trade" })
        {
            string file = Path.Combine(home, "Effect/FX_UI/Contents", screen + ".xml"),
                type = screen.Split('_')[^1] + "FxUI";
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(
                file,
                $"""<Panel name="{type}" component="Tests.Ui.FxTests.{type}"><Panel name="Root" field="uiRoot"/></Panel>"""
            );
        }
        // From here on assets are looked up under the home folder, where the panels were just
        // written.
        Assets.root = home;
    }

    /// <summary>
    /// Builds a stretched popup of type T from code and opens it over the current presentation,
    /// which has to be active already.
    /// </summary>
    static T Open<T>(string name)
        where T : UIBase, new() =>
        FxUIBase.ActivePopupUI<T>(
            new(
                CodeTemplate.Make(
                    name,
                    go =>
                    {
                        go.AddComponent<RectTransform>().Stretch();
                        go.AddComponent<T>();
                    }
                )
            )
        )!;

    [Fact]
    public void The_back_key_closes_the_popups_of_a_presentation_from_the_top_and_then_the_presentation()
    {
        var fx = FxUIBase.ActiveUI<TrainingFxUI>()!;
        Assert.False(UIManager.uiMainMgr!.isActive);
        Popup first = Open<Popup>("First");
        var second = Open<Second>("Second");

        // While it plays, nothing takes the key.
        Assert.True(AppMaster.OnBack());
        // The key counts as handled, since OnBack returned true, yet the top popup is still open.
        Assert.True(second.isActive);
        fx.Play(false);
        AppMaster.OnBack();
        Assert.Equal((true, false), (first.isActive, second.isActive));
        AppMaster.OnBack();
        Assert.Equal((false, true), (first.isActive, fx.isActive));
        AppMaster.OnBack();
        Assert.Equal((false, true), (fx.isActive, UIManager.uiMainMgr.isActive));
        // Closing with the back key only hides the presentation: opening it again gives the same
        // object. A presentation of another type destroys it instead, as the next test shows.
        Assert.Same(fx, FxUIBase.ActiveUI<TrainingFxUI>());
    }

    [Fact]
    public void Another_presentation_takes_the_place_and_the_main_panels_get_their_input_back()
    {
        var training = FxUIBase.ActiveUI<TrainingFxUI>()!;
        var trade = FxUIBase.ActiveUI<TradeFxUI>();
        Assert.True(training.isDestroyed);
        Assert.Same(trade, FxUIBase.GetUI<TradeFxUI>());
        Assert.Null(FxUIBase.GetUI<TrainingFxUI>());
        FxUIBase.Destroy();
        Assert.False(FxUIBase.IsActive());
        Assert.True(UIManager.uiMainMgr!.isActive);

        // An active main manager does not prove that input works, so a real press has to arrive,
        // exactly once.
        int presses = 0;
        OnScreen(
            "Press me",
            go =>
            {
                go.AddComponent<RectTransform>();
                go.AddComponent<Image>();
                go.AddComponent<Button>().onClick.AddListener(() => presses++);
            }
        );
        user.Press("Press me");
        Assert.Equal(1, presses);
    }
}

public class FrameTests : PanelTest
{
    static PopupFrameUI Popup(PopupFrameUI.Type type) =>
        OnScreen(
                "Popup",
                go =>
                {
                    go.AddComponent<RectTransform>().size = new(600, 400);
                    go.AddComponent<PopupFrameUI>().frameType = type;
                }
            )
            .GetComponent<PopupFrameUI>()!;

    [Fact]
    public void A_frame_stands_behind_the_content_and_keeps_its_title_in_step_with_the_language()
    {
        int closed = 0;
        var popup = Popup(PopupFrameUI.Type.Middle);
        new GameObject("Content", popup.transform);
        popup.Init(() => closed++);
        // The second Init must neither add another frame nor replace or join the first callback:
        // the close button later counts 1, not 100 or 101.
        popup.Init(() => closed += 100);
        // The content was there first and now has index 1, so the frame went in before it and is
        // drawn behind it.
        Assert.Equal("Content", popup.transform[1].name);
        popup.SetTitle(77);
        var title = popup.GetInChildren<PopupFrameRC>()!.text_Title;
        Layouts.text = id => $"#{id}";
        title.text = "old language";
        popup.Refresh();
        // Refresh writes the title anew from the number given to SetTitle, which replaces the
        // stale text. The result is "77" and not "#77", so the title does not come from the
        // Layouts.text function set above.
        Assert.Equal("77", title.text);
        user.Press("Popup/Close");
        Assert.Equal(1, closed);
        popup.SetCloseButton(false);
        Assert.False(user.Sees("Popup/Close"));
    }

    [Fact]
    public void A_full_popup_has_no_frame()
    {
        var popup = Popup(PopupFrameUI.Type.Full);
        popup.Init();
        popup.SetTitle("None");
        // Init and SetTitle have to cope with the missing frame: they create no child and do not
        // throw.
        Assert.Equal(0, popup.transform.childCount);
    }
}

public class EventUITests : PanelTest
{
    sealed class Offer(int order, List<int> shown) : IEventUIData
    {
        public int orderNo { get; set; } = order;
        public Action? onFinish { get; set; }
        public bool isClosedInClient { get; set; }
        public bool isOpen { get; private set; }

        public void Begin()
        {
            isOpen = true;
            shown.Add(orderNo);
        }

        /// <summary>
        /// Clears isOpen before the callback, so whoever listens already sees the offer as closed.
        /// </summary>
        public void Finish()
        {
            isOpen = false;
            onFinish?.Invoke();
        }
    }

    [Fact]
    public void Offers_follow_each_other_from_the_highest_number()
    {
        List<int> shown = [];
        // The dispenser is shared by the whole process, so it is reset before the test and again
        // after it.
        EventUIDispenser.Inst.Initialize();
        Offer[] offers = [new(5, shown), new(9, shown), new(7, shown)];
        foreach (var offer in offers)
            EventUIDispenser.AddEvent(offer);
        EventUIDispenser.Execute();
        // A scene has changed, or another offer has come.
        EventUIDispenser.Execute();
        Assert.Equal([9], shown);
        // Finishing 9 lets 7 begin, and finishing 7 lets 5 begin, with no further Execute: the
        // chain runs through onFinish.
        offers[1].Finish();
        offers[2].Finish();
        offers[0].Finish();
        Assert.Equal([9, 7, 5], shown);
        EventUIDispenser.Inst.Initialize();
    }
}
