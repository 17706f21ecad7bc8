using static Net.GProtocol;
using static Tests.NetLayer.RewardBodyTests;
using State = PlayerBase.Training.State;

namespace Tests.TeamManagement;

/// <summary>The bodies of growth, line-ups and trades. The fields count up in the order in which they travel.</summary>
public class CardBodyTests
{
    /// <summary>
    /// Key(3) reads as L3 I4 in the expected texts.
    /// </summary>
    static CardKey Key(int first) => new() { cardUID = first, cardTID = first + 1 };

    /// <summary>
    /// The cast only yields a byte to recognise: Slot(5) is B5 B6, whatever position 6 is.
    /// </summary>
    static SlotKey Slot(int first) => new() { index = first, position = (PlayerPosition)(first + 1) };

    /// <summary>
    /// Uses three numbers, so the next free one after Row(2) is 5.
    /// </summary>
    static Net.LineupRow Row(int first) =>
        new()
        {
            nCardUID = first,
            btLineUpIndex = first + 1,
            btLineUpPosition = (PlayerPosition)(first + 2),
        };

    /// <summary>
    /// One entry, written with its count: Stat(7) gives B1 B7 B8.
    /// </summary>
    static List<StatValueRow> Stat(int first) => [new() { stat = (PlayerStat)first, value = first + 1 }];

    [Fact]
    public void Growth()
    {
        // With nothing pending the body ends after the flag; the fields of the next case follow
        // only when isPending is true.
        Check(new A_PLAYER_LOAD_ENCHANT(), "B0");
        Check(
            new A_PLAYER_LOAD_ENCHANT
            {
                isPending = true,
                cardUID = 2,
                cardTID = 3,
                levelBefore = 4,
                restoredLevel = 5,
                restoreCount = 6,
            },
            "B1 L2 I3 B4 B5 B6"
        );
        Check(
            new R_PLAYER_ENCHANT
            {
                cardUID = 1,
                materialUID = 2,
                itemTID = 3,
                extras = [4, 5],
            },
            "L1 L2 I3 B2 L4 L5"
        );
        Check(
            new A_PLAYER_ENCHANT
            {
                cardUID = 2,
                materialUID = 3,
                extras = [4],
                item = new(5, 6),
                isSuccess = true,
                level = 7,
                highestLevel = 8,
            },
            "L2 L3 B1 L4 I5 I6 B1 B7 B8"
        );
        Check(
            new A_PLAYER_ENCHANT_RESTORE
            {
                cardUID = 1,
                level = 2,
                restoreCount = 3,
                gold = 4,
                cash = 5,
            },
            "L1 B2 B3 L4 L5"
        );
        // Enums travel as their number: Perfect is 3 here, and the answer below shows None as 1
        // and Good as 2.
        Check(
            new R_PLAYER_TRANING
            {
                cardUID = 4,
                noStep = 5,
                tryCount = 6,
                targetState = State.Perfect,
            },
            "L4 B5 B6 B3"
        );
        Check(
            new A_PLAYER_TRANING
            {
                cardUID = 4,
                step = 5,
                state = State.Good,
                tryCount = 6,
                targetState = State.Perfect,
                stats = Stat(7),
                bonusStats = Stat(9),
                tries = [State.None, State.Good],
                training = 0x11,
                gold = 0x12,
                cash = 0x13,
            },
            "L4 B5 B2 B6 B3 B1 B7 B8 B1 B9 BA B2 B1 B2 L11 L12 L13"
        );
        Check(
            new A_PLAYER_TRANING_RESET
            {
                cardUID = 1,
                step = 2,
                gold = 3,
                cash = 4,
            },
            "L1 B2 L3 L4"
        );
        Check(
            new A_PLAYER_POTENTIAL_OPEN
            {
                cardUID = 2,
                grade = 3,
                maxSteps = Stat(4),
            },
            "L2 B3 B1 B4 B5"
        );
        Check(
            new A_PLAYER_POTENTIAL_CHANGE
            {
                cardUID = 2,
                grade = 3,
                maxSteps = Stat(4),
                gold = 6,
                cash = 7,
            },
            "L2 B3 B1 B4 B5 L6 L7"
        );
        Check(
            new A_PLAYER_POTENTIAL
            {
                cardUID = 2,
                stat = (PlayerStat)3,
                step = 4,
                isSuccess = true,
                potential = 5,
            },
            "L2 B3 B4 B1 L5"
        );
    }

