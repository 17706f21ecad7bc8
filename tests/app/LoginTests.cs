/*
 * Plays the login from the logo to "Click to play" against running test servers. The constructor
 * starts the servers and loads the logo; a `ScreenUser` then presses buttons and waits for texts,
 * and each step of his waiting also moves the servers on. The tests differ in what they change
 * before or between these steps: a stopped server, another version, a lost session or a different
 * account. `LoginPictures` goes the same way in a window and saves a picture of each step.
 */
using Engine;

namespace Tests.App;

/// <summary>The whole way from the logo to the touch that opens the game, against the real servers.</summary>
public sealed class LoginTests : GameTest
{
    readonly TestServers servers;
    readonly ScreenUser user;

    public LoginTests()
    {
        servers = new TestServers(home);
        user = new ScreenUser(servers.Step);
        AppScene.Load(SceneType.LogoScene, true);
    }

    public override void Dispose()
    {
        servers.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Searched anew at each read, because a restart replaces the scene object.
    /// </summary>
    static LoginScene login => ScreenUser.Shown<LoginScene>()!;

    void PlayAsGuest()
    {
        // Answers the question about the download, which comes before the choice of who plays.
        // Tests that have already downloaded can't use this method.
        user.Press("MessagePopupUI/Ok");
        user.Press("Guest");
        user.WaitFor("Click to play");
    }

    void Restart()
    {
        // Acts as a new start within the same process: the loaded bundles are dropped and the logo
        // begins again.
        Tarq.Asset.Bundles.Clear();
        AppScene.Load(SceneType.LogoScene, true);
        user.WaitFor<LoginScene>();
    }

    [Fact]
    public void A_first_start_downloads_and_asks_who_plays_a_second_does_neither()
    {
        PlayAsGuest();
        string player = GameGlobal.GetPlayerID();
        Assert.NotEqual("0", player);
        Assert.False(login.isCreatedTeam);

        Restart();
        // Nothing is pressed after the restart, so a question about the download or the player
        // would let this wait run out of time.
        user.WaitFor("Click to play");
        Assert.Equal(player, GameGlobal.GetPlayerID());
    }

    [Fact]
    public void The_desktop_game_starts_without_a_question()
    {
        // The setting is static and would reach into other tests, so it is turned on again in
        // `finally`.
        LoginScene.asksFirst = false;
        try
        {
            user.WaitFor("Click to play");
            string player = GameGlobal.GetPlayerID();
            // Who has signed out is asked, for he may want to be somebody else.
            ServiceModule.Inst.PylonLogout();
            user.Press("Guest");
            user.WaitFor("Click to play");
            Assert.Equal(player, GameGlobal.GetPlayerID());
        }
        finally
        {
            LoginScene.asksFirst = true;
        }
    }

    [Fact]
    public void The_very_first_button_is_heard()
    {
        user.Press("MessagePopupUI/Ok");
        // Looks right after the press, while the sound is still playing.
        Assert.Contains(World.FindAll<AudioSource>(), one => one is { name: nameof(UIEffectSound.Ok), isPlaying: true });
    }

    [Fact]
    public void A_phone_sets_its_platform_up_first()
    {
        // Early enough, as the constructor has loaded the logo but the login has not run yet.
        Host.kind = PlatformKind.Android;
        try
        {
            PlayAsGuest();
            Assert.Contains(Pylon.Provider.Guest, PylonManager.providerTypeList!);
            Assert.NotNull(Tarqworks.Social.Social.Inst.social);
            Assert.Equal(Pylon.Setup.Zone.sandbox, Pylon.Setup.zone);
        }
        finally
        {
            Host.kind = PlatformKind.EditorOnWindows;
        }
    }

    [Fact]
    public void A_new_version_takes_the_old_ones_place_without_a_restart()
    {
        using var old = new MemoryStream();
        // Disposing the archive writes the end of an empty zip file and closes the stream;
        // `ToArray` still works on a closed `MemoryStream`.
        new System.IO.Compression.ZipArchive(old, System.IO.Compression.ZipArchiveMode.Create).Dispose();
        Tarq.Asset.Bundles.Add("tbl", new Bundle("tbl", old.ToArray()));
        PlayAsGuest();
        // The bundle put in above is empty, so the text can be found only if the downloaded one
        // has replaced it under the same name.
        Assert.NotNull(Tarq.Asset.Bundles.Find("tbl")!.Load<TextAsset>("UIString"));
    }

    [Fact]
    public void Who_signs_out_may_come_back_as_somebody_else()
    {
        PlayAsGuest();
        string guest = GameGlobal.GetPlayerID();
        ServiceModule.Inst.PylonLogout();
        user.Press("Pennant account");
        user.WaitFor("Click to play");
        Assert.NotEqual(guest, GameGlobal.GetPlayerID());
        ServiceModule.Inst.PylonLogout();
        user.Press("Guest");
        user.WaitFor("Click to play");
        // The guest gets his old ID back even though another account was signed in between.
        Assert.Equal(guest, GameGlobal.GetPlayerID());
    }

    [Fact]
    public void Who_wants_no_download_is_asked_again()
    {
        user.Press("Cancel");
        user.WaitFor<LogoScene>();
        // Begins with the OK of the download question, so it would run out of time if the question
        // did not come again.
        PlayAsGuest();
    }

    [Fact]
    public void Without_content_server_the_user_is_told_and_may_try_again()
    {
        servers.StopContent();
        user.WaitFor("MessagePopupUI");
        Assert.Contains("can't be read", user.Read("Message"));
        Assert.NotEmpty(TakeErrors());
        user.Press("Ok");
        user.WaitFor<LogoScene>();
        // The content server is still down, so the second try must end in a message as well and
        // not hang.
        user.WaitFor("MessagePopupUI");
        TakeErrors();
    }

    [Fact]
    public void Where_nothing_can_be_kept_the_user_is_told_why_and_may_try_again()
    {
        // A file in the folder's place, as good as a full disk.
        Host.dataFolder = Path.Combine(home, "full");
        File.WriteAllText(Host.dataFolder, "");
        user.WaitFor("MessagePopupUI");
        Assert.Contains("can't save anything", user.Read("Message"));
        Assert.Contains(Host.dataFolder, user.Read("Message"));
        // The path stays the same, so removing the file is enough for the next try to make its
        // folder there.
        File.Delete(Host.dataFolder);
        user.Press("Ok");
        user.WaitFor<LogoScene>();
        PlayAsGuest();
    }

    [Fact]
    public void Without_game_server_the_user_is_told()
    {
        servers.StopGame();
        user.Press("MessagePopupUI/Ok");
        // The text is part of the condition, because the question about the download uses the same
        // label and a visible message alone could still be that one.
        user.Until("the user is told", () => user.Sees("Message") && user.Read("Message").Contains("can't be reached"));
        user.Press("MessagePopupUI/Ok");
        user.WaitFor<LogoScene>();
        TakeErrors();
    }

    [Fact]
    public void A_server_that_is_asleep_is_waited_for_a_while()
    {
        // Unlike a stopped server, this one can be connected to but does not answer, so the login
        // has to give up by its own time limit.
        servers.standsStill = true;
        user.Press("MessagePopupUI/Ok");
        user.Until("it connects", static () => NetworkManager.Inst.HasConnection(SERVER_TYPE.GSERVER));
        // Gives the user more patience than the login has, or the test would fail before the
        // message comes.
        user.timeoutSeconds = 20;
        user.Until("the user is told", () => user.Sees("Message") && user.Read("Message").Contains("can't be reached"));
        servers.standsStill = false;
        user.Press("MessagePopupUI/Ok");
        user.Press("Guest");
        user.WaitFor("Click to play");
    }

    [Fact]
    public void Who_meets_servers_of_another_version_is_told_and_may_try_again()
    {
        string own = Host.version;
        // The version is 0.9.0 just while a step runs and is put back after it. The waits of
        // `guest` thus run under the other version and those of `user` under the real one, both on
        // the same game.
        var guest = new ScreenUser(() =>
        {
            Host.version = "0.9.0";
            servers.Step();
            Host.version = own;
        });
        guest.Press("MessagePopupUI/Ok");
        guest.Press("Guest");
        // The second round shows that OK leads to a new try, which is refused again while the
        // version is still the other one.
        for (int i = 0; i < 2; i++)
        {
            guest.Until("he is told", () => guest.Sees("Message") && guest.Read("Message").Contains("another version"));
            guest.Press("MessagePopupUI/Ok");
        }
        user.WaitFor("Click to play");
    }

    [Fact]
    public void Without_a_server_in_the_configuration_the_user_is_told()
    {
        user.WaitFor("MessagePopupUI");
        // The first null stands for the missing object of a static property, the second is the new
        // value. The popup is waited for first, since loading the configuration later would fill
        // the property again.
        typeof(LoginSeq_CdnCheck).GetProperty(nameof(LoginSeq_CdnCheck.serverConfig))!.SetValue(null, null);
        user.Press("MessagePopupUI/Ok");
        user.Until("the user is told", () => user.Sees("Message") && user.Read("Message").Contains("can't be reached"));
    }

    [Fact]
    public void The_account_waits_for_who_plays_and_a_session_lost_here_begins_anew()
    {
        user.Press("MessagePopupUI/Ok");
        user.WaitFor("Guest");
        // A sign-in result arrives though nobody has chosen a provider. Half a second later the
        // login must still stand at the same step.
        PylonManager.OnAuthShowSignIn(Pylon.Result.OK, null);
        user.Wait(0.5f);
        Assert.Equal(LoginSequence.SEQ_GAME_LOGIN, login.sequenceMgr!.currentState);
        user.Press("Guest");
        user.WaitFor("Click to play");

        var before = login;
        new NetworkActionDelegate().GoToLoginScene(false);
        // Waits for another scene object, because the old one still shows "Click to play" and
        // would satisfy the next wait at once.
        user.Until("the login begins anew", () => ScreenUser.Shown<LoginScene>() is { } now && now != before);
        user.WaitFor("Click to play");
    }

    [Fact]
    public void Who_can_not_be_signed_in_is_told_and_tries_again()
    {
        user.Press("MessagePopupUI/Ok");
        user.WaitFor("Guest");
        // Without its table the server fails to sign anybody in. Renaming keeps the rows, so the
        // second rename restores everything.
        servers.db.Run($"ALTER TABLE account RENAME TO lost");
        user.Press("Guest");
        user.Until("the user is told", () => user.Sees("Message") && user.Read("Message").Contains("went wrong"));
        Assert.Contains(TakeErrors(), static e => e.Contains("no such table"));
        servers.db.Run($"ALTER TABLE lost RENAME TO account");
        user.Press("MessagePopupUI/Ok");
        // The guest is not chosen again: the new try goes on with the choice already made.
        user.WaitFor("Click to play");
    }

    [Fact]
    public void Who_closes_the_list_of_providers_starts_over()
    {
        user.Press("MessagePopupUI/Ok");
        user.Press("View/Close");
        user.WaitFor<LogoScene>();
        // No OK is needed this time, as the download was finished before the list was closed.
        user.Press("Guest");
        user.WaitFor("Click to play");
    }
}

/// <summary>The same way, to be looked at.</summary>
public sealed class LoginPictures : WindowTest
{
    [WindowFact]
    public void Every_step_of_the_login()
    {
        // Repeats the setup that `GameTest` does in its constructor, because this class has
        // another base.
        AppConfig.Setting();
        Layouts.text = Manage.Utility.GetString;
        Scenes.source = Layouts.Scene;
        using var servers = new TestServers(home);
        var user = new ScreenUser(servers.Step);
        AppScene.Load(SceneType.LogoScene, true);
        // Each wait starts where the last one ended, so the pictures are taken about 0.3, 1.7,
        // 2.9, 3.9 and 4.5 seconds after the logo was loaded.
        foreach (float at in new[] { 0.3f, 1.4f, 1.2f, 1f, 0.6f })
        {
            user.Wait(at);
            Save($"logo-{Clock.realTime:0.0}");
        }
        user.WaitFor("MessagePopupUI");
        Look("login-download");
        user.Press("MessagePopupUI/Ok");
        user.WaitFor("Guest");
        Look("login-providers");
        user.Press("Guest");
        user.WaitFor("Click to play");
        Look("login-complete");
        Pylon.Auth.ShowTerms(static _ => { });
        user.WaitFor("Terms of use");
        Look("login-terms");
        user.Press("View/Close");
        // The progress is set by hand on the finished login; 220 of 552.99 KB is about the 0.4
        // given for the bar.
        ScreenUser.Shown<LoginSceneUI>()!.SetPatchStateUI(0.4f, "40%", 0.4f, "220.00KB / 552.99KB");
        ScreenUser.Shown<LoginSceneUI>()!.SetResultText(Manage.Utility.GetString(101000011));
        Look("login-progress");
        ScreenUser.Shown<LoginScene>()!.OnStopSequence(101000018);
        Look("login-unreachable");

        // What opens has opened.
        void Look(string name)
        {
            // Panels open with a movement, and the short wait keeps it out of the picture.
            user.Wait(0.3f);
            Save(name);
        }
    }
}
