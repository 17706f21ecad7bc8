/*
 * Talks to the game server about clubs and keeps clubManager in line with its answers. An OnSend
 * method fills a request and an OnRecv method reads the answer; lists are replaced as a whole, and
 * only after a good answer, so a failed one leaves the old contents on screen. Two handlers start
 * a further step: an automatic join sends an application for the club it was given, and an
 * accepted new name is passed on to the club server. Small base classes hold the fields that
 * several messages share.
 */
namespace Net;

/// <summary>Clubs on the game server: founding, finding, joining and leaving one.</summary>
partial class GProtocol
{
    /// <summary>
    /// Base of the requests that consist of a club's name and nothing else, so that its layout is
    /// written once.
    /// </summary>
    public abstract class ClubNameRequest<A> : Request<A>
        where A : Answer, new()
    {
        public string clubName = "";

        public override void Fields(Wire w) => w.Text(ref clubName);
    }

    /// <summary>Names a club.</summary>
    public abstract class ClubRequest<A> : Request<A>
        where A : Answer, new()
    {
        public int nClubUID;
        public byte btClubDivision;

        /// <summary>
        /// Id and division go together in this order; A_CLUB_AUTO_JOIN brings the same pair, which
        /// is how its answer can be turned straight into an application.
        /// </summary>
        public override void Fields(Wire w) => w.Int(ref nClubUID).Byte(ref btClubDivision);
    }

    public abstract class ClubAnswer : Answer
    {
        public int nClubUID;

        /// <summary>
        /// The answer repeats the club's id, so the handler need not remember which club it had
        /// asked about.
        /// </summary>
        public override void Fields(Wire w) => w.Int(ref nClubUID);
    }

    /// <summary>Names a user who has applied to the club.</summary>
    public abstract class ApplicantRequest<A> : Request<A>
        where A : Answer, new()
    {
        public int nUserKey;
        public byte btDivision;

        public override void Fields(Wire w) => w.Int(ref nUserKey).Byte(ref btDivision);
    }

    public abstract class ApplicantAnswer : Answer
    {
        public int nUserKey;

        /// <summary>
        /// Tells which applicant the answer is about; RecvApplicant removes him by this key.
        /// </summary>
        public override void Fields(Wire w) => w.Int(ref nUserKey);
    }

    /// <summary>
    /// Marked through the interface because the class already has ClubNameRequest as its base, and
    /// C# allows only one. Requests without a shared base derive from SafeRequest instead.
    /// </summary>
    public sealed class R_CLUB_NAME_CHECK : ClubNameRequest<A_CLUB_NAME_CHECK>, ISafeRequest;

    public sealed class A_CLUB_NAME_CHECK : Answer;

    public static Result OnSend_R_CLUB_NAME_CHECK(string clubName) => Send(new R_CLUB_NAME_CHECK { clubName = clubName });

    public static Result OnRecv_A_CLUB_NAME_CHECK(PacketReader reader) => Recv<A_CLUB_NAME_CHECK>(reader);

    public sealed class R_CLUB_INTRO_CHECK : SafeRequest<A_CLUB_INTRO_CHECK>
    {
        public string clubIntro = "";

        public override void Fields(Wire w) => w.Text(ref clubIntro);
    }

    public sealed class A_CLUB_INTRO_CHECK : Answer;

    public static Result OnSend_R_CLUB_INTRO_CHECK(string clubIntro) => Send(new R_CLUB_INTRO_CHECK { clubIntro = clubIntro });

    public static Result OnRecv_A_CLUB_INTRO_CHECK(PacketReader reader) => Recv<A_CLUB_INTRO_CHECK>(reader);

    public sealed class R_CLUB_CREATE : Request<A_CLUB_CREATE>
    {
        public string clubName = "",
            clubInfo = "";
        public byte btJoinType;
        public int nFavoriteTeamID,
            nEmblemID;

        /// <summary>
        /// The introduction stands between team and emblem on the wire, though the fields are
        /// declared in another order.
        /// </summary>
        public override void Fields(Wire w) =>
            w.Text(ref clubName).Byte(ref btJoinType).Int(ref nFavoriteTeamID).Text(ref clubInfo).Int(ref nEmblemID);
    }

    /// <summary>The club itself follows in <see cref="E_CLUB_INFO"/>.</summary>
    public sealed class A_CLUB_CREATE : Answer
    {
        /// <summary>
        /// Balances after the founding, not its price: they are handed to SetGoldCash as they are.
        /// </summary>
        public long gold,
            cash;

