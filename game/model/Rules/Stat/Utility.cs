using Type = UnitS.Stat.Type;

namespace Manage.Stat;

/// <summary>How stats are named, coloured and measured.</summary>
public static class Utility
{
    /// <summary>Name and icon of each stat, in the order of the stats.</summary>
    static readonly (int name, string icon)[] looks =
    [
        (1000006, "skill_p_01_cmd"),
        (1000007, "skill_p_02_stf"),
        (1000008, "skill_p_03_brk"),
        (1000010, "skill_p_04_cfd"),
        (1000009, "skill_p_05_stm"),
        (1000013, "skill_p_06_rcv"),
        (1000001, "skill_b_01_cnt"),
        (1000002, "skill_b_02_pwr"),
        (1000005, "skill_b_03_eye"),
        (1000014, "skill_b_04_run"),
        (1000004, "skill_b_05_fld"),
        (1000015, "skill_b_06_thr"),
    ];

    static (int name, string icon) Look(PlayerStat stat) => stat is >= 0 and < PlayerStat.Max ? looks[(int)stat] : (0, "");

    static float minStat => GameGlobal.minStatusLimit;
    static float maxStat => GameGlobal.maxStatusLimit;

    static PlayerStat ConvertToPlayerStat(Type type) => type is > Type.None and <= Type.D_Throw ? (PlayerStat)(type - 1) : PlayerStat.Max;

    public static string GetStatName(PlayerStat stat) => Manage.Utility.GetString(Look(stat).name);

    public static string GetStatName(Type type) => GetStatName(ConvertToPlayerStat(type));

    public static string GetStatIcon(PlayerStat stat) => Look(stat).icon;

    public static string GetStatIcon(Type type) => GetStatIcon(ConvertToPlayerStat(type));

    public static int GetStatValue(Type type, PlayerBase? card) =>
        ConvertToPlayerStat(type) is < PlayerStat.Max and var stat ? card?.GetStat(stat) ?? 0 : 0;

    /// <summary>Of a line-up: like its power, without the bench.</summary>
    public static int GetStatValue(Type type, List<PlayerBase>? cards) =>
        cards == null ? 0 : Power.Utility.WhoPlays(cards).Sum(c => GetStatValue(type, c));

    public static int GetStatValue(Type type, PlayerBase? card, PlayerBase.StatFlags flags) =>
        ConvertToPlayerStat(type) is < PlayerStat.Max and var stat ? card?.GetStat(stat, flags, true) ?? 0 : 0;

    /// <summary>How full a stat's gauge is.</summary>
    public static float GetStatRate(int value) => Math.Max(value, minStat) / maxStat;

    public static Color GetStatColor(int value) => ContentsColorTBL.GetColor(ManagePlayerStatColorTBL.GetColorID(value));
}
