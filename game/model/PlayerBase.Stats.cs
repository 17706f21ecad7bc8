partial class PlayerBase
{
    /// <summary>The layers of a stat and what else goes into it.</summary>
    [Flags]
    public enum StatFlags
    {
        None = 0,
        TableStat = 1,
        EnchantStat = 2,
        PotentialStat = 4,
        TrainingStat = 8,
        TeamDeckStat = 16,
        BuffStat = 32,
        StaminaStat = 65536,
        AddGrowthStat = 62,
        OverallStat = 63,
        MatchPlayStat = 65599,
    }

    int[] stats => PlayerStatTBL.GetPlayerStats(cardTID);

    /// <summary>The mean of the six stats of the card's own role.</summary>
    public int overall => PlayerStatTBL.GetPlayerAvgStat(cardTID, isPitcher);
    public int GetStat(PlayerStat statType) => GetStat(statType, StatFlags.OverallStat, true);
    public int GetStat(PlayerStat statType, StatFlags flag, bool optimize) => (flag & StatFlags.TableStat) != 0 ? stats[(int)statType] : 0;

    /// <summary>How well he plays somewhere, from 0 to 100.</summary>
    public int GetCompetence(PlayerPosition position) => position is PlayerPosition.None or PlayerPosition.DH or PlayerPosition.Max
        ? 100
        : PlayerPositionTBL.GetData(cardTID)?.position.ElementAtOrDefault((int)position) ?? 0;

    public PlayerPitchStat? GetPitch(PitchType pitchType) => PlayerBallStatTBL.GetData(cardTID)?.ballStat[(int)pitchType];
}
