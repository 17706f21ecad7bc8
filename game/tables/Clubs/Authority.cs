namespace Club;

/// <summary>The rights that a member's grade may hold.</summary>
public enum Authority
{
    None = -1,
    Join_Condition,
    Join_Admission,
    Forced_Exit,
    Edit_Notice,
    Edit_Introduce,
    Edit_MemberGrade,
    Edit_ClubName,
    Edit_Emblem,
    Edit_Buff,
    Max,
}