    [Fact]
    public void Lineups_and_decks()
    {
        // The leading B0 is a byte the initializer does not set; the other line-up bodies here
        // begin with it as well.
        Check(new R_LINEUP_SWAP_INVEN { leaving = Key(1), entering = Key(3) }, "B0 L1 I2 L3 I4");
        Check(
            new A_LINEUP_SWAP_INVEN
            {
                leaving = Key(1),
                entering = Key(3),
                withDH = Slot(5),
                withoutDH = Slot(7),
            },
            "B0 L1 I2 L3 I4 B5 B6 B7 B8"
        );
        // B1 is the flag isWithDH and B2 the count of the two rows.
        Check(new R_LINEUP_BATTER_ORDER { isWithDH = true, rows = [Row(2), Row(5)] }, "B0 B1 B2 L2 B3 B4 L5 B6 B7");
        // Each card is followed by its own slot, the destination before the source. WithoutDH
        // travels as 3, and Pitchers below as 1.
        Check(
            new R_LINEUP_POSITION_SWAP
            {
                kind = LineupKind.WithoutDH,
                dest = Key(4),
                destSlot = Slot(6),
                src = Key(8),
                srcSlot = Slot(10),
            },
            "B0 B3 L4 I5 B6 B7 L8 I9 BA BB"
        );
        Check(
            new A_LINEUP_POSITION_SWAP
            {
                kind = LineupKind.Pitchers,
                first = Row(2),
                second = Row(5),
            },
            "B0 B1 L2 B3 B4 L5 B6 B7"
        );
        Check(new R_LINEUP_OPTIMIZE_PITCHER { rows = [Row(2)] }, "B0 B1 L2 B3 B4");
        // Two lists one after the other, each with its own count, so a reader needs the first
        // count to find the second list.
        Check(new A_LINEUP_OPTIMIZE_BATTER { withDH = [Row(2)], withoutDH = [Row(5)] }, "B0 B1 L2 B3 B4 B1 L5 B6 B7");
        Check(new R_TEAMDECK_UPDATE { nTeamDeckID = 1, btRoster = 2 }, "I1 B2");
        Check(
            new E_TEAMDECK_RELEASE
            {
                decks = new()
                {
                    nTeamTypeID = 1,
                    nEnchantTypeID = 2,
                    btRosterNo = 3,
                },
            },
            "I1 I2 B3"
        );
    }

    [Fact]
    public void Releases_locks_and_trades()
    {
        // Shared by the start and the change of a trade, where it reads B1 I4 B5 B2: one card, its
        // number, its enchant and Impossible as 2.
        List<TradeCardRow> offer =
        [
            new()
            {
                cardTID = 4,
                enchant = 5,
                tradeType = TradeType.Impossible,
            },
        ];
        Check(new A_PLAYER_RELEASE { uids = [3, 4], training = 5 }, "B2 L3 L4 L5");
        // The request sends the lock as an int, while the answer below sends it as a single byte.
        Check(new R_PLAYER_LOCK { playerUID = 2, isLock = 1 }, "L2 I1");
        Check(new A_PLAYER_LOCK { playerUID = 2, isLock = true }, "L2 B1");
        Check(new R_PLAYER_TRADE_START { btGrade = 2, cards = [Key(3)] }, "B2 B1 L3 I4");
        Check(
            new A_PLAYER_TRADE_START
            {
                nTradeID = 3,
                cards = offer,
                removed = [6],
            },
            "I3 B1 I4 B5 B2 B1 L6"
        );
        Check(
            new R_PLAYER_TRADE_CHANGE
            {
                nTradeID = 2,
                moneyType = MoneyType.Cash,
                nUseMoney = 3,
            },
            "I2 B1 L3"
        );
        // The same start as the answer above, but gold and cash stand where the removed cards
        // were.
        Check(
            new A_PLAYER_TRADE_CHANGE
            {
                nTradeID = 3,
                cards = offer,
                gold = 6,
                cash = 7,
            },
            "I3 B1 I4 B5 B2 L6 L7"
        );
        Check(
            new A_PLAYER_TRADE_RESULT
            {
                n64PlayerUID = 3,
                nPlayerID = 4,
                btEnchant = 5,
                btTradeType = TradeType.Lock,
            },
            "L3 I4 B5 B1"
        );
    }
}
