/*
 * Plays one side of a friendly match through a bare seat and sends the relay altered messages,
 * while a real client plays the other side. The constructor brings both into the match, and Run
 * then calls Answer again and again as the condition that the rig waits on. Answer sits down again
 * if the connection is closed, steps the seat, which bats through Bat, and sends what SendDamaged
 * makes up. Sample and the builders below it fill messages with plausible values, and Send alters
 * their bytes before it frames them. The command repeats this with one seed after another and
 * collects the exceptions that the rig reports.
 */
using System.Buffers.Binary;
using Match;
using Net;
using Tarq.Mechanism;
using static Net.GProtocol;
using static Net.GProtocol.AX;

namespace Bench.Relay;

/// <summary>
/// The guest of a real client in a live match. He keeps the match going, and meanwhile sends the relay damaged and random messages:
/// most of them well framed and of the right length, so that they get as far as they can.
/// </summary>
public sealed class Vandal : IDisposable
{
    /// <summary>One message in this many is damaged as a packet, which costs him his connection.</summary>
    const int framedPerBroken = 1500;

    /// <summary>
    /// Number takes one of these in a quarter of its draws.
    /// </summary>
    static readonly float[] oddNumbers =
    [
        float.NaN,
        float.PositiveInfinity,
        float.MaxValue,
        -1e30f,
        1e9f,
        -1,
        0,
        1e-30f,
        0.5f,
        3,
        50,
        201,
        205,
    ];
    /// <summary>
    /// Chosen by server type and by the first letter of the class name. Both AnyMessage and the
    /// broken packets draw from this list.
    /// </summary>
    static readonly Entry[] messages =
    [
        .. Catalogue.all.Where(static e => e.tag.serverType == SERVER_TYPE.ASERVER && e.body.Name[0] is 'R' or 'N'),
    ];

    readonly LiveRig rig;
    readonly LiveRig.Person victim;
    readonly BareSeat seat;
    readonly Random random;
    /// <summary>
    /// Starts from the same seed as random but draws separately, so broken packets don't shift the
    /// other choices.
    /// </summary>
    readonly BadPackets bad;
    readonly int matchUID;

    /// <summary>
    /// Counts the calls of SendDamaged, even those whose message goes out unchanged; the swings
    /// from Bat are not in it.
    /// </summary>
    public int sent { get; private set; }
    public int connections { get; private set; } = 1;

    /// <summary>What has gone wrong beyond the play itself, which he does spoil.</summary>
    public string[] crashes => [.. rig.Faults().Where(static fault => fault.Contains("Exception"))];

    /// <summary>
    /// The order matters: the friendly match needs the seat's account, the invitation that follows
    /// brings the match's ID, and only with that can the seat sit down at the relay. The ID is kept
    /// because Answer needs it to sit down again.
    /// </summary>
    public Vandal(LiveRig rig, int seed, int innings)
    {
        (this.rig, random, bad) = (rig, new(seed), new(seed));
        victim = rig.Enter();
        seat = new("vandal", rig.gamePort, rig.relayPort, rig.Step);
        rig.StartFriendly(victim, seat.account, innings);
        matchUID = seat.game.Get<GX.E_EXERCISE_INVITE>().invite.matchUID;
        seat.Sit(matchUID);
        seat.relay.Send(new N_EXERCISE_MATCHREADY { btReadyState = 1 });
        // Waits for the start of the match before he reports himself ready in it.
        seat.relay.Get<E_EXERCISE_MATCHSTART>();
        seat.Say(MatchPlayerStatus.Ready);
        seat.onPitch = Bat;
    }

    /// <summary>Until he has sent this many messages or the match is over. Throws when the victim's match stops going on.</summary>
    public void Run(int count)
    {
        const int longestTurnSeconds = 5 * 60;
        // Nothing damaged is sent until the victim has reached his first pitch.
        rig.RunUntil("the start", () => Answer(0) && victim.state == GameStateType.Ready2Hit);
        while (sent < count && !victim.isOver)
        {
            int turns = victim.turnCount;
            // The time limit holds for one turn, not for the whole match, because turns is read
            // anew in each round. Each check of the condition sends one damaged message or none.
            rig.RunUntil("the next turn", () => !Answer(random.Next(2)) || sent >= count || victim.turnCount > turns, longestTurnSeconds);
        }
    }

    /// <summary>False once the match is over.</summary>
    bool Answer(int damaged)
    {
        if (seat.relay.isClosed)
        {
            // Counts the attempt, even if Sit returns null. In that case he doesn't report himself
            // ready, and the next call tries again if the connection is still closed.
            connections++;
            if (seat.Sit(matchUID) != null)
                seat.Say(MatchPlayerStatus.Ready);
        }
        seat.Step();
        for (int i = 0; i < damaged; i++)
            SendDamaged();
        return !victim.isOver;
    }

