partial class PlayerBase
{
    partial class Stats
    {
        /// <summary>The card's pitches, as last read.</summary>
        sealed class PitchStats
        {
            public sealed class Unit(PitchType pitchType, PlayerPitchStat table) : Reading
            {
                /// <summary>
                /// Which card stat lifts which stat of a pitch. Calculate writes these three only,
                /// so the others stay as the table has them.
                /// </summary>
                static readonly (PitchStatType pitch, PlayerStat card)[] grown =
                [
                    (PitchStatType.Control, PlayerStat.P_Control),
                    (PitchStatType.Stuff, PlayerStat.P_BallPower),
                    (PitchStatType.Movement, PlayerStat.P_Movement),
                ];

                public readonly PitchType pitchType = pitchType;
                public readonly int pitchTID = table.pitchTID;
                /// <summary>
                /// A copy, since Calculate writes into it and the table's row must stay as it is.
                /// </summary>
                public readonly PlayerPitchStat pitchStat = table.Clone();

                /// <summary>The table's own: only read.</summary>
                readonly PlayerPitchStat orgPitchStat = table;

                public override void Reset()
                {
                    pitchStat.CopyBy(orgPitchStat);
                    base.Reset();
                }

                /// <summary>Growth makes a pitch better, never faster.</summary>
                public void Calculate(Stats stats, StatFlags flag, int penalty, int condition, float staminaRate)
                {
                    if (!Adjust(flag, penalty, condition, staminaRate))
                        return;
                    float penaltyRate = Rate(penalty);
                    foreach (var (pitch, card) in grown)
                    {
                        // The pitch's own table value takes the place of the card's, so only the
                        // growth layers are asked for. Penalty, condition and stamina go in as 0,
                        // 0 and 1 because they are applied below, once, to the whole sum.
                        int stat = orgPitchStat.stats[(int)pitch] + stats.Compute(card, flag & ~StatFlags.TableStat, 0, 0, 1);
                        // 60 in the table and 15 of growth make 75; a penalty of 10 percent takes
                        // floor(7.5) = 7 and leaves 68, condition 5 makes 73, and stamina 0.5
                        // gives ceiling(36.5) = 37 before the limit.
                        if (penaltyRate > 0)
                            stat -= (int)MathF.Floor(stat * penaltyRate);
                        stat += condition;
                        if (adjustStamina < 1)
                            stat = (int)MathF.Ceiling(stat * adjustStamina);
                        pitchStat.stats[(int)pitch] = Utility.LimitStat(stat);
                    }
                }
            }

            public readonly List<Unit> lstPitch = [];

            public PitchStats(PlayerBallStatData? row)
            {
                // A card without a row has no pitches, and GetPitch then gives null.
                if (row == null)
                    return;
                // The index is the pitch type. Slots that are not valid are left out, so lstPitch
                // can be shorter than the row.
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
                // These are the card stats named in grown; a change of another stat leaves the
                // last pitch values in force. A stat added to grown has to be added here too.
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
                // Brings the values up to date first, as pitchStat may still hold those of a
                // reading under other terms.
                unit.Calculate(stats, flag, penalty, condition, staminaRate);
                return unit.pitchStat;
            }
        }
    }
}
