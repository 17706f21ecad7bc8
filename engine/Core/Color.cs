/*
 * Holds a colour as four floats, which nothing here clamps, with arithmetic that returns new
 * values. Hexadecimal text goes through TryParse, which reports failure by its result, while Parse
 * turns that failure into an exception.
 */
using System.Globalization;

namespace Engine;

/// <summary>Red, green, blue and alpha from 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float r, float g, float b, float a = 1)
{
    public static readonly Color white = new(1, 1, 1),
        black = new(0, 0, 0),
        clear = new(0, 0, 0, 0);

    public static Color operator *(Color x, Color y) => new(x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a);

    public Color WithAlpha(float alpha) => this with { a = alpha };

    /// <summary>Exact at both ends.</summary>
    public static Color Lerp(Color x, Color y, float t) =>
        new(x.r * (1 - t) + y.r * t, x.g * (1 - t) + y.g * t, x.b * (1 - t) + y.b * t, x.a * (1 - t) + y.a * t);

    /// <summary>Reads "#rgb", "#rgba", "#rrggbb" or "#rrggbbaa"; anything else gives transparent black.</summary>
    public static bool TryParse(string? text, out Color color)
    {
        color = clear;
        if (text is not ['#', .. var digits] || digits.Length is not (3 or 4 or 6 or 8))
            return false;
        // Short forms double each digit, so "f80" becomes "ff8800".
        if (digits.Length < 6)
            digits = string.Concat(digits.Select(c => new string(c, 2)));
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out uint v))
            return false;
        // Six digits carry no alpha, so they move up one byte and get 255: ff8800 becomes
        // ff8800ff, and the shifts below fit both lengths.
        if (digits.Length == 6)
            v = v << 8 | 255;
        color = new((v >> 24) / 255f, (v >> 16 & 255) / 255f, (v >> 8 & 255) / 255f, (v & 255) / 255f);
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is not a colour");
}
