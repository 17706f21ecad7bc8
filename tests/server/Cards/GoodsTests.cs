/*
 * Exercises what a signed-in player gains, pays and loses on a running server. The constructor
 * signs in player "1" and keeps the account id; tests then run work inside the server through As
 * with a Probe, and afterwards compare its results with the database rows and with the messages
 * that reached the client. Refused wraps As for work that has to fail.
 */
using Bench;
using Mission;
using Server;
using static Net.GProtocol;

namespace Tests.ServerSide;

public class GoodsTests : ServerTest
{
    readonly BareClient peer;
    readonly int id;

    public GoodsTests()
    {
        peer = NewPlayer("1");
        id = peer.Get<E_LOAD_USERDATA>().accountID;
    }

    /// <summary>
    /// Loads the account from the database at each use, so an assertion sees what was saved and not
    /// the object the work had in hand.
    /// </summary>
    Account stored => Account.Load(servers.db, id)!;

    byte Refused(Action<Probe> work) => Assert.Throws<Refusal>(() => As(id, work)).result;

    [Fact]
    public void Giving_credits_each_kind_in_its_place_and_mails_the_cards_without_room()
    {
        Goods got = null!;
        As(
            id,
            p =>
            {
                // A new player holds 26 cards, so a limit of 27 leaves one place: card 101 goes in
                // and card 102 has to be mailed.
                p.me.inventory = 27;
                got = p.Give(p.me, MailKind.Shop, [new(gold, 5), new(experience, 30), new(ticket, 2), new(0, 0)], [new(101), new(102, 4)]);
            }
        );
        // Four goods go in but three come back, as the (0, 0) entry is dropped.
        Assert.Equal((3, 101, 1), (got.items.Count, Assert.Single(got.cards).cardTID, got.mailed.Count));
        Assert.Equal((10005, 30), (stored.gold, stored.exp));
        Assert.Equal([(ticket, 2)], servers.db.All($"SELECT item, count FROM item", r => (r.Int(), r.Int())));
        Assert.Equal(
            [(2, 2, 102, 4)],
            servers.db.All($"SELECT kind, type, item, count FROM mail", r => (r.Int(), r.Int(), r.Int(), r.Int()))
        );
        var badges = peer.Get<E_NOTIFY_UPDATE>().rows.Concat(peer.Get<E_NOTIFY_UPDATE>().rows);
        Assert.Equal([(GameNotiType.Item_New, 1), (GameNotiType.Mail_New, 1)], badges.Select(b => (b.type, b.count)));
        // The limit of 27 outlives the work that set it, and 26 + 1 cards have now reached it.
        Assert.Equal(Reason.Full, Refused(p => Cards.Add(p.db, p.me, new NewCard(101))));
    }

    /// <summary>
    /// With 10000 gold and no ticket in hand: a negative count is refused as such, 10001 is one
    /// more than he has, and a single ticket is already too many.
    /// </summary>
    [Theory]
    [InlineData(gold, -1, Reason.Wrong)]
    [InlineData(gold, 10001, Reason.NoMoney)]
    [InlineData(ticket, 1, Reason.NoItem)]
    public void Paying_refuses(int item, int count, byte reason)
    {
        Assert.Equal(reason, Refused(p => p.me.Pay(p.db, item, count)));
        Assert.Equal(10000, stored.gold);
    }

    [Fact]
    public void Only_ones_own_spare_cards_are_taken_and_each_once()
    {
        using var other = NewPlayer("2");
        int otherID = other.Get<E_LOAD_USERDATA>().accountID;
        long spare = 0,
            locked = 0,
            foreign = 0,
            playing = Cards.All(servers.db, id)[0].uid;
        As(
            id,
            p =>
            {
                var added = Cards.Add(p.db, p.me, new(101), new(102));
                (spare, locked) = (added[0].uid, Cards.Save(p.db, added[1] with { locked = true }).uid);
                foreign = Cards.Add(p.db, p.Who(otherID), new NewCard(103))[0].uid;
            }
        );
        // Each bad uid comes together with the good one, and the first is that same uid twice. One
        // bad uid has to refuse the whole list.
        foreach (long bad in new[] { spare, locked, foreign, playing, 999_999 })
            Assert.Equal(Reason.Wrong, Refused(p => Cards.Take(p.db, p.me, [spare, bad])));
        // Succeeds only if none of the five refusals above has taken the spare card.
        As(id, p => Assert.Equal(101, Assert.Single(Cards.Take(p.db, p.me, [spare])).cardTID));
        Assert.Equal(27, Cards.All(servers.db, id).Count);
        // Two cards came on top of 26, and taking one leaves 27 in hand, but the mission total
        // stays at 28: it counts cards received and doesn't fall.
        As(id, p => Assert.Equal(28, p.Progress.Total(p.me, MissionKind.CardCount)));
    }

    [Fact]
    public void Games_count_for_their_mode_and_today_starts_anew()
    {
        As(id, p => p.Progress.Played(p.me, GameMode.Season, new(won: true, hits: 9, homeRuns: 2)));
        Calendar.Skip(TimeSpan.FromDays(1));
        As(
            id,
            p =>
            {
                p.Progress.Played(p.me, GameMode.NetworkMatch_Simul, new(won: false, hits: 4, homeRuns: 1));
                MissionKind[] kinds =
                [
                    MissionKind.Hit,
                    MissionKind.SeasonWin,
                    MissionKind.VersusGame,
                    MissionKind.VersusWin,
                    MissionKind.VersusHomerun,
                ];
                // Pairs of total and today. Hits add up over both modes, 9 + 4 = 13, with 4 of
                // them today; the versus home runs stay at 1 because the 2 from the season belong
                // to another mode.
                Assert.Equal(
                    [(13, 4), (1, 0), (1, 1), (0, 0), (1, 1)],
                    kinds.Select(k => (p.Progress.Total(p.me, k), p.Progress.Today(p.me, k)))
                );
            }
        );
        // The lost game earns the same experience as the won one.
        Assert.Equal(2 * UserLevelTBL.expPerGame, stored.exp);
    }

    public override void Dispose()
    {
        peer.Dispose();
        base.Dispose();
    }
}
