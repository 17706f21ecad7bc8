/*
 * Holds a table that gives each kind of statistic its text, its form, the getters that read it
 * from four kinds of record, and the order and entry condition for ranked lists. The factories
 * Count, Figure and Rate build the rows, and the overloads for batters and pitchers are told apart
 * by the types of their arguments. A getter or comparison left null means that the row offers none
 * for that kind of record or list. The table is filled once, when the class is initialised, and
 * its rows can't be changed afterwards.
 */
using B = BatterRecord.Type;
using P = PitcherRecord.Type;
using R = PlayerBaseRecord;
using Type = UnitS.Record.Type;

namespace Manage.Record;

partial class Utility
{
    /// <summary>
    /// Text ids. Some serve a batter's and a pitcher's row alike, such as gamesText for B_Game and
    /// P_Game, so changing one changes both names.
    /// </summary>
    const int winsAndLossesText = 900387,
        savesAndHoldsText = 900388,
        savesText = 1110003,
        holdsText = 1110004,
        averageText = 1110005,
        homeRunsText = 1110006,
        runsBattedInText = 1110007,
        runsText = 1110008,
        stolenBasesText = 1110009,
        gamesText = 1110010,
        plateAppearancesText = 1110011,
        sacrificesText = 1110012,
        singlesText = 1110013,
        doublesText = 1110014,
        triplesText = 1110015,
        strikeoutsText = 1110016,
        walksText = 1110017,
        hitByPitchText = 1110018,
        stealTriesText = 1110019,
        stealsText = 1110020,
        atBatsText = 1110021,
        hitsText = 1110022,
        onBaseText = 1110023,
        sluggingText = 1110024,
        onBasePlusSluggingText = 1110025,
        errorsText = 1110026,
        outsText = 1110027,
        winsText = 1110028,
        lossesText = 1110029,
        battersFacedText = 1110030,
        hitsAllowedText = 1110031,
        homeRunsAllowedText = 1110032,
        earnedRunsText = 1110033,
        pitcherStrikeoutsText = 1110034,
        qualityStartsText = 1110035,
        completeGamesText = 1110036,
        shutoutsText = 1110037,
        inningsText = 1110038,
        walksAndHitBattersText = 1110039,
        earnedRunAverageText = 1110040,
        averageAgainstText = 1110041,
        whipText = 1110042,
        winRateText = 1110043,
        strikeoutsPerNineText = 1110044,
        walksPerNineText = 1110045,
        walksPerStrikeoutText = 1110046,
        runsPerGameText = 1110049,
        totalBasesText = 2102062,
        gamesStartedText = 2102065,
        saveChancesText = 2102066,
        runsAllowedText = 2102067,
        caughtStealingText = 115142001;

    /// <summary>
    /// The getters return float even for whole counts, so the number alone can't tell how it is
    /// meant to be written; the row carries that beside it.
    /// </summary>
    enum Form
    {
        /// <summary>
        /// For rows that have a name but no getter.
        /// </summary>
        None,
        Count,
        Thousandths,
        Hundredths,
        Innings,
        /// <summary>
        /// For rows that name two figures at once, such as wins and losses; they have no single
        /// value and so no getter.
        /// </summary>
        Pair,
    }

    /// <summary>What a kind of statistic is called, where each kind of record has it, and how lists go by it.</summary>
    sealed record Row(int name, Form form)
    {
        public Func<BatterRecord, float>? batter { get; init; }
        public Func<PitcherRecord, float>? pitcher { get; init; }
        /// <summary>
        /// One getter serves both sides, because a TotalRecord answers to batter and pitcher keys
        /// alike.
        /// </summary>
        public Func<TotalRecord, float>? total { get; init; }
        public Func<RealRecord, float>? real { get; init; }
        public Comparison<BatterRecord>? batters { get; init; }
        public Comparison<PitcherRecord>? pitchers { get; init; }

        /// <summary>What must be above 0 before a player can stand on the list.</summary>
        public Func<BatterRecord, int>? batterNeeds { get; init; }
        /// <summary>
        /// A key is enough here, while batterNeeds is a function because some batter figures are
        /// calculated. The default also stands in batter rows, so it does not show that a row has a
        /// pitcher figure; look at the pitcher getter for that.
        /// </summary>
        public P pitcherNeeds { get; init; } = P.Outs;
    }

    /// <summary>
    /// No key gives no getter, rather than a getter that returns 0, so a figure that real records
    /// lack can be told from one that is zero.
    /// </summary>
    static Func<RealRecord, float>? Real(R? type) => type is { } t ? r => r.GetRecord(t) : null;

    /// <summary>
    /// Unless told otherwise, the figure itself must be above 0: nobody is listed for home runs
    /// without one. Runs batted in name B.Bat instead, so a batter with 20 plate appearances and
    /// none batted in can still be listed with 0.
    /// </summary>
    static Row Count(int name, B type, Comparison<BatterRecord>? order, R? real = null, B? needs = null) =>
        new(name, Form.Count)
        {
            batter = r => r[type],
            total = r => r.GetRecord(type),
            real = Real(real),
            batters = order,
            batterNeeds = r => r[needs ?? type],
        };

