partial class PlayerBase
{
    /// <summary>The log of cards.</summary>
    public abstract class Log : TagLog<Log>, ILogTag
    {
        public static string logChunk => "<color=orange>[PLAYER]</color>";
    }

    /// <summary>
    /// The range tests and asserts here keep no state; positions are judged by the position table,
    /// stats by the order of the PlayerStat enum.
    /// </summary>
    public static class Utility
    {
        public static bool IsPitcherPosition(PlayerPosition pos) => PlayerDefinePositionIdTBL.IsPitcher(pos);

        /// <summary>
        /// Defined as the opposite of the pitcher test, so any value that the table doesn't count
        /// as a pitcher's place passes as a batter's.
        /// </summary>
        public static bool IsBatterPosition(PlayerPosition pos) => !IsPitcherPosition(pos);

        /// <summary>
        /// Both ends are included. The test compares enum values, so a new pitcher stat must be
        /// numbered between these two to be recognised.
        /// </summary>
        public static bool IsPitcherStat(PlayerStat type) => type is >= PlayerStat.P_Control and <= PlayerStat.P_Recovery;

        /// <summary>
        /// One range covers everything from B_Contact up to D_Throw, so the enum must keep those
        /// groups next to each other.
        /// </summary>
        public static bool IsBatterStat(PlayerStat type) => type is >= PlayerStat.B_Contact and <= PlayerStat.D_Throw;

        /// <summary>Stats have no upper limit: growth goes beyond the scale of the gauges.</summary>
        public static int LimitStat(int stat) => Math.Max(stat, (int)GameGlobal.minStatusLimit);

        /// <summary>
        /// The table is read anew on each call, and the cast drops any fraction. A state outside
        /// the five named ones adds 0.
        /// </summary>
        public static int GetConditionStat(ConditionState state) =>
            state switch
            {
                ConditionState.Worst => (int)GameConfigTBL.GetData(GameConfigType.ConditionEffectWorst),
                ConditionState.Bad => (int)GameConfigTBL.GetData(GameConfigType.ConditionEffectBad),
                ConditionState.Normal => (int)GameConfigTBL.GetData(GameConfigType.ConditionEffectNormal),
                ConditionState.Good => (int)GameConfigTBL.GetData(GameConfigType.ConditionEffectGood),
                ConditionState.Best => (int)GameConfigTBL.GetData(GameConfigType.ConditionEffectBest),
                _ => 0,
            };

        // Nothing in the game uses these. -1 and None stand for no place.
        public static void AssertPitcherIndex(int index, PlayerBase? card) =>
            Assert(index is >= -1 and < LineupCountDefine.TotalPitcherCount, "Pitcher index", index, card);

        /// <summary>
        /// The condition arrives already evaluated, and an index or position is boxed into value
        /// even when the check passes.
        /// </summary>
        static void Assert(bool isRight, string what, object value, PlayerBase? card)
        {
            if (!isRight)
                Log.Break("[POSITION] {0} error! : <color=yellow>{1}</color>, <color=white>{2}</color>", what, value, card);
        }

        /// <summary>
        /// The upper bound is excluded: -1 and 0 pass, TotalBatterCountEx itself is reported.
        /// </summary>
        public static void AssertBatterIndex(int index, PlayerBase? card) =>
            Assert(index is >= -1 and < LineupCountDefine.TotalBatterCountEx, "Batter index", index, card);

        /// <summary>
        /// None is let through by name, since the table test alone would have to call it a
        /// pitcher's place.
        /// </summary>
        public static void AssertPitcherPosition(PlayerPosition pos, PlayerBase? card) =>
            Assert(pos == PlayerPosition.None || IsPitcherPosition(pos), "Pitcher position", pos, card);

        /// <summary>
        /// None has no exception here: it passes as long as the table doesn't count it as a
        /// pitcher's place.
        /// </summary>
        public static void AssertBatterPosition(PlayerPosition pos, PlayerBase? card) =>
            Assert(IsBatterPosition(pos), "Batter position", pos, card);
    }
}
