/*
 * Gives a stat's name, icon, value and colour. Callers name the stat either by PlayerStat, which
 * counts from 0, or by the display unit's Type, which counts from 1 after None.
 * ConvertToPlayerStat turns the second into the first and makes PlayerStat.Max of whatever is no
 * stat. Look and GetStatValue treat Max as no stat and answer with an empty look or 0.
 */
using Type = UnitS.Stat.Type;

namespace Manage.Stat;

/// <summary>How stats are named, coloured and measured.</summary>
public static class Utility
{
    const int contactText = 1000001,
        powerText = 1000002,
        fieldingText = 1000004,
        eyeText = 1000005,
        controlText = 1000006,
        stuffText = 1000007,
        movementText = 1000008,
        staminaText = 1000009,
        poiseText = 1000010,
        recoveryText = 1000013,
        stealingText = 1000014,
        armText = 1000015,
        shortMovementText = 103000011,
        shortStaminaText = 103000012,
        shortRecoveryText = 103000013;

    /// <summary>Name and icon of each stat, in the order of the stats.</summary>
    static readonly (int name, string icon)[] looks =
    [
        (controlText, "skill_p_01_cmd"),
        (stuffText, "skill_p_02_stf"),
        (movementText, "skill_p_03_brk"),
        (poiseText, "skill_p_04_cfd"),
        (staminaText, "skill_p_05_stm"),
        (recoveryText, "skill_p_06_rcv"),
        (contactText, "skill_b_01_cnt"),
        (powerText, "skill_b_02_pwr"),
        (eyeText, "skill_b_03_eye"),
        (stealingText, "skill_b_04_run"),
        (fieldingText, "skill_b_05_fld"),
        (armText, "skill_b_06_thr"),
    ];

    /// <summary>
    /// The stat is the index into looks, so a stat added before Max needs its row at the same
    /// position there; otherwise the names shift or the index runs past the end.
    /// </summary>
    static (int name, string icon) Look(PlayerStat stat) => stat is >= 0 and < PlayerStat.Max ? looks[(int)stat] : (0, "");

    /// <summary>
    /// The limits are read from GameGlobal at each use. GetStatRate lifts a lower value to minStat,
    /// so a gauge does not fall below minStat / maxStat.
    /// </summary>
    static float minStat => GameGlobal.minStatusLimit;
    static float maxStat => GameGlobal.maxStatusLimit;

    /// <summary>
    /// P_Control is 1 and becomes 0, D_Throw is 12 and becomes 11. This holds only while both enums
    /// list the stats in the same order.
    /// </summary>
    static PlayerStat ConvertToPlayerStat(Type type) => type is > Type.None and <= Type.D_Throw ? (PlayerStat)(type - 1) : PlayerStat.Max;

    public static string GetStatName(PlayerStat stat) => Manage.Utility.GetString(Look(stat).name);

    public static string GetStatName(Type type) => GetStatName(ConvertToPlayerStat(type));

    /// <summary>For narrow columns, where some languages abbreviate.</summary>
    public static string GetShortStatName(Type type) =>
        type switch
        {
            Type.P_Movement => Manage.Utility.GetString(shortMovementText),
            Type.P_Stamina => Manage.Utility.GetString(shortStaminaText),
            Type.P_Recovery => Manage.Utility.GetString(shortRecoveryText),
            _ => GetStatName(type),
        };

    public static string GetStatIcon(PlayerStat stat) => Look(stat).icon;

    public static string GetStatIcon(Type type) => GetStatIcon(ConvertToPlayerStat(type));

    /// <summary>
    /// A type that is no stat and a null card both give 0.
    /// </summary>
    public static int GetStatValue(Type type, PlayerBase? card) =>
        ConvertToPlayerStat(type) is < PlayerStat.Max and var stat ? card?.GetStat(stat) ?? 0 : 0;

    /// <summary>
    /// Adds up the single values, so a type that is no stat gives 0 for the whole list, as does a
    /// null list.
    /// </summary>
    public static int GetStatValue(Type type, List<PlayerBase>? cards) => cards?.Sum(c => GetStatValue(type, c)) ?? 0;

    public static int GetStatValue(Type type, PlayerBase? card, PlayerBase.StatFlags flags) =>
        ConvertToPlayerStat(type) is < PlayerStat.Max and var stat ? card?.GetStat(stat, flags, true) ?? 0 : 0;

    /// <summary>How full a stat's gauge is.</summary>
    public static float GetStatRate(int value) => Math.Max(value, minStat) / maxStat;

    /// <summary>
    /// Two steps: one table turns the value into a colour id, the other turns the id into the
    /// colour.
    /// </summary>
    public static Color GetStatColor(int value) => ContentsColorTBL.GetColor(ManagePlayerStatColorTBL.GetColorID(value));
}
