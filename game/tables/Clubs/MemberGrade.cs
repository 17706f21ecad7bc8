/*
 * Numbers the grades of club members, from Master (1) to Exit (5), by which ClubAuthorityTBL keys
 * their rights.
 */
namespace Club;

public enum MemberGrade
{
    None,
    Master,
    ViceMaster,
    Starting,
    Bench,
    Exit,
    Max,
}
