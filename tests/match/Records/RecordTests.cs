/*
 * Checks how playing statistics are counted, calculated, written and sorted. The formulas of
 * RecordCalc are asked with bare numbers, while the functions of Manage.Record.Utility take a
 * record and a statistic type and give a value, a text or an order. Batter and Pitcher build
 * records from a few counts, and two such records are shared as static fields, so tests must not
 * change them. The later tests cover the containers: copies, team sums and streaks.
 */
using System.Globalization;
using static Manage.Record.Utility;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;
using R = PlayerBaseRecord;
using Type = UnitS.Record.Type;

namespace Tests.MatchRules;

public class RecordTests : EngineTest
{
    [Theory]
    [InlineData(0, "0")]
    [InlineData(1, "1/3")]
    [InlineData(3, "1")]
    [InlineData(10, "3 1/3")]
    public void Innings_are_written_in_thirds(int outs, string text) => Assert.Equal(text, RecordCalc.InningString(outs));

    [Fact]
    public void Rates_are_written_alike_in_every_system_language()
    {
        var culture = CultureInfo.CurrentCulture;
        // German writes a decimal comma, so a formula that followed the system would show here.
        // The texts are made before the old culture is put back, and compared after.
        CultureInfo.CurrentCulture = new("de-DE");
        var written = (RecordCalc.AverageString(2 / 3f), RecordCalc.AverageString(1), RecordCalc.FigureString(0.87f));
        CultureInfo.CurrentCulture = culture;
        Assert.Equal((".667", "1.000", ".87"), written);
    }

    [Fact]
    public void Formulas_know_what_to_say_without_a_count()
    {
        // Taking the later counts off the first would give 3 - 1 - 2 - 1 = -1 at-bats; 0 is
        // expected. AVG and OBP answer 0 when there is nothing to divide by.
        Assert.Equal((0, 0f, 0f), (RecordCalc.AB(3, 1, 2, 1), RecordCalc.AVG(0, 0), RecordCalc.OBP(0, 0, 0, 0, 0)));
        Assert.Equal(float.PositiveInfinity, RecordCalc.SLG(1, 0, 0, 0, 0));
        // Without outs the first number decides: 1 gives 99.99 and 0 gives 0. With outs the second
        // one counts: 3 * 27 / 27 = 3.
        Assert.Equal((99.99f, 0f, 3f), (RecordCalc.ERA(1, 2, 0), RecordCalc.ERA(0, 2, 0), RecordCalc.ERA(5, 3, 27)));
        Assert.Equal((0f, 1f), (RecordCalc.WinRate(0, 5), RecordCalc.WinRate(3, 0)));
        Assert.Equal((9f, 9f, 0f), (RecordCalc.Kp9(9, 27), RecordCalc.BBp9(9, 27), RecordCalc.BBpK(0, 3)));
        // These two come from Manage.Record.Utility, not from RecordCalc. ERA is 10 * 27 / 45 = 6
        // here as well, but no outs give 0 instead of 99.99.
        Assert.Equal((6f, 0f, 0), (ERA(5, 10, 45), ERA(5, 10, 0), AB(3, 2, 2, 0)));
    }

    [Fact]
    public void A_sacrifice_is_no_at_bat_but_lowers_the_on_base_percentage()
    {
        var record = Batter(1, (B.Bat, 10), (B.Hit1, 3), (B.Balls, 1), (B.SacrificeHit, 2));
        // At-bats are 10 - 1 - 2 = 7. On base he was 3 + 1 = 4 times in 7 + 1 + 2 = 10, because
        // the sacrifices count in the divisor.
        Assert.Equal((7, 0.4f), (record.AB, record.OBP));
    }

    /// <summary>
    /// The id also serves as the second number of the record, so the sorting tests can tell records
    /// apart by cardTID. Counts that are not given stay as the constructor leaves them.
    /// </summary>
    static BatterRecord Batter(long id, params (B type, int value)[] counts)
    {
        var record = new BatterRecord(id, (int)id, 3);
        foreach (var (type, value) in counts)
            record[type] = value;
        return record;
    }

