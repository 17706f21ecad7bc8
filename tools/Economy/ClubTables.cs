using Club;

namespace Tools;

/// <summary>Costs, limits, rights and levels of clubs.</summary>
sealed class ClubTables : Topic
{
    const int hourMinutes = 60,
        dayMinutes = 24 * hourMinutes;

    /// <summary>The names are texts that every screen with clubs shares.</summary>
    static readonly (MemberGrade grade, int most, string icon, int name, Authority[] rights)[] grades =
    [
        (MemberGrade.Master, 1, "club_master", 6000110, Enum.GetValues<Authority>()),
        (
            MemberGrade.ViceMaster,
            2,
            "club_vice",
            6000107,
            [Authority.Join_Condition, Authority.Join_Admission, Authority.Forced_Exit, Authority.Edit_Notice, Authority.Edit_Introduce]
        ),
        (MemberGrade.Starting, 9, "club_starting", 6000108, [Authority.Join_Admission]),
        (MemberGrade.Bench, 30, "club_bench", 6000109, []),
        (MemberGrade.Exit, 0, "", 6000111, []),
    ];

    public override void Write(Output output)
    {
        // Weighted length: a Hangul syllable counts two.
        output
            .Table("ClubDefine", 15)
            .Row(
                Economy.Round(Economy.cashADay * 5),
                dayMinutes,
                7 * dayMinutes,
                30,
                dayMinutes,
                Economy.Round(Economy.cashADay * 3),
                5,
                2,
                0,
                1,
                1,
                16,
                60,
                80,
                120
            );

        var authority = output.Table("ClubAuthority", 13);
        foreach (var (grade, most, icon, name, rights) in grades)
            authority.Row(
                (int)grade,
                name,
                icon,
                most,
                Enumerable.Range(0, (int)Authority.Max).Select(right => rights.Contains((Authority)right))
            );

        // A member brings some ten points a day; thirty of them pass the last level in half a year.
        var levels = output.Table("ClubLevelUp", 3);
        for (int level = 1, exp = 0; level <= 20; level++)
            levels.Row(level, exp += 250 * level, 20 + level / 2);

        var powers = output.Table("ClubTeamPowerGrade", 4);
        var letters = new[] { "D", "C", "B", "A", "S" };
        // The same means of a stat as for a single team, over all 26.
        int[] from = [0, .. new[] { 66, 72, 78, 86 }.Select(mean => mean * 6 * (Lineups.batters + Lineups.pitchers))];
        for (int i = 0; i < letters.Length; i++)
            powers.Row(
                from[i],
                i + 1 < from.Length ? from[i + 1] - 1 : 99_999,
                i + 1,
                output.Name(EconomyText.clubPower + i, Languages.Same(letters[i]))
            );

        var emblems = output.Table("ClubEmblemDesign", 2);
        for (int i = 1; i <= emblemCount; i++)
            emblems.Row(i, $"club_{i:00}");
    }

    public const int emblemCount = 24;
}
