using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Pylon;

/// <summary>
/// The text of a receipt. The store signs it with a random key that it shares with the servers of its home, and which never travels.
/// The signature also covers the player who paid, so the receipt doesn't have to name him.
/// </summary>
public sealed record SignedReceipt(string transaction, string product, string payload, byte[] signature)
{
    const int keyLength = 32;

    /// <param name="player">The <see cref="Auth.Digest"/> of his id.</param>
    public static SignedReceipt Sign(string home, string player, string transaction, string product, string payload)
    {
        byte[] signed = JsonSerializer.SerializeToUtf8Bytes(new[] { player, transaction, product, payload });
        return new(transaction, product, payload, HMACSHA256.HashData(KeyOf(home), signed));
    }

    /// <summary>Null for a text that is no receipt.</summary>
    public static SignedReceipt? Parse(string text)
    {
        try
        {
            var found = JsonSerializer.Deserialize<SignedReceipt>(text);
            return found is { transaction: not null, product: not null, payload: not null, signature: not null } ? found : null;
        }
        catch (Exception e) when (IsOfText(e))
        {
            return null;
        }
    }

    /// <summary>The text is at fault. The last two are for a letter of two halves of which one is missing.</summary>
    static bool IsOfText(Exception e) => e is JsonException or ArgumentException or InvalidOperationException;

    /// <summary>The product that a text names, be it a receipt or not; else empty.</summary>
    public static string ProductIn(string text)
    {
        try
        {
            return JsonNode.Parse(text) is JsonObject found && found["product"] is JsonValue name ? name.ToString() : "";
        }
        catch (Exception e) when (IsOfText(e))
        {
            return "";
        }
    }

    public string ToText() => JsonSerializer.Serialize(this);

    /// <summary>The store of this home wrote it, as it stands, for this player.</summary>
    public bool IsGenuine(string home, string player) =>
        CryptographicOperations.FixedTimeEquals(signature, Sign(home, player, transaction, product, payload).signature);

    /// <summary>Made at its first use.</summary>
    static byte[] KeyOf(string home)
    {
        string file = Path.Combine(home, "store.key");
        if (File.Exists(file) && File.ReadAllBytes(file) is { Length: keyLength } kept)
            return kept;
        byte[] key = RandomNumberGenerator.GetBytes(keyLength);
        KeptFile.Write(file, key);
        return key;
    }
}
