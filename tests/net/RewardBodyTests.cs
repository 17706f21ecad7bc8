/*
 * Message bodies are filled with small distinct numbers, written through Wire into a PacketWriter,
 * and compared with a compact notation of the expected bytes. Check does both halves, so each test
 * is a list of messages beside their layouts. Since the values differ, a swapped, missing or
 * wrongly sized field shows up as a different hex string. Lists appear with their count in front,
 * which is 1 throughout because every list here has one entry.
 */
using Net;
using Shop;
using static Net.GProtocol;

namespace Tests.NetLayer;

/// <summary>The bodies of mail, items, the shop, missions and attendance. The fields count up in the order in which they travel.</summary>
public class RewardBodyTests
{
    /// <summary>
    /// Values from 0x21 upwards keep the money block apart from the small numbers around it. All
    /// eight amounts travel as longs, in the order of moneyFields.
    /// </summary>
    static readonly MoneyBlock money = new()
    {
        gold = 0x21,
        cash = 0x22,
        goldAdded = 0x23,
        cashAdded = 0x24,
        training = 0x25,
        potential = 0x26,
        mileage = 0x27,
        exp = 0x28,
    };
    const string moneyFields = "L21 L22 L23 L24 L25 L26 L27 L28";

    /// <summary>Each field is its width (Byte, Short, Int, Long) and its value in hexadecimal.</summary>
    internal static void Check(Body body, string fields)
    {
        var writer = new PacketWriter(null, 16);
        body.Fields(new Wire(writer));
        // The position in BSIL gives the width: 2 shifted left by 0 to 3 is 2, 4, 8 or 16 hex
        // digits. The value is padded to one byte on the left and filled with zeros on the right,
        // which makes it little-endian: I1 becomes 01000000 and SA becomes 0A00. Values must
        // therefore fit in one byte, and hex letters must be capitals, as Convert.ToHexString
        // writes them.
        var expected = fields.Split(' ').Select(field => field[1..].PadLeft(2, '0').PadRight(2 << "BSIL".IndexOf(field[0]), '0'));
        Assert.Equal(string.Concat(expected), Convert.ToHexString(writer.body));
    }

    [Fact]
    public void Mail_and_items()
    {
        User.MailData mail = new()
        {
            uID = 4,
            mailType = 5,
            isInfinite = 6,
            remainSec = 7,
            mailItemType = 8,
            itemID = 9,
            itemCount = 10,
        };
        Check(new R_MAIL_LIST { nPageNo = 1, btSortType = 2 }, "I1 B2");
        // The B1 after the three page numbers is the count of mails, not a field of the mail.
        Check(
            new A_MAIL_LIST
            {
                page = 1,
                pageTotal = 2,
                totalCount = 3,
                mails = [mail],
            },
            "I1 I2 I3 B1 L4 I5 B6 I7 B8 I9 IA"
        );
        Check(new R_MAIL_RECV { mails = [(2, 3)] }, "B1 L2 B3");
        // A card here is a long, an int and a byte. Its trade type isn't sent, unlike in the
        // answers to using an item or buying goods.
        Check(
            new A_MAIL_RECV
            {
                uIDs = [2],
                items = [new(3, 4)],
                cards = [new(5, 6, 7)],
                money = money,
                overCount = 8,
            },
            $"B1 L2 B1 I3 I4 B1 L5 I6 B7 {moneyFields} I8"
        );
        Check(new R_ITEM_USE { nItemID = 1, nItemCount = 2 }, "I1 I2");
        // The used item stands alone and so has no count before it. TradeType.Impossible travels
        // as the byte 2 at the end of the card, which is why B2 follows BA.
        Check(
            new A_ITEM_USE
            {
                used = new(1, 2),
                items = [new(3, 4)],
                unused = [(5, 6, 7)],
                cards = [new(8, 9, 10, TradeType.Impossible)],
                money = money,
                over = 11,
            },
            $"I1 I2 B1 I3 I4 B1 I5 B6 I7 B1 L8 I9 BA B2 {moneyFields} IB"
        );
    }

    /// <summary>
    /// One set of values serves both row types, so that a single goodsFields string can describe
    /// them. The enum members don't follow the counting: Mileage is sent as 4, IAP as 3 and Daily
    /// as 2. The other numbers match their place, for example a slotSize of 15 as BF and a
    /// timeLimit of 16 as B10.
    /// </summary>
    static T Goods<T>()
        where T : GoodsRow, new() =>
        new()
        {
            goodsUID = 2,
            specialUID = 3,
            mainCategory = CategoryType.Mileage,
            orderNo = 5,
            itemTID = 6,
            itemCount = 7,
            buyMethod = BuyMethod.IAP,
            price = 9,
            orgPrice = 10,
            discountPer = 11,
            limitType = LimitType.Daily,
            buyLimit = 13,
            remainSec = 14,
            slotSize = 15,
            timeLimit = 16,
            bonusItemTID = 17,
            bonusItemCount = 18,
            bonusMileage = 19,
        };

