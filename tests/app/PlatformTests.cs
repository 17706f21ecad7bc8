/*
 * Checks signing in, buying, notifications, achievements and the platform's windows as the game
 * uses them, mostly through PylonManager and PylonModule. Many answers arrive by callback in a
 * later frame, so a test makes its call, lets Frames or the user's wait pass, and then looks at
 * the result. Assertions inside callbacks run during those frames. Records lie under home, and
 * several tests damage, block or move them to see what survives.
 */
using System.Text.Json.Nodes;
using Engine;
using Pylon;

namespace Tests.App;

/// <summary>The stand-ins for the game's platform: who plays, what is bought, what is shown.</summary>
public sealed class PlatformTests : GameTest
{
    readonly TableFiles files;
    readonly ScreenUser user = new();

    /// <summary>
    /// The language is set before the texts are initialized, since the tests find buttons and
    /// messages by their English words.
    /// </summary>
    public PlatformTests()
    {
        Option.Language.system = Option.Language.Type.ENG;
        AppString.Initialize();
        MainUI.SettingUI();
        files = new();
    }

    /// <summary>
    /// Signs in and returns the player. The null check proves that the answer never comes within
    /// the call itself; callers rely on the one frame that passes here.
    /// </summary>
    static PlayerInfo SignIn(Provider provider)
    {
        PlayerInfo? player = null;
        Auth.SignIn(provider, (_, p) => player = p);
        Assert.Null(player);
        Frames(1);
        return player!;
    }

    [Fact]
    public void A_provider_vouches_for_the_same_player_every_time()
    {
        Result? first = null;
        // Nobody has signed in yet, so the silent way has no player to return to and asks for a
        // real sign-in.
        Auth.SignInImplicit((r, _) => first = r);
        Frames(1);
        Assert.Equal(Result.needsSignIn, first!.detailedCode);

        long guest = SignIn(Provider.Guest).playerId,
            other = SignIn(Provider.Google).playerId;
        Assert.True(guest > 0 && other > 0 && guest != other);
        Assert.Equal(guest, SignIn(Provider.Guest).playerId);
        // After a sign-in the silent way returns the last player, here the guest, who came after
        // Google.
        Auth.SignInImplicit((r, p) => Assert.Equal((true, guest), (r.isSuccess, p!.playerId)));
        Frames(1);
        Auth.SignOut(_ => { });
        Assert.Equal("0", GameGlobal.GetPlayerID());
    }

    [Fact]
    public void Damaged_records_are_put_aside()
    {
        Directory.CreateDirectory(home);
        // The JSON breaks off in the middle. The sign-in has to work all the same, and the
        // unreadable file is kept under a new name.
        File.WriteAllText(Path.Combine(home, "platform.json"), """{ "players": """);
        Assert.True(SignIn(Provider.Guest).playerId > 0);
        Assert.Contains("damaged", Assert.Single(TakeErrors()));
        Assert.Single(Directory.GetFiles(home, "platform.json.damaged-*"));
    }

    [Fact]
    public void An_account_that_has_another_club_asks_which_to_keep()
    {
        // The order matters: the account gets its own player first, then the guest signs in and is
        // the current one. The login below therefore finds an account that belongs to somebody
        // else.
        long other = SignIn(Provider.Account).playerId,
            guest = SignIn(Provider.Guest).playerId;
        PylonModule module = new();
        module.PylonLogin();
        Frames(1);
        user.Press("Keep this team");
        Assert.Equal(guest, Auth.playerInfo!.playerId);
        // From here on a scene that is asked for comes without content, so that switching teams
        // can go through without the game's real scenes.
        Scenes.source = _ => [];
        AppScene.OnChangeScene(static (_, _) => { });
        module.PylonLogin();
        Frames(1);
        user.Press("Switch teams");
        Frames(2);
        Assert.Equal(other, Auth.playerInfo!.playerId);
    }