    static PitcherRecord Pitcher(long id, params (P type, int value)[] counts)
    {
        var record = new PitcherRecord(id, (int)id, 3);
        foreach (var (type, value) in counts)
            record[type] = value;
        return record;
    }

    /// <summary>
    /// The figures below follow from these: 14 - 1 - 1 = 12 at-bats and 4 hits give .333, 6 times
    /// on base in 14 gives .429, and 2 + 2 + 4 = 8 total bases give .667. Three tries with two
    /// steals leave one caught stealing.
    /// </summary>
    static readonly BatterRecord batter = Batter(
        1,
        (B.Game, 5),
        (B.Bat, 14),
        (B.Balls, 1),
        (B.BallD, 1),
        (B.Hit1, 2),
        (B.Hit2, 1),
        (B.Homerun, 1),
        (B.Runs, 4),
        (B.StealTry, 3),
        (B.StealSuccess, 2)
    );
    /// <summary>
    /// A hundred outs are 33 1/3 innings, so ERA is 13 * 27 / 100 = 3.51 and WHIP (30 + 10) * 3 /
    /// 100 = 1.20. Opponents bat 30 / (132 - 12) = .250, and 12 wins in 18 decisions give .667.
    /// </summary>
    static readonly PitcherRecord pitcher = Pitcher(
        2,
        (P.Game, 20),
        (P.Outs, 100),
        (P.OpponentBat, 132),
        (P.ER, 13),
        (P.PHit, 30),
        (P.Balls, 10),
        (P.BallD, 2),
        (P.Win, 12),
        (P.Lose, 6),
        (P.Hold, 1234)
    );

    [Theory]
    [InlineData(Type.B_AB, "12")]
    [InlineData(Type.B_AVG, ".333")]
    [InlineData(Type.B_OBP, ".429")]
    [InlineData(Type.B_SLG, ".667")]
    [InlineData(Type.B_OPS, "1.095")]
    [InlineData(Type.B_TB, "8")]
    [InlineData(Type.B_CS, "1")]
    [InlineData(Type.B_SB, "2")]
    [InlineData(Type.P_Inning, "33 1/3")]
    [InlineData(Type.P_ERA, "3.51")]
    [InlineData(Type.P_WHIP, "1.20")]
    [InlineData(Type.P_OBA, ".250")]
    [InlineData(Type.P_WinRate, ".667")]
    [InlineData(Type.P_BSD, "12")]
    [InlineData(Type.P_Hold, "1,234")]
    [InlineData(Type.P_WIN_LOSE, "12-6")]
    [InlineData(Type.P_SAVE_HOLD, "0-1,234")]
    [InlineData(Type.P_GS, "-")]
    [InlineData(Type.B_MinRange, "-")]
    public void A_total_is_written_like_its_parts(Type type, string text)
    {
        var total = new TotalRecord(1, 1, 3);
        // The two halves are filled by separate calls. The null in the second must leave the
        // batter's half alone, or the batting rows would differ from their own record.
        total.SetReocrd(null, batter);
        total.SetRecord(pitcher, null);
        IRecord own = IsBatterRecord(type) ? batter : pitcher;
        Assert.Equal((text, text), (GetRecordValueString(type, own), GetRecordValueString(type, total)));
    }