    [Fact]
    public void Shop_and_store()
    {
        // The two ids are left out here because their order depends on the message: the product
        // list sends goodsUID before specialUID, the CRM list sends them the other way round.
        const string goodsFields = "B4 I5 I6 I7 B3 I9 IA IB B2 ID IE BF B10 I11 I12 L13";
        Check(new R_SHOPPRODUCT_LIST { btCategory = CategoryType.Draft }, "B2");
        // The bought entry of 20 and 21 reads as 14 and 15 in hexadecimal.
        Check(new A_SHOPPRODUCT_LIST { goods = [Goods<GoodsRow>()], bought = [new(20, 21)] }, $"B1 I2 I3 {goodsFields} B1 I14 I15");
        Check(new E_USERCRM_LIST { goods = [Goods<ConditionGoodsRow>()] }, $"B1 I3 I2 {goodsFields}");
        Check(new N_USERCRM_CLOSE { nCRMUID = 1 }, "I1");
        Check(new R_SHOPPRODUCT_PURCHASE { uid = 1, count = 2 }, "I1 I2");
        Check(
            new A_SHOPPRODUCT_PURCHASE
            {
                uid = 1,
                count = 2,
                items = [new(3, 4)],
                cards = [new(5, 6, 7, TradeType.Impossible)],
                money = money,
                overflowPlayerCnt = 8,
            },
            $"I1 I2 B1 I3 I4 B1 L5 I6 B7 B2 {moneyFields} I8"
        );
        Check(new R_IAP_START { goodsUID = 1 }, "I1");
        Check(new A_IAP_START { goodsUID = 1 }, "I1");

        // A string is a short with its length, followed by its characters; the letter A is the
        // byte 0x41.
        const string letterA = "S1 B41";
        Check(new R_IAP_PURCHASE { zoneType = 1, purchaeData = "A" }, $"B1 {letterA}");
        A_IAP_PURCHASE purchase = new()
        {
            marketPID = "A",
            productUID = 1,
            category = CategoryType.Draft,
            itemTID = 3,
            itemCount = 4,
            gold = 5,
            cash = 6,
            mileage = 7,
        };
        Check(purchase, $"{letterA} I1 B2 I3 I4 L5 L6 L7");
        // With this refusal only the market's id is written and everything behind it is left out.
        // The result itself is not among the fields that Check sees.
        purchase.result = ShopRefusal.spent;
        Check(purchase, letterA);
    }

    [Fact]
    public void Missions_and_attendance()
    {
        Check(
            new A_USER_MISSION_LOAD
            {
                seasonNo = 1,
                resetSec = 2,
                missions =
                [
                    new()
                    {
                        id = 3,
                        count = 4,
                        isRecv = 5,
                    },
                ],
            },
            "I1 I2 B1 I3 I4 B5"
        );
        Check(
            new A_USER_MISSION_REWARD
            {
                missionID = 1,
                items = [new(2, 3)],
                endMissionID = 4,
                endMissionCount = 5,
            },
            "I1 B1 I2 I3 I4 I5"
        );
        // The count of achievements is a short here, whereas E_MISSION_UPDATE counts its
        // achievements with a byte.
        Check(
            new A_USER_ACHIEVEMENT_LOAD
            {
                achievements =
                [
                    new()
                    {
                        id = 2,
                        lv = 3,
                        count = 4,
                    },
                ],
            },
            "S1 I2 I3 I4"
        );
        Check(
            new A_USER_ACHIEVEMENT_REWARD
            {
                id = 1,
                lv = 2,
                items = [new(3, 4)],
            },
            "I1 I2 B1 I3 I4"
        );
        // The step is left at its defaults and shows up as two zero ints; claimed steps are a
        // separate list of plain ints with its own count.
        Check(
            new A_USER_EVENTMISSION_LOAD
            {
                missionID = 1,
                nextStepNo = 2,
                endSec = 3,
                steps = [new()],
                claimedSteps = [4],
            },
            "I1 I2 I3 B1 I0 I0 B1 I4"
        );
        // Three lists follow one another, each with its own count. The empty achievement still
        // takes its full three ints, so the event missions behind it keep their place.
        Check(
            new E_MISSION_UPDATE
            {
                missions = [(2, 3, 4, 5)],
                achievements = [new()],
                eventMissions = [(6, 7, 8, 9)],
            },
            "B1 I2 I3 I4 I5 B1 I0 I0 I0 B1 I6 I7 I8 I9"
        );
        AttendRow track = new()
        {
            attendGroupID = 2,
            attendID = 3,
            term = 4,
            attendDay = 5,
            attendNextSec = 6,
            attendEndSec = 7,
        };
        Check(new A_USER_ATTEND_LOAD { tracks = [track] }, "B1 I2 I3 I4 I5 I6 I7");
        Check(
            new A_USER_ATTEND_PURCHASE
            {
                attendGroupID = 1,
                gold = 2,
                cash = 3,
            },
            "I1 L2 L3"
        );
        Check(
            new R_USER_ATTEND_REWARD
            {
                attendID = 1,
                attendTermNo = 2,
                attendDay = 3,
            },
            "I1 I2 I3"
        );
        // Gold and cash come as two longs before the items; the full money block of the shop and
        // mail answers isn't used here.
        Check(
            new A_USER_ATTEND_REWARD
            {
                attendID = 1,
                attendDay = 2,
                attendNextSec = 3,
                gold = 4,
                cash = 5,
                items = [new(6, 7)],
            },
            "I1 I2 I3 L4 L5 B1 I6 I7"
        );
    }
}
