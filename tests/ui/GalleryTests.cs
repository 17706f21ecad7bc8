/*
 * Draws the shared widgets in a real window and saves pictures for the eye. The constructor loads
 * layouts, texts and tables, signs in and then sets up the main panels; the tests assert just the
 * dropdown's choice and the buy group.
 */
using Engine;

namespace Tests.Ui;

/// <summary>All shared widgets at a glance: the pictures are in artifacts/.</summary>
public class GalleryTests : WindowTest
{
    public GalleryTests()
    {
        Layouts.Register(typeof(MainUI).Assembly);
        Layouts.text = Manage.Utility.GetString;
        WidgetGallery.LoadTables();
        WidgetGallery.SignIn();
        MainUI.SettingUI();
    }

    [WindowFact]
    public void The_gallery_scene_shows_the_controls()
    {
        var user = new ScreenUser();
        user.Open("Gallery");
        user.Choose("Dropdown", "Pitchers");
        user.Wait(0.4f);
        Save("gallery");
        Assert.Equal("Pitchers", user.Read("Dropdown"));
    }

    [WindowFact]
    public void Every_widget_is_drawn_in_each_state()
    {
        foreach (
            var (name, show) in new (string, Action)[]
            {
                ("cards", WidgetGallery.Cards),
                ("units", WidgetGallery.Units),
                ("items", WidgetGallery.Items),
            }
        )
        {
            show();
            Frames(3);
            CaptureInAllSizes("widgets-" + name);
            // The groups share one layer, so each is removed before the next is shown, or its
            // widgets would appear in the following picture.
            UIUtil.DestroyChildren(MainUI.Layer((int)UIDepth.SceneUI)!.transform);
        }
        MessagePopupUI.Open(MsgType.Buy, null, "Pack", "Ten cards, one of them of grade 4 or better.", MoneyType.Cash, 300);
        ToastPopupUI.Open("Your line-up is saved. Good luck today!", 60);
        Frames(10);
        CaptureInAllSizes("widgets-popups");
        // A message of type Buy has to switch on its own group of controls.
        Assert.True(MessagePopupUI.main!.group_Buy.activeInHierarchy);
    }
}
