partial class PlayerBase
{
    partial class Stats
    {
        /// <summary>The twelve stats as last read. Six are worked out together, and again only when something they depend on has changed.</summary>
        sealed class BasicStats
        {
            public sealed class Group(bool isPitcher) : Reading
            {
                readonly bool isPitcher = isPitcher;
                public int overall { get; private set; }
                public int power { get; private set; }

                public override void Reset()
                {
                    base.Reset();
                    overall = power = 0;
                }

                public void Calculate(int[] results, Stats stats, StatFlags flag, int penalty, int condition, float staminaRate)
                {
                    // This call sets adjustStamina, which is 1 when the flag leaves stamina out,
                    // so the loop uses it and not the staminaRate argument.
                    if (!Adjust(flag, penalty, condition, staminaRate))
                        return;
                    power = 0;
                    // Both groups write into one array: pitchers own 0 to 5, batters 6 to 11. The
                    // order of PlayerStat must keep to this split.
                    int first = isPitcher ? 0 : groupSize;
                    for (int i = first; i < first + groupSize; i++)
                        power += results[i] = stats.Compute((PlayerStat)i, flag, Rate(penalty), condition, adjustStamina);
                    // Whole-number division drops the rest: stats that sum to 435 give 72, while
                    // power keeps 435.
                    overall = Utility.LimitStat(power / groupSize);
                }
            }

            const int groupSize = 6;

            readonly int[] stats = new int[(int)PlayerStat.Max];
            readonly Group pitcher = new(true),
                batter = new(false);

            public void Reset()
            {
                // The zeros stand only until the next reading, since both groups are marked as
                // changed too.
                Array.Clear(stats);
                pitcher.Reset();
                batter.Reset();
            }

            public void OnRefresh(PlayerStat type)
            {
                // One changed stat makes its whole group of six stale and leaves the other six
                // alone; Max reaches both groups.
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
                // Max is a count and no index, so it is refused as well.
                if (type is < 0 or >= PlayerStat.Max)
                {
                    Log.Break("[STAT] Get Type({0}) range error!!!", type);
                    return 0;
                }
                // Works out all six of the group, or none if they still hold, before the one asked
                // for is read from the array.
                Calculate(Utility.IsPitcherStat(type), card, flag, penalty, condition, staminaRate);
                return stats[(int)type];
            }
        }
    }
}
