using Club;
using Net;
using static Net.GProtocol.CX;

namespace Server;

/// <summary>The club server: settings, grades, board and notice. Every change is pushed to all members, the sender included.</summary>
sealed class ClubServer : ClubHandlers
{
    /// <summary>Older messages are deleted. Even this many of the greatest length fit into one packet with the members.</summary>
    const int boardSize = 100;
    const int secondsPerMinute = 60;

    /// <summary>The request carries all four settings; only one that changes needs its right. Ids of 0 and no text change nothing.</summary>
    public A_CLUB_INFO_UPDATE R_CLUB_INFO_UPDATE(R_CLUB_INFO_UPDATE m)
    {
        var old = MyClub();
        var club = old with
        {
            joinType = (JoinType)m.btJoinType,
            team = m.nFavoriteTeamID > 0 ? m.nFavoriteTeamID : old.team,
            emblem = m.nEmblemID > 0 ? m.nEmblemID : old.emblem,
            intro = m.clubIntro != "" ? m.clubIntro : old.intro,
        };
        if (club == old)
            return new();
        if (club.joinType != old.joinType)
            Require(club, Authority.Join_Condition);
        if (club.team != old.team || club.emblem != old.emblem)
            Require(club, Authority.Edit_Emblem);
        if (club.intro != old.intro)
        {
            Require(club, Authority.Edit_Introduce);
            Check(TextRule.introduction, club.intro);
        }
        CheckSettings(club.joinType, club.team, club.emblem);
        club.Save(db);
        TellMembers(club, club.ToSettings(me));
        return new();
    }

    /// <summary>Passes on the stored name, whatever the notice says.</summary>
    public void N_CLUB_NAME_UPDATE(N_CLUB_NAME_UPDATE m)
    {
        var club = MyClub(Authority.Edit_ClubName);
        TellMembers(club, new E_CLUB_NAME_UPDATE { clubName = club.name });
    }

    public A_CLUB_NOTI_UPDATE R_CLUB_NOTI_UPDATE(R_CLUB_NOTI_UPDATE m)
    {
        var club = MyClub(Authority.Edit_Notice);
        Check(TextRule.notice, m.notiMessage);
        club.notice = m.notiMessage;
        club.Save(db);
        TellMembers(club, new E_CLUB_NOTI_UPDATE { notiMessage = club.notice });
        return new();
    }

    /// <summary>Promotes, demotes, expels or hands over. Nobody acts on a member of his own grade or a higher one.</summary>
    public A_CLUB_GRADE_UPDATE R_CLUB_GRADE_UPDATE(R_CLUB_GRADE_UPDATE m)
    {
        var club = MyClub(m.btGrade == MemberGrade.Exit ? Authority.Forced_Exit : Authority.Edit_MemberGrade);
        if (m.btGrade is < MemberGrade.Master or > MemberGrade.Exit)
            throw Refuse(Reason.Wrong);
        var own = club.Member(me.id)!;
        var member = club.Member(m.nUserKey) ?? throw Refuse(ClubResult.Gone);
        if (member.grade <= own.grade || m.btGrade < own.grade)
            throw Refuse(ClubResult.NoRight);

        if (m.btGrade == MemberGrade.Exit)
            Expel(club, member);
        else if (m.btGrade == MemberGrade.Master)
            HandOver(club, member);
        else if (m.btGrade != member.grade)
        {
            if (!HasRoom(club, m.btGrade))
                throw Refuse(ClubResult.GradeFull);
            SetGrade(club, member, m.btGrade);
        }
        return new() { nUserKey = m.nUserKey, btGrade = m.btGrade };
    }

    static bool HasRoom(StoredClub club, MemberGrade grade) =>
        club.members.Count(member => member.grade == grade) < ClubAuthorityTBL.GetData(grade)!.limitCount;

    void Expel(StoredClub club, ClubMember member)
    {
        long ends = now + ClubDefineTBL.GetValue(ClubDefineType.eCD_REENTRANCE_TIME) * secondsPerMinute;
        db.Run($"INSERT OR REPLACE INTO clubBan VALUES ({club.id}, {member.id}, {ends})");
        Remove(club, member);
    }

    /// <summary>The old master becomes a vice master, or, where there are enough of those, takes the grade of the new one.</summary>
    void HandOver(StoredClub club, ClubMember heir)
    {
        SetGrade(club, heir, MemberGrade.Master);
        SetGrade(club, club.master, HasRoom(club, MemberGrade.ViceMaster) ? MemberGrade.ViceMaster : heir.grade);
    }

    void SetGrade(StoredClub club, ClubMember member, MemberGrade grade)
    {
        db.Run($"UPDATE clubMember SET grade = {grade} WHERE account = {member.id}");
        TellMembers(club, new E_CLUB_GRADE_UPDATE { nUserKey = member.id, btGrade = grade });
    }

    public A_CLUBBOARD_UPDATE R_CLUBBOARD_UPDATE(R_CLUBBOARD_UPDATE m)
    {
        var club = MyClub();
        Check(TextRule.message, m.message);
        long id = db.Insert($"INSERT INTO clubMessage VALUES (NULL, {club.id}, {me.id}, {m.message}, {now})");
        db.Run(
            $"DELETE FROM clubMessage WHERE id IN (SELECT id FROM clubMessage WHERE club = {club.id} ORDER BY id DESC LIMIT -1 OFFSET {boardSize})"
        );
        var row = new ClubMessageRow
        {
            n64Index = id,
            userKey = me.id,
            userName = me.name,
            message = m.message,
        };
        TellMembers(club, new E_CLUBBOARD_UPDATE { row = row });
        return new();
    }

    /// <summary>The right to rename the club is also the right to clear its board.</summary>
    public A_CLUBBOARD_DELETE R_CLUBBOARD_DELETE(R_CLUBBOARD_DELETE m)
    {
        var club = MyClub(Authority.Edit_ClubName);
        // A client may still show a message that was dropped for its age; the event takes it off there too.
        db.Run($"DELETE FROM clubMessage WHERE id = {m.n64Index} AND club = {club.id}");
        TellMembers(club, new E_CLUBBOARD_DELETE { n64Index = m.n64Index });
        return new() { n64Index = m.n64Index };
    }

    /// <summary>The oldest message first.</summary>
    internal static List<ClubMessageRow> Board(Db db, StoredClub club) =>
        db.All(
            $"""
            SELECT clubMessage.id, account.id, name, text, written FROM clubMessage JOIN account ON account.id = account
            WHERE club = {club.id} ORDER BY clubMessage.id
            """,
            r => new ClubMessageRow
            {
                n64Index = r.Long(),
                userKey = r.Int(),
                userName = r.Text(),
                message = r.Text(),
                nWritrSec = (int)(now - r.Long()),
            }
        );
}
