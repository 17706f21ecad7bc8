/*
 * Enciphers and deciphers message bodies with AES under one key held for the object's lifetime,
 * either given or made at random. Encrypt and Decrypt keep no state between calls, so messages can
 * be deciphered in any order. DecryptXOR is separate and uses only the key byte passed to it.
 */
using System.Security.Cryptography;

/// <summary>The cipher of one connection, with its own key.</summary>
public sealed class AESCipher : IDisposable
{
    readonly Aes aes = Aes.Create();

    public AESCipher()
        : this(RandomNumberGenerator.GetBytes(16)) { }

    public AESCipher(byte[] key) => aes.Key = key;

    public byte[] GetKey() => aes.Key;

    /// <summary>
    /// PKCS7 always pads, so 16 plain bytes become 32.
    /// </summary>
    public byte[] Encrypt(ReadOnlySpan<byte> plain)
    {
        try
        {
            return aes.EncryptEcb(plain, PaddingMode.PKCS7);
        }
        catch (Exception e)
        {
            throw new CryptographicException("text is not a valid string!(Encrypt)", e);
        }
    }

    /// <summary>
    /// Input that isn't whole 16-byte blocks, or whose padding doesn't check out, ends in a
    /// CryptographicException with the cause inside.
    /// </summary>
    public byte[] Decrypt(ReadOnlySpan<byte> cipher)
    {
        try
        {
            return aes.DecryptEcb(cipher, PaddingMode.PKCS7);
        }
        catch (Exception e)
        {
            throw new CryptographicException("text is not a valid string!(Decrypt)", e);
        }
    }

    /// <summary>Enciphers and deciphers alike.</summary>
    public static byte[] DecryptXOR(ReadOnlySpan<byte> body, byte key)
    {
        var result = new byte[body.Length];
        for (int i = 0; i < body.Length; i++)
            result[i] = (byte)(body[i] ^ key);
        return result;
    }

    public void Dispose() => aes.Dispose();
}