        public override void Fields(Wire w) => w.Long(ref gold).Long(ref cash);
    }

    public static Result OnSend_R_CLUB_CREATE(string clubName, byte btJoinType, int nFavoriteTeamID, string clubInfo, int nEmblemID) =>
        Send(
            new R_CLUB_CREATE
            {
                clubName = clubName,
                btJoinType = btJoinType,
                nFavoriteTeamID = nFavoriteTeamID,
                clubInfo = clubInfo,
                nEmblemID = nEmblemID,
            }
        );

    public static Result OnRecv_A_CLUB_CREATE(PacketReader reader)
    {
        var result = Recv(reader, out A_CLUB_CREATE a);
        // Nothing but the money is updated here. A failed answer leaves the balances alone.
        if (result.isOK)
            SetGoldCash(a.gold, a.cash);
        return result;
    }

    public sealed class R_CLUB_LOAD : SafeRequest<A_CLUB_LOAD>;

    public sealed class A_CLUB_LOAD : Answer
    {
        /// <summary>
        /// The lists start out empty instead of null, so the handler can walk through them without
        /// a check.
        /// </summary>
        public OwnClubRow club = new();
        public List<ClubRankRow> ranks = [];
        public List<ClubMemberRow> members = [];
        public List<ClubMessageRow> messages = [];

        public override void Fields(Wire w) => w.Row(ref club).List(ref ranks).List(ref members).List(ref messages);
    }

    public static Result OnSend_R_CLUB_LOAD() => Send(new R_CLUB_LOAD());

    /// <summary>
    /// Rebuilds the loaded club from one answer. The order matters: first the old club is emptied,
    /// then the settings, the ranks, the members and the board are filled in.
    /// </summary>
    public static Result OnRecv_A_CLUB_LOAD(PacketReader reader)
    {
        var result = Recv(reader, out A_CLUB_LOAD a);
        if (!result.isOK)
            return result;
        var club = clubManager.myClub;
        // Members are added one by one below, so without this a second load would list everybody
        // twice. It comes after the check of the result, or a failed load would wipe a club that
        // is still good.
        club.Reset();
        a.club.ApplyTo(club);
        // The notice is kept in the community part and set on its own, beside what ApplyTo copies.
        club.community.SetNotice(a.club.clubNotice);
        a.ranks.ForEach(row => club.SetRank(row.type, row.rank, row.points));
        // Adds through clubManager, whose myClub is the same object as the local club.
        a.members.ForEach(static row => clubManager.AddMyClubMember(row.ToMember()));
        // Messages are appended as well, so the board has to be empty at this point.
        clubManager.ClearMyClubMessages();
        a.messages.ForEach(static row => clubManager.AddMyClubMessage(row.ToMessage()));
        return result;
    }

    public sealed class R_CLUB_LIST : SafeRequest<A_CLUB_LIST>;

    public sealed class A_CLUB_LIST : Answer
    {
        public List<ClubListRow> clubs = [];

        public override void Fields(Wire w) => w.List(ref clubs);
    }

    public static Result OnSend_R_CLUB_LIST() => Send(new R_CLUB_LIST());

    public static Result OnRecv_A_CLUB_LIST(PacketReader reader)
    {
        var result = Recv(reader, out A_CLUB_LIST a);
        if (!result.isOK)
            return result;
        // The list is replaced, not extended. Search results are kept in the same list and vanish
        // here too.
        clubManager.clubList.Clear();
        a.clubs.ForEach(static row => clubManager.AddClubToList(row.ToInfo()));
        return result;
    }

    public sealed class R_CLUB_SEARCH : ClubNameRequest<A_CLUB_SEARCH>, ISafeRequest;

    public sealed class A_CLUB_SEARCH : Answer
    {
        public ClubSearchRow club = new();

        public override void Fields(Wire w) => w.Row(ref club);
    }

    public static Result OnSend_R_CLUB_SEARCH(string clubName) => Send(new R_CLUB_SEARCH { clubName = clubName });

    /// <summary>
    /// Shows its find through the list that R_CLUB_LIST fills: after a search it holds one club,
    /// and the full list has to be asked for again.
    /// </summary>
    public static Result OnRecv_A_CLUB_SEARCH(PacketReader reader)
    {
        var result = Recv(reader, out A_CLUB_SEARCH a);
        if (!result.isOK)
            return result;
        clubManager.clubList.Clear();
        clubManager.AddClubToList(a.club.ToInfo());
        return result;
    }