    void Bat()
    {
        // At one pitch in three, a swing with a plan goes ahead of the strike, with up to two
        // changes or none. The strike follows in either case, so that the play goes on.
        if (random.Next(3) == 0)
            Send(new N_MATCH_SWING { row = SwingWithPlan() }, changes: random.Next(3));
        seat.TakeStrike();
    }

    void SendDamaged()
    {
        sent++;
        // Next gives 0 to 1499, so only the 0 leads to a broken packet. The others are framed
        // properly, with up to three changes in the body.
        if (random.Next(framedPerBroken) > 0)
        {
            Send(Sample(), changes: random.Next(4));
            return;
        }
        seat.relay.SendRaw(bad.Next((type, body) => seat.relay.Frame(type, PACKET_ENCRYPT_TYPE.pET_NONE, body), messages, out _));
        // Half a packet would wait for its rest.
        seat.relay.Close();
    }

    void Send(Body message, int changes)
    {
        // The changes are made in place and before framing, so the body keeps its length and the
        // frame is built around the altered bytes. An empty body goes out as it is.
        byte[] body = PlayRecord.Of(message).bytes;
        for (; changes > 0 && body.Length > 0; changes--)
        {
            // The float may start at any byte, aligned or not, as long as it fits: in a body of 23
            // bytes the last start is 19, which fills bytes 19 to 22. Bodies of four bytes or
            // fewer get single-byte changes only, half of them drawn from 0 to 15.
            if (body.Length > sizeof(float) && random.Next(2) == 0)
                BinaryPrimitives.WriteSingleLittleEndian(body.AsSpan(random.Next(body.Length - sizeof(float) + 1)), Number());
            else
                body[random.Next(body.Length)] = (byte)(random.Next(2) == 0 ? random.Next(16) : random.Next(256));
        }
        seat.relay.SendRaw(seat.relay.Frame(Catalogue.Of(message.GetType()).tag.packetType, PACKET_ENCRYPT_TYPE.pET_NONE, body));
    }

    /// <summary>
    /// Three draws in four lie from 0 to just under 10.
    /// </summary>
    float Number() => random.Next(4) == 0 ? oddNumbers[random.Next(oddNumbers.Length)] : random.NextSingle() * 10;

    /// <summary>
    /// Gives declared values only; undeclared ones come from the changes in Send.
    /// </summary>
    T Any<T>()
        where T : struct, Enum => random.GetItems(Enum.GetValues<T>(), 1)[0];

    /// <summary>
    /// Counts on nine fielders with consecutive values from ePP_P on.
    /// </summary>
    E_PLAYER_POSITION Fielder() => E_PLAYER_POSITION.ePP_P + random.Next(9);

    /// <summary>
    /// Likewise the batter and the three values after him.
    /// </summary>
    E_PLAYER_POSITION Runner() => E_PLAYER_POSITION.ePP_BATTER + random.Next(4);

    SwingRow SwingWithPlan()
    {
        // Begins with the seat's ordinary swing for one of five results, then replaces its angles
        // and force, so these needn't fit the result.
        var swing = BareSeat.Swing(
            random.GetItems([HitResult.FlyOut, HitResult.GroundBall, HitResult.Foul, HitResult.Homerun, HitResult.GroundDouble], 1)[0]
        );
        (swing.hit.LHValue, swing.hit.LRValue, swing.hit.hitForce) = (random.Next(-90, 90), random.Next(-90, 90), random.Next(2000));
        swing.hasPlan = true;
        swing.plan = new()
        {
            defenseRole = (byte)Fielder(),
            catchType = (byte)Any<DEFENSE_HIT_CATCH_TYPE>(),
            posX = Number(),
            posZ = Number(),
            time = Number(),
        };
        return swing;
    }

    /// <summary>Any message of the relay, with values that could pass.</summary>
    Body Sample() =>
        random.Next(16) switch
        {
            0 or 1 or 2 => new N_MATCH_ATTACKER_CHANGE_TOBASE { row = PlayRecord.Of(RunnerRecord()) },
            3 => new N_MATCH_ATTACKER_BASE_REACH
            {
                row = PlayRecord.Of(new EventRunnerBaseReach { position = Runner(), reachBase = Any<MBaseType>() }),
            },
            4 or 5 => new N_MATCH_DEFENDER_THROW { row = PlayRecord.Of(Throw()) },
            6 => new N_MATCH_DEFENDER_RUN_TO_BASE
            {
                row = PlayRecord.Of(
                    new EventDefenderRunToBase
                    {
                        playerRole = Fielder(),
                        TargetBase = Any<MBaseType>(),
                        fEndTime = Number(),
                    }
                ),
            },
            7 => new N_MATCH_TAG { row = PlayRecord.Of(Tag()) },
            8 or 9 => new N_MATCH_FORMATION_BEHAV { row = PlayRecord.Of(Formation()) },
            10 => new N_MATCH_DEFENDER_BASE_TAG
            {
                row = new() { runnerIndex = random.Next(5), isOut = random.Next(8) == 0 },
            },
            11 => new N_MATCH_READY2HIT_PITCHER { pitch = BareSeat.pitch },
            _ => AnyMessage(),
        };

