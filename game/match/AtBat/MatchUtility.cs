namespace Match;

/// <summary>What the rules of a match share: stat scaling, dice, hands, positions and bases.</summary>
public abstract partial class MatchUtility : IUtility
{
    public static float Ratio(float min, float max, float value, bool unclamped = false) =>
        unclamped ? (value - min) / (max - min) : Tarq.Mechanism.Utility.Ratio(min, max, value);

    /// <summary>Where a stat stands between the lowest and the highest.</summary>
    public static float Ratio_Stat(float value) => Ratio(GameGlobal.minStatusLimit, GameGlobal.maxStatusLimit, value);

    public static float LerpByStat(float min, float max, float stat) => min + (max - min) * Ratio_Stat(stat);

    /// <summary>A chance in percent. 0 draws nothing.</summary>
    public static bool CheckRandomPer100(float fValue) => Tarq.Mechanism.Utility.CheckRandomPer100(fValue);

    /// <summary>What the gap between a pitcher's stat and a batter's is worth.</summary>
    public static float CorrectionStatVS(float p_stat, float b_stat)
    {
        // The column named Max is the lower bound.
        float lowest = CorrectionStatValueTBL.GetData(CorrectionStatValueData.Stat_Variation_Max);
        float highest = CorrectionStatValueTBL.GetData(CorrectionStatValueData.Stat_Variation_Min);
        float gap = Math.Clamp(p_stat - b_stat, lowest, highest);
        return CorrectionStatVSTBL.GetData((int)MathF.Round(gap - lowest)) * 0.01f;
    }

    public static bool IsFastBall(Player? pitcher, int pitchTID) =>
        pitcher?.playerAttribute.GetPitchTypeByID(pitchTID) is PitchType.Pitch01 or PitchType.Pitch02;

    /// <summary>A switch hitter counts as right-handed.</summary>
    public static bool IsLeftHand(bool bThrow, PlayerHand hand) =>
        bThrow ? hand is PlayerHand.LTRH or PlayerHand.LTLH or PlayerHand.LTBH : hand is PlayerHand.RTLH or PlayerHand.LTLH;

    public static E_PLAYER_POSITION ConvertPositionType(PlayerPosition position) =>
        position switch
        {
            >= PlayerPosition.C and <= PlayerPosition.RF => (E_PLAYER_POSITION)position,
            PlayerPosition.SP or PlayerPosition.RP or PlayerPosition.CP => E_PLAYER_POSITION.ePP_P,
            _ => E_PLAYER_POSITION.ePP_NONE,
        };

    public static bool IsHomeDugOut1B(int stadiumTID) => (StadiumTBL.GetData(stadiumTID)?.info.home ?? 0) == 0;

    public static Vector3 GetBasePos(BaseType baseType) =>
        baseType <= BaseType.Base_3 ? Tarq.Mechanism.Utility.GetBasePos((Tarq.Mechanism.MBaseType)baseType) : Vector3.Zero;

    /// <summary>The yaw from one base to another, in degrees.</summary>
    static float GetBaseAngle(BaseType src, BaseType dst)
    {
        var way = GetBasePos(dst) - GetBasePos(src);
        return float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
    }

    // Nothing in the game uses these.
    public static bool IsLeftPitch(PlayerPitcherHand hand) =>
        hand is PlayerPitcherHand.L_Over or PlayerPitcherHand.L_Side or PlayerPitcherHand.L_Under;

    /// <summary>A runner is in scoring position.</summary>
    public static bool IsCrisis() =>
        Instance.GetPlayer(E_PLAYER_POSITION.ePP_RUNNER_2B) != null || Instance.GetPlayer(E_PLAYER_POSITION.ePP_RUNNER_3B) != null;

    /// <summary>A point on the ground, some degrees to the left of the line between two bases.</summary>
    public static Vector3 GetBaseMidPosition(BaseType src, BaseType dst, float fAngle, float fDist)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(GetBaseAngle(src, dst) - fAngle));
        return GetBasePos(src) + new Vector3(sin, 0, cos) * fDist;
    }

    /// <summary>Moves a point towards another one, keeping its height.</summary>
    public static Vector3 SetVectorDist(Vector3 from, Vector3 to, float fDist)
    {
        var way = (to - from) with { Y = 0 };
        return way == Vector3.Zero ? from : from + Vector3.Normalize(way) * fDist;
    }

    public static float GetRandomLeadBackDelayTime() => 0;
}