    [Fact]
    public void What_is_paid_for_lasts_until_the_game_has_finished_it()
    {
        files.Add("TBL/InAppPurchase", "1,gems.small,,KRW,₩,2500\n2,gems.large,,KRW,₩,39000");
        InAppPurchaseTBL.Inst.Initialize(false);
        PylonManager.IAP.VODA4_MarketConnect();
        Frames(3);
        Assert.Equal("$31.99", ShopManager.Inst.GetVODA4ProductInfo("gems.large")!.displayPrice);

        var paid = new List<StoreReceipt>();
        // A purchase opens a window and waits for the user: Option0 pays, and the receipt comes in
        // the frames after it.
        for (int i = 0; i < 2; i++)
        {
            Store.Purchase("gems.small", "", (_, receipt) => paid.Add(receipt!));
            user.Press("Option0");
            Frames(2);
        }
        Store.Purchase("gems.small", "", (result, _) => Assert.Equal(Result.canceled, result.errorCode));
        user.Press("View/Close");
        // No window has to be answered for a product that isn't in the table; it just fails.
        Store.Purchase("nothing", "", (result, _) => Assert.False(result.isSuccess));
        Frames(2);

        // Two small ones are paid for. What exceeds the rest has to wait until enough is saved.
        Assert.Equal("$6.01", PocketMoney.leftText);
        Result? declined = null;
        Store.Purchase("gems.large", "", (result, _) => declined = result);
        Assert.Contains("$6.01 is left", user.Read("View/Text"));
        user.Press("Option0");
        Frames(2);
        Assert.Equal(Result.declined, declined!.errorCode);
        Clock.Skip(TimeSpan.FromDays(92));
        // In 92 days 29.97 are added to the 6.01. The 35.98 now cover the large product at 31.99.
        Assert.Equal("$35.98", PocketMoney.leftText);
        Assert.True(Store.ProductOf(2)!.isAffordable);
        // The same product bought twice gives two different receipts, so that each can be finished
        // on its own.
        Assert.Equal(2, paid.Select(p => p.receiptText).Distinct().Count());

        // Another home is another store; back in the first everything is still open.
        Host.dataFolder = Path.Combine(home, "elsewhere");
        PylonManager.IAP.VODA4_Restore();
        Frames(2);
        Assert.Empty(ShopManager.Inst.lstRestore);
        Host.dataFolder = home;
        PylonManager.IAP.VODA4_Restore();
        Frames(2);
        Assert.Equal(paid, ShopManager.Inst.lstRestore);
        // Restoring twice must not list the open receipts twice.
        PylonManager.IAP.VODA4_Restore();
        Frames(2);
        Assert.Equal(paid, ShopManager.Inst.lstRestore);

        // Finishing goes by the product's name and ends one purchase at a time: the first receipt
        // is closed, the second stays open. The large product was declined, so there is nothing to
        // finish.
        PylonManager.IAP.VODA4_TransactionFinish("gems.small", (r, _) => Assert.True(r.isSuccess));
        PylonManager.IAP.VODA4_TransactionFinish("gems.large", (r, _) => Assert.False(r.isSuccess));
        // Emptied so that what is found afterwards comes from the new restore alone.
        ShopManager.Inst.lstRestore.Clear();
        PylonManager.IAP.VODA4_Restore();
        Frames(2);
        Assert.Equal([paid[1]], ShopManager.Inst.lstRestore);
    }

    /// <summary>
    /// A code without words of its own is shown as the bare number, as 500 is here.
    /// </summary>
    [Theory]
    [InlineData(202, "The coupon was accepted.")]
    [InlineData(305, "This coupon has run out.")]
    [InlineData(500, "500")]
    public void A_coupon_answers_in_words(int code, string text)
    {
        PylonManager.OnUserEngageCoupone(new JsonObject { ["code"] = code });
        Assert.Equal(text, user.Read("Message"));
    }

