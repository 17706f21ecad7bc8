namespace Club;

/// <summary>How users may join a club.</summary>
public enum JoinType
{
    None = -1,
    Free,
    Admission,
    Impossible,
    Max,
}

/// <summary>What clubs are ranked by: ranked games, league play, and how much their members play.</summary>
public enum RankType
{
    None,
    Action,
    Simulation,
    Activity,
    Max,
}

public enum MemberSortType
{
    None,
    AccountName,
    AccountLevel,
    OVR,
    ActionRanking,
    SimulationRanking,
    LastOnlineTime,
    MemberGrade,
    Max,
}

/// <summary>What was changed in the form of a club's settings.</summary>
public enum ClubUseCostType
{
    Create,
    Change_Name,
    Change_Emblem,
    Change_JoinType,
    Change_FavoriteTeam,
    Change_Introduce,
    Max,
}

public enum ListType
{
    /// <summary>Clubs to join.</summary>
    NORMAL,

    /// <summary>Clubs that the user has applied to.</summary>
    DEMAND,
}

public enum ChatListType
{
    Large,
    Small,
}

/// <summary>The results with which the servers refuse a club request, beside the common ones.</summary>
public enum ClubResult : byte
{
    NotMember = 2,
    AlreadyMember,
    NoRight,
    NotFound,
    NameTaken,
    BadText,
    BadLength,
    ClubFull,
    Closed,
    AlreadyApplied,
    TooManyApplications,
    TooManyApplicants,
    Expelled,
    GradeFull,

    /// <summary>The member or the application is no longer there.</summary>
    Gone,
}
