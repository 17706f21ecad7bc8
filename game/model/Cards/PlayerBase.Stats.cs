partial class PlayerBase
{
    /// <summary>The layers of a stat: what the card was made with, and what growth adds.</summary>
    public enum StatCategory
    {
        /// <summary>
        /// A layer's number here is its bit in StatFlags: Training is 3, and 1 &lt;&lt; 3 is 8,
        /// which is TrainingStat. A layer that is added or moved must change in both enums.
        /// </summary>
        Table,
        Enchant,
        Potential,
        Training,
        TeamDeck,
        Buff,
        Max,
    }

    const int MaxStatCategory = (int)StatCategory.Max;

    /// <summary>Which layers a stat is read from, and whether stamina counts.</summary>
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
        /// <summary>
        /// Bit 16, beyond the bits of the layers, so it matches none of them and only switches
        /// stamina on.
        /// </summary>
        StaminaStat = 65536,
        /// <summary>
        /// 2 + 4 + 8 + 16 + 32: the layers without the table.
        /// </summary>
        AddGrowthStat = 62,
        OverallStat = 63,
        /// <summary>
        /// 63 for the layers plus 65536 for stamina.
        /// </summary>
        MatchPlayStat = 65599,
    }

    /// <summary>One layer.</summary>
    public sealed class StatUnit(StatCategory category, Action<PlayerStat> refresh)
    {
        public readonly StatCategory category = category;
        public readonly StatFlags flag = (StatFlags)(1 << (int)category);
        /// <summary>
        /// Indexed by PlayerStat. Writing here directly goes past refresh, so the writer has to
        /// report the change himself, as Stats.CopyBy does.
        /// </summary>
        public readonly int[] stats = new int[(int)PlayerStat.Max];

        public bool Set(PlayerStat type, int value)
        {
            if (type is < 0 or >= PlayerStat.Max)
            {
                Log.Break("[STAT] Set Type({0}) range error!!!", type);
                return false;
            }
            // Keeps a stat of the layer from going below 0: adding -5 to 3 stores 0.
            stats[(int)type] = Math.Max(0, value);
            refresh(type);
            return true;
        }

        public bool Add(PlayerStat type, int value) => Set(type, Get(type) + value);

        public int Get(PlayerStat type)
        {
            if (type is >= 0 and < PlayerStat.Max)
                return stats[(int)type];
            Log.Break("[STAT] Get Type({0}) range error!!!", type);
            return 0;
        }

        public void Reset()
        {
            Array.Clear(stats);
            // One call with Max does the work of one call for each stat.
            refresh(PlayerStat.Max);
        }
    }

    /// <summary>All layers of a card, and what they came to at the latest reading.</summary>
    public sealed partial class Stats
    {
        readonly List<StatUnit> lstStat = new(MaxStatCategory);
        readonly BasicStats basicStats = new();
        readonly PitchStats pitchStats;

        /// <summary>No layer changes it.</summary>
        public readonly int runSpeed;
        /// <summary>
        /// The number of pitches that the constructor found valid in the table.
        /// </summary>
        public readonly int pitchInvalidCount;

        public Stats(int cardTID)
        {
            // Must come before the table layer is filled: Set leads to OnRefresh, which uses
            // pitchStats.
            pitchStats = new(PlayerBallStatTBL.GetData(cardTID));
            runSpeed = PlayerStatTBL.GetPlayerRunSpeed(cardTID);
            pitchInvalidCount = pitchStats.lstPitch.Count;
            Add(StatCategory.Table);
            Set(StatCategory.Table, PlayerStatTBL.GetPlayerStats(cardTID));
        }

        StatUnit Add(StatCategory category)
        {
            // Keeps to one layer for each category. With two, Get would find only the first while
            // Compute would count both.
            if (Get(category) is { } old)
            {
                Log.Break("[STAT] UnitStat already exists!! : {0}", category);
                return old;
            }
            // A new layer holds only zeros, so nothing has to be refreshed until a value is set.
            var layer = new StatUnit(category, OnRefresh);
            lstStat.Add(layer);
            return layer;
        }

        /// <summary>The layer, made at its first need.</summary>
        public StatUnit Need(StatCategory category) => Get(category) ?? Add(category);

        public bool Set(StatCategory category, int[] values)
        {
            if (Get(category) is not { } layer)
            {
                Log.Break("[STAT] UnitStat isn't exists!! : {0}", category);
                return false;
            }
            // Stats past the end of values keep what they had.
            for (int i = 0; i < values.Length; i++)
                layer.Set((PlayerStat)i, values[i]);
            return true;
        }

        public StatUnit? Get(StatCategory category)
        {
            foreach (var layer in lstStat)
                if (layer.category == category)
                    return layer;
            return null;
        }

        public bool Exits(StatCategory category) => Get(category) != null;

        public bool Reset(StatCategory category)
        {
            var layer = Get(category);
            // Zeros the layer but leaves it in the list; Remove takes it out.
            layer?.Reset();
            return layer != null;
        }

        public bool Remove(StatCategory category)
        {
            if (Get(category) is not { } layer)
                return false;
            lstStat.Remove(layer);
            // A layer reports only changes of its own values, so its removal has to be reported
            // here.
            OnRefresh(PlayerStat.Max);
            return true;
        }

        /// <summary>Back to the card as it was made.</summary>
        public void Reset()
        {
            // Only the values go. The enchant level and the steps of potential and training are
            // held outside this class and are not touched.
            basicStats.Reset();
            pitchStats.Reset();
            foreach (var layer in lstStat)
                if (layer.category != StatCategory.Table)
                    layer.Reset();
        }

        public void CopyBy(Stats src)
        {
            foreach (var layer in src.lstStat)
            {
                var own = Need(layer.category);
                // The table layer stays the card's own, as its cardTID gave it.
                if (layer.category == StatCategory.Table)
                    continue;
                // The copy goes past StatUnit.Set, hence the call of OnRefresh after it.
                layer.stats.CopyTo(own.stats, 0);
                OnRefresh(PlayerStat.Max);
            }
        }

        /// <summary>A stat of a layer has changed; Max stands for all.</summary>
        void OnRefresh(PlayerStat type)
        {
            basicStats.OnRefresh(type);
            pitchStats.OnRefresh(type);
        }

        /// <summary>
        /// Percent to a fraction: 25 gives 0.25, and 0 or less means no loss.
        /// </summary>
        static float Rate(int penalty) => penalty > 0 ? penalty * 0.01f : 0;

        /// <summary>
        /// With optimize the whole group of six is worked out and kept for the next reading under
        /// the same terms. Without it only this stat is computed, and the kept values are left
        /// alone.
        /// </summary>
        public int GetStat(PlayerStat type, StatFlags flag, int penalty, int condition, float staminaRate, bool optimize) =>
            optimize
                ? basicStats.GetStat(type, this, flag, penalty, condition, staminaRate)
                : Compute(type, flag, Rate(penalty), condition, staminaRate);

        // All products are in single precision: the last digit depends on it.
        int Compute(PlayerStat type, StatFlags flag, float penaltyRate, int condition, float staminaRate)
        {
            // In a match, 60 from the table and 15 from growth make 75; penalty 25 takes
            // floor(18.75) = 18 and leaves 57; condition 4 makes 61, and a stamina rate of 0.9
            // gives ceiling(54.9) = 55. The order counts: condition escapes the penalty but not
            // tiredness.
            int stat = 0;
            foreach (var layer in lstStat)
                if ((flag & layer.flag) != 0)
                    stat += layer.Get(type);
            // Out of position a batter loses in defence only. The loss is rounded down, in the
            // player's favour.
            if (penaltyRate > 0 && (Utility.IsPitcherStat(type) || type == PlayerStat.D_Defense))
                stat -= (int)MathF.Floor(stat * penaltyRate);
            stat += condition;
            // Only the stats from P_Control to P_Mental tire. Rounding up keeps a stat above 0
            // from reaching 0 while the rate is above 0.
            if (type is >= PlayerStat.P_Control and <= PlayerStat.P_Mental && staminaRate < 1 && (flag & StatFlags.StaminaStat) != 0)
                stat = (int)MathF.Ceiling(stat * staminaRate);
            // Growth read without the table is only a part of a sum, as PitchStats uses it, so it
            // is left without a limit.
            return (flag & StatFlags.TableStat) != 0 ? Utility.LimitStat(stat) : stat;
        }

        /// <summary>
        /// Calculate brings the group up to date and returns it, so overall belongs to exactly
        /// these terms.
        /// </summary>
        public int GetPitcherOverall(StatFlags flag, int penalty, int condition, float staminaRate) =>
            basicStats.Calculate(true, this, flag, penalty, condition, staminaRate).overall;

        public int GetBatterOverall(StatFlags flag, int penalty, int condition, float staminaRate) =>
            basicStats.Calculate(false, this, flag, penalty, condition, staminaRate).overall;

        /// <summary>
        /// The sum of the six stats, not held to the limit of a single one.
        /// </summary>
        public int GetPitcherPower(StatFlags flag, int penalty, int condition, float staminaRate) =>
            basicStats.Calculate(true, this, flag, penalty, condition, staminaRate).power;

        public int GetBatterPower(StatFlags flag, int penalty, int condition, float staminaRate) =>
            basicStats.Calculate(false, this, flag, penalty, condition, staminaRate).power;

        /// <summary>
        /// Passes this along, because a pitch adds the card's growth through Compute.
        /// </summary>
        public PlayerPitchStat? GetPitch(int pitchTID, StatFlags flag, int penalty, int condition, float staminaRate) =>
            pitchStats.GetPitch(pitchTID, this, flag, penalty, condition, staminaRate);

        public PlayerPitchStat? GetPitch(PitchType pitchType, StatFlags flag, int penalty, int condition, float staminaRate) =>
            pitchStats.GetPitch(pitchType, this, flag, penalty, condition, staminaRate);
    }

    /// <summary>The layers that the card is read under now.</summary>
    StatFlags statFlags => isIngame ? StatFlags.MatchPlayStat : StatFlags.OverallStat;
    public int pitchInvalidCount => playerStats.pitchInvalidCount;

    /// <summary>The mean of the six stats of the card's own role.</summary>
    public int overall => isPitcher ? GetPitcherOverall(statFlags) : GetBatterOverall(statFlags);

    public int GetStat(PlayerStat statType) => GetStat(statType, statFlags, true);

    /// <summary>
    /// Penalty, condition and stamina are looked up at each call and compared in Reading.Adjust, so
    /// a change of them needs no refresh; a change of a layer does.
    /// </summary>
    public int GetStat(PlayerStat statType, StatFlags flag, bool optimize) =>
        playerStats.GetStat(
            statType,
            flag,
            Utility.IsPitcherStat(statType) ? pitcherPenalty : batterPenalty,
            conditionStat,
            stamina.GetStaminaDecRate(flag),
            optimize
        );

    public int GetRunSpeed() => playerStats.runSpeed;

    /// <summary>
    /// Pitching and batting each look at their own position, so a card can be out of place in one
    /// role and at home in the other.
    /// </summary>
    int pitcherPenalty => competence.GetPenalty(pitcherPosition);
    int batterPenalty => competence.GetPenalty(batterPosition);

    public int GetPitcherOverall(StatFlags flag) =>
        playerStats.GetPitcherOverall(flag, pitcherPenalty, conditionStat, stamina.GetStaminaDecRate(flag));

    public int GetBatterOverall(StatFlags flag) =>
        playerStats.GetBatterOverall(flag, batterPenalty, conditionStat, stamina.GetStaminaDecRate(flag));

    public int GetPitcherPower(StatFlags flag) =>
        playerStats.GetPitcherPower(flag, pitcherPenalty, conditionStat, stamina.GetStaminaDecRate(flag));

    public int GetBatterPower(StatFlags flag) =>
        playerStats.GetBatterPower(flag, batterPenalty, conditionStat, stamina.GetStaminaDecRate(flag));

    /// <summary>The card's own object, changed by the next reading: copy it to keep it.</summary>
    public PlayerPitchStat? GetPitch(int pitchTID) => GetPitch(pitchTID, statFlags);

    public PlayerPitchStat? GetPitch(int pitchTID, StatFlags flag) =>
        playerStats.GetPitch(pitchTID, flag, pitcherPenalty, conditionStat, stamina.GetStaminaDecRate(flag));

    public PlayerPitchStat? GetPitch(PitchType pitchType) => GetPitch(pitchType, statFlags);

    public PlayerPitchStat? GetPitch(PitchType pitchType, StatFlags flag) =>
        playerStats.GetPitch(pitchType, flag, pitcherPenalty, conditionStat, stamina.GetStaminaDecRate(flag));
}
