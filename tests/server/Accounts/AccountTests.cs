/*
 * Tests accounts on a running server with bare network clients: founding, loading, names, paid
 * changes, level rewards and signing in. NewPlayer gives a client that has an account, NewClient
 * one that has yet to sign in. Ask sends a request and returns its answer, Send expects none, and
 * Get takes a message that the server sends by itself. Where a state would be slow to reach by
 * requests, a test writes it into servers.db. Several tests repeat a request to show that it is
 * answered again but not carried out twice.
 */
using Server;
using static Net.GProtocol;

namespace Tests.ServerSide;

public class AccountTests : ServerTest
{
    [Fact]
    public void A_damaged_file_is_put_aside_and_the_servers_still_start()
    {
        // The servers must let go of the database before its file is overwritten.
        servers.Dispose();
        File.WriteAllText(Path.Combine(home, "server.db"), new string('x', 5000));
        servers = Servers.Start(home);
        Assert.Contains("damaged", Assert.Single(TakeErrors()));
        // The full length shows that the damaged file was kept whole and not cut or replaced.
        Assert.Equal(5000, new FileInfo(Directory.GetFiles(home, "server.db.damaged-*").Single()).Length);
        // A player can still be founded, so the servers have started with a usable new database.
        NewPlayer("77").Dispose();
    }

    /// <summary>
    /// The badge stands at 3: 1 lowers it, while 9 would raise it and -1 is no count, so both leave
    /// 3.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(9, 3)]
    [InlineData(-1, 3)]
    public void A_client_may_lower_a_badge_but_not_raise_it(int asked, int kept)
    {
        using var peer = NewPlayer("77");
        int id = peer.Get<E_LOAD_USERDATA>().accountID;
        Notices.Set(servers.db, id, GameNotiType.Item_New, 3);
        peer.Send(new N_NOTIFY_UPDATE { notiType = GameNotiType.Item_New, notiCount = asked });
        // The notice before it has no answer. Waiting for the answer to a later request on the
        // same connection makes sure that the notice has been handled before the database is read.
        peer.Ask(new R_USER_ROSTER_INFO { nUserKey = id });
        Assert.Equal(kept, Notices.Get(servers.db, id, GameNotiType.Item_New).count);
    }

    [Fact]
    public void A_new_account_has_its_cards_and_line_ups_and_keeps_them()
    {
        using (var first = NewPlayer("77"))
        {
            var user = first.Get<E_LOAD_USERDATA>();
            Assert.Equal((1, 1, 50, 0), (user.teamTID, user.nationTID, user.inventorySize, user.accountLevel));
            Assert.Equal(UserType.NewUser, user.userType);
            Check(first.Get<E_LOAD_PLAYERDATA>());
            first.Get<E_LOAD_CRMDATA>();
        }

        Restart();
        // NewClient and not NewPlayer, because the account exists already and only has to be found
        // by its login.
        using var again = NewClient();
        var answer = again.Ask(Login("77"));
        Assert.Equal((0, servers.ports.game), (answer.result, answer.port));
        Assert.Equal(answer.accountID, again.Get<E_LOAD_USERDATA>().accountID);
        Check(again.Get<E_LOAD_PLAYERDATA>());

        static void Check(E_LOAD_PLAYERDATA e)
        {
            Assert.Equal(26, e.cards.Select(c => c.nCardUID).Distinct().Count());
            // 12 pitchers and 14 batters make up the 26 cards. The list without a designated
            // hitter has 15 places, one more for the pitcher.
            Assert.Equal((12, 14, 15), (e.pitchers.Count, e.battersWithDH.Count, e.battersWithoutDH.Count));
            // Without a designated hitter the pitcher bats ninth, and he has the last place on the bench.
            Assert.Equal((0, PlayerPosition.DH), (e.battersWithoutDH[8].nCardUID, e.battersWithoutDH[8].btLineUpPosition));
            Assert.Equal(
                (e.battersWithDH[8].nCardUID, PlayerPosition.Max),
                (e.battersWithoutDH[14].nCardUID, e.battersWithoutDH[14].btLineUpPosition)
            );
        }
    }

