/*
 * Gathers the ratings of batter, pitcher and defence into small typed tables that the odds methods
 * read. Each SimStat enum is the index of its table and its Max the table's size, so new members
 * belong before Max, and the values have to run from 0 without gaps. Execute has the three tables
 * filled afresh for each plate appearance from the players' current ratings.
 */
using System.Runtime.CompilerServices;
using static PlayerPosition;

namespace Match;

/// <summary>The ratings that a plate appearance weighs against each other.</summary>
partial class MatchSimulator
{
    public enum SimStat_B
    {
        contact,
        power,
        battingEye,
        steal,
        speed,
        Max,
    }

    public enum SimStat_P
    {
        pitchControl,
        pitchPower,
        pitchMove,
        mental,
        pitchSpeed,
        Max,
    }

    public enum SimStat_D
    {
        inF_defense,
        outF_defense,
        inF_throw,
        outF_throw,
        Max,
    }

    public abstract class SimulatorStat<T>(T count)
        where T : struct, Enum
    {
        readonly float[] stats = new float[Index(count)];

        /// <summary>
        /// Reads the enum's bits as an int without boxing; it throws for an enum whose underlying
        /// type is not four bytes wide.
        /// </summary>
        static int Index(T stat) => Unsafe.BitCast<T, int>(stat);

        public float this[T stat]
        {
            get => stats[Index(stat)];
            init => stats[Index(stat)] = value;
        }

        /// <summary>
        /// The callers' weights for one side add up to 1, so a mix stays on the scale of a single
        /// rating: 80 * 0.6 + 60 * 0.3 + 50 * 0.1 = 71.
        /// </summary>
        public float CalcStat(T stat, float weight) => this[stat] * weight;
    }

    sealed class SimulatorStat_B() : SimulatorStat<SimStat_B>(SimStat_B.Max);

    sealed class SimulatorStat_P() : SimulatorStat<SimStat_P>(SimStat_P.Max)
    {
        public int pitchTID { get; init; }
    }

    sealed class SimulatorStat_D() : SimulatorStat<SimStat_D>(SimStat_D.Max);

    static float GetStat(Player? player, PlayerStat type) => player?.playerAttribute.GetStat(type) ?? GameGlobal.minStatusLimit;

    /// <summary>
    /// No runner counts as 0 here, whereas GetStat answers with the lowest rating for a missing
    /// player.
    /// </summary>
    static float Speed(Player? runner) => runner?.playerBase.GetRunSpeed() ?? 0;

    static float Average(Team team, PlayerStat statType, ReadOnlySpan<PlayerPosition> positions)
    {
        float sum = 0;
        foreach (var position in positions)
            sum += GetStat(team.GetDefender(position), statType);
        // Divides by the positions asked for, so a missing fielder pulls the average down with the
        // lowest rating.
        return sum / positions.Length;
    }

    float GetDefenderStatAverage(PlayerStat statType, params ReadOnlySpan<PlayerPosition> role) => Average(defenseTeam, statType, role);

    /// <summary>
    /// steal stays 0 in this table; TrySteal takes that rating from the player himself.
    /// </summary>
    static SimulatorStat_B GetBatterStat(Player batter) =>
        new()
        {
            [SimStat_B.contact] = GetStat(batter, PlayerStat.B_Contact),
            [SimStat_B.power] = GetStat(batter, PlayerStat.B_Power),
            [SimStat_B.battingEye] = GetStat(batter, PlayerStat.B_BattingEye),
            [SimStat_B.speed] = Speed(batter),
        };

    static SimulatorStat_P GetPitcherStat(Player pitcher)
    {
        var attribute = pitcher.playerAttribute;
        // Drawn once, so movement and velocity belong to the same pitch.
        int pitchTID = attribute.GetRandomPitchTID();
        return new()
        {
            pitchTID = pitchTID,
            [SimStat_P.pitchControl] = attribute.GetStat(PlayerStat.P_Control),
            [SimStat_P.pitchPower] = attribute.GetStat(PlayerStat.P_BallPower),
            [SimStat_P.pitchMove] = attribute.GetPitchStat(pitchTID, PitchStatType.Movement),
            [SimStat_P.mental] = attribute.GetStat(PlayerStat.P_Mental),
            [SimStat_P.pitchSpeed] = attribute.GetPitchStat(pitchTID, PitchStatType.Velocity_Avg),
        };
    }

    SimulatorStat_D GetDefenderStat() =>
        new()
        {
            [SimStat_D.inF_defense] = GetDefenderStatAverage(PlayerStat.D_Defense, C, FB, SB, SS, TB),
            [SimStat_D.outF_defense] = GetDefenderStatAverage(PlayerStat.D_Defense, LF, CF, RF),
            [SimStat_D.inF_throw] = GetDefenderStatAverage(PlayerStat.D_Throw, SS, SB, TB),
            [SimStat_D.outF_throw] = GetDefenderStatAverage(PlayerStat.D_Throw, LF, CF, RF),
        };
}
