/*
 * Sends changes of the user's club to the club server and applies what comes back to the club held
 * by clubManager. Requests go out through SendWhileLinked, their answers are read by the OnRecv_A
 * methods, and the OnRecv_E methods read the events and do the updating of settings, name, board
 * and notice. A change of grade and a deleted message are applied from the answer as well as from
 * the event, so both must bear being applied twice. The new name is the exception on the way out:
 * it is a notice, sent by plain Send after the game server has accepted the renaming.
 */
using Club;

namespace Net;

partial class GProtocol
{
    /// <summary>
    /// A club's settings, grades, board and notice on the club server. Every change comes back as an event to all members, also to
    /// the one who made it.
    /// </summary>
    partial class CX
    {
        /// <summary>
        /// Looked up on every use instead of being kept, so the handlers work on whatever club
        /// clubManager holds at that moment.
        /// </summary>
        static Info myClub => clubManager.myClub;

        public sealed class R_CLUB_INFO_UPDATE : Request<A_CLUB_INFO_UPDATE>
        {
            public byte btJoinType;
            public int nFavoriteTeamID,
                nEmblemID;
            public string clubIntro = "";

            /// <summary>
            /// The order of these calls is the layout on the wire, not the order of the
            /// declarations: join type, team, introduction, emblem. The event below uses another
            /// order, so neither can be copied from the other; two swapped Int calls would still
            /// compile and exchange team and emblem.
            /// </summary>
            public override void Fields(Wire w) => w.Byte(ref btJoinType).Int(ref nFavoriteTeamID).Text(ref clubIntro).Int(ref nEmblemID);
        }

        /// <summary>
        /// Carries no fields of its own, so the handler has nothing to apply; the new settings come
        /// in E_CLUB_INFO_UPDATE.
        /// </summary>
        public sealed class A_CLUB_INFO_UPDATE : Answer;

        /// <summary>Ids of 0 and an empty introduction mean "unchanged".</summary>
        public sealed class E_CLUB_INFO_UPDATE : Event
        {
            public int nFavoriteTeamID,
                nEmblemID;
            public byte btJoinType;
            public string clubIntro = "";

            /// <summary>
            /// Here both ids come first, then the join type and the text, unlike in the request.
            /// </summary>
            public override void Fields(Wire w) => w.Int(ref nFavoriteTeamID).Int(ref nEmblemID).Byte(ref btJoinType).Text(ref clubIntro);
        }

        public static Result OnSend_R_CLUB_INFO_UPDATE(byte btJoinType, int nFavoriteTeamID, string clubIntro, int nEmblemID) =>
            SendWhileLinked(
                new R_CLUB_INFO_UPDATE
                {
                    btJoinType = btJoinType,
                    nFavoriteTeamID = nFavoriteTeamID,
                    clubIntro = clubIntro,
                    nEmblemID = nEmblemID,
                }
            );

        public static Result OnRecv_A_CLUB_INFO_UPDATE(PacketReader reader) => Recv<A_CLUB_INFO_UPDATE>(reader);

        public static Result OnRecv_E_CLUB_INFO_UPDATE(PacketReader reader)
        {
            var result = Recv(reader, out E_CLUB_INFO_UPDATE e);
            // Zero ids and an empty introduction are passed on as they came, so keeping the old
            // values in those cases is left to SetMyClubSetting. The join type has no such mark
            // and is handed over every time.
            clubManager.SetMyClubSetting((JoinType)e.btJoinType, e.nFavoriteTeamID, e.nEmblemID, e.clubIntro);
            return result;
        }

        /// <summary>The grade Exit expels the member; Master hands the club over to him.</summary>
        public sealed class R_CLUB_GRADE_UPDATE : Request<A_CLUB_GRADE_UPDATE>
        {
            public int nUserKey;
            public MemberGrade btGrade;

            /// <summary>
            /// The grade travels as a single byte, so the values of MemberGrade have to stay within
            /// 0 to 255.
            /// </summary>
            public override void Fields(Wire w) => w.Int(ref nUserKey).Byte(ref btGrade);
        }

        public sealed class A_CLUB_GRADE_UPDATE : Answer
        {
            public int nUserKey;
            public MemberGrade btGrade;

            public override void Fields(Wire w) => w.Int(ref nUserKey).Byte(ref btGrade);
        }

