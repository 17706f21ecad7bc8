/*
 * Pins the wire format of message bodies to literal bytes and lengths. Bytes writes a whole body
 * through Exchange and Hex writes single fields or rows; both go through a Wire on a PacketWriter.
 * Since the same field code also reads, a swapped order or wrong width would pass a round trip
 * unnoticed, and only the literals here catch it. When the format changes on purpose, the literals
 * must change with it.
 */
using Net;
using static Net.GProtocol;
using CardRow = Net.GProtocol.CardRow;

namespace Tests.NetLayer;

/// <summary>Bodies byte by byte: both sides share their fields, so only this shows a wrong one.</summary>
public class BodyTests
{
    static byte[] Bytes(Body body)
    {
        var writer = new PacketWriter(null, 16);
        body.Exchange(new Wire(writer));
        return writer.body.ToArray();
    }

    static string Hex(Action<Wire> write)
    {
        var writer = new PacketWriter(null, 16);
        write(new Wire(writer));
        return Convert.ToHexString(writer.body);
    }

    [Fact]
    public void The_friend_list_orders_a_user_differently_from_the_other_lists()
    {
        // Both row types get the same values, so the two texts below differ only by layout: the
        // friend list puts the name after the points, the other right after accountID.
        static T Row<T>()
            where T : UserRow, new() =>
            new()
            {
                accountID = 1,
                teamTID = 2,
                nationTID = 3,
                expPoint = 4,
                accountName = "A",
                logoutSec = 5,
                isConnect = true,
            };
        Assert.Equal(
            "00 01 01000000 02000000 03000000 0400000000000000 02004100 05000000 01 01".Replace(" ", ""),
            Convert.ToHexString(Bytes(new A_FRIEND_LIST { friends = [Row<FriendRow>()], isMatch = true }))
        );
        Assert.Equal(
            "00 01 01000000 02004100 02000000 03000000 0400000000000000 05000000 01".Replace(" ", ""),
            Convert.ToHexString(Bytes(new A_FRIEND_REQUEST_LIST { users = [Row<UserRow>()] }))
        );
    }

    [Fact]
    public void Every_kind_of_field_has_its_layout()
    {
        string text = "AB",
            mixed = "A가";
        var guid = new Guid("00112233-4455-6677-8899-aabbccddeeff");
        var day = new DateTime(1899, 12, 31, 12, 0, 0);
        int small = 300,
            minus = -2;
        List<int> three = [1, 2, 3];
        // The prefix counts bytes, not characters: two UTF-16 letters give 4.
        Assert.Equal("040041004200", Hex(w => w.Text(ref text)));
        // A character outside ASCII becomes a question mark, 3F.
        Assert.Equal("0200413F", Hex(w => w.Ascii(ref mixed)));
        // The first three groups of a Guid travel with their bytes reversed, the rest in reading
        // order.
        Assert.Equal("33221100554477668899AABBCCDDEEFF", Hex(w => w.Guid(ref guid)));
        // Dates travel as a double counting days from 30 December 1899, so noon of the next day is
        // 1.5.
        Assert.Equal("000000000000F83F", Hex(w => w.Date(ref day)));
        Assert.Equal("2C01", Hex(w => w.UShort(ref small)));
        Assert.Equal("FEFFFFFF", Hex(w => w.Int(ref minus)));
        // List writes its count in one byte, LongList in two.
        Assert.Equal("03010203", Hex(w => w.List(ref three, (w, ref n) => w.Byte(ref n))));
        Assert.Equal("0300010000000200000003000000", Hex(w => w.LongList(ref three, (w, ref n) => w.Int(ref n))));
        // 300 does not fit a byte, and three rows do not fit where 2 are allowed; writing throws
        // rather than cutting the value.
        Assert.Throws<BodyException>(() => Hex(w => w.Byte(ref small)));
        Assert.Throws<BodyException>(() => Hex(w => w.Rows(ref three, 2, (w, ref n) => w.Int(ref n))));
    }