    /// <summary>
    /// For whole numbers that the record calculates, such as hits or total bases, and that are read
    /// by a property instead of a key. The same function gives the value and the entry condition.
    /// It is wrapped in a lambda for the value because a Func returning int does not convert to one
    /// returning float.
    /// </summary>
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

    /// <summary>
    /// Asks for a plate appearance instead of a rate above 0, so a batter who is 0 for 10 can still
    /// be listed with .000. The real getter comes as a function, not a key, because on-base plus
    /// slugging is read from a property of the record.
    /// </summary>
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

    /// <summary>
    /// Outs is the usual condition: a pitcher with an out but no strikeout can be listed with 0.
    /// Wins, saves and the like pass their own key and need at least one. Games do so too, which
    /// lets in a pitcher who never got an out.
    /// </summary>
    static Row Count(int name, P type, Comparison<PitcherRecord>? order, R? real = null, P needs = P.Outs) =>
        new(name, Form.Count)
        {
            pitcher = r => r[type],
            total = r => r.GetRecord(type),
            real = Real(real),
            pitchers = order,
            pitcherNeeds = needs,
        };

    /// <summary>
    /// The form is a parameter because pitchers' figures differ in scale: hundredths for an earned
    /// run average, thousandths for a winning rate, a plain count for walks plus hits. The entry
    /// condition keeps its default of Outs, so a listed pitcher has innings to divide by. Without
    /// an order the figure can be read but brings no comparison for a list.
    /// </summary>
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

