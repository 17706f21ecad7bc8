using Engine;
using Server;
using Tests.App;
using Tests.Driver;

namespace Tests.Lobby;

/// <summary>A new player's way with a client and servers of their own.</summary>
public sealed class WalkTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_new_player_finds_his_way_and_everything_as_he_left_it()
    {
        var player = world.Enter("Juniper");
        player.Do(() =>
        {
            var walk = new Walk(OtherSide.user, ComesToRest);
            walk.SignIn(true);
            walk.FoundTeam();
            walk.LookAround();
            walk.ChangeProfile();
            walk.SeeAnotherUser(UserInfo.Inst.accountID);
            walk.ChangeOptions(Option.Language.Type.SPA);
        });
        Assert.Equal(1, world.Server(() => Driver.ServerSide.db.Run($"UPDATE account SET exp = {UserLevelTBL.GetMinExpFromLevel(3)}")));
        player.Do(() => new Walk(OtherSide.user).ComeBack(3));
    }

    /// <summary>A screen on which something changes all the time is drawn all the time. Only the ticker may.</summary>
    static void ComesToRest(string screen) => OtherSide.user.Until($"'{screen}' comes to rest", () =>
    {
        var (changes, ticker) = (World.changes, Ticker());
        World.Step(0.02f);
        return World.changes == changes || Ticker() != ticker;
    });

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
        var walk = new Walk(new ScreenUser(servers.Step), screen =>
        {
            string name = $"walk-{language}-{++shown:d2}-{screen}".ToLower();
            if (screen is "lobby" or "clubs" or "modes" or "profile" or "options-sound") CaptureInAllSizes(name);
            else Save(name);
        });
        walk.SignIn(true);
        walk.FoundTeam();
        walk.LookAround();
        walk.ChangeProfile();
        walk.SeeAnotherUser(UserInfo.Inst.accountID);
        walk.ChangeOptions(next);
        servers.db.Run($"UPDATE account SET exp = {UserLevelTBL.GetMinExpFromLevel(2)}");
        walk.ComeBack(2);
    }
}
