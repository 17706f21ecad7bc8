partial class PlayerBase
{
    partial class Stats
    {
        /// <summary>The card's pitches, as last read.</summary>
        public sealed class PitchStats
        {
            public sealed class Unit(PitchType pitchType, PlayerPitchStat table)
            {
                static readonly (PitchStatType pitch, PlayerStat card)[] grown =
                [
                    (PitchStatType.Control, PlayerStat.P_Control),
                    (PitchStatType.Stuff, PlayerStat.P_BallPower),
                    (PitchStatType.Movement, PlayerStat.P_Movement),
                ];

                public readonly PitchType pitchType = pitchType;
                public readonly int pitchTID = table.pitchTID;
                public readonly PlayerPitchStat pitchStat = table.Clone();

                /// <summary>The table's own: only read.</summary>
                public readonly PlayerPitchStat orgPitchStat = table;
                public bool isUpdate { get; private set; } = true;
                public StatFlags adjustFlag { get; private set; }
                public int adjustPenalty { get; private set; }
                public int adjustCondition { get; private set; }
                public float adjustStamina { get; private set; } = 1;

                public void OnRefresh() => isUpdate = true;

                public void Reset()
                {
                    pitchStat.CopyBy(orgPitchStat);
                    isUpdate = true;
                    (adjustFlag, adjustPenalty, adjustCondition, adjustStamina) = (StatFlags.None, 0, 0, 1);
                }

                /// <summary>Growth makes a pitch better, never faster.</summary>
                public void Calculate(Stats stats, StatFlags flag, int penalty, int condition, float staminaRate)
                {
                    if ((flag & StatFlags.StaminaStat) == 0)
                        staminaRate = 1;
                    if (
                        !isUpdate
                        && flag == adjustFlag
                        && penalty == adjustPenalty
                        && condition == adjustCondition
                        && staminaRate == adjustStamina
                    )
                        return;
                    (isUpdate, adjustFlag, adjustPenalty, adjustCondition, adjustStamina) = (false, flag, penalty, condition, staminaRate);
                    float penaltyRate = Rate(penalty);
                    foreach (var (pitch, card) in grown)
                    {
                        int stat = orgPitchStat.stats[(int)pitch] + stats.GetStat(card, flag & ~StatFlags.TableStat, 0f, 0, 1);
                        if (penaltyRate > 0)
                            stat -= (int)MathF.Floor(stat * penaltyRate);
                        stat += condition;
                        if (staminaRate < 1)
                            stat = (int)MathF.Ceiling(stat * staminaRate);
                        pitchStat.stats[(int)pitch] = Utility.LimitStat(stat);
                    }
                }
            }

            public readonly List<Unit> lstPitch = [];

            public PitchStats(PlayerBallStatData? row)
            {
                if (row == null)
                    return;
                for (int i = 0; i < row.ballStat.Length; i++)
                    if (row.ballStat[i].isValid)
                        lstPitch.Add(new((PitchType)i, row.ballStat[i]));
            }

            public void Reset()
            {
                foreach (var unit in lstPitch)
                    unit.Reset();
            }

            public void OnRefresh(PlayerStat type)
            {
                if (type is not (PlayerStat.P_Control or PlayerStat.P_BallPower or PlayerStat.P_Movement or PlayerStat.Max))
                    return;
                foreach (var unit in lstPitch)
                    unit.OnRefresh();
            }

            public PlayerPitchStat? GetPitch(int pitchTID, Stats stats, StatFlags flag, int penalty, int condition, float staminaRate)
            {
                foreach (var unit in lstPitch)
                    if (unit.pitchTID == pitchTID)
                        return Read(unit, stats, flag, penalty, condition, staminaRate);
                return null;
            }

            public PlayerPitchStat? GetPitch(
                PitchType pitchType,
                Stats stats,
                StatFlags flag,
                int penalty,
                int condition,
                float staminaRate
            )
            {
                foreach (var unit in lstPitch)
                    if (unit.pitchType == pitchType)
                        return Read(unit, stats, flag, penalty, condition, staminaRate);
                return null;
            }

            static PlayerPitchStat Read(Unit unit, Stats stats, StatFlags flag, int penalty, int condition, float staminaRate)
            {
                unit.Calculate(stats, flag, penalty, condition, staminaRate);
                return unit.pitchStat;
            }
        }
    }
}
