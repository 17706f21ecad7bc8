namespace Manage;

public static partial class Utility
{
    /// <summary>Hangul and signs that a club's text can't hold count 2, letters, digits and blanks 1, and hyphens and other white space nothing.</summary>
    public static int GetTextLength(string? text) =>
        text?.Sum(static c =>
            char.IsAsciiLetterOrDigit(c) || c == ' ' ? 1
            : IsKoreanChar(c) || IsCheckSpecialTextWithoutBlank(c.ToString()) ? 2
            : 0
        )
        ?? 0;

    /// <summary>-1 for too short, 1 for too long, 0 for right.</summary>
    public static int IsCheckTextLength(string? text, int min, int max)
    {
        int length = GetTextLength(text);
        return length < min ? -1
            : length > max ? 1
            : 0;
    }

    static bool IsSyllable(char c) => c is >= '\uAC00' and <= '\uD7A3';

    /// <summary>A syllable or a single letter.</summary>
    public static bool IsKoreanChar(char c) => IsSyllable(c) || c is >= '\u3131' and <= '\u318E';

    // Nothing in the game uses this.
    public static bool IsKorean(string text) => text.All(IsKoreanChar);

    /// <summary>Whether a name holds anything but letters, digits and syllables.</summary>
    public static bool IsCheckSpecialText(string text) => text.Any(static c => !char.IsAsciiLetterOrDigit(c) && !IsSyllable(c));

    /// <summary>The same for a text that may also hold hyphens and white space.</summary>
    public static bool IsCheckSpecialTextWithoutBlank(string text) =>
        text.Any(static c => !char.IsAsciiLetterOrDigit(c) && !IsSyllable(c) && c != '-' && !char.IsWhiteSpace(c));

    /// <summary>Whether a text may stand in a club: true is good. It takes single letters of Hangul, too.</summary>
    public static bool IsCheckClubSpecialText(string text) =>
        !IsCheckSpecialTextWithoutBlank(string.Concat(text.Where(static c => !IsKoreanChar(c))));
}
