using System.Globalization;
using System.Security.Cryptography;

namespace Engine;

/// <summary>Names the content of a bundle: 32 hexadecimal digits.</summary>
public readonly record struct Hash128(UInt128 value)
{
    /// <summary>Anything but 32 hexadecimal digits gives 0, which no content has.</summary>
    public static Hash128 Parse(string? text) =>
        text?.Length == 32 && UInt128.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)
            ? new(value)
            : default;

    public static Hash128 Of(ReadOnlySpan<byte> content)
    {
        Span<byte> digest = stackalloc byte[SHA256.HashSizeInBytes];
        SHA256.HashData(content, digest);
        return Parse(Convert.ToHexString(digest[..16]));
    }

    public override string ToString() => value.ToString("x32", CultureInfo.InvariantCulture);
}
