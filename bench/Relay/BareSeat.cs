using System.Net;
using Match;
using Net;
using static Net.GProtocol;
using static Net.GProtocol.AX;

namespace Bench.Relay;

/// <summary>
/// A side of a live match without a game: it answers each of the referee's steps at once, pitches down the middle and, unless told
/// otherwise, takes a strike.
/// </summary>
public sealed class BareSeat : IDisposable
{
    const int fastball = 100001;

    readonly string playerID;
    readonly int relayPort;
    readonly Action meanwhile;
    readonly IPAddress? from;
    InningType half;

    public readonly BareClient game;
    public readonly int account;
    public BareClient relay { get; private set; } = null!;
    public FieldType side { get; private set; }
    public bool isOver { get; private set; }
    public bool isBatting => (half == InningType.Top) == (side == FieldType.Away);

    /// <summary>Called at each pitch to him. Without it he takes the strike.</summary>
    public Action? onPitch;

    /// <summary>Told each event that he doesn't answer.</summary>
    public Action<PROTOCOL_TYPE_AX>? onEvent;

    public static PitchOrder pitch =>
        new()
        {
            pitchTID = fastball,
            ballReachTime = 0.6f,
            pitchPos = new(0, 0.8f),
            pitchRelease = PitchRelease.Normal,
        };

    /// <summary>Founds a team on the game server.</summary>
    /// <param name="from">Another loopback address, to pass for another machine.</param>
    public BareSeat(string playerID, int gamePort, int relayPort, Action meanwhile, IPAddress? from = null)
    {
        (this.playerID, this.relayPort, this.meanwhile, this.from) = (playerID, relayPort, meanwhile, from);
        game = new(SERVER_TYPE.GSERVER, gamePort, meanwhile, from);
        game.Greet();
        if (game.Ask(new GProtocol.R_ACCOUNT_LOGIN { playerID = playerID, deviceTime = DateTime.UnixEpoch }).result == newAccount)
            game.Ask(new R_ACCOUNT_CREATE { teamTID = 1 });
        account = game.Get<E_LOAD_USERDATA>().accountID;
    }

    /// <summary>Signs in on the relay, on a new connection, and answers its result.</summary>
    public byte Login(int matchUID)
    {
        relay?.Dispose();
        relay = new(SERVER_TYPE.ASERVER, relayPort, meanwhile, from);
        relay.Greet();
        return relay
            .Ask(
                new AX.R_ACCOUNT_LOGIN
                {
                    playerID = playerID,
                    deviceTime = DateTime.UnixEpoch,
                    matchUID = matchUID,
                }
            )
            .result;
    }

    /// <summary>Null when he is not admitted.</summary>
    public AX.E_MATCH_DATA? Sit(int matchUID)
    {
        if (Login(matchUID) != 0)
            return null;
        Say(MatchPlayerStatus.Init);
        var data = relay.Get<AX.E_MATCH_DATA>();
        (side, isOver) = (data.match.myFieldType, false);
        return data;
    }

    public void Say(MatchPlayerStatus status) => relay.Send(new AX.N_USER_STATUS { userState = status });

    public static SwingRow Swing(HitResult result) =>
        new()
        {
            hit = new()
            {
                hitPos = new(0, 0.8f, 0.3f),
                LHValue = 30,
                hitForce = 600,
            },
            swingType = batter_swing.hit_normal,
            zoneType = strikezoneArea.mid_center,
            hitResult = result,
        };

    public void EndPitch(Notice how)
    {
        relay.Send(how);
        relay.Send(new N_MATCH_SYNC());
    }

    public void TakeStrike() => EndPitch(new N_MATCH_THROWEND { row = new() { hitResult = HitResult.Strike } });

    /// <summary>Answers all that has come.</summary>
    public void Step()
    {
        relay.Read();
        while (relay.TryNext(out var packet))
            Answer((PROTOCOL_TYPE_AX)packet.type, new Wire(new PacketReader(packet.body)));
    }

    void Answer(PROTOCOL_TYPE_AX type, Wire body)
    {
        switch (type)
        {
            case PROTOCOL_TYPE_AX.E_MATCH_LATENCY:
                relay.Send(new N_MATCH_LATENCY { echo = Read<E_MATCH_LATENCY>(body).echo });
                break;
            case PROTOCOL_TYPE_AX.E_MATCH_INFO:
                Say(MatchPlayerStatus.Play);
                relay.Send(new N_MATCH_SYNC());
                break;
            case PROTOCOL_TYPE_AX.E_MATCH_RUNNER_INFO:
                half = Read<E_MATCH_RUNNER_INFO>(body).inningType;
                break;
            case PROTOCOL_TYPE_AX.E_MATCH_READY2HIT:
                // Both choices: the relay takes the one that is his, or both when he also plays for the computer.
                relay.Send(new N_MATCH_READY2HIT_BATTER());
                relay.Send(new N_MATCH_READY2HIT_PITCHER { pitch = pitch });
                break;
            case PROTOCOL_TYPE_AX.E_MATCH_THROW when isBatting && onPitch != null:
                onPitch();
                break;
            case PROTOCOL_TYPE_AX.E_MATCH_THROW:
                TakeStrike();
                break;
            case PROTOCOL_TYPE_AX.E_PVPACTION_MATCHEND or PROTOCOL_TYPE_AX.E_EXERCISE_MATCHEND:
                isOver = true;
                break;
            case PROTOCOL_TYPE_AX.E_MATCH_STATUS
            or PROTOCOL_TYPE_AX.E_MATCH_PITCHER_ADMISSION
            or PROTOCOL_TYPE_AX.E_MATCH_BATTER_ADMISSION
            or PROTOCOL_TYPE_AX.E_MATCH_SCORE
            or PROTOCOL_TYPE_AX.E_MATCH_TURNEND
            or PROTOCOL_TYPE_AX.E_MATCH_INNING_CHANGE
            or PROTOCOL_TYPE_AX.E_MATCH_CHANGEPLAYER:
                relay.Send(new N_MATCH_SYNC());
                break;
            default:
                onEvent?.Invoke(type);
                break;
        }
    }

    static E Read<E>(Wire body)
        where E : Event, new()
    {
        var message = new E();
        message.Exchange(body);
        return message;
    }

    public void Dispose()
    {
        game.Dispose();
        relay?.Dispose();
    }
}
