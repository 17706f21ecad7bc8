/*
 * Turns the club rows of a message into objects of the club model. Fields hands the members by
 * reference to a Wire, and the order of these calls is the layout of the message. The abstract
 * bases hold the members and the stretches of layout that their rows share. Except for
 * ClubRankRow, a filled row is then copied into the model by ToInfo, ApplyTo, ToMember or
 * ToMessage, and a member that the row does not send arrives there with its initial value.
 */
using Club;

namespace Net;

/// <summary>What messages say of a club. Each row sends only what its <see cref="Fields"/> names; the rest stays empty.</summary>
public abstract class ClubRow : IFields
{
    public int nClubUID;
    byte btClubDivision;
    public string clubName = "",
        MasterName = "",
        clubIntro = "";
    public int nFavoriteTeamID,
        nEmblemID,
        nExp,
        nClubPower,
        nMemberCount,
        nMaxMemberCount;
    public JoinType btJoinType;

    public abstract void Fields(Wire w);

    /// <summary>
    /// Every club row starts with these three, so each layout calls this first. It returns the Wire
    /// so that the row can chain the rest.
    /// </summary>
    protected Wire Name(Wire w) => w.Int(ref nClubUID).Byte(ref btClubDivision).Text(ref clubName);

    /// <summary>
    /// Overwrites an Info but leaves its master, join type and member counts alone; an OwnClubRow
    /// brings none of them. The intro is set in any case, even from a RequestedClubRow, which does
    /// not receive one.
    /// </summary>
    public void ApplyTo(Info info)
    {
        (info.clubUID, info.clubDIV, info.clubName) = (nClubUID, btClubDivision, clubName);
        (info.favoriteTeamTID, info.emblemTID) = (nFavoriteTeamID, nEmblemID);
        (info.exp, info.clubPower) = (nExp, nClubPower);
        info.community.SetIntroduce(clubIntro);
    }

    /// <summary>The club as an entry of a list.</summary>
    public Info ToInfo()
    {
        var info = new Info
        {
            master = new() { userName = MasterName },
            joinType = btJoinType,
        };
        ApplyTo(info);
        info.members.SetMemberCount(nMemberCount);
        info.members.SetMemberMaxCount(nMaxMemberCount);
        return info;
    }
}

public sealed class ClubListRow : ClubRow
{
    public override void Fields(Wire w) =>
        Name(w)
            .Text(ref MasterName)
            .Int(ref nFavoriteTeamID)
            .Int(ref nEmblemID)
            .Int(ref nExp)
            .Int(ref nClubPower)
            .Text(ref clubIntro)
            .Byte(ref btJoinType)
            .Int(ref nMemberCount)
            .Int(ref nMaxMemberCount);
}

/// <summary>A club that the user has applied to.</summary>
public class RequestedClubRow : ClubRow
{
    /// <summary>
    /// Experience comes last but one here, yet before the club power in ClubListRow, so the two
    /// layouts cannot share one method.
    /// </summary>
    public override void Fields(Wire w) =>
        Name(w)
            .Int(ref nFavoriteTeamID)
            .Int(ref nEmblemID)
            .Int(ref nClubPower)
            .Int(ref nMemberCount)
            .Int(ref nMaxMemberCount)
            .Int(ref nExp)
            .Text(ref MasterName);
}

public sealed class ClubSearchRow : RequestedClubRow
{
    public override void Fields(Wire w)
    {
        // The extra values follow the whole base layout, so a change to the order in
        // RequestedClubRow changes this message too.
        base.Fields(w);
        w.Text(ref clubIntro).Byte(ref btJoinType);
    }
}

public sealed class OwnClubRow : ClubRow
{
    /// <summary>
    /// Notice and intro are neighbours of the same type in the message: swapping them would compile
    /// and exchange the texts. ApplyTo copies only the intro.
    /// </summary>
    public string clubNotice = "";

    public override void Fields(Wire w) =>
        Name(w).Int(ref nFavoriteTeamID).Int(ref nEmblemID).Int(ref nExp).Int(ref nClubPower).Text(ref clubNotice).Text(ref clubIntro);
}

public sealed class ClubRankRow : IFields
{
    public RankType type;
    public int rank,
        points;

    public void Fields(Wire w) => w.Byte(ref type).Int(ref rank).Int(ref points);
}

/// <summary>What members and applicants have in common.</summary>
public abstract class ClubUserRow : IFields
{
    /// <summary>
    /// The one value of btOnline that ToMember takes as online; 0, 2 or any other byte counts as
    /// offline.
    /// </summary>
    public const byte online = 1;

    public int nUserKey;
    byte btDivision;
    public string userName = "";

    /// <summary>Seconds since he was last seen.</summary>
    public int nLastLoginSec;
    public byte btOnline;
    public int nPowerPitcher,
        nPowerBatter;

    public abstract void Fields(Wire w);

    protected Wire Name(Wire w) => w.Int(ref nUserKey).Byte(ref btDivision).Text(ref userName);

    /// <summary>
    /// Separate from Name because subclasses put their own values in between: a member's grade, or
    /// an applicant's team and experience.
    /// </summary>
    protected Wire State(Wire w) => w.Int(ref nLastLoginSec).Byte(ref btOnline).Int(ref nPowerPitcher).Int(ref nPowerBatter);

    /// <summary>
    /// Overrides call this first and then add what only their row knows. The last login is passed
    /// on as elapsed seconds, not as a point in time.
    /// </summary>
    public virtual Member ToMember() =>
        new()
        {
            userKey = nUserKey,
            userDIV = btDivision,
            userName = userName,
            lastLoginTime = nLastLoginSec,
            isOnline = btOnline == online,
            powerPitcher = nPowerPitcher,
            powerBatter = nPowerBatter,
        };
}

public sealed class ClubMemberRow : ClubUserRow
{
    public MemberGrade btGrade;
    public int nClubActivePoint;

    public override void Fields(Wire w)
    {
        Name(w).Byte(ref btGrade);
        State(w).Int(ref nClubActivePoint);
    }

    public override Member ToMember()
    {
        var member = base.ToMember();
        member.grade = btGrade;
        member.activityRank = new(RankType.Activity, 0, nClubActivePoint);
        return member;
    }
}

public sealed class ClubApplicantRow : ClubUserRow
{
    public int nTeamID,
        nExp;

    public override void Fields(Wire w)
    {
        Name(w).Int(ref nTeamID).Int(ref nExp);
        State(w);
    }

    public override Member ToMember()
    {
        var member = base.ToMember();
        (member.teamTID, member.exp) = (nTeamID, nExp);
        return member;
    }
}

public sealed class ClubMessageRow : IFields
{
    public long n64Index;
    public int userKey;
    public string userName = "",
        message = "";

    /// <summary>Seconds since it was written.</summary>
    public int nWritrSec;

    public void Fields(Wire w) => w.Long(ref n64Index).Int(ref userKey).Text(ref userName).Text(ref message).Int(ref nWritrSec);

    /// <summary>
    /// As with a member's last login, writeTime receives an age in seconds.
    /// </summary>
    public Club.Message ToMessage() =>
        new()
        {
            index = n64Index,
            userKey = userKey,
            userName = userName,
            message = message,
            writeTime = nWritrSec,
        };
}
