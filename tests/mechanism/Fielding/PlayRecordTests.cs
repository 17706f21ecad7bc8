/*
 * Checks the records that clients send each other about a play: their byte layout, the packed flag
 * word of a throw, and what becomes of a throw that is received. Bytes writes a record through its
 * own Fields method and Layout builds the expected bytes by hand, so a change of order or width
 * shows up. Receive passes such bytes to the packet handler, which acts on the same engine that
 * Defense shows. Control type and ball holder decide whether a throw is dropped, kept for later or
 * set up at once.
 */
using Net;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.MBaseType;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Tests.Mechanism;

public sealed class PlayRecordTests : BareInfield
{
    /// <summary>
    /// The numeric values differ from one another so that two swapped fields cannot go unnoticed.
    /// Tests derive variants using with and leave this one as it is.
    /// </summary>
    static EventDefenderThrow ShortToFirst =>
        new()
        {
            throwPlayerRole = ePP_SS,
            throwTargetRole = ePP_1B,
            targetBase = Base1,
            targetPosition = new(1, 2, 3),
            fThrowStartTime = 4,
            fBallStartTime = 5,
            fBallReachTime = 6,
            WaitTime = 7,
            fThrowAngle = 8,
            fThrowSpeed = 9,
            bThrowBound = true,
            bTargetRunCatch = true,
            motionParameter = 61,
            catchMotionParameter = 2048,
        };

    static byte[] Bytes(IFields record)
    {
        var writer = new PacketWriter(null, 64);
        record.Fields(new Wire(writer));
        return writer.body.ToArray();
    }

    /// <summary>
    /// The static type of each argument picks its width: 1f gives four bytes, 1L four and 1 a
    /// single one. A double fits no case and throws on the cast to int, so the f must not be left
    /// out. Bytes come in the machine's own order.
    /// </summary>
    static byte[] Layout(params object[] fields) =>
        [
            .. fields.SelectMany(field =>
                field switch
                {
                    float f => BitConverter.GetBytes(f),
                    long wide => BitConverter.GetBytes((int)wide),
                    _ => [(byte)(int)field],
                }
            ),
        ];

    static void Receive(byte[] body) => PacketHandler.OnReceive(MECHANISM_PACKET_TYPE.DEFENDER_THROW, new PacketReader(body));

    [Fact]
    public void Records_have_their_fields_in_the_order_of_the_wire()
    {
        // An int stands for a byte, a long for 32 bits.
        Assert.Equal(Layout(6, 3, 1, 1f, 2f, 3f, 4f, 5f, 6f, 7f, 8f, 9f, 0, 1, 0, 1, 61L, 2048L, 0), Bytes(ShortToFirst));
        Assert.Equal(Layout(2, 3, 3), Bytes(new EventRunnerBaseReach { position = ePP_RUNNER_2B, reachBase = Base3 }));

        // The heights of both places are not sent: of (3, 0, 4) and (5, 0, 6) only 3, 4, 5 and 6
        // appear, after the start time and the duration.
        var run = new DRunToBaseInfo
        {
            Player = Fielder(ePP_2B),
            Base = Base2,
            StartTime = 1,
            Time = 2,
            Start_Pos = new(3, 0, 4),
            End_Pos = new(5, 0, 6),
            MoveType = 1,
        };
        Assert.Equal(Layout(4, 2, 1f, 2f, 3f, 4f, 5f, 6f, 1L), Bytes(EventDefenderRunToBase.From(run)));

        var tag = new DTagInfo
        {
            Player = Fielder(ePP_C),
            Base = BaseH,
            StartTime = 1,
            Time = 2,
            motionInfo = DTagCastMotionInfoTBL.GetData(1),
        };
        Assert.Equal(Layout(2, 4, 3, 0, 1f, 2f, 1L), Bytes(EventDefenderTag.From(tag, BASE_TAG_TYPE.Base_Tag_Cancel)));

        var approach = new DFieldFormationBehaviour(Fielder(ePP_3B), FIELD_FORMATION_BEHAVIOUR.Approching_Base, new(3, 0, 4), 1, -1);
        // The start time 1 is handed in, but the 1.5 after it is worked out on the way from the
        // behaviour to the record.
        Assert.Equal(Layout(5, 7, 1f, 1.5f, 3f, 4f), Bytes(EventFormationBehav.From(approach)));

        // Hold, motion and move share one record of eight fields, and its three middle floats
        // change their meaning: zero for a hold, play time and two parameters for a motion, the
        // goal for a move.
        var hold = new ORunnerStateInfo
        {
            runnerRole = ePP_RUNNER_1B,
            runnerState = 8,
            runDirection = 9,
            enterTime = 1,
            exitTime = 2,
        };
        Assert.Equal(Layout(1, 9, 0f, 0f, 0f, 18, 1f, 2f), Bytes(OChangeToBaseInfo.From(hold, overLeading: true)));

        var motion = new ORunnerMotionInfo
        {
            runnerRole = ePP_BATTER,
            motionType = 2,
            playTime = 1,
            param1 = 10,
            param2 = -1,
        };
        Assert.Equal(Layout(0, 75, 1f, 10f, -1f, 2, 0f, 0f), Bytes(OChangeToBaseInfo.From(motion)));

        var move = OChangeToBaseInfo.From(
            new ORunnerMoveInfo
            {
                runnerRole = ePP_RUNNER_3B,
                moveType = 2,
                targetBase = Base2,
                startTime = 1.5f,
                endTime = 0.75f,
                endPos = new(1, 2, 3),
            }
        );
        // The last float is 1.5 + 0.75 = 2.25: endTime in the move is a length counted from the
        // start, while the wire carries the moment of arrival.
        Assert.Equal(Layout(3, 50, 1f, 2f, 3f, 122, 1.5f, 2.25f), Bytes(move));
        Assert.Equal((RMoveType.Linear, Base2, false), (move.AsMove().moveType, move.AsMove().targetBase, move.AsMove().isLookAt));
    }