    public sealed class R_CLUB_REQUEST : ClubRequest<A_CLUB_REQUEST>;

    public sealed class A_CLUB_REQUEST : ClubAnswer;

    public static Result OnSend_R_CLUB_REQUEST(int nClubUID, byte btClubDivision) =>
        Send(new R_CLUB_REQUEST { nClubUID = nClubUID, btClubDivision = btClubDivision });

    /// <summary>
    /// Remembers the application at once, without asking for the list of applications.
    /// </summary>
    public static Result OnRecv_A_CLUB_REQUEST(PacketReader reader)
    {
        var result = Recv(reader, out A_CLUB_REQUEST a);
        // The answer brings no more than the id, so the other values of this entry keep their
        // defaults until OnRecv_A_USERCLUB_REQUEST_LIST replaces the list with full rows.
        if (result.isOK)
            clubManager.AddClubToDemandList(new() { clubUID = a.nClubUID });
        return result;
    }

    public sealed class R_CLUB_REQUEST_CANCEL : ClubRequest<A_CLUB_REQUEST_CANCEL>;

    public sealed class A_CLUB_REQUEST_CANCEL : ClubAnswer;

    public static Result OnSend_R_CLUB_REQUEST_CANCEL(int nClubUID, byte btClubDivision) =>
        Send(new R_CLUB_REQUEST_CANCEL { nClubUID = nClubUID, btClubDivision = btClubDivision });

    public static Result OnRecv_A_CLUB_REQUEST_CANCEL(PacketReader reader)
    {
        var result = Recv(reader, out A_CLUB_REQUEST_CANCEL a);
        // An id of 0 or less names no club, and nothing is taken off the list.
        if (result.isOK && a.nClubUID > 0)
            clubManager.DelClubToDemandList(a.nClubUID);
        return result;
    }

    public sealed class R_CLUB_AUTO_JOIN : Request<A_CLUB_AUTO_JOIN>;

    /// <summary>The server only picks the club; the client then applies to it.</summary>
    public sealed class A_CLUB_AUTO_JOIN : Answer
    {
        public int nClubUID;
        public byte btClubDivision;

        public override void Fields(Wire w) => w.Int(ref nClubUID).Byte(ref btClubDivision);
    }

    public static Result OnSend_R_CLUB_AUTO_JOIN() => Send(new R_CLUB_AUTO_JOIN());

    /// <summary>
    /// The result returned is that of the choice, not that of the application. The application goes
    /// out as a request of its own, and its success shows later in OnRecv_A_CLUB_REQUEST.
    /// </summary>
    public static Result OnRecv_A_CLUB_AUTO_JOIN(PacketReader reader)
    {
        var result = Recv(reader, out A_CLUB_AUTO_JOIN a);
        if (result.isOK)
            OnSend_R_CLUB_REQUEST(a.nClubUID, a.btClubDivision);
        return result;
    }

    /// <summary>
    /// The user's own applications to clubs. R_CLUB_REQUEST_LIST, with nearly the same name, is the
    /// other direction: the users who have applied to his club.
    /// </summary>
    public sealed class R_USER_CLUBREQUEST_LIST : SafeRequest<A_USER_CLUBREQUEST_LIST>;

    public sealed class A_USER_CLUBREQUEST_LIST : Answer
    {
        public List<RequestedClubRow> clubs = [];

        public override void Fields(Wire w) => w.List(ref clubs);
    }

    /// <summary>
    /// The name of the method splits the words differently from its message,
    /// R_USER_CLUBREQUEST_LIST, so a search for one does not find the other.
    /// </summary>
    public static Result OnSend_R_USERCLUB_REQUEST_LIST() => Send(new R_USER_CLUBREQUEST_LIST());

    public static Result OnRecv_A_USERCLUB_REQUEST_LIST(PacketReader reader)
    {
        var result = Recv(reader, out A_USER_CLUBREQUEST_LIST a);
        if (!result.isOK)
            return result;
        // Also drops the bare entries made by OnRecv_A_CLUB_REQUEST, for which the answer now
        // brings full rows.
        clubManager.demandClubList.Clear();
        foreach (var row in a.clubs)
            clubManager.AddClubToDemandList(row.ToInfo());
        return result;
    }

    public sealed class R_CLUB_REQUEST_LIST : SafeRequest<A_CLUB_REQUEST_LIST>;

    public sealed class A_CLUB_REQUEST_LIST : Answer
    {
        public List<ClubApplicantRow> applicants = [];

