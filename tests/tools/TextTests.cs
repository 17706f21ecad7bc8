using System.Text;
using System.Text.RegularExpressions;
using Tools;

namespace Tests.Tools;

/// <summary>The texts written by hand, and whether the code finds those that it asks for.</summary>
public partial class TextTests
{
    [GeneratedRegex(@"\{(\d+)[^}]*\}")]
    private static partial Regex Place();

    [GeneratedRegex("(?!yyyy)[a-z]{4,}")]
    private static partial Regex EnglishWord();

    [GeneratedRegex(@"\p{L}{3,}[\s,]+(\p{L}+[\s,]+)*\p{L}{3,}")]
    private static partial Regex Phrase();

    static string Places(string text) => string.Join(' ', Place().Matches(text).Select(m => m.Groups[1].Value).Distinct().Order());

    static bool Has(string text, params (int from, int to)[] scripts) => text.Any(c => scripts.Any(s => c >= s.from && c <= s.to));

    /// <summary>Signs that a country's own set of characters lacks: mostly those of a neighbour, such as simplified ones in a traditional text.</summary>
    static string Foreign(string text, int codePage)
    {
        var own = CodePagesEncodingProvider.Instance.GetEncoding(
            codePage,
            new EncoderReplacementFallback(""),
            DecoderFallback.ReplacementFallback
        )!;
        return string.Concat(text.EnumerateRunes().Where(sign => own.GetByteCount(sign.ToString()) == 0));
    }

    /// <summary>What is wrong with a line; null when nothing is.</summary>
    static string? Fault(Languages text)
    {
        if (text.all.Any(string.IsNullOrWhiteSpace))
            return "a text is empty";
        if (text.all.Select(Places).Distinct().Count() > 1)
            return "the languages have different places";
        string english = text.english;
        // The name of a language, an address or a sign is the same everywhere.
        if (text.all.Distinct().Count() == 1 && !Phrase().IsMatch(english))
            return null;
        // Names of places and clubs stay as they are in Spanish.
        bool isName = english.Split(' ').All(word => char.IsUpper(word[0]));
        if (Phrase().IsMatch(english) && text.all.Count(t => t == english) > (isName ? 2 : 1))
            return "English is left in another language";
        if (Foreign(text.korean, 949) + Foreign(text.japanese, 932) + Foreign(text.chinese, 950) is { Length: > 0 } signs)
            return $"the language doesn't write {signs}";
        if (!EnglishWord().IsMatch(english))
            return null;
        if (!Has(text.korean, (0xAC00, 0xD7A3)))
            return "the Korean text is not Korean";
        if (!Has(text.japanese, (0x3040, 0x30FF), (0x4E00, 0x9FFF), (0x3400, 0x4DBF)) && text.japanese.Any(char.IsLower))
            return "the Japanese text is not Japanese";
        return Has(text.chinese, (0x4E00, 0x9FFF)) ? null : "the Chinese text is not Chinese";
    }

