/*
 * Pairs a kind of number with the controls that show it: a single stat, a total power or a
 * statistic of a record. The Type enums are numbered differently, and other code calculates with
 * those numbers or tests their range, so their order matters.
 */
namespace UnitS;

public sealed class Stat : Setting<Stat>
{
    /// <summary>The stats of a card, each one more than its number there.</summary>
    public enum Type
    {
        /// <summary>
        /// Being 0, this is what an unset type holds. Manage.Stat.Utility subtracts 1 from the
        /// others to get a PlayerStat, so their order must match that enum.
        /// </summary>
        None,
        P_Control,
        P_BallPower,
        P_Movement,
        P_Mental,
        P_Stamina,
        P_Recovery,
        B_Contact,
        B_Power,
        B_BattingEye,
        R_Steal,
        D_Defense,
        D_Throw,
    }

    public GameObject? root;
    public Type type;
    public Image? img_Icon;
    public Text? text_Name,
        text_Value;
    public Slider? slider;
    public MaskableGraphic? color;
}

public sealed class TotalPower : Setting<TotalPower>
{
    public enum Type
    {
        /// <summary>
        /// Counts from 0, as there is no None: P_Control is 0 here but 1 in Stat.Type, so a cast
        /// between the two is off by one.
        /// </summary>
        P_Control,
        P_BallPower,
        P_Movement,
        P_Mental,
        P_Stamina,
        P_Recovery,
        B_Contact,
        B_Power,
        B_BattingEye,
        R_Steal,
        D_Defense,
        D_Throw,
        B_All,
        P_All,
        All,
        Max,
    }

    /// <summary>
    /// Set explicitly, because the default of 0 would mean P_Control.
    /// </summary>
    public Type type = Type.Max;
    public Image? img_Progress;
    public Text? grade;
    public Image? img_Icon;
    public Text? name;
    public bool shortName;
    public Text? value;
}

public sealed class Record : Setting<Record>
{
    public enum Type
    {
        None,
        /// <summary>
        /// A marker, not a statistic. A batter's statistic must stand between this and B_MaxRange,
        /// or IsBatterRecord rejects it.
        /// </summary>
        B_MinRange = 100,
        B_Game,
        B_Bat,
        B_SacrificeHit,
        B_Hit1,
        B_Hit2,
        B_Hit3,
        B_Homerun,
        B_RBI,
        B_Runs,
        B_StrikeOut,
        B_Balls,
        B_BallD,
        B_StealTry,
        B_StealSuccess,
        B_SB,
        B_AB,
        B_HIT,
        B_AVG,
        B_OBP,
        B_SLG,
        B_OPS,
        B_Error,
        B_ARuns,
        B_TB,
        B_CS,
        B_MaxRange,
        /// <summary>
        /// Starts the pitchers at a fixed 200, so a new batter's statistic does not shift their
        /// numbers.
        /// </summary>
        P_MinRange = 200,
        P_Game,
        P_Outs,
        P_Win,
        P_Lose,
        P_Save,
        P_OpponentBat,
        P_SacrificeHit,
        P_PHit,
        P_PHomerun,
        P_PRuns,
        P_PStrikeOut,
        P_Balls,
        P_BallD,
        P_QS,
        P_CG,
        P_SHO,
        P_Inning,
        P_BSD,
        P_ERA,
        P_OBA,
        P_WHIP,
        P_Hold,
        P_WinRate,
        P_Kp9,
        P_BBp9,
        P_BBpK,
        P_Error,
        /// <summary>
        /// Has no number of its own to show: its text is joined from P_Win and P_Lose, as that of
        /// P_SAVE_HOLD is from P_Save and P_Hold.
        /// </summary>
        P_WIN_LOSE,
        P_SAVE_HOLD,
        P_GS,
        P_SVO,
        P_Runs,
        P_MaxRange,
    }

    public GameObject? root;
    public Type type;
    public Text? text_Name,
        text_Value;
}