        /// <summary>Also tells of a new member, by his first grade, and of one who is gone, by the grade Exit.</summary>
        public sealed class E_CLUB_GRADE_UPDATE : Event
        {
            public int nUserKey;
            public MemberGrade btGrade;

            public override void Fields(Wire w) => w.Int(ref nUserKey).Byte(ref btGrade);
        }

        /// <summary>
        /// The cast accepts any byte, even one for which MemberGrade has no name; the caller has to
        /// pass a real grade.
        /// </summary>
        public static Result OnSend_R_CLUB_GRADE_UPDATE(int nUserKey, byte btGrade) =>
            SendWhileLinked(new R_CLUB_GRADE_UPDATE { nUserKey = nUserKey, btGrade = (MemberGrade)btGrade });

        /// <summary>
        /// Updates the member at once for the one who made the change. The event for the same
        /// change then assigns the same grade again, which alters nothing.
        /// </summary>
        public static Result OnRecv_A_CLUB_GRADE_UPDATE(PacketReader reader)
        {
            var result = Recv(reader, out A_CLUB_GRADE_UPDATE a);
            // A key that is not in the loaded list is passed over without an error. The grade Exit
            // is stored like any other: nothing here takes the member out of the list.
            if (result.isOK && myClub.members.TryGetMember(a.nUserKey, out var member))
                member.grade = a.btGrade;
            return result;
        }

        /// <summary>Whoever has joined since the club was loaded is in its list after the next load.</summary>
        public static Result OnRecv_E_CLUB_GRADE_UPDATE(PacketReader reader)
        {
            var result = Recv(reader, out E_CLUB_GRADE_UPDATE e);
            // A new member's key is not found here, so his first grade is dropped and no entry is
            // made for him.
            if (myClub.members.TryGetMember(e.nUserKey, out var member))
                member.grade = e.btGrade;
            return result;
        }

        /// <summary>The game server has renamed the club: the members are to be told.</summary>
        public sealed class N_CLUB_NAME_UPDATE : Notice
        {
            public string clubName = "";

            public override void Fields(Wire w) => w.Text(ref clubName);
        }

        public sealed class E_CLUB_NAME_UPDATE : Event
        {
            public string clubName = "";

            public override void Fields(Wire w) => w.Text(ref clubName);
        }

        /// <summary>
        /// A notice has no answer to wait for, so it does not pass through SendWhileLinked.
        /// OnRecv_A_NAME_UPDATE calls it with the name that the game server has confirmed.
        /// </summary>
        public static Result OnSend_N_CLUB_NAME_UPDATE(string clubName) => Send(new N_CLUB_NAME_UPDATE { clubName = clubName });

        public static Result OnRecv_E_CLUB_NAME_UPDATE(PacketReader reader)
        {
            var result = Recv(reader, out E_CLUB_NAME_UPDATE e);
            // An empty name leaves both copies of the old one in place.
            if (e.clubName == "")
                return result;
            // The name is kept twice, in the loaded club and in the user's own club data. Both are
            // set together, or screens reading one would differ from screens reading the other.
            myClub.clubName = e.clubName;
            userInfo.club.SetName(e.clubName);
            return result;
        }

        public sealed class R_CLUBBOARD_UPDATE : Request<A_CLUBBOARD_UPDATE>
        {
            public string message = "";

            public override void Fields(Wire w) => w.Text(ref message);
        }

        /// <summary>
        /// Does not bring the new row back: even the writer sees his message only when
        /// E_CLUBBOARD_UPDATE arrives, and adding it here too would show it twice.
        /// </summary>
        public sealed class A_CLUBBOARD_UPDATE : Answer;

        public sealed class E_CLUBBOARD_UPDATE : Event
        {
            public ClubMessageRow row = new();

            public override void Fields(Wire w) => w.Row(ref row);
        }

        public static Result OnSend_R_CLUBBOARD_UPDATE(string message) => SendWhileLinked(new R_CLUBBOARD_UPDATE { message = message });

        public static Result OnRecv_A_CLUBBOARD_UPDATE(PacketReader reader) => Recv<A_CLUBBOARD_UPDATE>(reader);

        public static Result OnRecv_E_CLUBBOARD_UPDATE(PacketReader reader)
        {
            var result = Recv(reader, out E_CLUBBOARD_UPDATE e);
            // The row is turned into a message in the same way as when the whole club is loaded,
            // so old and new entries of the board look alike.
            clubManager.AddMyClubMessage(e.row.ToMessage());
            return result;
        }