    [Fact]
    public void More_growth_than_a_packet_holds_comes_all_the_same()
    {
        const int cards = 600,
            steps = 10;
        using var peer = NewPlayer("1");
        int id = peer.Get<E_LOAD_USERDATA>().accountID;
        servers.db.InTransaction(() =>
        {
            byte[] stats = [.. Enumerable.Range(0, 12).SelectMany(i => new byte[] { (byte)i, 1 })];
            // Starts at 26 because a new account has that many cards, which brings the total to
            // 600.
            for (int i = 26; i < cards; i++)
                servers.db.Run($"INSERT INTO card (account, card) VALUES ({id}, 101)");
            for (int step = 1; step <= steps; step++)
                servers.db.Run($"INSERT INTO training SELECT uid, {step}, 2, {stats} FROM card");
            for (int stat = 0; stat < 6; stat++)
                servers.db.Run($"INSERT INTO potential SELECT uid, {stat}, 1, 2 FROM card");
            return 0;
        });

        // Signing in again makes the server send the account's data anew, now with the added rows.
        Assert.Equal(0, peer.Ask(Login("1")).result);
        var loads = new List<E_LOAD_PLAYERDATA>();
        // Collects parts until all 600 * 10 = 6000 training rows are there.
        while (loads.Sum(e => e.trainings.Count) < cards * steps)
            loads.Add(peer.Get<E_LOAD_PLAYERDATA>());
        // All cards and the line-up come with the first part, while the 600 * 6 = 3600 potentials
        // are summed over the parts.
        Assert.Equal((cards, 12, cards * 6), (loads[0].cards.Count, loads[0].pitchers.Count, loads.Sum(e => e.potentials.Count)));
        // A roster brings only the growth of its own 26 cards, 260 rows, although the account has
        // 600 cards.
        Assert.Equal(26 * steps, peer.Ask(new R_USER_ROSTER_INFO { nUserKey = id }).trainings.Count);
    }

    [Fact]
    public void A_team_is_founded_once_by_who_has_signed_in()
    {
        using var stranger = NewClient();
        Assert.Equal(Reason.NotSignedIn, stranger.Ask(new R_ACCOUNT_CREATE { teamTID = 1 }).result);
        Assert.Equal(Reason.NotSignedIn, stranger.Ask(new R_USER_LOGIN()).result);
        stranger.Ask(Login("5"));
        Assert.Equal(Reason.Wrong, stranger.Ask(new R_ACCOUNT_CREATE { teamTID = 31 }).result);
        Assert.Equal(Reason.Wrong, stranger.Ask(new R_ACCOUNT_CREATE { teamTID = 1, nationTID = 9 }).result);
        // The refused attempts must not leave an account behind.
        Assert.False(servers.db.Any($"SELECT 1 FROM account"));

        // A second connection signs in with the same login before the account exists, so both are
        // in a position to found the team.
        using var twin = NewClient();
        twin.Ask(Login("5"));
        Assert.Equal(0, stranger.Ask(new R_ACCOUNT_CREATE { teamTID = 1 }).result);
        Assert.Equal(Reason.NotNow, twin.Ask(new R_ACCOUNT_CREATE { teamTID = 1 }).result);
        // One set of 26 cards shows that the twin's refused attempt gave out nothing.
        Assert.Equal(26, servers.db.One($"SELECT count(*) FROM card", r => r.Int()));
    }