        public override void Fields(Wire w) => w.List(ref applicants);
    }

    public static Result OnSend_R_CLUB_REQUEST_LIST() => Send(new R_CLUB_REQUEST_LIST());

    public static Result OnRecv_A_CLUB_REQUEST_LIST(PacketReader reader)
    {
        var result = Recv(reader, out A_CLUB_REQUEST_LIST a);
        if (!result.isOK)
            return result;
        // Emptied first because applicants are appended; otherwise those already dealt with would
        // stay and the rest would appear twice.
        clubManager.ClearMyClubRequests();
        a.applicants.ForEach(static row => clubManager.AddMyClubRequest(row.ToMember()));
        return result;
    }

    public sealed class R_CLUB_ACCEPT : ApplicantRequest<A_CLUB_ACCEPT>;

    public sealed class A_CLUB_ACCEPT : ApplicantAnswer;

    public static Result OnSend_R_ACCEPT(int nUserKey, byte btDivision) =>
        Send(new R_CLUB_ACCEPT { nUserKey = nUserKey, btDivision = btDivision });

    public static Result OnRecv_A_ACCEPT(PacketReader reader) => RecvApplicant<A_CLUB_ACCEPT>(reader);

    public sealed class R_CLUB_REFUSE : ApplicantRequest<A_CLUB_REFUSE>;

    public sealed class A_CLUB_REFUSE : ApplicantAnswer;

    public static Result OnSend_R_REFUSE(int nUserKey, byte btDivision) =>
        Send(new R_CLUB_REFUSE { nUserKey = nUserKey, btDivision = btDivision });

    public static Result OnRecv_A_REFUSE(PacketReader reader) => RecvApplicant<A_CLUB_REFUSE>(reader);

    /// <summary>
    /// Serves both decisions, since accepted or refused, the applicant leaves the list of requests.
    /// An accepted one is not added to the members here; he appears there with the next load of the
    /// club.
    /// </summary>
    static Result RecvApplicant<A>(PacketReader reader)
        where A : ApplicantAnswer, new()
    {
        var result = Recv(reader, out A a);
        // Keys below 1 name nobody.
        if (result.isOK && a.nUserKey > 0)
            clubManager.DelMyClubRequest(a.nUserKey);
        return result;
    }

    public sealed class R_CLUB_EXIT : Request<A_CLUB_EXIT>;

    public sealed class A_CLUB_EXIT : Answer;

    public static Result OnSend_R_CLUB_EXIT() => Send(new R_CLUB_EXIT());

    public static Result OnRecv_A_CLUB_EXIT(PacketReader reader)
    {
        var result = Recv<A_CLUB_EXIT>(reader);
        // The club is forgotten only once the server has confirmed; after a failure the user is
        // still a member and keeps his data.
        if (result.isOK)
            ForgetClub();
        return result;
    }

    /// <summary>The user is in no club any more.</summary>
    public static void ForgetClub()
    {
        // Membership and loaded club are stored separately and have to be emptied together, or the
        // user would count as clubless while the old members and messages remained.
        userInfo.club.Reset();
        clubManager.myClub.Reset();
    }

    public sealed class R_CLUB_NAME_UPDATE : ClubNameRequest<A_CLUB_NAME_UPDATE>;

    public sealed class A_CLUB_NAME_UPDATE : Answer
    {
        public string clubName = "";
        public long gold,
            cash;

        public override void Fields(Wire w) => w.Text(ref clubName).Long(ref gold).Long(ref cash);
    }

    /// <summary>Needs the club server too: the members, the user among them, learn the new name only from there.</summary>
    public static Result OnSend_R_NAME_UPDATE(string clubName) => CX.SendWhileLinked(new R_CLUB_NAME_UPDATE { clubName = clubName });

    /// <summary>
    /// Second step of a renaming. The money is settled here, but the name is not stored: it goes to
    /// the club server, comes back as E_CLUB_NAME_UPDATE, and is set by that handler.
    /// </summary>
    public static Result OnRecv_A_NAME_UPDATE(PacketReader reader)
    {
        var result = Recv(reader, out A_CLUB_NAME_UPDATE a);
        if (!result.isOK)
            return result;
        SetGoldCash(a.gold, a.cash);
        // Passes on the name from the answer, not the text the user typed, so the members get what
        // the game server has accepted.
        CX.OnSend_N_CLUB_NAME_UPDATE(a.clubName);
        return result;
    }
}