    [Theory]
    [InlineData("https://example.com/a", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("xterm", false)]
    public void Only_web_addresses_are_opened(string address, bool opens)
    {
        // The same address stands in all five text columns, so it doesn't matter which language is
        // read.
        files.Add("TBL/ProductString", $"991067,{address},{address},{address},{address},{address}");
        StringTBL.Inst.Initialize(false);
        TakeErrors();
        new PylonModule().ShowCommunity();
        // For a file address or a bare command nothing may reach the platform, and opened stays
        // null.
        Assert.Equal(opens ? new Uri(address) : null, platform.opened);
    }

    [Fact]
    public void The_back_key_closes_the_platforms_window_and_nothing_below_it()
    {
        _ = AppMaster.appMgr;
        // Opened first, so it lies below the platform's window. One press of the back key may
        // close only the upper one.
        MessagePopupUI.Open(MsgType.Ok, null, "below", "");
        new PylonModule().ShowPrivacy();
        user.Wait(1);
        user.GoBack();
        Assert.True(user.Sees("below"));
        Assert.False(user.Sees("Terms of use"));
    }

    [Fact]
    public void In_emergency_the_views_stay_shut()
    {
        PylonManager.SetEmergency(true);
        try
        {
            new PylonModule().ShowNotice();
        }
        finally
        {
            // The emergency is set on the class and not on an object of this test, so it has to be
            // ended even when the call throws.
            PylonManager.SetEmergency(false);
        }
        Assert.Equal("Emergency mode", user.Read("MessagePopupUI/Title"));
        Assert.Null(ScreenUser.Shown<View>());
    }

    [Fact]
    public void A_notification_of_no_seconds_only_ends_the_old_one()
    {
        ServiceModule.Inst.Init(new PylonModule());
        ServiceModule.Inst.SendLocalPush(7, "Game", "soon", 60);
        Assert.True(Push.registered.ContainsKey(7));
        // The same id with 0 seconds takes the waiting notification away and registers no new one.
        ServiceModule.Inst.SendLocalPush(7, "Game", "soon", 0);
        Assert.Empty(Push.registered);
    }

    [Fact]
    public void A_notification_shows_when_it_is_due_unless_another_took_its_place()
    {
        PylonManager.RegistLocalPush(7, "Game", "first", 2);
        PylonManager.RegistLocalPush(7, "Game", "second", 4);
        // At 3 seconds the first, due at 2, would have been shown if the second with the same id
        // hadn't replaced it. At 4.1 the second is due, and once shown it is no longer registered.
        user.Wait(3);
        Assert.False(user.Sees("Game\nfirst"));
        user.Wait(1.1f);
        Assert.True(user.Sees("Game\nsecond"));
        Assert.Empty(Push.registered);
    }

    [Fact]
    public void What_cant_be_written_has_not_happened()
    {
        long guest = SignIn(Provider.Guest).playerId;
        // A folder where the file should be: as on a full disk nothing can be written.
        string blocker = Path.Combine(home, "platform.json.new");
        Directory.CreateDirectory(blocker);
        // Neither signing in nor signing out may change the player if the record can't be written:
        // both report failure, and the guest stays.
        Auth.SignIn(Provider.Google, (result, player) => Assert.Equal((false, guest), (result.isSuccess, player!.playerId)));
        Auth.SignOut(result => Assert.False(result.isSuccess));
        Frames(1);
        Assert.Equal(guest, Auth.playerInfo!.playerId);
        Directory.Delete(blocker);
    }

    [Fact]
    public void Achievements_are_kept_for_who_is_signed_in()
    {
        var games = Tarqworks.Social.Social.Inst;
        games.SocialInit(new PylonManager.GooglePlay());
        var answers = new List<bool>();
        games.Authenticate(answers.Add);
        games.ReportProgress("First win", 50, answers.Add);
        Frames(1);
        SignIn(Provider.Guest);
        games.Authenticate(answers.Add);
        Frames(1);
        games.ReportProgress("First win", 50, answers.Add);
        Frames(1);
        // In the order of the calls: both fail while nobody is signed in, and both succeed after
        // the guest's sign-in.
        Assert.Equal([false, false, true, true], answers);
        games.ShowAchievementsUI();
        Assert.Contains("First win  50%", user.Read("View/Text"));
        games.SignOut();
        Assert.False(games.IsAuthenticated());
    }

    [Fact]
    public void The_device_answers_for_itself()
    {
        var device = Tarqworks.Plugins.Utility.Inst;
        device.InitPlugins();
        device._ShowToastMsg("Hello");
        Assert.Equal("Hello", user.Read("ToastPopupUI/Message"));
        Directory.CreateDirectory(home);
        Assert.True(device._GetFreeDiskSize() > 0);
        Assert.Equal("", device._GetPhoneNumber());
    }

    [Fact]
    public void A_setting_that_cant_be_written_is_told()
    {
        // A folder with this name blocks the file that is written first. The player is told by a
        // toast and the log gets an error.
        Directory.CreateDirectory(Prefs.file + ".new");
        new Option.Units.Integer("Test.Number", 3).Set(4);
        Assert.Contains("couldn't be saved", user.Read("ToastPopupUI/Message"));
        Assert.Contains("can't be written", Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// The amount is formatted only if the currency is KRW, the price is a number and the surtax is
    /// asked for. If one of these is missing, the store's own text is returned.
    /// </summary>
    [Theory]
    [InlineData("KRW", "1000", true, "₩1,000")]
    [InlineData("KRW", "?", true, "shown")]
    [InlineData("USD", "1000", true, "shown")]
    [InlineData("KRW", "1000", false, "shown")]
    public void Only_won_are_reckoned(string currency, string price, bool addSurtax, string text) =>
        Assert.Equal(text, new Tarqworks.IAP.Product("1", "m", "n", currency, "₩", price, "shown").GetUseMoney(addSurtax));
}
