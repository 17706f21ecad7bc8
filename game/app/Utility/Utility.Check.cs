namespace Manage;

public static partial class Utility
{
    /// <summary>A sign of an East Asian language is as wide as two others, and counts 2.</summary>
    public static int GetTextLength(string? text) => text?.Sum(static c => c >= '\u2E80' ? 2 : 1) ?? 0;

    /// <summary>-1 for too short, 1 for too long, 0 for right.</summary>
    public static int IsCheckTextLength(string? text, int min, int max)
    {
        int length = GetTextLength(text);
        return length < min ? -1
            : length > max ? 1
            : 0;
    }

    /// <summary>Beside the signs of the keyboard, those of Spanish and of East Asia. Angle brackets and backslashes would change a label.</summary>
    const string punctuation = ".,;:!?'\"()-/&%+*=#@~_$€₩¥…–—·¡¿‘’“”«»、。「」『』・〜！？（）：；，．～％＆";

    /// <summary>A letter or digit of the game's languages.</summary>
    static bool IsLetter(char c) => char.IsAsciiLetterOrDigit(c) || IsSpanish(c) || IsKorean(c) || IsJapaneseOrChinese(c);

    static bool IsSpanish(char c) => "áéíóúüñÁÉÍÓÚÜÑ".Contains(c);

    /// <summary>A syllable or a single letter, but not the one that can't be seen.</summary>
    static bool IsKorean(char c) => c is (>= '\uAC00' and <= '\uD7A3') or (>= '\u3131' and <= '\u318E' and not '\u3164');

    /// <summary>Kana with their marks of length and repetition, and characters.</summary>
    static bool IsJapaneseOrChinese(char c) =>
        c is (>= '\u3041' and <= '\u3096') or (>= '\u30A1' and <= '\u30FA') or 'ー' or '々' or (>= '\u3400' and <= '\u9FFF');

    /// <summary>Whether a name holds anything but letters, digits and single blanks between them.</summary>
    public static bool IsCheckSpecialText(string text) =>
        text != text.Trim() || text.Contains("  ") || IsCheckSpecialTextWithoutBlank(text);

    /// <summary>Whether a text holds anything but letters, digits and blanks, wherever these stand.</summary>
    static bool IsCheckSpecialTextWithoutBlank(string text) => text.Any(static c => !IsLetter(c) && c != ' ');

    /// <summary>Whether a text may stand in a club: true is good. Beside letters it takes blanks and ordinary punctuation.</summary>
    public static bool IsCheckClubSpecialText(string text) =>
        text.All(static c => IsLetter(c) || c is ' ' or '\u3000' || punctuation.Contains(c));
}