    [Fact]
    public void The_first_change_is_free_and_the_next_one_is_paid()
    {
        using var peer = NewPlayer("1");
        var before = peer.Get<E_LOAD_USERDATA>();

        var name = peer.Ask(new R_USER_NAME_UPDATE { accountName = "Mina" });
        Assert.Equal((0, "Mina", 1, before.cash), (name.result, name.accountName, name.nameChangeCount, name.cash));
        name = peer.Ask(new R_USER_NAME_UPDATE { accountName = "Minna" });
        // The second name costs 100 cash.
        Assert.Equal((0, 2, before.cash - 100), (name.result, name.nameChangeCount, name.cash));

        // Whoever asks again has lost the answer.
        name = peer.Ask(new R_USER_NAME_UPDATE { accountName = "Minna" });
        Assert.Equal((0, "Minna", 2, before.cash - 100), (name.result, name.accountName, name.nameChangeCount, name.cash));

        Assert.Equal(Reason.Wrong, peer.Ask(new R_TEAMID_UPDATE { teamTID = 31 }).result);
        Assert.Equal(0, peer.Ask(new R_TEAMID_UPDATE { teamTID = 2 }).result);
        // Asking for the team that he already has repeats the answer: the count stays 1 and
        // nothing is paid. The pattern only names the answer, so that three of its fields can be
        // compared at once.
        Assert.Equal(
            (2, 1, before.cash - 100),
            peer.Ask(new R_TEAMID_UPDATE { teamTID = 2 }) is var a ? (a.teamTID, a.teamChangeCount, a.cash) : default
        );
        // 100 for the name and 200 for the second change of team make 300.
        Assert.Equal(before.cash - 300, peer.Ask(new R_TEAMID_UPDATE { teamTID = 1 }).cash);
        Assert.Equal(0, peer.Ask(new R_USER_NATION_UPDATE { nationID = 2 }).result);
        // A nation follows the same rule but is paid in gold: the first change is free, the second
        // costs 300.
        Assert.Equal(before.gold - 300, peer.Ask(new R_USER_NATION_UPDATE { nationID = 1 }).gold);

        // 200 cash are left: one more team, then no money, and a refusal changes nothing.
        Assert.Equal(0, peer.Ask(new R_TEAMID_UPDATE { teamTID = 2 }).result);
        Assert.Equal(Reason.NoMoney, peer.Ask(new R_TEAMID_UPDATE { teamTID = 1 }).result);
        peer.Ask(Login("1"));
        var after = peer.Get<E_LOAD_USERDATA>();
        // Loaded afresh after signing in. The team went to 2, to 1 and to 2 again, which makes
        // three changes; the refused fourth altered neither team, count nor cash.
        Assert.Equal((2, 3, 0L), (after.teamTID, after.teamChangeCount, after.cash));
    }

    /// <summary>
    /// Besides length and characters the rows show that comparison ignores case, as KIM collides
    /// with Kim, and the width of letters, as full-width capitals are still found to be slang.
    /// </summary>
    [Theory]
    [InlineData("A", NameRefusal.length)]
    [InlineData("Thirteen13abc", NameRefusal.length)]
    [InlineData("No way", NameRefusal.characters)]
    [InlineData("Bobby'; --", NameRefusal.characters)]
    [InlineData("\u3164\u3164", NameRefusal.characters)]
    [InlineData("Kim\u1160", NameRefusal.characters)]
    [InlineData("สมชาย", NameRefusal.characters)]
    [InlineData("SoRude1", NameRefusal.slang)]
    [InlineData("ＲＵＤＥ", NameRefusal.slang)]
    [InlineData("KIM", NameRefusal.taken)]
    [InlineData("김하늘", 0)]
    [InlineData("François", 0)]
    [InlineData("Юрий", 0)]
    [InlineData("佐々木ロウ", 0)]
    public void Names_are_checked_the_same_before_and_at_the_change(string name, int result)
    {
        using var kim = NewPlayer("1");
        kim.Ask(new R_USER_NAME_UPDATE { accountName = "Kim" });
        using var peer = NewPlayer("2");
        // The check comes first and must foretell the result of the change. A name that passes is
        // not held back from the one who asked.
        Assert.Equal(result, peer.Ask(new R_USER_NAME_CHECK { accountName = name }).result);
        Assert.Equal(result, peer.Ask(new R_USER_NAME_UPDATE { accountName = name }).result);
    }

