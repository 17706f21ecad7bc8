/*
 * Holds the data of one club, the form of its settings, and a place in a ranking. An Info is
 * filled from outside through its public fields, SetRank, and the Members and Community it owns,
 * which live as long as it does and are emptied rather than replaced. The level is worked out from
 * exp on each read, so only exp needs to be kept up to date.
 */
namespace Club;

/// <summary>A club: the user's own with all that is in it, or the summary of one in a list.</summary>
public sealed class Info(int capacity = 8)
{
    public int clubUID;
    public byte clubDIV;
    public string clubName = "";
    public int favoriteTeamTID,
        emblemTID,
        exp,
        clubPower;
    public Rank? actionRank,
        simulRank,
        activityRank;

    /// <summary>In a list the master has only his name.</summary>
    public Member? master,
        viceMaster;
    public readonly Members members = new(capacity),
        requestList = new(capacity);
    public readonly Community community = new();
    public JoinType joinType;

    public int level => GetLevel();

    /// <summary>
    /// Below 1 exp the table isn't asked and the level is 1, so a club shows level 1 right after
    /// Reset.
    /// </summary>
    int GetLevel() => exp < 1 ? 1 : ClubLevelUpTBL.GetLevel(exp);

    /// <summary>
    /// Empties the lists in place, so whoever holds members, requestList or community sees the
    /// cleared state too.
    /// </summary>
    public void Reset()
    {
        clubUID = clubDIV = 0;
        favoriteTeamTID = emblemTID = exp = clubPower = 0;
        clubName = "";
        actionRank = simulRank = activityRank = null;
        master = viceMaster = null;
        joinType = JoinType.Free;
        members.Clear();
        requestList.Clear();
        community.Reset();
    }

    public void SetJoinType(JoinType joinType) => this.joinType = joinType;

    /// <summary>
    /// Replaces the whole Rank of that type; None, Max or an undefined type changes nothing.
    /// </summary>
    public void SetRank(RankType rankType, int rank, int rankPoint)
    {
        var value = new Rank(rankType, rank, rankPoint);
        if (rankType == RankType.Action)
            actionRank = value;
        else if (rankType == RankType.Simulation)
            simulRank = value;
        else if (rankType == RankType.Activity)
            activityRank = value;
    }

    public override string ToString() => $"Club.Info({clubUID}/{clubDIV}/{clubName}/{joinType})";
}

public sealed record Rank(RankType rankType, int rank, int rankPoint)
{
    public override string ToString() => $"Rank({rankType}/{rank}/{rankPoint})";
}

/// <summary>The settings of a club, as its forms show and change them.</summary>
public sealed class ClubChangeInfo
{
    public string? name,
        notice,
        introduce;
    public int emblemTID,
        favoriteTeamTID;
    public JoinType joinType;

    public void SetChangeInfo(string? name, int emblemTID, int favoriteTeamTID, string? notice, string? introduce, JoinType joinType)
    {
        (this.name, this.notice, this.introduce) = (name, notice, introduce);
        (this.emblemTID, this.favoriteTeamTID, this.joinType) = (emblemTID, favoriteTeamTID, joinType);
    }

    public override string ToString() => $"Change Info({name}/{emblemTID}/{favoriteTeamTID}/{notice}/{introduce}/{joinType})";
}