    [Fact]
    public void Every_text_is_whole_in_all_languages()
    {
        var faults = TextSource
            .ReadAll()
            .Select(l => (l, fault: Fault(l.text)))
            .Where(f => f.fault != null)
            .Select(f => $"{f.l.file}, line {f.l.line} ({f.l.id}): {f.fault}")
            .ToArray();
        Assert.True(faults.Length == 0, string.Join('\n', faults));
        faults =
        [
            .. Topic.GenerateAll().allNames.Where(n => Fault(n.Value) != null).Select(n => $"{n.Key}, {n.Value.english}: {Fault(n.Value)}"),
        ];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    [Fact]
    public void A_slip_is_noticed()
    {
        var good = new Languages("{0}명 남음", "{0} are left", "Quedan {0}", "残り{0}人", "剩{0}人");
        Assert.Null(Fault(good));
        Assert.NotNull(Fault(good with { spanish = "" }));
        Assert.NotNull(Fault(good with { spanish = "Quedan" }));
        Assert.NotNull(Fault(good with { chinese = "{1}人" }));
        Assert.NotNull(Fault(good with { korean = "{0} are left" }));
        Assert.NotNull(Fault(new("구단", "The club", "El club", "球団", "球队")));
        Assert.NotNull(Fault(new("저장했습니다", "It is saved now", "It is saved now", "保存しました", "已儲存")));
    }

    /// <summary>Ids whose text the code fills, with the number of values that it gives.</summary>
    const string filled = """
        1100093:2 1100089:1 1100090:1 1100091:1 1101002:1 1101003:1 1101004:1 1101005:1 1101006:1 1101007:1 1101008:1 1101009:1 1101017:2 1101018:2 1101019:2 1101020:1
        1101023:1 1101024:2 1101025:2 1101026:2 1101027:2 1101028:3 1102004:2 1102005:2 1102006:2 1102007:2 1102008:2 1110500:1 1110501:1 1111021:1 1111046:1
        1500024:1 1500025:2 1500026:2 1500027:1 1919006:2 1919008:2 1920010:2 1920011:2 1920012:1 1920014:1 2001007:1 2101001:1 3000014:1 3000026:2 3000033:2 3000034:2 3100007:2
        4001006:1 4001007:2 4001010:1 4100027:2 4100090:1 6000113:1 6000114:1 6000115:1 9000065:1 9000073:1 9001022:1 9001058:1
        """;

    [Fact]
    public void Texts_that_take_values_have_a_place_for_each()
    {
        var texts = TextSource.ReadAll().ToDictionary(l => l.id, l => l.text);
        foreach (string one in filled.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            int id = int.Parse(one.Split(':')[0]),
                values = int.Parse(one.Split(':')[1]);
            Assert.Equal((id, string.Join(' ', Enumerable.Range(0, values))), (id, Places(texts[id].english)));
        }
    }

    /// <summary>Numbers that look like a text's id; others are written as 1_234_567.</summary>
    [GeneratedRegex(@"(?:GetString(?:Format)?\(|SetText\([^,;]+, )(\d{6,})|(?<![\w.-])(\d{7}|1\d{8})(?![\w.])")]
    private static partial Regex Asked();

    /// <summary>A text that is missing shows as nothing, which nobody notices in a test of anything else. Round numbers are where a row of ids begins.</summary>
    [Fact]
    public void Code_asks_only_for_texts_that_exist()
    {
        string root = Output.SourceRoot();
        var known = new[] { "TBL/UIString", "TBL/PlanString", "TBL/ProductString", "TBL/Item", "System/app_string" }
            .Select(t => Path.Combine(root, "assets", t + ".csv"))
            .SelectMany(File.ReadLines)
            .Select(l => l.Split(',')[0])
            .ToHashSet();
        var missing = new[] { "game", "desktop" }
            .SelectMany(folder => Directory.GetFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories))
            .Where(f => !f.Contains("/obj/"))
            .SelectMany(f =>
                File.ReadLines(f)
                    .SelectMany(
                        (text, i) =>
                            Asked()
                                .Matches(text)
                                .Select(m => (id: m.Groups[1].Value + m.Groups[2].Value, at: $"{Path.GetRelativePath(root, f)}({i + 1})"))
                    )
            )
            .Where(a => !a.id.EndsWith("000") && !known.Contains(a.id))
            .Select(a => $"{a.at}: there is no text {a.id}")
            .ToArray();
        Assert.True(missing.Length == 0, "Write them into assets/Texts:\n" + string.Join('\n', missing));
    }

    /// <summary>No text may have an id as low as a running speed: screens look those up as ids and want the digits.</summary>
    [Fact]
    public void Ids_stay_clear_of_plain_numbers() =>
        Assert.All(TextSource.ReadAll(), l => Assert.True(l.id > 1000, $"{l.file}, line {l.line}"));
}
