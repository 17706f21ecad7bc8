using B = BatterRecord.Type;
using P = PitcherRecord.Type;
using R = PlayerBaseRecord;
using Type = UnitS.Record.Type;

namespace Manage.Record;

partial class Utility
{
    enum Form
    {
        None,
        Count,
        Thousandths,
        Hundredths,
        Innings,
        Pair,
    }

    /// <summary>What a kind of statistic is called, where each kind of record has it, and how lists go by it.</summary>
    sealed record Row(int name, Form form)
    {
        public Func<BatterRecord, float>? batter { get; init; }
        public Func<PitcherRecord, float>? pitcher { get; init; }
        public Func<TotalRecord, float>? total { get; init; }
        public Func<RealRecord, float>? real { get; init; }
        public Comparison<BatterRecord>? batters { get; init; }
        public Comparison<PitcherRecord>? pitchers { get; init; }

        /// <summary>What must be above 0 before a player can stand on the list.</summary>
        public Func<BatterRecord, int>? batterNeeds { get; init; }
        public P pitcherNeeds { get; init; } = P.Outs;
    }

    static Func<RealRecord, float>? Real(R? type) => type is { } t ? r => r.GetRecord(t) : null;

    static Row Count(int name, B type, Comparison<BatterRecord>? order, R? real = null, B? needs = null) =>
        new(name, Form.Count)
        {
            batter = r => r[type],
            total = r => r.GetRecord(type),
            real = Real(real),
            batters = order,
            batterNeeds = r => r[needs ?? type],
        };

    static Row Figure(
        int name,
        Func<BatterRecord, int> batter,
        Func<TotalRecord, float> total,
        Comparison<BatterRecord> order,
        R? real = null
    ) =>
        new(name, Form.Count)
        {
            batter = r => batter(r),
            total = total,
            real = Real(real),
            batters = order,
            batterNeeds = batter,
        };

    static Row Rate(
        int name,
        Func<BatterRecord, float> batter,
        Func<TotalRecord, float> total,
        Comparison<BatterRecord> order,
        Func<RealRecord, float>? real
    ) =>
        new(name, Form.Thousandths)
        {
            batter = batter,
            total = total,
            real = real,
            batters = order,
            batterNeeds = static r => r[B.Bat],
        };

    static Row Count(int name, P type, Comparison<PitcherRecord>? order, R? real = null, P needs = P.Outs) =>
        new(name, Form.Count)
        {
            pitcher = r => r[type],
            total = r => r.GetRecord(type),
            real = Real(real),
            pitchers = order,
            pitcherNeeds = needs,
        };

    static Row Rate(
        int name,
        Form form,
        Func<PitcherRecord, float> pitcher,
        Func<TotalRecord, float> total,
        Comparison<PitcherRecord>? order = null,
        Func<RealRecord, float>? real = null
    ) =>
        new(name, form)
        {
            pitcher = pitcher,
            total = total,
            real = real,
            pitchers = order,
        };

