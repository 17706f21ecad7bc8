/*
 * Tells the attendance popup whether a reward or a purchase was answered.
 */
namespace Attendance;

public enum RefreshID
{
    ATTEND_REWARD,
    ATTEND_PURCHASE,
    MAX,
}