    [Fact]
    public void Each_level_gives_its_reward_once()
    {
        using var peer = NewPlayer("1");
        var user = peer.Get<E_LOAD_USERDATA>();
        Assert.Equal(Reason.NotNow, peer.Ask(new R_USER_LEVELUP_REWARD { level = 2 }).result);
        // Enough experience for levels 2 and 3 at once, so that the order of claiming can be
        // tested.
        servers.db.Run($"UPDATE account SET exp = 300");
        // Level 3 is refused while the reward of level 2 is still unclaimed.
        Assert.Equal(Reason.Wrong, peer.Ask(new R_USER_LEVELUP_REWARD { level = 3 }).result);

        var answer = peer.Ask(new R_USER_LEVELUP_REWARD { level = 2 });
        Assert.Equal((0, 1, 300L), (answer.result, answer.level, answer.expPoint));
        Assert.Equal([(gold, 5000), (ticket, 2)], answer.items.Select(i => (i.itemTID, i.count)));
        // The repeated claim gets the same list of items as its answer; the totals below show that
        // it was paid once.
        Assert.Equal(answer.items, peer.Ask(new R_USER_LEVELUP_REWARD { level = 2 }).items);
        Assert.Equal(0, peer.Ask(new R_USER_LEVELUP_REWARD { level = 3 }).result);

        peer.Ask(Login("1"));
        var after = peer.Get<E_LOAD_USERDATA>();
        // The stored level is one below the claimed one: claiming 2 gives 1, claiming 3 gives 2.
        // The 5000 gold come from level 2 and would be 10000 if the repeat had paid. The 10 cash
        // come from level 3.
        Assert.Equal((2, user.gold + 5000, user.cash + 10), (after.accountLevel, after.gold, after.cash));
        Assert.Equal((ticket, 2), peer.Get<E_LOAD_ITEMDATA>().items.ConvertAll(i => (i.itemTID, i.count)).Single());
    }

    [Fact]
    public void The_inventory_grows_until_its_last_step()
    {
        using var peer = NewPlayer("1");
        // A new account has room for 50, so this is the first step, and it is also the last.
        Assert.Equal(60, peer.Ask(new R_USER_PLAYERINVEN_EXTEND()).inventorySize);
        Assert.Equal(Reason.Full, peer.Ask(new R_USER_PLAYERINVEN_EXTEND()).result);
    }

    [Fact]
    public void Settings_last_and_others_see_the_team()
    {
        using var peer = NewPlayer("1");
        int id = peer.Get<E_LOAD_USERDATA>().accountID;
        peer.Send(new N_USER_SETTING_UPDATE { userSetting = 1, language = 2 });
        // The setting is sent without an answer. Signing in on the same connection comes after it,
        // so the data loaded then must already hold the change.
        peer.Ask(Login("1"));
        Assert.Equal(1, peer.Get<E_LOAD_USERDATA>().userSetting);

        using var other = NewPlayer("2");
        var roster = other.Ask(new R_USER_ROSTER_INFO { nUserKey = id });
        Assert.Equal((id, 26, 12), (roster.accountID, roster.cards.Count, roster.pitchers.Count));
        // No account has this number.
        Assert.Equal(Reason.Wrong, other.Ask(new R_USER_ROSTER_INFO { nUserKey = 99 }).result);
    }

    [Fact]
    public void An_account_is_in_one_place_at_a_time()
    {
        // The older connection stays open on purpose, to see what it is told when the same account
        // signs in elsewhere.
        using var old = NewPlayer("1");
        using var later = NewClient();
        Assert.Equal(0, later.Ask(Login("1")).result);
        Assert.Equal(1, old.Get<E_USER_LOGOUT>().logoutType);
        // The older connection still gets answers, but it counts as signed out, while the later
        // one keeps the account.
        Assert.Equal(Reason.NotSignedIn, old.Ask(new R_USER_LOGIN()).result);
        Assert.Equal(0, later.Ask(new R_USER_LOGIN()).result);
    }
}
