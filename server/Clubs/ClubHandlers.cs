using Club;
using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>What the club handlers of the game server and the club server share: rights, text rules, and members coming and going.</summary>
abstract class ClubHandlers : Handlers
{
    protected static Refusal Refuse(ClubResult result) => Refuse((byte)result);

    /// <summary>Asked anew for every message: the player may have been expelled since he signed in.</summary>
    protected StoredClub MyClub() => StoredClub.Of(db, me.id) ?? throw Refuse(ClubResult.NotMember);

    protected StoredClub MyClub(Authority right)
    {
        var club = MyClub();
        Require(club, right);
        return club;
    }

    protected void Require(StoredClub club, Authority right)
    {
        if (!club.Member(me.id)!.May(right))
            throw Refuse(ClubResult.NoRight);
    }

    protected void RequireNoClub()
    {
        if (db.Any($"SELECT 1 FROM clubMember WHERE account = {me.id}"))
            throw Refuse(ClubResult.AlreadyMember);
    }

    protected static void Check(TextRule rule, string text)
    {
        if (!rule.IsClean(text))
            throw Refuse(ClubResult.BadText);
        // Hyphens and white space weigh nothing, but take room.
        if (text.Length > rule.max || !rule.IsPossibleTextLength(text))
            throw Refuse(ClubResult.BadLength);
    }

    protected static void CheckSettings(JoinType joinType, int team, int emblem)
    {
        bool isTeam = TeamInfoTBL.Find(team) is { isBase: true };
        bool isEmblem = ClubEmblemDesignTBL.GetDatas().Any(row => row.uID == emblem);
        if (joinType is < JoinType.Free or >= JoinType.Max || !isTeam || !isEmblem)
            throw Refuse(Reason.Wrong);
    }

    /// <summary>Makes an account a member, and withdraws its applications everywhere.</summary>
    protected void Admit(int clubID, Account who, MemberGrade grade = MemberGrade.Bench)
    {
        db.Run($"DELETE FROM clubApplication WHERE account = {who.id}");
        ClubMember.Insert(db, clubID, who.id, grade, UserData.Power(db, who), now);
        Progress.Reach(who, Mission.MissionKind.ClubJoin, 1);
        var club = StoredClub.Load(db, clubID)!;
        TellMembers(club, new CX.E_CLUB_GRADE_UPDATE { nUserKey = who.id, btGrade = grade });
        TellMembership(who.id, club);
    }

    /// <summary>Takes a member out. His points stay with the club.</summary>
    protected void Remove(StoredClub club, ClubMember member)
    {
        db.Run($"DELETE FROM clubMember WHERE account = {member.id}");
        club.members.Remove(member);
        club.keptExp += member.points;
        club.Save(db);
        TellMembers(club, new CX.E_CLUB_GRADE_UPDATE { nUserKey = member.id, btGrade = MemberGrade.Exit });
        Dismiss(member);
    }

    /// <summary>Tells a former member that he has no club.</summary>
    protected void Dismiss(ClubMember member)
    {
        TellMembership(member.id, null);
    }

    protected void TellMembers(StoredClub club, Event news) => club.members.ForEach(member => Push(member.id, news));

    protected void TellMembership(int account, StoredClub? club)
    {
        // A login tells it after the player's data.
        if (call.signsIn != account && call.servers.Find(SERVER_TYPE.GSERVER, account) is { } there)
            Push(there, Membership(club, there));
    }

    protected E_CLUB_INFO Membership(StoredClub? club, Connection to) =>
        club == null
            ? new()
            : new()
            {
                clubUID = club.id,
                clubName = club.name,
                favoriteTeamTID = club.team,
                clubEmblem = club.emblem,
                exp = club.exp,
                joinType = (byte)club.joinType,
                ipAdress = to.address,
                port = (ushort)call.servers.ports.club,
            };

    protected List<int> Applicants(StoredClub club) =>
        db.All($"SELECT account FROM clubApplication WHERE club = {club.id} ORDER BY sent, account", r => r.Int());

    /// <summary>The row of a member or an applicant.</summary>
    protected T UserRow<T>(Account who)
        where T : ClubUserRow, new()
    {
        var roster = UserData.Team(db, who).roster;
        int pitching = Manage.Power.Utility.GetTeamPower(roster.GetLineupPitchers());
        return new()
        {
            nUserKey = who.id,
            userName = who.name,
            nLastLoginSec = SecondsAway(who),
            btOnline = IsOnline(who) ? ClubUserRow.online : default,
            nPowerPitcher = pitching,
            nPowerBatter = Manage.Power.Utility.GetTeamPower(roster.GetLineupPlayers()) - pitching,
        };
    }
}
