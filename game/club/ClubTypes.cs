namespace Club;

public enum MemberGrade { None, Master, ViceMaster, Starting, Bench, Exit, Max }

/// <summary>How users may join a club.</summary>
public enum JoinType { None = -1, Free, Admission, Impossible, Max }
