/*
 * Checks how texts, player names, numbers, times and turn results are looked up and formatted,
 * using small tables written by the test. The tables are in place before a test body runs, and
 * each test then initializes the tables it reads. Numbers that no table holds come back as digits,
 * so many expected values are simply the number of the text that was chosen.
 */
using Manage;

namespace Tests.App;

public sealed class StringTests : EngineTest
{
    /// <summary>
    /// Key 7 stands in two tables to provoke the duplicate error, and row 2 is empty so that the
    /// built-in list must answer. In the string tables Spanish is the third column, though its
    /// language index is 4.
    /// </summary>
    readonly TableFiles files = new TableFiles()
        .Add("TBL/UIString", "1,K,A\\nB,S,J\uFF0Cj,C\uFE50c\n2,,,,,\n7,u,u,u,u,u")
        .Add("TBL/PlanString", "7,p,p,p,p,p\n1100082,st,st,st,st,st\n1100085,th,th,th,th,th\n1100089,분,{0} min,m,m,m")
        .Add("TBL/ProductString", "3,three,three,three,three,three")
        .Add("system/app_string", "2,b,built in,b,b,b")
        .Add("TBL/StringPlayer", "10,김,Kim,キム,김s,Kim s.,キs,KIM");

    [Fact]
    public void Texts_come_from_the_table_then_the_built_in_list_then_the_number()
    {
        // A duplicate key does not make loading fail: the entry read first stays, which is why key
        // 7 gives "u" and not "p".
        Assert.True(StringTBL.Inst.Initialize(false));
        Assert.Contains("Same key already exists in the dictionary. ( key = 7 )", Assert.Single(TakeErrors()));
        Assert.True(AppString.Initialize());
        // Korean, English, Japanese, Chinese, Spanish.
        Assert.Equal(
            ["K", $"A{Environment.NewLine}B", "J, j", "C\uFF0Cc", "S"],
            Enumerable.Range(0, 5).Select(i => Utility.GetString(1, i))
        );
        // Key 2 has an empty row and falls through to the built-in list; key 500 is in neither, so
        // its number is shown.
        Assert.Equal(("built in", "u", "500"), (Utility.GetString(2, 1), Utility.GetString(7, 1), Utility.GetString(500, 1)));
    }

    [Fact]
    public void A_missing_file_leaves_the_others()
    {
        // The field's files must go first, or the full set would still be found. The two errors
        // match the two absent tables, and the third still loads.
        files.Dispose();
        using var some = new TableFiles().Add("TBL/ProductString", "3,three,three,three,three,three");
        Assert.False(StringTBL.Inst.Initialize(false));
        Assert.Equal(2, TakeErrors().Length);
        Assert.Equal("three", StringTBL.GetString(3, 0));
    }

    [Fact]
    public void Players_have_three_names_and_else_their_number()
    {
        // A row holds three full names, three short names and one back name. Languages without a
        // column of their own, indexes 3 and 4, get the English name.
        StringPlayerTBL.Inst.Initialize(false);
        Assert.Equal(
            ["김", "Kim", "キム", "Kim", "Kim"],
            Enumerable.Range(0, 5).Select(i => AppString.GetPlayerString(10, StringPlayerType.FullName, i))
        );
        Assert.Equal(["KIM"], Enumerable.Range(0, 5).Select(i => AppString.GetPlayerString(10, StringPlayerType.BackName, i)).Distinct());
        // PlayerName takes no language argument, so the option decides which name it gives.
        Option.Language.player = Option.Language.Type.ENG;
        Assert.Equal(
            ("Kim s.", "11"),
            (new PlayerName(10, StringPlayerType.ShortName).GetString(), new PlayerName(11, StringPlayerType.FullName).GetString())
        );
    }

    [Fact]
    public void Numbers_and_times_read_as_people_say_them()
    {
        StringTBL.Inst.Initialize(false);
        TakeErrors();
        Option.Language.system = Option.Language.Type.ENG;
        Assert.Equal(
            ["0th", "1st", "11th", "21st", "111th", "101st"],
            new[] { 0, 1, 11, 21, 111, 101 }.Select(Utility.GetOrdinalNumberString)
        );
        // Less than a minute counts as one, and parts of a minute are cut off: 119 seconds give 1
        // and 3599 give 59. From 3600 on another text is used, which the table lacks.
        Assert.Equal(["1 min", "1 min", "1 min", "59 min", "1100090"], new[] { 30, 60, 119, 3599, 3600f }.Select(Utility.GetPassedTime));
        Assert.Equal(("1101003", "1101006"), (Utility.ToTimeString(23, false), Utility.ToTimeString(47, true)));
        // The samples fall into different units: 45 seconds, about 34 days, 25 hours and just
        // under two hours.
        Assert.Equal(
            ["6000116", "6000112", "6000113", "6000114"],
            new[] { 45, 3_000_000, 90_000, 7_000 }.Select(Utility.GetClanMessageWriteTimeText)
        );
    }

    /// <summary>
    /// Plain letters and blanks weigh one, wide and accented characters two: "&lt;b&gt;" is 2+1+2.
    /// The emoji is two UTF-16 units and weighs four, while the hyphen and the tab add nothing.
    /// </summary>
    [Theory]
    [InlineData("AB 가-", 5, false, true)]
    [InlineData("Hello all! Who's in, Peña?", 31, false, false)]
    [InlineData("こんにちは、野球ファン！", 24, false, false)]
    [InlineData("早安，各位", 10, false, false)]
    [InlineData("Los Ñandúes 2", 15, false, false)]
    [InlineData("ナイターズ 가나", 15, false, false)]
    [InlineData("two  blanks", 11, false, true)]
    [InlineData(" before", 7, false, true)]
    [InlineData("a tab\t", 5, false, true)]
    [InlineData("😀", 4, false, false)]
    [InlineData("<b>", 5, false, false)]
    [InlineData("", 0, true, true)]
    [InlineData("\u3164\u3164", 4, false, true)]
    public void Names_and_texts_of_clubs_are_weighed_and_checked(string text, int length, bool isName, bool isText)
    {
        // The first check is negated before the comparison and the second is not, so isName is
        // true when IsCheckSpecialText returns false.
        Assert.Equal(
            (length, isName, isText),
            (Utility.GetTextLength(text), !Utility.IsCheckSpecialText(text), Utility.IsCheckClubSpecialText(text))
        );
    }

    /// <summary>
    /// A long hit result joins two texts with a blank, and the blank stays when extra is 0 and the
    /// second part is empty. The short form is a single text.
    /// </summary>
    [Theory]
    [InlineData(Match.GameSituationType.HR, 4, false, "1111025")]
    [InlineData(Match.GameSituationType.HR, 5, false, "1111004")]
    [InlineData(Match.GameSituationType.HIT, 2, false, "1111001 1111021")]
    [InlineData(Match.GameSituationType.HIT, 0, false, "1111001 ")]
    [InlineData(Match.GameSituationType.HIT, 2, true, "1111026")]
    [InlineData(Match.GameSituationType.SO, 3, false, "1111014")]
    [InlineData(Match.GameSituationType.FC, 0, false, "1111051 ")]
    [InlineData(Match.GameSituationType.ROE, 0, true, "1111054")]
    [InlineData(Match.GameSituationType.Max, 3, false, "-")]
    public void Results_of_a_turn_name(Match.GameSituationType result, int extra, bool isShort, string expected) =>
        Assert.Equal(expected, Utility.GetResultFromSituationType(result, extra, isShort));
}