    [Fact]
    public void Some_figures_belong_to_one_kind_of_record()
    {
        // This one is runs per game, 4 / 5, and exists for a batter only as text; its plain value
        // is 0.
        Assert.Equal((0f, ".800"), (GetRecordValue(Type.B_ARuns, batter), GetRecordValueString(Type.B_ARuns, batter)));
        Assert.Equal("-", GetRecordValueString(Type.B_ARuns, new TotalRecord(1, 1, 1)));
        // The casts on null choose the overload. A missing record is written as zeros, whereas a
        // pitcher asked for a batting average gives a dash.
        Assert.Equal(
            ("0", ".000", "0-0", "-"),
            (
                GetRecordValueStringZero(Type.B_ARuns),
                GetRecordValueString(Type.B_AVG, (BatterRecord?)null),
                GetRecordValueString(Type.P_WIN_LOSE, (PitcherRecord?)null),
                GetRecordValueString(Type.B_AVG, pitcher)
            )
        );

        var real = new RealRecord(1, 1, 3);
        // Real records hold fractions. A count is cut, not rounded, so 31.9 is written 31, and OUT
        // holds innings here: 6.6667 becomes 6 2/3.
        real.SetRecord(R.HOMERUN, 31.9f);
        real.SetRecord(R.OUT, 6.6667f);
        real.SetRecord(R.OBP, 0.4f);
        real.SetRecord(R.SLG, 0.55f);
        Assert.Equal(
            ("31", "6 2/3", ".950", "-"),
            (
                GetRecordValueString(Type.B_Homerun, real),
                GetRecordValueString(Type.P_Inning, real),
                GetRecordValueString(Type.B_OPS, real),
                GetRecordValueString(Type.B_Bat, real)
            )
        );
        // OPS is put together only for the text, 0.4 + 0.55 = .950; its plain value stays 0.
        Assert.Equal((0f, 0.4f), (GetRecordValue(Type.B_OPS, real), GetRecordValue(Type.B_OBP, real)));
    }

    [Fact]
    public void Every_kind_of_statistic_has_a_name_and_a_place()
    {
        var types = Enum.GetValues<Type>().Where(type => IsBatterRecord(type) || IsPitcherRecord(type)).ToArray();
        // The number is fixed on purpose of the check: a statistic added to or taken from the two
        // ranges must change it here too.
        Assert.Equal(57, types.Length);
        Assert.All(types, type => Assert.NotEqual("", GetRecordName(type)));
        Assert.Equal("", GetRecordName(Type.B_MaxRange));
    }

    [Fact]
    public void Leaders_stand_first_and_equals_by_what_it_took_them()
    {
        List<BatterRecord>? batters =
        [
            Batter(1, (B.Bat, 10), (B.Hit1, 3)),
            Batter(2, (B.Bat, 20), (B.Hit1, 8)),
            Batter(3, (B.Bat, 5), (B.Hit1, 2)),
            Batter(4, (B.Bat, 5), (B.Hit1, 2)),
        ];
        Assert.True(SortBatterRecordByType(Type.B_AVG, ref batters, true));
        // Cards 2, 3 and 4 all bat .400, but 3 and 4 needed 5 times at bat and 2 needed 20, so
        // fewer come first.
        Assert.Equal([3, 4, 2, 1], batters!.Select(r => r.cardTID));
        SortBatterRecordByType(Type.B_Error, ref batters, false);
        // Nobody was given an error, so all are equal, and the expected order is the previous one
        // reversed.
        Assert.Equal([1, 2, 4, 3], batters!.Select(r => r.cardTID));

        List<PitcherRecord>? pitchers = [Pitcher(1, (P.Outs, 27), (P.ER, 3)), Pitcher(2, (P.Outs, 9), (P.ER, 1)), Pitcher(3, (P.Outs, 9))];
        SortPitcherRecordByType(Type.P_ERA, ref pitchers, true);
        // Cards 1 and 2 both have an ERA of 3, and here the one with more outs stands first. The
        // lowest ERA leads.
        Assert.Equal([3, 1, 2], pitchers!.Select(r => r.cardTID));

        List<PitcherRecord>? none = [];
        // With an empty list there is nothing to sort, which the result reports as false.
        Assert.False(SortPitcherRecordByType(Type.P_ERA, ref none, true));
        // Validity does not follow from a count being there: RBI is valid though this batter was
        // given none, and SB is not though he has two.
        Assert.Equal(
            (true, false, true, false),
            (
                IsValidBatterRecord(Type.B_RBI, batter),
                IsValidBatterRecord(Type.B_SB, batter),
                IsValidPitcherRecord(Type.P_PHit, pitcher),
                IsValidPitcherRecord(Type.P_Save, pitcher)
            )
        );
    }

