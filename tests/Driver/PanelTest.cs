using Engine;

namespace Tests.Driver;

/// <summary>The real panels with their real layouts, without a window.</summary>
public abstract class PanelTest : EngineTest
{
    protected readonly HeadlessPlatform machine = new();
    protected readonly ScreenUser user = new() { timeoutSeconds = 2 };

    protected PanelTest()
    {
        Host.platform = machine;
        Layouts.Register(typeof(MainUI).Assembly);
        Layouts.text = Manage.Utility.GetString;
        MainUI.SettingUI();
        Frames(1);
    }

    /// <summary>A template made by code, on a layer of the main stack.</summary>
    protected static GameObject OnScreen(string name, Action<GameObject> fill)
    {
        var go = CodeTemplate.Make(name, fill).Copy();
        GameObjectUtil.AttachObject_UI(MainUI.Layer((int)UIDepth.SceneUI), go);
        return go;
    }
}
