/*
 * Adds the game's own texts, scenes and a headless platform to the engine test, before
 * `AppConfig.Setting` runs.
 */
using Engine;

namespace Tests.Driver;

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
        // The frame between down and up lets the game see the key held.
        Input.KeyDown(key);
        Frames(1);
        Input.KeyUp(key);
        Frames(framesAfter);
    }

    public override void Dispose()
    {
        // Destroyed before the base clears the world and checks the logged errors.
        if (AppData.isValid)
            AppData.Destroy();
        base.Dispose();
    }
}
