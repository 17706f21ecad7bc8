using Engine;

namespace Tests.App;

/// <summary>A test that runs the game with its own scenes and panels.</summary>
public abstract class GameTest : EngineTest
{
    protected readonly HeadlessPlatform platform = new();

    protected GameTest()
    {
        Host.platform = platform;
        Layouts.text = Manage.Utility.GetString;
        Scenes.source = Layouts.Scene;
        AppConfig.Setting();
    }

    protected static void Press(Key key, int framesAfter)
    {
        Input.KeyDown(key);
        Frames(1);
        Input.KeyUp(key);
        Frames(framesAfter);
    }

    /// <summary>Presses the first visible button of that name.</summary>
    protected static void Click(string name)
    {
        var button = World.rootObjects.SelectMany(o => o.GetAllInChildren<Button>(false)).FirstOrDefault(b => b.name == name);
        Assert.True(button != null, $"there is no button '{name}' on the screen");
        button.OnPointerClick(new PointerEvent());
        Frames(1);
    }

    /// <summary>The first visible component of a class.</summary>
    protected static T? Shown<T>() where T : Component => World.FindAll<T>().FirstOrDefault(c => c.gameObject.activeInHierarchy);

    public override void Dispose()
    {
        if (AppData.isValid) AppData.Destroy();
        AppString.Destroy();
        MainUI.Destroy();
        base.Dispose();
        Host.platform = null;
    }
}
