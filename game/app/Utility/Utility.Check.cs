namespace Manage;

public static partial class Utility
{
    /// <summary>Latin letters and digits count 1, Korean and special characters 2, hyphens nothing.</summary>
    public static int GetTextLength(string? text)
    {
        int length = 0;
        foreach (char c in text ?? "")
            length +=
                char.IsAsciiLetterOrDigit(c) || c == ' ' ? 1
                : IsKoreanChar(c) || IsSpecial(c) ? 2
                : 0;
        return length;
    }

    /// <summary>-1 for too short, 1 for too long, 0 for right.</summary>
    public static int IsCheckTextLength(string? text, int min, int max)
    {
        int length = GetTextLength(text);
        return length < min ? -1
            : length > max ? 1
            : 0;
    }

    static bool IsSyllable(char c) => c is >= '\uAC00' and <= '\uD7A3';

    static bool IsPlain(char c) => char.IsAsciiLetterOrDigit(c) || IsSyllable(c);

    static bool IsSpecial(char c) => !IsPlain(c) && c != '-' && !char.IsWhiteSpace(c);

    /// <summary>A syllable or a single letter.</summary>
    static bool IsKoreanChar(char c) => IsSyllable(c) || c is >= '\u3131' and <= '\u318E';

    public static bool IsKorean(string text) => text.All(IsKoreanChar);

    /// <summary>Whether a name holds anything but Latin letters, digits and Korean syllables.</summary>
    public static bool IsCheckSpecialText(string text) => !text.All(IsPlain);

    /// <summary>The same, with blanks and hyphens allowed.</summary>
    public static bool IsCheckSpecialTextWithoutBlank(string text) => text.Any(IsSpecial);

    /// <summary>Whether a text may stand in a club: true is good.</summary>
    public static bool IsCheckClubSpecialText(string text) => !text.Any(c => IsSpecial(c) && !IsKoreanChar(c));
}
