using Match;

namespace Net;

partial class GProtocol
{
    public sealed class N_USER_STATUS : Notice
    {
        public byte status;

        public override void Fields(Wire w) => w.Byte(ref status);
    }

    partial class GX
    {
        /// <summary>Tells the game server that a season game has been loaded.</summary>
        public static Result OnSend_N_USER_STATUS(MatchPlayerStatus status) => Send(new N_USER_STATUS { status = (byte)status });
    }
}
