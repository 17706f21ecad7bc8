/*
 * Adds up card stats into power and finds the names, icons and grades that go with it. A Type
 * below B_All is a single stat with the same number as in PlayerStat and is cast directly; B_All
 * and P_All are sums of six stats, and All picks one of these by the card's role. Team power is
 * the All value summed over the line-up, so it goes through GetPlayerStatPower to the private Sum.
 */
using Type = UnitS.TotalPower.Type;

namespace Manage.Power;

/// <summary>Power: the sum of the current stats of a card's role, and of all 26 for a team.</summary>
public static class Utility
{
    const int strengthText = 1000011,
        totalStrengthText = 1000012,
        teamStrengthText = 4000008,
        battingStrengthText = 4000009,
        pitchingStrengthText = 4000010;

    /// <summary>
    /// From B_All up to All the name is the general word for strength, short or long;
    /// GetTotalStatName tells batting, pitching and team apart.
    /// </summary>
    public static string GetStatName(Type type, bool isShort) =>
        type < Type.B_All
            ? Stat.Utility.GetStatName((PlayerStat)type)
            : Manage.Utility.GetString(
                type > Type.All ? 0
                : isShort ? strengthText
                : totalStrengthText
            );

    public static string GetTotalStatName(Type type) =>
        Manage.Utility.GetString(
            type switch
            {
                Type.B_All => battingStrengthText,
                Type.P_All => pitchingStrengthText,
                Type.All => teamStrengthText,
                _ => 0,
            }
        );

    public static string GetStatIconName(Type type) =>
        type switch
        {
            < Type.B_All => Stat.Utility.GetStatIcon((PlayerStat)type),
            Type.B_All => "skill_b_00_all",
            Type.P_All => "skill_p_00_all",
            _ => "",
        };

    /// <summary>
    /// The cast holds only while both enums number the single stats alike. An empty place counts 0,
    /// so line-ups with gaps can be summed.
    /// </summary>
    public static int GetPlayerStatPower(Type type, PlayerBase? card) =>
        card == null
            ? 0
            : type switch
            {
                < Type.B_All => card.GetStat((PlayerStat)type),
                Type.B_All => GetBatterStatPower(card),
                Type.P_All => GetPitcherStatPower(card),
                Type.All => card.isPitcher ? GetPitcherStatPower(card) : GetBatterStatPower(card),
                _ => 0,
            };

    public static int GetStatPower(Type type, IEnumerable<PlayerBase>? cards) => cards?.Sum(c => GetPlayerStatPower(type, c)) ?? 0;

    public static int GetBatterStatPower(PlayerBase? card) => Sum(card, PlayerStat.B_Contact);

    public static int GetPitcherStatPower(PlayerBase? card) => Sum(card, PlayerStat.P_Control);

    // Over a list of twelve values: what team decks add up to.
    public static int GetBatterStatPower(IReadOnlyList<int>? stats) => stats?.Skip((int)PlayerStat.B_Contact).Take(6).Sum() ?? 0;

    /// <summary>
    /// Takes the first six without skipping, so the pitchers' stats must stand at the front of the
    /// list. A shorter list gives the sum of what is there.
    /// </summary>
    public static int GetPitcherStatPower(IReadOnlyList<int>? stats) => stats?.Take(6).Sum() ?? 0;

    /// <summary>Everybody counts with the stats of his own role.</summary>
    public static int GetTeamPower(IEnumerable<PlayerBase?> lineup) => lineup.Sum(static c => GetPlayerStatPower(Type.All, c));

    public static int GetMyTeamPower() => GetTeamPower(UserInfo.Inst.team.roster.GetLineupPlayers());

    /// <summary>
    /// Walks six neighbouring values of PlayerStat from the first, so each role's stats must stay
    /// together in that enum; one inserted among them would change every power.
    /// </summary>
    static int Sum(PlayerBase? card, PlayerStat first)
    {
        int sum = 0;
        for (int i = 0; i < 6; i++)
            sum += card?.GetStat(first + i) ?? 0;
        return sum;
    }

    /// <summary>
    /// Single stats have no grade of their own and get Max.
    /// </summary>
    public static PowerGradeType GetGradeType(Type type) =>
        type switch
        {
            Type.B_All => PowerGradeType.Batter,
            Type.P_All => PowerGradeType.Pitcher,
            Type.All => PowerGradeType.All,
            _ => PowerGradeType.Max,
        };

    /// <summary>
    /// The row is found by kind and power; without one the text id is 0.
    /// </summary>
    public static int GetGradeStringID(PowerGradeType type, int power) => ManageTeamPowerTBL.GetData(type, power)?.gradeStringID ?? 0;

    /// <summary>How full a power gauge is.</summary>
    public static float GetPowerGradeRate(PowerGradeType type, int power) =>
        ManageTeamPowerTBL.GetData(type, power) is { } row ? power / (float)row.gradeMaxValue : 0;
}
