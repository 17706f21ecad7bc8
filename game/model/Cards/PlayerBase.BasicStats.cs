partial class PlayerBase
{
    partial class Stats
    {
        /// <summary>The twelve stats as last read. Six are worked out together, and again only when something they hang on has changed.</summary>
        public sealed class BasicStats
        {
            public sealed class Group(bool isPitcher)
            {
                public readonly bool isPitcher = isPitcher;
                public bool isUpdate { get; private set; } = true;
                public StatFlags adjustFlag { get; private set; }
                public int adjustPenalty { get; private set; }
                public int adjustCondition { get; private set; }
                public float adjustStamina { get; private set; } = 1;
                public int overall { get; private set; }
                public int power { get; private set; }

                public void OnRefresh() => isUpdate = true;

                public void Reset()
                {
                    isUpdate = true;
                    (adjustFlag, adjustPenalty, adjustCondition, adjustStamina) = (StatFlags.None, 0, 0, 1);
                    overall = power = 0;
                }

                public void Calculate(int[] results, Stats stats, StatFlags flag, int penalty, int condition, float staminaRate)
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
                    power = 0;
                    int first = isPitcher ? 0 : groupSize;
                    for (int i = first; i < first + groupSize; i++)
                        power += results[i] = stats.GetStat((PlayerStat)i, flag, Rate(penalty), condition, staminaRate);
                    overall = Utility.LimitStat(power / groupSize);
                }
            }

            const int groupSize = 6;

            public readonly int[] stats = new int[(int)PlayerStat.Max];
            public readonly Group pitcher = new(true),
                batter = new(false);

            public void Reset()
            {
                Array.Clear(stats);
                pitcher.Reset();
                batter.Reset();
            }

            public void OnRefresh(PlayerStat type)
            {
                if (Utility.IsPitcherStat(type) || type == PlayerStat.Max)
                    pitcher.OnRefresh();
                if (Utility.IsBatterStat(type) || type == PlayerStat.Max)
                    batter.OnRefresh();
            }

            public Group Calculate(bool isPitcher, Stats card, StatFlags flag, int penalty, int condition, float staminaRate)
            {
                var group = isPitcher ? pitcher : batter;
                group.Calculate(stats, card, flag, penalty, condition, staminaRate);
                return group;
            }

            public int GetStat(PlayerStat type, Stats card, StatFlags flag, int penalty, int condition, float staminaRate)
            {
                if (type is < 0 or >= PlayerStat.Max)
                {
                    Log.Break("[STAT] Get Type({0}) range error!!!", type);
                    return 0;
                }
                Calculate(Utility.IsPitcherStat(type), card, flag, penalty, condition, staminaRate);
                return stats[(int)type];
            }
        }
    }
}
