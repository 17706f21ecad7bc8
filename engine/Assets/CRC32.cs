/*
 * Computes a checksum byte by byte, using a table built once that holds the eight bit steps for
 * each byte value.
 */
namespace Engine;

/// <summary>The CRC-32 of zip files and networks.</summary>
public static class CRC32
{
    static readonly uint[] table =
    [
        .. Enumerable
            .Range(0, 256)
            .Select(i =>
            {
                uint c = (uint)i;
                for (int bit = 0; bit < 8; bit++)
                    c = (c & 1) != 0 ? 0xEDB88320 ^ c >> 1 : c >> 1;
                return c;
            }),
    ];

    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        // Starting from all ones makes leading zero bytes count; an empty span gives 0.
        uint c = uint.MaxValue;
        foreach (byte b in bytes)
            c = table[(byte)(c ^ b)] ^ c >> 8;
        return ~c;
    }
}