    /// <summary>Of those that leave him in the match: a damaged count or a new status would end his part in it.</summary>
    Body AnyMessage()
    {
        // The message is left as its constructor makes it; what varies is its type and the changes
        // that Send makes.
        var message = (Body)Activator.CreateInstance(messages[random.Next(messages.Length)].body)!;
        bool endsHisPart =
            message is AX.R_ACCOUNT_LOGIN or AX.N_MATCH_TURN_END or AX.R_MATCH_PLAYER_CHANGE or N_MATCH_PLAYER_CHANGE or N_MATCH_PAUSE;
        // One in a hundred of these still gets through; otherwise the draw is repeated until a
        // message may pass.
        return endsHisPart && random.Next(100) > 0 ? AnyMessage() : message;
    }

    /// <summary>
    /// Half of the target bases are below 20, the rest below 160. Each time gets 200 added in half
    /// of the cases, independently, so the end can come before the event.
    /// </summary>
    OChangeToBaseInfo RunnerRecord() =>
        new()
        {
            runnerRole = Runner(),
            runState = random.GetItems<byte>([(byte)Any<RunDirection>(), OChangeToBaseInfo.MoveMark, OChangeToBaseInfo.MotionMark], 1)[0],
            runnerPos = new(Number(), Number(), Number()),
            targetBase = (byte)(random.Next(2) == 0 ? random.Next(20) : random.Next(160)),
            eventTime = Number() + random.Next(2) * 200,
            endTime = Number() + random.Next(2) * 200,
        };

    /// <summary>
    /// Thrower and target are drawn separately and can be the same fielder, and the three times are
    /// in no particular order.
    /// </summary>
    EventDefenderThrow Throw() =>
        new()
        {
            throwPlayerRole = Fielder(),
            throwTargetRole = Fielder(),
            targetBase = Any<MBaseType>(),
            targetPosition = new(Number(), Number(), Number()),
            fThrowStartTime = Number(),
            fBallStartTime = Number(),
            fBallReachTime = Number(),
            fThrowSpeed = Number(),
            motionParameter = random.Next(100),
            catchMotionParameter = random.Next(),
            isRounding = random.Next(4) == 0,
        };

    /// <summary>
    /// The end can lie before the start here too.
    /// </summary>
    EventDefenderTag Tag() =>
        new()
        {
            tagPlayer = Fielder(),
            tagBase = Any<MBaseType>(),
            tagType = Any<BASE_TAG_TYPE>(),
            tagTargetPlayer = Runner(),
            startTime = Number(),
            endTime = Number(),
            motionParameter = random.Next(100),
        };

    EventFormationBehav Formation() =>
        new()
        {
            defenseRole = (byte)Fielder(),
            actionType = (byte)Any<FIELD_FORMATION_BEHAVIOUR>(),
            startTime = Number(),
            endTime = Number(),
            posX = Number(),
            posZ = Number(),
        };

    /// <summary>
    /// Closes his seat only; the rig belongs to whoever made it.
    /// </summary>
    public void Dispose() => seat.Dispose();

    [Command("relay-damage", "[COUNT] [FIRST-SEED]: the relay and a real client under damaged messages of the other one")]
    static int Run(string[] args)
    {
        int wanted = args.Length > 1 ? int.Parse(args[1]) : 100_000,
            sent = 0;
        List<string> crashes = [];
        // Each match gets what is still missing: if the first ends after 60,000 of 100,000
        // messages, the next seed is asked for 40,000.
        for (int seed = args.Length > 2 ? int.Parse(args[2]) : 1; sent < wanted; seed++)
        {
            using var rig = new LiveRig(seed, static (name, start) => new(name, start));
            // Declared after the rig, so it is disposed before it.
            using var vandal = new Vandal(rig, seed, innings: 9);
            vandal.Run(wanted - sent);
            sent += vandal.sent;
            crashes.AddRange(vandal.crashes);
            Console.WriteLine($"seed {seed}: {vandal.sent} messages on {vandal.connections} connections in {rig.turns.Length} turns");
        }
        crashes.ForEach(Console.WriteLine);
        Console.WriteLine($"messages {sent}\ncrashes {crashes.Count}");
        // The exit code is 1 as soon as a single exception was found.
        return crashes.Count == 0 ? 0 : 1;
    }
}
