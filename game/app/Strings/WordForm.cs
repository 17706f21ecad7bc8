using System.Globalization;

/// <summary>
/// Lets a text choose between two words by what is written before them: for one and for many, "{0} {0:card/cards}", or, in Korean, the
/// particle after a consonant and after a vowel, "{0}{0:을/를}".
/// </summary>
sealed class WordForm : IFormatProvider, ICustomFormatter
{
    /// <summary>Korean reads these digits with a consonant at the end.</summary>
    const string digitsWithConsonant = "013678",
        digitsWithL = "178";

    const char firstSyllable = '가',
        lastSyllable = '힣';

    /// <summary>Syllables come in groups of this many, by their last consonant; the first has none, and L is the ninth.</summary>
    const int endings = 28,
        endingL = 8;

    public static readonly WordForm inst = new();

    WordForm() { }

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        // A number may come as a text, with commas between its thousands.
        if (arg is int or long or string && format?.Split('/') is [var first, var second])
        {
            string before = arg.ToString()!;
            bool isFirst = IsSyllable(first.FirstOrDefault()) ? TakesFirstParticle(before, first) : before == "1";
            return isFirst ? first : second;
        }
        return arg is IFormattable value ? value.ToString(format, CultureInfo.CurrentCulture) : arg?.ToString() ?? "";
    }

    static bool IsSyllable(char letter) => letter is >= firstSyllable and <= lastSyllable;

    /// <summary>The particle 으로 is the exception: after L it is 로, as after a vowel.</summary>
    static bool TakesFirstParticle(string word, string particle)
    {
        char last = word.LastOrDefault(char.IsLetterOrDigit);
        int ending = IsSyllable(last) ? (last - firstSyllable) % endings : 0;
        bool hasConsonant = ending > 0 || digitsWithConsonant.Contains(last),
            endsWithL = ending == endingL || digitsWithL.Contains(last);
        return hasConsonant && !(endsWithL && particle == "으로");
    }
}
