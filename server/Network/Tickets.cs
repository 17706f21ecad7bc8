/*
 * Issues and checks reconnect tickets, storing only a SHA-256 digest of both tokens and the
 * account number. Issue replaces the account's row, which ends its earlier ticket; IsValid
 * rebuilds the digest from what the client presents and compares.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Server;

/// <summary>Reconnect tickets: one for each account, kept across restarts.</summary>
static class Tickets
{
    /// <summary>
    /// The upper bound is exclusive, and 0 is never drawn.
    /// </summary>
    public static int NewToken() => RandomNumberGenerator.GetInt32(1, int.MaxValue);

    /// <summary>Issues a new ticket and returns its login token.</summary>
    public static int Issue(Db db, int account, int gameToken)
    {
        int loginToken = NewToken();
        db.Run($"INSERT OR REPLACE INTO ticket VALUES ({account}, {Digest(gameToken, account, loginToken)})");
        return loginToken;
    }

    /// <summary>
    /// An account without a stored ticket fails the null pattern.
    /// </summary>
    public static bool IsValid(Db db, int gameToken, int account, int loginToken) =>
        db.One($"SELECT digest FROM ticket WHERE account = {account}", r => r.Bytes()) is { } known
        && CryptographicOperations.FixedTimeEquals(known, Digest(gameToken, account, loginToken));

    static byte[] Digest(int gameToken, int account, int loginToken)
    {
        // Order, width and byte order are part of the stored format: changing them would
        // invalidate existing tickets.
        Span<byte> all = stackalloc byte[12];
        BinaryPrimitives.WriteInt32LittleEndian(all, gameToken);
        BinaryPrimitives.WriteInt32LittleEndian(all[4..], account);
        BinaryPrimitives.WriteInt32LittleEndian(all[8..], loginToken);
        return SHA256.HashData(all);
    }
}
