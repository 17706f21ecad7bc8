/*
 * Plays the new player's way through the shared Walk script, first against a world of client and
 * servers, then in a real window that takes pictures. The world tests run their steps inside the
 * client through Do, and reach the database through Server. Walk calls a given function with the
 * name of each screen it shows, which one test uses to check that the screen comes to rest and the
 * window test uses to save it. SignIn and FoundTeam come first, since the later stops need a
 * player with a team.
 */
using Engine;
using Server;
using SkiaSharp;

namespace Tests.Lobby;

/// <summary>A new player's way with a client and servers of their own.</summary>
public sealed class WalkTests : WorldTest
{
    [Fact]
    public void Double_clicks_do_everything_once()
    {
        world
            .Enter("Juniper")
            .Do(() =>
            {
                user.doubleClicks = true;
                var walk = new Walk(user);
                walk.SignIn(true);
                walk.FoundTeam();
                // Read after the team is founded, so that only the steps from here on count. The
                // double clicks below must leave the gems as they are and raise the count of name
                // changes to exactly 1.
                long gems = UserInfo.Inst.cash;
                walk.LookAround();
                walk.ChangeProfile();
                walk.SeeAnotherUser(UserInfo.Inst.accountID);
                Assert.Equal((gems, 1), (UserInfo.Inst.cash, UserInfo.Inst.nameChangeCount));
            });
    }

    [Fact]
    public void Return_answers_the_topmost_popup_and_starts_the_game()
    {
        world
            .Enter("Juniper")
            .Do(() =>
            {
                AppScene.Load(SceneType.LogoScene, true);
                user.WaitFor("MessagePopupUI/Ok");
                user.Strike(Key.Enter);
                Assert.True(user.Sees("MessagePopupUI/Ok"), "a popup that has only just opened takes no key");
                // The popup ignored the first Enter because it had just opened. After this pause
                // the same key has to answer it.
                user.Wait(0.4f);
                user.Strike(Key.Enter);
                user.Press("Option0");
                user.WaitFor("LoginComplete");
                user.Wait(0.4f);
                user.Strike(Key.Enter);
                user.WaitFor("TeamCreateWelcomePageUI");
            });
    }

    /// <summary>He has to find the same way in again, or stands there without his team.</summary>
    [Fact]
    public void Who_signs_out_is_asked_first()
    {
        world
            .Enter("Juniper")
            .Do(() =>
            {
                var walk = new Walk(user);
                walk.SignIn(true);
                walk.FoundTeam();
                user.Press("MainTopUI/Options");
                user.Press("OptionPopupUI/Tab5");
                user.Press("Login/On");
                // Linking finishes some time after the press, so the test waits for the provider
                // before it tries to sign out.
                user.Until("the account is linked", () => Pylon.Auth.playerInfo!.providers.Contains(Pylon.Provider.Account));
                user.Press("Login/Off");
                user.Press("MessagePopupUI/Cancel");
                // Gives a sign-out that started in spite of Cancel time to take effect before the
                // player is checked.
                user.Wait(1);
                Assert.NotNull(Pylon.Auth.playerInfo);
                user.Press("Login/Off");
                user.Press("MessagePopupUI/Ok");
                user.WaitFor("Option0");
            });
    }

    [Fact]
    public void A_damaged_save_is_reported_once_with_its_place()
    {
        world
            .Enter("Juniper")
            .Do(() =>
            {
                // The file must lie there before the logo scene loads. It is empty, so its name
                // alone has to bring up the report, whose message must end with this full path.
                string save = Path.Combine(Host.dataFolder, "state.db.damaged-20260101-120000");
                Directory.CreateDirectory(Host.dataFolder);
                File.WriteAllText(save, "");
                AppScene.Load(SceneType.LogoScene, true);
                user.Press("MessagePopupUI/Ok");
                user.Press("Option0");
                Assert.EndsWith(save, user.Read("MessagePopupUI/Message"));
                user.Press("MessagePopupUI/Ok");
                new Walk(user).SignIn(false);
                user.WaitFor("TeamCreateWelcomePageUI");
            });
    }