    [Fact]
    public void The_flag_word_carries_both_ends_of_a_throw()
    {
        var sent = new DThrowCatchInfo
        {
            IsTagNeed = true,
            BangBangPlayAtHomeType = HOME_BASE_TAG_TYPE.Home_Base_Tag_Long_1,
            Dir = DEFENSE_DIRECTION.Front,
            DetailDir = DEFENSE_DIRECTION.Front,
        };
        // The thrower's flags go in as an argument and come out joined with the catcher's in one
        // word. 35081 has bits 0, 3, 8, 11 and 15 set.
        Assert.Equal(35081, sent.GetFlags(new DThrowInfo { IsToss = true }.GetFlags()));

        var read = new DThrowCatchInfo();
        // The word is put together by hand rather than taken from GetFlags, so an error made alike
        // in writing and reading cannot hide.
        read.ParseFlag(1 << 5 | 1 << 8 | 1 << 12 | 1 << 14 | 1 << 22);
        Assert.Equal(
            (HOME_BASE_TAG_TYPE.Home_Base_Tag_Long_1, DEFENSE_DIRECTION.Back, DEFENSE_DIRECTION.Back_BackHand),
            (read.BangBangPlayAtHomeType, read.Dir, read.DetailDir)
        );
    }

    [Fact]
    public void Throws_wait_for_their_thrower_and_are_played_one_at_each_catch()
    {
        PlayEngine.INFO_CONTAINER.SetDefenseControlType(MControlType.Server);
        Receive(Bytes(ShortToFirst));
        // Both throws name the shortstop as thrower, so only their order of arrival decides which
        // is played first.
        Receive(Bytes(ShortToFirst with { throwTargetRole = ePP_C }));
        Defense.PlayReserve();
        Assert.False(Defense.THROW_MANAGER.SetupDone);

        Defense.SetBallHavePlayer(ePP_SS);
        Defense.PlayReserve();
        // The catch is due at 11, the start of the ball at 5 plus its flight of 6. Each
        // PlayReserve takes one throw, so the catcher's waits for the next call.
        Assert.Equal((Fielder(ePP_1B), 11f), (Defense.THROW_CATCH_MANAGER.Player, Defense.THROW_CATCH_MANAGER.Time));
        Defense.PlayReserve();
        Assert.Equal(Fielder(ePP_C), Defense.THROW_CATCH_MANAGER.Player);
    }

    [Fact]
    public void A_throw_is_dropped_when_it_is_damaged_or_not_the_peers_to_make()
    {
        Defense.SetBallHavePlayer(ePP_SS);
        // This throw is intact, but it comes before control is given to the Server, so it has to
        // be dropped.
        Receive(Bytes(ShortToFirst));

        PlayEngine.INFO_CONTAINER.SetDefenseControlType(MControlType.Server);
        // One byte short of the whole record; the others below have full length but a value out of
        // range.
        Receive(Bytes(ShortToFirst)[..^1]);
        Receive(Bytes(ShortToFirst with { fBallReachTime = float.NaN }));
        Receive(Bytes(ShortToFirst with { fThrowSpeed = 1e9f }));
        Receive(Bytes(ShortToFirst with { targetBase = (MBaseType)9 }));
        Receive(Bytes(ShortToFirst with { throwTargetRole = ePP_BATTER }));
        Assert.False(Defense.THROW_MANAGER.SetupDone);

        // The same throw unharmed is set up at once, since its thrower has the ball. This shows
        // that the ones above failed through their contents and not through the state of play.
        Receive(Bytes(ShortToFirst));
        Assert.True(Defense.THROW_MANAGER.SetupDone);
    }
}
