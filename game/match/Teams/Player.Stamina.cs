using static DefaultPitcherData;

namespace Match;

/// <summary>What pitching costs, and what comes back between innings.</summary>
partial class Player
{
    public int pitchCount { get; set; }
    public float stamina => playerBase.stamina.value;
    public float staminaRate => playerBase.stamina.rate;
    public int staminaScale => playerBase.stamina.scale;

    static float Rule(DefaultPitcherData type) => DefaultPitcherTBL.GetData(type);

    public void IncPitchCount(int count, int pitchTID = 0)
    {
        if (count == 0)
            return;
        pitchCount += count;
        pitcherRec?.SetPitchCount(pitchCount);
    }

    /// <summary>The cost of some pitches, by the current release and his role in the staff.</summary>
    public void CalcStamina(int incPitchCount)
    {
        if (incPitchCount != 0)
            playerBase.AddStaminaValue(-PitchCost(playerBase, pitcherPos, gameMgr.gameInfo.pitchRelease) * incPitchCount);
    }

    /// <summary>What one pitch takes from a card's stamina. The relay reckons by it, too.</summary>
    public static float PitchCost(PlayerBase card, PlayerPosition role, PitchRelease release)
    {
        float cost = role switch
        {
            PlayerPosition.SP => Rule(PITCH_DECREASE_STAMINA_SP),
            PlayerPosition.RP => Rule(PITCH_DECREASE_STAMINA_RP),
            PlayerPosition.CP => Rule(PITCH_DECREASE_STAMINA_CP),
            _ => 0,
        };
        if (release is >= PitchRelease.Missing and < PitchRelease.Max)
        {
            // The table has a pair for each grade.
            var min = DecreaseStamina_Missing_Min + 2 * (int)release;
            cost += MatchUtility.LerpByStat(Rule(min), Rule(min + 1), card.GetStat(PlayerStat.P_Stamina));
        }
        return cost;
    }

    public void CalcStamina_TurnResult(DecreaseStaminaType type)
    {
        float cost = type is >= 0 and < DecreaseStaminaType.Max ? Rule(Throw_Decrease_Con + (int)type) : 0;
        if (cost > 0)
            playerBase.AddStaminaValue(-cost);
    }

    /// <summary>He rests while his side bats: the more batters came up, the longer.</summary>
    public void RecoveryStamina()
    {
        var info = gameMgr.gameInfo;
        if (info.inning < 2)
            return;
        var previousHalf =
            info.inningType == InningType.Top
                ? gameMgr.gameSituation.GetListByInning(info.inning - 1, InningType.Bottom)
                : gameMgr.gameSituation.GetListByInning(info.inning, InningType.Top);
        int batters = previousHalf.Count(static entry => entry.isPlateAppearance);
        int outs = pitcherRec?[PitcherRecord.Type.Outs] ?? 0;
        float recovery = Rule(RECOVERY_INN_LIMIT);
        if (outs > 0)
        {
            float stat = playerAttribute.GetStat(PlayerStat.P_Recovery);
            float rate = MatchUtility.LerpByStat(Rule(RECOVERY_INN_PROTAGE_MAX), Rule(RECOVERY_INN_PROTAGE_MIN), stat);
            float rest = Rule(RECOVERY_INN_VARIABLE_DECREASE_CON) * batters * pitchCount / outs / Rule(RECOVERY_INN_VARIABLE_BASIC);
            recovery = Math.Min(rate * (Rule(RECOVERY_INN_BASIC) + rest), recovery);
        }
        playerBase.AddStaminaValue(recovery);
    }
}
