using Club;

/// <summary>The user's club, and the clubs last listed. The readers of the club messages keep them current.</summary>
public sealed class ClubManager : Singleton<ClubManager>
{
    ClubManager() { }

    public Info myClub { get; private set; } = new();

    /// <summary>The latest list or search result.</summary>
    public List<Info> clubList { get; private set; } = [];

    /// <summary>The clubs that the user has applied to.</summary>
    public List<Info> demandClubList { get; private set; } = [];

    /// <summary>Whether the user may open the club's management.</summary>
    public bool isOfficer => TryGetMyClubMemberGrade(out var grade) && grade is MemberGrade.Master or MemberGrade.ViceMaster;
    public bool isMaster => TryGetMyClubMemberGrade(out var grade) && grade == MemberGrade.Master;

    public bool Initialize()
    {
        (myClub, clubList, demandClubList) = (new(), [], []);
        return true;
    }

    public void Destroy() => Reset();

    void Reset()
    {
        myClub.Reset();
        clubList.Clear();
        demandClubList.Clear();
    }

    public void SetMyClubNotice(string notice) => myClub.community.SetNotice(notice);

    /// <summary>Ids of 0 and an empty introduction mean "unchanged". The user's membership repeats what else is set here.</summary>
    public void SetMyClubSetting(JoinType joinType, int favoriteTeam, int clubEmblem, string clubIntroduce)
    {
        var membership = UserInfo.Inst.club;
        if (favoriteTeam > 0)
        {
            myClub.favoriteTeamTID = favoriteTeam;
            membership.SetFavoriteTeam(favoriteTeam);
        }
        if (clubEmblem > 0)
        {
            myClub.emblemTID = clubEmblem;
            membership.SetClubEmblem(clubEmblem);
        }
        SetMyClubJoinType(joinType);
        membership.SetJoinType((byte)joinType);
        if (clubIntroduce != "")
            myClub.community.SetIntroduce(clubIntroduce);
    }

    void SetMyClubJoinType(JoinType joinType) => myClub.SetJoinType(joinType);

    public void AddMyClubMember(Member? member) => myClub.members.Add(member);

    public void AddMyClubRequest(Member? request) => myClub.requestList.Add(request);

    public void DelMyClubRequest(int nUserKey) => myClub.requestList.Del(nUserKey);

    public void ClearMyClubRequests() => myClub.requestList.Clear();

    public void AddMyClubMessage(Message? message) => myClub.community.AddMessage(message);

    public void DelMyClubMessage(long messageIndex) => myClub.community.DelMessage(messageIndex);

    public void ClearMyClubMessages() => myClub.community.ClearMessages();

    public void AddClubToList(Info? info)
    {
        if (info != null)
            clubList.Add(info);
    }

    public void AddClubToDemandList(Info? info)
    {
        if (info != null)
            demandClubList.Add(info);
    }

    public void DelClubToDemandList(int clubUID)
    {
        if (demandClubList.Find(club => club.clubUID == clubUID) is { } info)
            demandClubList.Remove(info);
    }

    /// <summary>False until the club is loaded, and for a user who is not among its members.</summary>
    public bool TryGetMyClubMemberGrade(out MemberGrade grade)
    {
        grade = myClub.members.list.Find(static m => m.userKey == UserInfo.Inst.accountID)?.grade ?? MemberGrade.None;
        return grade != MemberGrade.None;
    }
}