        public sealed class R_CLUBBOARD_DELETE : Request<A_CLUBBOARD_DELETE>
        {
            /// <summary>
            /// Identifies the message on the board; the handlers below take values under 1 as
            /// naming none.
            /// </summary>
            public long n64Index;

            public override void Fields(Wire w) => w.Long(ref n64Index);
        }

        public sealed class A_CLUBBOARD_DELETE : Answer
        {
            public long n64Index;

            public override void Fields(Wire w) => w.Long(ref n64Index);
        }

        public sealed class E_CLUBBOARD_DELETE : Event
        {
            public long n64Index;

            public override void Fields(Wire w) => w.Long(ref n64Index);
        }

        public static Result OnSend_R_CLUBBOARD_DELETE(long n64Index) => SendWhileLinked(new R_CLUBBOARD_DELETE { n64Index = n64Index });

        /// <summary>
        /// Whoever deletes a message gets this answer and the event too, so DelMyClubMessage is
        /// called twice with one index and has to put up with a message that is already gone.
        /// </summary>
        public static Result OnRecv_A_CLUBBOARD_DELETE(PacketReader reader)
        {
            var result = Recv(reader, out A_CLUBBOARD_DELETE a);
            if (result.isOK && a.n64Index > 0)
                clubManager.DelMyClubMessage(a.n64Index);
            return result;
        }

        public static Result OnRecv_E_CLUBBOARD_DELETE(PacketReader reader)
        {
            var result = Recv(reader, out E_CLUBBOARD_DELETE e);
            // For the other members this is where the message disappears. An index of 0 deletes
            // nothing.
            if (e.n64Index > 0)
                clubManager.DelMyClubMessage(e.n64Index);
            return result;
        }

        public sealed class R_CLUB_NOTI_UPDATE : Request<A_CLUB_NOTI_UPDATE>
        {
            public string notiMessage = "";

            public override void Fields(Wire w) => w.Text(ref notiMessage);
        }

        public sealed class A_CLUB_NOTI_UPDATE : Answer;

        public sealed class E_CLUB_NOTI_UPDATE : Event
        {
            public string notiMessage = "";

            public override void Fields(Wire w) => w.Text(ref notiMessage);
        }

        /// <summary>
        /// The text shown on the client does not change here; it changes when the event comes back.
        /// </summary>
        public static Result OnSend_R_CLUB_NOTI_UPDATE(string notiMessage) =>
            SendWhileLinked(new R_CLUB_NOTI_UPDATE { notiMessage = notiMessage });

        public static Result OnRecv_A_CLUB_NOTI_UPDATE(PacketReader reader) => Recv<A_CLUB_NOTI_UPDATE>(reader);

        public static Result OnRecv_E_CLUB_NOTI_UPDATE(PacketReader reader)
        {
            var result = Recv(reader, out E_CLUB_NOTI_UPDATE e);
            // An empty text counts as no notice sent, so the one already shown stays.
            if (e.notiMessage != "")
                clubManager.SetMyClubNotice(e.notiMessage);
            return result;
        }

        /// <summary>Reserved: no screen sends it, and the server refuses it. A club is handed over by a change of grade.</summary>
        public sealed class R_CLUB_TRANSFER : Request<A_CLUB_TRANSFER>;

        public sealed class A_CLUB_TRANSFER : Answer
        {
            public byte value;

            public override void Fields(Wire w) => w.Byte(ref value);
        }

        public sealed class E_CLUB_TRANSFER : Event
        {
            public int value;
            public string text = "";

            public override void Fields(Wire w) => w.Int(ref value).Text(ref text);
        }

        // Nothing in the game uses these.
        public static Result OnSend_R_CLUB_TRANSFER() => SendWhileLinked(new R_CLUB_TRANSFER());

        public static Result OnRecv_A_CLUB_TRANSFER(PacketReader reader) => Recv<A_CLUB_TRANSFER>(reader);

        /// <summary>
        /// Reads the event and returns its result; no club data is changed by it.
        /// </summary>
        public static Result OnRecv_E_CLUB_TRANSFER(PacketReader reader) => Recv<E_CLUB_TRANSFER>(reader);
    }
}