    [Fact]
    public void A_new_player_finds_his_way_and_everything_as_he_left_it()
    {
        var player = world.Enter("Juniper");
        player.Do(() =>
        {
            var walk = new Walk(user, ComesToRest);
            walk.SignIn(true);
            walk.FoundTeam();
            walk.LookAround();
            walk.ChangeProfile();
            walk.SeeAnotherUser(UserInfo.Inst.accountID);
            walk.ChangeOptions(Option.Language.Type.SPA);
        });
        // The absence is made in the database while the client isn't running a step. Both calls
        // take the same 3, so what ComeBack expects fits what StayAway did.
        world.Server(() => Walk.StayAway(db, 3));
        player.Do(() => new Walk(user).ComeBack(3));
    }

    /// <summary>A screen on which something changes all the time is drawn all the time. Only the ticker may.</summary>
    static void ComesToRest(string screen) =>
        user.Until(
            $"'{screen}' comes to rest",
            () =>
            {
                // Both values are read before the step, to be compared with those after it. If the
                // changes go from 10 to 11 while the ticker stands still, the screen isn't at rest
                // and another step is tried. If the ticker moved in that step, the change is put
                // down to it and the screen passes.
                var (changes, ticker) = (World.changes, Ticker());
                World.Step(0.02f);
                return World.changes == changes || Ticker() != ticker;
            }
        );

    /// <summary>
    /// Gives 0 where there is no bottom bar or no label. Both readings are then equal, and only a
    /// step without changes counts as rest.
    /// </summary>
    static float Ticker() => MainBottomUI.instance?.label_Msg?.transform.localPosition.X ?? 0;
}

/// <summary>The same way in the real window: each screen is written to artifacts/, to be looked at.</summary>
public sealed class WalkPictures : WindowTest
{
    [WindowTheory]
    [InlineData(Option.Language.Type.ENG, Option.Language.Type.SPA)]
    [InlineData(Option.Language.Type.KOR, Option.Language.Type.ENG)]
    public void Every_screen_on_the_way(Option.Language.Type language, Option.Language.Type next)
    {
        AppConfig.Setting();
        Layouts.text = Manage.Utility.GetString;
        Scenes.source = Layouts.Scene;
        (Option.Language.system, Option.Language.player) = (language, language);
        using var servers = new TestServers(home);
        int shown = 0;
        var user = new ScreenUser(servers.Step);
        var walk = new Walk(
            user,
            screen =>
            {
                // Only the ENG run makes this picture, so the KOR run doesn't write over it. It
                // loads the main menu again, which leaves the walk in the lobby where it was.
                if (screen == "lobby-changed" && language == Option.Language.Type.ENG)
                    CaptureForReadme(user);
                // The counter keeps the files in the order of the way: a third screen "clubs" in
                // KOR becomes walk-kor-03-clubs.
                string name = $"walk-{language}-{++shown:d2}-{screen}".ToLower();
                if (screen is "lobby" or "clubs" or "modes" or "profile" or "options-sound")
                    CaptureInAllSizes(name);
                else
                    Save(name);
            }
        );
        walk.SignIn(true);
        walk.FoundTeam();
        walk.LookAround();
        walk.HearFromServers();
        walk.ChangeProfile();
        walk.SeeAnotherUser(UserInfo.Inst.accountID);
        walk.ChangeOptions(next);
        Walk.StayAway(servers.db, 2);
        walk.ComeBack(2);
    }

    /// <summary>The lobby with news passing by, in a small file: docs/lobby.png is a copy of artifacts/lobby.png.</summary>
    void CaptureForReadme(ScreenUser user)
    {
        AppScene.Load(SceneType.MainMenuScene, true);
        // News moves along the bar, so the picture waits until a text that isn't empty stands
        // between -250 and -200. That way it shows at about the same place in each run.
        user.Until(
            "news pass by",
            () => MainBottomUI.instance!.label_Msg is { text.Length: > 0 } news && news.transform.localPosition.X is < -200 and > -250
        );
        using var picture = Capture("lobby");
        using var pixels = picture.PeekPixels();
        // Describes the same pixels as opaque without copying them, so that the PNG needs no
        // transparency. It points into the memory of the picture, which therefore has to live
        // until the encoding is done.
        using var opaque = new SKPixmap(pixels.Info.WithAlphaType(SKAlphaType.Opaque), pixels.GetPixels(), pixels.RowBytes);
        using var small = opaque.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 9))!;
        File.WriteAllBytes(Path.Combine(Artifacts(), "lobby.png"), small.ToArray());
    }
}
