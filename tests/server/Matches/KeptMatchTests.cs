/*
 * Checks that a match kept on the server answers its player's requests, that its state survives a
 * restart, and that its messages have the exact byte layout expected. The first test puts a small
 * match straight into the database, sends requests through a client and reads the record again
 * after `Restart`. The second one needs no client and writes messages into a buffer.
 */
using Match;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.ServerSide;

public class KeptMatchTests : ServerTest
{
    [Fact]
    public void Reports_are_answered_and_outlive_a_restart()
    {
        var client = NewPlayer("keeper");
        var bottom = new GX.R_MATCH_INNING_CHANGE { report = new() { half = new(InningType.Bottom, 1) } };
        // No match is kept yet. The same request is accepted below, once one is.
        Assert.Equal(Reason.NotNow, client.Ask(bottom).result);

        int account = 0;
        servers.Run((Probe p) => account = p.db.One($"SELECT id FROM account WHERE NOT computer", r => r.Int()));
        // Three outs are set at once, because the half-inning is to change without a turn being
        // played.
        var match = new KeptMatch { matchMode = GameMode.Season, outCount = 3 };
        match.home.players = [new() { cardTID = 1, pitcherIndex = 0 }, new() { cardTID = 2, pitcherIndex = 5 }];
        As(account, p => KeptMatches.Begin(p.db, account, new() { match = match }));

        // Card 3 is not among the home players and is refused; card 2 is, and its change gets
        // number 1.
        Assert.Equal(Reason.Wrong, client.Ask(Relief(3)).result);
        Assert.Equal(1, Assert.Single(client.Ask(Relief(2)).granted.changes).seqNO);
        Assert.Equal(InningType.Bottom, client.Ask(bottom).half.inningType);
        bottom.report.half.inningType = InningType.Top;
        // The bottom half has begun, so going back to the top of the same inning is refused.
        Assert.Equal(Reason.Wrong, client.Ask(bottom).result);

        Restart();
        MatchRecord stored = null!;
        As(account, p => stored = KeptMatches.Find(p.db, account, GameMode.Season)!);
        Assert.Equal((2, InningType.Bottom), (MatchRecord.Pitcher(stored.match.home)!.cardTID, stored.match.playInningType));

        static GX.R_MATCH_PLAYER_CHANGE Relief(int card) => new() { wanted = WantedChanges.Of(FieldType.Home, [new(1, card, 1)]) };
    }

    [Fact]
    public void Match_messages_have_their_layouts()
    {
        var turn = new TurnReport
        {
            playInningScore = 1,
            batterIndex = 2,
            outCount = 3,
            strikeCount = 4,
            ballCount = 5,
            pitchCount = 6,
            staminaScale = 7,
            winPitcherTID = 8,
            losePitcherTID = 9,
            savePitcherTID = 10,
            runners = new() { second = new(11, 12) },
            awayBatting = [new(13, 14, 15)],
        };
        // Numbers have their lowest byte first: a score of 1 is 0100 and the runner's 11 is
        // 0B000000. The empty runners on either side of `second` still take eight bytes each, and
        // a list starts with its count, here 01 before the batter 0D000000 0E 0F.
        string expected =
            "0100 02 03 04 05 0600 07000000 08000000 09000000 0A000000 0000000000000000 0B0000000C000000 0000000000000000 00 01 0D000000 0E 0F 00 00";
        Assert.Equal(expected.Replace(" ", ""), Convert.ToHexString(Bytes(turn)));
        // Header 27, counts 15, two sides of 72 and 7, empty lists 6, runners 24.
        Assert.Equal(230, Bytes(new GX.E_MATCH_DATA()).Length);
        Assert.Equal(230 - 3 - 14, Bytes(new AX.E_MATCH_DATA()).Length);
        Assert.Equal(23 + 2 + 2 * 37, Bytes(new KeptPlayer()).Length);

        static byte[] Bytes(IFields fields)
        {
            var writer = new PacketWriter(null, 16);
            fields.Fields(new Wire(writer));
            return writer.body.ToArray();
        }
    }
}
