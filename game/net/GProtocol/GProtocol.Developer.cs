/*
 * Carries a developer's typed command to the server as Ascii text and unpacks the answer into a
 * text and a uid, next to the codes for refusing a command.
 */
namespace Net;

/// <summary>The developer's commands.</summary>
partial class GProtocol
{
    /// <summary>
    /// These numbers mean something only for commands: FriendRefusal uses 2 and 3 for other
    /// refusals.
    /// </summary>
    public static class CommandRefusal
    {
        public const byte switchedOff = 1;
        public const byte unknownCommand = 2;
        public const byte badNumber = 3;
    }

    public sealed class R_CHEAT_KEY : Request<A_CHEAT_KEY>
    {
        public string strCheat = "";

        public override void Fields(Wire w) => w.Ascii(ref strCheat);
    }

    public sealed class A_CHEAT_KEY : Answer
    {
        public string cheat = "";
        public long uid;

        public override void Fields(Wire w) => w.Ascii(ref cheat).Long(ref uid);
    }

    public static Result OnSend_R_CHEAT_KEY(string strCheat) => Send(new R_CHEAT_KEY { strCheat = strCheat });

    public static Result OnRecv_A_CHEAT_KEY(PacketReader reader, out string cheat, out long uid)
    {
        // Both values are copied out whatever the result is, so check the result before using
        // them.
        var result = Recv(reader, out A_CHEAT_KEY a);
        (cheat, uid) = (a.cheat, a.uid);
        return result;
    }
}
