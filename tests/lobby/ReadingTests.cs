/*
 * Takes a new player through sign-in, the founding of his team, the lobby, server messages, his
 * profile and the options, once per language. The walk runs inside the player's client and hands
 * each screen to Legibility, whose complaints gather in one sorted set. They come back joined as a
 * string, which must be empty and otherwise serves as the failure message.
 */
using Engine;

namespace Tests.Lobby;

/// <summary>All that a new player reads on his way, in each language.</summary>
public sealed class ReadingTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(Option.Language.Type.ENG)]
    [InlineData(Option.Language.Type.KOR)]
    [InlineData(Option.Language.Type.JPN)]
    [InlineData(Option.Language.Type.CHI)]
    [InlineData(Option.Language.Type.SPA)]
    public void Nothing_is_cut_or_written_over(Option.Language.Type tongue)
    {
        var player = world.Enter("Juniper");
        int number = (int)tongue;
        string found = player.Get(() =>
        {
            var language = (Option.Language.Type)number;
            (Option.Language.system, Option.Language.player) = (language, language);
            SortedSet<string> all = [];
            var walk = new Walk(OtherSide.user, screen => all.UnionWith(Legibility.Complaints(screen)));
            walk.SignIn(true);
            walk.FoundTeam();
            walk.LookAround();
            walk.HearFromServers();
            walk.ChangeProfile();
            walk.SeeAnotherUser(UserInfo.Inst.accountID);
            // The options need a language that differs from the present one: ENG goes to KOR, the
            // other four go to ENG.
            walk.ChangeOptions(language == Option.Language.Type.ENG ? Option.Language.Type.KOR : Option.Language.Type.ENG);
            return string.Join("\n", all);
        });
        player.TakeErrors();
        Assert.True(found == "", found);
    }
}