    [Fact]
    public void Counters_never_fall_below_zero_and_copies_are_their_own()
    {
        var record = Pitcher(1, (P.Win, 2));
        record.AddRecord(P.Win, -5);
        record.SetRecord(P.RecordMax, 9);
        // 2 - 5 stops at 0. An index outside the counters is ignored on writing and read as 0.
        Assert.Equal((0, 0, 0), (record[P.Win], record[P.RecordMax], record[(P)(-1)]));
        record.SetPitchCount(70);
        record.SetEnterInning(5);
        var copy = record.Clone();
        copy[P.Win]++;
        // A clone keeps the pitch count but not the inning of entry, and raising its wins leaves
        // the source alone.
        Assert.Equal((70, 0, 0), (copy.pitchCount, copy.enterInning, record[P.Win]));
        Assert.StartsWith("P.REC :\tID( 1/1/3 )\tINF( 0/-1/70 )\tREC( 00, 00, ", record.ToString());
    }

    [Fact]
    public void A_team_adds_up_its_players()
    {
        var team = new TeamRecord(9, 3, false);
        var mine = team.AddBatterRecord(batter);
        Assert.NotSame(batter, mine);
        // A second record with the same id is added to the team's own copy, so this batter now has
        // 2 + 2 = 4 singles. With 5 from card 7 the team has 9.
        Assert.Same(mine, team.AddBatterRecord(batter));
        team.AddBatterRecord(Batter(7, (B.Hit1, 5)));
        Assert.Equal((9L, 9, 4), (team.GetTeamBatterRecord().uniqueID, team.GetTeamBatterRecord()[B.Hit1], mine[B.Hit1]));
        Assert.Same(mine, team.FindBatterRecord(0, 1));
        Assert.Null(team.FindBatterRecord(0, 0));
        Assert.Null(team.FindBatterRecord(1, 7));

        team.InsertPitcherRecord(pitcher, true);
        // Same id, but without counts. One record remains and no hold is gathered, and the sum
        // below shows 12 wins, not 24, after the full record is added to it.
        team.InsertPitcherRecord(Pitcher(2), true);
        Assert.Empty(team.GatherHoldPitcherIDs());
        Assert.Single(team.pitcherRecords);
        Assert.Null(team.MakeStreakRecord(1, 1, 3));
        Assert.False(team.GatherStreakLineupRecord(out _));

        var sum = new TeamTotalRecord(9, 3);
        sum.Add(team);
        sum.Add(pitcher);
        Assert.Equal((9, 12), (sum.batterRecords[B.Hit1], sum.pitcherRecords[P.Win]));
    }

    [Fact]
    public void A_streak_remembers_its_longest()
    {
        var record = new StreakRecord(1, 1, 3);
        var run = record[StreakRecord.Type.Game_Hit];
        Assert.False(run.Renew(0));
        for (int i = 0; i < 3; i++)
            run.Renew(1);
        // Break reports whether there was a run to end, so the second call gives false. The
        // longest run of 3 outlives it.
        Assert.True(run.Break());
        Assert.False(run.Break());
        run.Renew(1);
        // The changed run is written back through the indexer before the record is asked.
        record[StreakRecord.Type.Game_Hit] = run;
        Assert.Equal((1, 3), (record[StreakRecord.Type.Game_Hit].ongoing, record[StreakRecord.Type.Game_Hit].maximum));
        Assert.EndsWith("REC( Game_Hit(1, Max(3)), )", record.ToString());
        // Cloned with true, the record takes the ongoing run of 1 as its longest and forgets the
        // 3.
        Assert.Equal(1, record.Clone(true)[StreakRecord.Type.Game_Hit].maximum);
    }
}
