partial class PlayerBase
{
    /// <summary>The log of cards.</summary>
    public static class Log
    {
        public const string logChunk = "<color=orange>[PLAYER]</color>";

        /// <summary>
        /// Without this symbol the compiler drops the calls together with the evaluation of their
        /// arguments, so never pass an argument whose side effects are needed.
        /// </summary>
        [System.Diagnostics.Conditional("_PLAYER_DETAIL_LOG_")]
        public static void Detail(string format, params object?[] args) => Output(format, args);
        public static void Output(string format, params object?[] args) => Engine.Log.Info(LogLine.Make(logChunk, format, args));
        public static void Warning(string format, params object?[] args) => Engine.Log.Warning(LogLine.Make(logChunk, format, args));
        public static void Error(string format, params object?[] args) => Engine.Log.Error(LogLine.Make(logChunk, format, args));
        /// <summary>
        /// Unlike the levels above, which write through Engine.Log, this one hands the finished
        /// line to LogLine.Break.
        /// </summary>
        public static void Break(string format, params object?[] args) => LogLine.Break(LogLine.Make(logChunk, format, args));
    }

    public static class Utility
    {
        public static bool IsPitcherPosition(PlayerPosition pos) => PlayerDefinePositionIdTBL.IsPitcher(pos);
        /// <summary>
        /// There is no third answer: whatever the table doesn't call a pitcher's place counts as a
        /// batter's.
        /// </summary>
        public static bool IsBatterPosition(PlayerPosition pos) => !IsPitcherPosition(pos);
        /// <summary>
        /// Compares enum values with both ends included, so PlayerStat must keep the pitcher stats
        /// in one unbroken run.
        /// </summary>
        public static bool IsPitcherStat(PlayerStat type) => type is >= PlayerStat.P_Control and <= PlayerStat.P_Recovery;
        /// <summary>
        /// The run reaches from B_Contact to D_Throw; a stat numbered outside it is not a batter's.
        /// </summary>
        public static bool IsBatterStat(PlayerStat type) => type is >= PlayerStat.B_Contact and <= PlayerStat.D_Throw;

        /// <summary>Stats have no upper limit: growth goes beyond the scale of the gauges.</summary>
        public static int LimitStat(int stat) => Math.Max(stat, (int)GameGlobal.minStatusLimit);
        /// <summary>
        /// Floor rounds down before the cast, which alone would cut towards zero: 7.9 becomes 7 and
        /// -0.5 becomes -1. The lower limit is applied after that.
        /// </summary>
        public static int LimitStat(float stat) => LimitStat((int)MathF.Floor(stat));

        /// <summary>
        /// Reads the effect from the config table on each call and cuts it to a whole number; an
        /// unnamed state gives 0.
        /// </summary>
        public static int GetConditionStat(ConditionState state) => state switch
        {
            ConditionState.Worst => (int)GameConfigTBL.GetData(GameConfigType.ConditionEffectWorst),
            ConditionState.Bad => (int)GameConfigTBL.GetData(GameConfigType.ConditionEffectBad),
            ConditionState.Normal => (int)GameConfigTBL.GetData(GameConfigType.ConditionEffectNormal),
            ConditionState.Good => (int)GameConfigTBL.GetData(GameConfigType.ConditionEffectGood),
            ConditionState.Best => (int)GameConfigTBL.GetData(GameConfigType.ConditionEffectBest),
            _ => 0,
        };

        // The staff has 12 slots, a line-up with its bench 15; -1 and None stand for no place.

        public static void AssertPitcherIndex(int index, PlayerBase? card) => Assert(index is >= -1 and < 12, "Pitcher index", index, card);
        /// <summary>
        /// The bound is excluded, so 14 is the highest index that passes for 15 places.
        /// </summary>
        public static void AssertBatterIndex(int index, PlayerBase? card) => Assert(index is >= -1 and < 15, "Batter index", index, card);
        /// <summary>
        /// None is accepted before the table is asked, so a pitcher without a place is not
        /// reported.
        /// </summary>
        public static void AssertPitcherPosition(PlayerPosition pos, PlayerBase? card) =>
            Assert(pos == PlayerPosition.None || IsPitcherPosition(pos), "Pitcher position", pos, card);
        /// <summary>
        /// None gets through only by not being a pitcher's place in the table.
        /// </summary>
        public static void AssertBatterPosition(PlayerPosition pos, PlayerBase? card) => Assert(IsBatterPosition(pos), "Batter position", pos, card);

        /// <summary>
        /// Callers pass the finished result, so the check itself runs on every call; only the
        /// report depends on it.
        /// </summary>
        static void Assert(bool isRight, string what, object value, PlayerBase? card)
        {
            if (!isRight) Log.Break("[POSITION] {0} error! : <color=yellow>{1}</color>, <color=white>{2}</color>", what, value, card);
        }
    }
}
