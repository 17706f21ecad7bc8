using Engine;
using Net;
using Tarq.Asset;

namespace Bench.Hands;

/// <summary>The game started anew in a player's home, on the same servers. It lives in a <see cref="SeparateGame"/>.</summary>
static class NewStart
{
    const float frame = 0.04f;
    const int longestLogin = 3000,
        pressEvery = 20;

    /// <summary>Signs in and gives what the client holds and shows then.</summary>
    /// <param name="isWhole">Of all screens, not only of the lobby.</param>
    public static string[] Picture(string home, bool isWhole, Action<float> stepServers, Action<string> onError)
    {
        (Host.dataFolder, Host.platform) = (home, new HeadlessPlatform());
        Prefs.file = Path.Combine(home, "preferences.json");
        Engine.Log.enabled = false;
        Engine.Log.written += (level, text) =>
        {
            if (level == LogLevel.Error)
                onError($"in a new start: {text}");
        };
        AppConfig.Setting();
        ServerPorts.current = ServerPorts.Read(home)!;
        try
        {
            if (!SignIn(Wait))
            {
                onError("a new start doesn't come to the lobby");
                return [];
            }
            return isWhole ? ClientPicture.OfAllScreens(Wait) : ClientPicture.OfLobby(Wait);
        }
        finally
        {
            World.Clear();
            NetworkManager.Inst.Release();
            // This copy of the game stays in memory; its tables, assets and ended routines need not.
            World.Step(0);
            AppData.Destroy();
            Assets.Forget();
            Bundles.Clear();
        }

        void Wait(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                // Downloads and new connections take real time.
                while (WebRequest.isFetching || NetworkManager.Inst.isConnecting)
                    Thread.Sleep(1);
                World.Step(frame);
                stepServers(frame);
            }
        }
    }

    static bool SignIn(Action<int> wait)
    {
        AppScene.Load(SceneType.LogoScene, true);
        for (int i = 0; i < longestLogin; i += pressEvery)
        {
            wait(pressEvery);
            if (World.FindAll<LoginScene>().FirstOrDefault() is { isLoginComplete: true } login)
            {
                login.GameStart();
                wait(1);
                return true;
            }
            // Questions on the way, such as that for a download.
            if (Target.FindAll().Find(static target => target.name.EndsWith("/Ok")) is not { } ok)
                continue;
            Input.PointerMoved(ok.at);
            Input.FingerDown(0, ok.at);
            wait(1);
            Input.FingerUp(0, ok.at);
        }
        return false;
    }
}
