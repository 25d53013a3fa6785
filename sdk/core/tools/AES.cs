using System.Security.Cryptography;
using System.Text;

namespace KamoKIDS.Cryptography;

/// <summary>Hides the values that the maker's games share. The same text always gives the same cipher, so that it can serve as a key.</summary>
public sealed class AES
{
    private const int ITERATIONS = 1000, KEY_LENGTH = 32;

    private readonly byte[] vector = Encoding.UTF8.GetBytes(Settings.Text("tools.vector"));
    private readonly byte[] key = Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(Settings.Text("tools.password")),
        Encoding.UTF8.GetBytes(Settings.Text("tools.salt")), ITERATIONS, HashAlgorithmName.SHA1, KEY_LENGTH);

    public string Encrypt(string _plainText)
    {
        using Aes aes = Aes.Create();
        aes.Key = key;
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(_plainText), vector));
    }

    /// <exception cref="FormatException">The text is no Base64.</exception>
    /// <exception cref="CryptographicException">It was encrypted by somebody else.</exception>
    public string Decrypt(string cipherText)
    {
        using Aes aes = Aes.Create();
        aes.Key = key;
        byte[] plain = aes.DecryptCbc(Convert.FromBase64String(cipherText.Replace(' ', '+')), vector); // links turn + into a blank
        return Encoding.UTF8.GetString(plain).TrimEnd('\0');
    }
}