    /// <summary>
    /// Entries are set by index, so a Type written twice would silently keep the later row instead
    /// of failing. B_StealSuccess and B_SB read the same key, but only the first has an order and
    /// only the second a real getter. P_PRuns reads P.ER, the earned runs, while P_Runs at the end
    /// has just a name. A new row should go through a factory where it can, as these set the entry
    /// condition together with the getters; rows built directly, such as B_ARuns, have no
    /// batterNeeds.
    /// </summary>
    static readonly Dictionary<Type, Row> rows = new()
    {
        [Type.B_Game] = Count(gamesText, B.Game, BatterRecord.CompareByGame),
        [Type.B_Bat] = Count(plateAppearancesText, B.Bat, BatterRecord.CompareByBat),
        [Type.B_SacrificeHit] = Count(sacrificesText, B.SacrificeHit, BatterRecord.CompareBySacrificeHit),
        [Type.B_Hit1] = Count(singlesText, B.Hit1, BatterRecord.CompareByHit1),
        [Type.B_Hit2] = Count(doublesText, B.Hit2, BatterRecord.CompareByHit2),
        [Type.B_Hit3] = Count(triplesText, B.Hit3, BatterRecord.CompareByHit3),
        [Type.B_Homerun] = Count(homeRunsText, B.Homerun, BatterRecord.CompareByHomerun, R.HOMERUN),
        [Type.B_RBI] = Count(runsBattedInText, B.RBI, BatterRecord.CompareByRBI, R.RBI, B.Bat),
        [Type.B_Runs] = Count(runsText, B.Runs, BatterRecord.CompareByRuns, R.Runs),
        [Type.B_StrikeOut] = Count(strikeoutsText, B.StrikeOut, BatterRecord.CompareByStrikeOut),
        [Type.B_Balls] = Count(walksText, B.Balls, BatterRecord.CompareByBalls, R.Balls),
        [Type.B_BallD] = Count(hitByPitchText, B.BallD, BatterRecord.CompareByBallD),
        [Type.B_StealTry] = Count(stealTriesText, B.StealTry, BatterRecord.CompareByStealTry),
        [Type.B_StealSuccess] = Count(stealsText, B.StealSuccess, BatterRecord.CompareByStealSuccess),
        [Type.B_SB] = Count(stolenBasesText, B.StealSuccess, null, R.SB),
        [Type.B_AB] = Figure(atBatsText, static r => r.AB, static r => r.AB, BatterRecord.CompareByAB, R.AB),
        [Type.B_HIT] = Figure(hitsText, static r => r.HIT, static r => r.HIT, BatterRecord.CompareByHIT, R.HIT),
        [Type.B_AVG] = Rate(averageText, static r => r.AVG, static r => r.AVG, BatterRecord.CompareByAVG, Real(R.AVG)),
        [Type.B_OBP] = Rate(onBaseText, static r => r.OBP, static r => r.OBP, BatterRecord.CompareByOBP, Real(R.OBP)),
        [Type.B_SLG] = Rate(sluggingText, static r => r.SLG, static r => r.SLG, BatterRecord.CompareBySLG, Real(R.SLG)),
        [Type.B_OPS] = Rate(onBasePlusSluggingText, static r => r.OPS, static r => r.OPS, BatterRecord.CompareByOPS, static r => r.OPS),
        [Type.B_Error] = Count(errorsText, B.BError, null),
        [Type.B_ARuns] = new(runsPerGameText, Form.Thousandths) { batter = static r => r.ARuns },
        [Type.B_TB] = Figure(totalBasesText, static r => r.TB, static r => r.TB, BatterRecord.CompareByTB),
        [Type.B_CS] = Figure(caughtStealingText, static r => r.CS, static r => r.CS, BatterRecord.CompareByCS),

        [Type.P_Game] = Count(gamesText, P.Game, PitcherRecord.CompareByGame, R.GAME, P.Game),
        [Type.P_Outs] = Count(outsText, P.Outs, PitcherRecord.CompareByOuts),
        [Type.P_Win] = Count(winsText, P.Win, PitcherRecord.CompareByWin, R.WIN, P.Win),
        [Type.P_Lose] = Count(lossesText, P.Lose, PitcherRecord.CompareByLose, R.LOSE, P.Lose),
        [Type.P_Save] = Count(savesText, P.Save, PitcherRecord.CompareBySave, R.SAVE, P.Save),
        [Type.P_OpponentBat] = Count(battersFacedText, P.OpponentBat, PitcherRecord.CompareByOpponentBat, null, P.OpponentBat),
        [Type.P_SacrificeHit] = Count(sacrificesText, P.SacrificeHit, PitcherRecord.CompareBySacrificeHit),
        [Type.P_PHit] = Count(hitsAllowedText, P.PHit, PitcherRecord.CompareByPHit),
        [Type.P_PHomerun] = Count(homeRunsAllowedText, P.PHomerun, PitcherRecord.CompareByPHomerun),
        [Type.P_PRuns] = Count(earnedRunsText, P.ER, PitcherRecord.CompareByPRuns),
        [Type.P_PStrikeOut] = Count(pitcherStrikeoutsText, P.PStrikeOut, PitcherRecord.CompareByPStrikeOut, R.SO),
        [Type.P_Balls] = Count(walksText, P.Balls, PitcherRecord.CompareByBalls, R.P_Balls),
        [Type.P_BallD] = Count(hitByPitchText, P.BallD, PitcherRecord.CompareByBallD),
        [Type.P_QS] = Count(qualityStartsText, P.QS, PitcherRecord.CompareByQS, null, P.QS),
        [Type.P_CG] = Count(completeGamesText, P.CG, PitcherRecord.CompareByCG, null, P.CG),
        [Type.P_SHO] = Count(shutoutsText, P.SHO, PitcherRecord.CompareBySHO, null, P.SHO),
        [Type.P_Inning] = Rate(
            inningsText,
            Form.Innings,
            static r => r.Inning,
            static r => r.Inning,
            PitcherRecord.CompareByInning,
            static r => r.Inning
        ),
        [Type.P_BSD] = Rate(walksAndHitBattersText, Form.Count, static r => r.BSD, static r => r.P_BSD, PitcherRecord.CompareByBSD),
        [Type.P_ERA] = Rate(
            earnedRunAverageText,
            Form.Hundredths,
            static r => r.ERA,
            static r => r.ERA,
            PitcherRecord.CompareByERA,
            Real(R.ERA)
        ),
        [Type.P_OBA] = Rate(averageAgainstText, Form.Thousandths, static r => r.OBA, static r => r.OBA, PitcherRecord.CompareByOBA),
        [Type.P_WHIP] = Rate(whipText, Form.Hundredths, static r => r.WHIP, static r => r.WHIP, PitcherRecord.CompareByWHIP, Real(R.WHIP)),
        [Type.P_Hold] = Count(holdsText, P.Hold, PitcherRecord.CompareByHold, R.HOLD, P.Hold),
        [Type.P_WinRate] = Rate(winRateText, Form.Thousandths, static r => r.WinRate, static r => r.WinRate),
        [Type.P_Kp9] = Rate(strikeoutsPerNineText, Form.Hundredths, static r => r.Kp9, static r => r.Kp9),
        [Type.P_BBp9] = Rate(walksPerNineText, Form.Hundredths, static r => r.BBp9, static r => r.BBp9),
        [Type.P_BBpK] = Rate(walksPerStrikeoutText, Form.Hundredths, static r => r.BBpK, static r => r.BBpK),
        [Type.P_Error] = Count(errorsText, P.PError, null),
        [Type.P_WIN_LOSE] = new(winsAndLossesText, Form.Pair),
        [Type.P_SAVE_HOLD] = new(savesAndHoldsText, Form.Pair),
        [Type.P_GS] = new(gamesStartedText, Form.None),
        [Type.P_SVO] = new(saveChancesText, Form.None),
        [Type.P_Runs] = new(runsAllowedText, Form.None),
    };
}