    static readonly Dictionary<Type, Row> rows = new()
    {
        [Type.B_Game] = Count(1110010, B.Game, BatterRecord.CompareByGame),
        [Type.B_Bat] = Count(1110011, B.Bat, BatterRecord.CompareByBat),
        [Type.B_SacrificeHit] = Count(1110012, B.SacrificeHit, BatterRecord.CompareBySacrificeHit),
        [Type.B_Hit1] = Count(1110013, B.Hit1, BatterRecord.CompareByHit1),
        [Type.B_Hit2] = Count(1110014, B.Hit2, BatterRecord.CompareByHit2),
        [Type.B_Hit3] = Count(1110015, B.Hit3, BatterRecord.CompareByHit3),
        [Type.B_Homerun] = Count(1110006, B.Homerun, BatterRecord.CompareByHomerun, R.HOMERUN),
        [Type.B_RBI] = Count(1110007, B.RBI, BatterRecord.CompareByRBI, R.RBI, B.Bat),
        [Type.B_Runs] = Count(1110008, B.Runs, BatterRecord.CompareByRuns, R.Runs),
        [Type.B_StrikeOut] = Count(1110016, B.StrikeOut, BatterRecord.CompareByStrikeOut),
        [Type.B_Balls] = Count(1110017, B.Balls, BatterRecord.CompareByBalls, R.Balls),
        [Type.B_BallD] = Count(1110018, B.BallD, BatterRecord.CompareByBallD),
        [Type.B_StealTry] = Count(1110019, B.StealTry, BatterRecord.CompareByStealTry),
        [Type.B_StealSuccess] = Count(1110020, B.StealSuccess, BatterRecord.CompareByStealSuccess),
        [Type.B_SB] = Count(1110009, B.StealSuccess, null, R.SB),
        [Type.B_AB] = Figure(1110021, static r => r.AB, static r => r.AB, BatterRecord.CompareByAB, R.AB),
        [Type.B_HIT] = Figure(1110022, static r => r.HIT, static r => r.HIT, BatterRecord.CompareByHIT, R.HIT),
        [Type.B_AVG] = Rate(1110005, static r => r.AVG, static r => r.AVG, BatterRecord.CompareByAVG, Real(R.AVG)),
        [Type.B_OBP] = Rate(1110023, static r => r.OBP, static r => r.OBP, BatterRecord.CompareByOBP, Real(R.OBP)),
        [Type.B_SLG] = Rate(1110024, static r => r.SLG, static r => r.SLG, BatterRecord.CompareBySLG, Real(R.SLG)),
        [Type.B_OPS] = Rate(1110025, static r => r.OPS, static r => r.OPS, BatterRecord.CompareByOPS, static r => r.OPS),
        [Type.B_Error] = Count(1110026, B.BError, null),
        [Type.B_ARuns] = new(1110049, Form.Thousandths) { batter = static r => r.ARuns },
        [Type.B_TB] = Figure(2102062, static r => r.TB, static r => r.TB, BatterRecord.CompareByTB),
        [Type.B_CS] = Figure(115142001, static r => r.CS, static r => r.CS, BatterRecord.CompareByCS),

        [Type.P_Game] = Count(1110010, P.Game, PitcherRecord.CompareByGame, R.GAME, P.Game),
        [Type.P_Outs] = Count(1110027, P.Outs, PitcherRecord.CompareByOuts),
        [Type.P_Win] = Count(1110028, P.Win, PitcherRecord.CompareByWin, R.WIN, P.Win),
        [Type.P_Lose] = Count(1110029, P.Lose, PitcherRecord.CompareByLose, R.LOSE, P.Lose),
        [Type.P_Save] = Count(1110003, P.Save, PitcherRecord.CompareBySave, R.SAVE, P.Save),
        [Type.P_OpponentBat] = Count(1110030, P.OpponentBat, PitcherRecord.CompareByOpponentBat, null, P.OpponentBat),
        [Type.P_SacrificeHit] = Count(1110012, P.SacrificeHit, PitcherRecord.CompareBySacrificeHit),
        [Type.P_PHit] = Count(1110031, P.PHit, PitcherRecord.CompareByPHit),
        [Type.P_PHomerun] = Count(1110032, P.PHomerun, PitcherRecord.CompareByPHomerun),
        [Type.P_PRuns] = Count(1110033, P.ER, PitcherRecord.CompareByPRuns),
        [Type.P_PStrikeOut] = Count(1110034, P.PStrikeOut, PitcherRecord.CompareByPStrikeOut, R.SO),
        [Type.P_Balls] = Count(1110017, P.Balls, PitcherRecord.CompareByBalls, R.P_Balls),
        [Type.P_BallD] = Count(1110018, P.BallD, PitcherRecord.CompareByBallD),
        [Type.P_QS] = Count(1110035, P.QS, PitcherRecord.CompareByQS, null, P.QS),
        [Type.P_CG] = Count(1110036, P.CG, PitcherRecord.CompareByCG, null, P.CG),
        [Type.P_SHO] = Count(1110037, P.SHO, PitcherRecord.CompareBySHO, null, P.SHO),
        [Type.P_Inning] = Rate(
            1110038,
            Form.Innings,
            static r => r.Inning,
            static r => r.Inning,
            PitcherRecord.CompareByInning,
            static r => r.Inning
        ),
        [Type.P_BSD] = Rate(1110039, Form.Count, static r => r.BSD, static r => r.P_BSD, PitcherRecord.CompareByBSD),
        [Type.P_ERA] = Rate(1110040, Form.Hundredths, static r => r.ERA, static r => r.ERA, PitcherRecord.CompareByERA, Real(R.ERA)),
        [Type.P_OBA] = Rate(1110041, Form.Thousandths, static r => r.OBA, static r => r.OBA, PitcherRecord.CompareByOBA),
        [Type.P_WHIP] = Rate(1110042, Form.Hundredths, static r => r.WHIP, static r => r.WHIP, PitcherRecord.CompareByWHIP, Real(R.WHIP)),
        [Type.P_Hold] = Count(1110004, P.Hold, PitcherRecord.CompareByHold, R.HOLD, P.Hold),
        [Type.P_WinRate] = Rate(1110043, Form.Thousandths, static r => r.WinRate, static r => r.WinRate),
        [Type.P_Kp9] = Rate(1110044, Form.Hundredths, static r => r.Kp9, static r => r.Kp9),
        [Type.P_BBp9] = Rate(1110045, Form.Hundredths, static r => r.BBp9, static r => r.BBp9),
        [Type.P_BBpK] = Rate(1110046, Form.Hundredths, static r => r.BBpK, static r => r.BBpK),
        [Type.P_Error] = Count(1110026, P.PError, null),
        [Type.P_WIN_LOSE] = new(900387, Form.Pair),
        [Type.P_SAVE_HOLD] = new(900388, Form.Pair),
        [Type.P_GS] = new(2102065, Form.None),
        [Type.P_SVO] = new(2102066, Form.None),
        [Type.P_Runs] = new(2102067, Form.None),
    };
}