    [Fact]
    public void Reading_takes_what_is_there_and_no_more()
    {
        var reader = new PacketReader([2, 1, 0, 0]);
        // Any byte but 0 reads as true. Three bytes are then left, one too few for an int.
        Assert.True(reader.ReadBoolean());
        Assert.Throws<EndOfStreamException>(() => reader.ReadInt32());
        // ReadBytes returns what is left when asked for more, unlike the reads of numbers and
        // texts, which throw.
        Assert.Equal(3, new PacketReader([1, 2, 3]).ReadBytes(16).Length);
        // The prefix promises 4 bytes but only 2 follow.
        Assert.Throws<EndOfStreamException>(() => new PacketReader([4, 0, 65, 0]).ReadString());
        // The text ends at the first NUL, and spaces are then trimmed from both ends.
        Assert.Equal("ab", PacketRead.ExtendedTrim("  ab \0rest"));
    }

    [Theory]
    [InlineData(typeof(R_ACCOUNT_LOGIN), 27)]
    [InlineData(typeof(A_ACCOUNT_LOGIN), 13)]
    [InlineData(typeof(R_ACCOUNT_CREATE), 8)]
    [InlineData(typeof(A_ACCOUNT_CREATE), 1)]
    [InlineData(typeof(E_LOAD_USERDATA), 96)]
    [InlineData(typeof(E_LOAD_PLAYERDATA), 10)]
    [InlineData(typeof(E_LOAD_ITEMDATA), 2)]
    [InlineData(typeof(E_LOAD_NOTIFYDATA), 1)]
    [InlineData(typeof(E_LOAD_CRMDATA), 1)]
    [InlineData(typeof(A_USER_LOGIN), 10)]
    [InlineData(typeof(A_MAINMENU_LOAD), 74)]
    [InlineData(typeof(A_USER_NAME_UPDATE), 23)]
    [InlineData(typeof(A_USER_LEVELUP_REWARD), 14)]
    [InlineData(typeof(A_USER_ROSTER_INFO), 41)]
    [InlineData(typeof(E_CLUB_INFO), 24)]
    [InlineData(typeof(CX.A_ACCOUNT_LOGIN), 13)]
    public void An_empty_body_has_its_length(Type message, int length) =>
        Assert.Equal(length, Bytes((Body)Activator.CreateInstance(message)!).Length);

    [Fact]
    public void Rows_have_their_fields_in_order()
    {
        // Two ints of four bytes each, userSetting before language.
        Assert.Equal("0000000001000000", Convert.ToHexString(Bytes(new N_USER_SETTING_UPDATE { userSetting = 0, language = 1 })));
        IFields[] rows =
        [
            new CardRow
            {
                nCardUID = 1,
                nCardTID = 2,
                Enchant = 3,
                maxEnchant = 4,
                potentialGrade = 5,
                isLock = true,
                tradeType = TradeType.Impossible,
            },
            new TrainingRow { cardUID = 1, noStep = 2 },
            new PotentialRow
            {
                cardUID = 1,
                type = PlayerStat.B_Power,
                curStep = 2,
                maxStep = 3,
            },
            new RosterLineupRow
            {
                nCardUID = 2,
                btLineUpIndex = 3,
                btLineUpPosition = PlayerPosition.SS,
            },
            new TeamDeckRow
            {
                rosterNo = 1,
                teamDeckTeamTypeID = 2,
                teamDeckEnchantTypeID = 3,
            },
        ];
        Assert.Equal(
            [
                "010000000000000002000000" + "0304050102",
                "0100000000000000" + "020001",
                "0100000000000000" + "070203",
                "01" + "0200000000000000" + "0306",
                "010200000003000000",
            ],
            rows.Select(row => Hex(row.Fields))
        );
        // Two hex digits make one byte.
        Assert.Equal(61, Hex(new ConditionGoodsRow().Fields).Length / 2);
    }
}
