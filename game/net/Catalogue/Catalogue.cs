using System.Collections.Frozen;
using static Net.PROTOCOL_TYPE;

namespace Net;

/// <summary>What is known of a message before its body: identifier, cipher, waiting screen.</summary>
public sealed record Entry(Type body, Packet.Tag tag, PACKET_ENCRYPT_TYPE encryption, bool showsWaiting)
{
    /// <summary>The request that an answer belongs to has the number before it.</summary>
    public Packet.Tag request => tag with { packetType = (ushort)(tag.packetType - 1) };

    public bool isSafe => body.IsAssignableTo(typeof(ISafeRequest));
}

/// <summary>All message bodies of the program, by class and by message.</summary>
public static class Catalogue
{
    /// <summary>The client enciphers these and no others.</summary>
    static readonly FrozenSet<Packet.Tag> enciphered = new Packet.Tag[]
    {
        R_ACCOUNT_LOGIN,
        N_MATCH_TURN_END,
        R_TRADE_REGIST_PREPARE,
        R_TRADE_REGIST,
        R_TRADE_PURCHASE,
        R_TRADE_REGIST_AGAIN,
        R_TRADE_RETURN_PURCHASED,
        R_TRADE_RETURN_FAILED,
        R_TRADE_WISH_PLAYER,
        PROTOCOL_TYPE_AX.R_ACCOUNT_LOGIN,
        PROTOCOL_TYPE_AX.N_MATCH_TURN_END,
        PROTOCOL_TYPE_CX.R_ACCOUNT_LOGIN,
    }.ToFrozenSet();

    static readonly FrozenDictionary<Type, Entry> byBody;
    static readonly FrozenDictionary<Packet.Tag, Entry> byTag;

    static Catalogue()
    {
        var all = new List<Entry>();
        Add<PROTOCOL_TYPE>(typeof(GProtocol), SERVER_TYPE.GSERVER);
        Add<PROTOCOL_TYPE>(typeof(GProtocol.GX), SERVER_TYPE.GSERVER);
        Add<PROTOCOL_TYPE_AX>(typeof(GProtocol.AX), SERVER_TYPE.ASERVER);
        Add<PROTOCOL_TYPE_CX>(typeof(GProtocol.CX), SERVER_TYPE.CSERVER);
        byBody = all.ToFrozenDictionary(e => e.body);
        byTag = all.ToFrozenDictionary(e => e.tag);

        void Add<E>(Type holder, SERVER_TYPE server)
            where E : struct, Enum
        {
            foreach (var body in holder.GetNestedTypes())
            {
                if (!body.IsSubclassOf(typeof(Body)) || body.IsAbstract)
                    continue;
                if (!ProtocolNames.TryParse(server, body.Name, out ushort type))
                    throw new InvalidOperationException($"{typeof(E).Name} has no message {body.Name}");
                var tag = new Packet.Tag(server, type);
                all.Add(
                    new(body, tag, enciphered.Contains(tag) ? PACKET_ENCRYPT_TYPE.pET_AES : PACKET_ENCRYPT_TYPE.pET_NONE, ShowsWaiting(tag))
                );
            }
        }
    }

    public static IEnumerable<Entry> all => byBody.Values;

    public static Entry Of(Type body) => byBody[body];

    public static Entry? Find(Packet.Tag tag) => byTag.GetValueOrDefault(tag);

    /// <summary>Whether a request and its answer show and hide the waiting screen. Logins and running matches do without.</summary>
    static bool ShowsWaiting(Packet.Tag tag) =>
        tag.serverType switch
        {
            SERVER_TYPE.GSERVER => (PROTOCOL_TYPE)tag.packetType
                is not (R_ACCOUNT_LOGIN or A_ACCOUNT_LOGIN or (>= R_MATCH_PLAYER_CHANGE and <= A_MATCH_STYLE)),
            // The invitation's answer hides the screen that its request never showed.
            SERVER_TYPE.ASERVER => tag == PROTOCOL_TYPE_AX.A_EXERCISE_INVITE,
            _ => (PROTOCOL_TYPE_CX)tag.packetType is not (PROTOCOL_TYPE_CX.R_ACCOUNT_LOGIN or PROTOCOL_TYPE_CX.A_ACCOUNT_LOGIN),
        };
}
